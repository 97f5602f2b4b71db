/*
 * Carries out the dragging that the cake level's props share, and the pouring and dish behaviour
 * built on it. A press takes the grip, each frame moves the held item within its limits, and the
 * release ends the drag before `OnRelease` lets the concrete prop decide where to go. Derived
 * classes that override `OnWake` or `OnDisabled` call the inherited one too, since the sorting
 * order and the grip depend on it.
 */
#include "game/levels/EasterCakeLevel/ItemDraggable.h"

#include "game/framework/AudioManager.h"
#include "game/framework/UIManager.h"
#include "game/kits/common/FlipFrames.h"
#include "game/kits/common/KeepBetween.h"
#include "game/kits/common/LiesOn.h"
#include "game/shell/level/HeartHandler.h"

namespace EasterMakingCakeLevel {

CONTENT_TYPE(ItemDraggable);
CONTENT_TYPE(PouringCup);
CONTENT_TYPE(Helping);

void PlayOnce(ESound sound) { AudioManager::Instance().PlaySound(sound); }

void ReportCorrect() {
  HeartHandler::Instance().Correct();
  HeartHandler::Instance().ReadyForNextStep();
}

void ReportWrong() {
  HeartHandler::Instance().Wrong();
  HeartHandler::Instance().ReadyForNextStep();
}

// ---- ItemDraggable

void ItemDraggable::SetInteractable(bool isInteractable) {
  if (collider2d) collider2d->SetEnabled(isInteractable);
  // Lets go when unlocking as well as when locking, so a call in mid-drag ends the drag.
  _grip.LetGo();
}

void ItemDraggable::Disable() {
  SetInteractable(false);
  SetEnabled(false);
}

bool ItemDraggable::IsWithin(float distance, const SceneObject& target) const {
  return WayTo(*this, target) <= distance;
}

void ItemDraggable::OnWake() {
  if (autoConnectDragAnimation) dragAnimation = Object().Get<DragAnimation>();
  // Read once: the order found here is restored at each release. An item at order 3 is drawn at 13
  // while held.
  if (_srDrag) _cachedSortingOrder = _srDrag->Order();
}

void ItemDraggable::OnColliderDown() {
  if (UIManager::Instance().IsPointerOverUIObject()) return;
  _grip.Take(Position(), GetMouseWorldPos());
  if (dragAnimation) dragAnimation->OnBeginDrag();
  OnBeginDrag.Raise();
  if (_srDrag) _srDrag->SetOrder(_cachedSortingOrder + 10);
}

void ItemDraggable::OnFrame() {
  // Over the interface the item merely waits. The grip is kept, so the drag goes on when the
  // pointer leaves it.
  if (!_grip.isHeld || UIManager::Instance().IsPointerOverUIObject()) return;
  _grip.Follow(*this, GetMouseWorldPos());
  // Must follow the move, or the item could end the frame outside its limits.
  KeepBetween(*this, limitTopLeft, limitBotRight);
}

void ItemDraggable::OnColliderUp() {
  if (_srDrag) _srDrag->SetOrder(_cachedSortingOrder);
  // Listeners of `OnEndDrag` are called before the collider is tested below, so one that locks the
  // item keeps `OnRelease` from running.
  if (_grip.isHeld) {
    if (dragAnimation) dragAnimation->OnEndDrag();
    OnEndDrag.Raise();
    _grip.LetGo();
  }
  // What was locked in the hand is already on its way elsewhere.
  if (IsInteractable()) OnRelease();
}

// ---- PouringCup

void PouringCup::OnWake() {
  ItemDraggable::OnWake();
  _goLiquid->SetActive(false);
  _srLiquid->SetAlpha(0);
  ShowFull(true);
}

void PouringCup::OnDisabled() {
  ItemDraggable::OnDisabled();
  if (_soundPour) _soundPour->Stop();
}

void PouringCup::ShowFull(bool isFull) {
  if (_srFullCup) _srFullCup->Object().SetActive(isFull);
  if (_srEmptyCup) _srEmptyCup->Object().SetActive(!isFull);
}

Task PouringCup::TiltAndPour() {
  // Comes before the move so that the drag no longer pulls at the cup, and before `Play` because
  // `OnDisabled` stops the pouring sound.
  Disable();
  co_await Move(*this, _tfAnimPos->Position(), 0.5f);
  co_await Turn(*this, _tfCachedRotation->Angle(), 0.5f).Local();
  _soundPour->Play();
  _goLiquid->SetActive(true);
  co_await Fade(*_srLiquid, 1, 0.5f);
}

Task PouringCup::TiltBack() {
  _goLiquid->SetActive(false);
  ShowFull(false);
  _soundPour->Stop();
  co_await Turn(*this, 0, 0.5f).Local();
}

// ---- Helping

void Helping::OnWake() {
  ItemDraggable::OnWake();
  ShowHeld(false);
}

void Helping::OnColliderDown() {
  ItemDraggable::OnColliderDown();
  ShowHeld(true);
}

void Helping::ShowHeld(bool isHeld) {
  _goDragging->SetActive(isHeld);
  _goOnPlace->SetActive(!isHeld);
}

void Helping::GoBack() {
  // Read before the jump home. The item itself is back in its dish at once, and only its picture
  // glides there from the old place.
  const Vec2 last = Position().XY();
  SetLocalPosition(_cachedPos);
  GlideHome::From(*_goOnPlace, last);
}

// The frames of a stream, round and round while it is shown.
class LiquidAnimation : public Component {
 public:
  void OnEnabled() override {
    // Ends an earlier loop even if the list has become empty and no new one starts.
    _loop.Kill();
    if (_spriteList.empty()) return;
    // Each frame gets 0.2 seconds: five frames make a round of one second.
    _loop = FlipFrames(*_srAnim, _spriteList, 0.2f * static_cast<float>(_spriteList.size())).Loops(-1);
  }
  void OnDisabled() override { _loop.Kill(); }

 private:
  std::vector<Image> _spriteList;
  Ref<Picture> _srAnim = ".";
  Tween _loop;

  BOOST_DESCRIBE_CLASS(LiquidAnimation, (Component), (), (), (_spriteList, _srAnim))
};
CONTENT_TYPE(LiquidAnimation);

}  // namespace EasterMakingCakeLevel
