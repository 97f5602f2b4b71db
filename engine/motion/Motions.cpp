/*
 * Makes the motions behind the tweens: changes of a property, hops, paths, swings and plain
 * numbers. The functions at the end choose a property and a motion and hand it to `StartMotion`,
 * which gives back the tween. From then on the motion is driven from outside: it reads its start
 * in `Begin` or `JumpToStart`, then writes a state for each share passed to `Show`. Swings of one
 * property of one object also share a hub, so that their offsets add up.
 */
#include "engine/base/Random.h"
#include "engine/draw/Camera.h"
#include "engine/motion/Motion.h"

namespace {

using Numbers = std::array<float, 4>;

Numbers AsNumbers(Vec3 value) { return {value.x, value.y, value.z, 0}; }
Vec3 AsVec3(const Numbers& value) { return {value[0], value[1], value[2]}; }

// Something about an object or a visual that can be read and written as up to four numbers.
struct Property {
  // Values go through four numbers whatever their type; those that a property lacks are 0 and are
  // ignored when it is written.
  Numbers (*read)(Living& target, bool local);
  void (*write)(Living& target, bool local, const Numbers& value);
  unsigned axes;  // a bit for each number that it has
};

constexpr unsigned kX = 1, kY = 2, kZ = 4, kSpace = 7;

// The cast is not checked, so a property may be used just with the type its functions cast to. The
// functions at the end see to that by the type of their target.
template <class T>
T& As(Living& target) {
  return static_cast<T&>(target);
}

// The address of a property is also the `kind` of its motions. Moves, hops, paths and position
// shakes thus all count as one kind, and so do a `MoveX` and a `MoveY`.
const Property kPlace = {[](Living& target, bool local) {
                           auto& object = As<SceneObject>(target);
                           return AsNumbers(local ? object.LocalPosition() : object.Position());
                         },
                         [](Living& target, bool local, const Numbers& value) {
                           auto& object = As<SceneObject>(target);
                           local ? object.SetLocalPosition(AsVec3(value)) : object.SetPosition(AsVec3(value));
                         },
                         kSpace};
const Property kAngles = {[](Living& target, bool local) {
                            auto& object = As<SceneObject>(target);
                            return AsNumbers(local ? object.LocalAngles() : object.Angles());
                          },
                          [](Living& target, bool local, const Numbers& value) {
                            auto& object = As<SceneObject>(target);
                            local ? object.SetLocalAngles(AsVec3(value)) : object.SetAngles(AsVec3(value));
                          },
                          kSpace};
const Property kScale = {
    [](Living& target, bool) { return AsNumbers(As<SceneObject>(target).Scale()); },
    [](Living& target, bool, const Numbers& value) { As<SceneObject>(target).SetScale(AsVec3(value)); },
    kSpace};
const Property kAlpha = {
    [](Living& target, bool) { return Numbers{As<Visual>(target).Alpha()}; },
    [](Living& target, bool, const Numbers& value) { As<Visual>(target).SetAlpha(value[0]); }, kX};
const Property kTint = {[](Living& target, bool) {
                          Color tint = As<Visual>(target).Tint();
                          return Numbers{tint.r, tint.g, tint.b, tint.a};
                        },
                        [](Living& target, bool, const Numbers& value) {
                          As<Visual>(target).SetTint({value[0], value[1], value[2], value[3]});
                        },
                        15};
const Property kFill = {
    [](Living& target, bool) { return Numbers{As<Picture>(target).FillAmount()}; },
    [](Living& target, bool, const Numbers& value) { As<Picture>(target).SetFillAmount(value[0]); }, kX};
const Property kSize = {[](Living& target, bool) {
                          Vec2 size = As<Picture>(target).Size();
                          return Numbers{size.x, size.y};
                        },
                        [](Living& target, bool, const Numbers& value) {
                          As<Picture>(target).SetSize({value[0], value[1]});
                        },
                        kX | kY};
const Property kZoom = {
    [](Living& target, bool) { return Numbers{As<Camera>(target).Size()}; },
    [](Living& target, bool, const Numbers& value) { As<Camera>(target).SetSize(value[0]); }, kX};

// From one value of a property to another.
class Change : public Motion {
 public:
  // The property is kept by reference and must outlive the motion, as the constants above do.
  Change(Living& target, const Property& property, Numbers value, unsigned axes, bool shortestTurn = false)
      : Motion(target, &property),
        _property(property),
        _axes(axes),
        _shortestTurn(shortestTurn),
        _value(value) {}

