#pragma once

class Body;

// The bodies that fall. They rest on solid colliders, and push each other where both are solid.
namespace Falling {

// One too many stays where it is.
void Add(Body& body);
void Remove(Body& body);
// Costs nothing while nothing falls.
void Step();

}  // namespace Falling
