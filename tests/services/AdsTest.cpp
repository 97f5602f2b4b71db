/*
 * Checks how AdsManager shows rewarded videos and the banner, pays rewards, reports events and
 * tries again after failures. Some tests use the local ads, where videos run by themselves; others
 * put in ScriptedAds, which notes the calls it gets while the test raises the events that a real
 * service would send. Heard and Events give what was noted since they were last read, so a bare
 * call to them throws away what came before.
 */
#include "engine/base/Device.h"
#include "engine/base/Settings.h"
#include "game/publisher/Attribution.h"
#include "game/services/AdsManager.h"
#include "game/services/RemoteConfigControl.h"
#include "game/services/local/LocalConsent.h"
#include "game/services/local/VideoCard.h"
#include "tests/Heard.h"
#include "tests/services/ServicesTest.h"

namespace {

// Does nothing by itself, and tells what it was asked for.
class ScriptedAds : public Component, public IAdMediation {
 public:
  bool isReady = false;
  Vec2 screen{720, 1280};

  // Waking is enough to offer it as the mediation, so a test just adds the component to an object.
  void OnWake() override { Provide(); }
  std::string Name() const override { return "scripted"; }
  void Initialize() override { OnInitialized.Raise(); }
  bool IsInitialized() const override { return true; }
  bool IsRewardedReady(const std::string& /*unit*/) const override { return isReady; }
  void LoadRewarded(const std::string& /*unit*/) override { Hear("load"); }
  void ShowRewarded(const std::string& /*unit*/) override { Hear("show"); }
  // The places expected below fit a banner 300 wide in the middle: 720 / 2 = 360 leaves 30 on the
  // left, and 1280 / 2 = 640 leaves 170.
  float ScreenDensity() const override { return 2; }
  Vec2 ScreenSize() const override { return screen; }
  void CreateBanner(const std::string& /*unit*/) override { Hear("create"); }
  void SetBannerParameter(const std::string& /*unit*/, const std::string& key,
                          const std::string& /*value*/) override {
    Hear(key);
  }
  void ShowBanner(const std::string& /*unit*/) override { Hear("banner"); }
  void HideBanner(const std::string& /*unit*/) override { Hear("hide"); }
  void MoveBanner(const std::string& /*unit*/, Vec2 corner) override {
    Hear(fmt::format("move:{},{}", corner.x, corner.y));
  }
  void MoveBannerToTop(const std::string& /*unit*/) override { Hear("top"); }
};

class ScriptedAttribution : public IAttributionService {
 public:
  // Stays null until Connect is called; through it the test speaks as the attribution service.
  IConversionListener* listener = nullptr;

 protected:
  void Connect(const std::string& /*devKey*/, const std::string& /*appID*/,
               IConversionListener& one) override {
    listener = &one;
  }
};

}  // namespace

class AdsTest : public ServicesTest {
 protected:
  AdsTest() {
    // With consent settled beforehand no form stands between the start and the ads.
    LocalConsent::Settle();
    Heard();
  }
  void StartLocal() {
    Start();
    Wait(3);
    Events();
  }
  ScriptedAds& StartScripted() {
    Start();
    ScriptedAds& ads = World::NewObject("ads").Add<ScriptedAds>();
    Wait(2.5f);
    return ads;
  }
  static AdsManager& Ads() { return *AdsManager::instance; }
  static UIBase& OpenPopup() {
    UIBase& popup = World::NewObject("popup").Add<UIBase>();
    popup.OnInit(nullptr);
    popup.OnShow();
    Ads().ShowMRECsBottom(popup);
    return popup;
  }
  static void Close(UIBase& popup) {
    popup.OnHide();
    Ads().HideMRECs();
  }
  static void Ask(const std::string& position) {
    // The reward notes its position, so the record shows which request was paid and how often.
    Ads().ShowRewardVideo({&Ads(), [position] { Hear(position); }}, position);
  }
};

