#include "game/framework/GoogleSheetHelper.h"

#include <fmt/format.h>
#include <nlohmann/json.hpp>

#include "engine/base/Files.h"
#include "engine/base/Http.h"
#include "engine/base/Log.h"
#include "engine/base/Settings.h"

namespace Framework::GoogleSheetHelper {
namespace {

// Empty, with the reason in the log, while no host is set.
std::string AddressOf(const std::string& sheetId, const std::string& page) {
  std::string host = Settings::GetText("spreadsheet_host");
  if (!host.empty()) return host + "/spreadsheets/d/" + sheetId + page;
  Log::Error("The sheet can't be reached: settings.json names no \"spreadsheet_host\".");
  return "";
}

std::vector<std::string> LinesOf(const std::string& text) {
  std::vector<std::string> lines{""};
  for (std::size_t i = 0; i < text.size(); ++i) {
    if (text[i] == '\r' && i + 1 < text.size() && text[i + 1] == '\n') ++i;
    if (text[i] == '\r' || text[i] == '\n') {
      lines.emplace_back();
    } else {
      lines.back() += text[i];
    }
  }
  return lines;
}

std::vector<std::string> CellsOf(const std::string& line) {
  std::vector<std::string> cells{""};
  for (char letter : line) {
    if (letter == '\t') {
      cells.emplace_back();
    } else {
      cells.back() += letter;
    }
  }
  return cells;
}

std::string Quoted(const std::string& text) {
  std::string quoted = "\"";
  for (char letter : text) {
    if (letter == '"') quoted += '\\';
    quoted += letter;
  }
  return quoted + '"';
}

}  // namespace

std::string EditAddress(const std::string& sheetId, const std::string& gridId) {
  return AddressOf(sheetId, "/edit#gid=" + gridId);
}

void GetSheetTSVText(const std::string& sheetId, const std::string& gridId,
                     const std::function<void(const std::string&)>& callback) {
  std::string address = AddressOf(sheetId, "/export?gid=" + gridId + "&format=tsv");
  if (address.empty()) return;
  Http::Reply reply = Http::Send({.address = address});
  if (reply.IsGood()) {
    callback(reply.body);
  } else {
    Log::Error(fmt::format("The sheet can't be fetched: {} {}", reply.status, reply.error));
  }
}

std::string ConvertTSVTextToJsonListObject(const std::string& tsvText) {
  std::vector<std::string> lines = LinesOf(tsvText);
  std::vector<std::string> keys = CellsOf(lines.front());
  std::vector<std::vector<KeyValuePair>> rows;
  for (std::size_t i = 1; i < lines.size(); ++i) {
    std::vector<std::string> cells = CellsOf(lines[i]);
    auto& row = rows.emplace_back();
    for (std::size_t k = 0; k < keys.size(); ++k) {
      if (cells.at(k).empty()) continue;
      if (std::ranges::find(row, keys[k], &KeyValuePair::Key) != row.end()) {
        throw std::invalid_argument("The column " + keys[k] + " is there twice.");
      }
      row.push_back({keys[k], cells[k]});
    }
  }
  return ConvertToJson(rows);
}

std::string ConvertToJson(const std::vector<std::vector<KeyValuePair>>& data) {
  std::vector<std::string> rows;
  for (const auto& row : data) {
    std::vector<std::string> pairs;
    for (const auto& [key, value] : row) pairs.push_back(Quoted(key) + ":" + Quoted(value));
    rows.push_back(fmt::format("{{{}}}", fmt::join(pairs, ",")));
  }
  return fmt::format("[{}]", fmt::join(rows, ","));
}

std::string WrapArray(const std::string& json) { return "{\"Items\":" + json + "}"; }

void TryWriteTextToFile(const std::string& path, const std::string& text) {
  if (!path.empty()) Files::Write(path, text);
}

}  // namespace Framework::GoogleSheetHelper
