#include "game/kits/condition/OrderConditionStep.h"

#include "engine/touch/Pointer.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/VibrationManager.h"

CONTENT_TYPE(OrderConditionStep);

void OrderConditionStep::StartStep() {
  Current = *this;
  ConditionStep::StartStep();
  HeartHandler::Instance().ReadyForNextStep();
}

void OrderConditionStep::TryCheckIfNeedCorrectTool(SceneObject& tool, Callback<bool> callback) {
  if (Pointer::IsOverUi()) return;
  bool isExpected = !_correctToolOrderList.empty() && _correctToolOrderList.front() == &tool;
  callback(isExpected);
  VibrationManager::Instance().Vibrate();
  isExpected ? HeartHandler::Instance().Correct() : HeartHandler::Instance().Wrong();
}

void OrderConditionStep::UsedCorrectTool() {
  if (!_correctToolOrderList.empty()) _correctToolOrderList.erase(_correctToolOrderList.begin());
  HeartHandler::Instance().ReadyForNextStep();
}
