/*
 * Plays one animation with timed sounds as a step of a level. Starting it hooks up the skip and
 * pause events and runs one routine for each sound, which adds its own player to the object once
 * its delay is over. The moment "end" and a skip both lead to `EndStep`. `Finish` takes the hooks
 * away, stops the routines and destroys the players.
 */
#include "engine/motion/Clip.h"
#include "game/framework/AudioManager.h"
#include "game/kits/phase/StepBase.h"
#include "game/shell/LevelManager.h"

// A sound of a cut-scene.
struct SoundCutscene {
  ESound SoundName = ESound::None;
  float DelayTime = 0;          // after the start
  bool IsStopManually = false;  // after `PlayTime`; otherwise it plays out
  float PlayTime = 0;
  BOOST_DESCRIBE_CLASS(SoundCutscene, (), (SoundName, DelayTime, IsStopManually, PlayTime), (), ())
};

// A character plays one animation, with its sounds. The step is over at the animation's moment "end", or when
// the player skips it.
class Cutscene : public StepBase {
 public:
  void StartStep() override {
    StepBase::StartStep();
    LevelManager::Instance().SetSkipCutsceneEvent({this, &Cutscene::OnSkipCutscene});
    LevelManager::Instance().SetPauseSoundEvent({this, &Cutscene::OnCheckSoundState});
    _cutscene->Object().SetActive(true);
    _cutscene->SetSpeed(1);
    // Hooked up before `Play`, so that a moment at the very start isn't missed.
    _cutscene->OnMoment.Add(this, &Cutscene::OnTriggerEvent);
    _cutscene->Play(_animationName);
    // Each routine keeps a reference into this list across its waits, so the list mustn't change
    // while they run.
    for (const SoundCutscene& sound : _soundCutsceneList) _routineList.push_back(Run(PlaySound(sound)));
  }

 protected:
  void Finish() override {
    _cutscene->Object().SetActive(_activeWhenEndStep);
    LevelManager::Instance().RemoveSkipCutsceneEvent();
    LevelManager::Instance().RemovePauseSoundEvent();
    // Routines stop before the players go, since one that waits for its `PlayTime` would otherwise
    // wake up and stop a destroyed player. The exchange leaves both lists empty for another start.
    for (const Running& routine : std::exchange(_routineList, {})) routine.Stop();
    for (const auto& source : std::exchange(_audioSourceList, {})) World::Destroy(*source);
    StepBase::Finish();
  }

 private:
  void OnTriggerEvent(const std::string& moment) {
    if (moment != "end") return;
    // Taken off first, so that a later "end" can't end the step again.
    _cutscene->OnMoment.Remove(this, &Cutscene::OnTriggerEvent);
    EndStep();
  }

  void OnSkipCutscene() {
    _cutscene->OnMoment.Remove(this, &Cutscene::OnTriggerEvent);
    // Freezes the character in the frame of the skip, which shows if it stays. `StartStep` sets
    // the speed back to 1.
    _cutscene->SetSpeed(0);
    EndStep();
  }

  void OnCheckSoundState(bool isPauseSound) {
    for (const auto& source : _audioSourceList) isPauseSound ? source->Pause() : source->Resume();
  }

  Task PlaySound(const SoundCutscene& sound) {
    co_await Seconds(sound.DelayTime);
    auto& source = Object().Add<SoundPlayer>();
    _audioSourceList.push_back(source);
    source.SetClip(AudioManager::Instance().GetSoundAudioClip(sound.SoundName));
    source.SetMuted(AudioManager::Instance().IsMuteSound());
    source.Play();
    if (!sound.IsStopManually) co_return;
    // With a `DelayTime` of 1.5 and a `PlayTime` of 2, the sound stops 3.5 seconds after the
    // start.
    co_await Seconds(sound.PlayTime);
    source.Stop();
  }

  std::vector<SoundCutscene> _soundCutsceneList;
  Ref<ClipPlayer> _cutscene;
  std::string _animationName;
  bool _activeWhenEndStep = false;  // the character stays
  std::vector<Ref<SoundPlayer>> _audioSourceList;
  std::vector<Running> _routineList;

  BOOST_DESCRIBE_CLASS(Cutscene, (StepBase), (), (),
                       (_soundCutsceneList, _cutscene, _animationName, _activeWhenEndStep))
};
CONTENT_TYPE(Cutscene);
