#pragma once
#include <optional>

#include "game/framework/UIBase.h"
#include "game/publisher/ZPlayerInfoRepo.h"
#include "game/services/outside/Ads.h"

// The way to the advertising services: rewarded videos, and the banner inside popups.
class AdsManager : public Component {
 public:
  static inline Ref<AdsManager> instance;
  // What the video on the screen is watched for. It stays until that is earned or the next video starts.
  static inline Callback<> actionRewarded;
  // Where the latest video was asked for, for reports.
  static inline std::optional<std::string> rewardAdsPosition;

  // Starts the services, once. The player has to have settled his consent.
  void LoadAd();

  // Shows a rewarded video. `actionDone` comes once if the player earns the reward, otherwise never.
  void ShowRewardVideo(Callback<> actionDone, const std::string& position);
  // From the start of a video until its reward is given, or it was closed without one.
  bool IsShowingVideo() const { return _isVideoOpen || IsRewardDue(); }
  // The video was watched, and its reward follows.
  bool IsRewardDue() const { return _rewardWait.IsGoing(); }

  // The banner under an open popup. It stays until the last popup that has asked for it is closed.
  void ShowMRECsBottom(UIBase& popup);
  void ShowMRECsTop();
  void ShowMRECsCenter() {}
  void HideMRECs();
  // Sets the banner up again, for the screen as it is now.
  void CheckMRECS();

  // Between two levels nothing is shown: the game goes on at once.
  void ShowAdUnit(Callback<> actionDone, const std::string& position = "", Callback<> hasAd = {},
                  bool ignore_ads_interval = false);
  void ShowBanner() {}
  // Counts the levels that were played to their end.
  void SetDone();

  // The player has changed his mind: without his consent no video is offered and no banner shown.
  void FollowConsent();
  // Starts the services again where that failed, and asks for a video.
  void TryInitAndRequestAd();
  bool CheckInternet() const;
  void ShowMessage(const std::string& msg) const;

  void OnWake() override { instance = *this; }
  void OnFrame() override;

 private:
  bool HasConsent() const;
  void ReinitAdSdk();
  void OnMediationInitialized();

  void InitializeRewardedAds();
  void LoadRewardedAd();
  void TellNoVideo() const;
  void OnRewardedLoaded();
  void OnRewardedLoadFailed();
  void OnRewardedDisplayed();
  void OnRewardedDisplayFailed();
  void OnRewardedClicked();
  void OnRewardReceived();
  void OnRewardedHidden();
  void LoadNextVideo();
  void RewardedOnAdRevenuePaidEvent(const AdImpression& impression);

  void InitializeMRecAds();
  void RemoveListenMRECS() { _bannerHandlers.End(); }
  void DelayInitMrecs();
  void CreateMREC();
  void ShowMRECsHandel();
  void BringMREC();
  void PlaceMREC();
  void OnMRecAdLoadedEvent();
  void OnMRecAdLoadFailedEvent(const std::string& error);
  void OnMRecAdRevenuePaidEvent(const AdImpression& impression);

  void LogRevenue(AdType type, const AdImpression& impression);
  void LogAnalytics(const std::string& name);
  void LogEvent(const std::string& name);  // in the game's log too
  void LogAttribution(const std::string& name);
  void LogAdEvent(const std::string& placement);

  bool isDebug = false;  // rewards come at once, and no banner is shown
  std::string _rewardedUnit = "rewarded";
  std::string _mrecUnit = "popup-banner";
  std::string _biddingApp = "game";
  std::string _biddingSlot = "popup-banner";

  bool _isStarted = false;
  bool _isVideoOpen = false;
  int rewardedRetryAttempt = 0;
  Running _rewardWait;
  Listeners _rewardedHandlers;

  int mrecsRetryAttempt = 0;
  std::vector<Ref<UIBase>> _bannerPopups;  // those that have asked for the banner
  bool _isBannerUp = false;                // it is there, or comes as soon as it exists
  Vec2 _bannerScreen;                      // for which its place was found
  float screenDensity = 1;
  float mrecBottomX = 0;  // the banner's upper left corner, in density-independent units from the screen's
  float mrecBottomY = 0;
  Running _mrecShow;
  Listeners _bannerHandlers;

  BOOST_DESCRIBE_CLASS(AdsManager, (Component), (), (),
                       (isDebug, _rewardedUnit, _mrecUnit, _biddingApp, _biddingSlot))
};
