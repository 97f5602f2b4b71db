#pragma once
#include "engine/scene/Describe.h"

// The way to the advertising services: rewarded videos, and the banner inside popups.
class AdsManager : public Component {
 public:
  static inline Ref<AdsManager> instance;

  // Shows a rewarded video. `actionDone` comes once if the player earns the reward, otherwise never.
  void ShowRewardVideo(Callback<> actionDone, const std::string& position);
  // From the start of a video until its reward is given, or it was closed without one.
  bool IsShowingVideo() const { return static_cast<bool>(_actionRewarded); }
  // The banner under an open popup.
  void ShowMRECsBottom();
  void HideMRECs();

  void OnWake() override { instance = *this; }

 private:
  Callback<> _actionRewarded;

  BOOST_DESCRIBE_CLASS(AdsManager, (Component), (ShowMRECsBottom, HideMRECs), (), ())
};
