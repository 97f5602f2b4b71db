/*
 * Checks how a level of drag steps moves on and how its items answer presses, releases and a
 * blocked screen. SetUp builds three steps that need one trigger each; dropping the lid on the cup
 * gives the first its trigger, and entering the second or third is heard as its number. The wait
 * at the end of SetUp lets the lid slide in before a test touches it.
 */
#include "game/kits/dragstep/Coffee.h"
#include "tests/kits/KitTest.h"

using namespace Tovari::Cooking;

// A step that reports a completed sub-step while it is being left. As one trigger fills it, this
// asks for the next step again in the middle of the change, and the level must not skip a step
// over it.
class StepThatCountsItsExit : public Coffee::Step {
 public:
  void OnExit() override {
    Coffee::Step::OnExit();
    OnSubStepCompleted();
  }
  BOOST_DESCRIBE_CLASS(StepThatCountsItsExit, (Coffee::Step), (), (), ())
};
CONTENT_TYPE(StepThatCountsItsExit);

namespace {

class DragStepTest : public KitTest {
 protected:
  void SetUp() override {
    KitTest::SetUp();
    _level = Make(R"json(
      "Tovari::Cooking::Coffee::LevelController": { "_steps": "Step*", "_raycastBlocker": "Blocker" },
      "Tovari::Core::DragController": { "_items": ["Lid", "Spoon"] })json",
                  R"json(
      "Blocker": { "size": [60, 60], "panel": "#ffffff", "alpha": 0, "hits": true },
      "Cup": { "at": [3, 3], "picture": "teacup-without-handle", "size": [2, 2] },
      "Step1": { "StepThatCountsItsExit": { "_maxTrigger": 1, "_items": ["Lid", "Spoon"] }, "children": {
        "Lid": { "picture": "tulip", "size": [2, 2], "order": 5,
                 "Tovari::Cooking::Coffee::EquippableItem": { "_targetSR": "Cup", "_showPosition": [20, 0] } },
        "Spoon": { "at": [-3, -3], "picture": "tulip", "size": [2, 2],
                   "Tovari::Cooking::Coffee::SampleEquippableItem": { "_targetSR": "Cup" } } } },
      "Step2": { "Tovari::Cooking::Coffee::Step": { "_maxTrigger": 1, "_onStepEnter": ["Ear.Hear(\"2\")"] } },
      "Step3": { "Tovari::Cooking::Coffee::Step": { "_maxTrigger": 1, "_onStepEnter": ["Ear.Hear(\"3\")"] } })json");
    _level->Get<GameLevel>()->Play();
    Wait(0.6f);
  }

  Ref<SceneObject> _level;
};

TEST_F(DragStepTest, AStepMovesTheLevelOnOnlyOnceAndOnlyInItsTurn) {
  auto steps = _level->FindAll<DragStep>();
  // The third step isn't on, so it can't move the level. The first may do so once, though it is
  // asked twice and its own exit asks again.
  steps[2]->GoNextStep();
  EXPECT_EQ(Heard(), "");
  steps[0]->GoNextStep();
  steps[0]->GoNextStep();
  EXPECT_EQ(Heard(), "2");
  steps[1]->OnSubStepCompleted();
  EXPECT_EQ(Heard(), "3");
}

TEST_F(DragStepTest, AReleaseUndoesOnlyWhatThePressDid) {
  auto& lid = *_level->Find<DragStepItem>();
  EXPECT_EQ(lid.Position(), Vec3());  // shown at load and again with its step, it still slid to its place
  lid.SetInteractable(false);
  Drag({}, {3, 3});
  EXPECT_EQ(Heard(), "");
  // Pressed while locked, so nothing was picked up. The release comes unlocked and must not put
  // back an order that was never changed.
  Hold({});
  lid.SetInteractable(true);
  Release();
  EXPECT_EQ(lid.Object().Get<Picture>()->Order(), 5);
  Drag({}, {3, 3});
  EXPECT_EQ(Heard(), "2");
}

TEST_F(DragStepTest, TheBlockerKeepsPressesAwayButNoRelease) {
  auto& level = *_level->Get<DragStepLevel>();
  SceneObject& lid = *_level->FindObject("Lid");
  Hold({});
  Hold({-2, 0});
  // Blocked in the middle of a drag: the release still gets through and the lid goes home, but the
  // new press below doesn't reach it.
  level.BlockRaycast(true);
  Release();
  Wait(0.3f);
  EXPECT_EQ(lid.Position(), Vec3());
  Drag({}, {3, 3});
  EXPECT_EQ(Heard(), "");
}

TEST_F(DragStepTest, TheNextToolCostsNothingWhileTheOneBeforeItLeaves) {
  // While the lid slides out, pressing the spoon costs nothing. After 0.8 s the same press counts
  // as a wrong tool and takes a heart, from 5 to 4.
  _level->FindObject("Lid")->Get<DragStepItem>()->SlideDisableTool({});
  Drag({-3, -3}, {-3, -2});
  EXPECT_EQ(Hearts(), 5);
  Wait(0.8f);  // no longer the same hasty finger
  Drag({-3, -3}, {-3, -2});
  EXPECT_EQ(Hearts(), 4);
}

}  // namespace
