#pragma once
#include <cstdint>
#include <vector>

class Body;
class Collider;

// Who overlaps whom. Once a physics step it looks at all running colliders, of which one must move with a
// body, and tells both objects what has begun, goes on or has ended.
namespace Triggers {

struct Runner {
  std::uint64_t number;  // a new one each time it is switched on
  Collider* collider;
  const Body* carrier;
};
// In the order in which they were switched on.
const std::vector<Runner>& Running();

void Add(Collider& collider);
// What it overlapped hears at once that this has ended; what was still due is dropped.
void Remove(Collider& collider);
void Step();

}  // namespace Triggers
