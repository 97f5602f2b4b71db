/*
 * Runs the game inside the test, frame by frame and without waiting for real time. SetUp empties
 * the data folder before the first start, while StartApp and CloseApp alone keep the saved data,
 * so a test can restart the app between them. Taps go through the pointer and the cameras as a
 * finger's would, and TearDown fails the test on any error logged meanwhile.
 */
#include "tests/shell/ShellPlay.h"

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/base/Settings.h"
#include "engine/base/Trace.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/Shapes.h"
#include "engine/touch/Pointer.h"
#include "game/framework/UIBase.h"
#include "game/publisher/Publisher.h"
#include "game/services/local/Unattended.h"

void ShellPlay::SetUp() {
  std::filesystem::remove_all(Files::DataFolder());
  // Comes after the folder is emptied, or settings of the test before would live on in memory.
  Settings::Reload();
  Random::Seed(1);
  Log::Listen([this](Log::Level level, std::string_view text) {
    if (level == Log::Level::Error && !Trace::IsWriting()) errors.emplace_back(text);
  });
  PrepareUnattendedRun();
  StartApp();
}

void ShellPlay::TearDown() {
  // Closes while the log is still heard, so errors on the way out count too.
  CloseApp();
  Log::Listen({});
  EXPECT_EQ(errors, std::vector<std::string>());
}

void ShellPlay::StartApp(float loading) {
  // The app may have been closed in a pause, with time standing still.
  Clock::SetTimeScale(1);
  Publisher::StartBeforeScenes();
  World::Load("Boot");
  Publisher::StartAfterScene();
  Wait(loading);
}

void ShellPlay::CloseApp() {
  World::AppQuit();
  Publisher::End();
  World::Clear();
  Pointer::Reset();
  Settings::Save();
  // Read back from disk, so the next start knows only what was really stored.
  Settings::Reload();
}

void ShellPlay::Wait(float seconds) {
  for (float passed = 0; passed < seconds; passed += Clock::kFrame) World::Frame();
}

SceneObject& ShellPlay::Find(const std::string& path) {
  std::vector<SceneObject*> found;
  auto look = [&](auto& self, SceneObject& object) -> void {
    // The slashes make whole names match: "Level1" finds "Row/Level1" but not "Row/MyLevel1".
    if (("/" + object.Path()).ends_with("/" + path)) found.push_back(&object);
    for (SceneObject* child : object.Children()) self(self, *child);
  };
  for (SceneObject* root : World::Roots()) look(look, *root);
  if (found.size() != 1)
    throw std::runtime_error(fmt::format("{} objects are called {}", found.size(), path));
  return *found.front();
}

bool ShellPlay::Shows(const std::string& view) { return Find(view).Get<UIBase>()->IsShowing(); }

void ShellPlay::Tap(const std::string& path, int times) {
  SceneObject& object = Find(path);
  EXPECT_TRUE(object.IsShown()) << path;
  Camera& camera = object.FindAbove<Canvas>() ? Camera::Ui() : Camera::Level();
  // Worked out once, so later taps stay here even if the object moves or goes.
  Vec2 place = camera.ToScreen(object.Position());
  Pointer::Feed(place, false);
  World::Frame();
  for (int tap = 0; tap < times; ++tap) {
    Pointer::Feed(place, true);
    World::Frame();
    World::Frame();
    Pointer::Feed(place, false);
    World::Frame();
    World::Frame();
  }
}

std::string ShellPlay::TextOf(const std::string& path) { return Find(path).Get<Label>()->Text(); }
