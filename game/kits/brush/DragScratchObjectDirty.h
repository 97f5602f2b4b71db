#pragma once
#include "engine/scratch/ScratchCard.h"
#include "game/kits/common/PerFrame.h"
#include "game/kits/phase/DragAndDropByEventTrigger.h"

// A brush that gets dirty while it cleans.
class DragScratchObjectDirty : public DragAndDropByEventTrigger {
 public:
  void OnHold() override {
    DragAndDropByEventTrigger::OnHold();
    if (!_grip.isHeld || !_card->WasScratched()) return;
    _imgDirty->SetAlpha(_imgDirty->Alpha() + PerFrame(_dirtyInscrease));
  }

 protected:
  Ref<Picture> _imgDirty;
  Ref<ScratchCard> _card;
  float _dirtyInscrease = 0.01f;  // for each frame, of 60 a second

  BOOST_DESCRIBE_CLASS(DragScratchObjectDirty, (DragAndDropByEventTrigger), (),
                       (_imgDirty, _card, _dirtyInscrease), ())
};
