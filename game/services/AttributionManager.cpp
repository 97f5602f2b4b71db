#include "game/services/AttributionManager.h"

#include "engine/base/Log.h"
#include "engine/base/Trace.h"
#include "game/publisher/ZDeviceInfoRepo.h"
#include "game/services/OnlyOne.h"

CONTENT_TYPE(AttributionManager);
CONTENT_TYPE(AttributionLogManager);

void AttributionManager::Init() {
  constexpr int kTrackingAnswer = 60;  // seconds
  IAttributionService& service = IAttributionService::Instance();
  service.InitSdk(devKey, appID, this);
  if (appID.empty()) Log::Error("AppId NULL");
  service.WaitForTrackingAnswer(kTrackingAnswer);
  service.SetCustomerUserId(ZDeviceInfoRepo::DeviceId());
  service.StartSdk();
  World::KeepAlive(Object());
}

void AttributionManager::onConversionDataSuccess(const std::string& conversionData) {
  IAttributionService::Instance().LogDebug("didReceiveConversionData", conversionData);
}
void AttributionManager::onConversionDataFail(const std::string& error) {
  IAttributionService::Instance().LogDebug("didReceiveConversionDataWithError", error);
}
void AttributionManager::onAppOpenAttribution(const std::string& attributionData) {
  IAttributionService::Instance().LogDebug("onAppOpenAttribution", attributionData);
}
void AttributionManager::onAppOpenAttributionFailure(const std::string& error) {
  IAttributionService::Instance().LogDebug("onAppOpenAttributionFailure", error);
}

void AttributionLogManager::OnWake() { BecomeOnly(instance, *this); }

void AttributionLogManager::SendEvent(const std::string& message,
                                      const IAttributionService::Values& eventValue) {
  Trace::Write("<color=green>Attribution</color>====================== " + message);
  IAttributionService::Instance().SendEvent(message, eventValue);
}

void AttributionLogManager::LogAchivedLevel(const std::string& level) {
  IAttributionService::Instance().SendEvent("af_achieved_level", {{"level_pass", level}});
}
