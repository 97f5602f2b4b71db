#pragma once
#include "game/framework/MonoSingleton.h"
#include "game/publisher/Attribution.h"

// Starts the service that knows where installs come from, and logs what it tells.
class AttributionManager : public MonoSingleton<AttributionManager>, public IConversionListener {
 public:
  void Init();

  void onConversionDataSuccess(const std::string& conversionData) override;
  void onConversionDataFail(const std::string& error) override;
  void onAppOpenAttribution(const std::string& attributionData) override;
  void onAppOpenAttributionFailure(const std::string& error) override;

 private:
  std::string devKey;
  std::string appID;

  BOOST_DESCRIBE_CLASS(AttributionManager, (MonoSingleton<AttributionManager>), (), (), (devKey, appID))
};

// Sends events of a scene's own to that service.
class AttributionLogManager : public Component {
 public:
  static inline Ref<AttributionLogManager> instance;

  void SendEvent(const std::string& message, const IAttributionService::Values& eventValue = {});
  void LogAchivedLevel(const std::string& level);

  void OnWake() override;

  BOOST_DESCRIBE_CLASS(AttributionLogManager, (Component), (LogAchivedLevel), (), ())
};
