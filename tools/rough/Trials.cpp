/*
 * Runs seeded trials of levels, each apart through RunApart, and reports the failures. A run hands
 * back its failure as text, which Failure::AsText writes and Failure::Of reads. With a single
 * seed, Replay shortens a failing run to the acts that matter and has pictures taken; with many,
 * RunSeeds gathers the failures by level, and Tell groups them by where they happened. Repeating a
 * run relies on its dice coming from nothing but seed, level name and purpose.
 */
#include "tools/rough/Trials.h"

#include <fmt/ranges.h>

#include <chrono>
#include <nlohmann/json.hpp>
#include <set>

#include "engine/draw/Window.h"
#include "tools/Apart.h"
#include "tools/GameRun.h"
#include "tools/Sheet.h"

namespace {

constexpr const char* kShapes[] = {"9:20", "9:16", "3:4"};

// Gives the failure of a single job, or nothing when it went well. The job's own changes to
// variables shouldn't be counted on here; only its text comes back.
std::optional<Failure> RunOne(const std::function<std::string()>& job) {
  std::optional<Failure> failure;
  RunApart(
      1, [&](std::size_t) { return job(); },
      [&](std::size_t, const JobResult& result) {
        if (!result.isGood) failure = Failure::Of(result.told);
      });
  return failure;
}

std::string Indented(std::string text) {
  for (std::size_t at = 0; (at = text.find('\n', at)) != std::string::npos;) text.insert(++at, "         ");
  return text;
}

}  // namespace

// The seed also settles the screen's shape, so a replay gets the same one: seed 7 leaves 1 and
// takes "9:16". The cast keeps the index in range for negative seeds.
const char* Trial::Shape() const { return kShapes[static_cast<unsigned>(seed) % std::size(kShapes)]; }

std::string Trial::Name() const { return FolderOf(level).filename(); }

Dice Trial::DiceFor(std::uint64_t purpose) const {
  return Dice::For(Dice::Mix(static_cast<std::uint64_t>(seed), Name()), purpose);
}

std::string Failure::AsText() const {
  // Empty text stands for a run without trouble, whatever acts it holds.
  if (trouble.empty()) return {};
  // The replace handler swaps broken UTF-8 for a substitute sign, where the default would throw
  // and lose the report.
  return nlohmann::json{{"trouble", trouble}, {"acts", acts}, {"story", story}}.dump(
      -1, ' ', false, nlohmann::json::error_handler_t::replace);
}

void Failure::Do(int act, const std::string& place, const TrialKind::Look& look,
                 const std::function<std::string()>& doIt) {
  // Acts are numbered from 1, as in the printed story. The act is added between the two looks, so
  // both name the same number.
  look(fmt::format("before act {}", acts.size() + 1));
  acts.push_back(act);
  story.push_back(place + ": " + doIt());
  // A crash leaves only what was written.
  std::fprintf(stderr, "%s\n", story.back().c_str());
  look(fmt::format("after act {}", acts.size()));
}

Failure Failure::Of(const std::string& text) {
  // Parsed without exceptions, because the text may be no JSON at all, such as the last words of a
  // crash. That becomes the trouble itself, with no acts, and so there is nothing to shorten.
  auto told = nlohmann::json::parse(text, nullptr, false);
  if (!told.is_object()) return {text};
  return {told["trouble"], told["acts"], told["story"]};
}

// ---- One seed, closely

// Leaves out acts, many at a time and then one by one, as long as the run still fails in the same place.
// A stuck run of a long level takes many seconds, so it settles for what it has after a while.
void TrialKind::Shorten(Trial& trial, Failure& failure) const {
  const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(40);
  // With 5 acts the sizes are 8, 4, 2 and 1. The first try thus leaves out everything, which shows
  // at once whether the acts matter at all.
  for (std::size_t size = std::bit_ceil(failure.acts.size()); size > 0; size /= 2) {
    // The time is looked at only between runs, so the last one may overrun it.
    for (std::size_t first = 0; first < failure.acts.size() && std::chrono::steady_clock::now() < end;) {
      Trial shorter = trial;
      shorter.only.emplace();
      for (std::size_t i = 0; i < failure.acts.size(); ++i) {
        // Taken from the acts of the latest failure rather than the first, so that what has been
        // dropped stays dropped.
        if (i < first || i >= first + size) shorter.only->push_back(failure.acts[i]);
      }
      std::optional<Failure> again = RunOne([&] { return play(shorter, &NoPictures); });
      // A shorter run that fails elsewhere has found some other trouble and doesn't count.
      if (again && again->Where() == failure.Where()) {
        // Both are replaced together, so that the trial always belongs to the failure told. Here
        // first stays put, because the acts behind the gap have moved up to it.
        trial = shorter;
        failure = *again;
      } else {
        first += size;
      }
    }
  }
}

