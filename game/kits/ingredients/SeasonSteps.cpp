/*
 * Wires the events of a spoon or a container to a mini step and brings the object home again
 * afterwards. A spoon goes back and forth until it raises its done event, which ends the step. A
 * container is dragged over once; on arrival its own drag ends and a separate handle takes the
 * input until Finish. Both Finish methods unhook the events before the way home, and what has to
 * wait for the arrival sits in a callback.
 */
#include "game/kits/ingredients/SeasonSteps.h"

namespace Cooking::QoxCommon {

CONTENT_TYPE(SpoonStep);
CONTENT_TYPE(ContainerStep);

void SpoonStep::Expect(int spoonfuls) {
  auto letGo = [this] {
    SortSpoon(_sortingDrop);
    _spoon->ResetPosition(true, {this, &SpoonStep::OnSpoonBack});
  };
  _spoon->ChangeContactFilterLayer(_spoon->ScoopFlour());
  _spoon->SetInitPosition();
  _spoon->SetMaxScoop(spoonfuls);
  _spoon->SetInteract({this, &SpoonStep::OnPickup}, {this, &SpoonStep::OnDrop});
  _spoon->SetCallbackWithAction({this, [this] { SortSpoon(_sortingPickup); }}, {}, {this, letGo});
  _spoon->SetCallbackDone({this, &Step::EndStep});
}

void SpoonStep::SortSpoon(int order) { DrawnAsOne(*_spoon).SetOrder(order); }

void SpoonStep::Finish() {
  // Does what `letGo` does at a release, but all of it on arrival. The base finishes here too if
  // _endsWhenBack is set, otherwise at once, with the spoon still on its way.
  auto rest = [this] {
    SortSpoon(_sortingDrop);
    OnSpoonBack();
    if (_endsWhenBack) MiniStepBase::Finish();
  };
  _spoon->RemoveAllEvent();
  _spoon->ResetPosition(false, {this, rest});
  if (!_endsWhenBack) MiniStepBase::Finish();
}

void ContainerStep::InitStep() {
  MiniStepBase::InitStep();
  Handle().SetActiveDrag(false);
  Handle().Object().SetActive(false);
}

void ContainerStep::StartStep() {
  MiniStepBase::StartStep();
  Container().SetInitPosition();
  Container().SetCallbackWithAction({this, &ContainerStep::Take}, {}, {this, &ContainerStep::LetGo});
  Container().SetCallbackDone({this, &ContainerStep::Arrive});
}

void ContainerStep::Sort(bool isHeld) {
  Container().CanvasSelf().SetOrder(isHeld ? _sortingObjectHold : _sortingObjectNotHold);
}

void ContainerStep::Take() {
  Sort(true);
  ShowShadow(false);
}

void ContainerStep::LetGo() {
  Sort(false);
  Container().ResetPosition(true, {this, [this] { ShowShadow(true); }});
}

void ContainerStep::Arrive() {
  Container().SetActiveDrag(false);
  Container().RemoveAllEvent();
  // Read once, before the move: the handle later appears on the very point the container goes to.
  Vec3 place = TakeOver().Position();
  auto offerHandle = [this, place] {
    Handle().OnPouring.Add(this, &ContainerStep::OnCheckPouring);
    if (goPreventClick) goPreventClick->SetActive(true);
    Handle().SetPosition(place);
    Handle().Object().SetActive(true);
    Handle().SetActiveDrag(true);
  };
  Move(Container(), place, 0.2f).OnComplete({this, offerHandle});
}

void ContainerStep::Finish() {
  Handle().RemoveAllEvent();
  Handle().OnPouring.Remove(this, &ContainerStep::OnCheckPouring);
  Handle().RemoveAllDoneEvent();
  Handle().SetActiveDrag(false);
  Handle().Object().SetActive(false);
  if (goPreventClick) goPreventClick->SetActive(false);
  auto rest = [this] {
    ShowShadow(true);
    if (Container().HasLid()) Container().GoLid().SetActive(true);
    Sort(false);
  };
  // The step doesn't wait for this way home; shadow, lid and order follow on arrival.
  Container().ResetPosition(false, 0.5f, {this, rest});
  MiniStepBase::Finish();
}

}  // namespace Cooking::QoxCommon
