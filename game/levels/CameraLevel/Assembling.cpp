// Pins, parts and film go in, and the camera takes its first picture.
#include "game/framework/AudioManager.h"
#include "game/kits/phase/DragAndDropByEventTrigger.h"
#include "game/kits/phase/DragObjectHelper.h"
#include "game/kits/phase/StepBasePhase2.h"

namespace Tovari::FixingCameraLevel {

namespace {

// It goes home when it is let go. On its target it clicks and leaves the finger, and `then` goes on with it.
void ClickIntoPlace(DraggableObject& part, Callback<> then) {
  part.SetCallbackWithAction({}, {}, {&part, [&part] { part.ResetPosition(true); }});
  // `then` is captured by value, because this function returns long before the part reaches its
  // target.
  part.SetCallbackDone({&part, [&part, then] {
                          AudioManager::Instance().PlaySound(ESound::FixingCamera_remove_and_install);
                          // The release action has to go before `then` moves the part, or letting
                          // go would pull it home in the middle of that move.
                          part.RemoveAllEvent();
                          then();
                        }});
}

// It turns and slides into the slot that it has touched, whose own picture then stands for it.
void SlideIntoSlot(DraggableObject& part, float angle, Callback<> then) {
  // Meant for the time after the target is reached: front() needs at least one result. The slot
  // must carry a Picture, which is switched on at the end.
  SceneObject& slot = part.Results().front()->Object();
  Turn(part, angle, 0.2f).Local();
  // The turn and the move both take 0.2 seconds, so the end of the move serves for both, and part
  // and picture change places in one call.
  Move(part, slot.Position(), 0.2f).OnComplete({&part, [&part, &slot, then] {
                                                  part.Object().SetActive(false);
                                                  slot.Get<Picture>()->SetEnabled(true);
                                                  then();
                                                }});
}

}  // namespace

// The behaviour is all in the base. The type lets MovingPin ask for a pin and nothing else.
class DragPin : public DragAndDropByEventTrigger {
  BOOST_DESCRIBE_CLASS(DragPin, (DragAndDropByEventTrigger), (), (), ())
};
CONTENT_TYPE(DragPin);

// Also an empty type, but AttachComponent refers to the wider DraggableObject and so does not
// depend on it.
class DragComponent : public DragAndDropByEventTrigger {
  BOOST_DESCRIBE_CLASS(DragComponent, (DragAndDropByEventTrigger), (), (), ())
};
CONTENT_TYPE(DragComponent);

class DragFilm : public DragAndDropByEventTrigger {
  BOOST_DESCRIBE_CLASS(DragFilm, (DragAndDropByEventTrigger), (), (), ())
};
CONTENT_TYPE(DragFilm);

// Serves both ways, with `_isRemove` choosing: a pin put in turns by 90 into its slot, and one
// taken out fades away.
class MovingPin : public MiniStepBase {
 public:
  void StartStep() override {
    MiniStepBase::StartStep();
    // ResetPosition brings the pin back to the place noted here, so this comes before dragging is
    // allowed.
    _pin->SetInitPosition();
    _pin->SetActiveDrag(true);
  }

  void SubcribeEventDrag() override { ClickIntoPlace(*_pin, {this, &MovingPin::Place}); }

 private:
  void Place() {
    if (!_isRemove) return SlideIntoSlot(*_pin, 90, {this, &Step::EndStep});
    DragObjectHelper::FadeAway(*_pin, 0.5f);
    // Does not wait for the fade, which runs on for 0.5 seconds after the step has ended.
    EndStep();
  }

  Ref<DragPin> _pin;
  bool _isRemove = false;

  BOOST_DESCRIBE_CLASS(MovingPin, (MiniStepBase), (), (), (_pin, _isRemove))
};
CONTENT_TYPE(MovingPin);

class AttachComponent : public MiniStepBase {
 public:
  void SubcribeEventDrag() override {
    ClickIntoPlace(*_draggableObject, {this, [this] { Run(Attach()); }});
  }

