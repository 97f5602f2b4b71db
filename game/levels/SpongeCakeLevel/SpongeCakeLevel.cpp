/*
 * Carries the level from an intro scene through the stations and some further steps to an outro
 * that wins it. A Station shows itself, slides the camera to its own x and starts its inner steps
 * on arrival; at its end it asks for the next hint. By default the stations lie at x 10, 20, 30
 * and 40, with Step5 at 50. The camera is shared, so a step that needs a certain view moves it
 * there before it begins. The two scenes share SceneStep, which shows the content, plays the clip
 * and hides the hearts.
 */
#include "game/framework/AudioManager.h"
#include "game/kits/common/SoundNamed.h"
#include "game/kits/common/TransitionWhenFree.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/cutscene/CutsceneRun.h"
#include "game/kits/cutscene/SkeletonAnimationHandler.h"
#include "game/kits/group/GroupStep.h"
#include "game/kits/picking/HandlePickStep.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/GameLevel.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/LevelManager.h"

namespace Gato {
namespace {

// Used at the level's start and again behind the transition that closes GroupStep4.
void ResetCamera() {
  CameraController::Instance().SetPosition(0, 0);
  CameraController::Instance().SetSize(10, false);
}

// The steps that call this put their own start into onArrival, so they begin after the slide and
// not during it.
void SlideTo(float x, Callback<> onArrival) {
  CameraController::Instance().DoLocalMoveX(x, 1, std::move(onArrival));
}

}  // namespace

// A sponge cake is mixed, baked and decorated at stations that stand side by side. The closing scene wins.
class GatoLevelController : public GameLevel {
 public:
  void StartLevel() override {
    GameLevel::StartLevel();
    ResetCamera();
    _bg->SetActive(true);
  }

 private:
  Ref<SceneObject> _bg;

  BOOST_DESCRIBE_CLASS(GatoLevelController, (GameLevel), (), (), (_bg))
};
CONTENT_TYPE(GatoLevelController);

// ---- The cut-scenes

class SceneStep : public Step {
 public:
  // Keeps the scene's content out of sight from waking until Open.
  void OnWake() override { ShowContent(false); }

 protected:
  CutsceneRun& Scene() { return CutsceneRun::Of(*this); }

  // The step wakes when it is first shown, and that hides its content: so the step comes first.
  void Open(const std::string& clip, Callback<> onEnd, Callback<> onSkip = {}) {
    Object().SetActive(true);
    ShowContent(true);
    Scene().Play(_introAnimation->Animator(), clip, std::move(onEnd));
    Scene().Begin(std::move(onSkip));
    // StepIntro shows the hearts again in GiveBackPanel. StepOutro does not, as it leads to the
    // win.
    HeartHandler::Instance().ShowHeart(false);
  }

  void ShowContent(bool isShown) {
    for (const auto& object : _introContent) object->SetActive(isShown);
  }

  std::vector<Ref<SceneObject>> _introContent;
  Ref<SkeletonAnimationHandler> _introAnimation;

  BOOST_DESCRIBE_CLASS(SceneStep, (Step), (), (_introContent, _introAnimation), ())
};
CONTENT_TYPE(SceneStep);

// Two animations with a transition after each. It can be skipped until the second is over.
class StepIntro : public SceneStep {
 public:
  void StartStep() override {
    Step::StartStep();
    Open("intro", {this, &StepIntro::OnFirstAnimDone}, {this, &StepIntro::OnSkipCutscene});
    for (const SoundCutscene& entry : _soundCutsceneList) {
      ESound sound = SoundNamed(entry.SoundName);
      // A name that yields no sound ends the list and is not skipped: if the second of three gives
      // None, only the first is played.
      if (sound == ESound::None) break;
      Scene().Sounds().Play(sound, entry.DelayTime);
    }
  }

 protected:
  // Takes the whole scene out of sight. StepOutro stops its scene too but leaves the content
  // shown.
  void Finish() override {
    Step::Finish();
    Object().SetActive(false);
    ShowContent(false);
    Scene().Stop();
  }

 private:
  // The second clip starts from the callback of the cut, not straight from the end of the first.
  void OnFirstAnimDone() { Scene().Cut(_transitionSettings, {this, &StepIntro::PlaySecondAnim}); }

  void PlaySecondAnim() {
    Scene().Play(_introAnimation->Animator(), "intro2", {this, &StepIntro::OnSecondAnimDone});
  }

  // Leave gets both halves of the ending as callbacks. OnSkipCutscene calls the same two itself,
  // so further clean-up belongs in one of them if it is to cover both ways out.
  void OnSecondAnimDone() {
    Scene().Leave(_transitionSettings, {this, &StepIntro::EndStep}, {this, &StepIntro::GiveBackPanel});
  }

