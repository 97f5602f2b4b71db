/*
 * Checks the project's files and prints their mistakes, then how many checks passed and failed.
 * The command's words become places, which are files or folders, and the Checker judges what lies
 * below them. Run still reads all sources, because namespaces, unused pictures and the level table
 * are judged against the whole. Each result goes through Count, the one place that prints mistakes
 * and adds to the sums.
 */
#include <fmt/format.h>
#include <nlohmann/json.hpp>

#include <cstdio>

#include "engine/base/Files.h"
#include "engine/scene/Describe.h"
#include "tools/Apart.h"
#include "tools/Command.h"
#include "tools/GameRun.h"
#include "tools/check/Mistakes.h"

namespace {

constexpr const char* kTable = "game/levels/levels.json";

std::string TableText() { return Files::Read(Files::Asset(kTable)).value_or(""); }

// The slash keeps "game/levels/Tea" from taking in "game/levels/TeaLevel".
bool IsBelow(const std::string& file, const std::string& place) {
  return file == place || file.starts_with(place + "/");
}

// What a level's folder holds is read as part of the level.
bool IsSharedTemplate(const Source& source) {
  auto holdsIt = [&](const char* folder) { return IsBelow(source.file, folder); };
  return source.file.ends_with(".json") &&
         std::ranges::any_of(std::array{"game/scenes", "game/screens", "game/props", "game/backgrounds"},
                             holdsIt);
}

bool IsSound(const Source& source) { return IsBelow(source.file, "game/sounds"); }

// Only tells whether a place holds anything to check; Run chooses the check for each file.
bool IsChecked(const Source& source) {
  return IsCode(source) || source.file.ends_with(".svg") || IsSharedTemplate(source) || IsSound(source) ||
         IsBelow(source.file, "game/levels") || IsBelow(source.file, "game/kits/demos");
}

std::string PlaceOf(const std::string& level) {
  return Files::Path("game/levels/" + level).lexically_normal();
}

// Files and folders, from the top folder.
std::vector<std::string> PlacesOf(const Command::Words& words) {
  if (words.empty()) return {"engine", "game", "tests", "tools"};
  std::vector<std::string> places;
  for (std::string word : words) {
    while (word.ends_with('/')) word.pop_back();
    // A path that exists goes before a level of the same name. Trailing slashes are gone by now,
    // since IsBelow adds its own.
    bool isPlace = std::filesystem::exists(Files::Asset(word));
    places.push_back(isPlace ? Files::Path(word).lexically_normal().string()
                             : PlaceOf(ChosenLevels({word})[0]));
  }
  return places;
}

class Checker {
 public:
  explicit Checker(std::vector<std::string> places) : _places(std::move(places)) {}

  int Run() {
    std::vector<Source> all = SourcesIn({"engine", "game", "tests", "tools"});
    // Each place is looked at before any check begins, so a useless one stops the command at once.
    for (const std::string& place : _places) {
      auto isThere = [&](const Source& source) { return IsBelow(source.file, place) && IsChecked(source); };
      if (std::ranges::none_of(all, isThere))
        throw std::runtime_error("there is nothing to check in " + place);
    }
    CheckTable(all);
    // No level starts without the table. Their processes should begin with no picture asked for.
    if (Json::accept(TableText(), true)) CheckLevels();
    // Nothing where there is nothing of the kind.
    std::optional<Mistakes> ofCode;
    std::optional<Mistakes> ofPictures;
    // Even an empty list sets the optional: code without mistakes then counts as one passed check,
    // while no code at all counts as nothing.
    auto add = [](std::optional<Mistakes>& kind, const Mistakes& more) {
      if (!kind) kind.emplace();
      Append(*kind, more);
    };
    std::vector<Source> sounds;
    for (const Source& source : all) {
      if (!IsChosen(source.file)) continue;
      if (IsCode(source)) add(ofCode, MistakesOfCode(source));
      if (source.file.ends_with(".svg")) add(ofPictures, MistakesOfSvg(source));
      // Each template is a check of its own, while code, pictures and sounds make one check each
      // for all their files.
      if (IsSharedTemplate(source)) Count(MistakesOfTemplate(source.file));
      if (IsSound(source)) sounds.push_back(source);
    }
    if (!sounds.empty()) Count(MistakesOfSounds(sounds));
    // The prop room keeps things in stock, but the others' pictures are there for their templates.
    for (std::string folder : {"game/backgrounds", "game/screens"}) {
      // Needs the whole folder to be chosen; one picture or template from it isn't enough.
      if (IsChosen(folder)) add(ofPictures, UnusedPictures(folder + "/art", all));
    }
    for (const std::string& mistake : MistakesOfNamespaces(all)) {
      // A mistake begins with its file, up to the first colon.
      if (IsChosen(mistake.substr(0, mistake.find(':')))) add(ofCode, {mistake});
    }
    if (ofCode) Count(*ofCode);
    if (ofPictures) Count(*ofPictures);
    std::printf("%d passed, %d failed\n", _passed, _failed);
    return _failed > 0;
  }

