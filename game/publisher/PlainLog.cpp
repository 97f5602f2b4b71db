/*
 * Turns a message object into the JSON that is sent. A message takes its facts when it is
 * constructed; `ToDictionary` then walks the lists that the virtual `Fields` returns, the most
 * derived class first, and `BaseZenhalLog` adds account, device and install data read at that
 * later moment. `Send` only queues a copy, so the object may change or go away afterwards. The
 * `MessageDecorator` helpers settle what happens when a key is taken or a value is null.
 */
#include "game/publisher/PlainLog.h"

#include <boost/uuid/random_generator.hpp>
#include <boost/uuid/uuid_io.hpp>

#include "engine/base/Limits.h"
#include "game/publisher/Attribution.h"
#include "game/publisher/LogFields.h"
#include "game/publisher/LogSendService.h"
#include "game/publisher/PlayServices.h"
#include "game/publisher/ZDataPool.h"
#include "game/publisher/ZDeviceInfoRepo.h"
#include "game/publisher/ZenhalConfig.h"

namespace MessageDecorator {

// "accountId" becomes "accountId$$", the form that `BaseZenhalLog::ToDictionary` spells out by
// hand.
std::string AsDistKey(const std::string& name) { return name + "$$"; }
std::string AsSortKey(const std::string& name) { return name + "$"; }

Json& Put(Json& map, const std::string& key, const Json& value) {
  // Throws before the map is touched, so the earlier value stays.
  if (map.contains(key)) throw ZSdkException("the key " + key + " is there already");
  map[key] = value;
  return map;
}
Json& PutIfNotNull(Json& map, const std::string& key, const Json& value) {
  // The null test comes first: a null for a taken key is passed over, while another value for that
  // key throws in `Put`.
  return value.is_null() ? map : Put(map, key, value);
}
Json& PutIfAbsent(Json& map, const std::string& key, const Json& value) {
  // The first value stays: with "level$" at 3, putting 5 changes nothing and throws nothing. A
  // null is still written if the key is free.
  return map.contains(key) ? map : Put(map, key, value);
}
Json& PutIfAbsentAndNotNull(Json& map, const std::string& key, const Json& value) {
  return value.is_null() ? map : PutIfAbsent(map, key, value);
}

}  // namespace MessageDecorator

Json PlainLog::ToDictionary() const {
  Json map = Json::object();
  for (std::span<const LogField> fields : Fields()) {
    for (const LogField& field : fields) {
      // Tested before the read. `clientCreateDate` is such a field: `CreatedTime` gives it out,
      // but it is no key of the message.
      if (field.key.Ignore) continue;
      Json value = field.read(*this);
      // Without `RemoveIfNull` the key is still written, with null as its value.
      if (value.is_null() && field.key.RemoveIfNull) continue;
      // A plain assignment, unlike `Put`: if two lists gave the same key, the later one, from the
      // base class, would win without an error.
      map[field.key.Name ? field.key.Name : field.name] = std::move(value);
    }
  }
  return map;
}

void PlainLog::Send() {
  // `LogOf` copies with the copy constructor of the derived class, so the copy keeps its `uuid`
  // and `apiId` and no further message is counted.
  std::shared_ptr<PlainLog> message = Copy();
  LogSendService::Instance().Enqueue(message);
  // Both services get the same object, not a copy each.
  if (AnalyticConfigs::Instance()->zCoreAnalyticTesting) TestLogSendService::Instance().Enqueue(message);
}

DataWrapper PlainLog::Wrap() const { return DataWrapper(*this); }

std::vector<std::span<const LogField>> PlainLog::Fields() const {
  // Static, because the returned span only points at the table and outlives this call. The same
  // holds for the tables of derived classes.
  static constexpr LogField kFields[] = {
      Field<&PlainLog::clientCreateDate>("clientCreateDate", {.Ignore = true})};
  return {kFields};
}

// Constructing a message has an effect of its own: `GetApiId` moves the counter of the event on,
// even if the message is never sent.
BaseZenhalLog::BaseZenhalLog(const std::string& event)
    : appVersion(ZDeviceInfoRepo::AppVersion()),
      abTestingValue(ZenhalConfig::AbTestingString()),
      abTestingVariable(ZenhalConfig::RunningAbTesting()),
      retentionDay(RetentionCheckService::Retention()),
      level(ZPlayerInfoRepo::MaxPassedLevel()),
      sessionId(ZPlayerInfoRepo::SessionId()),
      sessionUid(PlayTimeCheckService::SessionUid()),
      interAdCount(ZPlayerInfoRepo::Ad::AdCountOf(AdType::Interstitial)),
      rewardAdCount(ZPlayerInfoRepo::Ad::AdCountOf(AdType::Reward)),
      uuid(NewUuid()),
      adLtv(ZPlayerInfoRepo::Ad::AdLtv()),
      sessionsSum(PlayTimeCheckService::SessionsSum()),
      activeDays(ZPlayerInfoRepo::ActiveDays()),
      apiId(GetApiId(event)) {
  // Not in the initializer list: `adCount` is declared before the two counts, so there it would be
  // computed from members that have no value yet.
  adCount = AddCapped(interAdCount, rewardAdCount);
}

