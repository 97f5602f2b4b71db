#include "engine/base/Log.h"
#include "engine/draw/Effect.h"
#include "game/kits/common/ScratchWatch.h"
#include "game/kits/standalone/ConditionStep.h"
#include "game/kits/standalone/Draggable.h"

namespace StepSystem {

// Shows cards, and lets them be worked on, only while the tool on its object is held.
class ScratchWithDraggable : public CardBinding {
 public:
  void OnWake() override { SwitchInputWith(*Object().Get<Draggable>()); }

 private:
  void SetAtWork(bool isAtWork) override {
    CardBinding::SetAtWork(isAtWork);
    for (auto& card : _cardList) {
      if (card) card->Object().SetActive(isAtWork);
    }
  }

  BOOST_DESCRIBE_CLASS(ScratchWithDraggable, (CardBinding), (), (), ())
};
CONTENT_TYPE(ScratchWithDraggable);

// Counts a condition of this kit's step once, when enough of its card is done, and finishes the card.
class ScratchProgressHelper : public ScratchWatch {
 private:
  void OnProgress(float progress) override {
    if (_isDone || progress == _lastProgress) return;
    Sound(progress);
    if (!Cards::IsDone(*_scratchCard, _reachValue)) return;
    _isDone = true;
    if (_instantlyFillProgressWhenReachCondition) Cards::Finish(*_scratchCard);
    Complete();
  }
  void Count() override { StepConditionDetector::CountAction.Raise(); }
  void BeginBurst(float progress) override {
    Log::Info("Play Sound");
    ScratchWatch::BeginBurst(progress);
    if (_fxWhenScratch) _fxWhenScratch->Play();
  }
  void EndBurst() override {
    ScratchWatch::EndBurst();
    if (_fxWhenScratch) _fxWhenScratch->Stop();
  }

  bool _instantlyFillProgressWhenReachCondition = true;
  float _reachValue = 0.95f;
  Ref<Effect> _fxWhenScratch;
  bool _isDone = false;

  BOOST_DESCRIBE_CLASS(ScratchProgressHelper, (ScratchWatch), (), (),
                       (_instantlyFillProgressWhenReachCondition, _reachValue, _fxWhenScratch))
};
CONTENT_TYPE(ScratchProgressHelper);

}  // namespace StepSystem
