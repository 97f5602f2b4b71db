/*
 * Runs the grilling of the skewers as one step driven by callbacks. A carrier tray brings them in,
 * each one dragged to the grill takes a place there, and the last sends that tray away and starts
 * the fire. From then on the heat bar reports to OnCheckProgress, which adds up good and bad time,
 * pauses for the flips, and finally offers the skewers again for the second tray. Taps on the fan
 * feed the bar, and the handovers wait for a slide or a camera move to end.
 */
#include "engine/scene/Clock.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/SoundNamed.h"
#include "game/kits/controls/ProgressGrill.h"
#include "game/kits/phase/StepBase.h"
#include "game/levels/BarbecueLevel/Props.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/VibrationManager.h"

namespace BBQLevel {

class Fan : public Component {
 public:
  Event<> OnFanClick;

  void Init() { _btn2D->AddClickEvent({this, &Fan::ClickFan}); }
  void RemoveEvent() { _btn2D->RemoveClickEvent({this, &Fan::ClickFan}); }

 private:
  void ClickFan() {
    PlayIfAny(ESound::SFX_Fanning);
    VibrationManager::Instance().Vibrate(150);
    OnFanClick.Raise();
    // A squash still running is finished first, so that the height read below is the resting one.
    // Two passes back and forth end where they began: 1 goes to 0.9 and back to 1. Otherwise quick
    // taps would each start from a height already squashed, and the model would shrink.
    _squash.Complete();
    _squash = ScaleY(*_model, _model->Scale().y * 0.9f, 0.1f).Loops(2, ELoop::BackAndForth);
  }

  Ref<QoxCommon::Button2D> _btn2D = ".";
  Ref<SceneObject> _model;
  Tween _squash;

  BOOST_DESCRIBE_CLASS(Fan, (Component), (OnFanClick), (), (_btn2D, _model))
};
CONTENT_TYPE(Fan);

// The skewers go onto the grill, and their time runs while the fan keeps the heat right. Half way each is
// flipped, and in the end they go onto a tray.
class GrillBBQ : public StepBase {
 public:
  Event<> OnGrillFull;
  Event<> OnTimeToFlip;
  Event<> OnGrilled;

  void StartStep() override {
    StepBase::StartStep();
    _goHandTutorial->SetActive(true);
    // Kept for CheckSkewerFlipDone, which zooms back to this size.
    _currentCamSize = CameraController::Instance().CurOrthoSize();
    AudioManager::Instance().PlaySound(ESound::SFX_Coal, 1, 0, true);
    _fan->OnFanClick.Add(this, &GrillBBQ::ClickFan);
    _fan->Init();
    for (const Ref<SkewerInGrill>& skewer : _skewerList) {
      skewer->ChangeContactFilterLayer(_layerGrill);
      Offer(*skewer, *this, [this, skewer] { PutOnGrill(skewer); });
      skewer->SetActiveDrag(false);
      // The grill pictures follow the order stored in the skewer, so SetIngredients must have run
      // before this step. With an empty order no picture is set.
      skewer->SetGrillSprite(_spriteGrillDic);
      skewer->Init([this] { return CheckFlip(); }, {this, &GrillBBQ::CheckSkewerFlipDone});
      skewer->SetActiveButton(false);
    }
    PutAt(*_tray, kLeft);
    PutAt(*_tfTray, -1.5f);
    SlideTo(*_tfTray, kMiddle).OnComplete({this, &GrillBBQ::UnlockSkewers});
    _progressGrill->OnProgress.Add(this, &GrillBBQ::OnCheckProgress);
    _progressGrill->SetBarNormalized(0.5f);
    SetActiveFan(false);
  }

 protected:
  void Finish() override {
    AudioManager::Instance().StopSound(ESound::SFX_Coal);
    _fan->OnFanClick.Remove(this, &GrillBBQ::ClickFan);
    StepBase::Finish();
  }

