/*
 * Runs the home screen: a scrolling grid of levels, the star count, and what follows a tap on a
 * level. A locked level opens the unlock popup, an unlocked one that can't be loaded from the
 * device is downloaded, and the rest are played. LevelScroller turns the flat list of levels into
 * rows and finds the item for a level again after a jump. _goLockClick is raised around steps that
 * must not be interrupted, and both OnShow and OnHide lower it.
 */
#include "game/shell/screens/HomeScreenUI.h"

#include "engine/base/Device.h"
#include "engine/motion/Tween.h"
#include "game/framework/UIManager.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/progress/LevelConfig.h"
#include "game/shell/screens/GameplayPopupUI.h"
#include "game/shell/screens/SettingPopupUI.h"
#include "game/shell/screens/UnlockLevelPopupUI.h"

CONTENT_TYPE(LevelScroller);
CONTENT_TYPE(HomeScreenUI);

// Keeps only a view of the configs, so their owner has to outlive the scroller; HomeScreenUI holds
// it in _levelConfigSO. Source and data must be set before Reload asks for rows.
void LevelScroller::Init(std::span<const LevelConfig> levelConfigs, Ref<IHandleLevelItemClick> handler) {
  _levelConfigs = levelConfigs;
  _levelItemClickHandler = handler;
  _scroller->SetSource(*this);
  _scroller->Reload();
}

// Rounds up so that a last, partly filled row counts: 10 levels at 4 to a row give (10 + 3) / 4 =
// 3. The row prefab needs at least one cell, or this divides by zero.
int LevelScroller::GetNumberOfCells() const {
  int perRow = _rowViewPf->NumberOfCells();
  return (static_cast<int>(_levelConfigs.size()) + perRow - 1) / perRow;
}

void LevelScroller::ShowRow(int row, SceneObject& view) {
  int perRow = _rowViewPf->NumberOfCells();
  int first = row * perRow;
  view.SetName(fmt::format("Cell {} to {}", first, first + perRow - 1));
  view.Get<LevelItemRowView>()->SetData(_levelConfigs, first, _levelItemClickHandler);
}

void LevelScroller::LoadData() { _scroller->Refresh(); }

void LevelScroller::JumpTo(int levelId, Callback<int> onJumpCompleted) {
  // The position in the list decides the row, not the id itself: position 9 at 4 to a row is row
  // 2. An unknown id jumps to row 0.
  auto found = std::ranges::find(_levelConfigs, levelId, &LevelConfig::LevelId);
  int row = found == _levelConfigs.end()
                ? 0
                : static_cast<int>(found - _levelConfigs.begin()) / _rowViewPf->NumberOfCells();
  _scroller->JumpTo(row, {this, [row, onJumpCompleted] { onJumpCompleted(row); }});
}

Ref<LevelItemUI> LevelScroller::GetLevelItemUI(int levelId, int rowIndex) const {
  Ref<SceneObject> row = _scroller->RowView(rowIndex);
  return row ? row->Get<LevelItemRowView>()->GetLevelItemUI(levelId) : nullptr;
}

void HomeScreenUI::OnEnabled() {
  _buttons.Wire(this, {{_settingsButton, &HomeScreenUI::OnSettingButtonClick}});
}

// The rows need the configs, so the scroller is filled here, once DataManager has handed them
// over.
void HomeScreenUI::OnFirstFrame() {
  _levelConfigSO = DataManager::Instance().GetConfig<LevelConfigSO>();
  _scroller->Init(_levelConfigSO->Levels(), *this);
}

void HomeScreenUI::OnShow() {
  ScreenBase::OnShow();
  UIManager().Hide<GameplayPopupUI>();  // a lost level may still be there
  _goLockClick->SetActive(false);
  LevelManager::Instance().SetLevelType(::LevelType::Normal);
  LoadData();
}

void HomeScreenUI::OnHide() {
  ScreenBase::OnHide();
  _goLockClick->SetActive(false);
}

void HomeScreenUI::LoadData() {
  _scroller->LoadData();
  UpdateStarAmount();
}

void HomeScreenUI::UpdateStarAmount() {
  std::string amount = std::to_string(Tovari::SaveData::UserData::Player().Data().StarAmount);
  // The label itself serves as memory of the last amount, so the punch plays only when the number
  // has changed.
  if (amount == _starAmountTMP->Text()) return;
  _starAmountTMP->SetText(amount);
  PunchScale(*_starAmountTMP, {0.4f, 0.4f}, 0.4f, 2);
}

void HomeScreenUI::OnSettingButtonClick() {
  _goLockClick->SetActive(true);
  ViewButtons::Tap();
  UIManager().Show<SettingPopupUI>()->SetActionClose({this, [this] { _goLockClick->SetActive(false); }});
}

void HomeScreenUI::HandleLevelItemClick(LevelItemUI& levelItemClicked) {
  Ref<LevelItemUI> item = levelItemClicked;
  int levelId = item->LevelId();
  if (item->IsLocked()) {
    Ref<UnlockLevelPopupUI> popup = UIManager().Show<UnlockLevelPopupUI>();
    // The popup gets the same callback for both of its outcomes, so either one plays the lock
    // animation and then fetches the level.
    Callback<> showUnlocked(this, [this, levelId, item] { ShowUnlocked(levelId, item); });
    popup->SetCurrentLevelSelectedData(levelId, showUnlocked, showUnlocked);
    return;
  }
  // This tap only starts the download. Playing takes another tap once the level is there.
  if (!_levelConfigSO->GetLevelConfig(levelId, -1).LoadFromDevice()) return Download(levelId, item);
  _goLockClick->SetActive(true);
  LevelManager::Instance().PlayLevel(levelId, {this, [this] { UIManager().Hide<HomeScreenUI>(); }});
}

// Taps stay off until the lock has opened, and the download starts only then. The star count is
// refreshed at once, without waiting for the animation.
void HomeScreenUI::ShowUnlocked(int levelId, Ref<LevelItemUI> item) {
  _goLockClick->SetActive(true);
  item->UnlockAnimation({this, [this, levelId, item] {
                           _goLockClick->SetActive(false);
                           Download(levelId, item);
                         }});
  UpdateStarAmount();
}

void HomeScreenUI::PlayUnlockAnimation(int levelId) {
  _scroller->JumpTo(levelId,
                    {this, [this, levelId](int rowIndex) {
                       Ref<LevelItemUI> item = _scroller->GetLevelItemUI(levelId, rowIndex);
                       // The jump may end without an item for this level, for instance when its id
                       // isn't in the list. Then neither animation nor download starts.
                       if (!item) return;
                       item->UnlockAnimation({this, [this, levelId, item] { Download(levelId, item); }});
                     }});
}

// Nothing happens for a level that came with the game.
void HomeScreenUI::Download(int levelId, Ref<LevelItemUI> item) {
  // Scrolled out of sight, the item may show another level by now.
  auto isStillThere = [levelId, item] { return item->LevelId() == levelId; };
  LevelManager::Instance().DownloadLevel(
      levelId,
      {item.OrNull(),
       [=](float progress) {
         if (isStillThere()) item->UpdateDownloadProgress(progress);
       }},
      {item.OrNull(), [=](const AssetBundle* bundle) {
         if (isStillThere()) item->OnDoneDownload();
         // A null bundle means that the download failed. The toast names the level, since it
         // appears even if the item has moved on to another one.
         if (bundle) return;
         Device::ShowToast(fmt::format("Level {} didn't arrive. Tap it again!", levelId));
       }});
}
