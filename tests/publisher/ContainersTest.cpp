/*
 * Checks the publisher's containers: changes to one key are atomic, a lock on the whole map shuts
 * out new keys without stalling a holder, and queues keep their order. The lock test arranges its
 * threads by sleeping.
 */
#include "game/publisher/Containers.h"

#include <gtest/gtest.h>

namespace {

TEST(ContainersTest, ChangesOfOneKeyAreWhole) {
  ZConcurrentDict<std::string, int> counts;
  auto raise = [&] {
    // The first call finds no key and counts up from 0. With two threads of 1000 rounds, one lost
    // change would leave less than 2000.
    for (int i = 0; i < 1000; ++i) counts.Compute("a", [](bool, int count) { return count + 1; });
  };
  std::thread other(raise);
  raise();
  other.join();
  EXPECT_EQ(counts.GetOrDefault("a", 0), 2000);

  // A computation may use its own key.
  counts.Compute("a", [&](bool present, int) {
    // Add replaces the 2000 with 5, and the computation then stores 5 + 1 = 6. A lock that its own
    // holder could not take again would hang here.
    counts.Add("a", 5);
    return present ? counts.GetOrDefault("a", 0) + 1 : 0;
  });
  EXPECT_EQ(counts.GetOrSet("a", 9), 6);
  // An empty result removes the key, so Replace finds nothing and ComputeIfAbsent computes.
  counts.Compute("a", [](bool, int) -> std::optional<int> { return {}; });
  EXPECT_FALSE(counts.Replace("a", 1));
  EXPECT_EQ(counts.ComputeIfAbsent("a", [] { return 3; }), std::pair(true, 3));
  EXPECT_EQ(counts.ComputeIfPresent("a", [](int count) { return count * 2; }), std::pair(true, 6));
  EXPECT_TRUE(counts.Contains({"a", 6}));
}

TEST(ContainersTest, ClearingWaitsForEveryKey) {
  LockMap<int> locks;
  std::atomic<bool> all = false;
  std::optional<LockMap<int>::LockKey> held(locks.Lock(1));
  std::thread clearing([&] {
    auto lock = locks.LockAll();
    all = true;
    std::this_thread::sleep_for(std::chrono::milliseconds(20));
    all = false;
  });
  std::thread other([&] {
    std::this_thread::sleep_for(std::chrono::milliseconds(10));
    auto lock = locks.Lock(2);  // not while the whole map is wanted or held
    EXPECT_FALSE(all);
  });
  std::this_thread::sleep_for(std::chrono::milliseconds(20));
  EXPECT_FALSE(all);
  // If a waiting LockAll stopped the holder as well, neither could ever go on.
  EXPECT_TRUE(locks.TryLock(1)) << "its holder goes on";
  held.reset();
  clearing.join();
  other.join();
}

TEST(ContainersTest, QueuesKeepTheirOrder) {
  ZLimitQueue<int> newest(100);
  // The limit of 100 leaves room for 101: 101 is the first to push one out, namely 0. After 149
  // the numbers 49 to 149 remain.
  for (int i = 0; i < 150; ++i) EXPECT_EQ(newest.Enqueue(i), i > 100 ? std::optional(i - 101) : std::nullopt);
  auto kept = newest.Clear();
  EXPECT_EQ(kept.size(), 101u);
  EXPECT_EQ(kept.front(), 49);

  ZQueue<int> queue;
  queue.EnqueueAll({1, 2, 3, 2});
  queue.Remove(7);
  queue.Remove(2);
  EXPECT_EQ(queue.ToList(), (std::vector<int>{1, 3, 2}));
  EXPECT_EQ(queue.TryDequeue(), 1);
}

}  // namespace