  void Begin() override {
    // Here `JumpToStart` is what fills both ends. Reading again would take the start it jumped to
    // for the present state.
    if (from) return;
    _start = Read();
    _end = ValueFrom(_start);
  }

  void Show(float share, int passes) override {
    // Further passes go on beyond the end: from 0 to 10, half a pass after two whole ones gives a
    // way of 2.5 and the value 25.
    float way = share + static_cast<float>(passes);
    // With some axes only, the present value is read first, so that the others keep what has been
    // written to them meanwhile.
    Numbers value = _axes == _property.axes ? Numbers() : Read();
    for (std::size_t i = 0; i < value.size(); ++i) {
      // This form gives the end value itself at a way of 1, with no rounding left over.
      if (_axes & (1u << i)) value[i] = _start[i] * (1 - way) + _end[i] * way;
    }
    Adjust(value, share);
    _property.write(*target, local, value);
  }

  // The present state becomes the end and the given value the start: at 5 with a value of 2 it
  // runs from 2 to 5, or with `by` from 7 to 5.
  void JumpToStart() override {
    _end = Read();
    _start = ValueFrom(_end);
    Show(0, 0);
  }
  void JumpBack() override { _property.write(*target, local, _end); }

  // The straight distance over the axes that change; 0 as long as no ends have been read.
  float Way() const override {
    float sum = 0;
    for (std::size_t i = 0; i < _start.size(); ++i) {
      if (_axes & (1u << i)) sum += (_end[i] - _start[i]) * (_end[i] - _start[i]);
    }
    return std::sqrt(sum);
  }

 protected:
  // Lets a subclass bend the value before it is written. It gets the share within the pass,
  // without the passes before.
  virtual void Adjust(Numbers& /*value*/, float /*share*/) const {}

 private:
  Numbers Read() const { return _property.read(*target, local); }

  // Used for either end: `Begin` gives it the start and gets the end, `JumpToStart` the other way
  // round.
  Numbers ValueFrom(const Numbers& present) const {
    Numbers value = _value;
    for (std::size_t i = 0; by && i < value.size(); ++i) value[i] += present[i];
    // The target is set relative to the present angle and may leave the usual range: from 350 with
    // a difference of 20 it is 370, so the turn does not run back through 340 degrees. This
    // concerns z alone.
    if (_shortestTurn && !by) value[2] = present[2] + DeltaAngle(present[2], value[2]);
    return value;
  }

  const Property& _property;
  unsigned _axes;
  bool _shortestTurn;
  Numbers _value;
  Numbers _start{};
  Numbers _end{};
};

// A straight move with arcs added to y. At least one hop is made, whatever number is asked for.
class Hops : public Change {
 public:
  Hops(SceneObject& target, Vec3 to, float height, int hops)
      : Change(target, kPlace, AsNumbers(to), kSpace),
        _height(height),
        _hops(static_cast<float>(std::max(hops, 1))) {}

 protected:
  void Adjust(Numbers& value, float share) const override {
    // Each arc is 0 at its ends and `_height` in its middle. With two hops of height 3, a share of
    // 0.25 is the middle of the first and adds 3; at 0.5 and 1 the remainder is 0, so the object
    // touches the line.
    float hop = std::fmod(share * _hops, 1.0f);
    value[1] += 4 * _height * hop * (1 - hop);
  }

