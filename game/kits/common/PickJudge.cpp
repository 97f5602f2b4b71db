#include "game/kits/common/PickJudge.h"

#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/VibrationManager.h"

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
