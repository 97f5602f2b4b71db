/*
 * Pairs a toggle with the page it controls. Once TabToggle::OnInit has subscribed, a change of the
 * toggle reaches the page through OnShowToggleTab or OnHideToggleTab. Toggle, page and group must
 * be set before that, as they are used unchecked.
 */
#pragma once
#include "engine/canvas/Widgets.h"

// A page of a panel that its toggle shows and hides.
class TabBase : public Component {
 public:
  // Does nothing by itself; pages that need preparing override it.
  virtual void OnInit() {}
  virtual void OnShowTab();
  virtual void OnHideTab();

 protected:
  Ref<CanvasGroup> groupTab;

  BOOST_DESCRIBE_CLASS(TabBase, (Component), (OnInit, OnShowTab, OnHideTab), (groupTab), ())
};

class TabToggle : public Component {
 public:
  virtual void OnInit();
  virtual void OnShowToggleTab() { tab->OnShowTab(); }
  virtual void OnHideToggleTab() { tab->OnHideTab(); }
  // Only swaps the reference: neither the old nor the new page is shown or hidden.
  virtual void SetTab(TabBase& newTab) { tab = newTab; }
  // Doesn't touch the page itself, which follows through the toggle's change event.
  virtual void SetToggle(bool isOn) { togTab->SetOn(isOn); }

 protected:
  Ref<Toggle> togTab;
  Ref<TabBase> tab;

  BOOST_DESCRIBE_CLASS(TabToggle, (Component), (OnInit, SetToggle), (togTab, tab), ())
};
