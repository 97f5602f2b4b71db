/*
 * Serves the mixed drink: the shaker is opened, dragged to the cup and poured, and cream and a
 * topping can follow as steps of their own. The ice quantity of the customer's order picks the
 * picture of the ice. In the pouring step control passes from the dragged Shaker to a model at the
 * cup and the PouringShaker, and then to a MoveObject whose end finishes the step. Callbacks are
 * cleared before each automatic move, so that the player can't disturb it.
 */
#include "engine/draw/Camera.h"
#include "game/framework/AudioManager.h"
#include "game/kits/phase/AnimationEvent.h"
#include "game/kits/phase/MoveObject.h"
#include "game/kits/pouring/TiltPourObject.h"
#include "game/levels/MilkTeaLevel/CustomerOrder.h"
#include "game/levels/MilkTeaLevel/Shaker.h"

namespace Tovari::MilkTeaLevel {

class EmptyCup : public DragAndDropByEventTrigger {
  BOOST_DESCRIBE_CLASS(EmptyCup, (DragAndDropByEventTrigger), (), (), ())
};
CONTENT_TYPE(EmptyCup);

class PouringShaker : public Pouring::TiltPourObject {
  TiltPour::Way Way() const override {
    return {.vessel = _tfShaker,
            .stream = _tfShakerFlow,
            .angle = 58,
            .pulseSize = {0.9f, 0.9f, 0.9f},
            .sound = ESound::MilkTea_Pour_In_Cup};
  }

  Ref<SceneObject> _tfShaker;
  Ref<SceneObject> _tfShakerFlow;

  BOOST_DESCRIBE_CLASS(PouringShaker, (Pouring::TiltPourObject), (), (), (_tfShaker, _tfShakerFlow))
};
CONTENT_TYPE(PouringShaker);

// The shaker loses its lid, is brought to the cup, and is held until that is full.
class PourLiquidToCup : public MiniStepBase {
 public:
  void InitStep() override {
    MiniStepBase::InitStep();
    // It stays locked until Open() has taken the lid away.
    _shaker->SetActiveDrag(false);
  }

  void StartStep() override {
    int ice = _customerOrder->GetIceCubeOrder().Quantity;
    // A quantity of 1 shows the small amount and 2 the standard one. Any other value, such as 0 or
    // 3, hides both pictures.
    _goLessIce->SetActive(ice == 1);
    _goStandardIce->SetActive(ice == 2);
    _shaker->InitEvent();
    _shaker->SetInitPosition();
    _shaker->SetCallbackWithListener({this, &MiniStepBase::CorrectObject}, {},
                                     {this, [this] { _shaker->ResetPosition(true); }});
    _shaker->SetCallbackDone({this, &PourLiquidToCup::Place});
    _animationEvent->OnEndEvent.Add(this, [this] {
      _pouringShaker->Withdraw({this, &PourLiquidToCup::OnPoured});
    });
    // The lid is still moving when this method returns, as the rest of the start happens in the
    // task.
    Run(Open());
  }

 private:
  // The lid rises for 0.2 seconds and then slides aside for 0.5. Only after that can the shaker be
  // dragged, and the base class's StartStep comes last for the same reason.
  Task Open() {
    co_await MoveY(*_tfClid, _tfClid->Position().y + 1, 0.2f);
    co_await MoveX(*_tfClid, Camera::Level().ViewToWorld({-0.5f, 0}).x, 0.5f);
    _tfClid->SetActive(false);
    _shaker->SetActiveDrag(true);
    MiniStepBase::StartStep();
  }

  // Dragging and callbacks go first, so that neither a release nor a second contact can interfere
  // with the 0.2 second slide. The model replaces the dragged shaker only on arrival, where both
  // are in the same place.
  void Place() {
    _shaker->SetActiveDrag(false);
    _shaker->RemoveAllEvent();
    auto takeOver = [this] {
      _shaker->Object().SetActive(false);
      _goModelShaker->SetActive(true);
      _pouringShaker->Offer();
    };
    Move(*_shaker, _tfMoveTo->Position(), 0.2f).OnComplete({this, takeOver});
  }

