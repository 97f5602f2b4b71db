/*
 * Small helpers for vectors: null, empty and range checks, random picks and shuffling. The random
 * ones treat the upper bound of Random::Range as exclusive, so passing the size gives a valid
 * index.
 */
#pragma once
#include <stdexcept>
#include <vector>

#include "engine/base/Random.h"

namespace Framework::IListExtension {

template <class T>
bool IsNull(const std::vector<T>* list) {
  return !list;
}
template <class T>
bool IsEmpty(const std::vector<T>& list) {
  return list.empty();
}
template <class T>
bool IsNullOrEmpty(const std::vector<T>* list) {
  return !list || list->empty();
}
template <class T>
bool IsNullOrEmpty(const std::vector<T>& list) {
  return list.empty();
}

template <class T>
bool IsIndexOutOfList(const std::vector<T>& list, int index) {
  return index < 0 || index >= static_cast<int>(list.size());
}

template <class List>
const auto& RandomItem(const List& list) {
  // Without an item there is no reference to return. The one returned points into the list and
  // holds only until the list changes.
  if (list.empty()) throw std::out_of_range("Cannot select a random item from an empty list");
  return list[Random::Range(0, static_cast<int>(list.size()))];
}

template <class T>
T RemoveRandom(std::vector<T>& list) {
  if (list.empty()) throw std::out_of_range("Cannot remove a random item from an empty list");
  auto picked = list.begin() + Random::Range(0, static_cast<int>(list.size()));
  // Moved out before the erase, which shifts the later items down and invalidates the iterator.
  T item = std::move(*picked);
  list.erase(picked);
  return item;
}

template <class T>
void Swap(std::vector<T>& list, int i, int j) {
  std::swap(list.at(i), list.at(j));
}

template <class T>
void Shuffle(std::vector<T>& list) {
  for (int i = 0; i < static_cast<int>(list.size()); ++i) {
    // Picks only from i onward, so places already filled stay as drawn. With three items the
    // choices are 0 to 2, then 1 to 2, then 2 alone.
    Swap(list, i, Random::Range(i, static_cast<int>(list.size())));
  }
}

}  // namespace Framework::IListExtension

using namespace Framework::IListExtension;
