/*
 * Brings hidden blobs out under a held finger and counts how far they are revealed and then wiped.
 * Init starts Watch, which waits for the blobs' objects and then listens to them. OnFrame
 * hit-tests the finger and calls OnRaycast, which shows the sprite and raises OnSpriteEnable; the
 * scratch card's progress later leads to OnCompleted. The manager counts both events and passes
 * them on as shares.
 */
#include "game/levels/CarWashLevel/MultiScratchCardManager.h"

#include "engine/touch/Pointer.h"

namespace CarWashLevel {

CONTENT_TYPE(Scratch);
CONTENT_TYPE(MultiScratchCardManager);

void Scratch::OnEnabled() {
  _scratchCardManager->OnProgress.Add(this, &Scratch::OnProgress);
  _sprite->SetEnabled(false);
}

void Scratch::OnDisabled() { _scratchCardManager->OnProgress.Remove(this, &Scratch::OnProgress); }

void Scratch::OnRaycast() {
  if (_sprite->IsEnabled()) return;
  _sprite->SetEnabled(true);
  EnableCollider(false);
  OnSpriteEnable.Raise();
}

void Scratch::EnableCollider(bool value) {
  if (value && _sprite->IsEnabled()) return;
  _collider->SetEnabled(value);
}

void Scratch::OnProgress(float progress) {
  if (progress <= 0.95f) return;
  _scratchCardManager->Fill();
  // The old flag decides, so later reports above the limit do not raise OnCompleted twice.
  if (!std::exchange(_isCompleted, true)) OnCompleted.Raise();
}

Task MultiScratchCardManager::Watch() {
  _numSpriteEnable = 0;
  _numScratchComplete = 0;
  SetActive(true);
  co_await Until([this] {
    return std::ranges::all_of(_scratches, [](const auto& blob) { return blob->Object().IsActive(); });
  });
  // Removes this manager's earlier handlers, so that a second Init does not count each blob twice.
  Unwatch();
  for (const auto& blob : _scratches) {
    blob->OnSpriteEnable.Add(this, &MultiScratchCardManager::OnRevealed);
    blob->OnCompleted.Add(this, &MultiScratchCardManager::OnWiped);
  }
}

void MultiScratchCardManager::Unwatch() {
  for (const auto& blob : _scratches) {
    if (!blob) continue;
    blob->OnSpriteEnable.Remove(this, &MultiScratchCardManager::OnRevealed);
    blob->OnCompleted.Remove(this, &MultiScratchCardManager::OnWiped);
  }
}

void MultiScratchCardManager::OnFrame() {
  if (!_colliderEnabled || !Pointer::IsHeld()) return;
  Vec3 point = Pointer::WorldPosition() + _offset;
  for (const auto& blob : _scratches) {
    Ref<Collider> collider = blob->Object().Get<Collider>();
    // Ends at the first hit, so at most one blob comes out per frame and list order decides
    // between overlapping ones.
    if (collider && collider->IsRunning() && collider->Contains(point)) return blob->OnRaycast();
  }
}

void MultiScratchCardManager::SetNumSpriteEnable(int value) {
  _numSpriteEnable = value;
  // With eight blobs, a count of 2 goes out as 0.25.
  OnSpriteEnableProgress.Raise(ShareOf(value));
  if (value == static_cast<int>(_scratches.size())) OnAllSpriteEnabled.Raise();
}

void MultiScratchCardManager::SetNumScratchComplete(int value) {
  _numScratchComplete = value;
  OnScratchProgress.Raise(ShareOf(value));
  if (value == static_cast<int>(_scratches.size())) OnScratchComplete.Raise();
}

void MultiScratchCardManager::ToggleCollider(bool value) {
  if (value == _colliderEnabled) return;
  _colliderEnabled = value;
  for (const auto& blob : _scratches) blob->EnableCollider(value);
}

void MultiScratchCardManager::SetOffset(Vec3 offset) {
  _offset = offset;
  for (const auto& blob : _scratches) blob->SetOffset(offset);
}

}  // namespace CarWashLevel
