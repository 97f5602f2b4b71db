/*
 * Runs the rolling and the serving of beefballs as drag steps. FoamMeat passes the turn between
 * two drags: a lump goes from the bowl to the paws, RollMeat grows a ball there, and that ball
 * goes to the plate before the next lump. Bowl and plate each keep their own index into a list of
 * scene objects, so picks, drops and deliveries must reach them in matching order. PutBeefball
 * swaps a carried ball for one already lying on the plate, and PutVegetables does the same for
 * vegetables, one after another.
 */
#include "game/kits/common/FlipFrames.h"
#include "game/kits/common/SoundNamed.h"
#include "game/kits/ingredients/PlateStep.h"
#include "game/kits/phase/DragAndDropUI.h"
#include "game/levels/BeefBallLevel/Rubbing.h"

namespace LevelBeefball {

using namespace Cooking::QoxCommon;

// ---- Forming

class GroundMeatBowl : public Component {
 public:
  void PickMeat() { ShowFrame(_meatInBowlList, ++_currentIndex); }
  // Undoes one PickMeat. The index is unsigned, so a drop without a pick before it would wrap 0
  // round to a huge number; FoamMeat calls this only when PutDown tells that a lump was carried.
  void DropMeat() { ShowFrame(_meatInBowlList, --_currentIndex); }

 private:
  std::vector<Ref<SceneObject>> _meatInBowlList;  // from full to the last lump
  std::size_t _currentIndex = 0;

  BOOST_DESCRIBE_CLASS(GroundMeatBowl, (Component), (), (), (_meatInBowlList))
};
CONTENT_TYPE(GroundMeatBowl);

class BeefballPlate : public Component {
 public:
  // What the next one will look like.
  Image NextLook() const { return _goBeefballList.at(_currentIndex)->Get<Picture>()->Image(); }
  // Shows the ball at the index and then moves on, so NextLook has to be read before this call to
  // get the look of the same ball. With 6 balls wanted the list needs 6 entries, or at() throws.
  void ActiveBeefball() { _goBeefballList.at(_currentIndex++)->SetActive(true); }

 private:
  std::vector<Ref<SceneObject>> _goBeefballList;
  std::size_t _currentIndex = 0;

  BOOST_DESCRIBE_CLASS(BeefballPlate, (Component), (), (), (_goBeefballList))
};
CONTENT_TYPE(BeefballPlate);

class GroundMeat : public DragAndDropByInterface {
  BOOST_DESCRIBE_CLASS(GroundMeat, (DragAndDropByInterface), (), (), ())
};
CONTENT_TYPE(GroundMeat);

class Beefball : public DragAndDropByInterface {
  BOOST_DESCRIBE_CLASS(Beefball, (DragAndDropByInterface), (), (), ())
};
CONTENT_TYPE(Beefball);

// A lump goes to the paws and their ball to the plate, in turn.
class FoamMeat : public MiniStepBase {
 public:
  void StartStep() override {
    MiniStepBase::StartStep();
    SubcribeGroundMeatBall();
    SubcribeBeefballEvent();
  }

 protected:
  void Finish() override {
    _groundMeat->RemoveAllEvent();
    _beefball->RemoveAllEvent();
    MiniStepBase::Finish();
  }

 private:
  void SubcribeGroundMeatBall() {
    auto take = [this] {
      Take();
      _bowl->PickMeat();
      _groundMeat->GetModel().SetActive(true);
    };
    auto letGo = [this] {
      if (!PutDown()) return;
      _bowl->DropMeat();
      _groundMeat->ResetPosition(true, {this, [this] { _groundMeat->GetModel().SetActive(false); }});
    };
    auto deliver = [this] {
      // PutDown clears the flag before SnapBack stops the drag, so a let-go raised by that stop
      // would find nothing carried. DropMeat is not called here, because this lump is used up.
      if (!PutDown()) return;
      ++_beefballCount;
      SnapBack(*_groundMeat);
      _groundMeat->GetModel().SetActive(false);
      _goGroundMeat->SetActive(true);
      StartRoutine(RollMeat());
    };
    _groundMeat->SetInitPosition();
    _groundMeat->SetCallbackWithAction({this, take}, {}, {this, letGo});
    _groundMeat->SetCallbackDone({this, deliver});
  }

