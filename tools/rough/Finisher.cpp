/*
 * Plays the gestures of a play against a running level until it is over or a wanted break is
 * reached, and gives up when rounds stop helping. PlayUntil repeats Round; Round walks the lines
 * that are due, and Do plays one through Try and then compares a hash of the level with those seen
 * before. Idle rounds change the manner of the next one, so that lines are left out, added or
 * varied. `_at` is the line in hand, on which Do, Try and their helpers rely. Explain plays the
 * due lines once more and tells what came of each.
 */
#include "tools/rough/Finisher.h"

#include <ranges>

#include "engine/draw/Camera.h"
#include "engine/scratch/ScratchCard.h"
#include "game/shell/level/HeartHandler.h"

namespace {

constexpr double kNever = 1e9;
// How long it waits, in seconds:
constexpr double kGlance = 1.2;   // for a thing, when it doesn't know where the level stands
constexpr double kPatience = 20;  // for a thing, when it does
constexpr double kHandOver = 10;  // for the next step, while the last one still runs
constexpr double kCutscene = 65;  // for any step, while none runs
// When it gives up:
constexpr int kIdleRounds = 36;      // in a row that bring nothing new
constexpr int kRoundsInAStep = 120;  // whatever they bring
constexpr int kLoops = 300;          // of passages that end in "again", within a round
constexpr int kIdleLoops = 30;       // of those, in a row that bring nothing new
constexpr double kShortTry = 25;     // seconds of one gesture, once it has been done at full length in vain

// What is shown and switched on, and how far the surfaces are rubbed. Not where things lie: that changes
// without end.
std::uint64_t StateOf(const SceneObject& object, std::uint64_t state = 0) {
  // What is below a hidden object is not looked at, so changes in there count as nothing new.
  if (!object.IsShown()) return Dice::Mix(state);
  for (const auto& component : object.Components()) {
    // Progress counts in twentieths, doubled to keep clear of the enabled bit: 0.5 and 0.52 both
    // give 10, but 0.56 gives 11 and so a new state.
    const auto* card = dynamic_cast<const ScratchCard*>(component.get());
    state =
        Dice::Mix(state + 1 + component->IsEnabled() + (card ? std::lround(card->Progress() * 20) * 2 : 0));
  }
  for (const SceneObject* child : object.Children()) state = StateOf(*child, state);
  return Dice::Mix(state + 3);
}

}  // namespace

// One past the count is out of reach even for LetItPlay, which takes the count itself as the end
// of the last passage. So no break is set, and only the level's end or giving up stops the play.
bool Finisher::PlayToTheEnd() { return PlayUntil(_hand.Gestures().size() + 1, 0); }

bool Finisher::PlayUntil(std::size_t gesture, double seconds) {
  _breakAt = gesture;
  _breakAfter = seconds;
  _breakTime = kNever;
  _seen.clear();
  auto begun = [&] { return std::ranges::count(_hand.Passages(), true, &Hand::Passage::hasRun); };
  _idleRounds = 0;
  Round(_at, EManner::InOrder);
  for (int rounds = 0; GoesOn();) {
    if (_idleRounds == kIdleRounds || rounds == kRoundsInAStep) return false;
    std::size_t seen = _seen.size();
    auto steps = begun();
    _isInStride = false;
    Round(0, NextManner());
    // A newly begun step clears both counters, a new state only the idle one. So 120 rounds that
    // keep changing something, but begin no step, still end in giving up.
    rounds = begun() > steps ? 0 : rounds + 1;
    _idleRounds = begun() > steps || _seen.size() > seen ? 0 : _idleRounds + 1;
  }
  _isInStride = false;
  return true;
}

std::string Finisher::Place() const {
  std::string running = _hand.RunningSteps();
  if (!running.empty()) return "in " + running;
  if (_hand.Passages()[_hand.PassageOf(_at)].step.empty())
    return fmt::format("at line {}", _hand.Gestures()[_at].line);
  return "between steps";
}

Finisher::EManner Finisher::NextManner() const {
  constexpr EManner kAll[] = {EManner::InOrder, EManner::WithSpares,  EManner::Crosswise,
                              EManner::Tidying, EManner::LeavingSome, EManner::ComingLate};
  if (_idleRounds < 4) return kAll[_idleRounds];
  // Idle rounds 4 to 17 leave out a different fruitless line each, while there are any left. From
  // 18 on the list is gone through in a circle: 18 gives InOrder, 22 LeavingSome.
  if (_idleRounds < kIdleRounds / 2 && _leftOut.size() < _doneInVain.size()) return EManner::LeavingOne;
  return kAll[static_cast<std::size_t>(_idleRounds) % std::size(kAll)];
}

