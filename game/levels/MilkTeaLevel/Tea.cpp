/*
 * Fills the shaker with tea, and holds the Shaker's handling of wrong places. The player drags the
 * shaker to the right tap, where it is locked and the tap control appears. Holding that control
 * runs the flow and raises the tea, and letting go stops both but keeps the level reached. A full
 * shaker ends the step.
 */
#include "game/kits/common/LoopSounds.h"
#include "game/kits/phase/MiniStepBase.h"
#include "game/levels/MilkTeaLevel/Shaker.h"

namespace Tovari::MilkTeaLevel {

CONTENT_TYPE(Shaker);

void Shaker::CheckCollider() {
  if (!detectCollider2D) return;
  DragAndDropByEventTrigger::CheckCollider();
  // A right contact wins: a shaker that overlaps a right and a wrong place at once reports no
  // mistake.
  if (!results.empty()) return;
  _wrongResult = detectCollider2D->Overlaps(_wrongContactFilter);
  if (!_wrongResult.empty()) _onWrong();
}

void Shaker::RemoveAllEvent() {
  DragAndDropByEventTrigger::RemoveAllEvent();
  // The base class doesn't hold this callback, so it has to be cleared here for wrong places to
  // stop counting.
  _onWrong = {};
}

class PouringTea : public DragAndDropByEventTrigger {
  BOOST_DESCRIBE_CLASS(PouringTea, (DragAndDropByEventTrigger), (), (), ())
};
CONTENT_TYPE(PouringTea);

// The shaker goes under the right tap, which is then held until it is full.
class PourTea : public MiniStepBase {
 public:
  void InitStep() override {
    MiniStepBase::InitStep();
    _shaker->SetActiveDrag(false);
    _pouringTea->Object().SetActive(false);
  }

  void StartStep() override {
    _shaker->SetActiveDrag(true);
    _shaker->SetInitPosition();
    auto dropShaker = [this] {
      // Once Place has accepted the shaker, a release must not send it home against the slide to
      // the tap.
      if (!isInteractionDone) _shaker->ResetPosition(true);
    };
    _shaker->SetCallbackWithListener({this, &MiniStepBase::CorrectObject}, {}, {this, dropShaker});
    _shaker->SetCallbackDone({this, &PourTea::Place});
    _shaker->SetCallbackWrong({this, [this] { WrongObject(*_shaker); }});

    auto letGo = [this] {
      _pouringTea->ResetPosition(true);
      StopPouring();
    };
    _pouringTea->SetInitPosition();
    _pouringTea->SetCallbackWithAction({this, &PourTea::PouringTeaEffect}, {}, {this, letGo});
    MiniStepBase::StartStep();
  }

  // The stream needs 0.5 seconds to open, and the tea rises only after that. Letting go earlier
  // kills the tween, so flow never runs and nothing is added.
  void PouringTeaEffect() {
    auto flow = [this] {
      _teaFlowSequence = Scale(*_tfTeaFlow, 0.9f, 0.2f).Ease(EEase::Linear).Loops(-1, ELoop::BackAndForth);
      PouringTeaProgress();
    };
    Scale(*_tfTeaFlow, 1, 0.5f).OnComplete({this, flow});
  }

  void PouringTeaProgress() {
    LoopSounds::Of(*this).Play(ESound::MilkTea_Milk_Pouring);
    // AtSpeed makes 0.2 a rate and not a duration. From height 0 the filling takes 5 seconds, and
    // after a stop at 0.6 the remaining 0.4 takes 2.
    _pouringTeaTween =
        ScaleY(*_tfTeaInShaker, 1, 0.2f).AtSpeed().Ease(EEase::Linear).OnComplete({this, &PourTea::OnFull});
  }

  // The height of the tea isn't reset, so that the next hold continues from it. The stream goes
  // back to scale 0, from which PouringTeaEffect opens it again.
  void StopPouring() {
    LoopSounds::Of(*this).Stop(ESound::MilkTea_Milk_Pouring);
    KillTweens(*_tfTeaFlow);
    _teaFlowSequence.Kill();
    _pouringTeaTween.Kill();
    _tfTeaFlow->SetScale(0);
  }

 private:
  void Place() {
    // Further contacts do nothing, so the slide and the offer of the tap happen once.
    if (std::exchange(isInteractionDone, true)) return;
    _shaker->SetActiveDrag(false);
    _shaker->RemoveAllEvent();
    auto offerTap = [this] {
      _pouringTea->Object().SetActive(true);
      _pouringTea->SetActiveDrag(true);
    };
    Move(*_shaker, _tfMoveTo->Position(), 0.2f).OnComplete({this, offerTap});
  }

  void OnFull() {
    StopPouring();
    // The callbacks go before the control is locked and hidden, so that the finger's release can't
    // run letGo on a finished pour.
    _pouringTea->RemoveAllEvent();
    _pouringTea->SetActiveDrag(false);
    _pouringTea->Object().SetActive(false);
    _shaker->ResetPosition(false);
    EndStep();
  }

  void Finish() override {
    _shaker->RemoveEvent({this, &MiniStepBase::CorrectObject});
    MiniStepBase::Finish();
  }

  Ref<Shaker> _shaker;
  Ref<PouringTea> _pouringTea;
  Ref<SceneObject> _tfMoveTo;
  Ref<SceneObject> _tfTeaFlow;
  Ref<SceneObject> _tfTeaInShaker;  // its height is how full the shaker is
  Tween _teaFlowSequence;
  Tween _pouringTeaTween;

  BOOST_DESCRIBE_CLASS(PourTea, (MiniStepBase), (), (),
                       (_shaker, _pouringTea, _tfMoveTo, _tfTeaFlow, _tfTeaInShaker))
};
CONTENT_TYPE(PourTea);

}  // namespace Tovari::MilkTeaLevel
