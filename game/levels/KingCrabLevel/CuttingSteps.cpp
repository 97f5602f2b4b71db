/*
 * Cuts the crab up with one pair of scissors: the wires, the legs, the feet, the shell and what is
 * inside it. There are two ways to cut. Either the scissors report a touch and the base class
 * counts the cut, or a step tests the tip itself each frame and starts the cut. In both, the
 * result is applied in a callback or after a wait, so each step has to keep a second cut from
 * starting meanwhile where that matters.
 */
#include "game/kits/condition/StepConditionDetector.h"
#include "game/levels/KingCrabLevel/Scissors.h"
#include "game/levels/KingCrabLevel/TipStep.h"

namespace LevelKingCrab {

// The tool is the scissors. Where a step says so, they cut whatever their tip touches, and each cut counts.
class ScissorsStep : public TipStep {
 protected:
  static constexpr int kOneCut = 2;  // shut and open

  void OnBeginDragCallback() override { TurnTool({0, 0, 15}); }
  void OnEndDragCallback() override { TurnTool({}, 0); }

  // The callback is built from the same object and method both times, so that the one taken off
  // matches the one put on. A step that turns this on in StartStep has to turn it off in Finish,
  // or touches would go on being counted.
  void CutByTouch(bool isOn) {
    _scissors->SetInteractable(isOn);
    Callback<> onCut(this, &ScissorsStep::CutAndCount);
    isOn ? _scissors->RegisterCutCallback(onCut) : _scissors->UnregisterCutCallback(onCut);
  }

  Ref<Scissors> _scissors;

 private:
  // A cut counts when the blades have shut and opened, not at the touch. If the player lets go
  // during the last cut, the check made on release is still one short. The check is therefore made
  // again here, after the count has been raised, when the scissors are no longer held.
  void CutAndCount() {
    _scissors->StartCutting(kOneCut, {this, [this] {
                                        _scissors->StopCutting();
                                        StepConditionDetector::CountAction.Raise();
                                        if (!_draggable->IsDragging())
                                          EndIfCompleted();  // let go while the blades still moved
                                      }});
  }

  BOOST_DESCRIBE_CLASS(ScissorsStep, (TipStep), (), (_scissors), ())
};
CONTENT_TYPE(ScissorsStep);

// The legs are tied on both sides.
class StepCutWire : public ScissorsStep {
 public:
  // Each side has a flag that is set when its cut begins, so it can't be cut twice, and no side is
  // tried while the blades are moving. The sides may be cut in either order.
  void OnFrame() override {
    if (!IsToolAtWork() || _scissors->IsCutting()) return;
    if (!_isCuttingLeft && IsTipOn(*_kingCrabLSr)) {
      _isCuttingLeft = true;
      CutSide(*_kingCrabLSr);
    } else if (!_isCuttingRight && IsTipOn(*_kingCrabRSr)) {
      _isCuttingRight = true;
      CutSide(*_kingCrabRSr);
    }
  }

 protected:
  void Finish() override {
    _draggable->ReturnToStartPosition();
    TurnTool({});
    ScissorsStep::Finish();
  }

 private:
  void CutSide(SceneObject& wire) {
    _scissors->StartCutting(kOneCut, {this, [this, &wire] {
                                        _scissors->StopCutting();
                                        wire.SetActive(true);
                                        // The flags mark cuts begun and this number marks cuts
                                        // done. Only when the second is done does the cut crab
                                        // appear, half a second later, so the last wire can be
                                        // seen lying there.
                                        if (++_cutCount == 2) After(0.5f, [this] { ShowCutCrab(); });
                                      }});
  }

  void ShowCutCrab() {
    _kingCrabCut->SetActive(true);
    _kingCrabCook->SetActive(false);
    EndStep();
  }

  // The wire of each side as it lies there when it is cut; hidden, it tells where to cut.
  Ref<Picture> _kingCrabLSr;
  Ref<Picture> _kingCrabRSr;
  Ref<SceneObject> _kingCrabCut;
  Ref<SceneObject> _kingCrabCook;
  bool _isCuttingLeft = false;
  bool _isCuttingRight = false;
  int _cutCount = 0;

  BOOST_DESCRIBE_CLASS(StepCutWire, (ScissorsStep), (), (),
                       (_kingCrabLSr, _kingCrabRSr, _kingCrabCut, _kingCrabCook))
};
CONTENT_TYPE(StepCutWire);

class StepCutCrabLegs : public ScissorsStep {
 public:
  void StartStep() override {
    ScissorsStep::StartStep();
    // The angle at which the scissors lie is kept, because the base class would set them to zero
    // on release.
    _startRotation = _draggable->Object().Angles();
    CutByTouch(true);
  }

 protected:
  void OnEndDragCallback() override {
    TurnTool(_startRotation, 0);
    // The step doesn't end in the middle of a drag. Enough cuts may have been counted, but the end
    // waits until the scissors are let go.
    EndIfCompleted();
  }
  void Finish() override {
    ScissorsStep::Finish();
    CutByTouch(false);
  }

 private:
  Vec3 _startRotation;

