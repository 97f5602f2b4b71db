/*
 * Sets the level's view and runs the steps in which things are moved, covered or laid out. Control
 * passes by callback: a step starts a tween, a routine or an item, and goes on or ends when that
 * reports back. Step1_3 puts off even its base start until the screen is covered. Towel and
 * BottleItem are items that report after a motion or a delay of their own, and Step2_3 ends on the
 * towel's report.
 */
#include "game/framework/AudioManager.h"
#include "game/kits/common/TransitionWhenFree.h"
#include "game/kits/group/GroupStep.h"
#include "game/kits/picking/HandlePickStep.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/GameLevel.h"
#include "game/shell/level/VibrationManager.h"

namespace Dumplings {

class DumplingsLevel : public GameLevel {
 public:
  void StartLevel() override {
    GameLevel::StartLevel();
    CameraController::Instance().SetPosition(0, 0);
    // Step1_2 zooms back to this same size after the stirring, so a change here has to be made
    // there too.
    CameraController::Instance().SetSize(10, false);
    _bg->SetActive(true);
  }

 private:
  Ref<SceneObject> _bg;

  BOOST_DESCRIBE_CLASS(DumplingsLevel, (GameLevel), (), (), (_bg))
};
CONTENT_TYPE(DumplingsLevel);

// Only shows itself: the template starts its first sub-step.
class GroupStep : public GroundStep {
 public:
  void StartStep() override { Object().SetActive(true); }

 protected:
  void Finish() override {
    GroundStep::Finish();
    AudioManager::Instance().PlaySound(ESound::SFX_Transition_Screen_4);
    // Comes last, because switching the object off takes whatever lies beneath it along.
    Object().SetActive(false);
  }

  BOOST_DESCRIBE_CLASS(GroupStep, (GroundStep), (), (), ())
};
CONTENT_TYPE(GroupStep);

// Moves one thing and ends by itself, without input. OnStepStart is raised before the tween begins
// and OnStepEnd before the base finishes, so listeners of both act while the step is still open.
class StepMoveObj : public Step {
 public:
  Event<> OnStepStart;
  Event<> OnStepEnd;

  void StartStep() override {
    Step::StartStep();
    OnStepStart.Raise();
    Move(*_tfItem, _targetPosition, _duration).OnComplete({this, &Step::EndStep});
  }

 protected:
  void Finish() override {
    OnStepEnd.Raise();
    Step::Finish();
  }

 private:
  Ref<SceneObject> _tfItem;
  Vec3 _targetPosition;  // in the world
  float _duration = 0.2f;

  BOOST_DESCRIBE_CLASS(StepMoveObj, (Step), (OnStepStart, OnStepEnd), (),
                       (_tfItem, _targetPosition, _duration))
};
CONTENT_TYPE(StepMoveObj);

// Behind a cover the big bowl comes, and the yeast takes the milk's place.
class Step1_3 : public HandlePickStep {
 public:
  // The base start waits for OnCovered, so picking can't begin while the old phase is still in
  // view.
  void StartStep() override { TransitionWhenFree(*this, _transitionSettings, {this, &Step1_3::OnCovered}); }

 private:
  void OnCovered() {
    HandlePickStep::StartStep();
    _objPhase1->SetActive(false);
    _objPhase2->SetActive(true);
    // The milk is shrunk to nothing but stays active, and nothing waits for it: the yeast appears
    // as the shrinking starts.
    Scale(*_milkItem, 0, 0.5f).Ease(EEase::InBack);
    _yeastItem->SetActive(true);
  }

  Ref<SceneObject> _objPhase1;
  Ref<SceneObject> _objPhase2;
  Ref<SceneObject> _milkItem;
  Ref<SceneObject> _yeastItem;
  TransitionSettings _transitionSettings;

  BOOST_DESCRIBE_CLASS(Step1_3, (HandlePickStep), (), (),
                       (_objPhase1, _objPhase2, _milkItem, _yeastItem, _transitionSettings))
};
CONTENT_TYPE(Step1_3);

// Clears the table, and lays out what the kneading needs.
class Step1_5 : public HandlePickStep {
 public:
  void StartStep() override {
    HandlePickStep::StartStep();
    Run(LayOut());
  }

