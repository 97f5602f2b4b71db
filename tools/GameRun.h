#pragma once
#include <filesystem>
#include <string>
#include <vector>

#include "engine/scene/SceneObject.h"

// One start of the whole game, in a data folder of its own, as fast as the machine allows.
class GameRun {
 public:
  // Begins in the level of this folder of game/levels, or at home.
  explicit GameRun(const std::string& level);
  ~GameRun();

  void Frame();
  // Frames for so many seconds of real time.
  void Pass(double seconds);
  // Frames until the win popup shows; false if it doesn't within half a minute.
  bool AwaitWin();
  // Closes the app and starts it again, with the data that it has left.
  void Restart();
  // The running level; null while there is none.
  SceneObject* Level() const;
  // What was logged as an error, but for the lines that belong to good play.
  const std::vector<std::string>& Errors() const { return _errors; }

  int HeartsLeft() const;
  int Stars() const;  // that the win popup shows
  bool IsWinShown() const;

 private:
  void Start();
  void Close();

  std::filesystem::path _data;
  std::vector<std::string> _errors;
};

// Every level that can be played: those of game/levels, and the demonstrations of the kits.
std::vector<std::string> AllLevels();
// The levels whose names were given, or all of them.
std::vector<std::string> ChosenLevels(const std::vector<std::string>& words);
std::filesystem::path FolderOf(const std::string& level);
bool IsDemonstration(const std::string& level);

// Runs one job for each level, several at once, each in a process of its own: what one level breaks stays
// with it. `job` returns what went wrong, or nothing. Tells each result and closes with "N passed, N failed".
int RunForEach(const std::vector<std::string>& levels, std::string (*job)(const std::string& level));
