#pragma once
#include "game/framework/UIBase.h"
#include "game/shell/progress/UserData.h"
#include "game/shell/screens/ViewButtons.h"

// Sound, music and vibration. Over a level it is the pause screen too, with the ways out.
class SettingPopupUI : public UIBase {
 public:
  // For levels that stop and resume their own sounds.
  Event<> OnPause;
  Event<> OnUnPause;

  // Right after showing it over a level: pauses that.
  void ShowWithPauseUI();
  // What the close button does after the popup has hidden. Every showing clears it.
  void SetActionClose(Callback<> actionClose) { _actionClose = std::move(actionClose); }
  void ShowWithCloseAction(Callback<> actionClose) { SetActionClose(std::move(actionClose)); }
  void ChangeUIWhenClicked(bool isOn, SceneObject& goOn) { goOn.SetActive(isOn); }

  void OnWake() override;
  void OnFirstFrame() override;
  void OnShow() override;
  void OnHide() override;

 private:
  void InitUI();
  static void ShowSwitch(SceneObject& on, SceneObject& off, bool isOn);
  void ModifySettings();
  void OnCloseButtonClicked();
  void OnSoundButtonClicked();
  void OnMusicButtonClicked();
  void OnVibrateButtonClicked();
  void OnHomeButtonClicked();
  void OnSkipButtonClicked();
  void ShowPrivacyOptionsForm();
  void LeaveLevel();

  Ref<SceneObject> _tfPanel;
  Ref<Button> _closeButton;
  Ref<Button> _soundButton;
  Ref<Button> _musicButton;
  Ref<Button> _vibrateButton;
  Ref<Button> _homeButton;
  Ref<Button> _skipButton;
  Ref<SceneObject> _goSoundOff;
  Ref<SceneObject> _goSoundOn;
  Ref<SceneObject> _goMusicOff;
  Ref<SceneObject> _goMusicOn;
  Ref<SceneObject> _goVibrationOff;
  Ref<SceneObject> _goVibrateOn;
  Ref<SceneObject> _goPauseContent;
  Ref<SceneObject> _goSkipAds;
  Ref<Button> _privacyButton;
  Ref<Tovari::SaveData::UserData> _userData;
  Callback<> _actionClose;
  ViewButtons _buttons;

  BOOST_DESCRIBE_CLASS(SettingPopupUI, (UIBase), (OnPause, OnUnPause), (),
                       (_tfPanel, _closeButton, _soundButton, _musicButton, _vibrateButton, _homeButton,
                        _skipButton, _goSoundOff, _goSoundOn, _goMusicOff, _goMusicOn, _goVibrationOff,
                        _goVibrateOn, _goPauseContent, _goSkipAds, _privacyButton))
};
