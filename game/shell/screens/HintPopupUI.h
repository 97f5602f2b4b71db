/*
 * Declares the hint popup and the dot that stands for each of its pages. The popup owns the
 * current index and a copy of the level's pictures, while whether a hint is unlocked is kept by
 * LevelManager and passed to the dots as a flag. Buttons are wired in OnEnabled and unwired in
 * OnDisabled, so the two have to stay a pair.
 */
#pragma once
#include "game/framework/UIBase.h"
#include "game/shell/screens/ViewButtons.h"

// One page dot.
class HintPage : public Component {
 public:
  void SetState(bool isHighlight, bool hasWatchedHint);
  SceneObject& GoDotNormal() const { return *_goDotNormal; }
  SceneObject& GoDotHighlight() const { return *_goDotHighlight; }
  SceneObject& GoAds() const { return *_goAds; }

 private:
  Ref<SceneObject> _goDotNormal;
  Ref<SceneObject> _goDotHighlight;
  Ref<SceneObject> _goAds;
  Ref<Picture> _dot = ".";  // what lies under all three
  // Widths of _dot; the height is left as it is.
  int _normalWidth = 40;
  int _highlightWithAdsWidth = 68;

  BOOST_DESCRIBE_CLASS(HintPage, (Component), (), (),
                       (_goDotNormal, _goDotHighlight, _goAds, _dot, _normalWidth, _highlightWithAdsWidth))
};

// Shows the level's hint pictures, each once it is unlocked for a video or for stars. The level stands still.
class HintPopupUI : public UIBase {
 public:
  // Counts the dots that the popup has, which is the upper limit for hints and not the number in
  // this level.
  int PageCount() const { return static_cast<int>(_hintPages.size()); }
  // Redraws dots, picture and arrows for the page, so it has to run after OnShow has filled
  // _hintSprites.
  void ShowHintIndex(int index);
  void ShowHint(bool isShow);

  void OnShow() override;
  void OnEnabled() override;
  void OnDisabled() override { _buttons.Unwire(); }

 private:
  void OnContinueButtonClicked();
  void OnNextHintButtonClicked();
  void OnPrevButtonClicked();
  void OnUnlockByStarButtonClicked();
  void OnWatchHintButtonClicked();
  void UpdateHintData();
  void ShowPages(int count);

  Ref<SceneObject> _goAskForHint;
  Ref<SceneObject> _goShowHint;
  Ref<SceneObject> _goNoHints;
  Ref<SceneObject> _goCantUseStar;
  Ref<SceneObject> _popupPanel;
  Ref<Picture> _hintIMG;
  Ref<Button> _continueBTN;
  Ref<Button> _nextHintBTN;
  Ref<Button> _prevHintBTN;
  Ref<Button> _adsBTN;
  Ref<Button> _spendStarBTN;
  std::vector<Ref<HintPage>> _hintPages;
  // Filled anew at each OnShow and never longer than _hintPages.
  std::vector<Image> _hintSprites;
  int _currentHint = 0;
  ViewButtons _buttons;

  BOOST_DESCRIBE_CLASS(HintPopupUI, (UIBase), (), (),
                       (_goAskForHint, _goShowHint, _goNoHints, _goCantUseStar, _popupPanel, _hintIMG,
                        _continueBTN, _nextHintBTN, _prevHintBTN, _adsBTN, _spendStarBTN, _hintPages))
};
