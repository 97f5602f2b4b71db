#pragma once
#include "game/framework/UIBase.h"
#include "game/shell/screens/ViewButtons.h"

// Offers to skip a level that was never won, for a video.
class SkipPopupUI : public UIBase {
 public:
  void OnWake() override;
  void OnShow() override;
  void OnHide() override;

 private:
  void OnClickedSkip();
  void OnClickedClose();

  Ref<Button> _btnSkip;
  Ref<Button> _btnClose;
  ViewButtons _buttons;

  BOOST_DESCRIBE_CLASS(SkipPopupUI, (UIBase), (), (), (_btnSkip, _btnClose))
};
