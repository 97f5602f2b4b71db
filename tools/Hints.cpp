#include "engine/base/Files.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Window.h"
#include "engine/scene/ContentLookup.h"
#include "engine/scene/World.h"
#include "game/framework/UIManager.h"
#include "game/kits/forms/Seen.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/progress/LevelConfig.h"
#include "game/shell/screens/GameplayPopupUI.h"
#include "tools/Command.h"
#include "tools/PatientPlay.h"
#include "tools/Sources.h"

namespace {

namespace fs = std::filesystem;

// A dotted way from the thing to its goal, and a hand on the thing. A shake has neither: it shows the
// phone, and what stands in for it on a desktop.
SceneObject& DrawGesture(const Gesture& gesture, const std::vector<Vec3>& places) {
  float unit = Camera::Level().Size() / 10;
  return World::Build("Hint", nullptr, [&](SceneObject& hint) {
    // On the interface, or a level's own buttons would hide it.
    float toInterface = Camera::Ui().Size() / Camera::Level().Size();
    hint.Add<Canvas>().SetOrder(1000);
    hint.SetScale(toInterface);
    hint.SetPosition(Camera::Level().Position().WithZ(0) * -toInterface);
    auto show = [&](Image image, Vec3 place, float width) {
      SceneObject& object = World::NewObject("Part", &hint);
      object.SetLocalPosition(place.WithZ(0));
      Picture& picture = object.Add<Picture>();
      picture.SetImage(image);
      picture.SetWidth(width * unit);
      picture.SetOrder(50000);
    };
    if (gesture.verb == "shake") {
      Vec3 middle = Camera::Level().Position();
      show(Forms::MarkNamed("phone"), middle + Vec2(-2.9f, -7.4f) * unit, 3.6f);
      show(Forms::MarkNamed("shake-desktop"), middle + Vec2(2, -7.4f) * unit, 5.4f);
      return;
    }
    // With a rim, so that it shows on any ground.
    auto showDot = [&](Vec3 place, float width) {
      for (auto [color, size] : {std::pair(0xffffffu, width + 0.16f), std::pair(0xff6f59u, width)})
        show(Image::Panel({.color = Color::Hex(color), .below = {}, .radius = size * unit / 2}), place, size);
    };
    for (std::size_t i = 1; i < places.size(); ++i) {
      float way = FlatDistance(places[i - 1], places[i]);
      int dots = std::max(1, static_cast<int>(way / (0.7f * unit)));
      for (int dot = 1; dot <= dots; ++dot) {
        showDot(Lerp(places[i - 1], places[i], static_cast<float>(dot) / static_cast<float>(dots)),
                dot == dots ? 0.5f : 0.22f);
      }
    }
    constexpr Vec2 kPalm{0.135f, -0.56f};  // from the fingertip, for a width of one
    show(Forms::MarkNamed("hand"), places.front() + kPalm * 1.9f * unit, 1.9f);
  });
}

// A level's own helping hands would be in the way of the drawn one.
void ShowHands(bool areShown) {
  for (const Ref<Visual>& visual : LevelManager::Instance().CurLevelInstance()->Object().FindAll<Visual>()) {
    const auto* picture = dynamic_cast<const Picture*>(visual.OrNull());
    std::string name = picture ? picture->Image().Name() : "";
    if (IsOfClass(*visual, "Guide") || name == "backhand-index-pointing-up") visual->SetEnabled(areShown);
  }
}

// Some plays also try what happens when the player gives up half-way.
bool LeadsBack(const std::vector<Vec3>& way) {
  return way.size() > 2 && FlatDistance(way.front(), way.back()) < 0.15f * Camera::Level().Size();
}

fs::path HintFolderOf(const std::string& level) { return Files::Asset(LevelConfig::HintFolderOf(level)); }

// ---- What the pictures were taken from

std::size_t PrintOf(const std::vector<Source>& sources, std::size_t print = 0) {
  for (const Source& source : sources)
    print = print * 31 + std::hash<std::string>()(source.file + source.text);
  return print;
}

// Whatever all levels stand on. The guides show in no picture, and the table only says which levels there
// are.
std::size_t SharedPrint() {
  static const std::size_t print = [] {
    std::vector<Source> sources = SourcesIn({"engine", "game", "tools"}, "game/levels");
    std::erase_if(sources, [](const Source& source) { return source.file.ends_with(".md"); });
    return PrintOf(sources);
  }();
  return print;
}

// Its own folder, and that of any level which its template is like.
std::string StampOf(const std::string& level) {
  std::vector<Source> own = SourcesIn({"game/levels/" + level});
  std::size_t print = PrintOf(own, SharedPrint());
  for (const std::string& other : AllLevels()) {
    auto names = [&](const Source& source) { return source.text.find(other + "/") != std::string::npos; };
    if (std::ranges::any_of(own, names)) print = PrintOf(SourcesIn({"game/levels/" + other}), print);
  }
  return std::to_string(print);
}

bool IsUpToDate(const std::string& level) {
  return Files::Read(HintFolderOf(level) / "stamp") == StampOf(level);
}

// ---- Taking them

// One picture for each hint that the level counts, with the next gesture drawn on it.
std::string TakeHints(const std::string& level) {
  fs::path folder = HintFolderOf(level);
  fs::remove_all(folder);
  fs::create_directories(folder);
  std::string stamp = StampOf(level);
  bool isPatient = PatientPlay::CanWait(level);
  // Each level has a core already.
  setenv("LP_NUM_THREADS", "0", 0);
  if (!Window::Open({.title = level, .size = {405, 720}, .offscreen = true}))
    return "this machine can't draw";
  PatientPlay play(level, isPatient);
  int taken = 0;
  bool areWritten = true;
  auto page = [] { return LevelManager::Instance().CurLevelInstance()->HintIndex(); };
  play.wantsPicture = [&](const Gesture&) { return page() >= taken; };
  play.onPicture = [&](const Gesture& gesture) {
    std::vector<Vec3> way = play.finger.Way();
    if (gesture.verb == "drag" && LeadsBack(way)) return;
    ShowHands(false);
    SceneObject& hint = DrawGesture(gesture, way);
    auto& panel = UIManager::Instance().Get<GameplayPopupUI>()->CanvasGroup();
    panel.SetAlpha(0);
    // Hints that went by without a gesture show the next one too.
    while (taken <= page()) areWritten &= Window::SavePicture(folder / fmt::format("{:02}.png", ++taken));
    panel.SetAlpha(1);
    World::Destroy(hint);
    ShowHands(true);
  };
  play.Play();
  if (!play.Trouble().empty()) return play.Trouble();
  return areWritten && Files::Write(folder / "stamp", stamp) ? "" : "can't write into " + folder.string();
}

int RunHints(const Command::Words& words) {
  std::vector<std::string> levels = ChosenLevels(words);
  std::erase_if(levels,
                [&](const std::string& level) { return IsDemonstration(level) || IsUpToDate(level); });
  if (words.size() == 1) std::puts(HintFolderOf(words[0]).c_str());
  if (levels.empty()) return 0;
  std::puts("Taking the pictures for the hints");
  return RunForEach(levels, &TakeHints);
}

const Command hints("hints", "takes the hint pictures of levels that have changed: hints [LEVEL...]",
                    &RunHints);

}  // namespace
