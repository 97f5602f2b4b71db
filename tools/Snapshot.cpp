#include "engine/base/Files.h"
#include "engine/base/Random.h"
#include "engine/draw/Window.h"
#include "engine/scene/World.h"
#include "tools/Command.h"
#include "tools/GameRun.h"
#include "tools/Sheet.h"
#include "tools/finger/Finger.h"

namespace {

// Plays a level and takes a picture before each gesture and at the end; and every so many seconds, to see
// what happens under the finger.
int RunSnapshot(const Command::Words& words) {
  if (words.empty()) throw std::runtime_error("snapshot LEVEL [SHAPE] [SECONDS]");
  std::string level = ChosenLevels({words[0]}).front();
  std::string shape = words.size() > 1 ? words[1] : "9:16";
  if (!Window::Open({.title = level, .size = WindowOf(shape), .offscreen = true})) return 1;
  double gap = words.size() > 2 ? std::stod(words[2]) : 0;
  Sheet sheet(FolderOf(level).filename());

  Random::Seed(1);
  {
    GameRun run(level);
    SceneObject& object = World::NewObject("Finger");
    World::KeepAlive(object);
    Finger& finger = object.Add<Finger>();
    finger.onGesture = [&](const Gesture& gesture) {
      sheet.Take(gesture.step.empty() ? gesture.verb : gesture.step);
    };
    while (!run.Level() && Clock::RealTime() < 30) run.Frame();
    finger.Play(ReadScript(Files::Read(FolderOf(level) / "play.txt").value_or("")),
                [&] { return run.Level(); });
    double due = Clock::RealTime() + gap;
    auto go = [&] {
      run.Frame();
      if (gap <= 0 || Clock::RealTime() < due) return;
      due += gap;
      sheet.Take("between");
    };
    while (!finger.IsDone()) go();
    sheet.Take("end");
    for (double until = Clock::RealTime() + 30; !run.IsWinShown() && Clock::RealTime() < until;) go();
    for (int frame = 0; frame < 120; ++frame) run.Frame();
    sheet.Take("won");
    if (!finger.Trouble().empty()) std::printf("The play stopped: %s\n", finger.Trouble().c_str());
    for (const std::string& error : run.Errors()) std::printf("error: %s\n", error.c_str());
  }
  Window::Close();
  sheet.Save();
  return 0;
}

const Command snapshot("snapshot", "takes a picture of each step of a play: snapshot LEVEL [9:16 [SECONDS]]",
                       &RunSnapshot);

}  // namespace
