/*
 * Polls the device for a connection and tells listeners only of changes; since the status starts
 * as false, a first check that finds no network is silent.
 */
#include "game/framework/InternetChecker.h"

#include "game/framework/DeviceInfo.h"

namespace Framework {

Task InternetChecker::CRInternetCheck() {
  while (true) {
    SetInternetStatus(DeviceInfo::HasInternet());
    co_await RealSeconds(1);
  }
}

void InternetChecker::SetInternetStatus(bool status) {
  if (std::exchange(_internetStatus, status) != status) OnStatusChanged.Raise(status);
}

CONTENT_TYPE(InternetChecker);

}  // namespace Framework
