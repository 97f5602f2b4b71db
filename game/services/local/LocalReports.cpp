/*
 * Writes analytics and attribution events to the event log, and serves remote settings from a
 * local file. LocalAnalytics also installs the attribution log when it wakes. In both logs a
 * refusing service drops events silently, while a failing one throws into the reporting call.
 * Remote settings pass through three stages: defaults, the last fetch, and the active values,
 * which change only on Activate. Reads look at the active values first and fall back to the
 * defaults.
 */
#include <fmt/chrono.h>

#include <nlohmann/json.hpp>

#include "engine/base/Device.h"
#include "engine/base/Log.h"
#include "game/publisher/Attribution.h"
#include "game/services/local/EventLog.h"
#include "game/services/local/LocalService.h"
#include "game/services/outside/Analytics.h"

// The services that only listen, and the remote settings: what they are told goes to the event log.
using LocalSettings::MoodOf;

namespace {

constexpr char kAnalytics[] = "analytics";
constexpr char kAttribution[] = "attribution";
constexpr char kRemote[] = "remoteSettings";

class AttributionLog : public IAttributionService {
 public:
  void SendEvent(const std::string& name, const Values& values) override { Write(name, Listed(values)); }
  void LogAdRevenue(const AdRevenue& revenue) override {
    Json parameters{{"monetization_network", revenue.monetizationNetwork},
                    {"mediation_network", revenue.mediationNetwork},
                    {"currency", revenue.currency},
                    {"revenue", revenue.revenue}};
    // Comes last, so an extra value with the same name as one of the four above replaces it.
    parameters.update(Listed(revenue.more));
    Write("ad_revenue", parameters);
  }
  void LogDebug(const std::string& callback, const std::string& text) override {
    Log::Info(callback + ": " + text);
  }

 private:
  static Json Listed(const Values& values) {
    // Starts as an object, so that without values the result is {} and not null.
    Json list = Json::object();
    for (const auto& [name, value] : values) list[name] = value;
    return list;
  }
  void Write(const std::string& event, const Json& parameters) {
    EMood mood = MoodOf(kAttribution);
    // Thrown before anything is written, so a failing service leaves no trace of the event in the
    // log.
    if (mood == EMood::Failing) throw std::runtime_error("the attribution service fails");
    if (mood != EMood::Refusing) EventLog::Write(kAttribution, event, parameters);
  }
};

}  // namespace

class LocalAnalytics : public LocalService, public IAnalyticsService {
 public:
  void OnWake() override {
    Provide();
    IAttributionService::Use(std::make_shared<AttributionLog>());
  }

  void CheckDependencies(Callback<EDependencyStatus> onDone) override {
    Answer(kAnalytics, [onDone] {
      // A failing service still counts as available here; its failure shows in LogEvent.
      onDone(MoodOf(kAnalytics) == EMood::Refusing ? EDependencyStatus::UnavailableDisabled
                                                   : EDependencyStatus::Available);
    });
  }
  void SetUserId(const std::string& /*id*/) override {}
  void LogEvent(const std::string& name, const Parameters& parameters) override {
    EMood mood = MoodOf(kAnalytics);
    if (mood == EMood::Failing) throw std::runtime_error("the analytics service fails");
    if (mood == EMood::Refusing) return;
    Json list = Json::object();
    for (const auto& [key, value] : parameters) {
      // Stores the value under its own JSON type, integer, floating point or string. Within the
      // lambda, `name` is the parameter's key and hides the event's name.
      std::visit([&, &name = key](const auto& one) { list[name] = one; }, value);
    }
    EventLog::Write(kAnalytics, name, list);
  }

 private:
  BOOST_DESCRIBE_CLASS(LocalAnalytics, (LocalService), (), (), ())
};
CONTENT_TYPE(LocalAnalytics);

// Answers with settings/remote.json.
class LocalRemoteSettings : public LocalService, public IRemoteSettings {
 public:
  void OnWake() override { Provide(); }

  void SetDefaults(const std::vector<std::pair<std::string, std::variant<int, bool>>>& defaults) override {
    for (const auto& [name, value] : defaults) {
      // A bool stays a JSON boolean and an int a number, which Number and Flag tell apart. A later
      // default for the same key replaces the earlier one.
      std::visit([&, &key = name](auto one) { _defaults[key] = one; }, value);
    }
  }
  void Fetch(double /*oldestSeconds*/, Callback<ETask> onDone) override {
    Answer(kRemote, [this, onDone] {
      // Null stands for a fetch that brought nothing, whether the service fails, the device is
      // offline or the file can't be read.
      _fetched = MoodOf(kRemote) == EMood::Failing || !Device::IsOnline()
                     ? Json()
                     : LocalSettings::Read("remote.json");
      _info = {};
      std::string now =
          fmt::format("{:%F %T}", fmt::gmtime(static_cast<std::time_t>(Clock::UtcMillis() / 1000)));
      // Tested before the content, so a refusing service reports throttling even when the device
      // is offline.
      if (MoodOf(kRemote) == EMood::Refusing) {
        _info = {EStatus::Failure, EReason::Throttled, now, now};
      } else if (!_fetched.is_object()) {
        _info = {EStatus::Failure, EReason::Error, "", now};
      } else {
        // Invalid is also the default reason; on success it is the status that counts.
        _info = {EStatus::Success, EReason::Invalid, "", now};
      }
      // The info is filled in before the callback, so the caller can ask Info from within it.
      onDone(_info.status == EStatus::Success ? ETask::Completed : ETask::Faulted);
    });
  }
  LastFetch Info() const override { return _info; }
  // After a fetch that brought nothing this makes the active values null. Looking up a key in null
  // finds nothing, so the defaults apply again.
  void Activate() override { _active = _fetched; }
  double Number(const std::string& key) const override {
    const Json& value = Value(key);
    // A boolean setting reads as 0 here, even when it is true; Flag is the one to ask for it.
    return value.is_number() ? value.get<double>() : 0;
  }
  bool Flag(const std::string& key) const override {
    const Json& value = Value(key);
    // Numbers count as flags too: 0 is false, and 1 or 2 is true.
    return value.is_number() ? value != 0 : value == true;
  }

 private:
  // A missing one, or one of the wrong kind, is the default.
  const Json& Value(const std::string& key) const {
    auto found = _active.find(key);
    bool isUsable = found != _active.end() && (found->is_number() || found->is_boolean());
    // The key must have been given to SetDefaults, or at() throws when there is no usable active
    // value. The result refers into the stored settings, so it is to be used before they change.
    return isUsable ? *found : _defaults.at(key);
  }

  Json _defaults = Json::object();
  Json _fetched;
  Json _active = Json::object();
  LastFetch _info;

  BOOST_DESCRIBE_CLASS(LocalRemoteSettings, (LocalService), (), (), ())
};
CONTENT_TYPE(LocalRemoteSettings);
