#pragma once
#include <cstdint>
#include <string_view>

// Chance of the player's own, which leaves the game's alone and is the same on every machine.
class Dice {
 public:
  explicit Dice(std::uint64_t seed) : _state(Mix(seed)) {}

  // Other dice, which fall the same way however often these are thrown in between.
  static Dice For(std::uint64_t seed, std::uint64_t purpose) { return Dice(Mix(seed) ^ purpose); }

  std::uint64_t Next() { return Mix(++_state); }
  // From 0 to just below `count`.
  std::size_t Below(std::size_t count) { return Next() % count; }
  float Between(float low, float high) {
    return low + (high - low) * static_cast<float>(Below(1 << 20)) / (1 << 20);
  }
  bool Chance(float share) { return Between(0, 1) < share; }

  static std::uint64_t Mix(std::uint64_t number) {
    number = (number + 0x9e3779b97f4a7c15) * 0xbf58476d1ce4e5b9;
    number = (number ^ (number >> 29)) * 0x94d049bb133111eb;
    return number ^ (number >> 32);
  }
  static std::uint64_t Mix(std::uint64_t number, std::string_view text) {
    for (char letter : text) number = Mix(number ^ static_cast<unsigned char>(letter));
    return number;
  }

 private:
  std::uint64_t _state;
};
