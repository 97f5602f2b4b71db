/*
 * Registers the component that passes a clip's end on as an event.
 */
#include "game/kits/tool/EventAnimation.h"

CONTENT_TYPE(EventAnimation);
