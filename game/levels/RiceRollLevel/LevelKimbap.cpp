/*
 * Gives the level its start and end, and gives its steps shared helpers for sliding props and
 * judging drops. A step asks HasContact whether a dragged thing touches a target, then IsNear or
 * FreeSlotNear whether it is close enough to a place. A hidden slot counts as free, so showing it
 * is what marks it as taken. The setters of the tray and the roll return the object itself, so
 * calls can be chained.
 */
#include "game/levels/RiceRollLevel/LevelKimbap.h"

#include "engine/draw/Camera.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/LiesOn.h"
#include "game/levels/RiceRollLevel/GroupStepBase.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/LevelManager.h"

namespace LevelKimbap {

CONTENT_TYPE(Tray);
CONTENT_TYPE(KimbapRoll);
CONTENT_TYPE(LevelKimbap);

// Tweens still running on the prop are killed first, otherwise an earlier move would go on writing
// the position against this one. The caller gets the tween back to await it or to hang an
// OnComplete on it.
Tween Slide(SceneObject& prop, Vec3 to, float seconds) {
  KillTweens(prop);
  return Move(prop, to, seconds).Local();
}

Tween SlideX(SceneObject& prop, float to, float seconds) {
  KillTweens(prop);
  return MoveX(prop, to, seconds).Local();
}

bool HasContact(const Draggable& draggable) { return draggable.Detector()->CanDetected(); }

bool IsNear(const Draggable& draggable, const SceneObject& place, float distance) {
  return WayTo(draggable, place) <= distance;
}

Ref<SceneObject> FreeSlotNear(const Draggable& draggable, const Objects& slots, float distance) {
  for (const auto& slot : slots) {
    if (!slot->IsActive() && IsNear(draggable, *slot, distance)) return slot;
  }
  return {};
}

Tray& Tray::SetLocalPosition(Vec3 position) {
  Object().SetLocalPosition(position);
  return *this;
}

Tray& Tray::SetActiveCollider(bool isActive) {
  _collider->SetEnabled(isActive);
  return *this;
}

Tray& Tray::SetActive(bool isActive) {
  Object().SetActive(isActive);
  return *this;
}

KimbapRoll& KimbapRoll::SetActiveLineCutTemp(bool isActive) {
  _lineCutTemp->SetActive(isActive);
  return *this;
}

KimbapRoll& KimbapRoll::SetActiveAllLineCut(bool isActive) {
  for (const auto& line : _lineCutList) line->SetActive(isActive);
  return *this;
}

KimbapRoll& KimbapRoll::SetActiveLineCut(int index, bool isActive) {
  // With three lines, indexes 0 to 2 pass, while -1 and 3 throw before the list is touched.
  if (index < 0 || index >= std::ssize(_lineCutList))
    throw std::out_of_range("Index " + std::to_string(index) + " out of range");
  _lineCutList[index]->SetActive(isActive);
  return *this;
}

KimbapRoll& KimbapRoll::SetActive(bool isActive) {
  Object().SetActive(isActive);
  return *this;
}

void LevelKimbap::StartLevel() {
  SetDefaultCamera();
  _blingEffect->SetActive(false);
  _cuttingBoard->SetActive(true);
  GameLevel::StartLevel();
}

void LevelKimbap::SetDefaultCamera() {
  CameraController::Instance().SetPosition(0, 0);
  CameraController::Instance().SetSize(5, true);
  _bgCanvas->SetActive(true);
}

void LevelKimbap::EndLevel() {
  GameLevel::EndLevel();
  _blingEffect->SetActive(true);
  AudioManager::Instance().PlaySound(ESound::SFX_Blink);
  LevelManager::Instance().WinLevel(3);
}

void LevelKimbap::DisableAllCommonStep() {
  for (const auto& step : stepList) {
    // Steps of other kinds and empty entries both give null here and are passed over.
    if (auto* group = dynamic_cast<GroupStepBase*>(step.OrNull())) group->DisableAllPoint();
  }
}

// Shrinks what was laid out for a wider frame than the camera's. That frame is whole on every screen, so the
// screen's shape has no say.
class AutoResponsive : public Component {
 public:
  void OnWake() override {
    Vec2 frame = Camera::Level().Frame().Size();
    // A frame of 9 by 20 gives 1.7777778 * 9 / 20 = 0.8, so width and height shrink to 0.8 of what
    // they were. A frame of 3 by 4 gives 1.33 and is left alone, since nothing is ever enlarged.
    float share = standardResolution * frame.x / frame.y;
    Vec3 scale = Object().Scale();
    if (share < 1) Object().SetScale({scale.x * share, scale.y * share, 1});
  }

 private:
  float standardResolution = 1.7777778f;  // height by width

  BOOST_DESCRIBE_CLASS(AutoResponsive, (Component), (), (), (standardResolution))
};
CONTENT_TYPE(AutoResponsive);

}  // namespace LevelKimbap
