/*
 * Registers `ToolTurn` as a content type; its logic is inline in the header.
 */
#include "game/kits/condition/ToolTurn.h"

CONTENT_TYPE(ToolTurn);
