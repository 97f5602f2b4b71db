// The cake is built and decorated.
#include "game/levels/ChristmasCakeLevel/CakeClipStep.h"
#include "game/levels/ChristmasCakeLevel/Props.h"
#include "game/shell/level/HeartHandler.h"

namespace ChristmasCakeLevel {

namespace {

// At its target the thing is gone, and `onLanded` hears what it has touched. Let go elsewhere, it goes back.
void Deliver(Step& step, DraggableObject& thing, std::function<void(Collider&)> onLanded,
             Callback<> onBack = {}) {
  // The collider is read from the results before the drag is switched off, and onLanded runs last,
  // so a callback that ends the step finds the thing already hidden. The lambda outlives this
  // call: onLanded is copied into it, but the thing is held by reference and must stay alive.
  auto land = [&thing, onLanded] {
    Ref<Collider> place = thing.Results().at(0);
    thing.SetActiveDrag(false);
    thing.RemoveAllEvent();
    thing.Object().SetActive(false);
    onLanded(*place);
  };
  // PutCake and DeliverBerry set their own callbacks before this call and rely on them staying in
  // force beside these. RemoveAllEvent in land takes off the return as well, so a landed thing
  // isn't sent back.
  thing.SetCallbackWithAction({}, {}, {&step, [&thing, onBack] { thing.ResetPosition(true, onBack); }});
  thing.SetCallbackDone({&step, land});
}

// A berry that is let go on the cake, but beside the places, finds the nearest free one.
void DeliverBerry(Step& step, DraggableObject& berry, std::function<void(Collider&)> onLanded) {
  // This is registered ahead of the release callback in Deliver, so the wide check gets its chance
  // before the berry is sent home. If the check finds a place, the berry lands as if it had been
  // dropped right on it.
  berry.SetCallbackWithAction({}, {}, {&step, [&berry] {
                                         constexpr float kReach = 8;  // tips
                                         SceneObject& tip = berry.DetectCollider2D()->Object();
                                         // The enlarged tip lasts for one check only. It goes back
                                         // to 1 and not to a remembered scale, so the tip has to
                                         // have scale 1 in the content.
                                         tip.SetScale(kReach);
                                         berry.CheckCollider();
                                         tip.SetScale(1);
                                       }});
  Deliver(step, berry, std::move(onLanded));
}

// The place shows its berry, and takes no other.
void Occupy(Collider& place) {
  // With its collider off, the place can't be found by the widened tip either. The Picture must
  // sit on the same object as the collider.
  place.SetEnabled(false);
  place.Object().Get<Picture>()->SetAlpha(1);
}

}  // namespace

// The drag lies unseen over its piece on the plate, and shows its own while it is held.
class PutCake : public CakeClipStep {
 public:
  void StartStep() override {
    _cake->SetActiveDrag(true);
    CakeClipStep::StartStep();
  }

  // After a landing nothing calls ShowHeld(false), so the piece stays gone from the plate while
  // the clip shows it on the cake. After a miss it is handed to ResetPosition as the callback, so
  // the plate gets its piece back once the drag is home.
  void SubcribeEventDrag() override {
    PlayOnCue(ESound::ChristmasCake_Attach_3);
    _cake->SetCallbackWithAction({this, [this] { ShowHeld(true); }}, {}, {});
    Deliver(*this, *_cake, [this](Collider&) { PlayClip(_animationName); },
            {this, [this] { ShowHeld(false); }});
  }

 private:
  // The piece on the plate and the model in the hand are switched together, so exactly one of them
  // shows.
  void ShowHeld(bool isHeld) {
    _cakePlate->SetActiveSprite(!isHeld, _cakeIndex);
    _cake->GetModel().SetActive(isHeld);
  }

  Ref<CakePlate> _cakePlate;
  Ref<Cake> _cake;
  std::string _animationName;
  // Counts from 0 in the plate's list of pictures, and must lie within it.
  int _cakeIndex = 0;

  BOOST_DESCRIBE_CLASS(PutCake, (CakeClipStep), (), (), (_cakePlate, _cake, _animationName, _cakeIndex))
};
CONTENT_TYPE(PutCake);

// The spoon comes back from its clip, and returns to the jar.
class PutJam : public CakeClipStep {
 public:
  // The end of the clip doesn't end this step. It calls Return, and EndStep follows only when the
  // spoon is back at the jar.
  void SubcribeEventDrag() override {
    PlayOnCue(ESound::ChristmasCake_Put_in_Jam);
    Relay().OnEndEvent.Add(this, &PutJam::Return);
    auto letGo = [this] {
      // Spread sets isInteractionDone, after which a release no longer pulls the spoon home
      // against its move to the cake.
      if (!isInteractionDone) _jam->ResetPosition(true);
    };
    _jam->SetCallbackWithAction({}, {}, {this, letGo});
    _jam->SetCallbackDone({this, &PutJam::Spread});
  }

 private:
  // The spoon slides to where the clip's own spoon starts, then hides as the clip takes over, so
  // the change isn't seen. Its scale is restored before it is hidden, ready for Return to show it
  // again.
  void Spread() {
    _jam->ForceStopDrag();
    _jam->SetActiveDrag(false);
    isInteractionDone = true;
    auto takeOver = [this] {
      _jam->BackToOriginScale();
      _jam->Object().SetActive(false);
      _goJam->SetActive(false);
      _animation->Play(_animationName);
    };
    Move(*_jam, _tfSpoonJam->Position(), 0.2f).OnComplete({this, takeOver});
  }

  // The spoon reappears where Spread left it, at _tfSpoonJam, and travels home from there. It must
  // be active again before it is moved.
  void Return() {
    _jam->Object().SetActive(true);
    auto end = [this] {
      _goJam->SetActive(true);
      EndStep();
    };
    _jam->ResetPosition(false, {this, end});
  }

