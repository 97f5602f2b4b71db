/*
 * Moves queued actions from the main thread to the workers, one look per frame. `Pump` asks
 * `CanInvoke` and either hands the action over or puts it back at the end; periodic actions queue
 * themselves again from `Invoke`.
 */
#include "game/publisher/ZAction.h"

#include "game/publisher/ZGameObj.h"
#include "game/publisher/ZWorkers.h"
#include "game/publisher/ZenhalMain.h"

namespace {

using Queue = ZQueue<std::shared_ptr<ZAction>>;

void Pump() {
  auto action = ZAction::ActionQueue().TryDequeue();
  if (!action) return;
  if ((*action)->CanInvoke()) {
    ZSingleton<ZWorkers>::Instance().Run([action = *action] { action->Invoke(); });
  } else {
    ZAction::ActionQueue().Enqueue(*action);
  }
}

// True also after the clock was set back: nothing waits for longer than it was meant to.
bool IsDue(std::int64_t millis, TimeSpan wait) {
  // Due at 5000 with a wait of 1000: at 4500 it waits; at 3000, after a clock change, 2000 are
  // left, more than the whole wait, so it runs.
  std::int64_t left = millis - ZTime::CurrentTimeMillis();
  return left <= 0 || left > wait.count();
}

}  // namespace

Queue& ZAction::ActionQueue() { return ZSingleton<Queue>::Instance(); }
void ZAction::InitZAction() { ZGameObj::OnUpdate().Add(Pump); }

void ZAction::Schedule() { ActionQueue().Enqueue(shared_from_this()); }
void ZAction::Cancel() { ActionQueue().Remove(shared_from_this()); }

bool DelayAction::CanInvoke() {
  return IsDue(_createTime + _delayTime.count(), _delayTime) && ChainAction::CanInvoke();
}

bool WaitInit::CanInvoke() { return ZenhalMain::InitComplete() && ChainAction::CanInvoke(); }

void PeriodicAction::Cancel() {
  // Set before the removal, so that a run under way finds it.
  _cancel = true;
  EndAction::Cancel();
}

bool PeriodicAction::CanInvoke() { return IsDue(_invokableTime, _timeSpan) && EndAction::CanInvoke(); }

void PeriodicAction::ScheduleNext() {
  _invokableTime = ZTime::CurrentTimeMillis() + _timeSpan.count();
  Schedule();
}

void RepeatAction::Invoke() {
  // A cancel during the work doesn't keep `ScheduleNext` from queueing once more; that extra turn
  // ends here.
  if (IsCancelled()) return;
  EndAction::Invoke();
  ScheduleNext();
}

void ScheduleAction::Invoke() {
  if (IsCancelled()) return;
  // Queued before the work, so runs can overlap and an error doesn't end the repetition.
  ScheduleNext();
  EndAction::Invoke();
}
