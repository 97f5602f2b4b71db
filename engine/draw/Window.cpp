#include "engine/draw/Window.h"

#include "engine/base/Log.h"

namespace Window {

bool Open(const Options&) {
  Log::Error("this machine has no way to draw");
  return false;
}
bool IsOpen() { return false; }
void Loop() {}
void Quit() {}
void Close() {}
bool SavePicture(const std::filesystem::path&) { return false; }

}  // namespace Window
