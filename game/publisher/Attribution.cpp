/*
 * Keeps one shared record of the install, guarded by a mutex, and feeds it to the player's
 * properties and to JSON. Stored conversion data and fresh callbacks take the same path: the text
 * is parsed, laid over the known facts through the kFacts table, put into the record and then
 * added to the player's properties. Only text that got through this is saved for the next start.
 * The attribution service sits behind a replaceable object, and one common listener passes its
 * calls on to the listeners of the game.
 */
#include "game/publisher/Attribution.h"

#include <strings.h>

#include "engine/base/Device.h"
#include "engine/base/Limits.h"
#include "engine/base/Log.h"
#include "engine/scene/Describe.h"
#include "game/publisher/PublisherSettings.h"
#include "game/publisher/ZDataPool.h"
#include "game/publisher/ZDeviceInfoRepo.h"
#include "game/publisher/ZPlayerInfoRepo.h"

CONTENT_TYPE(ZenhalAppsFlyerAndAdjust);

namespace {

const std::string kAdvertisingId = "zenhal_analytics_advertising_id";
// The text is stored as it came, not the facts, so each start reads it again through kFacts.
const std::string kConversionData = "zenhal_analytics_appsflyer_conversion_data";

// The guard covers both other fields, and readers get copies. It is not recursive: calling Facts()
// or Id() while holding it would block the thread for good.
struct Known {
  std::mutex guard;
  std::string advertisingId;
  InstallFacts install;
};

Known& TheKnown() { return ZSingleton<Known>::Instance(); }

void SetAdvertisingId(const std::string& id) {
  std::scoped_lock lock(TheKnown().guard);
  TheKnown().advertisingId = id;
}

// One fact: a text or a flag.
struct FactName {
  const char* conversionKey;  // none for the service's own id
  const char* name;
  // A row sets either text or flag, and the other stays null. ValueOf and TakeConversionData pick
  // their branch by that.
  std::optional<std::string> InstallFacts::*text;
  bool InstallFacts::*flag = nullptr;
  bool isProperty = true;  // kept with the player's own properties
};
// The second column serves both as the JSON name and as the property name. The row of
// "is_first_launch", for instance, is read as a flag and appears in ToJson, but its last false
// keeps it out of the properties.
constexpr FactName kFacts[] = {
    {nullptr, "appsflyerId", &InstallFacts::AppsflyerID},
    {"adgroup_id", "appsflyerAdgroupID", &InstallFacts::AppsflyerAdgroupID},
    {"orig_cost", "appsflyerOrigCost", &InstallFacts::AppsflyerOrigCost},
    {"af_cost_currency", "appsflyerAfCostCurrency", &InstallFacts::AppsflyerAfCostCurrency},
    {"is_first_launch", "appsflyerIsFirstLaunch", nullptr, &InstallFacts::AppsflyerIsFirstLaunch, false},
    {"campaign_id", "appsflyerCampaignID", &InstallFacts::AppsflyerCampaignID},
    {"af_c_id", "appsflyerAfCid", &InstallFacts::AppsflyerAfCid},
    {"media_source", "appsflyerMediaSource", &InstallFacts::AppsflyerMediaSource},
    {"advertising_id", "appsflyerAdvertisingID", &InstallFacts::AppsflyerAdvertisingID},
    {"af_status", "appsflyerAfStatus", &InstallFacts::AppsflyerAfStatus},
    {"cost_cents_USD", "appsflyerCostCentsUsd", &InstallFacts::AppsflyerCostCentsUsd},
    {"af_cost_value", "appsflyerAfCostValue", &InstallFacts::AppsflyerAfCostValue},
    {"af_cost_model", "appsflyerAfCostModel", &InstallFacts::AppsflyerAfCostModel},
    {"af_ad", "appsflyerAfAD", &InstallFacts::AppsflyerAfAD},
    {"is_retargeting", "appsflyerIsRetargeting", nullptr, &InstallFacts::AppsflyerIsRetargeting},
    {"adgroup", "appsflyerAdgroup", &InstallFacts::AppsflyerAdgroup},
};

// The text of any value, also of a number or a nested one.
std::optional<std::string> TextOf(const Json& value) {
  // A JSON null becomes no text, so a key that comes with null clears what was known before.
  if (value.is_null()) return {};
  return value.is_string() ? value.get<std::string>() : JsonUtil::ToJson(value);
}

// Anything but "true" is no.
bool FlagOf(const Json& value) { return strcasecmp(TextOf(value).value_or("").c_str(), "true") == 0; }

// An unknown text becomes a JSON null, so its name still appears in the result.
Json ValueOf(const InstallFacts& facts, const FactName& fact) {
  if (fact.flag) return facts.*fact.flag;
  const auto& text = facts.*fact.text;
  return text ? Json(*text) : Json();
}

// False when the text is no conversion data; then everything stays as it was.
bool TakeConversionData(const std::string& text) {
  Json data = JsonUtil::ParseAnswer(text);
  // Arrays and plain values are refused here too, before anything has been touched.
  if (!data.is_object()) return false;
  // Work starts from a copy of the known facts: a key that is missing from the new data keeps its
  // old value. The service's own id has no key, so it also survives.
  InstallFacts facts = ZenhalAppsFlyerAndAdjust::Facts();
  Json properties = Json::object();
  for (const FactName& fact : kFacts) {
    if (fact.conversionKey && data.contains(fact.conversionKey)) {
      const Json& value = data[fact.conversionKey];
      // The casts to void are needed because the two assignments have different types, which the
      // conditional operator would not accept.
      fact.text ? void(facts.*fact.text = TextOf(value)) : void(facts.*fact.flag = FlagOf(value));
    }
    // Takes the value whether or not this text brought it, so the properties get the full set each
    // time.
    if (fact.isProperty) properties[fact.name] = ValueOf(facts, fact);
  }
  std::unique_lock lock(TheKnown().guard);
  TheKnown().install = facts;
  // The guard is released first, so the player repository does its work without holding up readers
  // of the facts.
  lock.unlock();
  ZPlayerInfoRepo::SelfDefine::AddProperties(properties);
  return true;
}

// The service knows one listener, the game has several.
class AllListeners : public IConversionListener {
 public:
  void Add(IConversionListener& listener) {
    // Listeners are told apart by address, so one that calls InitSdk twice is still told once.
    if (std::ranges::find(_listeners, &listener) == _listeners.end()) _listeners.emplace_back(listener);
  }

