/*
 * Keeps a start time for each running test and logs the elapsed milliseconds when it ends.
 */
#include "game/framework/SpeedTester.h"

#include "engine/base/Log.h"
#include "engine/scene/Clock.h"

namespace Framework::SpeedTester {
namespace {

// Holds running tests only. It is shared without a lock.
std::map<std::string, std::int64_t> startMillis;

}  // namespace

void StartTest(const std::string& testID) { startMillis[testID] = Clock::UtcMillis(); }

void EndTest(const std::string& testID) {
  // Taking the entry out ends the test, so a second call finds an empty node and logs nothing.
  auto test = startMillis.extract(testID);
  if (test) Log::Info(fmt::format("{} took {} ms", testID, Clock::UtcMillis() - test.mapped()));
}

}  // namespace Framework::SpeedTester
