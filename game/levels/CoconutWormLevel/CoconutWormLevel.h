#pragma once
#include "engine/base/Trace.h"
#include "engine/sound/Sound.h"
#include "game/framework/AudioManager.h"
#include "game/kits/ingredients/DishLevel.h"
#include "game/kits/phase/StepBase.h"
#include "game/kits/skewers/Skewers.h"
#include "game/shell/level/VibrationManager.h"

namespace Cooking::CoconutWormLevel {

// Worms are taken out of a bamboo, washed, threaded and grilled. The closing scene wins it.
class WormLevelStepController : public ::Cooking::QoxCommon::DishLevel {
 public:
  void StartLevel() override;
  void OnWake() override;
  void StopAllSoundInLevel() override { CoconutWorms::StopSounds(); }

  void OnPlaySoundFire();
  void OnStopSoundFire() { _fire->Stop(); }

 private:
  void OnPause() { _fire->Pause(); }
  void OnUnPause();

  Ref<SoundPlayer> _fire;

  BOOST_DESCRIBE_CLASS(WormLevelStepController, (::Cooking::QoxCommon::DishLevel), (), (), (_fire))
};

// What the level's steps have in common.
class WormStep : public StepBase {
 protected:
  static void Play(ESound sound) { AudioManager::Instance().PlaySound(sound); }
  static void Stop(ESound sound) { AudioManager::Instance().StopSound(sound); }
  static void Buzz() { VibrationManager::Instance().Vibrate(150); }
  // Whether a thing that was let go counts as being at the tray.
  static bool IsNear(const SceneObject& thing, const SceneObject& tray);

  void TryNextHint() { Object().FindAbove<GameLevel>()->TryNextHint(); }
  // It won't come back by itself either.
  void HideTutorial();
  // For as long as the step is enabled.
  void StopOnPause(ESound sound);

  BOOST_DESCRIBE_CLASS(WormStep, (StepBase), (), (), ())
};

}  // namespace Cooking::CoconutWormLevel
