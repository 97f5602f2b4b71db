#pragma once
#include "engine/scratch/ScratchCard.h"
#include "engine/touch/Collider.h"
#include "game/kits/common/LoopSounds.h"

namespace Tovari::Brelmo {

// The card is untouched again. Its picture lies ten orders lower until then.
Task LayOut(ScratchCard& card);

// Stands beside a collider over a card. A brush that lies in the collider scratches the card at its own
// place, held or not, and sounds while it moves. When the card is done is for the step to say.
class ScratchDetect : public Component {
 public:
  void SetScratchSound(ESound sound);

  void OnWake() override;
  void OnDisabled() override { StopScratchSound(); }
  void OnTriggerEnter(Collider& other) override;
  void OnTriggerStay(Collider& other) override;
  void OnTriggerExit(Collider& other) override;

 private:
  bool IsBrush(const Collider& other) const { return other.Object().Name() == _brushTag; }
  void PlayScratchSound(Collider& brush);
  void StopScratchSound();

  std::string _brushTag = "Paint";  // the name of the brush's object, not its tag
  Ref<ScratchCard> _scratchCard = ".";
  ESound _soundWhenScratch = ESound::None;
  Ref<LoopSounds> _sounds;  // the brush's: it makes one noise, however many surfaces it lies on
  static inline std::vector<const ScratchDetect*> _sounding;
  Vec3 _latestPosition;
  double _checkTime = 0;  // of the next look at whether the brush has moved

  BOOST_DESCRIBE_CLASS(ScratchDetect, (Component), (SetScratchSound), (),
                       (_brushTag, _scratchCard, _soundWhenScratch))
};

}  // namespace Tovari::Brelmo
