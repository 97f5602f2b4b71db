#pragma once
#include "engine/base/Maths.h"

// Angles are in degrees.
namespace Framework::MathUtils {

constexpr float Remap(float x, float A, float B, float C, float D) { return (x - A) / (B - A) * (D - C) + C; }
// Takes back one full turn at most, then clamps.
float ClampAngle(float angle, float minimumAngle, float maximumAngle);
// The clockwise turn from one way to the other, 0 to 360.
float AngleBetween2D(Vec2 vectorA, Vec2 vectorB);
// 0 points along z and 90 along x; in the plane, 0 along x and 90 along y.
Vec3 DirectionFromAngle(float angle);
Vec3 DirectionFromAngle2D(float angle);
// The point of the segment nearest to `point`.
Vec3 ProjectPointOnLine(Vec3 point, Vec3 lineStart, Vec3 lineEnd);
float DistanceBetweenPointAndLine(Vec3 point, Vec3 lineStart, Vec3 lineEnd);
// Rounded to decimals; halves go to the even digit.
float NormalizeFloat(float value, int fractNum);
// Of the way from `end` to `start`: in space seen from above, in the plane as it is.
float GetAngle(Vec3 start, Vec3 end);
float GetAngle(Vec2 start, Vec2 end);

}  // namespace Framework::MathUtils
