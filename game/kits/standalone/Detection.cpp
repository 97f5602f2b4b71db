/*
 * Registers the probe and its target as content of this kit.
 */
#include "game/kits/standalone/Detection.h"

namespace StepSystem {
CONTENT_TYPE(Detectable);
CONTENT_TYPE(Detector);
}  // namespace StepSystem
