#include "engine/scene/Clock.h"
#include "engine/scene/Describe.h"
#include "engine/scene/SceneObject.h"
#include "engine/touch/Pointer.h"

// Stands on a pair of pupils: they follow the finger while it is down, and look at the player otherwise.
class Gaze : public Component {
 public:
  void OnFrame() override {
    Vec2 goal;
    if (Pointer::IsHeld()) {
      Vec2 finger = Object().Parent()->ToLocal(Pointer::WorldPosition()).XY();
      goal = finger * (_reach / std::max(std::hypot(finger.x, finger.y), 1.0f));
    }
    Vec2 now = LocalPosition().XY();
    SetLocalPosition(now + (goal - now) * std::min(12 * Clock::DeltaTime(), 1.0f));
  }

 private:
  float _reach = 0.13f;  // from the middle of its parent

  BOOST_DESCRIBE_CLASS(Gaze, (Component), (), (), (_reach))
};
CONTENT_TYPE(Gaze);
