#include "engine/base/Random.h"
#include "engine/draw/Picture.h"
#include "game/kits/aids/ProgressBar.h"
#include "game/kits/common/HeldScale.h"

namespace LevelMatcha {
CONTENT_TYPE(ProgressBar);
}

// How a dragged picture feels: it comes to the front, straight and bigger, and falls back a little askew. Its
// template binds both operations to a drag.
class DragAnimation : public Component {
 public:
  void OnBeginDrag() {
    if (sortingOrder) spriteRenderer->SetOrder(spriteRenderer->Order() + 10);
    if (rotate) Turn(*this, 0, 0.2f);
    if (scale) GrowInHand(*this, defaultScale);
  }
  void OnEndDrag() {
    if (sortingOrder) spriteRenderer->SetOrder(defaultSortingOrder);
    if (rotate) Turn(*this, static_cast<float>(Random::Range(-10, 10)), 0.2f);
    if (scale) ShrinkBack(*this, defaultScale);
  }

  void OnWake() override {
    if (!sortingOrder) return;
    spriteRenderer = Object().Get<Picture>();
    defaultSortingOrder = spriteRenderer->Order();
    defaultScale = Object().Scale().XY();
  }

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
CONTENT_TYPE(DragAnimation);
