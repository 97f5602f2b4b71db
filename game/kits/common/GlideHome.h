#pragma once
#include "engine/motion/Tween.h"

// Lets an object that is put home at once, or to its work, be seen on its way there. Only its drawing glides:
// for code and colliders it has arrived. While the level rests nothing glides.
class GlideHome : public Component {
 public:
  // Puts it at this place of the world, or of its parent.
  static void To(SceneObject& object, Vec3 place);
  static void ToLocal(SceneObject& object, Vec3 place);
  // It has been put where it now is.
  static void From(SceneObject& object, Vec2 last);

  void OnDisabled() override;

 private:
  void Begin(Vec2 way);

  Tween _way;
  Vec2 _shift;  // of the drawing, from the object

  BOOST_DESCRIBE_CLASS(GlideHome, (Component), (), (), ())
};
