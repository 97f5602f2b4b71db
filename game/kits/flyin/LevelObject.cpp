/*
 * Moves props in and out, fades them, drags them by their colliders and lets items grow one by
 * one. The flights and the fade switch a prop's input off first, and flying in gives it back on
 * arrival. A drag runs from the press through the physics steps to the release, with the grip as
 * the one record of whether it is held.
 */
#include "game/kits/flyin/LevelObject.h"

#include "engine/draw/Camera.h"
#include "engine/motion/Tween.h"
#include "engine/touch/Collider.h"
#include "game/kits/common/GlideHome.h"

CONTENT_TYPE(AnyLevelObject);
CONTENT_TYPE(ObjectClickHandler);

namespace LevelObjectAnimationHelper {
namespace {

Vec3 WayTo(MoveDirection direction) {
  switch (direction) {
    case MoveDirection::Left:
      return {-1, 0};
    case MoveDirection::Right:
      return {1, 0};
    case MoveDirection::Up:
      return {0, 1};
    case MoveDirection::Down:
      return {0, -1};
  }
  // A value outside the enum gives no direction, so the prop would stay in place.
  return {};
}

Tween Fly(AnyLevelObject& levelObject, Vec3 from, Vec3 to, float time) {
  levelObject.SetActive(true);
  levelObject.SetInteractable(false);
  levelObject.SetPosition(from);
  return Move(levelObject, to, time).Ease(EEase::OutBack);
}

}  // namespace

void PlayFlyInAnimation(AnyLevelObject& levelObject, MoveDirection moveDirection, float backValue,
                        float time) {
  // Read before `Fly` moves the prop, and used as the landing place, so the prop must stand where
  // it belongs when this is called. To the left with a `backValue` of 3, a home at x 5 makes it
  // start at 8.
  Vec3 home = levelObject.Position();
  Fly(levelObject, home - WayTo(moveDirection) * backValue, home, time)
      .OnComplete({&levelObject, [&levelObject] { levelObject.SetInteractable(true); }});
}

void PlayFlyOutAnimation(AnyLevelObject& levelObject, MoveDirection moveDirection, float moveTarget,
                         float time) {
  Vec3 from = levelObject.Position();
  Fly(levelObject, from, from + WayTo(moveDirection) * moveTarget, time)
      .OnComplete({&levelObject, [&levelObject] { levelObject.SetActive(false); }});
}

void FadeAway(AnyLevelObject& levelObject, Ref<Picture> spriteRenderer, float time) {
  levelObject.SetInteractable(false);
  if (!spriteRenderer) spriteRenderer = levelObject.Object().Get<Picture>();
  // Without a picture nothing fades and the prop stays shown, with its input already off.
  if (!spriteRenderer) return;
  Fade(*spriteRenderer, 0, time).OnComplete({&levelObject, [&levelObject] { levelObject.SetActive(false); }});
}

}  // namespace LevelObjectAnimationHelper

namespace LevelUtilities {

CONTENT_TYPE(Draggable);

void Draggable::SetInteractable(bool value) {
  _isActive = value;
  _grip.LetGo();
}

void Draggable::OnColliderDown() {
  // A press during a drag is ignored, or it would replace the place to return to with one on the
  // way.
  if (!_isActive || IsDragging() || Pointer::IsOverUi()) return;
  _oldPosition = Position();
  _grip.TakeByMiddle(_pickOffset);
  OnPickUp.Raise();
}

void Draggable::OnPhysicsStep() {
  if (!IsDragging() || !_isActive) return;
  _grip.Follow(*this);
  OnDragging.Raise();
  // Reaching the UI counts as a release. The real one later finds nothing held and raises no
  // second `OnDrop`.
  if (Pointer::IsOverUi()) OnColliderUp();
}

void Draggable::OnColliderUp() {
  if (!_isActive || !_grip.LetGo()) return;
  OnDrop.Raise();
  // Comes after the event, so a listener can still call `SetReturnToOldPosition(false)` and keep
  // the prop where it was dropped.
  if (_returnToOldPosition) GlideHome::To(*this, _oldPosition);
}

}  // namespace LevelUtilities

void ObjectClickHandler::SetInteractable(bool canInteractable) {
  Object().Get<Collider>()->SetEnabled(canInteractable);
}

namespace Common {

CONTENT_TYPE(Button2D);

void Button2D::SetEnable(bool value) { Object().Get<Collider>()->SetEnabled(value); }

}  // namespace Common

namespace Utilities {

Vec2 GetMaxXAndMaxY() { return Camera::Level().Visible().max; }
Vec2 GetMinXAndMinY() { return Camera::Level().Visible().min; }

Task CRAppearAnim(Component& /*self*/, std::vector<Ref<SceneObject>> items, int index,
                  float timeBetweenEachItem, float scaleDuration, Callback<> onComplete) {
  for (const auto& item : items) item->SetActive(false);
  for (int i = 0; i < index; ++i) {
    // `index` can't be more than the number of items, or `at` throws. Items from `index` on stay
    // hidden.
    SceneObject& item = *items.at(i);
    item.SetActive(true);
    // Read before the scale becomes 0. The x value serves for all axes, so an item is expected to
    // be scaled evenly.
    float size = item.Scale().x;
    KillTweens(item);
    item.SetScale(0);
    Scale(item, size, scaleDuration);
    // Also waits after the last item: three items at 0.2 seconds call back after about 0.6, even
    // if the last is still growing.
    co_await Seconds(timeBetweenEachItem);
  }
  onComplete();
}

}  // namespace Utilities

namespace AnimUtils {

void MoveX(SceneObject& transform, float to, float duration, bool isFrom, Callback<> onCompleted) {
  KillTweens(transform);
  // The `::` names the tween function outside this namespace, not this function.
  Tween way = ::MoveX(transform, to, duration);
  if (isFrom) way.From();
  way.OnComplete(std::move(onCompleted));
}

}  // namespace AnimUtils
