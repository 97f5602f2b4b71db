/*
 * Takes tools through picking, snapping, sliding in and being put away, and checks how the steps
 * that own them react. A step accepts or refuses a tool when it is picked, and a refusal costs a
 * heart, so many tests compare Hearts before and after a drag. Others follow the drawing order,
 * which must come back to its old value however the drag ends. Groups are tested by ending their
 * sub-steps directly and listening to which ones start.
 */
#include "engine/base/Device.h"
#include "engine/draw/Camera.h"
#include "engine/scratch/ScratchCard.h"
#include "engine/touch/Pointer.h"
#include "game/kits/group/ConditionStepCustom.h"
#include "game/kits/group/DraggableCustom.h"
#include "game/kits/group/SubStep.h"
#include "game/kits/tool/HandlerToolStep.h"
#include "game/shell/level/LevelManager.h"
#include "tests/kits/KitTest.h"

namespace {

using ToolKitTest = KitTest;

TEST_F(ToolKitTest, AToolSnapsWhenItIsCloseEnough) {
  SceneObject& level = Make("", R"json(
    "Hob": { "at": [3, 0] },
    "Kettle": { "at": [-3, 0], "picture": "teapot", "size": [2, 2], "order": 35, "collider": "box",
                "DraggableTool": { "_returnToStartPosition": true } },
    "Step": { "HandlerToolStep": {
      "_toolDraggableToolStep": "Kettle", "_spriteTool": "Kettle", "_snapPosition": "Hob",
      "OnSnapItem": ["Ear.Hear(\"snap\")"], "OnStepEnded": ["Ear.Hear(\"ended\")"] } })json");
  auto& step = *level.Find<HandlerToolStep>();
  SceneObject& kettle = *level.FindObject("Kettle");
  step.StartStep();
  Hold({-3, 0});
  // While held, the kettle is drawn at 20, which is lower than its own 35; the release must bring
  // the 35 back.
  EXPECT_EQ(kettle.Get<Picture>()->Order(), 20);
  // The hob is at x = 3. At 1.9 the kettle is 1.1 away and does not snap; at 2.1 further down it
  // is 0.9 away and does.
  Hold({1.9f, 0});
  EXPECT_EQ(Heard(), "");
  Release();
  EXPECT_EQ(kettle.Get<Picture>()->Order(), 35);
  Wait(0.2f);
  EXPECT_EQ(kettle.Position(), Vec3(-3, 0));
  Hold({-3, 0});
  Hold({2.1f, 0});
  // Snapping happens in the hand: both events are heard and the kettle is gone before the finger
  // is lifted.
  EXPECT_EQ(Heard(), "snap ended");
  EXPECT_FALSE(kettle.IsActive());
  Release();
}

TEST_F(ToolKitTest, EveryWrongPickCostsAHeartButOnlyOneShakes) {
  SceneObject& level = Make("", R"json(
    "Kettle": { "at": [-3, 0], "picture": "teapot", "size": [2, 2], "collider": "box", "DraggableTool": {} },
    "Step": { "HandlerToolStep": { "_toolDraggableToolStep": "Kettle" } })json");
  int buzzes = 0;
  // The comparison adds 1 for a vibration of 100 milliseconds and 0 for one of another length.
  Device::OnVibrate([&](int milliseconds, int) { buzzes += milliseconds == 100; });
  auto& step = *level.Find<HandlerToolStep>();
  // The step was never started, so both picks are wrong. They cost two hearts, from 5 to 3, but
  // the second comes while the first is still shaking and adds no buzz.
  step.CheckPickItem();
  step.CheckPickItem();
  // The callback refers to the local counter, so it must be taken off before the test returns.
  Device::OnVibrate(nullptr);
  EXPECT_EQ(Hearts(), 3);
  EXPECT_EQ(buzzes, 1);
  EXPECT_TRUE(step.GetIsPickWrong());
  Wait(0.2f);
  EXPECT_FALSE(step.GetIsPickWrong());
  // The shake must leave the step exactly where it stood.
  EXPECT_EQ(step.Position(), Vec3());
}

TEST_F(ToolKitTest, AGroupPlaysItsSubStepsAndThenEnds) {
  // A second end of the same sub-step skips one in the plain group only.
  for (auto [group, heard] :
       {std::pair("GroundStep", "a b c"), std::pair("CleanHeadphone::GroupStepBase", "a b")}) {
    SceneObject& level = Make("", fmt::format(R"json("Group": {{
      "{}": {{ "subSteps": "*", "isSoundPlaying": false, "OnEndStep": ["Ear.Hear(\"over\")"] }},
      "children": {{ "#": {{ "repeat": ["a", "b", "c"], "StepBase": {{
        "isSoundPlaying": false, "OnStartStep": ["Ear.Hear(\"#\")"] }} }} }} }})json",
                                              group));
    level.FindObject("Group")->Get<Step>()->StartStep();
    Ref<Step> first = level.FindObject("a")->Get<Step>();
    // The event is raised by hand, twice. The plain group moves on to b and then to c, while the
    // other ignores the second raise and stays at b.
    first->OnEndStep.Raise();
    first->OnEndStep.Raise();
    EXPECT_EQ(Heard(), heard) << group;
    for (const char* name : {"b", "c"}) level.FindObject(name)->Get<Step>()->EndStep();
    // Just the end is compared, as one group has still to start c here and the other has already
    // done so.
    EXPECT_TRUE(Heard().ends_with("over")) << group;
    World::Destroy(level);
  }
}

