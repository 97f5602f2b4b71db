/*
 * Lets the player drag things off the sofa and ends a step once enough of them are gone. Both
 * kinds of step wire their drag handlers and lock the items in InitStep, and StartStep unlocks
 * them. RemoveItems reacts to contact with a target, while RemovingItemOutOfObject tests at a
 * release whether the item has left a picture's bounds and then hands it to its subclass. A
 * finished item is locked and loses its events before it is counted, and the count decides when
 * EndStep is called.
 */
#include "engine/draw/Camera.h"
#include "engine/motion/Clip.h"
#include "engine/motion/TweenPlayer.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/GlideHome.h"
#include "game/kits/common/PlaySound.h"
#include "game/kits/phase/AnimationEvent.h"
#include "game/kits/phase/Button2D.h"
#include "game/kits/phase/DragAndDropByCollider.h"
#include "game/kits/phase/DragObjectHelper.h"
#include "game/kits/phase/ObjectType.h"
#include "game/kits/phase/StepBase.h"

// The steps in which things are taken off the sofa.
namespace SofaLevel {

class DragMushroom : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(DragMushroom, (DragAndDropByCollider), (), (), ())
};
CONTENT_TYPE(DragMushroom);

class DragPillow : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(DragPillow, (DragAndDropByCollider), (), (), ())
};
CONTENT_TYPE(DragPillow);

class DragTrash : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(DragTrash, (DragAndDropByCollider), (), (), ())
};
CONTENT_TYPE(DragTrash);

enum class PillowType { None, Pillow_1, Pillow_2, Pillow_3, Pillow_4, Pillow_5 };
BOOST_DESCRIBE_ENUM(PillowType, None, Pillow_1, Pillow_2, Pillow_3, Pillow_4, Pillow_5)

class Pillow : public ObjectType<PillowType> {
  BOOST_DESCRIBE_CLASS(Pillow, (ObjectType<PillowType>), (), (), ())
};
CONTENT_TYPE(Pillow);

// Things are carried to a target, and vanish in it as soon as they touch it.
class RemoveItems : public StepBase {
 public:
  void InitStep() override {
    for (const auto& item : _dragObjectList) {
      item->SetActiveDrag(false);
      item->onBeginDrag.Add(this, [this, item] { Lift(*item); });
      item->onEndDrag.Add(this, [this, item] { Drop(*item); });
      item->onDone.Add(this, [this, item] { Remove(*item); });
    }
  }

  void StartStep() override {
    StepBase::StartStep();
    for (const auto& item : _dragObjectList) {
      item->SetActiveDrag(true);
      item->SetInitPosition();
    }
  }

 private:
  // Doubles as the mark of a lifted item, so no item may rest at this order: Drop would take it
  // for one in the hand.
  static constexpr int kHeldOrder = 100;

  // One saved order serves the whole list, which holds as long as one item is lifted at a time. An
  // item at order 12 goes to 100 here and back to 12 in Drop.
  void Lift(DragAndDropByCollider& item) {
    _previousSortingOrder = item.Model().Order();
    item.Model().SetOrder(kHeldOrder);
  }

  // An item that was not lifted keeps its own order, say 7. Without the test it would take over
  // the order saved for another item, or 0 before the first lift.
  void Drop(DragAndDropByCollider& item) {
    // A pause also ends the drags of those that nobody holds.
    if (item.Model().Order() == kHeldOrder) item.Model().SetOrder(_previousSortingOrder);
    item.ResetPosition();
  }

  void Remove(DragAndDropByCollider& item) {
    GlideHome::To(item, item.Results().front()->Position());
    item.SetActiveDrag(false);
    item.RemoveAllEvent();
    // The count waits for the fade, so the step does not end while the last item is still visible.
    DragObjectHelper::FadeAway(item, 0.5f, {this, &RemoveItems::CountRemoved});
  }

  void CountRemoved() {
    // With three items the calls give 1, 2 and 3, and the third ends the step. An empty list gets
    // no call and does not end this way.
    if (++_currentItemsRemoved == std::ssize(_dragObjectList)) EndStep();
  }

  std::vector<Ref<DragAndDropByCollider>> _dragObjectList;
  int _currentItemsRemoved = 0;
  int _previousSortingOrder = 0;

  BOOST_DESCRIBE_CLASS(RemoveItems, (StepBase), (), (), (_dragObjectList))
};
CONTENT_TYPE(RemoveItems);

// Things are pulled clear of an area. One that still touches it stays where it was dropped.
class RemovingItemOutOfObject : public StepBase {
 public:
  void InitStep() override {
    for (const auto& item : _dragObjectList) {
      item->SetActiveDrag(false);
      if (_playSound) item->onBeginDrag.Add(this, [this] { _playSound->Play(); });
      item->onEndDrag.Add(this, [this, item] { Drop(*item); });
      SetupObjectItem(*item);
    }
  }

  void StartStep() override {
    for (const auto& item : _dragObjectList) item->SetActiveDrag(true);
    StepBase::StartStep();
  }

