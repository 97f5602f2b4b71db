/*
 * Joins toggles to pages: a change of the toggle shows or hides the page's group.
 */
#include "game/framework/TabBase.h"

#include "game/framework/FrameWorkUtility.h"

void TabBase::OnShowTab() { FrameWorkUtility::SetActive(*groupTab, true); }
void TabBase::OnHideTab() { FrameWorkUtility::SetActive(*groupTab, false); }

void TabToggle::OnInit() {
  // Goes through the virtual methods, so a derived toggle's overrides are the ones called.
  togTab->OnChanged.Add(this, [this](bool isOn) { isOn ? OnShowToggleTab() : OnHideToggleTab(); });
}

CONTENT_TYPE(TabBase);
CONTENT_TYPE(TabToggle);