 private:
  float _height;
  float _hops;
};

// Along a line of points, everywhere at the same speed.
class Path : public Motion {
 public:
  Path(SceneObject& target, std::vector<Vec3> points, bool smooth, bool closed)
      : Motion(target, &kPlace), _given(std::move(points)), _smooth(smooth), _closed(closed) {}

  void Begin() override {
    Vec3 start = AsVec3(kPlace.read(*target, local));
    // Works on a copy, so that a path that begins again starts from the points as given. With `by`
    // they count from where the object stands.
    std::vector<Vec3> corners = _given;
    for (Vec3& corner : corners) corner += by ? start : Vec3();
    // The object's own place becomes the first corner unless the path begins within 0.001 of it.
    // So there is a corner even for an empty list, and `front()` below is valid.
    if (corners.empty() || Distance(corners.front(), start) > 1e-3f) corners.insert(corners.begin(), start);
    if (_closed) corners.push_back(corners.front());
    _line = {{corners.front(), 0}};
    for (std::size_t i = 1; i < corners.size(); ++i) AddStretch(corners, i);
  }

  void Show(float share, int passes) override {
    float along = share * Way();
    // Finds the first point at or beyond the distance. The one before it is strictly nearer, so
    // the division below is never by zero, even where points coincide. Shares outside 0 to 1 stay
    // at the first or last point.
    auto next = std::ranges::lower_bound(_line, along, {}, &Point::along);
    Vec3 place = _line.back().place;
    if (next == _line.begin()) {
      place = _line.front().place;
    } else if (next != _line.end()) {
      const Point& before = *std::prev(next);
      place = Lerp(before.place, next->place, (along - before.along) / (next->along - before.along));
    }
    // Each earlier pass shifts the path by the gap between its ends; a closed path has none and
    // stays where it is.
    place += (_line.back().place - _line.front().place) * static_cast<float>(passes);
    kPlace.write(*target, local, AsNumbers(place));
  }

  float Way() const override { return _line.empty() ? 0 : _line.back().along; }

 private:
  struct Point {
    Vec3 place;
    float along;
  };

  // From the corner before `i` to corner `i`, as one straight line or as a curve of short ones.
  void AddStretch(const std::vector<Vec3>& corners, std::size_t i) {
    std::size_t last = corners.size() - 1;
    Vec3 a = corners[i - 1];
    Vec3 b = corners[i];
    // Beyond the ends an open path repeats its end corner. A closed one wraps round, skipping the
    // doubled first corner: with A, B, C, A the stretch from A to B has C before it, and the one
    // from C to A has B after it.
    Vec3 before = i > 1 ? corners[i - 2] : _closed ? corners[last - 1] : a;
    Vec3 after = i < last ? corners[i + 1] : _closed ? corners[1] : b;
    int steps = _smooth ? 16 : 1;
    for (int step = 1; step <= steps; ++step) {
      float t = static_cast<float>(step) / static_cast<float>(steps);
      Vec3 place = Lerp(a, b, t);
      if (_smooth) {
        // A Catmull-Rom curve: it passes through both corners, and its direction at a corner
        // depends on the neighbours on either side, so that adjoining stretches meet without a
        // kink.
        place = (a * 2 + (b - before) * t + (before * 2 - a * 5 + b * 4 - after) * (t * t) +
                 (a * 3 - before - b * 3 + after) * (t * t * t)) /
                2;
      }
      // The running length is what lets `Show` turn a share into a distance and so keep the speed
      // even.
      _line.push_back({place, _line.back().along + Distance(_line.back().place, place)});
    }
  }

