#pragma once
#include <functional>
#include <string_view>

// The game's log. Safe to call from any thread.
namespace Log {

enum class Level { Info, Warning, Error };

void Info(std::string_view text);
void Warning(std::string_view text);
void Error(std::string_view text);

using Listener = std::function<void(Level, std::string_view)>;

// Hands every further line to `listener` too, until it is set to nothing. Tests and the plays read the log
// so.
void Listen(Listener listener);

// Writes the log into this file as well as to the console, in place of an earlier file. An empty path ends
// it.
void WriteTo(std::string_view path);

}  // namespace Log
