#include "engine/scene/ContentLookup.h"

namespace {

// Any number of characters for each star.
bool Matches(std::string_view name, std::string_view pattern) {
  std::size_t star = pattern.find('*');
  if (star == std::string_view::npos) return name == pattern;
  if (!name.starts_with(pattern.substr(0, star))) return false;
  name.remove_prefix(star);
  pattern.remove_prefix(star + 1);
  if (pattern.find('*') == std::string_view::npos) return name.ends_with(pattern);
  for (;; name.remove_prefix(1)) {
    if (Matches(name, pattern)) return true;
    if (name.empty()) return false;
  }
}

template <class Visit>
void VisitBelow(SceneObject& object, const Visit& visit) {
  for (SceneObject* child : object.Children()) {
    visit(*child);
    VisitBelow(*child, visit);
  }
}

void AddOnce(std::vector<SceneObject*>& found, SceneObject& object) {
  if (std::ranges::find(found, &object) == found.end()) found.push_back(&object);
}

// One step of a path: a child counts before what is deeper.
std::vector<SceneObject*> Below(SceneObject& object, std::string_view step) {
  std::vector<SceneObject*> found;
  bool anyChild = step == "*";
  for (SceneObject* child : object.Children()) {
    if (anyChild || (step != "**" && Matches(child->Name(), step))) found.push_back(child);
  }
  if (anyChild || !found.empty()) return found;
  VisitBelow(object, [&](SceneObject& one) {
    if (step == "**" || Matches(one.Name(), step)) found.push_back(&one);
  });
  return found;
}

struct Path {
  std::vector<std::string_view> steps;

  explicit Path(std::string_view text) {
    while (!text.empty()) {
      std::size_t slash = text.find('/');
      if (slash != 0) steps.push_back(text.substr(0, slash));
      text.remove_prefix(std::min(slash, text.size() - 1) + 1);
    }
  }

  // What the steps from `first` on lead to.
  void Follow(SceneObject& object, std::size_t first, const NameSearch::Fits& fits,
              std::vector<SceneObject*>& found) const {
    if (first == steps.size()) {
      if (fits(object)) AddOnce(found, object);
      return;
    }
    for (SceneObject* next : Below(object, steps[first])) Follow(*next, first + 1, fits, found);
  }
};

// Names decide with the first letter, mostly: this is called for all pairs only after a mistake.
std::size_t Difference(std::string_view a, std::string_view b) {
  std::vector<std::size_t> row(b.size() + 1);
  for (std::size_t j = 0; j <= b.size(); ++j) row[j] = j;
  for (std::size_t i = 1; i <= a.size(); ++i) {
    std::size_t diagonal = std::exchange(row[0], i);
    for (std::size_t j = 1; j <= b.size(); ++j) {
      std::size_t changed = diagonal + (std::tolower(a[i - 1]) != std::tolower(b[j - 1]));
      diagonal = row[j];
      row[j] = std::min({changed, row[j] + 1, row[j - 1] + 1});
    }
  }
  return row.back();
}

}  // namespace

std::string NearName(std::string_view wrong, const std::vector<std::string>& names) {
  constexpr std::size_t kLongest = 100;
  if (wrong.size() > kLongest) return {};
  const std::string* nearest = nullptr;
  std::size_t least = wrong.size() / 3 + 2;
  for (const std::string& name : names) {
    // A missing namespace or underscore is the commonest slip.
    bool isEnd = wrong.size() > 2 && name.size() > wrong.size() && name.ends_with(wrong);
    std::size_t difference = isEnd ? 0 : name.size() > kLongest ? least : Difference(wrong, name);
    if (difference >= least) continue;
    least = difference;
    nearest = &name;
  }
  return nearest ? "; did you mean \"" + *nearest + "\"?" : "";
}

bool HasWildcard(std::string_view name) { return name.find('*') != std::string_view::npos; }

bool IsOfClass(const Component& component, std::string_view name) {
  auto isNamed = [&](auto& self, const ContentType& type) -> bool {
    return type.name == name || ShortName(type.name) == name ||
           std::ranges::any_of(type.bases, [&](const ContentBase& base) { return self(self, *base.type); });
  };
  const ContentType* type = FindContentType(component);
  return type && isNamed(isNamed, *type);
}

