#include "game/services/AnalyticsManager.h"

#include "engine/base/Log.h"

CONTENT_TYPE(AnalyticsManager);

void AnalyticsManager::LogLevelCheckPoint(int level, const std::string& gameState) {
  Log::Info(fmt::format("{}_level_{}", gameState, level));
}

void AnalyticsManager::LogLevelStart(int level) { Log::Info(fmt::format("level_start: {}", level)); }

void AnalyticsManager::LogLevelCompleteAnalytics(int level, int time) {
  Log::Info(fmt::format("level_complete: {} after {} s", level, time));
}

void AnalyticsManager::LogLevelFailAnalytics(int level, int time) {
  Log::Info(fmt::format("level_fail: {} after {} s", level, time));
}

void AnalyticsManager::LogEarnVirtualCurrency(int level, int value) {
  Log::Info(fmt::format("earn_virtual_currency: {} from level {}", value, level));
}

void AnalyticsManager::LogSpendVirtualCurrency(int level, int value) {
  Log::Info(fmt::format("spend_virtual_currency: {} on level {}", value, level));
}
