/*
 * Expands the sound list a second time, now into pairs of value and name.
 */
#include "game/framework/Sounds.h"

// The # makes text of the name: X(SFX_Tap) becomes {ESound::SFX_Tap, "SFX_Tap"}.
#define SOUND_AND_NAME(name) {ESound::name, #name},

std::vector<std::pair<ESound, const char*>> EnumNames<ESound>::All() { return {ALL_SOUNDS(SOUND_AND_NAME)}; }
