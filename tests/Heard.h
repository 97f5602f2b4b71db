#pragma once
#include <string>
#include <utility>

// What happened since the last time, in order: "pot:down pot:up".
inline std::string heard;

inline void Hear(const std::string& word) { heard += (heard.empty() ? "" : " ") + word; }
inline std::string Heard() { return std::exchange(heard, {}); }
