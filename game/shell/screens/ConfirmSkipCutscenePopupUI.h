#pragma once
#include "game/framework/UIBase.h"
#include "game/shell/screens/ViewButtons.h"

// Keeps what ends the running cut-scene. Its face would ask for a video first, but nobody shows it.
class ConfirmSkipCutscenePopupUI : public UIBase {
 public:
  void SetSkipEvent(Callback<> onYes) { _onYes = std::move(onYes); }
  void RemoveSkipEvent() { _onYes = {}; }
  void OnSkip();

  void OnShow() override;
  void OnHide() override;
  void OnEnabled() override;
  void OnDisabled() override { _buttons.Unwire(); }

 private:
  void OnYesButtonClicked();
  void OnNoButtonClicked();

  Callback<> _onYes;
  Ref<Button> _btnYes;
  Ref<Button> _btnNo;
  ViewButtons _buttons;

  BOOST_DESCRIBE_CLASS(ConfirmSkipCutscenePopupUI, (UIBase), (), (), (_btnYes, _btnNo))
};