  std::vector<Vec3> _given;
  bool _smooth;
  bool _closed;
  std::vector<Point> _line;
};

// Shakes and punches: a number of swings around wherever the object is. Several at once add up, and an object
// that is moved meanwhile is shaken where it has gone; what is left in the end is never off by a swing.
class Swing : public Motion {
 public:
  // Gives the outermost points of the swings, in order.
  using Points = std::function<std::vector<Vec3>()>;
  Swing(SceneObject& target, const Property& property, Points points)
      : Motion(target, &property), _property(property), _points(std::move(points)) {}
  // The hub holds bare pointers to its swings, so one must leave before its memory goes. The hub
  // itself goes with the last swing that holds it.
  ~Swing() override {
    if (_hub) std::erase(_hub->swings, this);
  }

  void Begin() override {
    // The points are asked for at every beginning, so a random shake differs each time. A zero is
    // put at both ends, so that it starts and finishes at the center.
    _corners = _points();
    _corners.insert(_corners.begin(), Vec3());
    _corners.emplace_back();
    // A swing that begins again is already in the hub; a second entry would count its offset
    // twice.
    if (_hub) return;
    _hub = FindHub();
    _hub->swings.push_back(this);
  }

  void Show(float share, int) override {
    // Five corners make four stretches, so a share of 0.5 stands on the middle corner. The limit
    // below matters at a share of 1, which would otherwise start a stretch beyond the last corner.
    float along = Clamp01(share) * static_cast<float>(_corners.size() - 1);
    auto corner = std::min(static_cast<std::size_t>(along), _corners.size() - 2);
    float rest = along - static_cast<float>(corner);
    _offset = ToLocal(Lerp(_corners[corner], _corners[corner + 1], Eased(EEase::InOutSine, rest)));
    Place();
  }

  // Takes out its own offset and writes once more, which leaves the center plus whatever other
  // swings still add. The target may be gone by now, hence the checks.
  void OnEnded() override {
    _offset = {};
    if (_hub && target && target->IsLiving()) Place();
  }

 private:
  // What the swings of one property of one object share.
  struct Hub {
    Living* target;
    const Property* property;
    // Where the object would stand without swings; `shown` is what was last written, to tell
    // whether something else has moved it.
    Vec3 center;
    Vec3 shown;
    std::vector<Swing*> swings;
  };

  std::shared_ptr<Hub> FindHub() {
    // Holds the hubs weakly, so the list keeps none alive. Expired ones are removed first, which
    // makes `lock()` below give a hub.
    static std::vector<std::weak_ptr<Hub>> hubs;
    std::erase_if(hubs, [](const auto& hub) { return hub.expired(); });
    for (const auto& known : hubs) {
      if (auto hub = known.lock(); hub->target == target.OrNull() && hub->property == &_property) return hub;
    }
    // A new hub has no offset yet, so center and shown are the same. A swing that joins later must
    // use this hub, or it would take a shaken place for the center.
    Vec3 present = Present();
    auto hub = std::make_shared<Hub>(Hub{target.OrNull(), &_property, present, present, {}});
    hubs.push_back(hub);
    return hub;
  }

  // Reads the local value even for a shake in world directions, so that a moving parent is not
  // taken for a move of the object itself.
  Vec3 Present() const { return AsVec3(_property.read(*target, true)); }

  Vec3 ToLocal(Vec3 offset) const {
    const SceneObject* parent = As<SceneObject>(*target).Parent();
    if (local || !parent || &_property != &kPlace) return offset;
    // The offset is meant in world directions but is added to a local position. Starting from the
    // parent's position turns it into a place to convert. Angles and scales are used as they are.
    return parent->ToLocal(parent->Position() + offset);
  }

  void Place() {
    // If the object is not where the hub last put it, something else has moved it, and that
    // becomes the new center: shown at 2 and then moved to 10, it swings around 10. This needs
    // values to read back exactly as written.
    if (Vec3 present = Present(); !(present == _hub->shown)) _hub->center = present;
    Vec3 sum;
    for (const Swing* swing : _hub->swings) sum += swing->_offset;
    _hub->shown = _hub->center + sum;
    _property.write(*target, true, AsNumbers(_hub->shown));
  }

