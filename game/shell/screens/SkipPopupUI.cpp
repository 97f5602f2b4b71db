#include "game/shell/screens/SkipPopupUI.h"

#include "game/framework/UIManager.h"
#include "game/services/AdsManager.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/screens/SettingPopupUI.h"

CONTENT_TYPE(SkipPopupUI);

void SkipPopupUI::OnWake() {
  _buttons.Wire(this, {{_btnSkip, &SkipPopupUI::OnClickedSkip}, {_btnClose, &SkipPopupUI::OnClickedClose}});
}

void SkipPopupUI::OnShow() {
  UIBase::OnShow();
  LevelManager::Instance().PauseTime();
  AdsManager::instance->ShowMRECsBottom(*this);
}

void SkipPopupUI::OnClickedSkip() {
  ViewButtons::Tap();
  AdsManager::instance->ShowRewardVideo({this,
                                         [this] {
                                           LevelManager::Instance().SkipLevel();
                                           UIManager().Hide<SettingPopupUI>();
                                           OnHide();
                                         }},
                                        "skip_level");
}

void SkipPopupUI::OnClickedClose() {
  ViewButtons::Tap();
  OnHide();
  LevelManager::Instance().ContinueTime();
  AdsManager::instance->HideMRECs();
}
