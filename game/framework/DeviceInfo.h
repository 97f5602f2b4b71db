#pragma once
#include <string>
#include <vector>

namespace Framework::DeviceInfo {

float LongToShort();  // the sides of the screen, held either way
// By that shape alone.
bool IsTallPhone();
bool IsIpad();

inline constexpr bool IsAndroid = true;
inline constexpr bool IsIOS = false;
inline constexpr bool IsWebGL = false;
inline constexpr bool IsDevelopment = false;
inline constexpr bool IsNoTracking = false;

bool HasInternet();
std::vector<std::string> GetLocalIPAddress();
// The device's own identifier as it was when first asked for; it stays for the life of the install.
std::string GetUDID();
void OpenDeviceWifiSetting();

}  // namespace Framework::DeviceInfo
