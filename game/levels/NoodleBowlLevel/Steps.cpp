#include <boost/describe/enum_to_string.hpp>

#include "engine/canvas/Widgets.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/SoundNamed.h"
#include "game/kits/phase/AnimationEvent.h"
#include "game/kits/phase/Button2D.h"
#include "game/kits/phase/StepBase.h"
#include "game/levels/NoodleBowlLevel/Tools.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/level/VibrationManager.h"

namespace NoodleLevel {

// The pot's stages, by the names of its clips.
enum class PotAnimatorParams {
  None,
  IsPouringOil,
  IsPuttingEggToPot,
  IsCookingEgg,
  IsPuttingNoodleToPot,
  IsCookingNoodle,
  Ingredient_1,
  Ingredient_2,
  Ingredient_3,
  Ingredient_4,
  Ingredient_5,
  Ingredient_6,
  Ingredient_7,
  Ingredient_8,
  Ingredient_9,
  Ingredient_10,
  Ingredient_11,
  Ingredient_12,
  IsCookingAll,
};
BOOST_DESCRIBE_ENUM(PotAnimatorParams, None, IsPouringOil, IsPuttingEggToPot, IsCookingEgg,
                    IsPuttingNoodleToPot, IsCookingNoodle, Ingredient_1, Ingredient_2, Ingredient_3,
                    Ingredient_4, Ingredient_5, Ingredient_6, Ingredient_7, Ingredient_8, Ingredient_9,
                    Ingredient_10, Ingredient_11, Ingredient_12, IsCookingAll)

namespace {

using Relay = Tovari::QoxCommon::AnimationEvent;

Relay& RelayOf(const ClipPlayer& clips) { return *clips.Object().Get<Relay>(); }
std::string NameOf(PotAnimatorParams stage) { return boost::describe::enum_to_string(stage, ""); }
void PlayDrop() { PlayIfAny(ESound::Noodle_drop_item); }

void PickUp() {
  PlayIfAny(ESound::Noodle_moveitem);
  VibrationManager::Instance().Vibrate(150);
}

// Locked until it is offered. It goes back when it is let go.
void Prepare(DragAndDropUI& tool) {
  tool.SetCanDrag(false);
  tool.SetCallbackWithAction({&tool, [] { PickUp(); }}, {}, {&tool, [&tool] { tool.ResetPosition(); }});
}

void Offer(DragAndDropUI& tool) {
  tool.SetInitPosition();
  tool.SetCanDrag(true);
}

void UseUp(DragAndDropUI& tool) {
  tool.SetCanDrag(false);
  tool.RemoveAllEvent();
  tool.Object().SetActive(false);
}

}  // namespace

class WhiskingEggs : public StepBase {
 public:
  SceneObject& GOEggBeater() const { return eggBeater->Object(); }
  NoodleLevel::EggWhiskingInteraction& EggWhiskingInteraction() const { return *_eggWhiskingInteraction; }
  SceneObject& GOEggWhiskingInteraction() const { return _eggWhiskingInteraction->Object(); }
  Relay& EggBowlAnimationEvent() const { return RelayOf(*eggBowlAnimation); }

  void InitStep() override {
    StepBase::InitStep();
    GOEggWhiskingInteraction().SetActive(false);
    _eggWhiskingInteraction->SetCanDrag(false);
    Prepare(*eggBeater);
    eggBeater->onDone.Add(this, [this] {
      UseUp(*eggBeater);
      _eggWhiskingInteraction->SetCanDrag(true);
      _goEggBeaterInBowl->SetActive(true);
      GOEggWhiskingInteraction().SetActive(true);
    });
  }

  void StartStep() override {
    EggBowlAnimationEvent().OnEndEvent.Add(this, &WhiskingEggs::SetBowlAside);
    Offer(*eggBeater);
    StepBase::StartStep();
  }

 protected:
  void Finish() override {
    _eggWhiskingInteraction->Progress().SetActive(false);
    EggBowlAnimationEvent().OnEndEvent.RemoveAll();
    StepBase::Finish();
  }

 private:
  void SetBowlAside() {
    UseUp(*_eggWhiskingInteraction);
    _goEggBeaterInBowl->SetActive(false);
    Move(*eggBowlAnimation, tfEggBowlMoveTo->Position(), eggBowlMoveTime)
        .OnComplete({this, &WhiskingEggs::EndStep});
  }

  Ref<EggBeater> eggBeater;
  Ref<NoodleLevel::EggWhiskingInteraction> _eggWhiskingInteraction;
  Ref<ClipPlayer> eggBowlAnimation;
  Ref<SceneObject> _goEggBeaterInBowl;
  Ref<SceneObject> tfEggBowlMoveTo;
  float eggBowlMoveTime = 0.5f;

