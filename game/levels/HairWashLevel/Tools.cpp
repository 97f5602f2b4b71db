/*
 * Gives four hair tools their own behaviour on top of the shared collider drag: the comb leans and
 * sheds dirt, the dryer reports when it touches nothing, the towel stains, and the tweezers spread
 * or close around what they hold. The comb's collider check replaces the shared one with its own
 * overlap test, while the dryer's runs the shared one first and then reads the results. The other
 * tools add nothing here.
 */
#include "game/levels/HairWashLevel/Tools.h"

#include "game/kits/common/PerFrame.h"

namespace Tovari::HeadWashingLevel {

CONTENT_TYPE(Bow);
CONTENT_TYPE(Brush);
CONTENT_TYPE(HairCurling);
CONTENT_TYPE(HairPin);
CONTENT_TYPE(Shampoo);
CONTENT_TYPE(Shower);
CONTENT_TYPE(Comb);
CONTENT_TYPE(HairDryer);
CONTENT_TYPE(Towel);
CONTENT_TYPE(Tweezers);

void Comb::OnColliderDown() {
  if (!canHoverUIOnBeginDrag && IsPointerOverUIObject()) return;
  DragAndDropByCollider::OnColliderDown();
  Turn(*this, 30, 0.2f).Local().Replace();
}

void Comb::OnColliderUp() {
  if (!canHoverUIOnEndDrag && IsPointerOverUIObject()) return;
  DragAndDropByCollider::OnColliderUp();
  Turn(*this, -30, 0.2f).Local().Replace();
  ShowDirt(false);  // nothing looks at the hair any more
}

void Comb::CheckCollider() {
  if (!detectCollider2D) return;
  results = detectCollider2D->Overlaps(contactFilter);
  ShowDirt(!results.empty());
}

void Comb::ShowDirt(bool isFalling) {
  // The exchange stores the new state and yields the old one, so the effect is switched on a
  // change and not restarted by repeated checks.
  if (std::exchange(_isFXPlay, isFalling) == isFalling) return;
  isFalling ? _fxDirty->Play() : _fxDirty->Stop();
}

void HairDryer::CheckCollider() {
  DragAndDropByCollider::CheckCollider();
  if (results.empty()) _onNotDry();
}

void Towel::OnDrag() {
  DragAndDropByCollider::OnDrag();
  if (_scratchCardManager->WasScratched())
    _sprDirty->SetAlpha(std::min(_sprDirty->Alpha() + PerFrame(_dirtyInscrease), 1.0f));
}

Ref<SceneObject> Tweezers::GetCurrentDirty() const {
  for (SceneObject* piece : _tfHolder->Children()) {
    if (piece->IsActive()) return *piece;
  }
  return {};
}

void Tweezers::RemoveCurrentDirty() {
  if (Ref<SceneObject> piece = GetCurrentDirty()) piece->SetActive(false);
}

void Tweezers::Spread(float angle) {
  // Old tweens go first, or a closing could fight an opening that still runs.
  KillTweens(*_tfBack);
  KillTweens(*_tfFront);
  Turn(*_tfBack, angle, 0.1f).Local();
  Turn(*_tfFront, -angle, 0.1f).Local();
}

}  // namespace Tovari::HeadWashingLevel
