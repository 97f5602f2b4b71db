/*
 * Runs the steps of a hair washing level, from taking off the old bow to putting on a new one. The
 * steps share one pattern: a tool is given callbacks, the callbacks note or show the work, and the
 * tool is retired before its step ends. The bow steps end from their done callback, while the mini
 * steps for tweezers, shampoo and dryer wait until the tool is let go. The scratching phases
 * instead hook themselves onto mini steps handed to them, and act on the tool at index 0.
 */
#include "engine/motion/Clip.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/PerFrame.h"
#include "game/kits/phase/DragObjectHelper.h"
#include "game/kits/phase/ScratchSteps.h"
#include "game/kits/phase/StepBasePhase2.h"
#include "game/levels/HairWashLevel/Tools.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/VibrationManager.h"

namespace Tovari::HeadWashingLevel {

namespace {

constexpr float kFadeSeconds = 0.5f;

void Sound(ESound sound) { AudioManager::Instance().PlaySound(sound); }

// Taking the handlers away matters as much as the lock: a release that comes later must not send
// the tool back or end the step twice.
void Retire(DraggableObject& tool) {
  tool.SetActiveDrag(false);
  tool.RemoveAllEvent();
}

// From now on it can be taken, and goes back to where it is now.
void Offer(DraggableObject& bow) {
  bow.SetActiveDrag(true);
  bow.SetInitPosition();
  bow.onEndDrag.Add(&bow, [&bow] { bow.ResetPosition(true); });
}

// A mini step ends only when its tool is let go.
void LetGo(DraggableObject& tool, bool isDone, Step& step) {
  if (!isDone) return tool.ResetPosition(true);
  Retire(tool);
  DragObjectHelper::FadeAway(tool, kFadeSeconds);
  step.EndStep();
}

// The cast is on a pointer, so a mini step of another kind gives null and is simply passed over by
// the callers.
bool Scratches(const MiniStepBase& step) { return dynamic_cast<const ScratchStepPhase2*>(&step) != nullptr; }

}  // namespace

class RemoveBow : public StepBase {
 public:
  void InitStep() override {
    StepBase::InitStep();
    _bow->SetActiveDrag(false);
  }

  void StartStep() override {
    Offer(*_bow);
    _bow->onBeginDrag.Add(this, [] { Sound(ESound::HeadWashing_Remove_2); });
    // The callbacks are in place before the base starts the step.
    _bow->SetCallbackDone({this, &RemoveBow::PutDown});
    StepBase::StartStep();
  }

 private:
  void PutDown() {
    // Must come first, or the handler from Offer() would pull the bow back to its old place on
    // release.
    Retire(*_bow);
    _bow->Object().SetParent(&*_tfParent);
    _bow->BackToOriginScale();
    // Heads for the first of the bow's results, so there must be one when this is called. The step
    // ends only when the bow has arrived, 0.2 seconds later.
    Move(*_bow, _bow->Results().front()->Position(), 0.2f).OnComplete({this, [this] {
                                                                         Sound(ESound::HeadWashing_Remove);
                                                                         EndStep();
                                                                       }});
  }

  Ref<Bow> _bow;
  Ref<SceneObject> _tfParent;

  BOOST_DESCRIBE_CLASS(RemoveBow, (StepBase), (), (), (_bow, _tfParent))
};
CONTENT_TYPE(RemoveBow);

class WearNewBow : public StepBase {
 public:
  void InitStep() override {
    StepBase::InitStep();
    _hairPin->SetActiveDrag(false);
  }

  void StartStep() override {
    HeartHandler::Instance().ShowHeart(false);
    Offer(*_hairPin);
    _hairPin->SetCallbackDone({this, &WearNewBow::Attach});
    StepBase::StartStep();
  }

 private:
  // The dragged pin is hidden and the one on the head shown in its place, so no move is needed and
  // the step ends at once.
  void Attach() {
    Sound(ESound::HeadWashing_Attach);
    Retire(*_hairPin);
    _hairPin->Object().SetActive(false);
    _goHairPinInHead->SetActive(true);
    EndStep();
  }

