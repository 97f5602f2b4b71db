/*
 * Plays whole levels by their gestures on several phone shapes and tells what goes wrong. RunPlays
 * either plays one level here and prints its gestures, or hands each pair of level and seed to
 * RunApart and gathers the results by level. In both cases Play sets the screen first, then a
 * Playing moves the world frame by frame until the win and looks for trouble after each frame.
 * Trouble travels up as text, from Frame through Run to the command, and an empty text means that
 * all went well.
 */
#include <map>

#include "engine/draw/Camera.h"
#include "engine/scene/World.h"
#include "engine/touch/Pointer.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/LevelManager.h"
#include "tools/Apart.h"
#include "tools/Command.h"
#include "tools/LevelPlay.h"

namespace {

constexpr double kLongest = 15 * 60;   // seconds of the game's life
constexpr double kLatestEnding = 0.5;  // after the last gesture

struct Phone {
  const char* name;
  Vec2 screen;
  int framesPerSecond;
};
// Seeds count from 1: seed 1 takes the first phone, seed 4 the last and seed 5 the first again.
// Adding or moving an entry gives old seeds another phone.
constexpr Phone kPhones[] = {{"9:16", {9, 16}, 60},
                             {"3:4", {3, 4}, 60},
                             {"9:20", {9, 20}, 60},
                             {"9:16, 30 frames a second", {9, 16}, 30}};

// The seed also chooses the device, so that it alone brings a run back.
const Phone& PhoneOf(std::size_t seed) { return kPhones[(seed - 1) % std::size(kPhones)]; }

// A play is good when it ends in three stars, with nothing logged as an error and no heart lost but by its
// wrong picks.
class Playing {
 public:
  Playing(const std::string& level, std::size_t seed)
      : _play(level, seed), _frame(1.0f / static_cast<float>(PhoneOf(seed).framesPerSecond)) {}

  // What went wrong. `tells` prints each gesture as it begins.
  std::string Run(bool tells) {
    Finger& finger = _play.finger;
    double begin = Clock::RealTime();
    // Set before the finger starts, so that no gesture begins unheard. It refers to locals of Run,
    // so it must not be called after Run returns.
    finger.onGesture = [&](const Gesture& gesture) {
      if (!tells) return;
      fmt::print("{:6.1f} s  line {}, {}{}\n", Clock::RealTime() - begin, gesture.line, TextOf(gesture),
                 finger.RunningSteps());
    };
    finger.Play(_play.gestures, [this] { return _play.game.Level(); });
    while (!finger.IsDone()) {
      std::string trouble = Frame();
      // The finger's own trouble goes before the frame's: it leaves the loop and is returned
      // below.
      if (!finger.Trouble().empty()) break;
      if (trouble.empty()) continue;
      const Gesture* gesture = finger.Current();
      return gesture ? fmt::format("line {}, {}: {}{}", gesture->line, gesture->verb, trouble,
                                   finger.RunningSteps())
                     : trouble;
    }
    return finger.Trouble().empty() ? AwaitWin() : finger.Trouble();
  }

 private:
  std::string Frame() {
    World::Frame(_frame);
    // A level may fill its hearts anew on the way.
    int hearts = _play.game.HeartsLeft();
    // Only falls add up: from 5 to 4 adds 1, while from 4 back to 5 gives -1, which max turns into
    // 0, and the next fall counts from 5.
    _heartsLost += std::max(0, std::exchange(_hearts, hearts) - hearts);
    _hasHearts |= _play.game.Level() && HeartHandler::Instance().IsShow();
    if (!_play.game.Errors().empty()) return _play.game.Errors().front();
    if (_heartsLost > _play.finger.WrongPicks()) return "a heart was lost";
    if (std::string trouble = WatchEnding(); !trouble.empty()) return trouble;
    return Clock::RealTime() < kLongest ? "" : "it takes too long";
  }

