#include "tools/finger/Finger.h"

#include "engine/canvas/Widgets.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Shapes.h"
#include "engine/scratch/ScratchCard.h"
#include "engine/touch/Collider.h"
#include "engine/touch/Pointer.h"
#include "game/kits/common/CountedStep.h"

namespace {

constexpr float kSpeed = 20;          // world units a second
constexpr double kPatience = 20;      // seconds until something has to be ready
constexpr double kStepPatience = 60;  // seconds until a step has to begin
constexpr float kArrived = 0.05f;
constexpr float kGain = 0.35f;  // what is held follows two frames late: more than this overshoots

bool IsInterface(const SceneObject& object) {
  Ref<Canvas> canvas = object.FindAbove<Canvas>();
  return canvas && canvas->Kind() == ECanvas::Interface;
}

const Camera& CameraOf(const SceneObject& object) {
  return IsInterface(object) ? Camera::Ui() : Camera::Level();
}

// The box in which an object can be touched and seen; nothing but its place where it has no picture.
Bounds BoxOf(const SceneObject& object) {
  if (Ref<Collider> collider = object.Get<Collider>()) return collider->WorldBounds();
  if (Ref<Visual> visual = object.Get<Visual>()) return visual->WorldBounds();
  if (Ref<Collider> collider = object.Find<Collider>()) return collider->WorldBounds();
  if (Ref<Picture> picture = object.Find<Picture>()) return picture->WorldBounds();
  return {object.Position().XY(), object.Position().XY()};
}

// Points of a box, from its middle outwards.
std::vector<Vec2> PointsOf(const Bounds& box) {
  std::vector<Vec2> points{box.Center()};
  for (float reach : {0.4f, 0.75f}) {
    for (int turn = 0; turn < 8; ++turn) {
      Vec2 way = Turned({reach, 0}, static_cast<float>(turn) * 45);
      points.push_back(box.Center() + Vec2(way.x * box.Size().x / 2, way.y * box.Size().y / 2));
    }
  }
  return points;
}

// What a press at a pixel would reach belongs to the object, or nothing does: then it is polled by the level
// itself.
bool CanPress(const SceneObject& object, Vec2 pixel) {
  Ref<SceneObject> target = Pointer::TargetAt(pixel);
  return !target || target->IsBelow(object) || object.IsBelow(*target);
}

bool IsOnScreen(Vec2 pixel) {
  Vec2 size = Screen::Size();
  return pixel.x >= 0 && pixel.y >= 0 && pixel.x <= size.x && pixel.y <= size.y;
}

// Where to press an object; nothing if it is off the screen or covered.
std::optional<Vec2> PressPoint(const SceneObject& object) {
  for (Vec2 point : PointsOf(BoxOf(object))) {
    Vec2 pixel = CameraOf(object).ToScreen(point);
    if (IsOnScreen(pixel) && CanPress(object, pixel)) return pixel;
  }
  return {};
}

void CollectNamed(SceneObject& object, std::string_view name, bool below,
                  std::vector<Ref<SceneObject>>& found) {
  bool fits = name.ends_with('*') ? object.Name().starts_with(name.substr(0, name.size() - 1))
                                  : object.Name() == name;
  if (below && fits) found.emplace_back(object);
  for (SceneObject* child : object.Children()) CollectNamed(*child, name, true, found);
}

}  // namespace

void Finger::Play(std::vector<Gesture> gestures, std::function<SceneObject*()> level) {
  Stop();
  _gestures = std::move(gestures);
  _level = std::move(level);
  _done = false;
  _trouble.clear();
  _playing = Run(PlayAll());
}

void Finger::Stop() {
  _playing.Stop();
  _held = false;
  Pointer::Feed(_pixel, false);
}

void Finger::Fail(const std::string& what) const { throw std::runtime_error(what); }

Task Finger::PlayAll() {
  try {
    for (const Gesture& gesture : _gestures) {
      _gesture = &gesture;
      co_await Perform();
    }
    _gesture = nullptr;
  } catch (const std::exception& trouble) {
    _trouble =
        fmt::format("line {}, {}: {}{}", _gesture->line, _gesture->verb, trouble.what(), RunningSteps());
  }
  _held = false;
  Pointer::Feed(_pixel, false);
  _done = true;
}

// ---- Finding things

