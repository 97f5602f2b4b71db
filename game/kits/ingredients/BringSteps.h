#pragma once
#include "engine/motion/Clip.h"
#include "game/kits/ingredients/IngredientActions.h"
#include "game/kits/phase/AnimationEvent.h"
#include "game/kits/phase/MiniStepBase.h"

// Bases of the mini steps in which the player first brings something to the bowl or pot.
namespace Cooking::QoxCommon {

// `None` is silent.
struct BringSounds {
  ESound take = ESound::SFX_Pick_Glass;
  ESound letGo = ESound::SFX_Place_Glass;  // away from the target
};

// The player brings a thing to its target, where it flies into place for good: without a `place`, onto what
// it has touched. Let go elsewhere, it goes back. It has no shadow while it is in the air.
void Bring(MiniStepBase& step, DraggableObject& thing, Ref<SceneObject> place, Callback<> onPlaced,
           BringSounds sounds = {});

// Once its bottle is in place, a handle over it tilts and pours it.
class PourStep : public MiniStepBase {
 protected:
  virtual void OnPouring(bool isPouring) = 0;
  void OfferHandle(DragIngredient& ingredient, SceneObject& place, float angle = 70,
                   const std::string& soundName = "SFX_Pour_Oil");
  // Whoever pours, stops.
  void TakeHandleAway();

  Ref<PourObject> _pourObject;

  BOOST_DESCRIBE_CLASS(PourStep, (MiniStepBase), (), (_pourObject), ())
};

// Enough is poured after so long, however often it was stopped. Then the bottle fades away.
// A step calls `Expect` at its start.
class PourUntilFull : public PourStep {
 protected:
  void Expect(DragIngredient& ingredient, const Ref<SceneObject>& place);
  void OnPouring(bool isPouring) override;
  // In every frame of pouring, from 0 to 1.
  virtual void ShowProgress(float /*progress*/) {}
  void Finish() override;

  Ref<ClipPlayer> _animator;       // runs while it pours; there may be none
  float _inscreaseAmount = 0.01f;  // for each frame, of 60 a second
  float _currentProgress = 0;
  bool _endsAfterFade = false;  // otherwise as the fade begins

 private:
  Task CheckProgress();

  Ref<DragIngredient> _ingredient;
  Running _pouring;

  BOOST_DESCRIBE_CLASS(PourUntilFull, (PourStep), (), (_animator, _inscreaseAmount), ())
};

// A clip shows what happens in the pot, and its end ends the step. A step calls `Expect` or `PlayClip` at its
// start.
class ClipStep : public MiniStepBase {
 protected:
  // The relay that its clips call: the one beside the player, unless a step has another.
  virtual Tovari::QoxCommon::AnimationEvent& Relay() const;
  virtual void PlayClip(const std::string& clip);
  // The player brings something first; the clip takes over from it.
  void Expect(DraggableObject& item, const Ref<SceneObject>& place, const std::string& clip,
              BringSounds sounds = {});
  void Finish() override;

  Ref<ClipPlayer> _animation;

  BOOST_DESCRIBE_CLASS(ClipStep, (MiniStepBase), (), (_animation), ())
};

}  // namespace Cooking::QoxCommon
