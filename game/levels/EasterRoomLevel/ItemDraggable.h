#pragma once
#include "engine/motion/Tween.h"
#include "engine/touch/Pointer.h"
#include "game/kits/lifting/DragAnimation.h"
#include "game/kits/sorting/SortingDrag.h"

namespace Tovari::EasterCleanLevel {

// Things and cleaning tools alike: silent, and left where they are dropped.
class ItemDraggable : public AnimatedSortingDrag<DragAnimation> {
  BOOST_DESCRIBE_CLASS(ItemDraggable, (AnimatedSortingDrag<DragAnimation>), (), (), ())
};

}  // namespace Tovari::EasterCleanLevel
