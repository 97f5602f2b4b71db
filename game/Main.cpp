#include <unistd.h>

#include "engine/base/Device.h"
#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/draw/Window.h"
#include "engine/scene/World.h"
#include "game/publisher/Publisher.h"
#include "game/shell/start/MainManager.h"

// play [LEVEL]: the game, or at once the level in this folder of game/levels.
int main(int argumentCount, char** arguments) try {
  if (argumentCount > 1) {
    MainManager::firstLevel = arguments[1];
    if (!std::filesystem::exists(Files::Asset("game/levels/" + MainManager::firstLevel)))
      throw std::runtime_error("there is no level " + MainManager::firstLevel);
  }
  // Two at once would each save over what the other has won.
  if (!Files::LockDataFolder()) {
    Window::Tell("The game is already open.");
    return 1;
  }
  Log::WriteTo((Files::DataFolder() / "log.txt").string());
  if (!Window::Open({.title = Device::AppName()})) return 1;
  Publisher::StartBeforeScenes();
  World::Load("Boot");
  Publisher::StartAfterScene();
  Window::Loop();
  alarm(3);  // all is saved: what hangs from here on is gone before the next start gives up waiting for it
  World::Clear();
  Window::Close();
  Publisher::End();  // last, since it waits for what is on its way
} catch (const std::exception& fault) {
  Log::Error(fault.what());
  return 1;
}
