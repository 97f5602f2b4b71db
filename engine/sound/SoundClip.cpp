#include "engine/sound/Recipe.h"
#include "engine/sound/Sound.h"

SoundClip::SoundClip(std::string_view name) : _name(name) {
  if (!_name.empty()) _length = RecipeOf(_name).length;
}

void FieldTraits<SoundClip>::Read(SoundClip& clip, const Json& json, ContentReader& reader) {
  std::string name;
  ReadField(name, json, reader);
  clip = SoundClip(name);
}
