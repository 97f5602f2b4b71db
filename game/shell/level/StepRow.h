#pragma once
#include "game/shell/level/Step.h"

// Steps that are played one after another. Whoever plays them keeps the list, and which one runs.
namespace StepRow {

// Starts the step at this place of the list, and remembers it. False where there is none: the row is over.
bool Start(const std::vector<Ref<Step>>& steps, int index, int& currentIndex, Ref<Step>& current);
void Listen(const std::vector<Ref<Step>>& steps, const Callback<>& onEndStep);
void StopListening(const std::vector<Ref<Step>>& steps, const Callback<>& onEndStep);

}  // namespace StepRow
