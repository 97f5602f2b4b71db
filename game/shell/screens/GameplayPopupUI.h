#pragma once
#include "game/framework/UIBase.h"
#include "game/shell/screens/ViewButtons.h"

// What lies over a running level: home, skip, hint, and the button that ends a cut-scene.
class GameplayPopupUI : public UIBase {
 public:
  void OnShow() override;
  void OnHide() override;
  // For the ending, with the hearts: nothing covers it, and only it can be skipped. That button comes at a
  // touch.
  void FadeAway();
  // All buttons but the one for cut-scenes and the one that hides the panel.
  void SetActiveButtons(bool isActive);
  bool HasActiveButtons() const { return _homeBTN->Object().IsActive(); }
  // The one for cut-scenes.
  void SetActiveSkipButton(bool isActive);

  void OnEnabled() override;
  void OnFrame() override;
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
  bool _hasFaded = false;
  std::int64_t _fadedInFrame = 0;  // perhaps by a press, which then asks for nothing else
  float _skipGoesIn = 0;           // seconds
  ViewButtons _buttons;

  BOOST_DESCRIBE_CLASS(GameplayPopupUI, (UIBase), (SetActiveButtons, SetActiveSkipButton), (),
                       (_topLeftPanel, _homeBTN, _skipBTN, _hintBTN, _skipCutsceneBTN, _hideUIBTN,
                        _skipAdsIMG, _skipRests))
};
