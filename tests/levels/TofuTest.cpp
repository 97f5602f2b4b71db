/*
 * Stirs a pot with the finger, first under a popup that covers the screen and then without it, and
 * checks both the stick's place and the stirring sound. The same two holds are used each time, so
 * the popup is the only difference.
 */
#include "game/framework/AudioManager.h"
#include "game/shell/level/LevelManager.h"
#include "tests/kits/KitTest.h"

namespace {

class TofuTest : public KitTest {};

TEST_F(TofuTest, APressOnTheInterfaceDoesNotStirAndAPauseSilencesThePot) {
  SceneObject& level = Make(R"json("camera": 10)json", R"json(
      "Bar": { "picture": "cookie", "Cooking::QoxCommon::Progress": {} },
      "Popup": { "canvas": "interface", "size": "full", "panel": "#ffffff", "hits": true },
      "Pot": { "active": false, "picture": "cookie", "children": { "Stick": {} },
        "TofuLevel::Scene4::StirAnimation": { "_stickTf": "Stick", "_whirlpoolSr": ".", "_progressBar": "Bar" } },
      "Start": { "shown": ["Pot.EnableInput(true)"] })json");
  // The looping sound is the sign that stirring is going on.
  auto isHeard = [] { return AudioManager::Instance().IsSoundPlaying(ESound::SFX_Wiping_Update); };
  Frames(2);
  Hold({0, 0});
  Hold({1, 0});
  // The popup takes hits over the full screen, so the press doesn't reach the pot beneath.
  EXPECT_EQ(level.FindObject("Stick")->LocalPosition().x, 0);
  EXPECT_FALSE(isHeard());
  Release();

  level.FindObject("Popup")->SetActive(false);
  Hold({0, 0});
  Hold({1, 0});
  EXPECT_GT(level.FindObject("Stick")->LocalPosition().x, 0);
  EXPECT_TRUE(isHeard());
  LevelManager::Instance().PauseTime();
  // The finger is still down and no frame has passed, so the pause itself must stop the sound.
  EXPECT_FALSE(isHeard());
  Release();
}

}  // namespace
