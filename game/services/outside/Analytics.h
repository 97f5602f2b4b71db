#pragma once
#include <cstdint>
#include <string>
#include <utility>
#include <variant>
#include <vector>

#include "engine/base/Callback.h"
#include "game/services/outside/Outside.h"

// Whether the device has what the analytics service stands on.
enum class EDependencyStatus { Available, UnavailableOther, UnavailableDisabled, UnavailableUpdateRequired };

// Counts what happens in the game.
class IAnalyticsService : public Outside<IAnalyticsService> {
 public:
  using Value = std::variant<std::int64_t, double, std::string>;
  using Parameters = std::vector<std::pair<std::string, Value>>;

  virtual void CheckDependencies(Callback<EDependencyStatus> onDone) = 0;
  virtual void SetUserId(const std::string& id) = 0;
  virtual void LogEvent(const std::string& name, const Parameters& parameters = {}) = 0;
};

// Settings that can be changed for all players at once.
class IRemoteSettings : public Outside<IRemoteSettings> {
 public:
  enum class ETask { Canceled, Faulted, Completed };
  enum class EStatus { Success, Failure, Pending };
  enum class EReason { Invalid, Throttled, Error };
  struct LastFetch {
    EStatus status = EStatus::Pending;
    EReason reason = EReason::Invalid;
    std::string throttledUntil = {};
    std::string time = {};
  };

  virtual void SetDefaults(const std::vector<std::pair<std::string, std::variant<int, bool>>>& defaults) = 0;
  // Takes no older answer than this.
  virtual void Fetch(double oldestSeconds, Callback<ETask> onDone) = 0;
  virtual LastFetch Info() const = 0;
  // From now on, what was fetched counts.
  virtual void Activate() = 0;
  virtual double Number(const std::string& key) const = 0;
  virtual bool Flag(const std::string& key) const = 0;
};