  BOOST_DESCRIBE_CLASS(WhiskingEggs, (StepBase), (), (),
                       (eggBeater, _eggWhiskingInteraction, eggBowlAnimation, _goEggBeaterInBowl,
                        tfEggBowlMoveTo, eggBowlMoveTime))
};
CONTENT_TYPE(WhiskingEggs);

class PouringOilToPot : public StepBase {
 public:
  SceneObject& GOOilBottleObject() const { return pouringOilObject->Object(); }
  SceneObject& GOOilBottle() const { return oilBottle->Object(); }
  Relay& PotAnimationEvent() const { return RelayOf(*potAnimator); }

  void InitStep() override {
    StepBase::InitStep();
    ShowAtPot(false);
    GOOilBottle().SetActive(false);
    oilCap->OnClick.Add(this, &PouringOilToPot::ClickOilCap);
    Prepare(*oilBottle);
    oilBottle->onDone.Add(this, [this] {
      ShowAtPot(true);
      UseUp(*oilBottle);
    });
  }

  void StartStep() override {
    pouringOilObject->SetTilt(true);
    PotAnimationEvent().OnEndEvent.Add(this, &PouringOilToPot::PutBottleAway);
    GOOilBottle().SetActive(true);
    oilBottle->StartPosition({this, [this] {
                                StepBase::StartStep();
                                Offer(*oilBottle);
                              }});
  }

  // The bottle keeps still while its cap comes off.
  void ClickOilCap() {
    PlayDrop();
    oilCap->OnClick.Remove(this, &PouringOilToPot::ClickOilCap);
    pouringOilObject->SetTilt(false);
    MoveY(*oilCap, oilCap->Position().y + 0.3f, 0.3f).OnComplete({this, [this] {
                                                                    oilCap->Object().SetActive(false);
                                                                    pouringOilObject->SetTilt(true);
                                                                    pouringOilObject->SetPouring(true);
                                                                  }});
  }

 protected:
  void Finish() override {
    PotAnimationEvent().OnEndEvent.RemoveAll();
    StepBase::Finish();
  }

 private:
  void ShowAtPot(bool isShown) {
    GOOilBottleObject().SetActive(isShown);
    goOilBottlePouring->SetActive(isShown);
    pouringOilObject->SetCanDrag(isShown);
  }

  // Once it stands upright again.
  void PutBottleAway() {
    UseUp(*pouringOilObject);
    pouringOilObject->onDone.Add(this, [this] {
      goOilBottlePouring->SetActive(false);
      EndStep();
    });
  }

  Ref<SceneObject> goOilBottlePouring;
  Ref<Button> oilCap;
  Ref<PouringOil> pouringOilObject;
  Ref<OilBottle> oilBottle;
  Ref<ClipPlayer> potAnimator;

  BOOST_DESCRIBE_CLASS(PouringOilToPot, (StepBase), (), (),
                       (goOilBottlePouring, oilCap, pouringOilObject, oilBottle, potAnimator))
};
CONTENT_TYPE(PouringOilToPot);

// Ends when the full ladle is back in its place. Its listeners stay, and serve the next step too.
class ScoopEgg : public StepBase {
 public:
  SceneObject& GOStrainerLadle() const { return strainerLadle->Object(); }

  void InitStep() override {
    StepBase::InitStep();
    strainerLadle->SetCanDrag(false);
    strainerLadle->SetCallbackWithAction({this, [] { PickUp(); }}, {}, {this, &ScoopEgg::LetGo});
    strainerLadle->SetCallbackScoop({this, &ScoopEgg::Scoop});
  }

  void StartStep() override {
    Offer(*strainerLadle);
    StepBase::StartStep();
  }

 protected:
  void Finish() override {
    _isScoop = false;
    StepBase::Finish();
  }

 private:
  void Scoop() {
    PlayDrop();
    goEggInPot->SetActive(false);
    goEggInStrainerLadle->SetActive(true);
    _isScoop = true;
  }

  void LetGo() {
    if (!_isScoop) return strainerLadle->ResetPosition();
    strainerLadle->ResetPosition(false, 0.5f, {this, &ScoopEgg::EndStep});
  }

  Ref<StrainerLadle> strainerLadle;
  Ref<SceneObject> goEggInPot;
  Ref<SceneObject> goEggInStrainerLadle;
  bool _isScoop = false;

