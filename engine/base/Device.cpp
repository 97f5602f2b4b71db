/*
 * Answers questions about the machine and passes on the game's few wishes, by asking SDL, OpenGL,
 * the system or a file. Little is kept between calls: an id that couldn't be written, the parsed
 * app facts, the online flag and two listeners. `Vibrate` and `ShowToast` write to the log first
 * and then tell a listener, if one is set. The id and the app facts are read through Files, which
 * in turn asks for the package name when it looks for a data folder.
 */
#include "engine/base/Device.h"

#include <GLES3/gl3.h>
#include <SDL_locale.h>
#include <SDL_misc.h>
#include <SDL_stdinc.h>
#include <SDL_video.h>
#include <arpa/inet.h>
#include <netdb.h>
#include <sys/utsname.h>
#include <unistd.h>

#include <atomic>
#include <mutex>
#include <nlohmann/json.hpp>
#include <random>

#include "engine/base/Files.h"
#include "engine/base/Log.h"

namespace Device {
namespace {

std::atomic<bool> online{true};
std::function<void(const std::string&)> toastListener;
std::function<void(int, int)> vibrationListener;

std::string RandomId() {
  std::random_device source;
  return fmt::format("{:08x}{:08x}{:08x}{:08x}", source(), source(), source(), source());
}

std::string AppFact(const char* key) {
  // Parsed once, on the first question. If that throws, the static stays unset and the next call
  // tries again; a key that is absent throws too.
  static const auto facts = nlohmann::json::parse(Files::Read(Files::Asset("game/app.json")).value_or(""));
  return facts.at(key);
}

}  // namespace

std::string Id() {
  static std::mutex guard;
  static std::string unwritten;  // on a full disk: it holds for this run, and is tried again
  std::scoped_lock lock(guard);
  Files::Path file = Files::DataFolder() / "device-id";
  std::string stored = Files::Read(file).value_or("");
  // In a file of nothing but blanks the search gives npos, and npos + 1 is 0, so that everything
  // is erased.
  stored.erase(stored.find_last_not_of(" \t\r\n") + 1);  // what an editor adds
  // More is no id, and would be in every save.
  constexpr std::size_t kLongest = 64;
  if (!stored.empty() && stored.size() <= kLongest) return stored;
  std::string id = unwritten.empty() ? RandomId() : unwritten;
  // The stored id can't be known here, so one substitute serves the whole run; `Write` would
  // refuse the file anyway.
  if (Files::IsBarred(file)) return unwritten = id;
  unwritten = Files::Write(file, id) ? "" : id;
  return id;
}

std::string SystemId() { return ""; }
std::string AdvertisingId() { return ""; }

std::string Model() { return "PC"; }

std::string SystemName() {
  utsname system{};
  uname(&system);
  std::string_view release = system.release;
  // The first two numbers: "6.1.0-18-amd64" is 6.1 to whoever asks.
  std::size_t end = release.find('.', std::min(release.find('.') + 1, release.size()));
  // With fewer than two dots `end` is npos, and the whole release is kept: "6.1" stays "6.1".
  return fmt::format("{} {}", system.sysname, release.substr(0, end));
}

std::string Cpu() {
  std::string facts = Files::Read("/proc/cpuinfo").value_or("");
  std::size_t start = facts.find("model name");
  if (start == std::string::npos) return "";
  // Steps over the colon and the blank behind it.
  start = facts.find(':', start) + 2;
  return facts.substr(start, facts.find('\n', start) - start);
}

bool HasScreen() {
  const char* driver = SDL_GetCurrentVideoDriver();
  return driver && std::string_view(driver) != "offscreen" && std::string_view(driver) != "dummy";
}

std::string Gpu() {
  // OpenGL can only be asked while a context is current on this thread.
  if (!SDL_GL_GetCurrentContext()) return "";
  const GLubyte* name = glGetString(GL_RENDERER);
  return name ? reinterpret_cast<const char*>(name) : "";
}

ScreenFacts Screen() {
  ScreenFacts facts;
  SDL_Window* window = SDL_GL_GetCurrentWindow();
  if (!window) return facts;
  SDL_GL_GetDrawableSize(window, &facts.width, &facts.height);
  SDL_GetDisplayDPI(SDL_GetWindowDisplayIndex(window), &facts.dotsPerInch, nullptr, nullptr);
  return facts;
}

std::string Language() {
  SDL_Locale* locales = SDL_GetPreferredLocales();
  std::string language = locales && locales->language ? locales->language : "en";
  // The language has been copied by now; its pointer leads into the block that is freed here.
  SDL_free(locales);
  return language;
}

std::string AppName() { return AppFact("name"); }
std::string PackageName() { return AppFact("package"); }
std::string AppVersion() { return AppFact("version"); }

bool IsOnline() { return online; }
void SetOnline(bool isOnline) { online = isOnline; }

std::vector<std::string> LocalAddresses() {
  char name[256] = "";
  // One byte less than there is, because a name that is cut short may come without its closing
  // zero.
  gethostname(name, sizeof(name) - 1);
  addrinfo wanted{};
  wanted.ai_family = AF_INET;
  // Without a socket type, each address would be listed once for every type.
  wanted.ai_socktype = SOCK_STREAM;
  addrinfo* found = nullptr;
  std::vector<std::string> addresses;
  if (getaddrinfo(name, nullptr, &wanted, &found) != 0) return addresses;
  for (const addrinfo* one = found; one; one = one->ai_next) {
    char text[INET_ADDRSTRLEN];
    const auto* address = reinterpret_cast<const sockaddr_in*>(one->ai_addr);
    addresses.emplace_back(inet_ntop(AF_INET, &address->sin_addr, text, sizeof(text)));
  }
  freeaddrinfo(found);
  return addresses;
}

void OpenAddress(const std::string& address) {
  Log::Info("opens " + address);
  if (HasScreen() && SDL_OpenURL(address.c_str()) != 0) Log::Warning("can't open " + address);
}

void OpenNetworkSettings() { Log::Info("opens the network settings"); }

void Vibrate(int milliseconds, int amplitude) {
  Log::Info(fmt::format("vibrates for {} ms", milliseconds));
  if (vibrationListener) vibrationListener(milliseconds, amplitude);
}

void StopVibration() {
  if (vibrationListener) vibrationListener(0, 0);
}

void ShowToast(const std::string& text) {
  Log::Info("toast: " + text);
  if (toastListener) toastListener(text);
}

// Replaces the listener before it; an empty function ends the telling.
void OnToast(std::function<void(const std::string&)> listener) { toastListener = std::move(listener); }
void OnVibrate(std::function<void(int, int)> listener) { vibrationListener = std::move(listener); }

}  // namespace Device
