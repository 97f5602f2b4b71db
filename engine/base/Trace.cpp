#include "engine/base/Trace.h"

#include "engine/base/Log.h"

namespace {

thread_local int living = 0;

}  // namespace

Trace::Trace() { ++living; }
Trace::~Trace() { --living; }

bool Trace::IsWriting() { return living > 0; }

void Trace::Write(std::string_view text) {
  Trace usual;
  Log::Error(text);
}
