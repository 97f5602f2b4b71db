#pragma once
#include <optional>
#include <string>
#include <vector>

#include "game/publisher/JsonUtil.h"
#include "game/publisher/ZTime.h"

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
