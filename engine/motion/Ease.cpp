/*
 * Maps the share of time that has passed to the share of the way that is done. Each family has one
 * formula for its slow beginning, and `Out` and `InOut` derive the other forms by mirroring it.
 */
#include "engine/motion/Ease.h"

namespace {

constexpr float kPi = std::numbers::pi_v<float>;

// Four arcs of one parabola, each reaching 1 where the next takes over: at t = 1 / 2.75 the first
// gives 7.5625 / 7.5625 = 1.
float Bounce(float t) {
  constexpr float kStrength = 7.5625f;
  for (auto [until, middle, floor] : {std::array{1 / 2.75f, 0.0f, 0.0f},
                                      {2 / 2.75f, 1.5f / 2.75f, 0.75f},
                                      {2.5f / 2.75f, 2.25f / 2.75f, 0.9375f}}) {
    if (t < until) return kStrength * (t - middle) * (t - middle) + floor;
  }
  t -= 2.625f / 2.75f;
  return kStrength * t * t + 0.984375f;
}

// Below zero until t is about 0.63, lowest near -0.1, and 1 at the end.
float Back(float t) {
  constexpr float kSwing = 1.70158f;
  return t * t * ((kSwing + 1) * t - kSwing);
}

// The same curve run from its other end, and from both ends to the middle.
template <class Curve>
float Out(Curve in, float t) {
  // For a square, a quarter of the time gives 1 - 0.75 * 0.75 = 0.4375.
  return 1 - in(1 - t);
}
template <class Curve>
float InOut(Curve in, float t) {
  return t < 0.5f ? in(2 * t) / 2 : 1 - in(2 - 2 * t) / 2;
}

}  // namespace

float Eased(EEase ease, float t) {
  auto sine = [](float x) { return 1 - std::cos(x * kPi / 2); };
  auto quad = [](float x) { return x * x; };
  auto cubic = [](float x) { return x * x * x; };
  auto quart = [](float x) { return x * x * x * x; };
  // Keeps both ends exact: the elastic formula alone would finish at about 1.0005.
  if (t <= 0 || t >= 1) return t <= 0 ? 0.0f : 1.0f;
  switch (ease) {
    case EEase::Linear:
      return t;
    case EEase::InSine:
      return sine(t);
    case EEase::OutSine:
      return Out(sine, t);
    case EEase::InOutSine:
      // The same as `InOut(sine, t)`, in one step.
      return 0.5f - std::cos(t * kPi) / 2;
    case EEase::InQuad:
      return quad(t);
    case EEase::Default:
    case EEase::OutQuad:
      return Out(quad, t);
    case EEase::InOutQuad:
      return InOut(quad, t);
    case EEase::InCubic:
      return cubic(t);
    case EEase::OutCubic:
      return Out(cubic, t);
    case EEase::InOutCubic:
      return InOut(cubic, t);
    case EEase::InQuart:
      return quart(t);
    case EEase::OutQuart:
      return Out(quart, t);
    case EEase::InOutQuart:
      return InOut(quart, t);
    case EEase::InBack:
      return Back(t);
    case EEase::OutBack:
      return Out(Back, t);
    case EEase::InOutBack:
      return InOut(Back, t);
    case EEase::OutBounce:
      return Bounce(t);
    case EEase::OutElastic:
      return 1 + std::exp2(-10 * t) * std::sin((10 * t - 0.75f) * 2 * kPi / 3);
  }
  return t;
}
