// The orange is peeled, the strawberries lose their stems, and the grapes come off the bunch.
#include "engine/base/Random.h"
#include "game/levels/FruitCandyLevel/Fruit.h"

namespace Tovari::Cooking::FruitCandy {

// A stem: tapped, it jumps off the screen.
class ClickFallObject : public Item {
 public:
  bool Falled() const { return _falled; }

  void OnStartDrag() override {
    // The exchange lets only the first tap through: later ones find the flag already false.
    if (!std::exchange(_canInteract, false)) return;
    Play(ESound::SFX_Place);
    _spriteRenderer->SetOrder(_spriteRenderer->Order() + 20);
    // It lands up to 4 units to either side and 30 below where it was tapped.
    _fallPos = {Position().x + Random::Range(-4.0f, 4.0f), Position().y - 30};
    _onTapped.Raise();
    Jump(*this, _fallPos, 22, 1, 1.5f).Ease(EEase::OutQuad).OnComplete({this, &ClickFallObject::Land});
  }
  // The tap is dealt with in OnStartDrag(), so dragging and letting go must not move the stem or
  // disturb its fall.
  void OnDrag(Vec3) override {}
  void OnDrop() override {}
  void OnEnabled() override {}

 private:
  void Land() {
    _falled = true;
    _touchEvent.Raise();
  }

  // Raised at once on the tap, before the fall begins.
  Event<> _onTapped;
  Event<> _touchEvent;  // when it has fallen
  bool _falled = false;
  Vec3 _fallPos;

  BOOST_DESCRIBE_CLASS(ClickFallObject, (Item), (), (), (_onTapped, _touchEvent, _falled))
};
CONTENT_TYPE(ClickFallObject);

// The orange: in, stem, peel, out.
class Step2 : public Step {
 public:
  // Everything is locked before the step has its turn, so that no part of the orange can be taken
  // early.
  void Init(DragStepLevel& controller) override {
    Step::Init(controller);
    LockAll();
    _goTutorialScratch->SetActive(false);
  }
  void OnEnter() override {
    Step::OnEnter();
    LockAll();
    OfferPeeler(false);
    _orangeDragIn->SetInteractable(true);
  }
  // Goes straight to DragStep's check, past the one in Step.
  void CheckGoNextStep() override { DragStep::CheckGoNextStep(); }

  // Each handler from here on opens the next part of the chain: the placed orange frees the stem,
  // the fallen stem brings the peeler, and the finished peeling frees the orange to be taken out.
  // The outgoing orange is shown already here, but stays locked until OnScratchDone().
  void OnOrangePlaced() {
    _stem->SetInteractable(true);
    _orangeDragOut->Object().SetActive(true);
  }
  void OnStemFalled() {
    OfferPeeler(true);
    _goTutorialScratch->SetActive(true);
  }
  void OnScratchProcess() { _sound.Keep(*_orangeCoverScratch, ESound::SFX_fc_lotvo); }
  void OnScratchPending() { _sound.StopSoon(*_orangeCoverScratch); }
  void OnScratchDone() {
    OfferPeeler(false);
    _orangeDragOut->SetInteractable(true);
  }
  void OnDragOutDone() {
    GoNextStep();
    OnSubStepCompleted();
  }

 private:
  void LockAll() {
    // The type is spelled out because the four refs are of different types, and a braced list of
    // them would give the template nothing to deduce from.
    SetAllInteractable<Item>({_orangeDragIn, _orangeDragOut, _stem, _orangeCoverScratch}, false);
  }
  // Shown and touchable go together, so a hidden peeler can't be used.
  void OfferPeeler(bool isOffered) {
    _orangeCoverScratch->Object().SetActive(isOffered);
    _orangeCoverScratch->SetInteractable(isOffered);
  }

  Ref<FruitDraggable> _orangeDragIn;
  Ref<FruitDraggable> _orangeDragOut;
  Ref<ClickFallObject> _stem;
  Ref<ScratchCardItem> _orangeCoverScratch;
  Ref<SceneObject> _goTutorialScratch;
  RubbingSound<ScratchCardItem> _sound;

