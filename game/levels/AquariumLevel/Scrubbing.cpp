/*
 * Lets the player scrub cards with a tool and ends the step when the tool is let go after the work
 * is complete. `StepScratch` holds the common course: binding, turning the tool in the hand,
 * judging picks and finishing the cards. The derived steps add a spray, a swapped picture or
 * stains, and `TankStep` allows scratching only while the tool is in the tank. Overrides call
 * their base, and the order of that call matters where listeners or input are involved.
 */
#include "engine/draw/Effect.h"
#include "game/kits/common/PickJudge.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/condition/ScratchWithDraggable.h"
#include "game/levels/AquariumLevel/CleanDraggable.h"
#include "game/shell/level/HeartHandler.h"

// The five tools that work on the glass and the gravel. Their cards count the conditions.
namespace Quilmar::LevelCleanAquariumFish {

class StepScratch : public Vessar::ConditionStep {
 public:
  void InitStep() override {
    ConditionStep::InitStep();
    draggable->SetCantBack();
    // Added before the step starts, so an early pick is judged as wrong. Steps with the flag off
    // also leave the heart handler alone in `StartStep`.
    if (isCheckCorrectTool) draggable->OnBeginDrag.Add(this, &StepScratch::OnCorrectStep);
  }
  void StartStep() override {
    BaseStartStep();
    if (isCheckCorrectTool) HeartHandler::Instance().ReadyForNextStep();
    draggable->OnBeginDrag.Add(this, &StepScratch::OnBeginDragCallback);
    draggable->OnEndDrag.Add(this, &StepScratch::OnEndDragCallback);
    draggable->SetCanBack();
    draggable->SetInteractable(true);
    BindCards();
    scratchWithDraggable->SetOffSet();
  }

 protected:
  virtual void BaseStartStep() { ConditionStep::StartStep(); }
  virtual void BindCards() { scratchWithDraggable->Setup(); }

  virtual void OnBeginDragCallback() {
    if (!canRotateWhenDrag) return;
    // A quick grab after a release could find an older turn still running, and two would fight
    // over the angle.
    KillTweens(draggable->Object());
    Turn(*draggable, _rotationAngle, 0.2f);
  }
  virtual void OnEndDragCallback() {
    if (canRotateWhenDrag) {
      KillTweens(draggable->Object());
      draggable->Object().SetAngle(0);
    }
    // Completion is looked at only on release, so the player can finish a stroke; an unfinished
    // step leaves the tool free to be taken again.
    if (!Current || !Current->IsStepCompleted()) return;
    draggable->SetCantBack();
    draggable->Disable();
    Current->EndStep();
  }
  virtual void OnCorrectStep() { _judge.Judge(stepState == ::StepState::Playing, *draggable); }

  void Finish() override {
    ConditionStep::Finish();
    draggable->OnBeginDrag.RemoveAll();
    draggable->OnEndDrag.RemoveAll();
    // Completes what the player left over, so no patches remain on the cards.
    isFill ? scratchWithDraggable->ClearInstantly() : scratchWithDraggable->FillInstantly();
    // A tool without a picture on its own object is neither faded nor switched off here.
    if (Ref<Picture> picture = draggable->Object().Get<Picture>()) {
      Fade(*picture, 0, 0.5f).OnComplete({this, [this] { draggable->Object().SetActive(false); }});
    }
  }

  Ref<Vessar::Draggable> draggable;
  Ref<CleanHeadphone::ScratchWithDraggable> scratchWithDraggable;
  bool isFill = false;  // the cards end whole, not bare
  bool isCheckCorrectTool = true;
  bool canRotateWhenDrag = true;
  float _rotationAngle = 30;
  PickJudge _judge;

  BOOST_DESCRIBE_CLASS(StepScratch, (Vessar::ConditionStep), (),
                       (draggable, scratchWithDraggable, isFill, isCheckCorrectTool, canRotateWhenDrag,
                        _rotationAngle),
                       ())
};
CONTENT_TYPE(StepScratch);

// Dust and foam give way to one picture of both, which is wiped off.
class StepGlassCleanerOutside : public StepScratch {
 public:
  void InitStep() override {
    StepScratch::InitStep();
    // Kept hidden until the step starts, when it takes the place of the dust.
    _tempSprite->SetActive(false);
  }
  void StartStep() override {
    StepScratch::StartStep();
    _tempSprite->SetActive(true);
    _glassDust->SetActive(false);
  }

 private:
  Ref<SceneObject> _tempSprite;
  Ref<SceneObject> _glassDust;

