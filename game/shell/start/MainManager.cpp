/*
 * Starts the game in one coroutine that runs over several frames. The records are loaded first,
 * because the sound and vibration switches are read from them. Then come the two scenes, and last
 * the home screen or the level named in firstLevel.
 */
#include "game/shell/start/MainManager.h"

#include "game/framework/AudioManager.h"
#include "game/framework/SceneUtils.h"
#include "game/framework/UIManager.h"
#include "game/shell/Define.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/level/VibrationManager.h"
#include "game/shell/progress/LevelConfig.h"
#include "game/shell/progress/UserData.h"
#include "game/shell/screens/HomeScreenUI.h"

CONTENT_TYPE(MainManager);

void MainManager::OnFirstFrame() {
  // StartUp goes on after the scenes have been loaded, so the object that runs it must outlive its
  // own scene.
  World::KeepAlive(Object());
  // The loading screen still stands when its scene is gone.
  World::KeepAlive(*_loadingCanvas);
  Run(StartUp());
}

Task MainManager::StartUp() {
  co_await NextFrame();
  DataManager::Instance().Init();
  co_await NextFrame();
  const auto& player = Tovari::SaveData::UserData::Player();
  // The record says what is on, the manager what is mute, hence the negation.
  AudioManager::Instance().SetIsMuteMusic(!player.HasMusic());
  AudioManager::Instance().SetIsMuteSound(!player.HasSound());
  VibrationManager::Instance().SetIsVibrationOn(player.HasVibration());
  AudioManager::Instance().PlayMusic(Define::BGM_MAIN, 1);
  _loadingUI->OnInit(nullptr);
  _loadingUI->OnShow();
  co_await SceneUtils::CRLoadSceneAsync(*this, Define::SceneName::HOME);
  co_await SceneUtils::CRLoadSceneAsync(*this, Define::SceneName::GAME, true, true);
  // A named first level skips these six seconds.
  if (firstLevel.empty()) co_await _loadingUI->RunLoadingAnimation(6);
  co_await NextFrame();
  World::Destroy(*_loadingCanvas);
  if (firstLevel.empty()) {
    UIManager::Instance().Show<HomeScreenUI>();
  } else {
    int levelId = DataManager::Instance().GetConfig<LevelConfigSO>()->IdOf(firstLevel);
    LevelManager::Instance().PlayLevel(levelId);
  }
}
