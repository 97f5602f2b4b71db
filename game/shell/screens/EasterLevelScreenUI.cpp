/*
 * Lays out the Easter levels in one scrolling list and reacts to taps on them. SpawnLevelItems
 * puts the items into containers and then names the screen as the list's source, which supplies a
 * single row holding all containers. A tap plays an unlocked level or opens the popup for a locked
 * one, and an unlock event updates the matching item while the screen is enabled. The popup passes
 * its answers on through callbacks, and the toast plays a short sequence by itself.
 */
#include "game/shell/screens/EasterLevelScreenUI.h"

#include "game/framework/UIManager.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/progress/LevelConfig.h"
#include "game/shell/screens/HomeScreenUI.h"
#include "game/shell/screens/SettingPopupUI.h"
#include "game/shell/screens/UIAnimationHelper.h"

CONTENT_TYPE(FakeLockToast);
CONTENT_TYPE(LevelItemContainer);
CONTENT_TYPE(EasterLevelScreenUI);
CONTENT_TYPE(UnlockEasterLevelPopupUI);

void FakeLockToast::OnWake() { _canvasGroup = Object().Get<CanvasGroup>(); }

void FakeLockToast::Show() {
  constexpr float kMove = 0.4f;
  // An earlier showing leaves the toast raised, so each one starts from the origin and fully
  // transparent.
  SetLocalPosition({});
  _canvasGroup->SetAlpha(0);
  // Ends a sequence that is still running, which would otherwise go on changing the same alpha and
  // position.
  _sq.Kill();
  auto fade = [this](float from, float to) {
    return Animate(*this, from, to, kMove, [this](float alpha) { _canvasGroup->SetAlpha(alpha); });
  };
  // Fades in while rising to 48, waits, then fades out while rising on to 96: 0.4 + 0.6 + 0.4 =
  // 1.4 seconds in all.
  _sq = Sequence(*this)
            .Then(fade(0, 1))
            .With(MoveY(*this, 48, kMove).Local())
            .Wait(0.6f)
            .Then(fade(1, 0))
            .With(MoveY(*this, 96, kMove).Local());
}

void EasterLevelScreenUI::OnEnabled() {
  _buttons.Wire(this, {{_settingsButton, &EasterLevelScreenUI::OnSettingButtonClick},
                       {_addKeyButton, &EasterLevelScreenUI::OnAddKeyButtonClicked},
                       {_backButton, &EasterLevelScreenUI::OnBackButtonClicked}});
  // The event is static and outlives the screen, so OnDisabled has to remove this listener again.
  Tovari::SaveData::UserData::OnUnlockLevel.Add(this, &EasterLevelScreenUI::OnUnlockLevel);
}

void EasterLevelScreenUI::OnDisabled() {
  _buttons.Unwire();
  Tovari::SaveData::UserData::OnUnlockLevel.Remove(this, &EasterLevelScreenUI::OnUnlockLevel);
}

void EasterLevelScreenUI::OnInit(::UIManager* uiManager) {
  ScreenBase::OnInit(uiManager);
  _levelConfigSO = DataManager::Instance().GetConfig<LevelConfigSO>();
}

void EasterLevelScreenUI::OnShow() {
  UIManager().Hide<EasterLevelScreenUI>();
  ScreenBase::OnShow();
  LevelManager::Instance().SetLevelType(::LevelType::Easter);
}

void EasterLevelScreenUI::OnHide() {
  ScreenBase::OnHide();
  _nextKeyCountdownTMP->SetText("");
}

// Pairs of levels, and every fifth by itself, larger.
void EasterLevelScreenUI::SpawnLevelItems(std::span<const LevelConfig> entries) {
  int inContainer = 0;
  for (std::size_t i = 0; i < entries.size(); ++i) {
    // Seven levels give the containers 1-2, 3-4, 5 and 6-7. Four small items come before each big
    // one and fill two containers, so a big one always starts a new container.
    bool isBig = (i + 1) % 5 == 0;
    if (inContainer == 0) {
      _levelItemContainers.push_back(_levelItemContainerTemplate.Make(&_itemsScrollRect->Object()));
    }
    LevelItemContainer& container = *_levelItemContainers.back();
    LevelItemUI& item = (isBig ? _bigLevelItemTemplate : _levelItemTemplate).Make(&container.Object());
    item.LoadConfig(entries[i].LevelId, entries[i].LevelIcon, *this, -1);
    // Puts the pair half an item width to the left and right of the middle: -0.5 for the first,
    // +0.5 for the second. A big item keeps the position from its template.
    if (!isBig) item.SetLocalPosition({(static_cast<float>(inContainer) - 0.5f) * container.ItemWidth(), 0});
    _levelItems.push_back(item);
    inContainer = isBig ? 0 : (inContainer + 1) % 2;
  }
  // Comes last, when the containers that RowCount and RowHeight count are in place.
  _itemsScrollRect->SetSource(*this);
}

