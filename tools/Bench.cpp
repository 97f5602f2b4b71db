#include <chrono>

#include "engine/scene/Content.h"
#include "engine/scene/World.h"
#include "tools/Command.h"
#include "tools/GameRun.h"

namespace {

template <class F>
double MillisecondsOf(F work) {
  auto begin = std::chrono::steady_clock::now();
  work();
  return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - begin).count();
}

// What a level costs: its template's loading, and a frame without drawing. Worth something only in an
// optimised build: cmake --build build/play --target workbench
int RunBench(const Command::Words& words) {
  constexpr int kFrames = 2000;
  for (const std::string& level : ChosenLevels(words)) {
    GameRun run(level);
    while (!run.Level() && Clock::RealTime() < 30) run.Frame();
    double frame = MillisecondsOf([&] {
                     for (int i = 0; i < kFrames; ++i) run.Frame();
                   }) /
                   kFrames;
    double load =
        MillisecondsOf([&] { World::Destroy(Content::Make("game/levels/" + level + "/level.json")); });
    std::printf("%-28s loads in %6.1f ms, a frame takes %.3f ms\n", level.c_str(), load, frame);
  }
  return 0;
}

const Command bench("bench", "measures what levels cost: bench [LEVEL...]", &RunBench);

}  // namespace
