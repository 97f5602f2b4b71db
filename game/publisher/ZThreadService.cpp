/*
 * Remembers the main thread's id and hands it the actions that were invoked elsewhere. `Init` must
 * run on the main thread; its update handler then takes one action from the queue at a time.
 */
#include "game/publisher/ZThreadService.h"

namespace {

struct MainThread {
  std::atomic<std::thread::id> id;
  ZQueue<std::shared_ptr<ZAction>> actions;
};

MainThread& TheMainThread() { return ZSingleton<MainThread>::Instance(); }

}  // namespace

void ZThreadService::Init() {
  TheMainThread().id = std::this_thread::get_id();
  ZGameObj::OnUpdate().Add([] {
    if (auto action = MainThreadActions().TryDequeue()) (*action)->Invoke();
  });
}

bool ZThreadService::IsKnown() { return TheMainThread().id.load() != std::thread::id(); }
bool ZThreadService::IsMainThread() { return TheMainThread().id.load() == std::this_thread::get_id(); }
ZQueue<std::shared_ptr<ZAction>>& ZThreadService::MainThreadActions() { return TheMainThread().actions; }

void ZThreadService::OnPreContinue() { TheMainThread().id = std::this_thread::get_id(); }

void MainThreadAction::Invoke() {
  if (!ZThreadService::IsMainThread()) {
    // The queue shares ownership, so the action must already be held by a `shared_ptr`; otherwise
    // `shared_from_this` throws.
    ZThreadService::MainThreadActions().Enqueue(shared_from_this());
    return;
  }
  try {
    ChainAction::Invoke();
  } catch (...) {
    // The lock is needed because a waiting worker polls `Exception` meanwhile.
    std::scoped_lock lock(_guard);
    _fault = std::current_exception();
    throw;
  }
}

std::exception_ptr MainThreadAction::Exception() const {
  std::scoped_lock lock(_guard);
  return _fault ? _fault : ChainAction::Exception();
}
