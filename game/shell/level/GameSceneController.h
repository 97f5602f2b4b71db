#pragma once
#include "game/framework/MonoSingleton.h"
#include "game/shell/progress/LevelConfig.h"

// Holds the running level in its scene.
class GameSceneController : public MonoSingleton<GameSceneController> {
 public:
  // Replaces the level. When this returns, the first step has started.
  GameLevel& InstantiateLevel(const ::LevelTemplate& levelTemplate);
  // With all that it began outside itself: camera moves, sounds, vibration, a cut-scene's skip.
  void DestroyLevel();
  // It is seen as it is now, but nothing in it goes on, nor what it began outside itself.
  void FreezeLevel();

 private:
  void EndWhatItBegan();

  Ref<SceneObject> _levelParent;

  BOOST_DESCRIBE_CLASS(GameSceneController, (MonoSingleton<GameSceneController>), (DestroyLevel), (),
                       (_levelParent))
};
