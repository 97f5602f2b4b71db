/*
 * Turns the names and conditions of a play into scene objects and into yes or no. Text in braces
 * is a field: All puts what it says into the name, then walks down the object tree part by part. A
 * field in turn needs the object it belongs to, so Read and All call each other by way of One.
 * Holds decides from the form of a condition whether it is about a place, a value or merely being
 * seen. Nothing is kept between calls, so the same name may give other objects a frame later.
 */
#include "tools/finger/Names.h"

#include <charconv>

#include "engine/scene/World.h"
#include "tools/finger/Things.h"

namespace {

constexpr std::size_t kNone = std::string_view::npos;

// Visits parents before children, and goes on below a match too. "Piece*" against "Piece12" leaves
// 7 + 1 - 6 = 2 letters for the star, "12". The size check keeps the two ends from overlapping,
// yet lets "Piece" match with an empty star.
void Collect(const Names::Match& within, std::string_view name, std::vector<Names::Match>& found) {
  std::string_view own = within.object->Name();
  std::size_t star = name.find('*');
  if (star == kNone) {
    if (own == name) found.push_back(within);
  } else if (own.size() + 1 >= name.size() && own.starts_with(name.substr(0, star)) &&
             own.ends_with(name.substr(star + 1))) {
    found.push_back({within.object, std::string(own.substr(star, own.size() + 1 - name.size()))});
  }
  for (SceneObject* child : within.object->Children()) Collect({child, within.star}, name, found);
}

// Takes the text up to the next of these signs off its front.
std::string_view TakeUpTo(std::string_view& text, std::string_view signs) {
  // Without any of the signs this takes all that is left; a sign that is found stays at the front
  // for the caller.
  std::string_view taken = text.substr(0, text.find_first_of(signs));
  text.remove_prefix(taken.size());
  return taken;
}

std::optional<double> NumberIn(std::string_view text) {
  double number = 0;
  auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  // The whole text has to be the number: "3a" and an empty text give nothing.
  if (error != std::errc() || end != text.data() + text.size()) return {};
  return number;
}

std::size_t StarOf(std::string_view name) {
  bool inBraces = false;
  for (std::size_t i = 0; i < name.size(); ++i) {
    if (name[i] == '{' || name[i] == '}') inBraces = name[i] == '{';
    if (name[i] == '*' && !inBraces) return i;
  }
  return kNone;
}

std::string_view WithinBraces(std::string_view name) {
  // Gives nothing for "{A._b}{C._d}", as its first closing brace is not its last sign.
  return name.starts_with('{') && name.find('}') == name.size() - 1 ? name.substr(1, name.size() - 2) : "";
}

}  // namespace

bool Names::IsMany(std::string_view name) { return StarOf(name) != kNone; }

std::string Names::Paired(std::string name, const std::string& star) {
  return IsMany(name) ? name.replace(StarOf(name), 1, star) : name;
}

// "Recipe._rows[0].Id", "Skewer._order[_next]": an index may be a field beside the list.
Field Names::Read(std::string_view path) const {
  const std::string whole = "{" + std::string(path) + "}";
  std::string_view start = TakeUpTo(path, ".");
  if (path.empty()) throw std::runtime_error(whole + " names no field");
  Ref<SceneObject> object = start.empty() ? inHand : start == "/" ? Ref<SceneObject>(level()) : One(start);
  Field owner{&FieldTypeOf<Ref<SceneObject>>(), static_cast<AnyRef*>(&object)};
  Field field = owner;
  // Looks in the object that the last dot was applied to, not in the list: in
  // "Skewer._order[_next]" both fields are read from Skewer.
  auto member = [&](std::string_view name) {
    Field found = owner.Member(name);
    if (!found) throw std::runtime_error(whole + ": no field " + std::string(name) + " is described");
    return found;
  };
  while (!path.empty() && field) {
    char sign = path.front();
    path.remove_prefix(1);
    std::string_view word = TakeUpTo(path, ".[]");
    if (sign == '.') {
      // A null reference on the way is no mistake: from the empty field All makes no matches, and
      // Compares makes false.
      if (field.type->target && !field.Object()) return {};
      owner = field;
      field = member(word);
    } else if (sign == '[') {
      std::optional<double> index = NumberIn(word);
      field = field.Item(static_cast<int>(index ? *index : member(word).Number().value_or(-1)));
    }
  }
  return field;
}

