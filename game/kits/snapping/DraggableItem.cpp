/*
 * Moves an object with the pointer between a press and a release. A press takes the grip, each
 * frame the grip follows the pointer, and a release tells the listeners before letting go. A rest
 * of the level ends a drag the same way, while disabling or `SetInteractable` ends it silently.
 * The boxed kind corrects its position after each move, and the tweezer adds a pinch of two arms.
 */
#include "game/kits/snapping/DraggableItem.h"

#include "engine/motion/Tween.h"
#include "game/framework/UIManager.h"
#include "game/shell/level/VibrationManager.h"

namespace Tovari::Brelmo {

CONTENT_TYPE(DraggableItem);
CONTENT_TYPE(BoxedItem);
CONTENT_TYPE(Brush);
CONTENT_TYPE(Tweezer);
CONTENT_TYPE(ClickHandler);

Vec3 DraggableItem::GetMouseWorldPos() { return Pointer::WorldPosition(); }

void DraggableItem::Disable() {
  _collider2d->SetEnabled(false);
  SetEnabled(false);
}

void DraggableItem::SetInteractable(bool value) {
  _collider2d->SetEnabled(value);
  _grip.LetGo();
}

void DraggableItem::OnRest(bool rests) {
  if (rests && IsDragging()) OnColliderUp();
}

void DraggableItem::OnEnabled() { LevelRest::OnChange.Add(this, &DraggableItem::OnRest); }

void DraggableItem::OnDisabled() {
  _grip.LetGo();
  LevelRest::OnChange.Remove(this, &DraggableItem::OnRest);
}

void DraggableItem::OnFrame() {
  if (IsDragging()) _grip.Follow(*this, GetMouseWorldPos());
}

void DraggableItem::OnColliderDown() {
  if (UIManager::Instance().IsPointerOverUIObject()) return;
  AudioManager::Instance().PlaySound(ESound::SFX_Pick_Fruit);
  _grip.Take(Position(), GetMouseWorldPos());
  // Only an offset of 0 or more is replaced: 0.3 becomes -0.1, while -0.5 stays.
  if (_grip.offset.z >= 0) _grip.offset.z = -0.1f;
  OnBeginDrag.Raise();
  // A listener that calls `EnableDrag(false)` turns off just the collider, so the grip has to be
  // dropped here. `OnEndDrag` isn't raised then.
  if (!_collider2d->IsEnabled()) _grip.LetGo();  // by a listener
}

void DraggableItem::OnColliderUp() {
  if (!IsDragging()) return;
  OnEndDrag.Raise();
  _grip.LetGo();
}

void DraggableItem::KeepInBox(const Ref<SceneObject>& topRight, const Ref<SceneObject>& botLeft) {
  Vec3 place = Position();
  // Depth isn't in the list, so z passes through unchanged.
  for (float Vec3::*axis : {&Vec3::x, &Vec3::y}) {
    // With corners at 3 and -3, a place of 3.5 becomes 3 and one of -4 becomes -3. Past the top
    // right, the other corner isn't looked at.
    if (topRight && place.*axis > topRight->Position().*axis) {
      place.*axis = topRight->Position().*axis;
    } else if (botLeft) {
      place.*axis = std::max(place.*axis, botLeft->Position().*axis);
    }
  }
  SetPosition(place);
}

void Park(DraggableItem& item, const SceneObject& place) {
  item.SetInteractable(false);
  item.SetPosition(place.Position());
}

void BoxedItem::OnFrame() {
  // The grip moves it first; the other way round, it could be drawn outside the box for a frame.
  DraggableItem::OnFrame();
  if (IsDragging()) KeepInBox(_tfLimitTopRight, _tfLimitBotLeft);
}

void Tweezer::Grab() { Pinch(ESound::lhtd_Tweezers, 7, 93.84f, 90.2f); }

void Tweezer::Release() { Pinch(ESound::lhtd_Fragment_In_Cup, 8, 91.8f, 91.8f); }

void Tweezer::Pinch(ESound sound, int backOrder, float backAngle, float frontAngle) {
  AudioManager::Instance().PlaySound(sound);
  VibrationManager::Instance().Vibrate(150, 100);
  _srBackTweezer->SetOrder(backOrder);
  // A quick `Release` after `Grab` would otherwise leave two turns pulling at the same arm.
  KillTweens(*_tfBackTweezer);
  KillTweens(*_tfFrontTweezer);
  Turn(*_tfBackTweezer, backAngle, 0.2f).Local().Ease(EEase::Linear);
  Turn(*_tfFrontTweezer, frontAngle, 0.2f).Local().Ease(EEase::Linear);
}

}  // namespace Tovari::Brelmo
