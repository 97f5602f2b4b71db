#include "engine/base/Files.h"
#include "engine/base/Random.h"
#include "engine/scene/World.h"
#include "game/shell/LevelManager.h"
#include "tools/Command.h"
#include "tools/GameRun.h"
#include "tools/finger/Finger.h"

namespace {

constexpr double kLongest = 15 * 60;  // seconds of the game's life

Finger& NewFinger() {
  SceneObject& object = World::NewObject("Finger");
  World::KeepAlive(object);
  return object.Add<Finger>();
}

// A play is good when it ends in three stars, with no heart lost, nothing logged as an error, and the last of
// the level's hints at its last gesture.
std::string Play(const std::string& level) {
  std::vector<Gesture> gestures = ReadScript(Files::Read(FolderOf(level) / "play.txt").value_or(""));
  if (gestures.empty()) return "it has no play.txt";
  Random::Seed(1);
  GameRun run(level);
  Finger& finger = NewFinger();
  int hearts = 5;
  auto frame = [&] {
    run.Frame();
    hearts = std::min(hearts, run.HeartsLeft());
    return run.Errors().empty() && hearts == 5 && Clock::RealTime() < kLongest;
  };
  while (!run.Level() && Clock::RealTime() < 30) {
    if (!frame()) break;
  }
  int hint = 0;
  int hints = 0;
  finger.onGesture = [&](const Gesture&) {
    Ref<GameLevel> running = LevelManager::Instance().CurLevelInstance();
    hint = running->HintIndex() + 1;
    hints = static_cast<int>(running->GetFullHint().size());
  };
  finger.Play(gestures, [&] { return run.Level(); });
  while (!finger.IsDone() && frame()) {
  }
  auto where = [&] {
    const Gesture* gesture = finger.Current();
    return gesture ? fmt::format("line {}, {}: ", gesture->line, gesture->verb) : std::string();
  };
  if (!finger.Trouble().empty()) return finger.Trouble();
  if (!run.Errors().empty()) return where() + run.Errors().front();
  if (hearts < 5) return where() + "a heart was lost";
  if (!finger.IsDone()) return where() + "it takes too long";
  if (hints > 0 && hint != hints) return fmt::format("it ends at hint {} of {}", hint, hints);
  for (double until = Clock::RealTime() + 30; !run.IsWinShown() && Clock::RealTime() < until;) {
    if (!frame()) return run.Errors().empty() ? "a heart was lost after the play" : run.Errors().front();
  }
  if (!run.IsWinShown()) return "the play is over, but the level isn't won";
  if (run.Stars() != 3) return fmt::format("it is won with {} stars", run.Stars());
  return {};
}

int RunPlays(const Command::Words& words) { return RunForEach(ChosenLevels(words), &Play); }

const Command plays("plays", "wins levels by their plays: plays [LEVEL...]", &RunPlays);

}  // namespace
