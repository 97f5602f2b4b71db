#pragma once
#include "game/kits/common/Cards.h"
#include "game/kits/common/PlaySound.h"

// Watches the card on its object while somebody works on it: it sounds in short bursts for as long as the
// card changes, and tells when the card is done. Those that derive from it say when that is, and who counts
// it.
class ScratchWatch : public Component {
 public:
  void SetSound(PlaySound& sound) { _sound = sound; }

  void OnWake() override;
  void OnFrame() override;
  void OnDisabled() override;

 protected:
  // Each value that comes while the card takes the finger; what code fills or clears is left out.
  virtual void OnProgress(float progress) = 0;
  // Reports one condition to the family's counter.
  virtual void Count() = 0;

  // Begins a burst unless one runs. It lasts its time, whatever happens meanwhile.
  void Sound(float progress);
  virtual void BeginBurst(float progress);
  virtual void EndBurst();
  void Complete();

  bool _isCondition = true;
  Ref<PlaySound> _sound;
  Event<> _onCount;
  float _burstSeconds = 0.6f;
  float _timeout = 0;  // what is left of the burst
  float _lastProgress = 0;
  Ref<ScratchCard> _scratchCard;

 private:
  void Receive(float progress);

  BOOST_DESCRIBE_CLASS(ScratchWatch, (Component), (SetSound), (_isCondition, _sound, _onCount), ())
};
