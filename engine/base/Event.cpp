/*
 * Keeps an event's listeners as a list of entries and runs them. An entry ends when its id becomes
 * 0, but leaves the list only when no raise is under way, so that a raise can walk by index while
 * its listeners add, remove or raise again. `Listeners` gathers removals to run them together.
 */
#include "engine/base/Event.h"

bool AnyCallback::IsSameMethod(const AnyCallback& other) const {
  // Compares the bytes of the method pointers. `_method` starts zeroed, so the bytes behind a
  // shorter pointer match as well.
  return _hasMethod && other._hasMethod && _owner == other._owner && _method == other._method;
}

bool AnyCallback::OwnerIsLiving() const { return !_owned || (_owner && _owner->IsLiving()); }

struct AnyEvent::Entry {
  std::uint64_t id;  // 0 once it has ended
  bool bound;
  std::unique_ptr<AnyCallback> callback;
  Call call;
};

// Defined here, where `Entry` is complete, as the vector's pointers need that to delete it.
AnyEvent::AnyEvent() = default;
AnyEvent::~AnyEvent() = default;

void AnyEvent::Remove(Listener listener) {
  End([&](const Entry& entry) { return entry.id == listener.id; }, true);
}
void AnyEvent::RemoveMethod(const AnyCallback& callback) {
  End([&](const Entry& entry) { return !entry.bound && entry.callback->IsSameMethod(callback); }, true);
}
void AnyEvent::RemoveAll() {
  End([](const Entry& entry) { return !entry.bound; }, false);
}
void AnyEvent::Clear() {
  End([](const Entry&) { return true; }, false);
}

void AnyEvent::RunAll(Run run, void* arguments) {
  ++_raising;
  // Bound listeners come first; what is added during the raise waits for the next one.
  std::size_t count = _entries.size();
  for (bool bound : {true, false}) {
    for (std::size_t i = 0; i < count; ++i) {
      // The reference holds even if a listener adds others and the vector grows, since the vector
      // stores pointers.
      Entry& entry = *_entries[i];
      if (entry.id == 0 || entry.bound != bound) continue;
      if (!entry.callback->OwnerIsLiving()) {
        entry.id = 0;  // an event that outlives its level would fill up with these
        continue;
      }
      Guard(entry.callback->Owner(), [&] { run(*entry.callback, arguments); });
    }
  }
  // Only the outermost raise cleans up; an inner one would shift the indices that the outer one
  // still walks.
  if (--_raising == 0) DropEnded();
}

std::vector<std::shared_ptr<const void>> AnyEvent::BoundCalls() const {
  std::vector<Call> calls;
  for (const auto& entry : _entries) {
    if (entry->id != 0 && entry->call) calls.push_back(entry->call);
  }
  return calls;
}

Listener AnyEvent::Insert(std::unique_ptr<AnyCallback> callback, bool bound, Call call) {
  // Shared by all events and counted from 1: an id fits one entry of one event, and 0 stays free
  // for "none".
  static std::uint64_t lastId = 0;
  _entries.push_back(std::make_unique<Entry>(Entry{++lastId, bound, std::move(callback), std::move(call)}));
  return {lastId};
}

template <class Test>
void AnyEvent::End(Test test, bool onlyFirst) {
  for (auto& entry : _entries) {
    if (entry->id == 0 || !test(*entry)) continue;
    entry->id = 0;
    if (onlyFirst) break;
  }
  if (_raising == 0) DropEnded();
}

void AnyEvent::DropEnded() {
  std::erase_if(_entries, [](const auto& entry) { return entry->id == 0; });
}

int AnyEvent::Count(bool bound) const {
  return static_cast<int>(std::ranges::count_if(_entries, [&](const auto& entry) {
    return entry->id != 0 && entry->bound == bound && entry->callback->OwnerIsLiving();
  }));
}

void Listeners::Keep(Living* eventOwner, AnyEvent& event, Listener listener) {
  _ends.push_back([life = Ref<Living>(eventOwner), &event, listener] {
    // `event` is a plain reference, so it is touched only while its owner lives.
    if (life) event.Remove(listener);
  });
}

void Listeners::End() {
  // The list is emptied first, so a second call finds nothing to end twice.
  for (auto& end : std::exchange(_ends, {})) end();
}
