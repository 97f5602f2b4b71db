/*
 * Turns the contact of a brush with a card's collider into scratches and a looping sound. Entering
 * starts a fresh stroke, staying scratches and checks now and then for movement, and leaving ends
 * both stroke and sound. The detectors that sound share one list, so a loop stops when no other
 * detector still needs it from the same brush.
 */
#include "game/kits/snapping/ScratchDetect.h"

#include "engine/scene/Clock.h"
#include "game/framework/LevelRest.h"

namespace Tovari::Brelmo {

CONTENT_TYPE(ScratchDetect);

Task LayOut(ScratchCard& card) {
  Picture& picture = *card.Object().Get<Picture>();
  picture.SetOrder(picture.Order() - 10);
  co_await Seconds(0.2);
  card.Mode() == EScratch::Erase ? card.Clear() : card.Fill();
  // Added back rather than restored, so a change of order made during the wait survives.
  picture.SetOrder(picture.Order() + 10);
}

void ScratchDetect::SetScratchSound(ESound sound) {
  // The old loop must stop while `_soundWhenScratch` still names it.
  if (sound != _soundWhenScratch) StopScratchSound();
  _soundWhenScratch = sound;
}

void ScratchDetect::OnWake() {
  Object().GetOrAdd<Body>();  // so that no brush needs one
  LevelRest::OnChange.Add(this, &ScratchDetect::StopScratchSound);
}

void ScratchDetect::OnTriggerEnter(Collider& other) {
  if (!IsBrush(other)) return;
  _scratchCard->EndStroke();  // the new one isn't joined to an old one
  PlayScratchSound(other);
}

void ScratchDetect::OnTriggerStay(Collider& other) {
  if (!IsBrush(other)) return;
  Vec3 place = other.Position();
  _scratchCard->ScratchAt(place);
  // Scratching happens on every call; only the check for movement below waits for its time.
  if (Clock::Time() <= _checkTime) return;
  _checkTime = Clock::Time() + 0.1;
  if (Distance(place, _latestPosition) < 0.00001f) return StopScratchSound();
  _latestPosition = place;
  PlayScratchSound(other);
}

void ScratchDetect::OnTriggerExit(Collider& other) {
  if (!IsBrush(other)) return;
  if (_scratchCard) _scratchCard->EndStroke();
  StopScratchSound();
}

void ScratchDetect::PlayScratchSound(Collider& brush) {
  if (_soundWhenScratch == ESound::None) return;
  _sounds = LoopSounds::Of(brush);
  _sounds->Play(_soundWhenScratch);
  // Entered once at most, however often the brush moves on.
  if (std::ranges::find(_sounding, this) == _sounding.end()) _sounding.push_back(this);
}

void ScratchDetect::StopScratchSound() {
  // It leaves the list first, so the search below sees only the others. One that wasn't sounding
  // stops nothing.
  if (!std::erase(_sounding, this) || !_sounds) return;
  auto sharesIt = [&](const ScratchDetect* other) {
    return other->_sounds == _sounds && other->_soundWhenScratch == _soundWhenScratch;
  };
  if (std::ranges::none_of(_sounding, sharesIt)) _sounds->Stop(_soundWhenScratch);
}

}  // namespace Tovari::Brelmo
