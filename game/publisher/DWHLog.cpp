/*
 * Turns each report call into one log object that is built, sent and dropped at once. The
 * overloads form short chains: one with maxPassedLevel stores the level and calls its shorter
 * twin, and one with whole seconds converts them to a duration first. Each chain ends in a single
 * Send.
 */
#include "game/publisher/DWHLog.h"

using std::chrono::seconds;

void DWHLog::AdsLog(int maxPassedLevel, AdType type, const std::string& adWhere) {
  // The level is set before the log is built, and the other overloads that take one keep this
  // order.
  ZPlayerInfoRepo::SetMaxPassedLevel(maxPassedLevel);
  AdsLog(type, adWhere);
}
// Precision and country are left empty, as this form knows nothing of what the ad earned.
void DWHLog::AdsLog(AdType type, const std::string& adWhere) { ZAdLog(type, adWhere, {}, {}).Send(); }
void DWHLog::AdsLog(AdType type, const std::string& adWhere, const std::string& adPrecision,
                    const std::string& adCountry, double adRev, const std::string& adNetwork,
                    const std::string& adMediation) {
  ZAdLog(type, adWhere, adPrecision, adCountry, adRev, adNetwork, adMediation, {}, {}).Send();
}

void DWHLog::FunnelLog(int maxPassedLevel, const std::string& funnelName, const std::string& action,
                       int priority) {
  ZPlayerInfoRepo::SetMaxPassedLevel(maxPassedLevel);
  // Without the level the call matches the three-argument overload, which sends.
  FunnelLog(funnelName, action, priority);
}
void DWHLog::FunnelLog(const std::string& funnelName, const std::string& action, int priority) {
  ZFunnelLog(funnelName, action, priority).Send();
}

void DWHLog::LevelLog(int level, int durationSeconds, int wave, const std::string& difficulty,
                      LevelStatus status) {
  // The conversion picks the TimeSpan overload. A plain int would match this same function again
  // and never end.
  LevelLog(level, seconds(durationSeconds), wave, difficulty, status);
}
void DWHLog::LevelLog(int level, TimeSpan duration, int wave, const std::string& difficulty,
                      LevelStatus status) {
  // The order differs from the parameters: difficulty and status come before duration and wave.
  ZLevelLog(level, difficulty, status, duration, wave).Send();
}

void DWHLog::PropertyLog(int maxPassedLevel, const std::string& name, const std::string& value,
                         int priority) {
  ZPlayerInfoRepo::SetMaxPassedLevel(maxPassedLevel);
  PropertyLog(name, value, priority);
}
void DWHLog::PropertyLog(const std::string& name, const std::string& value, int priority) {
  ZPropertyLog(name, value, priority).Send();
}

void DWHLog::ResourceLog(int maxPassedLevel, FlowType flowType, const std::string& itemType,
                         const std::string& itemId, const std::string& currency, std::int64_t amount) {
  ZPlayerInfoRepo::SetMaxPassedLevel(maxPassedLevel);
  ResourceLog(flowType, itemType, itemId, currency, amount);
}
void DWHLog::ResourceLog(FlowType flowType, const std::string& itemType, const std::string& itemId,
                         const std::string& currency, std::int64_t amount) {
  // Here currency goes before itemId. Both are strings, so the compiler would not notice a swap.
  ZResourceLog(flowType, itemType, currency, itemId, amount).Send();
}

void DWHLog::SessionLog(int maxPassedLevel, int sessionSeconds, const std::string& gameMode) {
  // Two steps follow: the TimeSpan overload sets the level, then calls the one that sends.
  SessionLog(maxPassedLevel, seconds(sessionSeconds), gameMode);
}
void DWHLog::SessionLog(int sessionSeconds, const std::string& gameMode) {
  SessionLog(seconds(sessionSeconds), gameMode);
}
void DWHLog::SessionLog(int maxPassedLevel, TimeSpan sessionTime, const std::string& gameMode) {
  ZPlayerInfoRepo::SetMaxPassedLevel(maxPassedLevel);
  SessionLog(sessionTime, gameMode);
}
void DWHLog::SessionLog(TimeSpan sessionTime, const std::string& gameMode) {
  ZSessionLog(gameMode, sessionTime).Send();
}
