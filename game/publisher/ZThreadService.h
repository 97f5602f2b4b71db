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
  // Holds up a worker until the test holds. False when the game ends first.
  template <class F>
  static bool Await(F holds) {
    while (!holds()) {
      if (!ZGameObj::ApplicationRunning()) return false;
      std::this_thread::yield();
    }
    return true;
  }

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
    if (!ZThreadService::Await([this] { return this->Done() || this->Exception(); })) return {};
    if (this->Exception()) std::rethrow_exception(this->Exception());
    return this->Result();
  }
};

template <class T>
class WaitInitOf : public ResultOf<T, WaitInit> {
 public:
  using ResultOf<T, WaitInit>::ResultOf;

  // Waits for the start of the publisher layer: on worker threads only. Nothing when the game ends first.
  std::optional<T> InvokeAndGet() {
    if (!ZThreadService::Await([this] { return this->CanInvoke(); })) return {};
    return this->TryInvoke();
  }
};
