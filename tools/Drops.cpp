#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include "engine/draw/Camera.h"
#include "engine/draw/Silhouette.h"
#include "engine/scratch/ScratchCard.h"
#include "engine/touch/Pointer.h"
#include "game/kits/common/LiesOn.h"
#include "game/kits/forms/Seen.h"
#include "tools/Command.h"
#include "tools/LevelPlay.h"
#include "tools/finger/Things.h"
#include "tools/rough/Dice.h"

// What lies visibly on its place is taken, whichever part of it the finger holds. The play shows what a drop
// brings about; the same drop is tried from the same moment by players who only look: they take the thing
// elsewhere, and let go of it where its picture covers its place.
namespace {

// Seconds after a drop, until its result is compared. What goes on by itself may by then be further on or not
// as far, so a result that differs is looked at again after these shares of that time.
constexpr double kSettles = 2;
constexpr double kMoments[] = {1, 0.75, 1.5};
constexpr double kLongestCarry = 8;  // seconds
constexpr double kLongestWait = 15;
constexpr unsigned kLongestLife = 30;  // seconds by the clock
constexpr float kSpeed = 20;           // world units a second
constexpr float kMoved = 0.5f;         // world units: what lies as far away lies elsewhere
constexpr float kTaken = 0.5f;         // the share of what the play's drop changes
// In units for a camera of 10:
constexpr float kMostReach = 4;      // a thing counts as no larger for lying beside its place
constexpr float kMostBeside = 0.5f;  // of a tool's work from its head

// Another way to do a drag. `hold` is in shares of the thing's picture, from its middle; `aside` of the
// smaller of that and the place's.
struct Manner {
  const char* name;
  Vec2 hold;
  Vec2 aside;
};
constexpr Manner kManners[] = {{"by its middle", {}, {}},
                               {"by its top", {0, 0.35f}, {}},
                               {"by its bottom", {0, -0.35f}, {}},
                               {"by its left", {-0.35f, 0}, {}},
                               {"by its right", {0.35f, 0}, {}},
                               {"a little high", {}, {0, 0.25f}},
                               {"a little low", {}, {0, -0.25f}},
                               {"a little to the left", {}, {-0.25f, 0}},
                               {"a little to the right", {}, {0.25f, 0}}};

// ---- How a level stands

struct Stand {
  std::uint64_t key;  // of the object
  std::uint64_t state;
  Vec2 place;
};

std::uint64_t StateOf(const SceneObject& object) {
  std::uint64_t state = object.IsShown();
  for (const auto& component : object.Components()) {
    state = Dice::Mix(state + component->IsEnabled());
    if (const auto* card = dynamic_cast<const ScratchCard*>(component.get()))
      state += static_cast<std::uint64_t>(std::lround(card->Progress() * 10));
    if (const auto* picture = dynamic_cast<const Picture*>(component.get()))
      state = Dice::Mix(state, picture->Image().Name()) + (picture->Alpha() > 0);
  }
  return state;
}

void Note(const SceneObject& object, std::uint64_t key, std::vector<Stand>& stands) {
  key = Dice::Mix(key, object.Name());
  stands.push_back({key, StateOf(object), object.IsShown() ? object.LocalPosition().XY() : Vec2()});
  std::uint64_t number = 0;
  for (const SceneObject* child : object.Children()) Note(*child, key + ++number, stands);
}

using Outcome = std::map<std::uint64_t, Stand>;

bool Differs(const Outcome& one, const Outcome& other, std::uint64_t key) {
  auto a = one.find(key);
  auto b = other.find(key);
  if (a == one.end() || b == other.end()) return (a == one.end()) != (b == other.end());
  return a->second.state != b->second.state || Distance(a->second.place, b->second.place) > kMoved;
}

// ---- What a player sees

Ref<Picture> SeenPicture(const SceneObject& object) {
  auto isSeen = [](const Ref<Picture>& picture) {
    return picture && picture->IsRunning() && picture->Alpha() > 0 && !picture->Image().Name().empty();
  };
  if (Ref<Picture> own = object.Get<Picture>(); isSeen(own)) return own;
  for (const Ref<Picture>& picture : object.FindAll<Picture>()) {
    if (isSeen(picture)) return picture;
  }
  return {};
}

Vec2 MiddleOf(const SceneObject& object) {
  Ref<Picture> own = object.Get<Picture>();
  Bounds seen = own && own->Image() ? own->WorldBounds() : Forms::SeenBounds(object);
  return CameraOf(object).ToScreen(seen.Center());
}

// A tool's head comes to its place, but its pale shape wants the whole picture.
Vec2 CarriedPoint(const Finger::Load& load, bool toPaleShape) {
  if (toPaleShape) return MiddleOf(*load.thing);
  if (load.anchor != load.thing) return PixelOf(*load.anchor);
  return CameraOf(*load.thing).ToScreen(HeadOf(*load.thing));
}

// The middle of its pale shape, where one waits near the place.
std::optional<Vec2> PaleShape(const SceneObject& thing, const SceneObject& place, const SceneObject& level) {
  if (place.Get<Silhouette>()) return MiddleOf(place);
  Ref<Picture> carried = SeenPicture(thing);
  const Camera& camera = CameraOf(place);
  float nearest = 4.5f;
  std::optional<Vec2> pale;
  auto stem = [](const Picture& picture) {
    return std::filesystem::path(picture.Image().Name()).stem().string();
  };
  for (const Ref<Silhouette>& shape : level.FindAll<Silhouette>()) {
    if (!carried || !shape->IsRunning() || !stem(*shape).starts_with(stem(*carried))) continue;
    float distance = Distance(shape->WorldBounds().Center(), place.Position().XY());
    if (distance > nearest) continue;
    nearest = distance;
    pale = camera.ToScreen(shape->WorldBounds().Center());
  }
  return pale;
}

// ---- Trying

class Trial {
 public:
  Trial(LevelPlay& play, Finger::Load load) : _play(play), _load(std::move(load)) {}