std::vector<bool> Finisher::LinesToLeaveOut(EManner manner) {
  std::vector<bool> isOut;
  for (const Gesture& gesture : _hand.Gestures()) {
    bool takesSpare = manner == EManner::WithSpares || (manner != EManner::InOrder && _dice.Chance(0.5f));
    isOut.push_back(gesture.wrong || (gesture.spare && !takesSpare));
  }
  std::vector<std::size_t> choice;
  for (std::size_t line : _doneInVain) {
    if (manner != EManner::LeavingOne || !_leftOut.contains(line)) choice.push_back(line);
  }
  if (choice.empty()) return isOut;
  std::size_t chosen = choice[_dice.Below(choice.size())];
  if (manner == EManner::LeavingOne) _leftOut.insert(chosen);
  for (std::size_t i = 0; i < isOut.size(); ++i) {
    // ComingLate starts at the chosen line; LeavingSome drops any line with a chance of 0.3,
    // fruitless or not.
    if ((manner == EManner::LeavingOne && i == chosen) || (manner == EManner::ComingLate && i < chosen) ||
        (manner == EManner::LeavingSome && _dice.Chance(0.3f)))
      isOut[i] = true;
  }
  return isOut;
}

void Finisher::Round(std::size_t first, EManner manner) {
  const std::vector<Gesture>& gestures = _hand.Gestures();
  std::vector<bool> isOut = LinesToLeaveOut(manner);
  _idleLoops = 0;
  int loops = 0;
  for (std::size_t next = first; next < gestures.size() && GoesOn();) {
    std::size_t i = next++;
    if (isOut[i]) continue;
    std::size_t index = _hand.PassageOf(i);
    const Hand::Passage& passage = _hand.Passages()[index];
    _hand.LookAtSteps();
    if (i >= _breakAt && (_isInStride || IsDue(i)) && _breakTime == kNever)
      _breakTime = Clock::RealTime() + _breakAfter;
    // Waiting is for a play that goes to plan; out of stride, lines that are not due are passed
    // over at once.
    if (_isInStride && !passage.step.empty() && (i == passage.begin || !passage.hasRun)) AwaitPassage(index);
    if (!IsDue(i) || !GoesOn()) continue;
    _at = i;
    if (gestures[i].verb != "again") {
      Do(manner);
    } else if (passage.runs && loops++ < kLoops && GoesRoundAgain(gestures[i])) {
      next = passage.begin;
    }
    // Once the clock of the break runs, the end of this line is the break, since GoesOn fails with
    // a time of 0. So the seconds can cut a gesture short but not reach past it.
    if (_breakTime != kNever) _breakTime = 0;
    // A step that has just begun gets its gestures as they stand.
    if (!passage.step.empty() && !passage.runs) {
      // The step is over since this line was played, so lines left out for its sake come back for
      // the next one.
      manner = EManner::InOrder;
      isOut = LinesToLeaveOut(manner);
    }
  }
  LetItPlay();
}

void Finisher::Do(EManner manner) {
  const Gesture& gesture = _hand.Gestures()[_at];
  std::size_t index = _hand.PassageOf(_at);
  if (manner == EManner::Tidying) PushAside();
  const Hand::Passage& passage = _hand.Passages()[index];
  // In stride the thing is expected and gets 20 seconds, otherwise 1.2, so that a finger which has
  // lost its place soon comes to a line that fits.
  bool waits = (_isInStride || gesture.when) && !gesture.spare;
  bool isDone = Try(gesture, waits ? kPatience : kGlance);
  // Entered on suspicion: NoteWhatIsNew clears the set again if the level turns out changed.
  if (_hand.HasPressed()) _doneInVain.insert(_at);
  // A pause, a spare line or one whose condition doesn't hold tells nothing of where the level stands.
  if (_hand.HasPressed() || (!isDone && !gesture.spare)) _isInStride = isDone;
  // The step has ended, so the next one is expected and Round will wait for it.
  if (!passage.step.empty() && !passage.runs) _isInStride = true;
  if (manner == EManner::Crosswise) TryOtherPlaces();
  NoteWhatIsNew();
}

bool Finisher::GoesRoundAgain(const Gesture& again) {
  for (int frame = 0; frame < 12 && GoesOn(); ++frame) Frame();
  const Names& names = _hand.ItsNames();
  if ((again.until && names.Holds(*again.until)) || (again.onlyIf && !names.Holds(*again.onlyIf)))
    return false;
  // A failed gesture breaks the stride and so ends the loop; a new state sets the count of 30 back
  // to 0.
  return _isInStride && _idleLoops++ < kIdleLoops;
}