std::vector<Ref<SceneObject>> Finger::FindAll(const std::string& name) const {
  std::vector<Ref<SceneObject>> circle;
  if (SceneObject* level = _level()) circle.emplace_back(level);
  for (SceneObject* root : World::Roots()) circle.emplace_back(root);
  std::size_t begin = 0;
  for (bool first = true; begin != std::string::npos; first = false) {
    std::size_t end = name.find('/', begin);
    std::string part = name.substr(begin, end == std::string::npos ? end : end - begin);
    std::vector<Ref<SceneObject>> found;
    for (const auto& object : circle) {
      CollectNamed(*object, part, first, found);
      if (first && !found.empty()) break;  // the level comes before everything around it
    }
    circle = std::move(found);
    begin = end == std::string::npos ? end : end + 1;
  }
  // One that is shown is meant before one that is not.
  std::ranges::stable_partition(circle, [](const auto& object) { return object->IsShown(); });
  return circle;
}

Ref<SceneObject> Finger::FindOne(const std::string& name) const {
  auto found = FindAll(name);
  return found.empty() ? Ref<SceneObject>() : found.front();
}

std::string Finger::RunningSteps() const {
  std::string names;
  if (SceneObject* level = _level()) {
    for (const auto& step : level->FindAll<Step>()) {
      if (step->StepState() == StepState::Playing)
        names += (names.empty() ? "" : ", ") + step->Object().Name();
    }
  }
  return names.empty() ? " (no step is running)" : " (running: " + names + ")";
}

std::vector<Vec3> Finger::Way() const {
  std::vector<Vec3> places{_thing ? Vec3(BoxOf(*_thing).Center()) : Vec3()};
  for (std::size_t i = 1; i < _gesture->things.size(); ++i) {
    if (Ref<SceneObject> goal = FindOne(_gesture->things[i])) places.emplace_back(BoxOf(*goal).Center());
  }
  if (_gesture->by != Vec2()) places.push_back(places.front() + _gesture->by);
  return places;
}

bool Finger::StepIsOver() const {
  if (!_step) return true;
  Ref<Step> step = _step->Get<Step>();
  return step ? step->StepState() != StepState::Playing || step->IsEnding() : !_step->IsShown();
}

// ---- Waiting

Task Finger::AwaitStep() {
  const std::string& name = _gesture->step;
  if (name.empty()) co_return;
  double until = Clock::RealTime() + kStepPatience;
  while (true) {
    _step = FindOne(name);
    if (_step && !StepIsOver()) co_return;
    if (Clock::RealTime() > until) Fail(_step ? name + " does not begin" : "there is no step " + name);
    co_await NextFrame();
  }
}

// Shown, on the screen, at rest, and nothing lies over it.
Task Finger::AwaitReady(const std::string& name) {
  double begin = Clock::RealTime();
  double restSince = begin;
  Vec3 place;
  while (true) {
    _thing = FindOne(name);
    _anchor = _thing;
    // "Tool/Tip" presses the tool and steers its tip.
    if (_thing && !_thing->Get<Collider>() && !_thing->Get<Picture>() &&
        name.find('/') != std::string::npos) {
      _thing = FindOne(name.substr(0, name.rfind('/')));
    }
    if (_thing) {
      if (Distance(_thing->Position(), place) > 0.001f) restSince = Clock::RealTime();
      place = _thing->Position();
      bool rests = Clock::RealTime() - restSince > 0.1 || Clock::RealTime() - begin > 2;
      if (_thing->IsShown() && rests && PressPoint(*_thing)) {
        if (!hesitates || !hesitates()) co_return;
        co_await NextFrame();
        continue;
      }
    }
    if (Clock::RealTime() - begin > kPatience) {
      if (!_thing) Fail("there is no " + name);
      if (!_thing->IsShown()) Fail(name + " is hidden");
      Vec2 pixel = CameraOf(*_thing).ToScreen(BoxOf(*_thing).Center());
      if (!IsOnScreen(pixel)) Fail(name + " is off the screen");
      Ref<SceneObject> cover = Pointer::TargetAt(pixel);
      Fail(name + (cover ? " is covered by " + cover->Path() : " does not rest"));
    }
    co_await NextFrame();
  }
}

// ---- Moving

