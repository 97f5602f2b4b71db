#include "engine/base/Files.h"
#include "engine/draw/Camera.h"
#include "game/framework/UIManager.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/progress/LevelConfig.h"
#include "game/shell/progress/UserData.h"
#include "game/shell/screens/HomeScreenUI.h"
#include "game/shell/screens/WinPopupUI.h"
#include "tools/Sheet.h"
#include "tools/rough/Finisher.h"
#include "tools/rough/Trials.h"
#include "tools/storm/Gust.h"

// A storm of all that can stand over a level: it rests meanwhile, goes on as before, and ends once.
namespace {

constexpr int kMoments = 4;     // at which the player turns from the level
constexpr int kMostActs = 100;  // of each; an act's number is its moment's times this, and its place there

class Storm {
 public:
  Storm(const Trial& trial, const TrialKind::Look& look)
      : _trial(trial), _look(look), _seed(static_cast<std::uint64_t>(trial.seed)), _play(trial.level, _seed) {
    ChooseVideos();
    Begin();
    // Whoever has won it before skips it for a word, others for a video.
    auto& player = Tovari::SaveData::UserData::Player();
    player.UnlockLevel(_levelId);
    if (_seed % 2) player.OnWinLevel(_levelId, 2);
  }

  std::string Run() {
    Dice dice = _trial.DiceFor(0);
    std::size_t gestures = _play.gestures.size();
    for (int moment = 0; moment < kMoments && IsGood(); ++moment) {
      std::size_t gesture = dice.Below(gestures);
      // The ending gets more than its share: it begins by itself, whatever has just been opened.
      if (dice.Chance(0.3f)) gesture = gestures;
      float delay = dice.Between(0, 1);
      std::size_t acts = 1 + dice.Below(10);
      if (!PlayUntil(gesture, 6 * delay * delay)) break;
      Blow(moment, acts);
    }
    if (IsGood() && PlayUntil(gestures + 1, 0)) SeeWin();
    _look(_failure.Where());
    return _failure.AsText();
  }

 private:
  bool IsGood() {
    if (_failure.trouble.empty()) _failure.trouble = _watch.Trouble();
    return _failure.trouble.empty();
  }

  // Some runs have videos that take their time, fail or aren't to be had.
  void ChooseVideos() {
    constexpr const char* kMoods[] = {"ready", "ready", "ready", "failing", "refusing"};
    Dice dice = _trial.DiceFor(2);
    Files::Write(Files::DataFolder() / "settings/services.json",
                 fmt::format(R"({{ "rewardedVideos": "{}", "videoSeconds": {} }})",
                             kMoods[dice.Below(std::size(kMoods))], dice.Below(3)));
  }

  // A play of the level from its start.
  void Begin() {
    _levelId = LevelManager::Instance().CurLevelConfig()->LevelId;
    _hand.emplace(_play);
    _player.emplace(*_hand, _trial.DiceFor(1));
  }

  bool PlayUntil(std::size_t gesture, double seconds) {
    if (!_player->PlayUntil(gesture, seconds) && IsGood()) _failure.trouble = _player->Explain();
    return IsGood();
  }

  void Blow(int moment, std::size_t acts) {
    Ref<SceneObject> level = _hand->Level();
    for (int i = 0; i < static_cast<int>(acts) && level && IsGood(); ++i) {
      int number = moment * kMostActs + i;
      if (!_trial.Takes(number)) continue;
      Gust gust(_play.game, _watch, _trial.DiceFor(100 + static_cast<std::uint64_t>(number)));
      _failure.Do(number, _player->Place(), _look, [&] { return gust.Act(); });
    }
    if (level) Calm();
    if (!level) return ComeBack();
    if (!_play.game.IsWinShown()) return;
    SeeWin();
    StartAnew([] { LevelManager::Instance().RestartLevel(); });
  }

  void Calm() { Gust(_play.game, _watch, _trial.DiceFor(3)).Calm(); }

  // Whatever has gone on behind the win popup would come to light by now.
  void SeeWin() {
    _watch.Pass(9);
    if (IsGood()) _watch.CheckResult();
    if (IsGood()) Calm();
  }

  // The player has left, gone on to another level or begun again.
  void ComeBack() {
    _watch.Pass(1);
    Calm();
    LevelManager& levels = LevelManager::Instance();
    if (levels.CurLevelConfig()) levels.BackToHomeMenu();
    _watch.Pass(1);
    StartAnew([&] {
      UIManager::Instance().Hide<HomeScreenUI>();
      levels.PlayLevel(_levelId);
    });
  }

  void StartAnew(const std::function<void()>& start) {
    if (!IsGood()) return;
    start();
    UIManager::Instance().Hide<WinPopupUI>();
    _watch.Frame();
    if (IsGood()) Begin();
  }

  const Trial& _trial;
  const TrialKind::Look& _look;
  std::uint64_t _seed;
  LevelPlay _play;
  Watch _watch{_play.game};
  int _levelId = 0;
  std::optional<Hand> _hand;
  std::optional<Finisher> _player;
  Failure _failure;
};

std::string PlayInStorm(const Trial& trial, const TrialKind::Look& look) {
  Screen::SetSize(WindowOf(trial.Shape()));
  return Storm(trial, look).Run();
}

constexpr TrialKind kStorm{"breaks", "opening and closing", &PlayInStorm};

const Command breaks("breaks",
                     "opens, answers and closes all there is over levels, and wins them: breaks [LEVEL...] "
                     "[--runs N] [--seed S]",
                     [](const Command::Words& words) { return kStorm.Run(words, 10); });

}  // namespace
