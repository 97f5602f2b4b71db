#pragma once
#include "engine/canvas/Widgets.h"
#include "game/kits/phase/AnimationEvent.h"
#include "game/kits/phase/MiniStepBase.h"
#include "game/kits/pouring/TiltPourObject.h"

namespace Tovari::Pouring {

// A bottle is carried to what it is poured into. There a model of it takes over, loses its lid at a tap, and
// pours until the fill animation ends. A step calls `Prepare` in its `InitStep`.
class BringAndPourStep : public MiniStepBase {
 public:
  void StartStep() override;
  void SubcribeEventDrag() override;
  void ClickClid();

 protected:
  struct Parts {
    Ref<DragAndDropUI> bottle;
    Ref<TiltPourObject> pouring;
    Ref<SceneObject> model;
    Ref<SceneObject> place;  // where the bottle flies to
    bool comesBack = false;  // then it keeps its listeners
  };

  void Prepare(Parts parts);
  // The same for a bottle whose lid is `_button`.
  void Prepare(Parts parts, LiddedPourObject& lidded, ESound lidSound);
  // All is poured, and the model stands upright again.
  virtual void OnPoured() = 0;
  void FadeModelAndEnd(Visual& picture);
  void Finish() override;

 private:
  void Place();

  Ref<Button> _button;
  Ref<QoxCommon::AnimationEvent> _animationEvent;  // of the fill animation
  Parts _parts;
  Ref<LiddedPourObject> _lidded;
  ESound _lidSound = ESound::None;

  BOOST_DESCRIBE_CLASS(BringAndPourStep, (MiniStepBase), (), (), (_button, _animationEvent))
};

}  // namespace Tovari::Pouring
