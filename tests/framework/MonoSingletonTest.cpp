/*
 * Checks which object answers as the instance while several managers wake, die and quit, and what
 * happens when there is none. Boss counts its initiations, so the tests see each time an object
 * takes over, and the log tells whether a temporary one was made.
 */
#include <gtest/gtest.h>

#include "game/framework/MonoSingleton.h"
#include "tests/HeardLog.h"

namespace {

class Boss : public MonoSingleton<Boss> {
 public:
  void Initiate() override { ++initiations; }
  int initiations = 0;

  BOOST_DESCRIBE_CLASS(Boss, (MonoSingleton<Boss>), (), (), ())
};

// Needs its manager to the very end.
class Servant : public Component {
 public:
  void OnDisabled() override { ++Boss::Instance().initiations; }
};

TEST(MonoSingletonTest, TheOneThatWokeLastIsTheInstance) {
  HeardLog log;
  World::NewObject("first").Add<Boss>();
  Boss& second = World::NewObject("second").Add<Boss>();
  EXPECT_EQ(&Boss::Instance(), &second);
  EXPECT_EQ(second.initiations, 1);
  // The older Boss takes over again and is initiated a second time.
  World::Destroy(second.Object());
  EXPECT_EQ(Boss::Instance().Object().Name(), "first");
  EXPECT_EQ(Boss::Instance().initiations, 2);

  World::AppQuit();
  EXPECT_EQ(Boss::Instance().initiations, 3);
  EXPECT_EQ(log.Take(), "");
  World::Clear();
}

TEST(MonoSingletonTest, AMissingManagerIsReplacedOnce) {
  HeardLog log;
  Boss& made = Boss::Instance();
  EXPECT_EQ(&Boss::Instance(), &made);
  // A Boss that Instance has to make is initiated twice, one added by hand only once.
  EXPECT_EQ(made.initiations, 2);
  EXPECT_EQ(made.Object().Name(), "Temp Instance of " + FullTypeName<Boss>());
  EXPECT_EQ(log.Take(), "No instance of " + FullTypeName<Boss>() + ", a temporary one is created.\n");

  World::NewObject("servant").Add<Servant>();
  World::AppQuit();
  World::Clear();
  // The servant asks for its manager while being torn down; no replacement may be left behind by
  // that, nor a line in the log.
  EXPECT_TRUE(World::Roots().empty());
  EXPECT_EQ(log.Take(), "");
}

}  // namespace
