/*
 * Runs work on threads that are added on demand and then kept for reuse; one mutex and one
 * condition serve both the workers and `Finish`.
 */
#include "game/publisher/ZWorkers.h"

#include "engine/base/Guard.h"

void ZWorkers::Run(std::function<void()> work) {
  std::scoped_lock lock(_guard);
  if (_ended) return;
  _waiting.push_back(std::move(work));
  // With two pieces waiting and one thread idle, 1 < 2 starts another.
  if (_idle < _waiting.size()) _threads.emplace_back([this] { Work(); });
  _changed.notify_one();
}

bool ZWorkers::Finish(std::chrono::milliseconds time) {
  std::unique_lock lock(_guard);
  _ended = true;
  _changed.notify_all();
  return _changed.wait_for(lock, time, [&] { return _working == 0; });
}

void ZWorkers::End() {
  Finish({});
  std::unique_lock lock(_guard);
  // Joined without the lock, which the workers need in order to finish.
  auto threads = std::exchange(_threads, {});
  lock.unlock();
  for (std::thread& thread : threads) thread.join();
}

void ZWorkers::Work() {
  std::unique_lock lock(_guard);
  while (true) {
    ++_idle;
    _changed.wait(lock, [&] { return _ended || !_waiting.empty(); });
    --_idle;
    // Comes before the queue is looked at, so waiting work is dropped.
    if (_ended) return;
    auto work = std::move(_waiting.front());
    _waiting.pop_front();
    ++_working;
    lock.unlock();
    Guard(nullptr, work);
    work = nullptr;  // what it holds ends outside the lock
    lock.lock();
    --_working;
    _changed.notify_all();
  }
}
