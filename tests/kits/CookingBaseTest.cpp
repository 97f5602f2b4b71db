/*
 * Checks the draggable props, counting steps, level sounds and scratch steps of the cooking kit by
 * playing JSON levels with a simulated finger. MakeDrag sets up a prop that is ready to be taken;
 * tests about the course of a level name their steps in its stepList, call Play and drive the
 * steps in that order. Callbacks leave words that Heard returns and forgets. Returns home and
 * changes of step take time, so waits are chosen to fall before or after them, and pauses go
 * through ChangeTimeScale.
 */
#include "engine/scratch/ScratchCard.h"
#include "game/framework/AudioManager.h"
#include "game/kits/cooking/BaseDrag.h"
#include "game/kits/cooking/BaseStep.h"
#include "game/shell/level/TimeScaleWatcher.h"
#include "tests/kits/KitTest.h"

namespace {

class CookingBaseTest : public KitTest {
 protected:
  // A square of 2 units at (-3, 0) that can be taken.
  BaseDrag& MakeDrag(const std::string& more = "", const std::string& others = "") {
    // The text in others goes in front of the prop and needs a comma at its end; the text in more
    // goes inside the prop, after its drag component, and needs one at its start.
    SceneObject& level = Make("", fmt::format(R"json({}
      "Shrimp": {{ "at": [-3, 0], "picture": "shrimp", "size": [2, 2], "order": 5, "collider": "box",
        "DragDetectByCollider": {{ "_onBeginDragEditor": ["Ear.Hear(\"begin\")"],
                                  "_onEndDragEditor": ["Ear.Hear(\"end\")"],
                                  "OnResetPosDone": ["Ear.Hear(\"home\")"] }} {} }})json",
                                              others, more));
    auto& drag = *level.Find<BaseDrag>();
    // Saved while the prop stands at (-3, 0), the place it must find back to; then it is unlocked
    // for the finger.
    drag.SavePosition();
    drag.SetActiveDrag(true);
    return drag;
  }
};

TEST_F(CookingBaseTest, APropGoesHomeOncePerPickAndStaysLockedIfItWasLockedOnTheWay) {
  BaseDrag& drag = MakeDrag();
  Hold({-3, 0.5f});
  EXPECT_NEAR(drag.Object().Scale().x, 1.1f, 1e-4f);
  // The prop's middle goes to the finger, so pressing 0.5 above it leaves no trace in the
  // position.
  Hold({2, 0});
  EXPECT_EQ(drag.Position(), Vec3(2, 0));
  Release();
  EXPECT_NEAR(drag.Object().Scale().x, 1, 1e-4f);
  // Locked until it is home, so it can't be picked again on the way.
  EXPECT_FALSE(drag.CanDrag());
  bool isSecond = false;
  // Asks for a second return while the first is under way: the new callback is dropped, and "home"
  // is heard once.
  drag.ResetPosition(false, {&drag, [&] { isSecond = true; }});
  Wait(0.2f);
  EXPECT_EQ(drag.Position(), Vec3(-3, 0));
  EXPECT_TRUE(drag.CanDrag());
  EXPECT_FALSE(isSecond);
  EXPECT_EQ(Heard(), "begin end home");

  Drag({-3, 0}, {2, 0});
  // Locked from outside during the return. Arriving unlocks a prop after an undisturbed return,
  // but must not do so here.
  drag.SetActiveDrag(false);
  Wait(0.2f);
  EXPECT_FALSE(drag.CanDrag());
}

TEST_F(CookingBaseTest, APauseSendsAPropHomeWhenTheGameGoesOn) {
  BaseDrag& drag = MakeDrag();
  Hold({-3, 0});
  Hold({2, 0});
  // The pause ends the pick at once, as the scale shows, but the way home waits for the clock:
  // after 0.3 s of pause the prop is still at (2, 0).
  TimeScaleWatcher::ChangeTimeScale(0);
  EXPECT_NEAR(drag.Object().Scale().x, 1, 1e-4f);
  Wait(0.3f);
  EXPECT_EQ(drag.Position(), Vec3(2, 0));
  TimeScaleWatcher::ChangeTimeScale(1);
  Wait(0.2f);
  EXPECT_EQ(drag.Position(), Vec3(-3, 0));
  EXPECT_FALSE(drag.IsDragging());
  // The finger was down all along. Its late release belongs to no drag any more and must not touch
  // the scale.
  Release();
  EXPECT_EQ(drag.Object().Scale(), Vec3(1, 1, 1));
}

