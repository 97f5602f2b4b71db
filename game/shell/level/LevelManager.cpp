/*
 * Takes a level from its start to its result, and on to the next one or home. PlayLevel sets
 * config, flags and clock before GameSceneController makes the level. Its end moves _end from None
 * to Ending, when the result is kept, and to Shown, when the stars go out through OnWin;
 * CurLevelState tells beside it whether the level is in play. ClearLevel empties the config, and
 * the calls that end, restart or leave a level do nothing while it is null. Views follow through
 * the events raised here.
 */
#include "game/shell/level/LevelManager.h"

#include "engine/draw/Window.h"
#include "game/framework/AudioManager.h"
#include "game/framework/IListExtension.h"
#include "game/services/AnalyticsManager.h"
#include "game/services/ZenhalSDK.h"
#include "game/shell/Define.h"
#include "game/shell/level/GameSceneController.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/Outro.h"
#include "game/shell/progress/LevelConfig.h"
#include "game/shell/progress/UserData.h"

CONTENT_TYPE(LevelManager);

namespace {

Tovari::SaveData::UserData& Player() { return Tovari::SaveData::UserData::Player(); }

void KeepResult(int levelId, int stars) {
  if (levelId != Define::Constant::TRIAL_LEVEL_ID) Player().OnWinLevel(levelId, stars);
}

}  // namespace

// Fetches the table on first use and keeps it for later calls.
LevelConfigSO& LevelManager::Table() {
  if (!_levelConfigSO) _levelConfigSO = DataManager::Instance().GetConfig<LevelConfigSO>();
  return *_levelConfigSO;
}

void LevelManager::SetLevelType(::LevelType levelType) {
  if (_levelType == levelType) return;
  // Raised before the field changes: listeners get the new type as the argument, while the old one
  // is still stored.
  OnChangeLevelType.Raise(levelType);
  _levelType = levelType;
}

void LevelManager::SetIsUsedHeartOneTime(bool isUsed) {
  _isUsedHeartOneTime = isUsed;
  // Raises the star event, so views follow the flag at once.
  CalculateLevelStars();
}

void LevelManager::OnWake() {
  MonoSingleton::OnWake();
  LevelRest::OnChange.Add(this, &LevelManager::OnRest);
}

void LevelManager::OnRest(bool rests) {
  // Only Playing and Pause change places here. A level that is won, lost or not running keeps its
  // state when a rest begins or ends.
  ELevelState before = rests ? ELevelState::Playing : ELevelState::Pause;
  if (CurLevelState.Value() == before)
    CurLevelState.SetValue(rests ? ELevelState::Pause : ELevelState::Playing);
}

void LevelManager::OnFrame() {
  // Time spent in a pause or after the end doesn't count.
  if (CurLevelState.Value() == ELevelState::Playing && !IsOver()) _totalTime += Clock::DeltaTime();
}

// ---- Start

void LevelManager::PlayLevel(int levelId, Callback<> onLoadSceneCompleted, ::LevelType levelType) {
  // A win popup still waiting from the level before would otherwise come up in this one.
  CancelWinDelay();
  SetLevelType(levelType);
  // After ClearLevel there is no config, so the id from an earlier start stays and is handed to
  // the table.
  if (_curLevelConfig) _cachedLevelId = _curLevelConfig->LevelId;
  _curLevelConfig = &Table().GetLevelConfig(levelId, _cachedLevelId);
  _curLevelConfig->LoadFromDevice();
  CreateWatchHintCheckList();
  SetIsUsedHeartOneTime(false);
  _end = EEnd::None;
  _totalTime = 0;
  ContinueTime();
  CurLevelState.SetValue(ELevelState::Playing);
  OnStart.Raise();
  onLoadSceneCompleted();
  EndCutscene();  // the last level may have been left in one; this also shows the hearts
  try {
    _curLevelInstance = GameSceneController::Instance().InstantiateLevel(_curLevelConfig->LevelTemplate);
  } catch (const std::exception&) {
    // The config is still set here, which BackToHomeMenu needs to do its work. The exception then
    // goes on to the caller, and neither level music nor the start reports follow.
    if (_curLevelConfig->IsAssetBundleLevel) AssetBundleLoader::Discard(_curLevelConfig->LevelTemplateName());
    BackToHomeMenu();
    throw;
  }
  // Has to come before the new pick, which overwrites the only record of the track that is
  // playing.
  StopLevelBGM();
  PlayRandomLevelBGM();
  ZenhalSDK::Instance().StartPlaySession();
  AnalyticsManager::instance->LogLevelCheckPoint(levelId, "start");
  AnalyticsManager::instance->LogLevelStart(levelId);
}

void LevelManager::RestartLevel(Callback<> onRestartLevelCompleted) {
  if (_curLevelConfig) PlayLevel(_curLevelConfig->LevelId, std::move(onRestartLevelCompleted), _levelType);
}

