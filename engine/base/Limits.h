#pragma once
#include <algorithm>
#include <cstdint>
#include <limits>
#include <string>
#include <string_view>

// For stored counters, which may hold anything: stops at the largest and smallest number.
template <class T>
constexpr T AddCapped(T count, std::int64_t more) {
  T sum{};
  if (!__builtin_add_overflow(count, more, &sum)) return sum;
  return more < 0 ? std::numeric_limits<T>::min() : std::numeric_limits<T>::max();
}

// What came from outside, for the log: its first 200 characters.
inline std::string Excerpt(std::string_view text) {
  std::size_t end = 0;
  for (int letters = 0; end < text.size(); ++end) {
    bool isNext = (text[end] & 0xc0) != 0x80;  // and no later byte of the same letter
    if ((isNext && ++letters > 200) || end == 800) return std::string(text.substr(0, end)) + "…";
  }
  return std::string(text);
}