 private:
  Task LayOut() {
    // The waits run one after another: a second for the ingredients to leave, a second for the
    // bowl, then 0.2 for each item. With five items the step ends after about 3 seconds; with an
    // empty list it ends right after the bowl.
    co_await MoveX(*_grIngredient, -10, 1).Local().Ease(EEase::InBack);
    co_await MoveX(*_bowlBig, 1.8f, 1).Local();
    for (const auto& item : _listItem) {
      co_await RealSeconds(0.2f);
      item->SetActive(true);
    }
    EndStep();
  }

  Ref<SceneObject> _grIngredient;
  std::vector<Ref<SceneObject>> _listItem;
  Ref<SceneObject> _bowlBig;

  BOOST_DESCRIBE_CLASS(Step1_5, (HandlePickStep), (), (), (_grIngredient, _listItem, _bowlBig))
};
CONTENT_TYPE(Step1_5);

// Covers the bowl, and is done when the dough has rested.
class Towel : public HandlePickStepItem {
 public:
  void OnInterac() override {
    // The flag is shared by the items, which is why the lambda below reaches it without capturing
    // this. In spite of its name it is true while an item is busy, here for the 0.3 seconds of the
    // fade.
    _isCanpick = true;
    SetInteractable(false);
    _spriteRenderer->Object().SetActive(false);
    Fade(*_spriteInBowl, 1, 0.3f).OnComplete({this, [] { _isCanpick = false; }});
    AudioManager::Instance().PlaySound(ESound::SFX_Kimbap_drop_item);
    VibrationManager::Instance().Vibrate(50);
    _towelInBowl->SetActive(true);
    Object().SetActive(false);
    // Without _isInvoke the towel completes at once. With it, completion waits for
    // _delayToCompleteStep, which is the time the dough rests.
    if (!_isInvoke) return OnCompleteStep.Raise();
    After(_delayToCompleteStep, [this] { OnCompleteStep.Raise(); });  // a routine would end with the hiding
  }

 private:
  Ref<SceneObject> _towelInBowl;
  float _delayToCompleteStep = 2;
  bool _isInvoke = true;

  BOOST_DESCRIBE_CLASS(Towel, (HandlePickStepItem), (), (), (_towelInBowl, _delayToCompleteStep, _isInvoke))
};
CONTENT_TYPE(Towel);

// The dough rests. The towel isn't one of its items.
class Step2_3 : public HandlePickStep {
 public:
  void StartStep() override {
    _cuttingBoard->SetActive(false);
    // The towel appears only when the bowl has reached its place, so it can't be dropped on a
    // moving one.
    MoveY(*_tfBowl, -1, 1).Ease(EEase::InBack).OnComplete({this, [this] {
                                                             _towel->Object().SetActive(true);
                                                           }});
    // Since the towel is outside the step's list, its completion has to be listened to here, and
    // this is what ends the step.
    _towel->OnCompleteStep.Add(this, &Step2_3::OnCompleteStepTowel);
    HandlePickStep::StartStep();
  }

 private:
  void OnCompleteStepTowel() { EndStep(); }

  Ref<SceneObject> _cuttingBoard;
  Ref<SceneObject> _tfBowl;
  Ref<Towel> _towel;

  BOOST_DESCRIBE_CLASS(Step2_3, (HandlePickStep), (), (), (_cuttingBoard, _tfBowl, _towel))
};
CONTENT_TYPE(Step2_3);

// Parks above the bowl and never completes, so it belongs in no step's list: the template ends its step.
class BottleItem : public HandlePickStepItem {
 public:
  Event<> OnParked;

  void OnInterac() override {
    // Locked first, so the bottle can't be picked up on its way.
    SetInteractable(false);
    // Both ends of the move are local positions, so _posToolMove is expected under the same parent
    // as the bottle; otherwise it would park beside the mark.
    Move(*this, _posToolMove->LocalPosition(), 0.3f).Local().OnComplete({this, [this] { OnParked.Raise(); }});
  }

 private:
  Ref<SceneObject> _posToolMove;

  BOOST_DESCRIBE_CLASS(BottleItem, (HandlePickStepItem), (OnParked), (), (_posToolMove))
};
CONTENT_TYPE(BottleItem);

}  // namespace Dumplings