Task Finger::Press(Vec2 pixel) {
  _pixel = pixel;
  Pointer::Feed(_pixel, false);
  co_await NextFrame();
  _held = true;
  Pointer::Feed(_pixel, true);
  co_await NextFrame();
  co_await NextFrame();
}

Task Finger::Release() {
  _held = false;
  Pointer::Feed(_pixel, false);
  co_await NextFrame();
  co_await NextFrame();
}

void Finger::MovePixel(Vec2 way) {
  float pixelsPerUnit = Screen::Size().y / (2 * Camera::Level().HalfHeight());
  float reach = kSpeed * pixelsPerUnit * Clock::kFrame;
  if (way.Length() > reach) way = way.Normalized() * reach;
  _pixel += way;
  _pixel = {std::clamp(_pixel.x, 0.0f, Screen::Size().x), std::clamp(_pixel.y, 0.0f, Screen::Size().y)};
  Pointer::Feed(_pixel, _held);
}

// Steers until the anchor is at the goal and has rested there. A tool that no longer follows has been let go.
Task Finger::Bring(Vec3 goal, float restSeconds) {
  double arrivedAt = -1;
  double stuckSince = Clock::RealTime();
  Vec3 last = _anchor->Position();
  while (_anchor && _anchor->IsShown()) {
    const Camera& camera = CameraOf(*_anchor);
    Vec2 way = camera.ToScreen(goal) - camera.ToScreen(_anchor->Position());
    bool arrived = FlatDistance(goal, _anchor->Position()) < (IsInterface(*_anchor) ? 5 : kArrived);
    if (arrived && arrivedAt < 0) arrivedAt = Clock::RealTime();
    if (arrivedAt >= 0 && Clock::RealTime() - arrivedAt >= restSeconds) co_return;
    if (Distance(last, _anchor->Position()) > 0.001f) stuckSince = Clock::RealTime();
    last = _anchor->Position();
    if (Clock::RealTime() - stuckSince > std::max(0.4f, restSeconds)) co_return;
    if (!arrived) MovePixel(way * kGain);
    co_await NextFrame();
  }
}

Task Finger::Tap() {
  co_await AwaitReady(_gesture->things[0]);
  if (onGesture) onGesture(*_gesture);
  co_await Press(*PressPoint(*_thing));
  co_await Frames(3);
  co_await Release();
}

Task Finger::Drag() {
  co_await AwaitReady(_gesture->things[0]);
  if (onGesture) onGesture(*_gesture);
  co_await Press(*PressPoint(*_thing));
  if (_gesture->things.size() == 1) co_await Bring(_anchor->Position() + _gesture->by, 0.1f);
  for (std::size_t i = 1; i < _gesture->things.size(); ++i) {
    Ref<SceneObject> goal = FindOne(_gesture->things[i]);
    if (!goal) Fail("there is no " + _gesture->things[i]);
    co_await Bring(goal->Position(), 0.1f);
  }
  co_await Release();
}

// Sweeps the whole surface in rows half a brush apart, lets go, and does it again until the step is over or
// nothing changes any more: a step may have several surfaces.
Task Finger::Rub() {
  for (int pass = 0; pass < 8; ++pass) {
    co_await AwaitReady(_gesture->things[0]);
    if (pass == 0 && onGesture) onGesture(*_gesture);
    Ref<SceneObject> surface = FindOne(_gesture->things[1]);
    if (!surface) Fail("there is no " + _gesture->things[1]);
    Ref<ScratchCard> card = surface->Find<ScratchCard>();
    Bounds box = card ? card->Object().Get<Picture>()->WorldBounds() : BoxOf(*surface);
    float gap = card ? card->BrushSize().y / 2 : box.Size().y / 6;
    int rows = std::max(2, static_cast<int>(std::ceil(box.Size().y / std::max(gap, 0.05f))) + 1);
    float before = card ? card->Progress() : 0;
    co_await Press(*PressPoint(*_thing));
    for (int row = 0; row < rows && !StepIsOver(); ++row) {
      float y = Lerp(box.max.y, box.min.y, static_cast<float>(row) / static_cast<float>(rows - 1));
      float near = row % 2 ? box.max.x : box.min.x;
      float far = row % 2 ? box.min.x : box.max.x;
      co_await Bring({near, y}, 0);
      co_await Bring({far, y}, 0);
    }
    co_await Release();
    for (int frame = 0; frame < 40 && !StepIsOver(); ++frame) co_await NextFrame();
    if (StepIsOver() || !_step || (card && card->Progress() == before)) co_return;
  }
  Fail(_gesture->things[1] + " is rubbed all over, but the step goes on");
}