  // As the play does it, once.
  void AsPlayed() {
    _play.finger.hesitates = nullptr;
    for (double end = Clock::RealTime() + kLongestWait; !Pointer::IsHeld() && Clock::RealTime() < end;)
      _play.game.Frame();
    for (double end = Clock::RealTime() + kLongestWait; Pointer::IsHeld() && Clock::RealTime() < end;)
      _play.game.Frame();
    _play.finger.Stop();
  }

  // Taken and put back.
  void InVain() {
    _play.finger.Stop();
    if (!Press({})) return;
    Vec2 from = Pointer::Position();
    for (int i = 0; i < 20; ++i)
      Move(from + Vec2(0, static_cast<float>(i < 10 ? i : 20 - i) * 0.05f * Unit()));
    Release();
  }

  // False where the picture can't be taken there.
  bool Do(const Manner& manner) {
    _play.finger.Stop();
    Ref<Picture> picture = SeenPicture(*_load.thing);
    if (!picture || !Press(manner.hold)) return false;
    Vec2 size = picture->WorldBounds().Size();
    Vec3 lay = _load.thing->Position();
    const float most = kMostReach * Camera::Level().Size() / 10;
    for (const Ref<SceneObject>& place : _load.places) {
      if (!place) continue;
      Ref<Picture> goal = SeenPicture(*place);
      Vec2 room = goal ? goal->WorldBounds().Size() : size;
      Vec2 reach(std::min({size.x, room.x, most}), std::min({size.y, room.y, most}));
      Bring(*place, Vec2(manner.aside.x * reach.x, manner.aside.y * reach.y) * Unit());
    }
    bool follows = !_load.thing || !_load.thing->IsShown() || Distance(_load.thing->Position(), lay) > 0.1f;
    Release();
    return follows;
  }

