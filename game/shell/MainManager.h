#pragma once
#include "game/framework/MonoSingleton.h"
#include "game/shell/LoadingUI.h"

// Starts the game: records, switches, scenes, loading screen, home.
class MainManager : public MonoSingleton<MainManager> {
 public:
  // The level to begin with instead of the home screen, by its id; 0 for none. Set before the boot scene.
  static inline int firstLevel = 0;

  void OnFirstFrame() override;

 private:
  Task StartUp();

  Ref<SceneObject> _loadingCanvas;
  Ref<LoadingUI> _loadingUI;

  BOOST_DESCRIBE_CLASS(MainManager, (MonoSingleton<MainManager>), (), (), (_loadingCanvas, _loadingUI))
};
