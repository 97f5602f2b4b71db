/*
 * Carries out one random act on a running level and puts it into words. Act draws a frame rate
 * and, by weighted lot, one way to act; that way picks what to touch, moves the pointer or the
 * play's finger through the Hand, and appends what it does to _told. Everything random comes from
 * the one _dice, so the order and number of draws matter: one draw more or less shifts the choices
 * after it. _told is only ever added to, so an object serves for a single Act.
 */
#include "tools/rough/Fumbler.h"

#include "engine/canvas/Widgets.h"
#include "engine/draw/Camera.h"
#include "engine/touch/Collider.h"
#include "engine/touch/Pointer.h"
#include "game/framework/UIManager.h"
#include "game/shell/screens/GameplayPopupUI.h"
#include "game/shell/screens/SettingPopupUI.h"

namespace {

template <class View>
Ref<View> ViewOf() {
  return UIManager::Instance().Get<View>();
}

// Where a button of the panel over the level is, if a player could press it now.
std::optional<Vec2> PanelButton(std::string_view name) {
  Ref<SceneObject> button = ViewOf<GameplayPopupUI>()->Object().FindObject(name);
  std::optional<Bounds> box = Hand::OnScreen(*button);
  // Being on the screen isn't enough: the pointer's target at the centre must be the button or
  // something in it, so a button covered by something else counts as absent.
  Ref<SceneObject> target = box ? Pointer::TargetAt(box->Center()) : nullptr;
  if (!target || !target->IsBelow(*button)) return {};
  return box->Center();
}

// Goals are reckoned from random distances and may fall outside: from x = 50, 200 pixels to the
// left gives -150, which becomes 0.
Vec2 WithinScreen(Vec2 pixel) {
  return {std::clamp(pixel.x, 0.0f, Screen::Size().x), std::clamp(pixel.y, 0.0f, Screen::Size().y)};
}

// With its parent, since many things are called "Tip" or "Shadow".
std::string NameOf(const SceneObject& object, const SceneObject& level) {
  // A direct child of the level goes by its own name alone, since the level's name would tell
  // nothing.
  const SceneObject* parent = object.Parent();
  return parent && parent != &level ? parent->Name() + "/" + object.Name() : object.Name();
}

}  // namespace

std::string Fumbler::Act() {
  struct Way {
    std::size_t share;  // of a hundred
    void (Fumbler::*act)();
  };
  // The shares must add up to 100, because the loop that draws the lot has no other guard against
  // running past the last entry.
  constexpr Way kWays[] = {{16, &Fumbler::Tap},  {4, &Fumbler::Hold},     {9, &Fumbler::Flick},
                           {26, &Fumbler::Drag}, {7, &Fumbler::Scrub},    {20, &Fumbler::Mimic},
                           {9, &Fumbler::MixUp}, {6, &Fumbler::UseShell}, {3, &Fumbler::Idle}};
  // Half of the acts run at 60 frames a second, the others at 15 to 59. Only those others have
  // their rate told at the end.
  int rate = _dice.Chance(0.5f) ? 60 : 15 + static_cast<int>(_dice.Below(45));
  _hand.frameSeconds = 1.0f / static_cast<float>(rate);
  // Hand::Frame refills the hearts once they have been gone for over a second. The loop after the
  // act keeps the frames going until then, so that the next act doesn't begin in front of the
  // offer; this count shows whether it happened.
  int refills = _hand.Refills();
  const Way* way = kWays;
  // Walks along the shares: a lot of 18 is past the 16 of Tap, leaves 2, and that is below the 4
  // of Hold, so Hold is taken.
  for (std::size_t lot = _dice.Below(100); lot >= way->share; ++way) lot -= way->share;
  (this->*way->act)();
  // Mostly at once: much goes wrong only while something still flies home.
  _hand.Wait(_dice.Chance(0.6f) ? _dice.Between(0, 0.2f) : _dice.Between(0.2f, 1));
  while (Hand::HasNoHeart() && !_hand.IsOver()) _hand.Frame();
  if (_hand.Refills() > refills) _told += "; that cost the last heart, and they are refilled";
  // The rate held for the whole act, its waits included. The Hand outlives the act, so the usual
  // rate is put back.
  _hand.frameSeconds = Clock::kFrame;
  if (_told.empty()) _told = "does nothing";
  return rate == 60 ? _told : fmt::format("{} ({} frames a second)", _told, rate);
}

// ---- What it does

