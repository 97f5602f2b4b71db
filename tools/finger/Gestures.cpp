#include "engine/draw/Camera.h"
#include "engine/scratch/ScratchCard.h"
#include "engine/touch/Pointer.h"
#include "tools/finger/Finger.h"
#include "tools/finger/Things.h"

namespace {

constexpr float kSpeed = 20;  // world units a second
constexpr float kSlowSpeed = 3;
constexpr float kArrived = 0.05f;
constexpr float kGain = 0.35f;         // what is held follows two frames late: more than this overshoots
constexpr double kLongestWay = 10;     // seconds: a tip that wobbles never arrives
constexpr float kShortestSwipe = 100;  // pixels for each unit of its length, however far away the camera is

float PixelsPerUnit() { return Camera::Level().ToScreen({1, 0}).x - Camera::Level().ToScreen({0, 0}).x; }

// The share that is still to be rubbed.
float LeftOn(const ScratchCard& card) {
  return card.Mode() == EScratch::Erase ? 1 - card.Progress() : card.Progress();
}

}  // namespace

// ---- Moving

Task Finger::Press() {
  // Whoever took a picture may have moved things meanwhile.
  MoveTo(PressPoint(*_grip.thing).value_or(PixelOf(*_grip.thing)));
  co_await NextFrame();
  _held = true;
  MoveTo(_pixel);
  co_await Frames(2);
}

Task Finger::Release() {
  _held = false;
  MoveTo(_pixel);
  co_await Frames(2);
}

void Finger::MoveTo(Vec2 pixel) {
  _pixel = {std::clamp(pixel.x, 0.0f, Screen::Size().x), std::clamp(pixel.y, 0.0f, Screen::Size().y)};
  Pointer::Feed(_pixel, _held);
}

// The pixels that it may go in this frame.
float Finger::Reach() const {
  return (_gesture->slowly ? kSlowSpeed : kSpeed) * PixelsPerUnit() * Clock::RealDelta();
}

// In a straight line, whatever follows it.
Task Finger::Slide(Vec2 way) {
  for (float left = way.Length(); left > 0 && !IsEnough(); co_await NextFrame()) {
    float step = std::min(left, Reach());
    MoveTo(_pixel + way.Normalized() * step);
    left -= step;
  }
}

// Steers until the anchor is at the goal and has rested there. A tool that no longer follows has been let go.
Task Finger::Bring(Aim aim, float restSeconds) {
  auto goal = [&] { return aim.object ? PixelOf(*aim.object) : Camera::Level().ToScreen(aim.point); };
  if (aim.object) aim.point = aim.object->Position();
  if (_gesture->bare) {
    co_await Slide(goal() - _pixel);
    co_return;
  }
  // What is carried to a place gets there, even if that changes nothing any more.
  bool goesThrough = _gesture->verb == "drag" && !_gesture->along && !_gesture->wrong;
  double begin = Clock::RealTime();
  double arrivedAt = -1;
  double stuckSince = begin;
  Vec3 last;
  for (Ref<SceneObject> anchor = _grip.anchor; anchor && anchor->IsShown(); co_await NextFrame()) {
    double now = Clock::RealTime();
    Vec2 way = goal() - PixelOf(*anchor);
    bool arrived = way.Length() < kArrived * PixelsPerUnit();
    if (arrived && arrivedAt < 0) arrivedAt = now;
    if (Distance(last, anchor->Position()) > 0.001f) stuckSince = now;
    last = anchor->Position();
    if (arrivedAt >= 0 && now - arrivedAt >= restSeconds) co_return;
    if (now - stuckSince > std::max(0.4f, restSeconds) || now - begin > kLongestWay) co_return;
    if (!goesThrough && IsEnough()) co_return;
    if (!arrived) MoveTo(_pixel + way.Normalized() * std::min(way.Length() * kGain, Reach()));
  }
}

// ---- The gestures

Task Finger::Touch() {
  const std::string& verb = _gesture->verb;
  if (verb == "rub" && !_gesture->along) {
    std::vector<Ref<SceneObject>> surfaces = Places();
    for (std::size_t i = 0; i < surfaces.size() && _grip.thing; ++i) {
      if (i > 0) co_await AwaitReady(true);
      if (_grip.thing && surfaces[i]) co_await Rub(surfaces[i]);
    }
    co_return;
  }
  co_await Press();
  if (verb == "tap") co_await RealSeconds(0.05);
  if (verb == "drag") co_await Drag();
  if (verb == "work" || verb == "rub") co_await Work();
  if (verb == "stir") co_await Stir();
  if (verb == "swipe") co_await Slide(_gesture->by * std::max(PixelsPerUnit(), kShortestSwipe));
  while (verb == "hold" && !IsEnough()) {
    CheckTime();
    MoveTo(_pixel);
    co_await NextFrame();
  }
  co_await Release();
}

