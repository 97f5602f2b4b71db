#pragma once
#include "engine/draw/Effect.h"
#include "game/framework/Sounds.h"
#include "game/shell/level/GameLevel.h"

namespace Level {

// The root of a cooking level: it places the camera, knows its steps' sounds and closes with an effect. Its
// template wins it.
class BaseLevel : public GameLevel {
 public:
  void StartLevel() override;
  void EndLevel() override;

  void AddSound(ESound sound);
  void RemoveSound(ESound sound);
  void StopAllSoundPlaying();

 protected:
  Ref<Effect> fxEndLevel;

 private:
  void SetupAllStep();

  float _startCamSize = 10;
  std::vector<ESound> _soundUsingInLevels;

  BOOST_DESCRIBE_CLASS(BaseLevel, (GameLevel), (AddSound, RemoveSound, StopAllSoundPlaying), (fxEndLevel),
                       (_startCamSize))
};

}  // namespace Level
