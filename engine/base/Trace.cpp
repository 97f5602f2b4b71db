#include "engine/base/Trace.h"

#include "engine/base/Log.h"

namespace {

// With only zeroed thread data, mold 1.10 now and then makes a program that the loader refuses.
[[gnu::section(".tdata")]] thread_local int living = 0;

}  // namespace

Trace::Trace() { ++living; }
Trace::~Trace() { --living; }

bool Trace::IsWriting() { return living > 0; }

void Trace::Write(std::string_view text) {
  Trace usual;
  Log::Error(text);
}
