/*
 * Finds objects and parts of components by paths such as "Body/Arm:Gun", where steps may hold
 * stars and a class may follow a single colon. NameSearch::Find picks the objects to start from,
 * Follow takes them down one step at a time through AddBelow, and a filter is applied to what the
 * last step reached. FindUsualPartners runs the same search for a component's references, which
 * VisitReferences gathers from the described bases, fields, lists and records. NearName and
 * IsMisspelt compare names by the number of differing letters.
 */
#include "engine/scene/ContentLookup.h"

#include <unordered_set>

namespace {

// Any number of characters for each star.
bool Matches(std::string_view name, std::string_view pattern) {
  std::size_t at = 0;
  std::size_t wanted = 0;
  std::size_t star = pattern.npos;  // the last one passed, and where its part of the name ends
  std::size_t starEnd = 0;
  while (at < name.size()) {
    if (wanted < pattern.size() && pattern[wanted] == '*') {
      // A star first takes nothing. On a later mismatch it takes one character more and matching
      // resumes behind it: for "abcb" and "*b" it grows to "a", fails at "c" after matching the
      // first "b", then grows to "abc" and matches the last "b".
      star = wanted++;
      starEnd = at;
    } else if (wanted < pattern.size() && pattern[wanted] == name[at]) {
      ++wanted;
      ++at;
    } else if (star != pattern.npos) {
      wanted = star + 1;
      at = ++starEnd;
    } else {
      return false;
    }
  }
  // The name is used up, so only stars, which may stand for nothing, can be left in the pattern.
  return pattern.find_first_not_of('*', wanted) == pattern.npos;
}

template <class Visit>
void VisitBelow(SceneObject& object, const Visit& visit) {
  for (SceneObject* child : object.Children()) {
    visit(*child);
    VisitBelow(*child, visit);
  }
}

// In the order in which they were found.
struct ObjectSet {
  std::vector<SceneObject*> list;
  std::unordered_set<SceneObject*> known;

