// Scene 4: the milk boils, gets vinegar, and is stirred until it curdles.
#include "engine/draw/Effect.h"
#include "game/kits/common/FlipFrames.h"
#include "game/kits/common/LoopSounds.h"
#include "game/kits/ingredients/Clock.h"
#include "game/levels/TofuLevel/Chain.h"
#include "game/levels/TofuLevel/PourAnimations.h"

namespace TofuLevel {
namespace Scene4 {
namespace {

// Turns a time per frame into one for the whole pass: five frames at 0.1 s make a pass of 0.5 s.
// The loop has no end, so the caller keeps the tween to kill it. Without frames the tween is an
// empty one.
Tween CycleFrames(Picture& picture, const std::vector<Image>& frames, float secondsEach) {
  if (frames.empty()) return {};
  return FlipFrames(picture, frames, secondsEach * static_cast<float>(frames.size())).Loops(-1);
}

}  // namespace

// A toggle that knows nothing of the stove: it flips its state and calls one of two callbacks.
// SetData has to come before input is enabled, since a press calls them without a check.
class StoveButton : public Component {
 public:
  bool IsOn() const { return _isOn; }
  void EnableInput(bool value) { _enableInput = value; }
  void SetData(Callback<> onTurnOn, Callback<> onTurnOff) {
    _onTurnOn = std::move(onTurnOn);
    _onTurnOff = std::move(onTurnOff);
  }

  void OnColliderUp() override {
    if (!_enableInput) return;
    // Flipped before the callback, so that IsOn already gives the new state in there. The callback
    // may also lock the button, which leaves the change of image below untouched.
    _isOn = !_isOn;
    _isOn ? _onTurnOn() : _onTurnOff();
    _buttonSr->SetImage(_isOn ? _onSprite : _offSprite);
  }

 private:
  bool _enableInput = false;
  bool _isOn = false;
  Ref<Picture> _buttonSr = ".";
  Image _offSprite;
  Image _onSprite;
  Callback<> _onTurnOn;
  Callback<> _onTurnOff;

  BOOST_DESCRIBE_CLASS(StoveButton, (Component), (EnableInput), (),
                       (_enableInput, _isOn, _buttonSr, _offSprite, _onSprite))
};
CONTENT_TYPE(StoveButton);

// Is switched on once, and off once the milk has boiled.
class Stove : public ChainProp {
 public:
  void Init(Core::StepController& controller) override {
    ChainProp::Init(controller);
    _button->SetData({this, &Stove::TurnOn}, {this, &Stove::TurnOff});
    _button->EnableInput(true);
  }

  Event<> OnBoiled;

 private:
  // Locks the button for the 2 s of boiling, so the next press that counts is the one that turns
  // the stove off.
  void TurnOn() {
    constexpr float kBoilSeconds = 2;
    PlaySoundIfNotPlaying(ESound::SFX_BtnClick);
    PlaySoundIfNotPlaying(ESound::SFX_Boiling);
    _clock->SetActive(true);
    _button->EnableInput(false);
    Show(*_fireSr);
    _flicker = CycleFrames(*_fireSr, _fireSprites, 0.1f);
    // The clock gets the same 2 s as the delay below, which unlocks the button; the two have to
    // stay equal.
    _clock->LoadProgress(kBoilSeconds, {this, &Stove::BlinkClock});
    InvokeDelay(*this, kBoilSeconds, [this] {
      _button->EnableInput(true);
      _fxSmoke->Play();
      _fxBubble->Play();
      OnBoiled.Raise();
    });
  }

  void BlinkClock() {
    // These fades swing without end, so TurnOff has to kill them.
    for (const Ref<Picture>& image : _imgClockList) Fade(*image, 0, 0.5f).Loops(-1, ELoop::BackAndForth);
  }

  void TurnOff() {
    PlaySoundIfNotPlaying(ESound::SFX_BtnClick);
    AudioManager::Instance().StopSound(ESound::SFX_Boiling);
    _clock->SetActive(false);
    // Hiding the fire or the clock does not stand in for this: each endless tween is ended by its
    // own kill, here the images' and below the flicker.
    for (const Ref<Picture>& image : _imgClockList) KillTweens(static_cast<Visual&>(*image));
    _button->EnableInput(false);
    Hide(*_fireSr);
    _flicker.Kill();
    SetStepAfter(0.5f, EStepName::Scene_4_EnterStirPhase);
  }

  Ref<StoveButton> _button;
  Ref<Picture> _fireSr;
  std::vector<Image> _fireSprites;
  Ref<Effect> _fxSmoke;
  Ref<Effect> _fxBubble;
  Ref<Cooking::QoxCommon::Clock> _clock;
  std::vector<Ref<Picture>> _imgClockList;
  Tween _flicker;

