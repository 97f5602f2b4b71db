#pragma once
#include "engine/motion/Tween.h"

// Lets an object that is put home at once be seen on its way there. Only its drawing glides: for code and
// colliders it has arrived.
class GlideHome : public Component {
 public:
  // To where it now is. While the level rests nothing glides.
  static void From(SceneObject& object, Vec2 last);

  void OnDisabled() override;

 private:
  void Begin(Vec2 way);

  Tween _way;

  BOOST_DESCRIBE_CLASS(GlideHome, (Component), (), (), ())
};
