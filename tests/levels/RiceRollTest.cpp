/*
 * Runs a rice-spreading step with a paddle and pauses the level twice, first with the paddle lying
 * free and then with it in the hand. Only the second pause may bring the step to its end.
 */
#include "engine/scratch/ScratchCard.h"
#include "game/shell/level/LevelManager.h"
#include "tests/kits/KitTest.h"

namespace {

class RiceRollTest : public KitTest {};

TEST_F(RiceRollTest, APauseLetsGoOnlyOfAPaddleThatIsHeld) {
  SceneObject& level = Make("", R"json(
    "Speech": { "like": "props/speech" },
    "Rice": { "at": [0, 3], "picture": "cookie", "width": 2, "scratch": "restore" },
    "Bowl": { "LevelKimbap::Bowl": {} },
    "Paddle": { "at": [0, -3], "picture": "spoon", "size": [2, 2], "collider": "box",
      "HandlePickStepItem": { "_isDontCheckInterac": true } },
    "Done": { "active": false, "shown": ["Spread.OnDone()"] },
    "Spread": { "LevelKimbap::RicePickStep": { "_scratch": "Rice", "_bowl": "Bowl", "_tool": "Paddle",
      "_tutorial": "Speech", "_tfTutorialPos": "Rice" } })json");
  // No frame passes between the two calls, so what the checks see comes from the calls themselves.
  auto pause = [] {
    LevelManager::Instance().PauseTime();
    LevelManager::Instance().ContinueTime();
  };
  Step& spread = *level.Find<Step>();
  spread.StartStep();
  // Showing this object runs its shown list, which calls Spread.OnDone() before any rice is
  // spread.
  level.FindObject("Done")->SetActive(true);
  Frames(2);
  pause();
  EXPECT_FALSE(spread.IsEnding());
  Hold({0, -3});
  pause();
  EXPECT_TRUE(spread.IsEnding());
  // Nothing was spread, so the step ended because the paddle was let go and not because the rice
  // was covered.
  EXPECT_EQ(level.Find<ScratchCard>()->Progress(), 0);
  Release();
}

}  // namespace
