/*
 * Runs the countdown in real time and closes the card when it is over. OnWatched comes only at the
 * end of the countdown, and before OnClosed.
 */
#include "game/services/local/VideoCard.h"

#include <cmath>

#include "engine/scene/World.h"

CONTENT_TYPE(VideoCard);

void VideoCard::Play(float seconds) {
  _length = seconds;
  _left = seconds;
  Scale(*_card, 0.8f, 0.35f).From().Ease(EEase::OutBack).RealTime();
}

void VideoCard::OnFrame() {
  _left -= Clock::RealDelta();
  // Rounded up and at least 1: with 2.3 seconds left it shows 3.
  _countdown->SetText(fmt::format("{}", std::max(1, static_cast<int>(std::ceil(_left)))));
  _bar->SetFillAmount(_length > 0 ? 1 - _left / _length : 1);
  if (_left > 0 || _isClosed) return;
  OnWatched.Raise();
  Close();
}

void VideoCard::Close() {
  // A second call does nothing, so OnClosed is raised once.
  if (std::exchange(_isClosed, true)) return;
  World::Destroy(Object());
  OnClosed.Raise();
}
