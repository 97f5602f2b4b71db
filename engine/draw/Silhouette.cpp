#include "engine/draw/Silhouette.h"

#include "engine/draw/Camera.h"
#include "engine/draw/Painter.h"

CONTENT_TYPE(OutlineShadow);
CONTENT_TYPE(Silhouette);

void DrawSilhouette(const Picture& picture, Color color, Vec2 moved, Painter& painter) {
  SceneObject::Affine place = picture.Object().WorldTransform();
  place.origin += moved;
  Painter::Style style{.tint = color, .flipX = picture.FlipX(), .flipY = picture.FlipY(), .isFlat = true};
  if (picture.Wear()) style.wear = &picture.Wear();
  painter.DrawImage(picture.Image(), place, picture.Box(), style);
}

void OutlineShadow::DrawBelow(const Picture& picture, Painter& painter) {
  constexpr Vec2 kFall{0.009f, -0.015f};  // in shares of the camera's size
  DrawSilhouette(picture, Color::Hex(0x3c2010, 0.22f * Clamp01(picture.Alpha())),
                 kFall * Camera::Level().Size(), painter);
}

// The dark one below keeps it visible on a white plate.
void Silhouette::Draw(Painter& painter) const {
  float alpha = Clamp01(_tint.a);
  Vec2 edge = Vec2(-0.004f, 0.007f) * Camera::Level().Size();
  DrawSilhouette(*this, Color::Hex(0x6b4a3a, 0.3f * alpha), edge, painter);
  DrawSilhouette(*this, _tint.WithAlpha(0.7f * alpha), {}, painter);
  // Its own colours shine through: many things are round, and only these tell which is wanted.
  DrawAt(Object().WorldTransform(), Color().WithAlpha(0.3f * alpha), painter);
}
