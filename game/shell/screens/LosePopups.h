#pragma once
#include "engine/motion/Tween.h"
#include "game/framework/UIBase.h"
#include "game/shell/screens/ViewButtons.h"

// The first time the last heart breaks: play on for a video, or lose.
class ContinuePopupUI : public UIBase {
 public:
  void OnWake() override;
  void OnShow() override;
  void OnHide() override;

 private:
  void OnFreeButtonClicked();
  void OnHomeButtonClicked();

  Ref<Button> _freeButton;
  Ref<Button> _homeButton;
  ViewButtons _buttons;

  BOOST_DESCRIBE_CLASS(ContinuePopupUI, (UIBase), (), (), (_freeButton, _homeButton))
};

// The second time: the same offer, for four seconds.
class WhatAPityPopupUI : public UIBase {
 public:
  void OnShow() override;
  void OnHide() override;
  void OnEnabled() override;
  void OnDisabled() override { _buttons.Unwire(); }

 private:
  void SetRandomTitle();
  Task StartCountdown();
  void UpdateCountdownDisplay(float timeRemaining);
  void PlayClockAnimation();
  void PauseClockAnimation();
  void OnCloseButtonClicked();
  void OnPlayOnButtonClicked();

  Ref<SceneObject> _popupPanel;
  Ref<Button> _closeBTN;
  Ref<Button> _playOnBTN;
  Ref<Label> _timeCountDownTMP;
  Ref<Label> _titleTMP;
  Ref<SceneObject> _clockRT;
  Ref<SceneObject> _armPivotRT;
  Running _countdown;
  Tween _clockHand;
  ViewButtons _buttons;

  BOOST_DESCRIBE_CLASS(WhatAPityPopupUI, (UIBase), (), (),
                       (_popupPanel, _closeBTN, _playOnBTN, _timeCountDownTMP, _titleTMP, _clockRT,
                        _armPivotRT))
};

// The level is lost: again, on to the next, or home.
class LosePopupUI : public UIBase {
 public:
  void OnReplayButtonClicked();

  void OnWake() override;
  void OnShow() override;
  void OnHide() override;
  void OnEnabled() override;
  void OnDisabled() override { _buttons.Unwire(); }

 private:
  void SetDefaultPopupPos();
  void StartReplayBtnAnim();
  void StopReplayBtnAnim();
  void OnRetryButtonClicked();
  void OnSkipButtonClicked();
  void OnSkipNoAdsButtonClicked();
  void OnHomeButtonClicked();

  Ref<Button> _retryBTN;
  Ref<Button> _replayBTN;     // on to the next level for a video
  Ref<Button> _skipNoAdsBTN;  // the same for free, for a level that was won before
  Ref<Button> _homeButton;
  Ref<Picture> _popup;
  Vec2 _popupDefaultPos;
  ViewButtons _buttons;

  BOOST_DESCRIBE_CLASS(LosePopupUI, (UIBase), (), (),
                       (_retryBTN, _replayBTN, _skipNoAdsBTN, _homeButton, _popup))
};

// Offers the level once more; nobody shows it.
class RevivePopup : public UIBase {
 public:
  void OnWake() override;

 private:
  void OnClickedRevive();
  void OnClickedClose();

  Ref<Button> _btnRevive;
  Ref<Button> _btnClose;
  ViewButtons _buttons;

  BOOST_DESCRIBE_CLASS(RevivePopup, (UIBase), (), (), (_btnRevive, _btnClose))
};