  BOOST_DESCRIBE_CLASS(Stove, (ChainProp), (OnBoiled), (),
                       (_button, _fireSr, _fireSprites, _fxSmoke, _fxBubble, _clock, _imgClockList))
};
CONTENT_TYPE(Stove);

// The stick in the pot follows the finger sideways, wherever on the screen that is.
class StirAnimation : public Component {
 public:
  // Shows or hides the whole object along with the input, so the stick in the pot is seen only
  // while it can be moved.
  void EnableInput(bool enable) {
    _inputEnabled = enable;
    Object().SetActive(enable);
  }

  void OnFrame() override {
    if (!_inputEnabled) return;
    // Letting go ends the sound and the whirl but leaves _progress alone, so the next press goes
    // on from where this one stopped.
    if (!Pointer::IsHeld() || Pointer::IsTaken()) return StopStirring();
    if (Pointer::IsDown()) {
      // Taken anew at each press. Otherwise the way between the last release and this press would
      // count as a stroke.
      _lastInputPos = Pointer::Position();
      StartStirring();
    } else if (_isStirring) {
      // The exchange stores the present position and gives back the former one, so the difference
      // is the way since the last frame.
      MoveStick(Pointer::Position().x - std::exchange(_lastInputPos, Pointer::Position()).x);
    }
  }

  Event<> OnAnimationEnd;
  Event<float> OnProgressChanged;

 private:
  void StartStirring() {
    // Lets the loop sound and the whirl start once per stroke; a second start would overwrite
    // _whirl and leave the first tween without a handle to kill it.
    if (std::exchange(_isStirring, true)) return;
    _progressBar->SetActive(true);
    LoopSounds::Of(*this).Rub(ESound::SFX_Wiping_Update);
    _whirlpoolSr->SetEnabled(true);
    _whirl = CycleFrames(*_whirlpoolSr, _whirlPoolSprites, _animationFrameRate);
  }

  void StopStirring() {
    if (!std::exchange(_isStirring, false)) return;
    LoopSounds::Of(*this).Stop(ESound::SFX_Wiping_Update);
    _whirl.Kill();
    _whirlpoolSr->SetEnabled(false);
  }

  // The way counts also while the stick rests against the pot's wall.
  void MoveStick(float dx) {
    Vec3 place = _stickTf->LocalPosition();
    // Holds the stick between _minX and _maxX. With the default speed 100 pixels move it by 1
    // unit, and from 1.5 it would stop at 2.
    place.x = std::min(std::max(place.x + _moveSpeed * dx, _minX), _maxX);
    _stickTf->SetLocalPosition(place);
    // Leftward and rightward both count. At the default speed 100 pixels add 0.01 * 100 * 0.05 =
    // 0.05, so 2000 pixels in all reach the required 1.
    _progress += std::abs(_moveSpeed * dx * 0.05f);
    _progressBar->UpdateProgress(_progress);
    // Raised before the check for the end, so listeners also hear the last value, which may lie
    // above the required one.
    OnProgressChanged.Raise(_progress);
    if (_progress < _requiredProgress) return;
    // Has to be done here: once input is off, OnFrame returns before it could stop the sound and
    // the whirl.
    StopStirring();
    _progressBar->SetActive(false);
    EnableInput(false);
    OnAnimationEnd.Raise();
  }

  Ref<SceneObject> _stickTf;
  Ref<Picture> _whirlpoolSr;
  std::vector<Image> _whirlPoolSprites;
  Ref<Cooking::QoxCommon::Progress> _progressBar;
  float _minX = -2;
  float _maxX = 2;
  float _moveSpeed = 0.01f;          // units for a pixel
  float _animationFrameRate = 0.1f;  // seconds for a frame
  float _requiredProgress = 1;
  bool _inputEnabled = false;
  bool _isStirring = false;
  Vec2 _lastInputPos;
  float _progress = 0;
  Tween _whirl;

  BOOST_DESCRIBE_CLASS(StirAnimation, (Component), (EnableInput, OnAnimationEnd, OnProgressChanged), (),
                       (_stickTf, _whirlpoolSr, _whirlPoolSprites, _progressBar, _minX, _maxX, _moveSpeed,
                        _animationFrameRate, _requiredProgress))
};
CONTENT_TYPE(StirAnimation);

// Starts the two animations and learns through their events how far they are. The bowl's drop
// starts the pouring, whose end shows the vinegar and sets the stirring step; the stick's drop
// starts the stirring, whose end swaps the liquid's image and leads to the next scene.
class Pot : public TargetProp {
 public:
  void PourVinegar() { _pourVinegarAnimation->PlayAnim(); }
  void StartStirring() { _stirAnimation->EnableInput(true); }

