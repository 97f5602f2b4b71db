/*
 * Drives the buttons over a running level. In normal play they lead to the settings, the hint and
 * the ways to skip. After FadeAway all parts but the cut-scene skip button are invisible and
 * untouchable; a press then brings that button up for a few seconds, and it skips the whole level.
 * OnShow undoes the fading.
 */
#include "game/shell/screens/GameplayPopupUI.h"

#include "engine/motion/Tween.h"
#include "engine/touch/Pointer.h"
#include "game/framework/UIManager.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/screens/ConfirmPopupUI.h"
#include "game/shell/screens/ConfirmSkipCutscenePopupUI.h"
#include "game/shell/screens/HintPopupUI.h"
#include "game/shell/screens/SettingPopupUI.h"
#include "game/shell/screens/SkipPopupUI.h"

CONTENT_TYPE(GameplayPopupUI);

void GameplayPopupUI::OnEnabled() {
  _buttons.Wire(this, {{_homeBTN, &GameplayPopupUI::OnHomeButtonClicked},
                       {_skipBTN, &GameplayPopupUI::OnSkipButtonClicked},
                       {_hintBTN, &GameplayPopupUI::OnHintButtonClicked},
                       {_skipCutsceneBTN, &GameplayPopupUI::OnSkipCutsceneButtonClicked},
                       {_hideUIBTN, &GameplayPopupUI::OnHideUI}});
}

void GameplayPopupUI::OnShow() {
  UIBase::OnShow();
  SetFaded(false, 0);
  // Follows the same test as OnSkipButtonClicked: the picture shows where a tap would open
  // SkipPopupUI instead of the plain question.
  _skipAdsIMG->Object().SetActive(!LevelManager::Instance().IsLevelPlayed());
  // OnHide stops the button's tweens wherever they are, so the scale is set back here.
  _hintBTN->Object().SetScale(1);
  SetActiveButtons(true);
  bool canSkip = !LevelManager::Instance().IsLastLevel();
  _skipBTN->SetInteractable(canSkip);
  _skipRests->SetActive(!canSkip);
}

void GameplayPopupUI::OnHide() {
  UIBase::OnHide();
  KillTweens(*_hintBTN);
  SetActiveSkipButton(false);
}

void GameplayPopupUI::FadeAway() {
  _fadedInFrame = Clock::Frame();
  // Of a panel that was hidden, only the "Skip" is ever to be seen again.
  SetFaded(true, CanvasGroup().Alpha() > 0 ? 0.3f : 0);
  CanvasGroup().SetAlpha(1);
}

void GameplayPopupUI::OnFrame() {
  constexpr float kStays = 3;
  if (!_hasFaded || !IsShowing()) return;
  // The press that may have caused the fading doesn't count in that same frame.
  if (Pointer::IsDown() && Clock::Frame() != _fadedInFrame) {
    SceneObject& skip = _skipCutsceneBTN->Object();
    // Done only as the button is about to appear, not on presses while it is already there.
    if (!skip.IsActive()) skip.GetOrAdd<::CanvasGroup>().IgnoreEarlyTap();
    _skipGoesIn = kStays;
    SetActiveSkipButton(true);
  } else if (_skipGoesIn > 0 && (_skipGoesIn -= Clock::DeltaTime()) <= 0) {
    SetActiveSkipButton(false);
  }
}

void GameplayPopupUI::SetFaded(bool isFaded, float seconds) {
  _hasFaded = isFaded;
  _skipGoesIn = 0;
  for (SceneObject* part : Object().Children()) {
    // The button must be a direct child of this object; deeper down it would fade along with the
    // part that holds it.
    if (part == &_skipCutsceneBTN->Object()) continue;
    auto& group = part->GetOrAdd<::CanvasGroup>();
    // Touch is switched at once, even where the alpha takes time, so a part that is fading out
    // can't be tapped.
    group.SetInteractable(!isFaded);
    group.SetBlocksHits(!isFaded);
    // Stops an earlier fade, which would otherwise work against the new alpha.
    KillTweens(group.Drawn());
    float alpha = isFaded ? 0 : 1;
    if (seconds > 0) {
      Fade(group.Drawn(), alpha, seconds);
    } else {
      group.SetAlpha(alpha);
    }
  }
}

void GameplayPopupUI::SetActiveButtons(bool isActive) {
  _skipBTN->Object().SetActive(isActive);
  _hintBTN->Object().SetActive(isActive);
  _topLeftPanel->SetActive(isActive);
  _homeBTN->Object().SetActive(isActive);
}

void GameplayPopupUI::SetActiveSkipButton(bool isActive) { _skipCutsceneBTN->Object().SetActive(isActive); }

void GameplayPopupUI::OnHomeButtonClicked() {
  ViewButtons::Tap();
  UIManager().Show<SettingPopupUI>()->ShowWithPauseUI();
}

void GameplayPopupUI::OnSkipButtonClicked() {
  ViewButtons::Tap();
  LevelManager& levels = LevelManager::Instance();
  if (levels.IsLevelPlayed()) {
    UIManager().Show<ConfirmPopupUI>()->SetShowPopup("WARNING", "Do you want to skip this level?",
                                                     {&levels, &LevelManager::SkipLevel}, PopupType::Skip);
  } else {
    UIManager().Show<SkipPopupUI>();
  }
}

void GameplayPopupUI::OnHintButtonClicked() {
  ViewButtons::Tap();
  UIManager().Show<HintPopupUI>();
}

void GameplayPopupUI::OnSkipCutsceneButtonClicked() {
  ViewButtons::Tap();
  // With the panel faded the button skips the level. Otherwise it runs the stored cut-scene action
  // directly, without showing that popup or its video.
  if (_hasFaded) return LevelManager::Instance().SkipLevel();
  UIManager().Get<ConfirmSkipCutscenePopupUI>()->OnSkip();
}

void GameplayPopupUI::OnHideUI() {
  // The flag says what this tap does, not what is on screen now: true makes the panel visible, and
  // the flip prepares the opposite for the next tap.
  CanvasGroup().SetAlpha(_isShowUI ? 1 : 0);
  _isShowUI = !_isShowUI;
}
