#pragma once
#include "game/framework/LevelRest.h"
#include "game/framework/MonoSingleton.h"
#include "game/framework/ObservableValue.h"
#include "game/framework/Sounds.h"
#include "game/shell/level/GameLevel.h"
#include "game/shell/level/LevelState.h"

class AssetBundle;
class LevelConfigSO;
struct LevelConfig;

// Owns the running level: starts it, wins or loses it, records its stars and leads on from there. It knows no
// screen; those hear of it by its events.
class LevelManager : public MonoSingleton<LevelManager> {
 public:
  static inline Event<int> OnStarsChangedEvent;
  // `Pause` while a level that is played rests.
  ObservableValue<ELevelState> CurLevelState;
  Event<::LevelType> OnChangeLevelType;

  // ---- For the screens

  Event<> OnStart;   // a level is about to be made
  Event<> OnEnding;  // its last picture: nothing may cover it
  // The level is over: the stars, and how many seconds it took.
  Event<int, int> OnWin;
  Event<ELoss> OnLose;
  Event<> OnLeave;
  Event<> OnHome;
  // The next level has to be downloaded first.
  Event<int> OnNextMissing;
  // Whether a cut-scene runs, and whether it can be skipped.
  Event<bool, bool> OnCutscene;
  Event<Callback<>> OnSkipCutsceneSet;

  // Null at home.
  LevelConfig* CurLevelConfig() const { return _curLevelConfig; }
  Ref<GameLevel> CurLevelInstance() const { return _curLevelInstance; }
  // Which hints the player has unlocked in this run of the level.
  std::vector<bool>& WatchHintList() { return _watchHintList; }
  ::LevelType LevelType() const { return _levelType; }
  void SetLevelType(::LevelType levelType);
  bool IsUsedHeartOneTime() const { return _isUsedHeartOneTime; }
  void SetIsUsedHeartOneTime(bool isUsed);
  // Won or skipped: it can't be lost any more.
  bool IsOver() const { return _end != EEnd::None; }

  // ---- The course of a level

  void PlayLevel(int levelId, Callback<> onLoadSceneCompleted = {},
                 ::LevelType levelType = ::LevelType::Normal);
  // The last gesture is done, and the level won: its result is recorded. From here on the player only looks
  // on: hearts and buttons fade, and nothing can be lost. The last step that waits for him says it when it
  // ends, and the win does at the latest. Whoever takes the last gesture long before that says it himself.
  void BeginEnding();
  // Both show the win popup after some game time, and play the level's outro before it.
  void WinLevel(float delayShowWinPopup = 2);
  void WinLevelWithoutOutro(float delayShowWinPopup = 2);
  void LoseLevel(bool heartLose = false);
  void ReplayWithFullHeart();
  // One star; in the ending, where only that is skipped, those that were earned. The level stands still.
  void SkipLevel();
  void RestartLevel(Callback<> onRestartLevelCompleted = {});
  void PlayNextLevel();
  void PlayNewLevel(int levelId);
  void BackToHomeMenu(Callback<> onBackToHomeMenu = {});
  bool IsLastLevel();
  bool IsLevelPlayed();  // won before
  bool HasLevel(int levelId);
  void DownloadLevel(int levelId, Callback<float> onProgress = {}, Callback<const AssetBundle*> onDone = {});

  // ---- Around a cut-scene

  void StartCutscene(bool canSkipCutscene);
  void EndCutscene();
  void SetSkipCutsceneEvent(Callback<> action) { OnSkipCutsceneSet.Raise(std::move(action)); }
  void RemoveSkipCutsceneEvent() { SetSkipCutsceneEvent({}); }
  // The end of a level does it.
  void ForgetCutscene();

  // ---- A level's own pause: the player's hands are off it, and its time goes on.

  void PauseTime() { _ownRest.Take(false); }
  void ContinueTime() { _ownRest.GiveBack(); }

  void OnWake() override;
  void OnFrame() override;

 private:
  // A level ends once. `Shown`: the player knows his stars, and nothing changes them any more.
  enum class EEnd { None, Ending, Shown };

  int CalculateLevelStars();
  void CreateWatchHintCheckList();
  void PlayRandomLevelBGM();
  void StopLevelBGM();
  LevelConfigSO& Table();
  void OnRest(bool rests);
  void Win();
  Task ShowWinLater(float delay);
  void ShowWin();
  void ShowStars(int stars);
  void CancelWinDelay();
  void ClearLevel();
  void PlayHomeMusic();

  std::vector<bool> _watchHintList;
  Ref<GameLevel> _curLevelInstance;
  LevelConfig* _curLevelConfig = nullptr;
  Ref<LevelConfigSO> _levelConfigSO;
  bool _isUsedHeartOneTime = false;
  int _stars = 0;        // recorded when the ending began
  float _totalTime = 0;  // until then
  int _cachedLevelId = -1;
  ::LevelType _levelType = ::LevelType::Normal;
  EEnd _end = EEnd::None;
  Running _winDelay;
  LevelRest::Hold _ownRest;
  EMusic _curBGMPlaying = EMusic::None;

  BOOST_DESCRIBE_CLASS(LevelManager, (MonoSingleton<LevelManager>),
                       (BeginEnding, WinLevel, WinLevelWithoutOutro, LoseLevel, SkipLevel, PlayNextLevel,
                        StartCutscene, EndCutscene, PauseTime, ContinueTime),
                       (), ())
};