  // It begins when all is done, and no sooner: from then on the panel is gone, and nothing can be lost.
  std::string WatchEnding() {
    bool isOver = LevelManager::Instance().IsOver();
    // _isOver still holds the state of the frame before, so a press on the very frame that ends
    // the level is let through, but not one a frame later.
    if (_isOver && isOver && Pointer::IsDown() && !_play.game.IsWinShown())
      return "the ending has begun, but there is more to do";
    if (Pointer::IsHeld()) _touched = Clock::RealTime();
    double late = Clock::RealTime() - _touched;
    // The exchange stands first, so it runs on each frame that gets here and only the change to
    // over is judged. With the last touch at 12.0 s, an ending at 12.4 s passes and one at 12.7 s
    // is told as 0.7 s late.
    if (!std::exchange(_isOver, isOver) && isOver && late > kLatestEnding)
      return fmt::format("the ending begins only {:.1f} s after the last gesture", late);
    return {};
  }

  std::string AwaitWin() {
    GameRun& game = _play.game;
    for (double until = Clock::RealTime() + 30; !game.IsWinShown();) {
      if (std::string trouble = Frame(); !trouble.empty()) return "after the play: " + trouble;
      if (Clock::RealTime() > until)
        return "the play is over, but the level isn't won" + _play.finger.RunningSteps();
    }
    if (game.Stars() != 3) return fmt::format("it is won with {} stars", game.Stars());
    if (_hasHearts && _heartsLost == 0) return "the level shows hearts, but its play makes no wrong pick";
    return {};
  }

  LevelPlay _play;
  float _frame;
  int _hearts = 5;
  int _heartsLost = 0;
  bool _hasHearts = false;
  bool _isOver = false;
  double _touched = 0;
};

std::string Play(const std::string& level, std::size_t seed, bool tells) {
  Screen::SetSize(PhoneOf(seed).screen);
  return Playing(level, seed).Run(tells);
}

// One line for each level; what fails alike with several seeds is told once.
int PlayAll(const std::vector<std::string>& levels, std::size_t firstSeed, std::size_t runs) {
  std::vector<std::map<std::size_t, JobResult>> results(levels.size());
  int failed = 0;
  auto tell = [&](std::size_t level) {
    std::set<std::string> told;
    std::string text;
    for (const auto& [seed, result] : results[level]) {
      // If seeds 1 and 3 fail with the same text, it is printed once, under seed 1, though both
      // count in `bad`.
      if (!result.isGood && told.insert(result.told).second)
        text += fmt::format("\n  seed {} ({}): {}", seed, PhoneOf(seed).name, result.told);
    }
    auto bad = std::ranges::count_if(results[level], [](const auto& entry) { return !entry.second.isGood; });
    if (bad == 0) fmt::print("ok     {}\n", levels[level]);
    if (bad > 0) fmt::print("FAILED {}, {} of {} runs:{}\n", levels[level], bad, runs, text);
    std::fflush(stdout);
    failed += bad > 0;
  };
  // With 4 runs from seed 1, job 6 is the level at index 1 (6 / 4) with seed 3 (1 + 6 % 4).
  RunApart(
      levels.size() * runs,
      [&](std::size_t i) { return Play(levels[i / runs], firstSeed + i % runs, false); },
      [&](std::size_t i, const JobResult& result) {
        results[i / runs][firstSeed + i % runs] = result;
        if (results[i / runs].size() == runs) tell(i / runs);
      });
  fmt::print("{} passed, {} failed\n", static_cast<int>(levels.size()) - failed, failed);
  return failed > 0;
}

int RunPlays(const Command::Words& all) {
  Command::Words words = all;
  std::optional<int> seed = Command::TakeNumber(words, "--seed");
  std::optional<int> runs = Command::TakeNumber(words, "--runs");
  bool tells = Command::TakeFlag(words, "--tell");
  std::vector<std::string> levels = ChosenLevels(words);
  // Without options each level runs with seeds 1 to 4, once on each phone; --seed 7 alone runs
  // just that seed, and --seed 3 --runs 2 runs seeds 3 and 4.
  if (!tells) return PlayAll(levels, seed.value_or(1), runs.value_or(seed ? 1 : std::size(kPhones)));
  if (levels.size() != 1) throw std::runtime_error("--tell wants one level");
  std::string trouble = Play(levels[0], seed.value_or(1), true);
  fmt::print("{}\n", trouble.empty() ? "won" : "FAILED: " + trouble);
  return !trouble.empty();
}

const Command plays("plays", "wins levels by their plays: plays [LEVEL...] [--runs N] [--seed S] [--tell]",
                    &RunPlays);

}  // namespace
