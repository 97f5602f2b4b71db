/*
 * Plays small levels built from JSON text and checks how tools, arrivals, transitions, the guiding
 * hand and the ending behave. Most tests build a level with Make, drive it with Hold, Release,
 * Frames and Wait, and then read the scene. Where a thing is drawn can differ from its Position,
 * so tests of arriving and leaving pass the position through Displacement first. The ending runs
 * in the whole app through ShellPlay, because it depends on the win popup.
 */
#include "engine/draw/Displacement.h"
#include "engine/motion/Transition.h"
#include "engine/scratch/ScratchCard.h"
#include "engine/touch/Collider.h"
#include "game/kits/forms/Arrival.h"
#include "game/kits/forms/Seen.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/start/MainManager.h"
#include "tests/kits/KitTest.h"
#include "tests/shell/ShellPlay.h"

namespace {

using FormsTest = KitTest;

// Each entry is another way to make a thing draggable, and the same grip has to work with all of
// them two frames into the arrival from the left.
TEST_F(FormsTest, EveryKitCarriesAToolWhileItIsStillArriving) {
  for (const char* draggable : {
           R"("Vessar::Draggable": {})",
           R"("DraggableTool": {})",
           R"("DraggableCustom": {})",
           R"("StepSystem::Draggable": {})",
           R"json("BaseDrag": {}, "shown": ["SetActiveDrag(true)"])json",
           R"("DragAndDropByCollider": {})",
           R"json("DragAndDropByInterface": {}, "hits": true, "shown": ["SetActiveDrag(true)"])json",
           R"("LevelKimbap::Draggable": {})",
           R"("LevelUtilities::Draggable": { "_isActive": true })",
           R"("LevelMedicineSort::ItemDraggable": {})",
           R"("DraggableSprite": {}, "Quorin::DragController": { "_items": "." })",
       }) {
    SCOPED_TRACE(draggable);
    SceneObject& level =
        Make(R"("camera": 5)",
             fmt::format(R"("Tongs": {{ "like": "props/tools/tongs", "at": [0, -3], "arrive": "left", {} }})",
                         draggable));
    SceneObject& tongs = *level.FindObject("Tongs");
    Frames(2);
    // The finger goes to the resting place at [0, -3], wherever the tongs are drawn at that
    // moment, and the pick has to succeed there.
    Hold({0, -3});
    for (int frame = 0; frame < 20; ++frame) Hold({1, 2});
    EXPECT_NEAR(tongs.Position().x, 1, 0.01f);
    EXPECT_EQ(level.FindObject("Left")->Get<Picture>()->Order(), tongs.Get<Picture>()->Order());
    Release();
    // Left alive, these tongs would still lie under the finger in the next round.
    World::Destroy(level);
  }
}

TEST_F(FormsTest, AToolKeepsItsTipAtAnySizeAndAFingerFindsIt) {
  SceneObject& level = Make(R"("camera": 5)", R"json(
    "Fitted": { "like": "props/tools/skewer" },
    "Wide": { "like": "props/tools/skewer", "width": 1.8 },
    "Pointed": { "like": "props/tools/skewer", "tool": { "atTip": true } })json");
  for (const char* name : {"Fitted", "Wide", "Pointed"}) {
    SceneObject& skewer = *level.FindObject(name);
    Bounds box = skewer.Get<Picture>()->WorldBounds();
    // Measures the tip as a share of the picture's height, 0 at the bottom and 1 at the top, so
    // one number fits all three sizes.
    EXPECT_NEAR((skewer.FindObject("Tip")->Position().y - box.min.y) / box.Size().y, 0.97f, 0.01f) << name;
    EXPECT_TRUE(skewer.Get<Collider>()->Contains({0.35f, box.min.y + 0.1f})) << name;
  }
  EXPECT_NEAR(level.FindObject("Fitted")->Get<Picture>()->Size().y, 2.8f, 0.01f);
  // With `atTip` the tool is placed by its tip, so the tip lies at the level's origin instead of
  // the middle of the picture.
  EXPECT_EQ(level.FindObject("Pointed")->FindObject("Tip")->Position(), Vec3());
}

TEST_F(FormsTest, AMaskIsNoPartOfWhatIsSeen) {
  SceneObject& level = Make("", R"("Cup": { "picture": "teapot", "width": 2, "children": {
    "Cut": { "panel": "#ffffff", "size": [8, 5], "mask": true } } })");
  SceneObject& cup = *level.FindObject("Cup");
  // The cut is 8 units wide against the teapot's 2. If the mask counted, there would be two
  // pictures and a box 8 wide.
  EXPECT_EQ(Forms::PicturesOf(cup).size(), 1u);
  EXPECT_FLOAT_EQ(Forms::SeenBounds(cup).Size().x, 2);
}

TEST_F(FormsTest, AThingArrivesOnceAndAgainAfterItHasLeft) {
  SceneObject& level = Make("", R"("Cup": { "picture": "teapot", "arrive": "right" })");
  SceneObject& cup = *level.FindObject("Cup");
  // The x at which the cup is drawn: its own position, which is 0 here, plus whatever shift is in
  // force.
  auto drawnAt = [&] { return Displacement::Of(cup).Apply(cup.Position().XY()).x; };
  Frames(1);
  EXPECT_GT(drawnAt(), 4);
  Wait(1);
  // Hiding and showing alone must not replay the arrival, so one frame later the cup is already
  // drawn at 0.
  cup.SetActive(false);
  cup.SetActive(true);
  Frames(1);
  EXPECT_EQ(drawnAt(), 0);

  // The cup counts as hidden at once, but its picture lingers while it leaves. Unlike a plain
  // SetActive(false), this makes the next showing an arrival again.
  Forms::Arrival::SendOff(cup);
  EXPECT_FALSE(cup.IsShown());
  EXPECT_TRUE(Displacement::Lingers(cup));
  cup.SetActive(true);  // before it is gone
  Frames(1);
  // Showing it again drops the picture that was still leaving, so the cup is not drawn twice.
  EXPECT_FALSE(Displacement::Lingers(cup));
  EXPECT_GT(drawnAt(), 4);
  Wait(1);
  EXPECT_EQ(drawnAt(), 0);
}

