#pragma once
#include "engine/draw/Camera.h"
#include "engine/touch/Collider.h"
#include "game/framework/AudioManager.h"
#include "game/kits/flyin/DraggedObject.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/GameLevel.h"

namespace Tovari::MoonCakeLevel {

using LevelObjectAnimationHelper::FadeAway;
using LevelObjectAnimationHelper::PlayFlyInAnimation;
using LevelObjectAnimationHelper::PlayFlyOutAnimation;

// Seconds that a prop takes to fly in or out, or to fade away.
constexpr float kFlight = 0.8f;
constexpr int kCakes = 6;

// The cloth behind the steps is white, and tinted with these.
namespace BackgroundColorDefine {

constexpr Color GREEN{0x88 / 255.0f, 0xA9 / 255.0f, 0x9B / 255.0f, 1};
constexpr Color YELLOW{0xE1 / 255.0f, 0xC5 / 255.0f, 0x90 / 255.0f, 1};
constexpr Color SOFT_YELLOW{0xE2 / 255.0f, 0xCE / 255.0f, 0xB7 / 255.0f, 1};

}  // namespace BackgroundColorDefine

class MoonCakeLevelController : public GameLevel {
 public:
  // Whose turn it is among the tools of the mixing bowl.
  static inline int CurrentToolOrder = 0;

  void StartLevel() override;
  void NextStep() override;

 private:
  Ref<SceneObject> _backgroundCanvas;

  BOOST_DESCRIBE_CLASS(MoonCakeLevelController, (GameLevel), (), (), (_backgroundCanvas))
};

inline Tween ZoomTo(float size) { return Zoom(CameraController::Instance().Camera(), size, 0.5f); }

}  // namespace Tovari::MoonCakeLevel
