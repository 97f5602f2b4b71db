#include "engine/draw/Picture.h"
#include "engine/scene/Clock.h"

// Scrolls a tiled picture for ever: a pattern that moves behind a screen. The picture reaches a tile further
// on every side than it can be seen.
class ScrollRawImage : public Component {
 public:
  void OnWake() override {
    _imageToScroll = Object().Get<Picture>();
    _home = LocalPosition();
  }
  void OnFrame() override {
    _scrolled += Vec2(_x, _y) * Clock::DeltaTime();
    Vec2 part(std::fmod(_scrolled.x, 1.0f), std::fmod(_scrolled.y, 1.0f));
    float width = _imageToScroll->TileWidth();
    SetLocalPosition(_home - Vec3(part.x * width, part.y * width * _imageToScroll->Image().Aspect()));
  }

 private:
  float _x = 0;  // tiles a second
  float _y = 0;
  Ref<Picture> _imageToScroll;
  Vec3 _home;
  Vec2 _scrolled;

  BOOST_DESCRIBE_CLASS(ScrollRawImage, (Component), (), (), (_x, _y))
};
CONTENT_TYPE(ScrollRawImage);
