/*
 * Starts steps by their place in a list, and ties one callback to the end of each.
 */
#include "game/shell/level/StepRow.h"

namespace StepRow {

bool Start(const std::vector<Ref<Step>>& steps, int index, int& currentIndex, Ref<Step>& current) {
  if (index >= static_cast<int>(steps.size())) return false;
  // The step may end within its own start.
  currentIndex = index;
  // Set before the start: a listener may start the next step from within it, and writing
  // afterwards would undo that.
  current = steps[index];
  current->StartStep();
  return true;
}

void Listen(const std::vector<Ref<Step>>& steps, const Callback<>& onEndStep) {
  for (const auto& step : steps) step->OnEndStep.Add(onEndStep);
}

void StopListening(const std::vector<Ref<Step>>& steps, const Callback<>& onEndStep) {
  for (const auto& step : steps) {
    if (step) step->OnEndStep.Remove(onEndStep);
  }
}

}  // namespace StepRow
