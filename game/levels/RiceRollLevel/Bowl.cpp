/*
 * Moves an ingredient bowl on and off the table and keeps its portion ready to be taken. The
 * portion is unlocked only when the bowl has arrived, and locked again as soon as it leaves. A
 * bowl marked _isException also follows its sub-step: the next item in the bowl is hidden while a
 * portion is out and shown when the portion is back. The setters return the bowl, so calls can be
 * chained.
 */
#include "game/levels/RiceRollLevel/Bowl.h"

#include "engine/base/Log.h"
#include "engine/base/Random.h"

namespace LevelKimbap {

CONTENT_TYPE(Bowl);

void Bowl::OnFirstFrame() {
  if (!_draggable) return;
  _initRotation = _draggable->Object().LocalAngles();
  // Other bowls stop here, so _subStep has to be set only for the exceptional ones.
  if (!_isException) return;
  _draggable->OnBeginDrag.Add(this, &Bowl::OnBeginDrag);
  _draggable->OnCompleteMoveStartPosition.Add(this, &Bowl::OnCompleteMoveStartPos);
  _subStep->OnInterac.Add(this, &Bowl::OnInterac);
}

void Bowl::OnDisabled() {
  if (_draggable) _draggable->OnBeginDrag.Remove(this, &Bowl::OnBeginDrag);
}

void Bowl::OnCompleteMoveStartPos() {
  ShowNextInBowl(true);
  _draggable->SetActive(true);
}

void Bowl::OnInterac(bool value) {
  if (value) ShowNextInBowl(false);
}

void Bowl::ShowNextInBowl(bool isShown) {
  // The sub-step's index counts the points already filled. With three objects and two filled,
  // object 2 is the next; at three there is none left, and the check skips it.
  int next = _subStep->CurrentPointIndex();
  if (next < std::ssize(_objInBowl)) _objInBowl[next]->SetActive(isShown);
}

void Bowl::OnShow(const SceneObject& platePos) {
  SetActive(true);
  Callback<> onArrival(this, [this] {
    if (!_draggable) return;
    // Must wait for the arrival, because the start position is worked out from where the bowl is
    // now.
    SetStartPosition();
    _draggable->SetInteractable(true);
  });
  Slide(*this, platePos.LocalPosition(), kSlideSeconds).OnComplete(onArrival);
}

void Bowl::SetStartPosition() {
  _draggable->SetStartPosition(Position() + _negativeValue);
  Log::Info("Set Start Pos ");
}

void Bowl::OnShowBowlRice(const SceneObject& platePos, Ref<HandlePickStepItem> handlePickStepItem) {
  SetActive(true);
  handlePickStepItem->SetInteractable(false);
  Slide(*this, platePos.LocalPosition(), kSlideSeconds)
      .OnComplete({&*handlePickStepItem, &HandlePickStepItem::ResetStartPosition});
}

// The tween is returned so that a caller can wait for it; the bowl switches itself off at its end.
Tween Bowl::OnHide(const SceneObject& endPlatePos) {
  if (_draggable) _draggable->SetInteractable(false);
  Callback<> onGone(this, [this] { SetActive(false); });
  return SlideX(*this, endPlatePos.LocalPosition().x, kSlideSeconds).OnComplete(onGone);
}

Bowl& Bowl::RegisterOnEndDrag(Callback<> onEndDrag) {
  if (_draggable) _draggable->OnEndDrag.Add(std::move(onEndDrag));
  return *this;
}

Bowl& Bowl::UnRegisterOnEndDrag(const Callback<>& onEndDrag) {
  if (_draggable) _draggable->OnEndDrag.Remove(onEndDrag);
  return *this;
}

Bowl& Bowl::SetActive(bool isActive) {
  Object().SetActive(isActive);
  return *this;
}

Bowl& Bowl::SetLocalPosition(Vec3 position) {
  Object().SetLocalPosition(position);
  return *this;
}

Bowl& Bowl::SetToppingSprite(Image sprite) {
  _toppingSpriteRenderer->SetImage(sprite);
  return *this;
}

Bowl& Bowl::SetToppingInBowlSprite(Image sprite) {
  _toppingInBowlSpriteRenderer->SetImage(sprite);
  return *this;
}

// Flips exactly one axis on each call, each about half the time. The flip is relative to the
// present state, so repeated calls can lead to any of the four orientations.
void Bowl::RandomFlipTopping() {
  Picture& topping = *_toppingInBowlSpriteRenderer;
  if (Random::Range(0.0f, 1.0f) > 0.5f) {
    topping.SetFlipX(!topping.FlipX());
  } else {
    topping.SetFlipY(!topping.FlipY());
  }
}

}  // namespace LevelKimbap
