#pragma once
#include <string>

// The device and the app, as every message of the publisher layer describes them: read once, by any thread
// afterwards. Names are in lower case.
namespace ZDeviceInfoRepo {

void Init();

const std::string& PackageName();
const std::string& GameName();
const std::string& Platform();
const std::string& AppVersion();
const std::string& SdkCoreVersion();
const std::string& DeviceName();
const std::string& DeviceId();  // never changes on this installation
const std::string& DeviceOs();
const std::string& DeviceModel();
int ScreenWidth();
int ScreenHeight();
float ScreenDpi();
const std::string& DeviceGpu();
const std::string& DeviceCpu();
const std::string& Language();  // its English name, "English"
const std::string& IDFV();

// The first usable of what the system knows the device by, otherwise one of our own.
std::string GetDeviceId();
// 40 hexadecimal digits, of this installation only.
std::string CreateUniqueString();
bool IsUsableId(const std::string& id);

}  // namespace ZDeviceInfoRepo
