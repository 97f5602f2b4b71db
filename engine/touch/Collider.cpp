/*
 * Turns a collider's fields and its picture into a shape in the world and answers overlap and
 * point questions with it. InWorld measures afresh at each call, compares the result with its
 * cache and rebuilds only what differs. Touches, Contains, WorldBounds, Size and Radius all go
 * through it, so a place set a moment ago already counts. Enabling enters the collider in
 * Triggers, whose list Overlaps walks.
 */
#include "engine/touch/Collider.h"

#include "engine/touch/Triggers.h"
#include "engine/touch/WorldShape.h"

CONTENT_TYPE(Collider);

// What a shape was last made from: it is made anew when any of this has changed.
struct Collider::Cache {
  struct Measure {
    Vec2 size{1, 1};
    Vec2 center;
    Image image;
    bool flipX = false;
    bool flipY = false;
    bool operator==(const Measure&) const = default;
  };

  Ref<Picture> picture;
  Measure measure;
  std::vector<ConvexPiece> pieces;
  SceneObject::Affine place;
  WorldShape shape;
  bool isMade = false;

  // A radius wins over a size, and a size over the picture: a radius of 1.5 measures 3 by 3. An
  // outline passes over a set size, and a polygon takes nothing from the picture. Where nothing
  // applies, the size stays 1 by 1.
  Measure MeasureOf(const Collider& collider) {
    Measure now;
    if (collider._radius > 0) {
      now.size = Vec2(2, 2) * collider._radius;
    } else if (collider._size != Vec2() && collider._shape != EShape::Outline) {
      now.size = collider._size;
    } else if (collider._shape != EShape::Polygon) {
      if (!picture) picture = collider.Object().Get<Picture>();
      if (picture) {
        Bounds box = picture->Box();
        now = {box.Size(), box.Center(), picture->Image(), picture->FlipX(), picture->FlipY()};
      }
    }
    now.center += collider._offset;
    return now;
  }

  float Radius() const { return (measure.size.x + measure.size.y) / 4; }

  std::vector<ConvexPiece> PiecesOf(const Collider& collider) const {
    switch (collider._shape) {
      case EShape::Circle:
        return CirclePieces(measure.center, Radius());
      case EShape::Capsule:
        return CapsulePieces(measure.center, measure.size);
      case EShape::Polygon:
        return Moved(collider._points, {1, 1});
      case EShape::Outline:
        // Without an image there is nothing to trace, and the outline becomes a box of the
        // measured size.
        if (measure.image) {
          Vec2 size{measure.size.x * (measure.flipX ? -1.0f : 1.0f),
                    measure.size.y * (measure.flipY ? -1.0f : 1.0f)};
          return Moved(OutlineOf(measure.image.Alpha()), size);
        }
        [[fallthrough]];
      case EShape::Box:
        break;
    }
    return BoxPieces(measure.center, measure.size);
  }

  std::vector<ConvexPiece> Moved(std::vector<Vec2> corners, Vec2 size) const {
    for (Vec2& corner : corners) corner = measure.center + Vec2(corner.x * size.x, corner.y * size.y);
    return PolygonPieces(std::move(corners));
  }
};

const WorldShape& Collider::InWorld() const {
  if (!_cache) _cache = std::make_shared<Cache>();
  Cache& cache = *_cache;
  Cache::Measure measure = cache.MeasureOf(*this);
  const SceneObject::Affine& place = Object().WorldTransform();
  // A mere move keeps the pieces and only places them again; a new measure cuts them anew as well.
  // Without isMade, a fresh cache could pass for up to date.
  bool isSame = cache.isMade && measure == cache.measure;
  if (isSame && place == cache.place) return cache.shape;
  if (!isSame) {
    cache.measure = measure;
    cache.pieces = cache.PiecesOf(*this);
  }
  cache.place = place;
  cache.shape = Placed(cache.pieces, place);
  cache.isMade = true;
  return cache.shape;
}

std::vector<Ref<Collider>> Collider::Overlaps(const OverlapFilter& filter) const {
  std::vector<std::pair<float, Collider*>> found;
  for (const Triggers::Runner& other : Triggers::Running()) {
    const std::string& layer = other.collider->Object().Layer();
    if (!filter.layers.empty() && std::ranges::find(filter.layers, layer) == filter.layers.end()) continue;
    // This also leaves out the collider itself, as it shares its own object.
    if (!Touches(*other.collider)) continue;
    Vec2 way = other.collider->WorldBounds().Center() - WorldBounds().Center();
    found.emplace_back(way.Length(), other.collider);
  }
  std::ranges::stable_sort(found, {}, [](const auto& one) { return one.first; });
  std::vector<Ref<Collider>> colliders;
  for (auto [distance, collider] : found) colliders.emplace_back(collider);
  return colliders;
}

bool Collider::Touches(const Collider& other) const {
  return IsRunning() && other.IsRunning() && InWorld().Overlaps(other.InWorld()) && !MovesWith(other);
}

bool Collider::MovesWith(const Collider& other) const {
  if (&Object() == &other.Object()) return true;
  const Body* carrier = Carrier();
  return carrier && carrier == other.Carrier();
}

// The nearest running body on the way up wins; one that is not running is passed over and the
// search goes on above it.
const Body* Collider::Carrier() const {
  for (const SceneObject* object = &Object(); object; object = object->Parent()) {
    Ref<Body> body = object->Get<Body>();
    if (body && body->IsRunning()) return &*body;
  }
  return nullptr;
}

bool Collider::Contains(Vec3 worldPoint) const { return IsRunning() && InWorld().Contains(worldPoint.XY()); }
Bounds Collider::WorldBounds() const { return InWorld().bounds; }

// A change of its own fields makes the shape anew.
void Collider::SetShape(EShape shape) {
  _shape = shape;
  // The measure holds neither shape nor points, so a change of these must drop the cache. Size,
  // radius and offset show in the measure by themselves.
  _cache.reset();
}
Vec2 Collider::Size() const {
  // Called for its effect: it makes the cache and renews the measure that is read next.
  InWorld();
  return _cache->measure.size;
}
void Collider::SetSize(Vec2 size) { _size = size; }
float Collider::Radius() const {
  InWorld();
  return _cache->Radius();
}
void Collider::SetRadius(float radius) { _radius = radius; }
void Collider::SetOffset(Vec2 offset) { _offset = offset; }
void Collider::SetPoints(std::vector<Vec2> points) {
  _points = std::move(points);
  _cache.reset();
}

void Collider::OnEnabled() { Triggers::Add(*this); }
void Collider::OnDisabled() { Triggers::Remove(*this); }
