#include "engine/draw/Shapes.h"
#include "engine/scene/Clock.h"

// Shows the frame rate on a label of its own object, which its panel puts into the upper left corner.
class FPSDisplay : public Component {
 public:
  void OnWake() override {
    _label = Object().GetOrAdd<Label>();
    _label->SetTint({1, 1, 0});
  }
  void OnFrame() override {
    deltaTime += (Clock::RealDelta() - deltaTime) * 0.1f;
    _label->SetText(fmt::format("{:.1f} ms ({:.0f} fps)", deltaTime * 1000, 1 / deltaTime));
  }

 private:
  float deltaTime = 0;
  Ref<Label> _label;

  BOOST_DESCRIBE_CLASS(FPSDisplay, (Component), (), (), ())
};
CONTENT_TYPE(FPSDisplay);
