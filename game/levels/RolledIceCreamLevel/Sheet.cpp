// Purée and ice cream are spread over the plate, and the frozen sheet is cut into strips.
#include "engine/scene/Clock.h"
#include "game/kits/snapping/DragToPosition.h"
#include "game/kits/snapping/ScratchDetect.h"
#include "game/levels/RolledIceCreamLevel/BlueberrySpoon.h"
#include "game/levels/RolledIceCreamLevel/Feedback.h"

namespace Tovari::Brelmo::IceCream1 {

// The spoon paints a card in restore mode, which is looked at once a second. It ends only by
// `CheckDoneStep`, after a look has found the card done.
class Step3 : public Step {
 public:
  void InitStep() override {
    _goScratch->SetActive(false);
    _blueberryCollider->SetEnabled(false);
    _spoon->SetInteractable(false);
    _tfBlueberryBowl->SetPosition(_tfHidePos->Position());
  }

  void StartStep() override {
    Step::StartStep();
    _isDone = false;
    _goScratch->SetActive(true);
    StartRoutine(LayOut(*_blueberryScratch));
    Run(BringBowl());
    InitSound();
  }

  // A call before the card is found done changes nothing. Setting the state to Done ahead of the
  // one second slide stops the looks in OnFrame and makes a second call return, so the bowl isn't
  // sent off twice.
  void CheckDoneStep() {
    if (!_isDone || stepState != ::StepState::Playing) return;
    _blueberryScratch->Clear();
    stepState = ::StepState::Done;
    _spoon->SetInteractable(false);
    SlideBowl(*_tfHidePos).OnComplete({this, &Step::EndStep});
  }

  void OnFrame() override {
    if (_isDone || stepState != ::StepState::Playing || Clock::Time() < _nextTimer) return;
    _nextTimer = Clock::Time() + 1;
    float progress = _blueberryScratch->Progress();
    // A reading of 0 would pass the test for done below, so readings count only after one that
    // isn't 0 has been seen.
    if (progress != 0) _scratched = true;
    if (!_scratched) return;
    // Progress falls towards 0 as the card is painted, and the purée on the spoon thins with it:
    // 0.4 gives an alpha of 0.5. The added 0.1 keeps a trace visible to the end. An undipped spoon
    // is left as it is.
    if (_spoon->HasDipped()) _spoon->SetPureedAlpha(progress + 0.1f);
    // 0.04 is done, while 0.06 waits for another look a second later.
    _isDone = progress <= 0.05f;
  }

 protected:
  virtual void InitSound() { SetScratchSound(ESound::SFX_Sauce_Apply); }
  void Finish() override {
    TurnHint(*this);
    FinishPainting();
  }

  void SetScratchSound(ESound sound) {
    if (auto detect = _blueberryScratch->Object().Get<ScratchDetect>()) detect->SetScratchSound(sound);
  }
  // The ending without the hint. Step3 turns the hint before calling it, and Step4 calls it alone.
  void FinishPainting() {
    Step::Finish();
    _blueberryCollider->SetEnabled(false);
  }

 private:
  Tween SlideBowl(const SceneObject& to) {
    return Move(*_tfBlueberryBowl, to.Position(), 1).Ease(EEase::Linear);
  }

  // Spoon and collider stay off until the bowl has arrived, so that no painting starts during the
  // slide.
  Task BringBowl() {
    co_await SlideBowl(*_tfShowPos);
    _spoon->SetInteractable(true);
    _blueberryCollider->SetEnabled(true);
  }

  Ref<Collider> _blueberryCollider;
  Ref<ScratchCard> _blueberryScratch;
  Ref<BlueberrySpoon> _spoon;
  Ref<SceneObject> _tfBlueberryBowl;  // carries the spoon too
  Ref<SceneObject> _tfShowPos;
  Ref<SceneObject> _tfHidePos;
  Ref<SceneObject> _goScratch;
  bool _isDone = false;
  bool _scratched = false;
  double _nextTimer = 0;

  BOOST_DESCRIBE_CLASS(Step3, (Step), (CheckDoneStep), (),
                       (_blueberryCollider, _blueberryScratch, _spoon, _tfBlueberryBowl, _tfShowPos,
                        _tfHidePos, _goScratch))
};
CONTENT_TYPE(Step3);

// The same painting and the same checks as Step3, with another sound and without turning the hint
// at the end.
class Step4 : public Step3 {
  void InitSound() override { SetScratchSound(ESound::SFX_Spread_Ice_Cream); }
  void Finish() override { FinishPainting(); }

