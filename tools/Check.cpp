/*
 * Prints what Content finds wrong with the templates named on the command line, or with all that
 * IsTemplate accepts below the game's assets if none is named. One file with a mistake is enough
 * for the program to return 1.
 */
#include <cstdio>
#include <filesystem>

#include "engine/base/Files.h"
#include "engine/scene/Content.h"
#include "engine/scene/World.h"
#include "tools/Command.h"

namespace {

// What a level's folder holds besides is read as part of the level.
bool IsTemplate(const Files::Path& file) {
  if (file.extension() != ".json") return false;
  // The path begins with "game", so its second part is the kind of template: "levels" in
  // game/levels/Farm/level.json.
  std::string folder = *std::next(file.begin());
  if (folder == "levels" || folder == "kits") return file.filename() == "level.json";
  return folder == "scenes" || folder == "screens" || folder == "props" || folder == "backgrounds";
}

std::vector<std::string> AllTemplates() {
  std::vector<std::string> files;
  Files::Path top = Files::Asset("");
  for (const auto& entry : std::filesystem::recursive_directory_iterator(top / "game")) {
    Files::Path file = entry.path().lexically_relative(top);
    if (entry.is_regular_file() && IsTemplate(file)) files.push_back(file.string());
  }
  // The iterator promises no order; sorting keeps the output alike from run to run.
  std::ranges::sort(files);
  return files;
}

int RunCheck(const Command::Words& words) {
  int good = 0;
  int bad = 0;
  for (const std::string& file : words.empty() ? AllTemplates() : words) {
    std::vector<std::string> mistakes = Content::MistakesOf(file);
    for (const std::string& mistake : mistakes) std::puts(mistake.c_str());
    ++(mistakes.empty() ? good : bad);
    World::Clear();
  }
  std::printf("%d passed, %d failed\n", good, bad);
  return bad == 0 ? 0 : 1;
}

const Command check("check", "[FILE…]  tells every mistake in the game's templates", &RunCheck);

}  // namespace