 protected:
  virtual void SetupObjectItem(DragAndDropByCollider& item) = 0;
  // Runs once the item is locked but before it is counted, so currentRemoveObject does not include
  // it yet.
  virtual void HandleEndItem(DragAndDropByCollider& item) = 0;
  virtual void HandleEndStep() = 0;

  Ref<PlaySound> _playSound;
  Ref<Picture> sprToRemoveOut;
  std::vector<Ref<DragAndDropByCollider>> _dragObjectList;
  int currentRemoveObject = 0;

 private:
  void Drop(DragAndDropByCollider& item) {
    // The early return leaves the handlers and the drag in place, so the player can pull the item
    // again.
    if (item.Model().WorldBounds().Overlaps(sprToRemoveOut->WorldBounds())) return;
    item.RemoveAllEvent();
    item.SetActiveDrag(false);
    HandleEndItem(item);
    ++currentRemoveObject;
    HandleEndStep();
  }

  BOOST_DESCRIBE_CLASS(RemovingItemOutOfObject, (StepBase), (), (_playSound, sprToRemoveOut, _dragObjectList),
                       ())
};
CONTENT_TYPE(RemovingItemOutOfObject);

class RemoveTrash : public RemovingItemOutOfObject {
 protected:
  void SetupObjectItem(DragAndDropByCollider& /*item*/) override {}
  // It may have been let go in the air.
  void HandleEndItem(DragAndDropByCollider& item) override {
    Move(item, _bin->Position(), 0.4f);
    DragObjectHelper::FadeAway(item, 0.5f);
  }
  // Runs straight after the last item has been let go, so the step ends without waiting for its
  // flight to the bin or the fade.
  void HandleEndStep() override {
    if (currentRemoveObject >= std::ssize(_dragObjectList)) EndStep();
  }

 private:
  Ref<SceneObject> _bin;

  BOOST_DESCRIBE_CLASS(RemoveTrash, (RemovingItemOutOfObject), (), (), (_bin))
};
CONTENT_TYPE(RemoveTrash);

// One pillow hides a mouse, another a cockroach, which counts as one more thing to get rid of.
class RemovePillows : public RemovingItemOutOfObject {
 public:
  void InitStep() override {
    RemovingItemOutOfObject::InitStep();
    _cockroachButton2D->SelfCollider2D().SetEnabled(false);
    _cockroachButton2D->AddClickEvent({this, &RemovePillows::BeatCockroach});
    // The cockroach can be hit only after its first clip has raised its end event; until then its
    // collider is off.
    CockroachArrived().Add(this, [this] {
      _cockroachButton2D->SelfCollider2D().SetEnabled(true);
      _cockroachShake->Play();
    });
  }

 protected:
  void SetupObjectItem(DragAndDropByCollider& /*item*/) override {}

  void HandleEndItem(DragAndDropByCollider& item) override {
    MoveX(item, Camera::Level().ViewToWorld({1.5f, 0}).x, 0.5f).OnComplete({&item, [&item] {
                                                                              item.Object().SetActive(false);
                                                                            }});
    // An item without this component still slides away and counts, but sets no animal off.
    Ref<Pillow> pillow = item.Object().Get<Pillow>();
    if (!pillow) return;
    if (pillow->Type() == PillowType::Pillow_1) _cockroachAnimation->Play("SingleCockroach");
    if (pillow->Type() == PillowType::Pillow_5) {
      _mouseAnimation->Play("Run");
      _playSoundMouse->Play();
    }
  }

  void HandleEndStep() override {
    // With five items the total is six: five pulled out and one cockroach, whichever comes last.
    // The list needs a Pillow_1, since that is what starts the cockroach.
    if (currentRemoveObject >= std::ssize(_dragObjectList) + 1) EndStep();
  }

 private:
  Event<>& CockroachArrived() const {
    return _cockroachAnimation->Object().Get<Tovari::QoxCommon::AnimationEvent>()->OnEndEvent;
  }

  void BeatCockroach() {
    AudioManager::Instance().PlaySound(ESound::CleanSofa_BeatCockroach);
    _cockroachShake->Rewind();
    // Goes before the next clip, which plays on the same object: its end event could otherwise
    // switch the collider on and restart the shake.
    CockroachArrived().RemoveAll();
    _cockroachButton2D->RemoveClickEvent({this, &RemovePillows::BeatCockroach});
    _cockroachAnimation->Play("5Cockroach");
    ++currentRemoveObject;
    HandleEndStep();
  }

  Ref<PlaySound> _playSoundMouse;
  Ref<QoxCommon::Button2D> _cockroachButton2D;
  Ref<ClipPlayer> _cockroachAnimation;
  Ref<ClipPlayer> _mouseAnimation;
  Ref<TweenPlayer> _cockroachShake;

  BOOST_DESCRIBE_CLASS(RemovePillows, (RemovingItemOutOfObject), (), (),
                       (_playSoundMouse, _cockroachButton2D, _cockroachAnimation, _mouseAnimation,
                        _cockroachShake))
};
CONTENT_TYPE(RemovePillows);

}  // namespace SofaLevel
