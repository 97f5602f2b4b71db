#include "engine/base/Device.h"
#include "engine/canvas/Widgets.h"
#include "game/framework/AudioManager.h"
#include "game/framework/UIManager.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/progress/LevelConfig.h"
#include "game/shell/screens/HomeScreenUI.h"
#include "game/shell/screens/SettingPopupUI.h"
#include "tools/Command.h"
#include "tools/LevelPlay.h"

// A player is called away: whenever that happens, the level falls silent, and can be won all the same.
namespace {

constexpr double kLongest = 15 * 60;  // seconds of the game's life
int times = 6;

// A play that can stop anywhere and go on from there.
struct BrokenPlay : LevelPlay {
  using LevelPlay::LevelPlay;

  const std::vector<Gesture> all = gestures;
  std::size_t next = 0;  // the gesture that the finger is at

  // Lines that go round by `again` are taken up at their label, since the next round needs them all.
  void BackToRound() {
    std::size_t end = next;
    while (end < all.size() && all[end].verb != "again" && (end == next || all[end].step.empty())) ++end;
    if (end == all.size() || all[end].verb != "again") return;
    while (next > 0 && all[next].step.empty()) --next;
  }
  // Until the finger is done or stuck, or the time is up.
  void GoOn(double seconds) {
    gestures = RestOf(all, next);
    Run([end = Clock::RealTime() + seconds] { return Clock::RealTime() < end; });
    while (next < all.size() && (!finger.Current() || all[next].line < finger.Current()->line)) ++next;
    finger.Stop();
    game.Pass(0.3);
  }
};

// One-shot sounds end by themselves; nothing else may go on while the game rests.
std::string WhatGoesOn(BrokenPlay& play) {
  play.game.Pass(6);
  int pulses = 0;
  Device::OnVibrate([&](int milliseconds, int) { pulses += milliseconds > 0; });
  play.game.Pass(0.5);
  Device::OnVibrate({});
  if (pulses > 0) return "the device goes on vibrating";
  for (const auto& channel : AudioManager::Instance().Object().FindAll<Framework::SoundChannel>()) {
    if (channel->IsPlay) return std::string(NameOf(channel->SoundKey)) + " goes on sounding";
  }
  return {};
}

std::string WaitForWin(GameRun& game) { return game.AwaitWin() ? "" : "then the level can't be won"; }

std::string WinAnew(BrokenPlay& play) {
  play.next = 0;
  play.GoOn(kLongest);
  return play.finger.Trouble().empty() ? WaitForWin(play.game) : "then " + play.finger.Trouble();
}

// ---- What a player may do in the middle of a level. Each returns what is wrong after it.

std::string OpenSettings(BrokenPlay& play) {
  Ref<SettingPopupUI> settings = UIManager::Instance().Show<SettingPopupUI>();
  settings->ShowWithPauseUI();
  if (std::string trouble = WhatGoesOn(play); !trouble.empty()) return trouble;
  settings->Object().FindObject("Close")->Get<Button>()->Click();
  play.game.Pass(0.5);
  play.BackToRound();
  // What was done before the break can't be done again.
  for (; play.next < play.all.size(); ++play.next) play.GoOn(kLongest);
  return WaitForWin(play.game);
}

std::string BeginAgain(BrokenPlay& play) {
  LevelManager::Instance().RestartLevel();
  return WinAnew(play);
}

std::string GoHome(BrokenPlay& play) {
  LevelManager& levels = LevelManager::Instance();
  int levelId = levels.CurLevelConfig()->LevelId;
  levels.BackToHomeMenu();
  if (std::string trouble = WhatGoesOn(play); !trouble.empty()) return trouble;
  UIManager::Instance().Hide<HomeScreenUI>();
  levels.PlayLevel(levelId);
  return WinAnew(play);
}

struct Break {
  const char* name;
  std::string (*take)(BrokenPlay& play);
};
constexpr Break kBreaks[] = {
    {"the settings", &OpenSettings}, {"a new start", &BeginAgain}, {"a way home", &GoHome}};

double LengthOf(const std::string& level) {
  BrokenPlay play(level);
  double begin = Clock::RealTime();
  play.GoOn(kLongest);
  return Clock::RealTime() - begin;
}

std::string TakeBreaks(const std::string& level) {
  double length = LengthOf(level);
  for (int i = 0; i < times; ++i) {
    BrokenPlay play(level);
    double moment = length * (i + 0.5) / times;
    play.GoOn(moment);
    if (LevelManager::Instance().CurLevelState.Value() != ELevelState::Playing) continue;
    const Break& one = kBreaks[i % std::size(kBreaks)];
    std::string trouble = one.take(play);
    if (trouble.empty() && !play.game.Errors().empty()) trouble = play.game.Errors().front();
    if (!trouble.empty()) return fmt::format("after {:.1f} s comes {}: {}", moment, one.name, trouble);
  }
  return {};
}

int RunBreaks(const Command::Words& words) {
  Command::Words levels = words;
  if (levels.size() > 1 && levels[levels.size() - 2] == "--times") {
    times = std::stoi(levels.back());
    levels.resize(levels.size() - 2);
  }
  return RunForEach(ChosenLevels(levels), &TakeBreaks);
}

const Command breaks(
    "breaks", "interrupts plays by the settings, a new start, a way home: breaks [LEVEL...] [--times N]",
    &RunBreaks);

}  // namespace
