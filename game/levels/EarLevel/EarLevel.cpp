// The level and its earrings, which come off first and go back on last.
#include "engine/draw/Canvas.h"
#include "game/kits/common/GlideHome.h"
#include "game/kits/common/PlaySound.h"
#include "game/kits/condition/Detection.h"
#include "game/levels/EarLevel/Moves.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/GameLevel.h"
#include "game/shell/level/LevelManager.h"

namespace Level3::EarTreatment {

// Plays a level in which earrings are dragged from an ear to a tray and later back to the ear.
// Both steps build on EarringStep, which pairs each earring with a point by index and hangs it
// there. During removal the tray's detection goes to the earring, which passes it on to the
// StepRemoveEarring above it. During wearing the step itself measures, frame by frame, how far the
// picked earring is from its point. Either step ends when its count reaches the number of
// earrings.
class Level3EarTreatment : public GameLevel {
 public:
  void StartLevel() override {
    _blingEffect->SetActive(false);
    _bgCanvas->SetKind(ECanvas::Level);
    CameraController::Instance().SetPosition(0, 0);
    CameraController::Instance().SetSize(5, true);
    GameLevel::StartLevel();
  }
  void EndLevel() override {
    GameLevel::EndLevel();
    _blingEffect->SetActive(true);
    LevelManager::Instance().WinLevel(1.5f);
  }

 private:
  Ref<Canvas> _bgCanvas;
  Ref<SceneObject> _blingEffect;

  BOOST_DESCRIBE_CLASS(Level3EarTreatment, (GameLevel), (), (), (_bgCanvas, _blingEffect))
};
CONTENT_TYPE(Level3EarTreatment);

class StepRemoveEarring;

// Begins below the step that takes it off.
class Earring : public Vessar::Draggable {
 public:
  void OnWake() override;
  void OnPlaced();
  bool GetIsDragging() const { return IsDragging(); }
  // Locked, and at its own size.
  void HangAt(SceneObject& point) {
    Lock();
    // Comes before the glide, so that an older tween cannot pull the earring away from its new
    // point.
    KillTweens(Object());
    Object().SetParent(&point);
    GlideHome::ToLocal(*this, {});
    Object().SetScale(1);
  }

 private:
  Ref<StepRemoveEarring> _stepRemoveEarring;

  BOOST_DESCRIBE_CLASS(Earring, (Vessar::Draggable), (), (), ())
};
CONTENT_TYPE(Earring);

class Tray : public Vessar::Detectable {
 public:
  void InvokeTransformDetected(SceneObject& detector) override {
    Detectable::InvokeTransformDetected(detector);
    if (Ref<Earring> earring = detector.Get<Earring>()) earring->OnPlaced();
  }

  BOOST_DESCRIBE_CLASS(Tray, (Vessar::Detectable), (), (), ())
};
CONTENT_TYPE(Tray);

// Each earring has a point of its own, on the tray or on the ear.
class EarringStep : public Vessar::ConditionStep {
 public:
  void HideTray() { SlideTo(*_tray, -kOffScreen, 0.5f); }

 protected:
  // The place in _earrings picks the point: the second earring has index 1 and goes to _points[1],
  // so both lists must keep the same order. An earring that is not listed gives an index equal to
  // the list's size, and at() throws unless there are more points than earrings.
  void Hang(Earring& earring) {
    earring.HangAt(*_points.at(std::ranges::find(_earrings, Ref<Earring>(earring)) - _earrings.begin()));
    Buzz();
  }

  Ref<SceneObject> _tray;
  std::vector<Ref<Earring>> _earrings;
  std::vector<Ref<SceneObject>> _points;
  // A count of earrings taken off in StepRemoveEarring, but the index of the one picked last in
  // StepWearEarrings.
  int _currentEarringIndex = 0;

  BOOST_DESCRIBE_CLASS(EarringStep, (Vessar::ConditionStep), (HideTray), (_tray, _earrings, _points), ())
};

class StepRemoveEarring : public EarringStep {
 public:
  void StartStep() override {
    EarringStep::StartStep();
    _currentEarringIndex = 0;
  }
  void OnPlaced(Earring& earring) {
    // The same earrings touch the same tray again when they are put on.
    if (stepState != ::StepState::Playing) return;
    PlayDeattachSound();
    Hang(earring);
    if (++_currentEarringIndex == std::ssize(_earrings)) EndStep();
  }

