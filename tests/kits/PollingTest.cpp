/*
 * Tests the kits whose controllers or draggables watch the finger themselves, along with the step
 * controllers and fly-in helpers that belong to them. Levels come from JSON text; the finger is
 * moved with Hold, Drag and Release, and the results are read from positions, drawing orders,
 * hearts and the words collected by Heard(), which forgets them once read. Two small types stand
 * in for the steps and items a game would define. Several tests must first enter a step or switch
 * a controller on, because until then a touch has no effect.
 */
#include "engine/draw/Displacement.h"
#include "game/kits/cooking/BaseDrag.h"
#include "game/kits/detecting/Draggable.h"
#include "game/kits/flyin/LevelObject.h"
#include "game/kits/named/DraggableItem.h"
#include "game/kits/polling/DragController.h"
#include "game/kits/polling/Quorin.h"
#include "tests/HeardLog.h"
#include "tests/kits/KitTest.h"

// A step with no behaviour of its own. Its id is the name of its object, so _correctSteps and
// SetStep can refer to it by the name it has in the JSON.
class TestStep : public Core::Step {
 public:
  std::string Id() const override { return Object().Name(); }
  BOOST_DESCRIBE_CLASS(TestStep, (Core::Step), (), (), ())
};
CONTENT_TYPE(TestStep);

// Can be picked while the finger is less than 2 away, so the fruit needs neither picture nor
// collider.
class TestFruit : public Tovari::Core::DraggableItem {
 public:
  bool IsDraggable() override { return FlatDistance(GetMouseWorldPosition(), Position()) < 2; }
  BOOST_DESCRIBE_CLASS(TestFruit, (Tovari::Core::DraggableItem), (), (), ())
};
CONTENT_TYPE(TestFruit);