  BOOST_DESCRIBE_CLASS(StepGlassCleanerOutside, (StepScratch), (), (), (_tempSprite, _glassDust))
};
CONTENT_TYPE(StepGlassCleanerOutside);

class StepSprayBottle : public StepScratch {
 public:
  void OnDisabled() override {
    // Stops the spray if the step is disabled in the middle of a drag, when no release would do
    // it.
    if (_fxSpray) _fxSpray->Stop();
  }

 protected:
  void OnBeginDragCallback() override {
    StepScratch::OnBeginDragCallback();
    _fxSpray->Play();
  }
  void OnEndDragCallback() override {
    _fxSpray->Stop();
    StepScratch::OnEndDragCallback();
  }

 private:
  Ref<Effect> _fxSpray;

  BOOST_DESCRIBE_CLASS(StepSprayBottle, (StepScratch), (), (), (_fxSpray))
};
CONTENT_TYPE(StepSprayBottle);

// Its tool works only inside the tank.
class TankStep : public StepScratch {
 public:
  void InitStep() override {
    StepScratch::InitStep();
    // The tool's object must carry a `CleanDraggable`, since `OnFrame` reads its state without a
    // check.
    _cleanDraggable = draggable->Object().Get<CleanDraggable>();
  }

  void OnFrame() override {
    if (stepState != ::StepState::Playing || IsEnding()) return;
    // Set on each playing frame, so scratching switches on and off as the held tool crosses the
    // rim.
    SetInput(draggable->IsDragging() && _cleanDraggable->IsChangeSortingOrder());
  }

 protected:
  // The usual setup is left out because this step switches the cards' input itself.
  void BindCards() override {}
  void OnEndDragCallback() override {
    // Comes before the base call, which may end the step; after that `OnFrame` returns early and
    // would not switch the input off.
    SetInput(false);
    StepScratch::OnEndDragCallback();
  }

 private:
  void SetInput(bool isOn) { Cards::SetInput(scratchWithDraggable->CardList(), isOn); }

  Ref<CleanDraggable> _cleanDraggable;

  BOOST_DESCRIBE_CLASS(TankStep, (StepScratch), (), (), ())
};
CONTENT_TYPE(TankStep);

// The brush gets as dirty as the gravel gets clean.
class StepCleanBrush : public TankStep {
 public:
  void OnWake() override { _scratchDirty->OnProgress.Add(this, &StepCleanBrush::Soil); }

 protected:
  void Finish() override {
    Fade(*_sprDirty, 0, 0.2f);
    // Removed before the base finishes the cards, so that progress raised by this cannot set the
    // alpha again during the fade.
    _scratchDirty->OnProgress.Remove(this, &StepCleanBrush::Soil);
    TankStep::Finish();
  }

 private:
  // Progress is used directly as alpha: at 0.4 the dirt on the brush is 40 percent opaque.
  void Soil(float progress) { _sprDirty->SetAlpha(progress); }

  Ref<ScratchCard> _scratchDirty;
  Ref<Picture> _sprDirty;

  BOOST_DESCRIBE_CLASS(StepCleanBrush, (TankStep), (), (), (_scratchDirty, _sprDirty))
};
CONTENT_TYPE(StepCleanBrush);

// The same for the moss on the wall.
class StepMossScraper : public StepCleanBrush {
  BOOST_DESCRIBE_CLASS(StepMossScraper, (StepCleanBrush), (), (), ())
};
CONTENT_TYPE(StepMossScraper);

// The towel shows its stains only in the hand.
class StepTowel : public TankStep {
 public:
  void StartStep() override {
    TankStep::StartStep();
    // The cards share one handler, so the stain follows the card that reported last.
    for (const auto& card : scratchWithDraggable->CardList()) card->OnProgress.Add(this, &StepTowel::Soil);
  }

 protected:
  void OnBeginDragCallback() override {
    TankStep::OnBeginDragCallback();
    _dirtySprite->Object().SetActive(true);
  }
  void OnEndDragCallback() override {
    TankStep::OnEndDragCallback();
    if (!Current->IsStepCompleted()) _dirtySprite->Object().SetActive(false);
  }
  void Finish() override {
    TankStep::Finish();
    for (const auto& card : scratchWithDraggable->CardList()) card->OnProgress.Remove(this, &StepTowel::Soil);
    // The fade starts once the listeners are gone, so no progress can set the tint against it.
    Fade(*_dirtySprite, 0, 0.5f);
  }

 private:
  void Soil(float progress) { _dirtySprite->SetTint({1, 1, 1, progress}); }

  Ref<Picture> _dirtySprite;

  BOOST_DESCRIBE_CLASS(StepTowel, (TankStep), (), (), (_dirtySprite))
};
CONTENT_TYPE(StepTowel);

}  // namespace Quilmar::LevelCleanAquariumFish
