/*
 * Three steps turn leaves into powder in the bowl, each with its own way of being finished.
 * Grinding ties a clip, a fade and a sound to a held button and ends on an event of the clip.
 * Sieving runs one shake per accepted tap and counts it afterwards. Spooning checks on each frame
 * where the held spoon is, and ends once every picture of the mortar has been used.
 */
#include "engine/motion/TweenPlayer.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/CrossFade.h"
#include "game/kits/common/HeldWork.h"
#include "game/kits/controls/ButtonObject.h"
#include "game/kits/cutscene/AnimationRelays.h"
#include "game/kits/placing/PlacingStep.h"
#include "game/shell/level/VibrationManager.h"

// The leaves are ground, sieved, and spooned into the bowl.
namespace Cooking::LevelMatcha {

// The grinding clip runs while the button is held, and its end is the step's.
class StepPuree : public Vessar::ConditionStep {
 public:
  // HeldWork links the press and release of the button to the fade of the leaves, the clip and the
  // sound; OnWorking adds the tween and the swap of pictures. The leaves need one second of
  // holding to fade, but only the clip's end event finishes the step.
  void StartStep() override {
    ConditionStep::StartStep();
    _button->SetInteractable(true);
    _animationEventHandler->OnEndEvent.Add(this, &StepPuree::OnAnimEndCallback);
    _animationEventHandler->OnPlaySoundEvent.Add(this, &StepPuree::OnPlaySoundCallback);
    _sequence = CrossFade(*this, _leafList, std::vector<Ref<Picture>>(), 1);
    HeldWork::Of(*this)
        .HeldBetween(_button->OnButtonPressed, _button->OnButtonReleased)
        .Drives(_sequence)
        .Drives(*_animator)
        .Sounds(ESound::SFX_Matcha_DrawerMove)
        .OnWorking.Add(this, &StepPuree::OnWorking);
  }

  void OnAnimEndCallback() { EndStep(); }
  void OnPlaySoundCallback() { VibrationManager::Instance().Vibrate(50); }

 protected:
  // OnWorking hid the still picture, so it comes back here with the finished image as the clip's
  // object goes. The held work ends before the fade it drives is killed.
  void Finish() override {
    ConditionStep::Finish();
    _button->SetInteractable(false);
    HeldWork::Of(*this).End();
    _pureeSr->SetImage(_puree3);
    _pureeSr->Object().SetActive(true);
    _animator->Object().SetActive(false);
    _sequence.Kill();
    _tweenAnimation->Kill();
  }

 private:
  // A release only pauses the tween. The clip's object stays visible, so the mortar does not jump
  // back to the still picture between two presses.
  void OnWorking(bool isWorking) {
    if (!isWorking) return _tweenAnimation->Pause();
    _animator->Object().SetActive(true);
    _pureeSr->Object().SetActive(false);
    _tweenAnimation->Play();
  }

  Ref<ButtonObject> _button;
  Ref<ClipPlayer> _animator;  // hidden until the first press
  Ref<AnimationEventHandler> _animationEventHandler;
  Ref<TweenPlayer> _tweenAnimation;
  Ref<Picture> _pureeSr;
  Image _puree3;  // the finished powder
  std::vector<Ref<Picture>> _leafList;
  Tween _sequence;

  BOOST_DESCRIBE_CLASS(StepPuree, (Vessar::ConditionStep), (), (),
                       (_button, _animator, _animationEventHandler, _tweenAnimation, _pureeSr, _puree3,
                        _leafList))
};
CONTENT_TYPE(StepPuree);

// Each tap shakes the sieve once, and counts when the shake is over.
class StepScreening : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    _button->SetInteractable(true);
    _button->OnButtonPressed.Add(this, &StepScreening::OnButtonPressedCallback);
  }

  // The exchange lets a tap through only when the flag was false. Taps during a shake find it true
  // and are dropped, until Shake clears it just before counting.
  void OnButtonPressedCallback() {
    if (!std::exchange(_isScreening, true)) Run(Shake());
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    _button->SetInteractable(false);
    _button->OnButtonPressed.Remove(this, &StepScreening::OnButtonPressedCallback);
  }

 private:
  // Each shake starts from where the last one left off: powder in the sieve at height 1 sinks to
  // 0.55, then 0.1, while a heap of scale 1 grows to 1.2, then 1.4. The growth needs 0.4 seconds
  // with its delay and the second punch only 0.3, but the next tap's first punch takes another
  // 0.3, so the scale has settled before it is read again.
  Task Shake() {
    KillTweens(*_tool);
    co_await PunchPosition(*_tool, {0.5f, 0, 0}, 0.3f, 1, 1);
    AudioManager::Instance().PlaySound(ESound::SFX_Matcha_Sand);
    _teaDropFX->Play();
    KillTweens(*_teaInToolTf);
    MoveY(*_teaInToolTf, _teaInToolTf->LocalPosition().y - 0.45f, 0.3f).Local();
    KillTweens(*_teaInBowlTf);
    Scale(*_teaInBowlTf, _teaInBowlTf->Scale().x + 0.2f, 0.3f).Delay(0.1f);
    co_await PunchPosition(*_tool, {-0.5f, 0, 0}, 0.3f, 1, 1);
    _teaDropFX->Stop();
    _isScreening = false;
    Count();
  }

  Ref<ButtonObject> _button;
  Ref<SceneObject> _tool;
  Ref<SceneObject> _teaInToolTf;
  Ref<SceneObject> _teaInBowlTf;
  Ref<Effect> _teaDropFX;
  bool _isScreening = false;

  BOOST_DESCRIBE_CLASS(StepScreening, (Vessar::ConditionStep), (), (),
                       (_button, _tool, _teaInToolTf, _teaInBowlTf, _teaDropFX))
};
CONTENT_TYPE(StepScreening);

