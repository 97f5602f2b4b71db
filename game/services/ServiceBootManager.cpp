#include "game/services/ServiceBootManager.h"

#include "engine/base/Log.h"
#include "engine/base/Trace.h"
#include "game/publisher/ZDeviceInfoRepo.h"
#include "game/services/OnlyOne.h"
#include "game/services/RemoteConfigControl.h"

CONTENT_TYPE(ServiceBootManager);

void ServiceBootManager::OnWake() {
  if (BecomeOnly(instance, *this)) World::KeepAlive(Object());
}

Task ServiceBootManager::CheckDependencies() {
  while (!isInitialized && time < maxTime) {
    time += 1;
    IAnalyticsService::Instance().CheckDependencies({this, &ServiceBootManager::OnDependenciesChecked});
    co_await Seconds(callRate);
  }
}

void ServiceBootManager::OnDependenciesChecked(EDependencyStatus status) {
  dependencyStatus = status;
  if (status != EDependencyStatus::Available) {
    static constexpr const char* kNames[] = {"Available", "UnavailableOther", "UnavailableDisabled",
                                             "UnavailableUpdateRequired"};
    return Log::Error(fmt::format("Could not resolve all dependencies of the analytics service: {}",
                                  kNames[static_cast<int>(status)]));
  }
  // Slow checks overlap: a second good answer starts nothing.
  if (std::exchange(isInitialized, true)) return;
  Trace::Write("========= The analytics service is ready");
  Guard(this, [] { IAnalyticsService::Instance().SetUserId(ZDeviceInfoRepo::DeviceId()); });
  RemoteConfigControl::instance->InitializeRemoteConfig();
}
