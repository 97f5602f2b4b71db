/*
 * Compares the app's version with two versions from the config and shows an update popup when the
 * app is behind. Being below the minimum leaves only the update button; being below just the
 * target allows cancelling too. The check runs once the component wakes, which Init puts off until
 * the publisher layer is ready.
 */
#include "game/publisher/ForceUpdate.h"

#include <sstream>

#include "engine/base/Device.h"
#include "engine/base/Files.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Content.h"
#include "game/publisher/ZDeviceInfoRepo.h"

CONTENT_TYPE(CorePopupForceUpdate);
CONTENT_TYPE(ZenhalPopupForceUpdate);

namespace {

std::vector<std::string> PartsOf(const std::string& version) {
  std::vector<std::string> parts;
  // "1.2" gives "1" and "2", while "1." gives "1" and "".
  std::istringstream text(version + ".");  // so that an empty last part counts too
  for (std::string part; std::getline(text, part, '.');) parts.push_back(part);
  return parts;
}

// A part that can't be read as a 32-bit number gives nothing instead of an exception.
std::optional<std::int32_t> NumberOf(const std::string& part) {
  try {
    return JsonUtil::Reader<std::int32_t>::Read(part);
  } catch (const std::exception&) {
    return {};
  }
}

// The store's own scheme, or a page that nobody on the way can change.
bool MayBeOpened(const std::string& address) {
  return address.starts_with("market:") || IsSecureAddress(address);
}

}  // namespace

void CorePopupForceUpdate::Init() {
  // Waits for the end of initialization, because OnWake reads the config.
  ZenhalMain::OnInitComplete().Add([] { ZGameObj::AddIfNotExist<CorePopupForceUpdate>(); });
}

// Parts are compared as numbers, so "1.10" is above "1.9". Only the parts both have count: "1.2"
// and "1.2.5" give 0.
int CorePopupForceUpdate::CompareVersion(const std::string& left, const std::string& right) {
  std::vector<std::string> lefts = PartsOf(left);
  std::vector<std::string> rights = PartsOf(right);
  for (std::size_t i = 0; i < std::min(lefts.size(), rights.size()); ++i) {
    auto one = NumberOf(lefts[i]);
    auto other = NumberOf(rights[i]);
    // An unreadable part gives -1, and since OnWake looks for 1, no popup comes of it. It matters
    // only if all earlier parts were equal.
    if (!one || !other) return -1;
    if (*one != *other) return *one > *other ? 1 : -1;
  }
  return 0;
}

void CorePopupForceUpdate::OnWake() {
  auto config = ZenhalConfig::Instance<ForceUpdateConfig>();
  std::string version = Device::AppVersion();
  bool mustUpdate = CompareVersion(config->z_core_popupUpdate_minVersion_android, version) == 1;
  bool mayUpdate = CompareVersion(config->z_core_popupUpdate_targetVersion_android, version) == 1;
  if (!mustUpdate && !mayUpdate) return;

  SceneObject& object = Content::Make("game/publisher/ForceUpdatePopup.json");
  World::KeepAlive(object);
  Ref<ZenhalPopupForceUpdate> popup = object.Find<ZenhalPopupForceUpdate>();
  // When both hold, the minimum wins and there is no cancel button.
  mustUpdate ? popup->ShowOkOnly() : popup->ShowOkCancel();
  popup->UpdateUI();
}

void ZenhalPopupForceUpdate::OnEnabled() {
  // Reset at each enabling, so the panel always grows from 0.8 to full size.
  _panel->SetScale(0.8f);
  Scale(*_panel, 1, 0.3f).Ease(EEase::OutBack).RealTime();
}

void ZenhalPopupForceUpdate::ShowOkOnly() {
  groupOkCancel->SetActive(false);
  groupOk->SetActive(true);
}

void ZenhalPopupForceUpdate::ShowOkCancel() {
  groupOkCancel->SetActive(true);
  groupOk->SetActive(false);
}

void ZenhalPopupForceUpdate::UpdateUI() {
  std::string text = Files::Read(Files::Asset("game/publisher/ForceUpdateLanguages.json")).value_or("");
  Json languages = Json::parse(text, nullptr, false);
  for (const Json& words : languages) {
    // If no entry matches the device's language, the popup keeps the texts it was made with.
    if (words.at("Language") != ZDeviceInfoRepo::Language()) continue;
    textTitle->SetText(words.at("Title"));
    textUpdate->SetText(words.at("Update"));
    textUpdate1->SetText(words.at("Update"));
    textCancel->SetText(words.at("Cancel"));
    return;
  }
}

void ZenhalPopupForceUpdate::ButtonUpdate() {
  std::string address = ZenhalConfig::Instance<ForceUpdateConfig>()->z_core_popupUpdate_url_store_android;
  // An address that may not be opened gives way to the app's own store page, so the button still
  // leads somewhere.
  Device::OpenAddress(MayBeOpened(address) ? address : "market://details?id=" + Device::PackageName());
}

// Only hides the popup; the object stays.
void ZenhalPopupForceUpdate::ButtonCancel() { Object().SetActive(false); }
