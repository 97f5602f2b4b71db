#pragma once
#include "engine/draw/Effect.h"
#include "game/framework/Sounds.h"

// Plays the sound that its object is named after. Stopping it stops everybody who plays that sound.
class PlaySound : public Component {
 public:
  void Play() { Play(_isLoop); }
  // Changes nothing while the sound plays, unless it is to begin anew.
  void Play(bool isLoop);
  void Stop();

  void OnWake() override;
  void OnDisabled() override { Stop(); }

 protected:
  void OnRest(bool rests);
  ESound Sound() const;

  float _volume = 1;
  float _delay = 0;
  bool _isLoop = false;
  bool _isRewind = false;  // `Play` begins anew
  bool _playWhenStart = false;
  bool _stopWhenPause = false;
  bool _stopWhenLose = false;
  Ref<Effect> _fxWhenPlaySound;
  bool _hasCallbackChangeTimeScale = false;  // ends at a pause, unless it is a loop: those go on after it

  BOOST_DESCRIBE_CLASS(PlaySound, (Component), ((void())Play, (void(bool))Play, Stop),
                       (_volume, _delay, _isLoop, _isRewind, _playWhenStart, _stopWhenPause, _stopWhenLose,
                        _fxWhenPlaySound, _hasCallbackChangeTimeScale),
                       ())
};
