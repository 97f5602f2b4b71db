/*
 * Collects how each singleton is ended and runs these functions from the back, under the lock that
 * also guards their making.
 */
#include "game/publisher/ZSingleton.h"

namespace ZSingletons {
namespace {

std::vector<std::function<void()>> ends;

}  // namespace

std::recursive_mutex& Making() {
  static std::recursive_mutex making;
  return making;
}

void AtEnd(std::function<void()> end) { ends.push_back(std::move(end)); }

void End() {
  std::scoped_lock lock(Making());
  while (!ends.empty()) {
    // Taken off the list before it runs, since an ending may itself make a singleton and so add to
    // the list.
    auto end = std::move(ends.back());
    ends.pop_back();
    end();
  }
}

}  // namespace ZSingletons
