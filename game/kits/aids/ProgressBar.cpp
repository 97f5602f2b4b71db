/*
 * Holds only the CONTENT_TYPE registration of ProgressBar, inside its namespace.
 */
#include "game/kits/aids/ProgressBar.h"

namespace LevelMatcha {

CONTENT_TYPE(ProgressBar);

}  // namespace LevelMatcha
