/*
 * Takes the hotpot level's meat through its frying: oil is poured, the meat is carried to the pan,
 * the stove is lit and the meat browns. A step attaches its handlers or starts its routine in
 * StartStep, and then a clip's end, a contact or the routine itself calls EndStep. The Finish
 * overrides detach those handlers and send the tool home. PutMeat waits for its tools to be back
 * before the base class finishes, while PourOilToPan does not wait for the bottle.
 */
#include "game/kits/common/CrossFade.h"
#include "game/kits/ingredients/TurnOnTheStove.h"
#include "game/kits/phase/AnimationEvent.h"
#include "game/kits/phase/AnimationPlayers.h"
#include "game/levels/HotpotLevel/Tools.h"

namespace LevelHotpot {

class OilBottle : public Cooking::QoxCommon::DragIngredient {
 public:
  SceneObject& TfTutorialPos() const { return *_tfTutorialPos; }
  bool IsOpenLid() const { return _isOpenLid; }

  void OpenLid() override {
    // From here on the hold and release handlers of PourOilToPan treat the hint on screen as the
    // one about pouring.
    _isOpenLid = true;
    ShowHowToPour();
    DragIngredient::OpenLid();
  }
  // Shown when the cap comes off and again each time the open bottle is let go.
  void ShowHowToPour() {
    _tutorial->OnShowTutorial(TutorialType::BottomLeft, "Hold to pour the oil", _tfTutorialPos->Position());
  }

 private:
  Ref<TutorialHandle> _tutorial;
  Ref<SceneObject> _tfTutorialPos;
  bool _isOpenLid = false;

  BOOST_DESCRIBE_CLASS(OilBottle, (DragIngredient), (), (), (_tutorial, _tfTutorialPos))
};
CONTENT_TYPE(OilBottle);

// The oil spreads in the pan while the bottle is held, and the end of that clip ends the step.
class PourOilToPan : public Cooking::QoxCommon::PourStep {
 public:
  void InitStep() override {
    PourStep::InitStep();
    SetCapTakesTaps(false);
  }

  void StartStep() override {
    PourStep::StartStep();
    // The clip itself measures the pour: there is no counter, and its last frame is what ends the
    // step. Finish takes this handler off again.
    _animationEvent->OnEndEvent.Add(this, &Step::EndStep);
    // The cap and the handle are offered from the callback, once the bottle has been brought to
    // its place.
    Cooking::QoxCommon::Bring(*this, *_oilBottle, _tfStartPour, {this, &PourOilToPan::OfferCap});
  }

 protected:
  void OnPouring(bool isPouring) override {
    // Pausing keeps the place in the clip, so separate holds add up. With a clip of 3 s, holding
    // for 2 s and later for 1 s more ends the step.
    isPouring ? _animationHandler->PlayAnimation() : _animationHandler->PauseAnimation();
  }

  void Finish() override {
    _animationEvent->OnEndEvent.Remove(this, &Step::EndStep);
    TakeHandleAway();
    // The shadow and the lid return only when the bottle is home, in the callback. The lines after
    // this call do not wait for it.
    _oilBottle->ResetPosition(false, {this, [this] {
                                        _oilBottle->SetActiveShadow(true);
                                        _oilBottle->GoLid().SetActive(true);
                                      }});
    _tutorial->OnHideTutorial();
    PourStep::Finish();
  }

 private:
  // Before the bottle is in place, the cap is a part of it to take it by.
  void SetCapTakesTaps(bool takesTaps) { _oilBottle->GoLid().Get<Picture>()->SetTakesHits(takesTaps); }

