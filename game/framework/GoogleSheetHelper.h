#pragma once
#include <map>

#include "engine/base/Records.h"
#include "engine/scene/FieldTypes.h"

namespace Framework {

template <class T>
struct Wrapper {
  std::vector<T> Items;
  BOOST_DESCRIBE_CLASS(Wrapper, (), (Items), (), ())
};

struct KeyValuePair {
  std::string Key;
  std::string Value;
  BOOST_DESCRIBE_CLASS(KeyValuePair, (), (Key, Value), (), ())
};

// A dictionary of texts that can be stored.
struct DictionaryWrapper {
  explicit DictionaryWrapper(const std::map<std::string, std::string>& dictionary) {
    for (const auto& [key, value] : dictionary) Items.push_back({key, value});
  }
  std::vector<KeyValuePair> Items;
  BOOST_DESCRIBE_CLASS(DictionaryWrapper, (), (Items), (), ())
};

// Fetches one sheet of an online spreadsheet and makes records of its rows: the first line names the fields.
namespace GoogleSheetHelper {

std::string EditAddress(const std::string& sheetId, const std::string& gridId);

// Waits for the answer. Without one it says why in the log, and `callback` isn't called.
void GetSheetTSVText(const std::string& sheetId, const std::string& gridId,
                     const std::function<void(const std::string&)>& callback);

// Tab-separated lines as a list of objects. Empty cells are left out; a line that is too short throws.
std::string ConvertTSVTextToJsonListObject(const std::string& tsvText);
std::string ConvertToJson(const std::vector<std::vector<KeyValuePair>>& data);

std::string WrapArray(const std::string& json);
void TryWriteTextToFile(const std::string& path, const std::string& text);

// All cells are texts: turns those of numbers, switches and enumerations into what the record wants.
template <class T>
void ReadCells(Json& row) {
  boost::mp11::mp_for_each<boost::describe::describe_members<T, boost::describe::mod_any_access>>(
      [&](auto field) {
        using Value = std::remove_cvref_t<decltype(std::declval<T>().*field.pointer)>;
        auto cell = row.find(field.name);
        if (cell == row.end() || !cell->is_string()) return;
        std::string text = *cell;
        if constexpr (std::is_enum_v<Value>) {
          *cell = static_cast<int>(EnumNamed<Value>(text).value());
        } else if constexpr (std::is_arithmetic_v<Value>) {
          for (char& letter : text) letter = static_cast<char>(std::tolower(letter));  // "TRUE"
          *cell = Json::parse(text);
        }
      });
}

template <class T>
std::vector<T> DeserializeJsonToList(const std::string& json) {
  Json wrapped = Json::parse(WrapArray(json));
  for (Json& row : wrapped["Items"]) ReadCells<T>(row);
  return wrapped.get<Wrapper<T>>().Items;
}

template <class T>
void GetConfig(const std::string& sheetId, const std::string& gridId,
               const std::function<void(std::vector<T>)>& callback, const std::string& tsvCachePath = {},
               const std::string& jsonCachePath = {}) {
  GetSheetTSVText(sheetId, gridId, [&](const std::string& text) {
    TryWriteTextToFile(tsvCachePath, text);
    std::string json = ConvertTSVTextToJsonListObject(text);
    TryWriteTextToFile(jsonCachePath, json);
    if (callback) callback(DeserializeJsonToList<T>(json));
  });
}

}  // namespace GoogleSheetHelper
}  // namespace Framework
