#include "game/kits/common/LooksFinished.h"
#include "game/kits/condition/ScratchProgressHelper.h"
#include "game/kits/condition/ScratchWithDraggable.h"
#include "game/kits/controls/ButtonObject.h"
#include "game/kits/controls/ProgressBar.h"
#include "game/kits/cutscene/SkeletonAnimationHandler.h"
#include "game/levels/LambLevel/SheepLevel.h"
#include "game/shell/level/HeartHandler.h"

// The sauce is put together, stirred and brushed on.
namespace Quilmar::LevelSheep {

CONTENT_TYPE(StepEquippable);

void StepEquippable::InitStep() {
  ConditionStep::InitStep();
  for (const auto& item : draggables) item->SetCantBack();
}

void StepEquippable::StartStep() {
  ConditionStep::StartStep();
  // Step makes this call in its own StartStep. This class does not derive from Step, so it has to
  // make the call itself.
  HeartHandler::Instance().ReadyForNextStep();
  count = 0;
  for (const auto& item : draggables) {
    Vessar::Arm(*item);
    item->OnBeginDrag.Add(this, &StepEquippable::OnBeginDragCallback);
    // The handlers are virtual, so a derived step that overrides them is reached through these
    // base pointers without registering again.
    item->OnEndDrag.Add(this, &StepEquippable::OnEndDragCallback);
  }
}

void StepEquippable::OnBeginDragCallback() {
  if (_pickSound) _pickSound->Play();
}

void StepEquippable::OnEndDragCallback() {
  // A drop beside the target ends here, with no sound and no count.
  if (!PlaceDropped()) return;
  if (_placeSound) _placeSound->Play();
  if (IsAllPlaced()) EndStep();
}

bool StepEquippable::PlaceDropped() {
  for (std::size_t i = 0; i < draggables.size(); ++i) {
    if (!Vessar::IsHeldOn(*draggables[i], *targetSr)) continue;
    // The two lists run in parallel. If equipObjects is the shorter one, at() throws for the index
    // that has no partner.
    Vessar::Exchange(*draggables[i], *equipObjects.at(i));
    ++count;
    return true;
  }
  return false;
}

void StepEquippable::Finish() {
  ConditionStep::Finish();
  for (const auto& item : draggables) Vessar::Disarm(*item);
}

// As soon as the tool is over the target it leaves the hand, and an animation pours for it.
class PourStep : public Step {
 public:
  void InitStep() override {
    Step::InitStep();
    _sheepLevel = Object().FindAbove<SheepLevel>();
  }

  void OnFrame() override {
    if (!IsToolOn(*targetSr)) return;
    // Stays on while the animation pours, and Finish takes it off again.
    _sheepLevel->SetActiveBlock(true);
    animationHandler->Object().SetActive(true);
    // OnPoured is virtual, so this callback reaches the override in StepOil as well.
    animationHandler->PlayAnimation(animationName, false, {}, {this, &PourStep::OnPoured});
    PourSound().Play();
    _draggable->OnTimeout();
    _draggable->Disable();
    _draggable->Object().SetActive(false);
  }

 protected:
  virtual PlaySound& PourSound() const = 0;

  virtual void OnPoured() {
    _objInBowl->SetActive(true);
    animationHandler->ClearTrackEntry();
    animationHandler->Object().SetActive(false);
    // The tool was hidden for the pouring and has to be back before the step ends.
    _draggable->Object().SetActive(true);
    EndStep();
  }

  void Finish() override {
    _sheepLevel->SetActiveBlock(false);
    PourSound().Stop();
    Step::Finish();
    Vessar::Disarm(*_draggable);
  }

  Ref<Picture> targetSr;
  Ref<SceneObject> _objInBowl;
  Ref<SkeletonAnimationHandler> animationHandler;
  std::string animationName;
  Ref<SheepLevel> _sheepLevel;

  BOOST_DESCRIBE_CLASS(PourStep, (Step), (), (targetSr, _objInBowl, animationHandler, animationName), ())
};
CONTENT_TYPE(PourStep);

class StepOil : public PourStep {
 protected:
  PlaySound& PourSound() const override { return *sound; }
  void OnPoured() override {
    // Done before the base call, because that one ends the step.
    objInBottle->SetActive(false);
    PourStep::OnPoured();
  }

  Ref<SceneObject> objInBottle;
  Ref<PlaySound> sound;

  BOOST_DESCRIBE_CLASS(StepOil, (PourStep), (), (objInBottle, sound), ())
};
CONTENT_TYPE(StepOil);

class StepSalt : public PourStep {
 protected:
  PlaySound& PourSound() const override { return *_sound; }

  Ref<PlaySound> _sound;

  BOOST_DESCRIBE_CLASS(StepSalt, (PourStep), (), (_sound), ())
};
CONTENT_TYPE(StepSalt);

// One animation, which goes on only while the button is held.
class StepStirring : public Vessar::ConditionStep {
 public:
  void InitStep() override {
    ConditionStep::InitStep();
    _buttonObject->SetInteractable(false);
  }

