/*
 * Checks when the consent form appears, what its answer does to ads and game time, and how remote
 * settings and analytics shape the start. LocalConsent and the analytics are steered through Set,
 * remote settings through a file, and the form is pressed like a player would. Two pauses meet
 * here: the form's own, and the one wanted through TimeScaleWatcher, which has to hold once the
 * form has gone. Tests that need a form at once assert it first, because Press uses it without
 * asking.
 */
#include "engine/base/Device.h"
#include "engine/base/Files.h"
#include "engine/base/Settings.h"
#include "engine/canvas/Widgets.h"
#include "game/services/AdConsentController.h"
#include "game/services/AdsManager.h"
#include "game/services/RemoteConfigControl.h"
#include "game/services/local/LocalConsent.h"
#include "game/shell/level/TimeScaleWatcher.h"
#include "tests/services/ServicesTest.h"

class ConsentTest : public ServicesTest {
 protected:
  static bool HasForm() { return static_cast<bool>(FindForm()); }
  static Ref<SceneObject> FindForm() {
    for (SceneObject* root : World::Roots()) {
      if (Ref<SceneObject> form = root->FindObject("ConsentForm")) return form;
    }
    return {};
  }
  static void Press(const std::string& button) {
    // The frame after the click lets the answer take effect before the test looks.
    FindForm()->FindObject(button)->Get<Button>()->Click();
    World::Frame();
  }
  static void OpenOptions() { World::Find<AdConsentController>()->ShowPrivacyOptionsForm(); }
  static bool HasAds() { return IAdMediation::Instance().IsInitialized(); }
  void SetRemote(const std::string& text) {
    // Must be written before the start that is to read it.
    Files::Write(Files::DataFolder() / "settings/remote.json", text);
  }
};

TEST_F(ConsentTest, TheFormComesOnceAndPausesOnlyItself) {
  Start();
  Wait(1);
  ASSERT_TRUE(HasForm());
  // The form stops game time and holds back the ads; the answer "Yes" frees both, and after the
  // restart it still counts.
  EXPECT_EQ(Clock::TimeScale(), 0);
  EXPECT_FALSE(HasAds());
  Press("Yes");
  EXPECT_EQ(Clock::TimeScale(), 1);
  Wait(0.5f);
  EXPECT_TRUE(HasAds());
  Restart();
  Wait(1);
  EXPECT_FALSE(HasForm());
  EXPECT_TRUE(HasAds());
  EXPECT_EQ(Errors(), std::vector<std::string>());
}

TEST_F(ConsentTest, APopupsPauseOutlivesTheForm) {
  Start();
  TimeScaleWatcher::ChangeTimeScale(0);
  // Nothing of the start waits for game time but the second check.
  Wait(1);
  ASSERT_TRUE(HasForm());
  Press("No");
  EXPECT_EQ(Clock::TimeScale(), 0);
  TimeScaleWatcher::ChangeTimeScale(1);
  Wait(10);
  // Even asking directly brings no ads after a "No".
  AdsManager::instance->TryInitAndRequestAd();
  Wait(1);
  EXPECT_FALSE(HasForm());
  EXPECT_FALSE(HasAds());
  Restart();
  Wait(10);
  EXPECT_FALSE(HasForm()) << "though he has answered";
}

TEST_F(ConsentTest, APopupThatClosesBehindTheFormLeavesNoPause) {
  Start();
  TimeScaleWatcher::ChangeTimeScale(0);
  Wait(1);
  ASSERT_TRUE(HasForm());
  // The wish for 1 is kept but has no effect while the form is open; it counts when the form
  // closes.
  TimeScaleWatcher::ChangeTimeScale(1);
  World::Frame();
  EXPECT_EQ(Clock::TimeScale(), 0);
  Press("No");
  EXPECT_EQ(Clock::TimeScale(), 1);
}

TEST_F(ConsentTest, APauseThatBeginsBehindTheFormOutlivesIt) {
  Start();
  Wait(1);
  ASSERT_TRUE(HasForm());
  // The other way round: time stands still already, so this pause shows only when the form goes
  // and 0 remains.
  TimeScaleWatcher::ChangeTimeScale(0);
  Wait(0.1f);
  Press("No");
  EXPECT_EQ(Clock::TimeScale(), 0);
  TimeScaleWatcher::ChangeTimeScale(1);
  EXPECT_EQ(Clock::TimeScale(), 1);
}

TEST_F(ConsentTest, WhoChangesHisMindIsHeardAtOnce) {
  LocalConsent::Settle();
  Start();
  Wait(3);
  UIBase& settings = World::NewObject("settings").Add<UIBase>();
  settings.OnInit(nullptr);
  settings.OnShow();
  AdsManager::instance->ShowMRECsBottom(settings);
  Clock::SetTimeScale(0);
  // Opens the form, answers it and asks for a video; the result tells whether ads are allowed now.
  // The 0.4 seconds are needed because a fresh form ignores presses.
  auto answer = [&](const std::string& button) {
    OpenOptions();
    Wait(0.4f);
    Press(button);
    Wait(1);
    AdsManager::instance->ShowRewardVideo({}, "get_hint");
    return AdsManager::instance->IsShowingVideo();
  };
  auto hasBanner = [] {
    Ref<SceneObject> ads = World::Find<AdsManager>()->Object().FindObject("Ads");
    return ads->FindObject("Banner")->IsShown();
  };
  Wait(0.3f);
  EXPECT_TRUE(hasBanner());
  EXPECT_FALSE(answer("No"));
  // The popup stays open throughout, so the banner goes with the "No" and must return by itself
  // with the "Yes".
  EXPECT_FALSE(hasBanner());
  EXPECT_EQ(Toasts(), std::vector<std::string>{"Ads not ready yet!"});
  EXPECT_TRUE(answer("Yes"));
  EXPECT_TRUE(hasBanner());
}

