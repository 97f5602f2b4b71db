/*
 * Sizes pictures, either by scaling the object to the camera's view or by setting a size in the
 * image's proportions.
 */
#include "game/framework/SpriteRendererExtension.h"

namespace Framework {

// Each axis is scaled by itself, so proportions may change: a view 20 wide and a picture 5 wide
// give 4. The picture's size must not be 0.
void SpriteRendererExtension::FitCamera(Picture& sr, const Camera& camera) {
  Vec2 view = camera.Visible().Size();
  Vec2 size = sr.Size();
  sr.Object().SetScale({view.x / size.x, view.y / size.y, 1});
}

// The aspect is height per width: at 0.5, a width of 200 gives a height of 100.
void ImageExtension::SetSizeByWidth(Picture& img, float width) {
  if (img.Image()) img.SetSize({width, width * img.Image().Aspect()});
}

// Divides where the other multiplies: at an aspect of 0.5, a height of 100 gives a width of 200.
void ImageExtension::SetSizeByHeight(Picture& img, float height) {
  if (img.Image()) img.SetSize({height / img.Image().Aspect(), height});
}

}  // namespace Framework
