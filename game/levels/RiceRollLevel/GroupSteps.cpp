/*
 * Runs the level's groups of sub-steps in order and lays out what each group needs. A group
 * listens to its sub-steps, starts the next when one ends, and ends itself after the last. Bowls
 * and sauces slide in while the first sub-step is already running, so they can be touched out of
 * turn. Sub-steps are initialised before anything is shown, because InitStep puts things away
 * again.
 */
#include "game/framework/AudioManager.h"
#include "game/levels/RiceRollLevel/Bowl.h"
#include "game/levels/RiceRollLevel/GroupStepBase.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/StepRow.h"
#include "game/shell/level/VibrationManager.h"

namespace LevelKimbap {

constexpr float kStagger = 0.2f;  // seconds between things that slide one after another

CONTENT_TYPE(GroupStepBase);

// Paired with OnDisabled, so that a group switched off and on again does not hear each sub-step
// twice.
void GroupStepBase::OnEnabled() { StepRow::Listen(subSteps, {this, &GroupStepBase::NextSubStep}); }

void GroupStepBase::OnDisabled() { StepRow::StopListening(subSteps, {this, &GroupStepBase::NextSubStep}); }

void GroupStepBase::InitStep() {
  Step::InitStep();
  for (const auto& step : subSteps) step->InitStep();
}

void GroupStepBase::StartStep() {
  Step::StartStep();
  // The sub-steps are set back before the first one starts; done afterwards, this would reset a
  // step already in play.
  InitStep();
  StepRow::Start(subSteps, 0, currentStepIndex, currentStep);
}

void GroupStepBase::NextSubStep() {
  // Start gives false when there is no step at that index. With three sub-steps, the end of number
  // 2 asks for number 3, and the group ends instead.
  if (!StepRow::Start(subSteps, currentStepIndex + 1, currentStepIndex, currentStep)) EndStep();
}

void GroupStepBase::DisableAllPoint() {
  for (const auto& step : subSteps) {
    // Sub-steps of other kinds give null here and are passed over.
    if (auto* placing = dynamic_cast<SubStep*>(step.OrNull())) placing->DisableAllPoint();
  }
}

bool GroupStepBase::ShowBowlOf(std::size_t index) {
  auto* placing = dynamic_cast<SubStep*>(subSteps[index].OrNull());
  // A sub-step's index is also its place on the table, so one without a bowl leaves its place
  // free. at() throws if the table has too few places.
  if (placing) placing->ShowBowl(*levelKimbap->PositionList().at(index));
  return placing != nullptr;
}

Task GroupStepBase::ShowBowls() {
  for (std::size_t i = 0; i < subSteps.size(); ++i) {
    ShowBowlOf(i);
    // Waits even where no bowl was shown, so the rhythm stays the same across the free place.
    co_await Seconds(kStagger);
  }
}

// Its second step spreads the rice, whose bowl takes the second place.
class GroupStep1 : public GroupStepBase {
 public:
  void StartStep() override {
    GroupStepBase::StartStep();
    // Place 1 belongs to the rice. ShowBowls does not fill it as long as the sub-step at index 1
    // is no SubStep.
    _riceBowl->OnShowBowlRice(*levelKimbap->PositionList().at(1), _toolRice);
    Run(ShowBowls());
  }

 private:
  Ref<Bowl> _riceBowl;
  Ref<HandlePickStepItem> _toolRice;

  BOOST_DESCRIBE_CLASS(GroupStep1, (GroupStepBase), (), (), (_riceBowl, _toolRice))
};
CONTENT_TYPE(GroupStep1);

class GroupStep2 : public GroupStepBase {
 public:
  void StartStep() override {
    levelKimbap->TryNextHint();
    AudioManager::Instance().PlaySound(ESound::SFX_Transition_Screen_4);
    GroupStepBase::StartStep();
    Run(ShowBowls());
  }

  BOOST_DESCRIBE_CLASS(GroupStep2, (GroupStepBase), (), (), ())
};
CONTENT_TYPE(GroupStep2);

// Two dishes go onto the tray. They stand ready before their turn, when that costs a heart.
class StepSauce : public Step {
 public:
  void InitStep() override {
    Step::InitStep();
    // Each dish waits at _startPos but already has its place on the table as home, so a failed
    // drop takes it there and not back off the table.
    PutAway(*_sauce1, *_targetPos1);
    PutAway(*_sauce2, *_targetPos2);
    _sauceCount = 0;
  }

  void StartStep() override {
    Step::StartStep();
    HeartHandler::Instance().ReadyForNextStep();
  }

