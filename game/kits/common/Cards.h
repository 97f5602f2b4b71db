#pragma once
#include "engine/scratch/ScratchCard.h"

// What steps ask of the surfaces that are wiped, painted or scraped in them. Lists may hold empty places.
namespace Cards {

// Worn away by this share, or brought back by it: whichever the card is for.
bool IsDone(const ScratchCard& card, float share);
// All of it at once, in the card's own way.
void Finish(ScratchCard& card);
void Finish(const std::vector<Ref<ScratchCard>>& cards);
void SetInput(const std::vector<Ref<ScratchCard>>& cards, bool isOn);
void SetBrushOffset(const std::vector<Ref<ScratchCard>>& cards, Vec3 offset);
// Wherever the finger has taken the tool, it works by its middle, or by this much beside it.
void WorkWith(const std::vector<Ref<ScratchCard>>& cards, const SceneObject& tool, Vec2 beside);
// How far the work on it has come, from 0 to 1. What is to be brought back counts only once it was touched.
float WorkDone(const ScratchCard& card);

}  // namespace Cards
