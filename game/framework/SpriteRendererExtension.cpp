#include "game/framework/SpriteRendererExtension.h"

namespace Framework {

void SpriteRendererExtension::FitCamera(Picture& sr, const Camera& camera) {
  float viewHeight = 2 * camera.Size();
  float viewWidth = viewHeight / Screen::Aspect();
  Vec2 size = sr.Size();
  sr.Object().SetScale({viewWidth / size.x, viewHeight / size.y, 1});
}

void ImageExtension::SetSizeByWidth(Picture& img, float width) {
  if (img.Image()) img.SetSize({width, width * img.Image().Aspect()});
}

void ImageExtension::SetSizeByHeight(Picture& img, float height) {
  if (img.Image()) img.SetSize({height / img.Image().Aspect(), height});
}

}  // namespace Framework
