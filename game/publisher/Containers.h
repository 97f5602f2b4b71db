#pragma once
#include <algorithm>
#include <condition_variable>
#include <deque>
#include <map>
#include <mutex>
#include <optional>
#include <thread>
#include <utility>
#include <vector>

// A lock for each key. Whoever holds one may enter it again; other threads wait, and those of other keys
// don't notice. What is returned holds the lock until it ends, on the thread that took it.
template <class T>
class LockMap {
 public:
  class LockKey {
   public:
    LockKey(LockMap& map, T key) : _map(&map), _key(std::move(key)) {}
    LockKey(LockKey&& other) noexcept : _map(std::exchange(other._map, nullptr)), _key(other._key) {}
    LockKey& operator=(LockKey&&) = delete;
    ~LockKey() {
      if (_map) _map->Unlock(_key);
    }

   private:
    LockMap* _map;
    T _key;
  };

  class LockAllKey {
   public:
    explicit LockAllKey(LockMap& map) : _map(map) {}
    LockAllKey(const LockAllKey&) = delete;
    ~LockAllKey() { _map.UnlockAll(); }

   private:
    LockMap& _map;
  };

  // One attempt.
  std::optional<LockKey> TryLock(const T& key) {
    std::scoped_lock lock(_guard);
    if (!Enter(key)) return {};
    return LockKey(*this, key);
  }

  LockKey Lock(const T& key) {
    std::unique_lock lock(_guard);
    _changed.wait(lock, [&] { return Enter(key); });
    return LockKey(*this, key);
  }

  // Waits until no other thread holds a key, and lets nobody in meanwhile.
  LockAllKey LockAll() {
    std::unique_lock lock(_guard);
    _changed.wait(lock, [&] { return !_all; });
    _all = true;
    _changed.wait(lock, [&] {
      return std::ranges::all_of(
          _holders, [](const auto& holder) { return holder.second.thread == std::this_thread::get_id(); });
    });
    return LockAllKey(*this);
  }

 private:
  struct Holder {
    std::thread::id thread;
    int depth;
  };

  bool Enter(const T& key) {
    auto me = std::this_thread::get_id();
    if (auto holder = _holders.find(key); holder != _holders.end()) {
      if (holder->second.thread != me) return false;
      ++holder->second.depth;
      return true;
    }
    // A thread inside another key may go on: whoever wants all of them waits for it.
    bool holdsAny = std::ranges::any_of(_holders, [&](const auto& one) { return one.second.thread == me; });
    if (_all && !holdsAny) return false;
    _holders.emplace(key, Holder{me, 1});
    return true;
  }

  void Unlock(const T& key) {
    std::scoped_lock lock(_guard);
    auto holder = _holders.find(key);
    if (--holder->second.depth > 0) return;
    _holders.erase(holder);
    _changed.notify_all();
  }

  void UnlockAll() {
    std::scoped_lock lock(_guard);
    _all = false;
    _changed.notify_all();
  }

  std::mutex _guard;
  std::condition_variable _changed;
  std::map<T, Holder> _holders;
  bool _all = false;
};

// A dictionary for several threads. What reads and then writes one key does so under that key's lock; plain
// reads never wait for it. Functions may answer a `std::optional`: an empty one removes the key.
template <class TKey, class TValue>
class ZConcurrentDict {
 public:
  ZConcurrentDict() = default;
  explicit ZConcurrentDict(std::map<TKey, TValue> values) : _values(std::move(values)) {}

  // function(present, value): its answer is stored and returned.
  template <class F>
  auto Compute(const TKey& key, F function) {
    auto lock = _locks.Lock(key);
    std::optional<TValue> present = Find(key);
    auto result = function(present.has_value(), present ? *present : TValue());
    Store(key, result);
    return result;
  }

  // function(value) gives the new value, or nothing, then it is only called. Answers whether the key was
  // there, and what the function gave.
  template <class F>
  auto ComputeIfPresent(const TKey& key, F function) {
    auto lock = _locks.Lock(key);
    std::optional<TValue> present = Find(key);
    using Result = std::invoke_result_t<F, const TValue&>;
    if constexpr (std::is_void_v<Result>) {
      if (present) function(*present);
      return present.has_value();
    } else {
      if (!present) return std::pair(false, Result());
      Result result = function(*present);
      Store(key, result);
      return std::pair(true, std::move(result));
    }
  }