bool Fumbler::Press(const Spot& spot, std::string_view verb) {
  // Refuses buttons around the level, so that a random touch can't go home or skip. Callers must
  // stop on false, as nothing is pressed then. An empty verb presses without telling.
  if (_hand.IsShellButton(spot.pixel)) return false;
  if (!verb.empty()) _told += fmt::format("{} {}", verb, spot.name);
  _hand.Press(spot.pixel);
  return true;
}

// One tap, or 2 to 8 quick ones on the same pixel. Each press asks again about shell buttons,
// since the tap before may have brought up a popup; the series ends there.
void Fumbler::Tap() {
  Spot spot = AnyThing();
  std::size_t times = _dice.Chance(0.5f) ? 1 : 2 + _dice.Below(7);
  float gap = _dice.Between(0, 0.15f);
  for (std::size_t i = 0; i < times && Press(spot, i == 0 ? "taps" : ""); ++i) {
    // With a shorter gap the release follows in the very next frame, which makes the briefest tap
    // possible. Wait runs at least one frame, even for 0 seconds.
    if (gap > 0.03f) _hand.Wait(gap / 2);
    _hand.Release();
    _hand.Wait(gap);
    // Told only once the second tap has gone through, so a series cut off after the first reads as
    // a single tap.
    if (i == 1) _told += fmt::format(" {} times", times);
  }
}

void Fumbler::Hold() {
  if (!Press(AnyThing(), "holds")) return;
  float seconds = _dice.Between(0.3f, 4);
  _told += fmt::format(" for {:.1f} s", seconds);
  _hand.Wait(seconds);
  LetGo();
}

void Fumbler::Flick() {
  constexpr const char* kWays[] = {"right", "up", "left", "down"};
  Spot spot = AnyThing();
  if (!Press(spot, "flicks")) return;
  std::size_t way = _dice.Below(4);
  _told += fmt::format(" {}", kWays[way]);
  // Directions are a quarter turn apart, in the order of kWays, and each strays by up to 40
  // degrees: "up" is 90, so anything from 50 to 130.
  float angle = static_cast<float>(way) * 90 + _dice.Between(-40, 40);
  Vec2 goal = WithinScreen(spot.pixel + Turned({_dice.Between(60, 900), 0}, angle));
  _hand.Glide(goal, _dice.Between(0, 0.2f));
  _hand.Release();
}

void Fumbler::Drag() {
  if (!Press(AnyThing(), "drags")) return;
  // One to three goals in a row without letting go, with a rest at about half of them.
  for (std::size_t goals = 1 + _dice.Below(3); goals > 0; --goals) {
    Spot goal = AnyGoal();
    _told += " to " + goal.name;
    _hand.Glide(goal.pixel, _dice.Between(0.05f, 0.6f));
    if (_dice.Chance(0.5f)) _hand.Wait(_dice.Between(0, 0.6f));
  }
  LetGo();
}

void Fumbler::Scrub() {
  if (!Press(AnyThing(), "scrubs with")) return;
  Spot goal = AnyGoal();
  _told += " around " + goal.name;
  // 4 to 23 strokes, each to a fresh point within 350 pixels of the goal both across and up, so
  // the path crosses the goal's surroundings in zigzags.
  for (std::size_t strokes = 4 + _dice.Below(20); strokes > 0; --strokes) {
    Vec2 aside{_dice.Between(-350, 350), _dice.Between(-350, 350)};
    _hand.Glide(WithinScreen(goal.pixel + aside), 0.15);
  }
  LetGo();
}

// A gesture of the play, in its turn or out of it, whole or broken off.
void Fumbler::Mimic() { Perform(AnyGesture()); }

// The thing of one gesture, taken to where another leads.
void Fumbler::MixUp() {
  // A copy, since its thing is replaced; the other gesture is only read and stays in the play. The
  // first of the things is what is taken and the rest are where it goes, so without a second one
  // there is nothing to mix.
  Gesture gesture = AnyGesture();
  const Gesture& other = AnyGesture();
  if (gesture.things.size() > 1 && !other.things.empty() && other.verb != "see")
    gesture.things[0] = other.things[0];
  Perform(gesture);
}