TEST_F(FormsTest, ATransitionWaitsForTheOneThatRuns) {
  ASSERT_TRUE(Transition::Run({}));
  // An object of the same name is not in the way of the call.
  SceneObject& level = Make(R"json("camera": 10, "shown": ["Transition.Swap(Transition, Stove)"])json",
                            R"("Transition": {}, "Stove": { "active": false })");
  // Long enough for the running transition and then the level's own, which may only start after
  // it.
  Wait(2);
  EXPECT_TRUE(level.FindObject("Stove")->IsShown());
  EXPECT_FALSE(level.FindObject("Transition")->IsShown());
}

TEST_F(FormsTest, TheHandComesBackForWhoStopsHalfway) {
  SceneObject& level = Make(R"("camera": 10)", R"json(
    "Plate1": { "at": [-2, 3], "picture": "teapot", "width": 3 },
    "Plate2": { "at": [2, 3], "picture": "teapot", "width": 3 },
    "Cup#": { "repeat": 2, "spread": [4, 0], "at": [0, -3], "picture": "teapot", "width": 2,
      "collider": "box", "Vessar::Draggable": { "OnBeginDrag": ["Marks.Rest(Pale)"] } },
    "Pale": { "silhouette": true, "picture": "teapot" },
    "Lead": { "guide": { "repeat": 2, "from": "Cup#", "to": "Plate#" } })json");
  auto pointedAt = [] {
    Ref<SceneObject> thing = Forms::PointedAt();
    return thing ? thing->Name() : "";
  };
  Ref<Picture> pale = level.FindObject("Pale")->Get<Picture>();
  // The two cups stand at x -2 and 2, below the plates, and the hand starts with the first pair.
  Wait(1.5f);
  EXPECT_EQ(pointedAt(), "Cup1");
  Drag({-2, -3}, {-2, 0});
  EXPECT_EQ(pointedAt(), "");
  // The pause before the hand returns is longer than these 4 seconds and shorter than 4 plus the
  // 1.2 that follow. Pale was put to rest by OnBeginDrag and comes back together with the hand.
  Wait(4);
  EXPECT_EQ(pointedAt(), "");
  EXPECT_FALSE(pale->IsEnabled());
  Wait(1.2f);
  EXPECT_EQ(pointedAt(), "Cup1");
  EXPECT_TRUE(pale->IsEnabled());

  // Moved by code, without a drag: the cup lies on Plate1, so its pair counts as done and the hand
  // goes on to Cup2.
  level.FindObject("Cup1")->SetPosition({-2, 3});  // where it belongs
  Wait(1.5f);
  EXPECT_EQ(pointedAt(), "Cup2");
}

TEST_F(FormsTest, TheHandRubsWhereLeastHasBeenRubbed) {
  Make(R"("camera": 10)", R"json(
    "Pan#": { "repeat": 3, "spread": [3, 0], "picture": "white-circle", "width": 2, "scratch": { "brush": 1 } },
    "Lead": { "guide": { "repeat": 3, "rub": "Pan#" } })json");
  auto pointsAt = [](const char* name) {
    Ref<SceneObject> thing = Forms::PointedAt();
    return thing && thing->Name() == name;
  };
  Wait(1.5f);
  EXPECT_TRUE(pointsAt("Pan1"));
  for (const char* next : {"Pan2", "Pan3"}) {
    // Fills the card the hand points at, so another pan is now the least rubbed. The touch at [0,
    // 5] is beside the pans and rubs nothing.
    Forms::PointedAt()->Get<ScratchCard>()->Fill();
    Hold({0, 5});
    Release();
    Wait(1.5f);
    EXPECT_TRUE(pointsAt(next)) << next;
  }
}

using EndingTest = ShellPlay;

TEST_F(EndingTest, ItIsSeenBeforeThePopupHoweverSoonTheCodeAsksForThat) {
  CloseApp();
  // The static has to be set between closing and starting, since the app reads it as it starts. It
  // is cleared right afterwards so that later tests begin with the usual level.
  MainManager::firstLevel = "../kits/demos/FormsKit";
  StartApp();
  MainManager::firstLevel.clear();
  Wait(1);
  Find("FormsKit/Table").SetActive(true);
  SceneObject& slice = Find("Table/Slice");
  LevelManager::Instance().WinLevel(0.5f);
  // The popup was asked for after 0.5 seconds, yet 2.6 seconds later it still waits for the ending
  // to be seen. It is up after another half second.
  Wait(2.6f);
  EXPECT_FALSE(Shows("Win"));
  EXPECT_FALSE(slice.IsShown());
  Picture& plate = *Find("Table/Plate").Get<Picture>();
  // The plate is enlarged only as drawn, so its box is taken through Displacement: 0.8 of 5.625 is
  // 4.5 units.
  EXPECT_NEAR(BoundsOf(Displacement::Of(plate), plate.WorldBounds()).Size().x, 0.8f * 5.625f, 0.01f);
  Wait(0.5f);
  EXPECT_TRUE(Shows("Win"));
}

}  // namespace
