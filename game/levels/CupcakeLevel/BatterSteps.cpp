/*
 * Holds the steps that make the batter and fill the cups: scooping flour, cracking eggs, mixing,
 * and spooning into the tray. In three of them a drop starts a chain of tweens and clips, and the
 * callback at the end of each link starts the next. A flag or a locked tool keeps a second drop
 * out until the chain is through, because the callbacks read the current index, count or slot from
 * shared fields. Mixing instead advances a single tween for as long as the player works.
 */
#include "engine/motion/TweenPlayer.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/CrossFade.h"
#include "game/kits/common/HeldWork.h"
#include "game/kits/common/SwapOf.h"
#include "game/kits/common/TransitionWhenFree.h"
#include "game/kits/controls/ButtonObject.h"
#include "game/kits/cutscene/AnimationRelays.h"
#include "game/kits/placing/EquipSteps.h"
#include "game/levels/CupcakeLevel/CupCakeLevel.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/VibrationManager.h"

// The batter is made, and spooned into the cups.
namespace Cooking::LevelCupCake {

// Three scoops go from the tin into the bowl. A bubble explains it until the first is filled.
class StepPourFlour : public PlacingStep {
 public:
  void StartStep() override {
    PlacingStep::StartStep();
    _animationEventHandler->OnEndEvent.Add(this, &StepPourFlour::OnPoured);
    ShowTutorial();
  }

  // Filling needs no drop, so it is looked for on each frame while the tool is dragged. The flour
  // object, though still hidden, marks the point of the tool that has to be in the bowl.
  void OnFrame() override {
    if (!IsScooping() || _isPickup || _flourInTool->IsActive() || !IsIn(*_bowlSr, *_flourInTool)) return;
    // Without this flag the tilt would restart on each frame until the tool is full. It stays set
    // until OnPoured, so one pour allows one filling.
    _isPickup = true;
    _canShowTutorial = false;
    KillTweens(_draggable->Object());
    Turn(*_draggable, 10, 0.3f).Local().OnComplete({this, &StepPourFlour::OnFilled});
  }

  void OnBeginDragCallback() override {
    if (_canShowTutorial) _cupCakeLevel->HideTutorial();
  }
  // A pour needs a filled tool, and filling has switched the bubble off for good. The call of
  // ShowTutorial at the end therefore matters only for a tool let go before its first filling.
  void OnEndDragCallback() override {
    if (!IsScooping()) return;
    if (!_isPlace && _flourInTool->IsActive() && IsIn(*_bowlMixSr, *_flourInTool)) Pour();
    ShowTutorial();
  }

 protected:
  std::vector<Ref<Vessar::Draggable>> Tools() const override { return {_draggable}; }

  void Finish() override {
    PlacingStep::Finish();
    _animationEventHandler->OnEndEvent.Remove(this, &StepPourFlour::OnPoured);
    _draggable->SetInteractable(false);
    // Stops what is left of the tool's earlier motion, so that nothing pulls against the slide off
    // the screen.
    KillTweens(_draggable->Object());
    SlideAway(*_draggable, kOffScreen, 0.5f).Delay(0.2f);
  }

 private:
  static constexpr int kScoops = 3;

  // The count is part of the test so that nothing can be scooped or poured after the third pour,
  // when _flourSprites has no picture to offer for it.
  bool IsScooping() const {
    return stepState == ::StepState::Playing && _draggable->IsDragging() && _count < kScoops;
  }
  void ShowTutorial() {
    if (_canShowTutorial) _cupCakeLevel->ShowTutorial(TutorialType::TopLeft, 0);
  }

  void OnFilled() {
    _flourInTool->SetActive(true);
    _pickSound->Play();
    Turn(*_draggable, 0, 0.2f).Local();
    // _count still holds the pours made before this scoop. At 0 and 1 the heap loses 0.1 of its
    // height, so a scale of 1 goes to 0.9 and then 0.8; at 2 the heap is used up and hidden.
    if (_count == kScoops - 1) return _flourInBowl->SetActive(false);
    _flourInBowl->SetScale(_flourInBowl->Scale() - Vec3{0, 0.1f, 0});
  }

