/*
 * Judges each press on a tool, moves the tool with the finger and finds out when its work is done.
 * After a right press Arm runs once, then Work in each frame in which the tool follows. Card tools
 * read their card's progress on release, and either raise the end event that their step listens to
 * or fly home. The flag _isCanDrag holds a card tool still before StartStep and any tool after
 * PutAway.
 */
#include "game/levels/CatPawLevel/Tools.h"

#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "game/framework/UIManager.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/VibrationManager.h"

namespace QuilMar::FootCat {

CONTENT_TYPE(FootCatController);
CONTENT_TYPE(DragItemFootCat);
CONTENT_TYPE(NailItem);
CONTENT_TYPE(CardItem);
CONTENT_TYPE(Item2);
CONTENT_TYPE(Item3);
CONTENT_TYPE(Item4);
CONTENT_TYPE(Item5);

void FootCatController::OnWake() {
  CameraController::Instance().SetSize(5.6f, false);
  CameraController::Instance().SetPosition(0, 0);
}

void DragItemFootCat::OnPickWrong() {
  _judge.Shake(*this, {this, [this] { _wayHome = Move(*this, _initPosition, 0.1f); }});
}

void DragItemFootCat::OnWake() {
  _initPosition = Position();
  _lift.Remember(*_spriteItem);
}

void DragItemFootCat::OnColliderDown() {
  if (UIManager::Instance().IsPointerOverUIObject()) return;
  Lift();
  if (_indexStep != _footCatController->CurrentStep()) {
    _grip.LetGo();
    Log::Info("Pick Wrong");
    OnPickWrong();
    return HeartHandler::Instance().Wrong();
  }
  Log::Info("Pick Correct");
  HeartHandler::Instance().Correct();
  _grip.TakeByMiddle({0, 0, -1});
  Arm();
}

void DragItemFootCat::OnColliderDrag() {
  // A hold that began too early isn't lost: once StartStep clears _isCanDrag, the same hold starts
  // to follow.
  if (!_grip.isHeld || _isCanDrag || UIManager::Instance().IsPointerOverUIObject()) return;
  // A tool caught in flight would otherwise be pulled home and to the finger at once.
  _wayHome.Kill();
  _grip.Follow(*this);
  Work();
}

void DragItemFootCat::GoHome() {
  _wayHome.Kill();
  _wayHome = Move(*this, _initPosition, 0.5f);
}

Tween DragItemFootCat::PutAway() {
  _isCanDrag = true;
  Object().Get<Collider>()->SetEnabled(false);
  return Fade(*_spriteItem, 0, 0.6f);
}

void NailItem::OnTriggerEnter(Collider& other) {
  if (other.Object().Tag() != "FootCat/Scissors" || !_polygonCollider->IsEnabled()) return;
  // Switched off before the event is raised, so one claw counts once however often the blades
  // touch it.
  _polygonCollider->SetEnabled(false);
  Run(FlyOff());
  OnTriggerScissors.Raise();
}

Task NailItem::FlyOff() {
  // A claw at height 1 hops to 1.8, up to 1.5 to either side, then falls to 1.8 - 6 = -4.2 and
  // fades.
  const Vec3 top = LocalPosition() + Vec3(Random::Range(-1.5f, 1.5f), 0.8f, 0);
  _spriteNail->SetOrder(5);
  co_await Jump(*this, top, 0.3f, 1, 0.2f).Local();
  co_await MoveY(*this, top.y - 6, 0.8f).Local();
  Fade(*_spriteNail, 0, 0.2f);
}

void CardItem::StartStep() {
  _isCanDrag = false;
  _isPlaySound = false;
  HeartHandler::Instance().ReadyForNextStep();
}

void CardItem::OnDisabled() {
  _grip.StayAtRest();
  StopSound();
}

// Between two steps the pick is right already, but the tool lies still: the bare finger mustn't work for it.
void CardItem::Arm() {
  _scratchCard->SetInput(!_isCanDrag);
  _scratchCard->SetMeasuring(false);
}

void CardItem::Work() {
  _scratchCard->SetInput(true);
  // exchange gives back the old flag, which is false only in the first frame of following, so
  // BeginWork runs once until LetGo resets it.
  if (!std::exchange(_isPlaySound, true)) BeginWork();
}

Task CardItem::LetGo() {
  _grip.LetGo();
  _lift.Restore();
  _scratchCard->SetMeasuring(true);
  // Measuring is off during the hold, so the card gets one frame to count before it is read. With
  // a threshold of 0.9, a progress of 0.85 sends the tool home, while 0.92 fills the rest and ends
  // the step.
  co_await NextFrame();
  _currentProgress = _scratchCard->Progress();
  if (!_isCanDrag && _currentProgress >= _doneAt) {
    _scratchCard->Fill();
    _scratchCard->SetMeasuring(false);
    OnEndStepp();
  } else {
    GoHome();
  }
  // Also runs after a press that never reached BeginWork, so each EndWork must cope with nothing
  // having begun.
  EndWork();
  _isPlaySound = false;
  _scratchCard->SetInput(false);
}

void CardItem::Rest() {
  StopSound();
  OnPause();
  _scratchCard->SetInput(false);
}

void Item2::Init() {
  CardItem::Init();
  _spriteItem->SetImage(_epilatorSprite1);
}

void Item2::OnEndStepp() {
  PutAway().OnComplete({this, [this] { Object().SetActive(false); }});
  OnEndStep3.Raise();
}

// The paw may ask for it while the level is torn down.
void Item2::StopFx() {
  if (_fxHairCat) _fxHairCat->Stop();
}

void Item2::OnDisabled() {
  CardItem::OnDisabled();
  VibrationManager::Instance().StopVibrate();
}

void Item2::OnColliderUp() {
  VibrationManager::Instance().StopVibrate();
  CardItem::OnColliderUp();
}

void Item2::Arm() {
  CardItem::Arm();
  VibrationManager::Instance().VibrateLoop(100, 100);
  Log::Info("Vibrate");
  _spriteItem->SetImage(_epilatorSprite2);
}

void Item2::EndWork() {
  _spriteItem->SetImage(_epilatorSprite1);
  StopFx();
  StopSound();
}

void Item3::OnPlayAnimation() {
  _bubbleRenderer->Object().SetActive(true);
  // Turns without end, 360 degrees every 0.6 seconds, until EndWork kills it.
  _tweenRotation = TurnBy(*_bubbleRenderer, 360, 0.6f).Ease(EEase::Linear).Loops(-1, ELoop::Incremental);
}

void Item3::OnEndStepp() {
  PutAway();
  OnEndStep4.Raise();
}

void Item3::OnWake() {
  CardItem::OnWake();
  _lift.Remember(*_bubbleRenderer);
}

void Item3::EndWork() {
  _bubbleRenderer->Object().SetActive(false);
  _tweenRotation.Kill();
}

// Unlike the others, it fades on its way home.
void Item4::OnEndStepp() {
  PutAway();
  GoHome();
  OnEndStep5.Raise();
}

void Item4::BeginWork() {
  AudioManager::Instance().PlaySound(ESound::step4_xit_cat, 1, 0, true);
  _fxSmoke->Object().SetActive(true);
  _fxSmoke->Play();
}

void Item4::EndWork() {
  _fxSmoke->Stop();
  _fxSmoke->Object().SetActive(false);
  StopSound();
}

void Item5::OnEndStepp() {
  StopSound();
  Fade(*_topLipstick, 0, 0.6f);
  Fade(*_topLipstick2, 0, 0.6f);
  PutAway().OnComplete({this, [] { AudioManager::Instance().PlaySound(ESound::SFX_Blink); }});
  OnEndStep6.Raise();
}

void Item5::OnWake() {
  CardItem::OnWake();
  _lift.Remember(*_topLipstick);
}

void Item5::BeginWork() {
  // Lift does nothing for this tool, so the cap is raised here. OnWake has remembered its order
  // and LetGo restores it, or it would gain 10 with every hold.
  _topLipstick->SetOrder(_topLipstick->Order() + 10);
  _topLipstick->SetEnabled(false);
}

void Item5::EndWork() { _topLipstick->SetEnabled(true); }

}  // namespace QuilMar::FootCat
