#include "engine/sound/Sound.h"
#include "game/framework/DataManager.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/progress/LevelConfig.h"
#include "tests/shell/ShellPlay.h"

namespace {

using CutsceneTest = ShellPlay;

TEST_F(CutsceneTest, ASkippedOneTakesItsSoundsAlong) {
  int id = DataManager::Instance().GetConfig<LevelConfigSO>()->IdOf("../kits/demos/CookingKit");
  LevelManager::Instance().PlayLevel(id);
  SceneObject& boil = Find("Steps/Boil");
  boil.Get<Step>()->StartStep();
  EXPECT_FALSE(boil.Get<SoundPlayer>());
  Wait(0.4f);
  EXPECT_TRUE(boil.Get<SoundPlayer>()->IsPlaying());
  Tap("Gameplay/SkipCutsceneButton");
  EXPECT_FALSE(boil.Get<SoundPlayer>());
  Wait(2);
  EXPECT_TRUE(Shows("Win"));
}

}  // namespace
