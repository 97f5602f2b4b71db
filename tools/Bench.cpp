/*
 * Measures the time that frames, templates and levels take, and the load of a game left alone.
 * CostOf times a piece of work by two clocks, and Busiest picks the worst stretch from a row of
 * such costs. A level is first played by LevelPlay to record the finger, then replayed from the
 * recording twice, with the window open and with it closed, so that the cost of drawing shows
 * apart. The functions open and close the window themselves, and the order of these calls decides
 * what a number stands for.
 */
#include <chrono>
#include <ctime>

#include "engine/base/Files.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Window.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Content.h"
#include "engine/touch/Pointer.h"
#include "game/framework/UIManager.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/progress/LevelConfig.h"
#include "game/shell/screens/HomeScreenUI.h"
#include "tools/Command.h"
#include "tools/LevelPlay.h"
#include "tools/Memory.h"

namespace {

constexpr std::size_t kSecond = 60;  // frames

// In milliseconds. The processor's time is that of all cores together: a busy machine changes it little.
// Where no graphics chip draws, drawing is part of it.
struct Cost {
  // By the steady clock, so waiting counts too. Busiest and the table of the worst levels compare
  // by this one.
  double wall = 0;
  double processor = 0;

  // Two numbers of six places with their brackets make 15 characters, the width that MeasureLevels
  // gives its column titles.
  std::string Text(int digits) const {
    return fmt::format("{:6.{}f} ({:6.{}f})", wall, digits, processor, digits);
  }
};

template <class F>
Cost CostOf(F work) {
  // std::clock counts the processor time of the whole process, other threads included, so
  // `processor` can exceed `wall`.
  std::clock_t ticks = std::clock();
  auto begin = std::chrono::steady_clock::now();
  work();
  std::chrono::duration<double, std::milli> wall = std::chrono::steady_clock::now() - begin;
  return {wall.count(), static_cast<double>(std::clock() - ticks) * 1000 / CLOCKS_PER_SEC};
}

// The mean of those so many in a row that took longest.
Cost Busiest(const std::vector<Cost>& costs, std::size_t count) {
  // Slides a window of `count` costs over the row: 1, 2, 9, 8, 3 with a count of 2 has the means
  // 1.5, 5.5, 8.5 and 5.5, and gives 8.5. If there are fewer costs than `count`, no window fits
  // and the result is zero.
  Cost worst;
  for (std::size_t first = 0; first + count <= costs.size(); ++first) {
    Cost mean;
    for (const Cost& cost : std::span(costs).subspan(first, count)) {
      mean.wall += cost.wall / static_cast<double>(count);
      mean.processor += cost.processor / static_cast<double>(count);
    }
    if (mean.wall > worst.wall) worst = mean;
  }
  return worst;
}

void DrawnFrame() {
  World::Frame();
  Window::Draw();
}

void OpenWindow() {
  if (!Window::Open({.title = "Bench", .offscreen = true})) throw std::runtime_error("nothing can be drawn");
}

// ---- The engine

Cost SteadyFrame() {
  // These frames aren't counted, so that what happens only at the beginning stays out of the mean.
  for (int i = 0; i < 30; ++i) DrawnFrame();
  std::vector<Cost> costs(5 * kSecond);
  for (Cost& cost : costs) cost = CostOf(&DrawnFrame);
  // With a window as long as the row there is just one, so this is the plain mean of the 300
  // frames.
  return Busiest(costs, costs.size());
}

// Half transparent, 64 pixels wide, and each on a way of its own.
void AddPictures(int count) {
  Bounds visible = Camera::Level().Visible();
  // As wide as 64 pixels are on a screen 960 pixels high, whatever the camera shows.
  float width = visible.Size().y * 64 / 960;
  // The fraction of a multiple scatters the pictures without chance, so each run measures the same
  // scene: for number 3 and step 0.7548, 2.2644 leaves 0.2644 of the way across.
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

void MeasureMovingPictures() {
  for (int count : {300, 3000}) {
    AddPictures(count);
    // Measured before the window opens, so the first number is without drawing and the second with
    // it. The same pictures serve for both.
    Cost still = SteadyFrame();
    OpenWindow();
    fmt::print("{:26} {}, drawn {}\n", fmt::format("a frame of {} pictures", count), still.Text(3),
               SteadyFrame().Text(2));
    Window::Close();
    World::Clear();
  }
}

void MeasureEngine() {
  {
    // Made inside the timed work but kept outside it, so that ending the game isn't measured. The
    // block ends it before the window closes.
    std::optional<GameRun> run;
    Cost start = CostOf([&] {
      OpenWindow();
      run.emplace("");
      DrawnFrame();
    });
    fmt::print("{:26} {}\n", "the game's first picture", start.Text(0));
  }
  Window::Close();

  std::string file = (std::filesystem::temp_directory_path() / "bench-template.json").string();
  // Written before the clock starts; only making the objects from the file is timed.
  Files::Write(file, R"json({"Level": {"children": {"Prop#": {"repeat": 300, "scatter": [10, 18],
    "picture": "teapot", "width": 1, "collider": "box", "children": {}}}}})json");
  fmt::print("{:26} {}\n", "a template of 300 objects", CostOf([&] { Content::Make(file); }).Text(1));
  std::filesystem::remove(file);
  World::Clear();
}

