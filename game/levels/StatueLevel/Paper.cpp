/*
 * Unwraps a brush and shows its note. A tap on the paper starts the wrapper of the current step,
 * which tears by itself while a pull downwards adds to it; both go through TearBy. When the
 * automatic tear has run its time, the wrapper has the paper show the note. When a finger drags a
 * tear that is through, the strip drops and the wrapper is destroyed. The paper finds its wrapper
 * by the controller's step, but its pictures by the count that SetCurrentPaper sets.
 */
#include "engine/scene/World.h"
#include "engine/touch/Pointer.h"
#include "game/framework/AudioManager.h"
#include "game/levels/StatueLevel/Painting.h"
#include "game/shell/level/HeartHandler.h"

namespace Tovari {

CONTENT_TYPE(Paper);

void Paper::SetCurrentPaper(int value) {
  _currentStepPaper = value;
  _isShowHeart = false;
}

void Paper::OnColliderDown() {
  ShowHeart();
  _isClickPaper = true;
}

void Paper::ShowHeart() {
  // Steps 2, 3 and 4 give 0, 1 and 2. The flag is exchanged last, so a tap outside the range
  // doesn't use up the reward.
  int index = _paintingController->CurrentStep() - 2;
  if (index < 0 || index >= std::ssize(_listTerable) || std::exchange(_isShowHeart, true)) return;
  HeartHandler::Instance().ReadyForNextStep();
  HeartHandler::Instance().Correct();
  AudioManager::Instance().PlaySound(ESound::ClickPaper);
  if (_listTerable[index]) _listTerable[index]->OnPlayAnimationPaper();
  _listPaperClick.at(_currentStepPaper)->SetActive(false);
}

void Paper::OnDonePlayAnimationPaper() {
  if (_currentStepPaper >= std::ssize(_listSprite)) return;
  // A fade to 0 may still be running and would pull the alpha down again.
  KillTweens(*_paperSprite);
  _paperSprite->SetImage(_listSprite[_currentStepPaper]);
  _paperSprite->SetAlpha(1);
}

void Paper::OnFadeLayerPaper(float value) { Fade(*_paperSprite, value, 0.5f); }

}  // namespace Tovari

namespace Vessar {

CONTENT_TYPE(Tearable);

void Tearable::OnPlayAnimationPaper() {
  Log::Info(" On Play Animation ");
  _isOpening = true;
  _isDoneScratch = false;
  _paperAni->SetActive(true);
  StartRoutine(MoveUpRoutine());
}

Task Tearable::MoveUpRoutine() {
  for (float elapsed = 0; elapsed < moveDuration; elapsed += Clock::DeltaTime()) {
    // The loop turns even while the clock stands still, and without this check the wrapper would
    // go on tearing. At 1 second of 10, a frame covers a tenth of what is left.
    if (Clock::DeltaTime() > 0) TearBy(elapsed / moveDuration);
    co_await NextFrame();
  }
  _paper->OnDonePlayAnimationPaper();
}

void Tearable::OnEndStep() {
  _paperAni->SetActive(false);
  _tearPaperAni->SetActive(true);
  Log::Info(" Show Paper ");
}

void Tearable::OnFrame() {
  if (Pointer::IsDown() && !Pointer::IsTaken()) {
    // The first pull is measured from here, not from where an earlier finger was.
    _offset = Pointer::WorldPosition();
    _isDragging = true;
  }
  if (Pointer::IsUp()) {
    _isDragging = false;
    _canPlaySound = true;
    AudioManager::Instance().StopSound(ESound::PaperTearing_2);
  }
  if (!_isDragging || _isPaper || !_isOpening) return;
  Pull(Pointer::WorldPosition());
  // A share of what is left may never quite reach the end, hence the range.
  if ((_maskTransform->Position() - _endTransformMask->Position()).XY().Length() > _range) return;
  // The strip gets its new parent before the destroy, so that it can go on falling without the
  // wrapper.
  DropPaperPiece();
  OnEndPaper();
  World::Destroy(Object());
}

void Tearable::OnDisabled() { AudioManager::Instance().StopSound(ESound::PaperTearing_2); }

void Tearable::Pull(Vec3 pointer) {
  Vec2 way = (pointer - std::exchange(_offset, pointer)).XY();
  // A move that is level, upwards or more than 1 to the right tears nothing, and lets the next
  // pull sound again.
  if (way.y >= 0 || way.x > 1) {
    _canPlaySound = true;
    return;
  }
  float distance = std::clamp(way.Length(), 0.1f, 1.0f);
  TearBy(distance * _speed * Clock::DeltaTime());
  if (distance > 0.12f && std::exchange(_canPlaySound, false))
    AudioManager::Instance().PlaySound(ESound::PaperTearing_2);
}

// By a share of the way that is left.
void Tearable::TearBy(float share) {
  // A pull of 1 at speed 40 in a frame of 0.05 seconds gives a share of 2; the clamp makes it 1,
  // which lands on the end and not beyond it.
  auto approach = [share](SceneObject& object, const SceneObject& end) {
    object.SetPosition(object.Position() + (end.Position() - object.Position()) * Clamp01(share));
  };
  approach(*_maskTransform, *_endTransformMask);
  approach(*_pieceTransform, *_endTransformPiece);
}

void Tearable::DropPaperPiece() {
  _pieceTransform->SetParent(Object().Parent()->Parent());
  _pieceTransform->Get<Body>()->SetFalling(true);
  _pieceTransform->Get<Picture>()->SetMasking(EMasking::None);
}

void Tearable::OnEndPaper() {
  if (std::exchange(_isDoneScratch, true)) return;
  OnDoneTearPaper.Raise();
  Log::Info(" OnDoneTearPaper ");
}

}  // namespace Vessar
