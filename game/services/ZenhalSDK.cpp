#include "game/services/ZenhalSDK.h"

#include "engine/base/Settings.h"
#include "engine/scene/Clock.h"

CONTENT_TYPE(ZenhalSDK);

void ZenhalSDK::StartPlaySession() { startTime = Clock::Time(); }

int ZenhalSDK::GetSessionPlay() const { return static_cast<int>(Clock::Time() - startTime); }

void ZenhalSDK::SetLastLevelPlay(int level) { Settings::SetInt("cache_level", level); }
