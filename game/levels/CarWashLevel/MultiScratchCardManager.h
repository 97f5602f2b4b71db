#pragma once
#include "engine/scratch/ScratchCard.h"
#include "engine/touch/Collider.h"

namespace CarWashLevel {

// One hidden blob. The finger brings it out, and can wipe it away from then on.
class Scratch : public Component {
 public:
  Event<> OnSpriteEnable;
  Event<> OnCompleted;

  void OnRaycast();
  // One that is out never gets its collider back.
  void EnableCollider(bool value);
  void EnableInput(bool value) { _scratchCardManager->SetInput(value); }
  void SetOffset(Vec3 offset) { _scratchCardManager->SetBrushOffset(offset); }

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void OnProgress(float progress);

  Ref<Picture> _sprite = ".";
  Ref<Collider> _collider = ".";
  Ref<ScratchCard> _scratchCardManager = ".";
  bool _isCompleted = false;

  BOOST_DESCRIBE_CLASS(Scratch, (Component), (EnableInput, OnSpriteEnable, OnCompleted), (),
                       (_sprite, _collider, _scratchCardManager))
};

// Counts how many of its blobs are out, and how many are wiped away again.
class MultiScratchCardManager : public Component {
 public:
  Event<> OnAllSpriteEnabled;
  Event<float> OnSpriteEnableProgress;
  Event<> OnScratchComplete;
  Event<float> OnScratchProgress;

  // Counts anew, as soon as every blob's object is switched on.
  void Init() { Run(Watch()); }
  void SetActive(bool value) { Object().SetActive(value); }
  // Whether the held finger brings blobs out.
  void ToggleCollider(bool value);
  void SetOffset(Vec3 offset);
  int NumSpriteEnable() const { return _numSpriteEnable; }
  void SetNumSpriteEnable(int value);
  int NumScratchComplete() const { return _numScratchComplete; }
  void SetNumScratchComplete(int value);

  void OnFrame() override;
  void OnDisabled() override { Unwatch(); }

 private:
  Task Watch();
  void Unwatch();
  void OnRevealed() { SetNumSpriteEnable(_numSpriteEnable + 1); }
  void OnWiped() { SetNumScratchComplete(_numScratchComplete + 1); }
  float ShareOf(int count) const { return static_cast<float>(count) / static_cast<float>(_scratches.size()); }

  std::vector<Ref<Scratch>> _scratches;
  Vec3 _offset;
  bool _colliderEnabled = false;
  int _numSpriteEnable = 0;
  int _numScratchComplete = 0;

  BOOST_DESCRIBE_CLASS(MultiScratchCardManager, (Component),
                       (Init, SetActive, ToggleCollider, SetOffset, OnAllSpriteEnabled,
                        OnSpriteEnableProgress, OnScratchComplete, OnScratchProgress),
                       (), (_scratches))
};

}  // namespace CarWashLevel
