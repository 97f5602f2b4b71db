/*
 * Mixes the small and the big bowl and then clears the first scene away. A step activates its stir
 * animation and gives it a callback. Holding the button presses a HeldWork, which drives the fade
 * to the mixed look, the beater's clip and the sound, while the progress bar follows the fade. The
 * end of the fade cleans up and calls back: the small bowl goes on to pouring, the big one shows
 * the dough, slides out and enters the second scene. A separate routine stirs along a path without
 * the finger and ends in the same callback.
 */
#include "game/kits/common/FlipFrames.h"
#include "game/kits/common/HeldWork.h"
#include "game/kits/common/LoopSounds.h"
#include "game/kits/controls/ButtonObject.h"
#include "game/kits/tool/ProgressLevel.h"
#include "game/levels/PizzaLevel/PizzaLevel.h"
#include "game/shell/level/VibrationManager.h"

namespace PizzaLevel {

// Mixes one bowl, once: four seconds in which the finger holds the beater and moves.
class StirAnimation : public Component {
 public:
  void OnActiveSmall() {
    _progressLevel->SetActiveProgress(_indexProgress, true);
    if (_spoonInBowl) _spoonInBowl->SetActive(false);
    _spoon->SetActive(true);
    _eggBeaterButton->SetInteractable(true);
  }
  void OnActiveBig() { OnActiveSmall(); }
  void SetCallback(Callback<> action) { _onCompleted = std::move(action); }
  void ToggleEnable(bool isEnabled) { _boxCollider->SetEnabled(isEnabled); }

  // The spoon goes round twice by itself, in place of the finger's work.
  Task StirAndPourRoutine() {
    _isStirring = true;
    LoopSounds::Of(*this).Play(ESound::SFX_Wiping_Update);
    SwapLiquidFrames();
    std::vector<Vec3> path;
    for (const auto& point : _pathPoints) path.push_back(point->Position());
    Follow(*_spoon, path, _stirDuration / 2).Loops(2).OnComplete({this, &StirAnimation::EndPath});
    co_await Seconds(_stirDuration);
    LoopSounds::Of(*this).Stop(ESound::SFX_Wiping_Update);
  }

  void OnFirstFrame() override {
    // The fade is the clock of the work. HeldWork drives it, so four seconds means time spent
    // working, and a pause keeps what has been done.
    _frySequence = Fade(*_phase1, 1, 4).Ease(EEase::Linear).OnComplete({this, &StirAnimation::OnComplete});
    HeldWork& work = HeldWork::Of(*this);
    work.WhileMoving().Drives(_frySequence).Drives(*_shovelAnimator).Sounds(ESound::SFX_Wiping_Update, false);
    // The alpha doubles as the progress: the fade is linear, so from a clear picture two seconds
    // of work fill half the bar.
    work.OnWorkFrame.Add(this, [this] { _progressLevel->FillProgress(_indexProgress, _phase1->Alpha()); });
    _eggBeaterButton->OnButtonPressed.Add(this, &StirAnimation::OnFryButtonPressed);
    _eggBeaterButton->OnButtonReleased.Add(this, &StirAnimation::OnFryButtonReleased);
  }
  void OnColliderClick() override {
    // With the collider off, a second tap cannot land here. The tap uncovers the liquid and the
    // spoon but starts no stirring.
    ToggleEnable(false);
    HideAll(_disableObjects);
    _liquidVisual->Object().SetActive(true);
    _spoon->SetActive(true);
  }
  // Stops sound and vibration for the case that the object is switched off in the middle of the
  // work.
  void OnDisabled() override {
    AudioManager::Instance().StopSound(ESound::SFX_Wiping_Update);
    VibrationManager::Instance().StopVibrate();
  }

 private:
  void OnFryButtonPressed() { HeldWork::Of(*this).Press(); }
  void OnFryButtonReleased() { HeldWork::Of(*this).Release(); }

  void OnComplete() {
    _progressLevel->SetActiveProgress(_indexProgress, false);
    _progressLevel->FillProgress(_indexProgress, 0);
    HeldWork::Of(*this).End();
    _eggBeaterButton->SetInteractable(false);
    _isDone = true;
    _spoon->SetActive(false);
    _onCompleted();
    // Removing both handlers makes the mixing a single run: later presses no longer reach the
    // work, even if the button is enabled again.
    _eggBeaterButton->OnButtonPressed.Remove(this, &StirAnimation::OnFryButtonPressed);
    _eggBeaterButton->OnButtonReleased.Remove(this, &StirAnimation::OnFryButtonReleased);
  }

