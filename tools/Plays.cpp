#include "engine/scene/World.h"
#include "game/shell/level/LevelManager.h"
#include "tools/Command.h"
#include "tools/LevelPlay.h"

namespace {

constexpr double kLongest = 15 * 60;  // seconds of the game's life

// A play is good when it ends in three stars, with no heart lost, nothing logged as an error, and the last of
// the level's hints at its last gesture.
std::string Play(const std::string& level) {
  LevelPlay play(level);
  GameRun& game = play.game;
  Finger& finger = play.finger;
  int hearts = 5;
  auto isGood = [&] {
    hearts = std::min(hearts, game.HeartsLeft());
    return game.Errors().empty() && hearts == 5 && Clock::RealTime() < kLongest;
  };
  int hint = 0;
  int hints = 0;
  finger.onGesture = [&](const Gesture&) {
    Ref<GameLevel> running = LevelManager::Instance().CurLevelInstance();
    hint = running->HintIndex() + 1;
    hints = static_cast<int>(running->GetFullHint().size());
  };
  play.Run(isGood);
  auto where = [&] {
    const Gesture* gesture = finger.Current();
    return gesture ? fmt::format("line {}, {}: ", gesture->line, gesture->verb) : std::string();
  };
  if (!finger.Trouble().empty()) return finger.Trouble();
  if (!game.Errors().empty()) return where() + game.Errors().front();
  if (hearts < 5) return where() + "a heart was lost";
  if (!finger.IsDone()) return where() + "it takes too long";
  if (hints > 0 && hint != hints) return fmt::format("it ends at hint {} of {}", hint, hints);
  for (double until = Clock::RealTime() + 30; !game.IsWinShown() && Clock::RealTime() < until;) {
    game.Frame();
    if (!isGood()) return game.Errors().empty() ? "a heart was lost after the play" : game.Errors().front();
  }
  if (!game.IsWinShown()) return "the play is over, but the level isn't won";
  if (game.Stars() != 3) return fmt::format("it is won with {} stars", game.Stars());
  return {};
}

int RunPlays(const Command::Words& words) { return RunForEach(ChosenLevels(words), &Play); }

const Command plays("plays", "wins levels by their plays: plays [LEVEL...]", &RunPlays);

}  // namespace
