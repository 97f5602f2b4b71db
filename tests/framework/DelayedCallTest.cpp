/*
 * Plays delayed calls and scene coroutines against a hand-stepped World. The first test starts
 * calls on one component and steps frames until they are due. Its callbacks append to a string
 * that is compared and emptied after each step. The time scale and the World are shared state, so
 * they are put back before a test ends.
 */
#include <gtest/gtest.h>

#include "engine/scene/World.h"
#include "game/framework/DelayedCallExtension.h"
#include "game/framework/SceneUtils.h"
#include "tests/HeardLog.h"

namespace {

class Caller : public Component {};

void Frames(float seconds) {
  // The whole i is compared with a fraction, so a part of a frame counts as a full one: a quotient
  // of 6.5 gives 7 frames.
  for (int i = 0; i < seconds / Clock::kFrame; ++i) World::Frame();
}

TEST(DelayedCallTest, CallsComeInTheirOwnTimeAndEndWithTheirObject) {
  Caller& caller = World::NewObject("caller").Add<Caller>();
  std::string called;
  auto call = [&](const char* name) { return [&called, name] { called += name; }; };
  auto expect = [&](const char* expected) { EXPECT_EQ(std::exchange(called, {}), expected); };

  InvokeDelayFrame(caller, 0, call("now"));
  expect("now");
  InvokeDelayFrame(caller, 1, call("next"));
  World::Frame();
  expect("next");

  // At scale 0 game time stands still, so 1.1 seconds of frames release only the real-time call.
  // The other one still needs its full second after the scale returns.
  Clock::SetTimeScale(0);
  InvokeDelay(caller, 1, call("game"));
  InvokeDelayRealtime(caller, 1, call("real"));
  Frames(1.1f);
  expect("real");
  Clock::SetTimeScale(1);
  Frames(1.1f);
  expect("game");

  bool open = false;
  InvokeDelayUntil(
      caller, [&] { return open; }, call("open"));
  World::Frame();
  expect("");
  open = true;
  World::Frame();
  expect("open");

  InvokeDelay(caller, 0.1f, call("hidden"));
  InvokeDelay(caller, 0.1f, {});
  // Hiding the object drops its waiting calls for good, even though it is shown again before the
  // 0.1 seconds are over.
  caller.Object().SetActive(false);
  caller.Object().SetActive(true);
  Running stopped = InvokeDelay(caller, 0.1f, call("stopped"));
  EXPECT_TRUE(stopped.Stop());
  Frames(0.2f);
  expect("");
  World::Clear();
}

TEST(DelayedCallTest, ScenesNeedANameAndThoseThatAreGoneCountAsUnloaded) {
  HeardLog log;
  Caller& caller = World::NewObject("caller").Add<Caller>();
  int calls = 0;
  auto count = [&] { ++calls; };
  caller.StartRoutine(SceneUtils::CRLoadSceneAsync(caller, "", false, false, count));
  caller.StartRoutine(SceneUtils::CRUnloadSceneAsync(caller, "", count));
  EXPECT_EQ(calls, 0);
  EXPECT_EQ(log.Take(), "Invalid sceneName: \nInvalid sceneName: \n");
  caller.StartRoutine(SceneUtils::CRUnloadSceneAsync(caller, "Nowhere", count));
  EXPECT_EQ(calls, 1);
  World::Clear();
}

}  // namespace