  void OnEnabled() override {
    PourVinegarAnimation& pour = *_pourVinegarAnimation;
    StirAnimation& stir = *_stirAnimation;
    _listeners.Add(&pour, pour.OnStartAnimation, this, [] { StartPourSound(); });
    _listeners.Add(&pour, pour.OnEndAnimation, this, &Pot::OnPoured);
    _listeners.Add(&stir, stir.OnProgressChanged, this, &Pot::OnStirring);
    _listeners.Add(&stir, stir.OnAnimationEnd, this, &Pot::OnCurdled);
  }
  // OnEnabled adds the listeners each time, so without this a second enabling would have every
  // event handled twice.
  void OnDisabled() override { _listeners.End(); }

 private:
  void OnPoured() {
    StopPourSound();
    Show(*_vinegarSr);
    SetStep(EStepName::Scene_4_Stir);
  }
  // The vinegar fades as the stirring goes on: a progress of 0.25 leaves an alpha of 0.75. The
  // last value may pass 1, which the clamp turns into 0.
  void OnStirring(float progress) { _vinegarSr->SetAlpha(Clamp01(1 - progress)); }
  void OnCurdled() {
    Hide(*_vinegarSr);
    _liquidSr->SetImage(_stirSprite);
    SetStepAfter(0.5f, EStepName::Scene_5_Enter);
  }

  Ref<Picture> _vinegarSr;
  Ref<Picture> _liquidSr;
  Image _stirSprite;
  Ref<PourVinegarAnimation> _pourVinegarAnimation;
  Ref<StirAnimation> _stirAnimation;
  Listeners _listeners;

  BOOST_DESCRIBE_CLASS(Pot, (TargetProp), (PourVinegar, StartStirring), (),
                       (_vinegarSr, _liquidSr, _stirSprite, _pourVinegarAnimation, _stirAnimation))
};
CONTENT_TYPE(Pot);

// Is just the stick that is carried. Dropped on the pot it hides, and the one that StirAnimation
// moves takes its place.
class Stick : public DroppedItem {
  const TargetProp& Target() const override { return *_pot; }
  void OnDropInside() override {
    _pot->StartStirring();
    Hide(*this);
  }

  Ref<Pot> _pot;

  BOOST_DESCRIBE_CLASS(Stick, (DroppedItem), (), (), (_pot))
};
CONTENT_TYPE(Stick);

}  // namespace Scene4

// Hides on the drop as well, while the pot's own animation shows the pouring.
class VinegarBowl : public DroppedItem {
  ESound PickSound() const override { return ESound::SFX_Pick_Glass; }
  const TargetProp& Target() const override { return *_pot; }
  void OnDropInside() override {
    _pot->PourVinegar();
    Hide(*this);
  }

  Ref<Scene4::Pot> _pot;

  BOOST_DESCRIBE_CLASS(VinegarBowl, (DroppedItem), (), (), (_pot))
};
CONTENT_TYPE(VinegarBowl);

class EnterScene4 : public NamedStep<EStepName::Scene_4_Enter, EntryStep> {
 public:
  void Init(Core::StepController& controller) override {
    EntryStep::Init(controller);
    // Pot and stove set their steps through this controller, so they need it before the player can
    // use them.
    _pot->Init(controller);
    _stove->Init(controller);
  }
  void OnEnter() override {
    EntryStep::OnEnter();
    Slide({_rootMoveScene3, _scene3}, {_rootMoveScene4, _scene_4}, EStepName::Scene_4_Cook);
  }

 private:
  Ref<SceneObject> _rootMoveScene3, _scene3, _rootMoveScene4, _scene_4;
  Ref<Scene4::Pot> _pot;
  Ref<Scene4::Stove> _stove;

  BOOST_DESCRIBE_CLASS(EnterScene4, (EntryStep), (), (),
                       (_rootMoveScene3, _scene3, _rootMoveScene4, _scene_4, _pot, _stove))
};
CONTENT_TYPE(EnterScene4);

class EnterStirPhase : public NamedStep<EStepName::Scene_4_EnterStirPhase, EntryStep> {
 public:
  void OnEnter() override {
    EntryStep::OnEnter();
    // Each phase is a single object here, so what slides is also what gets shown or hidden.
    Slide({_phase1, _phase1}, {_phase2, _phase2}, EStepName::Scene_4_PourVinegar);
  }

 private:
  Ref<SceneObject> _phase1, _phase2;

  BOOST_DESCRIBE_CLASS(EnterStirPhase, (EntryStep), (), (), (_phase1, _phase2))
};
CONTENT_TYPE(EnterStirPhase);

// These steps just wait for a prop: the stove ends the first, and the pot the other two.
PLAIN_STEP(Cook, EStepName::Scene_4_Cook);
PLAIN_STEP(PourVinegar, EStepName::Scene_4_PourVinegar);
PLAIN_STEP(Stir, EStepName::Scene_4_Stir);

}  // namespace TofuLevel
