#include <nlohmann/json.hpp>

#include "engine/draw/Painter.h"
#include "engine/scene/Content.h"
#include "engine/scene/World.h"
#include "engine/touch/Pointer.h"
#include "game/kits/forms/Seen.h"

// The marks that say what a place wants, besides the engine's `Silhouette`. Their lengths are their object's;
// their strokes are as broad on the screen whatever the camera.
namespace Forms {
namespace {

constexpr int kMarksOrder = 30;
constexpr Color kEdge = Color::Hex(0x6b4a3a);

// From 0 to 1 and back, in a little over a second.
float Breath() { return 0.5f - 0.5f * static_cast<float>(std::cos(Clock::Time() * 5.2)); }

Bounds BoxAround(const SceneObject& object, const std::vector<Vec2>& points) {
  Bounds box;
  for (Vec2 point : points)
    box = box.With(Bounds::Around(object.ToWorld(point).XY(), Vec2(0.3f, 0.3f) * ScreenUnit()));
  return box;
}

template <class T>
T& AddMark(SceneObject& object, const Json& node, ContentReader& reader) {
  auto& mark = object.GetOrAdd<T>();
  int order = kMarksOrder;
  ReadKey(order, node, "order", reader);
  mark.SetOrder(order);
  // The keys of its look may have been read before it was there.
  Color tint;
  ReadKey(tint, node, "tint", reader);
  ReadKey(tint.a, node, "alpha", reader);
  mark.SetTint(tint);
  return mark;
}

}  // namespace

// Tap here: "ring": true for a fingertip, or its width.
class Ring : public Visual {
 public:
  Bounds WorldBounds() const override { return Bounds::Around(Position().XY(), {Width(), Width()}); }
  void Draw(Painter& painter) const override {
    static const Image ring = MarkNamed("ring");
    DrawMark(painter, ring, Position().XY(), Width() * Lerp(1.0f, 1.14f, Breath()), _tint);
  }

  static void Make(SceneObject& object, const Json& node, ContentReader& reader) {
    AddMark<Ring>(object, node, reader).ReadWidth("ring", node, reader);
    AddHand(object, false);
  }

 protected:
  void ReadWidth(const char* key, const Json& node, ContentReader& reader) {
    if (node[key] != true) ReadKey(_width, node, key, reader);
  }
  float Width() const {
    return _width > 0 ? _width * std::abs(Object().WorldScale().x) : 1.9f * ScreenUnit();
  }

  float _width = 0;

  BOOST_DESCRIBE_CLASS(Ring, (Visual), (), (_width), ())
};

// Press and hold here: "hold": true, or its width. Its rim fills up, again and again. It isn't seen while a
// finger presses, and is back soon after, in case it let go too early.
class Hold : public Ring {
 public:
  void OnEnabled() override { _time = kAway; }
  void OnFrame() override {
    _time = Pointer::IsHeld() && !Pointer::IsTaken() ? 0 : _time + Clock::DeltaTime();
  }
  void Draw(Painter& painter) const override {
    constexpr float kFilling = 1.5f, kFull = 0.5f;
    float since = _time - kAway;
    if (since < 0) return;
    DrawHold(painter, Position().XY(), Width(), std::fmod(since, kFilling + kFull) / kFilling,
             _tint.WithAlpha(_tint.a * Clamp01(since * 5)));
  }

  static void Make(SceneObject& object, const Json& node, ContentReader& reader) {
    AddMark<Hold>(object, node, reader).ReadWidth("hold", node, reader);
    AddHand(object, true);
  }

 private:
  static constexpr float kAway = 0.1f;  // seconds
  float _time = 0;                      // since the last press

  BOOST_DESCRIBE_CLASS(Hold, (Ring), (), (), ())
};

bool HasHoldMark(const SceneObject& object) { return bool(object.Find<Hold>()); }

std::optional<Vec2> MarkedPlace(const SceneObject& object) {
  for (const Ref<Ring>& mark : object.FindAll<Ring>()) {
    if (mark->Object().IsShown()) return mark->Position().XY();
  }
  return {};
}

// Rub here, to and fro: "rubbing": [3, 2], the size of the place.
class Rubbing : public Visual {
 public:
  Bounds WorldBounds() const override {
    return Bounds::Around(Position().XY(), Object().WorldTransform().Turn(_size));
  }
  void Draw(Painter& painter) const override {
    DrawRubbing(painter, WorldBounds(), _tint.WithAlpha(_tint.a * Lerp(0.55f, 1.0f, Breath())));
  }

