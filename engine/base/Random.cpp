/*
 * Both ranges draw from one shared generator, which starts from `random_device` until `Seed` is
 * called.
 */
#include "engine/base/Random.h"

#include <random>

namespace Random {
namespace {

std::mt19937_64& Source() {
  static std::mt19937_64 source{std::random_device{}()};
  return source;
}

}  // namespace

void Seed(std::uint64_t seed) { Source().seed(seed); }

int Range(int low, int high) {
  if (high <= low) return low;
  return std::uniform_int_distribution<int>(low, high - 1)(Source());
}

float Range(float low, float high) {
  // Keeps the top 24 bits, which a float holds exactly; all ones give a share of 1.
  float share = static_cast<float>(Source()() >> 40) / static_cast<float>((1 << 24) - 1);
  return low + (high - low) * share;
}

}  // namespace Random
