/*
 * Keeps described classes findable by type, full name, short name and source file, and answers
 * what members and bases they have. Registering stores a getter under the type; calling the getter
 * builds the ContentType, which looks up and builds its bases. Look-ups by name go through
 * FilledRegistry, which calls the getters, so they belong after the registrations. FindField and
 * FindOperation walk from a class into its bases and add up the offsets on the way.
 */
#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <typeindex>
#include <unordered_map>

#include <boost/core/demangle.hpp>

#include "engine/scene/ContentLookup.h"
#include "engine/scene/Describe.h"

namespace {

struct Registered {
  ContentTypeGetter getter;
  const char* file;
};

struct Registry {
  std::unordered_map<std::type_index, Registered> byType;
  std::unordered_map<std::string, const ContentType*> byName;  // filled at the first look-up
  std::unordered_multimap<std::string_view, const ContentType*> byShortName;
  std::unordered_map<const ContentType*, const char*> files;
};

// Classes register before `main`, in any order.
Registry& AllRegistered() {
  // Made at the first call, so it exists for whichever static registers first, and not freed, so
  // that it outlasts the destructors of other statics.
  static Registry& registry = *new Registry;
  return registry;
}

Registry& FilledRegistry() {
  Registry& registry = AllRegistered();
  // Equal sizes mean that nothing has registered since the last fill. A later registration makes
  // `byType` larger and starts another fill.
  if (registry.byName.size() < registry.byType.size()) {
    for (const auto& [index, registered] : registry.byType) {
      const ContentType& type = registered.getter();
      // A repeated fill meets known classes again, and the multimap would take them twice; so it
      // gets a class just when the full name is new. Its keys are views into `type.name`.
      if (registry.byName.try_emplace(type.name, &type).second)
        registry.byShortName.emplace(ShortName(type.name), &type);
      registry.files[&type] = registered.file;
    }
  }
  return registry;
}

}  // namespace

std::string NameOfType(const std::type_info& type) { return boost::core::demangle(type.name()); }

std::string_view ShortName(std::string_view fullName) {
  // Cutting at '<' keeps the colons of template arguments out of the search: "A::Box<B::C>" is
  // searched as "A::Box" and gives "Box<B::C>".
  std::size_t colon = fullName.substr(0, fullName.find('<')).rfind(':');
  return colon == std::string_view::npos ? fullName : fullName.substr(colon + 1);
}

ContentRegistration::ContentRegistration(const std::type_info& type, ContentTypeGetter getter,
                                         const char* file) {
  // The getter is stored but not called: it would look up the bases, which may register later.
  auto [known, isNew] = AllRegistered().byType.try_emplace(type, Registered{getter, file});
  if (isNew) return;
  std::fprintf(stderr, "two classes are called %s: in %s and in %s\n", NameOfType(type).c_str(),
               known->second.file, file);
  std::exit(1);
}

ContentType::ContentType(const std::type_info& type, void (*describe)(ContentType& type))
    : name(NameOfType(type)) {
  // The way to the component starts here, at 0, and Base adds to it: a class whose base begins at
  // 16 and has its own component at 8 gets 24.
  if (type == typeid(Component)) component = 0;
  describe(*this);
}

void ContentType::Base(const std::type_info& base, std::ptrdiff_t offset, ContentTypeGetter getter) {
  if (!getter) {
    auto registered = AllRegistered().byType.find(base);
    if (registered == AllRegistered().byType.end())
      throw std::logic_error(NameOfType(base) + ", the base of " + name + ", lacks its CONTENT_TYPE");
    getter = registered->second.getter;
  }
  const ContentType& type = getter();
  bases.push_back({&type, offset});
  if (type.component) component = offset + *type.component;
}

void ContentType::Field(const char* field, std::ptrdiff_t offset, const FieldType& type) {
  fields.push_back({field, offset, &type});
}

void ContentType::Operation(const ContentOperation& operation) { operations.push_back(operation); }

bool ContentType::IsA(const ContentType& other) const {
  return this == &other ||
         std::ranges::any_of(bases, [&](const ContentBase& base) { return base.type->IsA(other); });
}

void* ContentType::StartOf(Component& living) const {
  return reinterpret_cast<char*>(&living) - component.value();
}

