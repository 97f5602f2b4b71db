/*
 * Runs coroutines and delayed calls as entries of one map, ordered by the number each got at its
 * start. Start and Delay make the entry; the Update functions poll its wait and resume the chain
 * or make the call once that is over. A resumed task reaches an await_suspend, which writes the
 * next wait into the run and so halts the loop in Resume. Signal waits are not polled but woken by
 * a TaskWaiter. Each run ends in Finish, which destroys its frames and tells its waiters.
 */
#include "engine/scene/Task.h"

#include <map>

#include "engine/base/Guard.h"
#include "engine/scene/Clock.h"
#include "engine/scene/Component.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Still.h"
#include "engine/scene/TaskKeeper.h"

namespace {

// Sums of frames are not exact; a wait may end this much early rather than a frame late.
constexpr double kTolerance = 1e-4;

enum class WaitKind { Nothing, GameTime, RealTime, Frames, Test, Signal, Call, RealCall };

struct Wait {
  WaitKind kind = WaitKind::Nothing;
  // New for each wait, so a TaskWaiter left over from an earlier wait of the same run no longer
  // matches.
  std::uint64_t number = 0;
  std::int64_t beganInFrame = 0;
  double until = 0;
  TaskWaits::Test test{};
};

}  // namespace

// One thing that was started: a chain of tasks, the innermost of which waits, or a delayed call.
struct TaskRun {
  std::uint64_t id = 0;
  Ref<Component> starter;
  bool isRoutine = false;
  bool onStack = false;
  bool stopped = false;
  Task::Handle innermost;
  std::function<void()> call;
  std::exception_ptr fault;
  Wait wait;
  std::vector<TaskWaiter> waiters;
};

namespace {

// In the order in which they were started. Outlives every static object.
std::map<std::uint64_t, std::unique_ptr<TaskRun>>& Runs() {
  static auto& runs = *new std::map<std::uint64_t, std::unique_ptr<TaskRun>>;
  return runs;
}

std::uint64_t NextNumber() {
  static std::uint64_t last = 0;
  return ++last;
}

TaskRun* FindRun(std::uint64_t id) {
  auto found = Runs().find(id);
  return found == Runs().end() ? nullptr : found->second.get();
}

void BeginWait(TaskRun& run, WaitKind kind, double seconds = 0) {
  bool real = kind == WaitKind::RealTime || kind == WaitKind::RealCall;
  run.wait = {.kind = kind,
              .number = NextNumber(),
              .beganInFrame = Clock::Frame(),
              .until = (real ? Clock::RealTime() : Clock::Time()) + seconds - kTolerance};
}

// Parent and fault are read first, because destroy() frees the promise that holds them.
void PopInnermost(TaskRun& run) {
  Task::Handle done = run.innermost;
  run.innermost = done.promise().parent;
  run.fault = done.promise().fault;
  done.destroy();
}

// Whoever a task of the chain belongs to may have ended.
bool OwnersAreLiving(const TaskRun& run) {
  if (!run.starter || !run.starter->IsLiving()) return false;
  for (Task::Handle task = run.innermost; task; task = task.promise().parent) {
    if (!task.promise().ownerLife.IsGood() || !task.promise().owner->IsLiving()) return false;
  }
  return true;
}

// Off the map first: a destructor or waiter that looks for this id finds nothing, a nested Finish
// returns at once, and no waiter can join the list during the loop. `node` keeps the run itself
// alive to the end.
void Finish(TaskRun& run, bool reachedEnd) {
  auto node = Runs().extract(run.id);
  if (!node) return;
  while (run.innermost) PopInnermost(run);
  for (TaskWaiter waiter : run.waiters) reachedEnd ? waiter.GoOn() : waiter.End();
}

// Runs the chain on until its innermost task waits, or all is done.
void Resume(TaskRun& run) {
  run.onStack = true;
  run.wait = {};
  // Awaiting a child changes only run.innermost, so the kind stays Nothing and the loop goes
  // straight on into the child. A finished child is popped and its parent resumed in the same way.
  while (run.innermost && !run.stopped && run.wait.kind == WaitKind::Nothing) {
    run.innermost.resume();
    if (run.innermost.done()) PopInnermost(run);
  }
  run.onStack = false;
  if (run.innermost && !run.stopped) return;
  // A fault with no task left to catch it goes to Guard, and the waiters are ended instead of
  // woken.
  if (std::exception_ptr fault = std::exchange(run.fault, nullptr); fault && !run.innermost) {
    Guard(run.starter.OrNull(), [&] { std::rethrow_exception(fault); });
    Finish(run, false);
    return;
  }
  Finish(run, !run.stopped);
}

TaskRun& NewRun(Component& starter) {
  auto run = std::make_unique<TaskRun>();
  run->id = NextNumber();
  run->starter = starter;
  TaskRun& made = *run;
  Runs().emplace(made.id, std::move(run));
  return made;
}

bool IsOver(const Wait& wait) {
  if (Clock::Frame() <= wait.beganInFrame) return false;
  switch (wait.kind) {
    case WaitKind::GameTime:
    case WaitKind::Call:
      // Seconds(0) sets `until` just behind the present; without the look at the scale it would
      // end while game time stands still.
      return Clock::Time() >= wait.until && Clock::TimeScale() > 0;
    case WaitKind::RealTime:
    case WaitKind::RealCall:
      return Clock::RealTime() >= wait.until;
    case WaitKind::Frames:
      return Clock::Frame() >= wait.until;
    case WaitKind::Test:
      return wait.test.holds(wait.test.test);
    default:
      return false;
  }
}

template <class Chosen, class Go>
void UpdateRuns(Chosen chosen, Go go) {
  std::uint64_t last = NextNumber();  // what is started meanwhile has its first turn in the next frame
  for (auto next = Runs().begin(); next != Runs().end() && next->first < last;) {
    std::uint64_t id = next->first;
    TaskRun& run = *next->second;
    if (!run.onStack && !OwnersAreLiving(run)) {
      Finish(run, false);
    } else if (!run.onStack && chosen(run) && !Still::Is(*run.starter)) {
      bool over = false;
      Guard(run.starter.OrNull(), [&] { over = IsOver(run.wait); });
      if (over) go(run);
    }
    // This run or others may be gone by now, so the next is found by number: with 5 erased and 8
    // after it, upper_bound(5) still gives 8.
    next = Runs().upper_bound(id);
  }
}

bool IsCall(const TaskRun& run) {
  return run.wait.kind == WaitKind::Call || run.wait.kind == WaitKind::RealCall;
}

}  // namespace