  void OfferCap() {
    _tutorial->OnShowTutorial(TutorialType::BottomLeft, "Tap on the cap to open the bottle",
                              _tfTutorialPos->Position());
    SetCapTakesTaps(true);
    // Puts the clip at its start, so that the first hold pours from there.
    _animationHandler->StopAnimationAtFirstFrame();
    OfferHandle(*_oilBottle, *_tfStartPour);
    auto hold = [this] {
      // While the cap is still on, the hint tells the player to tap it, and a hold must not take
      // that away.
      if (_oilBottle->IsOpenLid()) _tutorial->OnHideTutorial();
    };
    auto letGo = [this] {
      if (_oilBottle->IsOpenLid()) _oilBottle->ShowHowToPour();
    };
    _pourObject->SetCallbackWithAction({this, hold}, {}, {this, letGo});
  }

  Ref<OilBottle> _oilBottle;
  Ref<SceneObject> _tfStartPour;
  Ref<Tovari::QoxCommon::AnimationEvent> _animationEvent;
  Ref<StopAndContinueAnimation> _animationHandler;
  Ref<TutorialHandle> _tutorial;
  Ref<SceneObject> _tfTutorialPos;

  BOOST_DESCRIBE_CLASS(PourOilToPan, (PourStep), (), (),
                       (_oilBottle, _tfStartPour, _animationEvent, _animationHandler, _tutorial,
                        _tfTutorialPos))
};
CONTENT_TYPE(PourOilToPan);

// Drags spoon and chopsticks as one tool. The model and the food on it are separate objects, so
// that PutMeat can show and hide each by itself.
class ChopstickAndSpoon : public DragAndDropByInterface {
 public:
  SceneObject& GoModel() const { return *_goModel; }
  SceneObject& GoIngredientHolding() const { return *_goIngredientHolding; }

 private:
  Ref<SceneObject> _goModel;
  Ref<SceneObject> _goIngredientHolding;

  BOOST_DESCRIBE_CLASS(ChopstickAndSpoon, (DragAndDropByInterface), (), (), (_goModel, _goIngredientHolding))
};
CONTENT_TYPE(ChopstickAndSpoon);

// The meat is taken out of the bowl and let down into the pan in one go.
class PutMeat : public MiniStepBase {
 public:
  void StartStep() override {
    MiniStepBase::StartStep();
    // These are the tools as they stand in the cup, which are hidden while the dragged model
    // stands in for them.
    _toolList = {_cup->GetTool(ToolInCup::Spoon), _cup->GetTool(ToolInCup::Chopstick)};
    // The first contact to look for is the meat in the bowl. SetHolding changes the layers from
    // then on.
    _chopstickAndSpoon->ChangeContactFilterLayer(_pickupLayerMask);
    _chopstickAndSpoon->SetInitPosition();
    _chopstickAndSpoon->SetCallbackWithAction({this, &PutMeat::TakeTools}, {}, {this, &PutMeat::LetGo});
    _chopstickAndSpoon->SetCallbackDone({this, &PutMeat::Touch});
  }

 protected:
  void Finish() override {
    // Dragging and events are switched off before the way home, so the player cannot catch the
    // tools again and restart the step's handlers.
    _chopstickAndSpoon->SetActiveDrag(false);
    _chopstickAndSpoon->RemoveAllEvent();
    _chopstickAndSpoon->ResetPosition(false, {this, [this] {
                                                PutToolsIntoCup();
                                                // The step is finished only when the tools are back
                                                // in the cup.
                                                MiniStepBase::Finish();
                                              }});
  }

 private:
  void TakeTools() {
    AudioManager::Instance().PlaySound(ESound::SFX_Pick_up);
    ShowTools(false);
  }

  void Touch() {
    // _isPickup stays true after the meat is put down, so without this check a further contact
    // would put it down and end the step again.
    if (IsEnding()) return;
    // One callback serves both contacts, and _isPickup tells them apart: false means the bowl was
    // touched, true means the pan was.
    AudioManager::Instance().PlaySound(_isPickup ? ESound::SFX_Pick_Fruit : ESound::SFX_Place_Fruit);
    if (!_isPickup) return SetHolding(true);
    _goMeatDrop->SetActive(true);
    _chopstickAndSpoon->GoIngredientHolding().SetActive(false);
    EndStep();
  }

