/*
 * Turns level results, stars and ad events into reports for analytics, attribution and the
 * publisher layer. What has to be known over restarts lives in Settings: keys whose mere presence
 * says that something has happened before, and counters that Raise moves on. A win or loss first
 * goes through its CheckLog method, which tells a first time from a replay and informs the
 * publisher, and then to analytics. The sending runs inside Guard.
 */
#include "game/services/AnalyticsManager.h"

#include "engine/base/Limits.h"
#include "engine/base/Settings.h"
#include "engine/base/Trace.h"
#include "game/publisher/Attribution.h"
#include "game/services/OnlyOne.h"
#include "game/services/ZenhalSDK.h"
#include "game/services/outside/Analytics.h"

CONTENT_TYPE(AnalyticsManager);

namespace {

using Parameters = IAnalyticsService::Parameters;

void LogEvent(const std::string& name, const Parameters& parameters = {}) {
  IAnalyticsService::Instance().LogEvent(name, parameters);
}

int Raise(const std::string& key) {
  Settings::SetInt(key, AddCapped(Settings::GetInt(key), 1));
  // Gives back what the store now holds, with 1 as the fallback if the key isn't found.
  return Settings::GetInt(key, 1);
}

}  // namespace

void AnalyticsManager::OnWake() {
  if (BecomeOnly(instance, *this)) World::KeepAlive(Object());
}

// ---- Starts

void AnalyticsManager::LogLevelCheckPoint(int level, const std::string& gameState) {
  constexpr int kLastReported = 50;
  Trace::Write(fmt::format("======================= LEVEL {0} CHECK POINT {1}", gameState, level));
  SendLevel(level, LevelStatus::Start, 0);
  std::string key = fmt::format("{0}_{1}", level, gameState);
  // The publisher has its message by now, on every call. The analytics event goes out once for
  // each level and state, up to level 50: level 12 with "start" gives "start_level_12" and the key
  // "12_start".
  if (level > kLastReported || Settings::Has(key)) return;
  Guard(this, [&] {
    LogEvent(fmt::format("{0}_level_{1}", gameState, level));
    // Written after the event, so if sending throws, the key stays unset and the next call tries
    // again. Only its presence counts, not the 0.
    Settings::SetInt(key, 0);
  });
}

void AnalyticsManager::LogLevelStart(int level) {
  Trace::Write(fmt::format("======================= LEVEL START  {0}", level));
  LogLevelFunnel(level);
  Guard(this, [&] { LogEvent("level_start", {{"level", level}}); });
}

void AnalyticsManager::LogLevelFunnel(int level) {
  // Making the message records when the level was first reached. Levels are played again, and in any order:
  // what the publisher layer says to that is no error here.
  Trace usual;
  Guard(this, [&] { ZFunnelLog("funnel_level", "level", level, ZenhalSDK::Instance().GetLastLevePlay()); });
}

// ---- Wins

void AnalyticsManager::LogLevelCompleteAnalytics(int level, int time) {
  CheckLogLevelWin(level, time);
  Guard(this, [&] {
    Trace::Write(fmt::format("======================= LEVEL COMPLETE CHECK {0} {1}", level, time));
    LogEvent("level_complete", {{"level", level}, {"timeplayed", time}});
  });
}

void AnalyticsManager::CheckLogLevelWin(int level, int time) {
  std::string key = fmt::format("pass_{0}", level);
  // Read before anything is sent and written at the very end, so the whole method works with one
  // answer. The first win of a level is a Pass, later ones are a ReplayPass.
  bool isFirst = !Settings::Has(key);
  Trace::Write(fmt::format("============ LEVEL WIN {0} {1}", level, isFirst ? "Pass" : "ReplayPass"));
  if (isFirst) {
    Guard(this, [&] { IAttributionService::Instance().SendEvent("af_level_achieved", {}); });
    Trace::Write("====================af_level_achieved");
    CheckLogLevelWin();
  }
  SendLevel(level, isFirst ? LevelStatus::Pass : LevelStatus::ReplayPass, time);
  if (isFirst) Settings::SetInt(key, 0);
}

