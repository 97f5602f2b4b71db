/*
 * Fills the cache from the file once, at construction, and writes the whole cache back on request.
 */
#include "game/publisher/ZDataPool.h"

#include "engine/base/Files.h"
#include "engine/base/Log.h"

ZDataPool::ZDataPool() {
  using Values = std::map<std::string, std::optional<std::string>>;
  if (auto values = _file.Load<Values>()) {
    for (auto& [key, text] : *values) {
      // An entry with a null text is skipped, so its key counts as missing.
      if (text) _cache.Add(key, std::move(*text));
    }
  } else if (std::error_code error; std::filesystem::exists(_file.Path(), error)) {
    Log::Error("the publisher's store can't be read; it is kept as " +
               Files::KeepAside(_file.Path()).string());
  }
}

bool ZDataPool::Write() {
  std::scoped_lock lock(_writing);  // or an older state could take the place of a newer one
  return _file.Save(JsonUtil::ToJson(_cache.All()));
}