TEST_F(CookingBaseTest, AToolTakenOutOfItsStepGoesBackAndCostsAHeart) {
  BaseDrag& drag = MakeDrag(R"json(, "ExtCheckCorrectTool": { "_correctSteps": ["Peel"] },
    "ExtSorting": { "_isForceOrder": true, "_forceOrder": 30, "_shadowObject": "Shadow" },
    "children": { "Shadow": {}, "Tail": { "picture": "shrimp", "order": 7 } })json",
                            R"json("Peel": { "BaseStep": {} },)json");
  SceneObject& tail = *drag.Object().FindObject("Tail");
  SceneObject& shadow = *drag.Object().FindObject("Shadow");
  auto& peel = *drag.Object().Parent()->Find<BaseStep>();
  // Peel, the one step this tool is right for, hasn't started yet, so the pick is a mistake.
  Drag({-3, 0}, {2, 0});
  EXPECT_EQ(Hearts(), 4);
  Wait(0.3f);
  EXPECT_LT(Distance(drag.Position(), {-3, 0}), 1e-3f);
  EXPECT_EQ(drag.Object().Scale(), Vec3(1, 1, 1));
  EXPECT_EQ(tail.Get<Picture>()->Order(), 7);

  peel.StartStep();
  Hold({-3, 0});
  // The forced order is added to the tail's own: 30 + 7 = 37. Letting go restores 7 and brings the
  // shadow back.
  EXPECT_EQ(tail.Get<Picture>()->Order(), 37);
  EXPECT_FALSE(shadow.IsActive());
  Hold({2, 0});
  EXPECT_EQ(drag.Position(), Vec3(2, 0));
  Release();
  EXPECT_EQ(tail.Get<Picture>()->Order(), 7);
  EXPECT_TRUE(shadow.IsActive());
  EXPECT_EQ(Hearts(), 4);
}

TEST_F(CookingBaseTest, TheThirdCountEndsACountingStep) {
  SceneObject& level = Make(R"json("Level::BaseLevel": { "stepList": ["Peel", "Fry"] })json", R"json(
    "Peel": { "BaseStep": { "_useCountingCondition": true, "_maxCounting": 3, "_delayToNextStep": 0.5,
      "isSoundPlaying": false, "OnStepEnding": ["Ear.Hear(\"ending\")"] } },
    "Fry": { "active": false, "BaseStep": { "OnStartStep": ["Ear.Hear(\"fry\")"] } })json");
  level.Get<Level::BaseLevel>()->Play();
  auto& peel = *level.FindObject("Peel")->Get<BaseStep>();
  for (int i = 0; i < 2; ++i) peel.AddCounting();
  EXPECT_EQ(Heard(), "");
  peel.AddCounting();
  // A fourth count after the step has ended must not end it again: "ending" is heard once.
  peel.AddCounting();
  // The 0.4 s fall short of the 0.5 s delay to the next step; the 0.1 s below complete it.
  Wait(0.4f);
  EXPECT_EQ(Heard(), "ending");
  Wait(0.1f);
  EXPECT_EQ(Heard(), "fry");
  EXPECT_FALSE(peel.Object().IsActive());
  EXPECT_TRUE(level.FindObject("Fry")->IsActive());
}

TEST_F(CookingBaseTest, CountsThatComeTooEarlyWaitForTheirStep) {
  // The repeat makes an object for each name and puts that name in place of #, so Peel and Fry say
  // their own names when they end.
  SceneObject& level = Make(R"json("Level::BaseLevel": { "stepList": ["Peel", "Fry"] })json", R"json(
    "#": { "repeat": ["Peel", "Fry"], "BaseStep": { "_useCountingCondition": true, "_maxCounting": 1,
           "isSoundPlaying": false, "OnEndStep": ["Ear.Hear(\"#\")"] } })json");
  level.Get<Level::BaseLevel>()->Play();
  // Fry needs one count and gets it while Peel is still on. The count is kept, so Fry ends without
  // another one once Peel has handed over.
  level.FindObject("Fry")->Get<BaseStep>()->AddCounting();
  Frames(2);
  EXPECT_EQ(Heard(), "");
  level.FindObject("Peel")->Get<BaseStep>()->AddCounting();
  Frames(4);
  EXPECT_EQ(Heard(), "Peel Fry");
}

