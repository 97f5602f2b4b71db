/*
 * Finds the game's two folders, and reads and writes whole files. The assets' folder is searched
 * for until it is found once; the data folder is settled by `DataFolder`, which also makes it and
 * clears it of unfinished files. `Write` and `RemoveLeftovers` are tied by file names: one writes
 * under a name from `Beside` and renames it, the other knows such names by their ending. The mutex
 * covers the data folder's path and whether it was tidied.
 */
#include "engine/base/Files.h"

#include <SDL_filesystem.h>
#include <SDL_stdinc.h>
#include <fcntl.h>
#include <signal.h>
#include <sys/file.h>
#include <unistd.h>

#include <atomic>
#include <cerrno>
#include <fstream>
#include <mutex>
#include <stdexcept>
#include <system_error>
#include <thread>

#include "engine/base/Device.h"
#include "engine/base/Log.h"

namespace Files {
namespace {

std::mutex guard;
Path dataFolder;
bool isTidy = false;

Path TakeSdlPath(char* text) {
  Path path = text ? text : "";
  SDL_free(text);
  return path;
}

Path FindTop() {
  std::error_code error;
  for (Path place : {TakeSdlPath(SDL_GetBasePath()), std::filesystem::current_path(error)}) {
    while (!place.empty()) {
      if (std::filesystem::is_directory(place / "game", error)) return place;
      // The root is its own parent; without this the climb would never end.
      if (place == place.parent_path()) break;
      place = place.parent_path();
    }
  }
  throw std::runtime_error("no folder \"game\" stands beside or above the program");
}

Path UsualDataFolder() {
  // Made absolute, so that a later change of the working directory doesn't move it.
  if (const char* named = std::getenv("GAME_DATA"); named && *named) return std::filesystem::absolute(named);
  Path usual = TakeSdlPath(SDL_GetPrefPath(nullptr, Device::PackageName().c_str()));
  if (!usual.empty()) return usual;
  Log::Error("this player has no folder to keep the game's data in; it goes to a temporary one");
  return std::filesystem::temp_directory_path() / Device::PackageName();
}

// Takes away what a process was writing when it died: "name.PROCESS-NUMBER.new".
void RemoveLeftovers(const Path& folder) {
  // Collected first and removed after the walk, so that the folder doesn't change under the
  // iterator.
  std::vector<Path> leftovers;
  std::error_code error;
  for (std::filesystem::recursive_directory_iterator entry(folder, error), end; !error && entry != end;
       entry.increment(error)) {
    // For "save.json.123-4.new" the stem is "save.json.123-4" and its extension ".123-4", from
    // which `atoi` reads process 123.
    std::string writer = entry->path().stem().extension().string();
    if (entry->path().extension() != ".new" || writer.size() < 2) continue;
    // Signal 0 sends nothing; it only asks whether the process can be reached.
    if (int process = std::atoi(writer.c_str() + 1); process > 0 && kill(process, 0) != 0)
      leftovers.push_back(entry->path());
  }
  for (const Path& leftover : leftovers) std::filesystem::remove(leftover, error);
}

bool WriteAll(int file, std::string_view text) {
  while (!text.empty()) {
    ssize_t written = write(file, text.data(), text.size());
    if (written < 0 && errno == EINTR) continue;
    if (written <= 0) return false;
    text.remove_prefix(static_cast<std::size_t>(written));
  }
  // The text must be on the disk before the rename makes it count.
  return fsync(file) == 0;
}

}  // namespace

Path Asset(std::string_view name) {
  static const Path top = FindTop();
  return top / name;
}

Path DataFolder() {
  // The mutex isn't recursive, so nothing below may call `DataFolder` again. `PackageName` gets by
  // with `Asset` and `Read`, which don't take it.
  std::scoped_lock lock(guard);
  if (dataFolder.empty()) dataFolder = UsualDataFolder();
  std::error_code error;
  std::filesystem::create_directories(dataFolder, error);
  // Runs once for each folder that is set, as `SetDataFolder` clears the mark.
  if (!std::exchange(isTidy, true)) RemoveLeftovers(dataFolder);
  return dataFolder;
}

void SetDataFolder(Path folder) {
  std::scoped_lock lock(guard);
  dataFolder = std::move(folder);
  isTidy = false;
}

bool LockDataFolder(std::chrono::milliseconds patience) {
  auto end = std::chrono::steady_clock::now() + patience;
  int folder = open(DataFolder().c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
  // Tries every 50 ms while another process holds the lock; other errors end the loop and count as
  // success. With a patience of 0 there is one try.
  while (folder >= 0 && flock(folder, LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK) {
    if (std::chrono::steady_clock::now() >= end) return close(folder), false;
    std::this_thread::sleep_for(std::chrono::milliseconds(50));
  }
  return true;  // the lock goes with the process, however that ends
}

// A missing file fails with another error and so isn't barred.
bool IsBarred(const Path& path) { return access(path.c_str(), R_OK) != 0 && errno == EACCES; }

std::optional<std::string> Read(const Path& path) {
  std::error_code error;
  if (!std::filesystem::is_regular_file(path, error)) return {};
  std::ifstream file(path, std::ios::binary);
  std::string text;
  std::array<char, 1 << 14> part;
  while (file) {
    file.read(part.data(), part.size());
    text.append(part.data(), static_cast<std::size_t>(file.gcount()));
  }
  // Only a read that came to the file's end counts. A file that didn't open or broke off midway
  // gives nothing, while an empty one gives an empty text.
  return file.eof() ? std::optional(std::move(text)) : std::nullopt;
}

bool Write(const Path& path, std::string_view text) {
  std::error_code error;
  if (IsBarred(path)) {
    Log::Error(fmt::format("{} may not be read, and so it isn't replaced", path.string()));
    return false;
  }
  // A rename can't put a file in the place of a folder.
  if (std::filesystem::is_directory(path, error)) KeepAside(path);
  std::filesystem::create_directories(path.parent_path(), error);
  Path fresh = Beside(path);
  int file = open(fresh.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0644);
  bool good = file >= 0 && WriteAll(file, text);
  // Taken before `close`, which may change `errno`.
  if (!good) error.assign(errno, std::generic_category());
  if (file >= 0) close(file);
  if (good) std::filesystem::rename(fresh, path, error);
  if (!error) return true;
  Log::Error(fmt::format("can't write {}: {}", path.string(), error.message()));
  std::filesystem::remove(fresh, error);
  return false;
}

Path Beside(const Path& path) {
  static std::atomic<unsigned> count{0};
  Path fresh = path;
  // The process number keeps two running games apart, the count two calls in one.
  // `RemoveLeftovers` relies on this form.
  fresh += fmt::format(".{}-{}.new", getpid(), ++count);
  return fresh;
}

Path KeepAside(const Path& path) {
  if (IsBarred(path)) return path;
  Path kept;
  std::error_code error;
  // `kept` is still empty on the first pass, so that pass is forced. If "a.json.bad-1" exists, the
  // next try is "a.json.bad-2".
  for (int number = 1; number == 1 || std::filesystem::exists(kept, error); ++number) {
    kept = path;
    kept += fmt::format(".bad-{}", number);
  }
  std::filesystem::rename(path, kept, error);
  if (error) Log::Error(fmt::format("can't put {} aside: {}", path.string(), error.message()));
  return kept;
}

}  // namespace Files
