#include "game/framework/DeviceInfo.h"

#include "engine/base/Device.h"
#include "engine/base/Settings.h"
#include "engine/draw/Camera.h"

namespace Framework::DeviceInfo {

float LongToShort() {
  Vec2 size = Screen::Size();
  return std::max(size.x, size.y) / std::min(size.x, size.y);
}

bool IsTallPhone() { return LongToShort() >= 2.0f; }
bool IsIpad() { return LongToShort() <= 1.775f; }

bool HasInternet() { return Device::IsOnline(); }
std::vector<std::string> GetLocalIPAddress() { return Device::LocalAddresses(); }

std::string GetUDID() {
  static std::string _deviceUDID;
  if (_deviceUDID.empty()) _deviceUDID = Settings::GetText("didu");
  if (_deviceUDID.empty()) {
    _deviceUDID = Device::Id();
    Settings::SetText("didu", _deviceUDID);
  }
  return _deviceUDID;
}

void OpenDeviceWifiSetting() { Device::OpenNetworkSettings(); }

}  // namespace Framework::DeviceInfo
