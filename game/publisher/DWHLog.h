/*
 * Offers the game's reports on ads, funnels, levels, properties, resources and sessions through
 * one shared object. Most come in two forms, with and without the highest level, and times may be
 * given as whole seconds or as a TimeSpan. The aliases at the end lead to the same object.
 */
#pragma once
#include <string>

#include "game/publisher/ZLogs.h"
#include "game/publisher/ZSingleton.h"

// Reports in one call each. Where `maxPassedLevel` is given, it raises the player's highest level first.
class DWHLog : public ZSingleton<DWHLog> {
 public:
  static DWHLog& Log() { return Instance(); }

  // Accepts the call and sends nothing, so callers need no change.
  void ActionLog(const std::string& /*actionName*/) {}  // nobody wants these any more

  void AdsLog(int maxPassedLevel, AdType type, const std::string& adWhere);
  void AdsLog(AdType type, const std::string& adWhere);
  void AdsLog(AdType type, const std::string& adWhere, const std::string& adPrecision,
              const std::string& adCountry, double adRev, const std::string& adNetwork,
              const std::string& adMediation);

  // Both texts are plain strings: the funnel's name comes first, then the action.
  void FunnelLog(int maxPassedLevel, const std::string& funnelName, const std::string& action, int priority);
  void FunnelLog(const std::string& funnelName, const std::string& action, int priority);

  void LevelLog(int level, int durationSeconds, int wave, const std::string& difficulty, LevelStatus status);
  void LevelLog(int level, TimeSpan duration, int wave, const std::string& difficulty, LevelStatus status);

  void PropertyLog(int maxPassedLevel, const std::string& name, const std::string& value, int priority);
  void PropertyLog(const std::string& name, const std::string& value, int priority);

  // Three strings stand side by side, so check their order at each call: type, id, currency.
  void ResourceLog(int maxPassedLevel, FlowType flowType, const std::string& itemType,
                   const std::string& itemId, const std::string& currency, std::int64_t amount);
  void ResourceLog(FlowType flowType, const std::string& itemType, const std::string& itemId,
                   const std::string& currency, std::int64_t amount);

  // The number of ints decides their meaning: SessionLog(5, 90, "x") is level 5 and 90 seconds,
  // while SessionLog(90, "x") is 90 seconds and leaves the level alone.
  void SessionLog(int maxPassedLevel, int sessionSeconds, const std::string& gameMode);
  void SessionLog(int sessionSeconds, const std::string& gameMode);
  void SessionLog(int maxPassedLevel, TimeSpan sessionTime, const std::string& gameMode);
  void SessionLog(TimeSpan sessionTime, const std::string& gameMode);
};

// Other names under which the same one is known.
using ILog = DWHLog;
namespace DwhLogCache {
inline ILog& Instance() { return DWHLog::Log(); }
}  // namespace DwhLogCache
namespace DwhSimplifyLog {
inline ILog& Instance() { return DWHLog::Log(); }
}  // namespace DwhSimplifyLog
