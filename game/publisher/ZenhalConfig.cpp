/*
 * Gets the remote configuration and keeps the last good answer in force. `Init` schedules
 * `UpdateFromWeb`, which posts what is known of the player through `ConfigRequest`, parses the
 * answer and saves it both in the pool and in memory. Then what was derived from the older answer
 * is dropped, and the update event is raised on the main thread. When a step before that fails,
 * the state becomes `Failed` and the program goes on with the answer it has.
 */
#include "game/publisher/ZenhalConfig.h"

#include <strings.h>

#include "game/publisher/HttpRequest.h"
#include "game/publisher/PublisherSettings.h"
#include "game/publisher/ZDataPool.h"
#include "game/publisher/ZDeviceInfoRepo.h"
#include "game/publisher/ZPlayerInfoRepo.h"
#include "game/publisher/ZThreadService.h"

namespace {

const std::string kConfig = "ZENHAL_CONFIG_VER_2_";

template <class T>
T MemberOr(const Json& object, const char* name, T otherwise) {
  const Json* member = JsonUtil::FindMember(object, name);
  return member && !member->is_null() ? JsonUtil::Reader<T>::Read(*member) : otherwise;
}

// The last answer, as it is in force.
class Repo {
 public:
  // On first use nothing is stored, the default is JSON null, and `FromJson` throws for it. The
  // handler then saves an empty answer, so `_response` is set in either case and readers needn't
  // test it for null.
  Repo() {
    Json stored = ZDataPool::Instance().GetOrDefault<Json>(kConfig, {});
    try {
      _response = std::make_shared<ConfigResponse>(ConfigResponse::FromJson(stored));
    } catch (const std::exception&) {
      Save({});
    }
  }

  // Hands out shared ownership: a caller keeps a whole, unchanging answer even when `Save`
  // replaces it meanwhile.
  std::shared_ptr<const ConfigResponse> Response() const {
    std::scoped_lock lock(_guard);
    return _response;
  }

  void Save(ConfigResponse response) {
    // The JSON is made first, because the answer is moved away below.
    ZDataPool::Instance().Save(kConfig, response.ToJson());
    std::scoped_lock lock(_guard);
    _response = std::make_shared<ConfigResponse>(std::move(response));
  }

 private:
  mutable std::mutex _guard;
  std::shared_ptr<const ConfigResponse> _response;
};

struct Shared {
  // Guards `updateFromNet` and `abTestString`. It isn't recursive, so nothing that holds it may
  // call `SetState`, `UpdateFromNet` or `AbTestingString`.
  std::mutex locker;
  ExecState updateFromNet = ExecState::NotStarted;
  // Empty means not built yet; an empty text means built, with no test fields.
  std::optional<std::string> abTestString;
  ZEvent onUpdateFromNet;
  ZConcurrentDict<std::type_index, std::shared_ptr<const ZenhalConfig>> cache;
};

Shared& TheShared() { return ZSingleton<Shared>::Instance(); }

void SetState(ExecState state) {
  std::scoped_lock lock(TheShared().locker);
  TheShared().updateFromNet = state;
}

// As a player would write it: nothing for null, "True" and "False" for flags.
std::string PlainText(const Json& value) {
  if (value.is_null()) return "";
  if (value.is_boolean()) return value.get<bool>() ? "True" : "False";
  if (value.is_string()) return value.get<std::string>();
  if (value.is_number_float()) return fmt::format("{}", value.get<double>());
  return JsonUtil::ToJson(value);
}

}  // namespace

Json ConfigResponse::ToJson() const {
  return {{"runningAbTesting", runningAbTesting ? Json(*runningAbTesting) : Json()},
          {"abTestingFields", abTestingFields},
          {"campaignMeta", campaignMeta},
          {"configs", configs}};
}

// Strict only about the shape: the answer and its "configs" must be objects, or it throws. Other
// members that are missing or null keep their defaults, so an answer of {} is accepted.
ConfigResponse ConfigResponse::FromJson(const Json& json) {
  if (!json.is_object()) throw std::runtime_error("the configuration is no object");
  ConfigResponse response;
  response.runningAbTesting =
      MemberOr<std::optional<std::string>>(json, "runningAbTesting", response.runningAbTesting);
  response.abTestingFields = MemberOr(json, "abTestingFields", response.abTestingFields);
  // Held in a variable because the loop walks over it by reference; `items` of a temporary would
  // outlive its object.
  const Json meta = MemberOr(json, "campaignMeta", Json::object());
  for (const auto& [name, value] : meta.items()) {
    response.campaignMeta[name] = JsonUtil::ReadFlag(value);
  }
  response.configs = MemberOr(json, "configs", response.configs);
  if (!response.configs.is_object()) throw std::runtime_error("the configuration's values are no object");
  return response;
}

Json ConfigResponse::TestingConfigs() const {
  Json testing = Json::object();
  // A field without a value is still listed, as null: the fields "speed" and "lives" with the
  // configs {"speed":3} give {"speed":3,"lives":null}. The test with `contains` is needed because
  // `[]` on a const object must not be given an absent name.
  for (const auto& name : abTestingFields) testing[name] = configs.contains(name) ? configs[name] : Json();
  return testing;
}

Json ConfigResponse::NonTestConfigs() const {
  Json others = configs;
  for (const auto& name : abTestingFields) others.erase(name);
  return others;
}

std::shared_ptr<const ConfigResponse> ZConfigRepo::Response() {
  return ZSingleton<Repo>::Instance().Response();
}
void ZConfigRepo::Save(ConfigResponse response) { ZSingleton<Repo>::Instance().Save(std::move(response)); }

