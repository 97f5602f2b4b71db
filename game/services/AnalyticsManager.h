#pragma once
#include "engine/scene/Describe.h"
#include "game/publisher/ZLogs.h"

namespace GameState {
constexpr char START[] = "start";
constexpr char END[] = "end";
}  // namespace GameState

// Reports the course of levels and the use of stars to the analytics, publisher and attribution services.
class AnalyticsManager : public Component {
 public:
  static inline Ref<AnalyticsManager> instance;

  void LogLevelCheckPoint(int level, const std::string& gameState);
  void LogLevelStart(int level);
  // `time` is the whole seconds of play.
  void LogLevelCompleteAnalytics(int level, int time);
  void LogLevelFailAnalytics(int level, int time);
  void LogEarnVirtualCurrency(int level, int value);
  void LogSpendVirtualCurrency(int level, int value);
  void LogAdsEvent(const std::string& eventName, const std::string& placement, const std::string& error);

  void LogLevelWinEvent(int level);
  void LogEventInGame(const std::string& eventName, const std::string& modeName,
                      const std::string& selectValue);
  int GetLevelCount() const;
  void SetLevelCount();

  void OnWake() override;

 private:
  void LogLevelFunnel(int level);
  void CheckLogLevelWin(int level, int time);
  void CheckLogLevelWin();
  void CheckLogLevelFail(int level, int time);
  int GetCountLevelFail(int level);
  void SendLevel(int level, LevelStatus status, int time);

  // How many levels have to be won for a milestone.
  std::vector<int> AttributionLevels = {3, 5, 10, 15, 20, 25, 30, 35, 40, 45, 50};

  BOOST_DESCRIBE_CLASS(AnalyticsManager, (Component), (), (), (AttributionLevels))
};
