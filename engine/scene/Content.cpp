#include "engine/scene/Content.h"

#include "engine/base/Files.h"
#include "engine/scene/TemplateReader.h"
#include "engine/scene/WorldKeeper.h"

namespace Content {
namespace {

std::vector<TemplateNode> NodesOf(const Json& objects) {
  std::vector<TemplateNode> nodes;
  for (const auto& [name, keys] : objects.items()) {
    TemplateNode node{name, keys, {}};
    if (auto children = keys.find("children"); children != keys.end()) {
      node.children = NodesOf(*children);
      node.keys.erase("children");
    }
    nodes.push_back(std::move(node));
  }
  return nodes;
}

std::string FolderOf(std::string_view file) { return std::string(file.substr(0, file.rfind('/'))); }

void ThrowIfAny(std::string_view file, const std::vector<std::string>& mistakes) {
  if (mistakes.empty()) return;
  std::string all;
  for (const std::string& mistake : mistakes)
    all += fmt::format("{}{}: {}", all.empty() ? "" : "\n", file, mistake);
  throw Mistake(all);
}

std::vector<SceneObject*> MakeAll(std::string_view file, SceneObject* parent) {
  std::vector<std::string> mistakes;
  std::optional<std::string> text = Files::Read(Files::Asset(file));
  if (!text) throw Mistake(fmt::format("{}: there is no such file", file));
  Json json = ParseTemplate(*text, mistakes);
  ThrowIfAny(file, mistakes);
  std::vector<TemplateNode> nodes = NodesOf(json);
  TemplateReader reader(FolderOf(file), mistakes);
  std::vector<SceneObject*> roots = reader.Build(nodes, parent);
  if (!mistakes.empty()) {
    for (SceneObject* root : roots) World::Destroy(*root);
    ThrowIfAny(file, mistakes);
  }
  for (SceneObject* root : roots) WorldKeeper::FinishBuild(*root);
  return roots;
}

}  // namespace

void MakeScene(std::string_view name) { MakeAll(fmt::format("game/scenes/{}.json", name), nullptr); }

SceneObject& Make(std::string_view file, SceneObject* parent) { return *MakeAll(file, parent).front(); }

SceneObject& MakeForeign(const std::filesystem::path&, SceneObject*) { throw Mistake("not yet"); }
Json Read(std::string_view) { return {}; }
std::vector<std::string> MistakesOf(const std::filesystem::path&) { return {}; }

}  // namespace Content

std::vector<BoundCallPointer> ReadCalls(const Json&, std::span<const ArgumentType>, ContentReader&) {
  return {};
}
