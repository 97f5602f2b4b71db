#pragma once
#include <thread>

#include "game/publisher/ZAction.h"
#include "game/publisher/ZGameObj.h"

class MainThreadAction;

// Knows the main thread and runs there what other threads leave for it: one action a frame.
class ZThreadService : public IPioneerService {
 public:
  static void Init();
  static bool IsKnown();       // after `Init`
  static bool IsMainThread();  // false before
  static ZQueue<std::shared_ptr<ZAction>>& MainThreadActions();

  void OnPreContinue() override;
};

// Runs its work on the main thread: inside `Invoke` when that is called there, otherwise in a later frame.
class MainThreadAction : public ChainAction {
 public:
  using ChainAction::ChainAction;
  void Invoke() override;
  // Also what the work threw.
  std::exception_ptr Exception() const override;

 private:
  mutable std::mutex _guard;
  std::exception_ptr _fault;
};

template <class T>
class MainThreadActionOf : public ResultOf<T, MainThreadAction> {
 public:
  using ResultOf<T, MainThreadAction>::ResultOf;

  // Waits until the main thread has run it, and throws what the work threw. Nothing before the main thread is
  // known, and when the game ends first.
  std::optional<T> TryInvoke() {
    if (!ZThreadService::IsKnown()) return {};
    this->Invoke();
    while (!this->Done() && !this->Exception()) {
      if (!ZGameObj::ApplicationRunning()) return {};
      std::this_thread::yield();
    }
    if (this->Exception()) std::rethrow_exception(this->Exception());
    return this->Result();
  }
};