  Ref<Jam> _jam;
  std::string _animationName;
  Ref<SceneObject> _tfSpoonJam;
  Ref<SceneObject> _goJam;

  BOOST_DESCRIBE_CLASS(PutJam, (CakeClipStep), (), (), (_jam, _animationName, _tfSpoonJam, _goJam))
};
CONTENT_TYPE(PutJam);

// Any berry to any free place along the glass.
class PutStrawberry : public MiniStepBase {
 public:
  void SubcribeEventDrag() override {
    for (const auto& berry : draggableObjects)
      DeliverBerry(*this, *berry, [this](Collider& place) { Land(place); });
  }

 private:
  void Land(Collider& place) {
    PlayIfAny(ESound::ChristmasCake_Put_In);
    Occupy(place);
    // With five berries, the fifth landing makes the count 5 and ends the step. Occupy closes a
    // place after one berry, so there must be at least as many places as berries.
    if (++_currentStrawberryInCup == std::ssize(draggableObjects)) EndStep();
  }

  int _currentStrawberryInCup = 0;

  BOOST_DESCRIBE_CLASS(PutStrawberry, (MiniStepBase), (), (), (_currentStrawberryInCup))
};
CONTENT_TYPE(PutStrawberry);

// It ends while the last berry still slides into its place.
class PutStrawberryToCake : public MiniStepBase {
 public:
  void SubcribeEventDrag() override {
    for (const auto& berry : draggableObjects)
      DeliverBerry(*this, *berry, [this](Collider& slot) { SlideIn(slot); });
  }

 private:
  // What slides is the slot itself, with its picture; the carried berry is already hidden. The
  // slot's position has to be read before it is moved to the starting point, or the way back is
  // lost. Occupy comes before the move, so the sliding slot can't catch another berry.
  void SlideIn(Collider& slot) {
    Vec3 place = slot.Position();
    slot.SetPosition(slot.Object().Get<StrawberryHandler>()->TfMoveFrom().Position());
    PlayIfAny(ESound::ChristmasCake_Attach_3);
    Occupy(slot);
    Move(slot, place, 0.5f);
    if (++_currentStrawberryPlaced == std::ssize(draggableObjects)) EndStep();
  }

  int _currentStrawberryPlaced = 0;

  BOOST_DESCRIBE_CLASS(PutStrawberryToCake, (MiniStepBase), (), (), (_currentStrawberryPlaced))
};
CONTENT_TYPE(PutStrawberryToCake);

class PutCone : public CakeClipStep {
 public:
  void SubcribeEventDrag() override { Expect(*_cone, _tfCone, "PutCone", kSilent); }

 protected:
  // Expect is given kSilent, so the sound is added here, where the clip starts, and not on a cue
  // from the relay.
  void PlayClip(const std::string& clip) override {
    PlayIfAny(ESound::ChristmasCake_Attach_2);
    CakeClipStep::PlayClip(clip);
  }

 private:
  Ref<Cone> _cone;
  Ref<SceneObject> _tfCone;

  BOOST_DESCRIBE_CLASS(PutCone, (CakeClipStep), (), (), (_cone, _tfCone))
};
CONTENT_TYPE(PutCone);

class PutChopstick : public MiniStepBase {
 public:
  void SubcribeEventDrag() override {
    // The standing chopstick is shown and the carried one hidden in the same call, so no frame
    // lacks a chopstick.
    auto stickIn = [this] {
      _tfChopstick->SetActive(true);
      _chopstick->Object().SetActive(false);
      EndStep();
    };
    // Bring is passed kSilent, so the landing sound comes from this callback.
    _chopstick->SetCallbackDone({this, [] { PlayIfAny(ESound::ChristmasCake_Put_In); }});
    ::Cooking::QoxCommon::Bring(*this, *_chopstick, _tfChopstick, {this, stickIn}, kSilent);
  }

 private:
  Ref<Chopstick> _chopstick;
  Ref<SceneObject> _tfChopstick;  // the one that stands in the cake

  BOOST_DESCRIBE_CLASS(PutChopstick, (MiniStepBase), (), (), (_chopstick, _tfChopstick))
};
CONTENT_TYPE(PutChopstick);

// In any order, and without hearts.
class PlacingDecorations : public StepBase {
 public:
  // The decorations stay locked until StartStep, so they can't be moved during earlier steps.
  void InitStep() override {
    StepBase::InitStep();
    for (const auto& decoration : _decorationList) decoration->SetActiveDrag(false);
  }

  void StartStep() override {
    HeartHandler::Instance().ShowHeart(false);
    for (const auto& decoration : _decorationList) {
      decoration->SetActiveDrag(true);
      decoration->SetInitPosition();
      Deliver(*this, *decoration, [this](Collider& slot) { Attach(slot); });
    }
    StepBase::StartStep();
  }

 private:
  // Unlike Occupy, this leaves the slot's collider on. A second decoration dropped on the same
  // slot pops it again and still counts, so the step ends after as many landings as there are
  // decorations.
  void Attach(Collider& slot) {
    PlayIfAny(ESound::ChristmasCake_Attach);
    slot.Object().Get<DecorationInCake>()->PopingEffect();
    if (++_currnetDecorationIndex == std::ssize(_decorationList)) EndStep();
  }

  std::vector<Ref<Decoration>> _decorationList;
  int _currnetDecorationIndex = 0;

  BOOST_DESCRIBE_CLASS(PlacingDecorations, (StepBase), (), (), (_decorationList, _currnetDecorationIndex))
};
CONTENT_TYPE(PlacingDecorations);

}  // namespace ChristmasCakeLevel