  void OnPoured() {
    _pouringShaker->RemoveAllEvent();
    _goModelShaker->SetActive(false);
    _pouringShaker->Object().SetActive(true);
    _pouringShaker->ResetPosition(true);
    // The listener is in place before the movement starts, so its end can't be missed.
    _moveObject->OnEndStep.Add(this, &Step::EndStep);
    _moveObject->StartStep();
  }

  // Takes back the listeners that StartStep and OnPoured added, so that these events no longer
  // reach a step that is over.
  void Finish() override {
    _shaker->RemoveEvent({this, &MiniStepBase::CorrectObject});
    _animationEvent->OnEndEvent.RemoveAll();
    _moveObject->OnEndStep.Remove(this, &Step::EndStep);
    MiniStepBase::Finish();
  }

  Ref<CustomerOrder> _customerOrder;
  Ref<Shaker> _shaker;
  Ref<SceneObject> _tfClid;
  Ref<PouringShaker> _pouringShaker;
  Ref<SceneObject> _tfMoveTo;
  // Shown from the shaker's arrival at the cup until the pour is over.
  Ref<SceneObject> _goModelShaker;
  Ref<QoxCommon::AnimationEvent> _animationEvent;
  Ref<MoveObject> _moveObject;
  Ref<SceneObject> _goLessIce;
  Ref<SceneObject> _goStandardIce;

  BOOST_DESCRIBE_CLASS(PourLiquidToCup, (MiniStepBase), (), (),
                       (_customerOrder, _shaker, _tfClid, _pouringShaker, _tfMoveTo, _goModelShaker,
                        _animationEvent, _moveObject, _goLessIce, _goStandardIce))
};
CONTENT_TYPE(PourLiquidToCup);

class CreamWhipper : public DragAndDropByEventTrigger {
  BOOST_DESCRIBE_CLASS(CreamWhipper, (DragAndDropByEventTrigger), (), (), ())
};
CONTENT_TYPE(CreamWhipper);

// It ends only when its template says so. Cream that the player spreads is a scratch step instead.
class AddCream : public MiniStepBase {
 public:
  AddCream() { isInteractionDone = true; }  // the player only watches

  BOOST_DESCRIBE_CLASS(AddCream, (MiniStepBase), (), (), ())
};
CONTENT_TYPE(AddCream);

class Topping : public DragAndDropByEventTrigger {
  BOOST_DESCRIBE_CLASS(Topping, (DragAndDropByEventTrigger), (), (), ())
};
CONTENT_TYPE(Topping);

class AddTopping : public MiniStepBase {
 public:
  // The model is visible only while the topping is being carried: the first callback shows it, and
  // letGo hides it again.
  void SubcribeEventDrag() override {
    auto letGo = [this] {
      _topping->ResetPosition(0.0f);
      _topping->GetModel().SetActive(false);
    };
    _topping->SetCallbackWithAction({this, [this] { _topping->GetModel().SetActive(true); }}, {},
                                    {this, letGo});
    _topping->SetCallbackDone({this, &AddTopping::Strew});
  }

 private:
  // Removing the callbacks before the move keeps letGo from hiding the topping on its way to the
  // holder. The step ends when it arrives.
  void Strew() {
    AudioManager::Instance().PlaySound(ESound::MilkTea_Nuts);
    _topping->SetActiveDrag(false);
    _topping->RemoveAllEvent();
    Move(*_topping, _toppingHolder->Position(), 0.2f).OnComplete({this, &Step::EndStep});
  }

  Ref<Topping> _topping;
  Ref<SceneObject> _toppingHolder;

  BOOST_DESCRIBE_CLASS(AddTopping, (MiniStepBase), (), (), (_topping, _toppingHolder))
};
CONTENT_TYPE(AddTopping);

}  // namespace Tovari::MilkTeaLevel
