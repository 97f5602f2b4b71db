#pragma once
#include "game/framework/MonoSingleton.h"

// Sees to it that the publisher layer runs, measures how long the player spends in a level, and remembers the
// last one that was completed.
class ZenhalSDK : public MonoSingleton<ZenhalSDK> {
 public:
  static inline Ref<ZenhalSDK> instance;

  void StartPlaySession();
  // Whole seconds of game time since the session started.
  int GetSessionPlay();
  void SetLastLevelPlay(int level);
  int GetLastLevePlay() const;

  void StartModeSession();
  // Reports how long the mode was played, and starts the next session.
  void LogSessionMode(const std::string& mode);

  void OnFirstFrame() override;

 private:
  // In seconds of game time.
  double startTime = 0;
  double modeStartTime = 0;
  double endTime = 0;

  BOOST_DESCRIBE_CLASS(ZenhalSDK, (MonoSingleton<ZenhalSDK>), (), (), ())
};
