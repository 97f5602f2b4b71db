/*
 * Makes the polled item a content type; its behaviour is inline in the header.
 */
#include "game/kits/polling/PollingDrag.h"

CONTENT_TYPE(PolledItem);
