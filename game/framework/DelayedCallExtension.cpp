/*
 * Runs an action on a component after a wait for game time, real time, frames or a condition. Each
 * Invoke function hands a coroutine to the component's StartRoutine and returns the Running,
 * through which the caller can stop it. An empty action is skipped once the wait is over.
 */
#include "game/framework/DelayedCallExtension.h"

namespace Framework {
namespace DelayedRoutineHelper {

Task CRDelayAction(Component&, float delay, std::function<void()> action) {
  co_await Seconds(delay);
  if (action) action();
}

Task CRDelayRealtimeAction(Component&, float delay, std::function<void()> action) {
  co_await RealSeconds(delay);
  if (action) action();
}

Task CRDelayFrameAction(Component&, int frameCount, std::function<void()> action) {
  // A count of zero or less goes straight to the action.
  if (frameCount > 0) co_await Frames(frameCount);
  if (action) action();
}

Task CRDelayUntilAction(Component&, std::function<bool()> predicate, std::function<void()> action) {
  // The predicate is a by-value parameter, so it lives in the coroutine's frame throughout the
  // wait and may be captured by reference. It must not be empty, or calling it throws.
  co_await Until([&predicate] { return predicate(); });
  if (action) action();
}

}  // namespace DelayedRoutineHelper

namespace DelayedCallExtension {

using namespace DelayedRoutineHelper;

Running InvokeDelay(Component& self, float delay, std::function<void()> action) {
  return self.StartRoutine(CRDelayAction(self, delay, std::move(action)));
}

Running InvokeDelayRealtime(Component& self, float delay, std::function<void()> action) {
  return self.StartRoutine(CRDelayRealtimeAction(self, delay, std::move(action)));
}

Running InvokeDelayFrame(Component& self, int frameCount, std::function<void()> action) {
  return self.StartRoutine(CRDelayFrameAction(self, frameCount, std::move(action)));
}

Running InvokeDelayUntil(Component& self, std::function<bool()> predicate, std::function<void()> action) {
  return self.StartRoutine(CRDelayUntilAction(self, std::move(predicate), std::move(action)));
}

}  // namespace DelayedCallExtension
}  // namespace Framework
