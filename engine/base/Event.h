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

// What all events share, whatever they pass on.
class AnyEvent {
 public:
  AnyEvent();
  AnyEvent(const AnyEvent&) = delete;
  AnyEvent& operator=(const AnyEvent&) = delete;
  ~AnyEvent();

  void Remove(Listener listener);
  // Ends all listeners but those that a template bound.
  void RemoveAll();
  // Ends the template's listeners as well.
  void Clear();

  // What the template's listeners were made from, for clones.
  std::vector<std::shared_ptr<const void>> BoundCalls() const;
  int BoundCount() const { return Count(true); }
  int AddedCount() const { return Count(false); }

 protected:
  using Call = std::shared_ptr<const void>;
  using Run = void (*)(const AnyCallback& callback, void* arguments);

  Listener Insert(std::unique_ptr<AnyCallback> callback, bool bound, Call call = nullptr);
  void RemoveMethod(const AnyCallback& callback);
  void RunAll(Run run, void* arguments);

 private:
  struct Entry;
  template <class Test>
  void End(Test test, bool onlyFirst);
  void DropEnded();
  int Count(bool bound) const;

  std::vector<std::unique_ptr<Entry>> _entries;
  int _raising = 0;
};

// Tells its listeners, in the order in which they were added. A listener added twice runs twice. It falls
// silent when its owner is destroyed, not when that is hidden. Listeners may add, remove, destroy and raise:
// one that is removed meanwhile isn't called any more, one that is added isn't called yet.
template <class... Args>
class Event : public AnyEvent {
 public:
  Listener Add(Callback<Args...> callback) { return Insert(Kept(std::move(callback)), false); }
  template <class T, class F>
  Listener Add(T* owner, F function) {
    return Add(Callback<Args...>(owner, std::move(function)));
  }

  // Ends one listener: the first of this method, or the very one.
  using AnyEvent::Remove;
  void Remove(const Callback<Args...>& callback) { RemoveMethod(callback); }
  template <class T, class M>
  void Remove(T* owner, M method) {
    Remove(Callback<Args...>(owner, method));
  }

  void Raise(Args... args) {
    auto run = [&](const AnyCallback& callback) { static_cast<const Callback<Args...>&>(callback)(args...); };
    RunAll([](const AnyCallback& callback,
              void* arguments) { (*static_cast<decltype(run)*>(arguments))(callback); },
           &run);
  }

  // Binds a listener for the template: it runs before those added in code and survives `RemoveAll`. `call` is
  // what it was made from, for clones.
  Listener Bind(Callback<Args...> callback, std::shared_ptr<const void> call = nullptr) {
    return Insert(Kept(std::move(callback)), true, std::move(call));
  }

 private:
  static std::unique_ptr<AnyCallback> Kept(Callback<Args...> callback) {
    return std::unique_ptr<AnyCallback>(new Callback<Args...>(std::move(callback)));
  }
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
    Keep(eventOwner, event, event.Add(owner, std::move(function)));
  }
  void End();

 private:
  void Keep(Living* eventOwner, AnyEvent& event, Listener listener);
  std::vector<std::function<void()>> _ends;
};
