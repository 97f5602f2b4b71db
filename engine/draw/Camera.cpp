/*
 * Converts between screen pixels and the world, and keeps the two cameras, for the level and for
 * the UI. Screen::SetSize turns real window sizes into the pixels that the conversions count in,
 * so it has to follow the window. Level and Ui make their camera on first use and again if it is
 * gone.
 */
#include "engine/draw/Camera.h"

#include "engine/scene/World.h"

CONTENT_TYPE(Camera);

namespace Screen {
namespace {

Vec2 size = kUsual;

}  // namespace

Vec2 Size() { return size; }
float Aspect() { return size.y / size.x; }

void SetSize(Vec2 pixels) {
  if (pixels.x <= 0 || pixels.y <= 0) return;
  // The tighter side becomes the usual one and the other gets longer: a window twice as wide and
  // three times as high as usual becomes 1 by 1.5 usual sizes.
  size = pixels / std::min(pixels.x / kUsual.x, pixels.y / kUsual.y);
}

Bounds Within(Vec2 window) {
  Vec2 shown(std::min(window.x, std::round(window.y * kMost.x / kUsual.y)),
             std::min(window.y, std::round(window.x * kMost.y / kUsual.x)));
  // Rounded down so that the centred area starts on a whole pixel.
  Vec2 corner(std::floor((window.x - shown.x) / 2), std::floor((window.y - shown.y) / 2));
  return {corner, corner + shown};
}

}  // namespace Screen

namespace {

Camera& KeptCamera(Ref<Camera>& kept, const char* name) {
  if (!kept) {
    SceneObject& object = World::NewObject(name);
    World::KeepAlive(object);
    object.SetPosition({0, 0, -10});
    kept = object.Add<Camera>();
  }
  return *kept;
}

}  // namespace

Camera& Camera::Level() {
  static Ref<Camera> level;
  return KeptCamera(level, "LevelCamera");
}

Camera& Camera::Ui() {
  static Ref<Camera> ui;
  Camera& camera = KeptCamera(ui, "UiCamera");
  camera._size = Screen::kUsual.y / 2;  // a unit is a pixel
  return camera;
}

Vec3 Camera::ToWorld(Vec2 pixel) const {
  Vec2 fromMiddle = (pixel - Screen::Size() / 2) * UnitsPerPixel();
  return Position().XY() + Turned(fromMiddle, Object().Angle());
}

Vec2 Camera::ToScreen(Vec3 worldPoint) const {
  Vec2 fromMiddle = Turned(worldPoint.XY() - Position().XY(), -Object().Angle());
  return fromMiddle / UnitsPerPixel() + Screen::Size() / 2;
}

Vec3 Camera::ViewToWorld(Vec2 share) const {
  auto pixel = [](float part, float frame, float screen) {
    // Shares from 0 to 1 lie in the usual frame, centred on the screen; others count by the whole
    // screen. With a frame of 1000 on a screen of 1200, 0.5 is 600 and -0.1 is -120, surely out of
    // sight.
    return part < 0 || part > 1 ? part * screen : (screen - frame) / 2 + part * frame;
  };
  return ToWorld({pixel(share.x, Screen::kUsual.x, Screen::Size().x),
                  pixel(share.y, Screen::kUsual.y, Screen::Size().y)});
}

Bounds Camera::Showing(Vec2 pixels) const {
  Vec2 right = Turned({pixels.x, 0}, Object().Angle());
  Vec2 up = Turned({0, pixels.y}, Object().Angle());
  // The upright box around the turned view: at 90 degrees width and height change places.
  Vec2 upright(std::abs(right.x) + std::abs(up.x), std::abs(right.y) + std::abs(up.y));
  return Bounds::Around(Position().XY(), upright * UnitsPerPixel());
}