 private:
  bool IsChosen(const std::string& file) const {
    return std::ranges::any_of(_places, [&](const std::string& place) { return IsBelow(file, place); });
  }

  void Count(const Mistakes& mistakes) {
    for (const std::string& mistake : mistakes) std::puts(mistake.c_str());
    // Adds one to a sum for each call: three mistakes in one template are three lines but one
    // failure.
    ++(mistakes.empty() ? _passed : _failed);
  }

  void CheckLevels() {
    std::vector<std::string> levels = AllLevels();
    // Whatever its template is made of is read with it.
    auto isChosen = [&](const std::string& level) {
      // "game/levels/TeaLevel/cup.json" as a place picks the whole TeaLevel, but a picture from
      // that folder doesn't.
      std::string folder = PlaceOf(level);
      return IsChosen(folder + "/level.json") || std::ranges::any_of(_places, [&](const std::string& place) {
               return place.ends_with(".json") && IsBelow(place, folder);
             });
    };
    std::erase_if(levels, std::not_fn(isChosen));
    RunApart(
        levels.size(),
        [&](std::size_t i) { return fmt::format("{}", fmt::join(MistakesOfLevel(levels[i]), "\n")); },
        [&](std::size_t i, const JobResult& result) {
          // Text that already begins with its place is left alone; any other gets the level's
          // folder in front, so that the reader knows where it belongs.
          std::string place = result.told.starts_with("game/") ? "" : PlaceOf(levels[i]) + ": ";
          Count(result.isGood ? Mistakes() : Mistakes{place + result.told});
        });
  }

  void CheckTable(const std::vector<Source>& all) {
    std::vector<std::string> folders;
    Mistakes mistakes;
    bool isChosen = IsChosen(kTable);
    for (const Source& source : all) {
      Files::Path folder = Files::Path(source.file).parent_path();
      // Lets through just the files directly in a level's folder, such as
      // game/levels/TeaLevel/play.txt, and none from deeper down.
      if (folder.parent_path() != "game/levels") continue;
      // Stands before the test for a known folder, because the chosen file needn't be the first of
      // its folder.
      isChosen |= IsChosen(source.file);
      // The sources are sorted, so files of one folder come together and a look at the last name
      // is enough.
      if (!folders.empty() && folders.back() == folder.filename()) continue;
      folders.push_back(folder.filename());
      if (!std::filesystem::exists(FolderOf(folders.back()) / "level.json"))
        mistakes.push_back(folder.string() + ": it has no level.json");
    }
    // If nothing here was chosen, a table that parses isn't counted at all. A broken one is told
    // even so, because Run then skips the levels.
    if (!isChosen && Json::accept(TableText(), true)) return;
    Append(mistakes, MistakesOfTable({kTable, TableText()}, folders));
    Count(mistakes);
  }

  std::vector<std::string> _places;
  int _passed = 0;
  int _failed = 0;
};

int RunCheck(const Command::Words& words) { return Checker(PlacesOf(words)).Run(); }

const Command check("check",
                    "tells every mistake in templates, pictures, sounds, includes and the level table: "
                    "check [LEVEL | FOLDER | FILE...]",
                    &RunCheck);

}  // namespace
