#pragma once
#include "engine/scene/Describe.h"

// Where a panel stands: on the interface's own canvas of 1080 by 1920 units, or inside the level at 96 units
// to a world unit. Everything below the object belongs to it.
enum class ECanvas { Interface, Level };
BOOST_DESCRIBE_ENUM(ECanvas, Interface, Level)

class Canvas : public Component {
 public:
  ECanvas Kind() const { return _kind; }
  // Among canvases: a higher one lies on top of all that a lower one holds.
  int Order() const { return _order; }
  void SetOrder(int order) { _order = order; }

 private:
  ECanvas _kind = ECanvas::Interface;
  int _order = 0;

  BOOST_DESCRIBE_CLASS(Canvas, (Component), (SetOrder), (), (_kind, _order))
};