TEST_F(ToolKitTest, ASubStepSlidesItsToolInAndShrinksItAway) {
  SceneObject& level = Make("", R"json(
    "Holder": { "at": [-2, -3], "children": { "Brush": { "picture": "toothbrush", "size": [2, 2],
      "collider": "box", "Vessar::Draggable": { "OnBeginDrag": ["Step.CheckPickItem()"] } } } },
    "Step": { "CleanHeadphone::SubStep": { "tool": "Brush" } })json");
  auto& step = *level.Find<CleanHeadphone::SubStep>();
  SceneObject& brush = *level.FindObject("Brush");
  // The tool waits aside, 6 to the right of its holder, and is not held. A pause must not send it
  // home from there.
  LevelManager::Instance().PauseTime();
  LevelManager::Instance().ContinueTime();
  EXPECT_EQ(brush.LocalPosition(), Vec3(6, 0));
  step.StartStep();
  step.ShowTool();
  // The collider stays off during the slide, so the brush can't be picked on its way in.
  EXPECT_FALSE(brush.Get<Collider>()->IsEnabled());
  Wait(0.5f);
  EXPECT_EQ(brush.Position(), Vec3(-2, -3));
  Drag({-2, -3}, {0, 0});
  EXPECT_EQ(Hearts(), 5);
  bool isGone = false;
  // The callback comes between 0.8 and 0.9 seconds after this call, so the 0.5 is not the whole
  // time it takes.
  step.HideTool(0.5f, {&step, [&] { isGone = true; }});
  Wait(0.8f);
  EXPECT_FALSE(isGone);
  Wait(0.1f);
  EXPECT_TRUE(isGone);
  EXPECT_FALSE(brush.IsActive());
}

TEST_F(ToolKitTest, BetweenTwoSubStepsTheNextToolGoesBackAndCostsNoHeart) {
  // Each string opens the step's object and stops after the name of its tool field. The template
  // below adds the value and the closing brace, so both kinds of sub-step run through the same
  // scene.
  for (const char* step : {R"("CleanHeadphone::SubStep": { "tool")", R"("ConditionStepCustom": { "_tool")"}) {
    SceneObject& level = Make("", fmt::format(R"json(
      "Tool#": {{ "repeat": 3, "spread": [3, 0], "picture": "toothbrush", "size": [2, 2], "collider": "box",
                  "Vessar::Draggable": {{ "OnBeginDrag": ["Step#.CheckPickItem()"] }} }},
      "Group": {{ "CleanHeadphone::GroupStepBase": {{ "subSteps": "*" }}, "children": {{
        "Step#": {{ "repeat": 3, {}: "Tool#", "_delayToNextStep": 1, "isSoundPlaying": false }} }} }} }})json",
                                              step));
    level.Find<GroupStep>()->StartStep();
    for (auto& subStep : level.FindAll<ToolSubStep>()) subStep->ShowTool();
    Wait(0.8f);
    auto& second = *level.FindObject("Tool2")->Get<ToolDrag>();
    // Hearts are compared with this reading, not with 5, so the second pass does not depend on
    // what the first one cost.
    const int hearts = Hearts();
    // The first step is still running, so picking the second tool is an ordinary mistake.
    Drag({}, {});
    EXPECT_EQ(Hearts(), hearts - 1) << step;
    Wait(0.4f);

    // The next step starts a second later. In that gap the second tool already is the coming one,
    // so a pick is refused without costing a heart.
    level.FindObject("Step1")->Get<Step>()->EndStep();
    Hold({});
    Hold({0, 3});
    EXPECT_FALSE(second.IsDragging()) << step;
    EXPECT_EQ(second.Position(), Vec3()) << step;
    Release();
    EXPECT_EQ(Hearts(), hearts - 1) << step;
    Drag({3, 0}, {3, 0});  // the one after the next is still wrong
    EXPECT_EQ(Hearts(), hearts - 2) << step;

    // The delay of 1 second is over, the second step runs and its tool can be held.
    Wait(1.1f);
    Hold({});
    EXPECT_TRUE(second.IsDragging()) << step;
    Release();
    World::Destroy(level);
  }
}

