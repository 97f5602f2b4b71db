// The level's root, and the camera's way into pieces.
#include "game/framework/AudioManager.h"
#include "game/kits/ingredients/DishLevel.h"
#include "game/kits/phase/AnimationEvent.h"
#include "game/kits/phase/AnimationPlayers.h"
#include "game/kits/phase/DragAndDropByEventTrigger.h"
#include "game/kits/phase/DragObjectHelper.h"
#include "game/kits/phase/StepBase.h"

namespace Tovari::FixingCameraLevel {

class FixingCameraStepController : public ::Cooking::QoxCommon::DishLevel {
 public:
  // Stops a fixed list of sounds, so a sound that is new to the level has to be added here to be
  // silenced with the rest.
  void StopAllSoundInLevel() override {
    using enum ESound;
    for (ESound sound : {FixingCamera_circuit_board_repair, FixingCamera_clean,
                         FixingCamera_remove_and_install, FixingCamera_take_photo, FixingCamera_unscrew})
      AudioManager::Instance().StopSound(sound);
  }

  BOOST_DESCRIBE_CLASS(FixingCameraStepController, (DishLevel), (), (), ())
};
CONTENT_TYPE(FixingCameraStepController);

class Screwdriver : public DragAndDropByEventTrigger {
  BOOST_DESCRIBE_CLASS(Screwdriver, (DragAndDropByEventTrigger), (), (), ())
};
CONTENT_TYPE(Screwdriver);

// What the player holds to turn a screw: one area for all of them, at home in the origin.
class RemoveScrewObject : public DragAndDropByEventTrigger {
 public:
  // Looked up on the same object at each call and used without a test, so the component has to be
  // there.
  StopAndContinueAnimation& AnimationHandler() const { return *Object().Get<StopAndContinueAnimation>(); }

  BOOST_DESCRIBE_CLASS(RemoveScrewObject, (DragAndDropByEventTrigger), (), (), ())
};
CONTENT_TYPE(RemoveScrewObject);

// What RemoveScrew needs to know about one screw: its clip, the event at the clip's end, where the
// screwdriver goes and at what angle. The accessors hand out references, so the fields must be set
// before they are called.
class ScrewInfor : public Component {
 public:
  ClipPlayer& Animation() const { return *_animation; }
  QoxCommon::AnimationEvent& AnimationEvent() const { return *_animationEvent; }
  SceneObject& TfMoveTo() const { return *_tfMoveTo; }
  ::Collider& Collider() const { return *_collider; }
  float AngleRotate() const { return _angleRotate; }
  const std::string& RemoveAnimationName() const { return _removeAnimationName; }

 private:
  Ref<ClipPlayer> _animation = ".";
  Ref<QoxCommon::AnimationEvent> _animationEvent = ".";
  Ref<SceneObject> _tfMoveTo = ".";
  Ref<::Collider> _collider = ".";
  float _angleRotate = 0;  // of the screwdriver, at this screw
  std::string _removeAnimationName;

  BOOST_DESCRIBE_CLASS(ScrewInfor, (Component), (), (),
                       (_animation, _animationEvent, _tfMoveTo, _collider, _angleRotate,
                        _removeAnimationName))
};
CONTENT_TYPE(ScrewInfor);

// The screwdriver is brought to a screw, whose clip then runs for as long as the handle is held.
class RemoveScrew : public StepBase {
 public:
  void InitStep() override {
    StepBase::InitStep();
    _screwdriver->SetActiveDrag(false);
    _removeScrewObject->SetActiveDrag(false);
    _screwdriver->Object().SetActive(false);
    _removeScrewObject->Object().SetActive(false);
  }

  void StartStep() override {
    SubcribeScrewdriverEvent();
    SubcribeRemoveScrewObjectEvent();
    // The end of a screw's clip is what moves the step on, so each screw is listened to from the
    // start.
    for (const auto& screw : _screwInforList)
      screw->AnimationEvent().OnEndEvent.Add(this, &RemoveScrew::CheckEndAnimation);
    _screwdriver->SetActiveDrag(true);
    _screwdriver->SetInitPosition();
    StepBase::StartStep();
  }

