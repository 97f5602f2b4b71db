#pragma once
#include <atomic>
#include <functional>
#include <mutex>

// What the singletons of the publisher layer share: they are made one at a time, and end together.
namespace ZSingletons {

std::recursive_mutex& Making();
void AtEnd(std::function<void()> end);
// Ends them all, the last made first. The next use begins anew, as in a new program.
void End();

}  // namespace ZSingletons

// The one T, made on first use, by whatever thread that is.
template <class T>
class ZSingleton {
 public:
  static T& Instance() {
    if (T* made = _instance.load(std::memory_order_acquire)) return *made;
    std::scoped_lock lock(ZSingletons::Making());
    if (T* made = _instance.load(std::memory_order_acquire)) return *made;
    T* made = new T;
    _instance.store(made, std::memory_order_release);
    ZSingletons::AtEnd([] { delete _instance.exchange(nullptr); });
    return *made;
  }

 protected:
  ZSingleton() = default;

 private:
  inline static std::atomic<T*> _instance{nullptr};
};
