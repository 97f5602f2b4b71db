#pragma once
#include "engine/scene/Describe.h"

// The screen in pixels, counted from the lower left.
namespace Screen {

Vec2 Size();
float Aspect();  // height over width
void SetSize(Vec2 size);

}  // namespace Screen

// An orthographic eye. Two of them matter: the level's, which levels move, and the interface's, which shows a
// canvas of 1080 by 1920 units fitted whole into any screen, over everything else.
class Camera : public Component {
 public:
  static Camera& Level();
  static Camera& Ui();

  // Half the visible height in world units.
  float Size() const { return _size; }
  void SetSize(float size) { _size = size; }

  Vec3 ToWorld(Vec2 pixel) const;  // at depth 0
  Vec2 ToScreen(Vec3 worldPoint) const;
  // (0, 0) is the lower left of the screen, (1, 1) the upper right; values beyond lie off the screen.
  Vec3 ViewToWorld(Vec2 share) const;
  Bounds Visible() const;

 private:
  float _size = 5;

  BOOST_DESCRIBE_CLASS(Camera, (Component), (SetSize), (), (_size))
};
