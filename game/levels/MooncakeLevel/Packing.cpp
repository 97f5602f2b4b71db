/*
 * Packs the cakes: each goes into a small box, the boxes get lids, the boxes go into a big box,
 * and that gets its own lid. Every step offers its things through DropToTarget, directly or by
 * kind through OfferByKind. An accepted thing marks its target as taken at once, changes parent
 * and is handed to Stow, which shortens the list of waiting things on arrival and ends the step
 * when the list is empty.
 */
#include "game/kits/common/DrawnAsOne.h"
#include "game/kits/phase/MiniStepBase.h"
#include "game/kits/phase/StepBasePhase2.h"
#include "game/levels/MooncakeLevel/MooncakeLevel.h"

namespace Cooking::MooncakeLevel {

namespace {
// Moves a thing into place and off the list of those that wait. The last one ends the step.
template <class T>
void Stow(Step& step, std::vector<Ref<T>>& waiting, Ref<T> thing, const SceneObject& place) {
  // The list is captured by reference and must outlive the move, so callers pass a member of the
  // step. The thing is captured by value, since erasing it from the list must not invalidate it
  // here.
  auto arrive = [&step, &waiting, thing] {
    // Erased on arrival, not at the drop. With two things still moving, the first to arrive leaves
    // one in the list, and only the second ends the step.
    std::erase(waiting, thing);
    if (waiting.empty()) step.EndStep();
  };
  Move(*thing, place.Position(), kSettleTime).OnComplete({&step, arrive});
}

// Each of them goes to any target of its own kind that isn't taken.
template <class T, class Target, class Put>
void OfferByKind(Step& step, const std::vector<Ref<T>>& things, bool Target::*isTaken, Put put) {
  for (const Ref<T>& thing : things) {
    // Each callback keeps its own copy of the Ref, because the list it comes from shrinks while
    // other things are still on offer.
    auto fits = [thing, isTaken](SceneObject& object) {
      const Target& target = *object.Get<Target>();
      // isTaken points to the flag that matters for this step: HasLid on a small box, HasCake on a
      // place in the big one.
      return !(target.*isTaken) && target.Type() == thing->Type();
    };
    DropToTarget(
        step, *thing, [thing, put](SceneObject& object) { put(thing, *object.Get<Target>()); }, fits);
  }
}
}  // namespace

class DecorMooncake : public StepBasePhase2 {
  BOOST_DESCRIBE_CLASS(DecorMooncake, (StepBasePhase2), (), (), ())
};
CONTENT_TYPE(DecorMooncake);

class MooncakeBox : public KindOfCake {
 public:
  // Two separate flags, because a box that already has its cake must still accept a lid.
  bool HasCake = false;
  bool HasLid = false;

  SceneObject& TfCakeMoveTo() const { return *_tfCakeMoveTo; }
  SceneObject& TfLidMoveTo() const { return *_tfLidMoveTo; }

 private:
  Ref<SceneObject> _tfCakeMoveTo = ".";
  Ref<SceneObject> _tfLidMoveTo = ".";

  BOOST_DESCRIBE_CLASS(MooncakeBox, (KindOfCake), (), (), (_tfCakeMoveTo, _tfLidMoveTo))
};
CONTENT_TYPE(MooncakeBox);

class MooncakeLid : public KindOfCake {
  BOOST_DESCRIBE_CLASS(MooncakeLid, (KindOfCake), (), (), ())
};
CONTENT_TYPE(MooncakeLid);

// Any cake goes into any box that is empty.
class PutCakeToBox : public MiniStepBase {
 public:
  void StartStep() override {
    MiniStepBase::StartStep();
    SubcribeCakeEvent();
  }

 private:
  void SubcribeCakeEvent() {
    for (const Ref<DraggableObject>& cake : draggableObjects) {
      // No kinds are compared here, only whether the box is empty.
      DropToTarget(
          *this, *cake, [this, cake](SceneObject& box) { PutIn(cake, *box.Get<MooncakeBox>()); },
          [](SceneObject& box) { return !box.Get<MooncakeBox>()->HasCake; });
    }
  }

