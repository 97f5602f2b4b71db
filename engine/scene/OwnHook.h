#pragma once
#include <cstddef>
#include <cstring>

#include "engine/scene/Component.h"

// Whether a component's class answers a hook itself. Ask once for each class: then resting components cost
// nothing.
template <class... Args>
bool HasOwnHook(const Component& component, void (Component::*hook)(Args...)) {
  static const Component plain;
  // What stands for the hook in the table of its class. Where in there it is, a pointer to a virtual function
  // begins with; some processors mark it in the lowest bit.
  auto answer = [&](const Component& one) {
    std::ptrdiff_t place = 0;
    const char* table = nullptr;
    const void* function = nullptr;
    std::memcpy(&place, &hook, sizeof(place));
    std::memcpy(&table, static_cast<const void*>(&one), sizeof(table));
    std::memcpy(&function, table + (place & ~std::ptrdiff_t{1}), sizeof(function));
    return function;
  };
  return answer(component) != answer(plain);
}