  // A skip can come while these are still sounding, so they are stopped by name before the step
  // ends.
  void OnSkipCutscene() {
    for (ESound sound : {ESound::SFX_Cat_Excited, ESound::SFX_Pick_Fruit, ESound::SFX_Cat_Panicked,
                         ESound::SFX_Cat_Talk, ESound::SFX_Cat_Crying, ESound::SFX_Correct_Choice})
      AudioManager::Instance().StopSound(sound);
    EndStep();
    GiveBackPanel();
  }

  void GiveBackPanel() {
    Scene().End();
    HeartHandler::Instance().ShowHeart(true);
  }

  std::vector<SoundCutscene> _soundCutsceneList;
  TransitionSettings _transitionSettings;

  BOOST_DESCRIBE_CLASS(StepIntro, (SceneStep), (), (), (_soundCutsceneList, _transitionSettings))
};
CONTENT_TYPE(StepIntro);

// It stays the running step until the level is left.
class StepOutro : public SceneStep {
 public:
  void StartStep() override {
    Log::Info("=====logg outro start");
    Step::StartStep();
    AudioManager::Instance().PlaySound(ESound::SFX_Cat_Talk);
    AudioManager::Instance().PlaySound(ESound::SFX_HPBD);
    Open("outro", {this, &StepOutro::OnFirstAnimDone});
  }

 protected:
  void Finish() override {
    Step::Finish();
    Scene().Stop();
  }

 private:
  // The win follows the animation directly and EndStep is not called, which is why the step goes
  // on running.
  void OnFirstAnimDone() { LevelManager::Instance().WinLevel(2); }

  BOOST_DESCRIBE_CLASS(StepOutro, (SceneStep), (), (), ())
};
CONTENT_TYPE(StepOutro);

// ---- The stations

// Its steps begin when the camera has come. At its end it is cleared away.
class Station : public GroundStep {
 protected:
  // The lambda names GroundStep::StartStep outright. A plain StartStep() would reach the derived
  // station's override, which calls StartAt again, so the camera would be sent off over and over
  // and the inner steps would not start.
  void StartAt(float x) {
    Object().SetActive(true);
    SlideTo(x, {this, [this] { GroundStep::StartStep(); }});
  }

  // Kept apart from Finish so that GroupStep4 can hand over without the sound and without being
  // switched off. The base finishes first, and the hint is asked for after it.
  void HandOver() {
    GroundStep::Finish();
    LevelManager::Instance().CurLevelInstance()->TryNextHint();
  }

  void Finish() override {
    HandOver();
    AudioManager::Instance().PlaySound(ESound::SFX_Transition_Screen_4);
    Object().SetActive(false);
  }

  BOOST_DESCRIBE_CLASS(Station, (GroundStep), (), (), ())
};
CONTENT_TYPE(Station);

class GroupStep1 : public Station {
 public:
  // The later stations start without a sound of their own; Station::Finish plays this same one as
  // a station ends.
  void StartStep() override {
    AudioManager::Instance().PlaySound(ESound::SFX_Transition_Screen_4);
    StartAt(_posX);
  }

 private:
  // A field here, where the other stations write their x into the call. The default keeps the
  // spacing of 10.
  float _posX = 10;

  BOOST_DESCRIBE_CLASS(GroupStep1, (Station), (), (), (_posX))
};
CONTENT_TYPE(GroupStep1);

class GroupStep2 : public Station {
 public:
  void StartStep() override { StartAt(20); }

  BOOST_DESCRIBE_CLASS(GroupStep2, (Station), (), (), ())
};
CONTENT_TYPE(GroupStep2);

class GroupStep3 : public Station {
 public:
  void StartStep() override { StartAt(30); }

  BOOST_DESCRIBE_CLASS(GroupStep3, (Station), (), (), ())
};
CONTENT_TYPE(GroupStep3);

// The last one stays, and the camera goes back behind a transition.
class GroupStep4 : public Station {
 public:
  void StartStep() override { StartAt(40); }

 protected:
  // Finishing is put off: GroundStep::Finish is reached through OnCovered, and until then the
  // station has not handed over.
  void Finish() override { TransitionWhenFree(*this, _transitionSettings, {this, &GroupStep4::OnCovered}); }

 private:
  // The camera jumps from x 40 to 0 behind the transition, so there is no slide back past the
  // other stations.
  void OnCovered() {
    HandOver();
    ResetCamera();
  }

  TransitionSettings _transitionSettings;

  BOOST_DESCRIBE_CLASS(GroupStep4, (Station), (), (), (_transitionSettings))
};
CONTENT_TYPE(GroupStep4);

// ---- Steps that wait for items

// Shows something as it starts.
class Step2_1 : public HandlePickStep {
 public:
  // The object is switched on before the base starts, so it is there when the step begins.
  void StartStep() override {
    _obj->SetActive(true);
    HandlePickStep::StartStep();
  }

 private:
  Ref<SceneObject> _obj;

