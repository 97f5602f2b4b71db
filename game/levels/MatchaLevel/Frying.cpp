/*
 * Covers the stove part of the level: lighting the flame with a match, frying the leaves, and
 * pressing the cooker's button. StepTurnOnStove watches the dragged match in each frame, and its
 * burning sound outlives the step until StopSound. StepFry ties the change of the leaves, the
 * shovel and the sound to the time in which the player works, and ends when the last change is
 * complete. StepOnOffCooker ends on a single press.
 */
#include "engine/motion/TweenPlayer.h"
#include "game/framework/LevelRest.h"
#include "game/kits/common/CrossFade.h"
#include "game/kits/common/LoopSounds.h"
#include "game/kits/placing/PlacingStep.h"
#include "game/levels/MatchaLevel/TimedWork.h"

namespace Cooking::LevelMatcha {

// The match is struck on its box and held to the stove. It goes out when it is let go.
class StepTurnOnStove : public PlacingStep {
 public:
  void StartStep() override {
    PlacingStep::StartStep();
    _isOn = false;
  }

  void OnBeginDragCallback() override { _matchboxSr->SetImage(_matchBoxFire); }
  // The flame goes out whether or not the stove was lit, so after a failed try the match has to be
  // struck again. The step ends here only if it already counts as completed.
  void OnEndDragCallback() override {
    _fireEffect->SetActive(false);
    _matchboxSr->SetImage(_matchBoxSprite);
    if (IsStepCompleted()) EndStep();
  }

  void OnFrame() override {
    if (stepState != ::StepState::Playing || !_draggable->IsDragging()) return;
    // The state of the flame decides what is looked for. An unlit match waits for the finger to be
    // on the box, and a burning one for the match itself to be on the stove.
    if (_fireEffect->IsActive()) {
      // The burning match may stay over the stove for many frames. _isOn lets the first of them
      // light it and holds off the rest.
      if (!_isOn && IsIn(*_stoveSr, *_draggable)) Light();
    } else if (IsFingerIn(*_matchboxSr)) {
      _fireEffect->SetActive(true);
      AudioManager::Instance().PlaySound(ESound::SFX_Fire);
    }
  }

  // The flame is heard beyond this step, until this call.
  void StopSound() { LoopSounds::Of(*_fireStoveEffect).Stop(ESound::SFX_Matcha_FirePizza); }

 protected:
  std::vector<Ref<Vessar::Draggable>> Tools() const override { return {_draggable}; }
  bool PraisesAnew() const override { return false; }

  void Finish() override {
    PlacingStep::Finish();
    _matchboxSr->SetImage(_matchBoxSprite);
    _draggable->Lock();  // its release would bring it back to its size
    Scale(*_draggable, 0, 0.5f).Ease(EEase::InBack);
  }

 private:
  void Light() {
    Log::Info("Turn On Stove");
    _fireStoveEffect->SetActive(true);
    _isOn = true;
    // The loop is kept with the stove's flame, and StopSound must ask the same object to stop it.
    LoopSounds::Of(*_fireStoveEffect).Play(ESound::SFX_Matcha_FirePizza);
    EndStepAndGoToNextStep();
  }

  Ref<Vessar::Draggable> _draggable;
  Ref<Picture> _stoveSr;
  Ref<Picture> _matchboxSr;
  Image _matchBoxFire;  // while the match is held
  Image _matchBoxSprite;
  Ref<SceneObject> _fireEffect;
  Ref<SceneObject> _fireStoveEffect;
  bool _isOn = false;