  std::vector<Stand> Result(double settles) {
    _play.game.Pass(settles);
    std::vector<Stand> stands;
    if (SceneObject* level = _play.game.Level()) Note(*level, 1, stands);
    stands.push_back({0, static_cast<std::uint64_t>(_play.game.HeartsLeft()), {}});
    return stands;
  }

 private:
  static float Unit() { return Camera::Level().ToScreen({1, 0}).x - Camera::Level().ToScreen({0, 0}).x; }

  void Move(Vec2 pixel, bool held = true) {
    Pointer::Feed(pixel, held);
    _play.game.Frame();
  }

  bool Press(Vec2 share) {
    std::optional<Vec2> pixel = PressPoint(*_load.thing);
    if (Ref<Picture> picture = SeenPicture(*_load.thing); picture && share != Vec2()) {
      Bounds box = picture->WorldBounds();
      pixel = CameraOf(*_load.thing)
                  .ToScreen(box.Center() + Vec2(share.x * box.Size().x, share.y * box.Size().y));
      if (!IsReachedAt(*_load.thing, *pixel)) return false;
    }
    if (!pixel) return false;
    Move(*pixel, false);
    for (int i = 0; i < 4; ++i) Move(*pixel);
    return true;
  }

  void Release() {
    for (int i = 0; i < 3; ++i) Move(Pointer::Position(), false);
  }

  void Bring(const SceneObject& place, Vec2 aside) {
    double end = Clock::RealTime() + kLongestCarry;
    double restSince = Clock::RealTime();
    Vec2 last;
    while (Clock::RealTime() < end && _load.thing && _load.thing->IsShown() && _load.anchor) {
      std::optional<Vec2> pale = PaleShape(*_load.thing, place, *_play.game.Level());
      Vec2 at = CarriedPoint(_load, pale.has_value());
      Vec2 way = pale.value_or(MiddleOf(place)) + aside - at;
      if (Distance(at, last) > 0.02f * Unit()) restSince = Clock::RealTime();
      last = at;
      if (Clock::RealTime() - restSince > 0.4) return;
      Move(Pointer::Position() + way.Normalized() * std::min(way.Length() * 0.35f, kSpeed * Unit() / 60));
    }
  }

