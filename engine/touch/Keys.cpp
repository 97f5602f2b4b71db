#include "engine/scene/Content.h"

#include <nlohmann/json.hpp>

#include "engine/touch/Collider.h"

// The small keys of templates that say how an object is touched and met.
namespace {

struct ColliderFacts {
  std::string shape;  // left out, the sizes tell
  Vec2 size;
  float radius = 0;
  std::vector<Vec2> points;
  Vec2 offset;
  bool solid = false;
  bool off = false;
  BOOST_DESCRIBE_CLASS(ColliderFacts, (), (shape, size, radius, points, offset, solid, off), (), ())
};

// "box", "circle", "capsule" or "outline"; or an object such as { "radius": 1.5, "off": true }.
void ReadCollider(Collider& collider, const Json& json, ContentReader& reader) {
  ColliderFacts facts;
  json.is_object() ? ReadValue(facts, json, reader) : ReadValue(facts.shape, json, reader);
  if (!facts.shape.empty()) {
    collider.SetShape(WordNamed<EShape>(facts.shape, reader));
  } else if (!facts.points.empty()) {
    collider.SetShape(EShape::Polygon);
  } else if (facts.radius > 0) {
    collider.SetShape(EShape::Circle);
  }
  collider.SetSize(facts.size);
  collider.SetRadius(facts.radius);
  collider.SetPoints(std::move(facts.points));
  collider.SetOffset(facts.offset);
  collider.SetTrigger(!facts.solid);
  collider.SetEnabled(!facts.off);
}

struct BodyFacts {
  bool falls = false;
  float gravity = 1;
  BOOST_DESCRIBE_CLASS(BodyFacts, (), (falls, gravity), (), ())
};

// true, or { "falls": true, "gravity": 0.5 }.
void ReadBody(Body& body, const Json& json, ContentReader& reader) {
  BodyFacts facts;
  if (!json.is_boolean()) ReadValue(facts, json, reader);
  body.SetFalling(facts.falls);
  body.SetGravity(facts.gravity);
}

// true, or the size of an invisible area around the picture's middle.
void ReadHits(Picture& picture, const Json& json, ContentReader& reader) {
  bool takesHits = true;
  Vec2 size;
  json.is_boolean() ? ReadValue(takesHits, json, reader) : ReadValue(size, json, reader);
  picture.SetTakesHits(takesHits);
  picture.SetHitSize(size);
}

void MakeTouch(SceneObject& object, const Json& node, ContentReader& reader) {
  if (auto hits = node.find("hits"); hits != node.end())
    reader.Under("hits", [&] { ReadHits(object.GetOrAdd<Picture>(), *hits, reader); });
  if (auto body = node.find("body"); body != node.end())
    reader.Under("body", [&] { ReadBody(object.GetOrAdd<Body>(), *body, reader); });
  auto collider = node.find("collider");
  if (collider == node.end()) return;
  reader.Under("collider", [&] {
    if (!collider->is_array()) return ReadCollider(object.GetOrAdd<Collider>(), *collider, reader);
    for (const Json& one : *collider) ReadCollider(object.Add<Collider>(), one, reader);
  });
}

const Content::Keys keys({"collider", "body", "hits"}, &MakeTouch);

}  // namespace
