/*
 * Checks how pooled objects are handed out, taken back and reused, by direct release, by polling
 * once a frame and through the manager, and how posted events find their listeners. The fixture
 * writes a Room template to a file and builds it anew for each test, so box and the manager start
 * with untouched pools. Ball counts its spawns, which tells a reused object from a new one.
 */
#include <gtest/gtest.h>

#include "engine/base/Files.h"
#include "engine/scene/Content.h"
#include "game/framework/EventDispatcher.h"
#include "game/framework/PoolManager.h"
#include "game/framework/PoolPolling.h"
#include "game/framework/PoolerBase.h"
#include "tests/HeardLog.h"

class Ball : public PoolElement {
 public:
  void OnSpawned() override { ++spawned; }
  int spawned = 0;
  BOOST_DESCRIBE_CLASS(Ball, (PoolElement), (), (), ())
};
CONTENT_TYPE(Ball);

class BallBox : public PoolerBase<Ball> {
 public:
  Template<Ball> ball;
  BOOST_DESCRIBE_CLASS(BallBox, (PoolerBase<Ball>), (ball), (), ())
};
CONTENT_TYPE(BallBox);

namespace {

class RollingBalls : public PoolPolling<Ball> {
 public:
  using PoolPolling::PoolPolling;

 protected:
  // A ball left of zero counts as finished, so a test ends one simply by moving it.
  bool IsActive(Ball& ball) override { return ball.Position().x >= 0; }
};

class PoolTest : public testing::Test {
 protected:
  void SetUp() override {
    Files::Path file = Files::DataFolder() / "pools.json";
    // The asset lists Block alone, so asking the manager for any other type has no template to
    // use. Spark is named by no pool.
    Files::Write(file, R"({"Room": {
      "BallBox": {"ball": "Ball"},
      "PoolManager": {"poolAsset": "."},
      "PoolAsset": {"poolDataList": {"poolType": "Block", "itemTemplate": "Ball"}},
      "children": {"Ball": {"Ball": {}}, "Spark": {"AutoDespawn": {}}}}})");
    room = Content::Make(file.string());
    box = room->Get<BallBox>();
  }
  void TearDown() override { World::Clear(); }

  Ref<SceneObject> room;
  Ref<BallBox> box;
};

TEST_F(PoolTest, ItemsAreGivenBackAndUsedAgain) {
  // InitPool has to come before the first Get.
  EXPECT_THROW(box->Get(), std::logic_error);
  box->InitPool(box->ball, 1, 1, true);
  Ball& first = box->Get();
  Ball& second = box->Get();
  EXPECT_NE(&first, &second);
  box->Release(first);
  EXPECT_FALSE(first.Object().IsActive());
  // An item already in the pool is refused; taken twice, it could be handed to two users at once.
  EXPECT_THROW(box->Release(first), std::logic_error);
  box->Release(second);  // one too many to keep
  EXPECT_FALSE(second.IsLiving());
  EXPECT_EQ(&box->Get(), &first);
}

TEST_F(PoolTest, APollingPoolTakesItsItemsBackOnceAFrame) {
  RollingBalls balls(box->ball);
  Ball& first = balls.Get();
  first.Component::SetPosition({-1, 0});
  // The first ball is out of bounds already, but the pool looks only once a frame, so until then
  // Get must give another.
  EXPECT_NE(&balls.Get(), &first);
  World::Frame();
  EXPECT_EQ(&balls.Get(), &first);
}

TEST_F(PoolTest, TheManagerKnowsTemplatesByTypeAndTakesItsOwnBack) {
  HeardLog log;
  PoolManager& pools = PoolManager::Instance();
  Ref<PoolElement> ball = pools.SpawnPoolElement(PoolType::Block, {1, 2});
  EXPECT_EQ(ball->Position(), Vec3(1, 2));
  ball->DespawnSelf(0.1f);
  World::Frame();
  // One frame is shorter than the 0.1 seconds asked for; the seven that follow are enough.
  EXPECT_TRUE(ball->Object().IsActive());
  for (int i = 0; i < 7; ++i) World::Frame();
  EXPECT_FALSE(ball->Object().IsActive());
  EXPECT_EQ(pools.SpawnPoolElement(PoolType::Block), ball);
  // The same ball was handed out twice, so it counts two spawns.
  EXPECT_EQ(dynamic_cast<Ball&>(*ball).spawned, 2);
  EXPECT_EQ(log.Take(), "");

  // A type without a template gives an empty reference and two lines in the log, not an exception.
  EXPECT_FALSE(pools.SpawnObject(PoolType::Piece));
  EXPECT_EQ(log.Take(), "The template of pool type Piece is missing\nCan't spawn: the template is missing\n");

  // What no pool has made ends by itself.
  for (int i = 0; i < 8; ++i) World::Frame();
  EXPECT_FALSE(room->FindObject("Spark"));
}

TEST_F(PoolTest, PostedEventsReachWhoeverListens) {
  std::string heard;
  // The cast throws unless the event carries exactly a const char*, which is what a string literal
  // becomes inside std::any.
  EventDispatcher::Listener listener(
      room.OrNull(), [&](const std::any& param) { heard += std::any_cast<const char*>(param); });
  EventDispatcherExtension::RegisterListener(*box, EventID::RefeshTopping, listener);
  // A second dispatcher must not cost the listener its registration, nor make it hear the event
  // twice.
  World::NewObject("second").Add<EventDispatcher>();
  EventDispatcherExtension::PostEvent(*box, EventID::None, "none");
  EventDispatcherExtension::PostEvent(*box, EventID::RefeshTopping, "jam");
  EXPECT_EQ(heard, "jam");
  World::Clear();
  EXPECT_FALSE(EventDispatcher::HasInstance());
}

}  // namespace
