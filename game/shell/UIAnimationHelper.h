#pragma once
#include "game/framework/UIBase.h"

class UIAnimationHelper {
 public:
  // The entrance that all popups share: the panel drops in from above with a slight overshoot, in real time,
  // and the popup takes no input until it has arrived.
  static void PlayShowAnimation(UIBase& ui, SceneObject& panel, float duration);
  // For views that are there at once: they take no input for a moment, because the second tap of a quick pair
  // is meant for what stood there before.
  static void IgnoreSecondTap(UIBase& ui);
};
