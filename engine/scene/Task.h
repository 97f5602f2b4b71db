#pragma once
#include <concepts>
#include <coroutine>
#include <cstdint>
#include <exception>
#include <type_traits>

#include "engine/base/Ref.h"

class Component;
struct TaskRun;

// Something that was started and goes on by itself. Trivial to copy and to forget.
struct Running {
  std::uint64_t id = 0;

  // True if it was still going. A task that stops itself runs on to its next wait.
  bool Stop() const;
  bool IsGoing() const;
  explicit operator bool() const { return IsGoing(); }
};

// The right to wake a waiting task: once, by either operation. Calling a task that is gone does nothing.
struct TaskWaiter {
  std::uint64_t id = 0;
  std::uint64_t wait = 0;

  void GoOn() const;
  void End() const;  // what it waited for was broken off, and so is the task
};

// A member function of a component that waits with `co_await` and goes on with the frames. It ends with its
// component, also when another task awaits it. Start one with `Run` or `StartRoutine`, or await it.
//
// What can be awaited: `Seconds`, `RealSeconds`, `NextFrame`, `Frames`, `Until`, a tween, a clip, another
// task, and whatever `Run` returned. No wait ends in the frame in which it began.
class [[nodiscard]] Task {
 public:
  struct promise_type;
  using Handle = std::coroutine_handle<promise_type>;

  explicit Task(Handle handle) : _handle(handle) {}
  Handle Coroutine() const { return _handle; }

 private:
  Handle _handle;
};

namespace TaskWaits {

struct Time {
  double seconds;
  bool real;
  bool await_ready() const { return false; }
  void await_suspend(Task::Handle task) const;
  void await_resume() const {}
};

struct FrameCount {
  std::int64_t frames;
  bool await_ready() const { return false; }
  void await_suspend(Task::Handle task) const;
  void await_resume() const {}
};

struct Test {
  bool (*holds)(const void* test);
  const void* test;
};
void WaitUntil(Task::Handle task, Test test);

template <class F>
struct Condition {
  F test;
  bool await_ready() const { return false; }
  void await_suspend(Task::Handle task) const {
    WaitUntil(task,
              {[](const void* self) { return static_cast<bool>((*static_cast<const F*>(self))()); }, &test});
  }
  void await_resume() const {}
};

struct Child {
  Task task;
  TaskRun* run = nullptr;
  bool await_ready() const { return false; }
  void await_suspend(Task::Handle parent);
  void await_resume() const;  // throws on what the child threw
};

TaskWaiter WaitForSignal(Task::Handle task);

template <class T>
struct Signal {
  T source;
  bool await_ready() const { return false; }
  void await_suspend(Task::Handle task) const { source.TellWhenOver(WaitForSignal(task)); }
  void await_resume() const {}
};

}  // namespace TaskWaits

// Game time, or real time, which runs on while the game is paused.
inline TaskWaits::Time Seconds(double seconds) { return {seconds, false}; }
inline TaskWaits::Time RealSeconds(double seconds) { return {seconds, true}; }
inline TaskWaits::FrameCount NextFrame() { return {1}; }
inline TaskWaits::FrameCount Frames(int frames) { return {frames}; }
// Looks once a frame. The test may capture `this`, references and numbers, nothing that owns memory.
template <class F>
TaskWaits::Condition<F> Until(F test) {
  return {test};
}

// What a task can wait for because it tells when it is over: tweens, clips, `Running`.
template <class T>
concept TellsItsEnd = requires(const T& source, TaskWaiter waiter) {
  source.TellWhenOver(waiter);
};

struct Task::promise_type {
  template <class Owner, class... Args>
  promise_type(Owner& component, const Args&...) : owner(&component), ownerLife(component) {}

  Task get_return_object() { return Task(Handle::from_promise(*this)); }
  std::suspend_always initial_suspend() noexcept { return {}; }
  std::suspend_always final_suspend() noexcept { return {}; }
  void return_void() {}
  void unhandled_exception() { fault = std::current_exception(); }

  // g++ 12 frees the temporaries of an awaited expression twice, so they may own nothing.
  template <class T>
  auto await_transform(T awaited) {
    static_assert(std::is_trivially_destructible_v<T>, "what is awaited may not own memory");
    if constexpr (std::same_as<T, Task>) {
      return TaskWaits::Child{.task = awaited};
    } else if constexpr (TellsItsEnd<T>) {
      return TaskWaits::Signal<T>{awaited};
    } else {
      return awaited;
    }
  }

  Component* owner;
  LifeHandle ownerLife;
  Handle parent;           // the task that awaits this one
  TaskRun* run = nullptr;  // what it goes on with, once started
  std::exception_ptr fault;
};

// Awaiting a `Running`: on to the end of what it stands for.
struct RunningEnd {
  Running running;
  void TellWhenOver(TaskWaiter waiter) const;
};
inline RunningEnd EndOf(Running running) { return {running}; }
