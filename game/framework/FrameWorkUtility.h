#pragma once
#include <charconv>
#include <stdexcept>

#include "engine/canvas/Widgets.h"
#include "game/framework/IListExtension.h"
#include "game/framework/StringExtension.h"

namespace FrameWorkUtility {

// Shows a panel, or hides it and lets the finger through.
inline void SetActive(CanvasGroup& canvasGroup, bool isActive) {
  canvasGroup.SetAlpha(isActive ? 1 : 0);
  canvasGroup.SetBlocksHits(isActive);
}

// The value of this name, case ignored, or of this number.
template <class T>
T ToEnum(std::string_view value) {
  static const auto names = EnumNames<T>::All();
  for (const auto& [one, name] : names) {
    if (Framework::StringExtension::IsMatchWith(name, value, Framework::EStringMatchType::Exactly_IgnoreCase))
      return one;
  }
  int number = 0;
  auto [end, fault] = std::from_chars(value.data(), value.data() + value.size(), number);
  if (value.empty() || fault != std::errc() || end != value.data() + value.size()) {
    throw std::invalid_argument("\"" + std::string(value) + "\" is no " + NameOfType(typeid(T)));
  }
  return static_cast<T>(number);
}

// In place.
template <class T>
void Shuffle(std::vector<T>& list) {
  for (int n = static_cast<int>(list.size()); n > 1; --n) std::swap(list[Random::Range(0, n)], list[n - 1]);
}
// A shuffled copy.
template <class T>
std::vector<T> Shuffle(const std::vector<T>& source) {
  std::vector<T> shuffled = source;
  Shuffle(shuffled);
  return shuffled;
}

// As many as there are, up to `count`, in a new order.
template <class T>
std::vector<T> PickRandom(const std::vector<T>& source, int count) {
  std::vector<T> picked = Shuffle(source);
  if (static_cast<int>(picked.size()) > count)
    picked.erase(picked.begin() + std::max(count, 0), picked.end());
  return picked;
}
template <class T>
T PickRandom(const std::vector<T>& source) {
  return RandomItem(source);
}

}  // namespace FrameWorkUtility
