#include <fmt/ranges.h>

#include <chrono>
#include <nlohmann/json.hpp>

#include "engine/draw/Camera.h"
#include "engine/draw/Window.h"
#include "tools/Apart.h"
#include "tools/Command.h"
#include "tools/Sheet.h"
#include "tools/rough/Finisher.h"
#include "tools/rough/Fumbler.h"

// Rough play: whatever a player has done to a level, it can be won, and nothing is logged as a fault.
namespace {

constexpr int kBouts = 3;
constexpr int kMostActs = 1000;  // of a bout; an act's number is its bout's times this, and its place there
constexpr const char* kShapes[] = {"9:20", "9:16", "3:4"};

// One run. The seed decides everything: the screen's shape, the level's own chance, the moments, the acts.
struct Trial {
  std::string level;
  int seed = 1;
  std::optional<std::vector<int>> only;  // of the seed's acts

  const char* Shape() const { return kShapes[static_cast<unsigned>(seed) % std::size(kShapes)]; }
  std::string Name() const { return FolderOf(level).filename(); }
};

// How a run went wrong. It comes from another process, as text.
struct Failure {
  std::string trouble;  // its first line says where
  std::vector<int> acts;
  std::vector<std::string> story;  // a line for each act

  std::string Where() const { return trouble.substr(0, trouble.find_first_of("(\n")); }
  NLOHMANN_DEFINE_TYPE_INTRUSIVE(Failure, trouble, acts, story)
};

Failure FailureOf(const JobResult& result) {
  auto told = nlohmann::json::parse(result.told, nullptr, false);
  return told.is_object() ? told.get<Failure>() : Failure{result.told};
}

// When the fumbling begins, and how long it lasts.
struct Bout {
  std::size_t gesture;
  float delay;
  float seconds;
};

std::vector<Bout> BoutsOf(Dice dice, std::size_t gestures) {
  std::vector<Bout> bouts;
  for (int i = 0; i < kBouts; ++i) {
    // Before a gesture, within it, or just as it ends and the level hands over.
    float late = std::max(0.0f, dice.Between(-0.4f, 1));
    float brief = dice.Between(0, 1);
    bouts.push_back({dice.Below(gestures), 6 * late * late, 3 + 27 * brief * brief});
  }
  std::ranges::stable_sort(bouts, {}, &Bout::gesture);
  // The two ends get more than their share: tools that still arrive, and what plays before the win.
  if (dice.Chance(0.2f)) bouts.front() = {0, 0, bouts.front().seconds};
  if (dice.Chance(0.15f)) bouts.back().gesture = gestures;
  return bouts;
}

// Returns the failure as text, or nothing. `look` is called at the moments that are worth a picture.
std::string PlayRoughly(const Trial& trial, const std::function<void(const std::string&)>& look = {}) {
  auto seed = static_cast<std::uint64_t>(trial.seed);
  Screen::SetSize(WindowOf(trial.Shape()));
  LevelPlay play(trial.level, seed);
  Hand hand(play);
  Finisher player(hand, Dice::For(seed, 1));
  Failure failure;
  auto act = [&](int number) {
    std::string where = hand.RunningSteps();
    if (!where.empty()) {
      where = "in " + where;
    } else if (hand.Passages()[hand.PassageOf(player.At())].step.empty()) {
      where = fmt::format("at line {}", hand.Gestures()[player.At()].line);
    } else {
      where = "between steps";
    }
    if (look) look(fmt::format("before act {}", failure.acts.size() + 1));
    failure.acts.push_back(number);
    Fumbler fumbler(hand, Dice::For(seed, 100 + static_cast<std::uint64_t>(number)), player.At());
    failure.story.push_back(where + ": " + fumbler.Act());
    // A crash leaves only what was written.
    std::fprintf(stderr, "%s\n", failure.story.back().c_str());
    if (look) look(fmt::format("after act {}", failure.acts.size()));
  };

  bool getsOn = true;
  int number = 0;
  for (const Bout& bout : BoutsOf(Dice::For(seed, 0), play.gestures.size())) {
    getsOn = getsOn && player.PlayUntil(bout.gesture, bout.delay);
    double end = Clock::RealTime() + bout.seconds;
    for (int i = 0; i < kMostActs && getsOn && !hand.IsOver(); ++i) {
      if (trial.only ? std::ranges::count(*trial.only, number + i) > 0 : Clock::RealTime() < end)
        act(number + i);
    }
    number += kMostActs;
  }
  getsOn = getsOn && player.PlayToTheEnd();

  if (!play.game.Errors().empty()) {
    failure.trouble = "a fault is logged: " + play.game.Errors().front();
  } else if (!getsOn) {
    failure.trouble = player.Explain();
  } else if (!play.game.IsWinShown()) {
    failure.trouble = "the level is gone";
  }
  if (look) look(failure.Where());
  if (failure.trouble.empty()) return {};
  return nlohmann::json(failure).dump(-1, ' ', false, nlohmann::json::error_handler_t::replace);
}

std::string Indented(std::string text) {
  for (std::size_t at = 0; (at = text.find('\n', at)) != std::string::npos;) text.insert(++at, "         ");
  return text;
}

// ---- One seed, closely

std::optional<Failure> RunOne(const std::function<std::string()>& job) {
  std::optional<Failure> failure;
  RunApart(
      1, [&](std::size_t) { return job(); },
      [&](std::size_t, const JobResult& result) {
        if (!result.isGood) failure = FailureOf(result);
      });
  return failure;
}

// Leaves out acts, many at a time and then one by one, as long as the run still fails in the same place.
// A stuck run of a long level takes many seconds, so it settles for what it has after a while.
void Shorten(Trial& trial, Failure& failure) {
  const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(40);
  for (std::size_t size = std::bit_ceil(failure.acts.size()); size > 0; size /= 2) {
    for (std::size_t first = 0; first < failure.acts.size() && std::chrono::steady_clock::now() < end;) {
      Trial shorter = trial;
      shorter.only.emplace();
      for (std::size_t i = 0; i < failure.acts.size(); ++i) {
        if (i < first || i >= first + size) shorter.only->push_back(failure.acts[i]);
      }
      std::optional<Failure> again = RunOne([&] { return PlayRoughly(shorter); });
      if (again && again->Where() == failure.Where()) {
        trial = shorter;
        failure = *again;
      } else {
        first += size;
      }
    }
  }
}

// Returns the sheet's file, or why there is none.
std::string TakePictures(const Trial& trial) {
  auto draw = [&]() -> std::string {
    if (!Window::Open({.title = trial.level, .size = WindowOf(trial.Shape()), .offscreen = true}))
      return "none, this machine can't draw";
    Sheet sheet(trial.Name() + "-rough");
    PlayRoughly(trial, [&](const std::string& name) { sheet.Take(name); });
    Window::Close();
    sheet.Save();
    return "build/snapshots/" + trial.Name() + "-rough/sheet.png";
  };
  return RunOne(draw)->trouble;
}

bool Replay(Trial trial) {
  std::optional<Failure> failure = RunOne([&] { return PlayRoughly(trial); });
  std::printf("%s %s, seed %d at %s", failure ? "FAILED" : "ok    ", trial.Name().c_str(), trial.seed,
              trial.Shape());
  if (!failure) return std::puts("") >= 0;
  std::size_t all = failure->acts.size();
  Shorten(trial, *failure);
  std::string told = failure->trouble;
  if (all > 0 && failure->acts.empty()) {
    told += "\nIt needs no fumbling for that, only the play broken off and taken up again.";
  } else if (all > 0) {
    told += fmt::format("\nOf {} acts of fumbling, these are enough:", all);
  }
  for (std::size_t i = 0; i < failure->story.size(); ++i)
    told += fmt::format("\n  {}. {}", i + 1, failure->story[i]);
  std::printf(": %s\n", Indented(told).c_str());
  std::fflush(stdout);
  if (all > 0) std::printf("         Pictures: %s\n", TakePictures(trial).c_str());
  return false;
}

// ---- Many seeds

// Seeds that fail in the same place are told once.
void Tell(const Trial& trial, int runs, const std::map<int, Failure>& failures) {
  if (failures.empty()) std::printf("ok     %s, %d seeds\n", trial.Name().c_str(), runs);
  std::set<std::string> told;
  for (const auto& [seed, failure] : failures) {
    if (!told.insert(failure.Where()).second) continue;
    std::vector<int> seeds;
    for (const auto& [other, same] : failures) {
      if (same.Where() == failure.Where()) seeds.push_back(other);
    }
    std::string some =
        fmt::format("{}", fmt::join(std::span(seeds).first(std::min<std::size_t>(seeds.size(), 8)), " "));
    std::string text = fmt::format("{}\nTo see what leads there: workbench fingers {} --seed {}",
                                   failure.trouble, trial.Name(), seed);
    fmt::print("FAILED {}, {} of {} seeds ({}): {}\n", trial.Name(), seeds.size(), runs, some,
               Indented(text));
  }
  std::fflush(stdout);
}

// Returns how many levels failed.
int RunSeeds(const std::vector<std::string>& levels, int firstSeed, int runs) {
  std::vector<Trial> trials;
  for (const std::string& level : levels) {
    for (int i = 0; i < runs; ++i) trials.push_back({level, firstSeed + i});
  }
  std::map<std::string, std::map<int, Failure>> failures;
  std::map<std::string, int> done;
  int failed = 0;
  RunApart(
      trials.size(), [&](std::size_t i) { return PlayRoughly(trials[i]); },
      [&](std::size_t i, const JobResult& result) {
        const Trial& trial = trials[i];
        if (!result.isGood) failures[trial.level][trial.seed] = FailureOf(result);
        if (++done[trial.level] < runs) return;
        Tell(trial, runs, failures[trial.level]);
        failed += !failures[trial.level].empty();
      });
  return failed;
}

// The check itself is checked, with a level that locks and one that only seems to.
int Prove() {
  constexpr int kRuns = 10;
  int locks = 0;
  RunApart(
      kRuns,
      [](std::size_t i) {
        return PlayRoughly({"../../tests/rough/Locking", static_cast<int>(i) + 1});
      },
      [&](std::size_t, const JobResult& result) {
        locks += FailureOf(result).trouble.find("Cherry is hidden") != std::string::npos;
      });
  std::printf("%s Locking, found to lock by %d seeds of %d\n", locks > 0 ? "ok    " : "FAILED", locks, kRuns);
  int failed = (locks == 0) + RunSeeds({"../../tests/rough/Awkward"}, 1, kRuns);
  std::printf("%d passed, %d failed\n", 2 - failed, failed);
  return failed > 0;
}

int RunFingers(const Command::Words& words) {
  if (words == Command::Words{"--prove"}) return Prove();
  Command::Words names;
  std::optional<int> runs;
  std::optional<int> seed;
  for (std::size_t i = 0; i < words.size(); ++i) {
    if (words[i] == "--runs" || words[i] == "--seed") {
      int number = i + 1 < words.size() ? std::atoi(words[i + 1].c_str()) : 0;
      if (number < 1) throw std::runtime_error(words[i] + " wants a number from 1 on");
      (words[i++] == "--runs" ? runs : seed) = number;
    } else {
      names.push_back(words[i]);
    }
  }
  std::vector<std::string> levels = ChosenLevels(names);
  int failed = 0;
  if (seed && !runs) {
    for (const std::string& level : levels) failed += !Replay({level, *seed});
  } else {
    failed = RunSeeds(levels, seed.value_or(1), runs.value_or(30));
  }
  std::printf("%d passed, %d failed\n", static_cast<int>(levels.size()) - failed, failed);
  return failed > 0;
}

const Command fingers("fingers",
                      "fumbles at levels, then wins them: fingers [LEVEL...] [--runs N] [--seed S]",
                      &RunFingers);

}  // namespace
