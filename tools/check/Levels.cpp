/*
 * Checks one level as a whole: its template first, then its facts, then a play of it, and last its
 * pictures. The order matters, since the play adds to the process-wide list of pictures asked for,
 * and the search for unused pictures compares the files with that list. A broken template ends the
 * check at once. Each stage returns its own mistakes, which are joined into one list.
 */
#include <nlohmann/json.hpp>

#include <ranges>
#include <set>

#include "engine/base/Files.h"
#include "engine/draw/ImageSource.h"
#include "engine/scene/Content.h"
#include "game/framework/UIManager.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/screens/HintPopupUI.h"
#include "tools/PatientPlay.h"
#include "tools/check/Mistakes.h"

namespace {

// By its whole name, or by a beginning such as "leaf-" to which a number is added.
bool IsNamedIn(const std::string& name, const Source& code) {
  auto has = [&](const std::string& text) { return code.text.find(text) != std::string::npos; };
  // Without a hyphen rfind gives npos, and adding 1 wraps to 0, so the stem is a lone quote and
  // the size test drops it. For "leaf-3" the code may hold "leaf-" or the beginning of "leaf-{}".
  std::string stem = "\"" + name.substr(0, name.rfind('-') + 1);
  return has("\"" + name + "\"") || has("/" + name + ".svg") ||
         (stem.size() > 1 && (has(stem + "\"") || has(stem + "{")));
}

Mistakes MistakesOfFacts(const std::string& folder) {
  Mistakes mistakes;
  std::string file = folder + "/level.json";
  Json facts = Content::Read(file);
  if (!facts.value("hearts", Json()).is_boolean()) mistakes.push_back(file + ": hearts: wants true or false");
  if (!facts.contains("camera"))
    mistakes.push_back(file + ": camera: wants a size, or it keeps the last level's");
  // A missing icon becomes null, which fails the string test before get could throw; the message
  // then prints null.
  Json icon = facts.value("icon", Json());
  if (!icon.is_string() || !Image::Near(folder, icon.get<std::string>()).Exists())
    mistakes.push_back(fmt::format("{}: icon: there is no picture {}", file, icon.dump()));
  return mistakes;
}

// Whether the play wins is for `plays` to tell.
Mistakes MistakesOfPlay(const std::string& level, const std::string& folder) {
  constexpr std::size_t kStepsOfOneHint = 2;
  // Counted before the play, so that dropping this many leaves the pictures that the play asked
  // for. This relies on new ones going to the end of the list.
  std::size_t known = Image::Source::All().size();
  PatientPlay play(level, false);
  int hints = 0;
  std::set<std::string> steps;
  play.onPicture = [&](const Gesture& gesture) {
    // Overwritten by each gesture, so the last one decides; an index of 2 makes 3 hints.
    hints = LevelManager::Instance().CurLevelInstance()->HintIndex() + 1;
    if (!gesture.step.empty()) steps.insert(gesture.step);
  };
  play.Play();
  play.game.AwaitWin();

  Mistakes mistakes;
  // Files are only tried: the last resort of every name is the icon set.
  for (const Image::Source* picture : Image::Source::All() | std::views::drop(known)) {
    if (!picture->exists && picture->name.find('.') == std::string::npos)
      mistakes.push_back(
          fmt::format("{}: its code asks for a picture \"{}\" that isn't there", folder, picture->name));
  }
  // A play that got into trouble may have seen only part of the hints, so nothing is said of them.
  if (IsDemonstration(level) || !play.Trouble().empty()) return mistakes;
  int pages = UIManager::Instance().Get<HintPopupUI>()->PageCount();
  if (hints > pages)
    mistakes.push_back(fmt::format("{}: it has {} hints, the popup room for {}", folder, hints, pages));
  if (hints == 0) mistakes.push_back(folder + "/play.txt: it has no gesture that a hint could show");
  // One hint is enough for two different steps; with a third it becomes a mistake.
  if (hints == 1 && steps.size() > kStepsOfOneHint) {
    mistakes.push_back(fmt::format(
        "{}: only the first of its {} steps has a hint: let them call TryNextHint()", folder, steps.size()));
  }
  return mistakes;
}

}  // namespace

Mistakes UnusedPictures(const std::string& folder, const std::vector<Source>& code) {
  Mistakes mistakes;
  for (const Source& picture : SourcesIn({folder})) {
    if (!picture.file.ends_with(".svg")) continue;
    auto isIt = [&](const Image::Source* asked) {
      return Files::Path(asked->name).lexically_normal() == picture.file;
    };
    // Cuts the folder, its slash and ".svg", which are five characters besides the folder:
    // "art/leaf-3.svg" below "art" becomes "leaf-3".
    std::string name = picture.file.substr(folder.size() + 1, picture.file.size() - folder.size() - 5);
    auto namesIt = [&](const Source& source) { return IsCode(source) && IsNamedIn(name, source); };
    if (std::ranges::none_of(Image::Source::All(), isIt) && std::ranges::none_of(code, namesIt))
      mistakes.push_back(picture.file + ": nothing uses it");
  }
  return mistakes;
}

Mistakes MistakesOfLevel(const std::string& level) {
  std::string folder = Files::Path("game/levels/" + level).lexically_normal();
  Mistakes mistakes = MistakesOfTemplate(folder + "/level.json");
  // What a broken template didn't get to would count as unused.
  if (!mistakes.empty()) return mistakes;
  if (!IsDemonstration(level)) Append(mistakes, MistakesOfFacts(folder));
  try {
    Append(mistakes, MistakesOfPlay(level, folder));
  } catch (const std::exception& fault) {
    mistakes.push_back(fmt::format("{}: without a play it has no hints: {}", folder, fault.what()));
  }
  Append(mistakes, UnusedPictures(folder + "/art", SourcesIn({folder})));
  return mistakes;
}
