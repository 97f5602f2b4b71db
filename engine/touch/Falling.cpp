#include "engine/touch/Falling.h"

#include <box2d/b2_circle_shape.h>
#include <box2d/b2_fixture.h>
#include <box2d/b2_polygon_shape.h>
#include <box2d/b2_world.h>

#include "engine/scene/Clock.h"
#include "engine/touch/Collider.h"
#include "engine/touch/Triggers.h"
#include "engine/touch/WorldShape.h"

namespace Falling {
namespace {

constexpr float kEarth = 9.81f;  // units a second, each second

enum : std::uint16_t { kStanding = 1, kFallingSolid = 2, kFallingTrigger = 4 };

// What holds a falling thing: each solid collider, as it stood when it was last looked at.
struct Standing {
  b2Body* inside = nullptr;
  std::vector<ConvexPiece> pieces;
};

struct Fall {
  Body* body = nullptr;
  b2Body* inside = nullptr;
  std::vector<std::uint64_t> colliders;
  // How it was left by the last step. Where that differs now, the game has moved or pushed it.
  Vec2 position;
  float angle = 0;
  Vec2 velocity;
  float angleAtStart = 0;
};

struct Books {
  b2World world{{0, -kEarth}};
  std::vector<Fall> falls;
  std::map<std::uint64_t, Standing> standing;
};

// Outlives every static object.
Books& AllBooks() {
  static Books& books = *new Books;
  return books;
}

b2Vec2 Inside(Vec2 point) { return {point.x, point.y}; }

// Filled by hand: the library stops the program where it is given a polygon that it finds too small.
b2PolygonShape Polygon(const ConvexPiece& piece, Vec2 origin) {
  b2PolygonShape polygon;
  polygon.m_count = piece.count;
  Vec2 middle;
  for (int i = 0; i < piece.count; ++i) {
    Vec2 corner = piece.corners[i];
    Vec2 edge = piece.corners[(i + 1) % piece.count] - corner;
    polygon.m_vertices[i] = Inside(corner - origin);
    polygon.m_normals[i] = Inside(Vec2(edge.y, -edge.x).Normalized());
    middle += (corner - origin) / static_cast<float>(piece.count);
  }
  polygon.m_centroid = Inside(middle);
  return polygon;
}

// The library stops the program over a shape that turns round a point too far off for its size, or that is
// beyond all measure.
bool CanTurn(const ConvexPiece& piece, Vec2 origin) {
  float size = piece.count == 1 ? piece.radius : std::sqrt(piece.Area());
  return size > 0.01f && size < 1e4f && (piece.corners[0] - origin).Length() < 300 * size;
}

void AddFixtures(b2Body& body, const std::vector<ConvexPiece>& pieces, Vec2 origin, std::uint16_t kind) {
  for (const ConvexPiece& piece : pieces) {
    if (kind != kStanding && !CanTurn(piece, origin)) continue;
    b2FixtureDef fixture;
    fixture.density = 1;
    fixture.friction = 0.4f;
    fixture.restitution = 0.1f;
    fixture.filter.categoryBits = kind;
    fixture.filter.maskBits = kStanding | kFallingSolid;
    if (kind == kFallingTrigger) fixture.filter.maskBits = kStanding;
    if (kind == kStanding) fixture.filter.maskBits = kFallingSolid | kFallingTrigger;
    if (piece.count == 1) {
      b2CircleShape circle;
      circle.m_p = Inside(piece.corners[0] - origin);
      circle.m_radius = piece.radius;
      fixture.shape = &circle;
      body.CreateFixture(&fixture);
    } else if (piece.Area() > 1e-4f) {
      b2PolygonShape polygon = Polygon(piece, origin);
      fixture.shape = &polygon;
      body.CreateFixture(&fixture);
    }
  }
}

// Solid colliders that came, moved or went since the last step.
void UpdateStanding() {
  Books& books = AllBooks();
  auto before = std::exchange(books.standing, {});
  for (const Triggers::Runner& runner : Triggers::Running()) {
    if (runner.collider->IsTrigger() || (runner.carrier && runner.carrier->IsFalling())) continue;
    const std::vector<ConvexPiece>& pieces = runner.collider->InWorld().pieces;
    Standing& standing = before[runner.number];
    if (!standing.inside || standing.pieces != pieces) {
      if (standing.inside) books.world.DestroyBody(standing.inside);
      b2BodyDef still;
      standing = {books.world.CreateBody(&still), pieces};
      AddFixtures(*standing.inside, pieces, {}, kStanding);
    }
    books.standing.insert(before.extract(runner.number));
  }
  for (auto& [number, gone] : before) books.world.DestroyBody(gone.inside);
}

// The library also stops the program over places and speeds that are no numbers, or beyond all measure.
bool IsWithinReach(const Body& body) {
  return body.Position().XY().Length() < 1e5f && body.Velocity().Length() < 1e4f &&
         std::abs(body.Gravity()) < 1e3f && std::abs(body.Object().Angle()) < 1e6f;
}

void Forget(Fall& fall) {
  if (b2Body* inside = std::exchange(fall.inside, nullptr)) AllBooks().world.DestroyBody(inside);
}

void UpdateFall(Fall& fall) {
  if (!fall.body->IsRunning() || !IsWithinReach(*fall.body)) return Forget(fall);
  std::vector<const Triggers::Runner*> carried;
  std::vector<std::uint64_t> numbers;
  for (const Triggers::Runner& runner : Triggers::Running()) {
    if (runner.carrier != fall.body) continue;
    carried.push_back(&runner);
    numbers.push_back(runner.number);
  }
  const SceneObject& object = fall.body->Object();
  Vec2 position = object.Position().XY();
  if (!fall.inside || numbers != fall.colliders) {
    b2BodyDef falling;
    falling.type = b2_dynamicBody;
    falling.position = Inside(position);
    fall.velocity = {};
    Forget(fall);
    fall.inside = AllBooks().world.CreateBody(&falling);
    fall.colliders = numbers;
    fall.angleAtStart = object.Angle();
    for (const Triggers::Runner* runner : carried) {
      AddFixtures(*fall.inside, runner->collider->InWorld().pieces, position,
                  runner->collider->IsTrigger() ? kFallingTrigger : kFallingSolid);
    }
    if (fall.inside->GetMass() <= 0) {  // without a collider it falls through everything
      b2MassData mass{.mass = 1, .center = {0, 0}, .I = 0};
      fall.inside->SetMassData(&mass);
    }
  } else if (position != fall.position || object.Angle() != fall.angle) {
    fall.inside->SetTransform(Inside(position), Radians(object.Angle() - fall.angleAtStart));
    fall.inside->SetAwake(true);
  }
  if (fall.body->Velocity() != fall.velocity) fall.inside->SetLinearVelocity(Inside(fall.body->Velocity()));
  if (fall.inside->GetGravityScale() != fall.body->Gravity()) {
    fall.inside->SetGravityScale(fall.body->Gravity());
    fall.inside->SetAwake(true);
  }
}

void ShowFall(Fall& fall) {
  if (!fall.inside) return;
  SceneObject& object = fall.body->Object();
  if (fall.inside->IsAwake()) {
    b2Vec2 position = fall.inside->GetPosition();
    object.SetPosition({position.x, position.y, object.Position().z});
    object.SetAngle(fall.angleAtStart + Degrees(fall.inside->GetAngle()));
  }
  b2Vec2 velocity = fall.inside->GetLinearVelocity();
  fall.velocity = {velocity.x, velocity.y};
  fall.body->SetVelocity(fall.velocity);
  fall.position = object.Position().XY();
  fall.angle = object.Angle();
}

}  // namespace

void Add(Body& body) {
  constexpr std::size_t kMost = 200;  // a level from outside may bring any number
  auto& falls = AllBooks().falls;
  if (falls.size() < kMost) falls.emplace_back().body = &body;
}

void Remove(Body& body) {
  auto& falls = AllBooks().falls;
  auto fall = std::ranges::find(falls, &body, &Fall::body);
  if (fall == falls.end()) return;
  Forget(*fall);
  falls.erase(fall);
}

void Step() {
  Books& books = AllBooks();
  if (books.falls.empty()) return;
  UpdateStanding();
  for (Fall& fall : books.falls) UpdateFall(fall);
  books.world.Step(Clock::kFrame, 8, 3);
  for (Fall& fall : books.falls) ShowFall(fall);
}

}  // namespace Falling
