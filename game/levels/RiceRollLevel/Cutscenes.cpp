/*
 * Plays the level's opening and closing animations as steps. The opening runs its first clip, cuts
 * to a second background and clip, and ends under a closing transition, unless a skip ends it
 * sooner. The closing scene begins behind a transition and reports the win when its clip is done.
 * Both run their clips through the CutsceneRun of the step and stop it in Finish.
 */
#include "game/framework/AudioManager.h"
#include "game/kits/common/TransitionWhenFree.h"
#include "game/kits/cutscene/CutsceneRun.h"
#include "game/kits/cutscene/SkeletonAnimationHandler.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/LevelManager.h"

namespace LevelKimbap {

// An opening in two scenes. It can be skipped until the last cover has closed.
class IntroKimBap : public Step {
 public:
  void StartStep() override {
    Log::Info("Start Step");
    Step::StartStep();
    Object().SetActive(true);
    Scene().Play(_introAnimation->Animator(), "intro", {this, &IntroKimBap::OnFirstAnimDone});
    Scene().Begin({this, &IntroKimBap::OnSkipCutscene});
    Scene().Sounds().Play(_soundCutsceneList);
  }

 protected:
  void Finish() override {
    Step::Finish();
    Object().SetActive(false);
    for (const auto& content : _introContent) content->SetActive(false);
    Scene().Stop();
  }

 private:
  CutsceneRun& Scene() { return CutsceneRun::Of(*this); }

  void OnFirstAnimDone() {
    // Stopped by hand, since this sound belongs to the first scene and must not run on into the
    // second.
    Scene().Sounds().Stop(ESound::SFX_aeroplane);
    Scene().Cut(_transitionSettings, {this, &IntroKimBap::PlaySecondScene});
  }

  void PlaySecondScene() {
    // The background changes inside the cut, so the swap is hidden by the transition.
    _bg->SetImage(_bg2);
    Scene().Play(_introAnimation->Animator(), "intro2", {this, &IntroKimBap::OnSecondAnimDone});
  }

  void OnSecondAnimDone() {
    Callback<> onOpen(this, [this] {
      // After a skip the scene has already been ended in OnSkipCutscene, and must not be ended
      // again when the cover opens.
      if (!_isSkipIntro) Scene().End();
    });
    TransitionWhenFree(*this, _transitionSettings, {this, &IntroKimBap::EndStep}, onOpen);
  }

  void OnSkipCutscene() {
    Log::Info("On SKip");
    // Set before the scene ends, so that a transition already waiting finds it when its callback
    // runs.
    _isSkipIntro = true;
    Scene().End();
    EndStep();
  }

  std::vector<SoundCutscene> _soundCutsceneList;
  std::vector<Ref<SceneObject>> _introContent;
  Ref<SkeletonAnimationHandler> _introAnimation;
  TransitionSettings _transitionSettings;
  Ref<Picture> _bg;
  Image _bg2;
  bool _isSkipIntro = false;

  BOOST_DESCRIBE_CLASS(IntroKimBap, (Step), (), (),
                       (_soundCutsceneList, _introContent, _introAnimation, _transitionSettings, _bg, _bg2))
};
CONTENT_TYPE(IntroKimBap);

// The closing scene. It wins the level, and never ends as a step.
class OuttroKimbap : public Step {
 public:
  // The base StartStep is held back until Begin, so the step does not count as started while the
  // transition is still to come.
  void StartStep() override { TransitionWhenFree(*this, _transitionSettings, {this, &OuttroKimbap::Begin}); }

 protected:
  void Finish() override {
    Step::Finish();
    CutsceneRun::Of(*this).Stop();
  }

 private:
  void Begin() {
    Log::Info("=====logg outro start");
    Step::StartStep();
    AudioManager::Instance().PlaySound(ESound::SFX_Cat_Talk);
    Object().SetActive(true);
    CutsceneRun& scene = CutsceneRun::Of(*this);
    scene.Play(_introAnimation->Animator(), "outro", {this, &OuttroKimbap::OnFirstAnimDone});
    scene.Begin();
    // The hearts have no use once the last scene runs, as nothing more can be done wrong.
    HeartHandler::Instance().ShowHeart(false);
  }

  // Leaves the step open after the win, so the last picture stays on the screen.
  void OnFirstAnimDone() { LevelManager::Instance().WinLevel(2); }

  std::vector<Ref<SceneObject>> _introContent;
  Ref<SkeletonAnimationHandler> _introAnimation;
  TransitionSettings _transitionSettings;

  BOOST_DESCRIBE_CLASS(OuttroKimbap, (Step), (), (), (_introContent, _introAnimation, _transitionSettings))
};
CONTENT_TYPE(OuttroKimbap);

}  // namespace LevelKimbap
