/*
 * Applies `CONTENT_TYPE` to one global type and one in `Cooking::QoxCommon`.
 */
#include "game/kits/figure/AnimationRelays.h"

CONTENT_TYPE(AnimationEventHandler);

namespace Cooking::QoxCommon {
CONTENT_TYPE(AnimationEvent);
}
