/*
 * Parses the JSON text of a template into a tree, keeps the counts that bound the work on it, and
 * finds the file for a template's name. ParseTemplate lets the parser drive Builder: an open
 * object or list waits on the stack _open and, once closed, goes into the one around it or becomes
 * the top. Mistakes gather in the tally. At its limit AddMistake throws GivenUp, as the tally's
 * Count functions do at theirs, and Try lets that through.
 */
#include "engine/scene/TemplateFile.h"

#include <nlohmann/json.hpp>
#include <unordered_set>

#include "engine/base/Files.h"

namespace {

// Builds the tree itself, because the library keeps only the last of two equal keys and says nothing.
class Builder : public nlohmann::json_sax<Json> {
 public:
  explicit Builder(TemplateTally& tally) : _tally(tally) {}

  Json Take() { return std::move(_top); }

  bool null() override { return Add(nullptr); }
  bool boolean(bool value) override { return Add(value); }
  bool number_integer(number_integer_t value) override { return Add(value); }
  bool number_unsigned(number_unsigned_t value) override { return Add(value); }
  bool number_float(number_float_t value, const string_t&) override { return Add(value); }
  bool string(string_t& value) override { return Add(std::move(value)); }
  bool binary(binary_t&) override { return false; }

  bool start_object(std::size_t) override { return Open(Json::object()); }
  bool start_array(std::size_t) override { return Open(Json::array()); }
  bool end_object() override { return Close(); }
  bool end_array() override { return Close(); }

  bool key(string_t& name) override {
    Level& level = _open.back();
    level.key = std::move(name);
    // The mark lasts until the next key, and Put drops the value meanwhile: {"a": 1, "a": 2} keeps
    // 1. Parsing goes on, to find more mistakes.
    level.isTwice = !level.keys.insert(level.key).second;
    if (level.isTwice) _tally.AddMistake(Place() + ": the key is written twice");
    if (level.keys.size() <= _tally.limits.keys) return true;
    _tally.AddMistake(Place() + ": this object has too many keys");
    return false;
  }

  bool parse_error(std::size_t, const std::string&, const nlohmann::detail::exception& error) override {
    std::string what = error.what();
    // "[json.exception.parse_error.101] parse error at line 3, column 5: …"
    std::size_t start = what.find("] ");
    _tally.AddMistake(start == std::string::npos ? what : what.substr(start + 2));
    return false;
  }

 private:
  struct Level {
    Json value;
    std::string key;
    std::unordered_set<std::string> keys;
    bool isTwice = false;
  };

  // In {"children": {"house": {"at": [1, 2]}}} the key `at` has the place `house/at`; lists and
  // `children` add nothing.
  std::string Place() const {
    std::string place;
    for (const Level& level : _open) {
      if (!level.value.is_object() || level.key == "children") continue;
      place += (place.empty() ? "" : "/") + level.key;
    }
    return place;
  }

  bool Count() {
    if (++_values <= _tally.limits.values) return true;
    _tally.AddMistake("the file holds too much");
    return false;
  }

  bool Open(Json value) {
    if (!Count()) return false;
    if (_open.size() >= _tally.limits.depth) {
      _tally.AddMistake(Place() + ": this is nested too deeply");
      return false;
    }
    _open.push_back({std::move(value), {}, {}, false});
    return true;
  }

  bool Close() {
    Json value = std::move(_open.back().value);
    _open.pop_back();
    // Put without Count, since Open has counted the container already. With the level popped, the
    // value goes to the one around it, or to _top.
    return Put(std::move(value));
  }

  bool Add(Json value) { return Count() && Put(std::move(value)); }

  bool Put(Json value) {
    if (_open.empty()) {
      _top = std::move(value);
      return true;
    }
    Level& level = _open.back();
    if (level.value.is_array()) {
      level.value.push_back(std::move(value));
    } else if (!level.isTwice) {
      // The library's own way looks at all keys for each new one.
      static_cast<Json::object_t::Container&>(level.value.get_ref<Json::object_t&>())
          .emplace_back(level.key, std::move(value));
    }
    return true;
  }

  TemplateTally& _tally;
  std::size_t _values = 0;
  std::vector<Level> _open;
  Json _top;
};

}  // namespace

TemplateLimits TemplateLimits::ForForeign() {
  return {.bytes = 16 << 20,
          .depth = 64,
          .keys = 1'000,
          .values = 200'000,
          .objects = 10'000,
          .letters = 200'000,
          .looks = 10'000'000,
          .mistakes = 20,
          .isForeign = true};
}

void TemplateTally::Try(const std::string& place, const std::function<void()>& part) {
  try {
    part();
  } catch (const GivenUp&) {
    // Stands before the general clause, so that giving up ends the work and is not booked as one
    // more mistake of this part.
    throw;
  } catch (const std::exception& fault) {
    AddMistake(place + ": " + fault.what());
  }
}

void TemplateTally::AddMistake(std::string mistake) {
  mistakes.push_back(std::move(mistake));
  // With a limit of 20 the twentieth mistake is still kept, then this throws, out of the parser
  // too when Builder is the caller.
  if (mistakes.size() >= limits.mistakes) throw GivenUp("there are more mistakes");
}

void TemplateTally::CountValues(const Json& value) {
  // Long texts weigh more: one of 200 bytes counts 1 + 3 = 4.
  _values += 1 + (value.is_string() ? value.get_ref<const std::string&>().size() / 64 : 0);
  if (_values > limits.values) throw GivenUp("the copies add up to too much");
  if (!value.is_structured()) return;
  for (const Json& one : value) CountValues(one);
}

void TemplateTally::CountObject() {
  if (++_objects > limits.objects) throw GivenUp("there are too many objects");
}

void TemplateTally::CountLetters(const Json& value) {
  if (value.is_string()) _letters += value.get_ref<const std::string&>().size();
  if (_letters > limits.letters) throw GivenUp("the texts are too long");
  if (!value.is_structured()) return;
  for (const Json& one : value) CountLetters(one);
}

void TemplateTally::CountLooks(std::size_t objects) {
  _looks += objects;
  if (_looks > limits.looks) throw GivenUp("too many names are looked up");
}

Json ParseTemplate(std::string_view text, TemplateTally& tally) {
  Builder builder(tally);
  // The last two arguments say that nothing may follow the value and that comments are skipped.
  bool isGood = Json::sax_parse(text.begin(), text.end(), &builder, Json::input_format_t::json, true, true);
  // A tree may come back in spite of mistakes, such as a key written twice, so the tally has to be
  // looked at as well.
  return isGood ? builder.Take() : Json();
}

std::optional<std::string> FindTemplateFile(const std::string& name, const std::string& folder) {
  // The given folder goes first, so its file wins over one of the same name in the other two.
  for (const std::string& place : {folder, std::string("game"), std::string("game/props")}) {
    std::string file = fmt::format("{}/{}.json", place, name);
    // With an error code, a path that cannot be looked at counts as not found instead of throwing.
    std::error_code error;
    if (std::filesystem::is_regular_file(Files::Asset(file), error)) return file;
  }
  return {};
}
