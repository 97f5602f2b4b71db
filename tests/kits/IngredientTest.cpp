/*
 * Tests the steps and tools of cooking levels: bottles that pour or sprinkle, a spoon, a stove, an
 * animated cook and a brush that cleans a card. The fixture builds a tool with a bottle above it
 * for the pouring tests, and the other tests write their own template. Events in the templates
 * call the Ear, so a test compares the order of the words heard as well as the state of the scene.
 * Since Heard() empties the list, each check covers only what happened after the one before it.
 */
#include "game/framework/AudioManager.h"
#include "game/kits/brush/ScratchDraggable.h"
#include "game/kits/condition/StepConditionDetector.h"
#include "game/kits/cutscene/SkeletonAnimationHandler.h"
#include "game/kits/ingredients/BringSteps.h"
#include "game/kits/ingredients/IngredientActions.h"
#include "game/kits/ingredients/Spoon.h"
#include "game/kits/ingredients/TurnOnTheStove.h"
#include "game/shell/level/LevelManager.h"
#include "tests/kits/KitTest.h"

// Runs the pouring step without a bottle: it calls the handler that a tool would call and reads
// the protected progress directly.
class PourWithoutBottle : public Cooking::QoxCommon::PourUntilFull {
 public:
  // Advances the world in frames of 1/pace seconds, for example 15 frames of 1/15 for one second
  // at pace 15. Progress is returned and set back to 0 in one go, so calls in a row do not add up.
  float PourFor(float seconds, float pace) {
    OnPouring(true);
    for (int i = 0; i < seconds * pace; ++i) World::Frame(1 / pace);
    OnPouring(false);
    return std::exchange(_currentProgress, 0.0f);
  }

  // The base can be named without its namespaces here, because a class knows its base's own name
  // inside its body.
  BOOST_DESCRIBE_CLASS(PourWithoutBottle, (PourUntilFull), (), (), ())
};
CONTENT_TYPE(PourWithoutBottle);

namespace {

class IngredientTest : public KitTest {
 protected:
  // A tool of 2 units at the origin, and a bottle above it.
  template <class T>
  T& MakeTool(bool hasLid) {
    // The type's name becomes the component's key in the template, so one text serves each kind of
    // tool. The tool lies at the origin, where Press puts the finger.
    SceneObject& level = Make("", fmt::format(R"json(
      "Bottle": {{ "at": [0, 4], "picture": "bottle-with-popping-cork", "size": [2, 2],
        "Cooking::QoxCommon::DragIngredient": {{ "tfFlow": "Stream", "hasLid": {}, "buttonLid": "Lid" }},
        "children": {{
          "Stream": {{ "active": false, "picture": "droplet" }},
          "Lid": {{ "at": [0, 1], "picture": "droplet", "size": [1, 1], "Button": {{}} }} }} }},
      "Tool": {{ "picture": "droplet", "size": [2, 2], "{}": {{ "OnPouring": ["Ear.HearAbout($)"] }} }})json",
                                              hasLid, NameOfType(typeid(T))));
    _bottle = level.FindObject("Bottle");
    _stream = level.FindObject("Stream");
    auto& tool = *level.Find<T>();
    tool.SetActiveDrag(true);
    return tool;
  }
  // Leaves the finger down, so two calls in a row make one longer press and the test has to call
  // Release itself.
  static void Press(float seconds) {
    Hold({});
    for (int i = 0; i < seconds * 60; ++i) Hold({});
  }
  static bool Pours() { return AudioManager::Instance().IsSoundPlaying(ESound::SFX_Pour_Oil); }

  Ref<SceneObject> _bottle;
  Ref<SceneObject> _stream;
};

