/*
 * Runs the dip and paces the rolling sound. On each frame the spoon's distance to the bowl is
 * tested, and the first one within 0.8 turns on the brush collider and fades the purée in, once.
 */
#include "game/levels/RolledIceCreamLevel/BlueberrySpoon.h"

#include "engine/scene/Clock.h"
#include "game/levels/RolledIceCreamLevel/Feedback.h"

namespace Tovari::Brelmo::IceCream1 {

CONTENT_TYPE(BlueberrySpoon);

void BlueberrySpoon::PlaySound() {
  if (Clock::Time() <= _nextTimeSound) return;
  Play(ESound::SFX_Roll_Ice_Cream);
  _nextTimeSound = Clock::Time() + 1;
}

void BlueberrySpoon::SetPureedAlpha(float alpha) {
  // Step3 passes progress plus 0.1, so 0.95 would come in as 1.05.
  if (_pureedSpriteRenderer) _pureedSpriteRenderer->SetAlpha(std::min(alpha, 1.0f));
}

void BlueberrySpoon::OnFrame() {
  BoxedItem::OnFrame();
  if (_isCheck || !_tfBowl || Distance(LocalPosition(), _tfBowl->LocalPosition()) > 0.8f) return;
  Play(ESound::SFX_Sauce_Apply);
  if (_scoopAnimation) _scoopAnimation->Restart();
  _isCheck = true;
  _boxPaint->SetEnabled(true);
  Fade(*_pureedSpriteRenderer, 1, 0.2f);
}

}  // namespace Tovari::Brelmo::IceCream1
