#pragma once
#include <chrono>
#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

// The two places that the game knows: what it came with, and what it keeps. Safe to call from any thread.
namespace Files {

using Path = std::filesystem::path;

// A file that the game came with: "game/levels/levels.json". The folder that holds `game` stands beside or
// above the program or the working directory.
Path Asset(std::string_view name);

// The folder in which the game keeps what it writes, made on first use: the platform's usual one of this
// player, unless the environment names another in `GAME_DATA`. Tests and plays give each run its own.
Path DataFolder();
void SetDataFolder(Path folder);
// Keeps other copies of the game from this folder until this one has ended. False when another one has it,
// and doesn't end meanwhile. A folder that can't be locked keeps nobody from playing.
bool LockDataFolder(std::chrono::milliseconds patience = std::chrono::seconds(3));

// Nothing when it can't be read.
std::optional<std::string> Read(const Path& path);
// It is there, but this player has no right to read it.
bool IsBarred(const Path& path);
// Writes beside the file and then takes its place, so that a crash leaves the old or the new text, never half
// of one. A folder in its place is put aside; a file that is barred stays as it is, and this fails.
bool Write(const Path& path, std::string_view text);
// Where to write what shall take the place of `path`: a name beside it that no other call returns.
Path Beside(const Path& path);
// Puts a file that holds nothing useful aside, under a name that no other one has, and returns it. One that
// is barred may be whole, and stays.
Path KeepAside(const Path& path);

}  // namespace Files
