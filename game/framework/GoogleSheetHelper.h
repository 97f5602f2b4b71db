#pragma once
#include <functional>
#include <map>
#include <vector>

#include <boost/describe.hpp>

#include "engine/base/Records.h"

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
// Who calls `GetConfig` includes RecordJson.h.
namespace GoogleSheetHelper {

// The host is the setting "spreadsheet_host", with its scheme. Without one the log says so, and this is
// empty.
std::string EditAddress(const std::string& sheetId, const std::string& gridId);

// Waits for the answer. Without one it says why in the log, and `callback` isn't called.
void GetSheetTSVText(const std::string& sheetId, const std::string& gridId,
                     const std::function<void(const std::string&)>& callback);

// Tab-separated lines as a list of objects. Empty cells are left out; a line that is too short throws.
std::string ConvertTSVTextToJsonListObject(const std::string& tsvText);
std::string ConvertToJson(const std::vector<std::vector<KeyValuePair>>& data);

std::string WrapArray(const std::string& json);
void TryWriteTextToFile(const std::string& path, const std::string& text);

template <class T>
std::vector<T> DeserializeJsonToList(const std::string& json) {
  return ReadRecord<Wrapper<T>>(WrapArray(json)).Items;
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
