/*
 * Drags things about in small scenes written as JSON, then checks where they lie and which events
 * they raised. MakeThing builds a scene with three places, A, B and C, and one thing in the middle
 * whose drop and done events are wired to the Ear. The tests then move the finger with Hold, Drag
 * and Release and read the events with Heard, which starts afresh after each reading. The last
 * test builds a scene of its own, as it needs two surfaces and two tools.
 */
#include "game/kits/snapping/DragToPosition.h"
#include "game/kits/snapping/ScratchDetect.h"
#include "game/shell/level/LevelManager.h"
#include "tests/kits/KitTest.h"

using namespace Tovari::Brelmo;

namespace {

class SnappingTest : public KitTest {
 protected:
  // A thing of this class in the middle, which tells its drops and when it is done.
  DragToPosition& MakeThing(const std::string& type, const std::string& fields) {
    // The doubled braces are fmt's way to write a single one, and the two empty pairs take the
    // class name and its fields. A comma follows the fields, so they can't be left empty. The raw
    // string needs the json delimiter because the event calls contain a bracket followed by a
    // quote.
    SceneObject& level = Make("", fmt::format(R"json(
      "A": {{ "at": [3, 0] }}, "B": {{ "at": [0, 3] }}, "C": {{ "at": [-3, -3] }},
      "Thing": {{ "picture": "tulip", "size": [2, 2], "collider": "box", "Tovari::Brelmo::{}": {{ {},
        "OnEndDrag": ["Ear.Hear(\"drop\")"], "_doneAction": ["Ear.Hear(\"done\")"] }} }})json",
                                              type, fields));
    Frames(1);
    // Found by its base class, so the same helper serves the bottle and the plate.
    return *level.Find<DragToPosition>();
  }
  // No frame runs between the two calls, so a test sees just what the pause itself does to a drag.
  static void PauseAndGoOn() {
    LevelManager::Instance().PauseTime();
    LevelManager::Instance().ContinueTime();
  }
};

TEST_F(SnappingTest, APauseLetsGoOnlyWhatIsHeld) {
  auto& thing = MakeThing("DragToPosition", R"("_destination": "A")");
  // Half a unit off its start, a wrongful trip home would show, while a press at the origin still
  // hits the box, which reaches from -0.5 to 1.5.
  thing.SetPosition({0, 0.5f});
  PauseAndGoOn();
  EXPECT_EQ(Heard(), "");
  EXPECT_EQ(thing.Position(), Vec3(0, 0.5f));
  Hold({});
  Hold({0, 2});
  PauseAndGoOn();
  // The finger now reaches A, but the pause has already taken the thing out of the hand. So there
  // is one drop and no done, and it lies at its first place, not at 0.5.
  Hold({3, 0});
  Release();
  EXPECT_EQ(Heard(), "drop");
  EXPECT_EQ(thing.Position(), Vec3());
}

TEST_F(SnappingTest, WhatIsSwitchedOffAsItIsTakenStays) {
  auto& thing = MakeThing("DragToPosition", R"json("OnBeginDrag": [".SetInteractable(false)"])json");
  Drag({}, {2, 2});
  EXPECT_EQ(thing.Position(), Vec3());
}

TEST_F(SnappingTest, TheBottleReachesEachPlaceOnce) {
  auto& bottle = MakeThing("DraggableSoapBottle", R"("_hasMultipleDestination": true, "_destination": "A",
                           "_secondDestination": "B", "_thirdDestination": "C")");
  // The places are visited in another order than their fields. The first visit to each gives done,
  // the second a mere drop, since that place is used up.
  for (Vec3 place : {Vec3(-3, -3), Vec3(3, 0), Vec3(0, 3)}) {
    for (const char* expected : {"done", "drop"}) {
      Drag({}, place);
      Wait(0.3f);
      EXPECT_EQ(Heard(), expected);
      // Every drag starts at the origin, so the bottle must lie there and be interactable before
      // the next one.
      bottle.SetPosition({});
      bottle.SetInteractable(true);
    }
  }
}

TEST_F(SnappingTest, APlateIsPulledOutInsideItsLimitsAndTellsWhenItHasFlownAway) {
  auto& plate = MakeThing("DraggableBasePlate", R"("_isPullOut": true, "_tfFlyoutPos": "C", "_isLimit": true,
                          "_tfLimitTopRight": "A", "_tfLimitBotLeft": "C")");
  Hold({});
  // A and C are the corners of the limits, so y may run from -3 to 0 and the 5 is cut to 0.
  Hold({1, 5});
  EXPECT_EQ(plate.Position().y, 0);
  Hold({2, 0});
  Release();
  EXPECT_EQ(Heard(), "");
  // Nothing is heard at the release; done comes once the flight to C is over.
  Wait(1.1f);
  EXPECT_EQ(Heard(), "done");
  EXPECT_EQ(plate.Position(), Vec3(-3, -3));
}

TEST_F(SnappingTest, OnlyTheNamedBrushScratchesAndItSoundsOnceWhileItMoves) {
  SceneObject& level = Make("", R"json(
    "Dirt#": { "repeat": 2, "picture": "cooking", "size": [4, 4], "scratch": { "brush": 1 }, "collider": "box",
               "Tovari::Brelmo::ScratchDetect": { "_soundWhenScratch": "SFX_Wiping" } },
    "Cloth": { "picture": "sponge", "size": [1, 1], "collider": "box" },
    "Paint": { "at": [0, -6], "picture": "sponge", "size": [1, 1], "collider": "box",
               "Tovari::Brelmo::Brush": {} })json");
  auto& card = *level.FindObject("Dirt1")->Get<ScratchCard>();
  auto loops = [] {
    return std::ranges::count_if(
        AudioManager::Instance().Object().FindAll<Framework::SoundChannel>(),
        [](const auto& one) { return !one->IsFree() && one->SoundKey == ESound::SFX_Wiping; });
  };
  // The cloth lies on the dirt but has no Brush, so it must leave the progress at 0.
  Wait(0.1f);
  EXPECT_EQ(card.Progress(), 0);
  Hold({0, -6});
  // Twenty small moves from y = -1 to 0.9 keep the brush rubbing over both cards at once.
  for (int i = 0; i < 20; ++i) Hold({0, -1 + 0.1f * static_cast<float>(i)});
  EXPECT_GT(card.Progress(), 0);
  EXPECT_EQ(loops(), 1) << "on two surfaces";
  // The finger is still down but at rest, which must be enough to stop the loop.
  Wait(0.3f);
  EXPECT_EQ(loops(), 0);
}

}  // namespace
