/*
 * Drops a popup's panel into place and gives input back on arrival.
 */
#include "game/shell/screens/UIAnimationHelper.h"

#include "engine/motion/Tween.h"

void UIAnimationHelper::PlayShowAnimation(UIBase& ui, SceneObject& panel, float duration) {
  constexpr float kDrop = 500;
  ui.CanvasGroup().SetInteractable(false);
  KillTweens(panel);
  // The landing place is read from the panel itself, so it must stand at its final position when
  // this is called. With a rest height of 0 it starts at 500 and comes down to 0.
  Vec3 rest = panel.LocalPosition();
  panel.SetLocalPosition(rest + Vec3(0, kDrop));
  MoveY(panel, rest.y, duration)
      .Local()
      .Ease(EEase::OutBack)
      .RealTime()
      .OnComplete({&ui, [&ui] { ui.CanvasGroup().SetInteractable(true); }});
}

void UIAnimationHelper::IgnoreEarlyTap(UIBase& ui) { ui.CanvasGroup().IgnoreEarlyTap(); }