  BOOST_DESCRIBE_CLASS(Step4, (Step3), (), (), ())
};
CONTENT_TYPE(Step4);

// What the finger draws along a line in the knife's place.
class HiddenDragToPosition : public DragToPosition {
  BOOST_DESCRIBE_CLASS(HiddenDragToPosition, (DragToPosition), (), (), ())
};
CONTENT_TYPE(HiddenDragToPosition);

// One line to cut along.
class SubStep5 : public Component {
 public:
  Ref<SceneObject> TfStart;
  Ref<SceneObject> TfEnd;

  void ShowHighlight(bool isShown) { _goHighlight->SetActive(isShown); }
  void ShowResult() {
    _goBeforePlate->SetActive(false);
    ShowHalves(true);
  }

  void OnWake() override {
    ShowHalves(false);
    ShowHighlight(false);
  }

 private:
  void ShowHalves(bool areShown) {
    _goAfterPlate1->SetActive(areShown);
    _goAfterPlate2->SetActive(areShown);
  }

  Ref<SceneObject> _goBeforePlate;
  Ref<SceneObject> _goAfterPlate1;
  Ref<SceneObject> _goAfterPlate2;
  Ref<SceneObject> _goHighlight;

  BOOST_DESCRIBE_CLASS(SubStep5, (Component), (TfStart, TfEnd, ShowHighlight), (),
                       (_goBeforePlate, _goAfterPlate1, _goAfterPlate2, _goHighlight))
};
CONTENT_TYPE(SubStep5);

// Cuts the lines in list order. The finger drags the hidden handle, never the knife:
// MoveToStartPos sets both at the start of a line, the handle's arrival calls OnCondition, and Cut
// then slides the knife along and goes on to the next line.
class Step5 : public Step {
 public:
  void InitStep() override {
    _tfTool->SetPosition(_tfHidePos->Position());
    _hiddenDragToPosition->SetInteractable(false);
    _goCream->SetActive(false);
  }

  void StartStep() override {
    Step::StartStep();
    _goCream->SetActive(true);
    _goBeforeCream->SetActive(false);
    _currentStep = 0;
    Run(MoveToStartPos());
  }

  // The handle has reached the end of the line.
  void OnCondition() { Run(Cut()); }

 private:
  // After the last cut _currentStep equals the size of the list, and at() would throw, so this
  // must not be called from then on.
  SubStep5& Line() const { return *_subStepList.at(_currentStep); }
  Tween MoveKnife(const SceneObject& to) { return Move(*_tfTool, to.Position(), 0.25f).Ease(EEase::Linear); }

  Task MoveToStartPos() {
    _hiddenDragToPosition->SetInteractable(false);
    co_await MoveKnife(*Line().TfStart);
    // Position, fallback and destination are all set before the handle is switched on. Otherwise a
    // quick touch could still work with the points of the line before.
    _hiddenDragToPosition->SetPosition(Line().TfStart->Position());
    _hiddenDragToPosition->SetNewFallbackPosition(Line().TfStart->Position());
    _hiddenDragToPosition->UpdateDestination(*Line().TfEnd);
    _hiddenDragToPosition->SetInteractable(true);
    _hiddenDragToPosition->ReUse();
    Line().ShowHighlight(true);
  }

  Task Cut() {
    // Off until the next line is ready, so the handle can't be dragged again while the knife is
    // cutting.
    _hiddenDragToPosition->SetInteractable(false);
    Line().ShowHighlight(false);
    Play(ESound::SFX_Cutting_Ice_Cream);
    co_await MoveKnife(*Line().TfEnd);
    // Must come before the increment, after which Line() means the next line.
    Line().ShowResult();
    // With three lines, counts 1 and 2 go on to another line; 3 sends the knife away, and the step
    // ends once it is gone.
    if (++_currentStep < std::ssize(_subStepList)) {
      co_await MoveToStartPos();
      co_return;
    }
    co_await Move(*_tfTool, _tfHidePos->Position(), 1);
    EndStep();
  }

  void Finish() override {
    TurnHint(*this);
    Step::Finish();
  }

  std::vector<Ref<SubStep5>> _subStepList;
  Ref<HiddenDragToPosition> _hiddenDragToPosition;
  Ref<SceneObject> _tfTool;
  Ref<SceneObject> _tfHidePos;
  Ref<SceneObject> _goBeforeCream;
  Ref<SceneObject> _goCream;
  int _currentStep = 0;

  BOOST_DESCRIBE_CLASS(Step5, (Step), (OnCondition), (),
                       (_subStepList, _hiddenDragToPosition, _tfTool, _tfHidePos, _goBeforeCream, _goCream,
                        _currentStep))
};
CONTENT_TYPE(Step5);

}  // namespace Tovari::Brelmo::IceCream1