Json ConfigRequest::ToJson() {
  // One snapshot serves the whole request, so the test name, its values and the campaign data
  // belong to the same answer even if another is saved meanwhile.
  auto response = ZConfigRepo::Response();
  std::optional<double> adLtv = ZPlayerInfoRepo::Ad::AdLtv();
  // "retentionDay" is a difference of UTC days, not of full 24 hours: a first login at 23:00 UTC
  // and a request at 01:00 UTC two hours later give 1.
  Json properties = {{"platform", ZDeviceInfoRepo::Platform()},
                     {"appversion", ZDeviceInfoRepo::AppVersion()},
                     {"deviceId", ZDeviceInfoRepo::DeviceId()},
                     {"deviceName", ZDeviceInfoRepo::DeviceName()},
                     {"deviceOs", ZDeviceInfoRepo::DeviceOs()},
                     {"firstLogin", ZPlayerInfoRepo::FirstLogInMillis()},
                     {"installVersion", ZPlayerInfoRepo::InstallVersion()},
                     {"accountId", ZPlayerInfoRepo::AccountID()},
                     {"level", ZPlayerInfoRepo::MaxPassedLevel()},
                     {"adLtv", adLtv ? Json(*adLtv) : Json()},
                     {"interAdCount", ZPlayerInfoRepo::Ad::AdCountOf(AdType::Interstitial)},
                     {"rewardAdCount", ZPlayerInfoRepo::Ad::AdCountOf(AdType::Reward)},
                     {"retentionDay", ZTime::DateSinceEpoch(ZTime::CurrentTimeMillis()) -
                                          ZTime::DateSinceEpoch(ZPlayerInfoRepo::FirstLogInMillis())}};
  // Comes last, so a self-defined property replaces a built-in one of the same name, such as
  // "level".
  properties.update(ZPlayerInfoRepo::SelfDefine::Properties());
  return {{"runningAbTesting", response->runningAbTesting ? Json(*response->runningAbTesting) : Json()},
          {"packageName", ZDeviceInfoRepo::PackageName()},
          {"abTestingConfigs", response->TestingConfigs()},
          {"campaignMeta", response->campaignMeta},
          {"properties", properties}};
}

ConfigResponse ConfigRequest::Connect() {
  const std::string& host = PublisherSettings::Instance().configHost;
  if (host.empty()) throw ZSdkException("no configuration host is set");
  HttpRequest request;
  request.RequestType = "POST";
  request.URL = host + "/kapigateway/abtestingservice/sdk-request/get-config";
  request.JsonBody = JsonUtil::ToJson(ToJson());
  std::optional<std::string> body = request.InvokeAndGet();
  // Without a body the request's own exception is passed on, and `UpdateFromWeb` turns it into the
  // state `Failed`.
  if (!body) std::rethrow_exception(request.Exception());
  return ConfigResponse::FromJson(JsonUtil::ParseAnswer(*body));
}

ZConcurrentDict<std::type_index, ZenhalConfig::Filled>& ZenhalConfig::Cache() { return TheShared().cache; }

ExecState ZenhalConfig::UpdateFromNet() {
  std::scoped_lock lock(TheShared().locker);
  return TheShared().updateFromNet;
}

ZEvent& ZenhalConfig::OnUpdateFromNet() { return TheShared().onUpdateFromNet; }

std::optional<std::string> ZenhalConfig::RunningAbTesting() {
  return ZConfigRepo::Response()->runningAbTesting;
}

// Built on first use and kept until the next successful update. Fields follow the order of
// `abTestingFields`: speed 3 and hard true give "speed:3_hard:True". Names and values aren't
// escaped, so a "_" or ":" inside them looks like a separator.
std::string ZenhalConfig::AbTestingString() {
  Shared& shared = TheShared();
  std::scoped_lock lock(shared.locker);
  if (!shared.abTestString) {
    std::string text;
    const Json testing = ZConfigRepo::Response()->TestingConfigs();
    for (const auto& [name, value] : testing.items()) {
      text += (text.empty() ? "" : "_") + name + ":" + PlainText(value);
    }
    shared.abTestString = text;
  }
  return *shared.abTestString;
}

// Yields until the fetch is done, so the start waits for it without blocking the thread. A failed
// request ends the wait too, since `UpdateFromWeb` catches it.
Sequences::Routine ZenhalConfig::ZConfigInit::Init() {
  auto fetch = std::make_shared<UnitAction>(&UpdateFromWeb);
  fetch->Schedule();
  while (!fetch->Done()) co_yield {};
}

void ZenhalConfig::UpdateFromWeb() {
  try {
    SetState(ExecState::Processing);
    ConfigResponse response = ConfigRequest::Connect();
    {
      // Everything changes under one lock. Otherwise `AbTestingString` could run between the reset
      // and the save and keep a text made from the old answer. The cache is cleared after the
      // save, so that what is filled in afterwards reads the new one.
      Shared& shared = TheShared();
      std::scoped_lock lock(shared.locker);
      shared.abTestString.reset();
      shared.updateFromNet = ExecState::Succeed;
      ZConfigRepo::Save(std::move(response));
      shared.cache.Clear();
    }
    // Raised after the lock is released, because a listener may well ask for `AbTestingString` or
    // `UpdateFromNet`, which take the same lock.
    std::make_shared<MainThreadAction>([] { OnUpdateFromNet().Raise(); })->Invoke();
  } catch (const std::exception&) {
    SetState(ExecState::Failed);
  }
}

bool IsSecureAddress(const std::string& address) {
  return address.size() > 8 && strncasecmp(address.c_str(), "https://", 8) == 0;
}
