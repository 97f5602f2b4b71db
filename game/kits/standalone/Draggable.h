#pragma once
#include "game/kits/common/ToolDrag.h"

namespace StepSystem {

// The draggable of levels that run themselves: no pause lets it go, and the interface doesn't cover it. What
// was taken last lies on top of all others.
class Draggable : public ToolDrag {
 public:
  // The order that the next pick gets. A new level begins at 100 again.
  static inline int GlobalOrder = 100;

  void ReturnToStartPosition();
  void OnTimeout() override;

  void OnWake() override;
  void OnColliderDown() override;
  void OnColliderUp() override;

 protected:
  Ref<CountedStep> CurrentStep() const override;

  bool _order = true;            // a pick lifts it above everything taken before
  bool _isResetPosition = true;  // a drop sends it back

  BOOST_DESCRIBE_CLASS(Draggable, (ToolDrag), (ReturnToStartPosition), (_order, _isResetPosition), ())
};

}  // namespace StepSystem