// ---- Levels

// The finger in one frame.
struct Touch {
  Vec2 position;
  bool isHeld;
  Vec3 acceleration;
};

// Finding its way costs a play more than the game's frame, so it is measured from a recording.
std::vector<Touch> Record(const std::string& level) {
  std::vector<Touch> touches;
  LevelPlay play(level);
  auto note = [&] {
    touches.push_back({Pointer::Position(), Pointer::IsHeld(), Pointer::Acceleration()});
    return true;
  };
  play.Run(note);
  // Run's last state is noted first, then one more after each frame, until the win is shown or the
  // finger is in trouble. The replay thus has a touch for the frames of the ending too.
  for (note(); !play.game.IsWinShown() && play.finger.Trouble().empty(); note()) play.game.Frame();
  return touches;
}

// As the window's loop goes, which also loads ahead.
Cost BusiestSecond(const std::string& level, const std::vector<Touch>& touches) {
  LevelPlay play(level);
  std::vector<Cost> costs;
  for (const Touch& touch : touches) {
    // The touch goes in before the frame and the acceleration after it. Both are outside the timed
    // part, as is the loading ahead.
    Pointer::Feed(touch.position, touch.isHeld);
    costs.push_back(CostOf([] {
      World::Frame();
      Window::Draw();
    }));
    Window::LoadAhead();
    Pointer::FeedAcceleration(touch.acceleration);
  }
  // A replay that doesn't win has strayed from the recorded play, and its costs would tell of
  // something else.
  if (!play.game.AwaitWin()) throw std::runtime_error(level + ": its recording doesn't win");
  return Busiest(costs, kSecond);
}

// From the home screen to the level's first picture.
Cost FirstPicture(const std::string& level) {
  GameRun run("");
  // The home screen has its time and is drawn once before the clock starts, so its own cost stays
  // out.
  run.Pass(7);
  DrawnFrame();
  int id = DataManager::Instance().GetConfig<LevelConfigSO>()->IdOf(level);
  return CostOf([&] {
    UIManager::Instance().Hide<HomeScreenUI>();
    LevelManager::Instance().PlayLevel(id);
    DrawnFrame();
  });
}

void MeasureLevels(const std::vector<std::string>& levels) {
  struct Column {
    const char* title;
    int digits;
    // Starts at zero, so the first level that costs anything takes the place.
    Cost worst;
    std::string worstLevel;
  };
  Column columns[] = {{"first picture", 0}, {"busiest frames", 3}, {"the same, drawn", 2}};
  fmt::print("\n{:26}", "");
  for (const Column& column : columns) fmt::print(" {:>15}", column.title);
  for (const std::string& level : levels) {
    OpenWindow();
    Cost first = FirstPicture(level);
    std::vector<Touch> touches = Record(level);
    Cost drawn = BusiestSecond(level, touches);
    Window::Close();
    // In the order of `columns`. The middle one is replayed here, after the window has closed, and
    // so holds no drawing.
    const Cost costs[] = {first, BusiestSecond(level, touches), drawn};
    fmt::print("\n{:26}", FolderOf(level).filename().string());
    for (std::size_t i = 0; i < std::size(columns); ++i) {
      Column& column = columns[i];
      fmt::print(" {}", costs[i].Text(column.digits));
      if (costs[i].wall > column.worst.wall) column = {column.title, column.digits, costs[i], level};
    }
    // Each level takes a while; its line is to be seen before the next one is begun.
    std::fflush(stdout);
  }
  fmt::print("\n\n");
  for (const Column& column : columns)
    fmt::print("{:26} {} at the worst: {}\n", column.title, column.worst.Text(column.digits),
               column.worstLevel);
}

