/*
 * Turns template files into living objects or plain data. An entry point makes a Loading, lets it
 * read the text, and then asks for the built objects or the merged JSON. What goes wrong on the
 * way gathers in the tally instead of ending the work, so a caller has to ask for the mistakes
 * after each stage. Built objects then still have to be finished by WorldKeeper, or destroyed.
 */
#include "engine/scene/Content.h"

#include <fmt/format.h>
#include <nlohmann/json.hpp>

#include "engine/base/Files.h"
#include "engine/scene/Inspection.h"
#include "engine/scene/TemplateCopies.h"
#include "engine/scene/TemplateLikes.h"
#include "engine/scene/TemplateReader.h"
#include "engine/scene/WorldKeeper.h"

namespace Content {
namespace {

// Made on first use, because FileKey objects in other sources may register before this one's
// statics exist. It is never deleted, so it outlasts every static.
std::map<std::string, FileKey::Take>& AllFileKeys() {
  static auto& keys = *new std::map<std::string, FileKey::Take>;
  return keys;
}

// "game/scenes/Tea.json" gives "game/scenes", without the slash.
std::string FolderOf(std::string_view file) { return std::string(file.substr(0, file.rfind('/'))); }

// One file on its way to living objects.
class Loading {
 public:
  // `folder` is where its pictures are looked for.
  Loading(std::string file, std::string folder, TemplateLimits limits = {})
      : _file(std::move(file)), _folder(std::move(folder)), _tally(limits) {}

  // The file as it is written. Throws `Mistake`.
  Json Plain(const std::filesystem::path& place) {
    Try([&] { ReadText(place); });
    ThrowMistakes();
    return std::move(_json);
  }

  void Parse(const std::filesystem::path& place) {
    Try([&] {
      ReadText(place);
      for (const auto& [name, take] : AllFileKeys()) {
        auto found = _json.find(name);
        if (found == _json.end()) continue;
        _tally.Try(name, [&, take = take] { take(*found, _folder); });
        // Taken out, so that merging and building don't meet the key among the objects.
        _json.erase(found);
      }
    });
  }

  Json Merged() {
    Json merged;
    Try([&] { merged = TemplateLikes(_tally).Merged(_json, _folder); });
    return merged;
  }

  // The objects stand, but none has woken yet.
  std::vector<SceneObject*> Build(SceneObject* parent) {
    std::vector<SceneObject*> roots;
    Try([&] {
      TemplateLikes likes(_tally);
      Json merged = likes.Merged(_json, _folder);
      std::vector<TemplateNode> nodes = TemplateCopies(likes.Lists(), _tally).Objects(merged);
      // Assigned last: if merging, copying or reading throws, `roots` stays empty and the reason
      // is in the tally.
      roots = TemplateReader(_folder, _tally).Build(nodes, parent);
    });
    return roots;
  }

  std::vector<std::string> Mistakes() const {
    std::vector<std::string> told;
    for (const std::string& mistake : _tally.mistakes) told.push_back(_file + ": " + mistake);
    return told;
  }

  void ThrowMistakes() const {
    if (!_tally.mistakes.empty()) throw Mistake(fmt::format("{}", fmt::join(Mistakes(), "\n")));
  }

 private:
  using GivenUp = TemplateTally::GivenUp;

  void ReadText(const std::filesystem::path& place) {
    std::error_code error;
    // On failure file_size returns the largest number there is, so the size alone would call a
    // missing file too big. With `error` tested after the call, such a file goes on to the read
    // below and gets its own message.
    if (std::filesystem::file_size(place, error) > _tally.limits.bytes && !error)
      throw GivenUp("the file is too big");
    std::optional<std::string> text = Files::Read(place);
    if (!text) throw GivenUp("there is no such file");
    _json = ParseTemplate(*text, _tally);
    if (_json.is_object()) return;
    // Later stages look up keys in `_json`, so it has to be an object even after a failed parse.
    // The general message is added only if the parser told nothing itself.
    _json = Json::object();
    if (_tally.mistakes.empty()) throw GivenUp("wants objects by their names");
  }

  template <class F>
  void Try(F part) {
    // Nothing derived from std::exception leaves a stage; it becomes one more line in the tally,
    // and the rest of that stage is skipped.
    try {
      part();
    } catch (const std::exception& reason) {
      _tally.mistakes.emplace_back(reason.what());
    }
  }

