/*
 * Geometry helpers for angles, directions and segments, all free of state. Inputs without a
 * direction, such as zero vectors or a segment of no length, get a defined result instead of a
 * division by zero.
 */
#include "game/framework/MathUtils.h"

namespace Framework::MathUtils {

float ClampAngle(float angle, float minimumAngle, float maximumAngle) {
  // With limits 0 and 90, 370 becomes 10 and passes, while -370 becomes -10 and is raised to 0.
  if (angle < -360) angle += 360;
  if (angle > 360) angle -= 360;
  if (angle < minimumAngle) return minimumAngle;
  return std::min(angle, maximumAngle);
}

float AngleBetween2D(Vec2 vectorA, Vec2 vectorB) {
  float lengths = vectorA.Length() * vectorB.Length();
  if (lengths < 1e-15f) return 0;
  float cosine = (vectorA.x * vectorB.x + vectorA.y * vectorB.y) / lengths;
  // Rounding can push the cosine just past 1, where acos would give NaN.
  float angle = Degrees(std::acos(std::clamp(cosine, -1.0f, 1.0f)));
  // A positive cross product means that B lies counter-clockwise of A. From (1, 0) to (0, 1) acos
  // gives 90, so the clockwise turn is 270.
  return vectorA.x * vectorB.y - vectorA.y * vectorB.x > 0 ? 360 - angle : angle;
}

Vec3 DirectionFromAngle(float angle) { return {std::sin(Radians(angle)), 0, std::cos(Radians(angle))}; }
Vec3 DirectionFromAngle2D(float angle) { return {std::cos(Radians(angle)), std::sin(Radians(angle)), 0}; }

Vec3 ProjectPointOnLine(Vec3 point, Vec3 lineStart, Vec3 lineEnd) {
  Vec3 way = lineEnd - lineStart;
  float length = way.Length();
  if (length > 1e-6f) way = way / length;
  Vec3 offset = point - lineStart;
  float along = offset.x * way.x + offset.y * way.y + offset.z * way.z;
  // The clamp keeps the result between the ends; if they coincide, it is lineStart.
  return lineStart + way * std::clamp(along, 0.0f, length);
}

float DistanceBetweenPointAndLine(Vec3 point, Vec3 lineStart, Vec3 lineEnd) {
  return Distance(ProjectPointOnLine(point, lineStart, lineEnd), point);
}

float NormalizeFloat(float value, int fractNum) {
  float scale = std::pow(10.0f, static_cast<float>(fractNum));
  // 0.125 with two decimals is scaled to 12.5, rounded to 12 and returned as 0.12.
  return static_cast<float>(std::nearbyint(static_cast<double>(scale * value))) / scale;
}

float GetAngle(Vec3 start, Vec3 end) { return Degrees(std::atan2(start.z - end.z, start.x - end.x)); }
float GetAngle(Vec2 start, Vec2 end) { return Degrees(std::atan2(start.y - end.y, start.x - end.x)); }

}  // namespace Framework::MathUtils
