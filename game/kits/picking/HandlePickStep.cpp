/*
 * Counts the items that have arrived and ends the step once all are in and it is playing. Arrivals
 * come through OnCompleteStep, bound while the component is enabled. Picks go through
 * CheckPickItem, which accepts them during play; otherwise the group may put the item back, or the
 * pick is rejected.
 */
#include "game/kits/picking/HandlePickStep.h"

#include "game/kits/group/GroupStep.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/VibrationManager.h"

CONTENT_TYPE(HandlePickStep);

void HandlePickStep::OnEnabled() {
  for (const auto& item : _itemStep) item->OnCompleteStep.Add(this, &HandlePickStep::CheckEndStep);
}

void HandlePickStep::OnDisabled() {
  for (const auto& item : _itemStep) {
    if (item) item->OnCompleteStep.Remove(this, &HandlePickStep::CheckEndStep);
  }
}

void HandlePickStep::StartStep() {
  Step::StartStep();
  HeartHandler::Instance().ReadyForNextStep();
  // With an empty list the count would be reached at once, 0 against 0, and the step would end as
  // it starts.
  if (!_itemStep.empty()) EndWhenComplete();
}

void HandlePickStep::CheckEndStep() {
  Log::Info(std::to_string(++_completeCount));
  EndWhenComplete();
}

// Items may have arrived before it is the step's turn.
void HandlePickStep::EndWhenComplete() {
  // With three items, two of them early, the third arrival ends the step; had all three been
  // early, StartStep would end it.
  if (stepState != ::StepState::Playing || _completeCount < static_cast<int>(_itemStep.size())) return;
  Log::Info("Done");
  EndStep();
}

bool HandlePickStep::HasAllItems() const {
  auto isLocked = [](const Ref<HandlePickStepItem>& item) {
    return !item || !item->Object().Get<Collider>()->IsEnabled();
  };
  return stepState == ::StepState::Playing && !_itemStep.empty() && std::ranges::all_of(_itemStep, isLocked);
}

void HandlePickStep::CheckPickItem(Ref<HandlePickStepItem> item) {
  if (stepState == ::StepState::Playing) {
    PickJudge::Accept(item);
    VibrationManager::Instance().Vibrate(50);
    return;
  }
  if (item) item->ResetSortingAndScale();
  if (GroupStep::PutBackIfEarly(*this, item)) return;
  PickJudge::Reject(item);
  if (item) PickWrong.Raise();
  OnPickWrong();
}

void HandlePickStep::OnPickWrong() {
  if (_isShake) _judge.ShakeSilently(Object());
}
