#pragma once
#include "engine/draw/Camera.h"
#include "engine/draw/Picture.h"

// Helpers for pictures, in levels and on panels.
namespace Framework::SpriteRendererExtension {

inline void SetAlpha(Visual& sr, float alpha) { sr.SetAlpha(alpha); }

// Scales the object so that its picture exactly covers the camera's view.
void FitCamera(Picture& sr, const Camera& camera);

}  // namespace Framework::SpriteRendererExtension

namespace Framework::ImageExtension {

using SpriteRendererExtension::SetAlpha;

// In the image's own proportions; one without an image keeps its size.
void SetSizeByWidth(Picture& img, float width);
void SetSizeByHeight(Picture& img, float height);

}  // namespace Framework::ImageExtension

using Framework::SpriteRendererExtension::SetAlpha;
