/*
 * Draws the shared pictures and props on sheets of labelled cards, saved in build/catalogue. The
 * words become Wishes, by which FindWanted searches the asset folders and groups the names into
 * sheets. Each sheet is split into pages: Fetch builds the page's objects, the world runs for a
 * second, and ShownPart measures what can be seen of each. Exhibit then scales each into its cell.
 * Measuring has to come before that, since the scale and position are worked out from the
 * untouched object.
 */
#include <cstdio>
#include <filesystem>
#include <map>
#include <set>

#include "engine/base/Files.h"
#include "engine/draw/Background.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/Effect.h"
#include "engine/draw/Paint.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Shapes.h"
#include "engine/draw/Window.h"
#include "engine/motion/Clip.h"
#include "engine/scene/Content.h"
#include "engine/scene/World.h"
#include "tools/Command.h"

namespace {

namespace fs = std::filesystem;

struct Wishes {
  std::vector<std::string> beginnings;  // of the names that are wanted; none wants all
  std::string coats;
  // Sets the rows too: 4 columns give 4 * 4 / 3 = 5 rows, so 20 cards to a page.
  int columns = 4;
  std::vector<std::string> parts;  // hidden ones that are to be shown
  // Played by those props that have a clip of this name; the others stay as they are.
  std::string clip;
  std::string sheet;  // one name for all sheets, instead of their groups'
};

Wishes WishesOf(Command::Words words) {
  Wishes wishes;
  if (auto columns = Command::TakeNumber(words, "--columns")) wishes.columns = std::min(*columns, 12);
  for (std::size_t i = 0; i < words.size(); ++i) {
    // Options come before the test for "=", so that their values may contain one. An option at the
    // very end, without its value, falls through to the last branch and is refused there.
    if (words[i] == "--show" && i + 1 < words.size()) {
      wishes.parts.push_back(words[++i]);
    } else if (words[i] == "--clip" && i + 1 < words.size()) {
      wishes.clip = words[++i];
    } else if (words[i] == "--as" && i + 1 < words.size()) {
      // Only the last part of a path is kept, so "a/b" becomes "b" and the sheets stay in the
      // catalogue's folder.
      wishes.sheet = fs::path(words[++i]).filename();
    } else if (words[i].find('=') != std::string::npos) {
      if (!Paint::AreCoats(words[i])) throw std::runtime_error("a coat is like body=#58b7a5");
      wishes.coats += words[i] + "&";
    } else {
      if (words[i].starts_with("--")) Command::WantNoMore({words[i]});
      wishes.beginnings.push_back(words[i]);
    }
  }
  return wishes;
}

// "art/kitchen/egg" and "props/kitchen/pot" by the names of their sheets. Both begin with "kitchen" too.
std::map<std::string, std::vector<std::string>> FindWanted(const Wishes& wishes) {
  std::map<std::string, std::vector<std::string>> sheets;
  // Beginnings that nothing has matched so far. Any left at the end is reported as an error, so a
  // misspelt word doesn't just yield fewer cards.
  std::set<std::string> unknown(wishes.beginnings.begin(), wishes.beginnings.end());
  fs::path top = Files::Asset("game");
  for (auto [room, extension] : {std::pair("props", ".json"), std::pair("art", ".svg")}) {
    for (const auto& entry : fs::recursive_directory_iterator(top / room)) {
      if (entry.path().extension() != extension) continue;
      fs::path path = entry.path().lexically_relative(top).replace_extension();
      std::string name = path;
      // Skipped before the matching, so a word that fits nothing but these counts as unknown.
      if (name.starts_with("props/services")) continue;  // they would start, and show nothing of a level
      // Tries the whole name and the name after its first slash: "kitchen/e" fits
      // "art/kitchen/egg" as well as "art/kitchen/e" does.
      auto begins = [&](const std::string& word) {
        return name.starts_with(word) || name.substr(name.find('/') + 1).starts_with(word);
      };
      // Must come before the names are filtered, and looks at all words, since one name may fit
      // several of them.
      std::erase_if(unknown, begins);
      if (!wishes.beginnings.empty() && std::ranges::none_of(wishes.beginnings, begins)) continue;
      std::string group = path.parent_path();
      // The group becomes part of a file name, where a slash would mean a folder: "props/kitchen"
      // gives "props-kitchen-1.png".
      std::ranges::replace(group, '/', '-');
      sheets[wishes.sheet.empty() ? group : wishes.sheet].push_back(name);
    }
  }
  if (!unknown.empty())
    throw std::runtime_error("no picture of game/art and no prop of game/props begins with " +
                             *unknown.begin());
  for (auto& [sheet, names] : sheets) std::ranges::sort(names);
  return sheets;
}

void Pass(float seconds) {
  for (float passed = 0; passed < seconds; passed += Clock::kFrame) World::Frame();
}

// What is to be seen of it; nothing for a prop of the interface or one without pictures.
std::optional<Bounds> ShownPart(const SceneObject& object) {
  // Grows a box around all visible pictures. One canvas anywhere in the object is enough to give
  // nothing, whatever pictures there are beside it.
  std::optional<Bounds> all;
  if (object.Find<Canvas>()) return all;
  for (Ref<Picture> picture : object.FindAll<Picture>()) {
    if (!picture->Object().IsShown() || !picture->Image()) continue;
    Bounds one = picture->WorldBounds();
    // An empty picture shows nothing, but its position would still stretch the box.
    if (one.Size().x <= 0 || one.Size().y <= 0) continue;
    if (!all) all = one;
    all->min = {std::min(all->min.x, one.min.x), std::min(all->min.y, one.min.y)};
    all->max = {std::max(all->max.x, one.max.x), std::max(all->max.y, one.max.y)};
  }
  return all;
}

// A holder with the picture or prop in it, as a level would get it.
SceneObject& Fetch(const std::string& name, const Wishes& wishes) {
  SceneObject& holder = World::NewObject(name);
  holder.Add<DrawGroup>();
  holder.Add<Paint>().SetCoats(wishes.coats);
  if (name.starts_with("art/")) {
    World::NewObject("Picture", &holder)
        .Add<Picture>()
        .SetImage(Paint::On(holder, Image::Near("game", name.substr(4))));
    return holder;
  }
  try {
    Content::Make(fmt::format("game/{}.json", name), &holder).SetActive(true);
  } catch (const Content::Mistake&) {
    // The holder is returned all the same. If nothing can be seen in it, SaveSheets drops it and
    // leaves no gap.
    std::printf("%s can't stand alone\n", name.c_str());
  }
  for (const std::string& part : wishes.parts) {
    if (Ref<SceneObject> found = holder.FindObject(part)) found->SetActive(true);
  }
  for (Ref<ClipPlayer> player : holder.FindAll<ClipPlayer>()) {
    if (player->Has(wishes.clip)) player->Play(wishes.clip);
  }
  return holder;
}

// A stage brings its background and effects along, which would fill the whole sheet.
void KeepBackgroundsOn(const Picture& paper, SceneObject& holder) {
  // Gives each background a mask of the card's shape and place. Call it only once the holder has
  // its final scale and position, for the mask hangs on the holder and would move with it.
  for (Ref<Background> background : holder.FindAll<Background>()) {
    background->SetMasking(EMasking::Inside);
    SceneObject& window = World::NewObject("Window", &holder);
    window.SetPosition(paper.Object().Position());
    window.Add<Picture>().SetImage(paper.Image());
    // The holder's scale applies to its children too, so it is divided out: on a holder scaled by
    // 0.5, a card 4 wide needs a mask 8 wide.
    window.Get<Picture>()->SetSize(paper.WorldBounds().Size() * (1 / holder.Scale().x));
    window.Add<Mask>();
    for (Ref<Effect> effect : holder.FindAll<Effect>()) effect->SetMasking(EMasking::Inside);
  }
}

void Exhibit(SceneObject& holder, Bounds shown, Bounds cell) {
  Vec2 room = cell.Size();
  SceneObject& card = World::NewObject("Card");
  card.SetPosition(cell.Center());
  auto& paper = card.Add<Picture>();
  paper.SetImage(Image::Panel({.color = Color::Hex(0xf3dfc6), .below = {}, .radius = room.x * 0.05f}));
  paper.SetSize(room * 0.98f);
  paper.SetOrder(-1);

  // The tighter side decides. An object of 2 x 1 in a cell of 5 x 5 could grow by 4.5 / 2 = 2.25
  // or by 4 / 1 = 4, and gets 2.25.
  float scale = std::min(room.x * 0.9f / shown.Size().x, room.y * 0.8f / shown.Size().y);
  holder.SetScale(scale);
  // Subtracting the scaled centre counts on `shown` having been measured with the holder at the
  // origin and unscaled. The shift upwards leaves the lowest 16 percent of the cell for the name.
  holder.SetPosition(cell.Center() + Vec2(0, room.y * 0.06f) - shown.Center() * scale);
  KeepBackgroundsOn(paper, holder);

  const std::string& name = holder.Name();
  SceneObject& sign = World::NewObject("Name", &card);
  sign.SetLocalPosition(Vec2(0, room.y * -0.42f));
  auto& label = sign.Add<Label>();
  // The size given for a prop is that in the world, before it was scaled to the card.
  label.SetText(name.starts_with("art/")
                    ? name.substr(4)
                    : fmt::format("{}  {:.1f} x {:.1f}", name, shown.Size().x, shown.Size().y));
  // Set after the text, whose length it needs: up to 22 characters keep 0.075 of the cell's width,
  // and 34 get 0.05.
  label.SetTextSize(room.x * std::min(0.075f, 1.7f / static_cast<float>(label.Text().size())));
  label.SetOrder(1);
}

void SaveSheets(const std::string& sheet, const std::vector<std::string>& names, const Wishes& wishes) {
  const int rows = wishes.columns * 4 / 3;
  auto next = names.begin();
  for (int page = 1; next != names.end(); ++page) {
    World::Clear();
    std::vector<SceneObject*> holders;
    for (; next != names.end() && std::ssize(holders) < wishes.columns * rows; ++next)
      holders.push_back(&Fetch(*next, wishes));
    // Lets the clips that Fetch started run for a second, so that the objects are measured and
    // drawn in that pose.
    Pass(1);
    Bounds screen = Camera::Level().Visible();
    Vec2 room(screen.Size().x / static_cast<float>(wishes.columns),
              screen.Size().y / static_cast<float>(rows));
    // Counts only what is shown, so dropped objects leave no empty cells. A page on which nothing
    // is shown isn't saved, but still uses up its number.
    int count = 0;
    for (SceneObject* holder : holders) {
      std::optional<Bounds> shown = ShownPart(*holder);
      if (!shown) {
        World::Destroy(*holder);
        continue;
      }
      // The seventh card, with a count of 6 and 4 columns, comes to row 1 and column 2. Rows go
      // downwards while y grows upwards, hence the row + 1 for the lower corner.
      auto [row, column] = std::div(count++, wishes.columns);
      Vec2 corner(screen.min.x + room.x * static_cast<float>(column),
                  screen.max.y - room.y * static_cast<float>(row + 1));
      Exhibit(*holder, *shown, {corner, corner + room});
    }
    std::string file = fmt::format("build/catalogue/{}-{}.png", sheet, page);
    if (count > 0 && Window::SavePicture(file)) std::puts(file.c_str());
  }
}

int RunCatalogue(const Command::Words& words) {
  Wishes wishes = WishesOf(words);
  // Before the window opens, so that a wrong word ends the command at once.
  auto sheets = FindWanted(wishes);
  if (!Window::Open({.title = "Catalogue", .size = {1200, 1600}, .offscreen = true})) return 1;
  fs::create_directories("build/catalogue");
  for (const auto& [sheet, names] : sheets) SaveSheets(sheet, names, wishes);
  World::Clear();
  Window::Close();
  return 0;
}

const Command catalogue("catalogue",
                        "[kitchen | props/kitchen/pot | art/tools …] [body=#58b7a5 …] [--columns N] [--show "
                        "PART]… [--clip CLIP] [--as NAME]"
                        "  sheets of the shared pictures and props with their names",
                        &RunCatalogue);

}  // namespace