  // The clip plays in place of the tool, which is hidden and moved to where the clip is. When
  // OnPoured shows it again, it sets out for home from the spot where it seemed to pour.
  void Pour() {
    _isPlace = true;
    _placeSound->Play();
    _animator->Object().SetActive(true);
    _animator->Play("FlourAnim");
    _draggable->SetCantBack();
    _draggable->Object().SetActive(false);
    _draggable->SetPosition(_animator->Position());
  }

  void OnPoured() {
    _animator->Object().SetActive(false);
    _flourInTool->SetActive(false);
    // Reads the picture before the count rises, so the first pour takes entry 0 and the third
    // entry 2. The list needs at least three pictures, as at() throws beyond its end.
    _equipTarget->SetImage(_flourSprites.at(_count));
    _equipTarget->Object().SetActive(true);
    _draggable->Object().SetActive(true);
    // Takes back the SetCantBack of Pour, and has to come before the tool is sent home.
    _draggable->SetCanBack();
    _draggable->ReturnToStartPosition();
    // Both flags are cleared together, which opens the next round of filling and pouring.
    _isPickup = _isPlace = false;
    if (++_count == kScoops) EndStep();
  }

  Ref<Vessar::Draggable> _draggable;
  Ref<Picture> _bowlSr;  // where the flour comes from
  Ref<Picture> _bowlMixSr;
  Ref<SceneObject> _flourInBowl;
  Ref<SceneObject> _flourInTool;
  Ref<Picture> _equipTarget;
  Ref<PlaySound> _pickSound;
  Ref<PlaySound> _placeSound;
  Ref<ClipPlayer> _animator;
  Ref<AnimationEventHandler> _animationEventHandler;
  std::vector<Image> _flourSprites;
  Ref<CupCakeLevel> _cupCakeLevel = "/";
  bool _isPickup = false;
  bool _isPlace = false;
  int _count = 0;
  bool _canShowTutorial = true;

  BOOST_DESCRIBE_CLASS(StepPourFlour, (PlacingStep), (), (),
                       (_draggable, _bowlSr, _bowlMixSr, _flourInBowl, _flourInTool, _equipTarget, _pickSound,
                        _placeSound, _animator, _animationEventHandler, _flourSprites, _cupCakeLevel))
};
CONTENT_TYPE(StepPourFlour);

// The eggs are cracked over the bowl, one at a time. Each is a condition.
class StepEgg : public PlacingStep {
 public:
  void OnBeginDragCallback() override { AudioHelper::PlaySoundIfNotPlaying(ESound::SFX_Pick_Fruit); }

  void OnEndDragCallback() override {
    // The callback does not say which egg was let go, so the one still marked as dragged is looked
    // up. Its place in the list also selects the clip object and the landing spot, so the three
    // lists must have the same order and length.
    auto egg = std::ranges::find_if(_draggables, [](const auto& one) { return one->IsDragging(); });
    if (egg == _draggables.end() || _isDrop || !IsFingerIn(*_targetSr)) return;
    // Set before the flight and cleared in OnLanded. In between another egg is refused, because it
    // would overwrite _currentIndex while the callbacks still need it.
    _isDrop = true;
    _currentIndex = static_cast<int>(egg - _draggables.begin());
    (*egg)->SetCantBack();
    (*egg)->Disable();
    Move(**egg, _objAnims.at(_currentIndex)->Position(), 0.5f).OnComplete({this, &StepEgg::Crack});
  }

  // For the end of the cracking clip.
  void DropEgg() {
    // The cracked egg moves from the clip's place to its resting place in the bowl, and OnLanded
    // then swaps it for the still picture.
    Move(*_objAnims.at(_currentIndex), _equipObjs.at(_currentIndex)->Position(), 0.5f)
        .OnComplete({this, &StepEgg::OnLanded});
  }

 protected:
  std::vector<Ref<Vessar::Draggable>> Tools() const override { return _draggables; }

 private:
  // Runs when the whole egg has arrived. Nothing here leads on to the landing: the clip has to
  // call DropEgg, or _isDrop stays set and no further egg is accepted.
  void Crack() {
    _draggables[_currentIndex]->Object().SetActive(false);
    _objAnims[_currentIndex]->SetActive(true);
    AudioManager::Instance().PlaySound(ESound::SFX_Egg_Cracking);
  }
  void OnLanded() {
    _objAnims[_currentIndex]->SetActive(false);
    _equipObjs[_currentIndex]->SetActive(true);
    // Counted on landing and not on the drop, so the step cannot be complete while its last egg is
    // in the air.
    Count();
    _isDrop = false;
    AudioManager::Instance().PlaySound(ESound::SFX_Place);
  }