  std::string _file;
  std::string _folder;
  TemplateTally _tally;
  Json _json = Json::object();
};

// Mistakes of parsing throw before anything is built, those of building after the roots that did
// come up are destroyed. A prop or level allows one root and a scene any number, but no root at
// all is refused for both.
std::vector<SceneObject*> WakeAll(Loading& loading, SceneObject* parent, std::size_t mostRoots) {
  loading.ThrowMistakes();
  std::vector<SceneObject*> roots = loading.Build(parent);
  try {
    loading.ThrowMistakes();
    if (roots.empty() || roots.size() > mostRoots) throw Mistake("a level, screen or prop is one object");
  } catch (...) {
    for (SceneObject* root : roots) World::Destroy(*root);
    throw;
  }
  // Waking waits until every root has passed the checks, so a refused file has run no hooks
  // through here.
  for (SceneObject* root : roots) WorldKeeper::FinishBuild(*root);
  return roots;
}

}  // namespace

FileKey::FileKey(std::string name, Take take) { AllFileKeys()[std::move(name)] = take; }

void MakeScene(std::string_view name) {
  std::string file = fmt::format("game/scenes/{}.json", name);
  Loading loading(file, FolderOf(file));
  loading.Parse(Files::Asset(file));
  WakeAll(loading, nullptr, std::numeric_limits<std::size_t>::max());
}

SceneObject& Make(std::string_view file, SceneObject* parent) {
  Loading loading(std::string(file), FolderOf(file));
  loading.Parse(Files::Asset(file));
  // WakeAll has thrown if there were no roots, so there is a front.
  return *WakeAll(loading, parent, 1).front();
}

SceneObject& MakeForeign(const std::filesystem::path& file, SceneObject* parent) {
  // Its pictures get a folder of their own, which exists only in memory.
  Loading loading(file.string(), "downloaded/" + file.stem().string(), TemplateLimits::ForForeign());
  loading.Parse(file);
  return *WakeAll(loading, parent, 1).front();
}

Json ReadForeign(const std::filesystem::path& file) {
  Loading loading(file.string(), "", TemplateLimits::ForForeign());
  // Neither file keys nor `like` are acted on here: the caller gets the JSON as parsed.
  return loading.Plain(file);
}

Json Read(std::string_view file) {
  Loading loading(std::string(file), FolderOf(file));
  loading.Parse(Files::Asset(file));
  Json objects = loading.Merged();
  loading.ThrowMistakes();
  if (objects.size() != 1) throw Mistake(fmt::format("{}: a level, screen or prop is one object", file));
  // The front of a JSON object is its first value, so the object's name is dropped.
  return objects.front();
}

std::vector<std::string> MistakesOf(const std::filesystem::path& file) { return MistakesOf(file, {}); }

std::vector<std::string> MistakesOf(
    const std::filesystem::path& file,
    const std::function<std::vector<std::string>(SceneObject& root)>& inspect) {
  Loading loading(file.string(), FolderOf(file.string()), {.tellsSlips = true});
  loading.Parse(Files::Asset(file.string()));
  // Built but never finished: the objects stand only long enough to be inspected, even where
  // mistakes were found already, and each is destroyed after its turn.
  std::vector<SceneObject*> roots = loading.Build(nullptr);
  std::vector<std::string> mistakes = loading.Mistakes();
  for (SceneObject* root : roots) {
    for (const std::string& mistake : inspect ? inspect(*root) : std::vector<std::string>())
      mistakes.push_back(file.string() + ": " + mistake);
    World::Destroy(*root);
  }
  return mistakes;
}

}  // namespace Content

SceneObject* BuildFile(const std::string& file, SceneObject& parent, TemplateTally& tally) {
  static int depth = 0;
  constexpr int kDeepest = 8;
  // Calls can be nested eight deep; a ninth finds `depth` at 8 and answers null before it reads
  // anything.
  if (depth == kDeepest) return nullptr;  // it makes more of itself
  ++depth;
  // The caller's limits go along, so a file named by another is held to the same bounds.
  Content::Loading loading(file, Content::FolderOf(file), tally.limits);
  loading.Parse(Files::Asset(file));
  std::vector<SceneObject*> roots = loading.Build(&parent);
  --depth;
  // Nothing is thrown here: the mistakes pass to the caller's tally, and what was built is kept.
  for (const std::string& mistake : loading.Mistakes()) tally.AddMistake(mistake);
  for (SceneObject* root : roots) WorldKeeper::FinishBuild(*root);
  return roots.size() == 1 ? roots[0] : nullptr;
}

// The pointer leads into `node` and holds only while that stays unchanged.
const Json* FindKey(const Json& node, const char* key) {
  auto found = node.find(key);
  return found == node.end() ? nullptr : &*found;
}
