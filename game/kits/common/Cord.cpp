/*
 * Redraws a sagging cable in every frame, as a quadratic curve through 21 points.
 */
#include <algorithm>

#include "engine/draw/Shapes.h"

// A cable that sags from its own place to the plug.
class Cord : public Component {
 public:
  void OnFrame() override {
    constexpr int kPieces = 20;
    Vec3 from = Position(), to = _end->Position();
    // The curve comes only halfway to this point: two ends at y 0 put it at -1, and the cable's
    // middle hangs at -0.5.
    Vec3 sag{(from.x + to.x) / 2 + 0.2f, std::min(from.y, to.y) - 1, 0};
    _line->Clear();
    for (int i = 0; i <= kPieces; ++i) {
      float t = static_cast<float>(i) / kPieces;
      _line->AddPoint(from * ((1 - t) * (1 - t)) + sag * (2 * t * (1 - t)) + to * (t * t));
    }
  }

 private:
  Ref<Line> _line = ".";
  Ref<SceneObject> _end;

  BOOST_DESCRIBE_CLASS(Cord, (Component), (), (), (_line, _end))
};
CONTENT_TYPE(Cord);
