/*
 * Offers to skip the level in exchange for a reward video. Showing it takes the rest and puts up
 * the banner, hiding removes the banner, and the skip itself waits in the callback given to
 * ShowRewardVideo.
 */
#include "game/shell/screens/SkipPopupUI.h"

#include "game/services/AdsManager.h"
#include "game/shell/level/LevelManager.h"

CONTENT_TYPE(SkipPopupUI);

void SkipPopupUI::OnWake() {
  _buttons.Wire(this, {{_btnSkip, &SkipPopupUI::OnClickedSkip}, {_btnClose, &SkipPopupUI::OnClickedClose}});
}

void SkipPopupUI::OnShow() {
  UIBase::OnShow();
  _rest.Take();
  AdsManager::instance->ShowMRECsBottom(*this);
}

void SkipPopupUI::OnHide() {
  UIBase::OnHide();
  AdsManager::instance->HideMRECs();
}

void SkipPopupUI::OnClickedSkip() {
  ViewButtons::Tap();
  AdsManager::instance->ShowRewardVideo({this,
                                         [this] {
                                           // Hides before skipping, so this popup and its banner
                                           // are gone when the level manager moves on. Until the
                                           // callback runs the popup stays open, and the player
                                           // can still close it.
                                           OnHide();
                                           LevelManager::Instance().SkipLevel();
                                         }},
                                        "skip_level");
}

void SkipPopupUI::OnClickedClose() {
  ViewButtons::Tap();
  OnHide();
}