 private:
  Task Attach() {
    // Unlike the pin and the film, the part itself stays in view: it glides to the target and then
    // becomes a child of the holder, so that it moves along with it.
    co_await Move(*_draggableObject, _draggableObject->Results().front()->Position(), 0.2f);
    // The shadow is optional and may be left unset.
    if (_goModelShadow) _goModelShadow->SetActive(false);
    _draggableObject->Object().SetParent(&*_parentHolder);
    EndStep();
  }

  Ref<SceneObject> _parentHolder;
  Ref<DraggableObject> _draggableObject;
  Ref<SceneObject> _goModelShadow;

  BOOST_DESCRIBE_CLASS(AttachComponent, (MiniStepBase), (), (),
                       (_parentHolder, _draggableObject, _goModelShadow))
};
CONTENT_TYPE(AttachComponent);

class AttachComponents : public StepBasePhase2 {
  BOOST_DESCRIBE_CLASS(AttachComponents, (StepBasePhase2), (), (), ())
};
CONTENT_TYPE(AttachComponents);

class AttachFlimIntoCamera : public StepBase {
 public:
  void InitStep() override {
    StepBase::InitStep();
    _film->SetActiveDrag(false);
    _film->Object().SetActive(false);
  }

  void StartStep() override {
    _film->SetInitPosition();
    _film->SetActiveDrag(true);
    // Home, dragging and callbacks are ready before the base starts the step.
    SubcribeFilmEvent();
    StepBase::StartStep();
  }

  void SubcribeFilmEvent() { ClickIntoPlace(*_film, {this, &AttachFlimIntoCamera::Load}); }

 private:
  // One callback leads to the next: the film clicks, turns to -90 in its slot, the cap slides
  // shut, and then the step ends.
  void Load() { SlideIntoSlot(*_film, -90, {this, &AttachFlimIntoCamera::ShutDoor}); }
  void ShutDoor() {
    // Only the height of the target is used; the cap keeps its x and z.
    MoveY(*_tfCapSlide, _tfTargetSlide->Position().y, 0.2f).OnComplete({this, &Step::EndStep});
  }

  Ref<DragFilm> _film;
  Ref<SceneObject> _tfCapSlide;
  Ref<SceneObject> _tfTargetSlide;

  BOOST_DESCRIBE_CLASS(AttachFlimIntoCamera, (StepBase), (), (), (_film, _tfCapSlide, _tfTargetSlide))
};
CONTENT_TYPE(AttachFlimIntoCamera);

class TakePicture : public StepBase {
 public:
  void StartStep() override {
    StepBase::StartStep();
    Run(Shoot());
  }

 private:
  // The flash comes after 0.5 + 2 = 2.5 seconds, is held for 1 and fades in 0.5, so the step lasts
  // 4 seconds.
  Task Shoot() {
    co_await Fade(*_hideLayer, 0, 0.5f);
    co_await Seconds(2);
    AudioManager::Instance().PlaySound(ESound::FixingCamera_take_photo);
    // Set at once instead of faded in, so that the light comes with the sound.
    _flash->SetAlpha(1);
    co_await Seconds(1);
    co_await Fade(*_flash, 0, 0.5f);
    EndStep();
  }

  Ref<Visual> _hideLayer;
  Ref<Visual> _flash;

  BOOST_DESCRIBE_CLASS(TakePicture, (StepBase), (), (), (_hideLayer, _flash))
};
CONTENT_TYPE(TakePicture);

class ShowPicture : public StepBase {
 public:
  void StartStep() override {
    StepBase::StartStep();
    Run(SlideOut());
  }

 private:
  // The picture takes 2 seconds to reach the target's height and is left to be seen for 1 more.
  Task SlideOut() {
    co_await MoveY(*_tfPicture, _tfTargetSlide->Position().y, 2);
    co_await Seconds(1);
    EndStep();
  }

  Ref<SceneObject> _tfPicture;
  Ref<SceneObject> _tfTargetSlide;

  BOOST_DESCRIBE_CLASS(ShowPicture, (StepBase), (), (), (_tfPicture, _tfTargetSlide))
};
CONTENT_TYPE(ShowPicture);

}  // namespace Tovari::FixingCameraLevel