  void SwapLiquidFrames() {
    constexpr float kInterval = 0.2f;
    // Without frames there is nothing to flip, and the remainder by the list's size below would
    // divide by zero.
    if (_stirringFrames.empty()) return;
    // Rounded up so that the frames last at least as long as the stirring: 2.5 seconds give 13
    // swaps over 2.6 seconds. The remainder repeats the list, so with three frames index 4 shows
    // frame 1.
    auto swaps = static_cast<std::size_t>(std::ceil(_stirDuration / kInterval));
    FlipFrames(*this, swaps, static_cast<float>(swaps) * kInterval, [this](std::size_t i) {
      _liquidVisual->SetImage(_stirringFrames[i % _stirringFrames.size()]);
    });
  }
  void EndPath() {
    _isStirring = false;
    _spoon->SetActive(false);
    ToggleEnable(false);
    _onCompleted();
  }

  Ref<Collider> _boxCollider = ".";
  Ref<SceneObject> _spoon;
  Ref<SceneObject> _spoonInBowl;  // where one rests there before
  Ref<Picture> _liquidVisual;
  std::vector<Ref<SceneObject>> _disableObjects;
  std::vector<Image> _stirringFrames;
  std::vector<Ref<SceneObject>> _pathPoints;
  float _stirDuration = 2;
  // Picks this bowl's bar in the ProgressLevel, and goes with each call to it.
  int _indexProgress = 0;
  Ref<ButtonObject> _eggBeaterButton;
  Ref<ClipPlayer> _shovelAnimator;
  Ref<Picture> _phase1;  // the mixed look
  Ref<ProgressLevel> _progressLevel;

  Tween _frySequence;
  Callback<> _onCompleted;
  bool _isDone = false;
  bool _isStirring = false;

  BOOST_DESCRIBE_CLASS(StirAnimation, (Component), (ToggleEnable), (),
                       (_boxCollider, _spoon, _spoonInBowl, _liquidVisual, _disableObjects, _stirringFrames,
                        _pathPoints, _stirDuration, _indexProgress, _eggBeaterButton, _shovelAnimator,
                        _phase1, _progressLevel, _isDone, _isStirring))
};
CONTENT_TYPE(StirAnimation);

class StepMixingSmallBowl : public NamedStep<EStepName::MixingSmallBowl> {
 public:
  void OnEnter() override {
    Step::OnEnter();
    _stirAnimation->SetCallback({this, [this] { GoTo(EStepName::PourSmallBowlToBigBowl); }});
    _stirAnimation->OnActiveSmall();
  }

 private:
  Ref<StirAnimation> _stirAnimation;

  BOOST_DESCRIBE_CLASS(StepMixingSmallBowl, (Core::Step), (), (), (_stirAnimation))
};
CONTENT_TYPE(StepMixingSmallBowl);

class StepMixBigBowl : public NamedStep<EStepName::MixingBigBowl> {
 public:
  void OnEnter() override {
    Step::OnEnter();
    _stirAnimation->OnActiveBig();
    // May follow the activation, since the callback is not needed until the mixing has been worked
    // through.
    _stirAnimation->SetCallback({this, [this] { Run(ShowDoughAndLeave()); }});
  }

 private:
  // The awaits run one after another, about 1.8 seconds in all. GoTo has to stay last, because
  // EnterScene2 switches the first scene off and would cut the slide short.
  Task ShowDoughAndLeave() {
    co_await Fade(*_sprite, 1, 0.5f);
    co_await RealSeconds(0.3);
    co_await MoveX(*_rootTf, kOffStage, 1).Ease(EEase::Linear);
    GoTo(EStepName::EnterScene2);
  }

  Ref<StirAnimation> _stirAnimation;
  Ref<SceneObject> _rootTf;
  Ref<Picture> _sprite;  // the finished dough

  BOOST_DESCRIBE_CLASS(StepMixBigBowl, (Core::Step), (), (), (_stirAnimation, _rootTf, _sprite))
};
CONTENT_TYPE(StepMixBigBowl);

}  // namespace PizzaLevel
