/*
 * Declares both relay types as content; they add nothing to their base.
 */
#include "game/kits/cutscene/AnimationRelays.h"

CONTENT_TYPE(AnimationEventHandler);

namespace Cooking::QoxCommon {
CONTENT_TYPE(AnimationEvent);
}
