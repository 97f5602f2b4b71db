#include "game/kits/common/CardBinding.h"

#include "game/kits/common/ToolDrag.h"

CONTENT_TYPE(CardBinding);

void CardBinding::SwitchInputWith(ToolDrag& tool) {
  tool.OnBeginDrag.Add(this, [this] { Cards::SetInput(_cardList, true); });
  tool.OnEndDrag.Add(this, [this] { Cards::SetInput(_cardList, false); });
}

void CardBinding::LinkTo(ToolDrag& tool) {
  SwitchInputWith(tool);
  for (const auto& card : _cardList) {
    if (card) tool.SetScratchOffset(card->BrushOffset().XY(), *this);
  }
}