void LevelManager::CreateWatchHintCheckList() {
  _watchHintList.assign(_curLevelConfig->HintIcons.size(), false);
}

void LevelManager::PlayRandomLevelBGM() {
  _curBGMPlaying = RandomItem(Define::BGM_GAMEPLAY_ARRAY);
  AudioManager::Instance().StopMusic(Define::BGM_MAIN);
  AudioManager::Instance().PlayMusic(_curBGMPlaying, 1);
}

void LevelManager::StopLevelBGM() { AudioManager::Instance().StopMusic(_curBGMPlaying); }

// ---- End

int LevelManager::CalculateLevelStars() {
  // Three stars, or two once the flag for used hearts is set.
  int stars = _isUsedHeartOneTime ? Define::Constant::MAX_STAR - 1 : Define::Constant::MAX_STAR;
  OnStarsChangedEvent.Raise(stars);
  return stars;
}

void LevelManager::BeginEnding() {
  // Only the first call counts, so a template may begin the ending early and WinLevel can follow
  // without keeping the result twice.
  if (!_curLevelConfig || _end != EEnd::None) return;
  _end = EEnd::Ending;
  _stars = CalculateLevelStars();
  // Kept before any delay, so leaving while the popup is still waiting loses nothing.
  KeepResult(_curLevelConfig->LevelId, _stars);
  OnEnding.Raise();
}

void LevelManager::Win() {
  BeginEnding();
  ContinueTime();
  CurLevelState.SetValue(ELevelState::Win);
  // A further win before the popup replaces the wait instead of adding a second one.
  CancelWinDelay();
}

void LevelManager::WinLevel(float delayShowWinPopup) {
  if (!_curLevelConfig || _end == EEnd::Shown) return;
  Win();
  // The longer time holds: with a delay of 2 and an outro of 3.5 the popup waits 3.5 seconds, with
  // an outro of 1 it waits 2.
  if (Ref<Outro> outro = _curLevelInstance ? _curLevelInstance->Object().Find<Outro>() : nullptr)
    delayShowWinPopup = std::max(delayShowWinPopup, outro->BeginOutro());
  _winDelay = Run(ShowWinLater(delayShowWinPopup));
}

void LevelManager::WinLevelWithoutOutro(float delayShowWinPopup) { WinLevel(delayShowWinPopup); }

Task LevelManager::ShowWinLater(float delay) {
  co_await Seconds(delay);
  ShowWin();
}

void LevelManager::ShowWin() {
  ShowStars(_stars);
  ZenhalSDK::Instance().SetLastLevelPlay(_curLevelConfig->LevelId);
}

void LevelManager::CancelWinDelay() {
  if (_winDelay.Stop()) Log::Info("Cancelled WinLevel");
}

void LevelManager::ShowStars(int stars) {
  _end = EEnd::Shown;
  // The cast drops the fraction, so 12.9 seconds are told as 12.
  OnWin.Raise(stars, static_cast<int>(_totalTime));
  int levelId = _curLevelConfig->LevelId;
  AnalyticsManager::instance->LogEarnVirtualCurrency(levelId, stars);
  AnalyticsManager::instance->LogLevelCompleteAnalytics(levelId, ZenhalSDK::Instance().GetSessionPlay());
}

void LevelManager::SkipLevel() {
  if (!_curLevelConfig || _end == EEnd::Shown) return;
  // The level is already won and its stars are kept, so a skip only cuts the wait short and shows
  // those stars instead of the single one for skipping.
  if (_end == EEnd::Ending) {
    Win();
    GameSceneController::Instance().FreezeLevel();
    return ShowWin();
  }
  CurLevelState.SetValue(ELevelState::Win);
  GameSceneController::Instance().FreezeLevel();
  // For other level types the skip is shown but not kept.
  if (_levelType == ::LevelType::Normal)
    KeepResult(_curLevelConfig->LevelId, Define::Constant::SKIP_LEVEL_STAR);
  ShowStars(Define::Constant::SKIP_LEVEL_STAR);
}

void LevelManager::LoseLevel(bool heartLose) {
  if (!_curLevelConfig || CurLevelState.Value() != ELevelState::Playing || IsOver()) return;
  CurLevelState.SetValue(ELevelState::Lose);
  // The flag says that hearts were renewed once in this run. Losing them again raises the event
  // while the state is still Lose, and then puts the level straight back into play.
  if (heartLose && _isUsedHeartOneTime) {
    OnLose.Raise(ELoss::HeartsAgain);
    ReplayWithFullHeart();
  } else {
    // A heart loss in a level that doesn't use hearts is told as a plain loss.
    OnLose.Raise(heartLose && _curLevelConfig->UseHeart ? ELoss::Hearts : ELoss::Level);
  }
  AnalyticsManager::instance->LogLevelFailAnalytics(_curLevelConfig->LevelId,
                                                    ZenhalSDK::Instance().GetSessionPlay());
}