Task Finger::Drag() {
  if (_gesture->by != Vec2()) co_await Slide(_gesture->by * PixelsPerUnit());
  std::vector<Ref<SceneObject>> places = Places();
  for (const Ref<SceneObject>& place : places) {
    if (place) co_await Bring({place, {}}, _gesture->along ? 0 : 0.1f);
  }
  // What follows late catches up.
  if ((_gesture->along || places.empty()) && !IsEnough()) co_await RealSeconds(0.1);
}

// Sweeps the whole surface in rows half a brush apart, lets go, and does it again until the step is over or
// nothing changes any more: a step may have several surfaces.
Task Finger::Rub(Ref<SceneObject> surface) {
  const std::string name = surface->Name();

  Ref<ScratchCard> card = surface->Find<ScratchCard>();
  auto box = [&] { return card ? card->Object().Get<Picture>()->WorldBounds() : BoxOf(*surface); };
  for (int pass = 0; pass < 8; ++pass) {
    float before = card ? card->Progress() : 0;
    float gap = std::max(card ? card->BrushSize().y / 2 : box().Size().y / 6, 0.05f);
    int rows = std::max(2, static_cast<int>(std::ceil(box().Size().y / gap)) + 1);
    co_await Press();
    for (int row = 0; row < rows && surface && !IsEnough(); ++row) {
      Bounds now = box();  // it may grow under the finger
      float y = Lerp(now.max.y, now.min.y, static_cast<float>(row) / static_cast<float>(rows - 1));
      co_await Bring({{}, {row % 2 ? now.max.x : now.min.x, y}}, 0);
      co_await Bring({{}, {row % 2 ? now.min.x : now.max.x, y}}, 0);
    }
    bool hasChanged = card && card->Progress() != before;  // a release may undo it
    co_await Release();
    for (double until = Clock::RealTime() + 0.7; Clock::RealTime() < until && !IsEnough();)
      co_await NextFrame();
    if (IsEnough() || !surface || _gesture->wrong) co_return;
    if (card && !hasChanged && pass == 0 && LeftOn(*card) > 0.05f) Fail(name + " does not change under it");
    if (card ? !hasChanged || LeftOn(*card) == 0 : !_step || _gesture->until || _gesture->seconds >= 0)
      co_return;
    Grip grip = _grip;
    co_await AwaitReady(true);
    if (_grip.thing) continue;
    _grip = grip;
    co_return;
  }
  Fail(name + " is rubbed all over, but the step goes on");
}

// One hold: each place in turn, round and round, until the step is over or only waits for the drop.
Task Finger::Work() {
  auto isDone = [this] { return IsEnough() || (_step && _step->IsCompleted()); };
  for (bool isFirst = true; !isDone(); isFirst = false) {
    CheckTime();
    std::vector<Ref<SceneObject>> places = Places(isFirst);
    for (const Ref<SceneObject>& place : places) {
      if (place && !isDone()) co_await Bring({place, {}}, _gesture->along ? 0 : 1);
    }
    co_await NextFrame();
  }
}

float Finger::StirRadius() const {
  if (_gesture->radius > 0) return _gesture->radius;
  std::vector<Ref<SceneObject>> vessels = Places(false);
  Vec2 size = vessels.empty() ? Vec2() : BoxOf(*vessels[0]).Size();
  return size.y > 0 ? std::min(size.x, size.y) / 4 : Camera::Level().Size() / 10;
}

// The finger draws the circles whether the spoon follows or not: many only turn where they stand.
Task Finger::Stir() {
  float radius = StirRadius() * PixelsPerUnit();
  Vec2 arm(0, radius);
  std::vector<Ref<SceneObject>> vessels = Places();
  if (!vessels.empty()) co_await RealSeconds(0.25);  // it has grown and turned in the hand
  Vec2 tip = _gesture->bare || !_grip.anchor ? _pixel : PixelOf(*_grip.anchor);
  Vec2 middle = _pixel + (vessels.empty() || !vessels[0] ? Vec2() : PixelOf(*vessels[0]) - tip);
  co_await Slide(middle + arm - _pixel);
  while (!IsEnough() && !(_step && _step->IsCompleted())) {
    CheckTime();
    // At most one and a half turns a second.
    float angle = std::min(Reach() / radius * 57.3f, 540 * Clock::RealDelta());
    arm = Turned(arm, _gesture->backwards ? angle : -angle);
    MoveTo(middle + arm);
    co_await NextFrame();
  }
}

Task Finger::Shake() {
  if (IsEnough()) co_return;
  Begin();
  for (; !IsEnough(); co_await NextFrame()) {
    CheckTime();
    float swing = std::sin(static_cast<float>(Clock::RealTime()) * 30);
    Pointer::FeedAcceleration({4 * swing, -1 + 2 * std::cos(static_cast<float>(Clock::RealTime()) * 30), 0});
  }
  Pointer::FeedAcceleration({0, -1, 0});
}
