/*
 * Frames the making of the drink: the level object sets the camera and reports the win, and two
 * steps play the opening and closing scenes. Both steps work through CutsceneRun, where the end of
 * a clip calls the next method, so control passes along callbacks and not through a frame loop.
 * The intro goes from its clip, or from a skip, through a transition to EndStep. The outro plays
 * two clips with a cut between them, and ends with the second.
 */
#include "engine/draw/Effect.h"
#include "game/framework/AudioManager.h"
#include "game/kits/cutscene/CutsceneRun.h"
#include "game/kits/cutscene/SkeletonAnimationHandler.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/LevelManager.h"

// The level, and the scenes that open and close it.
namespace Tovari::Brelmo::BobaTea {

class BobaLevel : public GameLevel {
 public:
  // The camera is set before the base class starts the level, so whatever starts there already
  // finds the view centred at size 10.
  void StartLevel() override {
    CameraController::Instance().SetPosition(0, 0);
    CameraController::Instance().SetSize(10, false);
    GameLevel::StartLevel();
  }

  void EndLevel() override {
    GameLevel::EndLevel();
    LevelManager::Instance().WinLevel(0.5f);
  }

  void PlayFx() {
    _fxBlinkBlink->Play();
    AudioManager::Instance().PlaySound(ESound::SFX_Win);
  }

 private:
  Ref<Effect> _fxBlinkBlink;

  BOOST_DESCRIBE_CLASS(BobaLevel, (GameLevel), (PlayFx), (), (_fxBlinkBlink))
};
CONTENT_TYPE(BobaLevel);

}  // namespace Tovari::Brelmo::BobaTea

namespace Cooking::LevelBoba {

// A cat asks for a drink.
class StepIntro : public Step {
 public:
  // Behind the cover. The next step starts only after this one's sound, too late to change the scene unseen.
  Event<> OnCovered;

  void StartStep() override {
    Step::StartStep();
    CutsceneRun& scene = CutsceneRun::Of(*this);
    // Skip is handed over here so that the scene can be cut short; the outro hands over nothing of
    // the kind.
    scene.Begin({this, &StepIntro::Skip});
    scene.Play(_animator->Animator(), "intro", {this, &StepIntro::Leave});
    // The second argument places each sound along the clip: two at its start, the reply at 3 and
    // the excited one at 5.3.
    scene.Sounds().Play(ESound::SFX_Cat_Talk, 0);
    scene.Sounds().Play(ESound::SFX_Cat_Reply, 3);
    scene.Sounds().Play(ESound::SFX_Cat_Excited, 5.3f);
    scene.Sounds().Play(ESound::SFX_Cat_Talking, 0);
  }

 protected:
  void Finish() override {
    Step::Finish();
    CutsceneRun::Of(*this).End();
    // Raised last, when the base class has finished the step and the scene has ended.
    OnCovered.Raise();
  }

 private:
  // The callbacks go first, so that the clip can't call Leave a second time. Pausing holds the cat
  // still while the transition covers it.
  void Skip() {
    _animator->ClearAllCallbacks();
    _animator->PauseAnimation();
    Leave();
  }

  // Both ways out meet here, and EndStep is passed on as the callback of the transition.
  void Leave() { CutsceneRun::Of(*this).Leave(_transitionSettings, {this, &StepIntro::EndStep}); }

  Ref<SkeletonAnimationHandler> _animator;
  TransitionSettings _transitionSettings;

  BOOST_DESCRIBE_CLASS(StepIntro, (Step), (OnCovered), (), (_animator, _transitionSettings))
};
CONTENT_TYPE(StepIntro);

// The cat gets its drink, and drinks it under another sky.
class StepOutro : public Step {
 public:
  // The chain is "outro", OnServed, the cut, Drink, "outro2" and EndStep. A break anywhere in it
  // would leave the step open.
  void StartStep() override {
    Step::StartStep();
    CutsceneRun& scene = CutsceneRun::Of(*this);
    scene.Begin();
    _goResult->SetActive(false);
    _goOutro->SetActive(true);
    scene.Play(_animator->Animator(), "outro", {this, &StepOutro::OnServed});
    AudioManager::Instance().PlaySound(ESound::SFX_Cat_Excited);
  }

  // These sounds go through AudioManager and not through the scene's own sounds, so the step stops
  // them itself if it is switched off halfway.
  void OnDisabled() override {
    for (ESound sound : {ESound::SFX_Cat_Excited, ESound::SFX_Cat_Happy, ESound::SFX_Cat_Drinking})
      AudioManager::Instance().StopSound(sound);
  }

 protected:
  void Finish() override {
    Step::Finish();
    // The drinking sound loops and would go on without this. The other two play once and may ring
    // out.
    AudioManager::Instance().StopSound(ESound::SFX_Cat_Drinking);
  }

 private:
  void OnServed() { CutsceneRun::Of(*this).Cut(_transitionSettings, {this, &StepOutro::Drink}); }

  void Drink() {
    // Done in the callback of the cut, so that the sky changes there and not in plain view.
    _bgRenderer->SetImage(_bgSprite);
    CutsceneRun::Of(*this).Play(_animator->Animator(), "outro2", {this, &StepOutro::EndStep});
    AudioManager::Instance().PlaySound(ESound::SFX_Cat_Happy, 1, 1);
    // Comes two seconds in, one second after the happy sound, and repeats until Finish or
    // OnDisabled stops it.
    AudioManager::Instance().PlaySound(ESound::SFX_Cat_Drinking, 1, 2, true);
  }

  Ref<SceneObject> _goResult;
  Ref<SceneObject> _goOutro;
  Ref<Picture> _bgRenderer;
  Image _bgSprite;
  Ref<SkeletonAnimationHandler> _animator;
  TransitionSettings _transitionSettings;

  BOOST_DESCRIBE_CLASS(StepOutro, (Step), (), (),
                       (_goResult, _goOutro, _bgRenderer, _bgSprite, _animator, _transitionSettings))
};
CONTENT_TYPE(StepOutro);

}  // namespace Cooking::LevelBoba
