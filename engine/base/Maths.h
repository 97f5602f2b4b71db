/*
 * Small value types for points, boxes and colors, with the arithmetic for placing, turning and
 * blending them. Sums and differences run the compound operators on a copy, so the operands stay
 * as they were. The angle helpers work in degrees and convert just before the sine and cosine. A
 * `Vec2` becomes a `Vec3` by itself, so a function that takes a `Vec3` accepts both, while the way
 * back must be asked for with `XY`.
 */
#pragma once
#include <algorithm>
#include <cmath>
#include <numbers>

// A point or a way in the plane.
struct Vec2 {
  float x = 0;
  float y = 0;

  constexpr Vec2() = default;
  constexpr Vec2(float x_, float y_) : x(x_), y(y_) {}

  constexpr Vec2& operator+=(Vec2 other) { return x += other.x, y += other.y, *this; }
  constexpr Vec2& operator-=(Vec2 other) { return x -= other.x, y -= other.y, *this; }
  constexpr Vec2& operator*=(float factor) { return x *= factor, y *= factor, *this; }
  // Exact, with no tolerance: two sums that differ only by rounding are unequal.
  constexpr bool operator==(const Vec2&) const = default;

  friend constexpr Vec2 operator+(Vec2 a, Vec2 b) { return a += b; }
  friend constexpr Vec2 operator-(Vec2 a, Vec2 b) { return a -= b; }
  friend constexpr Vec2 operator-(Vec2 a) { return {-a.x, -a.y}; }
  friend constexpr Vec2 operator*(Vec2 a, float factor) { return a *= factor; }
  friend constexpr Vec2 operator*(float factor, Vec2 a) { return a *= factor; }
  friend constexpr Vec2 operator/(Vec2 a, float divisor) { return {a.x / divisor, a.y / divisor}; }

  float Length() const { return std::sqrt(x * x + y * y); }
  // Length one; the zero vector stays zero.
  Vec2 Normalized() const {
    float length = Length();
    // Dividing zero by a zero length would give NaN in both parts. (3, 4) has length 5 and gives
    // (0.6, 0.8).
    return length > 0 ? *this / length : Vec2();
  }
};

// A point or a way in the world. A flat one stands at depth 0.
struct Vec3 {
  float x = 0;
  float y = 0;
  float z = 0;

  constexpr Vec3() = default;
  constexpr Vec3(float x_, float y_, float z_ = 0) : x(x_), y(y_), z(z_) {}
  constexpr Vec3(Vec2 flat) : x(flat.x), y(flat.y) {}

  constexpr Vec2 XY() const { return {x, y}; }
  constexpr Vec3 WithX(float value) const { return {value, y, z}; }
  constexpr Vec3 WithY(float value) const { return {x, value, z}; }
  constexpr Vec3 WithZ(float value) const { return {x, y, value}; }

  constexpr Vec3& operator+=(Vec3 other) { return x += other.x, y += other.y, z += other.z, *this; }
  constexpr Vec3& operator-=(Vec3 other) { return x -= other.x, y -= other.y, z -= other.z, *this; }
  constexpr Vec3& operator*=(float factor) { return x *= factor, y *= factor, z *= factor, *this; }
  constexpr bool operator==(const Vec3&) const = default;

  friend constexpr Vec3 operator+(Vec3 a, Vec3 b) { return a += b; }
  friend constexpr Vec3 operator-(Vec3 a, Vec3 b) { return a -= b; }
  friend constexpr Vec3 operator-(Vec3 a) { return {-a.x, -a.y, -a.z}; }
  friend constexpr Vec3 operator*(Vec3 a, float factor) { return a *= factor; }
  friend constexpr Vec3 operator*(float factor, Vec3 a) { return a *= factor; }
  friend constexpr Vec3 operator/(Vec3 a, float divisor) {
    return {a.x / divisor, a.y / divisor, a.z / divisor};
  }

  float Length() const { return std::sqrt(x * x + y * y + z * z); }
  // Depth counts towards the length, so the flat part alone may come out shorter than one. Zero
  // stays zero here too.
  Vec3 Normalized() const {
    float length = Length();
    return length > 0 ? *this / length : Vec3();
  }
};

// In space, depth included.
inline float Distance(Vec3 a, Vec3 b) { return (a - b).Length(); }
// In the plane, whatever the depths.
inline float FlatDistance(Vec3 a, Vec3 b) { return (a.XY() - b.XY()).Length(); }

