#include "game/services/RemoteConfigControl.h"

#include <cmath>

#include "engine/base/Log.h"
#include "engine/base/Settings.h"
#include "engine/base/Trace.h"

CONTENT_TYPE(RemoteConfigControl);

namespace {

using Control = RemoteConfigControl;

// A setting has the same name here, in the key-value store and with the service.
struct Setting {
  const char* key;
  std::variant<int Control::*, bool Control::*> field;
  int first;  // on a fresh install
};

constexpr Setting kSettings[] = {{"time_load_startapp", &Control::time_load_startapp, 10},
                                 {"ads_interval", &Control::ads_interval, 25},
                                 {"show_collap_ad", &Control::show_collap_ad, 1},
                                 {"show_open_ads", &Control::show_open_ads, 1},
                                 {"time_reload_collap_ad", &Control::time_reload_collap_ad, 30},
                                 {"ad_on_off", &Control::ad_on_off, 1},
                                 {"show_mrec_collap", &Control::show_mrec_collap, 1},
                                 {"level_show_ad", &Control::level_show_ad, 3},
                                 {"show_mrec", &Control::show_mrec, 1}};

// Towards zero, and never beyond what an int holds.
int Whole(double number) {
  if (std::isnan(number)) return 0;
  return static_cast<int>(
      std::clamp<double>(number, std::numeric_limits<int>::min(), std::numeric_limits<int>::max()));
}

}  // namespace

void RemoteConfigControl::InitializeRemoteConfig() {
  LoadData();
  std::vector<std::pair<std::string, std::variant<int, bool>>> defaults;
  for (const Setting& setting : kSettings) {
    std::visit([&](auto field) { defaults.emplace_back(setting.key, this->*field); }, setting.field);
  }
  IRemoteSettings::Instance().SetDefaults(defaults);
  Log::Info("RemoteConfig configured and ready!");
  FetchDataAsync();
}

void RemoteConfigControl::LoadData() {
  for (const Setting& setting : kSettings) {
    int stored = Settings::GetInt(setting.key, setting.first);
    std::visit(
        [&](auto field) {
          auto& value = this->*field;
          value = static_cast<std::remove_reference_t<decltype(value)>>(stored);
        },
        setting.field);
  }
}

void RemoteConfigControl::SaveData() const {
  for (const Setting& setting : kSettings) {
    std::visit([&](auto field) { Settings::SetInt(setting.key, static_cast<int>(this->*field)); },
               setting.field);
  }
}

void RemoteConfigControl::FetchDataAsync() {
  Log::Info("Fetching data...");
  constexpr double kAlwaysAnew = 0;
  IRemoteSettings::Instance().Fetch(kAlwaysAnew, {this, &RemoteConfigControl::FetchComplete});
}

void RemoteConfigControl::FetchComplete(IRemoteSettings::ETask task) {
  using enum IRemoteSettings::EStatus;
  using enum IRemoteSettings::EReason;
  static constexpr const char* kTaskLines[] = {"Fetch canceled.", "Fetch encountered an error.",
                                               "Fetch completed successfully!"};
  Log::Info(kTaskLines[static_cast<int>(task)]);
  IRemoteSettings::LastFetch fetch = IRemoteSettings::Instance().Info();
  if (fetch.status == Pending) Log::Info("Latest Fetch call still pending.");
  if (fetch.status == Failure && fetch.reason == Throttled)
    Log::Info("Fetch throttled until " + fetch.throttledUntil);
  if (fetch.status == Failure && fetch.reason == Error) Log::Info("Fetch failed for unknown reason");
  if (fetch.status == Success) {
    IRemoteSettings::Instance().Activate();
    Log::Info(fmt::format("Remote data loaded and ready (last fetch time {0}).", fetch.time));
    RefrectProperties();
  }
  OnFetchDone();
  _adConsentController->StartRequest();
}

void RemoteConfigControl::RefrectProperties() {
  for (const Setting& setting : kSettings) {
    if (const auto* number = std::get_if<int Control::*>(&setting.field))
      this->** number = Whole(IRemoteSettings::Instance().Number(setting.key));
    if (const auto* flag = std::get_if<bool Control::*>(&setting.field))
      this->** flag = IRemoteSettings::Instance().Flag(setting.key);
  }
  SaveData();
  Trace::Write("============== The settings are there, consent comes next");
}
