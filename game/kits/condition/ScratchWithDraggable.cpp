/*
 * Two ways to bind cards to the draggable on the same object: one links them as soon as it wakes,
 * the other waits for `Setup`. The second can also show, hide, clear or fill its cards at once,
 * skipping empty entries.
 */
#include "game/kits/condition/ScratchWithDraggable.h"

#include "game/kits/condition/Draggable.h"

namespace Vessar {

CONTENT_TYPE(ScratchWithDraggable);

void ScratchWithDraggable::OnWake() { LinkTo(*Object().Get<Draggable>()); }

}  // namespace Vessar

namespace CleanHeadphone {

CONTENT_TYPE(ScratchWithDraggable);

void ScratchWithDraggable::Setup() { SwitchInputWith(*Object().Get<Vessar::Draggable>()); }

void ScratchWithDraggable::SetActiveScratchCards(bool isActive) {
  for (auto& card : _cardList) {
    if (card) card->Object().SetActive(isActive);
  }
}

void ScratchWithDraggable::ClearInstantly() {
  for (auto& card : _cardList) {
    if (!card) continue;
    // Input goes off first and stays off afterwards, so whoever wants the card worked on again
    // must switch it on.
    card->SetInput(false);
    card->Clear();
  }
}

void ScratchWithDraggable::FillInstantly() {
  for (auto& card : _cardList) {
    if (!card) continue;
    card->SetInput(false);
    card->Fill();
  }
}

}  // namespace CleanHeadphone
