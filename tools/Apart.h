#pragma once
#include <functional>
#include <string>

// How a job went that had a process of its own.
struct JobResult {
  bool isGood = false;
  std::string told;  // what went wrong; after a crash, the last that it wrote
};

// Runs jobs 0 to `count` - 1, each in a process of its own: what one breaks stays with it. `job` returns what
// went wrong, or nothing; `onDone` runs in this process, in the order in which the jobs end. As many run at
// once as WORKBENCH_JOBS says, or else as the machine has idle cores, and at least two.
void RunApart(std::size_t count, const std::function<std::string(std::size_t index)>& job,
              const std::function<void(std::size_t index, const JobResult& result)>& onDone);
