/*
 * Runs the services without the game's screens, on a data folder that is wiped before and after a
 * test. Log and toast listeners gather what the services say, and a restart keeps the files, so
 * tests can check what outlasts it.
 */
#include "tests/services/ServicesTest.h"

#include <nlohmann/json.hpp>

#include "engine/base/Device.h"
#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/Settings.h"
#include "engine/base/Trace.h"
#include "engine/scene/Content.h"
#include "game/publisher/Publisher.h"

ServicesTest::ServicesTest() {
  std::filesystem::remove_all(Files::DataFolder());
  // Settings are also held in memory, so emptying the folder alone would leave the old values
  // alive.
  Settings::Reload();
  Set("videoSeconds", "1");
  Log::Listen([this](Log::Level level, std::string_view text) {
    if (level == Log::Level::Error && !Trace::IsWriting()) _errors.emplace_back(text);
  });
}

ServicesTest::~ServicesTest() {
  // The game ends while the listeners still stand; they hold this object and must be gone before
  // it is.
  End();
  Log::Listen(nullptr);
  Device::OnToast(nullptr);
  Device::SetOnline(true);
  Clock::SetTimeScale(1);
  std::filesystem::remove_all(Files::DataFolder());
  Settings::Reload();
}

void ServicesTest::Set(const std::string& key, const std::string& value) {
  Files::Path file = Files::DataFolder() / "settings/services.json";
  std::filesystem::create_directories(file.parent_path());
  Json settings = Json::parse(Files::Read(file).value_or("{}"));
  // "1" is stored as the number 1; a word such as "ready" isn't valid JSON and is stored as a
  // string.
  settings[key] = Json::parse(value, nullptr, false).is_number() ? Json::parse(value) : Json(value);
  Files::Write(file, settings.dump());
}

void ServicesTest::Start() {
  Publisher::StartBeforeScenes();
  Content::Make("game/props/services.json");
  Publisher::StartAfterScene();
  Device::OnToast([this](const std::string& text) { _toasts.push_back(text); });
}

void ServicesTest::End() {
  World::AppQuit();
  Publisher::End();
  World::Clear();
}

void ServicesTest::Restart() {
  End();
  // Saved before the reload, or changes still in memory would be lost.
  Settings::Save();
  Settings::Reload();
  Start();
}

void ServicesTest::Wait(float seconds) {
  // Measured in real time, so it also ends when the time scale is 0.
  for (double end = Clock::RealTime() + seconds; Clock::RealTime() < end;) World::Frame();
}
