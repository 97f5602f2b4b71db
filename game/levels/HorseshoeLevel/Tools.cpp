/*
 * Turns touches into the work of the horseshoe level's tools. A press picks a tool up, a drag
 * moves it through its grip, and a release or a pause silences what it had running. Tools that
 * work on a scratch card steer that card's input, mode or brush offset. Results leave through
 * events: DragObject raises its own on press, drag and release, while Pliers and BandageDrag each
 * latch a flag at the first contact that counts and raise their end event once.
 */
#include "game/levels/HorseshoeLevel/Tools.h"

#include "game/framework/UIManager.h"
#include "game/shell/level/VibrationManager.h"

namespace QuilMar::HorseShoe {
namespace {

constexpr Vec3 kInFront{0, 0, -1};

bool IsOverUi() { return UIManager::Instance().IsPointerOverUIObject(); }
void Play(ESound sound) { AudioManager::Instance().PlaySound(sound); }
void Loop(ESound sound) { AudioManager::Instance().PlaySound(sound, 1, 0, true); }
void Stop(ESound sound) { AudioManager::Instance().StopSound(sound); }

// False where the press was the interface's.
bool PickUp() {
  if (IsOverUi()) return false;
  Play(ESound::wqp_Pickup_Ice_Cream);
  return true;
}

}  // namespace

CONTENT_TYPE(PausedTool);
CONTENT_TYPE(DragObject);
CONTENT_TYPE(AnimationSteam);
CONTENT_TYPE(SprayNozzle);
CONTENT_TYPE(Sprayer);
CONTENT_TYPE(Razor);
CONTENT_TYPE(RazorFx);
CONTENT_TYPE(Pliers);
CONTENT_TYPE(BandageDrag);

// Handlers are added to those already there, so a second call stacks on the first. An empty
// callback is skipped, which lets a caller listen to one moment only.
void DragObject::SetCallback(Callback<> onStartStep, Callback<> onDoingStep, Callback<> onEndStep) {
  if (onStartStep) OnStartStep.Add(std::move(onStartStep));
  if (onDoingStep) OnDoingStep.Add(std::move(onDoingStep));
  if (onEndStep) OnEndStep.Add(std::move(onEndStep));
}

void DragObject::EndStep() {
  // With this flag down OnColliderDrag returns early, so a finger still on the tool cannot switch
  // the card's input back on.
  _isDragging = false;
  _scratchCard->SetInput(false);
  Fade(*_sprite, 0, 0.6f);
  _polygonCollider->SetEnabled(false);
}

void DragObject::OnPlaySound() {
  // A drag calls this again and again, so the loop is started once and the flag holds until
  // OnStopSound clears it.
  if (_isPlaySound || !(_isPlaySound156 || _isPlaySound2 || _isPlaySound3)) return;
  _isPlaySound = true;
  Loop(_isPlaySound156 ? ESound::spray156_HorseShoe
       : _isPlaySound2 ? ESound::step2_sound_HorseShoe
                       : ESound::step3_sound_HorseShoe);
}

void DragObject::OnStopSound() {
  _isPlaySound = false;
  for (ESound sound :
       {ESound::spray156_HorseShoe, ESound::step2_sound_HorseShoe, ESound::step3_sound_HorseShoe})
    Stop(sound);
}

void DragObject::OnColliderDown() {
  _grip.TakeByMiddle(kInFront);
  if (_hasEvents) OnStartStep.Raise();
}

void DragObject::OnColliderDrag() {
  // Both flags have to agree: _isDragging gives leave to drag, and _isDraggingStep takes it away
  // again.
  if (IsOverUi() || !_isDragging || _isDraggingStep) return;
  _scratchCard->SetInput(true);
  _grip.Follow(*this, GetMouseWorldPos());
  OnPlaySound();
  if (_hasEvents) OnDoingStep.Raise();
}

void DragObject::OnColliderUp() {
  // Sound and card input are off before the end handlers run, so those find the tool already
  // quiet.
  OnPause();
  if (_hasEvents) OnEndStep.Raise();
}

void DragObject::OnPause() {
  OnStopSound();
  _scratchCard->SetInput(false);
}

void AnimationSteam::OnStartAnimation() {
  // A jet that is still growing is stopped first, or two routines would write to the same picture.
  _animation.Stop();
  _spraySprite->Object().SetActive(true);
  _animation = Run(Grow());
}

void AnimationSteam::StopAnimation() {
  _animation.Stop();
  _spraySprite->Object().SetActive(false);
}

Task AnimationSteam::Grow() {
  // The first image shows at once, the second after 0.1 s and the third after 0.2 s, and that one
  // stays.
  for (std::size_t frame = 0; frame < 3; ++frame) {
    if (frame > 0) co_await Seconds(0.1);
    _spraySprite->SetImage(_listSprite.at(frame));
  }
}

void SprayNozzle::PlayFxGrinder() {
  if (_fxGrinder) _fxGrinder->Play();
}

void SprayNozzle::StopFxGrinder() {
  if (_fxGrinder) _fxGrinder->Stop();
}

void SprayNozzle::OnDisabled() {
  PausedTool::OnDisabled();
  StopFxGrinder();
  // Vibration goes through one shared manager, so only the part marked as the grinder stops it.
  if (_grinder) VibrationManager::Instance().StopVibrate();
  if (_fxWater) _fxWater->Stop();
}

void SprayNozzle::OnColliderDown() {
  if (!PickUp()) return;
  if (_animationSteam) _animationSteam->OnStartAnimation();
  if (_fxWater) _fxWater->Play();
}

void SprayNozzle::OnColliderUp() {
  // There is no check for the interface here, because a release over a button must end the jet as
  // well.
  if (_animationSteam) _animationSteam->StopAnimation();
  if (_fxWater) _fxWater->Stop();
}

void SprayNozzle::OnPause() {
  OnColliderUp();
  StopFxGrinder();
}

void Sprayer::SetUp(ScratchCard& card, EScratch mode) {
  card.SetMode(mode);
  // The mode goes to the card of the step, but the brush offset goes to the one card both steps
  // share for it.
  _scratchCardManager->SetBrushOffset(_offsetSpray);
}

void Sprayer::OnDisabled() {
  PausedTool::OnDisabled();
  OnColliderUp();
}

void Sprayer::OnColliderDown() {
  // PickUp stands first because it also plays the sound, which is heard even when there is no
  // water effect.
  if (PickUp() && _fxWater) _fxWater->Play();
}

void Sprayer::OnColliderUp() {
  if (_fxWater) _fxWater->Stop();
}

void Sprayer::OnPause() {
  Stop(ESound::Spray2_HandBag);
  OnColliderUp();
}

void Razor::OnTriggerDot() {
  _dot1Object->Object().SetActive(false);
  _dot2Object->Object().SetActive(true);
}

void Razor::OnFirstFrame() {
  _scratchCardInput->SetBrushOffset(_offsetSpray);
  _dot1Object->OnTriggerRazor.Add(this, &Razor::OnTriggerDot);
}

void RazorFx::OnTriggerEnter(Collider& other) {
  if (other.Object().Tag() == "HorseShoe/Dirty") _fxHook->Play();
}

void RazorFx::OnDisabled() {
  if (_fxHook) _fxHook->Stop();
}

void Pliers::SlideIn() {
  if (_isDragging || _isPlaySound) return;
  _slide.Kill();
  _slide = MoveX(*this, kToolX, 1).Local().Ease(EEase::OutBack);
}

void Pliers::OnTriggerPliers() {
  // The exchange returns the old value, so only the first trigger starts the pull. The same write
  // locks out further drags and the glide home.
  if (!std::exchange(_isDragging, true)) Run(Pull());
}

Task Pliers::Pull() {
  // A slide still running would keep moving the pliers away from the position set below.
  _slide.Kill();
  _polygonCollider->SetEnabled(false);
  SetLocalPosition({1.57f, 0.41f, 0});
  co_await RealSeconds(0.1);
  Play(ESound::drop_cat);
  _pliersSprite->SetImage(_sprite2);
  VibrationManager::Instance().Vibrate(150);
  co_await RealSeconds(0.2);
  _pliersSprite->SetImage(_sprite1);
  _dot2Object->Object().SetActive(false);
  co_await RealSeconds(0.3);
  Fade(*_pliersSprite, 0, 0.6f);
  // The event is raised as the fade starts, about 0.6 s after the trigger, and does not wait for
  // the fade to end.
  OnEndStep.Raise();
  // The lock ends the handling of drags but not their sound, so the loop is stopped here if the
  // player is still holding on.
  OnPause();
}

void Pliers::OnColliderDown() {
  _grip.TakeByMiddle(kInFront);
  PickUp();
}

void Pliers::OnColliderDrag() {
  if (IsOverUi() || _isDragging) return;
  _slide.Kill();
  _grip.Follow(*this);
  if (!std::exchange(_isPlaySound, true)) Loop(ESound::step4_sound_HorseShoe);
}

// Once they have the nail, they keep hold of it.
void Pliers::OnColliderUp() {
  OnPause();
  if (!_isDragging) GlideHome::ToLocal(*this, _initPosition);
}

void Pliers::OnPause() {
  _isPlaySound = false;
  Stop(ESound::step4_sound_HorseShoe);
}

void BandageDrag::OnColliderDown() {
  _grip.TakeByMiddle({0, 0, 1});
  if (!_isDragging) PickUp();
}

void BandageDrag::OnColliderDrag() {
  if (IsOverUi() || _isDragging) return;
  _slide.Kill();
  _grip.Follow(*this);
}

void BandageDrag::OnColliderUp() {
  Play(ESound::drop_cat);
  GlideHome::ToLocal(*this, _initTransform);
}

void BandageDrag::OnTriggerEnter(Collider& other) {
  // The tag is tested first, so touching something else leaves the flag alone. After the first hit
  // the flag turns further ones away.
  if (other.Object().Tag() != "HorseShoe/Bandage" || std::exchange(_isDragging, true)) return;
  Fade(*_bandageSpriteDrag, 0, 0.2f);
  Play(ESound::step7_sound_HorseShoe);
  // The bandage in place takes 0.5 s to appear, longer than the dragged one takes to vanish, and
  // the step ends when it is fully there.
  Fade(*_bandageSprite, 1, 0.5f).OnComplete({this, [this] { OnEndStep7.Raise(); }});
}

}  // namespace QuilMar::HorseShoe