// Reached only on a level's first win, so the count is of different levels and not the number of
// the level. If it comes to 10 and AttributionLevels contains 10, the event is
// "af_complete_10_level".
void AnalyticsManager::CheckLogLevelWin() {
  int count = Raise("Level_completed");
  if (std::ranges::find(AttributionLevels, count) == AttributionLevels.end()) return;
  std::string event = fmt::format("af_complete_{0}_level", count);
  Guard(this, [&] { IAttributionService::Instance().SendEvent(event, {}); });
  Trace::Write("============ " + event);
}

// ---- Losses

void AnalyticsManager::LogLevelFailAnalytics(int level, int time) {
  CheckLogLevelFail(level, time);
  Guard(this, [&] {
    int count = GetCountLevelFail(level);
    LogEvent("level_fail", {{"level", level}, {"failcount", count}});
    Trace::Write(fmt::format("======================= LEVEL FAIL CHECK {0}", count));
  });
}

void AnalyticsManager::CheckLogLevelFail(int level, int time) {
  // A mark of its own beside the counter: level 7 uses "failed_7" here and "failed_7_count" for
  // the number of losses.
  std::string key = fmt::format("failed_{0}", level);
  bool isFirst = !Settings::Has(key);
  Trace::Write(fmt::format("============ LEVEL FAIL {0} {1}", level, isFirst ? "Fail" : "ReplayFail"));
  SendLevel(level, isFirst ? LevelStatus::Fail : LevelStatus::ReplayFail, time);
  if (isFirst) Settings::SetInt(key, 0);
}

// Adds a loss as well as returning the count, so it must be called just once per loss.
int AnalyticsManager::GetCountLevelFail(int level) { return Raise(fmt::format("failed_{0}_count", level)); }

void AnalyticsManager::SendLevel(int level, LevelStatus status, int time) {
  Guard(this, [&] { ZLevelLog(level, "easy", status, std::chrono::seconds(time)).Send(); });
}

// ---- Stars, ads and the rest

void AnalyticsManager::LogEarnVirtualCurrency(int level, int value) {
  Guard(this, [&] {
    LogEvent("earn_virtual_currency", {{"virtual_currency_name", "star"},
                                       {"value", std::to_string(value)},
                                       {"source", fmt::format("complete_level_{0}", level)}});
  });
}

void AnalyticsManager::LogSpendVirtualCurrency(int level, int value) {
  Guard(this, [&] {
    LogEvent("spend_virtual_currency", {{"virtual_currency_name", "star"},
                                        {"value", std::to_string(value)},
                                        {"item_name", fmt::format("unlock_level_{0}", level)}});
  });
}

void AnalyticsManager::LogAdsEvent(const std::string& eventName, const std::string& placement,
                                   const std::string& error) {
  Guard(this, [&] { LogEvent(eventName, {{"placement", placement}, {"error", error}}); });
}

void AnalyticsManager::LogLevelWinEvent(int level) {
  constexpr int kLastReported = 100;
  // Level 7 gives "win_level_007", level 100 "win_level_100", and 101 nothing. No key is kept
  // here, so a replayed win is reported again.
  if (level > kLastReported) return;
  Guard(this, [&] {
    std::string event = fmt::format("win_level_{0:03}", level);
    Trace::Write("=========================" + event);
    LogEvent(event);
  });
}

void AnalyticsManager::LogEventInGame(const std::string& eventName, const std::string& modeName,
                                      const std::string& selectValue) {
  // The mode's name becomes the parameter's key, with the selected value under it.
  Guard(this, [&] { LogEvent(eventName, {{modeName, selectValue}}); });
}

int AnalyticsManager::GetLevelCount() const {
  int count = Settings::GetInt("win_count");
  Trace::Write(std::to_string(count));
  return count;
}

// Adds one to the stored count instead of setting it. This counter is separate from
// "Level_completed", which moves only on first wins.
void AnalyticsManager::SetLevelCount() { Raise("win_count"); }
