#pragma once
#include <algorithm>
#include <functional>
#include <stdexcept>
#include <vector>

#include "engine/base/Ref.h"

// Things that are used again instead of being made anew.
template <class T>
class ObjectPool {
 public:
  struct Steps {
    std::function<T&()> create;
    std::function<void(T&)> get, release, destroy;
  };

  // Keeps up to `max` idle things and destroys the rest. With `collectionChecks`, giving one back twice is an
  // error.
  ObjectPool(Steps steps, bool collectionChecks, int initial, int max)
      : _steps(std::move(steps)), _collectionChecks(collectionChecks), _max(max) {
    _idle.reserve(initial);
  }

  T& Get() {
    Ref<T> item = _idle.empty() ? Ref<T>(_steps.create()) : _idle.back();
    if (!_idle.empty()) _idle.pop_back();
    _steps.get(*item);
    return *item;
  }

  void Release(T& item) {
    if (_collectionChecks && std::ranges::find(_idle, &item) != _idle.end()) {
      throw std::logic_error("This object was already given back to its pool.");
    }
    _steps.release(item);
    if (static_cast<int>(_idle.size()) < _max) {
      _idle.push_back(item);
    } else {
      _steps.destroy(item);
    }
  }

 private:
  Steps _steps;
  bool _collectionChecks;
  int _max;
  std::vector<Ref<T>> _idle;
};
