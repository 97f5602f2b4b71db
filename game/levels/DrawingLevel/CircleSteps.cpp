/*
 * Three steps that turn a sheet into one with a round hole: a compass draws the circle, scissors
 * cut along it, and the disc is pulled out. The first two work alike: OnFrame waits until the
 * dragged tool is close enough and snaps it into place, then a held button drives the motion and
 * its release pauses it. Drawing adds points to a Line, and cutting walks along the points of its
 * own Line reference by index. Each step reports through CountCondition after its tool or disc has
 * finished its exit animation.
 */
#include "engine/draw/Shapes.h"
#include "game/framework/LevelRest.h"
#include "game/kits/common/LoopSounds.h"
#include "game/kits/common/SoundNamed.h"
#include "game/kits/controls/ButtonObject.h"
#include "game/levels/DrawingLevel/JudgingStep.h"
#include "game/shell/level/HeartHandler.h"

namespace LevelDrawingPicture {

// The compass snaps to the sheet, and turns once while the button is held. It leaves one point a frame.
class StepDrawCircle : public ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    _buttonObject->OnButtonPressed.Add(this, &StepDrawCircle::OnButtonPressedCallback);
    _buttonObject->OnButtonReleased.Add(this, &StepDrawCircle::OnButtonReleasedCallback);
    _buttonObject->SetInteractable(false);
    _compaDraggable->OnBeginDrag.Add(this, &StepDrawCircle::OnBeginDrag);
    _compaDraggable->SetInteractable(true);
  }

  // A change of LevelRest counts as letting go of the button, so neither the turn nor the sound
  // runs on. When nothing is being drawn the callback does nothing.
  void OnWake() override { LevelRest::OnChange.Add(this, &StepDrawCircle::OnButtonReleasedCallback); }

  void OnFrame() override {
    if (stepState != ::StepState::Playing) return;
    if (_isDrawing) DrawLine();
    // Place hides the draggable, so the IsShown test keeps it from being placed again on the next
    // frame.
    if (_compaDraggable->Object().IsShown() && IsCloser(*_compaDraggable, *_targetPoint, _distance)) Place();
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    _buttonObject->OnButtonPressed.Remove(this, &StepDrawCircle::OnButtonPressedCallback);
    _buttonObject->OnButtonReleased.Remove(this, &StepDrawCircle::OnButtonReleasedCallback);
    KillTweens(*_compa);
    _compa->SetActive(false);
    _compaDraggable->OnBeginDrag.Remove(this, &StepDrawCircle::OnBeginDrag);
  }

 private:
  static constexpr ESound kSound = ESound::DrawingPicture_Drawing;

  void OnBeginDrag() { HeartHandler::Instance().Correct(); }

  void Place() {
    _compaDraggable->Disable();
    _compaDraggable->Object().SetActive(false);
    // The button waits for the pop-in to end, so the compass can't start to turn while it is still
    // growing.
    PopIn(*_compa).OnComplete({this, [this] { _buttonObject->SetInteractable(true); }});
  }

  void OnButtonPressedCallback() {
    if (!_isDrawing && !_isComplete) StartRotation();
  }

  void OnButtonReleasedCallback() {
    if (_isDrawing) StopRotation();
  }

  void StartRotation() {
    _isDrawing = true;
    LoopSounds::Of(Object()).Play(kSound);
    // A fresh circle takes 360 / 50 = 7.2 seconds at the default speed. Let go after 3 seconds,
    // and 4.2 remain; the next press turns 4.2 * 50 = 210 degrees, which with the 150 already
    // drawn makes 360. The speed stays the same however often the turn is interrupted.
    float seconds = _remainingTime > 0 ? _remainingTime : 360 / _rotationSpeed;
    _rotationTweener = TurnBy(*_compa, seconds * _rotationSpeed, seconds)
                           .Ease(EEase::Linear)
                           .OnComplete({this, &StepDrawCircle::CloseCircle});
  }

  void StopRotation() {
    _isDrawing = false;
    LoopSounds::Of(Object()).Stop(kSound);
    if (!_rotationTweener.IsActive()) return;
    _remainingTime = _rotationTweener.Duration() - _rotationTweener.Elapsed();
    _rotationTweener.Kill();
  }

  void DrawLine() { _lineRenderer->AddPoint(_drawPoint->Position()); }

  void CloseCircle() {
    // Set before the tool shrinks away, because the button's handlers stay attached until Finish
    // and a press in that half second would start another turn.
    _isComplete = true;
    StopRotation();
    _remainingTime = 0;
    _lineRenderer->SetClosed(true);
    HideTool({this, CountCondition});
  }

  void HideTool(Callback<> onComplete) { ShrinkAway(*_compa).OnComplete(std::move(onComplete)); }

  Ref<ButtonObject> _buttonObject;
  Ref<Draggable> _compaDraggable;
  Ref<SceneObject> _compa;  // as it stands on the sheet, with its needle at its place
  Ref<SceneObject> _drawPoint;
  Ref<SceneObject> _targetPoint;
  Ref<Line> _lineRenderer;
  float _rotationSpeed = 50;  // degrees a second
  float _distance = 2;
  bool _isComplete = false;
  bool _isDrawing = false;
  Tween _rotationTweener;
  float _remainingTime = 0;  // of a turn that was interrupted

  BOOST_DESCRIBE_CLASS(StepDrawCircle, (ConditionStep), (), (),
                       (_buttonObject, _compaDraggable, _compa, _drawPoint, _targetPoint, _lineRenderer,
                        _rotationSpeed, _distance, _isComplete))
};
CONTENT_TYPE(StepDrawCircle);

