#include "game/services/ZenhalSDK.h"

#include "engine/base/Settings.h"
#include "engine/base/Trace.h"
#include "engine/scene/Clock.h"
#include "game/publisher/ZLogs.h"
#include "game/publisher/ZenhalMain.h"

CONTENT_TYPE(ZenhalSDK);

namespace {

constexpr char kLastLevel[] = "cache_level";

}  // namespace

void ZenhalSDK::OnFirstFrame() {
  instance = *this;
  ZenhalMain::Init();
}

void ZenhalSDK::StartPlaySession() { startTime = Clock::Time(); }

int ZenhalSDK::GetSessionPlay() {
  endTime = Clock::Time();
  Trace::Write(fmt::format("========= TIME PLAY {0}", static_cast<float>(endTime - startTime)));
  return static_cast<int>(endTime - startTime);
}

void ZenhalSDK::SetLastLevelPlay(int level) {
  Trace::Write(fmt::format("========= SET LAST PLAY {0}", level));
  Settings::SetInt(kLastLevel, level);
}

int ZenhalSDK::GetLastLevePlay() const {
  int level = Settings::GetInt(kLastLevel);
  Trace::Write(fmt::format("========= GET LAST PLAY {0} ", level));
  return level;
}

void ZenhalSDK::StartModeSession() { modeStartTime = Clock::Time(); }

void ZenhalSDK::LogSessionMode(const std::string& mode) {
  endTime = Clock::Time();
  int seconds = static_cast<int>(endTime - modeStartTime);
  Trace::Write(fmt::format("========= TIME {0} {1}", mode, seconds));
  Guard(this, [&] { ZSessionLog(mode, std::chrono::seconds(seconds)).Send(); });
  modeStartTime = Clock::Time();
}