  void StartStep() override {
    ConditionStep::StartStep();
    _buttonObject->SetInteractable(true);
    _buttonObject->OnButtonPressed.Add(this, &StepStirring::OnPressed);
    _buttonObject->OnButtonReleased.Add(this, &StepStirring::OnReleased);
    // Makes the next press start the animation from the beginning with its callback, instead of
    // resuming an earlier run.
    _isActiveAnim = false;
    _stirringAnim->SetAnimation(_animationName, false);
  }

  void OnDisabled() override {
    if (_stirringSound) _stirringSound->Stop();
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    _stirringSound->Stop();
    _buttonObject->SetInteractable(false);
    _buttonObject->OnButtonPressed.Remove(this, &StepStirring::OnPressed);
    _buttonObject->OnButtonReleased.Remove(this, &StepStirring::OnReleased);
  }

 private:
  void OnPressed() {
    // The first press starts the animation and hands it EndStep as callback. Later presses find
    // the flag set and merely resume, so the callback is given once.
    if (std::exchange(_isActiveAnim, true)) {
      _stirringAnim->ResumeAnimation();
    } else {
      _stirringAnim->PlayAnimation(_animationName, false, {}, {this, &StepStirring::EndStep});
    }
    _stirringSound->Play(true);
  }

  // Letting go early pauses the animation where it is. From kLooksFinished times the duration
  // onward it is left running, so it plays out and ends the step without another press.
  void OnReleased() {
    _stirringSound->Stop();
    const float enough = kLooksFinished * _stirringAnim->GetAnimationDuration(_animationName);
    if (_isActiveAnim && _stirringAnim->Animator().Time() < enough) _stirringAnim->PauseAnimation();
  }

  Ref<ButtonObject> _buttonObject;
  Ref<PlaySound> _stirringSound;
  Ref<SkeletonAnimationHandler> _stirringAnim;
  std::string _animationName;
  bool _isActiveAnim = false;

  BOOST_DESCRIBE_CLASS(StepStirring, (Vessar::ConditionStep), (), (),
                       (_buttonObject, _stirringSound, _stirringAnim, _animationName))
};
CONTENT_TYPE(StepStirring);

// The brush paints once it has been in the bowl. With `_endStep` off, letting it go ends the finished step.
class StepSpreadingSauce : public Step {
 public:
  void StartStep() override {
    Step::StartStep();
    _scratchWithDraggable->Setup();
    _scratchWithDraggable->SetOffSet();
    // Nothing can be painted until OnFrame finds the brush in the bowl.
    _scratchCardManager->SetActive(false);
    _scratchProgressHelper->OnTimeOut.Add(this, &StepSpreadingSauce::OnTimeOutCallback);
    if (_progressBar) _progressBar->SetActive(true);
  }

  void OnFrame() override {
    // The sauce on the brush doubles as the flag for having been dipped. It must be inactive when
    // the step starts, or this returns early and the card stays off.
    if (!IsToolAtWork() || _sauceSr->Object().IsActive()) return;
    // Tests the place of the sauce on the brush, not the pointer as IsToolOn does, so the tip
    // itself has to reach the bowl.
    if (!SheepLevel::IsWithinBounds(*_targetBowlSr, _sauceSr->Position())) return;
    _sauceSr->Object().SetActive(true);
    _scratchCardManager->SetActive(true);
  }

 protected:
  void OnEndDragCallback() override {
    // Letting go too early changes nothing. The brush keeps its sauce and can go on painting
    // without a new dip.
    if (!IsStepCompleted()) return;
    _sauceSr->Object().SetActive(false);
    // An earlier tween still running on the brush would work against the shrinking.
    KillTweens(_draggable->Object());
    Scale(*_draggable, 0, 0.5f).Ease(EEase::InBack);
    _draggable->Disable();
    EndStep();
  }

  void Finish() override {
    Step::Finish();
    Vessar::Disarm(*_draggable);
    _scratchProgressHelper->OnTimeOut.Remove(this, &StepSpreadingSauce::OnTimeOutCallback);
    if (_progressBar) _progressBar->SetActive(false);
  }

 private:
  // `progress` is the share that is still bare.
  void OnTimeOutCallback(float progress) {
    _sauceSr->SetAlpha(progress);
    // The bar shows the painted share, so 0.25 bare gives 0.75. From 0.2 bare downward it jumps to
    // full, and the last scraps need not be hunted for.
    if (_progressBar) _progressBar->SetProgress(progress <= 0.2f ? 1 : 1 - progress);
  }

  Ref<CleanHeadphone::ScratchWithDraggable> _scratchWithDraggable;
  Ref<LevelCleanAquariumFish::ScratchProgressHelper> _scratchProgressHelper;
  Ref<SceneObject> _scratchCardManager;
  Ref<Picture> _sauceSr;
  Ref<Picture> _targetBowlSr;
  Ref<LevelMatcha::ProgressBar> _progressBar;

  BOOST_DESCRIBE_CLASS(StepSpreadingSauce, (Step), (), (),
                       (_scratchWithDraggable, _scratchProgressHelper, _scratchCardManager, _sauceSr,
                        _targetBowlSr, _progressBar))
};
CONTENT_TYPE(StepSpreadingSauce);

}  // namespace Quilmar::LevelSheep
