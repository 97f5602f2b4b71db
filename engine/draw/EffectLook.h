#pragma once
#include <array>
#include <span>
#include <string_view>

#include "engine/base/Maths.h"

// From one value to another: of chance, or over a life.
struct Span {
  float from = 0;
  float to = 0;
  constexpr Span() = default;
  constexpr Span(float both) : from(both), to(both) {}
  constexpr Span(float from_, float to_) : from(from_), to(to_) {}
  constexpr float At(float share) const { return Lerp(from, to, share); }
};

// How the bits of an effect are born, fly and fade. Lengths are in world units, times in seconds, angles in
// degrees from the right, counterclockwise.
struct EffectLook {
  std::string_view name;
  std::string_view shape{};        // an SVG of engine/draw/art; none is a disc
  std::array<unsigned, 4> colors;  // any of them, by chance; 0 ends the list
  int burst = 0;                   // bits at once
  float rate = 0;                  // bits a second
  float duration = 0;              // how long it gives new ones; 0 until it is stopped
  Span life{1};
  Vec2 area{};  // where they are born, around the object
  Span size{0.3f};
  Span growth{1};  // of the size, over its life
  Span speed{};
  Span direction{90};
  float gravity = 0;
  float drag = 0;      // how fast it slows down, a second
  float sway = 0;      // how far it swings to the sides
  float swayTime = 1;  // of one swing
  Span angle{};        // in which it stands at first
  Span spin{};         // degrees a second
  float alpha = 1;
  float fadeIn = 0.1f;  // shares of its life
  float fadeOut = 0.3f;
  bool turns = false;  // flies where its object points
};

// Null where there is none of this name.
const EffectLook* FindEffectLook(std::string_view name);
