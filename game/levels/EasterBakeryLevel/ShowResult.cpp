/*
 * Turns the cake out of the pan, has it piped with cream and scatters candy over it, each as a
 * mini step of its own. Each step arms its tool for dragging, waits for it to touch its target,
 * and ends after the clip, the count or the delay that follows.
 */
#include "game/kits/common/LoopSounds.h"
#include "game/kits/phase/StepBasePhase2.h"
#include "game/levels/EasterBakeryLevel/Props.h"

namespace MakingCakeLevel {

// The last phase: the cake is turned out and decorated.
class ShowResult : public StepBasePhase2 {
  BOOST_DESCRIBE_CLASS(ShowResult, (StepBasePhase2), (), (), ())
};
CONTENT_TYPE(ShowResult);

// The pan is the oven step's tool, and would be judged by both if this one listed it too.
class MovePanToBowl : public MiniStepBase {
 public:
  void SubcribeEventDrag() override {
    _pan->SetInitPosition();
    _pan->SetActiveDrag(true);
    _pan->onBeginDrag.Add(this, &MiniStepBase::CorrectObject);
    _pan->onDone.Add(this, [this] {
      // Added on contact, before the flight, so that it is there when TurnOut plays the clip whose
      // end closes the step.
      _animationEvent->OnEndEvent.Add(this, &Step::EndStep);
      _pan->FlyTo(_tfPour->Position(), {this, &MovePanToBowl::TurnOut});
    });
    _pan->ReturnWhenLetGo();
  }

 private:
  void TurnOut() {
    _pan->Object().SetActive(false);
    _animation->Play("do pour");
  }

  void Finish() override {
    _animationEvent->OnEndEvent.Remove(this, &Step::EndStep);
    MiniStepBase::Finish();
  }

  Ref<Pan> _pan;
  Ref<ClipPlayer> _animation;
  Ref<AnimationEvent> _animationEvent;
  Ref<SceneObject> _tfPour;

  BOOST_DESCRIBE_CLASS(MovePanToBowl, (MiniStepBase), (), (), (_pan, _animation, _animationEvent, _tfPour))
};
CONTENT_TYPE(MovePanToBowl);

class ApplyCream : public MiniStepBase {
 public:
  void StartStep() override {
    MiniStepBase::StartStep();
    for (const auto& cream : _creamList) cream->OnCreamDone.Add(this, &ApplyCream::CheckCream);
  }

  // The bags' places are known since the phase began; after a wrong pick one may be on its way there.
  void SubcribeEventDrag() override {
    for (const auto& bag : _pipingBagList) {
      bag->SetActiveDrag(true);
      bag->onDone.Add(this, [this, bag] { Pipe(*bag->Results().at(0)); });
      bag->onEndDrag.Add(this, [bag] {
        // A bag let go over nothing changes nothing; over a cream, the rest of the growth runs by
        // itself.
        if (bag->Results().empty()) return;
        if (Ref<Cream> cream = bag->Results().at(0)->Object().Get<Cream>()) cream->GrowToFull();
      });
      bag->ReturnWhenLetGo();
    }
  }

 private:
  void Pipe(SceneObject& touched) {
    LoopSounds::Of(*this).Play(ESound::emc_xitkem);
    // Each call puts the silence off again. At 60 contacts a second they are about 0.017 seconds
    // apart, well under 0.1, so the sound lasts until piping has paused for a tenth of a second.
    _silence.Stop();
    _silence = After(0.1f, [this] { LoopSounds::Of(*this).StopAll(); });
    if (Ref<Cream> cream = touched.Get<Cream>()) cream->DoApplyCream();
  }

  void CheckCream() {
    // A cream reports once, so with the default of six the fifth report returns here and the sixth
    // goes on. The maximum must not exceed the number of creams, or the step would not end.
    if (++_currentCreamCount < _maxCreamCount) return;
    for (const auto& cream : _creamList) cream->OnCreamDone.Remove(this, &ApplyCream::CheckCream);
    for (const auto& bag : _pipingBagList) bag->PutAway();
    After(0.2f, [this] { EndStep(); });
  }

  std::vector<Ref<Cream>> _creamList;
  std::vector<Ref<PipingBag>> _pipingBagList;
  int _maxCreamCount = 6;
  int _currentCreamCount = 0;
  Running _silence;

  BOOST_DESCRIBE_CLASS(ApplyCream, (MiniStepBase), (), (), (_creamList, _pipingBagList, _maxCreamCount))
};
CONTENT_TYPE(ApplyCream);

class PutCandyToCake : public MiniStepBase {
 public:
  void SubcribeEventDrag() override {
    _candy->SetActiveDrag(true);
    _candy->onDone.Add(this, [this] { _candy->FlyToTarget({this, &PutCandyToCake::Scatter}); });
    _candy->ReturnWhenLetGo();
  }

 private:
  void Scatter() {
    // The carried candy is exchanged for the sweets on the cake, which are shown for half a second
    // before the step ends.
    _candy->Object().SetActive(false);
    for (const auto& sweet : _goCandyInCakeList) sweet->SetActive(true);
    After(0.5f, [this] { EndStep(); });
  }

  Ref<Candy> _candy;
  std::vector<Ref<SceneObject>> _goCandyInCakeList;

  BOOST_DESCRIBE_CLASS(PutCandyToCake, (MiniStepBase), (), (), (_candy, _goCandyInCakeList))
};
CONTENT_TYPE(PutCandyToCake);

}  // namespace MakingCakeLevel
