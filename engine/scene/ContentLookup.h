#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/Content.h"

// How templates find what they name: fields and operations of classes, objects and their components.

// "TeaLevel" of "Cooking::LevelTea::TeaLevel".
std::string_view ShortName(std::string_view fullName);
// The source file that registered it, from the top folder: "game/kits/Tool.cpp".
std::string_view FileOfType(const ContentType& type);
// The class of this short name whose source lies in the folder; null if there is none.
const ContentType* FindOwnType(std::string_view name, std::string_view folder);
// The class that a template of this folder means. As in C++, the folder's own come first and need no
// namespace, all others go by their full name, and "::Step" is never an own one.
const ContentType* FindContentType(std::string_view name, std::string_view folder);

// A member of the class or of one of its bases; the offset leads from the class to the base.
struct FoundField {
  const ContentField* field;
  std::ptrdiff_t offset;
};
std::optional<FoundField> FindField(const ContentType& type, std::string_view name);

struct FoundOperation {
  const ContentOperation* operation;
  std::ptrdiff_t offset;
};
// Of operations with one name, the one with this many arguments if there is such a one.
std::optional<FoundOperation> FindOperation(const ContentType& type, std::string_view name,
                                            std::size_t argumentCount);

std::vector<std::string> NamesOfFields(const ContentType& type);
std::vector<std::string> NamesOfOperations(const ContentType& type);

// ", did you mean "Scoop"?" where one of the names is near; else nothing.
std::string NearName(std::string_view wrong, const std::vector<std::string>& names);
// Whether the one is the other with a slip of the pen. Another number isn't one.
bool IsMisspelt(std::string_view name, std::string_view meant);

// ---- Objects by name

FoundPart PartOf(SceneObject& object, const FieldType& reference);

// Looks in `here` and everything below it, then in its parent and everything below that, and so on up to the
// roots; the first circle with a hit decides.
//
// "A/B" narrows, "." is the object itself, "/" the root, "Foot*" all so named, "*" own children, "**"
// everything below, "Bar:Progress" a component by its class.
struct NameSearch {
  using Fits = std::function<bool(SceneObject&)>;

  SceneObject& here;
  std::span<SceneObject* const> roots;  // where it ends

  std::vector<SceneObject*> Find(std::string_view path, const Fits& fits) const;
  std::vector<FoundPart> Find(std::string_view name, const FieldType& reference) const;
  // The names of all objects that can be found.
  std::vector<std::string> AllNames() const;
};
bool HasWildcard(std::string_view name);
// Where the class begins in "Bar:Progress"; npos if none is named.
std::size_t ClassColon(std::string_view name);
// Whether the component is of the class, or derived from it, of this full or short name.
bool IsOfClass(const Component& component, std::string_view name);

// Looks up the partners that a component's class names itself, where nothing else was set. What is missing
// stays empty.
void FindUsualPartners(Component& component);

// Calls `visit(type, reference)` for each reference in a value, also in lists and records.
using ReferenceVisitor = std::function<void(const FieldType& type, AnyRef& reference, const char* field)>;
void VisitReferences(const ContentType& type, void* owner, const ReferenceVisitor& visit);
