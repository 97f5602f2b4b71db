/*
 * Takes a step from its start to the event that tells its end. EndStep passes the turn, lets the
 * level's ending begin if no other step waits for the player, and leaves the rest to Finish, which
 * tells the end at once or after the sound.
 */
#include "game/shell/level/Step.h"

#include "game/framework/AudioManager.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/LevelManager.h"

CONTENT_TYPE(Step);

namespace {

// No other step of the level waits for the player. Those around it end with it.
bool IsLast(const Step& step) {
  Ref<GameLevel> level = step.Object().FindAbove<GameLevel>();
  return level && std::ranges::all_of(level->Object().FindAll<Step>(), [&](const Ref<Step>& other) {
           // The step itself passes by its own flag, which EndStep has set before it asks.
           return other->IsEnding() || other->OnlyShows() || step.Object().IsBelow(*other);
         });
}

}  // namespace

void Step::StartStep() {
  _isEnding = false;
  stepState = ::StepState::Playing;
}

void Step::EndStep() {
  if (std::exchange(_isEnding, true)) return;
  HeartHandler::Instance().PassTurn();
  if (IsLast(*this)) LevelManager::Instance().BeginEnding();
  Finish();
}

void Step::Finish() {
  constexpr ESound kSound = ESound::MoonCake_StepDone;
  SoundClip clip = AudioManager::Instance().GetSoundAudioClip(kSound);
  if (!isSoundPlaying || !clip) return TellDone();
  AudioManager::Instance().PlaySound(kSound);
  AfterReal(clip.Length(), [this] { TellDone(); });
}

void Step::TellDone() {
  stepState = ::StepState::Done;
  OnEndStep.Raise();
}