  BOOST_DESCRIBE_CLASS(Step2, (Step),
                       (OnOrangePlaced, OnStemFalled, OnScratchProcess, OnScratchPending, OnScratchDone,
                        OnDragOutDone),
                       (), (_orangeDragIn, _orangeDragOut, _stem, _orangeCoverScratch, _goTutorialScratch))
};
CONTENT_TYPE(Step2);

// One strawberry after the other: in, stem, out. The three lists are in the same order.
class Step3 : public Step {
 public:
  void Init(DragStepLevel& controller) override {
    Step::Init(controller);
    LockAll();
  }
  void OnEnter() override {
    Step::OnEnter();
    Offer(_dragInList);
  }
  void CheckGoNextStep() override { DragStep::CheckGoNextStep(); }

  void DragInDone() { Offer(_stemList); }
  void StemFalled() { Offer(_dragOutList); }
  // Locks first, so that nothing stays open after the last strawberry. With three of them, the
  // first two calls raise the count to 1 and 2 and offer the next one to drag in, and the third
  // makes it 3 and ends the step.
  void DragOutDone() {
    LockAll();
    ++_doneCount == std::ssize(_dragInList) ? GoNextStep() : Offer(_dragInList);
  }

 private:
  void LockAll() {
    SetAllInteractable(_dragInList, false);
    SetAllInteractable(_stemList, false);
    SetAllInteractable(_dragOutList, false);
  }
  template <class T>
  void Offer(const std::vector<Ref<T>>& list) {
    // At most one thing is open at a time: the entry at _doneCount of the given list. The stem and
    // drag-out lists must be at least as long as _dragInList, since at() throws past the end.
    LockAll();
    list.at(_doneCount)->SetInteractable(true);
  }

  std::vector<Ref<FruitDraggable>> _dragInList;
  std::vector<Ref<ClickFallObject>> _stemList;
  std::vector<Ref<FruitDraggable>> _dragOutList;
  // How many strawberries are finished, and so also the index of the current one in all three
  // lists.
  int _doneCount = 0;

  BOOST_DESCRIBE_CLASS(Step3, (Step), (DragInDone, StemFalled, DragOutDone), (),
                       (_dragInList, _stemList, _dragOutList, _doneCount))
};
CONTENT_TYPE(Step3);

// The bunch comes in and its grapes come off, in any order. Then plate and basket leave.
class Step4 : public Step {
 public:
  void Init(DragStepLevel& controller) override {
    Step::Init(controller);
    _grapeDragIn->SetInteractable(false);
    OfferGrapes(false);
  }
  void OnEnter() override {
    Step::OnEnter();
    _grapeDragIn->SetInteractable(true);
  }
  // Left empty so that counted sub-steps don't end the step: the basket's exit in DragOutDone()
  // does.
  void CheckGoNextStep() override {}

  void DragInDone() { OfferGrapes(true); }
  void DragOutDone() {
    // Only the call that makes the count equal to the number of grapes goes on. With eight grapes,
    // calls one to seven return here and the eighth sends plate and basket away, in whatever order
    // the grapes came.
    if (++_dragOutCount != std::ssize(_grapeDragOutList)) return;
    MoveY(*_tfMainPlate, -20, 1).By();
    // The step moves on from the basket's tween alone. The plate's has the same length, and if one
    // is changed the other should follow.
    MoveY(*_tfBasket, -20, 1).By().OnComplete({this, [this] { GoNextStep(); }});
    Play(ESound::SFX_Transition_Screen_4);
  }

 private:
  // The grapes are hidden as well as locked until the bunch has been placed.
  void OfferGrapes(bool areOffered) {
    for (const auto& grape : _grapeDragOutList) grape->Object().SetActive(areOffered);
    SetAllInteractable(_grapeDragOutList, areOffered);
  }

  Ref<FruitDraggable> _grapeDragIn;
  std::vector<Ref<FruitDraggable>> _grapeDragOutList;
  Ref<SceneObject> _tfMainPlate;
  Ref<SceneObject> _tfBasket;
  int _dragOutCount = 0;

  BOOST_DESCRIBE_CLASS(Step4, (Step), (DragInDone, DragOutDone), (),
                       (_grapeDragIn, _grapeDragOutList, _tfMainPlate, _tfBasket))
};
CONTENT_TYPE(Step4);

}  // namespace Tovari::Cooking::FruitCandy