// Takes the gesture by value, because the conditions that tie it to its turn in the play are
// stripped off here. What remains is tried at once, whatever step is running.
void Fumbler::Perform(Gesture gesture) {
  gesture.step.clear();
  gesture.again = gesture.wrong = gesture.spare = false;
  gesture.onlyIf.reset();
  gesture.when.reset();
  if (_dice.Chance(0.5f) && gesture.verb != "see") gesture.until.reset();
  double seconds = _dice.Chance(0.5f) ? _dice.Between(0, 1.5f) : 8;
  _hand.ItsFinger().patience = 1;
  _hand.Begin(gesture);
  // The finger gets 0.3 seconds to find its thing and press. If it doesn't, nothing is told, and
  // Act reports that it does nothing.
  for (double end = Clock::RealTime() + 0.3; !_hand.HasPressed() && Clock::RealTime() < end;) _hand.Frame();
  if (_hand.HasPressed()) {
    _told += fmt::format("does \"{}\"", TextOf(gesture));
    double end = Clock::RealTime() + seconds;
    while (!_hand.ItsFinger().IsDone() && Clock::RealTime() < end && !_hand.IsOver()) _hand.Frame();
    if (!_hand.ItsFinger().IsDone()) _told += fmt::format(" for {:.1f} s", seconds);
    // The finger isn't stopped yet, so it may go on with its gesture while the settings are open.
    if (Pointer::IsHeld() && _dice.Chance(0.4f)) VisitSettings();
  }
  _hand.Stop();
}

void Fumbler::UseShell() {
  if (std::optional<Vec2> skip = PanelButton("SkipCutsceneButton")) {
    _told += "skips the cut-scene";
    _hand.Press(*skip);
    _hand.Release();
  } else if (std::optional<Vec2> home = PanelButton("HomeButton")) {
    _hand.Press(*home);
    _hand.Release();
    // The press above normally has the settings open already; VisitSettings then only tells of
    // them, plays about and closes them.
    VisitSettings();
  }
}

void Fumbler::Idle() {
  float seconds = _dice.Between(0.5f, 5);
  bool shakes = _dice.Chance(0.5f);
  _told += fmt::format("{} for {:.1f} s", shakes ? "shakes the device" : "waits", seconds);
  Pointer::FeedShake(shakes, false);
  _hand.Wait(seconds);
  // Shaking stays on until told otherwise, so it must be ended here or it would run into the next
  // act.
  Pointer::FeedShake(false, false);
}

// ---- How it ends

void Fumbler::LetGo() {
  // 15 in 100 visit the settings with the finger still down, 5 in 100 lose the app for a moment,
  // and the rest simply let go. The release comes last in every case, so no act that ends here
  // leaves the pointer held.
  float lot = _dice.Between(0, 1);
  if (lot < 0.15f) {
    VisitSettings();
  } else if (lot < 0.2f) {
    _told += ", is called away from the app";
    // No frame runs between these calls, so the level meets the whole interruption at once, with
    // the pointer still held.
    World::AppFocus(false);
    World::AppPause(true);
    World::AppPause(false);
    World::AppFocus(true);
  }
  _hand.Release();
}

// A second finger opens them while the first may still hold something; that lets go under the popup, or
// after.
void Fumbler::VisitSettings() {
  Ref<SettingPopupUI> settings = ViewOf<SettingPopupUI>();
  if (!settings->IsShowing()) {
    if (!PanelButton("HomeButton")) return;
    // Clicked directly rather than through the pointer, which may be busy holding something and
    // can be in one place only.
    ViewOf<GameplayPopupUI>()->Object().FindObject("HomeButton")->Get<Button>()->Click();
  }
  _told += _told.empty() ? "opens the settings" : ", opens the settings meanwhile";
  _hand.Wait(_dice.Between(0.1f, 2));
  if (Pointer::IsHeld() && _dice.Chance(0.7f)) {
    _told += ", lets go under them";
    _hand.Stop();
  }
  // Press comes last in the condition, so that it happens only when the pointer is free and the
  // lot says so. It is refused on the popup's own buttons.
  if (!Pointer::IsHeld() && _dice.Chance(0.4f) && Press(AnyThing(), ", presses them over")) {
    if (_dice.Chance(0.5f)) _hand.Glide(AnyGoal().pixel, 0.3);
    _hand.Release();
  }
  // Its buttons don't answer while it pops up.
  for (int frame = 0; frame < 120 && settings->IsShowing(); ++frame) {
    // Clicked anew in each frame until the popup is gone, for at most 120 frames, so that one that
    // won't close can't hang the run.
    settings->Object().FindObject("Close")->Get<Button>()->Click();
    _hand.Frame();
  }
  // What is still held stays so for a moment after the popup, so that the level goes on with it
  // before the caller lets go.
  if (Pointer::IsHeld()) _hand.Wait(_dice.Between(0, 0.5f));
}

// ---- What it takes

Fumbler::Spot Fumbler::AnyThing() {
  // Half of the time something that the play takes, else 30 in 100 anything with a collider and 20
  // in 100 any picture, which also reaches things that the play never mentions.
  float lot = _dice.Between(0, 1);
  return OneOf(lot < 0.5f ? NamedInPlay(false) : lot < 0.8f ? Colliders() : Pictures());
}

