// The tools for the inside of the case. What shows a card's progress is the dirt that gathers on the tool.
#include "game/kits/common/PlaySound.h"
#include "game/kits/condition/ScratchWithDraggable.h"
#include "game/kits/condition/StepConditionDetector.h"
#include "game/kits/group/SubStep.h"
#include "game/kits/group/Trays.h"
#include "game/shell/level/HeartHandler.h"

namespace Quilmar::LevelCleanAirpod {

using CleanHeadphone::SubStep;

// Its tool works on the cards of its binder.
class CardSubStep : public SubStep {
 public:
  void StartStep() override {
    _scratchCount = 0;
    SetupScratchWithDraggable();
    FirstCard().OnProgress.Add(this, &CardSubStep::CheckProgress);
    SubStep::StartStep();
  }
  // For those with two cards, each of which tells when it is done.
  void CheckEndStep() {
    if (++_scratchCount >= 2) Vessar::StepConditionDetector::CountAction.Raise();
  }

 protected:
  virtual void CheckProgress(float progress) {
    if (_dirtyWipe) _dirtyWipe->SetAlpha(progress);
  }
  void SetupScratchWithDraggable() {
    _scratchWithDraggable->Setup();
    _scratchWithDraggable->SetOffSet();
  }
  ScratchCard& FirstCard() const { return *_scratchWithDraggable->CardList().at(0); }
  void HideCards() {
    FirstCard().OnProgress.Remove(this, &CardSubStep::CheckProgress);
    _scratchWithDraggable->SetActiveScratchCards(false);
  }

  // For a first card that takes the place of the foam which the step before has left.
  Task SetupScratch() {
    co_await Frames(2);
    FirstCard().Object().SetActive(false);
  }
  void ShowCardInsteadOf(SceneObject& oldCard) {
    FirstCard().Object().SetActive(true);
    oldCard.SetActive(false);
  }

  void HideToolAndUnlock() {
    HideTool(0.3f, {this, [this] { groupStep->SetToolsInteractive(true); }});
  }

  Ref<CleanHeadphone::ScratchWithDraggable> _scratchWithDraggable;
  Ref<Picture> _dirtyWipe;  // follows the first card; not every tool has one
  int _scratchCount = 0;

  BOOST_DESCRIBE_CLASS(CardSubStep, (SubStep), (CheckEndStep), (_scratchWithDraggable, _dirtyWipe), ())
};
CONTENT_TYPE(CardSubStep);

// Its tool does something of its own while it is held in its turn, and goes home before it shrinks.
class HeldSubStep : public CardSubStep {
 public:
  void HideTool(float delay, Callback<> onComplete = {}) override {
    tool->ReturnToStartPosition();
    CardSubStep::HideTool(delay, std::move(onComplete));
  }

  void OnWake() override {
    tool->OnBeginDrag.Add(this, &HeldSubStep::OnBeginDrag);
    tool->OnEndDrag.Add(this, &HeldSubStep::OnEndDrag);
    CardSubStep::OnWake();
  }

 protected:
  virtual void BeginWork() { Turn(*tool, _tilt, 0.3f).Local(); }
  virtual void OnEndDrag() {
    KillTweens(*tool);
    tool->Object().SetLocalAngles({});
  }
  void StopListening() {
    tool->OnBeginDrag.Remove(this, &HeldSubStep::OnBeginDrag);
    tool->OnEndDrag.Remove(this, &HeldSubStep::OnEndDrag);
  }
  // The end is told when the tool is gone.
  void Finish() override {
    HideCards();
    StopListening();
    HideTool(0.3f, {this, [this] { CardSubStep::Finish(); }});
  }

  float _tilt = 15;

 private:
  void OnBeginDrag() {
    CheckPickItem();
    if (stepState == ::StepState::Playing) BeginWork();
  }

  BOOST_DESCRIBE_CLASS(HeldSubStep, (CardSubStep), (), (), ())
};
CONTENT_TYPE(HeldSubStep);

class StepBrush : public HeldSubStep {
 public:
  StepBrush() { _tilt = -15; }