  BOOST_DESCRIBE_CLASS(StepTurnOnStove, (PlacingStep), (StopSound), (),
                       (_draggable, _stoveSr, _matchboxSr, _matchBoxFire, _matchBoxSprite, _fireEffect,
                        _fireStoveEffect))
};
CONTENT_TYPE(StepTurnOnStove);

// The leaves fry for as long as the finger moves on the pan.
class StepFry : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    // Two changes of 2 seconds each make 4 seconds of frying. Completing the sequence is what ends
    // the step.
    Tween looks = Sequence(*this)
                      .Then(CrossFade(*this, _phase1Sprites, _phase2Sprites, 2))
                      .Then(CrossFade(*this, _phase2Sprites, _phase3Sprites, 2))
                      .OnComplete({this, &StepFry::EndStep});
    BeginTimedWork(*this, *_fryButton, *_progressBar)
        .WhileMoving()
        .Drives(looks)
        .Drives(*_shovelAnimator)
        .Sounds(ESound::SFX_Frying)
        .OnWorking.Add(this, &StepFry::OnWorking);
    _fryButton->OnButtonPressed.Add(this, &StepFry::OnFryButtonPressed);
    _fryButton->OnButtonReleased.Add(this, &StepFry::OnFryButtonReleased);
    // A rest is passed on as time scale 0 and releases the work. The return to 1 does nothing, so
    // the player has to press again.
    LevelRest::OnChange.Add(this, [this](bool rests) { OnChangeTimeScaleCallback(rests ? 0 : 1); });
  }

  void OnFryButtonPressed() { HeldWork::Of(*this).Press(); }
  void OnFryButtonReleased() { HeldWork::Of(*this).Release(); }
  // The frying is heard only at the normal pace.
  void OnChangeTimeScaleCallback(float timeScale) {
    if (timeScale != 1) OnFryButtonReleased();
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    EndTimedWork(*this, *_fryButton, *_progressBar);
    // The leaves' animation was started by OnWorking under this id, so it is ended under the same
    // one.
    _fryAnimation->KillById("fry");
    Move(*_cookingShovelTarget, _cookingShovelDrag->Position(), 0.5f);
    // The turn and the move both take half a second. When RestShovel swaps the two shovels, they
    // have the same place and angle, so the change isn't noticed.
    Turn(*_cookingShovelTarget, _cookingShovelDrag->Angle(), 0.5f).OnComplete({this, &StepFry::RestShovel});
  }

 private:
  void OnWorking(bool isWorking) {
    // The old pass is stopped first, even when work resumes, so that two passes don't write to
    // _shakes at the same time.
    _shakePass.Stop();
    if (!isWorking) return _fryAnimation->PauseById("fry");
    _fryAnimation->PlayById("fry");
    _shakePass = Run(RandomRotation());
  }

  // A shake that is still running is completed first, or the leaves would wander out of the pan.
  Task RandomRotation() {
    // The list is kept between passes, because a pass that was stopped may have left shakes
    // running that the next one has to complete.
    _shakes.resize(_phase3Sprites.size());
    for (std::size_t i = 0; i < _shakes.size(); ++i) {
      _shakes[i].Complete();
      _shakes[i] = ShakePosition(*_phase3Sprites[i], 0.5f, {0.1f, 0.1f, 0}, 2);
      // The shakes start a tenth of a second apart and last half a second, so about five overlap.
      // Ten pictures take one second, and then the pass is over until work starts again.
      co_await Seconds(0.1f);
    }
  }

  void RestShovel() {
    _cookingShovelDrag->SetActive(true);
    _cookingShovelTarget->SetActive(false);
  }

  Ref<SceneObject> _cookingShovelTarget;  // in the pan
  Ref<SceneObject> _cookingShovelDrag;    // at rest
  Ref<ButtonObject> _fryButton;
  Ref<ClipPlayer> _shovelAnimator;
  Ref<TweenPlayer> _fryAnimation;
  Ref<::LevelMatcha::ProgressBar> _progressBar;
  std::vector<Ref<Picture>> _phase1Sprites;  // raw
  std::vector<Ref<Picture>> _phase2Sprites;
  std::vector<Ref<Picture>> _phase3Sprites;  // fried
  Running _shakePass;
  std::vector<Tween> _shakes;

  BOOST_DESCRIBE_CLASS(StepFry, (Vessar::ConditionStep), (), (),
                       (_cookingShovelTarget, _cookingShovelDrag, _fryButton, _shovelAnimator, _fryAnimation,
                        _progressBar, _phase1Sprites, _phase2Sprites, _phase3Sprites))
};
CONTENT_TYPE(StepFry);

// One press of the button is the whole task.
class StepOnOffCooker : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    _buttonOn->SetInteractable(true);
    _buttonOn->OnButtonPressed.Add(this, &StepOnOffCooker::OnButtonPressCallback);
  }

  void OnButtonPressCallback() {
    Log::Info("Pressed Button");
    EndStep();
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    _buttonOn->SetInteractable(false);
    // Taken off again, so that a later press of the same button doesn't call EndStep for a
    // finished step.
    _buttonOn->OnButtonPressed.Remove(this, &StepOnOffCooker::OnButtonPressCallback);
  }

 private:
  Ref<ButtonObject> _buttonOn;

  BOOST_DESCRIBE_CLASS(StepOnOffCooker, (Vessar::ConditionStep), (), (), (_buttonOn))
};
CONTENT_TYPE(StepOnOffCooker);

}  // namespace Cooking::LevelMatcha
