#include "tools/Sheet.h"

#include <SDL_image.h>

#include <cstdio>

#include "engine/draw/Window.h"

namespace fs = std::filesystem;

Sheet::Sheet(const std::string& name) : _folder(fs::path("build/snapshots") / name) {
  fs::remove_all(_folder);
  fs::create_directories(_folder);
}

fs::path Sheet::Take(const std::string& name) {
  _pictures.push_back(_folder / fmt::format("{:02}-{}.png", _pictures.size() + 1, name));
  Window::SavePicture(_pictures.back());
  return _pictures.back();
}

// Six in a row, at half their size.
void Sheet::Save() const {
  using Surface = std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>;
  constexpr int kInRow = 6;
  constexpr int kGap = 8;
  Surface sheet(nullptr, &SDL_FreeSurface);
  for (std::size_t i = 0; i < _pictures.size(); ++i) {
    Surface picture(IMG_Load(_pictures[i].c_str()), &SDL_FreeSurface);
    if (!picture) continue;
    int width = picture->w / 2;
    int height = picture->h / 2;
    if (!sheet) {
      int count = static_cast<int>(_pictures.size());
      int rows = (count + kInRow - 1) / kInRow;
      sheet.reset(SDL_CreateRGBSurfaceWithFormat(0, std::min(count, kInRow) * (width + kGap),
                                                 rows * (height + kGap), 32, SDL_PIXELFORMAT_RGBA32));
    }
    int column = static_cast<int>(i) % kInRow;
    int row = static_cast<int>(i) / kInRow;
    SDL_Rect place{column * (width + kGap), row * (height + kGap), width, height};
    SDL_SetSurfaceBlendMode(picture.get(), SDL_BLENDMODE_NONE);
    SDL_BlitScaled(picture.get(), nullptr, sheet.get(), &place);
  }
  fs::path file = _folder / "sheet.png";
  if (sheet) IMG_SavePNG(sheet.get(), file.c_str());
  std::printf("%s\n", file.c_str());
}

Vec2 WindowOf(const std::string& shape) {
  float width = 0;
  float height = 0;
  if (std::sscanf(shape.c_str(), "%f:%f", &width, &height) != 2)
    throw std::runtime_error("a shape is like 9:16");
  return {540, std::round(540 * height / width)};
}
