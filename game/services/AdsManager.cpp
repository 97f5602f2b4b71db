#include "game/services/AdsManager.h"

#include "engine/base/Log.h"

CONTENT_TYPE(AdsManager);

void AdsManager::ShowRewardVideo(Callback<> actionDone, const std::string& position) {
  constexpr float kRewardDelay = 0.2f;  // real seconds
  Log::Info("Rewarded video: " + position);
  _actionRewarded = std::move(actionDone);
  AfterReal(kRewardDelay, [this] { std::exchange(_actionRewarded, {})(); });
}

void AdsManager::ShowMRECsBottom() { Log::Info("Popup banner shown"); }

void AdsManager::HideMRECs() { Log::Info("Popup banner hidden"); }
