#pragma once
#include <exception>

#include "engine/base/Ref.h"

// Writes an error that carries the path of whoever ran into it.
void LogFault(const Living* who, const char* what);

// Runs game code from inside the engine: an exception is logged, and the frame goes on.
template <class F>
void Guard(const Living* who, F&& code) {
  try {
    code();
  } catch (const std::exception& fault) {
    LogFault(who, fault.what());
  }
}
