/*
 * Moves the level's props and decides when some of the drags are done. The overrides add to the
 * shared drag classes: they test contacts or distance and report through a callback or onDone,
 * which the steps listen to. Props with two phases keep a flag, so the same call does different
 * work before and after the change.
 */
#include "game/levels/LipstickLevel/Props.h"

#include "engine/draw/Camera.h"
#include "engine/touch/Pointer.h"
#include "game/shell/level/LevelManager.h"

namespace Tovari::LipstickLevel {

CONTENT_TYPE(GlassCup);
CONTENT_TYPE(PickupObject);
CONTENT_TYPE(ToolScrub);
CONTENT_TYPE(Lid);
CONTENT_TYPE(Spoon);
CONTENT_TYPE(Pattern);
CONTENT_TYPE(Refrigerator);
CONTENT_TYPE(LipstickDone);
CONTENT_TYPE(WaxGlassCup);
CONTENT_TYPE(SoapBottle);
CONTENT_TYPE(CottonWool);

void GlassCup::InitPosition() { SetPosition(Camera::Level().ViewToWorld(initPosition).WithZ(0)); }

void GlassCup::StartPosition(Callback<> onComplete) { SlideTo(startPosition, std::move(onComplete)); }

void GlassCup::EndPosition(Callback<> onComplete) {
  AfterReal(delayTime, [this, onComplete] { SlideTo(endPosition, onComplete); });
}

void GlassCup::SlideTo(Vec2 share, Callback<> onComplete) {
  MoveX(*this, Camera::Level().ViewToWorld(share).x, moveTime).OnComplete(std::move(onComplete));
}

void PickupObject::CheckCollider() {
  // The first contact is sought with the pickup filter, and later ones with the drop filter. The
  // exchange returns the old flag: false leads to _onPickup, true raises onDone.
  results = _collider->Overlaps(isPickingUp ? dropContactFilter : pickupContactFilter);
  if (results.empty()) return;
  if (std::exchange(isPickingUp, true)) return onDone.Raise();
  _onPickup();
}

void ToolScrub::OnHold() {
  if (_isCleaning) return Scrub();
  DragAndDropByEventTrigger::OnHold();
  if (results.empty()) return;
  _onClean();
  _isCleaning = true;
}

void ToolScrub::Scrub() {
  mousePosition = Pointer::WorldPosition().XY();
  const float wanted = mousePosition.y + _offset.y;
  // The tool stays between the top and _maxDistance below it. With the top at 2, a finger at 4 and
  // an offset of 0, it stops at 2 and the offset becomes -2, so a finger back at 3.9 moves it to
  // 1.9.
  const float y = std::clamp(wanted, _minCleanPosition.y - _maxDistance, _minCleanPosition.y);
  SetPosition({Position().x, y});
  if (y != wanted) {
    // So it answers at once when the finger turns back.
    _offset = Vec2(_minCleanPosition.x, y) - mousePosition;
    return;
  }
  // Time is counted, not distance: a frame of 1/60 s adds 0.01 and one of 1/30 s adds 0.02, so the
  // pace doesn't hang on the frame rate.
  if (mousePosition.y != _previousPosition.y)
    _onCleanProgress(_cleanInscreaseAmount * 60 * Clock::DeltaTime());
  _previousPosition = mousePosition;
}

float Lid::CalculateCosAngleBetweenVectors(Vec2 a, Vec2 b) {
  const float lengths = std::hypot(a.x, a.y) * std::hypot(b.x, b.y);
  // A vector of no length has no angle, and the 0 avoids a division by zero.
  return lengths == 0 ? 0 : (a.x * b.x + a.y * b.y) / lengths;
}

void Lid::OnBeginDrag() {
  DragAndDropByCollider::OnBeginDrag();
  _startDragPosition = Position();
}

void Lid::OnDrag() {
  if (_isDone) return;
  constexpr Vec2 kUp{0, 1};
  const Vec2 pull = Pointer::WorldPosition().XY() + _grip.offset.XY() - _startDragPosition.XY();
  // Length times cosine is the upward share of the pull: (3, 4) has length 5 and cosine 0.8, so
  // the lid moves 4 up and nothing sideways.
  _movingVector = kUp * (std::hypot(pull.x, pull.y) * CalculateCosAngleBetweenVectors(pull, kUp));
  SetPosition(_startDragPosition.XY() + _movingVector);
  if (Position().y < _initPosition.y) SetPosition(_initPosition);
  if (Distance(Position(), _initPosition) < maxDistance) return;
  // Set before AutoMove, so that further drag calls return at once and can't start the rise a
  // second time.
  _isDone = true;
  LevelManager::Instance().BeginEnding();
  AutoMove({this, [this] { onDone.Raise(); }});
}

void Lid::AutoMove(Callback<> onCompleted) {
  MoveY(*this, _initPosition.y + 1.3f, 0.5f).AtSpeed().OnComplete(std::move(onCompleted));
}

void Spoon::ResetPosition(float duration, Callback<> callback) {
  // Not `SetCanDrag`: the permission is kept, also through a second call on the way.
  SwitchDrag(false);
  Move(*this, _wayHome.Home(), duration).Local().OnComplete({this, [this, callback] {
                                                               SwitchDrag(_wayHome.isActiveAtHome);
                                                               callback();
                                                             }});
}

void Pattern::StartAnimation() {
  goGlass->SetActive(true);
  glassAnimator->SetBool("IsPouring", true);
}

void Pattern::SetEmptyPattern(bool isEmpty) {
  goPatternEmpty->SetActive(isEmpty);
  goPatternFill->SetActive(!isEmpty);
  goPatternFull->SetActive(!isEmpty);
}

void Refrigerator::SetOpen(bool isOpen) {
  goOpen->SetActive(isOpen);
  goClose->SetActive(!isOpen);
}

void LipstickDone::OnBeginDrag() {
  DragAndDropByCollider::OnBeginDrag();
  goModel->SetActive(true);
}

void LipstickDone::OnEndDrag() {
  DragAndDropByCollider::OnEndDrag();
  goModel->SetActive(false);
}

void WaxGlassCup::StartAnimation(CookWaxState cookWaxState) {
  spoonAnimator->SetBool(cookWaxState == CookWaxState::Cooking ? "IsCooking" : "IsPuttingWax", true);
}

}  // namespace Tovari::LipstickLevel