namespace {

using PollingTest = KitTest;

TEST_F(PollingTest, StepsAreCalledByTheirNames) {
  SceneObject& level = Make("", R"json(
    "Steps": { "Core::StepController": {} }, "Cut": { "active": false, "TestStep": {} },
    "Fry": { "active": false, "TestStep": {} })json");
  auto& controller = *level.Find<Core::StepController>();
  Ref<Core::Step> cut = level.FindObject("Cut")->Get<Core::Step>();
  Ref<Core::Step> fry = level.FindObject("Fry")->Get<Core::Step>();
  HeardLog log;
  // Cut is listed twice on purpose: that gives a single warning, and the step stays usable.
  controller.Init({cut, fry, cut});
  EXPECT_EQ(log.Take(), "WARNING! Contain step with id: Cut\n");
  controller.SetStep("Fry");
  controller.SetStep("Cut");
  // No step has this id, so the call leaves Cut current and playing.
  controller.SetStep("Bake");
  EXPECT_EQ(controller.CurrentStep(), cut);
  EXPECT_TRUE(cut->IsPlaying());
  EXPECT_TRUE(cut->Object().IsActive());
  EXPECT_FALSE(fry->IsPlaying());
  EXPECT_FALSE(fry->Object().IsActive());
}

TEST_F(PollingTest, TheFirstInTheListIsPickedAndAWrongOneGoesBack) {
  // (0.2, 0) lies on both tools, as Knife reaches from -1 to 1 and Pan from -0.5 to 1.5. Pan is
  // drawn above, 9 over 3, but Knife comes first in _items and is the one picked.
  SceneObject& level = Make("", R"json(
    "Cut": { "active": false, "TestStep": {} }, "Fry": { "active": false, "TestStep": {} },
    "Controller": { "Cooking::Core::DragController": { "_items": ["Knife", "Pan"], "_maxBounds": [4, 4] } },
    "Knife": { "picture": "kitchen-knife", "size": [2, 2], "order": 3, "DraggableCookingItem": {},
               "Core::CheckCorrectTool": { "_correctSteps": ["Cut"] } },
    "Pan": { "at": [0.5, 0], "picture": "cooking", "size": [2, 2], "order": 9, "DraggableCookingItem": {},
             "Core::CheckCorrectTool": { "_correctSteps": ["Fry"] } })json");
  SceneObject& knife = *level.FindObject("Knife");
  SceneObject& pan = *level.FindObject("Pan");
  level.FindObject("Cut")->Get<Core::Step>()->OnEnter();
  // The controller ignores the finger until SetIsUpdate(true).
  Drag({}, {2, 2});
  EXPECT_EQ(knife.Position(), Vec3());
  auto& controller = *level.Find<Cooking::Core::DragController>();
  controller.SetIsUpdate(true);
  Hold({0.2f, 0});
  Hold({9, 2});
  // _maxBounds holds x = 9 back at 4, while y = 2 is within the limit.
  EXPECT_EQ(knife.Position(), Vec3(4, 2));
  EXPECT_EQ(knife.Get<Picture>()->Order(), 100);
  Release();
  EXPECT_EQ(knife.Position(), Vec3());
  // The object is home as soon as it is released. Only its picture glides, through a displacement
  // that shrinks to zero, so Position() can't show the movement.
  EXPECT_GT(Displacement::Of(knife).Apply({}).x, 2) << "it is seen to glide there";
  Wait(0.3f);
  EXPECT_EQ(Displacement::Of(knife).Apply({}), Vec2());
  EXPECT_EQ(knife.Get<Picture>()->Order(), 3);
  EXPECT_EQ(Hearts(), 5);

  // Only Pan reaches as far as 1.4. It belongs to Fry while Cut is running, so it goes home under
  // the pressing finger and costs a heart.
  Hold({1.4f, 0});
  Hold({2, 2});
  Wait(0.3f);
  EXPECT_LT(Distance(pan.Position(), {0.5f, 0}), 1e-3f);
  EXPECT_EQ(pan.Get<Picture>()->Order(), 9);
  EXPECT_EQ(Hearts(), 4);
  Release();
}

TEST_F(PollingTest, AScratchToolFinishesItsCardWhenItIsDropped) {
  SceneObject& level = Make("", R"json(
    "Wipe": { "active": false, "TestStep": {} },
    "Controller": { "Cooking::Core::DragController": { "_items": "Sponge" } },
    "Dirt": { "at": [3, 0], "picture": "sponge", "size": [2, 2], "scratch": { "brush": 9 } },
    "Sponge": { "at": [-3, 0], "picture": "sponge", "size": [2, 2],
                "DraggableScratchItem": { "_scratchCard": "Dirt" },
                "Core::CheckCorrectTool": { "_correctSteps": ["Wipe"] } })json");
  level.Find<Cooking::Core::DragController>()->SetIsUpdate(true);
  auto& sponge = *level.Find<DraggableScratchItem>();
  sponge.OnDragCompleted({&sponge, [] { Hear("clean"); }});
  auto wipe = [] {
    Hold({-3, 0});
    Hold({3, 0});
    Hold({3, 0});
    Release();
    Wait(0.3f);
  };
  wipe();  // not yet its turn
  EXPECT_EQ(level.Find<ScratchCard>()->Progress(), 0);
  level.FindObject("Wipe")->Get<Core::Step>()->OnEnter();
  // A drop away from the card doesn't complete the drag.
  Drag({-3, 0}, {-3, 6});
  EXPECT_EQ(Heard(), "");
  wipe();
  EXPECT_EQ(Heard(), "clean");
  EXPECT_EQ(level.Find<ScratchCard>()->Progress(), 1);
  // The card is already finished, so wiping it reports nothing. After Clear the same wipe counts
  // again.
  wipe();
  EXPECT_EQ(Heard(), "");
  level.Find<ScratchCard>()->Clear();
  wipe();
  EXPECT_EQ(Heard(), "clean");
}

TEST_F(PollingTest, TheOtherKitsGlideHomeOrStay) {
  SceneObject& level = Make("", R"json(
    "Fruits": { "Tovari::Core::DragController": { "_items": "Fruit" } }, "Fruit": { "at": [-3, 0], "TestFruit": {} },
    "Sprites": { "Quorin::DragController": { "_items": "Card*" } },
    "Card#": { "repeat": [{ "at": [3, 0] }, { "at": [4, 0] }], "picture": "egg", "size": [3, 3], "order": 1,
               "DraggableSprite": {} })json");
  SceneObject& fruit = *level.FindObject("Fruit");
  SceneObject& card = *level.FindObject("Card2");
  level.Find<Tovari::Core::DragController>()->SetIsUpdate(true);
  Frames(1);
  Hold({-3, 0});
  Hold({0, 4});
  EXPECT_EQ(fruit.Position(), Vec3(0, 4));
  Release();
  Wait(0.2f);
  EXPECT_EQ(fruit.Position(), Vec3(-3, 0));

  // 3.6 lies on both cards, and Card2 is picked. Its centre then jumps to the finger: had it kept
  // its distance of 0.4, it would end at x = 3.4 and not 3.
  Hold({3.6f, 0});
  EXPECT_EQ(card.Get<Picture>()->Order(), 201);
  Hold({3, 3});
  Release();
  EXPECT_EQ(card.Get<Picture>()->Order(), 1);
  EXPECT_EQ(card.Position(), Vec3(3, 3));
}

TEST_F(PollingTest, SubStepsCompleteASequentialStep) {
  SceneObject& level = Make("", R"json(
    "Steps": { "Quorin::StepController": { "_steps": ["A", "B"] } },
    "A": { "active": false, "Quorin::Step": { "_totalSubSteps": 2 } },
    "B": { "active": false, "Quorin::Step": { "_totalSubSteps": 1 } })json");
  auto& controller = *level.Find<Quorin::StepController>();
  controller.SetOnCompleteCallback({&controller, [] { Hear("done"); }});
  auto& a = *level.FindObject("A")->Get<Quorin::Step>();
  // The controller has already opened A, which the JSON leaves inactive. The second of its two
  // substeps closes it and moves on to B. B is the last, so its end calls the callback and leaves
  // it open.
  a.CompleteSubStep();
  EXPECT_TRUE(a.Object().IsActive());
  a.CompleteSubStep();
  EXPECT_FALSE(a.Object().IsActive());
  EXPECT_EQ(Heard(), "");
  level.FindObject("B")->Get<Quorin::Step>()->CompleteSubStep();
  EXPECT_EQ(Heard(), "done");
  EXPECT_TRUE(level.FindObject("B")->IsActive());
}

TEST_F(PollingTest, PropsFlyInAndOut) {
  SceneObject& level = Make("", R"json("Prop": { "at": [2, 0], "AnyLevelObject": {} },
                                       "Item#": { "repeat": 3, "scale": [1, 2] })json");
  auto& prop = *level.Find<AnyLevelObject>();
  // Left is the direction of travel: the prop starts 3 to the right of its place, at 2 + 3 = 5,
  // and ends where it stood. Flying out goes from its place, 4 down to y = -4, and then hides it.
  LevelObjectAnimationHelper::PlayFlyInAnimation(prop, MoveDirection::Left, 3, 0.5f);
  EXPECT_EQ(prop.Position(), Vec3(5, 0));
  Wait(0.5f);
  EXPECT_EQ(prop.Position(), Vec3(2, 0));
  LevelObjectAnimationHelper::PlayFlyOutAnimation(prop, MoveDirection::Down, 4, 0.5f);
  Wait(0.5f);
  EXPECT_EQ(prop.Position(), Vec3(2, -4));
  EXPECT_FALSE(prop.Object().IsActive());

  std::vector<Ref<SceneObject>> items;
  for (const char* name : {"Item1", "Item2", "Item3"}) items.push_back(level.FindObject(name));
  // The list is hidden first, then 2 items appear, one each 0.5 seconds, so the callback comes
  // after 2 * 0.5 = 1 second. Item3 is beyond that count and stays hidden. Scales end at 1,
  // whatever the JSON gave. The routine runs although the prop it belongs to is inactive by now.
  prop.Run(Utilities::CRAppearAnim(prop, items, 2, 0.5f, 0.2f, {&prop, [] { Hear("all"); }}));
  Wait(0.3f);
  EXPECT_TRUE(items[0]->IsActive());
  EXPECT_LT(Distance(items[0]->Scale(), {1, 1, 1}), 1e-3f);
  EXPECT_FALSE(items[1]->IsActive());
  Wait(0.6f);
  EXPECT_TRUE(items[1]->IsActive());
  EXPECT_EQ(Heard(), "");
  Wait(0.1f);
  EXPECT_EQ(Heard(), "all");
  EXPECT_FALSE(items[2]->IsActive());
}

TEST_F(PollingTest, WhatIsHiddenInTheHandIsLetGo) {
  for (const char* drag : {"BaseDrag", "LevelUtilities::Draggable", "LevelKimbap::Draggable"}) {
    SceneObject& level = Make("", fmt::format(R"json("Prop": {{ "at": [-3, 0], "size": [2, 2],
      "collider": "box", "{}": {{}} }})json",
                                              drag));
    SceneObject& prop = *level.FindObject("Prop");
    // Get gives an empty Ref for a type the prop doesn't have, so each round switches on only its
    // own kind; LevelKimbap::Draggable needs no switching on.
    if (Ref<BaseDrag> base = prop.Get<BaseDrag>()) base->SetActiveDrag(true);
    if (Ref<LevelUtilities::Draggable> other = prop.Get<LevelUtilities::Draggable>())
      other->SetInteractable(true);
    Hold({-3, 0});
    for (int i = 0; i < 2; ++i) Hold({2, 0});
    Vec3 place = prop.Position();
    EXPECT_GT(place.x, 0) << drag;
    // Hidden while held, the prop must forget the finger. If it didn't, it would move off once it
    // is shown again, although the finger has meanwhile touched (4, 4) and let go.
    prop.SetActive(false);
    Drag({4, 4}, {4, 4});
    prop.SetActive(true);
    Frames(2);
    EXPECT_EQ(prop.Position(), place) << drag;
    World::Destroy(level);
  }
}