// Returns the sheet's file, or why there is none.
std::string TrialKind::TakePictures(const Trial& trial) const {
  std::string folder = trial.Name() + "-" + command;
  auto draw = [&]() -> std::string {
    // Opened inside the job, so the window lives and ends with that run and not with the tool.
    if (!Window::Open({.title = trial.level, .size = WindowOf(trial.Shape()), .offscreen = true}))
      return "none, this machine can't draw";
    Sheet sheet(folder);
    play(trial, [&](const std::string& name) { sheet.Take(name); });
    Window::Close();
    sheet.Save();
    return "build/snapshots/" + folder + "/sheet.png";
  };
  // Uses the failure as a messenger: draw returns words in either case, and RunApart is counted on
  // to treat any words as not good. As they aren't JSON, they arrive whole as the trouble.
  return RunOne(draw)->trouble;
}

bool TrialKind::Replay(Trial trial) const {
  std::optional<Failure> failure = RunOne([&] { return play(trial, &NoPictures); });
  std::printf("%s %s, seed %d at %s", failure ? "FAILED" : "ok    ", trial.Name().c_str(), trial.seed,
              trial.Shape());
  // Ends the line begun above and returns true, as puts gives a negative number only on an error.
  if (!failure) return std::puts("") >= 0;
  // Kept from before the shortening, to tell a run that never had acts from one that turned out
  // not to need them.
  std::size_t all = failure->acts.size();
  Shorten(trial, *failure);
  std::string told = failure->trouble;
  if (all > 0 && failure->acts.empty()) {
    told += fmt::format("\nIt needs no {} for that, only the play broken off and taken up again.", doing);
  } else if (all > 0) {
    told += fmt::format("\nOf {} acts of {}, these are enough:", all, doing);
  }
  for (std::size_t i = 0; i < failure->story.size(); ++i)
    told += fmt::format("\n  {}. {}", i + 1, failure->story[i]);
  std::printf(": %s\n", Indented(told).c_str());
  std::fflush(stdout);
  // The trial is a copy that Shorten has cut down, so the pictures show only the acts listed
  // above.
  if (all > 0) std::printf("         Pictures: %s\n", TakePictures(trial).c_str());
  return false;
}

// ---- Many seeds

// Seeds that fail in the same place are told once.
void TrialKind::Tell(const Trial& trial, int runs, const std::map<int, Failure>& failures) const {
  if (failures.empty()) std::printf("ok     %s, %d seeds\n", trial.Name().c_str(), runs);
  std::set<std::string> told;
  // The map goes by seed, so each place is told with its lowest seed. If 2, 5 and 9 fail alike,
  // the text and the command to repeat it are those of 2.
  for (const auto& [seed, failure] : failures) {
    if (!told.insert(failure.Where()).second) continue;
    std::vector<int> seeds;
    for (const auto& [other, same] : failures) {
      if (same.Where() == failure.Where()) seeds.push_back(other);
    }
    // At most eight seeds are listed; the count beside them is of all.
    std::string some =
        fmt::format("{}", fmt::join(std::span(seeds).first(std::min<std::size_t>(seeds.size(), 8)), " "));
    std::string text = fmt::format("{}\nTo see what leads there: workbench {} {} --seed {}", failure.trouble,
                                   command, trial.Name(), seed);
    fmt::print("FAILED {}, {} of {} seeds ({}): {}\n", trial.Name(), seeds.size(), runs, some,
               Indented(text));
  }
  std::fflush(stdout);
}

int TrialKind::RunSeeds(const std::vector<std::string>& levels, int firstSeed, int runs) const {
  std::vector<Trial> trials;
  for (const std::string& level : levels) {
    // Level by level: with 50 runs, trial 50 is the first seed of the second level.
    for (int i = 0; i < runs; ++i) trials.push_back({level, firstSeed + i});
  }
  std::map<std::string, std::map<int, Failure>> failures;
  std::map<std::string, int> done;
  int failed = 0;
  RunApart(
      trials.size(), [&](std::size_t i) { return play(trials[i], &NoPictures); },
      [&](std::size_t i, const JobResult& result) {
        const Trial& trial = trials[i];
        if (!result.isGood) failures[trial.level][trial.seed] = Failure::Of(result.told);
        // A level is told as soon as its last seed is in, without waiting for the other levels.
        // Counting the results makes this hold in whatever order they come.
        if (++done[trial.level] < runs) return;
        Tell(trial, runs, failures[trial.level]);
        // Counts levels, not seeds, as Run subtracts it from the number of levels.
        failed += !failures[trial.level].empty();
      });
  return failed;
}

int TrialKind::Run(Command::Words words, int usualRuns) const {
  std::optional<int> runs = Command::TakeNumber(words, "--runs");
  std::optional<int> seed = Command::TakeNumber(words, "--seed");
  std::vector<std::string> levels = ChosenLevels(words);
  int failed = 0;
  // A seed alone is replayed closely. Together with --runs it is only where to begin: --seed 10
  // --runs 5 tries 10 to 14.
  if (seed && !runs) {
    for (const std::string& level : levels) failed += !Replay({level, *seed});
  } else {
    failed = RunSeeds(levels, seed.value_or(1), runs.value_or(usualRuns));
  }
  std::printf("%d passed, %d failed\n", static_cast<int>(levels.size()) - failed, failed);
  return failed > 0;
}
