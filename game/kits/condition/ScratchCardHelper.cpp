#include "engine/scratch/ScratchCard.h"

namespace StepSystem {

// Turns the card on its object into one whose surface the player brings back.
class ScratchCardHelper : public Component {
 public:
  // Whole again, to be worn away from now on. Works on a card that was turned before.
  void SetToEraseMode() {
    if (!_scratchCard) return;
    _scratchCard->SetInput(false);
    _scratchCard->Clear();
    _scratchCard->SetMode(EScratch::Erase);
  }

  void OnFirstFrame() override {
    if (!_setToRestoreModeWhenStart) return;
    _scratchCard = Object().Get<ScratchCard>();
    _scratchCard->SetMode(EScratch::Restore);
    _scratchCard->Fill();
  }

 private:
  bool _setToRestoreModeWhenStart = false;
  Ref<ScratchCard> _scratchCard;

  BOOST_DESCRIBE_CLASS(ScratchCardHelper, (Component), (SetToEraseMode), (), (_setToRestoreModeWhenStart))
};
CONTENT_TYPE(ScratchCardHelper);

}  // namespace StepSystem