  const Property& _property;
  Points _points;
  std::vector<Vec3> _corners;
  Vec3 _offset;
  std::shared_ptr<Hub> _hub;
};

// Hands a running number to a function. Both ends are given from the start, so there is nothing to
// read in `Begin`.
class Number : public Motion {
 public:
  Number(Living& owner, float start, float end, std::function<void(float)> set)
      : Motion(owner, nullptr), _start(start), _end(end), _set(std::move(set)) {}

  void Show(float share, int passes) override {
    float way = share + static_cast<float>(passes);
    _set(_start * (1 - way) + _end * way);
  }
  float Way() const override { return std::abs(_end - _start); }

 private:
  float _start;
  float _end;
  std::function<void(float)> _set;
};

// No axes given means all that the property has.
Tween StartChange(Living& target, const Property& property, Numbers value, float seconds, unsigned axes = 0) {
  return StartMotion(std::make_unique<Change>(target, property, value, axes ? axes : property.axes), seconds);
}

Tween StartSwing(SceneObject& target, const Property& property, float seconds, Swing::Points points) {
  return StartMotion(std::make_unique<Swing>(target, property, std::move(points)), seconds, EEase::Linear);
}

int CountSwings(float seconds, int vibrato) {
  constexpr float kMost = 10'000;  // a level from outside may ask for any number
  // `vibrato` is swings per second: 10 over half a second makes 5. The limits are applied before
  // the cast, because a float too large for an int has no defined result.
  return static_cast<int>(std::clamp(static_cast<float>(vibrato) * seconds, 0.0f, kMost));
}

Swing::Points ShakePoints(float seconds, Vec3 strength, int vibrato, float randomness, bool fadeOut) {
  // Fewer than three swings look like a slip, not like a shake.
  int count = std::max(3, CountSwings(seconds, vibrato));
  // Everything is captured by value, as the function outlives this call. The count is fixed here,
  // the random draws are made anew whenever it runs.
  return [=] {
    std::vector<Vec3> points;
    for (int i = 0; i < count; ++i) {
      // Five fading swings have the sizes 1, 0.8, 0.6, 0.4 and 0.2. A randomness of 90 then takes
      // up to half of each away.
      float fade = fadeOut ? 1 - static_cast<float>(i) / static_cast<float>(count) : 1;
      float size = fade * (1 - randomness / 180 * Random::Range(0.0f, 1.0f));
      float side = i % 2 ? -1 : 1;
      // Y goes along with x or against it, by chance, so the shake does not stay on one diagonal.
      // Without randomness nothing is drawn and they go together.
      float otherSide = randomness > 0 && Random::Range(0, 2) ? -side : side;
      points.push_back(Vec3(strength.x * side, strength.y * otherSide, strength.z * side) * size);
    }
    return points;
  };
}

Swing::Points PunchPoints(float seconds, Vec3 punch, int vibrato, float elasticity) {
  // One point fewer than swings, because the zeros at both ends add a stretch: 5 swings are 4
  // points. With an elasticity of 0.5 these are 1, -0.375, 0.5 and -0.125 times the punch; with 0
  // it does not swing past the center.
  int count = std::max(1, CountSwings(seconds, vibrato) - 1);
  return [=] {
    std::vector<Vec3> points;
    for (int i = 0; i < count; ++i) {
      float fade = 1 - static_cast<float>(i) / static_cast<float>(count);
      points.push_back(punch * (i % 2 ? -elasticity * fade : fade));
    }
    return points;
  };
}

}  // namespace

Tween Move(SceneObject& target, Vec3 to, float seconds) {
  return StartChange(target, kPlace, AsNumbers(to), seconds);
}
Tween MoveX(SceneObject& target, float to, float seconds) {
  return StartChange(target, kPlace, {to}, seconds, kX);
}
Tween MoveY(SceneObject& target, float to, float seconds) {
  // The 0 just fills the place of x, which the axes leave untouched.
  return StartChange(target, kPlace, {0, to}, seconds, kY);
}

