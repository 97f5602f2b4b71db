#pragma once
#include <string>
#include <vector>

#include "engine/base/Event.h"
#include "engine/base/Maths.h"
#include "game/services/outside/Outside.h"

// One showing of an ad that earned money.
struct AdImpression {
  std::string adUnit;
  std::string adFormat;
  std::string networkName;
  double revenue = 0;  // in US dollars
  std::string revenuePrecision;
};

// What happens to one ad unit.
struct AdUnitEvents {
  Event<> OnLoaded;
  Event<std::string> OnLoadFailed;  // with the reason
  Event<> OnDisplayed;
  Event<std::string> OnDisplayFailed;
  Event<> OnClicked;
  Event<> OnHidden;
  Event<> OnRewardReceived;
  Event<AdImpression> OnRevenuePaid;
};

// Picks a network for each ad and shows what that delivers. There is one rewarded unit and one banner unit.
class IAdMediation : public Outside<IAdMediation> {
 public:
  Event<> OnInitialized;
  AdUnitEvents Rewarded;
  AdUnitEvents Banner;

  virtual std::string Name() const = 0;
  virtual void Initialize() = 0;
  virtual bool IsInitialized() const = 0;

  virtual bool IsRewardedReady(const std::string& unit) const = 0;
  virtual void LoadRewarded(const std::string& unit) = 0;
  virtual void ShowRewarded(const std::string& unit) = 0;

  // Pixels to a density-independent unit, and the screen in pixels.
  virtual float ScreenDensity() const = 0;
  virtual Vec2 ScreenSize() const = 0;
  // In the middle of the screen, and hidden at first. It loads by itself.
  virtual void CreateBanner(const std::string& unit) = 0;
  virtual void SetBannerParameter(const std::string& unit, const std::string& key,
                                  const std::string& value) = 0;
  virtual void ShowBanner(const std::string& unit) = 0;
  virtual void HideBanner(const std::string& unit) = 0;
  // Where its upper left corner goes, in density-independent units from that of the screen.
  virtual void MoveBanner(const std::string& unit, Vec2 corner) = 0;
  virtual void MoveBannerToTop(const std::string& unit) = 0;
};

// Lets networks bid for a banner before the mediation asks them.
class IHeaderBidding : public Outside<IHeaderBidding> {
 public:
  virtual void Initialize(const std::string& appId) = 0;
  virtual void SetTesting(bool testing) = 0;
  // Brings the bid, or the error.
  virtual void RequestBanner(int width, int height, const std::string& slot, const std::string& mediation,
                             Callback<std::string> onBid, Callback<std::string> onError) = 0;
};

// A network of its own beside the mediation.
class ISecondAdNetwork : public Outside<ISecondAdNetwork> {
 public:
  struct Adapter {
    std::string name;
    bool isReady = false;
  };
  virtual void SetPausesApp(bool pauses) = 0;  // while an ad fills the screen
  virtual void SetEventsOnMainThread(bool onMainThread) = 0;
  virtual void Initialize(Callback<std::vector<Adapter>> onDone) = 0;
};
