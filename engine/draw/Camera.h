#pragma once
#include "engine/scene/Describe.h"

// The screen, counted from the lower left, in the pixels of a usual phone: 1080 wide and 1920 high, or more
// on the side where the device has more to show. Lengths on the screen so mean the same on every device.
namespace Screen {

constexpr Vec2 kUsual{1080, 1920};
constexpr Vec2 kMost{1440, 2520};  // the width at 3:4 and the height at 9:21

Vec2 Size();
float Aspect();  // height over width
// Takes the device's shape; its own pixels, whatever their number.
void SetSize(Vec2 size);
// The part of a window of these pixels that is the screen. Beyond 3:4 and 9:21 the rest are bars.
Bounds Within(Vec2 window);

}  // namespace Screen

// An orthographic eye. Two of them matter: the level's, which levels move, and the interface's, which shows a
// canvas of 1080 by 1920 units, fitted whole into any screen, over everything else.
class Camera : public Component {
 public:
  static Camera& Level();
  static Camera& Ui();

  // Half the height that a 9:16 screen shows, in world units: the same number on every screen. Other shapes
  // show more around that frame, never less.
  float Size() const { return _size; }
  void SetSize(float size) { _size = size; }
  // Of the screen as it is now, in world units.
  float HalfHeight() const { return _size * Screen::Size().y / Screen::kUsual.y; }

  // What every screen shows: whatever the finger must reach belongs in here.
  Bounds Frame() const { return Showing(Screen::kUsual); }
  // What the screen shows now.
  Bounds Visible() const { return Showing(Screen::Size()); }
  // What any screen may show: a cover fills this, and what lies beyond is out of sight.
  Bounds MostVisible() const { return Showing(Screen::kMost); }

  Vec3 ToWorld(Vec2 pixel) const;  // at depth 0
  Vec2 ToScreen(Vec3 worldPoint) const;
  // (0, 0) is the lower left of the 9:16 frame, (1, 1) its upper right; values beyond lie off the screen.
  Vec3 ViewToWorld(Vec2 share) const;

 private:
  float UnitsPerPixel() const { return 2 * _size / Screen::kUsual.y; }
  Bounds Showing(Vec2 pixels) const;

  float _size = 5;

  BOOST_DESCRIBE_CLASS(Camera, (Component), (SetSize), (), (_size))
};
