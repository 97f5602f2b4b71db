#pragma once
#include "engine/motion/Clip.h"
#include "engine/touch/Collider.h"
#include "game/framework/AudioManager.h"
#include "game/kits/flyin/DraggedObject.h"

namespace Tovari::CrabLevel {

using LevelObjectAnimationHelper::FadeAway;
using LevelObjectAnimationHelper::PlayFlyInAnimation;
using LevelObjectAnimationHelper::PlayFlyOutAnimation;

// Seconds that a prop takes to fly in or out, or to fade away.
constexpr float kFlight = 0.8f;

class ProgressBar : public Component {
 public:
  void SetProgress(float progress) { _barImage->SetFillAmount(progress); }
  // The full bar is seen for a moment.
  void SetDisable();

  void OnEnabled() override;
  void OnDisabled() override { _tween.Stop(); }

 private:
  Ref<Picture> _barImage;
  Running _tween;

  BOOST_DESCRIBE_CLASS(ProgressBar, (Component), (), (), (_barImage))
};

}  // namespace Tovari::CrabLevel
