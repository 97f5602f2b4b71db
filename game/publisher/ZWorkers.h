#pragma once
#include <chrono>
#include <condition_variable>
#include <deque>
#include <functional>
#include <mutex>
#include <thread>
#include <vector>

// Threads for what may take its time. There are as many as have work at once.
class ZWorkers {
 public:
  ~ZWorkers() { End(); }

  void Run(std::function<void()> work);
  // Nothing begins any more, and what has not begun is dropped. True when all work was over in this time.
  bool Finish(std::chrono::milliseconds time);
  // Waits for all, however long they take.
  void End();

 private:
  void Work();

  std::mutex _guard;
  std::condition_variable _changed;
  std::deque<std::function<void()>> _waiting;
  std::vector<std::thread> _threads;
  std::size_t _idle = 0;
  std::size_t _working = 0;
  bool _ended = false;
};