// `share` isn't clamped: from 2 to 10, a share of 0.25 gives 4, but 1.5 overshoots to 14. Put it
// through `Clamp01` first where that must not happen.
constexpr float Lerp(float from, float to, float share) { return from + (to - from) * share; }
constexpr Vec2 Lerp(Vec2 from, Vec2 to, float share) { return from + (to - from) * share; }
constexpr Vec3 Lerp(Vec3 from, Vec3 to, float share) { return from + (to - from) * share; }
constexpr float Clamp01(float value) { return std::clamp(value, 0.0f, 1.0f); }
constexpr float Radians(float degrees) { return degrees * (std::numbers::pi_v<float> / 180); }
constexpr float Degrees(float radians) { return radians * (180 / std::numbers::pi_v<float>); }

// The way turned by an angle in degrees, counterclockwise.
inline Vec2 Turned(Vec2 way, float degrees) {
  // Turning (1, 0) by 90 gives (0, 1), but for rounding.
  float sine = std::sin(Radians(degrees));
  float cosine = std::cos(Radians(degrees));
  return {way.x * cosine - way.y * sine, way.x * sine + way.y * cosine};
}
// The same angle between 0 (inclusive) and 360.
inline float WrappedAngle(float degrees) {
  // `fmod` keeps the sign of its input: -90 stays -90 and needs a full turn added to become 270,
  // while 450 gives 90 at once.
  float rest = std::fmod(degrees, 360.0f);
  return rest < 0 ? rest + 360 : rest;
}
// The shortest turn from one angle to the other, between -180 and 180.
inline float DeltaAngle(float from, float to) {
  // From 350 to 10 the difference is -340, which wraps to 20; from 10 to 350 it is 340, which
  // becomes -20. Exactly half a turn comes out as 180, whichever way it was meant.
  float way = WrappedAngle(to - from);
  return way > 180 ? way - 360 : way;
}

// An upright box in the plane. An empty one contains nothing.
struct Bounds {
  Vec2 min;
  Vec2 max;

  // Center (1, 2) and size (4, 2) give the corners (-1, 1) and (3, 3).
  static constexpr Bounds Around(Vec2 center, Vec2 size) { return {center - size / 2, center + size / 2}; }
  constexpr Vec2 Center() const { return (min + max) / 2; }
  constexpr Vec2 Size() const { return max - min; }
  // A box without width or without height counts as empty, and so does one whose corners are
  // swapped.
  constexpr bool IsEmpty() const { return max.x <= min.x || max.y <= min.y; }
  constexpr bool Contains(Vec3 point) const {
    return point.x >= min.x && point.x <= max.x && point.y >= min.y && point.y <= max.y;
  }
  // Boxes that merely share an edge or a corner overlap too.
  constexpr bool Overlaps(const Bounds& other) const {
    return min.x <= other.max.x && max.x >= other.min.x && min.y <= other.max.y && max.y >= other.min.y;
  }
  // The smallest box around both.
  constexpr Bounds With(const Bounds& other) const {
    // An empty box must not take part: a default one sits at the origin and would stretch the
    // result to there. If both are empty, `other` comes back as it is.
    if (IsEmpty()) return other;
    if (other.IsEmpty()) return *this;
    return {{std::min(min.x, other.min.x), std::min(min.y, other.min.y)},
            {std::max(max.x, other.max.x), std::max(max.y, other.max.y)}};
  }
  constexpr bool operator==(const Bounds&) const = default;
};

// Red, green, blue and alpha from 0 to 1. Values beyond are legal and are clamped when drawn.
struct Color {
  float r = 1;
  float g = 1;
  float b = 1;
  float a = 1;

  constexpr Color() = default;
  constexpr Color(float r_, float g_, float b_, float a_ = 1) : r(r_), g(g_), b(b_), a(a_) {}
  // 0xffcc00 is a warm yellow.
  static constexpr Color Hex(unsigned rgb, float alpha = 1) {
    // Each pair of hex digits is shifted down and masked: 0xffcc00 gives 255, 204 and 0, so 1, 0.8
    // and 0. Bits above the lowest 24 are ignored.
    return {((rgb >> 16) & 255) / 255.0f, ((rgb >> 8) & 255) / 255.0f, (rgb & 255) / 255.0f, alpha};
  }
  constexpr Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }
  constexpr bool operator==(const Color&) const = default;
  // Channel by channel, as for a tint: opaque white changes nothing, and two alphas of 0.5 give
  // 0.25.
  friend constexpr Color operator*(Color one, Color two) {
    return {one.r * two.r, one.g * two.g, one.b * two.b, one.a * two.a};
  }
};
// Alpha is blended like the others and doesn't weight them, so a fade towards transparent black
// also darkens on the way.
constexpr Color Lerp(Color from, Color to, float share) {
  return {Lerp(from.r, to.r, share), Lerp(from.g, to.g, share), Lerp(from.b, to.b, share),
          Lerp(from.a, to.a, share)};
}
