/*
 * Switches sound, music and vibration, and offers the ways out of a running level. The user data
 * holds the settings: each switch flips its value there, InitUI redraws the on and off pictures
 * from it, and ModifySettings passes it on to the audio and vibration managers. OnShow puts the
 * popup into its plain form, so whatever a caller adds, the pause content or a close action, has
 * to follow the showing.
 */
#include "game/shell/screens/SettingPopupUI.h"

#include "game/framework/AudioManager.h"
#include "game/framework/UIManager.h"
#include "game/services/AdConsentController.h"
#include "game/services/AdsManager.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/level/VibrationManager.h"
#include "game/shell/screens/ConfirmPopupUI.h"
#include "game/shell/screens/SkipPopupUI.h"
#include "game/shell/screens/UIAnimationHelper.h"

CONTENT_TYPE(SettingPopupUI);

void SettingPopupUI::OnWake() {
  _buttons.Wire(this, {{_closeButton, &SettingPopupUI::OnCloseButtonClicked},
                       {_soundButton, &SettingPopupUI::OnSoundButtonClicked},
                       {_musicButton, &SettingPopupUI::OnMusicButtonClicked},
                       {_vibrateButton, &SettingPopupUI::OnVibrateButtonClicked},
                       {_homeButton, &SettingPopupUI::OnHomeButtonClicked},
                       {_skipButton, &SettingPopupUI::OnSkipButtonClicked},
                       {_privacyButton, &SettingPopupUI::ShowPrivacyOptionsForm}});
  _userData = DataManager::Instance().GetData<Tovari::SaveData::UserData>();
}

void SettingPopupUI::OnFirstFrame() { InitUI(); }

void SettingPopupUI::InitUI() {
  ShowSwitch(*_goSoundOn, *_goSoundOff, _userData->HasSound());
  ShowSwitch(*_goMusicOn, *_goMusicOff, _userData->HasMusic());
  ShowSwitch(*_goVibrateOn, *_goVibrationOff, _userData->HasVibration());
}

void SettingPopupUI::ShowSwitch(SceneObject& on, SceneObject& off, bool isOn) {
  on.SetActive(isOn);
  off.SetActive(!isOn);
}

// The user data stores what is on while the audio manager takes what is muted, hence the negations
// for music and sound but not for vibration.
void SettingPopupUI::ModifySettings() {
  AudioManager::Instance().SetIsMuteMusic(!_userData->HasMusic());
  VibrationManager::Instance().SetIsVibrationOn(_userData->HasVibration());
  AudioManager::Instance().SetIsMuteSound(!_userData->HasSound());
}

void SettingPopupUI::OnShow() {
  UIBase::OnShow();
  OnPause.Raise();
  // Hidden on every showing, so ShowWithPauseUI must come after OnShow or its content disappears
  // again.
  _goPauseContent->SetActive(false);
  UIAnimationHelper::PlayShowAnimation(*this, *_tfPanel, 0.5f);
  _actionClose = {};
  ModifySettings();
  // The mark for a video appears just where OnSkipButtonClicked would lead to SkipPopupUI, so both
  // must test IsLevelPlayed the same way.
  _goSkipAds->SetActive(!LevelManager::Instance().IsLevelPlayed());
  AdsManager::instance->ShowMRECsBottom(*this);
}

void SettingPopupUI::ShowWithPauseUI() {
  _goPauseContent->SetActive(true);
  _rest.Take();
  // Ends a vibration that the level had started, so that it does not run on into the pause.
  VibrationManager::Instance().StopVibrate();
  _skipButton->SetInteractable(!LevelManager::Instance().IsLastLevel());
}

void SettingPopupUI::OnHide() {
  UIBase::OnHide();
  OnUnPause.Raise();
  AdsManager::instance->HideMRECs();
}

// The action belongs to the close button alone: OnHide does not run it, so leaving for the home
// menu passes it by. It runs last, when the popup has already hidden.
void SettingPopupUI::OnCloseButtonClicked() {
  ViewButtons::Tap();
  OnHide();
  _actionClose();
}

// Each switch sounds before it takes effect.

void SettingPopupUI::OnSoundButtonClicked() {
  ViewButtons::Tap();
  _userData->SetSound(!_userData->HasSound());
  InitUI();
  ModifySettings();
}

void SettingPopupUI::OnMusicButtonClicked() {
  ViewButtons::Tap();
  _userData->SetMusic(!_userData->HasMusic());
  InitUI();
  ModifySettings();
}

void SettingPopupUI::OnVibrateButtonClicked() {
  ViewButtons::Tap();
  _userData->SetVibration(!_userData->HasVibration());
  VibrationManager::Instance().Vibrate(150);
  InitUI();
  ModifySettings();
}

void SettingPopupUI::OnHomeButtonClicked() {
  AudioManager::Instance().PlaySound(ESound::SFX_BtnClick);
  UIManager().Show<ConfirmPopupUI>()->SetShowPopup(
      "WARNING", "Are you sure you want to exit the game? Your progress will be lost",
      {this, &SettingPopupUI::LeaveLevel}, PopupType::Quit);
}

void SettingPopupUI::LeaveLevel() {
  // Hiding is left to the callback, which BackToHomeMenu receives, so the popup is not closed
  // here.
  LevelManager::Instance().BackToHomeMenu({this, &SettingPopupUI::OnHide});
}

void SettingPopupUI::OnSkipButtonClicked() {
  AudioManager::Instance().PlaySound(ESound::SFX_BtnClick);
  LevelManager& levels = LevelManager::Instance();
  // A level played before needs just a yes to be skipped; another one goes to the popup that asks
  // for a video.
  if (levels.IsLevelPlayed()) {
    UIManager().Show<ConfirmPopupUI>()->SetShowPopup("WARNING", "Do you want to skip this level?",
                                                     {&levels, &LevelManager::SkipLevel}, PopupType::Skip);
  } else {
    UIManager().Get<SkipPopupUI>()->OnShow();
  }
}

void SettingPopupUI::ShowPrivacyOptionsForm() {
  ViewButtons::Tap();
  World::Find<AdConsentController>()->ShowPrivacyOptionsForm();
}
