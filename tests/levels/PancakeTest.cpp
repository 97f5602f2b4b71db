/*
 * Plays the cutting and cooking views of the pancake level by touch. Begin loads the level and
 * starts the step of one view, and the helpers below it look things up inside that view. The tests
 * carry food and tools in the order the level asks for, then disturb it with a pause, a missing
 * knife or a second press, and check order in the drawing, hints, hearts and places.
 */
#include "engine/scene/Content.h"
#include "game/levels/PancakeLevel/CuttingProps.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/level/Step.h"
#include "tests/kits/KitTest.h"

namespace {

using namespace Cooking::BanhXeo;

// The level itself, begun at one of its views.
class PancakeTest : public KitTest {
 protected:
  // Must come before the other helpers, since they search in _view, which is set here.
  void Begin(const char* view) {
    SceneObject& level = Content::Make("game/levels/PancakeLevel/level.json");
    level.FindObject("Batter")->SetActive(false);
    _view = level.FindObject(view);
    _view->Get<Step>()->StartStep();
    Frames(2);
  }
  SceneObject& Thing(const char* name) { return *_view->FindObject(name); }
  void Bring(const char* thing, const char* place, float wait) {
    Drag(Thing(thing).Position(), Thing(place).Position());
    Wait(wait);
  }
  void Press(const char* thing, float seconds) {
    Hold(Thing(thing).Position());
    Wait(seconds);
    Release();
  }
  // Both calls come in the same frame, so no game time passes and just the handling of the pause
  // itself has an effect.
  static void PauseAndGoOn() {
    LevelManager::Instance().PauseTime();
    LevelManager::Instance().ContinueTime();
  }

  Ref<SceneObject> _view;
};

TEST_F(PancakeTest, APauseUndoesOnlyWhatAPickDid) {
  Begin("Cutting");
  auto order = [&](const char* name) { return Thing(name).Get<DrawGroup>()->Order(); };
  int atRest = order("Pork");
  Hold(Thing("Pork").Position());
  EXPECT_EQ(order("Pork"), atRest + 50);
  PauseAndGoOn();
  // The pick added 50 to the order. The first pause takes it back, and a second one that did so
  // again would leave the pork 50 too low.
  PauseAndGoOn();
  Release();
  EXPECT_EQ(order("Pork"), atRest);
  // The onion was not picked up, so the pauses have nothing to undo on it.
  EXPECT_EQ(order("Onion"), atRest);
}

TEST_F(PancakeTest, AfterTheOnionNothingIsCutWithoutTheKnife) {
  Begin("Cutting");
  Bring("Onion", "Board", 1);
  Bring("Knife", "Board", 1);
  // Eleven taps on the board, 0.8 seconds apart to let a cut finish, bring the onion to the state
  // that the next line requires.
  for (int cut = 0; cut < 11; ++cut) {
    Press("Board", 0);
    Wait(0.8f);
  }
  ASSERT_TRUE(Thing("Onion").Get<Onion>()->IsCutDone());
  Bring("Onion", "OnionPlate", 1);
  EXPECT_TRUE(Thing("WantedPork").IsShown());
  Bring("Pork", "Board", 1);
  EXPECT_FALSE(Thing("WantedPork").IsShown());
  // The pork lies on the board but the knife has not been brought back, so this tap must neither
  // cut nor cost a heart.
  Press("Board", 0);
  EXPECT_FALSE(Thing("Pork").Get<Pork>()->IsPlayingCutAnimation());
  EXPECT_EQ(Hearts(), 5);
}

TEST_F(PancakeTest, TheLidComesOnceThoughBowlAndDishFlyHomeTogether) {
  Begin("Cooking");
  Hold(Thing("Match").Position());
  // The match is drawn over its box and then held to the fire in a single stroke, with two frames
  // at each place.
  for (const char* place : {"MatchBox", "Fire"}) {
    Hold(Thing(place).Position());
    Frames(2);
  }
  Release();
  Bring("Oil", "Pan", 1.5f);
  Press("Cap", 0.5f);
  Press("Oil", 3);
  for (const char* dish : {"PorkDish", "ShrimpDish", "OnionDish"}) Bring(dish, "Pan", 1.5f);
  Hold(Thing("Spoon").Position());
  // Stirs by jumping 1 to the left and 1 to the right of the pan on alternate frames, 130 in all.
  for (int frame = 0; frame < 130; ++frame) Hold(Thing("Pan").Position() + Vec3(frame % 2 ? 1 : -1, 0));
  Release();
  Wait(3);

  Bring("BatterBowl", "Pan", 1);
  Press("BatterBowl", 1.9f);
  Wait(0.3f);
  // No wait follows, so the bowl is pressed again right behind the scallions and both are on their
  // way home at the same time.
  Bring("ScallionDish", "Pan", 0);
  Press("BatterBowl", 0.6f);
  Wait(5);
  EXPECT_NEAR(Thing("Lid").Position().x, 0, 0.01f);
  // The lid has to reach x = 0 and be free to drag, which shows that its arrival ran to the end.
  EXPECT_TRUE(Thing("Lid").Get<DragHandler>()->IsEnabled());
}

}  // namespace