// After a round: what plays by itself may still lead on.
void Finisher::LetItPlay() {
  std::size_t count = _hand.Gestures().size();
  if (count >= _breakAt && _hand.PassageOf(_at) + 1 == _hand.Passages().size() && _breakTime == kNever)
    _breakTime = Clock::RealTime() + _breakAfter;
  std::string running = _hand.RunningSteps();
  double end = Clock::RealTime() + (running.empty() ? kHandOver : 3);
  // Ten seconds if nothing runs, three if something does. Steps are compared only on each sixth
  // frame, and a change ends the wait.
  while (GoesOn() && Clock::RealTime() < end && (Clock::Frame() % 6 || _hand.RunningSteps() == running))
    Frame();
}

// Not if the level has gone past it.
void Finisher::AwaitPassage(std::size_t index) {
  const Hand::Passage& passage = _hand.Passages()[index];
  double begin = Clock::RealTime();
  while (!passage.runs && GoesOn() && !(passage.hasRun && LaterRuns(index)) && _isInStride) {
    // The clock is not restarted when the limit changes: after 12 seconds with nothing running,
    // the start of another step makes the limit 10, and the stride is lost at once.
    _isInStride = Clock::RealTime() - begin < (AnyRuns() ? kHandOver : kCutscene);
    Frame();
  }
}

// The lines before the first label are due until the step after that one has begun.
bool Finisher::IsDue(std::size_t gesture) const {
  const std::vector<Hand::Passage>& passages = _hand.Passages();
  const Hand::Passage& passage = passages[_hand.PassageOf(gesture)];
  if (!passage.step.empty()) return passage.runs;
  // With A and B as the first two labels, the opening lines stop being due once B has begun and A
  // no longer runs; should A run again, they are due again.
  return passages.size() < 3 || !passages[1].hasRun || passages[1].runs || !passages[2].hasRun;
}

bool Finisher::AnyRuns() const { return std::ranges::any_of(_hand.Passages(), &Hand::Passage::runs); }

bool Finisher::LaterRuns(std::size_t passage) const {
  return std::ranges::any_of(std::span(_hand.Passages()).subspan(passage + 1),
                             [](const Hand::Passage& later) { return later.runs && later.isFirst; });
}

// Whether the finger got through with it; not whether the level took it.
bool Finisher::Try(Gesture gesture, double patience) {
  _hand.LookAtSteps();
  if (!IsDue(_at)) return false;
  // Rounds skip and repeat lines, so a line without a label of its own gets its passage's step
  // written in.
  gesture.step = _hand.Passages()[_hand.PassageOf(_at)].step;
  gesture.spare = false;
  // A line done in vain gets 25 seconds, but its full length in each sixth idle round. A wait
  // tried at a glance gets 2.4 instead.
  double longest = _doneInVain.contains(_at) && _idleRounds % 6 != 0 ? kShortTry : kNever;
  if (gesture.verb == "wait" && patience < kPatience) longest = 2 * patience;
  double end = Clock::RealTime() + longest;
  Finger& finger = _hand.ItsFinger();
  finger.patience = patience;
  _hand.Begin(std::move(gesture));
  while (!finger.IsDone() && GoesOn() && Clock::RealTime() < end) Frame();
  bool isDone = finger.IsDone() && finger.Trouble().empty();
  _hand.Stop();
  _hand.LookAtSteps();
  return isDone;
}

// Where any thing fits any place, its own may be taken.
void Finisher::TryOtherPlaces() {
  const Hand::Passage& passage = _hand.Passages()[_hand.PassageOf(_at)];
  Gesture gesture = _hand.Gestures()[_at];
  auto carries = [](const Gesture& one) { return one.verb == "drag" && !one.along && one.things.size() > 1; };
  if (!carries(gesture)) return;
  std::set<std::string> places;
  for (std::size_t i = passage.begin; i < passage.end; ++i) {
    const Gesture& other = _hand.Gestures()[i];
    if (!carries(other)) continue;
    // A name that stands for many is spread into single ones, so that each place gets its own try.
    for (const auto& place : _hand.Named(other.things.back())) {
      if (place->IsShown())
        places.insert(Names::IsMany(other.things.back()) ? place->Name() : other.things.back());
    }
  }
  places.erase(gesture.things.back());
  // Left on, it could keep the finger at one place until the step is over, and the others would
  // get no turn.
  gesture.again = false;
  gesture.until.reset();
  for (const std::string& place : places) {
    gesture.things.back() = place;
    if (!GoesOn() || !Try(gesture, kGlance)) return;
  }
}

