/*
 * Relays calls from animation clips to listeners through events.
 */
#include "game/kits/phase/AnimationEvent.h"

namespace Tovari::QoxCommon {
CONTENT_TYPE(AnimationEvent);
}
