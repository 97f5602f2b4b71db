/*
 * Steps that spoon flour into a bowl, run an ingredient out over the length of a clip, and stir
 * with a tool. StartStep hooks callbacks onto a dragged object, those callbacks carry the work
 * until EndStep is called, and Finish takes the object out of the hand and fades it. The sack
 * counts the spoonfuls, and that count picks the picture in the bowl. Stirring is shared: the base
 * step measures the time in motion and passes it to virtual hooks, through which the liquid and
 * the flour variants draw their own looks.
 */
#include "game/kits/common/DrawnAsOne.h"
#include "game/kits/common/FlipFrames.h"
#include "game/kits/common/PerFrame.h"
#include "game/kits/ingredients/BringSteps.h"
#include "game/kits/ingredients/Clock.h"
#include "game/kits/ingredients/Spoon.h"
#include "game/kits/phase/AnimationPlayers.h"
#include "game/kits/phase/DragObjectHelper.h"
#include "game/kits/phase/LimitMovementArea.h"
#include "game/kits/phase/StepBasePhase2.h"
#include "game/levels/MooncakeLevel/MooncakeLevel.h"

namespace Cooking::MooncakeLevel {

class MakeFlour : public StepBasePhase2 {
  BOOST_DESCRIBE_CLASS(MakeFlour, (StepBasePhase2), (), (), ())
};
CONTENT_TYPE(MakeFlour);

// The sack, whose flour sinks with each spoonful.
class FlourBowl : public Component {
 public:
  // Which spoonful this is, from 0.
  int ScoopFlour() {
    // Only the height changes. The list needs an entry for each spoonful, since at() throws once
    // the count runs past its end.
    Vec3 place = _tfFlour->LocalPosition();
    _tfFlour->SetLocalPosition({place.x, _valueList.at(_currentScoop), place.z});
    // The index is returned before it goes up: the first call applies entry 0, returns 0 and
    // leaves 1 for the next.
    return _currentScoop++;
  }

 private:
  // Local heights of the flour, entry i being the level after spoonful i.
  std::vector<float> _valueList;
  Ref<SceneObject> _tfFlour;
  int _currentScoop = 0;

  BOOST_DESCRIBE_CLASS(FlourBowl, (Component), (), (), (_valueList, _tfFlour))
};
CONTENT_TYPE(FlourBowl);

class PutFlourToBowl : public MiniStepBase {
 public:
  void StartStep() override {
    MiniStepBase::StartStep();
    SubcribeSpoonEvent();
  }

 protected:
  void Finish() override {
    TakeFromFinger(*_spoon);  // or it could scoop once more while it fades
    DragObjectHelper::FadeAway(*_spoon, 0.5f);
    MiniStepBase::Finish();
  }

 private:
  void SubcribeSpoonEvent() {
    // This ScoopFlour is the spoon's own and yields the layer for its contact filter. The one that
    // lowers the flour belongs to FlourBowl and runs in OnPickup.
    _spoon->ChangeContactFilterLayer(_spoon->ScoopFlour());
    _spoon->SetInitPosition();
    // Three spoonfuls use the indices 0, 1 and 2, so both the sack's heights and _flourInBowlList
    // need three entries.
    _spoon->SetMaxScoop(3);
    _spoon->SetInteract({this, &PutFlourToBowl::OnPickup}, {this, &PutFlourToBowl::OnDrop});
    _spoon->SetCallbackDone({this, &Step::EndStep});
    // The spoon has one draw order in the hand and another at rest. Both go through DrawnAsOne, so
    // that its parts change together.
    auto lift = [this] { DrawnAsOne(*_spoon).SetOrder(_sortingPickup); };
    auto letGo = [this] {
      DrawnAsOne(*_spoon).SetOrder(_sortingDrop);
      _spoon->ResetPosition(true);
    };
    _spoon->SetCallbackWithAction({this, lift}, {}, {this, letGo});
  }

  void OnPickup() {
    AudioManager::Instance().PlaySound(ESound::SFX_Salt_Drop);
    // The first contact is taken for the sack, so whatever the spoon's filter lets through here
    // must carry a FlourBowl. The index is kept because the matching picture appears only at the
    // drop.
    _currentScoop = _spoon->Results().front()->Object().Get<FlourBowl>()->ScoopFlour();
  }

  void OnDrop() {
    AudioManager::Instance().PlaySound(ESound::SFX_Salt_Drop);
    // The second spoonful got index 1 from the sack, so it shows entry 1 here.
    ShowFrame(_flourInBowlList, _currentScoop);
  }

  std::vector<Ref<SceneObject>> _flourInBowlList;
  Ref<DonutLevel::Spoon> _spoon;
  int _sortingPickup = 0;
  int _sortingDrop = 0;
  int _currentScoop = 0;