  Task ShowSauces() {
    _sauce1->SetActive(true);
    _sauce2->SetActive(true);
    Slide(*_sauce2, _targetPos2->LocalPosition(), Bowl::kSlideSeconds);
    co_await Seconds(kStagger);
    Slide(*_sauce1, _targetPos1->LocalPosition(), Bowl::kSlideSeconds);
    // The drops are heard from here on, even before the step's turn, which is how PlaceOnTray can
    // notice a dish that comes too early. The reference is captured by value, as the loop's list
    // does not outlive the loop.
    for (Ref<Draggable> sauce : {_sauce1, _sauce2})
      _drops.Add(&*sauce, sauce->OnEndDrag, this, [this, sauce] { PlaceOnTray(sauce); });
  }

  void PlaceOnTray(Ref<Draggable> sauce) {
    if (!HasContact(*sauce)) return;
    // Asked after the contact check, so a dish let go beside the tray costs nothing, whatever the
    // turn.
    if (stepState != ::StepState::Playing) return HeartHandler::Instance().Wrong();
    // The way home is switched off before the dish is moved, or it would slide back off the tray.
    sauce->SetReturnToStartPosition(false);
    // Slots are filled in the order of dropping, not by dish: whichever comes first takes slot 0.
    // Zeroing the local position then puts it exactly on the slot.
    sauce->Object().SetParent(&*_tray->SauceList().at(_sauceCount));
    sauce->SetLocalPosition({});
    sauce->Disable();
    ++_sauceCount;
    HeartHandler::Instance().Correct();
    AudioManager::Instance().PlaySound(ESound::drop);
    VibrationManager::Instance().Vibrate(kBuzz);
    // The tray's slots set the goal. With two of them, the second dish makes the count 2 and ends
    // the step.
    if (_sauceCount >= std::ssize(_tray->SauceList())) EndStep();
  }

 protected:
  void Finish() override {
    _drops.End();
    Step::Finish();
  }

 private:
  void PutAway(Draggable& sauce, const SceneObject& home) {
    sauce.SetLocalPosition(_startPos->LocalPosition());
    sauce.SetStartPosition(home.Position());
    sauce.SetActive(false);
  }

  Ref<Tray> _tray;
  Ref<Draggable> _sauce1;
  Ref<Draggable> _sauce2;
  Ref<SceneObject> _startPos;
  Ref<SceneObject> _targetPos1;
  Ref<SceneObject> _targetPos2;
  int _sauceCount = 0;
  Listeners _drops;

  BOOST_DESCRIBE_CLASS(StepSauce, (Step), (PlaceOnTray), (),
                       (_tray, _sauce1, _sauce2, _startPos, _targetPos1, _targetPos2))
};
CONTENT_TYPE(StepSauce);

// Clears the table for the tray before its steps begin.
class GroupStep3 : public GroupStepBase {
 public:
  void StartStep() override { Run(Begin()); }

 private:
  Task Begin() {
    co_await HideObjects();
    // Has to come before the loop: it runs InitStep on the sub-steps, which would put the sauces
    // away again after ShowSauces had brought them in.
    GroupStepBase::StartStep();
    for (std::size_t i = 0; i < subSteps.size(); ++i) {
      // Run by the sauce step itself and not awaited, so the loop goes straight on to the bowls.
      if (auto* sauces = dynamic_cast<StepSauce*>(subSteps[i].OrNull())) sauces->Run(sauces->ShowSauces());
      // Pauses only after a real bowl, so sub-steps without one cause no gap.
      if (ShowBowlOf(i)) co_await Seconds(kStagger);
    }
  }

  Task HideObjects() {
    // Not awaited. The board is through at 0.6 and the cloth, which starts 0.2 later, at 0.8, so
    // waiting for the cloth covers both before the tray moves in.
    SlideX(*_cuttingBoard, _hidePos->LocalPosition().x, 0.6f);
    co_await Seconds(kStagger);
    co_await SlideX(*_tableCloth, _hidePos->LocalPosition().x, 0.6f);
    co_await MoveTray();
  }

  Tween MoveTray() { return Slide(levelKimbap->Tray(), _trayPos->LocalPosition(), 0.5f); }

  Ref<SceneObject> _cuttingBoard;
  Ref<SceneObject> _tableCloth;
  Ref<SceneObject> _hidePos;
  Ref<SceneObject> _trayPos;

  BOOST_DESCRIBE_CLASS(GroupStep3, (GroupStepBase), (), (), (_cuttingBoard, _tableCloth, _hidePos, _trayPos))
};
CONTENT_TYPE(GroupStep3);

}  // namespace LevelKimbap
