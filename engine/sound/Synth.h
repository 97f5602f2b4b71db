#pragma once
#include <cstdint>
#include <vector>

#include "engine/sound/Recipe.h"

struct SoundSamples {
  static constexpr int kRate = 32000;  // frames a second

  int channels = 1;
  std::vector<std::int16_t> values;  // left and right in turn
  int FrameCount() const { return static_cast<int>(values.size()) / channels; }
};

// Makes the samples; takes some milliseconds, some hundred for music. A loop ends as it begins; a sound that
// is played once dies away. Safe to call from any thread.
SoundSamples Render(const SoundRecipe& recipe, bool loops);
