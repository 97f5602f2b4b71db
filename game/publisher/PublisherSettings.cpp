/*
 * Fills the one shared settings object from a JSON asset while it is being constructed; a failure
 * is logged and doesn't stop the program.
 */
#include "game/publisher/PublisherSettings.h"

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "game/publisher/JsonUtil.h"
#include "game/publisher/ZSingleton.h"

namespace {

struct Loaded {
  PublisherSettings settings;

  Loaded() {
    // A missing file gives an empty text, which fails to parse and ends in the log.
    std::string text = Files::Read(Files::Asset("game/publisher/settings.json")).value_or("");
    try {
      // The flags ask for exceptions and allow comments in the file.
      JsonUtil::Fill(settings, Json::parse(text, nullptr, true, true));
    } catch (const std::exception& fault) {
      Log::Error(std::string("game/publisher/settings.json: ") + fault.what());
    }
  }
};

}  // namespace

PublisherSettings& PublisherSettings::Instance() { return ZSingleton<Loaded>::Instance().settings; }