  static void Make(SceneObject& object, const Json& node, ContentReader& reader) {
    ReadKey(AddMark<Rubbing>(object, node, reader)._size, node, "rubbing", reader);
  }

 private:
  Vec2 _size;

  BOOST_DESCRIBE_CLASS(Rubbing, (Visual), (), (), (_size))
};

// Pull this way: "arrow": [0, -2.5], from its object's place.
class Arrow : public Visual {
 public:
  Bounds WorldBounds() const override { return BoxAround(Object(), {{}, _way}); }
  void Draw(Painter& painter) const override {
    const float unit = ScreenUnit();
    Vec2 way = Object().WorldTransform().Turn(_way);
    Vec2 along = way.Normalized();
    Vec2 tail = Position().XY() + along * (Breath() - 1) * 0.3f * unit;
    Vec2 head = tail + way;
    for (auto [color, width] : {std::pair(Color(), 0.52f), std::pair(Color::Hex(0xff8a3d), 0.32f)}) {
      for (Vec2 end : {tail, head - Turned(along, 42) * 0.8f * unit, head - Turned(along, -42) * 0.8f * unit})
        painter.DrawLine(end, head, width * unit, color * _tint);
    }
  }

  static void Make(SceneObject& object, const Json& node, ContentReader& reader) {
    ReadKey(AddMark<Arrow>(object, node, reader)._way, node, "arrow", reader);
  }

 private:
  Vec2 _way;

  BOOST_DESCRIBE_CLASS(Arrow, (Visual), (), (), (_way))
};

// Cut along here: "dashes": [[0, 2], [0, -2]] through points, or { "oval": [3, 2] } around its object's
// place.
class Dashes : public Visual {
 public:
  Bounds WorldBounds() const override { return BoxAround(Object(), _points); }
  void Draw(Painter& painter) const override {
    const float unit = ScreenUnit();
    std::vector<Vec2> points;
    std::vector<float> lengths;  // up to each point
    for (Vec2 local : _points) {
      Vec2 point = Object().WorldTransform().Apply(local);
      lengths.push_back(points.empty() ? 0 : lengths.back() + (point - points.back()).Length());
      points.push_back(point);
    }
    if (points.size() < 2 || !(lengths.back() > 0)) return;
    auto at = [&](float length) {
      auto i = std::ranges::lower_bound(lengths.begin() + 1, lengths.end() - 1, length) - lengths.begin();
      return Lerp(points[i - 1], points[i],
                  (length - lengths[i - 1]) / std::max(lengths[i] - lengths[i - 1], 1e-5f));
    };
    float count = std::clamp(std::round(lengths.back() / (0.56f * unit)), 1.0f, 400.0f);
    float pace = lengths.back() / count;
    for (float i = 0; i < count; ++i) {
      Vec2 from = at((i + 0.28f) * pace), to = at((i + 0.72f) * pace);
      painter.DrawLine(from, to, 0.21f * unit, kEdge.WithAlpha(0.55f * Clamp01(_tint.a)));
      painter.DrawLine(from, to, 0.13f * unit, _tint);
    }
  }

  static void Make(SceneObject& object, const Json& node, ContentReader& reader) {
    auto& dashes = AddMark<Dashes>(object, node, reader);
    reader.Under("dashes", [&] {
      const Json& json = node["dashes"];
      if (Vec2 size; json.is_object() && ReadKey(size, json, "oval", reader)) {
        for (float angle = 0; angle <= 360; angle += 7.5f) {
          Vec2 way = Turned({0, 0.5f}, angle);
          dashes._points.emplace_back(way.x * size.x, way.y * size.y);
        }
      } else {
        ReadValue(dashes._points, json, reader);
      }
      if (dashes._points.size() < 2) reader.Fail("wants two points or more");
    });
  }

 private:
  std::vector<Vec2> _points;

  BOOST_DESCRIBE_CLASS(Dashes, (Visual), (), (), (_points))
};

const Content::Keys ringKeys({"ring"}, &Ring::Make);
const Content::Keys holdKeys({"hold"}, &Hold::Make);
const Content::Keys rubbingKeys({"rubbing"}, &Rubbing::Make);
const Content::Keys arrowKeys({"arrow"}, &Arrow::Make);
const Content::Keys dashesKeys({"dashes"}, &Dashes::Make);

}  // namespace Forms

CONTENT_TYPE(Forms::Ring);
CONTENT_TYPE(Forms::Hold);
CONTENT_TYPE(Forms::Rubbing);
CONTENT_TYPE(Forms::Arrow);
CONTENT_TYPE(Forms::Dashes);
