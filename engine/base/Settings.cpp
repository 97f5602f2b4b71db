/*
 * Keeps the settings as one JSON object in memory, read from settings.json at the first use. The
 * getters fall back to the caller's value when a key is missing or holds another kind. Changes
 * stay in memory, marked by `changed`, until `Save` writes the whole object. `Reload` drops the
 * store, unsaved changes included, and the next access reads the file afresh.
 */
#include "engine/base/Settings.h"

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/SafeJson.h"

namespace Settings {
namespace {

using Json = nlohmann::ordered_json;

struct Store {
  Json values = Json::object();
  bool changed = false;

  Store() {
    auto text = Files::Read(File());
    if (!text) return;
    Json read = ParseSafely(*text);
    if (read.is_object()) {
      values = std::move(read);
    } else {
      Log::Error("the settings can't be read; they are kept as " + Files::KeepAside(File()).string());
    }
  }

  static Files::Path File() { return Files::DataFolder() / "settings.json"; }
};

std::optional<Store> store;

Store& TheStore() {
  if (!store) store.emplace();
  return *store;
}

const Json* Find(std::string_view key) {
  const Json& values = TheStore().values;
  auto found = values.find(key);
  return found == values.end() ? nullptr : &*found;
}

void Set(std::string_view key, Json value) {
  const Json* present = Find(key);
  // The type is compared too, since JSON numbers 1 and 1.0 count as equal: without it, `SetFloat`
  // with 1 over a stored integer 1 would be dropped.
  if (present && present->type() == value.type() && *present == value) return;
  TheStore().values[std::string(key)] = std::move(value);
  TheStore().changed = true;
}

}  // namespace

bool Has(std::string_view key) { return Find(key); }

int GetInt(std::string_view key, int otherwise) {
  const Json* value = Find(key);
  if (!value || !value->is_number_integer()) return otherwise;
  // A double holds each int exactly, so a larger stored number is clamped instead of wrapping:
  // 3000000000 gives 2147483647.
  return static_cast<int>(std::clamp(value->get<double>(), -2147483648.0, 2147483647.0));
}

float GetFloat(std::string_view key, float otherwise) {
  const Json* value = Find(key);
  return value && value->is_number() ? value->get<float>() : otherwise;
}

std::string GetText(std::string_view key, std::string_view otherwise) {
  const Json* value = Find(key);
  return value && value->is_string() ? value->get<std::string>() : std::string(otherwise);
}

void SetInt(std::string_view key, int value) { Set(key, value); }
void SetFloat(std::string_view key, float value) { Set(key, value); }
void SetText(std::string_view key, std::string_view value) { Set(key, value); }

void Remove(std::string_view key) {
  Store& kept = TheStore();
  // Adds to the mark rather than setting it, so removing a missing key doesn't hide earlier
  // unsaved changes.
  kept.changed |= kept.values.erase(std::string(key)) > 0;
}

void RemoveAll() {
  TheStore().values = Json::object();
  TheStore().changed = true;
}

bool Save() {
  if (!store || !store->changed) return true;
  // Text that isn't UTF-8 must not keep the rest from being saved.
  std::string text = store->values.dump(2, ' ', false, Json::error_handler_t::replace);
  // After a failure the mark stays, so the next `Save` tries again.
  store->changed = !Files::Write(Store::File(), text);
  return !store->changed;
}

void Reload() { store.reset(); }

}  // namespace Settings
