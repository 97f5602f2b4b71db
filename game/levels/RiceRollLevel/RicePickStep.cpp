/*
 * Runs the spreading of rice with a paddle that is dragged over a scratch card. OnDone counts
 * finished layers, and each release of a dragged paddle checks that count: at zero the hint comes
 * back, above zero the card is cleared, the bowl slides off and the step ends. A pick made outside
 * the step's turn is rejected and reported as wrong.
 */
#include "game/framework/AudioManager.h"
#include "game/kits/picking/HandlePickStep.h"
#include "game/levels/RiceRollLevel/Bowl.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/TutorialHandle.h"
#include "game/shell/level/VibrationManager.h"

namespace LevelKimbap {

// The paddle spreads rice over the seaweed. The step ends when it is let go and there is enough.
class RicePickStep : public HandlePickStep {
 public:
  void StartStep() override {
    HandlePickStep::StartStep();
    _tool->OnEndDrag.Add(this, &RicePickStep::OnEndDrag);
    _tool->OnBeginDrag.Add(this, &RicePickStep::OnBeginDrag);
    ShowTutorial();
  }

  void CheckPickItem(Ref<HandlePickStepItem> handlePickStepItem) override {
    if (stepState == ::StepState::Playing) return HandlePickStep::CheckPickItem(handlePickStepItem);
    PickJudge::Reject(handlePickStepItem);
    // The item may be empty, so it is tested before it is touched.
    if (handlePickStepItem) handlePickStepItem->ResetSortingAndScale();
    OnPickWrong();
    Run(DelayInputEnable());
  }

  // The layer of rice is complete.
  void OnDone() { ++_countDone; }

 private:
  void ShowTutorial() {
    _tutorial->OnShowTutorial(TutorialType::BottomRight, "Swipe the rice onto the nori to spread!",
                              _tfTutorialPos->Position());
  }

  void OnBeginDrag() { _tutorial->OnHideTutorial(); }

  void OnEndDrag() {
    if (!_tool->IsDragging()) return;  // a pause tells this of a paddle at rest too
    _tool->ReturnToStartPosition();
    AudioManager::Instance().PlaySound(ESound::SFX_Place_Fruit);
    // The paddle has gone home either way; without a finished layer the step stays open for
    // another try.
    if (_countDone <= 0) return ShowTutorial();
    _scratch->Clear();
    HeartHandler::Instance().Correct();
    Object().SetActive(false);
    _tool->SetInteractable(false);
    // EndStep below does not wait for this slide, so the bowl is hidden by the callback once it
    // has arrived.
    SlideX(*_bowl, -5, Bowl::kSlideSeconds).OnComplete({this, [this] { _bowl->SetActive(false); }});
    VibrationManager::Instance().Vibrate(kBuzz);
    EndStep();
  }

  Task DelayInputEnable() {
    co_await Frames(3);
    // The card is tested again because it may have gone during the three frames of waiting.
    if (_scratch) _scratch->SetInput(false);
  }

  Ref<ScratchCard> _scratch;
  Ref<Bowl> _bowl;
  Ref<HandlePickStepItem> _tool;
  Ref<TutorialHandle> _tutorial;
  Ref<SceneObject> _tfTutorialPos;
  int _countDone = 0;

  BOOST_DESCRIBE_CLASS(RicePickStep, (HandlePickStep), (OnDone), (),
                       (_scratch, _bowl, _tool, _tutorial, _tfTutorialPos))
};
CONTENT_TYPE(RicePickStep);

}  // namespace LevelKimbap
