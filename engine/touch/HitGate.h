#pragma once
#include "engine/base/Maths.h"

// On a component: decides whether pictures below its object can be hit at a point.
class HitGate {
 public:
  virtual ~HitGate() = default;
  virtual bool LetsThrough(Vec3 worldPoint) const = 0;
};
