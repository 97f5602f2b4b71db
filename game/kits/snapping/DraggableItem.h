#pragma once
#include "engine/touch/Collider.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/Grip.h"

namespace Tovari::Brelmo {

// Follows the finger, a little in front of depth 0, and stays where it is let go. Its collider is its only
// lock. A pause lets it go if it is held.
class DraggableItem : public Component {
 public:
  Event<> OnBeginDrag;
  // Only one that was held tells this, and `IsDragging` still holds then.
  Event<> OnEndDrag;

  virtual Vec3 GetMouseWorldPos();
  // Retires it for good.
  virtual void Disable();
  // On or off, a drag ends without a word.
  virtual void SetInteractable(bool value);
  // Only the collider: a drag goes on.
  virtual void EnableDrag(bool enable) { _collider2d->SetEnabled(enable); }
  // The level begins to rest, or goes on.
  virtual void OnRest(bool rests);
  bool IsDragging() const { return _grip.isHeld; }
  static bool IsPause() { return false; }

  void OnEnabled() override;
  void OnDisabled() override;
  void OnFrame() override;
  void OnColliderDown() override;
  void OnColliderUp() override;

 protected:
  // Its depth stays. A corner that is missing holds nothing.
  void KeepInBox(const Ref<SceneObject>& topRight, const Ref<SceneObject>& botLeft);

  Ref<Collider> _collider2d = ".";
  Grip _grip;

  BOOST_DESCRIBE_CLASS(DraggableItem, (Component),
                       (OnBeginDrag, OnEndDrag, Disable, SetInteractable, EnableDrag), (_collider2d), ())
};

// It waits there, out of reach.
void Park(DraggableItem& item, const SceneObject& place);

// One that can't be dragged out of the box between two corners, which may move.
class BoxedItem : public DraggableItem {
 public:
  void OnFrame() override;

 protected:
  Ref<SceneObject> _tfLimitTopRight;
  Ref<SceneObject> _tfLimitBotLeft;

  BOOST_DESCRIBE_CLASS(BoxedItem, (DraggableItem), (), (_tfLimitTopRight, _tfLimitBotLeft), ())
};

// What scratches is a child with a collider, named as the surface's `ScratchDetect` wants it.
class Brush : public BoxedItem {
  BOOST_DESCRIBE_CLASS(Brush, (BoxedItem), (), (), ())
};

// Its arms are drawn lying and stand upright by their angle: open, both are at 91.8 degrees.
class Tweezer : public BoxedItem {
 public:
  // Closed, the back arm has the order 7; open, 8.
  void Grab();
  void Release();

 private:
  void Pinch(ESound sound, int backOrder, float backAngle, float frontAngle);

  Ref<SceneObject> _tfBackTweezer;
  Ref<SceneObject> _tfFrontTweezer;
  Ref<Picture> _srBackTweezer;

  BOOST_DESCRIBE_CLASS(Tweezer, (BoxedItem), (Grab, Release), (),
                       (_tfBackTweezer, _tfFrontTweezer, _srBackTweezer))
};

// Tells of every press on its collider.
class ClickHandler : public Component {
 public:
  void OnColliderDown() override { _onMouseDown.Raise(); }

 private:
  Event<> _onMouseDown;

  BOOST_DESCRIBE_CLASS(ClickHandler, (Component), (), (), (_onMouseDown))
};

}  // namespace Tovari::Brelmo