  void PutIn(const Ref<DraggableObject>& cake, MooncakeBox& box) {
    // Set before the move starts, so a second cake can't be accepted while the first is on its
    // way.
    box.HasCake = true;
    // As a child of the box, the cake travels along when the box is packed later.
    cake->Object().SetParent(&box.Object());
    // Takes as long as the move in Stow, so both end together.
    Scale(*cake, 1.1f, kSettleTime);
    Stow(*this, draggableObjects, cake, box.TfCakeMoveTo());
  }

  BOOST_DESCRIBE_CLASS(PutCakeToBox, (MiniStepBase), (), (), ())
};
CONTENT_TYPE(PutCakeToBox);

// A lid fits only a box of its own kind.
class PutLidToBox : public MiniStepBase {
 public:
  void StartStep() override {
    MiniStepBase::StartStep();
    SubcribeCakeEvent();
  }

 private:
  void SubcribeCakeEvent() {
    OfferByKind(*this, _lidList, &MooncakeBox::HasLid,
                [this](const Ref<MooncakeLid>& lid, MooncakeBox& box) { Close(box, lid); });
  }

  void Close(MooncakeBox& box, const Ref<MooncakeLid>& lid) {
    // Set at once, as fits reads this flag for each further lid that touches the box.
    box.HasLid = true;
    lid->Object().SetParent(&box.Object());
    Stow(*this, _lidList, lid, box.TfLidMoveTo());
  }

  std::vector<Ref<MooncakeLid>> _lidList;  // still to place

  BOOST_DESCRIBE_CLASS(PutLidToBox, (MiniStepBase), (), (), (_lidList))
};
CONTENT_TYPE(PutLidToBox);

class PositionInBigBox : public Component {
 public:
  bool HasCake = false;

  FillingType Type() const { return _type; }
  int SortingOrder() const { return _sortingOrder; }

 private:
  FillingType _type = FillingType::Egg;
  int _sortingOrder = 0;

  BOOST_DESCRIBE_CLASS(PositionInBigBox, (Component), (), (), (_type, _sortingOrder))
};
CONTENT_TYPE(PositionInBigBox);

class PutBoxToBigBox : public StepBase {
 public:
  void StartStep() override {
    StepBase::StartStep();
    SubcribeMooncakeEvent();
  }

 private:
  void SubcribeMooncakeEvent() {
    OfferByKind(*this, _mooncakeBoxList, &PositionInBigBox::HasCake,
                [this](const Ref<MooncakeBox>& box, PositionInBigBox& place) { Pack(box, place); });
  }

  void Pack(const Ref<MooncakeBox>& box, PositionInBigBox& place) {
    place.HasCake = true;
    box->Object().SetParent(&*_tfBigbox);
    // The box takes the draw order of its place as one unit, cake and lid included, so that
    // neighbours overlap as the places say.
    DrawnAsOne(*box).SetOrder(place.SortingOrder());
    Scale(*box, 0.9f, kSettleTime);
    Stow(*this, _mooncakeBoxList, box, place);
  }

  std::vector<Ref<MooncakeBox>> _mooncakeBoxList;  // still to place
  Ref<SceneObject> _tfBigbox;

  BOOST_DESCRIBE_CLASS(PutBoxToBigBox, (StepBase), (), (), (_mooncakeBoxList, _tfBigbox))
};
CONTENT_TYPE(PutBoxToBigBox);

class PutLidToBigBox : public StepBase {
 public:
  void StartStep() override {
    StepBase::StartStep();
    SubcribeLidEvent();
  }

 private:
  void SubcribeLidEvent() {
    // Without a condition any target will do. The lid goes to _tfLidMoveTo whichever one it
    // touched, so the argument is unused.
    DropToTarget(*this, *_bigboxLid, [this](SceneObject&) {
      Move(*_bigboxLid, _tfLidMoveTo->Position(), kSettleTime).OnComplete({this, &Step::EndStep});
    });
  }

  Ref<DragAndDropByInterface> _bigboxLid;
  Ref<SceneObject> _tfLidMoveTo;

  BOOST_DESCRIBE_CLASS(PutLidToBigBox, (StepBase), (), (), (_bigboxLid, _tfLidMoveTo))
};
CONTENT_TYPE(PutLidToBigBox);

}  // namespace Cooking::MooncakeLevel
