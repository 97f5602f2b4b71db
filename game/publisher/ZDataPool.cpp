#include "game/publisher/ZDataPool.h"

#include "engine/base/Files.h"
#include "engine/base/Log.h"

ZDataPool::ZDataPool() {
  using Values = std::map<std::string, std::optional<std::string>>;
  if (auto values = _file.Load<Values>()) {
    for (auto& [key, text] : *values) {
      if (text) _cache.Add(key, std::move(*text));
    }
  } else if (_file.Load()) {
    Log::Error("the publisher's store can't be read; it is kept as " +
               Files::KeepAside(_file.Path()).string());
  }
}