Fumbler::Spot Fumbler::AnyGoal() {
  float lot = _dice.Between(0, 1);
  if (lot < 0.25f) return AnyEdge();
  return OneOf(lot < 0.6f ? NamedInPlay(true) : lot < 0.8f ? Colliders() : Pictures());
}

Fumbler::Spot Fumbler::AnyEdge() {
  Vec2 size = Screen::Size();
  Vec2 any{_dice.Between(0, size.x), _dice.Between(0, size.y)};
  // All six are worked out although one is used. A point in the left lower quarter gives the
  // corner at 0, 0; where the panel's button can't be pressed, the random point stands in.
  const Spot edges[] = {{{0, any.y}, "the left edge"},
                        {{size.x, any.y}, "the right edge"},
                        {{any.x, 0}, "the lower edge"},
                        {{any.x, size.y}, "the upper edge"},
                        {{any.x < size.x / 2 ? 0 : size.x, any.y < size.y / 2 ? 0 : size.y}, "a corner"},
                        {PanelButton("HomeButton").value_or(any), "the panel's button"}};
  return edges[_dice.Below(std::size(edges))];
}

// Each thing draws a lot by its name, so that one more or less on the screen seldom changes the choice.
Fumbler::Spot Fumbler::OneOf(const Objects& objects) {
  // All draws are made before the loop, so that the number of objects doesn't shift the dice for
  // what follows.
  std::uint64_t salt = _dice.Next();
  Vec2 share{_dice.Between(0, 1), _dice.Between(0, 1)};
  Spot spot{{share.x * Screen::Size().x, share.y * Screen::Size().y}, "nothing in particular"};
  // Mostly near the middle: a share of 0 becomes 0.425 and 1 becomes 0.575. Otherwise it may be at
  // the very rim of the box.
  if (_dice.Chance(0.6f)) share = Lerp(share, Vec2(0.5f, 0.5f), 0.85f);
  std::uint64_t best = 0;
  for (const auto& object : objects) {
    std::optional<Bounds> box = Hand::OnScreen(*object);
    if (!box) continue;
    std::string name = NameOf(*object, _hand.Level());
    // The highest lot wins. An object listed twice gets the same lot both times, so being named
    // often in the play doesn't favour it; the sibling index tells apart those of the same name.
    std::uint64_t lot = Dice::Mix(salt + static_cast<std::uint64_t>(object->SiblingIndex()), name);
    if (lot < best) continue;
    best = lot;
    spot = {box->min + Vec2(share.x * box->Size().x, share.y * box->Size().y), name};
  }
  return spot;
}

// Mostly one that is due, or was, or soon will be.
const Gesture& Fumbler::AnyGesture() {
  const std::vector<Gesture>& all = _hand.Gestures();
  // From two before _near to four after it, kept within the play. The 2 is taken off only after
  // the clamp, since these numbers are unsigned: with _near at 0, a draw of 1 gives 1, is raised
  // to 2 and ends as 0.
  std::size_t around = std::clamp<std::size_t>(_near + _dice.Below(7), 2, all.size() + 1) - 2;
  std::size_t any = _dice.Below(all.size());
  float lot = _dice.Between(0, 1);
  // _near may lie past the last gesture when the play is through, hence the min.
  return all[lot < 0.25f ? std::min(_near, all.size() - 1) : lot < 0.7f ? around : any];
}

Fumbler::Objects Fumbler::NamedInPlay(bool asGoals) {
  Objects objects;
  for (const Gesture& gesture : _hand.Gestures()) {
    for (std::size_t i = 0; i < gesture.things.size(); ++i) {
      if ((i > 0) != asGoals || gesture.verb == "see") continue;
      for (Ref<SceneObject> object : _hand.Named(gesture.things[i])) {
        // A name may also match something outside the level, which isn't for a random touch.
        if (!object->IsBelow(_hand.Level())) continue;
        // A tool is taken by its body, not by its tip.
        bool isTip = !asGoals && !object->Get<Collider>() && !object->Find<Picture>();
        objects.push_back(isTip ? object->Parent() : object);
      }
    }
  }
  return objects;
}

Fumbler::Objects Fumbler::Colliders() const {
  Objects objects;
  for (const auto& collider : _hand.Level().FindAll<Collider>()) objects.emplace_back(collider->Object());
  return objects;
}

Fumbler::Objects Fumbler::Pictures() const {
  Objects objects;
  for (const auto& picture : _hand.Level().FindAll<Picture>()) objects.emplace_back(picture->Object());
  return objects;
}
