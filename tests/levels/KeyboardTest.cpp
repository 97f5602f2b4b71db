/*
 * Follows a rain of keycaps that a press on the dish sets off and that a pause must halt without
 * losing it. The step is polled for completion before the press, during the pause and after it.
 */
#include "game/kits/condition/ConditionStep.h"
#include "game/shell/level/LevelManager.h"
#include "tests/kits/KitTest.h"

namespace {

using KeyboardTest = KitTest;

TEST_F(KeyboardTest, TheRainRestsDuringAPauseAndGoesOnAfterIt) {
  SceneObject& level = Make(R"json("Vessar::StepConditionDetector": {})json", R"json(
    "Keys": { "at": [0, -11], "children": {
      "Key#": { "repeat": 10, "collider": "box", "Vessar::LevelKeyboard::Keycap": {} } } },
    "Dish": { "collider": "box", "Interactable": { "_onMouseDown": ["Rain.StartDrop()"] } },
    "Rain": { "Vessar::LevelKeyboard::Step10": { "_keycaps": "Keys/*", "_keyboard": "Dish" } })json");
  Ref<Vessar::ConditionStep> rain = level.Find<Vessar::ConditionStep>();
  rain->StartStep();
  // This pause comes before the rain was asked for, so going on must not start it.
  LevelManager::Instance().PauseTime();
  LevelManager::Instance().ContinueTime();
  Wait(2);
  EXPECT_FALSE(rain->IsStepCompleted()) << "a pause starts no rain";

  Hold({});
  Release();
  Wait(0.2f);
  LevelManager::Instance().PauseTime();
  // The 2 seconds that pass here are as long as the wait that completes the rain after the pause.
  Wait(2);
  EXPECT_FALSE(rain->IsStepCompleted());
  LevelManager::Instance().ContinueTime();
  Wait(2);
  EXPECT_TRUE(rain->IsStepCompleted());
  EXPECT_FALSE(level.FindObject("Dish")->IsActive());
}

}  // namespace
