#pragma once
#include "engine/draw/Effect.h"
#include "engine/draw/Picture.h"
#include "game/kits/sorting/Placement.h"
#include "game/kits/sorting/SortingDrag.h"

// The drop rule of flowers and leaves. Held, one lies above the others; near a free point it settles there
// with a rustle, and counts for the step that runs.
class LeafDrop : public Component {
 public:
  Event<> OnDone;

  void OnWake() override;

 protected:
  virtual int PlacedOrder() const { return _targetSortingOrder; }
  // Takes back the raise of a pick, once.
  void Lower();

  Ref<Picture> image = ".";
  float distance = 0.5f;
  int _targetSortingOrder = 0;
  bool _isTop = false;  // a pick doesn't raise it
  bool _isUp = false;   // it keeps every raise
  Placement::Points correctPoints;
  Ref<SortingDrag> draggable = ".";

 private:
  void OnBeginDrag();
  void OnEndDrag();
  void Place(SceneObject& point);

  Ref<Effect> _fxCorrect;
  Tween tween;
  bool _isRaised = false;

  BOOST_DESCRIBE_CLASS(LeafDrop, (Component), (OnDone),
                       (image, distance, _targetSortingOrder, _isTop, _isUp, correctPoints, draggable), ())
};
