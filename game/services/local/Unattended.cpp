/*
 * Replaces services.json as a whole, so moods set there before fall back to Ready, and stores
 * consent as given.
 */
#include "game/services/local/Unattended.h"

#include "engine/base/Files.h"
#include "game/services/local/LocalConsent.h"

void PrepareUnattendedRun() {
  Files::Write(Files::DataFolder() / "settings/services.json", R"({ "videoSeconds": 0 })");
  LocalConsent::Settle();
}
