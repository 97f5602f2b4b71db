#include "engine/draw/Window.h"
#include "engine/scene/World.h"
#include "tools/Command.h"
#include "tools/LevelPlay.h"
#include "tools/Sheet.h"

namespace {

// Plays a level and takes a picture before each gesture and at the end; and whenever none was taken for so
// many seconds, to see what happens under the finger and what plays by itself.
int RunSnapshot(const Command::Words& words) {
  if (words.empty()) throw std::runtime_error("snapshot LEVEL [SHAPE] [SECONDS]");
  std::string level = ChosenLevels({words[0]}).front();
  std::string shape = words.size() > 1 ? words[1] : "9:16";
  double gap = words.size() > 2 ? std::stod(words[2]) : 6;
  if (!Window::Open({.title = level, .size = WindowOf(shape), .offscreen = true})) return 1;
  Sheet sheet(FolderOf(level).filename());
  {
    LevelPlay play(level);
    GameRun& game = play.game;
    double due = Clock::RealTime() + gap;
    auto take = [&](const std::string& name) {
      sheet.Take(name);
      due = Clock::RealTime() + gap;
    };
    auto look = [&] {
      if (Clock::RealTime() >= due) take("between");
      return true;
    };
    play.finger.onGesture = [&](const Gesture& gesture) {
      take(gesture.step.empty() ? gesture.verb : gesture.step);
    };
    play.Run(look);
    take("end");
    for (double until = Clock::RealTime() + 30; !game.IsWinShown() && Clock::RealTime() < until; look())
      game.Frame();
    for (int frame = 0; frame < 120; ++frame) game.Frame();
    take("won");
    if (!play.finger.Trouble().empty()) std::printf("The play stopped: %s\n", play.finger.Trouble().c_str());
    for (const std::string& error : game.Errors()) std::printf("error: %s\n", error.c_str());
  }
  Window::Close();
  sheet.Save();
  return 0;
}

const Command snapshot("snapshot", "takes a picture of each step of a play: snapshot LEVEL [9:16 [SECONDS]]",
                       &RunSnapshot);

}  // namespace
