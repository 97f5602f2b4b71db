#pragma once
#include "engine/draw/Effect.h"
#include "game/framework/Sounds.h"
#include "game/shell/level/GameLevel.h"

// A sound that a level's steps started.
struct SoundInfor {
  ::ESound ESound = ::ESound::None;
  bool IsDependentUpdate = false;  // of no effect: every loop rests with the level
  bool operator==(const SoundInfor& other) const { return ESound == other.ESound; }
};

namespace Level {

// The root of a cooking level: it places the camera, knows its steps' sounds and closes with an effect. Its
// template wins it.
class BaseLevel : public GameLevel {
 public:
  void StartLevel() override;
  void EndLevel() override;

  // A sound that is known already keeps its first record.
  void AddSound(ESound sound, bool isDependentUpdate);
  void RemoveSound(ESound sound);
  void StopAllSoundPlaying();

 protected:
  Ref<Effect> fxEndLevel;

 private:
  void SetupAllStep();

  float _startCamSize = 10;
  std::vector<SoundInfor> _soundUsingInLevels;

  BOOST_DESCRIBE_CLASS(BaseLevel, (GameLevel), (AddSound, RemoveSound, StopAllSoundPlaying), (fxEndLevel),
                       (_startCamSize))
};

}  // namespace Level
