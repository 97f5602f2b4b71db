#pragma once
#include "engine/draw/Picture.h"

// How a dragged picture feels: it comes to the front, straight and bigger, and falls back a little askew. Its
// template binds both operations to a drag.
class DragAnimation : public Component {
 public:
  void OnBeginDrag();
  void OnEndDrag();

  void OnWake() override;

 private:
  bool sortingOrder = false;
  bool rotate = false;
  bool scale = false;
  Ref<Picture> spriteRenderer;
  int defaultSortingOrder = 0;
  Vec2 defaultScale{1, 1};

  BOOST_DESCRIBE_CLASS(DragAnimation, (Component), (OnBeginDrag, OnEndDrag), (),
                       (sortingOrder, rotate, scale))
};