void LevelManager::ReplayWithFullHeart() {
  CurLevelState.SetValue(ELevelState::Playing);
  // From here on the level can bring two stars at most, until PlayLevel clears the flag.
  SetIsUsedHeartOneTime(true);
}

// ---- On from here

void LevelManager::PlayNextLevel() {
  if (!_curLevelConfig) return;
  LevelConfig& next = Table().GetLevelConfig(Table().IdAfter(_curLevelConfig->LevelId), -1);
  if (!next.LoadFromDevice()) {
    // The player taps it once it is there. Until then this level stays as it is, behind the home screen.
    GameSceneController::Instance().FreezeLevel();
    // Nothing is cleared on this path, so the config stays set and PlayNewLevel still works later.
    OnNextMissing.Raise(next.LevelId);
    return;
  }
  PlayNewLevel(next.LevelId);
}

void LevelManager::PlayNewLevel(int levelId) {
  if (!_curLevelConfig) return;
  ClearLevel();
  PlayHomeMusic();
  // Waits in real time, so a stopped game clock can't hold the next level back.
  AfterReal(0.1f, [this, levelId] { PlayLevel(levelId); });
}

void LevelManager::BackToHomeMenu(Callback<> onBackToHomeMenu) {
  if (!_curLevelConfig) return;
  ClearLevel();
  OnHome.Raise();
  onBackToHomeMenu();
  PlayHomeMusic();
}

void LevelManager::ClearLevel() {
  CancelWinDelay();
  if (_curLevelInstance) Window::ForgetPictures();
  // Destroyed while the config is still set, since the level's last hooks may ask for it.
  GameSceneController::Instance().DestroyLevel();
  ContinueTime();
  CurLevelState.SetValue(ELevelState::None);
  _end = EEnd::None;
  _curLevelConfig = nullptr;
  _curLevelInstance = nullptr;
  // Comes last, so listeners find no level any more.
  OnLeave.Raise();
}

void LevelManager::PlayHomeMusic() {
  HeartHandler::Instance().ShowHeart(false);
  StopLevelBGM();
  // It plays on where a level couldn't be loaded, and would else sound twice.
  AudioManager::Instance().StopMusic(Define::BGM_MAIN);
  AudioManager::Instance().PlayMusic(Define::BGM_MAIN, 1);
}

bool LevelManager::IsLastLevel() {
  // Goes by the order of the table: the last entry counts, whatever its id.
  return _curLevelConfig && _curLevelConfig->LevelId == Table().Levels().back().LevelId;
}

bool LevelManager::IsLevelPlayed() {
  if (!_curLevelConfig) return false;
  const auto* level = Player().GetLevel(_curLevelConfig->LevelId);
  return level && level->Star > 0;
}

bool LevelManager::HasLevel(int levelId) { return Table().Find(levelId) != nullptr; }

void LevelManager::DownloadLevel(int levelId, Callback<float> onProgress,
                                 Callback<const AssetBundle*> onDone) {
  LevelConfig& config = Table().GetLevelConfig(levelId, -1);
  // For a level without a bundle neither callback is called.
  if (!config.IsAssetBundleLevel) return;
  // The callback keeps a reference to the config, so the table's entry has to stay in place until
  // the download ends.
  AssetBundleLoader::LoadBundle(
      config.BundleLink, config.LevelTemplateName(), std::move(onProgress),
      {this, [levelId, &config, onDone](const AssetBundle* bundle) {
         try {
           // The config takes the bundle before onDone hears of it, so the caller finds it up to
           // date. On failure onDone gets null and the config isn't touched.
           if (bundle) config.OnBundleLoaded(bundle);
           onDone(bundle);
         } catch (const std::exception& fault) {
           Log::Error(fmt::format("Error downloading level {}: {}", levelId, fault.what()));
         }
       }});
}

// ---- Cut-scenes

void LevelManager::StartCutscene(bool canSkipCutscene) {
  OnCutscene.Raise(true, canSkipCutscene);
  HeartHandler::Instance().ShowHeart(false);
}

void LevelManager::EndCutscene() {
  OnCutscene.Raise(false, false);
  // Showing the row fills it, so a cut-scene in the middle of a level also ends with five hearts.
  HeartHandler::Instance().ShowHeart(_curLevelConfig && _curLevelConfig->UseHeart);
}

// Unlike EndCutscene this leaves the hearts alone, so a frozen level keeps the row it had.
void LevelManager::ForgetCutscene() {
  RemoveSkipCutsceneEvent();
  OnCutscene.Raise(false, false);
}
