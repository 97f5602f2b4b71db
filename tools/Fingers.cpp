#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Picture.h"
#include "engine/scene/World.h"
#include "engine/touch/Collider.h"
#include "engine/touch/Pointer.h"
#include "tools/Command.h"
#include "tools/GameRun.h"

namespace {

double minutes = 10;
int seed = 1;

Vec2 AnyPixel() { return {Random::Range(0.0f, Screen::Size().x), Random::Range(0.0f, Screen::Size().y)}; }

// A pixel that is worth touching: mostly something that answers.
Vec2 NextGoal() {
  for (int attempt = 0; attempt < 12; ++attempt) {
    Vec2 pixel = AnyPixel();
    if (Pointer::TargetAt(pixel)) return pixel;
  }
  return AnyPixel();
}

// A child with a phone: taps, drags, leaves, comes back. Whatever it does, nothing may crash, hang or throw.
std::string Fumble(const std::string& level) {
  Random::Seed(static_cast<std::uint64_t>(seed));
  GameRun run(level);
  Vec2 pixel = AnyPixel();
  auto frames = [&](int count) {
    for (int i = 0; i < count; ++i) run.Frame();
  };
  auto glide = [&](Vec2 goal, bool held) {
    int steps = Random::Range(3, 30);
    for (int i = 1; i <= steps; ++i) {
      Pointer::Feed(Lerp(pixel, goal, static_cast<float>(i) / static_cast<float>(steps)), held);
      run.Frame();
    }
    pixel = goal;
  };
  while (Clock::RealTime() < minutes * 60) {
    pixel = NextGoal();
    Pointer::Feed(pixel, true);
    frames(Random::Range(1, 6));
    for (int turn = Random::Range(0, 4); turn > 0; --turn) glide(NextGoal(), true);
    if (Random::Range(0, 60) == 0) {
      World::AppPause(true);
      World::AppPause(false);
    }
    Pointer::Feed(pixel, false);
    frames(Random::Range(1, 40));
    for (const std::string& error : run.Errors()) {
      // Wrong picks and the like are told at error level too; what the engine caught names a component.
      if (error.find(": ") != error.npos && error.find(':') != error.find(": ")) {
        return fmt::format("after {:.0f} s with seed {}: {}", Clock::RealTime(), seed, error);
      }
    }
  }
  return {};
}

int RunFingers(const Command::Words& words) {
  Command::Words levels;
  for (std::size_t i = 0; i < words.size(); ++i) {
    bool hasValue = i + 1 < words.size();
    if (words[i] == "--minutes" && hasValue) {
      minutes = std::stod(words[++i]);
    } else if (words[i] == "--seed" && hasValue) {
      seed = std::stoi(words[++i]);
    } else {
      levels.push_back(words[i]);
    }
  }
  return RunForEach(ChosenLevels(levels), &Fumble);
}

const Command fingers("fingers", "lets random fingers at levels: fingers [LEVEL...] [--minutes M] [--seed S]",
                      &RunFingers);

}  // namespace
