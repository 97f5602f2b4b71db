/*
 * Runs the popups that follow a loss: a free revival for a video, a second offer against the
 * clock, and the final choice between retrying, skipping and going home. Each OnShow closes the
 * settings, takes its rest and asks for the banner, and the matching OnHide stops what was
 * started, so every way out has to pass through OnHide. Rewards are given in the callback of the
 * video, not at the tap.
 */
#include "game/shell/screens/LosePopups.h"

#include "game/framework/AudioManager.h"
#include "game/framework/IListExtension.h"
#include "game/framework/UIManager.h"
#include "game/services/AdsManager.h"
#include "game/shell/Define.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/screens/SettingPopupUI.h"
#include "game/shell/screens/UIAnimationHelper.h"

CONTENT_TYPE(ContinuePopupUI);
CONTENT_TYPE(WhatAPityPopupUI);
CONTENT_TYPE(LosePopupUI);
CONTENT_TYPE(RevivePopup);

// ---- The first offer

void ContinuePopupUI::OnWake() {
  _buttons.Wire(this, {{_homeButton, &ContinuePopupUI::OnHomeButtonClicked},
                       {_freeButton, &ContinuePopupUI::OnFreeButtonClicked}});
}

void ContinuePopupUI::OnShow() {
  UIBase::OnShow();
  // Guards against a tap that was still meant for the level and would land on a button as the
  // popup appears.
  UIAnimationHelper::IgnoreEarlyTap(*this);
  UIManager().Hide<SettingPopupUI>();
  _rest.Take();
  AdsManager::instance->ShowMRECsBottom(*this);
  AudioManager::Instance().PlaySound(ESound::continue_lose);
}

void ContinuePopupUI::OnHide() {
  UIBase::OnHide();
  AudioManager::Instance().StopSound(ESound::continue_lose);
  AdsManager::instance->HideMRECs();
}

void ContinuePopupUI::OnFreeButtonClicked() {
  ViewButtons::Tap();
  AdsManager::instance->ShowRewardVideo({this,
                                         [this] {
                                           // The level is resumed and the hearts refilled before
                                           // the popup goes. Until the video calls back, the popup
                                           // stays as it was.
                                           LevelManager::Instance().ReplayWithFullHeart();
                                           HeartHandler::Instance().Init();
                                           OnHide();
                                         }},
                                        "revive");
}

void ContinuePopupUI::OnHomeButtonClicked() {
  ViewButtons::Tap();
  // Hidden first, because OnHide takes the banner down and LosePopupUI asks for it again. The
  // other way round, the hide would come last.
  OnHide();
  UIManager().Show<LosePopupUI>();
}

// ---- The second, against the clock

void WhatAPityPopupUI::OnEnabled() {
  _buttons.Wire(this, {{_closeBTN, &WhatAPityPopupUI::OnCloseButtonClicked},
                       {_playOnBTN, &WhatAPityPopupUI::OnPlayOnButtonClicked}});
}

void WhatAPityPopupUI::OnShow() {
  UIBase::OnShow();
  SetRandomTitle();
  UIManager().Hide<SettingPopupUI>();
  UIAnimationHelper::PlayShowAnimation(*this, *_popupPanel, 0.5f);
  // A countdown left from an earlier show would run beside the new one and end the level too soon.
  _countdown.Stop();
  _countdown = Run(StartCountdown());
  PlayClockAnimation();
  _rest.Take();
  AdsManager::instance->ShowMRECsBottom(*this);
}

void WhatAPityPopupUI::OnHide() {
  UIBase::OnHide();
  PauseClockAnimation();
  _countdown.Stop();
  AdsManager::instance->HideMRECs();
}

void WhatAPityPopupUI::SetRandomTitle() {
  static const std::vector<std::string> titles = {"Let’s finish this dish ", "Keep going and have fun ",
                                                  "Just a little more effort to succeed "};
  _titleTMP->SetText(RandomItem(titles));
}

Task WhatAPityPopupUI::StartCountdown() {
  // Shows one number per second of real time: with a length of 5 it would go 5, 4, 3, 2, 1 and
  // then 0. Real time is needed since the level rests meanwhile.
  for (float left = Define::TimeLength::WHAT_A_PITY_TIME; left > 0; --left) {
    UpdateCountdownDisplay(left);
    for (float passed = 0; passed < 1; passed += Clock::RealDelta()) {
      co_await NextFrame();
      if (!AdsManager::instance->IsShowingVideo()) continue;
      // The player can't decide while a video runs.
      _clockHand.Pause();
      co_await Until([] { return !AdsManager::instance->IsShowingVideo(); });
      _clockHand.Resume();
    }
  }
  UpdateCountdownDisplay(0);
  OnHide();  // ends this countdown, but not before its next wait
  LevelManager::Instance().LoseLevel(false);
}

void WhatAPityPopupUI::UpdateCountdownDisplay(float timeRemaining) {
  _timeCountDownTMP->SetText(fmt::format("{}s", static_cast<int>(timeRemaining) % 60));
}

void WhatAPityPopupUI::PlayClockAnimation() {
  Scale(*_clockRT, 1.05f, 0.5f).Loops(-1, ELoop::BackAndForth).RealTime();
  // One full turn in exactly the length of the countdown, at even speed, so that the hand arrives
  // as the number reaches 0.
  _clockHand =
      TurnBy(*_armPivotRT, -360, Define::TimeLength::WHAT_A_PITY_TIME).Ease(EEase::Linear).RealTime();
}