float EasterLevelScreenUI::RowHeight(int /*row*/) {
  return static_cast<float>(_levelItemContainers.size()) * _levelItemContainerTemplate->Height();
}

void EasterLevelScreenUI::ShowRow(int row, SceneObject& view) {
  // Positions are measured from the middle of the row, and the containers are stacked downwards
  // from its upper edge. Three of height 100 make a row of 300, so their centres lie at 100, 0 and
  // -100.
  float top = RowHeight(row) / 2;
  for (const auto& container : _levelItemContainers) {
    container->Object().SetParent(&view, false);
    container->SetLocalPosition({0, top - container->Height() / 2});
    top -= container->Height();
  }
}

void EasterLevelScreenUI::UpdateNextKeyCountdownText(float seconds) {
  // Fractions are cut off and whole hours dropped: 125.9 seconds read "02m05s", and so do 3725. At
  // zero or below the text is empty.
  int whole = static_cast<int>(seconds);
  _nextKeyCountdownTMP->SetText(seconds > 0 ? fmt::format("{:02}m{:02}s", whole / 60 % 60, whole % 60) : "");
}

void EasterLevelScreenUI::HandleLevelItemClick(LevelItemUI& levelItemClicked) {
  int levelId = levelItemClicked.LevelId();
  if (levelItemClicked.IsLocked()) {
    UIManager().Show<UnlockEasterLevelPopupUI>()->SetCurrentLevelSelectedData(levelId, {});
    return;
  }
  // Hiding is handed over as a callback, so the screen stays until PlayLevel runs it.
  LevelManager::Instance().PlayLevel(levelId, {this, [this] { OnHide(); }}, ::LevelType::Easter);
}

void EasterLevelScreenUI::OnSettingButtonClick() {
  ViewButtons::Tap();
  UIManager().Show<SettingPopupUI>();
}

void EasterLevelScreenUI::OnAddKeyButtonClicked() { ViewButtons::Tap(); }

void EasterLevelScreenUI::OnBackButtonClicked() {
  ViewButtons::Tap();
  UIManager().Show<HomeScreenUI>();
  OnHide();
}

void EasterLevelScreenUI::OnUnlockLevel(int levelId) {
  auto found =
      std::ranges::find_if(_levelItems, [&](const auto& item) { return item->LevelId() == levelId; });
  // An unlocked level that has no item here is ignored.
  if (found != _levelItems.end()) (*found)->SetLockStatus(false);
}

void UnlockEasterLevelPopupUI::OnEnabled() {
  _buttons.Wire(this, {{_watchAdsButton, &UnlockEasterLevelPopupUI::OnWatchAdsButtonClicked},
                       {_closeButton, &UnlockEasterLevelPopupUI::OnCloseButtonClicked}});
}

void UnlockEasterLevelPopupUI::SetCurrentLevelSelectedData(int currentLevelSelectedID,
                                                           Callback<> onWatchAds) {
  _currentLevelSelectedID = currentLevelSelectedID;
  _onWatchAds = std::move(onWatchAds);
}

void UnlockEasterLevelPopupUI::OnShow() {
  UIBase::OnShow();
  // Drops the action of an earlier showing, so a new one must be set after the popup is shown.
  _actionClose = {};
  UIAnimationHelper::PlayShowAnimation(*this, *_popupPanel, 0.5f);
}

void UnlockEasterLevelPopupUI::OnHide() {
  UIBase::OnHide();
  _actionClose();
}

void UnlockEasterLevelPopupUI::OnWatchAdsButtonClicked() {
  ViewButtons::Tap();
  // Hiding runs the close action, which therefore comes before the action for this button.
  OnHide();
  _onWatchAds();
}

void UnlockEasterLevelPopupUI::OnCloseButtonClicked() {
  ViewButtons::Tap();
  OnHide();
}
