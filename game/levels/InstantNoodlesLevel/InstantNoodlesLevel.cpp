/*
 * Drives the noodle level's groups, the transitions between them and the closing scene. A group
 * step shows its own object when it starts, and some also hide the stage before them.
 * StepTransition ends itself once the screen is covered, so whatever its listeners change is out
 * of sight. The outro waits for a cover too, then plays two clips in turn, whose named moments
 * trigger sounds, and wins the level on a timer.
 */
#include "engine/motion/Clip.h"
#include "game/framework/DelayedCallExtension.h"
#include "game/kits/common/TransitionWhenFree.h"
#include "game/kits/cutscene/SkeletonAnimationHandler.h"
#include "game/kits/group/GroupStep.h"
#include "game/levels/InstantNoodlesLevel/Noodles.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/LevelManager.h"

namespace Noodles {

class NoodlesLevelController : public GameLevel {
 public:
  void StartLevel() override {
    GameLevel::StartLevel();
    // Set after the base has started the level, so these values have the last word over any camera
    // setup done there.
    CameraController::Instance().SetSize(8, false);
    CameraController::Instance().SetPosition(0, 0);
  }

  BOOST_DESCRIBE_CLASS(NoodlesLevelController, (GameLevel), (), (), ())
};
CONTENT_TYPE(NoodlesLevelController);

// Noodles, seasoning and oil go into the bowl.
class Step2Noodles : public GroundStep {
 public:
  void StartStep() override {
    // Called before the base starts the group, unlike in the other groups here.
    TryNextHint();
    GroundStep::StartStep();
    Object().SetActive(true);
  }

  BOOST_DESCRIBE_CLASS(Step2Noodles, (GroundStep), (), (), ())
};
CONTENT_TYPE(Step2Noodles);

// The kettle's steps, which begin in the same way.
class GroupStep3 : public Step2Noodles {
  BOOST_DESCRIBE_CLASS(GroupStep3, (Step2Noodles), (), (), ())
};
CONTENT_TYPE(GroupStep3);

// At the sink.
class Step3Noodles : public GroundStep {
 public:
  void StartStep() override {
    GroundStep::StartStep();
    Object().SetActive(true);
    // The new background comes on before the old stage goes off, both within the same call.
    _bgStep3->SetActive(true);
    _step2->SetActive(false);
  }

 private:
  // Set from outside; it must point to the stage that this group replaces, as StartStep uses it
  // without a check.
  Ref<SceneObject> _step2;
  Ref<SceneObject> _bgStep3;

  BOOST_DESCRIBE_CLASS(Step3Noodles, (GroundStep), (), (), (_step2, _bgStep3))
};
CONTENT_TYPE(Step3Noodles);

// At the table.
class Step5Noodles : public GroundStep {
 public:
  void StartStep() override {
    GroundStep::StartStep();
    Object().SetActive(true);
    _step4->SetActive(false);
  }

 private:
  Ref<SceneObject> _step4;

  BOOST_DESCRIBE_CLASS(Step5Noodles, (GroundStep), (), (), (_step4))
};
CONTENT_TYPE(Step5Noodles);

// Ends when the screen is covered.
class StepTransition : public Step {
 public:
  // The template's own, after the level's.
  Event<> OnEndStep;

  void StartStep() override {
    Step::StartStep();
    // The step stays open until the cover is reached; OnCovered is what ends it.
    TransitionWhenFree(*this, _transitionSettings, {this, &StepTransition::OnCovered});
  }

 protected:
  TransitionSettings _transitionSettings;

 private:
  void OnCovered() {
    // Ends the step first, so listeners of OnEndStep find it already ended.
    EndStep();
    OnEndStep.Raise();
  }

  BOOST_DESCRIBE_CLASS(StepTransition, (Step), (OnEndStep), (_transitionSettings), ())
};
CONTENT_TYPE(StepTransition);

// Asks for a second transition soon after the first, and gets it only if that is over by then.
class Step3 : public StepTransition {
 public:
  Event<> OnDoneTransition;

  void StartStep() override {
    StepTransition::StartStep();
    // Started right after the first request, so the 0.2 seconds count from the start of the step
    // and not from the cover.
    DelayTransition();
    Log::Info("Start Step");
  }

