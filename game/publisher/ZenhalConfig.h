#pragma once
#include <memory>
#include <optional>
#include <string>
#include <typeindex>

#include "engine/base/Log.h"
#include "game/publisher/Containers.h"
#include "game/publisher/JsonUtil.h"
#include "game/publisher/Sequence.h"
#include "game/publisher/ZGameObj.h"
#include "game/publisher/ZenhalMain.h"

// What the publisher's configuration service answered.
struct ConfigResponse {
  std::optional<std::string> runningAbTesting;
  std::vector<std::string> abTestingFields;  // the names of the values under test for this player
  Json campaignMeta = Json::object();
  Json configs = Json::object();

  Json ToJson() const;
  static ConfigResponse FromJson(const Json& json);

  // The values under test, in the order of their names; null where there is none.
  Json TestingConfigs() const;
  Json NonTestConfigs() const;
};

// Keeps the last answer, also over restarts.
namespace ZConfigRepo {

std::shared_ptr<const ConfigResponse> Response();
void Save(ConfigResponse response);

}  // namespace ZConfigRepo

// The question: this installation, its player and its device.
namespace ConfigRequest {

Json ToJson();
// Waits for the answer; throws when there is none.
ConfigResponse Connect();

}  // namespace ConfigRequest

// The base of classes whose public fields the publisher can set from afar: their names are the keys. What
// isn't set keeps the constructor's value.
class ZenhalConfig {
 public:
  virtual ~ZenhalConfig() = default;

  // The same one until a new configuration arrives. Any thread may ask.
  template <class T>
  static std::shared_ptr<const T> Instance() {
    auto made = Cache().ComputeIfAbsent(typeid(T), [] { return CreateInstance<T>(); });
    return std::static_pointer_cast<const T>(made.second);
  }

  static ExecState UpdateFromNet();
  // On the main thread, after a new configuration arrived.
  static ZEvent& OnUpdateFromNet();

  static std::optional<std::string> RunningAbTesting();
  // The values under test: "speed:2_color:red".
  static std::string AbTestingString();

  // Fetches the configuration. The start goes on when that has ended, well or not.
  class ZConfigInit : public IZInit {
   public:
    Sequences::Routine Init() override;
  };

 private:
  using Filled = std::shared_ptr<const ZenhalConfig>;

  static ZConcurrentDict<std::type_index, Filled>& Cache();
  static void UpdateFromWeb();

  template <class T>
  static Filled CreateInstance() {
    try {
      auto filled = std::make_shared<T>();
      JsonUtil::Fill(*filled, ZConfigRepo::Response()->configs);
      return filled;
    } catch (const std::exception& fault) {
      Log::Error(fault.what());
      return std::make_shared<T>();
    }
  }
};

// An address that came from afar may only be opened when nobody on the way can have changed what it leads to.
bool IsSecureAddress(const std::string& address);
