/*
 * Starts the tool step, then records it as the current one.
 */
#include "game/kits/tool/ConditionalToolStep.h"

CONTENT_TYPE(ConditionalToolStep);

void ConditionalToolStep::StartStep() {
  ToolStep::StartStep();
  Current = *this;
}
