#pragma once
#include "engine/scene/Describe.h"

// Reports the course of levels and the use of stars.
class AnalyticsManager : public Component {
 public:
  static inline Ref<AnalyticsManager> instance;

  void LogLevelCheckPoint(int level, const std::string& gameState);
  void LogLevelStart(int level);
  void LogLevelCompleteAnalytics(int level, int time);
  void LogLevelFailAnalytics(int level, int time);
  void LogEarnVirtualCurrency(int level, int value);
  void LogSpendVirtualCurrency(int level, int value);

  void OnWake() override { instance = *this; }

  BOOST_DESCRIBE_CLASS(AnalyticsManager, (Component), (), (), ())
};
