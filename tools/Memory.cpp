/*
 * Measures the memory of this process, now and at its highest, from the allocator and the system's
 * own counts.
 */
#include "tools/Memory.h"

#include <malloc.h>
#include <sys/resource.h>
#include <unistd.h>

#include <fstream>

// There only where a sanitizer has taken the place of the allocator.
extern "C" [[gnu::weak]] std::size_t __sanitizer_get_current_allocated_bytes();

namespace {

std::size_t Allocated() {
  if (__sanitizer_get_current_allocated_bytes) return __sanitizer_get_current_allocated_bytes();
  struct mallinfo2 heap = mallinfo2();
  // Large blocks that malloc maps on their own are counted apart from the heap.
  return heap.uordblks + heap.hblkhd;
}

std::size_t Code() {
  std::size_t pages = 0;
  // The third number is the one wanted; each read overwrites the last. An unreadable file leaves
  // 0.
  std::ifstream("/proc/self/statm") >> pages >> pages >> pages;
  return pages * static_cast<std::size_t>(getpagesize());
}

}  // namespace

double Memory::InUse() { return static_cast<double>(Code() + Allocated()) / (1 << 20); }

double Memory::Peak() {
  rusage used{};
  getrusage(RUSAGE_SELF, &used);
  // Linux gives this in kilobytes: 204800 is 200 MB.
  return static_cast<double>(used.ru_maxrss) / 1024;
}
