#pragma once
#include <string>

// Named stopwatches; the log tells what they measured.
namespace Framework::SpeedTester {

void StartTest(const std::string& testID);  // anew, if it was running
void EndTest(const std::string& testID);    // does nothing for one that isn't running

}  // namespace Framework::SpeedTester