 private:
  static constexpr float kHardFrom = 12;  // seconds of grilling
  static constexpr float kZoomSeconds = 0.4f;

  // Only time with good heat counts. With the default of 20 the flips are due at 10 seconds, the
  // bar gets harder from 12 and the skewers are done at 20. kHardFrom is fixed and does not move
  // with _maxGrillTime.
  float TimeToFlip() const { return _maxGrillTime * 0.5f; }
  bool CheckFlip() const { return _currentGrillTime >= TimeToFlip(); }

  // Runs once a tray has come to rest, first the carrier and later the serving tray, because the
  // spot where a skewer lies now is the one it returns to when it is let go.
  void UnlockSkewers() {
    for (const auto& skewer : _skewerList) {
      skewer->SetActiveDrag(true);
      skewer->SetInitPosition();
    }
  }

  void SetActiveFan(bool isActive) {
    _progressGrill->SetActive(isActive);
    _fan->Object().SetActive(isActive);
    _progressGrill->Object().SetActive(isActive);
  }

  void ClickFan() {
    _goHandTutorial->SetActive(false);
    _progressGrill->Add();
  }

  void PutOnGrill(Ref<SkewerInGrill> skewer) {
    auto placed = [this, skewer](bool isLast) {
      skewer->SetPosition(skewer->Position().WithZ(-1));
      skewer->SetInitPosition();
      // The last place on the grill starts the fire, not the last skewer in the list, so the two
      // numbers must agree.
      if (isLast) SlideTo(*_tfTray, kLeft).OnComplete({this, &GrillBBQ::BeginGrilling});
    };
    _grill->Receive(*skewer, {this, placed});
  }

  void BeginGrilling() {
    for (const auto& skewer : _skewerList) skewer->SetActiveButton(true);
    SetActiveFan(true);
    _fxSmoke->Play();
    OnGrillFull.Raise();
  }

  // Smoke and glow follow every report of the bar, but only those with isUpdate set move the two
  // timers.
  void OnCheckProgress(float value, bool isUpdate) {
    _fxSmoke->Object().SetScale(value);
    _fxSmokeBurn->Object().SetScale(value);
    _sprGlowFire->SetAlpha(value);
    // Grill time stays past the half after the flips, so the flag is what lets the second half
    // run.
    if (CheckFlip() && !_isFlipAllSkewer) return AskForFlips();
    if (!isUpdate) return;
    // The hand comes back each time the heat has sunk too low.
    bool wasCold = std::exchange(_isCold, !_progressGrill->IsValid() && value < 0.5f);
    // Only the change to cold shows the hand. A tap that hides it is not undone by the next report
    // while the heat is still low.
    if (_isCold && !wasCold) _goHandTutorial->SetActive(true);
    if (!_progressGrill->IsValid()) {
      ChangeSmoke(*_fxSmokeBurn, *_fxSmoke);
      // Grill time stands still meanwhile. Bad time must run in one piece: after 1.5 wrong seconds
      // a single good report sets it back to 0.
      _currentGrillWrongTime += Clock::DeltaTime();
      return CheckProgressWrong();
    }
    ChangeSmoke(*_fxSmoke, *_fxSmokeBurn);
    _currentGrillTime += Clock::DeltaTime();
    if (_currentGrillTime >= kHardFrom) _progressGrill->InscreaseHardness();
    _currentGrillWrongTime = 0;
    CheckProgressDone();
  }

  void CheckProgressWrong() {
    if (_currentGrillWrongTime < _maxGrillWrongTime) return;
    // Counts afresh, so heat that stays wrong is punished again after each further
    // _maxGrillWrongTime.
    _currentGrillWrongTime = 0;
    _progressGrill->Punish();
  }

  void AskForFlips() {
    _isTimeToFlip = true;
    SetActiveFan(false);
    CameraController::Instance().DoPosition(0, 1.32f, kZoomSeconds);
    CameraController::Instance().SetSizeWithTween(3.2f, kZoomSeconds);
    _fxSmoke->Stop();
    OnTimeToFlip.Raise();
  }

