#include "tools/GameRun.h"

#include <poll.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstdio>
#include <thread>

#include <nlohmann/json.hpp>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/scene/World.h"
#include "game/publisher/Publisher.h"
#include "game/services/Trace.h"
#include "game/services/local/Unattended.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/screens/WinPopupUI.h"
#include "game/shell/start/MainManager.h"

namespace {

constexpr std::string_view kDemos = "../kits/demos/";

}  // namespace

GameRun::GameRun(const std::string& level) {
  std::string folder = (std::filesystem::temp_directory_path() / "game-run-XXXXXX").string();
  if (!mkdtemp(folder.data())) throw std::runtime_error("no place for the game's data");
  _data = folder;
  Files::SetDataFolder(_data);
  Log::Listen([this](Log::Level kind, std::string_view text) {
    if (kind == Log::Level::Error && !Trace::IsWriting()) _errors.emplace_back(text);
  });
  PrepareUnattendedRun();
  MainManager::firstLevel = level;
  Publisher::StartBeforeScenes();
  World::Load("Boot");
  Publisher::StartAfterScene();
}

GameRun::~GameRun() {
  World::AppQuit();
  Publisher::End();
  World::Clear();
  Log::Listen(nullptr);
  std::error_code ignored;
  std::filesystem::remove_all(_data, ignored);
}

void GameRun::Frame() { World::Frame(); }

SceneObject* GameRun::Level() const {
  Ref<LevelManager> manager = World::Find<LevelManager>();
  if (!manager || !manager->CurLevelInstance()) return nullptr;
  return &manager->CurLevelInstance()->Object();
}

int GameRun::HeartsLeft() const {
  Ref<HeartHandler> hearts = World::Find<HeartHandler>();
  return hearts && hearts->IsShow() ? hearts->HeartAmount() : 5;
}

int GameRun::Stars() const { return World::Find<WinPopupUI>()->Stars(); }

bool GameRun::IsWinShown() const {
  Ref<WinPopupUI> popup = World::Find<WinPopupUI>();
  return popup && popup->IsShowing();
}

std::filesystem::path FolderOf(const std::string& level) { return Files::Asset("game/levels/" + level); }

std::vector<std::string> AllLevels() {
  std::vector<std::string> levels;
  Json table =
      Json::parse(Files::Read(Files::Asset("game/levels/levels.json")).value_or("[]"), nullptr, true, true);
  for (const Json& line : table) {
    if (line.contains("level")) levels.push_back(line["level"]);
  }
  std::error_code ignored;
  for (const auto& demo : std::filesystem::directory_iterator(Files::Asset("game/kits/demos"), ignored)) {
    if (demo.is_directory()) levels.push_back(std::string(kDemos) + demo.path().filename().string());
  }
  std::ranges::sort(levels);
  return levels;
}

std::vector<std::string> ChosenLevels(const std::vector<std::string>& words) {
  if (words.empty()) return AllLevels();
  std::vector<std::string> levels;
  for (const std::string& word : words) {
    bool isDemo = !std::filesystem::exists(FolderOf(word)) &&
                  std::filesystem::exists(FolderOf(std::string(kDemos) + word));
    levels.push_back((isDemo ? std::string(kDemos) : "") + word);
    if (!std::filesystem::exists(FolderOf(levels.back())))
      throw std::runtime_error("there is no level " + word);
  }
  return levels;
}

namespace {

// The end of what was written, which tells of the crash.
std::string TextOf(std::FILE* log) {
  constexpr long kMost = 12000;
  std::fseek(log, 0, SEEK_END);
  long size = std::ftell(log);
  std::string text(static_cast<std::size_t>(std::min(size, kMost)), ' ');
  std::fseek(log, size - static_cast<long>(text.size()), SEEK_SET);
  text.resize(std::fread(text.data(), 1, text.size(), log));
  return text;
}

}  // namespace

int RunForEach(const std::vector<std::string>& levels, std::string (*job)(const std::string& level)) {
  struct Child {
    std::string level;
    pid_t process;
    int pipe;
    std::string told;
    std::FILE* log;  // what it writes, shown only if it dies
  };
  std::vector<Child> running;
  std::size_t next = 0;
  int passed = 0;
  int failed = 0;
  std::size_t atOnce = std::max(1u, std::thread::hardware_concurrency());
  while (next < levels.size() || !running.empty()) {
    while (next < levels.size() && running.size() < atOnce) {
      int ends[2];
      std::FILE* log = std::tmpfile();
      if (!log || pipe(ends) != 0) throw std::runtime_error("no pipe");
      std::fflush(stdout);
      pid_t process = fork();
      if (process == 0) {
        close(ends[0]);
        dup2(fileno(log), STDOUT_FILENO);
        dup2(fileno(log), STDERR_FILENO);
        std::string trouble;
        try {
          trouble = job(levels[next]);
        } catch (const std::exception& fault) {
          trouble = fault.what();
        }
        if (write(ends[1], trouble.data(), trouble.size()) < 0) _exit(3);
        _exit(trouble.empty() ? 0 : 1);
      }
      close(ends[1]);
      running.push_back({levels[next++], process, ends[0], {}, log});
    }
    std::vector<pollfd> waiting;
    for (const Child& child : running) waiting.push_back({child.pipe, POLLIN, 0});
    poll(waiting.data(), waiting.size(), -1);
    for (std::size_t i = running.size(); i-- > 0;) {
      if (!waiting[i].revents) continue;
      Child& child = running[i];
      char text[4096];
      if (ssize_t count = read(child.pipe, text, sizeof text); count > 0) {
        child.told.append(text, static_cast<std::size_t>(count));
        continue;
      }
      close(child.pipe);
      int status = 0;
      waitpid(child.process, &status, 0);
      bool good = WIFEXITED(status) && WEXITSTATUS(status) == 0;
      if (!good && child.told.empty()) child.told = "it crashed:\n" + TextOf(child.log);
      std::fclose(child.log);
      std::printf("%s %s%s%s\n", good ? "ok    " : "FAILED", child.level.c_str(), good ? "" : ": ",
                  child.told.c_str());
      std::fflush(stdout);
      ++(good ? passed : failed);
      running.erase(running.begin() + static_cast<std::ptrdiff_t>(i));
    }
  }
  std::printf("%d passed, %d failed\n", passed, failed);
  return failed > 0;
}
