/*
 * Unlocks the selected level, paid for with stars or with a reward video. The caller hands over
 * the level and one callback for each way through SetCurrentLevelSelectedData; both ways unlock
 * that level in the player's data, run their callback and hide the popup, though in a different
 * order.
 */
#include "game/shell/screens/UnlockLevelPopupUI.h"

#include "game/services/AdsManager.h"
#include "game/services/AnalyticsManager.h"
#include "game/shell/Define.h"
#include "game/shell/progress/LevelConfig.h"
#include "game/shell/progress/UserData.h"
#include "game/shell/screens/LevelItemUI.h"
#include "game/shell/screens/UIAnimationHelper.h"

CONTENT_TYPE(UnlockLevelPopupUI);

void UnlockLevelPopupUI::OnEnabled() {
  _buttons.Wire(this, {{_watchAdsButton, &UnlockLevelPopupUI::OnWatchAdsButtonClicked},
                       {_closeButton, &UnlockLevelPopupUI::OnCloseButtonClicked},
                       {_unlockButton, &UnlockLevelPopupUI::OnUnlockButtonClicked}});
}

void UnlockLevelPopupUI::SetCurrentLevelSelectedData(int currentLevelSelectedID, Callback<> onWatchAds,
                                                     Callback<> onUnlockWithStars) {
  _currentLevelSelectedID = currentLevelSelectedID;
  _onWatchAds = std::move(onWatchAds);
  _onUnlockStars = std::move(onUnlockWithStars);
  auto table = DataManager::Instance().GetConfig<LevelConfigSO>();
  constexpr float kDiscWidth = 290;
  ShowOnDisc(*_imgLevelThumb, table->GetLevelConfig(currentLevelSelectedID, -1).LevelIcon, kDiscWidth);
}

void UnlockLevelPopupUI::OnShow() {
  UIBase::OnShow();
  // Clears just the close action; the level and the two unlock callbacks stay as last set.
  _actionClose = {};
  UIAnimationHelper::PlayShowAnimation(*this, *_popupPanel, 0.5f);
  // Decided once for each showing, while the unlock button asks CanBuy again when tapped.
  _goCantUseStar->SetActive(!Tovari::SaveData::UserData::Player().CanBuy());
  AdsManager::instance->ShowMRECsBottom(*this);
}

void UnlockLevelPopupUI::OnHide() {
  UIBase::OnHide();
  // Runs however the popup hides: by the close button, after a purchase or after a video.
  _actionClose();
  AdsManager::instance->HideMRECs();
}

void UnlockLevelPopupUI::OnCloseButtonClicked() {
  ViewButtons::Tap();
  OnHide();
}

void UnlockLevelPopupUI::OnUnlockButtonClicked() {
  auto& player = Tovari::SaveData::UserData::Player();
  // Without enough stars the tap ends here, before anything is spent or unlocked.
  if (!player.CanBuy()) return;
  player.SpendStar(Define::Constant::PRICE);
  player.UnlockLevel(_currentLevelSelectedID);
  _onUnlockStars();
  // Hiding follows the unlock here, so the close action runs after _onUnlockStars and finds the
  // level already unlocked.
  OnHide();
  AnalyticsManager::instance->LogSpendVirtualCurrency(_currentLevelSelectedID, Define::Constant::PRICE);
}

void UnlockLevelPopupUI::OnWatchAdsButtonClicked() {
  ViewButtons::Tap();
  AdsManager::instance->ShowRewardVideo(
      {this,
       [this] {
         // Hiding comes first here, so the close action runs before the level is unlocked and
         // before _onWatchAds.
         OnHide();
         Tovari::SaveData::UserData::Player().UnlockLevel(_currentLevelSelectedID);
         _onWatchAds();
       }},
      "unlock_level ");
}
