/*
 * Runs one step in which a bottle is carried to a place, a model and a pouring handle take over
 * there, and the end of the fill animation withdraws the handle. `Prepare` has to come first,
 * since the later methods all work on the parts it stores. Once the vessel is upright, `OnPoured`
 * hands control to the derived class, which can close with `FadeModelAndEnd`.
 */
#include "game/kits/pouring/BringAndPourStep.h"

#include "game/framework/AudioManager.h"

namespace Tovari::Pouring {

CONTENT_TYPE(BringAndPourStep);

void BringAndPourStep::Prepare(Parts parts) {
  MiniStepBase::InitStep();
  _parts = std::move(parts);
  _parts.pouring->Object().SetActive(false);
  _parts.pouring->SetActiveDrag(false);
  _parts.model->SetActive(false);
}

void BringAndPourStep::Prepare(Parts parts, LiddedPourObject& lidded, ESound lidSound) {
  Prepare(std::move(parts));
  _lidded = lidded;
  _lidSound = lidSound;
}

void BringAndPourStep::StartStep() {
  if (_lidded) {
    _button->OnClick.Add(this, &BringAndPourStep::ClickClid);
    _lidded->SetTilt(true);
  }
  MiniStepBase::StartStep();
}

void BringAndPourStep::SubcribeEventDrag() {
  _parts.bottle->onEndDrag.Add(this, [this] { _parts.bottle->ResetPosition(true); });
  _parts.bottle->SetCallbackDone({this, &BringAndPourStep::Place});
  // `OnPoured` waits for the vessel to tilt back; it doesn't run at the moment the filling ends.
  _animationEvent->OnEndEvent.Add(this, [this] {
    _parts.pouring->Withdraw({this, &BringAndPourStep::OnPoured});
  });
}

void BringAndPourStep::Place() {
  // One that has come back can be taken again while the step ends, but it pours only once.
  if (std::exchange(isInteractionDone, true)) return;
  _parts.bottle->ForceStopDrag();
  _parts.bottle->SetActiveDrag(false);
  if (!_parts.comesBack) _parts.bottle->RemoveAllEvent();
  auto takeOver = [this] {
    _parts.model->SetActive(true);
    _parts.bottle->Object().SetActive(false);
    _parts.pouring->Offer();
  };
  // The handle is offered only on arrival, so nobody can tilt the model while the bottle is still
  // flying.
  Move(*_parts.bottle, _parts.place->Position(), 0.2f).OnComplete({this, takeOver});
}

void BringAndPourStep::ClickClid() {
  AudioManager::Instance().PlaySound(_lidSound);
  _lidded->SetCanPour(true);
  // For the 0.2 seconds of the lid's flight a new press on the handle does nothing; `open` allows
  // it again.
  _lidded->SetTilt(false);
  // Without this a second tap would start another flight from wherever the lid is.
  _button->OnClick.Remove(this, &BringAndPourStep::ClickClid);
  auto open = [this] {
    _lidded->SetTilt(true);
    _button->Object().SetActive(false);
  };
  Move(*_button, _button->LocalPosition() + _button->Object().Up() * 0.7f, 0.2f)
      .Local()
      .OnComplete({this, open});
}

void BringAndPourStep::FadeModelAndEnd(Visual& picture) {
  auto end = [this] {
    _parts.model->SetActive(false);
    EndStep();
  };
  Fade(picture, 0, 0.5f).OnComplete({this, end});
}

void BringAndPourStep::Finish() {
  _animationEvent->OnEndEvent.RemoveAll();
  MiniStepBase::Finish();
}

}  // namespace Tovari::Pouring
