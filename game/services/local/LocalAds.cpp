/*
 * Plays an ad mediation, a header bidder and a second ad network with made-up ads. The components
 * provide themselves when they wake, and the answers to loads, bids and initialization come
 * through Answer, after the asking call has returned. A rewarded video has to be loaded before it
 * counts as ready, and showing it uses it up; the events of its card are passed on as those of the
 * rewarded unit. A banner is seen only once it is both loaded and wanted, in whichever order these
 * come about.
 */
#include "engine/base/Device.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Picture.h"
#include "engine/scene/Content.h"
#include "game/services/local/LocalService.h"
#include "game/services/local/VideoCard.h"
#include "game/services/outside/Ads.h"

using LocalSettings::MoodOf;

namespace {

constexpr char kVideos[] = "rewardedVideos";
constexpr char kBanners[] = "banners";
constexpr char kBidding[] = "headerBidding";
constexpr char kSecond[] = "secondAdNetwork";

}  // namespace

// Shows a card with a countdown for a video, and a quiet one for a banner.
class LocalAds : public LocalService, public IAdMediation {
 public:
  void OnWake() override { Provide(); }

  std::string Name() const override { return "local"; }
  void Initialize() override {
    Answer(kVideos, [this] {
      _isInitialized = true;
      OnInitialized.Raise();
    });
  }
  bool IsInitialized() const override { return _isInitialized; }

  bool IsRewardedReady(const std::string& /*unit*/) const override { return _isVideoReady; }
  void LoadRewarded(const std::string& /*unit*/) override {
    // While an answer is still on its way, further calls add nothing, so a load raises one
    // OnLoaded or OnLoadFailed.
    if (_loading.IsGoing()) return;
    _loading = Answer(kVideos, [this] {
      // A failing service still loads its video: the failure comes in ShowRewarded, so that
      // OnDisplayFailed can be reached too.
      _isVideoReady = Device::IsOnline() && MoodOf(kVideos) != EMood::Refusing;
      _isVideoReady ? Rewarded.OnLoaded.Raise() : Rewarded.OnLoadFailed.Raise("there is no video");
    });
  }
  void ShowRewarded(const std::string& unit) override;

  // A phone's screen is 360 units wide, which the interface's canvas shows as 1080.
  float ScreenDensity() const override { return kCanvasUnits; }
  Vec2 ScreenSize() const override { return Screen::Size(); }
  void CreateBanner(const std::string& unit) override;
  void SetBannerParameter(const std::string& /*unit*/, const std::string& /*key*/,
                          const std::string& /*value*/) override {}
  void ShowBanner(const std::string& /*unit*/) override { SetBannerShown(true); }
  void HideBanner(const std::string& /*unit*/) override { SetBannerShown(false); }
  void MoveBanner(const std::string& /*unit*/, Vec2 corner) override {
    Vec2 size = Screen::Size();
    // The corner counts down from the upper left of the screen, while canvas positions count up
    // from its middle. On a canvas of 1080 by 1920, the corner (10, 20) becomes (30 - 540, 960 -
    // 60) = (-510, 900).
    PlaceBanner({corner.x * kCanvasUnits - size.x / 2, size.y / 2 - corner.y * kCanvasUnits});
  }
  void MoveBannerToTop(const std::string& /*unit*/) override {
    // Half the width to the left of the middle, which PlaceBanner adds again: the banner ends up
    // centred, with its upper edge at the top of the screen.
    if (_banner) PlaceBanner({-_banner->Size().x / 2, Screen::Size().y / 2});
  }

 private:
  static constexpr float kCanvasUnits = 3;

  void SetBannerShown(bool shown) {
    // The wish is kept even when nothing can be shown yet; CreateBanner's answer applies it once
    // the load is decided.
    _isBannerWanted = shown;
    if (_banner) _banner->Object().SetActive(shown && _isBannerLoaded);
  }
  void PlaceBanner(Vec2 upperLeft) {
    if (!_banner) return;
    // Positions are those of the banner's middle, so half its size leads there from the corner:
    // right in x, down in y.
    Vec2 half = _banner->Size() / 2;
    _banner->SetPosition(Vec3(upperLeft.x + half.x, upperLeft.y - half.y));
  }

