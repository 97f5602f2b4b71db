#pragma once
#include <cstdint>

// The game's one source of chance. The same seed gives the same game.
namespace Random {

void Seed(std::uint64_t seed);
// From `low` (inclusive) to `high` (exclusive); `low` itself where there is nothing between.
int Range(int low, int high);
// From `low` to `high`, both inclusive.
float Range(float low, float high);

}  // namespace Random
