// Three rockets are filled, set up and lit. The template has the steps; this is their frame.
#include "game/shell/level/CameraController.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/level/VibrationManager.h"

namespace Tovari::Firework {

class FireworkLevel : public GameLevel {
 public:
  void StartLevel() override {
    GameLevel::StartLevel();
    CameraController::Instance().SetPosition(0, 0);
    CameraController::Instance().SetSize(10, false);
  }

  void EndLevel() override {
    GameLevel::EndLevel();
    LevelManager::Instance().WinLevel(2.7f);
  }

  void OnVibrate() { VibrationManager::Instance().Vibrate(50, -1); }

  BOOST_DESCRIBE_CLASS(FireworkLevel, (GameLevel), (OnVibrate), (), ())
};
CONTENT_TYPE(FireworkLevel);

}  // namespace Tovari::Firework