  // Called at the start and again after each screw but the last, because MeetScrew removes all the
  // screwdriver's events.
  void SubcribeScrewdriverEvent() {
    _screwdriver->InitEvent();
    _screwdriver->SetCallbackWithAction({}, {}, {this, [this] { _screwdriver->ResetPosition(true); }});
    _screwdriver->SetCallbackDone({this, [this] { Run(MeetScrew()); }});
  }

  void SubcribeRemoveScrewObjectEvent() {
    _removeScrewObject->InitEvent();
    // A press turns the screw and a release rests it. Unlike the screwdriver's, these callbacks
    // are set once and kept until Finish.
    _removeScrewObject->SetCallbackWithAction({this, &RemoveScrew::TurnScrew}, {},
                                              {this, &RemoveScrew::Rest});
  }

  // Runs when a screw's clip has ended. With two screws, the first leaves one in the list and the
  // screwdriver goes home for it; the second leaves none, so the screwdriver fades away and the
  // step ends.
  void CheckEndAnimation() {
    AudioManager::Instance().StopSound(ESound::FixingCamera_unscrew);
    _removeScrewObject->Object().SetActive(false);
    // It has followed the finger, and is hidden before a release could send it home.
    _removeScrewObject->SetPosition(_removeScrewObject->InitResetPosition());
    _currentScrew->Object().SetActive(false);
    // The erase looks for the current screw by value, so the reference is cleared only after it.
    std::erase(_screwInforList, _currentScrew);
    _currentScrew = {};
    _screwdriver->Object().SetActive(true);
    if (_screwInforList.empty())
      return DragObjectHelper::FadeAway(*_screwdriver, 0.5f, {this, &Step::EndStep});

    // Back from the angle of the last screw to the one it is carried at.
    Turn(*_screwdriver, 24, 0.2f).Local();
    // The events return only when the screwdriver is home, so it cannot meet another screw on the
    // way. The pause is reset by then too, ready for the next clip.
    _screwdriver->ResetPosition(true, {this, [this] {
                                         _removeScrewObject->AnimationHandler().ResetPause();
                                         SubcribeScrewdriverEvent();
                                       }});
  }

 protected:
  void Finish() override {
    _removeScrewObject->RemoveAllEvent();
    // When the step ends by itself the list is empty; this loop is for a finish that comes while
    // screws are still in.
    for (const auto& screw : _screwInforList)
      screw->AnimationEvent().OnEndEvent.Remove(this, &RemoveScrew::CheckEndAnimation);
    StepBase::Finish();
  }

 private:
  // Trades the screwdriver for the handle. It is the done callback of the screwdriver, so there is
  // a result to take, and the object touched must carry a ScrewInfor.
  Task MeetScrew() {
    _currentScrew = _screwdriver->Results().front()->Object().Get<ScrewInfor>();
    // This screw must not be met a second time.
    _currentScrew->Collider().SetEnabled(false);
    // Without this a release during the glide would send the screwdriver home.
    _screwdriver->RemoveAllEvent();
    Turn(*_screwdriver, _currentScrew->AngleRotate(), 0.2f).Local();
    // The turn above takes the same 0.2 seconds, so both are over when the screwdriver is hidden.
    co_await Move(*_screwdriver, _currentScrew->TfMoveTo().Position(), 0.2f);
    _screwdriver->Object().SetActive(false);
    StopAndContinueAnimation& handler = _removeScrewObject->AnimationHandler();
    // The handler is given its clip before it is told to stop at the first frame, where the clip
    // waits for a press.
    handler.SetData(_currentScrew->Animation(), _currentScrew->RemoveAnimationName());
    _removeScrewObject->SetActiveDrag(true);
    _removeScrewObject->Object().SetActive(true);
    handler.StopAnimationAtFirstFrame();
  }