  Ref<HairPin> _hairPin;
  Ref<SceneObject> _goHairPinInHead;

  BOOST_DESCRIBE_CLASS(WearNewBow, (StepBase), (), (), (_hairPin, _goHairPinInHead))
};
CONTENT_TYPE(WearNewBow);

class RemoveDirty : public StepBasePhase2 {
 public:
  // Its tool goes when that mini step ends.
  void SubcribeScratchStep(MiniStepBase& step) {
    if (!Scratches(step)) return;
    // The handler holds the mini step by reference, so the step must still be there when its end
    // is raised.
    step.OnEndStep.Add(this, [&step] {
      Retire(step.GetDraggableObject(0));
      DragObjectHelper::FadeAway(step.GetDraggableObject(0), kFadeSeconds);
    });
  }

  // From its first stroke on the comb is full of hair.
  void HandleComb(MiniStepBase& step) {
    if (!Scratches(step)) return;
    // The static cast relies on the check above. The tool is looked at only when a stroke comes,
    // and one that is not a comb is left as it is.
    static_cast<ScratchStepPhase2&>(step).OnScratching.Add(this, [&step](bool isScratching) {
      auto* comb = dynamic_cast<Comb*>(&step.GetDraggableObject(0));
      if (!isScratching || !comb) return;
      comb->GoBrushHair().SetActive(true);
      comb->GoNormal().SetActive(false);
    });
  }

  BOOST_DESCRIBE_CLASS(RemoveDirty, (StepBasePhase2), (SubcribeScratchStep, HandleComb), (), ())
};
CONTENT_TYPE(RemoveDirty);

class CleanHair : public StepBasePhase2 {
 public:
  // Its tool is locked when that mini step ends.
  void SubcribeScratchStep(MiniStepBase& step) {
    // The tool is only locked here and stays in sight. Its fading is a call of its own,
    // ObjectFadeAway().
    if (Scratches(step)) step.OnEndStep.Add(this, [&step] { Retire(step.GetDraggableObject(0)); });
  }
  void ObjectFadeAway(DraggableObject& draggable) { DragObjectHelper::FadeAway(draggable, kFadeSeconds); }

  BOOST_DESCRIBE_CLASS(CleanHair, (StepBasePhase2), (SubcribeScratchStep, ObjectFadeAway), (), ())
};
CONTENT_TYPE(CleanHair);

class CleanHair2 : public StepBasePhase2 {
  BOOST_DESCRIBE_CLASS(CleanHair2, (StepBasePhase2), (), (), ())
};
CONTENT_TYPE(CleanHair2);

class RemoveDirtyInHair : public MiniStepBase {
 public:
  void SubcribeEventDrag() override {
    // Reads isInteractionDone at the moment of release. Only the done callback sets it, so
    // tweezers let go earlier return to their place.
    _tweezers->onEndDrag.Add(this, [this] { LetGo(*_tweezers, isInteractionDone, *this); });
    _tweezers->SetInteract({this, &RemoveDirtyInHair::PickUp}, {&*_tweezers, &Tweezers::RemoveCurrentDirty});
    _tweezers->SetCallbackDone({this, [this] { isInteractionDone = true; }});
  }

 private:
  void PickUp() {
    Sound(ESound::HeadWashing_Tweezers);
    SceneObject& piece = _tweezers->Results().front()->Object();
    // The parent comes first: the zero position is then the holder's own, and the piece sits right
    // in the tweezers.
    piece.SetParent(&_tweezers->TfHolder());
    piece.SetLocalPosition({});
  }

  Ref<Tweezers> _tweezers;