Tween Turn(SceneObject& target, float angle, float seconds) {
  return StartMotion(std::make_unique<Change>(target, kAngles, Numbers{0, 0, angle}, kZ, true), seconds);
}
Tween TurnBy(SceneObject& target, float angle, float seconds) {
  // Does not look for the shortest turn, so 720 means two full rounds.
  return StartChange(target, kAngles, {0, 0, angle}, seconds, kZ).By();
}
// Goes from number to number on all three axes: from 350 to 10 it runs back through 340 degrees,
// unlike `Turn`.
Tween TurnTo(SceneObject& target, Vec3 angles, float seconds) {
  return StartChange(target, kAngles, AsNumbers(angles), seconds);
}

Tween Scale(SceneObject& target, Vec3 to, float seconds) {
  return StartChange(target, kScale, AsNumbers(to), seconds);
}
Tween Scale(SceneObject& target, float to, float seconds) { return Scale(target, {to, to, to}, seconds); }
Tween ScaleX(SceneObject& target, float to, float seconds) {
  return StartChange(target, kScale, {to}, seconds, kX);
}
Tween ScaleY(SceneObject& target, float to, float seconds) {
  return StartChange(target, kScale, {0, to}, seconds, kY);
}

Tween Jump(SceneObject& target, Vec3 to, float height, int hops, float seconds) {
  // Linear by default, so that the hops take equal time.
  return StartMotion(std::make_unique<Hops>(target, to, height, hops), seconds, EEase::Linear);
}
Tween Follow(SceneObject& target, std::vector<Vec3> path, float seconds, bool smooth, bool closed) {
  return StartMotion(std::make_unique<Path>(target, std::move(path), smooth, closed), seconds, EEase::Linear);
}

Tween ShakePosition(SceneObject& target, float seconds, Vec3 strength, int vibrato, float randomness,
                    bool fadeOut) {
  return StartSwing(target, kPlace, seconds, ShakePoints(seconds, strength, vibrato, randomness, fadeOut));
}
Tween ShakeAngle(SceneObject& target, float seconds, float strength, int vibrato, float randomness,
                 bool fadeOut) {
  return StartSwing(target, kAngles, seconds,
                    ShakePoints(seconds, {0, 0, strength}, vibrato, randomness, fadeOut));
}
Tween PunchPosition(SceneObject& target, Vec3 punch, float seconds, int vibrato, float elasticity) {
  return StartSwing(target, kPlace, seconds, PunchPoints(seconds, punch, vibrato, elasticity));
}
Tween PunchAngle(SceneObject& target, float punch, float seconds, int vibrato, float elasticity) {
  return StartSwing(target, kAngles, seconds, PunchPoints(seconds, {0, 0, punch}, vibrato, elasticity));
}
Tween PunchScale(SceneObject& target, Vec3 punch, float seconds, int vibrato, float elasticity) {
  return StartSwing(target, kScale, seconds, PunchPoints(seconds, punch, vibrato, elasticity));
}

Tween Fade(Visual& target, float alpha, float seconds) {
  return StartChange(target, kAlpha, {alpha}, seconds);
}
Tween Tint(Visual& target, Color to, float seconds) {
  // Alpha is one of the four numbers, so the tint's transparency changes as well.
  return StartChange(target, kTint, {to.r, to.g, to.b, to.a}, seconds);
}
Tween Fill(Picture& target, float amount, float seconds) {
  return StartChange(target, kFill, {amount}, seconds);
}
Tween Resize(Picture& target, Vec2 to, float seconds) {
  return StartChange(target, kSize, {to.x, to.y}, seconds);
}
Tween Zoom(Camera& target, float size, float seconds) { return StartChange(target, kZoom, {size}, seconds); }

Tween Animate(Living& owner, float from, float to, float seconds, std::function<void(float)> set) {
  return StartMotion(std::make_unique<Number>(owner, from, to, std::move(set)), seconds);
}