// The scissors snap to where the circle began, from anywhere on it, and follow it while the button is held,
// one point a frame.
class StepCutCircle : public JudgingStep {
 public:
  // Judging starts at initialisation and not in StartStep, so picking up the scissors before this
  // step is playing is judged too, as a pick at the wrong time.
  void InitStep() override { JudgePicksOf(*_cutter, HomeOf(*_cutter)); }

  void StartStep() override {
    JudgingStep::StartStep();
    HeartHandler::Instance().ReadyForNextStep();
    _cutter->SetInteractable(true);
  }

  void OnWake() override { LevelRest::OnChange.Add(this, &StepCutCircle::OnButtonReleasedCallback); }

  void OnFrame() override {
    if (stepState != ::StepState::Playing) return;
    if (_isCutting) Cutting();
    if (!_isPaperDetected && IsAtCircle()) Run(Snap());
  }

 protected:
  void Finish() override {
    JudgingStep::Finish();
    _buttonObject->OnButtonPressed.Remove(this, &StepCutCircle::OnButtonPressedCallback);
    _buttonObject->OnButtonReleased.Remove(this, &StepCutCircle::OnButtonReleasedCallback);
    _buttonObject->SetInteractable(false);
    StopJudging();
    _cutter->Object().SetActive(false);
  }

 private:
  // True near the target point, or anywhere within the circle's radius plus a margin of 0.5 from
  // the centre. With a radius of 3 that is any place less than 3.5 from the centre. The radius
  // comes from the first point of the line, so the line must already have points.
  bool IsAtCircle() const {
    constexpr float kBeside = 0.5f;
    float radius = FlatDistance(_lineRenderer->Point(0), _tfCenterPoint->Position());
    return IsCloser(*_cutter, *_targetPoint, _distance) ||
           IsCloser(*_cutter, *_tfCenterPoint, radius + kBeside);
  }

  Task Snap() {
    // Set ahead of the wait below, so that later frames don't start a second snap.
    _isPaperDetected = true;
    _vertexCount = 0;
    _cutter->Disable();
    KillTweens(_cutter->Object());
    Vec3 start = _lineRenderer->Point(0);
    // The move isn't awaited: it runs beside the turn, which takes the same 0.5 seconds. The
    // button's handlers are added only after that, so a press during the snap can't start the cut.
    Move(*_cutter, start, 0.5f);
    co_await Turn(*_cutter, CalculateAngle(start), 0.5f);
    _buttonObject->OnButtonPressed.Add(this, &StepCutCircle::OnButtonPressedCallback);
    _buttonObject->OnButtonReleased.Add(this, &StepCutCircle::OnButtonReleasedCallback);
    _goToolBeforeCut->SetActive(false);
    _goToolWhenCutting->SetActive(true);
  }

  bool HasWayLeft() const { return _vertexCount < _lineRenderer->PointCount() - 1; }

  void OnButtonPressedCallback() {
    if (HasWayLeft()) SetCutting(true);
  }

  void OnButtonReleasedCallback() { SetCutting(false); }

  void SetCutting(bool isCutting) {
    // Leaves early when nothing changes, so the sound and the event follow real starts and stops
    // only. Releases also arrive from LevelRest and while no cut is running.
    if (std::exchange(_isCutting, isCutting) == isCutting) return;
    constexpr ESound kSound = ESound::DrawingPicture_Cutting_Paper;
    isCutting ? LoopSounds::Of(Object()).Play(kSound) : LoopSounds::Of(Object()).Stop(kSound);
    OnCutting.Raise(isCutting);
  }

