#pragma once
#include <string_view>

#include "game/framework/Sounds.h"

// The sound that a template names by a text, case ignored. An empty text is `None`; so is an unknown one,
// which is logged as an error.
ESound SoundNamed(std::string_view name);
// Once, and nothing for `None`.
void PlayIfAny(ESound sound);
