#pragma once
#include "game/framework/MonoSingleton.h"

// Measures how long the player spends in a level, and remembers the last one.
class ZenhalSDK : public MonoSingleton<ZenhalSDK> {
 public:
  void StartPlaySession();
  // Whole seconds of game time since the session started.
  int GetSessionPlay() const;
  void SetLastLevelPlay(int level);

 private:
  double startTime = 0;

  BOOST_DESCRIBE_CLASS(ZenhalSDK, (MonoSingleton<ZenhalSDK>), (), (), ())
};