FoundPart PartOf(SceneObject& object, const FieldType& reference) {
  if (!reference.part) return {&object, &object};
  for (const auto& component : object.Components()) {
    if (!component->IsLiving()) continue;
    if (void* start = reference.part(*component)) return {component.get(), start};
  }
  return {};
}

std::vector<SceneObject*> NameSearch::Find(std::string_view name, const Fits& fits) const {
  std::vector<SceneObject*> found;
  Path path(name);
  if (name.starts_with('/')) {
    for (SceneObject* root : roots) path.Follow(*root, 0, fits, found);
    return found;
  }
  if (path.steps.empty()) return found;
  if (path.steps[0] == "." || path.steps[0] == "*" || path.steps[0] == "**") {
    path.Follow(here, path.steps[0] == "." ? 1 : 0, fits, found);
    return found;
  }
  auto lookAt = [&](SceneObject& object) {
    if (Matches(object.Name(), path.steps[0])) path.Follow(object, 1, fits, found);
  };
  auto lookIn = [&](SceneObject& circle) {
    lookAt(circle);
    VisitBelow(circle, lookAt);
  };
  for (SceneObject* circle = &here; circle && found.empty(); circle = circle->Parent()) {
    lookIn(*circle);
    if (std::ranges::find(roots, circle) != roots.end()) break;
  }
  if (found.empty() && roots.size() > 1) {
    for (SceneObject* root : roots) lookIn(*root);
  }
  return found;
}

std::vector<FoundPart> NameSearch::Find(std::string_view name, const FieldType& reference) const {
  std::size_t colon = name.rfind(':');
  while (colon != std::string_view::npos && colon > 0 && name[colon - 1] == ':') {
    // A full class name has colons of its own.
    colon = name.substr(0, colon - 1).rfind(':');
  }
  std::string_view className = colon == std::string_view::npos ? "" : name.substr(colon + 1);
  std::vector<FoundPart> parts;
  auto partOf = [&](SceneObject& object) -> FoundPart {
    if (className.empty()) return PartOf(object, reference);
    for (const auto& component : object.Components()) {
      if (!IsOfClass(*component, className)) continue;
      void* start = reference.part ? reference.part(*component) : &object;
      if (start) return {reference.part ? static_cast<Living*>(component.get()) : &object, start};
    }
    return {};
  };
  for (SceneObject* object :
       Find(name.substr(0, colon), [&](SceneObject& one) { return static_cast<bool>(partOf(one)); })) {
    parts.push_back(partOf(*object));
  }
  return parts;
}

std::vector<std::string> NameSearch::AllNames() const {
  std::vector<std::string> names;
  for (SceneObject* root : roots) {
    names.push_back(root->Name());
    VisitBelow(*root, [&](SceneObject& object) { names.push_back(object.Name()); });
  }
  return names;
}

// ---- Partners that a class names itself

namespace {

void VisitReferencesIn(const FieldType& type, void* value, const char* field, const ReferenceVisitor& visit) {
  if (type.target) {
    visit(type, *static_cast<AnyRef*>(value), field);
  } else if (type.element) {
    if (!type.element->target && !type.element->element && !type.element->record) return;
    FieldType::Items items = type.items(value);
    for (std::size_t i = 0; i < items.count; ++i)
      VisitReferencesIn(*type.element, items.first + i * type.elementSize, field, visit);
  } else if (type.record) {
    VisitReferences(type.record(), value, visit);
  }
}

}  // namespace

void VisitReferences(const ContentType& type, void* owner, const ReferenceVisitor& visit) {
  for (const ContentBase& base : type.bases)
    VisitReferences(*base.type, static_cast<char*>(owner) + base.offset, visit);
  for (const ContentField& field : type.fields)
    VisitReferencesIn(*field.type, field.In(owner), field.name, visit);
}

void FindUsualPartners(Component& component) {
  const ContentType* type = FindContentType(component);
  if (!type) return;
  VisitReferences(*type, type->StartOf(component),
                  [&](const FieldType& field, AnyRef& reference, const char*) {
                    if (!reference.UsualName()) return;
                    SceneObject* root = &component.Object();
                    while (root->Parent()) root = root->Parent();
                    std::string_view name = reference.UsualName();
                    if (name.ends_with('?')) name.remove_suffix(1);
                    auto found = NameSearch{component.Object(), {&root, 1}}.Find(name, field);
                    if (!found.empty()) reference.Point(found[0].start, *found[0].living);
                  });
}