// Takes whatever a press on the thing gets hold of, and lays it down somewhere else.
void Finisher::PushAside() {
  const Gesture& gesture = _hand.Gestures()[_at];
  if (gesture.things.empty() || gesture.verb == "see") return;
  for (const auto& thing : _hand.Named(gesture.things[0])) {
    std::optional<Bounds> box = thing ? Hand::OnScreen(*thing) : std::nullopt;
    if (!box || _hand.IsShellButton(box->Center())) continue;
    _hand.Press(box->Center());
    _hand.Glide({_dice.Between(0.1f, 0.9f) * Screen::Size().x, _dice.Between(0.1f, 0.8f) * Screen::Size().y},
                0.3);
    _hand.Release();
    Frame();
  }
}

bool Finisher::GoesOn() const { return Clock::RealTime() < _breakTime && !_hand.IsOver(); }

void Finisher::Frame() {
  // It tries much that costs a heart, and has as many as it needs.
  HeartHandler& hearts = HeartHandler::Instance();
  if (hearts.IsShow() && hearts.HeartAmount() < 3 && !Hand::HasNoHeart()) hearts.Init();
  _hand.Frame();
}

void Finisher::NoteWhatIsNew() {
  // States are kept for the whole of PlayUntil, so a lid that is opened, closed and opened again
  // is headway only the first time.
  if (_hand.IsOver() || !_seen.insert(StateOf(_hand.Level())).second) return;
  _lastHeadway = _at;
  _idleLoops = 0;
  _doneInVain.clear();
  _leftOut.clear();
}

// ---- Stuck

std::string Finisher::Explain() {
  constexpr std::size_t kMostLines = 14;
  // Zero makes Try give full length even to lines done in vain.
  _idleRounds = 0;
  _hand.LookAtSteps();
  std::string running = _hand.RunningSteps();
  std::string next;
  // Goes from the back, so that `next` ends up as the earliest of the closing passages that have
  // not run.
  for (const Hand::Passage& passage : _hand.Passages() | std::views::reverse) {
    if (passage.hasRun) break;
    next = passage.step;
  }
  std::string told = !running.empty() ? "stuck in " + running
                     : !next.empty()  ? "stuck before " + next + ", which does not begin"
                     : _hand.Passages().back().step.empty()
                         ? "stuck"
                         : "the last step is over, but the win does not come";
  if (std::string steps = RunningSteps(&_hand.Level()); !steps.empty()) told += " (running: " + steps + ")";
  std::vector<std::size_t> due;
  for (std::size_t i = 0; i < _hand.Gestures().size(); ++i) {
    const Gesture& gesture = _hand.Gestures()[i];
    if (IsDue(i) && !gesture.wrong && !gesture.things.empty() && gesture.verb != "see") due.push_back(i);
  }
  if (due.size() > kMostLines) {
    told +=
        fmt::format("\nthe last line that brought anything new was {}", _hand.Gestures()[_lastHeadway].line);
    while (due.size() > kMostLines && due[2] < _lastHeadway) due.erase(due.begin());
    // Up to two due lines before the last headway stay. With 1 to 30 due and headway at 9, 1 to 6
    // are dropped and 7 to 20 kept.
    due.resize(kMostLines);
  }
  for (std::size_t i : due) {
    _at = i;
    const Gesture& gesture = _hand.Gestures()[i];
    // Asked before the try, which may itself move or hide the places.
    std::string missing = WhatIsMissing(gesture);
    Try(gesture, kPatience);
    std::string outcome = _hand.ItsFinger().Trouble();
    if (outcome.empty()) {
      outcome = _hand.HasPressed() ? "done in vain" : "not called for";
    } else {
      // Cuts off what stands around the reason: "Pot: is hidden (x)" becomes "is hidden".
      outcome = outcome.substr(0, outcome.rfind(" (")).substr(outcome.find(": ") + 2);
    }
    told += fmt::format("\nline {}, {}: {}{}", gesture.line, TextOf(gesture), outcome, missing);
  }
  return told;
}

std::string Finisher::WhatIsMissing(const Gesture& gesture) const {
  std::string told;
  // Starts at 1, as only the places are wanted and thing 0 is what gets pressed.
  for (std::size_t i = 1; i < gesture.things.size(); ++i) {
    for (const auto& place : _hand.Named(gesture.things[i])) {
      if (Hand::OnScreen(*place)) continue;
      told += fmt::format("; {} is {}", place->Name(), place->IsShown() ? "off the screen" : "hidden");
    }
  }
  return told;
}
