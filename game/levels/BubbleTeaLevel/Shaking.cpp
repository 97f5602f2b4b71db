/*
 * Turns shaking the device into mixing the drink. One component decides in each frame whether a
 * shake is going on, and the step reads that flag, starts or stops the cup's motion when it
 * changes, and adds up the time shaken. Covering the cup has to come first, since it is what
 * allows shaking at all. Sound, vibration and the swinging cup start together and must be stopped
 * together, also when the step is switched off midway.
 */
#include "game/kits/common/ShakeFilter.h"
#include "game/levels/BubbleTeaLevel/Moves.h"

namespace Tovari::Brelmo::BobaTea {

// Tells in each frame whether the device is being shaken: never while the game stands still.
class Accelerometer : public Component {
 public:
  bool IsShaking = false;
  bool CanShake = true;  // while the level is played

  void OnWake() override {
    // CanShake follows changes only, so until the first one it keeps its initial true.
    LevelManager::Instance().CurLevelState.OnValueChanged.Add(
        this, [this](ELevelState state) { CanShake = state == ELevelState::Playing; });
  }

  void OnFirstFrame() override {
    // The second value is the share of the window that one update covers: with the defaults, 1/60
    // over 1, or about 0.017. The window must not be zero.
    _filter.Begin(shakeDetectionThreshold, accelerometerUpdateInterval / lowPassKernelWidthInSeconds);
  }

  // While CanShake is false the filter is not even read, and the flag falls to false in the same
  // frame.
  void OnFrame() override { IsShaking = CanShake && _filter.Read(); }

 private:
  float shakeDetectionThreshold = 2;  // in g
  float accelerometerUpdateInterval = 1.0f / 60;
  float lowPassKernelWidthInSeconds = 1;
  ShakeFilter _filter;

  BOOST_DESCRIBE_CLASS(Accelerometer, (Component), (), (),
                       (shakeDetectionThreshold, accelerometerUpdateInterval, lowPassKernelWidthInSeconds))
};
CONTENT_TYPE(Accelerometer);

// The cup is covered and shaken, in as many bursts as the player likes.
class Step7 : public Step {
 public:
  void InitStep() override {
    Hide({&*_goCover, &*_goHighlight, &*_goShakeTutorial, &*_goProgressBar});
    Park(*_cover, *_tfHidePos);
    _srMix->SetAlpha(0);
  }

  void StartStep() override {
    Step::StartStep();
    NextHint();
    // A restarted step begins with no progress, and shaking waits until the cover is on.
    _canShake = _isDoneShake = false;
    _shakedTime = 0;
    OfferAfter(Move(*_cover, _tfShowPos->Position(), 1), *_cover).OnComplete({this, [this] {
                                                                                _goHighlight->SetActive(true);
                                                                              }});
  }

  void OnCondition() {
    Play(ESound::SFX_Place);
    _cover->SetInteractable(false);
    Hide({&*_goHighlight, &_cover->Object()});
    _goCover->SetActive(true);
    // The cup may still be moving, and an older tween would compete with this one.
    KillTweens(*_tfCup);
    MoveX(*_tfCup, 0, 0.5f).OnComplete({this, [this] {
                                          Show({&*_goProgressBar, &*_goShakeTutorial});
                                          // Allowed only when the cup has arrived: starting or
                                          // stopping a shake sets its angle, and stopping kills
                                          // its tweens, which would cut the move short.
                                          _canShake = true;
                                        }});
  }

  void OnFrame() override {
    if (!_canShake || _isDoneShake) return;
    if (_shakeDetection->IsShaking) {
      // The exchange yields the state of the frame before, so the cup starts swinging once per
      // burst and stops once after it, while Mix runs in each shaken frame.
      if (!std::exchange(_isShaking, true)) ShakeCup();
      _goShakeTutorial->SetActive(false);
      Mix();
    } else if (std::exchange(_isShaking, false)) {
      StopShakeCup();
      _goShakeTutorial->SetActive(true);
    }
  }

  void OnDisabled() override { FallSilent(); }

 protected:
  void Finish() override {
    Step::Finish();
    Hide({&*_goCover, &*_goProgressBar});
    VibrationManager::Instance().StopVibrate();
  }

 private:
  static constexpr float SHAKE_TIME = 3;

  void Mix() {
    // The time is kept between bursts: 1.2 s now and 1.8 s later fill the bar. After the first 1.2
    // s it stands at 0.4, with the milk tea at 0.6 and the mix at 0.4.
    _shakedTime += Clock::DeltaTime();
    float process = Clamp01(_shakedTime / SHAKE_TIME);
    _progressBarImage->SetFillAmount(process);
    _srMilkTea->SetAlpha(1 - process);
    _srMix->SetAlpha(process);
    if (_shakedTime < SHAKE_TIME) return;
    // Set before the cover fades, so that OnFrame returns early and EndStep is asked for only
    // once.
    _isDoneShake = true;
    StopShakeCup();
    Fade(*_srCover, 0, 1).OnComplete({this, &Step7::EndStep});
  }

  void ShakeCup() {
    VibrationManager::Instance().VibrateLoop(100, 1);
    _shakeSoundChannel = AudioManager::Instance().PlaySound(ESound::SFX_Boba_Shake, 1, 0, true);
    // Starting from -30 makes the endless swing to 30 and back even on both sides, 0.3 s each way.
    _tfCup->SetLocalAngles({0, 0, -30});
    Turn(*_tfCup, 30, 0.3f).Local().Ease(EEase::Linear).Loops(-1, ELoop::BackAndForth);
    _goCupShadow->SetActive(false);
  }

  void StopShakeCup() {
    FallSilent();
    // The swing never ends by itself, and it would overwrite the upright angle set next.
    KillTweens(*_tfCup);
    _tfCup->SetLocalAngles({});
    _goCupShadow->SetActive(true);
  }

  // The channel is forgotten: it goes on to play other sounds.
  void FallSilent() {
    // The field is emptied as it is read, so a second call finds no channel to stop. That matters
    // because both StopShakeCup and OnDisabled come here.
    if (Ref<Framework::SoundChannel> channel = std::exchange(_shakeSoundChannel, {})) channel->Stop();
    VibrationManager::Instance().StopVibrate();
  }

  Ref<DragToPosition> _cover;
  Place _tfShowPos, _tfHidePos, _tfCup;
  Place _goCover, _goHighlight, _goShakeTutorial, _goCupShadow, _goProgressBar;
  Ref<Picture> _srMilkTea, _srMix, _srCover, _progressBarImage;
  Ref<Accelerometer> _shakeDetection;
  bool _canShake = false;
  bool _isDoneShake = false;
  bool _isShaking = false;
  float _shakedTime = 0;
  Ref<Framework::SoundChannel> _shakeSoundChannel;

  BOOST_DESCRIBE_CLASS(Step7, (Step), (OnCondition), (),
                       (_cover, _tfShowPos, _tfHidePos, _tfCup, _goCover, _goHighlight, _goShakeTutorial,
                        _goCupShadow, _srMilkTea, _srMix, _srCover, _shakeDetection, _goProgressBar,
                        _progressBarImage, _canShake))
};
CONTENT_TYPE(Step7);

}  // namespace Tovari::Brelmo::BobaTea