  BOOST_DESCRIBE_CLASS(ScoopEgg, (StepBase), (), (), (strainerLadle, goEggInPot, goEggInStrainerLadle))
};
CONTENT_TYPE(ScoopEgg);

class PutEggToPlate : public StepBase {
 public:
  SceneObject& GOStrainerLadle() const { return strainerLadle->Object(); }
  Relay& plateAnimationEvent() const { return RelayOf(*plateAnimator); }

  void StartStep() override {
    // Not earlier: the step before needs the ladle back to end.
    strainerLadle->onDone.Add(this, [this] {
      plateAnimator->SetBool("IsPuttingEggToPlate", true);
      goEggInStrainerLadle->SetActive(false);
      UseUp(*strainerLadle);
    });
    plateAnimationEvent().OnEndEvent.Add(this, &PutEggToPlate::EndStep);
    plateAnimationEvent().OnPlaySoundEvent.Add(this, [] { PlayDrop(); });
    StepBase::StartStep();
    Offer(*strainerLadle);
  }

 protected:
  void Finish() override {
    plateAnimationEvent().OnEndEvent.RemoveAll();
    plateAnimationEvent().OnPlaySoundEvent.RemoveAll();
    StepBase::Finish();
  }

 private:
  Ref<StrainerLadle> strainerLadle;
  Ref<ClipPlayer> plateAnimator;
  Ref<SceneObject> goEggInStrainerLadle;

  BOOST_DESCRIBE_CLASS(PutEggToPlate, (StepBase), (), (),
                       (strainerLadle, plateAnimator, goEggInStrainerLadle))
};
CONTENT_TYPE(PutEggToPlate);

// One stage of the pot: its clip tells when to sound and when the step is over.
class PotStage : public StepBase {
 public:
  Relay& PotAnimationEvent() const { return RelayOf(*potAnimator); }

 protected:
  void Listen(bool loopsSound) {
    Relay& relay = PotAnimationEvent();
    relay.OnEndEvent.Add(this, &PotStage::EndStep);
    relay.OnPlaySoundEvent.Add(this, [this, loopsSound] { PlaySound(loopsSound); });
    relay.OnStopSoundEvent.Add(this, [this] { StopSound(); });
  }
  void PlayStage() { potAnimator->SetBool(NameOf(potAnimatorParams), true); }
  void PlaySound(bool isLoop) { AudioHelper::PlaySoundIfNotPlaying(SoundNamed(_soundName), isLoop); }
  void StopSound() { AudioManager::Instance().StopSound(SoundNamed(_soundName)); }

  void Finish() override {
    Relay& relay = PotAnimationEvent();
    for (Event<>* event : {&relay.OnEndEvent, &relay.OnPlaySoundEvent, &relay.OnStopSoundEvent})
      event->RemoveAll();
    StepBase::Finish();
  }

 private:
  Ref<ClipPlayer> potAnimator;
  std::string _soundName;
  PotAnimatorParams potAnimatorParams = PotAnimatorParams::None;

  BOOST_DESCRIBE_CLASS(PotStage, (StepBase), (), (), (potAnimator, _soundName, potAnimatorParams))
};
CONTENT_TYPE(PotStage);

class PutIngredientToPot : public PotStage {
 public:
  void InitStep() override {
    StepBase::InitStep();
    Prepare(*objectPutToPot);
    objectPutToPot->onDone.Add(this, [this] {
      UseUp(*objectPutToPot);
      PlayStage();
    });
  }

  void StartStep() override {
    Listen(false);
    objectPutToPot->InitEvent();
    Offer(*objectPutToPot);
    StepBase::StartStep();
  }

 private:
  Ref<ObjectPutToPot> objectPutToPot;

  BOOST_DESCRIBE_CLASS(PutIngredientToPot, (PotStage), (), (), (objectPutToPot))
};
CONTENT_TYPE(PutIngredientToPot);

class Cooking : public PotStage {
 public:
  SceneObject& GOButton() const { return btn2D->Object(); }

  void StartStep() override {
    _clock->SetActive(true);
    btn2D->AddClickEvent({this, &Cooking::CookIngredients});
    Listen(true);
    StepBase::StartStep();
  }

  // The clock is only for show: the pot's clip ends the step.
  void CookIngredients() {
    _clock->LoadProgress(5);
    ShowFire(true);
    PlayIfAny(ESound::Noodle_turnon);
    VibrationManager::Instance().Vibrate(150);
    btn2D->RemoveClickEvent({this, &Cooking::CookIngredients});
    PlayStage();
  }

 protected:
  void Finish() override {
    ShowFire(false);
    _clock->SetActive(false);
    PotStage::Finish();
  }

 private:
  void ShowFire(bool isOn) {
    goFire->SetActive(isOn);
    goOn->SetActive(isOn);
  }