TEST_F(CookingBaseTest, TheLevelStopsItsSoundsAtTheEndAndNoPauseBringsThemBack) {
  SceneObject& object = Make(R"json("Level::BaseLevel": {})json", R"json("A": {})json");
  auto& level = *object.Get<Level::BaseLevel>();
  auto isPlaying = [](ESound sound) { return AudioManager::Instance().IsSoundPlaying(sound); };
  level.Play();
  for (ESound sound : {ESound::SFX_Boiling, ESound::SFX_Blender}) {
    AudioManager::Instance().PlaySound(sound, 1, 0, true);
    // Puts the sound in the level's care, so that EndLevel knows what to stop.
    level.AddSound(sound);
  }
  TimeScaleWatcher::ChangeTimeScale(0);
  EXPECT_FALSE(isPlaying(ESound::SFX_Boiling));
  TimeScaleWatcher::ChangeTimeScale(1);
  EXPECT_TRUE(isPlaying(ESound::SFX_Boiling));
  // Ending must also keep the sounds from being resumed, or the pause below would bring them back
  // as the one above did.
  level.EndLevel();
  EXPECT_FALSE(isPlaying(ESound::SFX_Blender));
  TimeScaleWatcher::ChangeTimeScale(0);
  TimeScaleWatcher::ChangeTimeScale(1);
  EXPECT_FALSE(isPlaying(ESound::SFX_Boiling));
}

TEST_F(CookingBaseTest, ASurfaceIsDoneWhenTheToolIsLetGoAndEnoughIsGone) {
  // The two modes run the same course in opposite directions, so the test compares with the
  // progress at the start: the card must end at 1 - before.
  for (const char* mode : {"erase", "restore"}) {
    SceneObject& level = Make(R"json("Level::BaseLevel": { "stepList": ["Wipe"] })json", fmt::format(R"json(
      "Dirt": {{ "at": [2, 0], "picture": "sponge", "size": [2, 2],
                 "scratch": {{ "mode": "{}", "brush": 9 }} }},
      "Water": {{ "at": [-3, 5], "size": [1, 1], "collider": "box" }},
      "Sponge": {{ "at": [-3, 0], "picture": "sponge", "size": [1, 1], "collider": "box",
        "DragDetectByCollider": {{ "_detectCollider": ".", "_contactFilter": {{ "layers": ["Water"] }} }} }},
      "Wipe": {{ "ReusableStep::ScratchStep": {{ "_cardList": ["Dirt"], "_scratchObject": "Sponge",
        "_needToTouchSomethingFirstBeforeScratch": true, "isSoundPlaying": false,
        "OnTouchSomething": ["Ear.Hear(\"wet\")"], "OnEndStep": ["Ear.Hear(\"clean\")"] }} }})json",
                                                                                                     mode));
    level.Get<Level::BaseLevel>()->Play();
    auto& card = *level.Find<ScratchCard>();
    float before = card.Progress();
    // Dry, the sponge leaves the card as it was; it has to touch the water at (-3, 5) first.
    Drag({-3, 0}, {2, 0});
    Wait(0.3f);
    EXPECT_EQ(card.Progress(), before);
    Hold({-3, 0});
    Hold({-3, 5});
    Release();
    Wait(0.3f);
    EXPECT_EQ(Heard(), "wet");
    Hold({-3, 0});
    Hold({2, 0});
    Hold({2, 0});
    EXPECT_NEAR(card.Progress(), 1 - before, 1e-3f);
    // The card is done but the finger is still down, so the step waits for the release.
    EXPECT_EQ(Heard(), "");
    Release();
    Wait(0.3f);
    EXPECT_EQ(Heard(), "clean");
    EXPECT_FALSE(level.FindObject("Sponge")->Get<BaseDrag>()->CanDrag());
    // Cleared away so that the next mode finds just its own card and sponge.
    World::Destroy(level);
  }
}

TEST_F(CookingBaseTest, OneToolServesTwoSteps) {
  // The # stands for the number of the copy: Wipe1 works on Dirt1 and says 1, Wipe2 works on Dirt2
  // and says 2, and both name the same sponge.
  SceneObject& level = Make(R"json("Level::BaseLevel": { "stepList": ["Wipe1", "Wipe2"] })json", R"json(
    "Dirt#": { "repeat": [{ "at": [2, 4] }, { "at": [2, -4] }], "picture": "sponge", "size": [2, 2],
               "scratch": { "brush": 9 } },
    "Sponge": { "at": [-3, 0], "picture": "sponge", "size": [1, 1], "collider": "box",
                "DragDetectByCollider": {} },
    "Wipe#": { "repeat": 2, "ReusableStep::ScratchStep": { "_cardList": ["Dirt#"], "_scratchObject": "Sponge",
      "isSoundPlaying": false, "OnEndStep": ["Ear.Hear(\"#\")"] } })json");
  level.Get<Level::BaseLevel>()->Play();
  // A finished scratch step locks its tool, so the second round depends on the next step unlocking
  // the sponge again.
  for (float y : {4.0f, -4.0f}) {
    Hold({-3, 0});
    Hold({2, y});
    Hold({2, y});
    Release();
    Wait(0.3f);
  }
  EXPECT_EQ(Heard(), "1 2");
}

}  // namespace
