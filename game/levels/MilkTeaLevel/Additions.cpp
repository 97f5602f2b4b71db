/*
 * Adds milk, syrup and ice to the drink. Milk is one pour, handled by the shared pouring step with
 * the data given here. Syrup and ice come in portions: the player drags one to the shaker, it
 * flies the rest of the way, and a numbered clip shows it going in. PortionStep holds what those
 * two share, and the end event of a clip decides whether the order is filled.
 */
#include "engine/base/Log.h"
#include "game/framework/AudioManager.h"
#include "game/kits/pouring/BringAndPourStep.h"
#include "game/levels/MilkTeaLevel/CustomerOrder.h"

namespace Tovari::MilkTeaLevel {

// Adds nothing to its base but a content type of its own, which lets PourMilk ask for this bottle
// and no other draggable.
class MilkBottle : public DragAndDropByEventTrigger {
  BOOST_DESCRIBE_CLASS(MilkBottle, (DragAndDropByEventTrigger), (), (), ())
};
CONTENT_TYPE(MilkBottle);

class PouringMilk : public Pouring::LiddedPourObject {
  TiltPour::Way Way() const override {
    return {
        .vessel = _tfMilkBottle, .stream = _tfMilkFlow, .angle = 70, .sound = ESound::MilkTea_Milk_Pouring};
  }

  Ref<SceneObject> _tfMilkBottle;
  Ref<SceneObject> _tfMilkFlow;

  BOOST_DESCRIBE_CLASS(PouringMilk, (Pouring::LiddedPourObject), (), (), (_tfMilkBottle, _tfMilkFlow))
};
CONTENT_TYPE(PouringMilk);

class PourMilk : public Pouring::BringAndPourStep {
 public:
  // The bottle that is dragged and the model that pours are separate objects. `_pouringMilk` is
  // passed twice, as the thing that pours and as the one whose lid is opened.
  void InitStep() override {
    Prepare({.bottle = *_milkBottle,
             .pouring = *_pouringMilk,
             .model = _goModelMilkBottle,
             .place = _tfMoveTo,
             .comesBack = true},
            *_pouringMilk, ESound::SFX_Open_Cap);
  }

 private:
  // Swaps the model for the draggable bottle, then restores its place and size, so that the bottle
  // is back before the step ends.
  void OnPoured() override {
    _goModelMilkBottle->SetActive(false);
    _milkBottle->Object().SetActive(true);
    _milkBottle->ResetPosition(true);
    _milkBottle->BackToOriginScale();
    EndStep();
  }

  Ref<MilkBottle> _milkBottle;
  Ref<PouringMilk> _pouringMilk;
  Ref<SceneObject> _tfMoveTo;
  Ref<SceneObject> _goModelMilkBottle;

  BOOST_DESCRIBE_CLASS(PourMilk, (Pouring::BringAndPourStep), (), (),
                       (_milkBottle, _pouringMilk, _tfMoveTo, _goModelMilkBottle))
};
CONTENT_TYPE(PourMilk);

// Something is brought to the shaker as often as the order says. Each portion has a clip with its number.
class PortionStep : public MiniStepBase {
 public:
  // Checks on waking for every clip an order could need, so a gap is logged even if the current
  // order is small. If the most is 3 pumps, it looks for PourSyrup_1 to PourSyrup_3.
  void OnWake() override {
    for (int number = 1; number <= MostPortions(); ++number) {
      if (!_animation->Has(ClipOf(number)))
        Log::Error(Path() + ": an order needs the clip " + ClipOf(number));
    }
  }

 protected:
  virtual int MostPortions() const = 0;
  virtual std::string ClipOf(int number) const = 0;

  void ListenToClips(ESound sound, Callback<> onClipEnd) {
    _animationEvent().OnPlaySoundEvent.Add(this, [sound] { AudioManager::Instance().PlaySound(sound); });
    _animationEvent().OnEndEvent.Add(std::move(onClipEnd));
  }

  // The drag is stopped before the flight, or finger and tween would both move the portion.
  void FlyToShaker(DraggableObject& portion, Callback<> onArrival) {
    portion.ForceStopDrag();
    portion.SetActiveDrag(false);
    Move(portion, _tfMoveTo->Position(), 0.2f).OnComplete(std::move(onArrival));
  }

  // Clears the two events entirely, including listeners that other code may have added to them.
  void Finish() override {
    _animationEvent().OnPlaySoundEvent.RemoveAll();
    _animationEvent().OnEndEvent.RemoveAll();
    MiniStepBase::Finish();
  }

  Ref<CustomerOrder> _customerOrder;
  Ref<ClipPlayer> _animation;

 private:
  // The AnimationEvent must sit on the same object as the clip player, as the result is used
  // without a test.
  QoxCommon::AnimationEvent& _animationEvent() const {
    return *_animation->Object().Get<QoxCommon::AnimationEvent>();
  }

  Ref<SceneObject> _tfMoveTo;

