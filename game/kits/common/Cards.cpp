/*
 * Evens out the two directions of scratching: work on an erasing card raises its progress, on any
 * other lowers it. The list versions skip empty places.
 */
#include "game/kits/common/Cards.h"

#include "engine/touch/Pointer.h"

namespace Cards {

bool IsDone(const ScratchCard& card, float share) {
  // For a share of 0.75 an erasing card needs at least 0.75, any other at most 0.25.
  return card.Mode() == EScratch::Erase ? card.Progress() >= share : card.Progress() <= 1 - share;
}

void Finish(ScratchCard& card) { card.Mode() == EScratch::Erase ? card.Fill() : card.Clear(); }

void Finish(const std::vector<Ref<ScratchCard>>& cards) {
  for (const auto& card : cards) {
    if (card) Finish(*card);
  }
}

void SetInput(const std::vector<Ref<ScratchCard>>& cards, bool isOn) {
  for (const auto& card : cards) {
    if (card) card->SetInput(isOn);
  }
}

void SetBrushOffset(const std::vector<Ref<ScratchCard>>& cards, Vec3 offset) {
  for (const auto& card : cards) {
    if (card) card->SetBrushOffset(offset);
  }
}

void WorkWith(const std::vector<Ref<ScratchCard>>& cards, const SceneObject& tool, Vec2 beside) {
  // With the tool at x 5, the finger at 3 and 1 beside, the offset is 3.
  SetBrushOffset(cards, (tool.Position() - Pointer::WorldPosition()).XY() + beside);
}

float WorkDone(const ScratchCard& card) {
  if (card.Mode() == EScratch::Erase) return card.Progress();
  // Otherwise an untouched card at progress 0 would count as finished.
  return card.HasBeenScratched() ? 1 - card.Progress() : 0;
}

}  // namespace Cards
