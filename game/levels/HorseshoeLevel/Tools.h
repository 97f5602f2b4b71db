/*
 * Declares the tools of the horseshoe level and the state they keep from one touch to the next.
 * Those built on PausedTool hand their OnPause to a grip, so that whatever a drag started ends at
 * rest as well as on release. Razor and Pliers also listen to dots, whose triggers move their work
 * along. Fields and events are named again in the BOOST_DESCRIBE_CLASS lines, so a listed member
 * that is renamed must be renamed there too.
 */
#pragma once
#include "engine/draw/Effect.h"
#include "engine/motion/Tween.h"
#include "engine/scratch/ScratchCard.h"
#include "game/kits/common/GlideHome.h"
#include "game/kits/common/Grip.h"
#include "game/kits/rubbing/DotObject.h"
#include "game/kits/rubbing/PlaySoundStep.h"

namespace QuilMar::HorseShoe {

// Every tool comes in from the right, as far as this in its holder.
constexpr float kToolX = 2;

// A part of a tool that comes to rest with a pause.
class PausedTool : public EffectTool {
 public:
  void OnEnabled() override { _grip.LetGoAtRest(this, &PausedTool::OnPause); }
  // An override has to call this one, as SprayNozzle and Sprayer do, or the grip is not told that
  // the tool is gone.
  void OnDisabled() override { _grip.StayAtRest(); }

 protected:
  // Tools also call this from their own release or end code, so it must bear running twice, or
  // with nothing to stop.
  virtual void OnPause() = 0;

  Grip _grip;

  BOOST_DESCRIBE_CLASS(PausedTool, (EffectTool), (), (), ())
};

// The drag of a tool that works on a card. It serves one step.
class DragObject : public PausedTool {
 public:
  Event<> OnStartStep;
  Event<> OnDoingStep;
  Event<> OnEndStep;

  void SetCallback(Callback<> onStartStep, Callback<> onDoingStep, Callback<> onEndStep);
  // This mutes the three events for good, as nothing sets the flag again. The handlers themselves
  // stay attached.
  void RemoveAllEvent() { _hasEvents = false; }
  void EndStep();
  void ResetPosition() { GlideHome::ToLocal(*this, _initPosition); }
  // Leave to drag is off by default, so until it is given here a drag moves nothing and the card
  // gets no input.
  void SetCanDrag(bool canDrag) { _isDragging = canDrag; }
  // The argument works the other way round from SetCanDrag: true blocks the drag and false frees
  // it.
  void SetCanDragStep(bool isBlocked) { _isDraggingStep = isBlocked; }
  void SetEndStep() { _isEndStep = true; }
  void OnPlaySound();
  void OnStopSound();

  void OnColliderDown() override;
  void OnColliderDrag() override;
  void OnColliderUp() override;

 protected:
  // The point the tool follows in a drag. A subclass can override it to lead the tool somewhere
  // other than right under the pointer.
  virtual Vec3 GetMouseWorldPos() const { return Pointer::WorldPosition(); }

 private:
  void OnPause() override;

  Ref<ScratchCard> _scratchCard;
  Ref<Picture> _sprite = ".";
  Ref<Collider> _polygonCollider = ".";
  // These three choose the loop of the drag, and the first one set wins: with 2 and 3 both true,
  // the sound of step 2 plays. With none set the drag is silent.
  bool _isPlaySound156 = false;
  bool _isPlaySound2 = false;
  bool _isPlaySound3 = false;
  Vec3 _initPosition;
  bool _isEndStep = false;
  bool _isDragging = false;      // it may be dragged
  bool _isDraggingStep = false;  // it is blocked
  // True while the loop is running, so that repeated drag calls do not start it again.
  bool _isPlaySound = false;
  bool _hasEvents = true;

  BOOST_DESCRIBE_CLASS(DragObject, (PausedTool),
                       (OnStartStep, OnDoingStep, OnEndStep, SetCanDrag, SetCanDragStep, SetEndStep), (),
                       (_scratchCard, _sprite, _polygonCollider, _isPlaySound156, _isPlaySound2,
                        _isPlaySound3, _initPosition, _isDragging, _isEndStep))
};

// The jet of the nozzle, which grows in three frames.
class AnimationSteam : public Component {
 public:
  void OnStartAnimation();
  void StopAnimation();
  // Keeps the jet hidden until the first press.
  void OnFirstFrame() override { StopAnimation(); }

 private:
  Task Grow();

  // Grow reads the first three entries with at(), which throws if the list is shorter.
  std::vector<Image> _listSprite;
  Ref<Picture> _spraySprite;
  Running _animation;

  BOOST_DESCRIBE_CLASS(AnimationSteam, (Component), (), (), (_listSprite, _spraySprite))
};

// The nozzle, and the grinder too.
class SprayNozzle : public PausedTool {
 public:
  void PlayFxGrinder();
  void StopFxGrinder();
  // The general effect calls reach the grinder only. Water and steam follow the press and the
  // release instead.
  void PlayFx() override { PlayFxGrinder(); }
  void StopFx() override { StopFxGrinder(); }

  void OnFirstFrame() override { _scratchCardInput->SetBrushOffset(_offsetSpray); }
  void OnDisabled() override;
  void OnColliderDown() override;
  void OnColliderUp() override;

