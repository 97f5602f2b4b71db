/*
 * Declares the Easter level screen with the pieces it is made of: a toast, a container for level
 * items and the popup for locked levels. The screen is at once the handler for taps on its items
 * and the source of its scroll list. It creates containers and items from templates and keeps
 * references to both, for laying out the row and for finding an item when its level is unlocked.
 */
#pragma once
#include "engine/canvas/ScrollList.h"
#include "engine/motion/Tween.h"
#include "game/framework/UIBase.h"
#include "game/shell/progress/UserData.h"
#include "game/shell/screens/LevelItemUI.h"
#include "game/shell/screens/ViewButtons.h"

// A small message that rises, stays a moment and fades.
class FakeLockToast : public Component {
 public:
  void Show();
  void OnWake() override;

 private:
  // Looked up on the toast's own object in OnWake, so Show relies on OnWake having run.
  Ref<CanvasGroup> _canvasGroup;
  // Kept so that a new Show can stop the sequence of the last one.
  Tween _sq;

  BOOST_DESCRIBE_CLASS(FakeLockToast, (Component), (Show), (), ())
};

// Holds level items side by side: two, or a big one.
class LevelItemContainer : public Component {
 public:
  float Height() const { return _height; }
  float ItemWidth() const { return _itemWidth; }

 private:
  float _height = 0;
  // The distance between the centres of two small items; each sits half of it away from the
  // middle.
  float _itemWidth = 0;

  BOOST_DESCRIBE_CLASS(LevelItemContainer, (Component), (), (), (_height, _itemWidth))
};

// The home of the Easter levels. "Home" leads here from one of them.
class EasterLevelScreenUI : public ScreenBase, public IHandleLevelItemClick, public IListSource {
 public:
  // Appends to what is there already, so a second call adds its levels below the first ones. The
  // pattern of pairs and big items starts afresh with each call.
  void SpawnLevelItems(std::span<const LevelConfig> entries);
  void ShowFakeLockToast() { _fakeLockToast->Show(); }
  void KeyManager_OnTimerChanged(float seconds) { UpdateNextKeyCountdownText(seconds); }
  void UpdateNextKeyCountdownText(float seconds);
  void HandleLevelItemClick(LevelItemUI& levelItemClicked) override;

  void OnInit(::UIManager* uiManager) override;
  void OnShow() override;
  void OnHide() override;
  void OnEnabled() override;
  void OnDisabled() override;

  // The list scrolls all containers as one long row.
  int RowCount() override { return _levelItemContainers.empty() ? 0 : 1; }
  float RowHeight(int row) override;
  void ShowRow(int row, SceneObject& view) override;

 private:
  void OnSettingButtonClick();
  void OnAddKeyButtonClicked();
  void OnBackButtonClicked();
  void OnUnlockLevel(int levelId);

  Ref<Button> _settingsButton;
  Ref<Label> _keyCountTMP;
  Ref<Label> _nextKeyCountdownTMP;
  Ref<Button> _addKeyButton;
  Ref<Button> _backButton;
  Ref<ScrollList> _itemsScrollRect;
  std::vector<Ref<LevelItemUI>> _levelItems;
  // In order from top to bottom, as ShowRow stacks them.
  std::vector<Ref<LevelItemContainer>> _levelItemContainers;
  // RowHeight multiplies this template's height by the number of containers, while ShowRow adds up
  // their own heights. The two agree as long as each container keeps the height of the template.
  Template<LevelItemContainer> _levelItemContainerTemplate;
  Template<LevelItemUI> _levelItemTemplate;
  Template<LevelItemUI> _bigLevelItemTemplate;
  Ref<FakeLockToast> _fakeLockToast;
  Ref<LevelConfigSO> _levelConfigSO;
  ViewButtons _buttons;

  BOOST_DESCRIBE_CLASS(EasterLevelScreenUI, (ScreenBase), (), (),
                       (_settingsButton, _keyCountTMP, _nextKeyCountdownTMP, _addKeyButton, _backButton,
                        _itemsScrollRect, _levelItemContainerTemplate, _levelItemTemplate,
                        _bigLevelItemTemplate, _fakeLockToast))
};

// Asks before an Easter level opens. It shows no video and unlocks nothing itself.
class UnlockEasterLevelPopupUI : public UIBase {
 public:
  // Replaces the callback of the last call. Showing the popup doesn't clear it, unlike the close
  // action, so each use should set its own.
  void SetCurrentLevelSelectedData(int currentLevelSelectedID, Callback<> onWatchAds);
  // What hiding does besides. Every showing clears it.
  void SetActionClose(Callback<> actionClose) { _actionClose = std::move(actionClose); }
  // Only stores the action and shows nothing. It belongs after the popup's showing, which would
  // clear it.
  void ShowWithCloseAction(Callback<> actionClose) { SetActionClose(std::move(actionClose)); }

  void OnShow() override;
  void OnHide() override;
  void OnEnabled() override;
  void OnDisabled() override { _buttons.Unwire(); }

 private:
  void OnWatchAdsButtonClicked();
  void OnCloseButtonClicked();

  Ref<SceneObject> _popupPanel;
  Ref<Button> _watchAdsButton;
  Ref<Button> _closeButton;
  Ref<Picture> _imgLevelThumb;
  // Runs at the end of OnHide, whichever button led there.
  Callback<> _actionClose;
  Callback<> _onWatchAds;
  int _currentLevelSelectedID = 0;
  ViewButtons _buttons;

  BOOST_DESCRIBE_CLASS(UnlockEasterLevelPopupUI, (UIBase), (), (),
                       (_popupPanel, _watchAdsButton, _closeButton, _imgLevelThumb))
};
