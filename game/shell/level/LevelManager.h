#pragma once
#include "game/framework/MonoSingleton.h"
#include "game/framework/ObservableValue.h"
#include "game/framework/Sounds.h"
#include "game/shell/level/GameLevel.h"

class AssetBundle;
class LevelConfigSO;
struct LevelConfig;

enum class ELevelState { None, Playing, Pause, Win, Lose };
BOOST_DESCRIBE_ENUM(ELevelState, None, Playing, Pause, Win, Lose)

// Easter levels differ in where "home" leads, in the pictures of the hearts, and in that a skip isn't
// recorded.
enum class LevelType { None, Normal, Easter };
BOOST_DESCRIBE_ENUM(LevelType, None, Normal, Easter)

// Owns the running level: starts it, wins or loses it, records its stars and leads on from there.
class LevelManager : public MonoSingleton<LevelManager> {
 public:
  static inline Event<int> OnStarsChangedEvent;
  ObservableValue<ELevelState> CurLevelState;
  Event<::LevelType> OnChangeLevelType;

  // Null at home.
  LevelConfig* CurLevelConfig() const { return _curLevelConfig; }
  Ref<GameLevel> CurLevelInstance() const { return _curLevelInstance; }
  // Which hints the player has unlocked in this run of the level.
  std::vector<bool>& WatchHintList() { return _watchHintList; }
  ::LevelType LevelType() const { return _levelType; }
  void SetLevelType(::LevelType levelType);
  bool IsUsedHeartOneTime() const { return _isUsedHeartOneTime; }
  void SetIsUsedHeartOneTime(bool isUsed);

  // ---- The course of a level

  void PlayLevel(int levelId, Callback<> onLoadSceneCompleted = {},
                 ::LevelType levelType = ::LevelType::Normal);
  // Records the result at once and shows the win popup after some game time.
  void WinLevel(float delayShowWinPopup = 2);
  void WinLevelWithoutOutro(float delayShowWinPopup = 2);
  void LoseLevel(bool heartLose = false);
  void ReplayWithFullHeart();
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
  void SetSkipCutsceneEvent(Callback<> action);
  void RemoveSkipCutsceneEvent();
  void SetPauseSoundEvent(Callback<bool> action);
  void RemovePauseSoundEvent();
  // Removes both and the skip button. The end of a level does it.
  void ForgetCutscene();

  // ---- Pause. The first two change the state only, the others stop game time as well.

  void PauseTime() { CurLevelState.SetValue(ELevelState::Pause); }
  void ContinueTime() { CurLevelState.SetValue(ELevelState::Playing); }
  void HandleShowSettingInGame();
  void HandleHideSettingInGame();

  void OnFrame() override;

 private:
  int CalculateLevelStars();
  void CreateWatchHintCheckList();
  void PlayRandomLevelBGM();
  void StopLevelBGM();
  void SetActiveSkipButton(bool isActive);
  void ActiveButtonInCutscene(bool isActive);
  LevelConfigSO& Table();
  Task ShowWin(int stars, float delay);
  void ShowWinPopup(int stars);
  void CancelWinDelay();
  void ClearLevel();
  void PlayHomeMusic();

  std::vector<bool> _watchHintList;
  Ref<GameLevel> _curLevelInstance;
  LevelConfig* _curLevelConfig = nullptr;
  Ref<LevelConfigSO> _levelConfigSO;
  bool _isUsedHeartOneTime = false;
  float _totalTime = 0;
  int _cachedLevelId = -1;
  ::LevelType _levelType = ::LevelType::Normal;
  bool _isWon = false;  // from here on it can be neither skipped nor lost
  Running _winDelay;
  EMusic _curBGMPlaying = EMusic::None;

  BOOST_DESCRIBE_CLASS(LevelManager, (MonoSingleton<LevelManager>),
                       (WinLevel, WinLevelWithoutOutro, LoseLevel, SkipLevel, PlayNextLevel, StartCutscene,
                        EndCutscene, PauseTime, ContinueTime),
                       (), ())
};
