/*
 * Joins five moments of the game into one picture: the home screen after ten won levels, then four
 * levels, each some seconds into its play. RunPoster takes them in an offscreen window, one game
 * after the other.
 */
#include "engine/base/Files.h"
#include "engine/draw/Window.h"
#include "game/shell/Define.h"
#include "game/shell/progress/UserData.h"
#include "tools/Command.h"
#include "tools/LevelPlay.h"
#include "tools/Sheet.h"

namespace {

constexpr int kLevelsWon = 10;

struct Moment {
  const char* level;
  double seconds;  // into its play
};
constexpr Moment kMoments[] = {
    {"PizzaLevel", 30}, {"AquariumLevel", 4}, {"CameraLevel", 25}, {"StatueLevel", 25}};

void TakeHome(Sheet& sheet) {
  GameRun game("");
  game.Pass(1);
  for (int id = 1; id <= kLevelsWon; ++id)
    Tovari::SaveData::UserData::Player().OnWinLevel(id, Define::Constant::MAX_STAR);
  game.Restart();
  game.Pass(8);
  sheet.Take("home");
}

int RunPoster(const Command::Words& words) {
  Command::WantNoMore(words);
  if (!Window::Open({.title = "Poster", .size = {360, 640}, .offscreen = true})) return 1;
  Sheet sheet("poster");
  TakeHome(sheet);
  for (auto [level, seconds] : kMoments) {
    LevelPlay play(level);
    // The end is reckoned once, after the level is built, so building it uses up none of the
    // seconds.
    play.Run([end = Clock::RealTime() + seconds] { return Clock::RealTime() < end; });
    sheet.Take(level);
  }
  Window::Close();
  // The row is read back from the saved files and needs no window.
  sheet.SaveRow(Files::Asset("docs/game.png"));
  return 0;
}

const Command poster("poster", "takes the README's picture anew", &RunPoster);

}  // namespace
