/*
 * Supplies what the level's props share: frame animation, dragging, holding, a lifted drawing
 * order, a fading shadow, tilting and looped sounds. A drag runs from DragHandler's events through
 * CarriedProp, which changes the order, calls the prop's own hook and at the end raises Dropped. A
 * listener accepts a drop by disabling the drag handler, and otherwise the prop may return to
 * where it stood when the handler was enabled.
 */
#include "game/levels/PancakeLevel/Helpers.h"

#include "engine/scene/Clock.h"
#include "game/kits/common/GlideHome.h"

namespace Cooking {

class FrameByFrameAnimator : public Component {
 public:
  void StartAnimation() {
    _isPlaying = true;
    _timer = 0;
    _currentFrame = 0;
    if (!_frames.empty()) _spriteRenderer->SetImage(_frames.front());
  }

  void OnFirstFrame() override {
    if (_isAutoStart) StartAnimation();
  }

  void OnFrame() override {
    if (!_isPlaying || _frames.empty()) return;
    _timer += Clock::DeltaTime();
    if (_timer < 1 / _fps) return;
    // The remainder is kept, so the pace holds on average: at 10 frames a second, a step of 0.13
    // leaves 0.03 for the next picture. One call advances one picture at most.
    _timer -= 1 / _fps;
    if (++_currentFrame == _frames.size()) _currentFrame = _isLoop ? 0 : _frames.size() - 1;
    _spriteRenderer->SetImage(_frames[_currentFrame]);
  }

 private:
  Ref<Picture> _spriteRenderer = ".";
  std::vector<Image> _frames;
  bool _isAutoStart = true;
  float _fps = 10;
  bool _isLoop = true;
  bool _isPlaying = false;
  float _timer = 0;
  std::size_t _currentFrame = 0;

  BOOST_DESCRIBE_CLASS(FrameByFrameAnimator, (Component), (StartAnimation), (),
                       (_spriteRenderer, _frames, _isAutoStart, _fps, _isLoop))
};
CONTENT_TYPE(FrameByFrameAnimator);

}  // namespace Cooking

namespace Cooking::BanhXeo {

CONTENT_TYPE(DragHandler);
CONTENT_TYPE(HoldHandler);
CONTENT_TYPE(SortingHandler);
CONTENT_TYPE(LevelItem);
CONTENT_TYPE(CarriedProp);

// ---- Dragging

void DragHandler::OnEnabled() {
  // Enabling sets the home, so a prop must be standing where it belongs at that moment.
  _startPosition = Position().XY();
  _grip.LetGoAtRest(this, &DragHandler::OnTimeout);
}

void DragHandler::OnDisabled() {
  _grip.LetGo();
  _moveTween.Kill();
  _grip.StayAtRest();
}

void DragHandler::OnTimeout() {
  // Raised first, so that a listener can still accept the drop by disabling this handler.
  DragEnd.Raise();
  _grip.LetGo();
  if (!IsEnabled()) return;  // the drop was accepted, and the prop is where it is wanted
  _moveTween.Kill();
  GlideHome::To(*this, _startPosition);
}

void DragHandler::OnColliderDown() {
  if (Pointer::IsOverUi()) return;
  _center ? _grip.TakeByMiddle() : _grip.Take(Position());
  if (_playDragSound) PlaySound(ESound::SFX_Pick_Fruit);
  _moveTween.Kill();
  // Last, because a listener may refuse the pick and end the drag from within this event.
  DragBegin.Raise();
}

void DragHandler::OnColliderUp() {
  // A drag that OnTimeout has already ended must not end a second time on release.
  if (!_grip.LetGo()) return;
  if (_playDragSound) PlaySound(ESound::SFX_Place_Fruit);
  // Begun before DragEnd, so that a listener who accepts the drop can stop it: disabling the
  // handler kills this move.
  ReturnToStartPosition();
  DragEnd.Raise();
}

void DragHandler::OnFrame() {
  if (IsDragging()) _grip.Follow(*this);
}

void DragHandler::ReturnToStartPosition(Callback<> onComplete) {
  // Without a return onComplete is not called either.
  if (!_isReturnWhenDrop) return;
  Callback<> onArrival(this, [this, onComplete] {
    OnReturnToStartPosition.Raise();
    onComplete();
  });
  _moveTween = Move(*this, _startPosition, 0.5f).Replace().OnComplete(onArrival);
}

// ---- Holding

void HoldHandler::OnEnabled() {
  if (_mark) _mark->SetActive(true);
}

void HoldHandler::OnDisabled() {
  // Disabling in the middle of a hold ends it without raising StopHold.
  _isHolding = false;
  if (_mark) _mark->SetActive(false);
}

void HoldHandler::OnColliderDown() {
  if (Pointer::IsOverUi()) return;
  _isHolding = true;
  StartHold.Raise();
}

void HoldHandler::OnColliderUp() {
  _isHolding = false;
  StopHold.Raise();
}

// ---- Carrying

void CarriedProp::OnFirstFrame() {
  Draggable->DragBegin.Add(this, [this] {
    // Lifted before the hook, which may refuse the pick. In the other order the refusal would
    // lower nothing, and the prop would then stay raised.
    SetLifted(true);
    OnDragBegin();
  });
  Draggable->DragEnd.Add(this, [this] {
    SetLifted(false);
    OnDragEnd();
    Dropped.Raise();
  });
}

// A pause also ends the drags of props that nobody holds: those have nothing to undo.
void CarriedProp::SetLifted(bool isLifted) {
  // Only a real change counts: order 5 becomes 55 and then 5 again, and a second end of the drag
  // leaves it at 5.
  if (!_sortingGroup || std::exchange(_isLifted, isLifted) == isLifted) return;
  _sortingGroup->SetOrder(_sortingGroup->Order() + (isLifted ? 50 : -50));
}

// The shadow of a prop that stands on the counter. It fades as the prop is lifted away.
class RestingShadow : public Component {
 public:
  void OnFirstFrame() override { _home = Object().Parent()->LocalPosition(); }
  void OnFrame() override {
    // A quarter of a unit away leaves alpha 0.75; from one unit on the shadow is gone.
    _picture->SetAlpha(Clamp01(1 - FlatDistance(Object().Parent()->LocalPosition(), _home)));
  }

 private:
  Ref<Picture> _picture = ".";
  Vec3 _home;

  BOOST_DESCRIBE_CLASS(RestingShadow, (Component), (), (), (_picture))
};
CONTENT_TYPE(RestingShadow);

bool TiltTowards(SceneObject& object, float angle, float degreesASecond) {
  float rest = DeltaAngle(object.Angle(), angle);
  float step = degreesASecond * Clock::DeltaTime();
  // The last step lands exactly on the angle. From 0 to 45 at 90 degrees a second and 0.1 seconds
  // a frame, it turns 9 each time and is there on the fifth; the small margin absorbs rounding.
  bool isThere = std::abs(rest) <= step + 1e-3f;
  object.SetAngle(isThere ? angle : object.Angle() + std::copysign(step, rest));
  return isThere;
}

void SoundWhile(bool isOn, ESound sound) {
  if (isOn) {
    // Can be called in each frame without starting the sound anew.
    AudioHelper::PlaySoundIfNotPlaying(sound);
  } else {
    AudioManager::Instance().StopSound(sound);
  }
}

}  // namespace Cooking::BanhXeo
