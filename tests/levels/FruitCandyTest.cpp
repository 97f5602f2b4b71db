/*
 * Plays steps of a candy level whose controller passes from one step to the next once enough
 * sub-steps are counted. The first test reports sub-steps directly and looks at which step is
 * shown. The second pours a mug and a sugar spoon by touch and reads the step's count. Both call
 * Init on the level before they use a step.
 */
#include "game/kits/dragstep/FruitCandy.h"
#include "tests/kits/KitTest.h"

namespace {

class FruitCandyTest : public KitTest {};

TEST_F(FruitCandyTest, OneFruitMoreDuringTheTransitionStillEndsTheHarvest) {
  SceneObject& level = Make(R"json("camera": 12, "Tovari::Core::DragController": {},
      "Tovari::Cooking::FruitCandy::LevelController": { "_steps": ["Harvest", "Next"] })json",
                            R"json(
      "Harvest": { "Tovari::Cooking::FruitCandy::Step1": { "_maxTrigger": 1 } },
      "Next": { "Tovari::Cooking::FruitCandy::Step": {} })json");
  level.Get<Tovari::Cooking::DragStepLevel>()->Init();
  auto harvest = level.FindObject("Harvest")->Get<Tovari::Cooking::DragStep>();
  harvest->OnSubStepCompleted();
  // With _maxTrigger at 1 the first call already completes the harvest, so this one arrives during
  // the transition. It must neither show the next step at once nor keep it from coming within the
  // 90 frames.
  harvest->OnSubStepCompleted();
  EXPECT_FALSE(level.FindObject("Next")->IsShown());
  Frames(90);
  EXPECT_TRUE(level.FindObject("Next")->IsShown());
}

TEST_F(FruitCandyTest, MugAndSugarSpoonTakeNoPressOnceTheyHavePoured) {
  SceneObject& level =
      Make(R"json("camera": 12, "Tovari::Core::DragController": { "_items": ["Mug", "Spoon"] },
      "Tovari::Cooking::FruitCandy::LevelController": { "_steps": "Syrup" })json",
           R"json(
      "Syrup": { "Tovari::Cooking::FruitCandy::Step": { "_items": ["Mug", "Spoon"], "_triggerTime": 2 } },
      "Pan": { "zone": [4, 4] }, "View": { "group": true, "TweenPlayer": {} },
      "Mug": { "zone": [2, 2], "Tovari::Cooking::FruitCandy::WaterDraggable": {
        "_targetSR": "Pan", "_goMugPour": "View", "_tfPourPos": "Pan", "_srWater": "Pan" } },
      "Spoon": { "at": [0, -6], "zone": [2, 2], "Tovari::Cooking::FruitCandy::SugarSpoonDraggable": {
        "_goBase": "View", "_goSpoon": "View", "_goSugar": "View", "_goSugar2": "View", "_pan": "Pan",
        "_srSugarOnPan": "Pan", "_tfScoopUp": "Pan", "_tfPourPos": "Pan", "_spoonAnimation": "View",
        "_sortingGroup": "View", "_doneEvent": ["Syrup.OnSubStepCompleted()"] } })json");
  level.Get<Tovari::Cooking::DragStepLevel>()->Init();
  auto syrup = level.FindObject("Syrup")->Get<Tovari::Cooking::DragStep>();
  auto mug = level.FindObject("Mug");
  auto tap = [](Vec3 place) {
    Hold({place.x, place.y});
    Release();
  };

  tap({0, 0});
  Frames(40);
  Hold({0, 0});
  // Holds the mug until the count moves on from 2. The limit of 200 frames keeps a count that
  // stays put from hanging the test.
  for (int frame = 0; frame < 200 && syrup->TriggerTime() == 2; ++frame) Frames(1);
  Release();
  // Taps the mug wherever it is now, right after its pour. It must still end up at x = 10, away
  // from the pan.
  tap(mug->Position());
  Frames(70);
  EXPECT_NEAR(mug->Position().x, 10, 0.01f);

  Hold({0, -6});
  // The spoon is carried from (0, -6) to the pan in one stroke, and the tap that follows on the
  // same spot is the press it must ignore.
  Hold({0, 0});
  Release();
  tap({0, 0});
  Frames(120);
  // Exactly 4, two above the value the loop watched, so an extra count from one of the late taps
  // would show here.
  EXPECT_EQ(syrup->TriggerTime(), 4);
}

}  // namespace
