#include "engine/draw/Camera.h"
#include "tools/Apart.h"
#include "tools/Sheet.h"
#include "tools/rough/Finisher.h"
#include "tools/rough/Fumbler.h"
#include "tools/rough/Trials.h"

// Rough play: whatever a player has done to a level, it can be won, and nothing is logged as a fault.
namespace {

constexpr int kBouts = 3;
constexpr int kMostActs = 1000;  // of a bout; an act's number is its bout's times this, and its place there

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

std::string PlayRoughly(const Trial& trial, const TrialKind::Look& look) {
  Screen::SetSize(WindowOf(trial.Shape()));
  LevelPlay play(trial.level, static_cast<std::uint64_t>(trial.seed));
  Hand hand(play);
  Finisher player(hand, trial.DiceFor(1));
  Failure failure;
  auto act = [&](int number) {
    failure.Do(number, player.Place(), look, [&] {
      return Fumbler(hand, trial.DiceFor(100 + static_cast<std::uint64_t>(number)), player.At()).Act();
    });
  };

  bool getsOn = true;
  int number = 0;
  for (const Bout& bout : BoutsOf(trial.DiceFor(0), play.gestures.size())) {
    getsOn = getsOn && player.PlayUntil(bout.gesture, bout.delay);
    double end = Clock::RealTime() + bout.seconds;
    for (int i = 0; i < kMostActs && getsOn && !hand.IsOver(); ++i) {
      if (trial.only ? trial.Takes(number + i) : Clock::RealTime() < end) act(number + i);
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
  look(failure.Where());
  return failure.AsText();
}

constexpr TrialKind kRough{"fingers", "fumbling", &PlayRoughly};

// The check itself is checked, with a level that locks and one that only seems to.
int Prove() {
  constexpr int kRuns = 10;
  int locks = 0;
  RunApart(
      kRuns,
      [](std::size_t i) {
        return PlayRoughly({"../../tests/rough/Locking", static_cast<int>(i) + 1}, &TrialKind::NoPictures);
      },
      [&](std::size_t, const JobResult& result) {
        locks += Failure::Of(result.told).trouble.find("Cherry is hidden") != std::string::npos;
      });
  std::printf("%s Locking, found to lock by %d seeds of %d\n", locks > 0 ? "ok    " : "FAILED", locks, kRuns);
  int failed = (locks == 0) + kRough.RunSeeds({"../../tests/rough/Awkward"}, 1, kRuns);
  std::printf("%d passed, %d failed\n", 2 - failed, failed);
  return failed > 0;
}

int RunFingers(const Command::Words& words) {
  return words == Command::Words{"--prove"} ? Prove() : kRough.Run(words, 30);
}

const Command fingers("fingers",
                      "fumbles at levels, then wins them: fingers [LEVEL...] [--runs N] [--seed S]",
                      &RunFingers);

}  // namespace