  BOOST_DESCRIBE_CLASS(PutFlourToBowl, (MiniStepBase), (), (),
                       (_flourInBowlList, _spoon, _sortingPickup, _sortingDrop))
};
CONTENT_TYPE(PutFlourToBowl);

class IngredientFlour : public QoxCommon::DragIngredient {
  BOOST_DESCRIBE_CLASS(IngredientFlour, (QoxCommon::DragIngredient), (), (), ())
};
CONTENT_TYPE(IngredientFlour);

// The syrup runs for as long as its clip does, over as many presses as the player likes.
class PourIngredient : public QoxCommon::PourStep {
 public:
  void StartStep() override {
    PourStep::StartStep();
    SubcribeSakeWineEvent();
    // The clip's end event ends the step, not a release by the player. Finish removes the same
    // handler, so a later event can't end the step twice.
    _event->OnEndEvent.Add(this, &Step::EndStep);
  }

 protected:
  void OnPouring(bool isPouring) override {
    // exchange stores the new state and returns the old one, so a call that changes nothing leaves
    // here. Without this, a repeated true would start a second routine beside the first.
    if (std::exchange(_isUpdateProgress, isPouring) == isPouring) return;
    _flowAnimator->SetEnabled(isPouring);
    if (isPouring) {
      _ingredientPourAnimation->PlayAnimation();
      // The routine loops only while _isUpdateProgress is true, which the exchange above has
      // already seen to.
      _progressRoutine = StartRoutine(CRUpdateProgressInBowl());
    } else {
      // The cleared flag would end the loop only at its next check. If pouring began again before
      // that, the old routine would run on next to the new one.
      _progressRoutine.Stop();
      // Paused rather than stopped, so the next press goes on from the same point of the clip.
      _ingredientPourAnimation->PauseAnimation();
    }
  }

  void Finish() override {
    // Ends the progress loop at its next check, so that it can't overwrite the zero scale set
    // below.
    _isUpdateProgress = false;
    _event->OnEndEvent.Remove(this, &Step::EndStep);
    _tfIngredientInBowl->SetScale(0);
    TakeHandleAway();
    // The base Finish waits for the end of the fade, so the step isn't over while the jug is still
    // visible.
    DragObjectHelper::FadeAway(*_ingredient, 0.5f, {this, [this] { PourStep::Finish(); }});
  }

 private:
  void SubcribeSakeWineEvent() {
    QoxCommon::Bring(*this, *_ingredient, _tfIngredientPos, {this, &PourIngredient::OnPlaced});
  }

  void OnPlaced() {
    _ingredient->RemoveAllDoneEvent();
    // At the first frame the clip's time is 0, which CheckProgressInBowl turns into a scale of 1,
    // a full jug.
    _ingredientPourAnimation->StopAnimationAtFirstFrame();
    OfferHandle(*_ingredient, *_tfIngredientPos, 70, "SFX_Pour_Oil");
  }

  Task CRUpdateProgressInBowl() {
    while (_isUpdateProgress) {
      CheckProgressInBowl();
      co_await NextFrame();
    }
  }

  void CheckProgressInBowl() {
    const StopAndContinueAnimation& clip = *_ingredientPourAnimation;
    // The rest shrinks evenly with the clip: a quarter of the way through, the scale is 1 - 0.25 =
    // 0.75. The clip's length must not be zero.
    _tfIngredientInBowl->SetScale(1 - clip.GetCurrentAnimationTime() / clip.GetClipLength());
  }

  Ref<IngredientFlour> _ingredient;
  Ref<SceneObject> _tfIngredientPos;
  Ref<SceneObject> _tfIngredientInBowl;  // what is left in the jug
  Ref<StopAndContinueAnimation> _ingredientPourAnimation;
  Ref<ClipPlayer> _flowAnimator;
  Ref<Tovari::QoxCommon::AnimationEvent> _event;
  Running _progressRoutine;
  bool _isUpdateProgress = false;  // it flows

  BOOST_DESCRIBE_CLASS(PourIngredient, (QoxCommon::PourStep), (), (),
                       (_ingredient, _tfIngredientPos, _tfIngredientInBowl, _ingredientPourAnimation,
                        _flowAnimator, _event))
};
CONTENT_TYPE(PourIngredient);

// A tool settles in the bowl, and from then on it counts how long it moves.
class MixingStep : public MiniStepBase {
 public:
  void StartStep() override {
    MiniStepBase::StartStep();
    SubcribeRollerEvent();
    // The limit stays off until the tool has settled, because the tool has to be carried to the
    // bowl from outside.
    _limitMovementArea->SetEnabled(false);
  }

 protected:
  // Called once the tool has settled, before it can make any progress.
  virtual void ShowToolInBowl() = 0;
  // Called only for ticks in which the tool has moved, with a value of at most 1.
  virtual void ShowProgress(float progress) = 0;
  virtual void ShowMoving(bool /*isMoving*/) {}