TEST_F(IngredientTest, AClosedBottleOnlyTilts) {
  auto& tool = MakeTool<Cooking::QoxCommon::PourObject>(true);
  tool.SetData(*_bottle->Get<Cooking::QoxCommon::DragIngredient>(), 70, "sfx_pour_oil");
  Press(1.1f);
  EXPECT_NEAR(_bottle->Angle(), 70, 1e-3f);
  EXPECT_FALSE(_stream->IsActive());
  Release();
  // The release tells "no" even though nothing was poured, because the lid kept the stream shut.
  EXPECT_EQ(Heard(), "no");
  Wait(0.5f);
  EXPECT_NEAR(_bottle->Angle(), 0, 1e-3f);

  Ref<SceneObject> lid = _bottle->FindObject("Lid");
  lid->Get<Button>()->Click();
  Wait(0.2f);
  EXPECT_FALSE(lid->IsActive());
  // The lid has left, and its place is restored for the next time it is shown.
  EXPECT_EQ(lid->LocalPosition(), Vec3(0, 1));
  // The stream already flows and sounds before the tool is told. The next 0.2 seconds belong to
  // the same press and bring the "yes".
  Press(0.9f);
  EXPECT_TRUE(_stream->IsActive());
  EXPECT_TRUE(Pours());
  EXPECT_EQ(Heard(), "");
  Press(0.2f);
  EXPECT_EQ(Heard(), "yes");
  // Pressing the tool pours, it does not drag it.
  EXPECT_EQ(tool.Position(), Vec3());
  Release();
  EXPECT_EQ(Heard(), "no");
  EXPECT_FALSE(_stream->IsActive());
  EXPECT_FALSE(Pours());

  Press(1.1f);
  // Hiding the tool in the middle of pouring has to end it like a release, otherwise stream and
  // sound would go on without an owner.
  tool.Object().SetActive(false);
  EXPECT_EQ(Heard(), "yes no");
  EXPECT_FALSE(_stream->IsActive());
  Release();
}

TEST_F(IngredientTest, EachTapSprinklesOnceAndToTheEnd) {
  auto& tool = MakeTool<Cooking::QoxCommon::SprinkleObject>(false);
  tool.SetData(*_bottle->Get<Cooking::QoxCommon::DragIngredient>(), 70, "SFX_Pour_Oil", 1);
  auto tap = [] {
    Hold({});
    Release();
  };
  tap();
  Wait(0.8f);  // shaken and tilted
  EXPECT_TRUE(_stream->IsActive());
  // Lands in the middle of the sprinkling. It neither cuts it short nor adds another: the stream
  // stops once and a single "yes no" is heard.
  tap();
  Wait(1.2f);
  EXPECT_TRUE(_stream->IsActive());
  Wait(0.3f);
  EXPECT_FALSE(_stream->IsActive());
  EXPECT_FALSE(Pours());
  EXPECT_EQ(Heard(), "yes no");
  // So soon after the end, a tap brings no stream within 0.8 seconds.
  tap();
  Wait(0.8f);
  EXPECT_FALSE(_stream->IsActive());

  tap();
  Wait(0.8f);
  // Hiding the tool must leave nothing behind that blocks it: shown again, it sprinkles at the
  // next tap.
  tool.Object().SetActive(false);
  EXPECT_FALSE(_stream->IsActive());
  EXPECT_FALSE(Pours());
  tool.Object().SetActive(true);
  tap();
  Wait(0.8f);
  EXPECT_TRUE(_stream->IsActive());
}

TEST_F(IngredientTest, PouringTakesAsLongAtAnyPace) {
  auto& step = *Make("", R"json("Pour": { "PourWithoutBottle": {} })json").Find<PourWithoutBottle>();
  // The step gains about 0.6 a second. At pace 15 one frame is worth 0.04, so the tolerance of
  // 0.05 forgives a single frame and no more.
  for (float pace : {60.0f, 30.0f, 15.0f}) EXPECT_NEAR(step.PourFor(1, pace), 0.6f, 0.05f) << pace;
}

