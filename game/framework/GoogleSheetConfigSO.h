#pragma once
#include "engine/base/Device.h"
#include "engine/base/Log.h"
#include "game/framework/GameData.h"
#include "game/framework/GoogleSheetHelper.h"

namespace Framework::Attributes {

// A table whose rows can be fetched from an online spreadsheet while the game is being made. The game itself
// only reads the rows that were stored.
template <class T>
class GoogleSheetConfigSO : public GameConfig {
 public:
  // In the browser.
  void OpenSheet() {
    std::string address = GoogleSheetHelper::EditAddress(_sheetId, _gridId);
    if (!address.empty()) Device::OpenAddress(address);
  }
  // Waits for the answer. `callback` runs after the rows have changed; what holds no row of this table, such
  // as a page that asks for a login, changes none.
  void SyncRuntime(const std::function<void()>& callback) {
    GoogleSheetHelper::GetConfig<T>(_sheetId, _gridId, [&](std::vector<T> rows) {
      if (Take(std::move(rows)) && callback) callback();
    });
  }

 protected:
  void Sync() {
    GoogleSheetHelper::GetConfig<T>(
        _sheetId, _gridId, [this](std::vector<T> rows) { Take(std::move(rows)); }, _tsvCachePath,
        _jsonCachePath);
  }
  virtual void OnSynced(std::vector<T> googleSheetData) { _datas = std::move(googleSheetData); }

  std::string _sheetId;       // the document
  std::string _gridId;        // the sheet inside it
  std::string _tsvCachePath;  // where the fetched text is kept; empty for nowhere
  std::string _jsonCachePath;
  std::vector<T> _datas;

 private:
  bool Take(std::vector<T> rows) {
    const std::string blank = WriteRecord(T());
    if (std::ranges::all_of(rows, [&](const T& row) { return WriteRecord(row) == blank; })) {
      Log::Error("The sheet holds no row of this table, which stays as it is.");
      return false;
    }
    OnSynced(std::move(rows));
    return true;
  }

  BOOST_DESCRIBE_CLASS(GoogleSheetConfigSO, (GameConfig), (OpenSheet),
                       (_sheetId, _gridId, _tsvCachePath, _jsonCachePath, _datas), ())
};

}  // namespace Framework::Attributes