TEST_F(ConsentTest, NobodyIsAskedTwice) {
  Set("consent", "slow");
  Start();
  Wait(1);
  OpenOptions();
  // Asked for twice, the form still comes once: a single press leaves none.
  OpenOptions();
  Wait(0.4f);
  Press("No");
  EXPECT_FALSE(HasForm());
  Wait(20);
  EXPECT_FALSE(HasForm()) << "the form of the start came all the same";

  Restart();
  Wait(1);
  // This time the form is left open while the slow one of the start has time to arrive; again one
  // press must be enough.
  OpenOptions();
  Wait(20);
  Press("Yes");
  EXPECT_FALSE(HasForm());
  EXPECT_EQ(Clock::TimeScale(), 1);
  Wait(1);
  EXPECT_TRUE(HasAds());
}

TEST_F(ConsentTest, ATapThatWasMeantForTheLevelAnswersNothing) {
  Start();
  while (!HasForm()) World::Frame();
  Press("Yes");
  // Presses in the first moments are ignored: the one at once and the one after 0.2 seconds leave
  // the form open, the one after 0.4 closes it.
  Wait(0.2f);
  Press("No");
  EXPECT_TRUE(HasForm());
  Wait(0.2f);
  Press("No");
  EXPECT_FALSE(HasForm());
}

TEST_F(ConsentTest, AFailureIsTriedAgainAndHoldsNobodyUp) {
  Set("consent", "failing");
  Start();
  Wait(11);
  EXPECT_EQ(Clock::TimeScale(), 1);
  // Three tries fit into the 11 seconds, and game time runs on between them.
  EXPECT_EQ(Errors(),
            std::vector<std::string>(3, "Failed to gather consent with error: the consent service fails"));
  // Changed while the game runs, so a later try finds the slow service and brings the form without
  // a restart.
  Set("consent", "slow");
  Wait(10);
  EXPECT_EQ(Clock::TimeScale(), 1) << "while the form is on its way";
  Wait(15);
  EXPECT_TRUE(HasForm());
}

TEST_F(ConsentTest, RemoteSettingsCountFromTheNextStartOnToo) {
  LocalConsent::Settle();
  // The fraction of 12.9 is cut off, 1e300 ends at the largest int, and a key that isn't given
  // keeps its default, as the 30 shows.
  SetRemote(R"({"ads_interval": 12.9, "ad_on_off": false, "level_show_ad": 1e300})");
  Start();
  Wait(1);
  // Refers to the shared Ref and not to the object in it, so it follows to the new one after the
  // restart.
  const Ref<RemoteConfigControl>& control = RemoteConfigControl::instance;
  EXPECT_EQ(control->ads_interval, 12);
  EXPECT_FALSE(control->ad_on_off);
  EXPECT_EQ(control->level_show_ad, std::numeric_limits<int>::max());
  EXPECT_EQ(control->time_reload_collap_ad, 30);

  // From an unreadable file nothing is taken, and the values saved at the last start stay: 12 and
  // false. The stored 5 reads as true.
  SetRemote("broken");
  Settings::SetInt("show_mrec", 5);
  Restart();
  Wait(1);
  EXPECT_EQ(control->ads_interval, 12);
  EXPECT_FALSE(control->ad_on_off);
  EXPECT_TRUE(control->show_mrec);
  EXPECT_TRUE(HasAds());
}

TEST_F(ConsentTest, TheFirstStartWithoutNetworkUsesTheDefaults) {
  Device::SetOnline(false);
  Start();
  Wait(1);
  const RemoteConfigControl& control = *RemoteConfigControl::instance;
  EXPECT_EQ(control.time_load_startapp, 10);
  EXPECT_TRUE(control.ad_on_off);
  // Defaults aren't saved as though they had been received.
  EXPECT_FALSE(Settings::Has("ads_interval"));
  EXPECT_TRUE(HasForm());
}

TEST_F(ConsentTest, NothingStartsWithoutWhatAnalyticsStandsOn) {
  LocalConsent::Settle();
  Set("analytics", "refusing");
  Start();
  Wait(3.5f);
  // Four errors in 3.5 seconds fit a try at once and one after each second.
  EXPECT_EQ(Errors().size(), 4);
  EXPECT_FALSE(HasAds());
  Set("analytics", "ready");
  Wait(2);
  EXPECT_TRUE(HasAds());
  EXPECT_TRUE(Errors().empty());
  Set("analytics", "refusing");
  Restart();
  Wait(70);
  // In 70 seconds there are 60 errors, so the tries come to an end.
  EXPECT_EQ(Errors().size(), 60);
}