// ---- At rest

// Of a core, in percent, while nobody plays. `drawing` is the share of the threads that stand in for a
// graphics chip.
struct Rest {
  double all = 0;
  double drawing = 0;
};

double ProcessorSeconds(clockid_t clock) {
  timespec time{};
  clock_gettime(clock, &time);
  return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) * 1e-9;
}

Rest MeasureRest(const std::string& level) {
  constexpr int kComing = 20;  // seconds until all is loaded and the hand shows the way
  constexpr int kMeasured = 20;
  OpenWindow();
  Rest rest;
  {
    GameRun run(level);
    // Runs the frames of so many seconds of game time, 1200 for 20 seconds.
    auto pass = [](int seconds) {
      for (std::size_t i = 0; i < seconds * kSecond; ++i) Window::Frame(Clock::kFrame);
    };
    pass(kComing);
    double all = ProcessorSeconds(CLOCK_PROCESS_CPUTIME_ID);
    double own = ProcessorSeconds(CLOCK_THREAD_CPUTIME_ID);
    pass(kMeasured);
    // Divided by game time and not by the clock, so the share holds however fast the frames run.
    // If the process used 5 seconds of processor time in these 20, that is 25 percent.
    rest.all = (ProcessorSeconds(CLOCK_PROCESS_CPUTIME_ID) - all) * 100 / kMeasured;
    // What is left after this thread's own time is the work of the other threads: 25 percent in
    // all and 5 of its own leave 20.
    rest.drawing = rest.all - (ProcessorSeconds(CLOCK_THREAD_CPUTIME_ID) - own) * 100 / kMeasured;
  }
  Window::Close();
  return rest;
}

void TellRest(const std::vector<std::string>& levels) {
  fmt::print("Left alone, in percent of a core (of it, what a graphics chip would do)\n");
  auto tell = [](const std::string& name, const Rest& rest) {
    fmt::print("{:26} {:5.1f} ({:4.1f})\n", name, rest.all, rest.drawing);
    std::fflush(stdout);
  };
  tell("home", MeasureRest(""));
  for (const std::string& level : levels) tell(FolderOf(level).filename().string(), MeasureRest(level));
}

// What frames, templates and levels cost. Worth something only in an optimised build:
// cmake --build build/play --target workbench
int RunBench(const Command::Words& words) {
  if (!words.empty() && words[0] == "rest") {
    std::vector<std::string> levels = ChosenLevels({words.begin() + 1, words.end()});
    // Demonstrations are left out here even if they are named.
    std::erase_if(levels, &IsDemonstration);
    TellRest(levels);
    return 0;
  }
  fmt::print("Milliseconds by the clock, and (of the processor)\n");
  if (words == Command::Words{"sprites"}) {
    MeasureMovingPictures();
    return 0;
  }
  if (words.empty()) {
    MeasureEngine();
    MeasureMovingPictures();
  }
  std::vector<std::string> levels = ChosenLevels(words);
  // A demonstration that is named is measured; only the choice of all levels goes without them.
  if (words.empty()) std::erase_if(levels, &IsDemonstration);
  MeasureLevels(levels);
  fmt::print("{:26} {:6.0f} MB at the most\n", "memory", Memory::Peak());
  return 0;
}

const Command bench("bench",
                    "measures what frames and levels cost: bench [sprites | LEVEL... | rest [LEVEL...]]",
                    &RunBench);

}  // namespace
