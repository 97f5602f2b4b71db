#pragma once
#include "engine/scene/Component.h"

namespace Framework {

// Routines that call an action later. An absent action is skipped.
namespace DelayedRoutineHelper {

Task CRDelayAction(Component& self, float delay, std::function<void()> action);
Task CRDelayRealtimeAction(Component& self, float delay, std::function<void()> action);
Task CRDelayFrameAction(Component& self, int frameCount, std::function<void()> action);
Task CRDelayUntilAction(Component& self, std::function<bool()> predicate, std::function<void()> action);

}  // namespace DelayedRoutineHelper

// Calls an action later, unless the component's object is hidden or destroyed before. What must survive
// hiding uses `Component::After`.
namespace DelayedCallExtension {

Running InvokeDelay(Component& self, float delay, std::function<void()> action);
Running InvokeDelayRealtime(Component& self, float delay, std::function<void()> action);
// No frames call it at once.
Running InvokeDelayFrame(Component& self, int frameCount, std::function<void()> action);
Running InvokeDelayUntil(Component& self, std::function<bool()> predicate, std::function<void()> action);

}  // namespace DelayedCallExtension
}  // namespace Framework

using namespace Framework::DelayedCallExtension;
