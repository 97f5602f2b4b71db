#include "game/kits/common/CardBinding.h"

#include "game/kits/common/ToolDrag.h"

CONTENT_TYPE(CardBinding);

void CardBinding::SwitchInputWith(ToolDrag& tool) {
  _tool = tool;
  tool.OnBeginDrag.Add(this, [this] { SetAtWork(true); });
  tool.OnEndDrag.Add(this, [this] { SetAtWork(false); });
}

void CardBinding::LinkTo(ToolDrag& tool) {
  SwitchInputWith(tool);
  for (const auto& card : _cardList) {
    if (card) tool.SetScratchOffset(card->BrushOffset().XY(), *this);
  }
}

void CardBinding::SetAtWork(bool isAtWork) {
  _isAtWork = isAtWork;
  Cards::SetInput(_cardList, isAtWork);
}

// A tool that is locked in the hand, or refused as it is taken, tells no end of its drag.
void CardBinding::OnFrame() {
  if (_isAtWork && !_tool->IsDragging()) SetAtWork(false);
}

void CardBinding::OnDisabled() {
  if (_isAtWork) SetAtWork(false);
}
