/*
 * Covers the water, the stirring and the putting away of the whisk. The pour and the stirring end
 * when their fades are through, while the whisk waits out its own time and then counts. Stirring
 * borrows the button, bar and held work from BeginTimedWork and must give them back through
 * EndTimedWork.
 */
#include "engine/motion/TweenPlayer.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/CrossFade.h"
#include "game/kits/placing/StepDraggableToTarget.h"
#include "game/levels/MatchaLevel/TimedWork.h"

namespace Cooking::LevelMatcha {

// Over the bowl the kettle's twin pours for a second.
class StepPourWater : public StepDraggableToTarget {
 public:
  void OnMoveCompleted() override { Run(Pour()); }

 protected:
  // Pour hid the draggable in favour of its twin, so it has to be shown again here.
  void Finish() override {
    StepDraggableToTarget::Finish();
    draggable->Object().SetActive(true);
  }

 private:
  // The draggable is hidden before its angle and place are reset, so its jump home is not seen.
  // The one-second fade sets the length of the pour, and the sound is stopped by hand when it is
  // over.
  Task Pour() {
    draggable->Object().SetActive(false);
    draggable->Object().SetAngle(0);
    draggable->ReturnToStartPosition();
    targetObject->SetActive(true);
    AudioManager::Instance().PlaySound(ESound::SFX_CupCake_PourWater);
    co_await CrossFade(*this, std::vector<Ref<Picture>>(), _waterList, 1);
    targetObject->SetActive(false);
    AudioManager::Instance().StopSound(ESound::SFX_CupCake_PourWater);
    EndStep();
  }

  std::vector<Ref<Picture>> _waterList;

  BOOST_DESCRIBE_CLASS(StepPourWater, (StepDraggableToTarget), (), (), (_waterList))
};
CONTENT_TYPE(StepPourWater);

// Water and powder turn into foam for as long as the finger holds.
class StepStirring : public Vessar::ConditionStep {
 public:
  // The fades last 1 + 1.5 + 1.5 = 4 seconds, the same four that BeginTimedWork loads into the
  // bar. Change one without the other and the bar no longer fills as the foam is done.
  void StartStep() override {
    ConditionStep::StartStep();
    Tween looks = Sequence(*this)
                      .Then(CrossFade(*this, std::vector{_water, _tea}, std::vector{_teaMixed1}, 1))
                      .Then(CrossFade(*this, *_teaMixed1, *_teaMixed2, 1.5f))
                      .Then(CrossFade(*this, *_teaMixed2, *_teaMixed3, 1.5f))
                      .OnComplete({this, &StepStirring::EndStep});
    BeginTimedWork(*this, *_button, *_progressBar)
        .HeldBetween(_button->OnButtonPressed, _button->OnButtonReleased)
        .Drives(looks)
        .Sounds(ESound::SFX_Wiping_Update)
        .Buzzes(50)
        .OnWorking.Add(this, [this](bool isWorking) { isWorking ? _stirAnim->Play() : _stirAnim->Pause(); });
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    EndTimedWork(*this, *_button, *_progressBar);
    _stirAnim->Kill();
  }

 private:
  Ref<Picture> _water;
  Ref<Picture> _tea;
  Ref<Picture> _teaMixed1;
  Ref<Picture> _teaMixed2;
  Ref<Picture> _teaMixed3;
  Ref<ButtonObject> _button;
  Ref<TweenPlayer> _stirAnim;
  Ref<::LevelMatcha::ProgressBar> _progressBar;

  BOOST_DESCRIBE_CLASS(StepStirring, (Vessar::ConditionStep), (), (),
                       (_water, _tea, _teaMixed1, _teaMixed2, _teaMixed3, _button, _stirAnim, _progressBar))
};
CONTENT_TYPE(StepStirring);

// The whisk goes back to its own size while the template sets it aside.
class StepCleanChasen : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    Run(CleanChasenRoutine());
  }

 private:
  // The wait equals the two seconds of the scaling; a longer tween would still be running when the
  // step counts.
  Task CleanChasenRoutine() {
    KillTweens(*_chasen);
    Scale(*_chasen, 1, 2);
    co_await Seconds(2);
    Count();
  }

  Ref<SceneObject> _chasen;

  BOOST_DESCRIBE_CLASS(StepCleanChasen, (Vessar::ConditionStep), (), (), (_chasen))
};
CONTENT_TYPE(StepCleanChasen);

}  // namespace Cooking::LevelMatcha
