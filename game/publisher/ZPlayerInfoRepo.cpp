/*
 * Keeps the facts about the player in the `ZDataPool`, each under a fixed key, and reads them back
 * with a fallback for the first use. Changes that depend on the old value go through `Compute`,
 * which hands the stored value to a callback and stores what it returns. The session number is
 * also held in memory, in a singleton, so that it rises once in a run and not at each read.
 * Self-defined properties share one JSON object under a single key.
 */
#include "game/publisher/ZPlayerInfoRepo.h"

#include "engine/base/Limits.h"
#include "game/publisher/ZDataPool.h"
#include "game/publisher/ZDeviceInfoRepo.h"
#include "game/publisher/ZenhalConfig.h"

namespace ZPlayerInfoRepo {
namespace {

// These texts are the keys of data already stored on devices; a changed one makes the old value
// unfindable.
const std::string kAccountId = "Analytic_SDK_Data_Account_ID_Key";
const std::string kFirstLogIn = "CREATE_DATE";
const std::string kActiveDays = "Analytic_SDK_Data_Active_Days";
const std::string kMaxLevel = "Analytic_SDK_Data_Max_Level";
const std::string kSessionId = "Session_Count";
const std::string kInstallVersion = "Analytic_SDK_Data_Install_Version";
const std::string kAdLtv = "Analytic_SDK_Data_Ad_Ltv";
const std::string kProperties = "Analytic_SDK_Data_Self_Define_Properties";

ZDataPool& Pool() { return ZDataPool::Instance(); }

// Raised once in each run, by whoever reads it first.
struct Session {
  // The initializer runs when the singleton is made, and that is what raises the stored count.
  // Later reads only load this atomic. After `ZSingletons::End` the next use makes a new `Session`
  // and counts again.
  std::atomic<int> id = Pool().Compute<int>(kSessionId, [](bool, int count) { return AddCapped(count, 1); });
};

}  // namespace

std::string AccountID() { return Pool().GetOrDefault(kAccountId, ZDeviceInfoRepo::DeviceId()); }
void SetAccountID(const std::string& id) { Pool().Save(kAccountId, id); }

std::int64_t FirstLogInMillis() { return Pool().GetOrSet(kFirstLogIn, ZTime::CurrentTimeMillis()); }
void SetFirstLogInMillis(std::int64_t millis) { Pool().Save(kFirstLogIn, millis); }
// Whole seconds, the rest is cut off: 1700000000999 ms becomes 1700000000 s.
ZDateTime FirstLogInDateTime() { return {FirstLogInMillis() / 1000, true}; }
ZDateTime FirstLoginDate() { return FirstLogInDateTime().Date(); }

// Worked out only while nothing is stored: a first login on 30 January read on 2 February gives 3.
// From then on the stored number comes back unchanged, until `SetActiveDays` replaces it. A clock
// set back before the first login gives 0, not a negative count.
int ActiveDays() {
  return Pool().Compute<int>(kActiveDays, [](bool present, int days) {
    if (present) return days;
    return static_cast<int>(
        std::max<std::int64_t>(0, ZTime::Now().DayNumber() - FirstLoginDate().DayNumber()));
  });
}
void SetActiveDays(int days) { Pool().Save(kActiveDays, days); }

int MaxPassedLevel() { return Pool().GetOrSet(kMaxLevel, 0); }
void SetMaxPassedLevel(int level) {
  // With 12 stored, passing level 9 leaves 12.
  Pool().Compute<int>(kMaxLevel, [&](bool, int highest) { return std::max(highest, level); });
}

int SessionId() { return ZSingleton<Session>::Instance().id; }
void SetSessionId(int id) {
  // Must come before the save: the first `Instance` call raises the stored count itself. The other
  // way round, saving 5 would leave 6 in the store and 5 in memory.
  ZSingleton<Session>::Instance().id = id;
  Pool().Save(kSessionId, id);
}

std::string InstallVersion() { return Pool().GetOrSet(kInstallVersion, ZDeviceInfoRepo::AppVersion()); }
void SetInstallVersion(const std::string& version) { Pool().Save(kInstallVersion, version); }

std::optional<std::string> AbTestingVariable() { return ZenhalConfig::RunningAbTesting(); }
std::string AbTestingValue() { return ZenhalConfig::AbTestingString(); }

namespace Ad {

// The enum value is the index, so `kNames` needs the order and length of `AdType`: `Reward` is 2
// and gives "Analytic_SDK_Data_Reward_Ad_Count". A new type needs its name at the same place.
std::string KeyOf(AdType type) {
  static constexpr const char* kNames[] = {"Banner", "Interstitial", "Reward", "AppOpen", "Native", "MREC"};
  return fmt::format("Analytic_SDK_Data_{}_Ad_Count", kNames[static_cast<int>(type)]);
}

std::optional<double> AdLtv() { return Pool().GetOrDefault<std::optional<double>>(kAdLtv, {}); }
// No value is stored as JSON null.
void SetAdLtv(std::optional<double> value) { Pool().Save(kAdLtv, value ? Json(*value) : Json()); }

int AdCountOf(AdType type) { return Pool().GetOrSet(KeyOf(type), 0); }
void SetAdCountOf(AdType type, int count) { Pool().Save(KeyOf(type), count); }
int IncrementAdCount(AdType type) {
  return Pool().Compute<int>(KeyOf(type), [](bool, int count) { return AddCapped(count, 1); });
}

}  // namespace Ad

namespace SelfDefine {
namespace {

// Runs one edit on the stored object and writes the whole back. Anything stored that isn't an
// object, as on first use, is replaced by an empty one, so `change` can rely on an object.
template <class F>
void Change(F change) {
  Pool().Compute<Json>(kProperties, [&](bool, Json properties) {
    if (!properties.is_object()) properties = Json::object();
    change(properties);
    return properties;
  });
}

}  // namespace

Json Properties() {
  Json properties = Pool().GetOrDefault<Json>(kProperties, Json::object());
  return properties.is_object() ? properties : Json::object();
}

void AddProperty(const std::string& name, const Json& value) {
  Change([&](Json& properties) { properties[name] = value; });
}
void AddProperties(const Json& added) {
  // Equal names are overwritten and the others stay: {"a":1,"b":2} with {"b":3} added gives
  // {"a":1,"b":3}. `added` must be an object, otherwise `update` throws.
  Change([&](Json& properties) { properties.update(added); });
}
void RemoveProperty(const std::string& name) { RemoveProperties({name}); }
void RemoveProperties(const std::vector<std::string>& names) {
  Change([&](Json& properties) {
    for (const auto& name : names) properties.erase(name);
  });
}
void Clear() { Pool().Delete(kProperties); }

}  // namespace SelfDefine
}  // namespace ZPlayerInfoRepo
