#pragma once

// What this process holds, in megabytes.
namespace Memory {

// Its code, and what is allocated and not given back. The pages that the system counts would tell nothing
// with the sanitizers, which keep what was freed.
double InUse();
// All its pages, with the libraries', when they were the most.
double Peak();

}  // namespace Memory
