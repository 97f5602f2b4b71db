#include "engine/draw/Camera.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Window.h"
#include "engine/scene/World.h"
#include "game/framework/UIManager.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/progress/LevelConfig.h"
#include "game/shell/screens/GameplayPopupUI.h"
#include "tools/Command.h"
#include "tools/LevelPlay.h"

namespace {

namespace fs = std::filesystem;

constexpr const char* kHand = "backhand-index-pointing-up";

// A dotted way from the thing to its goal, and a hand on the thing.
SceneObject& DrawGesture(const std::vector<Vec3>& places) {
  float unit = Camera::Level().Size() / 10;
  return World::Build("Hint", nullptr, [&](SceneObject& hint) {
    auto show = [&](const char* image, Vec3 place, float width, float alpha) {
      SceneObject& object = World::NewObject(image, &hint);
      object.SetPosition(place.WithZ(0));
      Picture& picture = object.Add<Picture>();
      picture.SetImage(image);
      picture.SetWidth(width * unit);
      picture.SetOrder(5000);
      picture.SetAlpha(alpha);
    };
    for (std::size_t i = 1; i < places.size(); ++i) {
      float way = FlatDistance(places[i - 1], places[i]);
      int dots = std::max(1, static_cast<int>(way / (0.7f * unit)));
      for (int dot = 1; dot <= dots; ++dot) {
        show("white-circle",
             Lerp(places[i - 1], places[i], static_cast<float>(dot) / static_cast<float>(dots)),
             dot == dots ? 0.55f : 0.3f, 0.9f);
      }
    }
    show(kHand, places.front() - Vec3(0, 0.9f * unit), 1.7f, 1);
  });
}

// A level's own helping hands, and the rings below them, would be in the way of the drawn one.
void ShowHands(bool areShown) {
  for (const Ref<Picture>& picture :
       LevelManager::Instance().CurLevelInstance()->Object().FindAll<Picture>()) {
    std::string name = picture->Image().Name();
    if (name == kHand || name == "game/art/ring.svg") picture->SetEnabled(areShown);
  }
}

// Some plays also try what happens when the player gives up half-way.
bool LeadsBack(const std::vector<Vec3>& way) {
  return way.size() > 2 && FlatDistance(way.front(), way.back()) < 0.15f * Camera::Level().Size();
}

// What a step brings along has settled, and what is said can be read, when its picture is taken.
std::vector<Gesture> Unhurried(const std::vector<Gesture>& gestures) {
  std::vector<Gesture> calm;
  for (const Gesture& gesture : gestures) {
    if (!gesture.step.empty()) {
      calm.push_back({.line = gesture.line, .step = gesture.step, .verb = "wait", .seconds = 1.5});
    }
    calm.push_back(gesture);
  }
  return calm;
}

// Plays a level and takes one picture for each hint that it counts, with the next gesture drawn on it, into
// the level's hints/.
int RunHints(const Command::Words& words) {
  if (words.empty()) throw std::runtime_error("hints LEVEL");
  std::string level = ChosenLevels({words[0]}).front();
  if (!Window::Open({.title = level, .size = {405, 720}, .offscreen = true})) return 1;
  fs::path folder = FolderOf(level) / "hints";
  int taken = 0;
  {
    LevelPlay play(level);
    Finger& finger = play.finger;
    fs::remove_all(folder);
    fs::create_directories(folder);
    finger.onGesture = [&](const Gesture& gesture) {
      int page = LevelManager::Instance().CurLevelInstance()->HintIndex();
      std::vector<Vec3> way = finger.Way();
      if (page < taken || LeadsBack(way)) return;
      ShowHands(false);
      SceneObject& hint = DrawGesture(way);
      Ref<GameplayPopupUI> panel = UIManager::Instance().Get<GameplayPopupUI>();
      panel->Object().SetActive(false);
      // Hints that went by without a gesture show the next one too.
      while (taken <= page) Window::SavePicture(folder / fmt::format("{:02}-{}.png", ++taken, gesture.verb));
      panel->Object().SetActive(true);
      World::Destroy(hint);
      ShowHands(true);
    };
    LevelManager::Instance().CurLevelConfig()->HintIcons.resize(99);  // a level counts no further than it has
    play.gestures = Unhurried(play.gestures);
    play.Run();
    if (!finger.Trouble().empty()) std::printf("The play stopped: %s\n", finger.Trouble().c_str());
  }
  Window::Close();
  std::printf("%d hints in %s\n", taken, folder.c_str());
  return 0;
}

const Command hints("hints", "takes the hint pictures of a level from its play: hints LEVEL", &RunHints);

}  // namespace
