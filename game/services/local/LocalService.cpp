/*
 * Reads the local services' settings and delays their answers accordingly. Number and MoodOf read
 * services.json anew on each call, so an edit made while the game runs takes effect with the next
 * one.
 */
#include "game/services/local/LocalService.h"

#include <nlohmann/json.hpp>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/SafeJson.h"

CONTENT_TYPE(LocalService);

namespace LocalSettings {

Json Read(const std::string& name) {
  auto text = Files::Read(Files::DataFolder() / "settings" / name);
  if (!text) text = Files::Read(Files::Asset("game/settings/" + name));
  Json settings = ParseSafely(text.value_or(""), true);
  // Anything but an object counts as unreadable, so callers get either an object or null.
  if (settings.is_object()) return settings;
  Log::Warning("settings/" + name + " can't be read");
  return {};
}

float Number(const std::string& key, float otherwise) {
  Json settings = Read("services.json");
  return settings.contains(key) && settings[key].is_number() ? settings[key].get<float>() : otherwise;
}

EMood MoodOf(const std::string& service) {
  // Keyed by Json, so a setting of any type can be looked up: a number or an unknown word isn't
  // found and means Ready.
  static const std::map<Json, EMood> moods{
      {"slow", EMood::Slow}, {"refusing", EMood::Refusing}, {"failing", EMood::Failing}};
  Json settings = Read("services.json");
  auto mood = settings.contains(service) ? moods.find(settings[service]) : moods.end();
  return mood == moods.end() ? EMood::Ready : mood->second;
}

}  // namespace LocalSettings

Running LocalService::Answer(const std::string& service, std::function<void()> function) {
  constexpr float kSoon = 0.05f;
  // The mood picks only the delay: 8 seconds by default for a slow service, 0.05 for the others.
  // What the answer says is up to the function.
  return AfterReal(
      LocalSettings::MoodOf(service) == EMood::Slow ? LocalSettings::Number("slowSeconds", 8) : kSoon,
      std::move(function));
}
