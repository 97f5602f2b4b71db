#include "engine/scratch/ScratchCard.h"

struct ScratchCard::Surface {};

float ScratchCard::Progress() const { return 0; }
bool ScratchCard::WasScratched() const { return false; }
void ScratchCard::Fill() {}
void ScratchCard::Clear() {}
void ScratchCard::ScratchAt(Vec3) {}
void ScratchCard::EndStroke() {}
void ScratchCard::OnFrame() {}
