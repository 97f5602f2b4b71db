/*
 * Declares the popup that ends a level, and keeps the result it shows. SetInfo fills in the stars
 * and the time, OnShow plays them out through a routine, and the buttons are wired for as long as
 * the popup is enabled.
 */
#pragma once
#include "engine/draw/Effect.h"
#include "engine/motion/Clip.h"
#include "game/framework/UIBase.h"
#include "game/shell/screens/ViewButtons.h"

// Closes every won or skipped level: stars, a compliment, and the ways on.
class WinPopupUI : public UIBase {
 public:
  // Before showing it.
  void SetInfo(int star, int playTimeTotalSeconds);
  int Stars() const { return _currentLevelStar; }

  void OnShow() override;
  void OnHide() override;
  void OnEnabled() override;
  void OnDisabled() override { _buttons.Unwire(); }

 private:
  Task PlayShowAnimation();
  void OnReplayButtonClicked();
  void OnHomeButtonClicked();
  void OnNextButtonClicked();

  Ref<SceneObject> _popupPanel;
  Ref<Button> _replayButton;
  Ref<Button> _nextButton;
  Ref<Button> _homeButton;
  Ref<Label> timeText;
  std::vector<Ref<Picture>> _stars;
  // Runs parallel to _stars: burst i plays when star i lands, so both lists need the same order
  // and enough entries for the highest star count.
  std::vector<Ref<Effect>> _starsFx;
  Ref<Effect> _confettiFx;
  Image _claimStarSprite;
  Image _unClaimStarSprite;
  Ref<ClipPlayer> _headerAnimation;
  std::vector<std::string> _complimentList;
  Ref<Label> _txtCompliment;
  Ref<Label> _txtCompliment2;
  // Set by SetInfo and not reset by showing or hiding, so Stars keeps answering with the last
  // result.
  int _currentLevelStar = 0;
  int _currentLevelTime = 0;
  // Kept so that a new showing can stop the routine of the one before.
  Running _showAnimation;
  ViewButtons _buttons;

  BOOST_DESCRIBE_CLASS(WinPopupUI, (UIBase), (), (),
                       (_popupPanel, _replayButton, _nextButton, _homeButton, timeText, _stars, _starsFx,
                        _confettiFx, _claimStarSprite, _unClaimStarSprite, _headerAnimation, _complimentList,
                        _txtCompliment, _txtCompliment2))
};
