/*
 * Parks trays beside the view, slides them in or out, and shrinks them away. The tween functions
 * return their tween, so that a caller can hold on to it.
 */
#include "game/kits/group/Trays.h"

namespace Trays {

Vec3 Park(SceneObject& tray, float x) {
  const Vec3 place = tray.LocalPosition();
  tray.SetLocalPosition(place.WithX(x));
  return place;
}

Tween SlideIn(SceneObject& tray, float x, ToolDrag& tool) {
  tool.SetInteractable(false);
  // A move still running would pull the tray towards another place at the same time.
  KillTweens(tray);
  return MoveX(tray, x, 0.5f).Local().OnComplete({&tool, &ToolDrag::ResetStartPosition});
}

Tween SlideOut(SceneObject& tray, float x, float delay) {
  KillTweens(tray);
  return MoveX(tray, x, 0.5f).Local().Delay(delay).OnComplete({&tray, [&tray] { tray.SetActive(false); }});
}

Tween ShrinkAway(SceneObject& tray, float delay, Callback<> onGone) {
  auto hide = [&tray, onGone] {
    tray.SetActive(false);
    onGone();
  };
  return Scale(tray, 0, 0.36f).Delay(delay).Ease(EEase::InBack).OnComplete({&tray, hide});
}

}  // namespace Trays