  BOOST_DESCRIBE_CLASS(StepBrush, (HeldSubStep), (), (), ())
};
CONTENT_TYPE(StepBrush);

// Blast and sound stand below the dryer, and end with it.
class StepDryer : public HeldSubStep {
 public:
  void StartStep() override {
    ShowCardInsteadOf(*_oldSpriteCard);
    _dirtyLayer->SetActive(false);
    HeldSubStep::StartStep();
  }

  void OnWake() override {
    HeldSubStep::OnWake();
    Run(SetupScratch());
  }

 private:
  void BeginWork() override {
    _fxDryer->Play();
    _sound->Play();
  }
  void OnEndDrag() override {
    _fxDryer->Stop();
    _sound->Stop();
  }

  Ref<SceneObject> _oldSpriteCard;
  Ref<SceneObject> _dirtyLayer;
  Ref<Effect> _fxDryer;
  Ref<PlaySound> _sound;

  BOOST_DESCRIBE_CLASS(StepDryer, (HeldSubStep), (), (), (_oldSpriteCard, _dirtyLayer, _fxDryer, _sound))
};
CONTENT_TYPE(StepDryer);

class StepSpray : public HeldSubStep {
  void Finish() override {
    groupStep->SetToolsInteractive(false);
    FirstCard().SetEnabled(false);  // the foam stays
    StopListening();
    HideTool(0.3f, {this, [this] {
                      CardSubStep::Finish();
                      groupStep->SetToolsInteractive(true);
                    }});
  }

  BOOST_DESCRIBE_CLASS(StepSpray, (HeldSubStep), (), (), ())
};
CONTENT_TYPE(StepSpray);

class StepStick : public HeldSubStep {
  void CheckProgress(float progress) override { _dirtyStick->SetAlpha(progress); }
  void Finish() override {
    groupStep->SetToolsInteractive(false);
    StopListening();
    HideCards();
    CardSubStep::Finish();
    HideToolAndUnlock();
  }

  Ref<Picture> _dirtyStick;  // the wax on its tip

  BOOST_DESCRIBE_CLASS(StepStick, (HeldSubStep), (), (), (_dirtyStick))
};
CONTENT_TYPE(StepStick);

// The cloth comes and goes with its tray.
class StepWipe : public CardSubStep {
 public:
  void ShowTool() override { toolTween = Trays::SlideIn(*toolBox, defaultToolPos.x, *tool); }
  void HideTool(float delay, Callback<> onComplete = {}) override {
    tool->ReturnToStartPosition();
    tool->Disable();
    toolTween.Kill();
    toolTween = Trays::ShrinkAway(*toolBox, delay, std::move(onComplete));
  }

  void OnWake() override {
    groupStep = Object().FindAbove<CleanHeadphone::GroupStepBase>();
    HeartHandler::Instance().ShowHeart(true);
    defaultToolPos = Trays::Park(*toolBox);
    tool->OnBeginDrag.Add(this, &ToolSubStep::CheckPickItem);
  }

 protected:
  void Finish() override {
    groupStep->SetToolsInteractive(false);
    tool->OnBeginDrag.Remove(this, &ToolSubStep::CheckPickItem);
    HideCards();
    HeartHandler::Instance().ReadyForNextStep();
    CardSubStep::Finish();
    HideToolAndUnlock();
  }

  Ref<SceneObject> toolBox;

  BOOST_DESCRIBE_CLASS(StepWipe, (CardSubStep), (), (toolBox), ())
};
CONTENT_TYPE(StepWipe);

// Wipes foam away, and what lies beneath it.
class StepWipe2 : public StepWipe {
 public:
  void StartStep() override {
    ShowCardInsteadOf(*_oldSpriteCard);
    StepWipe::StartStep();
  }

  void OnWake() override {
    StepWipe::OnWake();
    Run(SetupScratch());
  }

 private:
  Ref<SceneObject> _oldSpriteCard;

  BOOST_DESCRIBE_CLASS(StepWipe2, (StepWipe), (), (), (_oldSpriteCard))
};
CONTENT_TYPE(StepWipe2);

}  // namespace Quilmar::LevelCleanAirpod
