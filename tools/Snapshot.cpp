/*
 * Plays one level in an offscreen window and keeps the frames that tell its story. The Watcher
 * puts itself into three hooks of the PatientPlay: two are for gestures, and the third calls
 * Watch, which looks for scenes, bubbles, long gestures and changes in between. Once the play has
 * ended, TakeHome adds the level's card on the home screen as the first picture, and the sheets
 * are made after the window is closed. Troubles are gathered on the way and printed last; a single
 * one makes the exit code 1.
 */
#include "engine/draw/Camera.h"
#include "engine/draw/Window.h"
#include "engine/scene/Content.h"
#include "engine/touch/Pointer.h"
#include "game/framework/UIManager.h"
#include "game/shell/Define.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/progress/LevelConfig.h"
#include "game/shell/screens/GameplayPopupUI.h"
#include "game/shell/screens/HomeScreenUI.h"
#include "game/shell/screens/WinPopupUI.h"
#include "tools/Command.h"
#include "tools/PatientPlay.h"
#include "tools/Sheet.h"

namespace {

// Seconds from one picture to the next.
constexpr double kInScene = 1;     // in cut-scenes, the opening and the ending
constexpr double kWatching = 2.5;  // while the level goes on by itself
constexpr double kAtWork = 1.1;    // until a long gesture is shown for the first time

bool IsCutscene() { return !UIManager::Instance().Get<GameplayPopupUI>()->HasActiveButtons(); }

std::string Joined(const std::string& step, const std::string& what) {
  return step.empty() ? what : step + ": " + what;
}

// Follows a play, and decides which of its frames tell something.
class Watcher {
 public:
  // The hooks hold `this`, so the play must not call them once the Watcher is gone. Gestures from
  // the line pictured last ask for no new picture.
  Watcher(PatientPlay& play, Sheet& sheet, double gap) : _play(play), _sheet(sheet), _gap(gap) {
    play.wantsPicture = [this](const Gesture& gesture) { return gesture.line != _line; };
    play.onPicture = [this](const Gesture& gesture) { TakeGesture(gesture); };
    play.onFrame = [this] { Watch(); };
  }

  // Returns what went wrong.
  std::string Follow() {
    _play.Play();
    std::string trouble = _play.Trouble();
    for (double until = Clock::RealTime() + 60; trouble.empty() && !_play.game.IsWinShown();) {
      if (Clock::RealTime() > until) trouble = "the play is over, but the level isn't won";
      _play.Frame();
    }
    // The Watcher is a temporary in RunSnapshot while the play lives on, so the hook for frames
    // must let go of it. This also keeps Watch from adding pictures to the ending.
    _play.onFrame = [] {};
    trouble.empty() ? TakeEnding() : Take("STUCK " + trouble);
    return trouble;
  }

 private:
  void Take(const std::string& label) {
    _sheet.Take(label);
    _takenAt = Clock::RealTime();
  }

  void TakeGesture(const Gesture& gesture) {
    // A gesture without a step belongs to the last one named, whose name goes on heading the
    // labels.
    if (!gesture.step.empty()) _step = gesture.step;
    _line = gesture.line;
    _isSeenAtWork = false;
    Take(Joined(_step, gesture.verb + (gesture.things.empty() ? "" : " " + gesture.things.front())));
  }

  void Watch() {
    double now = Clock::RealTime();
    if (Pointer::IsHeld()) _touchedAt = now;
    // Comes after the touch is noted, so that _touchedAt stays right even on frames that are
    // passed over.
    if (_play.IsHesitating() || _play.IsInBetween() || _play.game.IsWinShown()) return;
    // The gap caps each wait: with a gap of 0.5 a wait of 1.1 s becomes 0.5 s, while with 6 it
    // stays 1.1 s.
    auto isDue = [&](double since, double seconds) { return now - since >= std::min(seconds, _gap); };
    const char* scene = _play.finger.IsDone() ? "ending"
                        : IsCutscene()        ? "cut-scene"
                        : _line == 0          ? "opening"
                                              : nullptr;
    // The finger's own picture comes first, if it is about to press.
    if (_play.WrittenAt() > _takenAt && now - _play.WrittenAt() > 0.2) {
      Take(scene ? scene : Joined(_step, "a bubble"));
    } else if (Pointer::IsHeld()) {
      // A held finger is first shown 1.1 s after the last picture, and from then on once in each
      // gap.
      if (!isDue(_takenAt, _isSeenAtWork ? _gap : kAtWork)) return;
      _isSeenAtWork = true;
      Take(Joined(_step, "at work"));
    } else if (scene) {
      if (_play.ChangedAt() > _takenAt && isDue(_takenAt, kInScene)) Take(scene);
    } else if (_play.ChangedAt() > _takenAt && now - std::max(_takenAt, _touchedAt) >= _watching) {
      // Counted from the last picture or the last touch, whichever is later. With a gap of 6 the
      // waits are 2.5 s, then 5 s, then 10 s.
      Take(Joined(_step, "then"));
      _watching *= 2;  // a finger that waits in vain fills no page
    }
    if (Pointer::IsHeld()) _watching = std::min(kWatching, _gap);
  }