  BOOST_DESCRIBE_CLASS(RemoveDirtyInHair, (MiniStepBase), (), (), (_tweezers))
};
CONTENT_TYPE(RemoveDirtyInHair);

class RemoveGrayHair : public RemoveDirtyInHair {
  BOOST_DESCRIBE_CLASS(RemoveGrayHair, (RemoveDirtyInHair), (), (), ())
};
CONTENT_TYPE(RemoveGrayHair);

class UseShampoo : public MiniStepBase {
 public:
  void SubcribeEventDrag() override {
    _shampoo->onEndDrag.Add(this, [this] { LetGo(*_shampoo, isInteractionDone, *this); });
    _shampoo->SetCallbackDone({this, &UseShampoo::Pump});
  }

 private:
  void Pump() {
    // The shampoo comes out once, even if the callback is repeated while the bottle is held.
    if (std::exchange(isInteractionDone, true)) return;
    Sound(ESound::HeadWashing_Soap_Drop);
    // Goes down 0.2 and back up, two passes of 0.2 seconds each.
    MoveY(*_tfPump, _tfPump->LocalPosition().y - 0.2f, 0.2f).Local().Loops(2, ELoop::BackAndForth);
    _sprShampoo->Object().SetActive(true);
  }

  Ref<Shampoo> _shampoo;
  Ref<Picture> _sprShampoo;
  Ref<SceneObject> _tfPump;

  BOOST_DESCRIBE_CLASS(UseShampoo, (MiniStepBase), (), (), (_shampoo, _sprShampoo, _tfPump))
};
CONTENT_TYPE(UseShampoo);

class DryHair : public MiniStepBase {
 public:
  void SubcribeEventDrag() override {
    // Vibration runs from the first callback until EndDrag() stops it. The middle callback is left
    // empty.
    _hairDryer->SetCallbackWithAction({this, [] { VibrationManager::Instance().VibrateLoop(100, 100); }}, {},
                                      {this, &DryHair::EndDrag});
    _hairDryer->SetCallbackDone({this, &DryHair::Blow});
    _hairDryer->SetCallbackNotDry({this, &DryHair::Miss});
  }

 private:
  bool IsDry() const { return _currentProgress >= _maxProgress; }

  // Adds to the progress on each call while the hair is being blown. With the default values, 2 at
  // 0.01 a frame, that is 200 frames' worth. The looped clip is started only on the first call, or
  // it would begin anew each time.
  void Blow() {
    if (!IsDry()) {
      _currentProgress += PerFrame(_inscreaseProgressAmount);
      if (!std::exchange(_isHairMoving, true)) _hairAnimation->PlayLooped("move");
    } else {
      Fluff();
    }
  }

  // The dryer may be let go in the very frame before the hair would have changed.
  void Fluff() {
    if (!std::exchange(isInteractionDone, true)) _hairAnimation->Play("change_move");
  }

  // Clearing the flag lets the next Blow() start the looped clip again. Once the hair has changed,
  // "idle" must not replace that clip.
  void Miss() {
    _isHairMoving = false;
    if (!isInteractionDone) _hairAnimation->Play("idle");
  }

  // The progress is kept when the dryer is let go too early, so the next try goes on from there.
  // LetGo() is given IsDry(), after Fluff() has had its chance to play the change.
  void EndDrag() {
    _isHairMoving = false;
    VibrationManager::Instance().StopVibrate();
    if (IsDry()) {
      Fluff();
    } else {
      _hairAnimation->Play("idle");
    }
    LetGo(*_hairDryer, IsDry(), *this);
  }

  Ref<HairDryer> _hairDryer;
  float _maxProgress = 2;
  float _inscreaseProgressAmount = 0.01f;  // a frame
  Ref<ClipPlayer> _hairAnimation;
  float _currentProgress = 0;
  bool _isHairMoving = false;

  BOOST_DESCRIBE_CLASS(DryHair, (MiniStepBase), (), (),
                       (_hairDryer, _maxProgress, _inscreaseProgressAmount, _hairAnimation, _currentProgress))
};
CONTENT_TYPE(DryHair);

}  // namespace Tovari::HeadWashingLevel
