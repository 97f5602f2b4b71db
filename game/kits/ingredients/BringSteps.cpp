/*
 * Lets the player bring something to its place, and then runs what follows there. Bring hangs its
 * callbacks on the dragged thing and reports the arrival; PourUntilFull then offers a handle and
 * counts the pouring, while ClipStep plays a clip whose end event ends the step. Each Finish
 * undoes what its step has set up before the base finishes.
 */
#include "game/kits/ingredients/BringSteps.h"

#include "game/kits/common/PerFrame.h"
#include "game/kits/common/SoundNamed.h"
#include "game/kits/phase/DragObjectHelper.h"

namespace Cooking::QoxCommon {

CONTENT_TYPE(PourStep);
CONTENT_TYPE(PourUntilFull);
CONTENT_TYPE(ClipStep);

void Bring(MiniStepBase& step, DraggableObject& thing, Ref<SceneObject> place, Callback<> onPlaced,
           BringSounds sounds) {
  // Read once, before the first drag: later it could be the 0 that showShadow sets.
  float shadow = thing.Model().Shadow();
  auto showShadow = [&thing, shadow](bool isShown) {
    thing.Model().SetShadow(isShown ? shadow : 0);
    if (auto* ingredient = dynamic_cast<DragIngredient*>(&thing)) ingredient->SetActiveShadow(isShown);
  };
  auto take = [showShadow, sounds] {
    PlayIfAny(sounds.take);
    showShadow(false);
  };
  auto letGo = [&thing, showShadow, sounds] {
    PlayIfAny(sounds.letGo);
    // The shadow returns only when the thing is home again.
    thing.ResetPosition(true, {&thing, [showShadow] { showShadow(true); }});
  };
  auto arrive = [&thing, place, onPlaced] {
    // Looked up on arrival, since without a place the target is the first result of the touch.
    Vec3 to = place ? place->Position() : thing.Results().at(0)->Position();
    // Drag and events go before the flight of 0.2 seconds, so that it can't be taken or placed a
    // second time.
    thing.SetActiveDrag(false);
    thing.RemoveAllEvent();
    Move(thing, to, 0.2f).OnComplete(onPlaced);
  };
  thing.SetInitPosition();
  thing.SetCallbackWithAction({&step, take}, {}, {&step, letGo});
  thing.SetCallbackDone({&step, arrive});
}

// ---- Pouring

void PourStep::OfferHandle(DragIngredient& ingredient, SceneObject& place, float angle,
                           const std::string& soundName) {
  _pourObject->SetPosition(place.Position());
  _pourObject->Object().SetActive(true);
  _pourObject->SetActiveDrag(true);
  _pourObject->SetData(ingredient, angle, soundName);
  _pourObject->OnPouring.Add(this, &PourStep::OnPouring);
}

void PourStep::TakeHandleAway() {
  // The handle is released while the step still listens. RemoveAllEvent raises another stop, which
  // the step no longer hears.
  _pourObject->OnReleaseDrag();
  _pourObject->OnPouring.Remove(this, &PourStep::OnPouring);
  _pourObject->RemoveAllEvent();
  _pourObject->SetActiveDrag(false);
  _pourObject->Object().SetActive(false);
}

void PourUntilFull::Expect(DragIngredient& ingredient, const Ref<SceneObject>& place) {
  _ingredient = ingredient;
  if (_animator) _animator->SetEnabled(false);
  Bring(*this, ingredient, place, {this, [this, place] { OfferHandle(*_ingredient, *place); }});
}

void PourUntilFull::OnPouring(bool isPouring) {
  if (_animator) _animator->SetEnabled(isPouring);
  // Stopped before a new start, so that two routines never count at once. The progress itself
  // stays, and the next pouring goes on from there.
  _pouring.Stop();
  if (isPouring) _pouring = StartRoutine(CheckProgress());
}

Task PourUntilFull::CheckProgress() {
  while (true) {
    _currentProgress = std::min(_currentProgress + PerFrame(_inscreaseAmount), 1.0f);
    ShowProgress(_currentProgress);
    // Half an increment of tolerance absorbs rounding: with 0.01 the step ends above 0.995, after
    // about 100 frames at 60 a second. The loop has no exit of its own and runs until _pouring is
    // stopped.
    if (_currentProgress > 1 - _inscreaseAmount / 2) EndStep();
    co_await NextFrame();
  }
}

void PourUntilFull::Finish() {
  TakeHandleAway();
  Callback<> finish(this, [this] { PourStep::Finish(); });
  // The finish runs on just one of two ways: handed to the fade, or called directly below.
  DragObjectHelper::FadeAway(*_ingredient, 0.5f, _endsAfterFade ? finish : nullptr);
  if (!_endsAfterFade) finish();
}

// ---- Putting in

Tovari::QoxCommon::AnimationEvent& ClipStep::Relay() const {
  return *_animation->Object().Get<Tovari::QoxCommon::AnimationEvent>();
}

void ClipStep::PlayClip(const std::string& clip) {
  if (goPreventClick) goPreventClick->SetActive(true);
  Relay().OnEndEvent.Add(this, &Step::EndStep);
  _animation->Play(clip);
}

void ClipStep::Expect(DraggableObject& item, const Ref<SceneObject>& place, const std::string& clip,
                      BringSounds sounds) {
  // The name of the clip is copied because it is needed long after Expect has returned. The item
  // is held by reference and must live until it arrives.
  auto takeOver = [this, &item, clip] {
    item.Object().SetActive(false);
    PlayClip(clip);
  };
  Bring(*this, item, place, {this, takeOver}, sounds);
}

void ClipStep::Finish() {
  if (goPreventClick) goPreventClick->SetActive(false);
  Relay().OnEndEvent.Remove(this, &Step::EndStep);
  MiniStepBase::Finish();
}

}  // namespace Cooking::QoxCommon
