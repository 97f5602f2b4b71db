/*
 * Compares the text of the reported events with what the game did in its levels, and checks play
 * time and the single manager. The fixture settles consent and starts the game; each call to
 * Events then covers what came since the last one. Restart shows which counts outlive the
 * process's objects.
 */
#include <nlohmann/json.hpp>

#include "engine/base/Settings.h"
#include "game/publisher/LogSendService.h"
#include "game/services/AnalyticsManager.h"
#include "game/services/ZenhalSDK.h"
#include "game/services/local/LocalConsent.h"
#include "tests/services/ServicesTest.h"

class AnalyticsTest : public ServicesTest {
 protected:
  AnalyticsTest() {
    LocalConsent::Settle();
    Start();
    Wait(0.1f);
  }
  AnalyticsManager& Manager() { return *AnalyticsManager::instance; }
  void StartLevel(int level) {
    Manager().LogLevelCheckPoint(level, GameState::START);
    Manager().LogLevelStart(level);
  }
};

TEST_F(AnalyticsTest, ReportsWhatHappensInALevelInItsOrder) {
  // start_level is told once for a level and up to level 50, level_start at each start: 7 gives
  // both, then one, and 51 just the second.
  StartLevel(7);
  EXPECT_EQ(Events(), "start_level_7\nlevel_start level=7\n");
  StartLevel(7);
  EXPECT_EQ(Events(), "level_start level=7\n");
  StartLevel(51);
  EXPECT_EQ(Events(), "level_start level=51\n");
  StartLevel(50);
  EXPECT_EQ(Events(), "start_level_50\nlevel_start level=50\n");

  for (int loss = 1; loss <= 2; ++loss) {
    Manager().LogLevelFailAnalytics(4, 30);
    EXPECT_EQ(Events(), fmt::format("level_fail level=4 failcount={}\n", loss));
  }
  Manager().LogEarnVirtualCurrency(7, 3);
  Manager().LogLevelCompleteAnalytics(7, 35);
  EXPECT_EQ(Events(),
            "earn_virtual_currency virtual_currency_name=\"star\" value=\"3\" source=\"complete_level_7\"\n"
            "af_level_achieved\nlevel_complete level=7 timeplayed=35\n");
  // A level won again isn't achieved again, so 7 brings one event and the new 9 brings two.
  Manager().LogLevelCompleteAnalytics(7, 20);
  Manager().LogLevelCompleteAnalytics(9, 20);
  EXPECT_EQ(Events(),
            "level_complete level=7 timeplayed=20\n"
            "af_level_achieved\nlevel_complete level=9 timeplayed=20\n");
  Restart();
  // The third different level after 7 and 9. That the event comes now shows that the count
  // outlives the restart and that the repeated 7 didn't add to it.
  Manager().LogLevelCompleteAnalytics(2, 20);
  EXPECT_EQ(Events(), "af_level_achieved\naf_complete_3_level\nlevel_complete level=2 timeplayed=20\n");
  Manager().LogSpendVirtualCurrency(12, 3);
  EXPECT_EQ(
      Events(),
      "spend_virtual_currency virtual_currency_name=\"star\" value=\"3\" item_name=\"unlock_level_12\"\n");
  Manager().LogLevelWinEvent(7);
  // Level 101 brings no event, while 7 is written with three digits.
  Manager().LogLevelWinEvent(101);
  EXPECT_EQ(Events(), "win_level_007\n");
  EXPECT_EQ(Errors(), std::vector<std::string>());
}

TEST_F(AnalyticsTest, AServiceThatFailsHoldsNobodyUp) {
  Set("analytics", "failing");
  Set("attribution", "failing");
  StartLevel(3);
  Manager().LogLevelCompleteAnalytics(3, 10);
  Manager().LogEarnVirtualCurrency(3, 3);
  EXPECT_EQ(Events(), "");
  // One error for each event held back: the checkpoint, the start, two for the first win and one
  // for the stars.
  EXPECT_EQ(Errors().size(), 5);
  // What wasn't told is told the next time; the level counts as won.
  Set("analytics", "ready");
  StartLevel(3);
  EXPECT_EQ(Events(), "start_level_3\nlevel_start level=3\n");
  EXPECT_TRUE(Settings::Has("pass_3"));
}

TEST_F(AnalyticsTest, PlayTimeStandsStillWithTheGame) {
  ZenhalSDK& sdk = *ZenhalSDK::instance;
  sdk.StartPlaySession();
  Wait(2.5f);
  Clock::SetTimeScale(0);
  Wait(5);
  Clock::SetTimeScale(1);
  // Of 2.5 seconds the whole ones count, and the 5 under a time scale of 0 add nothing.
  EXPECT_EQ(sdk.GetSessionPlay(), 2);
  EXPECT_EQ(sdk.GetLastLevePlay(), 0);
  sdk.SetLastLevelPlay(9);
  Restart();
  // Asks for the instance anew, as the reference above belongs to the time before the restart.
  EXPECT_EQ(ZenhalSDK::Instance().GetLastLevePlay(), 9);
}

TEST_F(AnalyticsTest, ASecondManagerEndsWithItsObject) {
  SceneObject& second = World::NewObject("second");
  second.Add<AnalyticsManager>();
  // The whole object ends, not just the component that came second.
  EXPECT_FALSE(second.IsLiving());
  EXPECT_NE(&Manager().Object(), &second);
}
