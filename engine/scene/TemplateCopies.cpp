/*
 * Turns a template's JSON objects into nodes and writes out their copies on the way. Add takes the
 * objects, Value what stands under their keys; both pass a thing with `repeat` to Copy, which
 * builds one copy after the other and hands it back through `take` into the same walk, so that
 * copies inside copies get their turn. _place and _depth are shared by the whole recursion and
 * restored by Add. A mistake costs the object it is found in, not its siblings, unless the tally
 * gives up.
 */
#include "engine/scene/TemplateCopies.h"

#include <nlohmann/json.hpp>

#include "engine/scene/ContentLookup.h"
#include "engine/scene/TemplateLikes.h"

namespace {

std::string TextOf(const Json& word) { return word.is_string() ? word.get<std::string>() : word.dump(); }

// "#ff8a73" is a colour, no copy's number.
bool IsColor(std::string_view text, std::size_t hash) {
  std::size_t end = hash + 1;
  while (end < text.size() && std::isxdigit(static_cast<unsigned char>(text[end]))) ++end;
  std::size_t digits = end - hash - 1;
  // Any six or eight hex digits pass, so `#facade` is left alone too, while in `#12` and
  // `#facades` the sign is a copy's.
  return (digits == 6 || digits == 8) &&
         (end == text.size() || !std::isalnum(static_cast<unsigned char>(text[end])));
}

// In copies inside copies `#` is the inner one's and `##` that of the one around it: `level` signs are meant.
std::string WithWord(std::string_view text, const Json& word, std::size_t level) {
  std::string result;
  while (!text.empty()) {
    std::size_t count = std::min(text.find_first_not_of('#'), text.size());
    // With level 1 and the word 3, `a#-##` becomes `a3-##`: a run of signs of another length is
    // kept whole.
    if (count == level && !(level == 1 && IsColor(text, 0))) {
      result += TextOf(word);
    } else {
      count = std::max<std::size_t>(count, 1);
      result += text.substr(0, count);
    }
    text.remove_prefix(count);
  }
  return result;
}

Json ValueWithWord(const Json& value, const Json& word, std::size_t level) {
  if (value.is_string()) {
    const auto& text = value.get_ref<const std::string&>();
    // A text that is nothing but the sign takes the word with its type: `#` gives the number 3,
    // `n#` the text `n3`.
    return text == std::string(level, '#') ? word : Json(WithWord(text, word, level));
  }
  if (value.is_array()) {
    Json list = Json::array();
    for (const Json& one : value) list.push_back(ValueWithWord(one, word, level));
    return list;
  }
  if (!value.is_object()) return value;
  Json object = Json::object();
  for (const auto& [key, one] : value.items()) {
    bool isCopied = one.is_object() && one.contains("repeat");
    // One more sign is needed in there, since the inner object's own `#` waits for its own turn:
    // the outer word 2 makes `##-#` into `2-#`.
    std::size_t inner = isCopied ? level + 1 : level;
    object[WithWord(key, word, inner)] = ValueWithWord(one, word, inner);
    // How often the inner one is copied is said from here.
    if (isCopied) object[WithWord(key, word, inner)]["repeat"] = ValueWithWord(one["repeat"], word, level);
  }
  return object;
}

Vec2 PairIn(const Json& keys, const char* key) {
  auto found = keys.find(key);
  if (found == keys.end()) return {};
  if (!found->is_array() || found->size() != 2 || !(*found)[0].is_number() || !(*found)[1].is_number())
    throw Content::Mistake(std::string(key) + ": wants two numbers");
  return {(*found)[0].get<float>(), (*found)[1].get<float>()};
}

// Spread copies stand in a row, scattered ones all over an area, and both around the place that is given.
Vec2 PlaceOfCopy(const Json& keys, std::size_t index, std::size_t count) {
  auto number = static_cast<float>(index);
  // Three copies with a spread of [2, 0] stand at x = -2, 0 and 2.
  Vec2 place = PairIn(keys, "spread") * (number - static_cast<float>(count - 1) / 2);
  // Steps by these shares of the area never come near each other.
  Vec2 area = PairIn(keys, "scatter");
  // Scatter leaves the first copy in the middle and shifts the second, in an area 10 wide, by
  // (0.2549 - 0.5) * 10, about -2.45. No shift is more than half the area.
  place.x += area.x * (std::fmod(0.5f + number * 0.75487767f, 1.0f) - 0.5f);
  place.y += area.y * (std::fmod(0.5f + number * 0.56984029f, 1.0f) - 0.5f);
  return place;
}

void MoveBy(Json& keys, Vec2 way) {
  // Without a shift no `at` is made up for an object that has none.
  if (way == Vec2()) return;
  Json& at = keys["at"];
  if (at.is_null()) at = {0, 0};
  if (!at.is_array() || at.size() < 2 || !at[0].is_number() || !at[1].is_number())
    return;  // told by the reader
  at[0] = at[0].get<float>() + way.x;
  at[1] = at[1].get<float>() + way.y;
}

// What a `#` may stand for. An object could hold copies of its own, and they others without end.
bool IsWord(const Json& value) {
  return value.is_array() ? std::ranges::all_of(value, IsWord) : !value.is_object();
}

bool IsCopied(const Json& value) { return value.is_object() && value.contains("repeat"); }

}  // namespace