  void Finish() override {
    // This also drops the Tick callback, so no more progress is added during the fade.
    TakeFromFinger(*_mixingObject);
    _progress->SetActive(false);
    DragObjectHelper::FadeAway(*_mixingObject, 0.5f,
                               {this, [this] { _limitMovementArea->SetEnabled(false); }});
    // Runs at once and doesn't wait for the fade, whose callback lifts the limit later.
    MiniStepBase::Finish();
  }

 private:
  void SubcribeRollerEvent() {
    SettleAt(*this, *_mixingObject, *_tfMixingPos, {this, &MixingStep::OnSettled});
  }

  void OnSettled() {
    ShowToolInBowl();
    _progress->SetActive(true);
    _limitMovementArea->SetEnabled(true);
    _previousPos = _mixingObject->Position();
    // SettleAt's own callbacks are gone by now, so letting go no longer sends the tool back to its
    // start. Each new stroke takes a fresh starting point, or a shift between two strokes would
    // count as stirring.
    _mixingObject->SetCallbackWithAction({this, [this] { _previousPos = _mixingObject->Position(); }},
                                         {this, &MixingStep::Tick}, {this, [this] { ShowMoving(false); }});
  }

  void Tick() {
    // HasMoved also brings _previousPos up to date, so a second call in the same tick would report
    // no movement.
    bool isMoving = HasMoved(*_mixingObject, _previousPos);
    ShowMoving(isMoving);
    if (!isMoving) return;
    // Time in motion counts, not distance. At the default 0.01 for a frame, 100 moving frames at
    // 60 a second fill it, about 1.7 seconds.
    _currentProgress += PerFrame(_valueInscrease);
    // The sum can overshoot, say from 0.995 to 1.005, and the looks use it as an alpha, so it is
    // capped.
    ShowProgress(std::min(_currentProgress, 1.0f));
    if (_currentProgress >= 1) return EndStep();
    _progress->UpdateProgress(_currentProgress);
  }

  Ref<DragAndDropByInterface> _mixingObject;
  Ref<LimitMovementArea> _limitMovementArea;
  Ref<QoxCommon::Progress> _progress;
  Ref<SceneObject> _tfMixingPos;
  float _valueInscrease = 0.01f;  // for each frame, of 60 a second
  float _currentProgress = 0;
  Vec3 _previousPos;

  BOOST_DESCRIBE_CLASS(MixingStep, (MiniStepBase), (), (),
                       (_mixingObject, _limitMovementArea, _progress, _tfMixingPos, _valueInscrease))
};
CONTENT_TYPE(MixingStep);

class MixingLiquid : public MixingStep {
 protected:
  void ShowToolInBowl() override {
    _goModelMixingObject1->SetActive(false);
    _goModelMixingObject2->SetActive(true);
  }

  void ShowProgress(float progress) override {
    for (auto& mixed : _mixingRendererList) mixed->SetAlpha(progress);
  }

  void ShowMoving(bool isMoving) override { _animator->SetEnabled(isMoving); }

  void Finish() override {
    // The base Finish removes the release callback that would otherwise stop the animation.
    ShowMoving(false);
    // The layers that faded in give way to one final picture.
    for (auto& mixed : _mixingRendererList) mixed->Object().SetActive(false);
    _goMixingRendererFinal->SetActive(true);
    MixingStep::Finish();
  }

 private:
  Ref<ClipPlayer> _animator;
  std::vector<Ref<Picture>> _mixingRendererList;
  Ref<SceneObject> _goMixingRendererFinal;
  Ref<SceneObject> _goModelMixingObject1;
  Ref<SceneObject> _goModelMixingObject2;

  BOOST_DESCRIBE_CLASS(MixingLiquid, (MixingStep), (), (),
                       (_animator, _mixingRendererList, _goMixingRendererFinal, _goModelMixingObject1,
                        _goModelMixingObject2))
};
CONTENT_TYPE(MixingLiquid);

class MixingFlour : public MixingStep {
 protected:
  void ShowToolInBowl() override {
    _goBrush1->SetActive(false);
    _goBrush2->SetActive(true);
  }

  void ShowProgress(float progress) override {
    _sprFlour->SetAlpha(progress);
    // The loose ingredients fade out as the dough fades in: at 0.3 the dough has alpha 0.3 and
    // they have 0.7.
    for (auto& loose : _ingredientDisappearList) loose->SetAlpha(1 - progress);
  }

 private:
  Ref<Picture> _sprFlour;  // the dough
  std::vector<Ref<Picture>> _ingredientDisappearList;
  Ref<SceneObject> _goBrush1;
  Ref<SceneObject> _goBrush2;

  BOOST_DESCRIBE_CLASS(MixingFlour, (MixingStep), (), (),
                       (_sprFlour, _ingredientDisappearList, _goBrush1, _goBrush2))
};
CONTENT_TYPE(MixingFlour);

}  // namespace Cooking::MooncakeLevel
