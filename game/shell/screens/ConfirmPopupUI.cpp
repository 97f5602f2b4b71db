/*
 * Asks a question for its caller: SetShowPopup stores the action, fills in the texts and shows the
 * panel, and the buttons then run the action or drop it. Several buttons can give the same answer,
 * all wired once at wake-up.
 */
#include "game/shell/screens/ConfirmPopupUI.h"

#include "game/services/AdsManager.h"
#include "game/shell/screens/UIAnimationHelper.h"

CONTENT_TYPE(ConfirmImageInPopup);
CONTENT_TYPE(ConfirmPopupUI);

void ConfirmPopupUI::OnWake() {
  for (const auto& button : _yesBtn) button->OnClick.Add(this, &ConfirmPopupUI::OnYes);
  for (const auto& button : _noBtn) button->OnClick.Add(this, &ConfirmPopupUI::OnNo);
}

void ConfirmPopupUI::SetShowPopup(const std::string& title, const std::string& content, Callback<> actionShow,
                                  PopupType type) {
  _actionShow = std::move(actionShow);
  _titleTMP->SetText(title);
  _contentTMP->SetText(content);
  OnShow();
  UIAnimationHelper::PlayShowAnimation(*this, *_tfPanel, 0.5f);
  // Types must be equal, not share a bit: for Skip, pictures marked None, Hint or Quit are
  // switched off.
  for (const auto& image : _contentImageList) image->Object().SetActive(image->Type == type);
}

void ConfirmPopupUI::OnShow() {
  UIBase::OnShow();
  _rest.Take();
  AdsManager::instance->ShowMRECsBottom(*this);
}

void ConfirmPopupUI::OnHide() {
  UIBase::OnHide();
  AdsManager::instance->HideMRECs();
}

void ConfirmPopupUI::OnYes() {
  ViewButtons::Tap();
  // Hides first, so that an action which asks another question through this popup doesn't get it
  // closed again.
  OnHide();
  _actionShow();
}

void ConfirmPopupUI::OnNo() {
  ViewButtons::Tap();
  _actionShow = {};
  OnHide();
}
