#pragma once
#include "engine/draw/Picture.h"

// A picture's outline, filled with one colour and moved by a way in the world.
void DrawSilhouette(const Picture& picture, Color color, Vec2 moved, Painter& painter);

// The shadow that its object's picture casts in its own outline, to the lower right: "shadow": "outline". It
// is drawn with the picture, so it follows its order, its alpha and every other image that it gets.
class OutlineShadow : public Component {
 public:
  static void DrawBelow(const Picture& picture, Painter& painter);

  BOOST_DESCRIBE_CLASS(OutlineShadow, (Component), (), (), ())
};

// A picture shown only as a pale shape, where the thing itself is wanted: "silhouette": true.
class Silhouette : public Picture {
 public:
  void Draw(Painter& painter) const override;

  BOOST_DESCRIBE_CLASS(Silhouette, (Picture), (), (), ())
};
