/*
 * Plays the story scenes of the coffee level. The opening step chains two animations through their
 * finish callbacks, showing one set of objects at a time, and leaves through OnExit whether the
 * scene runs out or is skipped. The later step keeps the boss asleep until its trigger count
 * reaches one, then wakes him. ChangeText stands apart from both and cycles the text of a label
 * while it is enabled.
 */
#include "engine/draw/Shapes.h"
#include "game/kits/common/LoopSounds.h"
#include "game/kits/cutscene/CutsceneRun.h"
#include "game/kits/cutscene/SkeletonAnimationHandler.h"
#include "game/kits/dragstep/Coffee.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/LevelManager.h"

namespace Tovari {

// Marks the object that holds one part of a scene.
class ContentHolder : public Component {
  BOOST_DESCRIBE_CLASS(ContentHolder, (Component), (), (), ())
};
CONTENT_TYPE(ContentHolder);

}  // namespace Tovari

namespace Tovari::Cooking::Coffee {

// The opening: the boss falls asleep, and the secretary has an idea.
class Step1 : public Step {
 public:
  void Init(DragStepLevel& controller) override {
    Step::Init(controller);
    HideContent();
  }

  // Step::OnEnter isn't called here, so switching the object on and raising the enter event are
  // done by hand.
  void OnEnter() override {
    Show(_bossAnimContent, true);
    Object().SetActive(true);
    _onStepEnter.Raise();
    Scene().Play(_bossAnimation->Animator(), "intro", {this, &Step1::OnBossAnimDone});
    Scene().Begin({this, &Step1::OnSkipCutscene});
    Scene().Sounds().Play(ESound::SFX_Cat_Sleepy, 0);
    Rustle();
  }

  // Reached from the covered transition and from a skip, so everything that ends the scene's
  // content belongs here.
  void OnExit() override {
    OnSubStepCompleted();
    Object().SetActive(false);
    _onStepExit.Raise();
    HideContent();
    Scene().Stop();
  }

 private:
  static void Show(const std::vector<Ref<SceneObject>>& content, bool isShown) {
    for (const auto& object : content) object->SetActive(isShown);
  }

  CutsceneRun& Scene() { return CutsceneRun::Of(*this); }
  void Rustle() { Scene().Sounds().Play(ESound::SFX_Cat_Rustling, 0.5f, true, 1.5f); }

  void HideContent() {
    Show(_bossAnimContent, false);
    Show(_secretaryAnimContent, false);
  }

  void OnBossAnimDone() {
    Scene().Sounds().Stop(ESound::SFX_Cat_Sleepy);
    Show(_bossAnimContent, false);
    Show(_secretaryAnimContent, true);
    Scene().Play(_secretaryAnimation->Animator(), "intro", {this, &Step1::OnSecretaryAnimDone});
    Scene().Sounds().Play(ESound::SFX_Cat_Talk, 0);
    Scene().Sounds().Play(ESound::SFX_Correct_Choice, 3.5f);
    Rustle();
  }

  // The step exits only once the transition covers the screen, and the scene ends in the second
  // callback. A skip has no transition: it ends the scene first and then exits.
  void OnSecretaryAnimDone() {
    Callback<> onCovered(this, [this] {
      OnExit();
      AudioManager::Instance().PlaySound(ESound::SFX_Transition_Screen_2);
    });
    Scene().Leave(_transitionSettings, onCovered, {this, [this] { Scene().End(); }});
  }

  void OnSkipCutscene() {
    Scene().End();
    OnExit();
  }

  std::vector<Ref<SceneObject>> _bossAnimContent;
  std::vector<Ref<SceneObject>> _secretaryAnimContent;
  Ref<SkeletonAnimationHandler> _bossAnimation;
  Ref<SkeletonAnimationHandler> _secretaryAnimation;
  TransitionSettings _transitionSettings;

  BOOST_DESCRIBE_CLASS(Step1, (Step), (), (),
                       (_bossAnimContent, _secretaryAnimContent, _bossAnimation, _secretaryAnimation,
                        _transitionSettings))
};
CONTENT_TYPE(Step1);

// The boss sleeps until the first thing is done for him.
class Step7 : public Step {
 public:
  void OnEnter() override {
    Step::OnEnter();
    _goBG->SetActive(true);
    _bossAnimation->PlayAnimation("intro2", true);
    LoopSounds::Of(Object()).Play(ESound::SFX_Cat_Sleepy);
    LevelManager::Instance().StartCutscene(false);
    HeartHandler::Instance().ShowHeart(false);
  }

  // Only a count of exactly one wakes the boss; the base check runs at every count.
  void CheckGoNextStep() override {
    if (_triggerTime == 1) {
      LoopSounds::Of(Object()).Stop(ESound::SFX_Cat_Sleepy);
      AudioManager::Instance().PlaySound(ESound::SFX_cf_Win);
      _bossAnimation->PlayAnimation("outro", false);
    }
    Step::CheckGoNextStep();
  }

  // The base exit is put off, which leaves the "outro" animation time to be seen.
  void OnExit() override {
    AfterReal(2, [this] { Step::OnExit(); });
  }

 private:
  Ref<SceneObject> _goBG;
  Ref<SkeletonAnimationHandler> _bossAnimation;

  BOOST_DESCRIBE_CLASS(Step7, (Step), (), (), (_goBG, _bossAnimation))
};
CONTENT_TYPE(Step7);

// Shows its entries in turn, round and round, from the first whenever it is enabled.
class ChangeText : public Component {
 public:
  Ref<Label> Text = ".";
  std::vector<std::string> Content;
  float Interval = 0.2f;

  void OnEnabled() override {
    // An empty list starts no routine, as Cycle would index into it and divide by its size of
    // zero.
    if (!Content.empty()) _routine = StartRoutine(Cycle());
  }
  void OnDisabled() override { _routine.Stop(); }

 private:
  Task Cycle() {
    // With three entries the index runs 0, 1, 2 and then (2 + 1) % 3 = 0. The size is read anew
    // after each wait, so Content may change while this runs but must not become empty.
    for (std::size_t index = 0;; index = (index + 1) % Content.size()) {
      Text->SetText(Content[index]);
      co_await Seconds(Interval);
    }
  }

  Running _routine;

  BOOST_DESCRIBE_CLASS(ChangeText, (Component), (Text, Content, Interval), (), ())
};
CONTENT_TYPE(ChangeText);

}  // namespace Tovari::Cooking::Coffee
