/*
 * Connects the game to the ad mediation, for rewarded videos and for the banner in popups. LoadAd
 * starts the mediation, and its initialised event registers the listeners and asks for the first
 * video and the first bid. From then on the events keep things going: a failed load sets a timer
 * for the next try, and a closed video asks for another. Consent is checked whenever a video is
 * loaded or shown and whenever the banner is shown, so a change of mind counts from the next call.
 * Waiting popups and the reward still owed are kept here between events.
 */
#include "game/services/AdsManager.h"

#include "engine/base/Device.h"
#include "engine/base/Limits.h"
#include "engine/base/Log.h"
#include "engine/base/Settings.h"
#include "engine/base/Trace.h"
#include "game/framework/DeviceInfo.h"
#include "game/publisher/Attribution.h"
#include "game/publisher/ZLogs.h"
#include "game/publisher/ZenhalMain.h"
#include "game/services/AnalyticsManager.h"
#include "game/services/RemoteConfigControl.h"
#include "game/services/outside/Analytics.h"
#include "game/services/outside/Consent.h"

CONTENT_TYPE(AdsManager);

namespace {

constexpr int kBannerWidth = 300;  // in density-independent units
constexpr int kBannerHeight = 250;
constexpr float kBannerBottom = 0.88f;  // of the screen's height

// 2, 4, 8, 16, 32 and then always 64 seconds.
float RetryDelay(int attempt) { return static_cast<float>(1 << std::min(6, attempt)); }

Living* AsLiving(IAdMediation& mediation) { return dynamic_cast<Living*>(&mediation); }

}  // namespace

// ---- The start

void AdsManager::LoadAd() {
  if (std::exchange(_isStarted, true)) return;
  IHeaderBidding::Instance().Initialize(_biddingApp);
  IHeaderBidding::Instance().SetTesting(Framework::DeviceInfo::IsDevelopment);
  // Added before Initialize, so that an answer given during that call isn't missed.
  IAdMediation::Instance().OnInitialized.Add(this, &AdsManager::OnMediationInitialized);
  IAdMediation::Instance().Initialize();
  if (Settings::Has("Rate")) SetDone();
}

// May run again after a renewed start. Both calls drop their old listeners before adding new ones,
// so no event is handled twice.
void AdsManager::OnMediationInitialized() {
  Log::Info("The ad mediation is initialised");
  InitializeRewardedAds();
  CheckMRECS();
}

// While the mediation is still starting, LoadRewardedAd does nothing; the video is then asked for
// by InitializeRewardedAds, once the initialised event has come.
void AdsManager::TryInitAndRequestAd() {
  ReinitAdSdk();
  LoadRewardedAd();
}

void AdsManager::ReinitAdSdk() {
  // Without the player's consent there was no first start, and there is no second.
  if (_isStarted && CheckInternet() && !IAdMediation::Instance().IsInitialized())
    IAdMediation::Instance().Initialize();
}

void AdsManager::FollowConsent() {
  LoadRewardedAd();
  if (!_isBannerUp) return;
  // Hidden first and shown again only if ShowMRECsHandel allows it, so without consent the banner
  // stays away. _isBannerUp remains set, and a later consent brings the banner back under the same
  // popup.
  IAdMediation::Instance().HideBanner(_mrecUnit);
  ShowMRECsHandel();
}

bool AdsManager::HasConsent() const { return IConsentService::Instance().CanRequestAds(); }

void AdsManager::SetDone() {
  Settings::SetInt("done_ads", AddCapped(Settings::GetInt("done_ads"), 1));
  Settings::Save();
}

void AdsManager::ShowAdUnit(Callback<> actionDone, const std::string& /*position*/, Callback<> /*hasAd*/,
                            bool /*ignore_ads_interval*/) {
  actionDone();
}

bool AdsManager::CheckInternet() const { return Device::IsOnline(); }
void AdsManager::ShowMessage(const std::string& msg) const { Device::ShowToast(msg); }

// ---- Rewarded videos. All waits are in real time: most popups that ask for a video stop the game's.