// One hold: each place in turn, a second of rest on each, until the step is over or only waits for the drop.
Task Finger::Work() {
  auto isDone = [this] {
    if (StepIsOver()) return true;
    Ref<CountedStep> step = _step->Get<CountedStep>();
    return step && step->IsStepCompleted();
  };
  co_await AwaitReady(_gesture->things[0]);
  if (onGesture) onGesture(*_gesture);
  co_await Press(*PressPoint(*_thing));
  double until = Clock::RealTime() + kStepPatience;
  while (!isDone()) {
    if (Clock::RealTime() > until) Fail("the step goes on whatever " + _gesture->things[0] + " does");
    for (std::size_t i = 1; i < _gesture->things.size() && !isDone(); ++i) {
      for (const auto& place : FindAll(_gesture->things[i])) {
        if (place && !isDone()) co_await Bring(place->Position(), 1);
      }
    }
    co_await NextFrame();
  }
  co_await Release();
}

Task Finger::Hold() {
  co_await AwaitReady(_gesture->things[0]);
  if (onGesture) onGesture(*_gesture);
  co_await Press(*PressPoint(*_thing));
  double until = Clock::RealTime() + (_gesture->seconds >= 0 ? _gesture->seconds : kStepPatience);
  while (Clock::RealTime() < until && (_gesture->seconds >= 0 || !StepIsOver())) {
    Pointer::Feed(_pixel, true);
    co_await NextFrame();
  }
  if (_gesture->seconds < 0 && !StepIsOver())
    Fail("the step goes on however long " + _gesture->things[0] + " is held");
  co_await Release();
}

Task Finger::Swipe() {
  co_await AwaitReady(_gesture->things[0]);
  if (onGesture) onGesture(*_gesture);
  const std::string& way = _gesture->text;
  Vec2 step = way == "left"    ? Vec2(-1, 0)
              : way == "right" ? Vec2(1, 0)
              : way == "up"    ? Vec2(0, 1)
                               : Vec2(0, -1);
  co_await Press(*PressPoint(*_thing));
  for (int frame = 0; frame < 12; ++frame) {
    MovePixel(step * 10000);
    co_await NextFrame();
  }
  co_await Release();
}

Task Finger::Shake() {
  double until = Clock::RealTime() + _gesture->seconds;
  if (onGesture) onGesture(*_gesture);
  while (Clock::RealTime() < until) {
    float swing = std::sin(static_cast<float>(Clock::RealTime()) * 30);
    Pointer::FeedAcceleration({3 * swing, -1 + swing, 0});
    co_await NextFrame();
  }
  Pointer::FeedAcceleration({0, -1, 0});
}

Task Finger::Perform() {
  co_await AwaitStep();
  const std::string& verb = _gesture->verb;
  if (verb == "wait") {
    co_await RealSeconds(_gesture->seconds);
    co_return;
  }
  if (verb == "shake") {
    co_await Shake();
    co_return;
  }
  if (verb == "see" || verb == "read") {
    double until = Clock::RealTime() + kPatience;
    auto holds = [](const Gesture& gesture, const Ref<SceneObject>& thing) {
      if (!thing || !thing->IsShown()) return false;
      Ref<Label> label = thing->Find<Label>();
      return gesture.verb == "see" || (label && label->Text() == gesture.text);
    };
    while (!holds(*_gesture, FindOne(_gesture->things[0]))) {
      if (Clock::RealTime() > until) Fail("does not see " + _gesture->things[0] + " " + _gesture->text);
      co_await NextFrame();
    }
    co_return;
  }
  double until = Clock::RealTime() + kStepPatience;
  do {
    if (verb == "tap") co_await Tap();
    if (verb == "drag") co_await Drag();
    if (verb == "rub") co_await Rub();
    if (verb == "work") co_await Work();
    if (verb == "hold") co_await Hold();
    if (verb == "swipe") co_await Swipe();
    if (_gesture->again && Clock::RealTime() > until) Fail("done again and again, but the step goes on");
  } while (_gesture->again && !StepIsOver());
}