TEST_F(IngredientTest, ASpoonCarriesUntilEnoughIsInTheBowl) {
  SceneObject& level = Make("", R"json(
    "Flour": { "at": [-3, 0], "size": [1, 1], "collider": "box" },
    "Bowl": { "at": [3, 0], "size": [1, 1], "collider": "box" },
    "Spoon": { "at": [0, 3], "picture": "spoon", "size": [1, 1], "collider": "box", "DonutLevel::Spoon": {
      "detectCollider2D": ".", "_scoopFlour": ["Flour"], "_putToBowl": ["Bowl"], "_maxScoop": 2,
      "_goObjectInSpoon": "Heap", "onDone": ["Ear.Hear(\"done\")"] },
      "children": { "Heap": { "active": false } } })json");
  auto& spoon = *level.Find<DonutLevel::Spoon>();
  spoon.SetActiveDrag(true);
  spoon.SetInteract({&spoon, [] { Hear("full"); }}, {&spoon, [] { Hear("empty"); }});
  Hold({0, 3});
  // Each round starts at the bowl with an empty spoon, which must count for nothing. Then the
  // spoon is filled at the flour and emptied at the bowl.
  for (int i = 0; i < 3; ++i) {
    Hold({3, 0});
    Hold({-3, 0});
    EXPECT_TRUE(spoon.GoObjectInSpoon().IsActive());
    Hold({3, 0});
  }
  // Two scoops are enough, so "done" follows the second emptying. The third round tells it again.
  EXPECT_EQ(Heard(), "full empty full empty done full empty done");
  EXPECT_FALSE(spoon.GoObjectInSpoon().IsActive());
}

TEST_F(IngredientTest, AStoveHeatsUpAndSoundsUntilTheCookingIsOver) {
  SceneObject& level = Make("", R"json(
    "Knob": { "picture": "droplet", "size": [2, 2], "collider": "box", "QoxCommon::Button2D": {} },
    "Clock": { "active": false, "picture": "droplet", "Cooking::QoxCommon::Clock": {} },
    "Number": { "active": false, "text": "" },
    "Cook": { "TurnOnTheStove": { "_stoveButton": "Knob", "_waitTime": 1, "_heatTime": 1, "_clock": "Clock",
      "_txtNumber": "Number", "_soundCookingName": "SFX_Boiling", "isSoundPlaying": false,
      "OnEndStep": ["Ear.Hear(\"cooked\")"] } })json");
  auto& stove = *level.Find<TurnOnTheStove>();
  auto isSounding = [] { return AudioManager::Instance().IsSoundPlaying(ESound::SFX_Boiling); };
  stove.StartStep();
  // The knob acts on release: while it is held, the stove is still silent.
  Hold({});
  EXPECT_FALSE(isSounding());
  Release();
  // A little over half of the one second that the template sets for waiting and heating.
  Wait(0.55f);
  EXPECT_EQ(level.Find<Label>()->Text(), "50");
  EXPECT_NEAR(level.FindObject("Clock")->Get<Picture>()->FillAmount(), 0.55f, 0.05f);
  LevelManager::Instance().PauseTime();
  // The pause silences the stove at once, and the cooking still reaches 100 after it goes on.
  EXPECT_FALSE(isSounding());
  LevelManager::Instance().ContinueTime();
  Wait(0.5f);
  EXPECT_EQ(level.Find<Label>()->Text(), "100");
  EXPECT_EQ(Heard(), "cooked");
  // A clock that is put away still calls back.
  auto& clock = *level.Find<Cooking::QoxCommon::Clock>();
  clock.LoadProgress(0.2f, {&clock, [] { Hear("full"); }});
  // An inactive clock must still finish, or the step waiting for its callback would hang.
  clock.SetActive(false);
  Wait(0.2f);
  EXPECT_EQ(Heard(), "full");
  EXPECT_TRUE(isSounding());
  // The sound outlasts the end of the step, as the check above shows. After this call, continuing
  // from a pause must not bring it back.
  stove.SetCookingState(true);
  LevelManager::Instance().PauseTime();
  LevelManager::Instance().ContinueTime();
  EXPECT_FALSE(isSounding());
}