  LevelPlay& _play;
  Finger::Load _load;
};

// In a process of its own, from this very moment; none if it hangs, since another thread of this one just
// held a lock that nobody gives back there.
std::optional<Outcome> TryInAnotherLife(const std::function<std::vector<Stand>()>& life) {
  int ends[2];
  if (pipe(ends) != 0) throw std::runtime_error("no pipe");
  pid_t process = fork();
  if (process < 0) throw std::runtime_error("no process");
  if (process == 0) {
    close(ends[0]);
    alarm(kLongestLife);
    std::vector<Stand> stands = life();
    const char* bytes = reinterpret_cast<const char*>(stands.data());
    for (std::size_t left = stands.size() * sizeof(Stand); left > 0;) {
      ssize_t written = write(ends[1], bytes, left);
      if (written <= 0) break;
      bytes += written;
      left -= static_cast<std::size_t>(written);
    }
    _exit(0);
  }
  close(ends[1]);
  Outcome outcome;
  Stand stand;
  std::size_t filled = 0;
  while (true) {
    ssize_t size = read(ends[0], reinterpret_cast<char*>(&stand) + filled, sizeof stand - filled);
    if (size <= 0) break;
    filled += static_cast<std::size_t>(size);
    if (filled < sizeof stand) continue;
    outcome[stand.key] = stand;
    filled = 0;
  }
  close(ends[0]);
  int status = 0;
  waitpid(process, &status, 0);
  if (WIFSIGNALED(status) && WTERMSIG(status) == SIGALRM) return {};
  return outcome;
}

// Empty if it couldn't be tried.
Outcome InAnotherLife(const std::function<std::vector<Stand>()>& life) {
  for (int tries = 0; tries < 3; ++tries) {
    if (std::optional<Outcome> outcome = TryInAnotherLife(life)) return *outcome;
  }
  return {};
}

// What of this drag's other manners is refused: "by its top, a little low".
std::string Refused(LevelPlay& play, const Finger::Load& load) {
  auto live = [&](const std::function<bool(Trial&)>& act, double settles = kSettles) {
    return InAnotherLife([&]() -> std::vector<Stand> {
      Trial trial(play, load);
      if (!act(trial)) return {};
      return trial.Result(settles);
    });
  };
  Outcome right = live([](Trial& trial) { return trial.AsPlayed(), true; });
  Outcome nothing = live([](Trial& trial) { return trial.InVain(), true; });
  std::vector<std::uint64_t> changed;
  for (const Outcome* outcome : {&right, &nothing}) {
    for (const auto& [key, stand] : *outcome) {
      if (Differs(right, nothing, key) && (outcome == &right || !right.contains(key))) changed.push_back(key);
    }
  }
  std::string told;
  if (changed.empty()) return told;
  for (const Manner& manner : kManners) {
    bool isTaken = std::ranges::any_of(kMoments, [&](double share) {
      Outcome outcome = live([&](Trial& trial) { return trial.Do(manner); }, share * kSettles);
      auto alike = std::ranges::count_if(changed, [&](auto key) { return !Differs(outcome, right, key); });
      return outcome.empty() || static_cast<float>(alike) >= kTaken * static_cast<float>(changed.size());
    });
    if (!isTaken) told += fmt::format("{}{}", told.empty() ? "" : ", ", manner.name);
  }
  return told;
}

// How far from the head of the tool that rubs the card is worked on: nothing where that is seen to be right.
std::optional<Vec2> BesideHead(LevelPlay& play) {
  const Gesture* gesture = play.finger.Current();
  if (!gesture || gesture->verb != "rub" || gesture->bare || !Pointer::IsHeld() || !play.game.Level())
    return {};
  Finger::Load load = play.finger.ItsLoad();
  const SceneObject* head = load.anchor.OrNull();
  if (!head || load.anchor == load.thing) return {};
  for (const Ref<ScratchCard>& card : play.game.Level()->FindAll<ScratchCard>()) {
    if (!card->IsRunning() || !card->IsInputOn() || !card->WasScratched()) continue;
    Vec2 beside = (Pointer::PositionFor(*card) + card->BrushOffset() - head->Position()).XY();
    if (beside.Length() > kMostBeside * Camera::Level().Size() / 10) return beside;
  }
  return {};
}

std::string Try(const std::string& level) {
  LevelPlay play(level);
  std::set<std::pair<int, std::string>> tried;
  std::optional<Finger::Load> load;
  play.finger.hesitates = [&] {
    const Gesture& gesture = *play.finger.Current();
    if (gesture.verb != "drag" || gesture.along || gesture.bare || gesture.things.size() < 2) return false;
    Finger::Load next = play.finger.ItsLoad();
    if (!tried.emplace(gesture.line, next.thing->Name()).second) return false;
    load = std::move(next);
    return true;
  };
  std::string told;
  std::map<int, int> besideFor;  // so many frames, by lines
  play.Run([&] {
    if (std::optional<Vec2> beside = BesideHead(play);
        beside && ++besideFor[play.finger.Current()->line] == 30)
      told += fmt::format("\n  line {}, {}: works beside its head, by {:.1f} {:.1f}",
                          play.finger.Current()->line, TextOf(*play.finger.Current()), beside->x, beside->y);
    if (!load) return true;
    std::string refused = Refused(play, *std::exchange(load, {}));
    const Gesture& gesture = *play.finger.Current();
    if (!refused.empty())
      told += fmt::format("\n  line {}, {} ({}): {}", gesture.line, TextOf(gesture), tried.size(), refused);
    return true;
  });
  if (!play.finger.Trouble().empty()) told += "\n  " + play.finger.Trouble();
  return told;
}

const Command drops("drops", "lets go of things where they are seen to lie on their places: drops [LEVEL...]",
                    [](const Command::Words& words) { return RunForEach(ChosenLevels(words), &Try); });

}  // namespace