void AdsManager::InitializeRewardedAds() {
  constexpr float kFirstLoad = 0.3f;
  _rewardedHandlers.End();
  Living* mediation = AsLiving(IAdMediation::Instance());
  AdUnitEvents& unit = IAdMediation::Instance().Rewarded;
  _rewardedHandlers.Add(mediation, unit.OnLoaded, this, &AdsManager::OnRewardedLoaded);
  _rewardedHandlers.Add(mediation, unit.OnLoadFailed, this, &AdsManager::OnRewardedLoadFailed);
  _rewardedHandlers.Add(mediation, unit.OnDisplayed, this, &AdsManager::OnRewardedDisplayed);
  _rewardedHandlers.Add(mediation, unit.OnDisplayFailed, this, &AdsManager::OnRewardedDisplayFailed);
  _rewardedHandlers.Add(mediation, unit.OnClicked, this, &AdsManager::OnRewardedClicked);
  _rewardedHandlers.Add(mediation, unit.OnHidden, this, &AdsManager::OnRewardedHidden);
  _rewardedHandlers.Add(mediation, unit.OnRewardReceived, this, &AdsManager::OnRewardReceived);
  _rewardedHandlers.Add(mediation, unit.OnRevenuePaid, this, &AdsManager::RewardedOnAdRevenuePaidEvent);
  AfterReal(kFirstLoad, [this] { LoadRewardedAd(); });
}

// Timers and events may call this at any moment, as it does nothing without consent, before the
// mediation is ready or when a video is already waiting. A retry that ends here sets no new timer:
// the next request has to come from elsewhere, such as FollowConsent or TryInitAndRequestAd.
void AdsManager::LoadRewardedAd() {
  IAdMediation& mediation = IAdMediation::Instance();
  if (HasConsent() && mediation.IsInitialized() && !mediation.IsRewardedReady(_rewardedUnit))
    mediation.LoadRewarded(_rewardedUnit);
}

void AdsManager::ShowRewardVideo(Callback<> actionDone, const std::string& position) {
  if (isDebug) return actionDone();
  rewardAdsPosition = position;
  if (HasConsent() && IAdMediation::Instance().IsRewardedReady(_rewardedUnit)) {
    LogAttribution("af_rewarded_show");
    Trace::Write("====================af_rewarded_show");
    // Stored before the video is shown, as the reward event looks for it here. It replaces an
    // action left over from a video that was closed early. When no video is ready, the new action
    // is dropped without being called.
    actionRewarded = std::move(actionDone);
    _isVideoOpen = true;
    IAdMediation::Instance().ShowRewarded(_rewardedUnit);
    return;
  }
  TellNoVideo();
  LogAdEvent(CheckInternet() ? "RewardedVideoAdNotReady_InternetReady"
                             : "RewardedVideoAdNotReady_InternetNotReady");
}

void AdsManager::TellNoVideo() const {
  ShowMessage("Ads not ready yet!");
  if (!CheckInternet()) ShowMessage("No internet connection!");
}

void AdsManager::OnRewardedLoaded() {
  rewardedRetryAttempt = 0;
  LogEvent("ads_reward_load");
  LogAdEvent("RewardedVideoAdLoadSuccessEvent");
}

void AdsManager::OnRewardedLoadFailed() {
  // Counted up before the delay is worked out: the first failure waits 2 seconds, the second 4. A
  // successful load sets the count back to 0.
  AfterReal(RetryDelay(++rewardedRetryAttempt), [this] { LoadRewardedAd(); });
  LogAdEvent("RewardedVideoAdLoadFailedEvent");
}

void AdsManager::OnRewardedDisplayed() {
  LogAttribution("af_rewarded_displayed");
  LogAdEvent("RewardedVideoAdDisplayedEvent");
}

void AdsManager::OnRewardedDisplayFailed() {
  TellNoVideo();
  // Also clears _isVideoOpen, without which IsShowingVideo would stay true for a video that never
  // appeared.
  LoadNextVideo();
  LogEvent("ads_reward_show_fail");
  LogAdEvent("RewardedVideoAdShowFailedEvent");
}

void AdsManager::OnRewardedClicked() { LogEvent("ads_reward_click"); }