TEST_F(PollingTest, ARiceRollIsCarriedAboveTheFingerAndSeenByItsDetector) {
  SceneObject& level = Make("", R"json(
    "Mat": { "at": [3, 0.7], "size": [2, 2], "collider": "box", "body": true, "LevelKimbap::Detector": {
      "_onTriggerEnter": ["Ear.Hear(\"in\")"], "_onTriggerExit": ["Ear.Hear(\"out\")"] } },
    "Rice": { "at": [-3, 0], "picture": "egg", "size": [1, 1], "collider": "box", "LevelKimbap::Detectable": {},
      "LevelKimbap::Draggable": { "_returnToStartPosition": true, "_scale": true,
        "OnCompleteMoveStartPosition": ["Ear.Hear(\"home\")"] } })json");
  SceneObject& rice = *level.FindObject("Rice");
  Hold({-3, 0});
  Hold({3, 0});
  Hold({3, 0});
  // The rice is carried 0.7 above the finger, which is why Mat lies at y = 0.7 and not at the
  // finger's height.
  EXPECT_LT(Distance(rice.Position(), {3, 0.7f}), 1e-3f);
  Frames(1);
  EXPECT_EQ(Heard(), "in");
  Release();
  Wait(0.3f);
  EXPECT_EQ(rice.Position(), Vec3(-3, 0));
  EXPECT_NEAR(rice.Scale().x, 1, 1e-4f);
  EXPECT_EQ(Heard(), "out home");

  // The tap lifts the rice and lets it go, so it starts home again. The next press catches it on
  // the way, and the dropped move mustn't report an arrival later.
  Drag({-3, 0}, {-3, 0});
  Hold({-3, 0.3f});
  Wait(0.3f);
  EXPECT_EQ(Heard(), "") << "caught on its way, it isn't home";
  Release();
}

}  // namespace