  void TakeEnding() {
    // The popup has just begun to cover it.
    Camera& eye = Camera::Ui();
    Vec3 place = eye.Position();
    // Far off to the side the UI camera sees nothing of the popup. It has to go back before "won"
    // is taken, which is a picture of that popup.
    eye.SetPosition(place + Vec3(1e5f, 0));
    Take("the last picture");
    eye.SetPosition(place);
    _play.game.Pass(2.5);
    Take("won");
  }

  PatientPlay& _play;
  Sheet& _sheet;
  double _gap;
  // Has to stay below _gap, because members are initialised in the order of their declaration.
  double _watching = std::min(kWatching, _gap);
  double _takenAt = Clock::RealTime();
  double _touchedAt = 0;
  // 0 until the first gesture is pictured, which is how Watch knows the opening.
  int _line = 0;
  std::string _step;
  bool _isSeenAtWork = false;
};

// The level among the others, and its card once more under a magnifying glass.
void TakeHome(GameRun& game, Sheet& sheet) {
  const LevelConfig* config = LevelManager::Instance().CurLevelConfig();
  if (!config || config->LevelId == Define::Constant::TRIAL_LEVEL_ID) return;
  Tovari::SaveData::UserData::Player().UnlockLevel(config->LevelId);
  UIManager::Instance().Hide<WinPopupUI>();
  LevelManager::Instance().BackToHomeMenu();
  game.Pass(1);
  SceneObject& home = UIManager::Instance().Get<HomeScreenUI>()->Object();
  Ref<LevelScroller> grid = home.Find<LevelScroller>();
  Ref<LevelItemUI> item;
  // The item is looked up by the callback, with the row it is given, and may stay empty; the
  // position below allows for that.
  grid->JumpTo(config->LevelId,
               {grid.OrNull(), [&](int row) { item = grid->GetLevelItemUI(config->LevelId, row); }});
  game.Pass(1);
  SceneObject& card = Content::Make("game/scenes/home/level-item.json", &home);
  card.Get<LevelItemUI>()->LoadConfig(config, nullptr);
  card.Get<LevelItemUI>()->LoadData(Define::Constant::MAX_STAR, false);
  card.SetScale(2.4f);
  // The large card goes to the other half of the screen: above the middle if the item is below it,
  // otherwise below.
  card.SetPosition({0, item && item->Position().y < 0 ? 470.0f : -470.0f});
  sheet.TakeAsFirst("at home, and enlarged");
}

double SecondsIn(const std::string& word) {
  double seconds = 0;
  char more = 0;
  // As "%c" reads any tail, "0.5" gives 1 and "0.5s" gives 2 and is refused. The negated
  // comparison turns away "nan" as well.
  if (std::sscanf(word.c_str(), "%lf%c", &seconds, &more) != 1 || !(seconds > 0))
    throw std::runtime_error("the seconds between pictures are like 0.5, not like " + word);
  return seconds;
}

int RunSnapshot(const Command::Words& words) {
  if (words.empty()) throw std::runtime_error("snapshot LEVEL [SHAPE [SECONDS]]");
  if (words.size() > 3) Command::WantNoMore({words.begin() + 3, words.end()});
  std::string level = ChosenLevels({words[0]}).front();
  std::string shape = words.size() > 1 ? words[1] : "9:16";
  double gap = words.size() > 2 ? SecondsIn(words[2]) : 6;
  Screen::SetSize(WindowOf(shape));
  bool isPatient = PatientPlay::CanWait(level);
  if (!Window::Open({.title = level, .size = WindowOf(shape), .offscreen = true})) return 1;
  // Other shapes get a folder of their own, since a Sheet empties the one it is given.
  Sheet sheet(FolderOf(level).filename().string() + (shape == "9:16" ? "" : "-" + shape));
  std::vector<std::string> troubles;
  {
    PatientPlay play(level, isPatient);
    std::string trouble = Watcher(play, sheet, gap).Follow();
    // Read before TakeHome, so they are the errors of the play and its ending.
    troubles = play.game.Errors();
    if (!trouble.empty()) troubles.push_back(trouble);
    TakeHome(play.game, sheet);
  }
  Window::Close();
  sheet.Save();
  if (!isPatient) std::puts("The play gets stuck if it waits for things to settle, so these pictures don't.");
  for (const std::string& trouble : troubles) std::printf("FAILED %s: %s\n", level.c_str(), trouble.c_str());
  return troubles.empty() ? 0 : 1;
}

const Command snapshot("snapshot",
                       "shows a play as a player sees it, on sheets: snapshot LEVEL [9:16 [SECONDS]]",
                       &RunSnapshot);

}  // namespace