void AdsManager::OnRewardReceived() {
  constexpr float kRewardDelay = 0.2f;  // also while the game is paused
  if (actionRewarded) {
    // Taken now: whatever is asked for meanwhile has to be watched first.
    _rewardWait = AfterReal(kRewardDelay, [reward = std::exchange(actionRewarded, {})] { reward(); });
  }
  LogEvent("ads_reward_show_success");
  LogAdEvent("RewardedVideoAdRewardedEvent");
  LogAdEvent("RewardedVideoAdRewardedEvent_" + rewardAdsPosition.value_or(""));
}

void AdsManager::OnRewardedHidden() {
  LoadNextVideo();
  Trace::Write("====================ads_reward_complete");
  LogAnalytics("ads_reward_complete");
  LogAdEvent("RewardedVideoAdDismissedEvent");
}

// The common end of a video, whether it was closed or couldn't be shown.
void AdsManager::LoadNextVideo() {
  constexpr float kPause = 0.5f;
  _isVideoOpen = false;
  AfterReal(kPause, [this] { LoadRewardedAd(); });
}

// ---- The banner inside popups

void AdsManager::CheckMRECS() {
  RemoveListenMRECS();
  InitializeMRecAds();
}

void AdsManager::InitializeMRecAds() {
  constexpr float kFirstBid = 1;
  IAdMediation& mediation = IAdMediation::Instance();
  Living* living = AsLiving(mediation);
  _bannerHandlers.Add(living, mediation.Banner.OnLoaded, this, &AdsManager::OnMRecAdLoadedEvent);
  _bannerHandlers.Add(living, mediation.Banner.OnLoadFailed, this, &AdsManager::OnMRecAdLoadFailedEvent);
  _bannerHandlers.Add(living, mediation.Banner.OnRevenuePaid, this, &AdsManager::OnMRecAdRevenuePaidEvent);
  Trace::Write("InitializeMRecAds");
  AfterReal(kFirstBid, [this] { DelayInitMrecs(); });
}

void AdsManager::DelayInitMrecs() {
  // The banner comes either way; the mediation decides what a bid is worth.
  auto createWith = [this](const std::string& key) {
    // The key is captured by value: the parameter of createWith refers to a temporary string,
    // which is gone when a later answer arrives. The answer is set on the unit before CreateMREC,
    // so the mediation has it when it creates the banner.
    return Callback<std::string>(this, [this, key](const std::string& answer) {
      IAdMediation::Instance().SetBannerParameter(_mrecUnit, key, answer);
      CreateMREC();
    });
  };
  IHeaderBidding::Instance().RequestBanner(kBannerWidth, kBannerHeight, _biddingSlot,
                                           IAdMediation::Instance().Name(), createWith("bid_response"),
                                           createWith("bid_error"));
}

void AdsManager::CreateMREC() {
  IAdMediation::Instance().CreateBanner(_mrecUnit);
  if (_isBannerUp) BringMREC();  // a popup has waited for it
}

void AdsManager::OnMRecAdLoadedEvent() {
  mrecsRetryAttempt = 0;
  Trace::Write("================== OnMRecAdLoadedEvent");
}

void AdsManager::OnMRecAdLoadFailedEvent(const std::string& error) {
  Log::Error("==== OnMRecAdLoadFailedEvent: " + error);
  // Goes back to the bidding instead of just loading again, so each new try has a fresh answer and
  // creates the banner with it.
  AfterReal(RetryDelay(++mrecsRetryAttempt), [this] { DelayInitMrecs(); });
}

void AdsManager::ShowMRECsBottom(UIBase& popup) {
  constexpr float kDelay = 0.15f;  // also while the game is paused
  if (!RemoteConfigControl::instance->ad_on_off || isDebug) return;
  // Noted before the delay, so that a HideMRECs call from another popup in the meantime finds this
  // one and leaves the timer running.
  _bannerPopups.emplace_back(popup);
  // Popups that open in quick succession share one timer, which starts anew with the latest.
  _mrecShow.Stop();
  _mrecShow = AfterReal(kDelay, [this] {
    Trace::Write("================== ShowMRECs BOTTOM");
    // Set even if the banner hasn't been created yet; CreateMREC looks at it and then brings the
    // banner.
    _isBannerUp = true;
    BringMREC();
  });
}

void AdsManager::BringMREC() {
  ShowMRECsHandel();
  // Placed even when ShowMRECsHandel has refused to show it, because FollowConsent may show it
  // later without placing it again.
  PlaceMREC();
}

