#pragma once
#include "game/framework/UIBase.h"
#include "game/shell/screens/ViewButtons.h"

// What lies over a running level: home, skip, hint, and the button that ends a cut-scene.
class GameplayPopupUI : public UIBase {
 public:
  void OnShow() override;
  void OnHide() override;
  // With the hearts, and takes no press any more. Only a cut-scene of the ending may still be skipped.
  void FadeAway();
  // All buttons but the one for cut-scenes and the one that hides the panel.
  void SetActiveButtons(bool isActive);
  bool HasActiveButtons() const { return _homeBTN->Object().IsActive(); }
  // The one for cut-scenes.
  void SetActiveSkipButton(bool isActive);

  void OnEnabled() override;
  void OnDisabled() override { _buttons.Unwire(); }

 private:
  void OnHomeButtonClicked();
  void OnSkipButtonClicked();
  void OnHintButtonClicked();
  void OnSkipCutsceneButtonClicked();
  void OnHideUI();
  void SetFaded(bool isFaded, float seconds);

  Ref<SceneObject> _topLeftPanel;
  Ref<Button> _homeBTN;
  Ref<Button> _skipBTN;
  Ref<Button> _hintBTN;
  Ref<Button> _skipCutsceneBTN;
  Ref<Button> _hideUIBTN;
  Ref<Picture> _skipAdsIMG;
  Ref<SceneObject> _skipRests;  // lies over it where there is no next level
  bool _isShowUI = false;
  ViewButtons _buttons;

  BOOST_DESCRIBE_CLASS(GameplayPopupUI, (UIBase), (SetActiveButtons, SetActiveSkipButton), (),
                       (_topLeftPanel, _homeBTN, _skipBTN, _hintBTN, _skipCutsceneBTN, _hideUIBTN,
                        _skipAdsIMG, _skipRests))
};
