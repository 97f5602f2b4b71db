/*
 * Answers a pick as right or wrong, reports it to `HeartHandler`, and makes a wrongly picked thing
 * drop and shake. `Judge` does all of this, while `Accept` and `Reject` leave out the shake.
 * `_shake` is shared by the shaking methods, so one shake runs at a time.
 */
#include "game/kits/common/PickJudge.h"

#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/VibrationManager.h"

bool PickJudge::Judge(bool isItsTurn, ToolDrag& tool, std::optional<Vec3> home) {
  if (isItsTurn) {
    HeartHandler::Instance().Correct();
    return true;
  }
  // Before it is let go, or its way back to its own size would end as well.
  if (!IsShaking()) KillTweens(tool.Object());
  tool.SetIsDragging(false);
  tool.OnTimeout();
  // If a shake is already running, this one and its way home are dropped, but the pick still
  // counts as wrong.
  Shake(tool, home ? WayHome(tool, *home) : nullptr);
  HeartHandler::Instance().Wrong();
  return false;
}

void PickJudge::Accept(const Ref<ToolDrag>& tool) {
  if (tool) tool->SetIsDragging(true);
  Log::Info(" Pick Correct ");
  HeartHandler::Instance().Correct();
}

void PickJudge::Reject(const Ref<ToolDrag>& tool) {
  Log::Info(" Pick Wrong ");
  if (tool) {
    tool->SetIsDragging(false);
    tool->OnTimeout();
  }
  HeartHandler::Instance().Wrong();
}

void PickJudge::Shake(SceneObject& object, Callback<> onDone) {
  if (IsShaking()) return;
  VibrationManager::Instance().Vibrate(100);
  ShakeSilently(object, std::move(onDone));
}

void PickJudge::ShakeSilently(SceneObject& object, Callback<> onDone) {
  if (IsShaking()) return;
  _shake = ShakePosition(object, 0.2f, {0.2f, 0, 0}, 5).OnComplete(std::move(onDone));
}

void PickJudge::StopAndShake(SceneObject& object, Callback<> onDone) {
  // Asked before the tweens are killed, or a second call would break off the running shake.
  if (IsShaking()) return;
  KillTweens(object);
  Shake(object, std::move(onDone));
}

Callback<> PickJudge::WayHome(SceneObject& object, Vec3 home) {
  // `home` is a place in the parent's space, as the move is local.
  return {&object, [&object, home] { Move(object, home, 0.1f).Local(); }};
}