// The pulse loops forever and has to be killed. Scale and angle are reset so that the next show
// starts from the rest position and not from where the last one broke off.
void WhatAPityPopupUI::PauseClockAnimation() {
  KillTweens(*_clockRT);
  KillTweens(*_armPivotRT);
  _clockRT->SetScale(1);
  _armPivotRT->SetLocalAngles({});
}

void WhatAPityPopupUI::OnCloseButtonClicked() {
  ViewButtons::Tap();
  // Stops the countdown as well, so that it can't lose the level a second time.
  OnHide();
  LevelManager::Instance().LoseLevel(false);
}

void WhatAPityPopupUI::OnPlayOnButtonClicked() {
  ViewButtons::Tap();
  HeartHandler::Instance().Init();
  AdsManager::instance->ShowRewardVideo({this, [this] { OnHide(); }}, "revive");
}

// ---- The end

void LosePopupUI::OnWake() { SetDefaultPopupPos(); }

// Has to run before the first OnShow moves the popup, since that place is where each slide ends.
void LosePopupUI::SetDefaultPopupPos() { _popupDefaultPos = _popup->LocalPosition().XY(); }

void LosePopupUI::OnEnabled() {
  _buttons.Wire(this, {{_retryBTN, &LosePopupUI::OnRetryButtonClicked},
                       {_replayBTN, &LosePopupUI::OnSkipButtonClicked},
                       {_skipNoAdsBTN, &LosePopupUI::OnSkipNoAdsButtonClicked},
                       {_homeButton, &LosePopupUI::OnHomeButtonClicked}});
}

void LosePopupUI::OnShow() {
  UIManager().Hide<SettingPopupUI>();
  // Starts one popup height away from its resting place, and the tween below brings it back with a
  // slight overshoot.
  _popup->SetLocalPosition(_popupDefaultPos + Vec2(0, _popup->Size().y));
  UIBase::OnShow();
  UIAnimationHelper::IgnoreEarlyTap(*this);
  MoveY(*_popup, _popupDefaultPos.y, 0.5f).Local().Ease(EEase::OutBack).RealTime().Replace();
  StartReplayBtnAnim();
  _rest.Take();
  AudioManager::Instance().PlaySound(ESound::SFX_Lose);
  bool hasNext = !LevelManager::Instance().IsLastLevel();
  // After the last level there is nothing to skip to, so both skip buttons go dead.
  _replayBTN->SetInteractable(hasNext);
  _skipNoAdsBTN->SetInteractable(hasNext);
  bool wasWon = LevelManager::Instance().IsLevelPlayed();
  // One of the two skip buttons is shown: a level won before is skipped freely, another one costs
  // a video.
  _replayBTN->Object().SetActive(!wasWon);
  _skipNoAdsBTN->Object().SetActive(wasWon);
  AdsManager::instance->ShowMRECsBottom(*this);
}

void LosePopupUI::StartReplayBtnAnim() {
  // The loops have no end, so old ones are killed before new ones start. Both buttons pulse,
  // whichever is visible.
  StopReplayBtnAnim();
  for (const auto& button : {_replayBTN, _skipNoAdsBTN}) {
    Scale(*button, 1.1f, 0.5f).Loops(-1, ELoop::BackAndForth).RealTime();
  }
}

void LosePopupUI::StopReplayBtnAnim() {
  for (const auto& button : {_replayBTN, _skipNoAdsBTN}) {
    KillTweens(*button);
    button->Object().SetScale(1);
  }
}

void LosePopupUI::OnHide() {
  UIBase::OnHide();
  StopReplayBtnAnim();
  AudioManager::Instance().StopSound(ESound::SFX_Lose);
  AdsManager::instance->HideMRECs();
}

void LosePopupUI::OnRetryButtonClicked() {
  ViewButtons::Tap();
  // The popup isn't hidden at the tap but handed over as a callback, so LevelManager decides when
  // it goes.
  LevelManager::Instance().RestartLevel({this, &LosePopupUI::OnHide});
}

void LosePopupUI::OnReplayButtonClicked() { OnRetryButtonClicked(); }

// Wired to _replayBTN, in spite of the name. The popup closes and the next level starts only when
// the video pays out.
void LosePopupUI::OnSkipButtonClicked() {
  ViewButtons::Tap();
  AdsManager::instance->ShowRewardVideo({this,
                                         [this] {
                                           OnHide();
                                           LevelManager::Instance().PlayNextLevel();
                                         }},
                                        "skip_level_lose");
}

void LosePopupUI::OnSkipNoAdsButtonClicked() {
  ViewButtons::Tap();
  // Closes before the next level starts, so that sound, banner and pulse of this popup have ended
  // by then.
  OnHide();
  LevelManager::Instance().PlayNextLevel();
}

void LosePopupUI::OnHomeButtonClicked() {
  ViewButtons::Tap();
  LevelManager::Instance().BackToHomeMenu({this, &LosePopupUI::OnHide});
}

// ---- The one that nobody shows

void RevivePopup::OnWake() {
  // Wired in OnWake, unlike the popups that wire in OnEnabled.
  _buttons.Wire(this,
                {{_btnRevive, &RevivePopup::OnClickedRevive}, {_btnClose, &RevivePopup::OnClickedClose}});
}

void RevivePopup::OnClickedRevive() {
  ViewButtons::Tap();
  // Starts the level over, where the first offer above lets it go on with full hearts.
  LevelManager::Instance().RestartLevel({this, &RevivePopup::OnHide});
}

void RevivePopup::OnClickedClose() {
  ViewButtons::Tap();
  OnHide();
}
