/*
 * Registers the bar as a content type; its work is inline in the header.
 */
#include "game/kits/controls/ProgressBar.h"

namespace LevelMatcha {

CONTENT_TYPE(ProgressBar);

}  // namespace LevelMatcha
