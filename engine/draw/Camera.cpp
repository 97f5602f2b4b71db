#include "engine/draw/Camera.h"

#include "engine/scene/World.h"

CONTENT_TYPE(Camera);

namespace Screen {
namespace {

constexpr Vec2 kUsual{1080, 1920};
Vec2 size = kUsual;

}  // namespace

Vec2 Size() { return size; }
float Aspect() { return size.y / size.x; }

void SetSize(Vec2 pixels) {
  if (pixels.x <= 0 || pixels.y <= 0) return;
  size = pixels / std::min(pixels.x / kUsual.x, pixels.y / kUsual.y);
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
  camera._fits = true;
  return camera;
}

Vec3 Camera::ToWorld(Vec2 pixel) const {
  Vec2 fromMiddle = (pixel - Screen::Size() / 2) * (2 * Size() / Screen::Size().y);
  return Position().XY() + Turned(fromMiddle, Object().Angle());
}

Vec2 Camera::ToScreen(Vec3 worldPoint) const {
  Vec2 fromMiddle = Turned(worldPoint.XY() - Position().XY(), -Object().Angle());
  return fromMiddle * (Screen::Size().y / (2 * Size())) + Screen::Size() / 2;
}

Vec3 Camera::ViewToWorld(Vec2 share) const {
  return ToWorld({share.x * Screen::Size().x, share.y * Screen::Size().y});
}

Bounds Camera::Visible() const {
  Bounds visible;
  for (Vec2 corner : {Vec2(0, 0), Vec2(1, 0), Vec2(0, 1), Vec2(1, 1)}) {
    Vec2 point = ViewToWorld(corner).XY();
    if (corner == Vec2()) visible = {point, point};
    visible.min = {std::min(visible.min.x, point.x), std::min(visible.min.y, point.y)};
    visible.max = {std::max(visible.max.x, point.x), std::max(visible.max.y, point.y)};
  }
  return visible;
}
