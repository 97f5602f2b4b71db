/*
 * Plays a list of gestures on the running level by feeding the pointer, one after the other, as a
 * coroutine over many frames. PlayAll takes each line, waits for the step it names and hands it to
 * Perform, which carries it out through Repeat and TouchEach; before a press, AwaitReady chooses
 * the thing and leaves it in _grip. The methods share _gesture, _grip, _step and the times in
 * _endsAt and _failsAt. What fails on the way throws, and PlayAll turns that into the text in
 * _trouble.
 */
#include "tools/finger/Finger.h"

#include "engine/draw/Camera.h"
#include "engine/draw/Displacement.h"
#include "engine/draw/Shapes.h"
#include "engine/touch/Collider.h"
#include "engine/touch/Pointer.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/LevelManager.h"
#include "tools/finger/Things.h"

namespace {

constexpr double kNever = std::numeric_limits<double>::infinity();
constexpr double kLongestGesture = 120;  // seconds
constexpr double kLingering = 5;         // for one more of many things, or for the tool to come back

int Hearts() { return HeartHandler::Instance().HeartAmount(); }

// "Tool/Tip" presses the tool and steers its tip; "Shrimp/Button" presses the button.
Ref<SceneObject> HandleOf(SceneObject& named, const std::string& name) {
  if (name.find('/') == name.npos || TakesPresses(named)) return named;
  std::string_view owner = std::string_view(name).substr(0, name.rfind('/'));
  owner = owner.substr(owner.rfind('/') + 1);
  SceneObject* tool = named.Parent();
  while (tool && tool->Name() != owner && !TakesPresses(*tool)) tool = tool->Parent();
  // The climb stops at the owner or at whatever takes presses before it. If neither takes presses,
  // the named thing itself is touched, as long as it has a collider or a picture.
  if (tool && TakesPresses(*tool)) return tool;
  if (named.Get<Collider>() || named.Get<Picture>()) return named;
  return tool ? tool : named.Parent();
}

}  // namespace

void Finger::Play(std::vector<Gesture> gestures, std::function<SceneObject*()> level) {
  // Ends the old play first, for its _gesture points into the list that is replaced next.
  Stop();
  _gestures = std::move(gestures);
  _names.level = std::move(level);
  _step.reset();
  _wrongLines.clear();
  _leftOut = 0;
  _done = false;
  _trouble.clear();
  _playing = Run(PlayAll());
}

// Lets go where the pointer last was and leaves the acceleration pointing down, so neither a press
// nor a shake outlives the play.
void Finger::Stop() {
  _playing.Stop();
  _held = false;
  Pointer::Feed(_pixel, false);
  Pointer::FeedAcceleration({0, -1, 0});
}

void Finger::Fail(const std::string& what) const { throw std::runtime_error(what); }

Task Finger::PlayAll() {
  try {
    std::size_t label = 0;
    int rounds = 0;
    for (std::size_t i = 0; i < _gestures.size();) {
      _gesture = &_gestures[i];
      if (!_gesture->step.empty()) {
        // A jump back by "again" lands on the same label and keeps the count; a new step starts it
        // afresh.
        if (i != label) rounds = 0;
        label = i;
        co_await AwaitStep();
      }
      // Clears what the last gesture left, or IsEnough below could take its end for this one's.
      _endsAt = kNever;
      _heartsBefore = 0;
      if (_gesture->verb != "again") {
        co_await Perform();
      } else if (label < i) {
        co_await RealSeconds(0.2);
        if (!IsEnough() && (!_gesture->onlyIf || _names.Holds(*_gesture->onlyIf))) {
          if (++rounds > 200) Fail("done again and again, but the step goes on");
          i = label;
          continue;
        }
      }
      ++i;
    }
    _gesture = nullptr;
  } catch (const std::exception& trouble) {
    std::string aside =
        _leftOut ? fmt::format("; line {} was left out, for its step was over", _leftOut) : "";
    _trouble = fmt::format("line {}, {}: {}{}{}", _gesture->line, _gesture->verb, trouble.what(), aside,
                           RunningSteps());
  }
  _held = false;
  Pointer::Feed(_pixel, false);
  _done = true;
}