  Ref<Picture> _targetSr;
  std::vector<Ref<Vessar::Draggable>> _draggables;
  std::vector<Ref<SceneObject>> _objAnims;
  std::vector<Ref<SceneObject>> _equipObjs;
  int _currentIndex = 0;
  bool _isDrop = false;

  BOOST_DESCRIBE_CLASS(StepEgg, (PlacingStep), (DropEgg), (),
                       (_targetSr, _draggables, _objAnims, _equipObjs, _isDrop))
};
CONTENT_TYPE(StepEgg);

// Three seconds of holding and moving make the batter. The step ends behind a change of scene.
class StepMixFlour : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    HeartHandler::Instance().ReadyForNextStep();
    // The bar runs inside the same tween as the change of pictures, and linearly, so it shows the
    // true share of the work: after 1.5 of the 3 seconds it stands at one half.
    auto showShare = [this](float share) { _progressBarImage->SetFillAmount(share); };
    _sequence = CrossFade(*this, _beforeMixing, _afterMixing, kSeconds)
                    .At(0, Animate(*this, 0, 1, kSeconds, showShare).Ease(EEase::Linear))
                    .OnComplete({this, &StepMixFlour::OnMixed});
    // Ties the work to the button: the tween and the dough clip are driven together, while the
    // swaying is a separate player and has to be switched through OnWorking.
    HeldWork::Of(*this)
        .HeldBetween(_mixButton->OnButtonPressed, _mixButton->OnButtonReleased)
        .WhileMoving()
        .Drives(_sequence)
        .Drives(*_doughAnimation)
        .Sounds(ESound::SFX_Wiping_Update, false)
        .OnWorking.Add(this, &StepMixFlour::SetSwaying);
    _mixButton->SetInteractable(true);
    _progressBar->SetActive(true);
  }
  void OnDisabled() override { FallSilent(); }

 protected:
  void Finish() override {
    // The base Finish is put off until the transition is over, so the state is set by hand. Until
    // then the step already counts as done, and the tools belonging to it are no longer in turn.
    stepState = ::StepState::Done;
    HeldWork::Of(*this).End();
    _sequence.Kill();
    _mixButton->SetInteractable(false);
    _doughAnimationTween->Kill();
    _progressBar->SetActive(false);
    FallSilent();
    TransitionWhenFree(*this, _transitionSettings, SwapOf(*this, _beforePhase, _nextPhase),
                       {this, [this] { ConditionStep::Finish(); }}, 0.5f);
  }

 private:
  static constexpr float kSeconds = 3;

  void SetSwaying(bool isOn) { isOn ? _doughAnimationTween->Play() : _doughAnimationTween->Pause(); }
  void OnMixed() {
    Log::Info("Mixing flour");
    EndStep();
  }
  // Called on finishing and on disabling, so that neither sound nor vibration goes on after a
  // mixing that is cut short.
  static void FallSilent() {
    AudioManager::Instance().StopSound(ESound::SFX_Wiping_Update);
    VibrationManager::Instance().StopVibrate();
  }

  TransitionSettings _transitionSettings;
  Ref<SceneObject> _beforePhase;
  Ref<SceneObject> _nextPhase;
  Ref<ButtonObject> _mixButton;
  Ref<SceneObject> _progressBar;
  Ref<Picture> _progressBarImage;
  Ref<ClipPlayer> _doughAnimation;
  Ref<TweenPlayer> _doughAnimationTween;
  std::vector<Ref<Picture>> _beforeMixing;
  std::vector<Ref<Picture>> _afterMixing;
  Tween _sequence;

  BOOST_DESCRIBE_CLASS(StepMixFlour, (Vessar::ConditionStep), (), (),
                       (_transitionSettings, _beforePhase, _nextPhase, _mixButton, _progressBar,
                        _progressBarImage, _doughAnimation, _doughAnimationTween, _beforeMixing,
                        _afterMixing))
};
CONTENT_TYPE(StepMixFlour);