std::vector<Names::Match> Names::All(std::string_view name) const {
  std::vector<Match> circle;
  std::string plain;
  while (!name.empty()) {
    plain += TakeUpTo(name, "{");
    if (name.empty()) break;
    Field field = Read(TakeUpTo(name, "}").substr(1));
    name.remove_prefix(std::min<std::size_t>(1, name.size()));
    if (!field || (field.type->target && !field.Object())) return {};
    // By itself a reference is that very object, whatever others have its name.
    if (field.Object() && plain.empty() && (name.empty() || name.front() == '/')) {
      // The rest of the name goes on from here: for "{Order._wanted}/Tip" the search from the
      // roots is skipped and Tip is looked for below this object.
      circle.push_back({field.Object(), {}});
    } else {
      plain += field.Text();
    }
  }
  std::string_view path = plain;
  if (circle.empty()) {
    std::string_view first = TakeUpTo(path, "/");
    std::vector<SceneObject*> tops = World::Roots();
    if (SceneObject* own = level()) tops.insert(tops.begin(), own);
    // The first root with a match ends the search, so a match in the level hides those elsewhere.
    // A root itself counts only if nothing below it has the name.
    for (std::size_t i = 0; i < tops.size() && circle.empty(); ++i) {
      for (SceneObject* child : tops[i]->Children()) Collect({child, {}}, first, circle);
      if (circle.empty() && tops[i]->Name() == first) circle.push_back({tops[i], {}});
    }
  }
  // Each further part may lie at any depth below the matches so far. The star found earlier is
  // handed down unless the part has its own.
  while (!path.empty()) {
    path.remove_prefix(1);
    std::string_view part = TakeUpTo(path, "/");
    std::vector<Match> found;
    for (const Match& match : circle) {
      for (SceneObject* child : match.object->Children()) Collect({child, match.star}, part, found);
    }
    circle = std::move(found);
  }
  // Stable, so that among those shown the order of the search still decides which one One picks.
  std::ranges::stable_partition(circle, [](const Match& match) { return match.object->IsShown(); });
  return circle;
}

Ref<SceneObject> Names::One(std::string_view name) const {
  std::vector<Match> found = All(name);
  return found.empty() ? Ref<SceneObject>() : found.front().object;
}

bool Names::Compares(const Condition& condition) const {
  Field field = Read(WithinBraces(condition.subject));
  if (!field) return false;
  std::optional<double> number = field.Number();
  if (condition.test.empty()) {
    if (field.type->target) return field.Object() && IsSeen(*field.Object());
    return number ? *number != 0 : !field.Text().empty();
  }
  std::string_view path = WithinBraces(condition.other);
  std::string other = path.empty() ? condition.other : Read(path).Text();
  // Equality goes by the text and so works for names as well; only < and > need numbers on both
  // sides.
  if (condition.test == "=") return field.Text() == other;
  std::optional<double> limit = NumberIn(other);
  if (!number || !limit) throw std::runtime_error(condition.Text() + " compares what is no number");
  return condition.test == "<" ? *number < *limit : *number > *limit;
}

// On the screen, so that the level and the interface can be compared.
bool Names::Lies(const Condition& condition) const {
  // Looked up before the subject: if this one is missing it throws, while a missing or hidden
  // subject is merely false.
  Ref<SceneObject> other = One(condition.other);
  if (!other) throw std::runtime_error("there is no " + condition.other);
  Ref<SceneObject> subject = One(condition.subject);
  if (!subject || !subject->IsShown()) return false;
  Vec3 place = CameraOf(*other).ToWorld(PixelOf(*subject));
  Bounds box = BoxOf(*other);
  if (condition.test == "left") return place.x < box.Center().x;
  if (condition.test == "right") return place.x > box.Center().x;
  if (condition.test == "above") return place.y > box.Center().y;
  if (condition.test == "below") return place.y < box.Center().y;
  return box.Contains(place);
}

bool Names::Holds(const Condition& condition) const {
  // Place tests are words and value tests are signs, so the first letter tells them apart. They
  // are sorted out first because their subject may stand in braces too.
  bool isPlace = !condition.test.empty() && std::isalpha(static_cast<unsigned char>(condition.test.front()));
  if (isPlace) return Lies(condition) != condition.isDenied;
  if (!WithinBraces(condition.subject).empty()) return Compares(condition) != condition.isDenied;
  auto isSeen = [](const Match& match) { return IsSeen(*match.object); };
  // Denied, this also holds when no object has the name at all.
  return std::ranges::any_of(All(condition.subject), isSeen) != condition.isDenied;
}