TEST_F(AdsTest, AVideoIsRewardedOnceAndOnlyWhenWatched) {
  StartLocal();
  Clock::SetTimeScale(0);  // as under a popup
  Ask("revive");
  // Closed before its end, the video pays nothing, and the manager is free for the next.
  World::Find<VideoCard>()->Close();
  Wait(2);
  EXPECT_EQ(Heard(), "");
  EXPECT_FALSE(Ads().IsShowingVideo());
  Events();

  // The next one has loaded meanwhile.
  Ask("get_hint");
  EXPECT_TRUE(Ads().IsShowingVideo());
  // The card goes first; the manager counts the video as showing for a moment longer, and until
  // then no reward is heard.
  Wait(1.1f);
  EXPECT_FALSE(World::Find<VideoCard>());
  EXPECT_TRUE(Ads().IsShowingVideo());
  EXPECT_EQ(Heard(), "");
  Wait(0.2f);
  EXPECT_FALSE(Ads().IsShowingVideo());
  Wait(5);
  EXPECT_EQ(Heard(), "get_hint");
  auto report = [](const std::string& what) {
    return "reward_ad placement=\"RewardedVideoAd" + what + "\" error=\"\"\n";
  };
  // The order counts too: the reward is reported before the dismissal, and loading the next video
  // after it. The same 0.01 is reported under two names, ad_impression and ad_revenue.
  EXPECT_EQ(Events(),
            "af_rewarded_show\naf_rewarded_displayed\n" + report("DisplayedEvent") +
                "ad_impression ad_platform=\"local\" ad_source=\"local\" ad_unit_name=\"rewarded\" "
                "ad_format=\"REWARDED\" value=0.01 currency=\"USD\"\n"
                "ad_revenue monetization_network=\"local\" mediation_network=\"local\" currency=\"USD\" "
                "revenue=0.01 ad_unit_name=\"rewarded\" ad_format=\"REWARDED\"\n"
                "ads_reward_show_success\n" +
                report("RewardedEvent") + report("RewardedEvent_get_hint") + "ads_reward_complete\n" +
                report("DismissedEvent") + "ads_reward_load\n" + report("LoadSuccessEvent"));
  EXPECT_EQ(Errors(), std::vector<std::string>());
}

TEST_F(AdsTest, ARewardBelongsToItsOwnVideo) {
  ScriptedAds& ads = StartScripted();
  ads.isReady = true;
  Heard();
  Ask("first");
  // Raised twice for the first video and not at all for the second. The record must end with one
  // "first", which comes after both shows, so a late reward still goes to its own request.
  ads.Rewarded.OnRewardReceived.Raise();
  ads.Rewarded.OnRewardReceived.Raise();
  ads.Rewarded.OnHidden.Raise();
  Ask("second");
  ads.Rewarded.OnHidden.Raise();
  Wait(1);
  EXPECT_EQ(Heard(), "show show first");
}

TEST_F(AdsTest, WithoutAVideoThePlayerIsTold) {
  Set("rewardedVideos", "failing");
  StartLocal();
  Ask("revive");
  Wait(0.1f);
  EXPECT_FALSE(Ads().IsShowingVideo());
  EXPECT_EQ(Toasts(), std::vector<std::string>{"Ads not ready yet!"}) << "it couldn't be shown";
  Ask("revive");
  EXPECT_EQ(Toasts(), std::vector<std::string>{"Ads not ready yet!"});
  // Being offline brings a message of its own, and none of the three requests is paid.
  Device::SetOnline(false);
  Ask("revive");
  EXPECT_EQ(Toasts(), (std::vector<std::string>{"Ads not ready yet!", "No internet connection!"}));
  Wait(3);
  EXPECT_EQ(Heard(), "");
}

TEST_F(AdsTest, LoadingIsTriedAgainLaterAndLater) {
  ScriptedAds& ads = StartScripted();
  EXPECT_EQ(Heard(), "load bid_response create");
  // The delay doubles up to 64 and stays there. For 8 seconds nothing may be heard after 7.9, and
  // both loads must have come by 8.2.
  for (float delay : {2, 4, 8, 16, 32, 64, 64}) {
    ads.Rewarded.OnLoadFailed.Raise("");
    ads.Banner.OnLoadFailed.Raise("no fill");
    Wait(delay - 0.1f);
    EXPECT_EQ(Heard(), "") << delay;
    Wait(0.3f);
    EXPECT_EQ(Heard(), "load bid_response create") << delay;
  }
  // A success sets the delay back, so the next failure is followed by a load after about 2
  // seconds, not 64. The banner didn't fail this time and isn't asked for.
  ads.Rewarded.OnLoaded.Raise();
  ads.Rewarded.OnLoadFailed.Raise("");
  Wait(2.1f);
  EXPECT_EQ(Heard(), "load");
  EXPECT_EQ(Errors(), std::vector<std::string>(7, "==== OnMRecAdLoadFailedEvent: no fill"));
}