  BOOST_DESCRIBE_CLASS(Step2_1, (HandlePickStep), (), (), (_obj))
};
CONTENT_TYPE(Step2_1);

class Step2_2 : public HandlePickStep {
  BOOST_DESCRIBE_CLASS(Step2_2, (HandlePickStep), (), (), ())
};
CONTENT_TYPE(Step2_2);

class Step4_1 : public HandlePickStep {
  BOOST_DESCRIBE_CLASS(Step4_1, (HandlePickStep), (), (), ())
};
CONTENT_TYPE(Step4_1);

// Counts its items down by itself, in place of its base.
class Step1_3 : public HandlePickStep {
 public:
  // The base's OnWake, OnEnabled and OnDisabled are left uncalled, so its own handling of the
  // items does not run beside this count. The total is the size of the list, one report for each
  // item.
  void OnWake() override {
    for (const auto& item : _itemStep) item->OnCompleteStep.Add(this, &Step1_3::OnDoneItem);
    _countDoneStep = static_cast<int>(_itemStep.size());
  }
  void OnEnabled() override {}
  void OnDisabled() override {
    for (const auto& item : _itemStep) {
      // The reference is tested because an item may be gone before this step is disabled.
      if (item) item->OnCompleteStep.Remove(this, &Step1_3::OnDoneItem);
    }
  }

 private:
  // Three items count down 2, 1, 0, and the report that reaches 0 ends the step. A further one
  // would give -1 and end nothing.
  void OnDoneItem() {
    if (--_countDoneStep != 0) return;
    EndStep();
    Log::Info("Done Step");
  }

  int _countDoneStep = 0;

  BOOST_DESCRIBE_CLASS(Step1_3, (HandlePickStep), (), (), (_countDoneStep))
};
CONTENT_TYPE(Step1_3);

// ---- Condition steps

// A duck comes in, shows what it has brought, and goes again.
class Step0 : public Vessar::ConditionStep {
 public:
  // Returns while the story is still running; the coroutine ends the step by itself.
  void OnStartStory() { Run(Story()); }

 private:
  // Each co_await is over before the next begins, so the visit takes 1 + 3 + 0.5 + 1 = 5.5
  // seconds. The half turn about the y axis makes the duck face the other way before it leaves.
  Task Story() {
    co_await MoveX(*_duck2, 0.7f, 1).Local();
    _objDuck2->SetActive(true);
    co_await RealSeconds(3);
    co_await TurnTo(*_duck2, {0, 180, 0}, 0.5f);
    co_await MoveX(*_duck2, 10, 1).Local();
    EndStep();
  }

  Ref<SceneObject> _duck2;
  Ref<SceneObject> _objDuck2;

  BOOST_DESCRIBE_CLASS(Step0, (Vessar::ConditionStep), (OnStartStory), (), (_duck2, _objDuck2))
};
CONTENT_TYPE(Step0);

class Step1Gato : public Vessar::ConditionStep {
  BOOST_DESCRIBE_CLASS(Step1Gato, (Vessar::ConditionStep), (), (), ())
};
CONTENT_TYPE(Step1Gato);

// Begins once the camera is at the oven.
class Step2_3 : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    // The same x as GroupStep3. The base is named outright, as in Station, so that this override
    // is not entered again.
    SlideTo(30, {this, [this] { ConditionStep::StartStep(); }});
  }

  BOOST_DESCRIBE_CLASS(Step2_3, (Vessar::ConditionStep), (), (), ())
};
CONTENT_TYPE(Step2_3);

// Begins once the camera is at the counter's end.
class Step5 : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    // The size is set before the slide, so the view does not depend on what an earlier step left
    // behind.
    CameraController::Instance().SetSize(10, false);
    SlideTo(50, {this, [this] { ConditionStep::StartStep(); }});
  }
  void OnDoneStep() { DelayConpleteLevel(); }

 private:
  // Ends this step after one real second. It does not win the level, which is left to StepOutro.
  void DelayConpleteLevel() {
    AfterReal(1, [this] { EndStep(); });
  }

  BOOST_DESCRIBE_CLASS(Step5, (Vessar::ConditionStep), (OnDoneStep), (), ())
};
CONTENT_TYPE(Step5);

// ---- Markers

class Step4_2 : public Component {
  BOOST_DESCRIBE_CLASS(Step4_2, (Component), (), (), ())
};
CONTENT_TYPE(Step4_2);

class EggInside : public Component {
  BOOST_DESCRIBE_CLASS(EggInside, (Component), (), (), ())
};
CONTENT_TYPE(EggInside);

class Vanila : public Component {
  BOOST_DESCRIBE_CLASS(Vanila, (Component), (), (), ())
};
CONTENT_TYPE(Vanila);

class SugarInteracItem : public Component {
  BOOST_DESCRIBE_CLASS(SugarInteracItem, (Component), (), (), ())
};
CONTENT_TYPE(SugarInteracItem);

}  // namespace Gato
