#pragma once
#include <optional>

#include "engine/scene/Describe.h"

// Where a panel stands: on the interface's own canvas of 1080 by 1920 units, or inside the level at 96 units
// to a world unit. Everything below the object belongs to it.
enum class ECanvas { Interface, Level };
BOOST_DESCRIBE_ENUM(ECanvas, Interface, Level)

// A canvas is drawn as one, between the level's pictures or the interface's other canvases. One inside
// another stays in its place there until it gets an order of its own; then it stands among all.
class Canvas : public Component {
 public:
  static constexpr float kUnits = 96;  // of a level's canvas, to a world unit

  ECanvas Kind() const { return _kind; }
  void SetKind(ECanvas kind);
  int Order() const { return _order.value_or(0); }
  void SetOrder(int order);
  bool HasOrder() const { return _order.has_value(); }

 private:
  ECanvas _kind = ECanvas::Interface;
  std::optional<int> _order;

  BOOST_DESCRIBE_CLASS(Canvas, (Component), (SetOrder), (), (_kind, _order))
};