// Finds the upper left corner from pixels and divides by the density at the end. On a screen of
// 1080 by 2400 pixels with density 3, x is (540 - 450) / 3 = 30 and y is (2112 - 750) / 3 = 454.
// The banner is then centred, and its lower edge lies at 88% of the height.
void AdsManager::PlaceMREC() {
  IAdMediation& mediation = IAdMediation::Instance();
  _bannerScreen = mediation.ScreenSize();
  screenDensity = mediation.ScreenDensity();
  mrecBottomX = (_bannerScreen.x * 0.5f - kBannerWidth * screenDensity * 0.5f) / screenDensity;
  mrecBottomY = (_bannerScreen.y * kBannerBottom - kBannerHeight * screenDensity) / screenDensity;
  mediation.MoveBanner(_mrecUnit, {mrecBottomX, mrecBottomY});
}

void AdsManager::OnFrame() {
  // PlaceMREC stores the new size, so a turned or resized screen leads to one move and not to one
  // per frame.
  if (_isBannerUp && IAdMediation::Instance().ScreenSize() != _bannerScreen) PlaceMREC();
}

void AdsManager::ShowMRECsTop() {
  ShowMRECsHandel();
  IAdMediation::Instance().MoveBannerToTop(_mrecUnit);
}

// ShowBanner is called only here, so these conditions hold for popups, for the top position and
// after a change of consent.
void AdsManager::ShowMRECsHandel() {
  if (!isDebug && HasConsent() && RemoteConfigControl::instance->show_mrec)
    IAdMediation::Instance().ShowBanner(_mrecUnit);
}

void AdsManager::HideMRECs() {
  // The closing popup isn't passed in, so it must already report that it isn't showing when this
  // is called; otherwise it counts as open and the banner stays. A popup that asked twice is
  // listed twice, and both entries go together.
  std::erase_if(_bannerPopups, [](const auto& popup) { return !popup || !popup->IsShowing(); });
  if (!_bannerPopups.empty()) return;
  _mrecShow.Stop();  // a popup may close before its banner has come
  _isBannerUp = false;
  Trace::Write("================== HideMRECs");
  IAdMediation::Instance().HideBanner(_mrecUnit);
}

// ---- Reports

void AdsManager::RewardedOnAdRevenuePaidEvent(const AdImpression& impression) {
  LogRevenue(AdType::Reward, impression);
}

void AdsManager::OnMRecAdRevenuePaidEvent(const AdImpression& impression) {
  LogRevenue(AdType::MREC, impression);
}

void AdsManager::LogRevenue(AdType type, const AdImpression& impression) {
  Guard(this, [&] {
    std::string mediation = IAdMediation::Instance().Name();
    // Before the publisher layer is ready only its own report is left out; analytics and
    // attribution still get theirs.
    if (ZenhalMain::InitComplete()) {
      ZAdLog(type, rewardAdsPosition, impression.revenuePrecision, "", impression.revenue,
             impression.networkName, mediation, {}, {})
          .Send();
    }
    IAnalyticsService::Instance().LogEvent("ad_impression", {{"ad_platform", mediation},
                                                             {"ad_source", impression.networkName},
                                                             {"ad_unit_name", impression.adUnit},
                                                             {"ad_format", impression.adFormat},
                                                             {"value", impression.revenue},
                                                             {"currency", "USD"}});
    IAttributionService::Instance().LogAdRevenue(
        {impression.networkName,
         mediation,
         "USD",
         impression.revenue,
         {{"ad_unit_name", impression.adUnit}, {"ad_format", impression.adFormat}}});
  });
}

void AdsManager::LogAnalytics(const std::string& name) {
  Guard(this, [&] { IAnalyticsService::Instance().LogEvent(name); });
}

void AdsManager::LogEvent(const std::string& name) {
  LogAnalytics(name);
  Trace::Write("====================" + name);
}

void AdsManager::LogAttribution(const std::string& name) {
  Guard(this, [&] { IAttributionService::Instance().SendEvent(name, {}); });
}

void AdsManager::LogAdEvent(const std::string& placement) {
  // Nothing is reported until an AnalyticsManager has set its instance.
  if (AnalyticsManager::instance) AnalyticsManager::instance->LogAdsEvent("reward_ad", placement, "");
}