  bool _isInitialized = false;
  bool _isVideoReady = false;
  Running _loading;
  Ref<Picture> _banner;
  bool _isBannerLoaded = false;
  bool _isBannerWanted = false;

  BOOST_DESCRIBE_CLASS(LocalAds, (LocalService), (), (), ())
};
CONTENT_TYPE(LocalAds);

void LocalAds::ShowRewarded(const std::string& unit) {
  // Cleared before the mood is looked at, so a video that fails to show must be loaded again as
  // well.
  _isVideoReady = false;
  if (MoodOf(kVideos) == EMood::Failing) {
    // Goes through Answer, so the caller hears of the failure only after ShowRewarded has
    // returned.
    Answer(kVideos, [this] { Rewarded.OnDisplayFailed.Raise("the video can't be shown"); });
    return;
  }
  SceneObject& object = Content::Make("game/props/services/video.json", &Object());
  VideoCard& card = *object.Find<VideoCard>();
  // The card raises OnWatched before OnClosed, so the reward arrives before OnHidden. A card
  // closed early brings OnHidden alone.
  card.OnWatched.Add(this, [this] { Rewarded.OnRewardReceived.Raise(); });
  card.OnClosed.Add(this, [this] { Rewarded.OnHidden.Raise(); });
  // Five seconds, unless services.json gives another number.
  card.Play(LocalSettings::Number("videoSeconds", 5));
  Rewarded.OnDisplayed.Raise();
  Rewarded.OnRevenuePaid.Raise({unit, "REWARDED", "local", 0.01, "estimated"});
}

void LocalAds::CreateBanner(const std::string& unit) {
  // A second call keeps the picture that is there, but asks for a load again.
  if (!_banner) _banner = Content::Make("game/props/services/banner.json", &Object()).Find<Picture>();
  Answer(kBanners, [this, unit] {
    // Relies on the order of EMood: up to Slow the service works, from Refusing on it doesn't.
    _isBannerLoaded = Device::IsOnline() && MoodOf(kBanners) <= EMood::Slow;
    // Comes after the flag is set, since SetBannerShown reads it. A banner that failed to load is
    // hidden here even if it is wanted.
    SetBannerShown(_isBannerWanted);
    if (!_isBannerLoaded) return Banner.OnLoadFailed.Raise("there is no banner");
    Banner.OnLoaded.Raise();
    Banner.OnRevenuePaid.Raise({unit, "MREC", "local", 0.001, "estimated"});
  });
}

class LocalHeaderBidding : public LocalService, public IHeaderBidding {
 public:
  void OnWake() override { Provide(); }
  void Initialize(const std::string& /*appId*/) override {}
  void SetTesting(bool /*testing*/) override {}
  void RequestBanner(int /*width*/, int /*height*/, const std::string& slot, const std::string& /*mediation*/,
                     Callback<std::string> onBid, Callback<std::string> onError) override {
    Answer(kBidding, [=] {
      // Exactly one of the two callbacks is called, and the mood that counts is the one at the
      // time of the answer.
      MoodOf(kBidding) <= EMood::Slow ? onBid("a bid for " + slot) : onError("nobody bids for " + slot);
    });
  }

 private:
  BOOST_DESCRIBE_CLASS(LocalHeaderBidding, (LocalService), (), (), ())
};
CONTENT_TYPE(LocalHeaderBidding);

class LocalSecondNetwork : public LocalService, public ISecondAdNetwork {
 public:
  void OnWake() override { Provide(); }
  void SetPausesApp(bool /*pauses*/) override {}
  void SetEventsOnMainThread(bool /*onMainThread*/) override {}
  void Initialize(Callback<std::vector<Adapter>> onDone) override {
    // Answers in every mood; a refusing or failing network is told by the adapter's isReady being
    // false.
    Answer(kSecond, [onDone] { onDone({{"local", MoodOf(kSecond) <= EMood::Slow}}); });
  }

 private:
  BOOST_DESCRIBE_CLASS(LocalSecondNetwork, (LocalService), (), (), ())
};
CONTENT_TYPE(LocalSecondNetwork);
