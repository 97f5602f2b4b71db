#include "engine/motion/Clip.h"
#include "game/kits/common/TimedSounds.h"
#include "game/kits/phase/StepBase.h"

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
    _cutscene->Object().SetActive(true);
    _cutscene->SetSpeed(1);
    _cutscene->OnMoment.Add(this, &Cutscene::OnTriggerEvent);
    _cutscene->Play(_animationName);
    for (const SoundCutscene& sound : _soundCutsceneList) {
      TimedSounds::Of(*this).Play(sound.SoundName, sound.DelayTime, false,
                                  sound.IsStopManually ? std::optional(sound.PlayTime) : std::nullopt);
    }
  }

 protected:
  void Finish() override {
    _cutscene->Object().SetActive(_activeWhenEndStep);
    LevelManager::Instance().RemoveSkipCutsceneEvent();
    TimedSounds::Of(*this).StopAll();
    StepBase::Finish();
  }

 private:
  void OnTriggerEvent(const std::string& moment) {
    if (moment != "end") return;
    _cutscene->OnMoment.Remove(this, &Cutscene::OnTriggerEvent);
    EndStep();
  }

  void OnSkipCutscene() {
    _cutscene->OnMoment.Remove(this, &Cutscene::OnTriggerEvent);
    _cutscene->SetSpeed(0);
    EndStep();
  }

  std::vector<SoundCutscene> _soundCutsceneList;
  Ref<ClipPlayer> _cutscene;
  std::string _animationName;
  bool _activeWhenEndStep = false;  // the character stays

  BOOST_DESCRIBE_CLASS(Cutscene, (StepBase), (), (),
                       (_soundCutsceneList, _cutscene, _animationName, _activeWhenEndStep))
};
CONTENT_TYPE(Cutscene);