// A spoonful that is dropped over a free cup flies there and is poured. The spoon is locked until it is home.
class StepFlourIntoTray : public StepEquipByTool {
 public:
  void StartStep() override {
    StepEquipByTool::StartStep();
    _animationEventHandler->OnEndEvent.Add(this, &StepFlourIntoTray::OnPoured);
    _powderAnimator->SetEnabled(false);
    // There is a single spoon, so the first draggable serves for the whole step. The list must not
    // be empty, since at() would throw.
    currentDraggable = draggables.at(0);
    currentDraggable->OnReturnToStartPosition.Add(this, &StepFlourIntoTray::OnSpoonHome);
  }

  // Its pick sound is that of pouring.
  void HandlePickup() override { objectInTool->SetActive(true); }
  void OnBeginDragCallback() override { ShowCarried(true); }

  void OnEndDragCallback() override {
    if (!currentDraggable->IsDragging() || !objectInTool->IsActive()) return;
    // Takes the first cup that is still free and under the spoon's load. If there is none, the
    // load stays in the spoon for another try.
    auto cup = std::ranges::find_if(
        slots, [this](const Slot& slot) { return !slot.HasEquipped && IsIn(*slot.TargetSr, *objectInTool); });
    if (cup == slots.end()) return;
    // Taken at once, before the flight, so the cup is no longer free while the spoon is on its
    // way.
    cup->HasEquipped = true;
    // Points into slots and is used again in OnPoured, so the list must not grow or shrink during
    // a pour.
    currentSlot = &*cup;
    currentDraggable->SetCantBack();
    currentDraggable->SetInteractable(false);
    // The cup's index picks the pouring spot: a drop over the third cup flies to entry 2. The
    // spots must be in the order of the cups.
    Move(*currentDraggable, _spoonPosList.at(cup - slots.begin())->Position(), 0.3f)
        .OnComplete({this, &StepFlourIntoTray::Pour});
  }

 protected:
  void Finish() override {
    StepEquipByTool::Finish();
    _animationEventHandler->OnEndEvent.Remove(this, &StepFlourIntoTray::OnPoured);
    currentDraggable->OnReturnToStartPosition.Remove(this, &StepFlourIntoTray::OnSpoonHome);
    // OnSpoonHome, which otherwise hides the full spoon, has just been unsubscribed, so it is done
    // here.
    ShowCarried(false);
  }

 private:
  void Pour() {
    Turn(*currentDraggable, 10, 0.5f).Local();
    _powderAnimator->SetEnabled(true);
    _powderAnimator->Play(_animationName);
    if (pickSound) pickSound->Play();
  }

  // Called at the end of the powder clip. The spoon is emptied and sent home, and its tilt of 10
  // degrees from Pour is taken back. It remains locked on the way; OnSpoonHome unlocks it.
  void OnPoured() {
    currentDraggable->SetCanBack();
    currentDraggable->ReturnToStartPosition();
    currentDraggable->Object().SetLocalAngles({});
    objectInTool->SetActive(false);
    _powderAnimator->SetEnabled(false);
    // Set after the clip player is switched off, so the still picture is not overwritten by the
    // clip.
    _powderSr->SetImage(_powderSprite);
    Fill(*currentSlot);
  }

  void OnSpoonHome() {
    currentDraggable->SetInteractable(true);
    ShowCarried(false);
  }
  void ShowCarried(bool isCarried) {
    // The picture of the full spoon is optional.
    if (_spoonFull) _spoonFull->SetActive(isCarried);
  }

  std::vector<Ref<SceneObject>> _spoonPosList;  // where it pours, for each cup
  Ref<SceneObject> _spoonFull;
  Ref<AnimationEventHandler> _animationEventHandler;
  Ref<ClipPlayer> _powderAnimator;
  std::string _animationName = "PowderAnim";
  Ref<Picture> _powderSr;
  Image _powderSprite;

  BOOST_DESCRIBE_CLASS(StepFlourIntoTray, (StepEquipByTool), (), (),
                       (_spoonPosList, _spoonFull, _animationEventHandler, _powderAnimator, _animationName,
                        _powderSr, _powderSprite))
};
CONTENT_TYPE(StepFlourIntoTray);

}  // namespace Cooking::LevelCupCake
