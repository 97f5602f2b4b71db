#include "game/framework/AudioManager.h"
#include "game/kits/ingredients/DishLevel.h"
#include "game/shell/level/CameraController.h"

namespace NoodleLevel {

// An omelette, noodles and twelve toppings come out of one pot. The eating step calls the win.
class NoodleLevelStepController : public ::Cooking::QoxCommon::DishLevel {
 public:
  void StartLevel() override {
    CameraController::Instance().SetPosition(0, 0);
    CameraController::Instance().SetSize(3.5f, true);
    GameLevel::StartLevel();
  }

  void StopAllSoundInLevel() override {
    using enum ESound;
    for (ESound sound : {Noodle_drop_item, Noodle_eat, Noodle_fry, Noodle_hot_oil, Noodle_khuay,
                         Noodle_moveitem, Noodle_pour, Noodle_switch, Noodle_turnon})
      AudioManager::Instance().StopSound(sound);
  }

  BOOST_DESCRIBE_CLASS(NoodleLevelStepController, (::Cooking::QoxCommon::DishLevel), (), (), ())
};
CONTENT_TYPE(NoodleLevelStepController);

}  // namespace NoodleLevel