  void onConversionDataSuccess(const std::string& conversionData) override {
    Tell(&IConversionListener::onConversionDataSuccess, conversionData);
  }
  void onConversionDataFail(const std::string& error) override {
    Tell(&IConversionListener::onConversionDataFail, error);
  }
  void onAppOpenAttribution(const std::string& attributionData) override {
    Tell(&IConversionListener::onAppOpenAttribution, attributionData);
  }
  void onAppOpenAttributionFailure(const std::string& error) override {
    Tell(&IConversionListener::onAppOpenAttributionFailure, error);
  }

 private:
  void Tell(void (IConversionListener::*what)(const std::string&), const std::string& text) {
    // Goes through a copy, because a listener may add another one while it is being told, which
    // could move the vector's elements. The new one hears from the next call on.
    for (const auto& listener : std::vector(_listeners)) {
      if (listener) ((*listener).*what)(text);
    }
  }

  std::vector<Ref<IConversionListener>> _listeners;
};

// Starts with the base service, whose calls do nothing. Use() swaps only the service, and the
// listeners stay.
struct UsedService {
  std::shared_ptr<IAttributionService> service = std::make_shared<IAttributionService>();
  AllListeners listeners;
};

}  // namespace

// The reference is good only as long as that service lives. Use() may destroy the old one, so ask
// again instead of keeping it.
IAttributionService& IAttributionService::Instance() { return *ZSingleton<UsedService>::Instance().service; }
void IAttributionService::Use(std::shared_ptr<IAttributionService> service) {
  ZSingleton<UsedService>::Instance().service = std::move(service);
}

void IAttributionService::InitSdk(const std::string& devKey, const std::string& appID,
                                  IConversionListener* listener) {
  AllListeners& all = ZSingleton<UsedService>::Instance().listeners;
  // Without a listener nothing is added, but Connect still runs.
  if (listener) all.Add(*listener);
  Connect(devKey, appID, all);
}

std::string ZenhalAdvertisingId::Id() {
  std::scoped_lock lock(TheKnown().guard);
  return TheKnown().advertisingId;
}

