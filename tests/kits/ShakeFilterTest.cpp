#include "game/kits/common/ShakeFilter.h"

#include <gtest/gtest.h>

TEST(ShakeFilter, TellsAJoltAndTheDesktopsKeyFromATilt) {
  Pointer::Reset();
  ShakeFilter filter;
  filter.Begin(2, 1.0f / 60);
  // Turned upside down within a second: as far from where it began as a shake, but slowly.
  for (int frame = 0; frame <= 60; ++frame) {
    Pointer::FeedAcceleration({0, -1 + static_cast<float>(frame) / 30, 0});
    EXPECT_FALSE(filter.Read());
  }
  Pointer::FeedShake(true, false);
  EXPECT_TRUE(filter.Read());
  Pointer::FeedShake(false, false);
  EXPECT_FALSE(filter.Read());

  filter.Begin(2, 0);
  Pointer::FeedAcceleration({2, 1, 0});
  EXPECT_TRUE(filter.Read()) << "the threshold itself counts";
  Pointer::Reset();
}
