/*
 * Fills the bowls in mini steps. Each first has its item brought to a place and hidden, then
 * something else takes over: a clip for food, or a model with a pouring handle for a drink. The
 * animation's end event tells when the bowl is full; food ends its step at once, while a drink
 * waits until its vessel stands upright.
 */
#include <numbers>

#include "engine/canvas/Widgets.h"
#include "game/kits/common/SoundNamed.h"
#include "game/kits/ingredients/BringSteps.h"
#include "game/kits/phase/DragAndDropByCollider.h"
#include "game/kits/phase/StepBasePhase2.h"
#include "game/levels/CatFoodLevel/PourObjects.h"

namespace Tovari::FoodCatLevel {
namespace {

// The step's item glides to its place and is hidden there.
void BringItem(MiniStepBase& step, Ref<SceneObject> place, std::function<void()> onPlaced) {
  DraggableObject& item = step.GetDraggableObject(0);
  // Keeps its own copy of onPlaced, because the glide ends after this function has returned.
  auto hide = [&item, onPlaced] {
    item.Object().SetActive(false);
    onPlaced();
  };
  ::Cooking::QoxCommon::Bring(step, item, place, {&step, hide}, {ESound::SFX_Pick, ESound::None});
}

}  // namespace

class FoodCatObject : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(FoodCatObject, (DragAndDropByCollider), (), (), ())
};
CONTENT_TYPE(FoodCatObject);

class PutFoodToBowl : public StepBasePhase2 {
 protected:
  void Finish() override {
    // Relies on each mini step having an item at index 0, the same one that BringItem moves.
    for (auto& miniStep : stepList) {
      miniStep->GetDraggableObject(0).RemoveAllEvent();
      miniStep->GetDraggableObject(0).SetActiveDrag(false);
    }
    StepBase::Finish();
  }

  BOOST_DESCRIBE_CLASS(PutFoodToBowl, (StepBasePhase2), (), (), ())
};
CONTENT_TYPE(PutFoodToBowl);

// A clip takes over from the item and shows it in the bowl.
class FoodToBowl : public MiniStepBase {
 public:
  void InitStep() override {
    MiniStepBase::InitStep();
    _goFoodInBowl->SetActive(false);
  }

  void SubcribeEventDrag() override {
    Ref<QoxCommon::AnimationEvent> relay = _animation->Object().Get<QoxCommon::AnimationEvent>();
    // Both handlers are dropped before EndStep, so a clip played later on the same object can't
    // end this step again.
    relay->OnEndEvent.Add(this, [this, relay] {
      relay->OnPlaySoundEvent.RemoveAll();
      relay->OnEndEvent.RemoveAll();
      EndStep();
    });
    relay->OnPlaySoundEvent.Add(this, [this] { PlayIfAny(SoundNamed(_soundName)); });
    BringItem(*this, _tfMoveTo, [this] { _animation->Play(_animationName); });
  }

 private:
  Ref<SceneObject> _tfMoveTo;
  Ref<SceneObject> _goFoodInBowl;
  Ref<ClipPlayer> _animation;
  std::string _animationName;
  std::string _soundName;

  BOOST_DESCRIBE_CLASS(FoodToBowl, (MiniStepBase), (), (),
                       (_tfMoveTo, _goFoodInBowl, _animation, _animationName, _soundName))
};
CONTENT_TYPE(FoodToBowl);

// The item is brought beside the bowl, where a model takes its place and is poured by a handle. The step ends
// when the bowl is full and the model stands upright again.
class DrinkToBowl : public MiniStepBase {
 public:
  void InitStep() override {
    MiniStepBase::InitStep();
    // The handle stays hidden and blocked until the item has arrived, so nothing can be poured too
    // early.
    Offer(false);
    Model().SetActive(false);
  }

  void SubcribeEventDrag() override {
    // The model is still inactive here and only marks the place to glide to.
    BringItem(*this, Model(), [this] {
      Model().SetActive(true);
      Offer(true);
    });
    _animationEvent->OnEndEvent.Add(this, &DrinkToBowl::StopAtBrim);
  }

 protected:
  virtual SceneObject& Model() const = 0;
  virtual PourHandle& Handle() const = 0;

  void Finish() override {
    _animationEvent->OnEndEvent.RemoveAll();
    MiniStepBase::Finish();
  }

 private:
  void Offer(bool isOffered) {
    Handle().Object().SetActive(isOffered);
    Handle().SetActiveDrag(isOffered);
  }

  // Removing the handle's events stops the pour, and the vessel tilts back. The callback is set
  // only now because the vessel also comes upright after an early release, when the bowl isn't
  // full yet.
  void StopAtBrim() {
    Offer(false);
    Handle().RemoveAllEvent();
    Handle().SetCallbackDone({this, [this] {
                                Model().SetActive(false);
                                EndStep();
                              }});
  }

  Ref<QoxCommon::AnimationEvent> _animationEvent;

  BOOST_DESCRIBE_CLASS(DrinkToBowl, (MiniStepBase), (), (), (_animationEvent))
};
CONTENT_TYPE(DrinkToBowl);

class MilkToBowl : public DrinkToBowl {
 public:
  void StartStep() override {
    _pourMilkObject->SetTilt(true);
    DrinkToBowl::StartStep();
  }

  void SubcribeEventDrag() override {
    _button->OnClick.Add(this, &MilkToBowl::ClickCap);
    DrinkToBowl::SubcribeEventDrag();
  }

  // The bottle keeps still while its cap comes off.
  void ClickCap() {
    PlayIfAny(ESound::Open_Cap);
    // Takes effect at the next press, when StartPouringSugar hands it to the pour.
    _pourMilkObject->SetCanPour(true);
    _pourMilkObject->SetTilt(false);
    // One click is enough: a second would push the cap on by another 0.7.
    _button->OnClick.Remove(this, &MilkToBowl::ClickCap);
    // The cap leaves along its own up direction, turned by its angle: at 0 degrees it moves by (0,
    // 0.7), at 90 degrees by (-0.7, 0).
    float angle = _button->Object().LocalAngles().z * std::numbers::pi_v<float> / 180;
    Vec2 up = Vec2(-std::sin(angle), std::cos(angle)) * 0.7f;
    Move(*_button, up, 0.2f).Local().By().OnComplete({this, [this] {
                                                        _button->Object().SetActive(false);
                                                        _pourMilkObject->SetTilt(true);
                                                      }});
  }

 private:
  SceneObject& Model() const override { return *_goModelMilk; }
  PourHandle& Handle() const override { return *_pourMilkObject; }

  Ref<Button> _button;
  Ref<SceneObject> _goModelMilk;
  Ref<PourMilkObject> _pourMilkObject;

  BOOST_DESCRIBE_CLASS(MilkToBowl, (DrinkToBowl), (), (), (_button, _goModelMilk, _pourMilkObject))
};
CONTENT_TYPE(MilkToBowl);

class WaterToBowl : public DrinkToBowl {
  SceneObject& Model() const override { return *_goModelGlassWater; }
  PourHandle& Handle() const override { return *_pourWaterObject; }

  Ref<SceneObject> _goModelGlassWater;
  Ref<PourWaterObject> _pourWaterObject;

  BOOST_DESCRIBE_CLASS(WaterToBowl, (DrinkToBowl), (), (), (_goModelGlassWater, _pourWaterObject))
};
CONTENT_TYPE(WaterToBowl);

}  // namespace Tovari::FoodCatLevel
