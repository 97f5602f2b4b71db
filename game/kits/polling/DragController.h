#pragma once
#include "game/kits/polling/PollingDrag.h"

namespace Tovari::Core {

// Dropped, it glides back to where it woke.
class DraggableItem : public PolledItem {
 public:
  void OnDrop() override { ResetPosition(); }

 protected:
  void ResetPosition();

  BOOST_DESCRIBE_CLASS(DraggableItem, (PolledItem), (), (), ())
};

// Its level switches it on.
class DragController : public PollingDragController<DraggableItem> {
  BOOST_DESCRIBE_CLASS(DragController, (PollingDragController<DraggableItem>), (), (), ())
};

}  // namespace Tovari::Core