TEST_F(IngredientTest, ACharacterCallsBackOnce) {
  SceneObject& level = Make("", R"json(
    "Cook": { "picture": "cook", "clips": { "wave": { "length": 0.2 }, "bow": { "length": 0.4 } },
              "SkeletonAnimationHandler": {} })json");
  auto& cook = *level.Find<SkeletonAnimationHandler>();
  auto hear = [&](const char* word) { return Callback<>(&cook, [word] { Hear(word); }); };
  cook.PlayAnimation("wave", true, hear("begin"), hear("never"));
  // Replaces the first call before its clip has ended, so "never" is dropped.
  cook.PlayAnimation("wave", true, {}, hear("end"));
  // The clip lasts 0.2 seconds and has come round three times by now, but "end" is heard only
  // once.
  Wait(0.7f);
  EXPECT_EQ(Heard(), "begin end");
  cook.SetAnimation("bow", false, hear("bowed"));
  // Longer than the 0.4 seconds of the bow, and still no word: what SetAnimation sets stands still
  // until ResumeAnimation.
  Wait(0.5f);
  EXPECT_EQ(Heard(), "");
  cook.ResumeAnimation();
  Wait(0.4f);
  EXPECT_EQ(Heard(), "bowed");
  EXPECT_EQ(cook.GetCurrentAnimationName(), "bow");
  // A clip that the cook does not have has length 0.
  EXPECT_EQ(cook.GetAnimationDuration("jump"), 0);
}

TEST_F(IngredientTest, ABrushCountsItsCardOnceAndItsDropEndsTheStep) {
  SceneObject& level = Make(R"json("Vessar::StepConditionDetector": {})json", R"json(
    "Dirt": { "at": [3, 0], "picture": "sponge", "size": [2, 2], "scratch": { "brush": 9 } },
    "Step": { "Vessar::ConditionStep": { "_endStep": false, "isSoundPlaying": false,
                                         "OnStepEnded": ["Ear.Hear(\"over\")"] } },
    "Brush": { "at": [-3, 0], "picture": "paintbrush", "size": [2, 2], "collider": "box",
      "Vessar::Draggable": {},
      "QV::Utilities::ScratchDraggable": { "_scratchPos": "Tip", "_cardList": ["Dirt"], "_canScratch": true },
      "QV::Utilities::ScratchDraggableProgress": { "_scratchDraggable": ".", "_scratchCard": "Dirt",
        "_scratchToolSr": "Tip", "OnCompleted": ["Ear.Hear(\"clean\")"] },
      "children": { "Tip": { "at": [0, 1], "picture": "droplet", "alpha": 0 } } })json");
  auto& step = *level.Find<Vessar::ConditionStep>();
  auto& card = *level.Find<ScratchCard>();
  step.StartStep();
  // Clears the card from code. The card is complete, but the progress belongs to the brush, which
  // has not touched it, so nothing is told.
  card.ScratchAt({3, 0});  // not the brush
  Frames(2);
  EXPECT_EQ(card.Progress(), 1);
  EXPECT_EQ(Heard(), "");
  // Makes the card dirty again, so that the brush has something to do.
  card.Clear();
  Hold({-3, 0});
  // The tip sits one unit above the brush, so holding the brush at y -1 puts the tip on the middle
  // of the card. Further frames there must not tell "clean" a second time.
  for (int i = 0; i < 4; ++i) Hold({3, -1});
  EXPECT_EQ(Heard(), "clean");
  EXPECT_EQ(level.FindObject("Tip")->Get<Picture>()->Alpha(), 1);
  // Completed but not over: with `_endStep` off, the step ends when the brush is dropped.
  EXPECT_TRUE(step.IsStepCompleted());
  Release();
  EXPECT_EQ(Heard(), "over");
}

}  // namespace
