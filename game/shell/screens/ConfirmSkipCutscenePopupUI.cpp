#include "game/shell/screens/ConfirmSkipCutscenePopupUI.h"

#include "engine/base/Log.h"
#include "game/services/AdsManager.h"
#include "game/shell/level/TimeScaleWatcher.h"

CONTENT_TYPE(ConfirmSkipCutscenePopupUI);

void ConfirmSkipCutscenePopupUI::OnSkip() {
  // The action may clear itself.
  Callback<> onYes = _onYes;
  onYes();
  Log::Info("Skip");
}

void ConfirmSkipCutscenePopupUI::OnShow() {
  UIBase::OnShow();
  TimeScaleWatcher::ChangeTimeScale(0);
  _onShowing(true);
  AdsManager::instance->ShowMRECsBottom(*this);
}

void ConfirmSkipCutscenePopupUI::OnHide() {
  UIBase::OnHide();
  TimeScaleWatcher::ChangeTimeScale(1);
  _onShowing(false);
  AdsManager::instance->HideMRECs();
}

void ConfirmSkipCutscenePopupUI::OnEnabled() {
  _buttons.Wire(this, {{_btnYes, &ConfirmSkipCutscenePopupUI::OnYesButtonClicked},
                       {_btnNo, &ConfirmSkipCutscenePopupUI::OnNoButtonClicked}});
}

void ConfirmSkipCutscenePopupUI::OnYesButtonClicked() {
  ViewButtons::Tap();
  AdsManager::instance->ShowRewardVideo({this,
                                         [this] {
                                           OnHide();
                                           Callback<> onYes = _onYes;
                                           onYes();
                                         }},
                                        "skip_level_game_play");
}

void ConfirmSkipCutscenePopupUI::OnNoButtonClicked() {
  ViewButtons::Tap();
  OnHide();
}
