/*
 * Draws backgrounds side by side and saves them as pictures in build/catalogue. The words of the
 * command are sorted into coats and names; without names, one sheet shows the whole places and one
 * more each kind of layer. For a sheet the world is emptied, a grid is fitted to the visible
 * screen, and each name gets a card there with its masked background and its name below. The
 * window must be open by then, as the grid is measured from the camera's view.
 */
#include <cstdio>
#include <filesystem>

#include "engine/base/Files.h"
#include "engine/draw/Background.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Paint.h"
#include "engine/draw/Shapes.h"
#include "engine/draw/Window.h"
#include "engine/scene/World.h"
#include "tools/Command.h"

namespace {

// The size of one card before scaling, 9 to 16 in shape.
constexpr Vec2 kScreen{11.25f, 20};

// What a layer is shown on, where it doesn't fill the screen by itself.
std::string Completed(const std::string& name) {
  // A space means that several layers are named already, so nothing is added.
  if (name.find(' ') != name.npos) return name;
  if (name.starts_with("wall/")) return name + " counter/plain";
  if (name.starts_with("counter/")) return "wall/plain " + name;
  if (name.starts_with("decor/")) return "wall/plain " + name + " counter/plain";
  if (name.starts_with("mat/") || name.starts_with("strewn/")) return "above/plain " + name;
  return name;
}

std::vector<std::string> WholePlaces() {
  std::vector<std::string> names;
  for (const auto& entry : std::filesystem::directory_iterator(Files::Asset("game/backgrounds"))) {
    std::string name = entry.path().stem();
    if (entry.path().extension() == ".json" && !name.ends_with("-layers")) names.push_back(name);
  }
  // A directory is listed in no particular order; sorting keeps the sheet the same from run to
  // run.
  std::ranges::sort(names);
  return names;
}

void Exhibit(const std::string& name, const std::string& coats, Vec2 middle, float scale) {
  SceneObject& card = World::NewObject(name);
  card.SetPosition(middle);
  card.SetScale(scale);
  card.Add<DrawGroup>();
  card.Add<Paint>().SetCoats(coats);

  SceneObject& frame = World::NewObject("Frame", &card);
  frame.Add<Mask>();
  auto& shape = frame.Add<Picture>();
  shape.SetImage(Image::Panel({.below = {}, .radius = 0.6f}));
  shape.SetSize(kScreen);

  auto& place = World::NewObject("Place", &card).Add<Background>();
  place.SetPlace(Completed(name));
  place.SetCameraSize(kScreen.y / 2);
  place.SetMasking(EMasking::Inside);

  SceneObject& sign = World::NewObject("Name", &card);
  sign.SetLocalPosition(Vec2(0, -11));
  auto& label = sign.Add<Label>();
  label.SetText(name);
  // Names of up to 17 letters keep the size 1.1; longer ones shrink to fit the card, so 38 letters
  // get 19 / 38 = 0.5.
  label.SetTextSize(std::min(1.1f, 19 / static_cast<float>(name.size())));
}

void SaveSheet(const std::string& sheet, const std::vector<std::string>& names, const std::string& coats) {
  World::Clear();
  const Vec2 cell = kScreen + Vec2(0.6f, 2.4f);
  // Ten names give the root of 14, rounded up to 4 columns, and then (10 + 3) / 4 = 3 rows.
  const int columns = static_cast<int>(std::ceil(std::sqrt(static_cast<float>(names.size()) * 1.4f)));
  const int rows = (static_cast<int>(names.size()) + columns - 1) / columns;
  Bounds screen = Camera::Level().Visible();
  // A single name gets 2 columns by the formula above; counting only one here lets it use the full
  // width.
  float scale = std::min(screen.Size().x / cell.x / static_cast<float>(std::min<int>(columns, names.size())),
                         screen.Size().y / cell.y / static_cast<float>(rows));
  for (int i = 0; i < std::ssize(names); ++i) {
    // The card sits a little above the middle of its cell: 22.4 * 0.46 puts its centre 10.3 below
    // the cell's top, and the name, 11 further down, still has 1.1 left beneath it.
    Vec2 step(cell.x * (static_cast<float>(i % columns) + 0.5f),
              -cell.y * (static_cast<float>(i / columns) + 0.46f));
    Exhibit(names[i], coats, Vec2(screen.min.x, screen.max.y) + step * scale, scale);
  }
  World::Frame();
  std::string file = fmt::format("build/catalogue/backgrounds-{}.png", sheet);
  if (Window::SavePicture(file)) std::puts(file.c_str());
}

int RunBackgrounds(const Command::Words& words) {
  std::string coats;
  std::vector<std::string> chosen;
  for (const std::string& word : words) {
    // Coats are looked for first, as they would otherwise be taken for backgrounds that don't
    // exist. All words are checked before the window opens.
    if (Paint::AreCoats(word)) {
      coats += word + "&";
    } else if (auto missing = Background::MissingIn(word)) {
      throw std::runtime_error("there is no background \"" + *missing + "\"");
    } else {
      chosen.push_back(word);
    }
  }
  if (!Window::Open({.title = "Backgrounds", .size = {1500, 2000}, .offscreen = true})) return 1;
  std::filesystem::create_directories("build/catalogue");
  if (chosen.empty()) {
    SaveSheet("whole", WholePlaces(), coats);
    for (const char* kind : {"place", "wall", "counter", "decor", "above", "mat", "strewn"})
      SaveSheet(kind, Background::NamesOf(kind), coats);
  } else {
    SaveSheet("chosen", chosen, coats);
  }
  World::Clear();
  Window::Close();
  return 0;
}

const Command backgrounds(
    "backgrounds", "['wall/dots counter/marble' …] [wall=#cfe8dc …]  sheets of the places and their layers",
    &RunBackgrounds);

}  // namespace