  // Advances one point per frame, so the cutting time depends on the number of points. With 5
  // points the first three frames move the scissors to points 1, 2 and 3; the fourth raises the
  // index to 4, where HasWayLeft is false, and ends the cut. The index stays there, so a later
  // press can't start it again.
  void Cutting() {
    ++_vertexCount;
    if (!HasWayLeft()) {
      HideTool({this, CountCondition});
      SetCutting(false);
      return;
    }
    _cutter->SetPosition(_lineRenderer->Point(_vertexCount));
    _cutter->Object().SetAngle(CalculateAngle());
    _slit->AddPoint(_cutter->Position());
  }

  // Counterclockwise from straight below the centre, which is 360.
  float CalculateAngle(Vec3 position) const {
    Vec3 way = position - _tfCenterPoint->Position();
    Vec3 direction = way.Length() > 1e-5f ? way / way.Length() : Vec3();
    // The negated y is the cosine of the angle from straight down. The clamp keeps a rounding
    // error just past 1 from making acos return NaN, and 57.29578 turns radians into degrees.
    float angle = std::acos(std::clamp(-direction.y, -1.0f, 1.0f)) * 57.29578f;
    // acos gives only 0 to 180, so the side decides the rest: right of the centre is 90, straight
    // above 180, left 360 - 90 = 270. A position on the centre itself has a zero direction and
    // also gives 270.
    return direction.x > 0 ? angle : 360 - angle;
  }
  float CalculateAngle() const { return CalculateAngle(_cutter->Position()); }

  void HideTool(Callback<> onComplete) { ShrinkAway(*_cutter).OnComplete(std::move(onComplete)); }

  Event<bool> OnCutting;
  Ref<ButtonObject> _buttonObject;
  Ref<Draggable> _cutter;
  Ref<Line> _lineRenderer;
  Ref<Line> _slit;  // what is cut so far
  Ref<SceneObject> _tfCenterPoint;
  Ref<SceneObject> _targetPoint;
  Ref<SceneObject> _goToolBeforeCut;
  Ref<SceneObject> _goToolWhenCutting;
  float _distance = 2;
  bool _isCutting = false;
  bool _isPaperDetected = false;
  int _vertexCount = 0;  // the point on which the scissors stand

  BOOST_DESCRIBE_CLASS(StepCutCircle, (JudgingStep), (), (),
                       (OnCutting, _buttonObject, _cutter, _lineRenderer, _slit, _tfCenterPoint, _targetPoint,
                        _goToolBeforeCut, _goToolWhenCutting, _distance, _isPaperDetected))
};
CONTENT_TYPE(StepCutCircle);

// The disc is pulled out of the sheet, and flies off to that side.
class StepRemoveCircle : public ConditionStep {
 public:
  // The resting place is stored before any drag, as both the pull distance and the side of the
  // exit are measured from it.
  void InitStep() override { _defaultPos = _circleRemover->Position(); }

  void StartStep() override {
    ConditionStep::StartStep();
    _paperOld->SetActive(false);
    _paperNew->SetActive(true);
    _lineRenderer->Object().SetActive(false);
    _circleRemover->SetInteractable(true);
  }

  void OnFrame() override {
    if (stepState != ::StepState::Playing || !_circleRemover->IsDragging()) return;
    if ((_circleRemover->Position() - _defaultPos).Length() > _distance) HideTool({this, CountCondition});
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    _circleRemover->Object().SetActive(false);
  }

 private:
  void HideTool(Callback<> onComplete) {
    PlayIfAny(ESound::DrawingPicture_RemoveCircle);
    _circleRemover->SetCantBack();
    _circleRemover->Disable();
    // These are x positions to end at, not offsets. A disc pulled left of its resting place goes
    // to -10; one pulled straight up or down, with x unchanged, goes to 10.
    float side = _circleRemover->Position().x < _defaultPos.x ? -10 : 10;
    MoveX(*_circleRemover, side, 0.5f).OnComplete(std::move(onComplete));
  }

  Ref<SceneObject> _paperOld;
  Ref<SceneObject> _paperNew;
  Ref<Line> _lineRenderer;
  Ref<Draggable> _circleRemover;
  float _distance = 3;
  Vec3 _defaultPos;

  BOOST_DESCRIBE_CLASS(StepRemoveCircle, (ConditionStep), (), (),
                       (_paperOld, _paperNew, _lineRenderer, _circleRemover, _distance))
};
CONTENT_TYPE(StepRemoveCircle);

}  // namespace LevelDrawingPicture
