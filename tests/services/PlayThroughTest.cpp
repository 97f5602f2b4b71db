/*
 * Plays through the whole shell by tapping its buttons and compares what the game reports outside
 * with the exact expected text. Reading the reports also uses them up, so a comparison covers just
 * what happened since the one before. The waits between taps give popups time to open and delayed
 * results time to arrive.
 */
#include <sstream>

#include "engine/base/Settings.h"
#include "game/services/outside/Consent.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/progress/UserData.h"
#include "tests/services/ReportedEvents.h"
#include "tests/shell/ShellPlay.h"

using Tovari::SaveData::UserData;

class PlayThroughTest : public ShellPlay {
 protected:
  // What comes by itself, whatever the player does.
  static bool IsAboutAds(const std::string& line) {
    return line.starts_with("ad") || line.starts_with("reward_ad") || line.starts_with("af_rewarded");
  }
  std::string Reported() {
    // Reports about ads are dropped here, after they have been taken, so they can't turn up in a
    // later comparison either.
    std::istringstream lines(_events.Take());
    std::string told;
    for (std::string line; std::getline(lines, line);) {
      if (!IsAboutAds(line)) told += line + '\n';
    }
    return told;
  }

  ReportedEvents _events;
};

TEST_F(PlayThroughTest, ReportsALevelsCourseOnceAndInOrder) {
  LevelManager& levels = LevelManager::Instance();
  EXPECT_EQ(Reported(), "");
  // These stars come straight from the record and aren't reported. They are exactly the price of
  // level 2, so spending them is the one line expected below.
  UserData::Player().EarnStar(3);
  Tap("Cell 0 to 2/Level2/Card");
  Wait(0.6f);
  Tap("UnlockLevel/Panel/Spend");
  EXPECT_EQ(
      Reported(),
      "spend_virtual_currency virtual_currency_name=\"star\" value=\"3\" item_name=\"unlock_level_2\"\n");

  levels.PlayLevel(1);
  EXPECT_EQ(Reported(), "start_level_1\nlevel_start level=1\n");
  // Played time is reported in whole seconds, so 2.5 becomes timeplayed=2.
  Wait(2.5f);
  levels.WinLevel(0.1f);
  Wait(1);
  EXPECT_EQ(Reported(),
            "earn_virtual_currency virtual_currency_name=\"star\" value=\"3\" source=\"complete_level_1\"\n"
            "af_level_achieved\nlevel_complete level=1 timeplayed=2\n");

  Wait(1);
  Tap("Win/Panel/Next");
  Wait(0.5f);
  levels.LoseLevel(false);
  EXPECT_EQ(Reported(), "start_level_2\nlevel_start level=2\nlevel_fail level=2 failcount=1\n");
  Wait(0.6f);
  Tap("Lose/Panel/Retry");
  Wait(0.6f);
  // Throws away what the retry reported, so that the next comparison holds just the skip.
  Reported();
  Tap("Gameplay/SkipButton");
  EXPECT_TRUE(Shows("Skip"));
  Wait(0.5f);
  Tap("Skip/Panel/SkipIt");
  Wait(1);
  // A skip is reported as a completed level too, but it earns one star where a win earns three.
  EXPECT_EQ(Reported(),
            "earn_virtual_currency virtual_currency_name=\"star\" value=\"1\" source=\"complete_level_2\"\n"
            "af_level_achieved\nlevel_complete level=2 timeplayed=0\n");
}

TEST_F(PlayThroughTest, TheSettingsLeadToTheConsentForm) {
  Tap("Home/Settings");
  Wait(0.6f);
  Tap("Setting/Panel/Privacy");
  Wait(0.5f);
  Tap("ConsentForm/Panel/No");
  EXPECT_FALSE(IConsentService::Instance().CanRequestAds());
  Tap("Setting/Panel/Privacy");
  Wait(0.5f);
  Tap("ConsentForm/Panel/Yes");
  EXPECT_TRUE(IConsentService::Instance().CanRequestAds());
}

TEST_F(PlayThroughTest, AFreshStartWaitsForTheAnswerAndGoesOn) {
  CloseApp();
  // Must happen while the app is closed, so that the new start finds no earlier answer to the
  // consent question.
  Settings::RemoveAll();
  StartApp();
  // Game time stands still until the question is answered; a refusal lets it go on as well.
  EXPECT_EQ(Clock::TimeScale(), 0);
  Tap("ConsentForm/Panel/No");
  Wait(6.5f);
  EXPECT_TRUE(Shows("Home"));
  Tap("Cell 0 to 2/Level1/Card");
  EXPECT_EQ(LevelManager::Instance().CurLevelState.Value(), ELevelState::Playing);
}