  void SubcribeBeefballEvent() {
    auto letGo = [this] {
      if (PutDown()) _beefball->ResetPosition(true);
    };
    auto deliver = [this] {
      if (!PutDown()) return;
      SnapBack(*_beefball);
      _beefball->Object().SetActive(false);
      _beefballPlate->ActiveBeefball();
      // The count rises when a lump reaches the paws but is compared only once its ball is on the
      // plate. With 6 wanted, the fifth ball finds 5 >= 6 false and frees the next lump; the sixth
      // ends the step.
      _beefballCount >= _maxBeefball ? EndStep() : _groundMeat->SetActiveDrag(true);
    };
    _beefball->SetInitPosition();
    _beefball->SetCallbackWithAction({this, &FoamMeat::Take}, {}, {this, letGo});
    _beefball->SetCallbackDone({this, deliver});
  }

  void Take() {
    PlayIfAny(ESound::SFX_Pick_Fruit);
    _isCarrying = true;
  }

  // False where nothing was in the hand: a pause lets go of idle drags too.
  bool PutDown() {
    if (_isCarrying) PlayIfAny(ESound::SFX_Place_Fruit);
    return std::exchange(_isCarrying, false);
  }

  static void SnapBack(DraggableObject& drag) {
    drag.ForceStopDrag();
    drag.BackToOriginScale();
    drag.ResetPosition(false, 0.0f);
  }

  // The ball grows for as long as StartRubbing tells, three rounds of the clip: a clip of 0.8
  // seconds gives 2.4 seconds of growth.
  Task RollMeat() {
    co_await Seconds(0.5);
    float seconds = StartRubbing(*_catHand);
    co_await Seconds(0.2);
    _beefball->SetModel(_beefballPlate->NextLook());
    // Scale 0 is set before the ball is shown, so it does not flash at full size. Dragging stays
    // off until it is fully grown.
    _beefball->Object().SetScale(0);
    _beefball->Object().SetActive(true);
    _beefball->SetActiveDrag(false);
    co_await Scale(*_beefball, 1, seconds);
    StopRubbingSound(*_catHand);
    _goGroundMeat->SetActive(false);
    _catHand->PlayAnimation("idle", false);
    _beefball->SetActiveDrag(true);
  }

  Ref<SceneObject> _goGroundMeat;  // the lump in the paws
  Ref<GroundMeatBowl> _bowl;
  Ref<BeefballPlate> _beefballPlate;
  Ref<SkeletonAnimationHandler> _catHand;
  int _maxBeefball = 6;
  Ref<GroundMeat> _groundMeat;
  Ref<Beefball> _beefball;
  int _beefballCount = 0;
  bool _isCarrying = false;

  BOOST_DESCRIBE_CLASS(FoamMeat, (MiniStepBase), (), (),
                       (_goGroundMeat, _bowl, _beefballPlate, _catHand, _maxBeefball, _groundMeat, _beefball))
};
CONTENT_TYPE(FoamMeat);

// ---- Serving

class PutBeefball : public MiniStepBase {
 public:
  void StartStep() override {
    MiniStepBase::StartStep();
    auto serve = [this] {
      _beefball->SetActiveDrag(false);
      // The callbacks go before the swap, so letting go can no longer send the ball flying back.
      _beefball->RemoveAllEvent();
      _beefball->Object().SetActive(false);
      _goBeefballInPlate->SetActive(true);
      EndStep();
    };
    _beefball->SetInitPosition();
    _beefball->SetCallbackWithAction({}, {}, {this, [this] { _beefball->ResetPosition(true); }});
    _beefball->SetCallbackDone({this, serve});
  }

 private:
  Ref<Beefball> _beefball;
  Ref<SceneObject> _goBeefballInPlate;

