#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "engine/base/Callback.h"
#include "engine/base/Guard.h"

// One listener of one event; what `Event::Add` returns and `Event::Remove` takes.
struct Listener {
  std::uint64_t id = 0;
  explicit operator bool() const { return id != 0; }
};

// Tells its listeners, in the order in which they were added. A listener added twice runs twice. It falls
// silent when its owner is destroyed, not when that is hidden. Listeners may add, remove, destroy and raise:
// one that is removed meanwhile isn't called any more, one that is added isn't called yet.
template <class... Args>
class Event {
 public:
  Event() = default;
  Event(const Event&) = delete;
  Event& operator=(const Event&) = delete;

  Listener Add(Callback<Args...> callback) { return Insert(std::move(callback), false); }
  template <class T, class F>
  Listener Add(T* owner, F function) {
    return Add(Callback<Args...>(owner, std::move(function)));
  }

  // Ends one listener: the first of this method, or the very one.
  void Remove(const Callback<Args...>& callback) {
    End([&](const Entry& entry) { return !entry.bound && entry.callback == callback; }, true);
  }
  template <class T, class M>
  void Remove(T* owner, M method) {
    Remove(Callback<Args...>(owner, method));
  }
  void Remove(Listener listener) {
    End([&](const Entry& entry) { return entry.id == listener.id; }, true);
  }
  // Ends all listeners but those that a template bound.
  void RemoveAll() {
    End([](const Entry& entry) { return !entry.bound; }, false);
  }
  // Ends the template's listeners as well.
  void Clear() {
    End([](const Entry&) { return true; }, false);
  }

  void Raise(Args... args) {
    ++_raising;
    // Bound listeners come first; what is added during the raise waits for the next one.
    std::size_t count = _entries.size();
    for (bool bound : {true, false}) {
      for (std::size_t i = 0; i < count; ++i) {
        Entry& entry = *_entries[i];
        if (entry.id == 0 || entry.bound != bound) continue;
        Guard(entry.callback.Owner(), [&] { entry.callback(args...); });
      }
    }
    if (--_raising == 0) DropEnded();
  }

  // Binds a listener for the template: it runs before those added in code and survives `RemoveAll`. `call` is
  // what it was made from, for clones.
  Listener Bind(Callback<Args...> callback, std::shared_ptr<const void> call = nullptr) {
    return Insert(std::move(callback), true, std::move(call));
  }
  std::vector<std::shared_ptr<const void>> BoundCalls() const {
    std::vector<std::shared_ptr<const void>> calls;
    for (const auto& entry : _entries) {
      if (entry->id != 0 && entry->call) calls.push_back(entry->call);
    }
    return calls;
  }
  int BoundCount() const { return Count(true); }
  int AddedCount() const { return Count(false); }

 private:
  struct Entry {
    std::uint64_t id;
    bool bound;
    Callback<Args...> callback;
    std::shared_ptr<const void> call;
  };

  Listener Insert(Callback<Args...> callback, bool bound, std::shared_ptr<const void> call = nullptr) {
    static std::uint64_t lastId = 0;
    _entries.push_back(std::make_unique<Entry>(Entry{++lastId, bound, std::move(callback), std::move(call)}));
    return {lastId};
  }

  template <class Test>
  void End(Test test, bool onlyFirst) {
    for (auto& entry : _entries) {
      if (entry->id == 0 || !test(*entry)) continue;
      entry->id = 0;
      if (onlyFirst) break;
    }
    if (_raising == 0) DropEnded();
  }

  void DropEnded() {
    std::erase_if(_entries, [](const auto& entry) { return entry->id == 0; });
  }

  int Count(bool bound) const {
    int count = 0;
    for (const auto& entry : _entries) count += entry->id != 0 && entry->bound == bound && entry->callback;
    return count;
  }

  std::vector<std::unique_ptr<Entry>> _entries;
  int _raising = 0;
};

// Listeners that end together, "until this step is over".
class Listeners {
 public:
  Listeners() = default;
  Listeners(const Listeners&) = delete;
  Listeners& operator=(const Listeners&) = delete;

  // The event's owner may end before the bag does.
  template <class... Args, class T, class F>
  void Add(Living* eventOwner, Event<Args...>& event, T* owner, F function) {
    Listener listener = event.Add(owner, std::move(function));
    _ends.push_back([life = Ref<Living>(eventOwner), &event, listener] {
      if (life) event.Remove(listener);
    });
  }

  void End() {
    for (auto& end : std::exchange(_ends, {})) end();
  }

 private:
  std::vector<std::function<void()>> _ends;
};
