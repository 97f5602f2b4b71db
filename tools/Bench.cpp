#include <GLES3/gl3.h>
#include <sys/resource.h>

#include <ctime>

#include "engine/base/Files.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Window.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Content.h"
#include "engine/scene/World.h"
#include "tools/Command.h"
#include "tools/GameRun.h"

namespace {

// Of one core, however many worked: so a busy machine changes little. Where no graphics chip draws, that is
// part of it.
template <class F>
double MillisecondsOf(F work) {
  std::clock_t begin = std::clock();
  work();
  return static_cast<double>(std::clock() - begin) * 1000 / CLOCKS_PER_SEC;
}

// Up to the last pixel: drawing goes on by itself otherwise.
void DrawnFrame() {
  World::Frame();
  Window::Draw();
  if (Window::IsOpen()) glFinish();
}

double MeanFrame(int frames = 300) {
  for (int i = 0; i < 30; ++i) DrawnFrame();
  return MillisecondsOf([=] {
           for (int i = 0; i < frames; ++i) DrawnFrame();
         }) /
         frames;
}

bool OpenWindow() { return Window::Open({.title = "Bench", .offscreen = true}); }

// The same with and without drawing.
template <class F>
void TellFrames(const char* what, F make) {
  make();
  double still = MeanFrame();
  double drawn = OpenWindow() ? MeanFrame() : 0;
  std::printf("%-28s a frame takes %6.3f ms, %6.3f ms with drawing\n", what, still, drawn);
  Window::Close();
}

// Half transparent, 64 pixels wide, and each on a way of its own.
void AddPictures(int count) {
  Bounds visible = Camera::Level().Visible();
  float width = visible.Size().y * 64 / 960;
  auto place = [&](int number, float step) {
    float share = static_cast<float>(number) * step;
    return share - std::floor(share);
  };
  for (int i = 0; i < count; ++i) {
    SceneObject& object = World::NewObject("Picture");
    object.SetPosition({Lerp(visible.min.x, visible.max.x, place(i, 0.7548f)),
                        Lerp(visible.min.y, visible.max.y, place(i, 0.5698f))});
    auto& picture = object.Add<Picture>();
    picture.SetImage("teapot");
    picture.SetWidth(width);
    picture.SetAlpha(0.5f);
    Move(object, {Lerp(visible.min.x, visible.max.x, place(i, 0.5698f)), 0}, 60);
  }
}

void MeasureEngine() {
  OpenWindow();
  {
    std::optional<GameRun> run;
    double start = MillisecondsOf([&] {
      run.emplace("");
      DrawnFrame();
    });
    std::printf("%-28s the first frame comes after %.0f ms\n", "the game", start);
  }
  Window::Close();

  std::string file = (std::filesystem::temp_directory_path() / "bench-template.json").string();
  Files::Write(file, R"json({"Level": {"children": {"Prop#": {"repeat": 300, "scatter": [10, 18],
    "picture": "teapot", "width": 1, "collider": "box", "children": {}}}}})json");
  double load = MillisecondsOf([&] { Content::Make(file); });
  std::printf("%-28s loads in %.1f ms\n", "a template of 300 objects", load);
  std::filesystem::remove(file);
  World::Clear();

  for (int count : {300, 3000, 10000}) {
    TellFrames(fmt::format("{} pictures", count).c_str(), [=] { AddPictures(count); });
    World::Clear();
  }
}

void MeasureLevel(const std::string& level) {
  GameRun run(level);
  while (!run.Level() && Clock::RealTime() < 30) run.Frame();
  TellFrames(level.c_str(), [] {});
  OpenWindow();
  DrawnFrame();
  std::string file = "game/levels/" + level + "/level.json";
  SceneObject* again = nullptr;
  double load = MillisecondsOf([&] { again = &Content::Make(file); });
  double shown = load + MillisecondsOf(&DrawnFrame);
  std::printf("%-28s loads in %.1f ms and is drawn after %.1f ms\n", "", load, shown);
  World::Destroy(*again);
  Window::Close();
}

// What frames, templates and levels cost. Worth something only in an optimised build:
// cmake --build build/play --target workbench
int RunBench(const Command::Words& words) {
  if (words.empty()) MeasureEngine();
  for (const std::string& level : ChosenLevels(words)) MeasureLevel(level);
  rusage used{};
  getrusage(RUSAGE_SELF, &used);
  std::printf("%-28s %ld MB at the most\n", "memory", used.ru_maxrss / 1024);
  return 0;
}

const Command bench("bench", "measures what frames and levels cost: bench [LEVEL...]", &RunBench);

}  // namespace
