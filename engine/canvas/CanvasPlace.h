#pragma once
#include "engine/scene/Describe.h"

// Keeps its object at an edge or corner of what it stands on: the picture of its parent, or else the whole
// screen, whatever its shape.
class CanvasPlace : public Component {
 public:
  // From the middle to the edge or corner that the place counts from: (-1, 1) is the upper left.
  void SetFrom(Vec2 from) { _from = from; }
  // Makes its picture as large as what it stands on, less some room above, right, below and left.
  void SetFull(std::array<float, 4> inset);
  // Moves the object along with its edge. What the game has moved it meanwhile is kept.
  void Update();

 private:
  Bounds Around() const;

  Vec2 _from;
  bool _isFull = false;
  std::array<float, 4> _inset{};
  Vec2 _edge;  // where it was last

  BOOST_DESCRIBE_CLASS(CanvasPlace, (Component), (), (), (_from, _isFull, _inset, _edge))
};
