#include "game/kits/sorting/Level1V3.h"

#include "engine/base/Random.h"
#include "engine/scene/World.h"
#include "game/kits/condition/StepConditionDetector.h"

CONTENT_TYPE(Level1V3);

void Level1V3::OnWake() { draggable->OnEndDrag.Add(this, &Level1V3::OnEndDrag); }

void Level1V3::OnEndDrag() {
  tween.Kill();
  bool isAnyFree = false;
  for (const auto& point : correctPoints) {
    if (!point || !point->IsLiving()) continue;
    isAnyFree = true;
    if (FlatDistance(draggable->Position(), point->Position()) <= distance) return Place(*point);
  }
  if (isAnyFree)
    tween = Turn(*draggable, static_cast<float>(Random::Range(-10, 10)), 0.1f).Ease(EEase::Linear);
}

void Level1V3::Place(SceneObject& point) {
  Run(CountForRunningStep());
  Vec3 place = point.Position();
  World::Destroy(point);
  tween = Turn(*draggable, 0, 0.2f).Ease(EEase::Linear);
  draggable->SetPosition(place);
  OnDone.Raise();
  image->SetOrder(_targetSortingOrder);
  draggable->Disable();
}

Task Level1V3::CountForRunningStep() {
  auto isCounting = [] {
    return Current && Current->StepState() == ::StepState::Playing && !Current->IsStepCompleted() &&
           !Current->IsEnding();
  };
  if (!isCounting()) co_await Until(isCounting);
  Vessar::StepConditionDetector::CountAction.Raise();
}

void Level1V3::RandomPosition() {
  draggable->SetInteractable(false);
  Vec3 hop(Random::Range(-0.3f, 0.3f), Random::Range(-0.3f, 0.3f));
  Move(*draggable, draggable->Position() + hop, 0.3f).OnComplete({this, [this] {
                                                                    draggable->SetInteractable(true);
                                                                  }});
}
