/*
 * Holds the action that ends a cut-scene and runs it, either directly through OnSkip or, after the
 * yes button, from the callback handed to the reward video. Answering no only hides the popup and
 * keeps the action for later.
 */
#include "game/shell/screens/ConfirmSkipCutscenePopupUI.h"

#include "engine/base/Log.h"
#include "game/services/AdsManager.h"

CONTENT_TYPE(ConfirmSkipCutscenePopupUI);

void ConfirmSkipCutscenePopupUI::OnSkip() {
  // The action may clear itself.
  Callback<> onYes = _onYes;
  onYes();
  Log::Info("Skip");
}

void ConfirmSkipCutscenePopupUI::OnShow() {
  UIBase::OnShow();
  _rest.Take();
  AdsManager::instance->ShowMRECsBottom(*this);
}

void ConfirmSkipCutscenePopupUI::OnHide() {
  UIBase::OnHide();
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
                                           // Hiding waits for this callback; the tap itself leaves
                                           // the popup open.
                                           OnHide();
                                           // Copied as in OnSkip, because the action may call
                                           // RemoveSkipEvent while it runs.
                                           Callback<> onYes = _onYes;
                                           onYes();
                                         }},
                                        "skip_level_game_play");
}

void ConfirmSkipCutscenePopupUI::OnNoButtonClicked() {
  ViewButtons::Tap();
  OnHide();
}
