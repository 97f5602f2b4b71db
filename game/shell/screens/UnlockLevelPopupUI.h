/*
 * Declares the popup that sells one level, with the state its two ways of paying share. The level
 * and the unlock callbacks come from SetCurrentLevelSelectedData, while the close action is set
 * separately, after the showing.
 */
#pragma once
#include "game/framework/UIBase.h"
#include "game/shell/screens/ViewButtons.h"

// Unlocks a level for three stars or for a video.
class UnlockLevelPopupUI : public UIBase {
 public:
  void SetCurrentLevelSelectedData(int currentLevelSelectedID, Callback<> onWatchAds,
                                   Callback<> onUnlockWithStars);
  // What hiding does besides. Every showing clears it.
  void SetActionClose(Callback<> actionClose) { _actionClose = std::move(actionClose); }
  // Shows nothing itself: it just stores the action, so the popup has to be shown before this
  // call.
  void ShowWithCloseAction(Callback<> actionClose) { SetActionClose(std::move(actionClose)); }

  void OnShow() override;
  void OnHide() override;
  void OnEnabled() override;
  // Pairs with OnEnabled, which wires the buttons anew each time; without it the listeners would
  // pile up.
  void OnDisabled() override { _buttons.Unwire(); }

 private:
  void OnCloseButtonClicked();
  void OnUnlockButtonClicked();
  void OnWatchAdsButtonClicked();

  Ref<SceneObject> _popupPanel;
  Ref<Button> _watchAdsButton;
  Ref<Button> _unlockButton;
  Ref<Button> _closeButton;
  Ref<Picture> _imgLevelThumb;
  Ref<SceneObject> _goCantUseStar;
  Callback<> _actionClose;
  Callback<> _onWatchAds;
  Callback<> _onUnlockStars;
  // Read when the unlock happens, which for a video is well after the tap.
  int _currentLevelSelectedID = 0;
  ViewButtons _buttons;

  BOOST_DESCRIBE_CLASS(UnlockLevelPopupUI, (UIBase), (), (),
                       (_popupPanel, _watchAdsButton, _unlockButton, _closeButton, _imgLevelThumb,
                        _goCantUseStar))
};
