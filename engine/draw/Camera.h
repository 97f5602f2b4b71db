#pragma once
#include "engine/scene/Describe.h"

// The screen, counted from the lower left, in the pixels of a usual phone: 1080 wide and 1920 high, or more
// on the side where the device has more to show. Lengths on the screen so mean the same on every device.
namespace Screen {

Vec2 Size();
float Aspect();  // height over width
// Takes the device's shape; its own pixels, whatever their number.
void SetSize(Vec2 size);

}  // namespace Screen

// An orthographic eye. Two of them matter: the level's, which levels move, and the interface's, which shows a
// canvas of 1080 by 1920 units, fitted whole into any screen, over everything else.
class Camera : public Component {
 public:
  static Camera& Level();
  static Camera& Ui();

  // Half the visible height in world units.
  float Size() const { return _fits ? Screen::Size().y / 2 : _size; }
  void SetSize(float size) { _size = size; }

  Vec3 ToWorld(Vec2 pixel) const;  // at depth 0
  Vec2 ToScreen(Vec3 worldPoint) const;
  // (0, 0) is the lower left of the screen, (1, 1) the upper right; values beyond lie off the screen.
  Vec3 ViewToWorld(Vec2 share) const;
  Bounds Visible() const;

 private:
  float _size = 5;
  bool _fits = false;  // the interface's: a unit is a pixel

  BOOST_DESCRIBE_CLASS(Camera, (Component), (SetSize), (), (_size, _fits))
};