  void TurnScrew() {
    AudioManager::Instance().PlaySound(ESound::FixingCamera_unscrew);
    _removeScrewObject->AnimationHandler().PlayAnimation();
  }

  void Rest() {
    AudioManager::Instance().StopSound(ESound::FixingCamera_unscrew);
    // Paused and not stopped, so the next press goes on from the same point of the clip.
    _removeScrewObject->AnimationHandler().PauseAnimation();
    // The handle has moved with the finger and goes straight back, so that it lies in place for
    // the next press.
    _removeScrewObject->ResetPosition(0.f);
  }

  Ref<Screwdriver> _screwdriver;
  Ref<RemoveScrewObject> _removeScrewObject;
  std::vector<Ref<ScrewInfor>> _screwInforList;  // those that are still in
  Ref<ScrewInfor> _currentScrew;

  BOOST_DESCRIBE_CLASS(RemoveScrew, (StepBase), (), (),
                       (_screwdriver, _removeScrewObject, _screwInforList, _currentScrew))
};
CONTENT_TYPE(RemoveScrew);

// This part and the three types after it add nothing to their base. They are dragged by collider,
// where the screwdriver and the handle go by event trigger.
class BatteryRemove : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(BatteryRemove, (DragAndDropByCollider), (), (), ())
};
CONTENT_TYPE(BatteryRemove);

class ECRemove : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(ECRemove, (DragAndDropByCollider), (), (), ())
};
CONTENT_TYPE(ECRemove);

class FrontCameraRemove : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(FrontCameraRemove, (DragAndDropByCollider), (), (), ())
};
CONTENT_TYPE(FrontCameraRemove);

class LensRemove : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(LensRemove, (DragAndDropByCollider), (), (), ())
};
CONTENT_TYPE(LensRemove);

// Only the first part of the list can be taken, and the next once that has faded.
class RemoveObjectInside : public StepBase {
 public:
  void InitStep() override {
    StepBase::InitStep();
    for (const auto& part : _removeObjectList) part->SetActiveDrag(false);
  }

  void StartStep() override {
    // Each part's home is noted now, although most of them have to wait for their turn.
    for (const auto& part : _removeObjectList) part->SetInitPosition();
    SubcribeRemoveObjectEvent();
    OfferFirst();
    StepBase::StartStep();
  }

  void SubcribeRemoveObjectEvent() {
    for (const auto& part : _removeObjectList) {
      // The lambdas hold their own copy of the reference. The loop variable names a slot in the
      // list, and that slot gets another part as soon as one is erased: take A from A, B, C, and B
      // is first.
      part->SetCallbackWithAction({}, {}, {this, [part] { part->ResetPosition(true); }});
      part->SetCallbackDone({this, [this, part] { TakeOut(part); }});
    }
  }

 private:
  void OfferFirst() {
    // Also called after the last part has faded, when the list is empty and there is nothing to
    // offer.
    if (!_removeObjectList.empty()) _removeObjectList.front()->SetActiveDrag(true);
  }

  // `part` is taken by value, because both the callbacks and the list let go of their copies in
  // here.
  void TakeOut(Ref<DraggableObject> part) {
    AudioManager::Instance().PlaySound(ESound::FixingCamera_remove_and_install);
    part->RemoveAllEvent();
    // OfferFirst comes at the end of the fade, when the erase below is long done, so it finds the
    // next part in front.
    DragObjectHelper::FadeAway(*part, 0.5f, {this, &RemoveObjectInside::OfferFirst});
    std::erase(_removeObjectList, part);
    // Waits as long as the fade, so that the last part is gone from view when the step ends.
    if (_removeObjectList.empty()) After(0.5f, [this] { EndStep(); });
  }

  std::vector<Ref<DraggableObject>> _removeObjectList;

  BOOST_DESCRIBE_CLASS(RemoveObjectInside, (StepBase), (), (), (_removeObjectList))
};
CONTENT_TYPE(RemoveObjectInside);

}  // namespace Tovari::FixingCameraLevel