Sequences::Routine ZenhalAdvertisingId::Init() {
  // The remembered id goes in first, so Id() has an answer even when the device gives none this
  // time.
  SetAdvertisingId(ZDataPool::Instance().GetOrSet<std::string>(kAdvertisingId, ""));
  // An id from the device wins and replaces the stored one. An empty answer leaves memory and
  // store as they are.
  if (std::string id = Device::AdvertisingId(); !id.empty()) {
    SetAdvertisingId(id);
    ZDataPool::Instance().Save(kAdvertisingId, id);
    ZPlayerInfoRepo::SelfDefine::AddProperty("advertisingId", id);
  }
  // The yield is what makes this function a coroutine, as its return type requires.
  co_yield {};
}

Sequences::Routine ZenhalSDKInit::Init() {
  World::NewObject("ZenhalSDKInit").Add<ZenhalAppsFlyerAndAdjust>();
  co_yield {};
}

Json InstallFacts::ToJson() const {
  Json facts = Json::object();
  for (const FactName& fact : kFacts) facts[fact.name] = ValueOf(*this, fact);
  return facts;
}

InstallFacts ZenhalAppsFlyerAndAdjust::Facts() {
  std::scoped_lock lock(TheKnown().guard);
  return TheKnown().install;
}

void ZenhalAppsFlyerAndAdjust::StartSDK() {
  IAttributionService::Instance().StartSdk();
  // Asked for before the guard is taken, so the service is never called under it.
  std::string id = IAttributionService::Instance().InstallId();
  {
    std::scoped_lock lock(TheKnown().guard);
    // An empty id counts as known: with the base service, ToJson gives "" here and not null. The
    // player's properties get the id only when conversion data is next taken in.
    TheKnown().install.AppsflyerID = id;
  }
  Log::Info("------ appsflyerID : " + id);
}

void ZenhalAppsFlyerAndAdjust::OnWake() {
  World::KeepAlive(Object());
  // What an earlier run was told counts until there is news.
  std::string stored = ZDataPool::Instance().GetOrSet<std::string>(kConversionData, "");
  // This must come before InitSdk, or old data could overwrite news that the service has just
  // brought. Text that can't be used is deleted, so the next start doesn't try it again.
  if (!stored.empty() && !TakeConversionData(stored)) ZDataPool::Instance().Delete(kConversionData);
  const PublisherSettings& settings = PublisherSettings::Instance();
  // The service gets the player's id before it is connected, so it has it from the first contact.
  IAttributionService::Instance().SetCustomerUserId(ZDeviceInfoRepo::DeviceId());
  IAttributionService::Instance().InitSdk(settings.attributionDevKey, settings.attributionAppID, this);
}

void ZenhalAppsFlyerAndAdjust::onConversionDataSuccess(const std::string& conversionData) {
  Log::Info("------conversionData : " + Excerpt(conversionData));
  // Saved only once it has been accepted, so bad text never replaces good data in the store.
  if (TakeConversionData(conversionData)) {
    ZDataPool::Instance().Save(kConversionData, conversionData);
  } else {
    Log::Warning("this is no conversion data; what was known stays");
  }
}

// A failure is only logged. Facts and stored text stay, as they do in the two callbacks below.
void ZenhalAppsFlyerAndAdjust::onConversionDataFail(const std::string& error) {
  Log::Info("------onConversionDataFail : " + Excerpt(error));
}
void ZenhalAppsFlyerAndAdjust::onAppOpenAttribution(const std::string& attributionData) {
  Log::Info("------onAppOpenAttribution : " + Excerpt(attributionData));
}
void ZenhalAppsFlyerAndAdjust::onAppOpenAttributionFailure(const std::string& error) {
  Log::Info("------onAppOpenAttributionFailure : " + Excerpt(error));
}

void AndroidReferrer::GetInstallReferrer(std::function<void(const std::string&)> success,
                                         std::function<void(const std::string&)> fail, const Client& client) {
  // Both callbacks are captured by value, because a client may answer after this function has
  // returned.
  auto take = [success, fail](const Answer& answer) {
    // Success is the absence of a response code; an empty referrer still counts as success.
    if (!answer.responseCode) {
      if (success) success(answer.referrer);
      return;
    }
    Log::Error("Error occurred!");
    if (answer.exception) Log::Error("Exception message: " + *answer.exception);
    Log::Error("Response code: " + *answer.responseCode);
    if (fail) fail(answer.exception.value_or("Unknown"));
  };
  // Without a client the answer is made on the spot: the code is logged and, as there is no
  // exception text, fail gets "Unknown" before this function returns.
  client ? client(take) : take({.responseCode = "FeatureNotSupported"});
}
