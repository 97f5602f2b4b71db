/*
 * Turns the finger's presses, drags and releases into the three events that a bag step listens to,
 * and opens or shuts the scratch cards around them. A press opens the card before the step is
 * told, and a release shuts it first, so the step measures a card that takes no more input. The
 * glue brush differs: it passes press and release straight on and leaves the card to its step.
 * When a step is done its tool drops its listeners, locks and fades out.
 */
#include "game/levels/HandbagLevel/Tools.h"

#include "engine/motion/Tween.h"
#include "engine/scene/World.h"
#include "game/framework/UIManager.h"
#include "game/kits/common/GlideHome.h"
#include "game/shell/level/VibrationManager.h"

namespace QuilMar::HandBag {

CONTENT_TYPE(BagTool);
CONTENT_TYPE(DragItemHandBag);
CONTENT_TYPE(SprayerItem);
CONTENT_TYPE(BrushItem);
CONTENT_TYPE(SandPaper);
CONTENT_TYPE(JarColor);
CONTENT_TYPE(Brush2Item);

// Adds to the listeners already there. After RemoveAllEvent it does nothing, so a finished tool
// cannot be hooked up again.
void BagTool::SetCallback(Callback<> onStartStep, Callback<> onDoingStep, Callback<> onEndStep) {
  if (!_hasEvents) return;
  OnStartStep.Add(std::move(onStartStep));
  OnDoingStep.Add(std::move(onDoingStep));
  OnEndStep.Add(std::move(onEndStep));
}

void BagTool::RemoveAllEvent() {
  _hasEvents = false;
  for (Event<>* event : {&OnStartStep, &OnDoingStep, &OnEndStep}) event->Clear();
}

void BagTool::ResetPosition() { GlideHome::ToLocal(*this, _initPosition); }

void BagTool::EndStep() {
  // The flag halts a drag that is still under way, since FollowFinger then refuses; switching off
  // the collider keeps out new presses.
  _isDrag = true;
  _polygonCollider->SetEnabled(false);
}

bool BagTool::FollowFinger() {
  if (_isDrag || UIManager::Instance().IsPointerOverUIObject()) return false;
  _grip.Follow(*this);
  return true;
}

void DragItemHandBag::OnTimeout() {
  if (!Object().IsShown()) return;
  _scratchCard->SetInput(false);
  VibrationManager::Instance().StopVibrate();
}

void DragItemHandBag::OnDisabled() {
  _grip.StayAtRest();
  VibrationManager::Instance().StopVibrate();
}

void DragItemHandBag::OnColliderDown() {
  if (UIManager::Instance().IsPointerOverUIObject()) return;
  AudioManager::Instance().PlaySound(ESound::wqp_Pickup_Ice_Cream);
  _scratchCard->SetInput(true);
  OnStartStep.Raise();
}

void DragItemHandBag::OnColliderDrag() {
  if (FollowFinger()) OnDoingStep.Raise();
}

void DragItemHandBag::OnColliderUp() {
  _scratchCard->SetInput(false);
  OnEndStep.Raise();
}

void SprayerItem::StopSpraying() {
  AudioManager::Instance().StopSound(ESound::Spray2_HandBag);
  _fxSpray->Stop();
}

void SprayerItem::OnDisabled() {
  DragItemHandBag::OnDisabled();
  AudioManager::Instance().StopSound(ESound::Spray2_HandBag);
}

void SprayerItem::OnPause() {
  StopSpraying();
  OnTimeout();
}

void BrushItem::EndStep() {
  BagTool::EndStep();
  // The object lives until the fade ends and is then destroyed, so nothing may use this tool
  // afterwards. The other tools fade but are kept.
  Fade(*_sprite, 0, 0.6f).OnComplete({this, [this] { World::Destroy(Object()); }});
}

void SandPaper::EndStep() {
  BagTool::EndStep();
  Fade(*_sprite, 0, 0.6f);
}

void SandPaper::OnDisabled() {
  DragItemHandBag::OnDisabled();
  AudioManager::Instance().StopSound(ESound::Rub_HandBag);
}

void SandPaper::OnColliderDown() {
  // The base makes the same test, but too late for the two extra cards, which would already be
  // open.
  if (UIManager::Instance().IsPointerOverUIObject()) return;
  SetOtherInputs(true);
  DragItemHandBag::OnColliderDown();
}

void SandPaper::OnColliderUp() {
  // Shut before the base raises OnEndStep, so all three cards are closed when the step hears of
  // the release.
  SetOtherInputs(false);
  DragItemHandBag::OnColliderUp();
}

void SandPaper::OnPause() {
  AudioManager::Instance().StopSound(ESound::Rub_HandBag);
  OnTimeout();
  SetOtherInputs(false);
}

void SandPaper::SetOtherInputs(bool isOn) {
  _scratchCardStep7->SetInput(isOn);
  _scratchCardStep5->SetInput(isOn);
}

void JarColor::EndStep() {
  BagTool::EndStep();
  Fade(*_sprite, 0, 0.6f);
}

void JarColor::OnColliderDown() {
  DragItemHandBag::OnColliderDown();
  _spriteJar->SetImage(_sprite2);
}

void JarColor::OnColliderUp() {
  DragItemHandBag::OnColliderUp();
  _spriteJar->SetImage(_sprite1);
}

void Brush2Item::EndStep() {
  BagTool::EndStep();
  Fade(*_spriteBrush, 0, 0.6f);
  Fade(*_spriteBrush2, 0, 0.6f);
}

void Brush2Item::OnDisabled() { AudioManager::Instance().StopSound(ESound::Glue_Attach_HandBag); }

void Brush2Item::OnColliderDrag() {
  if (!FollowFinger()) return;
  // A dry brush fails the first test and leaves the flag alone, so the sound is set up once, on
  // the first drag that follows the finger with glue on.
  if (_isCollision && !std::exchange(_isSetSound, true)) {
    _playSoundStep->SetColliderName("Brush2");
    _playSoundStep->SetSound(ESound::Glue_Attach_HandBag);
    AudioManager::Instance().PlaySound(ESound::Glue_Attach_HandBag);
  }
  OnDoingStep.Raise();
}

void Brush2Item::OnTriggerEnter(Collider& other) {
  if (other.Object().Tag() != "HandBag/Glue") return;
  // Nothing here sets this back, so one dip lasts for the whole step.
  _isCollision = true;
  _spriteBrush->SetImage(_brushAfter);
}

}  // namespace QuilMar::HandBag