TEST_F(AdsTest, ASecondStartReportsNothingTwice) {
  ScriptedAds& ads = StartScripted();
  Settings::SetInt("Rate", 0);
  // Loading again and a second OnInitialized could attach the handlers twice. One payment makes
  // two lines, so more than two would give that away.
  Ads().LoadAd();
  ads.OnInitialized.Raise();
  Wait(2);
  Events();
  ads.Banner.OnRevenuePaid.Raise({"unit", "MREC", "net", -0.5, ""});
  std::string told = Events();
  EXPECT_EQ(std::ranges::count(told, '\n'), 2) << told;
  EXPECT_FALSE(Settings::Has("done_ads"));
}

TEST_F(AdsTest, WhereAnInstallCameFromReachesAllWhoListen) {
  Start();
  auto service = std::make_shared<ScriptedAttribution>();
  IAttributionService::Use(service);
  // The service must have been connected by now, since the listener is used right after.
  Wait(3);
  service->listener->onConversionDataSuccess(R"({"media_source":"friends"})");
  EXPECT_EQ(ZenhalAppsFlyerAndAdjust::Facts().AppsflyerMediaSource, "friends");
}

TEST_F(AdsTest, TheBannerFollowsPopupsAndSwitches) {
  StartScripted();
  Heard();
  Clock::SetTimeScale(0);
  UIBase& settings = OpenPopup();
  // The banner comes between 0.1 and 0.2 seconds after the popup, even while game time stands
  // still.
  Wait(0.1f);
  EXPECT_EQ(Heard(), "");
  Wait(0.1f);
  EXPECT_EQ(Heard(), "banner move:30,313.2");
  Close(settings);
  // Closed within that delay, the popup gives a "hide" but its banner must not follow later.
  Close(OpenPopup());
  Wait(0.3f);
  EXPECT_EQ(Heard(), "hide hide") << "a popup that closes at once leaves no banner behind";

  // With show_mrec off the banner is still moved to its place but not shown.
  RemoteConfigControl::instance->show_mrec = false;
  Close(OpenPopup());
  UIBase& popup = OpenPopup();
  Wait(0.3f);
  EXPECT_EQ(Heard(), "hide move:30,313.2");
  Close(popup);
  // With ad_on_off off a popup doesn't even move the banner; the one "hide" comes from closing the
  // popup before.
  RemoteConfigControl::instance->ad_on_off = false;
  OpenPopup();
  Wait(0.3f);
  EXPECT_EQ(Heard(), "hide");
}

TEST_F(AdsTest, TheBannerStaysForThePopupThatIsLeft) {
  StartScripted();
  Heard();
  UIBase& settings = OpenPopup();
  UIBase& win = OpenPopup();
  // The banner was asked for by both popups, so closing one of them neither cancels nor hides it.
  Close(settings);
  Wait(0.3f);
  EXPECT_EQ(Heard(), "banner move:30,313.2");
  // A third popup that comes and goes over the open one changes nothing; the "hide" comes with the
  // last to close.
  Close(OpenPopup());
  EXPECT_EQ(Heard(), "");
  Close(win);
  EXPECT_EQ(Heard(), "hide");
}

TEST_F(AdsTest, TheBannerFindsItsPlaceWheneverItComes) {
  ScriptedAds& ads = StartScripted();
  OpenPopup();
  Wait(0.3f);
  Heard();
  // The popup stays open while the screen changes, and the banner has to follow without being
  // asked again.
  ads.screen = {1280, 960};
  Wait(0.1f);
  EXPECT_EQ(Heard(), "move:170,172.4");
  // The new banner is created after the first delay of 2 seconds, then shown and moved for the
  // popup that is still open.
  ads.Banner.OnLoadFailed.Raise("no fill");
  Wait(2.2f);
  EXPECT_EQ(Heard(), "bid_response create banner move:170,172.4") << "a new one begins in the middle, hidden";
  Errors();
}
