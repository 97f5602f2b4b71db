#pragma once
#include "game/kits/common/SortingLift.h"
#include "game/kits/condition/Draggable.h"

// Stands beside a draggable and lifts it above the others while it is held, also to the eye: it grows, and
// its shadow goes. All comes back with the release, or when it has glided home.
class DraggableExtend : public Component {
 public:
  static constexpr int ORDER = 50;

  void ResetSortingOrder();
  void ForceSortingOrder(int orderParent, int orderChild);

  void OnWake() override;
  void OnEnabled() override;
  void OnDisabled() override;
  void OnFrame() override;

 private:
  void OnBeginDragCallback();
  void OnEndDragCallback();
  void OnReturnToStartPositionCallback();

  bool _sortingOrder = true;
  bool _isForceOrder = false;
  int _forceOrder = 0;
  bool _includeChildren = false;
  bool _isScale = false;
  float _scaleFactor = 1.1f;
  Ref<SceneObject> _shadowObject;
  Ref<Vessar::Draggable> _draggable;
  bool _isLifted = false;
  SortingLift _own;
  SortingLift _children;
  Vec3 _defaultScale;
  Tween _scaleTween;

  BOOST_DESCRIBE_CLASS(DraggableExtend, (Component), (ResetSortingOrder, ForceSortingOrder), (),
                       (_sortingOrder, _isForceOrder, _forceOrder, _includeChildren, _isScale, _scaleFactor,
                        _shadowObject))
};

namespace LevelVacuumSuction {

// The one that was picked last lies on top, and none leaves the area between two markers.
class Draggable : public Vessar::Draggable {
 public:
  // The front-most order so far; every level begins anew.
  static inline int GlobalOrder = 10;

  Draggable& SetSortingOrder(int order);
  Draggable& SetOrder(bool order);
  Draggable& ResetDefaultOrder();
  Draggable& SetScale(bool isScale);

  void OnWake() override;
  void OnFrame() override;
  void OnColliderDown() override;
  void OnColliderUp() override;

 private:
  bool _order = true;
  Ref<SceneObject> _limitTopLeft;
  Ref<SceneObject> _limitBotRight;
  int _defaultOrder = 0;

  BOOST_DESCRIBE_CLASS(Draggable, (Vessar::Draggable),
                       (SetSortingOrder, SetOrder, ResetDefaultOrder, SetScale), (),
                       (_order, _limitTopLeft, _limitBotRight))
};

}  // namespace LevelVacuumSuction
