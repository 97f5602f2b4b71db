/*
 * Gives the things the player handles in the car wash their motion and sound. The tool polls the
 * finger and tells listeners through OnBeingHeld when it is taken or dropped. Its slides and fades
 * set _isTweening until they complete, and OnFrame does no polling while that is set. Trash, bin
 * and chair leave the dragging to their callers and offer tests, sounds and tweens.
 */
#include "game/levels/CarWashLevel/Props.h"

#include "engine/draw/Camera.h"
#include "game/framework/AudioManager.h"
#include "game/framework/LevelRest.h"
#include "game/kits/common/GlideHome.h"
#include "game/kits/polling/PollHold.h"

namespace CarWashLevel {

CONTENT_TYPE(CarWashTool);
CONTENT_TYPE(CarWashTrash);
CONTENT_TYPE(CarWashTrashBin);
CONTENT_TYPE(CarWashChair);

// ---- Tool

void CarWashTool::OnFrame() {
  if (_isTweening) return;
  auto pick = [this](Vec3 point) {
    if (!_sprite->WorldBounds().Contains(point)) return false;
    _isBeingHeld = true;  // already for those who listen
    OnBeingHeld.Raise(true);
    SetParticleActive(true);
    // Read again, since a listener may have called DropTool during the raise, which clears the
    // flag.
    return _isBeingHeld;
  };
  auto follow = [this](Vec3 point) {
    if (_isFollowMouse) SetLocalPosition(point);
  };
  PollHold(_isBeingHeld, pick, follow, [this](bool) { DropTool(); });
}

void CarWashTool::DropTool() {
  if (_isAutoSnapBackToPosition) GlideHome::ToLocal(*this, _originalPosition);
  // Cleared before the event, so listeners that ask IsBeingHeld() already get false.
  _isBeingHeld = false;
  OnBeingHeld.Raise(false);
  SetParticleActive(false);
}

void CarWashTool::SetParticleActive(bool isActive) {
  if (!_particle) return;
  isActive ? _particle->Play() : _particle->Stop();
}

void CarWashTool::SlideInFrom(Vec3 start, float duration, EEase ease) {
  _isTweening = true;
  Move(*this, start, duration).Local().From().Ease(ease).OnComplete({this, [this] { _isTweening = false; }});
}

void CarWashTool::SlideInFrom(bool isFlip) {
  Bounds screen = Camera::Level().Visible();
  // On a screen from (-5, -9) to (5, 9) the slide starts at (-5, -9) when flipped and at (5, -9)
  // otherwise.
  SlideInFrom({isFlip ? screen.min.x : screen.max.x, screen.min.y}, 0.5f, EEase::InBack);
}

void CarWashTool::FadeTo(float fadeValue, float fadeTime, Callback<> onComplete) {
  _isTweening = true;
  KillTweens(*_sprite);
  // A fade killed halfway may have left the picture partly transparent, so it starts from full
  // again.
  _sprite->SetAlpha(1);
  Fade(*_sprite, fadeValue, fadeTime).OnComplete({this, [this, onComplete] {
                                                    // Cleared first, so that the callback finds the tool
                                                    // free and a slide it starts keeps its own flag.
                                                    _isTweening = false;
                                                    onComplete();
                                                  }});
}

// ---- Trash

void CarWashTrash::PlaySound() { AudioHelper::PlaySoundIfNotPlaying(ESound::pick); }

bool CarWashTrash::CanDrag(Vec3 point) const {
  constexpr Vec2 kBeside{0.25f, 0.25f};
  Bounds bounds = _sprite->WorldBounds();
  // A picture from x 1 to 2 can be grabbed from 0.75 to 2.25.
  return Object().IsShown() && Bounds{bounds.min - kBeside, bounds.max + kBeside}.Contains(point);
}

void CarWashTrashBin::OnEnabled() {
  MoveX(*this, Camera::Level().Visible().max.x, 0.5f).Local().From().Ease(EEase::Linear).Replace();
}

void CarWashTrashBin::PunchScale() {
  KillTweens(*_visualObject);
  _visualObject->SetScale(1);
  ::PunchScale(*_visualObject, {0.15f, 0.15f, 0.15f}, 0.15f, 2, 1).Ease(EEase::Linear);
}

void CarWashTrashBin::FadeTo(float fadeValue, float fadeTime, Callback<> onComplete) {
  for (Picture* sprite : {&*_backSprite, &*_frontSprite}) {
    KillTweens(*sprite);
    sprite->SetAlpha(1);
  }
  Fade(*_frontSprite, fadeValue, fadeTime);
  // Both fades last equally long, so the callback hangs on one of them and runs once.
  Fade(*_backSprite, fadeValue, fadeTime).OnComplete(std::move(onComplete));
}

// ---- Seats

void CarWashChair::ScaleAndMove(float scale, Vec3 target) {
  OnLifted.Raise();
  _isTweening = true;
  SceneObject& seat = *this;
  KillTweens(seat);
  Sequence flight(*this);
  // Growing and flying take half a second each, so IsTweening() holds for about one second.
  flight.Then(Scale(seat, scale, 0.5f)).Then(Move(seat, target, 0.5f).Local());
  flight.Ease(EEase::OutQuad).OnComplete({this, [this] { _isTweening = false; }});
}

void CarWashChair::PlaySound() { AudioHelper::PlaySoundIfNotPlaying(ESound::CarWash_MoveItem); }

void CarWashChair::OnEnabled() { LevelRest::OnChange.Add(this, &CarWashChair::FallSilent); }

void CarWashChair::OnDisabled() { LevelRest::OnChange.Remove(this, &CarWashChair::FallSilent); }

// Does not ask which way the rest changed, so the sound stops at its start and its end alike.
void CarWashChair::FallSilent() { AudioManager::Instance().StopSound(ESound::CarWash_MoveItem); }

// ---- Horn

// Honks when it is tapped.
class CarWashHorn : public Component {
 public:
  void OnColliderDown() override { AudioHelper::PlaySoundIfNotPlaying(ESound::CarWash_Horn); }

  BOOST_DESCRIBE_CLASS(CarWashHorn, (Component), (), (), ())
};
CONTENT_TYPE(CarWashHorn);

}  // namespace CarWashLevel
