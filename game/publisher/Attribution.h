#pragma once
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "game/publisher/ZGameObj.h"

// What the attribution service tells of the install. Each call brings one text.
class IConversionListener {
 public:
  virtual ~IConversionListener() = default;
  virtual void onConversionDataSuccess(const std::string& conversionData) = 0;
  virtual void onConversionDataFail(const std::string& error) = 0;
  virtual void onAppOpenAttribution(const std::string& attributionData) = 0;
  virtual void onAppOpenAttributionFailure(const std::string& error) = 0;
};

// What an ad has earned, for those who pay for installs.
struct AdRevenue {
  using Values = std::vector<std::pair<std::string, std::string>>;
  std::string monetizationNetwork;
  std::string mediationNetwork;
  std::string currency;
  double revenue = 0;
  Values more;
};

// The service that knows where an install came from. There is none on a desktop: the one that stands in takes
// all calls and never answers.
class IAttributionService {
 public:
  using Values = AdRevenue::Values;

  virtual ~IAttributionService() = default;
  virtual void SetCustomerUserId(const std::string& /*id*/) {}
  // From now on the listener is told, besides those that came before.
  void InitSdk(const std::string& devKey, const std::string& appID, IConversionListener* listener);
  // Sends nothing before the player has said whether the app may follow him, or this time has passed.
  virtual void WaitForTrackingAnswer(int /*seconds*/) {}
  virtual void StartSdk() {}
  virtual void SendEvent(const std::string& /*name*/, const Values& /*values*/) {}
  virtual void LogAdRevenue(const AdRevenue& /*revenue*/) {}
  // For its own log of what it told the game.
  virtual void LogDebug(const std::string& /*callback*/, const std::string& /*text*/) {}
  virtual std::string InstallId() { return {}; }

  static IAttributionService& Instance();
  // Another one takes its place, before the publisher layer starts.
  static void Use(std::shared_ptr<IAttributionService> service);

 protected:
  // Comes again for each listener, always with the one that tells them all.
  virtual void Connect(const std::string& /*devKey*/, const std::string& /*appID*/,
                       IConversionListener& /*listener*/) {}
};

// Learns the device's advertising identifier and remembers it.
class ZenhalAdvertisingId : public IZInit {
 public:
  static std::string Id();  // empty until one is known
  Sequences::Routine Init() override;
};

// Brings the attribution service into the game.
class ZenhalSDKInit : public IZInit {
 public:
  Sequences::Routine Init() override;
};

// What is known of the install; nothing until the attribution service has told it.
struct InstallFacts {
  std::optional<std::string> AppsflyerID;
  std::optional<std::string> AppsflyerAdgroupID;
  std::optional<std::string> AppsflyerOrigCost;
  std::optional<std::string> AppsflyerAfCostCurrency;
  bool AppsflyerIsFirstLaunch = false;
  std::optional<std::string> AppsflyerCampaignID;
  std::optional<std::string> AppsflyerAfCid;
  std::optional<std::string> AppsflyerMediaSource;
  std::optional<std::string> AppsflyerAdvertisingID;
  std::optional<std::string> AppsflyerAfStatus;
  std::optional<std::string> AppsflyerCostCentsUsd;
  std::optional<std::string> AppsflyerAfCostValue;
  std::optional<std::string> AppsflyerAfCostModel;
  std::optional<std::string> AppsflyerAfAD;
  bool AppsflyerIsRetargeting = false;
  std::optional<std::string> AppsflyerAdgroup;

  // In this order, under the names that messages use: "appsflyerId" and so on.
  Json ToJson() const;
};

// Listens to the attribution service and keeps what it tells, over restarts too.
class ZenhalAppsFlyerAndAdjust : public Component, public IConversionListener {
 public:
  static InstallFacts Facts();  // safe from any thread
  // Starts the service and learns its own id of this install.
  static void StartSDK();

  void OnWake() override;
  void onConversionDataSuccess(const std::string& conversionData) override;
  void onConversionDataFail(const std::string& error) override;
  void onAppOpenAttribution(const std::string& attributionData) override;
  void onAppOpenAttributionFailure(const std::string& error) override;

 private:
  BOOST_DESCRIBE_CLASS(ZenhalAppsFlyerAndAdjust, (Component), (), (), ())
};

// What the store knows of the way to this install.
namespace AndroidReferrer {

struct Answer {
  std::string referrer = {};
  std::optional<std::string> responseCode = {};  // there is one when it went wrong
  std::optional<std::string> exception = {};
};

// A desktop has no store to ask: it always fails. Tests give another client.
using Client = std::function<void(std::function<void(const Answer&)>)>;
void GetInstallReferrer(std::function<void(const std::string&)> success,
                        std::function<void(const std::string&)> fail, const Client& client = nullptr);

}  // namespace AndroidReferrer
