#include "game/framework/AudioManager.h"
#include "game/kits/cutscene/CutsceneRun.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/level/Step.h"

namespace Cooking {

// A level's first step: the clip "intro", which is over after a set time or when the player skips it.
class IntroLevel : public Step {
 public:
  void StartStep() override {
    Step::StartStep();
    _timer = Run(PlayIntro());
    CutsceneRun& scene = CutsceneRun::Of(*this);
    scene.Begin({this, &IntroLevel::OnSkipCutscene});
    for (SoundCutscene& sound : _soundCutsceneList) sound.IsStopManually = false;  // all play out here
    scene.Sounds().Play(_soundCutsceneList);
  }

  void OnDisabled() override { StopWalking(); }

 protected:
  virtual Task PlayIntro() {
    _intro->SetActive(true);
    _anim->OnMoment.Add(this, &IntroLevel::OnEvent);
    _anim->Play("intro");
    co_await Seconds(_duration / 1000.0);
    OnNextStep();
  }

  void Finish() override {
    Step::Finish();
    StopWalking();
    CutsceneRun::Of(*this).End();
  }

 private:
  static void StopWalking() { AudioManager::Instance().StopSound(ESound::SFX_Walking); }

  void OnEvent(const std::string& moment) {
    if (moment == "end") StopWalking();
  }

  void OnSkipCutscene() {
    _timer.Stop();
    AudioManager::Instance().StopSound(ESound::SFX_Transition_Screen_4);
    OnNextStep();
  }

  void OnNextStep() {
    AudioManager::Instance().PlaySound(ESound::SFX_Transition_Screen_4);
    EndStep();
    _intro->SetActive(false);
  }

  std::vector<SoundCutscene> _soundCutsceneList;
  Ref<ClipPlayer> _anim;
  int _duration = 0;  // milliseconds
  Ref<SceneObject> _intro;
  Running _timer;

  BOOST_DESCRIBE_CLASS(IntroLevel, (Step), (), (), (_soundCutsceneList, _anim, _duration, _intro))
};
CONTENT_TYPE(IntroLevel);

// A level's last step: it wins as the clip "outro" begins, and never ends. Somebody walks until the clip's
// moment "eat".
class OuttroLevel : public Step {
 public:
  OuttroLevel() { onlyShows = true; }

  void StartStep() override {
    Step::StartStep();
    PlayOuttro();
    LevelManager::Instance().StartCutscene(false);
  }

 private:
  void PlayOuttro() {
    AudioManager::Instance().PlaySound(ESound::SFX_Walking);
    _outtroLevel->SetActive(true);
    _anim->OnMoment.Add(this, &OuttroLevel::OnEvent);
    _anim->Play("outro");
    LevelManager::Instance().WinLevel(_duration);
  }

  void OnEvent(const std::string& moment) {
    if (moment != "eat") return;
    AudioManager::Instance().StopSound(ESound::SFX_Walking);
    AudioManager::Instance().PlaySound(ESound::SFX_Eat_Worm);
  }

  Ref<ClipPlayer> _anim;
  float _duration = 0;  // seconds until the popup
  Ref<SceneObject> _outtroLevel;

  BOOST_DESCRIBE_CLASS(OuttroLevel, (Step), (), (), (_anim, _duration, _outtroLevel))
};
CONTENT_TYPE(OuttroLevel);

}  // namespace Cooking