  BOOST_DESCRIBE_CLASS(PutBeefball, (MiniStepBase), (), (), (_beefball, _goBeefballInPlate))
};
CONTENT_TYPE(PutBeefball);

// Index is the link between the plate, the dragged tool and the dish: each has its own list, with
// its own scene object for the same vegetable.
struct VegetableInfor {
  int Index = 0;
  Ref<SceneObject> GoVegetable;
  int Key() const { return Index; }
  SceneObject& Look() const { return *GoVegetable; }
  BOOST_DESCRIBE_CLASS(VegetableInfor, (), (Index, GoVegetable), (), ())
};
using VegetablesCooking = VegetableInfor;

class VegetablesPlate : public Component {
 public:
  std::size_t VegetableCount() const { return _vegetableList.size(); }
  const VegetableInfor& GetVegetable() const { return _vegetableList.at(0); }
  void RemoveVegetable(const VegetableInfor& item) {
    // Matches the scene object rather than the Index, so two entries with the same Index are not
    // removed together.
    std::erase_if(_vegetableList, [&](const auto& one) { return one.GoVegetable == item.GoVegetable; });
  }

 private:
  std::vector<VegetableInfor> _vegetableList;  // in the order in which they are taken

  BOOST_DESCRIBE_CLASS(VegetablesPlate, (Component), (), (), (_vegetableList))
};
CONTENT_TYPE(VegetablesPlate);

class VegetableDrag : public DragAndDropByInterface {
 public:
  void ActiveModel(int index) { ShowOnly(_vegetableList, std::optional(index)); }
  void UnactiveModel() { ShowOnly(_vegetableList, std::optional<int>()); }

 private:
  std::vector<VegetableInfor> _vegetableList;

  BOOST_DESCRIBE_CLASS(VegetableDrag, (DragAndDropByInterface), (), (), (_vegetableList))
};
CONTENT_TYPE(VegetableDrag);

class VegetableInPlate : public Component {
 public:
  void PutInVegetable(int index) { ShowFirst(_vegetableCookingList, index); }

 private:
  std::vector<VegetablesCooking> _vegetableCookingList;

  BOOST_DESCRIBE_CLASS(VegetableInPlate, (Component), (), (), (_vegetableCookingList))
};
CONTENT_TYPE(VegetableInPlate);

// Fills in the hooks of PlateStep. TakeNext only hides the first vegetable and leaves it in the
// list, so PutBack just shows it again; PutIn removes it, which makes the next one first.
class PutVegetables : public PlateStep {
 protected:
  DraggableObject& Tool() const override { return *_vegetableDrag; }
  bool IsPlateEmpty() const override { return _vegetablePlate->VegetableCount() == 0; }
  void TakeNext() override {
    // This is a copy, since PutIn erases the entry, and a reference into the vector would then no
    // longer name this vegetable.
    _currentVegetableInfor = _vegetablePlate->GetVegetable();
    _currentVegetableInfor.Look().SetActive(false);
    _vegetableDrag->ActiveModel(_currentVegetableInfor.Index);
  }
  void PutBack() override {
    _currentVegetableInfor.Look().SetActive(true);
    _vegetableDrag->UnactiveModel();
  }
  void PutIn() override {
    _vegetableInPlate->PutInVegetable(_currentVegetableInfor.Index);
    _vegetablePlate->RemoveVegetable(_currentVegetableInfor);
    _vegetableDrag->UnactiveModel();
  }

 private:
  Ref<VegetablesPlate> _vegetablePlate;
  Ref<VegetableDrag> _vegetableDrag;
  Ref<VegetableInPlate> _vegetableInPlate;
  VegetableInfor _currentVegetableInfor;

  BOOST_DESCRIBE_CLASS(PutVegetables, (PlateStep), (), (),
                       (_vegetablePlate, _vegetableDrag, _vegetableInPlate))
};
CONTENT_TYPE(PutVegetables);

}  // namespace LevelBeefball
