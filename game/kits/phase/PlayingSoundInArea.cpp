/*
 * Plays a sound while a collider tagged "Sound" is in the area. In loop mode, entering starts the
 * sound and leaving stops it. Otherwise each stay callback compares the pointer's position with
 * the last one seen, so movement starts the sound, while stillness or leaving ends it after a
 * delay. Disabling the component or a resting level silences it too.
 */
#include "game/kits/phase/PlayingSoundInArea.h"

#include "engine/touch/Pointer.h"
#include "game/framework/AudioManager.h"
#include "game/framework/LevelRest.h"

CONTENT_TYPE(PlayingSoundInArea);
CONTENT_TYPE(SoundSubcribeHandler);
CONTENT_TYPE(SoundScratchSubcribeHandler);

namespace {

bool MakesSound(const Collider& tool) { return tool.Object().Tag() == "Sound"; }

}  // namespace

void PlayingSoundInArea::StopSound() {
  _collider2D->SetEnabled(false);
  Silence();
}

void PlayingSoundInArea::Silence() { AudioManager::Instance().StopSound(_soundName); }

void PlayingSoundInArea::OnWake() {
  Object().GetOrAdd<Body>();  // so that tools without one are noticed
  LevelRest::OnChange.Add(this, &PlayingSoundInArea::OnRest);
}

void PlayingSoundInArea::OnDisabled() { Silence(); }

void PlayingSoundInArea::OnRest(bool rests) {
  if (rests && IsRunning()) Silence();
}

void PlayingSoundInArea::OnTriggerEnter(Collider& other) {
  if (!MakesSound(other)) return;
  _timeDelayExitRoutine.Stop();
  if (_isSoundLoop) {
    AudioManager::Instance().PlaySound(_soundName, _volume, 0, true);
  } else {
    _previousPosition = Pointer::Position();
  }
}

void PlayingSoundInArea::OnTriggerStay(Collider& other) {
  if (!MakesSound(other) || _isSoundLoop) return;
  if (Pointer::Position() == _previousPosition) {
    // Only the first still callback after a movement sets the countdown; setting it in each one
    // would keep putting off the stop.
    if (std::exchange(_isDifferentPosition, false)) _timerDelayStop.SetCooldownTime(_delayStopStayTime);
    if (_timerDelayStop.CheckTimer()) Silence();
    return;
  }
  _isDifferentPosition = true;
  _previousPosition = Pointer::Position();
  // A sound that is still playing is left to go on, and a new start also has to wait for
  // _delayPlayTime.
  if (AudioManager::Instance().IsSoundPlaying(_soundName) || !_timerDeplayPlay.CheckTimer()) return;
  _timerDeplayPlay.SetCooldownTime(_delayPlayTime);
  AudioManager::Instance().PlaySound(_soundName, _volume);
}

void PlayingSoundInArea::OnTriggerExit(Collider& other) {
  if (!MakesSound(other)) return;
  if (_isSoundLoop) return Silence();
  // A pending exit routine is kept instead of being started anew. OnTriggerEnter stops it, so a
  // tool that comes back within the delay isn't silenced by its earlier exit.
  if (!_timeDelayExitRoutine) _timeDelayExitRoutine = After(_delayStopExitTime, [this] { Silence(); });
}

void SoundSubcribeHandler::SubcribeEvent() {
  Tool().SetCallbackWithAction({&*_playSound, &PlayingSoundInArea::PlaySound}, {},
                               {&*_playSound, &PlayingSoundInArea::StopSound});
}