std::string Finger::RunningSteps() const {
  std::string steps = ::RunningSteps(_names.level());
  if (steps.empty() && _step && _step->Object() && _step->IsRunning()) steps = _step->Object()->Name();
  return steps.empty() ? " (the level tells of no running step)" : " (running: " + steps + ")";
}

// ---- What a gesture is about

std::vector<Ref<SceneObject>> Finger::FindAll(const std::string& name) const {
  std::vector<Ref<SceneObject>> objects;
  for (const Names::Match& match : _names.All(name)) objects.push_back(match.object);
  return objects;
}

std::vector<Finger::Grip> Finger::Grips() const {
  const std::string& name = _gesture->things[0];
  std::vector<Grip> grips;
  for (Names::Match& match : _names.All(name)) {
    grips.push_back({HandleOf(*match.object, name), match.object, std::move(match.star)});
  }
  // "Piece*" means the pieces, not their holder or their shadows.
  auto takesPresses = [](const Grip& grip) { return TakesPresses(*grip.thing); };
  if (Names::IsMany(name) && std::ranges::any_of(grips, takesPresses))
    std::erase_if(grips, std::not_fn(takesPresses));
  if (_gesture->bare && _gesture->along && !grips.empty()) grips.resize(1);
  return grips;
}

// In the order of the play. A star stands for what it did in the thing's name, or else for all.
std::vector<Ref<SceneObject>> Finger::Places(bool mustExist) const {
  bool isPair = Names::IsMany(_gesture->things[0]) && !(_gesture->bare && _gesture->along);
  bool takesAll = _gesture->along || _gesture->verb == "work" || _gesture->verb == "rub";
  std::vector<Ref<SceneObject>> places;
  for (std::size_t i = 1; i < _gesture->things.size(); ++i) {
    std::string name = isPair ? Names::Paired(_gesture->things[i], _grip.star) : _gesture->things[i];
    std::vector<Names::Match> found = _names.All(name);
    if (found.empty() && mustExist) Fail("there is no " + name);
    // Gestures that visit several places keep all matches, but a name without a star still counts
    // once, except for "work".
    bool isOne = !Names::IsMany(name) && _gesture->verb != "work";
    if (found.size() > 1 && (!takesAll || isOne)) found.resize(1);
    for (const Names::Match& match : found) places.push_back(match.object);
  }
  return places;
}

std::vector<Vec3> Finger::Way() const {
  // A button may lie on the interface, which has a camera of its own.
  auto middleOf = [](const SceneObject& thing) {
    // Goes by the screen: the thing's own camera gives the pixel, and the level's camera the point
    // of its world that lies there.
    return Camera::Level().ToWorld(CameraOf(thing).ToScreen(BoxOf(thing).Center()));
  };
  std::vector<Vec3> way{_grip.thing ? middleOf(*_grip.thing) : Vec3()};
  if (_gesture->things.empty()) return way;
  for (const Ref<SceneObject>& place : Places(false)) way.push_back(middleOf(*place));
  if (_gesture->by != Vec2()) way.push_back(way.front() + _gesture->by);
  if (_gesture->verb == "stir") {
    Vec3 middle = way.back();
    way.resize(1);
    // Adds seven points around the last place, from 0 to 270 degrees in steps of 45, behind the
    // start as the first point.
    for (float angle = 0; angle <= 270; angle += 45)
      way.push_back(middle + Turned({0, StirRadius()}, _gesture->backwards ? angle : -angle));
  }
  return way;
}

// ---- When it is over

bool Finger::StepIsOver() const {
  return LevelManager::Instance().CurLevelState.Value() == ELevelState::Win || (_step && !_step->IsRunning());
}

bool Finger::IsEnough() const {
  return (_step && StepIsOver()) || Clock::RealTime() >= _endsAt ||
         (_heartsBefore > 0 && Hearts() < _heartsBefore) ||
         (_gesture->until && _names.Holds(*_gesture->until));
}

void Finger::CheckTime() const {
  if (Clock::RealTime() < _failsAt) return;
  if (_gesture->until) Fail("it goes on and on, but does not come to " + _gesture->until->Text());
  Fail("it goes on and on, and so does the step");
}