int BaseZenhalLog::GetApiId(const std::string& event) {
  // The first message of an event gets 0, the next 1; a kept 4 gives 5. The event's name is part
  // of the key, so events count separately.
  return ZDataPool::Instance().Compute<int>(
      event + "app_id", [](bool present, int last) { return present ? AddCapped(last, 1) : 0; });
}

std::vector<std::span<const LogField>> BaseZenhalLog::Fields() const {
  // The first argument is the bare field name. Where `Name` is given, `ToDictionary` uses that as
  // the key instead, here with the suffix of a sort key.
  static constexpr LogField kFields[] = {
      Field<&BaseZenhalLog::appVersion>("appVersion", {.Name = "appVersion$"}),
      Field<&BaseZenhalLog::abTestingValue>("abTestingValue",
                                            {.Name = "abTestingValue$", .RemoveIfNull = true}),
      Field<&BaseZenhalLog::abTestingVariable>("abTestingVariable",
                                               {.Name = "abTestingVariable$", .RemoveIfNull = true}),
      Field<&BaseZenhalLog::retentionDay>("retentionDay", {.Name = "retentionDay$"}),
      Field<&BaseZenhalLog::level>("level", {.Name = "level$"}),
      Field<&BaseZenhalLog::sessionId>("sessionId"),
      Field<&BaseZenhalLog::sessionUid>("sessionUid"),
      Field<&BaseZenhalLog::adCount>("adCount"),
      Field<&BaseZenhalLog::interAdCount>("interAdCount"),
      Field<&BaseZenhalLog::rewardAdCount>("rewardAdCount"),
      Field<&BaseZenhalLog::uuid>("uuid"),
      Field<&BaseZenhalLog::adLtv>("adLtv", {.RemoveIfNull = true}),
      Field<&BaseZenhalLog::sessionsSum>("sessionsSum"),
      Field<&BaseZenhalLog::activeDays>("activeDays"),
      Field<&BaseZenhalLog::apiId>("apiId")};
  auto fields = PlainLog::Fields();
  // In front of the base's list, which keeps the order from derived to base that
  // `PlainLog::ToDictionary` writes in.
  fields.insert(fields.begin(), kFields);
  return fields;
}

Json BaseZenhalLog::ToDictionary() const {
  using namespace MessageDecorator;
  // The message's own fields go in first. Everything below uses the absent-only helpers, so a
  // message class that has a field such as "deviceId" keeps its own value.
  Json map = PlainLog::ToDictionary();
  PutIfAbsent(map, "accountId$$", ZPlayerInfoRepo::AccountID());
  PutIfAbsent(map, "installVersion$", ZPlayerInfoRepo::InstallVersion());
  // In UTC, so the day written can differ from the player's local date near midnight.
  PutIfAbsent(map, "installDay$", ZTime::DateToString(ZPlayerInfoRepo::FirstLoginDate().ToUtc()));
  PutIfAbsent(map, "deviceId", ZDeviceInfoRepo::DeviceId());
  PutIfAbsent(map, "deviceOs", ZDeviceInfoRepo::DeviceOs());
  PutIfAbsent(map, "deviceName", ZDeviceInfoRepo::DeviceName());
  PutIfAbsent(map, "deviceModel", ZDeviceInfoRepo::DeviceModel());
  PutIfAbsent(map, "screenWidth", ZDeviceInfoRepo::ScreenWidth());
  PutIfAbsent(map, "screenHeight", ZDeviceInfoRepo::ScreenHeight());
  // As short as the number was: 95.9, not 95.9000015258789.
  PutIfAbsent(map, "screenDpi", std::stod(fmt::format("{}", ZDeviceInfoRepo::ScreenDpi())));
  PutIfAbsent(map, "deviceGpu", ZDeviceInfoRepo::DeviceGpu());
  PutIfAbsent(map, "deviceCpu", ZDeviceInfoRepo::DeviceCpu());
  PutIfAbsent(map, "language", ZDeviceInfoRepo::Language());
  // Left out while there is no id, instead of being sent as null.
  PutIfAbsentAndNotNull(map, "advertisingId", ZenhalAdvertisingId::Id());
  PutIfAbsent(map, "idFv", ZDeviceInfoRepo::IDFV());
  // Kept in a variable because `items()` only refers to the object; a temporary would be gone
  // before the loop ran.
  const Json install = ZenhalAppsFlyerAndAdjust::Facts().ToJson();
  for (const auto& [key, value] : install.items()) {
    // Last in line, so an install fact can't replace a key set above.
    PutIfAbsentAndNotNull(map, key, value);
  }
  return map;
}

// Each call makes its own generator, so threads share no generator state here.
std::string NewUuid() { return to_string(boost::uuids::random_generator()()); }
