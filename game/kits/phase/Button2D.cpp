/*
 * Raises the click on release, after clearing the flag all buttons share.
 */
#include "game/kits/phase/Button2D.h"

namespace QoxCommon {

CONTENT_TYPE(Button2D);

void Button2D::OnColliderUp() {
  IsClicking = false;
  _callbackClick.Raise();
}

}  // namespace QoxCommon