  void CheckSkewerFlipDone() {
    // Each skewer reports once, since DoFlip gives its callback away. With three skewers the
    // counts 1 and 2 return here and 3 goes on.
    if (++_currentSkewerFlip < std::ssize(_skewerList)) return;
    _isFlipAllSkewer = true;
    _goHandTutorial->SetActive(true);
    _progressGrill->SetBarNormalized(0.5f);
    After(0.2f, [this] {
      auto& camera = CameraController::Instance();
      camera.DoPosition(0, 0, kZoomSeconds);
      // The fan and the bar come back only when the camera has arrived.
      camera.SetSizeWithTween(_currentCamSize, kZoomSeconds, 0, {this, [this] { SetActiveFan(true); }});
      _fxSmoke->Play();
    });
  }

  void CheckProgressDone() {
    if (_currentGrillTime < _maxGrillTime) return;
    _isGrilled = true;
    _progressGrill->OnProgress.Remove(this, &GrillBBQ::OnCheckProgress);
    SetActiveFan(false);
    // Not before: a finger that still holds the last skewer as the grilling begins would take it up again,
    // and its drag would lie over its flip button from then on.
    for (const Ref<SkewerInGrill>& skewer : _skewerList) {
      skewer->SetProgressGrill(1);
      // Receive retired the skewers on their way to the grill, which cleared their events, so they
      // are set up again here. Dragging stays off until UnlockSkewers runs after the slide below.
      skewer->InitCallback();
      skewer->ChangeContactFilterLayer(_layerPlate);
      Offer(*skewer, *this, [this, skewer] { PutOnTray(*skewer); });
    }
    SlideTo(*_tray, kMiddle).OnComplete({this, &GrillBBQ::UnlockSkewers});
    _fan->RemoveEvent();
    SlideTo(*_fan, kLeft);
    OnGrilled.Raise();
  }

  void PutOnTray(SkewerInGrill& skewer) {
    PlayIfAny(ESound::SFX_BBQ_Drop);
    _tray->Receive(skewer, {this, [this](bool isLast) {
                              if (isLast) SlideTo(*_tray, kRight).OnComplete({this, &Step::EndStep});
                            }});
  }

  Ref<SceneObject> _goHandTutorial;
  std::vector<Ref<SkewerInGrill>> _skewerList;
  Ref<Fan> _fan;
  Ref<Plate2> _tray;         // takes them away
  Ref<SceneObject> _tfTray;  // brings them
  Ref<Picture> _sprGlowFire;
  Ref<Grill> _grill;
  Ref<ProgressGrill> _progressGrill;
  Ref<Effect> _fxSmoke;
  Ref<Effect> _fxSmokeBurn;
  float _maxGrillTime = 20;
  float _maxGrillWrongTime = 2;
  std::vector<std::string> _layerGrill;
  std::vector<std::string> _layerPlate;
  SpriteTable _spriteGrillDic;
  bool _isTimeToFlip = false;
  bool _isFlipAllSkewer = false;
  bool _isGrilled = false;
  bool _isCold = false;
  int _currentSkewerFlip = 0;
  float _currentGrillTime = 0;
  float _currentGrillWrongTime = 0;
  float _currentCamSize = 0;

  BOOST_DESCRIBE_CLASS(GrillBBQ, (StepBase), (OnGrillFull, OnTimeToFlip, OnGrilled), (),
                       (_goHandTutorial, _skewerList, _fan, _tray, _tfTray, _sprGlowFire, _grill,
                        _progressGrill, _fxSmoke, _fxSmokeBurn, _maxGrillTime, _maxGrillWrongTime,
                        _layerGrill, _layerPlate, _spriteGrillDic, _isTimeToFlip, _isFlipAllSkewer,
                        _isGrilled))
};
CONTENT_TYPE(GrillBBQ);

}  // namespace BBQLevel
