#pragma once
#include "game/kits/condition/Draggable.h"

namespace Quilmar::LevelCleanAquariumFish {

// A tool that gets into the tank only through its top. In there it lies behind the glass and between the
// walls, until it is lifted out or let go.
class CleanDraggable : public Vessar::Draggable {
 public:
  // It is in the tank.
  bool IsChangeSortingOrder() const { return _isChangeSortingOrder; }
  void SetSortingOrder(int back, int front);

  void OnWake() override;
  void OnFrame() override;
  void OnDisabled() override { _wayIn->SetActive(false); }

 private:
  void SetInTank(bool isInTank);
  void OnPicked();
  void OnReleased();
  void FaceItsWay();

  Ref<SceneObject> _limitLeft;
  Ref<SceneObject> _limitRightBottom;
  Ref<SceneObject> _wayIn;  // a mark, shown while the tool is held outside
  std::vector<Ref<Picture>> _backItems;
  std::vector<Ref<Picture>> _frontItems;
  float _limitTopY = 9;  // the band through which it enters
  float _limitBottomY = 7.2f;
  int _backSortingOrder = 2;
  int _frontSortingOrder = 4;
  bool _isDisableMainSprite = false;
  bool _isFlip = false;
  bool _isChangeSortingOrder = false;
  int _defaultSortingOrder = 0;
  float _previousX = 0;

  BOOST_DESCRIBE_CLASS(CleanDraggable, (Vessar::Draggable), (SetSortingOrder), (),
                       (_limitLeft, _limitRightBottom, _wayIn, _backItems, _frontItems, _limitTopY,
                        _limitBottomY, _backSortingOrder, _frontSortingOrder, _isDisableMainSprite, _isFlip))
};

}  // namespace Quilmar::LevelCleanAquariumFish