  Ref<QoxCommon::Button2D> btn2D;
  Ref<SceneObject> goFire;
  Ref<SceneObject> goOn;
  Ref<::Cooking::QoxCommon::Clock> _clock;

  BOOST_DESCRIBE_CLASS(Cooking, (PotStage), (), (), (btn2D, goFire, goOn, _clock))
};
CONTENT_TYPE(Cooking);

struct ObjectPotInfor {
  Ref<NoodleLevel::ObjectPutToPot> ObjectPutToPot;
  PotAnimatorParams PotParams = PotAnimatorParams::None;

  BOOST_DESCRIBE_CLASS(ObjectPotInfor, (), (ObjectPutToPot, PotParams), (), ())
};

// Any may go first, but one at a time: the others are locked while its clip plays.
class PutAllIngredientsInOrder : public StepBase {
 public:
  Relay& PotAnimationEvent() const { return RelayOf(*potAnimation); }

  void InitStep() override {
    for (const ObjectPotInfor& entry : objectPutToPotList) {
      ObjectPutToPot& item = *entry.ObjectPutToPot;
      item.onBeginDrag.Add(this, [this, &item] { item.Model().SetOrder(orderLayerPickup); });
      item.onEndDrag.Add(this, [this, &item] { item.Model().SetOrder(orderLayerDrop); });
      Prepare(item);
      item.onDone.Add(this, [this, entry] { Land(entry); });
    }
    StepBase::InitStep();
  }

  void StartStep() override {
    for (const ObjectPotInfor& entry : objectPutToPotList) Offer(*entry.ObjectPutToPot);
    Relay& relay = PotAnimationEvent();
    relay.OnBeginEvent.Add(this, [this] { SetRestDraggable(false); });
    relay.OnEndEvent.Add(this, [this] { objectPutToPotList.empty() ? EndStep() : SetRestDraggable(true); });
    relay.OnPlaySoundEvent.Add(this, [] { PlayDrop(); });
    StepBase::StartStep();
  }

 protected:
  void Finish() override {
    Relay& relay = PotAnimationEvent();
    for (Event<>* event : {&relay.OnBeginEvent, &relay.OnEndEvent, &relay.OnPlaySoundEvent})
      event->RemoveAll();
    StepBase::Finish();
  }

 private:
  void Land(ObjectPotInfor entry) {
    UseUp(*entry.ObjectPutToPot);
    std::erase_if(objectPutToPotList,
                  [&](const auto& one) { return one.ObjectPutToPot == entry.ObjectPutToPot; });
    potAnimation->Play(NameOf(entry.PotParams));
  }

  void SetRestDraggable(bool canDrag) {
    for (const ObjectPotInfor& entry : objectPutToPotList) entry.ObjectPutToPot->SetCanDrag(canDrag);
  }

  std::vector<ObjectPotInfor> objectPutToPotList;
  Ref<ClipPlayer> potAnimation;
  int orderLayerDrop = 20;
  int orderLayerPickup = 100;

  BOOST_DESCRIBE_CLASS(PutAllIngredientsInOrder, (StepBase), (), (),
                       (objectPutToPotList, potAnimation, orderLayerDrop, orderLayerPickup))
};
CONTENT_TYPE(PutAllIngredientsInOrder);

// The level is won as the eating begins.
class EatingNoodle : public StepBase {
 public:
  void InitStep() override {
    StepBase::InitStep();
    tfEating->SetActive(false);
    goMask->SetActive(false);
  }

  void StartStep() override {
    tfEating->SetActive(true);
    goMask->SetActive(true);
    StepBase::StartStep();
    LevelManager::Instance().WinLevel(3);
    Run(Eat());
  }

 private:
  Task Eat() {
    co_await MoveY(*tfEating, tfPickup->Position().y, 1);
    PlayIfAny(ESound::Noodle_eat);
    goMask->SetActive(false);
    MoveY(*tfEating, tfEat->Position().y, 0.5f);
    co_await Scale(*tfEating, _scaleValue,
                   AudioManager::Instance().GetSoundAudioClip(ESound::Noodle_eat).Length());
    tfEating->SetActive(false);
    EndStep();
  }

  Ref<SceneObject> tfEating;
  Ref<SceneObject> tfPickup;
  Ref<SceneObject> tfEat;
  Ref<SceneObject> goMask;
  float _scaleValue = 4;

  BOOST_DESCRIBE_CLASS(EatingNoodle, (StepBase), (), (), (tfEating, tfPickup, tfEat, goMask, _scaleValue))
};
CONTENT_TYPE(EatingNoodle);

}  // namespace NoodleLevel
