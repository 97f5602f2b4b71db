/*
 * Reads a level's gestures, starts the game in that level and has a finger perform them frame by
 * frame. The members are built in the order of their declaration: chance is seeded and the play
 * read before the game starts, and the finger is made in the world that it has loaded.
 */
#include "tools/LevelPlay.h"

#include "engine/base/Files.h"
#include "engine/base/Random.h"
#include "engine/scene/World.h"

namespace {

// Chance begins anew before anything of the game has asked for it.
std::vector<Gesture> Begin(const std::string& level, std::uint64_t seed) {
  Random::Seed(seed);
  return PlayOf(level);
}

}  // namespace

std::vector<Gesture> PlayOf(const std::string& level) {
  std::vector<Gesture> gestures = ReadScript(Files::Read(FolderOf(level) / "play.txt").value_or(""));
  if (gestures.empty()) throw std::runtime_error("it has no play.txt");
  return gestures;
}

std::vector<Gesture> RestOf(const std::vector<Gesture>& play, std::size_t first) {
  std::vector<Gesture> rest(play.begin() + static_cast<std::ptrdiff_t>(first), play.end());
  // Looks back for the nearest step: with the steps "a", none, none, the rest from index 2 waits
  // for "a". `first` must lie inside the play.
  for (std::size_t i = first; i > 0 && rest.front().step.empty(); --i) rest.front().step = play[i - 1].step;
  return rest;
}

Finger& NewFinger() {
  SceneObject& object = World::NewObject("Finger");
  World::KeepAlive(object);
  return object.Add<Finger>();
}

LevelPlay::LevelPlay(const std::string& level, std::uint64_t seed)
    : gestures(Begin(level, seed)), game(level), finger(NewFinger()) {
  for (double end = Clock::RealTime() + 30; !game.Level() && Clock::RealTime() < end;) game.Frame();
}

void LevelPlay::Run(const std::function<bool()>& goesOn) {
  finger.Play(gestures, [this] { return game.Level(); });
  // At least one frame runs, and `goesOn` isn't asked once the finger is done.
  do game.Frame();
  while (!finger.IsDone() && goesOn());
}
