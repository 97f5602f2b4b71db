/*
 * Puts one ingredient after another into the pot, with two further steps that need no tool. A step
 * with a tool starts ClipStep first and then gives Expect the tool, the object that marks its
 * place and a name. The waiting step plays its clip directly, and the eating step runs on a timer.
 */
#include "game/kits/cutscene/SkeletonAnimationHandler.h"
#include "game/kits/ingredients/BringSteps.h"

namespace LevelHotpot {

using Cooking::QoxCommon::ClipStep;

// Adds nothing to its base. The separate type lets a Ref in a step accept this kind of tool alone;
// the three tool classes below work the same way.
class Knorr : public DragAndDropByInterface {
  BOOST_DESCRIBE_CLASS(Knorr, (DragAndDropByInterface), (), (), ())
};
CONTENT_TYPE(Knorr);

class Noodle : public DragAndDropByInterface {
  BOOST_DESCRIBE_CLASS(Noodle, (DragAndDropByInterface), (), (), ())
};
CONTENT_TYPE(Noodle);

class EggsPlate : public DragAndDropByInterface {
  BOOST_DESCRIBE_CLASS(EggsPlate, (DragAndDropByInterface), (), (), ())
};
CONTENT_TYPE(EggsPlate);

class OnionPlate : public DragAndDropByInterface {
  BOOST_DESCRIBE_CLASS(OnionPlate, (DragAndDropByInterface), (), (), ())
};
CONTENT_TYPE(OnionPlate);

class PutKnorr : public ClipStep {
 public:
  void StartStep() override {
    ClipStep::StartStep();
    // Switched on before Expect, so the object may stay off until its turn comes.
    _knorr->Object().SetActive(true);
    Expect(*_knorr, _tfKnorrPos, "Knorr");
  }

 protected:
  // Supplies this step's own AnimationEvent; the other steps here leave Relay as the base has it.
  Tovari::QoxCommon::AnimationEvent& Relay() const override { return *_event; }

 private:
  Ref<Knorr> _knorr;
  Ref<SceneObject> _tfKnorrPos;
  Ref<Tovari::QoxCommon::AnimationEvent> _event;

  BOOST_DESCRIBE_CLASS(PutKnorr, (ClipStep), (), (), (_knorr, _tfKnorrPos, _event))
};
CONTENT_TYPE(PutKnorr);

class PutNoodleToPot : public ClipStep {
 public:
  void StartStep() override {
    ClipStep::StartStep();
    Expect(*_noodle, _tfNoodleStart, "PutIn");
  }

 private:
  Ref<Noodle> _noodle;
  Ref<SceneObject> _tfNoodleStart;

  BOOST_DESCRIBE_CLASS(PutNoodleToPot, (ClipStep), (), (), (_noodle, _tfNoodleStart))
};
CONTENT_TYPE(PutNoodleToPot);

class PutEggsToPot : public ClipStep {
 public:
  void StartStep() override {
    ClipStep::StartStep();
    Expect(*_noodle, _tfNoodleStart, "Egg");
  }

 private:
  // Holds the plate of eggs, whatever the name says. Boost.Describe records the member's name, so
  // renaming it changes the described name too.
  Ref<EggsPlate> _noodle;
  Ref<SceneObject> _tfNoodleStart;

  BOOST_DESCRIBE_CLASS(PutEggsToPot, (ClipStep), (), (), (_noodle, _tfNoodleStart))
};
CONTENT_TYPE(PutEggsToPot);

class PutOnionToPot : public ClipStep {
 public:
  void StartStep() override {
    ClipStep::StartStep();
    Expect(*_onionPlate, _tfOnionStart, "Onion");
  }

 private:
  Ref<OnionPlate> _onionPlate;
  Ref<SceneObject> _tfOnionStart;

  BOOST_DESCRIBE_CLASS(PutOnionToPot, (ClipStep), (), (), (_onionPlate, _tfOnionStart))
};
CONTENT_TYPE(PutOnionToPot);

class WaitingNoodleToCook : public ClipStep {
 public:
  WaitingNoodleToCook() { isInteractionDone = true; }  // the player only watches
  void StartStep() override {
    ClipStep::StartStep();
    // Starts at once, as there is no Expect call here to wait for a tool.
    PlayClip("Noodle");
  }

  BOOST_DESCRIBE_CLASS(WaitingNoodleToCook, (ClipStep), (), (), ())
};
CONTENT_TYPE(WaitingNoodleToCook);

class EatingNoodle : public MiniStepBase {
 public:
  void StartStep() override {
    MiniStepBase::StartStep();
    _animationHandler->PlayAnimation("chopstick", false);
    // The timer alone ends the step after three seconds, however long the animation takes.
    After(3, [this] { EndStep(); });
  }

 private:
  Ref<SkeletonAnimationHandler> _animationHandler;

  BOOST_DESCRIBE_CLASS(EatingNoodle, (MiniStepBase), (), (), (_animationHandler))
};
CONTENT_TYPE(EatingNoodle);

}  // namespace LevelHotpot
