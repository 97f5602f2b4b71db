/*
 * Ties a name to the length of its recipe, so that a clip knows how long it lasts before any
 * samples are made. One-off sounds go to the player that was set, or straight to the output while
 * there is none.
 */
#include "engine/sound/Recipe.h"

#include <nlohmann/json.hpp>

#include "engine/sound/Sound.h"
#include "engine/sound/SoundOutput.h"

SoundClip::SoundClip(std::string_view name) : _name(name) {
  if (!_name.empty()) _length = RecipeOf(_name).length;
}

void FieldTraits<SoundClip>::Read(SoundClip& clip, const Json& json, ContentReader& reader) {
  std::string name;
  ReadField(name, json, reader);
  clip = SoundClip(name);
}

namespace {
Callback<const SoundClip&>& OncePlayer() {
  static Callback<const SoundClip&> player;
  return player;
}
}  // namespace

void SetOncePlayer(Callback<const SoundClip&> player) { OncePlayer() = std::move(player); }
void PlayOnce(const SoundClip& clip) {
  if (OncePlayer()) {
    OncePlayer()(clip);
  } else {
    SoundOutput::Start(clip, 0, false, 1);
  }
}
