/*
 * Plays the tap sound and reports whether a reward is due; without an ads manager none is.
 */
#include "game/shell/screens/ViewButtons.h"

#include "game/framework/AudioManager.h"
#include "game/services/AdsManager.h"

void ViewButtons::Tap() { AudioManager::Instance().PlaySound(ESound::SFX_Tap); }

bool ViewButtons::IsRewardDue() { return AdsManager::instance && AdsManager::instance->IsRewardDue(); }