 private:
  static void PlayDeattachSound() {
    AudioManager::Instance().PlaySound(ESound::EarTreament_Earring_Deattach);
  }
  void Finish() override {
    // The last earring is hung just before the step ends; the pause gives it time to settle before
    // the tray slides off.
    After(0.3f, [this] {
      HideTray();
      EarringStep::Finish();
    });
  }

  BOOST_DESCRIBE_CLASS(StepRemoveEarring, (EarringStep), (), (), ())
};
CONTENT_TYPE(EarringStep);
CONTENT_TYPE(StepRemoveEarring);

void Earring::OnWake() {
  Draggable::OnWake();
  // Looked up once at wake, before HangAt changes the parent, so the link does not depend on where
  // the earring hangs later.
  _stepRemoveEarring = Object().FindAbove<StepRemoveEarring>();
}

void Earring::OnPlaced() {
  if (_stepRemoveEarring) _stepRemoveEarring->OnPlaced(*this);
}

class StepWearEarrings : public EarringStep {
 public:
  void InitStep() override {
    EarringStep::InitStep();
    _tray->SetActive(false);
  }
  void StartStep() override {
    EarringStep::StartStep();
    HideInsideEar();
    ShowEar();
    Run(ShowTray());
  }
  void SetCurrentEarringIndex(int index) { _currentEarringIndex = index; }

  void OnFrame() override {
    if (stepState != ::StepState::Playing || _indexCount >= std::ssize(_earrings)) return;
    Earring& earring = *_earrings.at(_currentEarringIndex);
    if (FlatDistance(earring.Position(), _points.at(_currentEarringIndex)->Position()) <= 0.5f)
      OnPlaced(earring);
  }

 private:
  void HideInsideEar() {
    SlideTo(*_insideEar, kOffScreen, 0.36f).OnComplete({this, [this] { _insideEar->SetActive(false); }});
  }
  void ShowEar() {
    _ear->SetActive(true);
    SlideTo(*_ear, 0, 0.5f);
  }
  // The start positions are reset only after the tray has arrived, 0.3 s of delay and 0.5 s of
  // sliding. Taken earlier, they would belong to a place the tray is still leaving.
  Task ShowTray() {
    _tray->SetActive(true);
    co_await SlideTo(*_tray, 0, 0.5f).Delay(0.3f);
    for (const auto& earring : _earrings) earring->ResetStartPosition();
    RegisterOnBeginDrag();
  }

  void RegisterOnBeginDrag() {
    for (int i = 0; i < std::ssize(_earrings); ++i)
      _picks.Add(&*_earrings[i], _earrings[i]->OnBeginDrag, this, [this, i] { SetCurrentEarringIndex(i); });
  }
  void UnregisterOnBeginDrag() { _picks.End(); }

  void OnPlaced(Earring& earring) {
    // Being within 0.5 of the point is not enough: an earring 0.4 away counts while it is held,
    // but not while it merely rests there.
    if (!earring.IsDragging()) return;
    _attachSound->Play();
    Hang(earring);
    if (++_indexCount == std::ssize(_earrings)) EndStep();
  }

  void Finish() override {
    UnregisterOnBeginDrag();
    HideTray();
    EarringStep::Finish();
  }

  Ref<SceneObject> _ear;
  Ref<SceneObject> _insideEar;
  Ref<PlaySound> _attachSound;
  // Kept apart from the index because the order is free: picking the second earring first sets the
  // index to 1, and hanging it makes this count 1.
  int _indexCount = 0;
  Listeners _picks;

  BOOST_DESCRIBE_CLASS(StepWearEarrings, (EarringStep), (SetCurrentEarringIndex), (),
                       (_ear, _insideEar, _attachSound))
};
CONTENT_TYPE(StepWearEarrings);

}  // namespace Level3::EarTreatment
