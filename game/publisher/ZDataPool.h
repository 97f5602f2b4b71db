#pragma once
#include "game/publisher/Containers.h"
#include "game/publisher/JsonUtil.h"
#include "game/publisher/ZFile.h"
#include "game/publisher/ZGameObj.h"
#include "game/publisher/ZSingleton.h"

// The publisher layer's store: values as JSON texts under keys, in memory, written whole whenever the game
// stops. Safe to use from any thread. What reads and then writes one key does so as one step.
class ZDataPool : public ZSingleton<ZDataPool>, public ITerminalService {
 public:
  ZDataPool();

  template <class T>
  void Save(const std::string& key, const T& value) {
    _cache.Add(key, JsonUtil::ToJson(value));
  }

  // The default where the key is missing or holds something else.
  template <class T>
  T GetOrDefault(const std::string& key, T defaultValue) const {
    return Parse<T>(_cache.Find(key)).value_or(std::move(defaultValue));
  }
  // Stores the value where the key is missing or holds something else.
  template <class T>
  T GetOrSet(const std::string& key, T valueIfNotExist) {
    return Compute<T>(key,
                      [&](bool present, const T& current) { return present ? current : valueIfNotExist; });
  }
  bool HasKey(const std::string& key) const { return _cache.Find(key).has_value(); }

  // function(present, current): its answer is stored and returned; an empty std::optional deletes the key.
  template <class T, class F>
  auto Compute(const std::string& key, F function) {
    std::invoke_result_t<F, bool, const T&> result{};
    _cache.Compute(key, [&](bool, const std::string& text) -> std::optional<std::string> {
      std::optional<T> current = Parse<T>(text);
      result = function(current.has_value(), current.value_or(T()));
      return Text(result);
    });
    return result;
  }

  // Whether the key was missing, and what it holds now. Throws when that is no T.
  template <class T, class F>
  std::pair<bool, T> ComputeIfAbsent(const std::string& key, F ifAbsent) {
    auto [added, text] = _cache.ComputeIfAbsent(key, [&] { return JsonUtil::ToJson(ifAbsent()); });
    return {added, JsonUtil::FromJson<T>(text)};
  }
  // The computation stores the value itself, where it wants one.
  template <class F>
  void ComputeIfAbsent(const std::string& key, F computation) {
    _cache.ComputeIfAbsent(key, [&] { computation(); });
  }

  // function(value) gives the new value, or nothing, then the old one stays. The key is deleted when its
  // value is no T or the function throws. Answers whether the key was there, and the value before.
  template <class T, class F>
  std::pair<bool, T> ComputeIfPresent(const std::string& key, F function) {
    T before{};
    bool present =
        _cache
            .ComputeIfPresent(key,
                              [&](const std::string& text) -> std::optional<std::string> {
                                try {
                                  before = JsonUtil::FromJson<T>(text);
                                  if constexpr (std::is_void_v<std::invoke_result_t<F, const T&>>) {
                                    function(before);
                                    return text;
                                  } else {
                                    return JsonUtil::ToJson(function(before));
                                  }
                                } catch (const std::exception&) {
                                  return {};
                                }
                              })
            .first;
    return {present, before};
  }

  void Delete(const std::string& key) { _cache.Remove(key); }

  // False when the file couldn't be written.
  bool Write();
  void OnPostStop() override { Write(); }

 private:
  template <class T>
  static std::optional<T> Parse(const std::optional<std::string>& text) {
    if (!text) return {};
    Json value = JsonUtil::ParseAnswer(*text);
    if (value.is_discarded()) return {};
    try {
      return JsonUtil::Reader<T>::Read(value);
    } catch (const std::exception&) {
      return {};
    }
  }
  template <class T>
  static std::optional<std::string> Text(const T& value) {
    return JsonUtil::ToJson(value);
  }
  template <class T>
  static std::optional<std::string> Text(const std::optional<T>& value) {
    return value ? Text(*value) : std::nullopt;
  }

  ZFile _file{"Sdk/Data"};
  std::mutex _writing;
  ZConcurrentDict<std::string, std::string> _cache;
};
