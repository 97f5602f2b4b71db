/*
 * Holds one program-wide list of folders, classes and manager operations; constructing an Open
 * fills it, and MayHave and MayCall search it.
 */
#include "engine/scene/Foreign.h"

#include "engine/scene/ContentLookup.h"

namespace Foreign {
namespace {

struct Rules {
  std::vector<std::string> folders{"engine/"};
  std::vector<ContentTypeGetter> classes;
  std::vector<Manager> managers;
};
Rules& AllRules() {
  // Made on first use, so a static Open in another file can fill it whatever the order of
  // construction, and never deleted.
  static Rules& rules = *new Rules;
  return rules;
}

}  // namespace

Open::Open(std::vector<std::string> folders, std::vector<ContentTypeGetter> classes,
           std::vector<Manager> managers) {
  Rules& rules = AllRules();
  // Folders join the built-in "engine/", while classes and managers replace those of an earlier
  // Open.
  rules.folders.insert(rules.folders.end(), folders.begin(), folders.end());
  rules.classes = std::move(classes);
  rules.managers = std::move(managers);
}

bool MayHave(const ContentType& type) {
  std::string_view file = FileOfType(type);
  // A plain text prefix: "game/kit" without its closing slash would admit "game/kits/" as well.
  return std::ranges::any_of(AllRules().folders,
                             [&](const auto& folder) { return file.starts_with(folder); }) ||
         std::ranges::any_of(AllRules().classes, [&](ContentTypeGetter open) { return &open() == &type; });
}

bool MayCall(const ContentType& manager, const std::string& operation) {
  return std::ranges::any_of(AllRules().managers, [&](const Manager& open) {
    return &open.type() == &manager && std::ranges::find(open.operations, operation) != open.operations.end();
  });
}

}  // namespace Foreign