std::vector<TemplateNode> TemplateCopies::Objects(const Json& objects) {
  if (!objects.is_object()) throw Content::Mistake("children: wants objects by their names");
  std::vector<TemplateNode> nodes;
  for (const auto& [name, keys] : objects.items()) Add(name, keys, nodes);
  return nodes;
}

void TemplateCopies::Add(const std::string& name, const Json& keys, std::vector<TemplateNode>& into) {
  std::size_t length = _place.size();
  int depth = _depth;
  _place += (length == 0 ? "" : "/") + name;
  _tally.Try(_place, [&] {
    if (!keys.is_object()) throw Content::Mistake("an object wants its keys in braces");
    if (IsCopied(keys)) {
      // Each copy goes through Add again, so a mistake in one is told under both names, as in
      // `stone#/stone2`, and the other copies stay.
      Copy(name, keys, [&](const std::string& copyName, const Json& copy) { Add(copyName, copy, into); });
      return;
    }
    TemplateNode node{name, Json::object(), {}};
    for (const auto& [key, value] : keys.items()) {
      if (key == "children") {
        node.children = Objects(value);
      } else {
        node.keys[key] = Value(value);
      }
    }
    // Reached only if the object's own keys were in order; a child's mistake is caught in the
    // child's Add.
    into.push_back(std::move(node));
  });
  _place.resize(length);
  _depth = depth;  // also after a mistake
}

// Records in lists may be copied too.
Json TemplateCopies::Value(const Json& value) {
  if (!value.is_structured()) return value;
  if (IsCopied(value)) {
    Json list = Json::array();
    Copy("", value, [&](const std::string&, const Json& copy) { list.push_back(Value(copy)); });
    return list;
  }
  Json result = value.is_array() ? Json::array() : Json::object();
  for (const auto& [key, one] : value.items()) {
    if (value.is_object()) {
      result[key] = Value(one);
    } else if (IsCopied(one)) {
      // Copies in a list join it in place: one record with a `repeat` of 2 between two plain ones
      // makes four.
      for (Json& copy : Value(one)) result.push_back(std::move(copy));
    } else {
      result.push_back(Value(one));
    }
  }
  return result;
}

void TemplateCopies::Copy(const std::string& name, const Json& keys, const Take& take) {
  constexpr int kDeepest = 8;
  // Counts Copy calls inside each other, also by way of Add and Value, so a list whose entries ask
  // for that list again comes to an end.
  if (_depth == kDeepest) throw Content::Mistake("repeat: there are copies in copies without end");
  ++_depth;
  std::vector<Json> differences = Differences(keys["repeat"]);
  Json plain = keys;
  for (const char* key : {"repeat", "spread", "scatter"}) plain.erase(key);
  for (std::size_t i = 0; i < differences.size(); ++i) {
    Json word = differences[i]["#"];
    differences[i].erase("#");
    Json copy = plain;
    MoveBy(copy, PlaceOfCopy(keys, i, differences.size()));
    // Merged after the move, so an `at` of the copy's own is not shifted.
    MergeKeys(copy, differences[i]);
    // Counted before the copy is handed on, so that the limit stops the work before all copies are
    // built.
    _tally.CountValues(copy);
    take(WithWord(name, word, 1), ValueWithWord(copy, word, 1));
  }
  // Skipped when something throws; Add then puts the count back.
  --_depth;
}

std::vector<Json> TemplateCopies::Differences(const Json& repeat) {
  const Json* list = &repeat;
  if (repeat.is_string()) {
    // The name may stand for a number or a list, but not for another name.
    auto found = _lists.find(repeat.get<std::string>());
    if (found == _lists.end()) {
      std::vector<std::string> names;
      for (const auto& [name, one] : _lists.items()) names.push_back(name);
      throw Content::Mistake("repeat: there is no list " + repeat.dump() + NearName(TextOf(repeat), names));
    }
    list = &*found;
  }
  std::vector<Json> differences;
  if (list->is_number_unsigned()) {
    if (list->get<std::size_t>() > _tally.limits.objects)
      throw Content::Mistake("repeat: these are too many");
    for (std::size_t i = 1; i <= list->get<std::size_t>(); ++i) differences.push_back({{"#", i}});
  } else if (list->is_array()) {
    for (const Json& entry : *list) {
      Json difference = entry.is_object() ? entry : Json{{"#", entry}};
      // Numbered by place in the list: for ["red", {"at": [1, 2]}] the words are "red" and 2.
      if (!difference.contains("#")) difference["#"] = differences.size() + 1;
      if (!IsWord(difference["#"])) throw Content::Mistake("repeat: a copy's # wants a text or a number");
      differences.push_back(std::move(difference));
    }
  } else {
    throw Content::Mistake("repeat: wants a number, a list or the name of one");
  }
  return differences;
}
