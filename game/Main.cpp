#include "engine/base/Device.h"
#include "engine/base/Http.h"
#include "engine/draw/Window.h"
#include "engine/scene/World.h"
#include "game/shell/MainManager.h"

// play [LEVEL]: the game, or at once the level in this folder of game/levels.
int main(int argumentCount, char** arguments) {
  if (argumentCount > 1) MainManager::firstLevel = arguments[1];
  if (!Window::Open({.title = Device::AppName()})) return 1;
  World::Load("Boot");
  Window::Loop();
  Http::AbortAll();
  World::Clear();
  Window::Close();
}
