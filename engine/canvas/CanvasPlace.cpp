#include "engine/canvas/CanvasPlace.h"

#include "engine/draw/Camera.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/Picture.h"
#include "engine/scene/World.h"

CONTENT_TYPE(CanvasPlace);

namespace {

// Hidden objects keep their places too, so that they are right when they are shown.
void UpdateBelow(SceneObject& object) {
  if (Ref<CanvasPlace> place = object.Get<CanvasPlace>()) place->Update();
  for (SceneObject* child : object.Children()) UpdateBelow(*child);
}

[[maybe_unused]] const bool hasShare = [] {
  World::During(World::Phase::FirstFrames, [] {
    static Vec2 known = Screen::Size();
    if (std::exchange(known, Screen::Size()) == Screen::Size()) return;
    for (SceneObject* root : World::Roots()) UpdateBelow(*root);
  });
  return true;
}();

}  // namespace

void CanvasPlace::SetFull(std::array<float, 4> inset) {
  _isFull = true;
  _inset = inset;
}

// In the space of the parent.
Bounds CanvasPlace::Around() const {
  const SceneObject* parent = Object().Parent();
  if (Ref<Picture> picture = parent ? parent->Get<Picture>() : nullptr) return picture->Box();
  Ref<Canvas> canvas = Object().FindAbove<Canvas>();
  Bounds screen = Bounds::Around({}, Screen::Size() / (canvas ? 1 : Canvas::kUnits));
  if (!parent || !canvas) return screen;
  // The interface's canvas is the screen itself, wherever its object stands: that may be this one.
  bool isScreen = canvas->Kind() == ECanvas::Interface;
  auto inParent = [&](Vec2 corner) {
    return parent->ToLocal(isScreen ? Vec3(corner) : canvas->Object().ToWorld(corner)).XY();
  };
  return {inParent(screen.min), inParent(screen.max)};
}

void CanvasPlace::Update() {
  Bounds around = Around();
  if (_isFull) {
    around = {around.min + Vec2(_inset[3], _inset[2]), around.max - Vec2(_inset[1], _inset[0])};
    if (Ref<Picture> picture = Object().Get<Picture>()) picture->SetSize(around.Size());
  }
  Vec2 half = around.Size() / 2;
  Vec2 edge = around.Center() + Vec2(_from.x * half.x, _from.y * half.y);
  Object().SetLocalPosition(Object().LocalPosition() + Vec3(edge - _edge));
  _edge = edge;
}