  BOOST_DESCRIBE_CLASS(PortionStep, (MiniStepBase), (), (_customerOrder, _animation), (_tfMoveTo))
};
CONTENT_TYPE(PortionStep);

class SyrupBottle : public DragAndDropByEventTrigger {
  BOOST_DESCRIBE_CLASS(SyrupBottle, (DragAndDropByEventTrigger), (), (), ())
};
CONTENT_TYPE(SyrupBottle);

class PourSyrup : public PortionStep {
 public:
  void StartStep() override {
    _maxSyrup = _customerOrder->GetSyrupOrder().Quantity;
    PortionStep::StartStep();
  }

  // Here `isInteractionDone` belongs to a single drag: taking the bottle clears it, Bring sets it.
  // A release after Bring must not send the bottle home, since it is on its way to the shaker.
  void SubcribeEventDrag() override {
    ListenToClips(ESound::MilkTea_Syrup_Drop, {this, &PourSyrup::OnPumped});
    auto letGo = [this] {
      if (!isInteractionDone) _syrupBottle->ResetPosition(true);
    };
    _syrupBottle->SetCallbackWithAction({this, [this] { isInteractionDone = false; }}, {}, {this, letGo});
    _syrupBottle->SetCallbackDone({this, &PourSyrup::Bring});
  }

 private:
  int MostPortions() const override { return _customerOrder->MostPumps(); }
  std::string ClipOf(int number) const override { return "PourSyrup_" + std::to_string(number); }

  void Bring() {
    // While the step ends, nobody would give the bottle back after one more pump.
    if (IsEnding() || std::exchange(isInteractionDone, true)) return;
    FlyToShaker(*_syrupBottle, {this, &PourSyrup::Pump});
  }

  // The clip shows the pump, so the draggable bottle is hidden until OnPumped. The number goes up
  // first: an order of two plays PourSyrup_1, then PourSyrup_2.
  void Pump() {
    _syrupBottle->Object().SetActive(false);
    _animation->Play(ClipOf(++_currentSyrup));
  }

  void OnPumped() {
    _syrupBottle->Object().SetActive(true);
    _syrupBottle->BackToOriginScale();
    _syrupBottle->ResetPosition(true);
    if (_currentSyrup >= _maxSyrup) EndStep();
  }

  Ref<SyrupBottle> _syrupBottle;
  int _maxSyrup = 0;
  int _currentSyrup = 0;

  BOOST_DESCRIBE_CLASS(PourSyrup, (PortionStep), (), (), (_syrupBottle))
};
CONTENT_TYPE(PourSyrup);

// Lies unseen over the ice, and shows a cube while it is held.
class IceCube : public DragAndDropByEventTrigger {
  BOOST_DESCRIBE_CLASS(IceCube, (DragAndDropByEventTrigger), (), (), ())
};
CONTENT_TYPE(IceCube);

// Unlike in PourSyrup, `isInteractionDone` here means that the whole order has been brought. The
// single drag is tracked by `_isAddingIce`.
class AddIceCube : public PortionStep {
 public:
  void StartStep() override {
    _maxCube = _customerOrder->GetIceCubeOrder().Quantity;
    PortionStep::StartStep();
  }

  void SubcribeEventDrag() override {
    ListenToClips(ESound::MilkTea_Ice_cube, {this, &AddIceCube::OnSunk});
    _iceCube->SetCallbackWithAction({this, &AddIceCube::Take}, {}, {this, &AddIceCube::LetGo});
    _iceCube->SetCallbackDone({this, &AddIceCube::Bring});
  }

 private:
  int MostPortions() const override { return _customerOrder->MostCubes(); }
  std::string ClipOf(int number) const override { return "AddIceCube_" + std::to_string(number); }

  // Clearing the flag is what allows the next Bring. Once the order is full this returns early,
  // the flag stays set, and no further cube is counted.
  void Take() {
    if (isInteractionDone) return;
    _isAddingIce = false;
    _iceCube->GetModel().SetActive(true);
  }

  void LetGo() {
    _iceCube->GetModel().SetActive(false);
    _iceCube->ResetPosition(0.0f);
  }

  // Counts on arrival at the target, before the flight and the clip, so the next cube can be taken
  // meanwhile. For an order of two, the first gives 1 >= 2, false, and the second 2 >= 2, true.
  void Bring() {
    if (std::exchange(_isAddingIce, true)) return;
    isInteractionDone = ++_currentCube >= _maxCube;
    FlyToShaker(*_iceCube, {this, &AddIceCube::Drop});
  }

  // The cube is hidden before it snaps back, and the clip takes over from there.
  void Drop() {
    _iceCube->GetModel().SetActive(false);
    _iceCube->BackToOriginScale();
    _iceCube->ResetPosition(true, 0.0f);
    _animation->Play(ClipOf(_currentCube));
  }

  // The clip of the cube before may end while the last one is still on its way.
  void OnSunk() {
    // With two cubes ordered, AddIceCube_1 can end when `_currentCube` is already 2. The names
    // differ then, and the step waits for AddIceCube_2.
    if (isInteractionDone && _animation->Current() == ClipOf(_currentCube)) EndStep();
  }

  Ref<IceCube> _iceCube;
  int _maxCube = 0;
  int _currentCube = 0;
  bool _isAddingIce = false;

  BOOST_DESCRIBE_CLASS(AddIceCube, (PortionStep), (), (), (_iceCube))
};
CONTENT_TYPE(AddIceCube);

}  // namespace Tovari::MilkTeaLevel
