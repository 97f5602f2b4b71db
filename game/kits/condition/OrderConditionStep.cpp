/*
 * Judges each pick against the list of tools still to come, answers through the callback and
 * passes the verdict to the hearts. An entry leaves the list only in `UsedCorrectTool`, so a right
 * tool may be dropped and picked again until its work is done.
 */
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
  bool isExpected = FindExpected(tool) != _correctToolOrderList.end();
  // Noted before the callback, since that may start the drag and its listeners may already ask for
  // `_taken`.
  if (isExpected) _taken = tool;
  callback(isExpected);
  VibrationManager::Instance().Vibrate();
  isExpected ? HeartHandler::Instance().Correct() : HeartHandler::Instance().Wrong();
}

void OrderConditionStep::UsedCorrectTool() {
  auto used = _correctToolOrderList.begin();
  // In any order the front says nothing about which tool was used, so the last right pick is
  // looked up. With none, nothing is erased.
  if (_inAnyOrder) used = _taken ? FindExpected(*_taken) : _correctToolOrderList.end();
  if (used != _correctToolOrderList.end()) _correctToolOrderList.erase(used);
  HeartHandler::Instance().ReadyForNextStep();
}

std::vector<Ref<SceneObject>>::iterator OrderConditionStep::FindExpected(const SceneObject& tool) {
  auto last = _correctToolOrderList.end();
  auto found = std::ranges::find(_correctToolOrderList, &tool, &Ref<SceneObject>::OrNull);
  // In a fixed order of A, B, a pick of B is found second and so counts as not expected.
  return _inAnyOrder || found == _correctToolOrderList.begin() ? found : last;
}
