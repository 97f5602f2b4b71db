/*
 * Presents the result of a level and leads on to a replay, the next level or home. SetInfo stores
 * the star count that the show routine later reads, so it has to come before OnShow. Showing
 * closes popups that may still be open, starts the routine and raises the banner; hiding stops the
 * effects and the win sound, and the routine gives out no more stars once it sees that the popup
 * is hidden.
 */
#include "game/shell/screens/WinPopupUI.h"

#include "engine/base/Limits.h"
#include "engine/base/Settings.h"
#include "engine/motion/Tween.h"
#include "game/framework/AudioManager.h"
#include "game/framework/IListExtension.h"
#include "game/framework/UIManager.h"
#include "game/services/AdsManager.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/level/VibrationManager.h"
#include "game/shell/screens/ConfirmPopupUI.h"
#include "game/shell/screens/RateUsPopup.h"
#include "game/shell/screens/SettingPopupUI.h"
#include "game/shell/screens/SkipPopupUI.h"
#include "game/shell/screens/UIAnimationHelper.h"

CONTENT_TYPE(WinPopupUI);

void WinPopupUI::OnEnabled() {
  _buttons.Wire(this, {{_replayButton, &WinPopupUI::OnReplayButtonClicked},
                       {_nextButton, &WinPopupUI::OnNextButtonClicked},
                       {_homeButton, &WinPopupUI::OnHomeButtonClicked}});
}

// 3725 seconds give 62 minutes, of which 62 % 60 = 2 remain, and 5 seconds: "Time: 02:05s".
void WinPopupUI::SetInfo(int star, int playTimeTotalSeconds) {
  _currentLevelStar = star;
  _currentLevelTime = playTimeTotalSeconds;
  // Whole hours are left out.
  timeText->SetText(
      fmt::format("Time: {:02}:{:02}s", playTimeTotalSeconds / 60 % 60, playTimeTotalSeconds % 60));
}

void WinPopupUI::OnShow() {
  UIBase::OnShow();
  _rest.Take(false);  // the finished level lives on behind it, but is neither played nor heard
  UIManager().Hide<SettingPopupUI>();
  // A level may end by itself while the player is asked whether to skip it.
  UIManager().Hide<SkipPopupUI>();
  if (Ref<ConfirmPopupUI> question = UIManager().Get<ConfirmPopupUI>(); question->IsShowing())
    question->OnHide();
  AudioManager::Instance().PlaySound(ESound::SFX_Win);
  // A routine left from an earlier showing would hand out stars alongside the new one.
  _showAnimation.Stop();
  _showAnimation = Run(PlayShowAnimation());

  int showings = AddCapped(Settings::GetInt("RateUs"), 1);
  Settings::SetInt("RateUs", showings);
  // Just the second showing matches: a stored 1 becomes 2 and asks for a rating, while a stored 2
  // becomes 3 and does not. The count is kept in the settings under this key.
  if (showings == 2) UIManager().Show<RateUsPopup>();

  _txtCompliment->SetText(RandomItem(_complimentList));
  // Copied from the first label, as a second random pick could give a different compliment.
  _txtCompliment2->SetText(_txtCompliment->Text());
  _nextButton->SetInteractable(!LevelManager::Instance().IsLastLevel());
  AdsManager::instance->ShowMRECsBottom(*this);
}

void WinPopupUI::OnHide() {
  UIBase::OnHide();
  _confettiFx->StopAndClear();
  for (const auto& burst : _starsFx) burst->StopAndClear();
  AudioManager::Instance().StopSound(ESound::SFX_Win);
  AdsManager::instance->HideMRECs();
}

Task WinPopupUI::PlayShowAnimation() {
  for (const auto& star : _stars) {
    // A star stopped halfway through its landing would keep an odd size. The scale goes back to 1
    // because the later tween starts at 1.7 and ends at the size the star has then.
    KillTweens(*star);
    star->Object().SetScale(1);
    star->SetImage(_unClaimStarSprite);
  }
  _confettiFx->Play();
  UIAnimationHelper::PlayShowAnimation(*this, *_popupPanel, 0.5f);
  // Holds the header on its first frame while the panel drops for the same half second; then the
  // clip plays.
  _headerAnimation->Pose("header", 0);
  co_await Seconds(0.5f);
  _headerAnimation->Play("header");
  // The count indexes both _stars and _starsFx, so it must not exceed the size of either.
  // IsShowing is asked before each star, so hiding ends the row early. Three stars take 3 * 0.3 =
  // 0.9 seconds after the header starts.
  for (int i = 0; i < _currentLevelStar && IsShowing(); ++i) {
    _stars[i]->SetImage(_claimStarSprite);
    Scale(*_stars[i], 1.7f, 0.3f).From().Ease(EEase::OutBack);  // lands in its place
    _starsFx[i]->Play();
    AudioManager::Instance().PlaySound(ESound::Win_StarCounting);
    co_await Seconds(0.3f);
  }
}

void WinPopupUI::OnReplayButtonClicked() {
  ViewButtons::Tap();
  VibrationManager::Instance().Vibrate(100);
  // The popup hides in the callback handed to RestartLevel, whereas the next button hides it at
  // once.
  LevelManager::Instance().RestartLevel({this, [this] { UIManager().Hide<WinPopupUI>(); }});
}

void WinPopupUI::OnHomeButtonClicked() {
  ViewButtons::Tap();
  VibrationManager::Instance().Vibrate(100);
  LevelManager::Instance().BackToHomeMenu({this, [this] { UIManager().Hide<WinPopupUI>(); }});
}

void WinPopupUI::OnNextButtonClicked() {
  ViewButtons::Tap();
  VibrationManager::Instance().Vibrate(100);
  OnHide();
  LevelManager::Instance().PlayNextLevel();
}