  void LetGo() {
    // Letting go on the way undoes the pickup: the meat is back in the bowl and has to be fetched
    // again.
    if (_isPickup) SetHolding(false);
    _chopstickAndSpoon->ResetPosition(true, {this, &PutMeat::PutToolsIntoCup});
  }

  // The flag, both pictures of the meat and the contact layers must change together. With true,
  // the meat leaves the bowl, shows on the tool, and the contacts looked for are those of the pan.
  void SetHolding(bool isHolding) {
    _isPickup = isHolding;
    _goMeatPickup->SetActive(!isHolding);
    _chopstickAndSpoon->GoIngredientHolding().SetActive(isHolding);
    _chopstickAndSpoon->ChangeContactFilterLayer(isHolding ? _dropLayerMask : _pickupLayerMask);
  }

  void PutToolsIntoCup() { ShowTools(true); }
  // The tools exist in the cup and in the hand, and one flag drives both so that they are never
  // shown twice.
  void ShowTools(bool areInCup) {
    for (const auto& tool : _toolList) tool->SetActive(areInCup);
    _chopstickAndSpoon->GoModel().SetActive(!areInCup);
  }

  Ref<ChopstickAndSpoon> _chopstickAndSpoon;
  Ref<Cup> _cup;
  std::vector<std::string> _pickupLayerMask;
  std::vector<std::string> _dropLayerMask;
  Ref<SceneObject> _goMeatPickup;
  Ref<SceneObject> _goMeatDrop;
  std::vector<Ref<SceneObject>> _toolList;
  bool _isPickup = false;  // the meat is on the tool

  BOOST_DESCRIBE_CLASS(PutMeat, (MiniStepBase), (), (),
                       (_chopstickAndSpoon, _cup, _pickupLayerMask, _dropLayerMask, _goMeatPickup,
                        _goMeatDrop))
};
CONTENT_TYPE(PutMeat);

// Adds a bubbling clip to the stove's button. The click itself is still the base class's work, so
// the override has to pass it on.
class TurnOnTheStoveCustom : public TurnOnTheStove {
 public:
  void ClickStoveButton() override {
    _animation->Play("Bubble");
    TurnOnTheStove::ClickStoveButton();
  }
  void StopAnimation() { _animation->Stop(); }

 private:
  Ref<ClipPlayer> _animation;

  BOOST_DESCRIBE_CLASS(TurnOnTheStoveCustom, (TurnOnTheStove), (StopAnimation), (), (_animation))
};
CONTENT_TYPE(TurnOnTheStoveCustom);

// From raw to fried: each picture fades into the next.
class FryMeat : public MiniStepBase {
 public:
  void StartStep() override {
    MiniStepBase::StartStep();
    // Stays on for the whole of the frying and is taken off just before the step ends.
    goPreventClick->SetActive(true);
    StartRoutine(Fry());
  }

 private:
  Task Fry() {
    // The time is shared among the gaps between pictures: four pictures in 3 s give three fades of
    // 1 s. Counting at least two keeps the divisor at 1 or more for a list of none or one.
    float part = _fryTime / static_cast<float>(std::max<std::size_t>(_meatList.size(), 2) - 1);
    // Written as i + 1 so that an empty list does not wrap around below zero. With fewer than two
    // pictures nothing fades and the step ends at once.
    for (std::size_t i = 0; i + 1 < _meatList.size(); ++i) {
      co_await CrossFade(*this, *_meatList[i], *_meatList[i + 1], part);
    }
    goPreventClick->SetActive(false);
    EndStep();
  }

  float _fryTime = 3;
  std::vector<Ref<Picture>> _meatList;

  BOOST_DESCRIBE_CLASS(FryMeat, (MiniStepBase), (), (), (_fryTime, _meatList))
};
CONTENT_TYPE(FryMeat);

}  // namespace LevelHotpot