// ---- Waiting

Task Finger::AwaitStep() {
  const std::string& name = _gesture->step;
  double until = Clock::RealTime() + 3 * patience;
  for (int frame = 0;; ++frame) {
    // Frame 0 looks the step up before anything else, so _step is filled when it is dereferenced.
    // Later it is looked up again every 30 frames, and on each frame while its object is gone.
    if (frame % 30 == 0 || !_step->Object()) _step.emplace(_names, name);
    if (_step->IsRunning()) co_return;
    if (Clock::RealTime() > until)
      Fail(_step->Object() ? name + " does not begin" : "there is no step " + name);
    co_await NextFrame();
  }
}

// Takes hold of the first thing that is shown, unlocked, on the screen, at rest and not covered. The grip is
// empty if there is no need any more, or nothing is left of many.
Task Finger::AwaitReady(bool sameAgain) {
  const Grip before = std::exchange(_grip, {});
  double begin = Clock::RealTime();
  double restSince = begin;
  double hesitated = 0;
  Vec3 place;
  for (; !IsEnough(); co_await NextFrame()) {
    std::vector<Grip> grips = sameAgain ? std::vector{before} : Grips();
    std::erase_if(grips, [&](const Grip& grip) {
      return !grip.thing || (!sameAgain && std::ranges::count(_touched, grip.anchor) > 0);
    });
    // After a touch, an empty list means that all are done; before the first, the thing may only
    // have yet to appear.
    if (grips.empty() && !_touched.empty()) co_return;
    if (grips.size() > 1 && !Names::IsMany(_gesture->things[0])) {
      // If a name for one thing has several matches, the hidden ones are dropped. The first stays
      // even if hidden, so that a failure can tell what is in its way.
      std::erase_if(grips, [first = grips[0].anchor](const Grip& grip) {
        return grip.anchor != first && !grip.thing->IsShown();
      });
    }
    auto ready =
        std::ranges::find_if(grips, [](const Grip& grip) { return PressPoint(*grip.thing).has_value(); });
    double waited = Clock::RealTime() - begin - hesitated;
    if (ready == grips.end()) {
      // Once something was touched, a next one that doesn't get ready ends the gesture quietly,
      // after 5 seconds or after `patience` if that is shorter. The first has to come, or the play
      // fails.
      if (!_touched.empty() && waited > std::min(kLingering, patience)) co_return;
      if (waited <= patience) continue;
      if (grips.empty()) Fail("there is no " + _gesture->things[0]);
      Fail(grips[0].thing->Name() + " " + Obstacle(*grips[0].thing));
    }
    _names.inHand = ready->thing;
    bool arrives = Displacement::Of(*ready->thing) != Displacement::Shift();
    if (arrives || Distance(ready->thing->Position(), place) > 0.001f) restSince = Clock::RealTime();
    place = ready->thing->Position();
    // At rest means unmoved for more than a tenth of a second. After 2 seconds of waiting it is
    // taken even while moving, so something that swings for ever can still be pressed.
    if (Clock::RealTime() - restSince <= 0.1 && waited <= 2) continue;
    if (_gesture->when && !_names.Holds(*_gesture->when)) {
      if (waited > 3 * patience) Fail("it does not come to " + _gesture->when->Text());
      continue;
    }
    _grip = *ready;
    if (!hesitates || _gesture->wrong || !hesitates()) co_return;
    _grip = {};
    // Time spent hesitating is taken off `waited`, so it doesn't use up the patience.
    hesitated += Clock::RealDelta();
  }
}

Task Finger::Look() {
  auto holds = [this] {
    if (_gesture->until) return _names.Holds(*_gesture->until);
    Ref<SceneObject> thing = _names.One(_gesture->things[0]);
    Ref<Label> label = thing ? thing->Find<Label>() : nullptr;
    return label && IsSeen(label->Object()) && label->Text() == _gesture->text;
  };
  for (double until = Clock::RealTime() + patience; !holds(); co_await NextFrame()) {
    if (Clock::RealTime() < until) continue;
    if (_gesture->until) Fail("does not see " + _gesture->until->Text());
    Fail("does not read \"" + _gesture->text + "\" on " + _gesture->things[0]);
  }
}