bool Running::Stop() const {
  TaskRun* run = FindRun(id);
  if (!run || run->stopped) return false;
  // For a run on the stack this is all, as a running frame may not be destroyed: Resume sees the
  // mark when the task next suspends, and finishes it there.
  run->stopped = true;
  if (!run->onStack) Finish(*run, false);
  return true;
}

bool Running::IsGoing() const {
  TaskRun* run = FindRun(id);
  return run && !run->stopped && OwnersAreLiving(*run);
}

void TaskWaiter::GoOn() const {
  TaskRun* run = FindRun(id);
  if (!run || run->wait.number != wait) return;
  if (run->onStack || run->wait.beganInFrame == Clock::Frame()) {
    // Over in the frame in which the wait began, perhaps before it well had: it ends in the next one.
    run->wait.kind = WaitKind::Frames;
    // Begun in frame 40, it ends through IsOver in an update of frame 41.
    run->wait.until = static_cast<double>(Clock::Frame() + 1);
  } else if (OwnersAreLiving(*run)) {
    Resume(*run);
  } else {
    Finish(*run, false);
  }
}

void TaskWaiter::End() const {
  TaskRun* run = FindRun(id);
  if (run && run->wait.number == wait) Running{id}.Stop();
}

void RunningEnd::TellWhenOver(TaskWaiter waiter) const {
  if (TaskRun* run = FindRun(running.id)) {
    run->waiters.push_back(waiter);
  } else {
    // Already over, however it ended. Called from await_suspend, the waiting run is still on the
    // stack, so GoOn turns its wait into one of a frame.
    waiter.GoOn();
  }
}

namespace TaskWaits {

void Time::await_suspend(Task::Handle task) const {
  BeginWait(*task.promise().run, real ? WaitKind::RealTime : WaitKind::GameTime, seconds);
}

void FrameCount::await_suspend(Task::Handle task) const {
  TaskRun& run = *task.promise().run;
  BeginWait(run, WaitKind::Frames);
  // In frame 100, Frames(3) waits for 103; zero or less counts as 1.
  run.wait.until = static_cast<double>(Clock::Frame() + std::max<std::int64_t>(frames, 1));
}

void WaitUntil(Task::Handle task, Test test) {
  TaskRun& run = *task.promise().run;
  BeginWait(run, WaitKind::Test);
  run.wait.test = test;
}

void Child::await_suspend(Task::Handle parent) {
  run = parent.promise().run;
  task.Coroutine().promise().parent = parent;
  task.Coroutine().promise().run = run;
  run->innermost = task.Coroutine();
}

void Child::await_resume() const {
  // Taken out of the run, so a fault that the parent catches is not reported again at the end.
  if (std::exception_ptr fault = std::exchange(run->fault, nullptr)) std::rethrow_exception(fault);
}

TaskWaiter WaitForSignal(Task::Handle task) {
  TaskRun& run = *task.promise().run;
  BeginWait(run, WaitKind::Signal);
  return {run.id, run.wait.number};
}

}  // namespace TaskWaits

namespace TaskKeeper {

Running Start(Component& starter, Task task, bool isRoutine) {
  TaskRun& run = NewRun(starter);
  Running running{run.id};
  run.isRoutine = isRoutine;
  run.innermost = task.Coroutine();
  task.Coroutine().promise().run = &run;
  Resume(run);
  return running;
}

Running Delay(Component& starter, float seconds, bool real, std::function<void()> call) {
  TaskRun& run = NewRun(starter);
  run.call = std::move(call);
  BeginWait(run, real ? WaitKind::RealCall : WaitKind::Call, seconds);
  return {run.id};
}

void UpdateTasks() {
  UpdateRuns([](const TaskRun& run) { return !run.isRoutine && !IsCall(run); }, Resume);
}

void UpdateRoutines() {
  UpdateRuns([](const TaskRun& run) { return run.isRoutine; }, Resume);
}

void UpdateCalls() {
  UpdateRuns(IsCall, [](TaskRun& run) {
    // Call and starter are taken out before Finish frees the run. The waiters are told before the
    // call is made, and a call that stops its own Running gets false.
    std::function<void()> call = std::move(run.call);
    const Living* starter = run.starter.OrNull();
    Finish(run, true);
    Guard(starter, call);
  });
}

void EndRoutinesOf(const Component& starter) {
  // Stop may erase from the map, so the ids are collected before any is stopped.
  std::vector<Running> routines;
  for (auto& [id, run] : Runs()) {
    if (run->isRoutine && run->starter == &starter) routines.push_back({id});
  }
  for (Running routine : routines) routine.Stop();
}

void DropOrphans() {
  // Chooses no run to go on, which leaves only the branch that finishes those with a dead owner.
  UpdateRuns([](const TaskRun&) { return false; }, Resume);
}

}  // namespace TaskKeeper