  BOOST_DESCRIBE_CLASS(StepCutCrabLegs, (ScissorsStep), (), (), ())
};
CONTENT_TYPE(StepCutCrabLegs);

// Each foot is cut off its leg and flies to where it is kept.
class StepCutFootsCrab : public ScissorsStep {
 public:
  void StartStep() override {
    ScissorsStep::StartStep();
    _startRotation = _draggable->Object().Angles();
  }

  // Starts at most one cut a frame, and none until the last foot has arrived. If the tip touches
  // several targets, the first in the list is taken. Targets already cut are inactive and are
  // passed over.
  void OnFrame() override {
    if (!IsToolAtWork() || _isCutting) return;
    for (std::size_t i = 0; i < _targets.size(); ++i) {
      if (!_targets[i]->Object().IsActive() || !IsTipOn(*_targets[i])) continue;
      _isCutting = true;
      // The index is captured by value, since the callback runs after the loop has ended. The list
      // of feet must be at least as long as that of the targets, or at() throws.
      _scissors->StartCutting(kOneCut, {this, [this, i] { TakeOff(*_targets[i], *_foots.at(i)); }});
      return;
    }
  }

 protected:
  void OnEndDragCallback() override { TurnTool(_startRotation, 0); }
  void Finish() override {
    ScissorsStep::Finish();
    _draggable->Disable();
    _draggable->ReturnToStartPosition();
    TurnTool(_startRotation, 0);
  }

 private:
  // The piece cut off flies for 0.36 s to the foot that waits hidden, and then the two are
  // swapped. The count goes up before the flight but is compared after it, so with four targets
  // the step ends when the fourth lands.
  void TakeOff(SceneObject& target, SceneObject& foot) {
    ++_count;
    _scissors->StopCutting();
    KillTweens(target);
    Move(target, foot.Position(), 0.36f).OnComplete({this, [this, &target, &foot] {
                                                       target.SetActive(false);
                                                       foot.SetActive(true);
                                                       _isCutting = false;
                                                       if (_count == std::ssize(_targets)) EndStep();
                                                     }});
  }

  std::vector<Ref<Picture>> _targets;
  std::vector<Ref<SceneObject>> _foots;  // where each target goes, in the same order
  bool _isCutting = false;               // until the foot has arrived
  Vec3 _startRotation;
  int _count = 0;

  BOOST_DESCRIBE_CLASS(StepCutFootsCrab, (ScissorsStep), (), (), (_targets, _foots))
};
CONTENT_TYPE(StepCutFootsCrab);

// Once the scissors are at the shell, they cut it open by themselves.
class StepCutCrabShell : public ScissorsStep {
 public:
  void OnFrame() override {
    if (_isCutting || !IsToolAtWork() || !IsTipOn(*_targetSr)) return;
    _isCutting = true;
    // Going back is barred before the scissors are taken from the player, so that losing the hold
    // doesn't send them home in the middle of the cut. CutOpen allows it again just before it asks
    // for the return.
    _draggable->SetCantBack();
    _draggable->SetInteractable(false);
    KillTweens(*_draggable);
    Run(CutOpen());
  }

 protected:
  // The scissors keep their angle here, so the turns of the base class on pick and release are
  // switched off.
  void OnBeginDragCallback() override {}
  void OnEndDragCallback() override {}

 private:
  // Moves the scissors to the start, then lets them snip without a set number of rounds while they
  // travel 3 up in 1.5 s. The halves wait 1 s and then part by 1.2 each over another second. They
  // are therefore still moving for about half a second after EndStep, and must not be hidden at
  // once by what follows.
  Task CutOpen() {
    SceneObject& tool = *_draggable;
    co_await Move(tool, _startPos->Position(), 0.5f);
    _scissors->StartCutting(-1);
    MoveX(*_shellLeft, -1.2f, 1).By().Delay(1);
    MoveX(*_shellRight, 1.2f, 1).By().Delay(1);
    co_await MoveY(tool, 3, 1.5f).By();
    _scissors->StopCutting();
    _draggable->SetCanBack();
    _draggable->ReturnToStartPosition();
    EndStep();
  }

  Ref<Picture> _targetSr;
  Ref<SceneObject> _startPos;
  Ref<SceneObject> _shellLeft;
  Ref<SceneObject> _shellRight;
  bool _isCutting = false;

  BOOST_DESCRIBE_CLASS(StepCutCrabShell, (ScissorsStep), (), (),
                       (_targetSr, _startPos, _shellLeft, _shellRight))
};
CONTENT_TYPE(StepCutCrabShell);

class StepCutInsideShell : public ScissorsStep {
 public:
  void StartStep() override {
    ScissorsStep::StartStep();
    CutByTouch(true);
    // The parts inside are opened to touch only now, so they can't be used during earlier steps.
    for (const auto& part : _shellInsides) part->SetInteractable(true);
  }

 protected:
  void OnBeginDragCallback() override {}
  // As with the legs, the end is looked for on release and not during the drag.
  void OnEndDragCallback() override { EndIfCompleted(); }
  void Finish() override {
    ScissorsStep::Finish();
    CutByTouch(false);
  }

 private:
  std::vector<Ref<ShellInside>> _shellInsides;

  BOOST_DESCRIBE_CLASS(StepCutInsideShell, (ScissorsStep), (), (), (_shellInsides))
};
CONTENT_TYPE(StepCutInsideShell);

}  // namespace LevelKingCrab