  void Add(SceneObject& object) {
    // After a step like "**" one object can lie below several others of the list; it is kept once,
    // at its first place.
    if (known.insert(&object).second) list.push_back(&object);
  }
};

// One step of a path: a child counts before what is deeper.
void AddBelow(SceneObject& object, std::string_view step, ObjectSet& found) {
  bool isFound = false;
  for (SceneObject* child : object.Children()) {
    // "*" takes the children unseen. "**" takes none here, so that isFound stays false and the
    // walk below collects all depths, children included.
    if (step != "*" && (step == "**" || !Matches(child->Name(), step))) continue;
    found.Add(*child);
    isFound = true;
  }
  if (isFound || step == "*") return;
  VisitBelow(object, [&](SceneObject& one) {
    if (step == "**" || Matches(one.Name(), step)) found.Add(one);
  });
}

// Empty steps vanish: "/A//B/" gives "A" and "B". The steps are views into the path, so its text
// must outlive them.
std::vector<std::string_view> StepsOf(std::string_view path) {
  std::vector<std::string_view> steps;
  while (!path.empty()) {
    std::size_t slash = std::min(path.find('/'), path.size());
    if (slash > 0) steps.push_back(path.substr(0, slash));
    path.remove_prefix(std::min(slash + 1, path.size()));
  }
  return steps;
}

// What a path leads to from these objects.
std::vector<SceneObject*> Follow(ObjectSet from, std::span<const std::string_view> steps,
                                 const NameSearch::Fits& fits) {
  for (std::string_view step : steps) {
    ObjectSet next;
    for (SceneObject* object : from.list) AddBelow(*object, step, next);
    from = std::move(next);
  }
  // Only the ends of the path are tested; an object passed on the way needn't fit.
  std::erase_if(from.list, [&](SceneObject* object) { return !fits(*object); });
  return from.list;
}

// How many letters to change, add or leave out, whatever their case.
std::size_t Difference(std::string_view a, std::string_view b) {
  // After round i, row[j] is the difference between the first i letters of a and the first j of b.
  // One row is enough because diagonal saves the value of the previous round before it is
  // overwritten.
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
  // A name must stay below this limit: six letters give 6 / 3 + 2 = 4, so at most three changes.
  // Each hit lowers the limit, and of equally near names the first wins.
  std::size_t least = wrong.size() / 3 + 2;
  for (const std::string& name : names) {
    if (name == wrong) continue;
    // A missing namespace or underscore is the commonest slip.
    bool isEnd = wrong.size() > 2 && name.size() > wrong.size() && name.ends_with(wrong);
    // A name that ends with the wrong one counts as no difference, so nothing after it can be
    // nearer. Overlong names get the limit itself and drop out without the costly comparison.
    std::size_t difference = isEnd ? 0 : name.size() > kLongest ? least : Difference(wrong, name);
    if (difference >= least) continue;
    least = difference;
    nearest = &name;
  }
  return nearest ? "; did you mean \"" + *nearest + "\"?" : "";
}

bool IsMisspelt(std::string_view name, std::string_view meant) {
  constexpr std::size_t kShort = 5, kLong = 8;
  auto lettersOf = [](std::string_view text) {
    std::string letters(text);
    std::erase_if(letters, [](unsigned char sign) { return !std::isalpha(sign); });
    return letters;
  };
  std::string a = lettersOf(name), b = lettersOf(meant);
  std::size_t length = std::min(a.size(), b.size());
  // The shorter name decides: below 5 letters no change is allowed, from 5 one, from 8 two. Signs
  // other than letters are gone by now, so "Arm_1" and "Arm2" are equal and not misspelt, while
  // "arm" for "Arm" is, since Difference ignores case.
  return a != b && Difference(a, b) <= std::size_t(length >= kShort) + std::size_t(length >= kLong);
}

bool HasWildcard(std::string_view name) { return name.find('*') != std::string_view::npos; }

std::size_t ClassColon(std::string_view name) {
  // In "Gun:Game::Laser" the search from the end meets the pair first, skips both its colons and
  // stops at the one after "Gun". "Game::Laser" alone gives npos.
  std::size_t colon = name.rfind(':');
  // A full class name has colons of its own, in pairs.
  while (colon != name.npos && colon > 0 && name[colon - 1] == ':')
    colon = name.substr(0, colon - 1).rfind(':');
  return colon;
}

bool IsOfClass(const Component& component, std::string_view name) {
  // The lambda gets itself as an argument to climb through the bases, so a base's full or short
  // name fits too.
  auto isNamed = [&](auto& self, const ContentType& type) -> bool {
    return type.name == name || ShortName(type.name) == name ||
           std::ranges::any_of(type.bases, [&](const ContentBase& base) { return self(self, *base.type); });
  };
  const ContentType* type = FindContentType(component);
  return type && isNamed(isNamed, *type);
}

FoundPart PartOf(SceneObject& object, const FieldType& reference) {
  // A reference without a part function means the object itself.
  if (!reference.part) return {&object, &object};
  for (const auto& component : object.Components()) {
    if (!component->IsLiving()) continue;
    if (void* start = reference.part(*component)) return {component.get(), start};
  }
  return {};
}

std::vector<SceneObject*> NameSearch::Find(std::string_view name, const Fits& fits) const {
  std::vector<std::string_view> path = StepsOf(name);
  constexpr std::size_t kLongest = 16;
  if (path.size() > kLongest) return {};
  std::span<const std::string_view> steps = path;
  ObjectSet start;
  if (name.starts_with('/')) {
    // The steps apply below the roots, so a root's own name doesn't belong in the path; "/" alone
    // gives the roots themselves.
    for (SceneObject* root : roots) start.Add(*root);
    return Follow(std::move(start), steps, fits);
  }
  if (steps.empty()) return {};
  // "." is used up by starting here, while a leading star remains a step and applies to what is
  // below.
  if (steps[0] == "." || steps[0] == "*" || steps[0] == "**") {
    start.Add(here);
    return Follow(std::move(start), steps[0] == "." ? steps.subspan(1) : steps, fits);
  }
  auto lookIn = [&](SceneObject& circle) {
    if (Matches(circle.Name(), steps[0])) start.Add(circle);
    VisitBelow(circle, [&](SceneObject& object) {
      if (Matches(object.Name(), steps[0])) start.Add(object);
    });
  };
  // The circle widens from this object to its parents, and the first one with a fitting result
  // ends the search, so near objects win over far ones. Follow gets a copy of start, which goes on
  // growing with the next circle.
  for (SceneObject* circle = &here; circle; circle = circle->Parent()) {
    lookIn(*circle);
    std::vector<SceneObject*> found = Follow(start, steps.subspan(1), fits);
    if (!found.empty()) return found;
    if (std::ranges::find(roots, circle) != roots.end()) break;
  }
  if (roots.size() < 2) return {};
  for (SceneObject* root : roots) lookIn(*root);
  return Follow(std::move(start), steps.subspan(1), fits);
}

std::vector<FoundPart> NameSearch::Find(std::string_view name, const FieldType& reference) const {
  std::size_t colon = ClassColon(name);
  // Without a colon, or with nothing after it, the class doesn't matter and PartOf chooses the
  // component.
  std::string_view className = colon == std::string_view::npos ? "" : name.substr(colon + 1);
  std::vector<FoundPart> parts;
  auto partOf = [&](SceneObject& object) -> FoundPart {
    if (className.empty()) return PartOf(object, reference);
    for (const auto& component : object.Components()) {
      if (!IsOfClass(*component, className)) continue;
      // If the reference wants an object, the class only selects which objects count.
      void* start = reference.part ? reference.part(*component) : &object;
      if (start) return {reference.part ? static_cast<Living*>(component.get()) : &object, start};
    }
    return {};
  };
  // The same function filters the objects and then fetches their parts, so no empty part gets into
  // the result.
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
    // Lists whose elements can't hold a reference, such as numbers, are skipped without asking for
    // their items.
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
  // The offset leads from the owner to its base part; the fields of the bases are visited before
  // its own.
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
                    // The top of the component's own tree is the only root given, so partners are
                    // never sought in other trees. If nothing is found, the reference stays as it
                    // was.
                    auto found = NameSearch{component.Object(), {&root, 1}}.Find(name, field);
                    if (!found.empty()) reference.Point(found[0].start, *found[0].living);
                  });
}
