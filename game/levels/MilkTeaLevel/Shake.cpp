/*
 * Mixes the drink while the device is being shaken. Each physics step asks the filter for a
 * reading, and a change between still and shaking starts or stops the swing, sound, vibration and
 * fade together. The alpha of the liquid keeps the progress between bursts. When it is full, a
 * MoveObject takes over and its end finishes the step.
 */
#include "engine/motion/TweenPlayer.h"
#include "game/framework/LevelRest.h"
#include "game/kits/common/LoopSounds.h"
#include "game/kits/common/ShakeFilter.h"
#include "game/kits/phase/MoveObject.h"
#include "game/levels/MilkTeaLevel/Shaker.h"
#include "game/shell/level/VibrationManager.h"

namespace Tovari::MilkTeaLevel {

// Three seconds of shaking the device mix the drink, in as many bursts as the player likes.
class Shake : public MiniStepBase {
 public:
  void InitStep() override {
    _canShake = false;
    MiniStepBase::InitStep();
  }

  void StartStep() override {
    Invite();
    _canShake = true;
    MiniStepBase::StartStep();
  }

  void ShakeCup() {
    constexpr float kMixSeconds = 3;
    LoopSounds::Of(*this).Play(ESound::MilkTea_Shaking);
    VibrationManager::Instance().VibrateLoop(100, 1);
    _shaker->Object().SetLocalAngles({0, 0, -30});
    // The cup starts at -30 degrees and swings to 30 and back, 0.3 seconds each way, until
    // StopShakeCup kills the tween.
    Turn(*_shaker, 30, 0.3f).Local().Ease(EEase::Linear).Loops(-1, ELoop::BackAndForth);
    // The time is cut to what is left, so the speed is the same in each burst. From alpha 0 it
    // takes 3 seconds, from 0.6 only (1 - 0.6) * 3 = 1.2.
    _fadeLiquidTween = Fade(*_sprShakeLiquid, 1, (1 - _sprShakeLiquid->Alpha()) * kMixSeconds)
                           .Ease(EEase::Linear)
                           .OnComplete({this, &Shake::OnMixed});
  }

  void StopShakeCup() {
    LoopSounds::Of(*this).Stop(ESound::MilkTea_Shaking);
    VibrationManager::Instance().StopVibrate();
    KillTweens(_shaker->Object());
    _shaker->Object().SetLocalAngles({});
    // Only the tween ends here. The alpha stays where it is, and the next burst goes on from
    // there.
    _fadeLiquidTween.Kill();
  }

  void OnWake() override { LevelRest::OnChange.Add(this, &Shake::OnRest); }

  void OnFirstFrame() override {
    // With the defaults the second value is (1 / 60) / 1, about 0.017.
    _filter.Begin(shakeDetectionThreshold, accelerometerUpdateInterval / lowPassKernelWidthInSeconds);
  }

  void OnPhysicsStep() override {
    if (!_canShake) return;
    if (_filter.Read()) {
      _shakeTween->Object().SetActive(false);
      _shakeTween->Rewind();
      // The exchange lets only the first shaking reading of a burst through, or the fade would be
      // started anew on each physics step.
      if (!std::exchange(_isShaking, true)) ShakeCup();
    } else if (std::exchange(_isShaking, false)) {
      StopShakeCup();
      Invite();
    }
  }

 private:
  void Invite() {
    _shakeTween->Object().SetActive(true);
    _shakeTween->Play();
  }

  // After a pause in the middle of it, the device has to rest for a moment before shaking counts again.
  void OnRest(bool rests) {
    bool isPlaying = stepState == ::StepState::Playing;
    _canShake = isPlaying && !rests;
    // _isShaking is left as it was. If it was true, a still reading has to clear it before
    // ShakeCup can run again.
    if (isPlaying && rests) StopShakeCup();
  }

  void OnMixed() {
    // The step is still playing during the wait below, so a pause that ends then would otherwise
    // set _canShake again.
    LevelRest::OnChange.Remove(this, &Shake::OnRest);
    _goIngredients->SetActive(false);
    _canShake = false;
    StopShakeCup();
    _moveObject->OnEndStep.Add(this, &Step::EndStep);
    AfterReal(1, [this] { _moveObject->StartStep(); });
  }

  void Finish() override {
    _moveObject->OnEndStep.Remove(this, &Step::EndStep);
    MiniStepBase::Finish();
  }

  Ref<TweenPlayer> _shakeTween;  // on the invitation to shake
  Ref<Shaker> _shaker;
  Ref<Picture> _sprShakeLiquid;  // its alpha is how far the drink is mixed
  Ref<SceneObject> _goIngredients;
  Ref<MoveObject> _moveObject;
  bool _isShaking = false;
  bool _canShake = false;
  Tween _fadeLiquidTween;
  float accelerometerUpdateInterval = 1.0f / 60;
  float lowPassKernelWidthInSeconds = 1;
  float shakeDetectionThreshold = 1.7f;  // in g
  ShakeFilter _filter;

  BOOST_DESCRIBE_CLASS(Shake, (MiniStepBase), (), (),
                       (_shakeTween, _shaker, _sprShakeLiquid, _goIngredients, _moveObject,
                        accelerometerUpdateInterval, lowPassKernelWidthInSeconds, shakeDetectionThreshold))
};
CONTENT_TYPE(Shake);

}  // namespace Tovari::MilkTeaLevel