// A spoonful for each look of the mortar.
class StepPourMatcha : public PlacingStep {
 public:
  void StartStep() override {
    PlacingStep::StartStep();
    _count = 0;
  }

  void OnBeginDragCallback() override {
    KillTweens(*_draggable);
    Turn(*_draggable, 45, 0.3f).Local();
  }

  // The last Pour happens while the spoon is still held, so the release comes after it and EndStep
  // is called from here.
  void OnEndDragCallback() override {
    KillTweens(*_draggable);
    _draggable->Object().SetLocalAngles({});
    if (IsStepCompleted()) EndStep();
  }

  // Whether powder is seen in the spoon is the whole state: an empty spoon looks for the mortar, a
  // full one for the sieve. The test on `_count` also keeps Take from reading past the last
  // picture.
  void OnFrame() override {
    if (stepState != ::StepState::Playing || !_draggable->IsDragging() || _count >= _pureeSprites.size())
      return;
    if (_matchaInSpoon->IsActive()) {
      if (IsIn(*_toolSr, *_matchaInSpoon)) Pour();
    } else if (IsIn(*_pureeSr, *_matchaInSpoon)) {
      Take();
    }
  }

 protected:
  std::vector<Ref<Vessar::Draggable>> Tools() const override { return {_draggable}; }

 private:
  // Leaves `_count` alone; Pour advances it. One spoonful thus uses the same index in both lists,
  // 0 for the first, 1 for the second.
  void Take() {
    Log::Info("Get Matcha");
    _matchaInSpoon->SetActive(true);
    _pureeSr->SetImage(_pureeSprites[_count]);
    AudioManager::Instance().PlaySound(ESound::SFX_Matcha_Sand);
  }

  void Pour() {
    Log::Info("Pour Matcha");
    KillTweens(*_draggable);
    // Dips to 55 degrees and returns to the 45 that the start of the drag set. That first turn may
    // still be running, so it is killed beforehand.
    Sequence(*this).Then(Turn(*_draggable, 55, 0.2f).Local()).Then(Turn(*_draggable, 45, 0.2f).Local());
    _matchaInSpoon->SetActive(false);
    _matchaInTool->SetActive(true);
    // There must be at least as many images here as in `_pureeSprites`, since `at` throws when the
    // index is too large.
    _toolSr->SetImage(_colanderSprites.at(_count++));
    AudioManager::Instance().PlaySound(ESound::SFX_Matcha_Sand);
    if (_count == _pureeSprites.size()) EndStepAndGoToNextStep();
  }

  Ref<Vessar::Draggable> _draggable;
  Ref<SceneObject> _matchaInSpoon;  // its place is what must be over the mortar and the bowl
  Ref<SceneObject> _matchaInTool;
  Ref<Picture> _pureeSr;
  Ref<Picture> _toolSr;
  std::vector<Image> _pureeSprites;     // after each spoonful taken
  std::vector<Image> _colanderSprites;  // after each one poured
  std::size_t _count = 0;

  BOOST_DESCRIBE_CLASS(StepPourMatcha, (PlacingStep), (), (),
                       (_draggable, _matchaInSpoon, _matchaInTool, _pureeSr, _toolSr, _pureeSprites,
                        _colanderSprites))
};
CONTENT_TYPE(StepPourMatcha);

}  // namespace Cooking::LevelMatcha
