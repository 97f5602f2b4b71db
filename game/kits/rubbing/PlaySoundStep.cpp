/*
 * Runs a sound, and a tool's effect if there is one, while a named collider moves over a surface.
 * Entering starts both, staying samples the movement to stop or restart them, and leaving,
 * disabling or a change of `LevelRest` ends them. `_begun` ties `Begin` to `FallQuiet`: it holds
 * the sound of a start that hasn't been stopped yet.
 */
#include "game/kits/rubbing/PlaySoundStep.h"

#include "engine/scene/Clock.h"
#include "game/framework/LevelRest.h"

CONTENT_TYPE(EffectTool);
CONTENT_TYPE(QuilMar::HandBag::PlaySoundStep);
CONTENT_TYPE(QuilMar::HandBag::PlaySoundAndFx);
CONTENT_TYPE(QuilMar::HandBag::PlaySoundAndFxStep);
CONTENT_TYPE(QuilMar::HorseShoe::PlaySoundAndFx);
CONTENT_TYPE(QuilMar::FootCat::PlaySoundAndFx1);

namespace Tovari::HorseShoe {

// Only marks the place where a tool is heard.
class PlaySoundCollision : public Component {
  BOOST_DESCRIBE_CLASS(PlaySoundCollision, (Component), (), (), ())
};
CONTENT_TYPE(PlaySoundCollision);

}  // namespace Tovari::HorseShoe

namespace QuilMar::HandBag {

// Surfaces that share a body above them take no notice of each other.
void PlaySoundStep::OnWake() {
  if (!Object().FindAbove<Body>()) Object().GetOrAdd<Body>();
}

void PlaySoundStep::OnEnabled() { LevelRest::OnChange.Add(this, &PlaySoundStep::FallQuiet); }

void PlaySoundStep::OnDisabled() {
  LevelRest::OnChange.Remove(this, &PlaySoundStep::FallQuiet);
  FallQuiet();
}

void PlaySoundStep::OnTriggerEnter(Collider& other) {
  if (other.Object().Name() != _colliderName) return;
  FallQuiet();
  Begin();
}

void PlaySoundStep::OnTriggerStay(Collider& other) {
  if (other.Object().Name() != _colliderName || Clock::Time() <= _checkTime) return;
  _checkTime = Clock::Time() + 0.1;
  const Vec3 way = other.Position() - _lastPos;
  // Rest means less than 0.00001 from `_lastPos`, compared as squares to spare the root.
  // `_lastPos` stays as it is then, so very slow steps add up until they count as movement.
  if (way.x * way.x + way.y * way.y + way.z * way.z < 1e-10f) return FallQuiet();
  _lastPos = other.Position();
  if (_soundBrushSoap && !IsSounding()) Begin();
}

void PlaySoundStep::OnTriggerExit(Collider&) { FallQuiet(); }

bool PlaySoundStep::IsSounding() const {
  // Compares with `_begun`, not `_eSound`, which `SetSound` may have changed since the start.
  return _soundBrushSoap && !_soundBrushSoap->IsFree() && _soundBrushSoap->SoundKey == _begun;
}

void PlaySoundStep::Begin() {
  _soundBrushSoap = AudioManager::Instance().PlaySound(_eSound, 1, 0, true);
  _begun = _eSound;
  if (const auto owner = EffectOwner()) owner->PlayFx();
}

void PlaySoundStep::FallQuiet() {
  // Lets each start be answered by one stop, however often this is called.
  if (!_begun) return;
  if (IsSounding()) _soundBrushSoap->Stop();
  _begun.reset();
  if (const auto owner = EffectOwner()) owner->StopFx();
}

}  // namespace QuilMar::HandBag