  // function() gives the value of a missing key, or nothing, then it is only called. Answers whether the key
  // was missing, and what it holds now.
  template <class F>
  auto ComputeIfAbsent(const TKey& key, F function) {
    auto lock = _locks.Lock(key);
    std::optional<TValue> present = Find(key);
    using Result = std::invoke_result_t<F>;
    if constexpr (std::is_void_v<Result>) {
      if (!present) function();
      return !present;
    } else {
      if (present) return std::pair(false, Result(*present));
      Result result = function();
      Store(key, result);
      return std::pair(true, std::move(result));
    }
  }

  TValue GetOrSet(const TKey& key, const TValue& orSet) {
    if (auto present = Find(key)) return *present;
    return ComputeIfAbsent(key, [&] { return orSet; }).second;
  }
  TValue GetOrDefault(const TKey& key, const TValue& orDefault) const {
    return Find(key).value_or(orDefault);
  }
  std::optional<TValue> Find(const TKey& key) const {
    std::scoped_lock lock(_guard);
    auto found = _values.find(key);
    return found == _values.end() ? std::nullopt : std::optional(found->second);
  }

  // Only where the key is there.
  bool Replace(const TKey& key, const TValue& value) {
    return ComputeIfPresent(key, [&](const TValue&) { return value; }).first;
  }
  // An existing value gives way.
  void Add(const TKey& key, TValue value) {
    auto lock = _locks.Lock(key);
    Store(key, std::move(value));
  }
  bool Remove(const TKey& key) {
    auto lock = _locks.Lock(key);
    std::scoped_lock values(_guard);
    return _values.erase(key) > 0;
  }
  bool Contains(const std::pair<TKey, TValue>& pair) {
    auto lock = _locks.Lock(pair.first);
    return Find(pair.first) == pair.second;
  }
  // Waits until nobody is at work on any key.
  void Clear() {
    auto lock = _locks.LockAll();
    std::scoped_lock values(_guard);
    _values.clear();
  }

  std::map<TKey, TValue> All() const {
    std::scoped_lock lock(_guard);
    return _values;
  }

 private:
  void Store(const TKey& key, std::optional<TValue> value) {
    std::scoped_lock lock(_guard);
    if (value) {
      _values.insert_or_assign(key, std::move(*value));
    } else {
      _values.erase(key);
    }
  }

  mutable std::mutex _guard;
  std::map<TKey, TValue> _values;
  LockMap<TKey> _locks;
};

template <class TKey, class TValue>
using ZConcurrentDictionary = ZConcurrentDict<TKey, TValue>;

// First in, first out, for several threads.
template <class T>
class ZQueue {
 public:
  void Enqueue(T item) {
    std::scoped_lock lock(_guard);
    _items.push_back(std::move(item));
  }
  void EnqueueAll(std::vector<T> items) {
    std::scoped_lock lock(_guard);
    std::ranges::move(items, std::back_inserter(_items));
  }
  std::optional<T> TryDequeue() {
    std::scoped_lock lock(_guard);
    return TakeFirst();
  }
  // Takes everything out, oldest first.
  std::vector<T> Clear() {
    std::scoped_lock lock(_guard);
    std::vector<T> items(std::make_move_iterator(_items.begin()), std::make_move_iterator(_items.end()));
    _items.clear();
    return items;
  }
  // The oldest equal one.
  void Remove(const T& item) {
    std::scoped_lock lock(_guard);
    if (auto found = std::ranges::find(_items, item); found != _items.end()) _items.erase(found);
  }
  template <class Test>
  void RemoveAll(Test test) {
    std::scoped_lock lock(_guard);
    std::erase_if(_items, test);
  }
  std::vector<T> ToList() const {
    std::scoped_lock lock(_guard);
    return {_items.begin(), _items.end()};
  }
  int Count() const {
    std::scoped_lock lock(_guard);
    return static_cast<int>(_items.size());
  }

 protected:
  std::optional<T> TakeFirst() {
    if (_items.empty()) return {};
    std::optional<T> first = std::move(_items.front());
    _items.pop_front();
    return first;
  }

  mutable std::mutex _guard;
  std::deque<T> _items;
};

// A queue in which the oldest item gives way. It does so only when there are more than `maxSize`, so the
// queue holds one more than that.
template <class T>
class ZLimitQueue : public ZQueue<T> {
 public:
  explicit ZLimitQueue(int maxSize) : _maxSize(maxSize) {}

  // Returns what gave way.
  std::optional<T> Enqueue(T item) {
    std::scoped_lock lock(this->_guard);
    std::optional<T> dropped;
    if (static_cast<int>(this->_items.size()) > _maxSize) dropped = this->TakeFirst();
    this->_items.push_back(std::move(item));
    return dropped;
  }

 private:
  int _maxSize;
};
