/*
 * Declares the home screen of the Easter levels, the toast it can raise and the popup that asks
 * before a level opens. The screen is given level configs and keeps the items and containers for
 * them, with separate templates for a container, a plain item and a big one. Taps on items come
 * back to it through IHandleLevelItemClick. The popup is handed a level id and a callback, and
 * leaves the work behind its button to that callback.
 */
#pragma once
#include "engine/motion/Tween.h"
#include "game/framework/UIBase.h"
#include "game/shell/LevelItemUI.h"
#include "game/shell/UserData.h"
#include "game/shell/ViewButtons.h"

// A small message that rises, stays a moment and fades.
class FakeLockToast : public Component {
 public:
  void Show();
  void OnWake() override;

 private:
  Ref<CanvasGroup> _canvasGroup;
  Tween _sq;

  // Show is described as a public member, so code that works through Boost.Describe can find it by
  // name.
  BOOST_DESCRIBE_CLASS(FakeLockToast, (Component), (Show), (), ())
};

// Marks what holds level items: two, or a big one.
class LevelItemContainer : public Component {
  BOOST_DESCRIBE_CLASS(LevelItemContainer, (Component), (), (), ())
};

// The home of the Easter levels. "Home" leads here from one of them.
class EasterLevelScreenUI : public ScreenBase, public IHandleLevelItemClick {
 public:
  void SpawnLevelItems(std::span<const LevelConfig> entries);
  void ShowFakeLockToast() { _fakeLockToast->Show(); }
  // Passes the seconds straight on, so a timer event and a direct call give the same text.
  void KeyManager_OnTimerChanged(float seconds) { UpdateNextKeyCountdownText(seconds); }
  void UpdateNextKeyCountdownText(float seconds);
  void HandleLevelItemClick(LevelItemUI& levelItemClicked) override;

  void OnInit(::UIManager* uiManager) override;
  void OnShow() override;
  void OnHide() override;
  void OnEnabled() override;
  void OnDisabled() override;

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
  Ref<SceneObject> _itemsScrollRect;
  std::vector<Ref<LevelItemUI>> _levelItems;
  std::vector<Ref<LevelItemContainer>> _levelItemContainers;
  Template<LevelItemContainer> _levelItemContainerTemplate;
  Template<LevelItemUI> _levelItemTemplate;
  Template<LevelItemUI> _bigLevelItemTemplate;
  Ref<FakeLockToast> _fakeLockToast;
  Ref<LevelConfigSO> _levelConfigSO;
  ViewButtons _buttons;

  // The item and container lists, the config and the wired buttons aren't described, so a reader
  // of these descriptors neither sees nor fills them.
  BOOST_DESCRIBE_CLASS(EasterLevelScreenUI, (ScreenBase), (), (),
                       (_settingsButton, _keyCountTMP, _nextKeyCountdownTMP, _addKeyButton, _backButton,
                        _itemsScrollRect, _levelItemContainerTemplate, _levelItemTemplate,
                        _bigLevelItemTemplate, _fakeLockToast))
};

// Asks before an Easter level opens. It shows no video and unlocks nothing itself.
class UnlockEasterLevelPopupUI : public UIBase {
 public:
  void SetCurrentLevelSelectedData(int currentLevelSelectedID, Callback<> onWatchAds);
  // What hiding does besides. Every showing clears it.
  void SetActionClose(Callback<> actionClose) { _actionClose = std::move(actionClose); }
  // Only stores the action, just as SetActionClose does; the popup itself is shown by another
  // call.
  void ShowWithCloseAction(Callback<> actionClose) { SetActionClose(std::move(actionClose)); }

  void OnShow() override;
  void OnHide() override;
  void OnEnabled() override;
  // Ends the listeners held in _buttons, so a disabled popup answers no tap.
  void OnDisabled() override { _buttons.Unwire(); }

 private:
  void OnWatchAdsButtonClicked();
  void OnCloseButtonClicked();

  Ref<SceneObject> _popupPanel;
  Ref<Button> _watchAdsButton;
  Ref<Button> _closeButton;
  Ref<Picture> _imgLevelThumb;
  Callback<> _actionClose;
  Callback<> _onWatchAds;
  int _currentLevelSelectedID = 0;
  ViewButtons _buttons;

  BOOST_DESCRIBE_CLASS(UnlockEasterLevelPopupUI, (UIBase), (), (),
                       (_popupPanel, _watchAdsButton, _closeButton, _imgLevelThumb))
};
