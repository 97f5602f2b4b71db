#include "engine/touch/Collider.h"

struct Collider::Cache {};

std::vector<Ref<Collider>> Collider::Overlaps(const OverlapFilter&) const { return {}; }
bool Collider::Touches(const Collider&) const { return false; }
bool Collider::Contains(Vec3) const { return false; }
Bounds Collider::WorldBounds() const { return {}; }
void Collider::SetShape(EShape shape) { _shape = shape; }
Vec2 Collider::Size() const { return _size; }
void Collider::SetSize(Vec2 size) { _size = size; }
float Collider::Radius() const { return _radius; }
void Collider::SetRadius(float radius) { _radius = radius; }
void Collider::SetOffset(Vec2 offset) { _offset = offset; }
void Collider::SetPoints(std::vector<Vec2> points) { _points = std::move(points); }
void Collider::OnEnabled() {}
void Collider::OnDisabled() {}

void Body::SetFalling(bool falls) { _falls = falls; }
void Body::SetGravity(float share) { _gravity = share; }
Vec2 Body::Velocity() const { return _velocity; }
void Body::SetVelocity(Vec2 velocity) { _velocity = velocity; }
void Body::OnEnabled() {}
void Body::OnDisabled() {}