TEST_F(ToolKitTest, AToolThatStaysWhereItIsDroppedIsRaisedOnce) {
  SceneObject& level = Make("", R"json(
    "Pan": { "picture": "cooking", "size": [2, 2], "order": 5, "collider": "box",
             "DraggableTool": { "_isRaise": true } })json");
  for (int pick = 0; pick < 3; ++pick) {
    Drag({}, {});
    // Each pick must end at 5 + 40 = 45. Adding the raise again would give 85 after the second
    // pick.
    EXPECT_EQ(level.Find<DraggableTool>()->Object().Get<Picture>()->Order(), 45);
  }
}

TEST_F(ToolKitTest, ACustomToolLiesAsDeepAfterAPickAsBefore) {
  SceneObject& level = Make("", R"json(
    "File": { "picture": "hammer", "size": [2, 2], "order": 5, "collider": "box", "DraggableCustom": {} })json");
  auto& tool = *level.Find<DraggableCustom>();
  auto order = [&] { return tool.Object().Get<Picture>()->Order(); };
  Hold({});
  EXPECT_EQ(order(), 25);
  Release();
  EXPECT_EQ(order(), 5);
  Hold({});
  // The timeout leaves the raised order alone while the tool is held; it is MouseUp that brings 25
  // back to 5, within two frames.
  tool.OnTimeout();
  EXPECT_EQ(order(), 25);
  tool.MouseUp();
  Frames(2);
  EXPECT_EQ(order(), 5);
  Release();

  Hold({});
  LevelManager::Instance().PauseTime();
  // The finger is lifted during the pause. The next drag must still start from 5 and not take a
  // left-over 25 for the tool's own order.
  Release();
  Drag({}, {1, 0});
  EXPECT_EQ(order(), 5);
}

TEST_F(ToolKitTest, CardsTakeTheFingerOnlyWhileTheirToolIsHeld) {
  SceneObject& level = Make("", R"json(
    "Dust": { "picture": "white-circle", "width": 2, "scratch": {} },
    "Broom": { "at": [-3, 0], "picture": "broom", "size": [2, 2], "collider": "box",
      "Vessar::Draggable": { "OnBeginDrag": ["Step.CheckPickItem()"] },
      "Vessar::ScratchWithDraggable": { "_cardList": "Dust" } },
    "Step": { "ConditionStepCustom": { "_tool": "Broom" } })json");
  auto& card = *level.Find<ScratchCard>();
  auto& broom = *level.Find<Vessar::Draggable>();
  Hold({-3, 0});
  EXPECT_EQ(Hearts(), 4);
  EXPECT_FALSE(card.IsInputOn());  // refused
  Release();
  Wait(0.2f);
  // The refused pick must not leave the broom at a changed size.
  EXPECT_NEAR(broom.Object().Scale().x, 1, 1e-4f);

  level.Find<ConditionStepCustom>()->StartStep();
  Hold({-3, 0});
  EXPECT_TRUE(card.IsInputOn());
  broom.SetInteractable(false);  // locked in the hand
  // The lock takes effect by the next move of the finger, which must switch the card's input off.
  Hold({0, 0});
  EXPECT_FALSE(card.IsInputOn());
  Release();

  broom.SetInteractable(true);
  Hold({-3, 0});
  // No frame runs before the check, so switching the object off must itself release the card.
  broom.Object().SetActive(false);  // taken out of the hand
  EXPECT_FALSE(card.IsInputOn());
  Release();
  broom.Object().SetActive(true);
  // The pointer moves without a press. A broom that still believed it was held would follow to (2,
  // 2).
  Pointer::Feed(Camera::Level().ToScreen({2, 2}), false);
  Frames(1);
  EXPECT_EQ(broom.Position(), Vec3(-3, 0));
}

}  // namespace