 private:
  void DelayTransition() {
    AfterReal(0.2f, [this] { Transition::Run(_transitionSettings, 0, {this, &Step3::OnCoveredAgain}); });
  }
  void OnCoveredAgain() {
    Log::Info("End Step");
    // Raised before EndStep, the reverse of the order in StepTransition::OnCovered.
    OnDoneTransition.Raise();
    EndStep();
  }

  BOOST_DESCRIBE_CLASS(Step3, (StepTransition), (OnDoneTransition), (), ())
};
CONTENT_TYPE(Step3);

// The cat waits for its bowl, blows and slurps. This step never ends: it wins the level.
class OuttroNoodles : public Step {
 public:
  void StartStep() override {
    _fxBlink->SetActive(false);
    // The base's StartStep is held back until Begin, so the step has not started while the screen
    // is still being covered.
    TransitionWhenFree(*this, _transitionSettings, {this, &OuttroNoodles::Begin});
  }

 private:
  void Begin() {
    Step::StartStep();
    Log::Info("=====logg outro start");
    // The outro's scenery replaces the table while the screen is covered, so the swap is not seen.
    _bgOuttro->SetActive(true);
    _step5->SetActive(false);
    Object().SetActive(true);
    AudioManager::Instance().PlaySound(ESound::SFX_Cat_Hungry);
    // One listener serves both clips, and the flag decides which handler gets the moment. It is
    // added before Play, so early moments are not missed.
    _outtroAnimation->OnMoment.Add(
        this, [this](const std::string& moment) { _isEating ? OnEvent2(moment) : OnEvent1(moment); });
    _outtroAnimation->Play("outro");
    LevelManager::Instance().StartCutscene(false);
    HeartHandler::Instance().ShowHeart(false);
  }

  void OnEvent1(const std::string& moment) {
    if (moment == "happy") AudioManager::Instance().PlaySound(ESound::SFX_Cat_Happy);
    // Of the first clip's moments, only the end goes further: it stops the hungry sound and starts
    // the second clip.
    if (moment != "end") return;
    AudioManager::Instance().StopSound(ESound::SFX_Cat_Hungry);
    // Set before the second clip starts, so its moments go to OnEvent2. A later "end" is ignored
    // there, so the win is scheduled once.
    _isEating = true;
    _outtroAnimation->Play("outro2");
    // Four seconds after the second clip starts, whatever its length, the level is won.
    InvokeDelay(*this, 4, [] { LevelManager::Instance().WinLevel(0); });
  }

  static void OnEvent2(const std::string& moment) {
    if (moment == "blow") AudioManager::Instance().PlaySound(ESound::SFX_Cat_Blow);
    if (moment == "eat") AudioManager::Instance().PlaySound(ESound::SFX_Cat_Noodle);
  }

  Ref<SceneObject> _step5;
  Ref<SceneObject> _bgOuttro;
  Ref<SceneObject> _fxBlink;
  Ref<SkeletonAnimationHandler> _introAnimation;
  TransitionSettings _transitionSettings;
  Ref<ClipPlayer> _outtroAnimation;
  // False during the first clip and true from its end on; nothing here sets it back.
  bool _isEating = false;

  BOOST_DESCRIBE_CLASS(OuttroNoodles, (Step), (), (),
                       (_step5, _bgOuttro, _fxBlink, _introAnimation, _transitionSettings, _outtroAnimation))
};
CONTENT_TYPE(OuttroNoodles);

// ---- Markers, which only say what an object is

class GroupStep4 : public Component {
  // The empty lists leave no members to describe; the class is there to be found by its type.
  BOOST_DESCRIBE_CLASS(GroupStep4, (Component), (), (), ())
};
CONTENT_TYPE(GroupStep4);

class Besket : public Component {
  BOOST_DESCRIBE_CLASS(Besket, (Component), (), (), ())
};
CONTENT_TYPE(Besket);

class AnimationOnInterac : public Component {
  BOOST_DESCRIBE_CLASS(AnimationOnInterac, (Component), (), (), ())
};
CONTENT_TYPE(AnimationOnInterac);

}  // namespace Noodles
