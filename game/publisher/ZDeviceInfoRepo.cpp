/*
 * Gathers facts about the app and the device into one shared object and hands out references to
 * its fields. Init only makes that object early, so that later readers find it complete. The
 * device id passes through ZDataPool, so the pool has to be usable by then. Candidates for that id
 * come from the system first and from a hash over device facts last.
 */
#include "game/publisher/ZDeviceInfoRepo.h"

#include <fmt/format.h>

#include <boost/uuid/detail/sha1.hpp>

#include "engine/base/Device.h"
#include "game/publisher/ZDataPool.h"

namespace ZDeviceInfoRepo {
namespace {

// Changes A to Z alone, whatever the locale, so the bytes of other UTF-8 letters stay intact.
std::string Lower(std::string text) {
  for (char& letter : text) {
    if (letter >= 'A' && letter <= 'Z') letter = static_cast<char>(letter - 'A' + 'a');
  }
  return text;
}

// Expects the bare code in lower case: "de" gives "German", while "DE" or "de-AT" gives "Unknown".
std::string LanguageName(const std::string& code) {
  static const std::map<std::string, std::string> names = {
      {"af", "Afrikaans"}, {"ar", "Arabic"},     {"be", "Belarusian"}, {"bg", "Bulgarian"},
      {"ca", "Catalan"},   {"cs", "Czech"},      {"da", "Danish"},     {"de", "German"},
      {"el", "Greek"},     {"en", "English"},    {"es", "Spanish"},    {"et", "Estonian"},
      {"eu", "Basque"},    {"fi", "Finnish"},    {"fo", "Faroese"},    {"fr", "French"},
      {"he", "Hebrew"},    {"hu", "Hungarian"},  {"id", "Indonesian"}, {"is", "Icelandic"},
      {"it", "Italian"},   {"ja", "Japanese"},   {"ko", "Korean"},     {"lt", "Lithuanian"},
      {"lv", "Latvian"},   {"nb", "Norwegian"},  {"nl", "Dutch"},      {"no", "Norwegian"},
      {"pl", "Polish"},    {"pt", "Portuguese"}, {"ro", "Romanian"},   {"ru", "Russian"},
      {"sk", "Slovak"},    {"sl", "Slovenian"},  {"sv", "Swedish"},    {"th", "Thai"},
      {"tr", "Turkish"},   {"uk", "Ukrainian"},  {"vi", "Vietnamese"}, {"zh", "Chinese"}};
  auto found = names.find(code);
  return found == names.end() ? "Unknown" : found->second;
}

// The initialisers run once, when the object is made, so a language changed while the game runs
// isn't noticed.
struct Facts {
  std::string packageName = Lower(Device::PackageName());
  std::string gameName = Lower(Device::AppName());
  std::string platform = "android";
  std::string appVersion = Lower(Device::AppVersion());
  std::string sdkCoreVersion = "2.2.4";
  std::string deviceModel = Lower(Device::Model());
  // GetDeviceId() runs whenever this object is made, but its answer counts only where the pool
  // holds no string under this key. A stored id therefore wins over one the system reports later.
  std::string deviceId =
      ZDataPool::Instance().GetOrSet<std::string>("ZDeviceInfoRepo_Device_Id", GetDeviceId());
  std::string deviceOs = Lower(Device::SystemName());
  Device::ScreenFacts screen = Device::Screen();
  std::string deviceGpu = Lower(Device::Gpu());
  std::string deviceCpu = Lower(Device::Cpu());
  std::string language = LanguageName(Device::Language());
  // Unlike the names above, this id keeps its case.
  std::string idfv = Device::Id();
};

const Facts& TheFacts() { return ZSingleton<Facts>::Instance(); }

}  // namespace

void Init() { TheFacts(); }

const std::string& PackageName() { return TheFacts().packageName; }
const std::string& GameName() { return TheFacts().gameName; }
const std::string& Platform() { return TheFacts().platform; }
const std::string& AppVersion() { return TheFacts().appVersion; }
const std::string& SdkCoreVersion() { return TheFacts().sdkCoreVersion; }
const std::string& DeviceName() { return TheFacts().deviceModel; }  // a desktop's own name is private
const std::string& DeviceId() { return TheFacts().deviceId; }
const std::string& DeviceOs() { return TheFacts().deviceOs; }
const std::string& DeviceModel() { return TheFacts().deviceModel; }
int ScreenWidth() { return TheFacts().screen.width; }
int ScreenHeight() { return TheFacts().screen.height; }
float ScreenDpi() { return TheFacts().screen.dotsPerInch; }
const std::string& DeviceGpu() { return TheFacts().deviceGpu; }
const std::string& DeviceCpu() { return TheFacts().deviceCpu; }
const std::string& Language() { return TheFacts().language; }
const std::string& IDFV() { return TheFacts().idfv; }

// Four characters are the least that pass, and "Unknown" is refused in any mix of cases.
bool IsUsableId(const std::string& id) { return id.size() > 3 && Lower(id) != "unknown"; }

std::string GetDeviceId() {
  // The list is built in full before the first test, so the hash is computed even when the
  // system's id is taken.
  for (const auto& candidate : {Device::SystemId(), Device::AdvertisingId(), CreateUniqueString()}) {
    if (IsUsableId(candidate)) return candidate;
  }
  return Device::Id();
}

std::string CreateUniqueString() {
  // The installation's own random id tells devices of one model apart.
  std::string facts = Device::Model() + "Desktop" + Device::Gpu() + "OpenGLES3" + Device::Id();
  boost::uuids::detail::sha1 digest;
  digest.process_bytes(facts.data(), facts.size());
  unsigned int words[5];
  digest.get_digest(words);
  // The format applies to each of the five words, so 0xab becomes "000000ab". Without the leading
  // zeros the length would vary and different digests could give the same text.
  return fmt::format("{:08x}", fmt::join(words, ""));
}

}  // namespace ZDeviceInfoRepo
