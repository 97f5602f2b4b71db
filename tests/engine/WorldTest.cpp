/*
 * Records the hooks, tasks and timers of a component as words and checks their order over several
 * frames. Speaker writes "object:word", and Heard() takes what came since the last call. The task
 * tests switch the speaker off first, so that its frame hooks don't mix into the words.
 */
#include <gtest/gtest.h>

#include "engine/base/Log.h"
#include "engine/scene/World.h"
#include "tests/Heard.h"

namespace {

class Speaker : public Component {
 public:
  void OnWake() override { Say("wake"); }
  void OnEnabled() override { Say("enabled"); }
  void OnFirstFrame() override { Say("first"); }
  void OnFrame() override { Say("frame"); }
  void OnDisabled() override { Say("disabled"); }
  void OnTeardown() override { Say("teardown"); }

  void Say(const std::string& word) { Hear(Object().Name() + ":" + word); }

  Task Wait(double seconds) {
    co_await Seconds(seconds);
    Say("waited");
  }
  Task Nest() {
    co_await Wait(0);
    co_await Until([this] { return open; });
    Say("open");
  }
  // Destroying its own object doesn't cut the coroutine short: it runs on to its next wait and
  // isn't resumed from there.
  Task StopMyself() {
    World::Destroy(Object());
    Say("still here");
    co_await NextFrame();
    Say("too late");
  }
  // Throws only after a wait, so the fault comes up inside a frame and not in the call that starts
  // the task.
  Task Break() {
    co_await NextFrame();
    throw std::runtime_error("broken");
  }
  bool open = false;
};

class WorldTest : public testing::Test {
 protected:
  void TearDown() override {
    World::Clear();
    Clock::SetTimeScale(1);
    heard.clear();
  }
};

TEST_F(WorldTest, HooksRunInTemplateOrderParentsFirst) {
  // Hooks are held back until the callback has built the whole tree; then all wake before the
  // first is enabled. "c" is hidden before it gets its Speaker, so it hears nothing until it is
  // shown.
  SceneObject& root = World::Build("a", nullptr, [](SceneObject& object) {
    object.Add<Speaker>();
    World::NewObject("b", &object).Add<Speaker>();
    SceneObject& hidden = World::NewObject("c", &object);
    hidden.SetActive(false);
    hidden.Add<Speaker>();
  });
  EXPECT_EQ(Heard(), "a:wake b:wake a:enabled b:enabled");
  World::Frame();
  EXPECT_EQ(Heard(), "a:first b:first a:frame b:frame");
  root.Child(1)->SetActive(true);
  EXPECT_EQ(Heard(), "c:wake c:enabled");
  World::Frame();
  EXPECT_EQ(Heard(), "c:first a:frame b:frame c:frame");
  Ref<SceneObject> kept = root;
  World::Destroy(root);
  EXPECT_EQ(Heard(), "a:disabled b:disabled c:disabled a:teardown b:teardown c:teardown");
  EXPECT_TRUE(kept);
  // Until this frame the destroyed object can still be reached; afterwards the Ref is false and
  // throws on use.
  World::Frame();
  EXPECT_FALSE(kept);
  EXPECT_THROW(kept->Name(), MissingReference);
}

TEST_F(WorldTest, TasksSurviveHidingAndRoutinesDoNot) {
  Speaker& speaker = World::NewObject("a").Add<Speaker>();
  speaker.SetEnabled(false);
  World::Frame();
  Heard();
  // A wait of 0 seconds still lasts until the next frame. Hiding ends the routine for good, so
  // "waited" comes once, from Run().
  speaker.StartRoutine(speaker.Wait(0));
  speaker.Run(speaker.Wait(0));
  speaker.After(0, [&] { speaker.Say("called"); });
  EXPECT_EQ(Heard(), "");
  speaker.Object().SetActive(false);
  speaker.Object().SetActive(true);
  World::Frame();
  EXPECT_EQ(Heard(), "a:waited a:called");

  Running nested = speaker.Run(speaker.Nest());
  World::Frame();
  World::Frame();
  EXPECT_EQ(Heard(), "a:waited");
  speaker.open = true;
  World::Frame();
  EXPECT_EQ(Heard(), "a:open");
  EXPECT_FALSE(nested.IsGoing());

  speaker.Run(speaker.StopMyself());
  World::Frame();
  World::Frame();
  EXPECT_EQ(Heard(), "a:teardown a:still here");
}

TEST_F(WorldTest, GameTimeStandsStillWhilePausedAndFaultsAreLogged) {
  std::string error;
  Log::Listen([&](Log::Level level, std::string_view text) {
    if (level == Log::Level::Error) error = text;
  });
  Speaker& speaker = World::NewObject("a").Add<Speaker>();
  speaker.SetEnabled(false);
  World::Frame();
  Heard();
  Clock::SetTimeScale(0);
  speaker.Run(speaker.Wait(0.05));
  speaker.AfterReal(0.05f, [&] { speaker.Say("real"); });
  speaker.Run(speaker.Break());
  // Four frames are 0.067 s, enough for the 0.05 s of AfterReal(), while no game time passes for
  // Wait().
  for (int i = 0; i < 4; ++i) World::Frame();
  EXPECT_EQ(Heard(), "a:real");
  EXPECT_NE(error.find("broken"), std::string::npos);
  Clock::SetTimeScale(1);
  for (int i = 0; i < 4; ++i) World::Frame();
  EXPECT_EQ(Heard(), "a:waited");
  // The listener refers to the local `error` and must be gone before the test returns.
  Log::Listen(nullptr);
}

TEST_F(WorldTest, PlacesFollowTheParentThroughTurnsAndScalesOfZero) {
  SceneObject& parent = World::NewObject("parent");
  SceneObject& child = World::NewObject("child", &parent);
  parent.SetPosition({2, 1, 5});
  parent.SetAngle(90);
  parent.SetScale({2, 2, 0});
  child.SetLocalPosition({1, 0});
  // (1, 0) doubled and turned by 90 degrees is (0, 2); added to (2, 1) that gives (2, 3).
  EXPECT_LT(Distance(child.Position(), {2, 3, 5}), 1e-4f);
  child.SetPosition({0, 1, 5});
  EXPECT_LT(Distance(child.LocalPosition(), {0, 1, 0}), 1e-4f);
  child.SetParent(nullptr);
  EXPECT_LT(Distance(child.Position(), {0, 1, 5}), 1e-4f);
  EXPECT_NEAR(child.Angle(), 90, 1e-4f);
}

}  // namespace
