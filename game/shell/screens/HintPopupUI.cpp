/*
 * Shows a level's hint pictures one page at a time, behind a choice of a rewarded video or stars
 * until the page is unlocked. OnShow takes the pictures from the current level, lays out a dot for
 * each and hands over to ShowHintIndex, which redraws everything that depends on the page. Both
 * ways to unlock end in UpdateHintData, which marks the page in LevelManager's list, so the
 * unlocking is remembered there and not in this popup.
 */
#include "game/shell/screens/HintPopupUI.h"

#include "engine/motion/Tween.h"
#include "game/framework/AudioManager.h"
#include "game/services/AdsManager.h"
#include "game/shell/Define.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/progress/UserData.h"

CONTENT_TYPE(HintPage);
CONTENT_TYPE(HintPopupUI);

// The page on show gets the highlighted dot, and _goAds on top while its hint is still locked.
// Another locked page shows _goAds in place of its normal dot.
void HintPage::SetState(bool isHighlight, bool hasWatchedHint) {
  _goDotNormal->SetActive(!isHighlight);
  _goDotHighlight->SetActive(isHighlight);
  if (isHighlight) {
    _goAds->SetActive(!hasWatchedHint);
  } else if (!hasWatchedHint) {
    _goAds->SetActive(true);
    _goDotNormal->SetActive(false);
  }
  // Only the page on show, while locked, takes the wide size: 68 by default against 40 for the
  // others.
  int width = isHighlight && !hasWatchedHint ? _highlightWithAdsWidth : _normalWidth;
  Resize(*_dot, {static_cast<float>(width), _dot->Size().y}, 0.2f).RealTime().Replace();
}

void HintPopupUI::OnEnabled() {
  _buttons.Wire(this, {{_continueBTN, &HintPopupUI::OnContinueButtonClicked},
                       {_nextHintBTN, &HintPopupUI::OnNextHintButtonClicked},
                       {_prevHintBTN, &HintPopupUI::OnPrevButtonClicked},
                       {_adsBTN, &HintPopupUI::OnWatchHintButtonClicked},
                       {_spendStarBTN, &HintPopupUI::OnUnlockByStarButtonClicked}});
}

void HintPopupUI::OnShow() {
  UIBase::OnShow();
  _rest.Take();
  Ref<GameLevel> level = LevelManager::Instance().CurLevelInstance();
  _hintSprites = level->GetFullHint();
  // Each picture needs a dot, since later code uses one index for both lists. Pictures beyond the
  // last dot are dropped.
  if (_hintSprites.size() > _hintPages.size()) _hintSprites.resize(_hintPages.size());
  ShowPages(static_cast<int>(_hintSprites.size()));
  // A level without hints has nothing to unlock.
  _adsBTN->SetInteractable(!_hintSprites.empty());
  _spendStarBTN->SetInteractable(!_hintSprites.empty());
  ShowHintIndex(level->HintIndex());
  _goCantUseStar->SetActive(!Tovari::SaveData::UserData::Player().CanBuy());
}

// As many as there are hints, in rows around the middle.
void HintPopupUI::ShowPages(int count) {
  constexpr int kMostInRow = 16;
  constexpr float kApart = 54;
  // Rounds up, then shares the dots out evenly: 17 hints give 2 rows with 9 in the first and 8 in
  // the second. The lower bound of 1 keeps both divisions valid when there are no hints.
  int rows = std::max(1, (count + kMostInRow - 1) / kMostInRow);
  int inRow = std::max(1, (count + rows - 1) / rows);
  for (int i = 0; i < static_cast<int>(_hintPages.size()); ++i) {
    auto [row, column] = std::div(i, inRow);
    int inThisRow = std::min(inRow, count - row * inRow);
    _hintPages[i]->Object().SetActive(i < count);
    // Counts in half steps of 27, so that odd and even rows both centre on zero. A row of 8 runs
    // from -189 to 189, and two rows lie at 27 and -27.
    _hintPages[i]->Object().SetLocalPosition(
        Vec2(static_cast<float>(2 * column + 1 - inThisRow), static_cast<float>(rows - 1 - 2 * row)) *
        (kApart / 2));
  }
  _goNoHints->SetActive(count == 0);
}

void HintPopupUI::ShowHintIndex(int index) {
  int count = static_cast<int>(_hintSprites.size());
  // An index past the end falls back to the first page. Without hints it stays 0, which is why the
  // lines below test count before they read a list.
  _currentHint = index < count ? index : 0;
  const std::vector<bool>& watched = LevelManager::Instance().WatchHintList();
  for (int i = 0; i < count; ++i) _hintPages[i]->SetState(i == _currentHint, watched[i]);
  ShowHint(count > 0 && watched[_currentHint]);
  _hintIMG->SetImage(count > 0 ? _hintSprites[_currentHint] : Image());
  _nextHintBTN->SetInteractable(_currentHint < count - 1);
  _prevHintBTN->SetInteractable(_currentHint > 0);
}

void HintPopupUI::ShowHint(bool isShow) {
  _goShowHint->SetActive(isShow);
  _goAskForHint->SetActive(!isShow);
}

void HintPopupUI::OnContinueButtonClicked() {
  ViewButtons::Tap();
  OnHide();
}

void HintPopupUI::OnNextHintButtonClicked() {
  AudioManager::Instance().PlaySound(ESound::SFX_BtnClick);
  ShowHintIndex(std::min(_currentHint + 1, static_cast<int>(_hintSprites.size()) - 1));
}

void HintPopupUI::OnPrevButtonClicked() {
  AudioManager::Instance().PlaySound(ESound::SFX_BtnClick);
  ShowHintIndex(std::max(_currentHint - 1, 0));
}

void HintPopupUI::OnUnlockByStarButtonClicked() {
  ViewButtons::Tap();
  auto& player = Tovari::SaveData::UserData::Player();
  // OnShow leaves this button pressable when the player can't buy, so the refusal has to happen
  // here.
  if (!player.CanBuy()) return;
  player.SpendStar(Define::Constant::PRICE);
  UpdateHintData();
  ShowHint(true);
}

void HintPopupUI::OnWatchHintButtonClicked() {
  ViewButtons::Tap();
  AdsManager::instance->ShowRewardVideo({this,
                                         [this] {
                                           UpdateHintData();
                                           ShowHint(true);
                                         }},
                                        "get_hint");
}

void HintPopupUI::UpdateHintData() {
  // Written through the reference into LevelManager's own list, which ShowHintIndex reads again
  // when the player turns the page.
  LevelManager::Instance().WatchHintList().at(_currentHint) = true;
  _hintPages[_currentHint]->SetState(true, true);
}
