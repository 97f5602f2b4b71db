#pragma once
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/sorting/ItemDraggable.h"

// One thing that belongs on one of several points. Dropped near a free one it snaps there, for good, and
// counts for the step that runs: the things may be sorted in any order.
class Level1V3 : public Vessar::ConditionStep {
 public:
  Event<> OnDone;

  // A small hop to the side; it can be taken afterwards.
  void RandomPosition();
  void OnEndDrag();

  void OnWake() override;

 private:
  void Place(SceneObject& point);

  Ref<Picture> image = ".";
  int _targetSortingOrder = 4;
  float distance = 0;
  std::vector<Ref<SceneObject>> correctPoints;
  Ref<LevelMedicineSort::ItemDraggable> draggable = ".";
  Tween tween;

  BOOST_DESCRIBE_CLASS(Level1V3, (Vessar::ConditionStep), (OnDone, RandomPosition), (),
                       (image, _targetSortingOrder, distance, correctPoints, draggable))
};
