#pragma once
#include "game/framework/UIBase.h"

class UIAnimationHelper {
 public:
  // The entrance that all popups share: the panel drops in from above with a slight overshoot, in real time,
  // and the popup takes no input until it has arrived.
  static void PlayShowAnimation(UIBase& ui, SceneObject& panel, float duration);
  // For views that open by themselves, under a busy finger: its next tap is still meant for the level.
  static void IgnoreEarlyTap(UIBase& ui);
};
