#include <gtest/gtest.h>

#include <unistd.h>

#include <cstdio>
#include <filesystem>

#include "engine/base/Files.h"

// The C library guards its time zone with a lock that the thread sanitizer doesn't see.
extern "C" const char* __tsan_default_suppressions() { return "race:tzset_internal"; }

int main(int count, char** words) {
  testing::InitGoogleTest(&count, words);
  // Never the player's own data.
  Files::Path data = std::filesystem::temp_directory_path() / fmt::format("game-tests-{}", getpid());
  Files::SetDataFolder(data);
  int result = RUN_ALL_TESTS();
  std::filesystem::remove_all(data);
  const testing::UnitTest& all = *testing::UnitTest::GetInstance();
  std::printf("%d passed, %d failed\n", all.successful_test_count(), all.failed_test_count());
  return result;
}
