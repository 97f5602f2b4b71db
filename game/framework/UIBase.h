#pragma once
#include <string>

#include "engine/canvas/Widgets.h"
#include "game/framework/LevelRest.h"

class UIManager;

// What lies on top of what.
enum class EUILayer { Screen, Popup, AlwaysOnTop };
BOOST_DESCRIBE_ENUM(EUILayer, Screen, Popup, AlwaysOnTop)

// The base of every screen and popup. Showing and hiding change only its canvas group; its object stays
// active. What overrides an operation calls the base's.
class UIBase : public Component {
 public:
  virtual void OnInit(::UIManager* uiManager);  // hides it; the loading screen has no manager
  virtual void OnShow();
  virtual void OnHide();
  virtual void OnRelease() {}
  virtual bool OnBack() { return false; }  // true if it took the step back
  virtual std::string GetName();           // the full type name
  virtual EUILayer GetLayer() { return _uiLayer; }

  bool IsShowing() const { return _isShowing; }
  ::CanvasGroup& CanvasGroup() const { return *_canvasGroup; }
  ::UIManager& UIManager() const;

 protected:
  bool _isShowing = false;
  EUILayer _uiLayer = EUILayer::Popup;
  Ref<::CanvasGroup> _canvasGroup;
  Ref<::UIManager> _uiManager;
  LevelRest::Hold _rest;  // of those that stop the level while they show; hiding gives it back

  BOOST_DESCRIBE_CLASS(UIBase, (Component), (OnShow, OnHide), (_uiLayer), ())
};

class ScreenBase : public UIBase {
 public:
  EUILayer GetLayer() override { return EUILayer::Screen; }

  BOOST_DESCRIBE_CLASS(ScreenBase, (UIBase), (), (), ())
};

class PopupBase : public UIBase {
 public:
  EUILayer GetLayer() override { return EUILayer::Popup; }

  BOOST_DESCRIBE_CLASS(PopupBase, (UIBase), (), (), ())
};
