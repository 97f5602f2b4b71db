#include <SDL_image.h>

#include "engine/base/Files.h"
#include "engine/base/Random.h"
#include "engine/draw/Window.h"
#include "engine/scene/World.h"
#include "tools/Command.h"
#include "tools/GameRun.h"
#include "tools/finger/Finger.h"

namespace {

namespace fs = std::filesystem;

using Surface = std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>;

// All pictures side by side, six in a row, at half their size.
void SaveSheet(const std::vector<fs::path>& pictures, const fs::path& file) {
  constexpr int kInRow = 6;
  constexpr int kGap = 8;
  Surface sheet(nullptr, &SDL_FreeSurface);
  for (std::size_t i = 0; i < pictures.size(); ++i) {
    Surface picture(IMG_Load(pictures[i].c_str()), &SDL_FreeSurface);
    if (!picture) continue;
    int width = picture->w / 2;
    int height = picture->h / 2;
    if (!sheet) {
      int count = static_cast<int>(pictures.size());
      int rows = (count + kInRow - 1) / kInRow;
      sheet.reset(SDL_CreateRGBSurfaceWithFormat(0, std::min(count, kInRow) * (width + kGap), rows * (height + kGap), 32,
                                                 SDL_PIXELFORMAT_RGBA32));
    }
    int column = static_cast<int>(i) % kInRow;
    int row = static_cast<int>(i) / kInRow;
    SDL_Rect place{column * (width + kGap), row * (height + kGap), width, height};
    SDL_SetSurfaceBlendMode(picture.get(), SDL_BLENDMODE_NONE);
    SDL_BlitScaled(picture.get(), nullptr, sheet.get(), &place);
  }
  if (sheet) IMG_SavePNG(sheet.get(), file.c_str());
}

// "9:20" and the like; upright.
Vec2 SizeOf(const std::string& shape) {
  float width = 0;
  float height = 0;
  if (std::sscanf(shape.c_str(), "%f:%f", &width, &height) != 2) throw std::runtime_error("a shape is like 9:16");
  return {540, std::round(540 * height / width)};
}

// Plays a level and takes a picture before each gesture and at the end.
int RunSnapshot(const Command::Words& words) {
  if (words.empty()) throw std::runtime_error("snapshot LEVEL [SHAPE]");
  std::string level = ChosenLevels({words[0]}).front();
  std::string shape = words.size() > 1 ? words[1] : "9:16";
  if (!Window::Open({.title = level, .size = SizeOf(shape), .offscreen = true})) return 1;
  fs::path folder = fs::path("build/snapshots") / FolderOf(level).filename();
  fs::remove_all(folder);
  fs::create_directories(folder);
  std::vector<fs::path> pictures;
  auto take = [&](const std::string& name) {
    pictures.push_back(folder / fmt::format("{:02}-{}.png", pictures.size() + 1, name));
    Window::SavePicture(pictures.back());
  };

  Random::Seed(1);
  {
    GameRun run(level);
    SceneObject& object = World::NewObject("Finger");
    World::KeepAlive(object);
    Finger& finger = object.Add<Finger>();
    finger.onGesture = [&](const Gesture& gesture) { take(gesture.step.empty() ? gesture.verb : gesture.step); };
    while (!run.Level() && Clock::RealTime() < 30) run.Frame();
    finger.Play(ReadScript(Files::Read(FolderOf(level) / "play.txt").value_or("")), [&] { return run.Level(); });
    while (!finger.IsDone()) run.Frame();
    take("end");
    for (double until = Clock::RealTime() + 30; !run.IsWinShown() && Clock::RealTime() < until;) run.Frame();
    for (int frame = 0; frame < 120; ++frame) run.Frame();
    take("won");
    if (!finger.Trouble().empty()) std::printf("The play stopped: %s\n", finger.Trouble().c_str());
    for (const std::string& error : run.Errors()) std::printf("error: %s\n", error.c_str());
  }
  Window::Close();
  fs::path sheet = folder / "sheet.png";
  SaveSheet(pictures, sheet);
  std::printf("%s\n", sheet.c_str());
  return 0;
}

const Command snapshot("snapshot", "takes a picture of each step of a play: snapshot LEVEL [9:16]", &RunSnapshot);

}  // namespace
