/*
 * Turns the press and release of a handle into tilting and pouring. SetUp links the pour to the
 * filling clip and to onDone, so it must run before the first press. A press while dragging or
 * tilting is forbidden changes nothing, and the subclasses decide what starting and stopping mean.
 */
#include "game/levels/CatFoodLevel/PourObjects.h"

namespace Tovari::FoodCatLevel {

CONTENT_TYPE(PourHandle);
CONTENT_TYPE(PourMilkObject);
CONTENT_TYPE(PourWaterObject);

constexpr float kTiltSeconds = 0.5f;

void PourHandle::SetUp(Ref<SceneObject> bottle, Ref<SceneObject> flow) {
  TiltPour::Way way;
  way.vessel = bottle;
  way.stream = flow;
  way.angle = 55;
  way.tiltSeconds = kTiltSeconds;
  way.size = {0.7f, 0.7f, 0.7f};
  way.pulseSize = {0.6f, 0.6f, 1};
  way.sound = ESound::Tanghulu_Water_Pouring;
  Pour().Set(way);
  Pour().OnPouring.Add(this, [this](bool isPouring) {
    isPouring ? _animationPlayHandler->PlayAnimation() : _animationPlayHandler->PauseAnimation();
  });
  Pour().OnUpright.Add(this, [this] { onDone.Raise(); });
}

void PourHandle::OnPointerDown() {
  if (!CanDrag() || !CanTilt()) return;
  DragAndDropByEventTrigger::OnPointerDown();
  StartPouring();
}

void PourHandle::OnPointerUp() {
  if (!CanDrag() || !CanTilt()) return;
  DragAndDropByEventTrigger::OnPointerUp();
  StopPouring();
}

void PourHandle::RemoveAllEvent() {
  DragAndDropByEventTrigger::RemoveAllEvent();
  // The finger may still be down here, and with the events gone no release would stop the pour.
  StopPouring();
}

void PourMilkObject::StartPouringSugar() {
  Pour().SetCanPour(_canPour);
  Pour().Start();
}

void PourWaterObject::StartPouringWater() {
  Pour().Start();
  _startPouringWater.Stop();
  // The picture changes when the tilt is complete, after 0.5 seconds. A release at 0.3 stops this
  // timer, or the glass would show as pouring after it was let go.
  _startPouringWater = After(kTiltSeconds, [this] { ShowPouring(true); });
}

void PourWaterObject::StopPouringWater() {
  _startPouringWater.Stop();
  ShowPouring(false);
  Pour().Stop();
}

void PourWaterObject::ShowPouring(bool isPouring) {
  _goPouring->SetActive(isPouring);
  _goNormal->SetActive(!isPouring);
}

}  // namespace Tovari::FoodCatLevel
