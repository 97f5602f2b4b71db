#pragma once
#include <deque>
#include <list>

#include "engine/scene/Clock.h"
#include "engine/scene/Describe.h"

// Takes its items back by itself, once they say that they are no longer in use.
template <class T>
class PoolPolling {
 public:
  explicit PoolPolling(Template<T> itemTemplate) : _template(std::move(itemTemplate)) {}
  virtual ~PoolPolling() = default;

  T& Get() {
    Reclaim();
    Ref<T> item = pool.empty() ? Ref<T>(_template.Make()) : pool.front();
    if (!pool.empty()) pool.pop_front();
    inuse.push_back(item);
    item->Object().SetActive(true);
    return *item;
  }

 protected:
  virtual bool IsActive(T& component) = 0;

 private:
  // Once a frame at most.
  void Reclaim() {
    if (std::exchange(lastCheckFrame, Clock::Frame()) == Clock::Frame()) return;
    std::erase_if(inuse, [this](const Ref<T>& item) {
      if (!item) return true;  // it ended with its scene
      if (IsActive(*item)) return false;
      item->Object().SetActive(false);
      pool.push_back(item);
      return true;
    });
  }

  Template<T> _template;
  std::deque<Ref<T>> pool;  // idle, the oldest first
  std::list<Ref<T>> inuse;
  std::int64_t lastCheckFrame = -1;
};
