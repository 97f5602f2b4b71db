/*
 * Starts, steps and closes the whole game inside this process, answers questions about its state
 * from the scene, and finds the levels that the tools work on. A run first makes its data folder
 * and points Files at it, then sets the log listener and the first level, and starts the world
 * last. The folder, the listener and the first level are set for the whole process and not for one
 * object, so two runs at once would get into each other's way.
 */
#include "tools/GameRun.h"

#include <unistd.h>

#include <cstdio>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/Settings.h"
#include "engine/base/Trace.h"
#include "engine/scene/World.h"
#include "game/publisher/Publisher.h"
#include "game/services/local/Unattended.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/progress/LevelConfig.h"
#include "game/shell/screens/WinPopupUI.h"
#include "game/shell/start/MainManager.h"
#include "tools/Apart.h"

namespace {

// Relative to game/levels, so that FolderOf serves both kinds of level:
// "game/levels/../kits/demos/x" is game/kits/demos/x.
constexpr std::string_view kDemos = "../kits/demos/";

}  // namespace

GameRun::GameRun(const std::string& level) {
  // mkdtemp writes the real name over the six X in place, so the string must be writable and end
  // with them.
  std::string folder = (std::filesystem::temp_directory_path() / "game-run-XXXXXX").string();
  if (!mkdtemp(folder.data())) throw std::runtime_error("no place for the game's data");
  _data = folder;
  Files::SetDataFolder(_data);
  // It listens before Start, so errors of the start are gathered too. It holds `this`, and must be
  // taken off before the object ends.
  Log::Listen([this](Log::Level kind, std::string_view text) {
    if (kind == Log::Level::Error && !Trace::IsWriting()) _errors.emplace_back(text);
  });
  PrepareUnattendedRun();
  MainManager::firstLevel = level;
  LevelConfigSO::blankHints = 99;
  Start();
}

GameRun::~GameRun() {
  // The game closes while its folder and the listener are still there. A folder that can't be
  // removed is passed over, since a destructor mustn't throw.
  Close();
  Log::Listen(nullptr);
  std::error_code ignored;
  std::filesystem::remove_all(_data, ignored);
}

void GameRun::Start() {
  Clock::RestartTime();
  Publisher::StartBeforeScenes();
  World::Load("Boot");
  Publisher::StartAfterScene();
}

void GameRun::Close() {
  World::AppQuit();
  Publisher::End();
  World::Clear();
}

void GameRun::Restart() {
  Close();
  // Saved after Close, so that what changes while the app quits is kept as well. The data folder
  // and the gathered errors stay as they are.
  Settings::Save();
  Settings::Reload();
  Start();
}

void GameRun::Frame() { World::Frame(); }

void GameRun::Pass(double seconds) {
  for (double end = Clock::RealTime() + seconds; Clock::RealTime() < end;) Frame();
}

bool GameRun::AwaitWin() {
  // A win that already shows costs no frame. The loop can also end by time, so the popup is asked
  // for once more.
  for (double end = Clock::RealTime() + 30; !IsWinShown() && Clock::RealTime() < end;) Frame();
  return IsWinShown();
}

SceneObject* GameRun::Level() const {
  Ref<LevelManager> manager = World::Find<LevelManager>();
  if (!manager || !manager->CurLevelInstance()) return nullptr;
  return &manager->CurLevelInstance()->Object();
}

int GameRun::HeartsLeft() const {
  Ref<HeartHandler> hearts = World::Find<HeartHandler>();
  // A level that shows no hearts counts as having all of them.
  return hearts && hearts->IsShow() ? hearts->HeartAmount() : 5;
}

// Ask this once IsWinShown has said yes: the popup must exist.
int GameRun::Stars() const { return World::Find<WinPopupUI>()->Stars(); }

bool GameRun::IsWinShown() const {
  Ref<WinPopupUI> popup = World::Find<WinPopupUI>();
  return popup && popup->IsShowing();
}

std::filesystem::path FolderOf(const std::string& level) { return Files::Asset("game/levels/" + level); }

bool IsDemonstration(const std::string& level) { return level.starts_with(kDemos); }

std::vector<std::string> AllLevels() {
  std::vector<std::string> levels;
  std::error_code ignored;
  // With the error code, a folder that can't be opened gives an empty list and no exception.
  for (const auto& folder : std::filesystem::directory_iterator(Files::Asset("game/levels"), ignored)) {
    if (std::filesystem::exists(folder.path() / "level.json")) levels.push_back(folder.path().filename());
  }
  for (const auto& demo : std::filesystem::directory_iterator(Files::Asset("game/kits/demos"), ignored)) {
    if (demo.is_directory()) levels.push_back(std::string(kDemos) + demo.path().filename().string());
  }
  // Folders are listed in no certain order. By the leading "..", the demonstrations come before
  // names that begin with a letter or digit.
  std::ranges::sort(levels);
  return levels;
}

std::vector<std::string> ChosenLevels(const std::vector<std::string>& words) {
  if (words.empty()) return AllLevels();
  std::vector<std::string> levels;
  for (const std::string& word : words) {
    // A demonstration may be named without its prefix: "x" becomes "../kits/demos/x" unless
    // game/levels has an "x" of its own. A name that has the prefix already is found at once and
    // stays as it is.
    bool isDemo = !std::filesystem::exists(FolderOf(word)) &&
                  std::filesystem::exists(FolderOf(std::string(kDemos) + word));
    levels.push_back((isDemo ? std::string(kDemos) : "") + word);
    if (!std::filesystem::exists(FolderOf(levels.back())))
      throw std::runtime_error("there is no level " + word);
  }
  return levels;
}

int RunForEach(const std::vector<std::string>& levels, std::string (*job)(const std::string& level)) {
  int failed = 0;
  RunApart(
      levels.size(), [&](std::size_t i) { return job(levels[i]); },
      [&](std::size_t i, const JobResult& result) {
        // Jobs may end in another order than they began, so each line names its level by the index
        // that comes with the result.
        std::printf("%s %s%s%s\n", result.isGood ? "ok    " : "FAILED", levels[i].c_str(),
                    result.isGood ? "" : ": ", result.told.c_str());
        // Shows each result at once, even when the output goes into a pipe.
        std::fflush(stdout);
        failed += !result.isGood;
      });
  std::printf("%d passed, %d failed\n", static_cast<int>(levels.size()) - failed, failed);
  // One or many failures give the same exit code, 1.
  return failed > 0;
}
