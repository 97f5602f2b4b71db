/*
 * Registers Detectable and Detector as content types; it holds no other logic.
 */
#include "game/kits/fork/Detection.h"

namespace StepSystem {
CONTENT_TYPE(Detectable);
CONTENT_TYPE(Detector);
}  // namespace StepSystem
