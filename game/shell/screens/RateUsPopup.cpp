/*
 * Turns a tap on a star into a short show and then closes the popup by itself. ChooseStar repaints
 * the row star by star and hands over to RateForUs, whose routine waits and hides; both work from
 * _rateCount.
 */
#include "game/shell/screens/RateUsPopup.h"

#include "engine/base/Device.h"
#include "game/shell/screens/UIAnimationHelper.h"

CONTENT_TYPE(RateUsPopup);

void RateUsPopup::OnFirstFrame() {
  for (int i = 0; i < static_cast<int>(_btnArray.size()); ++i) {
    _btnArray[i]->OnClick.Add(this, [this, i] { OnChooseStar(i); });
  }
  _btnRate->OnClick.Add(this, [this] { RateForUs(_rateCount); });
  _androidId = Device::PackageName();
}

void RateUsPopup::OnShow() {
  // Showing it again while it is open must not wipe the stars already picked.
  if (IsShowing()) return;
  UIBase::OnShow();
  _rateCount = 0;
  for (const auto& star : _imgArray) star->SetImage(_silverStar);
  _btnRate->SetInteractable(false);
  UIAnimationHelper::PlayShowAnimation(*this, *_popupPanel, 0.5f);
}

void RateUsPopup::OnChooseStar(int star) {
  _rateCount = star;
  StartRoutine(ChooseStar());
}

void RateUsPopup::RateForUs(int rateCount) {
  _rateCount = rateCount;
  StartRoutine(Rate(rateCount));
}

Task RateUsPopup::ChooseStar() {
  for (int i = 0; i < static_cast<int>(_imgArray.size()); ++i) {
    // _rateCount is a zero-based index: a tap on the third star gives 2, so stars 0, 1 and 2 turn
    // gold.
    _imgArray[i]->SetImage(i <= _rateCount ? _goldStar : _silverStar);
    co_await Seconds(0.1f);
  }
  RateForUs(_rateCount);
}

Task RateUsPopup::Rate(int rateCount) {
  // Index 2 keeps the popup up for 0.2 + 0.5 + 0.15 = 0.85 seconds more.
  co_await Seconds(rateCount * 0.1f + 0.5f);
  co_await Seconds(0.15f);
  OnHide();
}
