#pragma once
#include <algorithm>
#include <map>
#include <vector>

namespace Framework::DictionaryExtension {

// The first key with this value; a default key where there is none.
template <class K, class V>
bool TryGetKeyByValue(const std::map<K, V>& dictionary, const V& value, K& key) {
  auto found = std::ranges::find(dictionary, value, [](const auto& entry) { return entry.second; });
  key = found == dictionary.end() ? K{} : found->first;
  return found != dictionary.end();
}

template <class K, class V>
std::vector<K> GetKeysByValue(const std::map<K, V>& dictionary, const V& value) {
  std::vector<K> keys;
  for (const auto& [key, one] : dictionary) {
    if (one == value) keys.push_back(key);
  }
  return keys;
}

template <class K, class V>
bool IsNullOrEmpty(const std::map<K, V>* dictionary) {
  return !dictionary || dictionary->empty();
}

}  // namespace Framework::DictionaryExtension