 private:
  void OnPause() override;

  Ref<ScratchCard> _scratchCardInput;
  // The next three are optional and tested before each use, which lets one class serve as the
  // nozzle and as the grinder.
  Ref<Effect> _fxGrinder;
  Ref<Effect> _fxWater;
  Ref<AnimationSteam> _animationSteam;
  Vec3 _offsetSpray;
  bool _grinder = false;

  BOOST_DESCRIBE_CLASS(SprayNozzle, (PausedTool), (), (),
                       (_scratchCardInput, _fxGrinder, _fxWater, _animationSteam, _offsetSpray, _grinder))
};

class Sprayer : public PausedTool {
 public:
  // The two steps do opposite work with one can: step 5 erases on the card of the sore sole, and
  // step 6 restores the card of the frost.
  void SetUpStep5() { SetUp(*_scratchCard3, EScratch::Erase); }
  void SetUpStep6() { SetUp(*_scratchCard, EScratch::Restore); }

  void OnDisabled() override;
  void OnColliderDown() override;
  void OnColliderUp() override;

 private:
  void SetUp(ScratchCard& card, EScratch mode);
  void OnPause() override;

  Ref<ScratchCard> _scratchCardManager;
  Ref<ScratchCard> _scratchCard;   // the frost
  Ref<ScratchCard> _scratchCard3;  // the sore sole
  Ref<Effect> _fxWater;
  Vec3 _offsetSpray;

  BOOST_DESCRIBE_CLASS(Sprayer, (PausedTool), (), (),
                       (_scratchCardManager, _scratchCard, _scratchCard3, _fxWater, _offsetSpray))
};

// Leads the blade from one dot to the next: when the first dot reports the razor, it is hidden and
// the second is shown.
class Razor : public Component {
 public:
  void OnTriggerDot();
  void OnFirstFrame() override;

 private:
  Ref<ScratchCard> _scratchCardInput;
  Ref<DotObject> _dot1Object;
  Ref<DotObject> _dot2Object;
  Vec3 _offsetSpray;

  BOOST_DESCRIBE_CLASS(Razor, (Component), (), (),
                       (_scratchCardInput, _dot1Object, _dot2Object, _offsetSpray))
};

// Shavings fly while the blade is on the sole.
class RazorFx : public Component {
 public:
  void OnTriggerEnter(Collider& other) override;
  void OnTriggerExit(Collider&) override { _fxHook->Stop(); }
  // Ends the shavings when the blade is put away while still on the sole.
  void OnDisabled() override;

 private:
  Ref<Effect> _fxHook;

  BOOST_DESCRIBE_CLASS(RazorFx, (Component), (), (), (_fxHook))
};

// Pulls the nail. The player drags the pliers until the second dot reports them, and from then on
// a timed routine places them, swaps their pictures and fades them out.
class Pliers : public PausedTool {
 public:
  Event<> OnEndStep;

  // Never out of the player's hand, or off the nail.
  void SlideIn();
  void OnTriggerPliers();

  void OnFirstFrame() override { _dot2Object->OnTriggerPliers.Add(this, &Pliers::OnTriggerPliers); }
  void OnColliderDown() override;
  void OnColliderDrag() override;
  void OnColliderUp() override;

 private:
  Task Pull();
  void OnPause() override;

  Ref<DotObject> _dot2Object;
  Ref<Picture> _pliersSprite = ".";
  Ref<Collider> _polygonCollider = ".";
  // The local position to which they glide back when let go without the nail.
  Vec2 _initPosition;
  Image _sprite1;
  // Shown for 0.2 s in the middle of the pull, after which _sprite1 returns.
  Image _sprite2;
  bool _isDragging = false;  // locked
  // Set by the first drag and cleared by OnPause, so SlideIn also reads it as a sign that the
  // pliers are in hand.
  bool _isPlaySound = false;
  // Kept so that a drag or the pull can kill the slide, which would otherwise fight over the
  // position.
  Tween _slide;

  BOOST_DESCRIBE_CLASS(Pliers, (PausedTool), (OnEndStep), (),
                       (_dot2Object, _pliersSprite, _polygonCollider, _initPosition, _sprite1, _sprite2))
};

// Works with two pictures: the one that is dragged fades out on contact, while the one in place
// fades in.
class BandageDrag : public Component {
 public:
  Event<> OnEndStep7;

  void SlideIn() { _slide = MoveX(*this, kToolX, 1).Local(); }

  // The picture in place starts invisible, so that the fade to 1 on contact has something to show.
  void OnFirstFrame() override { _bandageSprite->SetAlpha(0); }
  void OnColliderDown() override;
  void OnColliderDrag() override;
  void OnColliderUp() override;
  void OnTriggerEnter(Collider& other) override;

 private:
  Ref<Picture> _bandageSprite;
  Ref<Picture> _bandageSpriteDrag = ".";
  Vec2 _initTransform;
  Grip _grip;
  bool _isDragging = false;  // applied
  Tween _slide;

  BOOST_DESCRIBE_CLASS(BandageDrag, (Component), (OnEndStep7), (),
                       (_bandageSprite, _bandageSpriteDrag, _initTransform))
};

}  // namespace QuilMar::HorseShoe
