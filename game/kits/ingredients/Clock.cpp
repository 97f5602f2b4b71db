/*
 * Names the content types of the clock and the bar, whose code is inline.
 */
#include "game/kits/ingredients/Clock.h"

namespace Cooking::QoxCommon {

CONTENT_TYPE(Clock);
CONTENT_TYPE(Progress);

}  // namespace Cooking::QoxCommon
