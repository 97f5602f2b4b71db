#pragma once
#include "engine/draw/Shapes.h"
#include "engine/motion/Tween.h"
#include "engine/touch/Collider.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/Grip.h"

// What makes this level's props answer the finger. None of it knows of steps or turns: those switch the
// handlers on and off.
namespace Cooking::BanhXeo {

// Follows the finger, and glides back to where it stood when it was last enabled. The glide has begun when
// `DragEnd` is told: whoever accepts the drop disables the handler, which ends the glide.
class DragHandler : public Component {
 public:
  Event<> DragBegin;
  Event<> DragEnd;
  Event<> OnReturnToStartPosition;

  bool IsDragging() const { return _grip.isHeld; }
  bool IsReturnToStartPos() const { return _isReturnWhenDrop; }
  // Tells `DragEnd`, held or not, and is home at once: for a wrong pick, and for the pause.
  void OnTimeout();
  // Also while it is disabled.
  void ReturnToStartPosition(Callback<> onComplete = {});

  void OnEnabled() override;
  void OnDisabled() override;
  void OnColliderDown() override;
  void OnColliderUp() override;
  void OnFrame() override;

 private:
  bool _isReturnWhenDrop = true;
  bool _center = false;  // its middle lies under the finger, wherever it was taken
  bool _playDragSound = true;
  Grip _grip;
  Vec2 _startPosition;
  Tween _moveTween;

  BOOST_DESCRIBE_CLASS(DragHandler, (Component), (DragBegin, DragEnd, OnReturnToStartPosition), (),
                       (_isReturnWhenDrop, _center, _playDragSound))
};

// Tells when the finger presses, and when it lets go.
class HoldHandler : public Component {
 public:
  Event<> StartHold;
  Event<> StopHold;

  bool IsHolding() const { return _isHolding; }

  void OnEnabled() override;
  void OnDisabled() override;
  void OnColliderDown() override;
  void OnColliderUp() override;

 private:
  Ref<SceneObject> _mark;  // shown while a press is wanted
  bool _isHolding = false;

  BOOST_DESCRIBE_CLASS(HoldHandler, (Component), (StartHold, StopHold), (), (_mark))
};

class SortingHandler : public Component {
 public:
  void SetSortingLayer(int sortingOrder) { _sortingGroup->SetOrder(sortingOrder); }

 private:
  Ref<DrawGroup> _sortingGroup = ".";

  BOOST_DESCRIBE_CLASS(SortingHandler, (Component), (), (), (_sortingGroup))
};

// An ingredient of the batter.
class LevelItem : public Component {
 public:
  Ref<DragHandler> Draggable = ".";
  Ref<BanhXeo::HoldHandler> HoldHandler = ".";
  Ref<BanhXeo::SortingHandler> SortingHandler = ".";

  BOOST_DESCRIBE_CLASS(LevelItem, (Component), (Draggable, HoldHandler, SortingHandler), (), ())
};

// What is carried about in the cutting and the cooking. With a sorting group it lies over the rest meanwhile.
class CarriedProp : public Component {
 public:
  Event<> Dropped;
  Ref<DragHandler> Draggable = ".";

  void OnFirstFrame() override;

 protected:
  virtual void OnDragBegin() {}
  virtual void OnDragEnd() {}  // before `Dropped`

  Ref<DrawGroup> _sortingGroup;

 private:
  void SetLifted(bool isLifted);

  bool _isLifted = false;

  BOOST_DESCRIBE_CLASS(CarriedProp, (Component), (Dropped, Draggable), (_sortingGroup), ())
};

inline constexpr float kTravelSpeed = 5;  // of knives and ingredients on their own way
// At so many units a second, in place of whatever moves it now.
inline Tween Travel(SceneObject& object, Vec3 to, float speed) {
  return Move(object, to, speed).AtSpeed().Replace();
}
// One frame of a turn towards the angle; true once it is there.
bool TiltTowards(SceneObject& object, float angle, float degreesASecond);
// Keeps a sound going from frame to frame, or stops it.
void SoundWhile(bool isOn, ESound sound);
inline void PlaySound(ESound sound) { AudioManager::Instance().PlaySound(sound); }

}  // namespace Cooking::BanhXeo
