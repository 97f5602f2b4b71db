#pragma once
#include <atomic>
#include <chrono>
#include <concepts>
#include <functional>
#include <memory>
#include <type_traits>

#include "game/publisher/Containers.h"
#include "game/publisher/ZTime.h"

using TimeSpan = std::chrono::milliseconds;

// Work for a worker thread. Make one with `std::make_shared`, then `Schedule` it. Each frame the main thread
// looks at the first action of the queue: if it may run now, a worker gets it, otherwise it goes to the end.
class ZAction : public std::enable_shared_from_this<ZAction> {
 public:
  virtual ~ZAction() = default;

  // What its work failed with; none for most actions.
  virtual std::exception_ptr Exception() const = 0;
  virtual bool Done() const = 0;
  virtual void Schedule();
  // Takes it out of the queue.
  virtual void Cancel();
  virtual void Invoke() = 0;
  virtual bool CanInvoke() = 0;

  // Begins to look at the queue.
  static void InitZAction();
  static ZQueue<std::shared_ptr<ZAction>>& ActionQueue();
};

// An action that others may wrap.
class IContinuableAction : public ZAction {};

// What has a result. Read it when the action is done.
template <class T>
class IResult {
 public:
  virtual ~IResult() = default;
  virtual T Result() const = 0;
};

class StartAction : public IContinuableAction {
 public:
  bool CanInvoke() override { return true; }
};

class UnitAction : public StartAction {
 public:
  explicit UnitAction(std::function<void()> action) : _action(std::move(action)) {}

  std::exception_ptr Exception() const override { return nullptr; }
  bool Done() const override { return _isDone; }
  void Invoke() override {
    _action();
    _isDone = true;
  }

 private:
  std::function<void()> _action;
  std::atomic<bool> _isDone = false;
};

template <class T>
class UnitActionOf : public UnitAction, public IResult<T> {
 public:
  explicit UnitActionOf(std::function<T()> action)
      : UnitAction([this, action = std::move(action)] { _result = action(); }) {}

  T Result() const override { return _result; }
  T InvokeAndGet() {
    Invoke();
    return _result;
  }

 private:
  T _result{};
};

// Wraps another action and leaves everything to it.
template <class Kind>
class FollowAction : public Kind {
 public:
  explicit FollowAction(std::shared_ptr<IContinuableAction> baseAction)
      : _baseAction(std::move(baseAction)) {}
  explicit FollowAction(std::function<void()> action)
      : FollowAction(std::make_shared<UnitAction>(std::move(action))) {}

  std::exception_ptr Exception() const override { return _baseAction->Exception(); }
  bool Done() const override { return _baseAction->Done(); }
  void Invoke() override { _baseAction->Invoke(); }
  bool CanInvoke() override { return _baseAction->CanInvoke(); }

 protected:
  std::shared_ptr<IContinuableAction> BaseAction() const { return _baseAction; }

 private:
  std::shared_ptr<IContinuableAction> _baseAction;
};

// Adds a condition to another action.
class ChainAction : public FollowAction<IContinuableAction> {
 public:
  using FollowAction::FollowAction;
  void Cancel() override { BaseAction()->Cancel(); }  // the base, not this one
};

// A chain action with a result: `ResultOf<int, DelayAction>(function, delay)`.
template <class T, class Chain>
class ResultOf : public Chain, public IResult<T> {
 public:
  template <class... Args>
  explicit ResultOf(std::function<T()> function, Args... args)
      : ResultOf(std::make_shared<UnitActionOf<T>>(std::move(function)), args...) {}
  template <std::derived_from<IContinuableAction> Base, class... Args>
  requires std::derived_from<Base, IResult<T>>
  explicit ResultOf(std::shared_ptr<Base> base, Args... args) : Chain(base, args...), _source(base) {}

  T Result() const override { return _source->Result(); }
  // Runs it if that may be now.
  std::optional<T> TryInvoke() {
    if (!this->CanInvoke()) return {};
    this->Invoke();
    return Result();
  }

 private:
  std::shared_ptr<IResult<T>> _source;
};

// Not before some time has passed since it was made.
class DelayAction : public ChainAction {
 public:
  template <class Work>
  DelayAction(Work work, TimeSpan delayTime) : ChainAction(std::move(work)), _delayTime(delayTime) {}
  bool CanInvoke() override;

 private:
  std::int64_t _createTime = ZTime::CurrentTimeMillis();
  TimeSpan _delayTime;
};

// Not before the publisher layer has started.
class WaitInit : public ChainAction {
 public:
  using ChainAction::ChainAction;
  bool CanInvoke() override;
};

// Decides what happens after a run.
class EndAction : public FollowAction<ZAction> {
 public:
  using FollowAction::FollowAction;
};

// Due at once, and again and again until it is cancelled. A run that is under way then still ends.
class PeriodicAction : public EndAction {
 public:
  template <class Work>
  PeriodicAction(Work work, TimeSpan timeSpan) : EndAction(std::move(work)), _timeSpan(timeSpan) {}
  void Cancel() override;
  bool CanInvoke() override;

 protected:
  bool IsCancelled() const { return _cancel; }
  void ScheduleNext();

 private:
  std::atomic<std::int64_t> _invokableTime = ZTime::CurrentTimeMillis();
  std::atomic<bool> _cancel = false;
  TimeSpan _timeSpan;
};

// Some time after each run has ended. An error ends the repetition.
class RepeatAction : public PeriodicAction {
 public:
  using PeriodicAction::PeriodicAction;
  void Invoke() override;
};

// Some time after each run has begun, even while that still goes on.
class ScheduleAction : public PeriodicAction {
 public:
  using PeriodicAction::PeriodicAction;
  void Invoke() override;
};
