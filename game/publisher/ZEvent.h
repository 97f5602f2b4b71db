#pragma once
#include <exception>
#include <functional>
#include <mutex>
#include <utility>
#include <vector>

// An event of the publisher layer. Any thread may add and remove listeners.
class ZEvent {
 public:
  // Returns what `Remove` takes.
  int Add(std::function<void()> listener) {
    std::scoped_lock lock(_guard);
    _listeners.emplace_back(++_lastId, std::move(listener));
    return _lastId;
  }
  void Remove(int id) {
    std::scoped_lock lock(_guard);
    std::erase_if(_listeners, [&](const auto& listener) { return listener.first == id; });
  }

  // An error of a listener ends the raise; the rest isn't told.
  void Raise() {
    std::unique_lock lock(_guard);
    auto listeners = _listeners;
    lock.unlock();
    for (const auto& listener : listeners) listener.second();
  }

 private:
  std::mutex _guard;
  std::vector<std::pair<int, std::function<void()>>> _listeners;
  int _lastId = 0;
};

// What fails here stays here: the game never stumbles over its reports.
template <class F>
void Quietly(F&& code) {
  try {
    code();
  } catch (const std::exception&) {
  }
}
