/*
 * Swaps the resting paws for a pressing one; the first squeeze shows the right paw.
 */
#include "game/kits/ingredients/CatHandMix.h"

CONTENT_TYPE(CatHandMix);

void CatHandMix::SqueezeHand() {
  _goHandNormal->SetActive(false);
  _goHandHoldLeft->SetActive(_isSqueezeLeft);
  _goHandHoldRight->SetActive(!_isSqueezeLeft);
  _isSqueezeLeft = !_isSqueezeLeft;
}
