/*
 * Lets a pearl and a charm go on their goal in two ways that must not count as placing them. A
 * covering zone or a pause ends the drag, and place, drawing order and size are then compared with
 * those before the pick. All four cases share one level, so each also relies on the one before
 * having put things back.
 */
#include "engine/draw/Picture.h"
#include "game/shell/level/LevelManager.h"
#include "tests/kits/KitTest.h"

namespace {

using PhoneCaseTest = KitTest;

// Each is let go right on its goal, but over the interface or by a pause.
TEST_F(PhoneCaseTest, APearlOrCharmThatIsLetGoOverTheInterfaceOrByAPauseGoesBackAsItWas) {
  SceneObject& level = Make("", R"json(
    "Bed": { "at": [-2, -3] }, "Goal": { "at": [0, 2] }, "Attach_Keychain": { "PlaySound": {} },
    "Cover": { "active": false, "zone": [4, 4], "at": [0, 2], "hits": true },
    "Pearl": { "at": [0, 2], "zone": [1, 1], "order": 5, "collider": "box", "TweenPlayer": {},
      "Vessar::LevelPhoneCase::Pearl": { "_placeTransform": "Bed", "_stringTransform": "Goal",
        "_stringSound": "Attach_Keychain", "_returnToStartPosition": true } },
    "Charm": { "at": [2, -3], "zone": [1, 1], "order": 5, "collider": "box",
      "Vessar::LevelPhoneCase::Decoration": { "_placementTransform": "Goal", "_sound": "Attach_Keychain" } })json");
  Frames(2);

  for (const char* name : {"Pearl", "Charm"}) {
    for (bool isPaused : {false, true}) {
      SCOPED_TRACE(std::string(name) + (isPaused ? " paused" : " covered"));
      SceneObject& thing = *level.FindObject(name);
      Vec3 home = thing.Position();
      // The cover lies over the goal at (0, 2). It is off in the paused case, so that the pause
      // alone ends the drag.
      level.FindObject("Cover")->SetActive(!isPaused);
      Hold(home);
      Hold({0, 2});
      // An order above 5 proves that the thing was really picked up before it is let go.
      ASSERT_GT(thing.Get<Picture>()->Order(), 5);
      if (isPaused) {
        LevelManager::Instance().PauseTime();
        LevelManager::Instance().ContinueTime();
      }
      Release();
      Wait(0.6f);
      // Only x and y are compared, so depth may differ.
      EXPECT_EQ(thing.Position().XY(), home.XY());
      EXPECT_EQ(thing.Get<Picture>()->Order(), 5);
      EXPECT_FLOAT_EQ(thing.Scale().x, 1);
    }
  }
}

}  // namespace
