#pragma once
#include "engine/draw/Picture.h"
#include "game/kits/common/Grip.h"

// What every prop of a level can do, whatever its kind.
class AnyLevelObject : public Component {
 public:
  virtual void SetActive(bool isActive) { Object().SetActive(isActive); }
  // Props that can be touched switch their input here.
  virtual void SetInteractable(bool /*canInteractable*/) {}

  BOOST_DESCRIBE_CLASS(AnyLevelObject, (Component), (SetActive, SetInteractable), (), ())
};

// A prop of one of the kinds that its level step tells apart.
template <class T>
class LevelObject : public AnyLevelObject {
 public:
  T Type{};

  BOOST_DESCRIBE_CLASS(LevelObject, (AnyLevelObject), (Type), (), ())
};

enum class MoveDirection { Left, Right, Up, Down };
BOOST_DESCRIBE_ENUM(MoveDirection, Left, Right, Up, Down)

// Props can't be touched on their way.
namespace LevelObjectAnimationHelper {

// From `backValue` away to where it stands, in this direction. It swings a little too far.
void PlayFlyInAnimation(AnyLevelObject& levelObject, MoveDirection moveDirection, float backValue,
                        float time);
// By this way, and hidden there.
void PlayFlyOutAnimation(AnyLevelObject& levelObject, MoveDirection moveDirection, float moveTarget,
                         float time);
// Its own picture, unless another one is given.
void FadeAway(AnyLevelObject& levelObject, Ref<Picture> spriteRenderer, float time);

}  // namespace LevelObjectAnimationHelper

namespace LevelUtilities {

// Drags a prop along in physics steps. Dropped, it jumps back to where it was picked.
class Draggable : public Component {
 public:
  Event<> OnPickUp;
  Event<> OnDragging;
  Event<> OnDrop;

  bool IsDragging() const { return _grip.isHeld; }
  void SetReturnToOldPosition(bool value) { _returnToOldPosition = value; }
  // Also ends a drag, silently: the prop stays where it is.
  void SetInteractable(bool value);
  Vec3 GetPickupPosition() const { return _oldPosition; }

  void OnFirstFrame() override { _oldPosition = Position(); }
  void OnDisabled() override { _grip.LetGo(); }
  void OnPhysicsStep() override;
  void OnColliderDown() override;
  void OnColliderUp() override;

 private:
  bool _returnToOldPosition = true;
  bool _isActive = false;
  Vec2 _pickOffset;
  Vec3 _oldPosition;
  Grip _grip;

  BOOST_DESCRIBE_CLASS(Draggable, (Component),
                       (OnPickUp, OnDragging, OnDrop, SetReturnToOldPosition, SetInteractable), (),
                       (_returnToOldPosition, _isActive, _pickOffset))
};

}  // namespace LevelUtilities

// Tells each press on its collider.
class ObjectClickHandler : public Component {
 public:
  Event<> OnClick;
  void SetInteractable(bool canInteractable);
  void OnColliderDown() override { OnClick.Raise(); }

  BOOST_DESCRIBE_CLASS(ObjectClickHandler, (Component), (OnClick, SetInteractable), (), ())
};

namespace Common {

class Button2D : public Component {
 public:
  Event<> OnPick;
  void SetEnable(bool value);
  void OnColliderDown() override { OnPick.Raise(); }

  BOOST_DESCRIBE_CLASS(Button2D, (Component), (OnPick, SetEnable), (), ())
};

}  // namespace Common

namespace Utilities {

// The world's point in the upper right corner of the screen, and in the lower left one.
Vec2 GetMaxXAndMaxY();
Vec2 GetMinXAndMinY();
// Hides the items, and lets the first `index` of them grow one after another.
Task CRAppearAnim(Component& self, std::vector<Ref<SceneObject>> items, int index, float timeBetweenEachItem,
                  float scaleDuration, Callback<> onComplete = {});

}  // namespace Utilities

namespace AnimUtils {

// In place of whatever moves it now. `isFrom` turns the way round: it ends where it is.
void MoveX(SceneObject& transform, float to, float duration, bool isFrom = false,
           Callback<> onCompleted = {});

}  // namespace AnimUtils
