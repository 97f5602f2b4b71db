#include "engine/scene/TemplateFile.h"
#include "engine/sound/Recipe.h"
#include "tools/check/Mistakes.h"

Mistakes MistakesOfSounds(const std::vector<Source>& sounds) {
  Mistakes mistakes;
  for (const Source& source : sounds) {
    // Of two lines with one name the game would only know the last.
    TemplateTally tally{TemplateLimits()};
    ParseTemplate(source.text, tally);
    for (const std::string& mistake : tally.mistakes) mistakes.push_back(source.file + ": " + mistake);
  }
  return mistakes.empty() ? MistakesOfRecipes() : mistakes;
}