// A second heart would go within the second after the first.
Task Finger::SeeHeartGo() {
  if (_heartsBefore == 0) Fail("the step was over before the wrong pick");
  for (double until = Clock::RealTime() + 10; Hearts() == _heartsBefore; co_await NextFrame()) {
    if (Clock::RealTime() > until) Fail("the wrong pick costs no heart");
  }
  // Takes the lowest count within one more second: from 3 hearts, 2 is right, and 1 fails as a
  // cost of 2.
  int left = Hearts();
  for (double until = Clock::RealTime() + 1; Clock::RealTime() < until; co_await NextFrame()) {
    left = std::min(left, Hearts());
  }
  if (left != _heartsBefore - 1) Fail(fmt::format("the wrong pick costs {} hearts", _heartsBefore - left));
}

// ---- Doing

// The moment before a press.
void Finger::Begin() {
  _leftOut = 0;
  if (!_step && _gesture->NeedsStep()) _endsAt = Clock::RealTime() + 2;  // taken out of its play
  // The seconds can only bring the end forward; a negative number sets no limit.
  if (_gesture->seconds >= 0) _endsAt = std::min(_endsAt, Clock::RealTime() + _gesture->seconds);
  if (!_gesture->wrong) {
    if (onGesture) onGesture(*_gesture);
    return;
  }
  if (!HeartHandler::Instance().IsShow()) Fail("the level shows no hearts");
  _heartsBefore = Hearts();
  // Remembered by line, so that a round of "again" doesn't repeat the wrong pick and cost another
  // heart.
  _wrongLines.insert(_gesture->line);
}

Task Finger::TouchEach() {
  _touched.clear();
  // Kept for the message of a later failure; Begin clears it as soon as something is about to be
  // pressed after all.
  if (_step && StepIsOver()) _leftOut = _gesture->line;
  do {
    co_await AwaitReady(false);
    if (!_grip.thing) co_return;
    _touched.push_back(_grip.anchor);
    Begin();
    co_await Touch();
  } while (Names::IsMany(_gesture->things[0]) && !_gesture->wrong && !(_gesture->bare && _gesture->along));
}

// Once, or for as long as its line says.
Task Finger::Repeat() {
  const std::string& verb = _gesture->verb;
  // Perform may come here many times for one line, and each round starts without an end or a grip
  // from the last.
  _endsAt = kNever;
  _grip = {};
  if (verb == "see" || verb == "read") {
    co_await Look();
  } else if (verb == "shake") {
    co_await Shake();
  } else if (verb == "wait" && _gesture->seconds >= 0 && !_gesture->until) {
    co_await RealSeconds(_gesture->seconds);
  } else if (verb == "wait") {
    if (_gesture->seconds >= 0) _endsAt = Clock::RealTime() + _gesture->seconds;
    // With neither a step nor a condition there is nothing to wait for, so it ends at once.
    for (; !IsEnough() && (_step || _gesture->until); co_await NextFrame()) CheckTime();
  } else {
    bool goesOn = !_gesture->wrong && (_gesture->until || _gesture->seconds >= 0);
    do {
      CheckTime();
      co_await TouchEach();
    } while (goesOn && !IsEnough());
  }
}

Task Finger::Perform() {
  if (_gesture->spare || (_gesture->wrong && _wrongLines.contains(_gesture->line))) co_return;
  // Set once for all rounds of the line: 120 seconds from now, or 150 for a line that lasts 30.
  _failsAt = Clock::RealTime() + kLongestGesture + std::max(0.0, _gesture->seconds);
  while (true) {
    if (!_gesture->onlyIf || _names.Holds(*_gesture->onlyIf)) {
      co_await Repeat();
      if (_gesture->wrong) co_await SeeHeartGo();
    }
    // Another round needs a step that is still running, for it is the step's end that stops the
    // loop. The next frame is awaited even when `onlyIf` doesn't hold, or the loop would spin
    // without letting the game go on.
    if (!_gesture->again || !_step || StepIsOver()) co_return;
    CheckTime();
    co_await NextFrame();
  }
}
