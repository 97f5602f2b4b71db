/*
 * Plays the tap sound that views share through ViewButtons.
 */
#include "game/shell/ViewButtons.h"

#include "game/framework/AudioManager.h"

void ViewButtons::Tap() { AudioManager::Instance().PlaySound(ESound::SFX_Tap); }
