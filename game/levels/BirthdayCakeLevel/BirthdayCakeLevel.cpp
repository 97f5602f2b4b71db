#include "engine/draw/Camera.h"
#include "engine/motion/Tween.h"
#include "game/framework/AudioManager.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/GameLevel.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/LevelManager.h"

namespace BirthdayCakeLevel {

// A cake is mixed, baked and decorated. The template leads from prop to prop.
class BirthdayCakeLevel : public GameLevel {
 public:
  // The popup waits for the tune.
  void EndLevel() override {
    GameLevel::EndLevel();
    AudioManager::Instance().PlaySound(ESound::HPBD);
    LevelManager::Instance().WinLevel(8);
    Camera& camera = Camera::Level();
    _sq =
        Sequence(*this).Then(Move(camera, {0, 3, -10}, 0.8f)).With(Zoom(camera, 8, 0.8f).Ease(EEase::Linear));
  }

  void ReadyForNextStep() { HeartHandler::Instance().ReadyForNextStep(); }
  void OnTeardown() override { CameraController::Instance().SetPosition(0, 0); }

 private:
  Tween _sq;

  BOOST_DESCRIBE_CLASS(BirthdayCakeLevel, (GameLevel), (ReadyForNextStep), (), ())
};
CONTENT_TYPE(BirthdayCakeLevel);

}  // namespace BirthdayCakeLevel
