#pragma once
#include <string>
#include <string_view>

// The key-value store for switches and small counters. Kept in the data folder; main thread only.
namespace Settings {

bool Has(std::string_view key);
int GetInt(std::string_view key, int otherwise = 0);
float GetFloat(std::string_view key, float otherwise = 0);
std::string GetText(std::string_view key, std::string_view otherwise = "");
void SetInt(std::string_view key, int value);
void SetFloat(std::string_view key, float value);
void SetText(std::string_view key, std::string_view value);
void Remove(std::string_view key);
void RemoveAll();
// Writes what has changed; false where that fails. The engine also does so when the app pauses or quits.
bool Save();
// Forgets what is in memory and reads the store again, as a restart does.
void Reload();

}  // namespace Settings