const ContentType* FindContentType(std::string_view name) {
  const auto& byName = FilledRegistry().byName;
  auto found = byName.find(std::string(name));
  return found == byName.end() ? nullptr : found->second;
}

const ContentType* FindContentType(const Component& component) {
  const auto& byType = AllRegistered().byType;
  // typeid looks at the object behind the reference, so this finds the most derived class, not
  // Component.
  auto found = byType.find(typeid(component));
  return found == byType.end() ? nullptr : &found->second.getter();
}

std::vector<const ContentType*> AllContentTypes() {
  std::vector<const ContentType*> types;
  for (const auto& [name, type] : FilledRegistry().byName) types.push_back(type);
  std::ranges::sort(types, {}, &ContentType::name);
  return types;
}

std::string_view FileOfType(const ContentType& type) {
  std::string_view file = FilledRegistry().files.at(&type);
  // The compiler may have been told any way to the top folder.
  std::size_t top = 0;
  for (std::string_view folder : {"/engine/", "/game/"}) {
    // "../src/game/rooms/Tea.cpp" has "/game/" at 6, so `top` is 7 and "game/rooms/Tea.cpp"
    // remains. A path with neither folder stays whole.
    std::size_t at = file.rfind(folder);
    if (at != file.npos) top = std::max(top, at + 1);
  }
  constexpr std::string_view kTests = "tests/";
  // "x/tests/engine/A.cpp" becomes "tests/engine/A.cpp", which keeps it apart from a file in
  // "engine" itself.
  if (file.substr(0, top).ends_with(kTests)) top -= kTests.size();
  return file.substr(top);
}

const ContentType* FindOwnType(std::string_view name, std::string_view folder) {
  auto [first, last] = FilledRegistry().byShortName.equal_range(name);
  for (auto one = first; one != last; ++one) {
    std::string_view file = FileOfType(*one->second);
    std::string_view home = file.substr(0, file.rfind('/'));
    if (folder == home || folder.ends_with("/" + std::string(home))) return one->second;
  }
  return nullptr;
}

const ContentType* FindContentType(std::string_view name, std::string_view folder) {
  if (name.starts_with("::")) return FindContentType(name.substr(2));
  const ContentType* own = FindOwnType(name, folder);
  return own ? own : FindContentType(name);
}

std::optional<FoundField> FindField(const ContentType& type, std::string_view name) {
  for (const ContentField& field : type.fields) {
    // The offset is 0 where the field is declared, and the bases add theirs on the way back: a
    // base at 16 with a base at 8 gives 24. The field's own offset is not in it.
    if (field.name == name) return FoundField{&field, 0};
  }
  for (const ContentBase& base : type.bases) {
    if (auto found = FindField(*base.type, name))
      return FoundField{found->field, found->offset + base.offset};
  }
  return {};
}

std::optional<FoundOperation> FindOperation(const ContentType& type, std::string_view name,
                                            std::size_t argumentCount) {
  std::optional<FoundOperation> otherCount;
  for (const ContentOperation& operation : type.operations) {
    if (operation.name != name) continue;
    if (operation.arguments.size() == argumentCount) return FoundOperation{&operation, 0};
    // Kept in case no overload takes `argumentCount`; the caller then gets an operation with
    // another count and has to compare. It also ends the search before the bases, so a name hides
    // theirs, as in C++.
    if (!otherCount) otherCount = FoundOperation{&operation, 0};
  }
  if (otherCount) return otherCount;
  for (const ContentBase& base : type.bases) {
    if (auto found = FindOperation(*base.type, name, argumentCount)) {
      return FoundOperation{found->operation, found->offset + base.offset};
    }
  }
  return {};
}

std::vector<std::string> NamesOfFields(const ContentType& type) {
  std::vector<std::string> names;
  for (const ContentField& field : type.fields) names.emplace_back(field.name);
  for (const ContentBase& base : type.bases) {
    for (std::string& name : NamesOfFields(*base.type)) names.push_back(std::move(name));
  }
  return names;
}

std::vector<std::string> NamesOfOperations(const ContentType& type) {
  std::vector<std::string> names;
  for (const ContentOperation& operation : type.operations) names.emplace_back(operation.name);
  for (const ContentBase& base : type.bases) {
    for (std::string& name : NamesOfOperations(*base.type)) names.push_back(std::move(name));
  }
  return names;
}
