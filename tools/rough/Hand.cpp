/*
 * Steers a running level for the tools: it moves time on frame by frame, feeds the pointer, finds
 * things on the screen and keeps watch on the play's steps. Everything that takes time goes
 * through Frame, which also refills lost hearts and refreshes the passages. Pointer calls
 * therefore return only after the game has seen at least one frame of them. The constructor cuts
 * the play into passages, and _steps runs parallel to _passages by index.
 */
#include "tools/rough/Hand.h"

#include "engine/canvas/Widgets.h"
#include "engine/draw/Camera.h"
#include "engine/touch/Pointer.h"
#include "game/framework/UIManager.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/screens/LosePopups.h"
#include "game/shell/screens/WinPopupUI.h"
#include "tools/finger/Things.h"

// The names and the finger's callback both keep this pointer, so a Hand must stay where it was
// built for as long as they are used.
Hand::Hand(LevelPlay& play)
    : _play(play), _level(play.game.Level()), _names{[this] { return _level.OrNull(); }} {
  if (!_level)
    throw std::runtime_error(play.game.Errors().empty() ? "it doesn't start" : play.game.Errors()[0]);
  for (std::size_t i = 0; i < Gestures().size(); ++i) {
    const std::string& step = Gestures()[i].step;
    // Gestures with the steps "", "Sweep", "", "Wipe" give the passages 0 to 1, 1 to 3 and 3 to 4,
    // the end not included. Lines before any named step count as having run.
    if (i == 0 || !step.empty()) {
      bool isFirst = std::ranges::count(_passages, step, &Passage::step) == 0;
      _passages.push_back({.step = step, .begin = i, .isFirst = isFirst, .hasRun = step.empty()});
      _steps.emplace_back(_names, step);
    }
    _passages.back().end = i + 1;
  }
  _play.finger.onGesture = [this](const Gesture&) { _hasPressed = true; };
  LookAtSteps();
}

bool Hand::IsOver() const {
  return !_play.game.Errors().empty() || !_level || UIManager::Instance().Get<WinPopupUI>()->IsShowing();
}

// ---- Time

void Hand::Frame() {
  World::Frame(frameSeconds);
  // Counts only an unbroken stretch without hearts; a single frame with one sets it back to 0.
  _heartless = HasNoHeart() ? _heartless + frameSeconds : 0;
  if (_heartless > 1) RefillHearts();
  if (Clock::Frame() % 6 == 0) LookAtSteps();
  // A step may be made late. Searching is dear, so each gets its turn.
  std::size_t turn = static_cast<std::size_t>(Clock::Frame() / 30) % _passages.size();
  if (Clock::Frame() % 30 == 0 && !_passages[turn].hasRun && !_steps[turn].Object())
    _steps[turn] = StepWatch(_names, _passages[turn].step);
}

void Hand::Wait(double seconds) {
  double end = Clock::RealTime() + seconds;
  do Frame();
  while (Clock::RealTime() < end && !IsOver());
}

// ---- Hearts

bool Hand::HasNoHeart() {
  // A level that doesn't show hearts never counts as having lost them.
  return HeartHandler::Instance().IsShow() && HeartHandler::Instance().HeartAmount() == 0;
}

void Hand::RefillHearts() {
  ++_refills;
  LevelManager::Instance().ReplayWithFullHeart();
  HeartHandler::Instance().Init();
  UIManager& views = UIManager::Instance();
  for (Ref<UIBase> offer :
       {Ref<UIBase>(views.Get<ContinuePopupUI>()), Ref<UIBase>(views.Get<WhatAPityPopupUI>())}) {
    if (offer->IsShowing()) offer->OnHide();
  }
}

// ---- The pointer

void Hand::Press(Vec2 pixel) {
  Pointer::Feed(pixel, true);
  Frame();
}

void Hand::Glide(Vec2 pixel, double seconds) {
  Vec2 from = Pointer::Position();
  // Kept as it was at the start, so a glide neither presses nor releases.
  bool held = Pointer::IsHeld();
  // Rounded down, but at least one: 0.1 seconds at 15 frames a second is 1.5 frames, so a single
  // jump. The last frame lands exactly on the goal.
  int frames = std::max(1, static_cast<int>(seconds / frameSeconds));
  for (int frame = 1; frame <= frames; ++frame) {
    Pointer::Feed(Lerp(from, pixel, static_cast<float>(frame) / static_cast<float>(frames)), held);
    Frame();
  }
}

void Hand::Release() {
  Pointer::Feed(Pointer::Position(), false);
  Frame();
}

void Hand::Begin(Gesture gesture) {
  // Must come before Play, or a press of the gesture before would pass for one of this.
  _hasPressed = false;
  _play.finger.Play({std::move(gesture)}, _names.level);
}

void Hand::Stop() {
  _play.finger.Stop();
  Frame();
}

// ---- Things

std::vector<Ref<SceneObject>> Hand::Named(const std::string& name) const {
  std::vector<Ref<SceneObject>> objects;
  for (const Names::Match& match : _names.All(name)) objects.push_back(match.object);
  return objects;
}

std::optional<Bounds> Hand::OnScreen(const SceneObject& object) {
  if (!object.IsShown()) return {};
  Bounds box = BoxOf(object);
  // A bare point, such as a tip without picture, has no size and would be taken for off the
  // screen; it gets a tiny box instead.
  if (box.IsEmpty()) box = Bounds::Around(box.Center(), {0.01f, 0.01f});
  const Camera& camera = CameraOf(object);
  Vec2 low = camera.ToScreen(box.min);
  Vec2 high = camera.ToScreen(box.max);
  // Clipped to the screen: from -50 to 200 becomes 0 to 200. What lies wholly outside turns empty
  // and gives nothing.
  Bounds seen{{std::max(low.x, 0.0f), std::max(low.y, 0.0f)},
              {std::min(high.x, Screen::Size().x), std::min(high.y, Screen::Size().y)}};
  return seen.IsEmpty() ? std::nullopt : std::optional(seen);
}

bool Hand::IsShellButton(Vec2 pixel) const {
  Ref<SceneObject> target = Pointer::TargetAt(pixel);
  return target && !target->IsBelow(*_level) && target->FindAbove<Button>();
}

// ---- Steps

std::size_t Hand::PassageOf(std::size_t gesture) const {
  std::size_t index = 0;
  while (index + 1 < _passages.size() && gesture >= _passages[index].end) ++index;
  return index;
}

void Hand::LookAtSteps() {
  for (std::size_t i = 0; i < _passages.size() && _level; ++i) {
    Passage& passage = _passages[i];
    if (passage.step.empty()) continue;
    passage.runs = _steps[i].IsRunning();
    // Once set it stays, also after the step has ended.
    passage.hasRun |= passage.runs;
  }
}

std::string Hand::RunningSteps() const {
  std::string names;
  for (const Passage& passage : _passages) {
    // A step that several passages name is listed once, by its first.
    if (passage.runs && passage.isFirst) names += (names.empty() ? "" : ", ") + passage.step;
  }
  return names;
}
