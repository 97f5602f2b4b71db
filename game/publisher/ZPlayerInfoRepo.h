#pragma once
#include <optional>
#include <string>
#include <vector>

#include <nlohmann/json_fwd.hpp>

#include "game/publisher/ZDeviceInfoRepo.h"
#include "game/publisher/ZTime.h"

using Json = nlohmann::ordered_json;

enum class AdType { Banner, Interstitial, Reward, AppOpen, Native, MREC };

// What the publisher layer remembers of the player, in its store. Safe from any thread.
namespace ZPlayerInfoRepo {

std::string AccountID();  // the device's own until one was set
void SetAccountID(const std::string& id);
std::int64_t FirstLogInMillis();
void SetFirstLogInMillis(std::int64_t millis);
ZDateTime FirstLogInDateTime();
ZDateTime FirstLoginDate();
int ActiveDays();
void SetActiveDays(int days);
int MaxPassedLevel();
void SetMaxPassedLevel(int level);  // only ever raises it
int SessionId();                    // one more with each start of the program
void SetSessionId(int id);
std::string InstallVersion();  // the version that was installed first
void SetInstallVersion(const std::string& version);
std::optional<std::string> AbTestingVariable();
std::string AbTestingValue();

namespace Ad {

std::string KeyOf(AdType type);
std::optional<double> AdLtv();
void SetAdLtv(std::optional<double> value);
int AdCountOf(AdType type);
void SetAdCountOf(AdType type, int count);
int IncrementAdCount(AdType type);

}  // namespace Ad

// Properties that anybody may add; the remote configuration is told of them.
namespace SelfDefine {

Json Properties();
void AddProperty(const std::string& name, const Json& value);
void AddProperties(const Json& properties);
void RemoveProperty(const std::string& name);
void RemoveProperties(const std::vector<std::string>& names);
void Clear();

}  // namespace SelfDefine

}  // namespace ZPlayerInfoRepo

// Older names of the same facts.

namespace ZDeviceInfo {
inline const std::string& GameId() { return ZDeviceInfoRepo::PackageName(); }
using ZDeviceInfoRepo::AppVersion;
using ZDeviceInfoRepo::DeviceId;
using ZDeviceInfoRepo::DeviceName;
using ZDeviceInfoRepo::GameName;
using ZDeviceInfoRepo::Platform;
using ZDeviceInfoRepo::SdkCoreVersion;
using ZPlayerInfoRepo::FirstLogInDateTime;
using ZPlayerInfoRepo::FirstLogInMillis;
}  // namespace ZDeviceInfo

namespace PlayerParams {
using ZPlayerInfoRepo::AbTestingValue;
using ZPlayerInfoRepo::AbTestingVariable;
using ZPlayerInfoRepo::AccountID;
using ZPlayerInfoRepo::FirstLoginDate;
using ZPlayerInfoRepo::MaxPassedLevel;
using ZPlayerInfoRepo::SessionId;
using ZPlayerInfoRepo::SetAccountID;
using ZPlayerInfoRepo::SetMaxPassedLevel;
inline int InterstitialAdCount() { return ZPlayerInfoRepo::Ad::AdCountOf(AdType::Interstitial); }
inline void SetInterstitialAdCount(int count) {
  ZPlayerInfoRepo::Ad::SetAdCountOf(AdType::Interstitial, count);
}
inline int RewardAdCount() { return ZPlayerInfoRepo::Ad::AdCountOf(AdType::Reward); }
inline void SetRewardAdCount(int count) { ZPlayerInfoRepo::Ad::SetAdCountOf(AdType::Reward, count); }
}  // namespace PlayerParams
