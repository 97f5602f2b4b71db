/*
 * Gives each view its canvas group and manager, then shows and hides it by switching that group,
 * keeping a flag in step.
 */
#include "game/framework/UIBase.h"

#include "game/framework/FrameWorkUtility.h"
#include "game/framework/UIManager.h"

void UIBase::OnInit(::UIManager* uiManager) {
  _canvasGroup = Object().GetOrAdd<::CanvasGroup>();
  _uiManager = uiManager;
  FrameWorkUtility::SetActive(*_canvasGroup, false);
  _isShowing = false;
}

void UIBase::OnShow() {
  FrameWorkUtility::SetActive(*_canvasGroup, true);
  _isShowing = true;
}

void UIBase::OnHide() {
  FrameWorkUtility::SetActive(*_canvasGroup, false);
  _isShowing = false;
  // An override that skips the base call would keep its hold after hiding.
  _rest.GiveBack();
}

::UIManager& UIBase::UIManager() const { return *_uiManager; }

std::string UIBase::GetName() { return FullTypeName(typeid(*this)); }

CONTENT_TYPE(UIBase);
CONTENT_TYPE(ScreenBase);
CONTENT_TYPE(PopupBase);
