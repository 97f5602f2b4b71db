#pragma once
#include "game/framework/MonoSingleton.h"
#include "game/shell/start/LoadingUI.h"

// Starts the game: records, switches, scenes, loading screen, home.
class MainManager : public MonoSingleton<MainManager> {
 public:
  // The folder of a level to begin with at once, without loading screen and home. Set before the boot scene.
  static inline std::string firstLevel;

  void OnFirstFrame() override;

 private:
  Task StartUp();

  Ref<SceneObject> _loadingCanvas;
  Ref<LoadingUI> _loadingUI;

  BOOST_DESCRIBE_CLASS(MainManager, (MonoSingleton<MainManager>), (), (), (_loadingCanvas, _loadingUI))
};
