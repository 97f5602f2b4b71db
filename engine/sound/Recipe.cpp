/*
 * Turns the name of a sound into a recipe of layers, read from two JSON files. RecipeOf looks in
 * the book's cache first; for a new name MakeRecipe takes the music piece of that very name, or
 * else the kind that KindOf finds from the words in it, and RecipeFrom and LayerFrom read the
 * entry. The book is read once, at first use, and holds the cache as well. Faults in an entry are
 * thrown as exceptions up to MakeRecipe, which logs them and gives a plain tone instead, or to
 * MistakesOfRecipes, which collects them.
 */
#include "engine/sound/Recipe.h"

#include <map>
#include <nlohmann/json.hpp>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/sound/Score.h"

namespace {

using Json = nlohmann::ordered_json;

constexpr const char* kFile = "game/sounds/recipes.json";
constexpr const char* kMusicFile = "game/sounds/music.json";

struct Book {
  Json voices;
  Json kinds;
  Json music;
  // Words, or whole names, in the order in which they are tried.
  std::vector<std::pair<std::string, std::string>> kindOfWord;
  std::unordered_map<std::string, SoundRecipe> known;
  std::string mistake;  // that ended its reading
};

Json ReadJson(const char* file) {
  std::optional<std::string> text = Files::Read(Files::Asset(file));
  if (!text) throw std::runtime_error("is missing");
  return Json::parse(*text, nullptr, true, true);
}

// Runs while the static in TheBook is being made, so nothing here may call TheBook. What was read
// before a fault is kept: with only the music file broken, the kinds still work.
Book MakeBook() {
  Book book;
  const char* file = kFile;
  try {
    Json recipes = ReadJson(file);
    book.voices = recipes.at("voices");
    book.kinds = recipes.at("kinds");
    for (const auto& [kind, words] : recipes.at("names").items()) {
      // Called only for its exception: a kind under "names" must exist under "kinds".
      book.kinds.at(kind);
      for (const std::string& word : Words(words.get<std::string>()))
        book.kindOfWord.emplace_back(word, kind);
    }
    // `file` changes within the call, so that a fault in it is reported under the music file's
    // name.
    book.music = ReadJson(file = kMusicFile);
  } catch (const std::exception& fault) {
    book.mistake = fmt::format("{}: {}", file, fault.what());
    Log::Error(book.mistake);
  }
  return book;
}

Book& TheBook() {
  static Book& book = *new Book(MakeBook());
  return book;
}

// "SFX_WaterSpray2" is made of "sfx", "water" and "spray".
std::vector<std::string> WordsOfName(std::string_view name) {
  std::vector<std::string> words;
  for (std::size_t i = 0; i < name.size(); ++i) {
    auto letter = static_cast<unsigned char>(name[i]);
    if (!std::isalpha(letter)) continue;
    auto isSmall = [&](std::size_t at) { return at < name.size() && std::islower(name[at]); };
    bool begins = i == 0 || !std::isalpha(static_cast<unsigned char>(name[i - 1])) ||
                  (std::isupper(letter) && (isSmall(i - 1) || isSmall(i + 1)));
    if (begins) words.emplace_back();
    words.back() += static_cast<char>(std::tolower(letter));
  }
  return words;
}

// A whole name wins over any single word. After that the order of the list decides, not that of
// the name; the words compared are in small letters, so an entry with capitals can match only as a
// whole name.
std::optional<std::string> KindOf(std::string_view name) {
  for (const auto& [word, kind] : TheBook().kindOfWord) {
    if (word == name) return kind;
  }
  std::vector<std::string> words = WordsOfName(name);
  for (const auto& [word, kind] : TheBook().kindOfWord) {
    if (std::ranges::find(words, word) != words.end()) return kind;
  }
  return {};
}

// The same on every machine.
std::uint32_t HashOf(std::string_view name) {
  std::uint32_t hash = 2166136261u;
  // The cast keeps letters beyond ASCII the same whether `char` is signed or not. Seeds come from
  // here, so another hash would retune the sounds.
  for (char letter : name) hash = (hash ^ static_cast<unsigned char>(letter)) * 16777619u;
  return hash;
}

float Hertz(const Json& json) {
  return json.is_string() ? HertzOf(json.get<std::string>()) : json.get<float>();
}

std::vector<float> Line(const Json& json) {
  if (!json.is_array()) return {Hertz(json)};
  std::vector<float> line;
  for (const Json& one : json) line.push_back(Hertz(one));
  return line;
}

SoundVoice VoiceNamed(const std::string& name) {
  SoundVoice voice;
  if (name == "noise") return voice;
  if (!TheBook().voices.contains(name)) throw std::runtime_error("there is no voice \"" + name + "\"");
  const Json& json = TheBook().voices.at(name);
  if (json.is_number()) {  // so many partials of a throat
    voice.hasMouth = true;
    for (int i = 1; i <= json.get<int>(); ++i)
      voice.partials.push_back({static_cast<float>(i), 1 / std::sqrt(static_cast<float>(i)), 1});
    return voice;
  }
  for (const Json& partial : json)
    voice.partials.push_back(
        {partial.at(0).get<float>(), partial.at(1).get<float>(), partial.at(2).get<float>()});
  return voice;
}

SoundLayer LayerFrom(const Json& json, const Score& score) {
  static const std::map<std::string, float SoundLayer::*> kNumbers = {
      {"at", &SoundLayer::at},       {"for", &SoundLayer::length},  {"in", &SoundLayer::fadeIn},
      {"wide", &SoundLayer::width},  {"gain", &SoundLayer::gain},   {"pan", &SoundLayer::pan},
      {"every", &SoundLayer::every}, {"until", &SoundLayer::until}, {"uneven", &SoundLayer::uneven},
      {"ring", &SoundLayer::ring},   {"stray", &SoundLayer::stray}};
  SoundLayer layer;
  for (const auto& [key, value] : json.items()) {
    if (auto number = kNumbers.find(key); number != kNumbers.end()) {
      layer.*number->second = value.get<float>();
    } else if (key == "voice") {
      layer.voice = VoiceNamed(value.get<std::string>());
    } else if (key == "held") {
      layer.held = value.get<bool>();
    } else if (key == "pitch") {
      layer.pitch = Line(value);
    } else if (key == "mouth") {
      layer.mouth = Line(value);
    } else if (key == "swell") {
      layer.swell = Line(value);
    } else if (key == "through") {
      layer.through = VoiceNamed(value.get<std::string>());
    } else if (key == "body") {
      layer.body = Hertz(value);
    } else if (key == "shake") {
      layer.shakes = value.at(0).get<float>();
      layer.shakeBy = value.at(1).get<float>();
    } else if (key == "play") {
      // Reads its companions from the whole layer, so the order of the keys doesn't matter; the
      // branch below lets those four pass.
      layer.notes = score.Notes(value.get<std::string>(), json.value("step", 0.5f), json.value("from", 0),
                                json.value("to", 0), json.value("octave", 4));
    } else if (key != "step" && key != "from" && key != "to" && key != "octave") {
      throw std::runtime_error("a layer has no \"" + key + "\"");
    }
  }
  return layer;
}

SoundRecipe RecipeFrom(const Json& json, std::uint32_t seed, bool isMusic) {
  constexpr std::string_view kKeys[] = {"beat", "bar",    "chords", "length",
                                        "room", "differ", "layers", "loudness"};
  for (const auto& [key, value] : json.items()) {
    if (std::ranges::count(kKeys, key) == 0) throw std::runtime_error("a sound has no \"" + key + "\"");
  }
  SoundRecipe recipe;
  Score score(json.value("beat", 0.5f), json.value("bar", 4), json.value("chords", ""));
  recipe.length = json.value("length", score.Length());
  recipe.loudness = json.value("loudness", 1.0f);
  recipe.room = json.value("room", 0.0f);
  recipe.seed = seed;
  recipe.stereo = isMusic;
  // Names of one kind differ by some semitones, as pots and pans do.
  recipe.differs = isMusic ? 0 : json.value("differ", 2.0f);
  // `seed % 201` runs from 0 to 200, which becomes -1 to 1 times the spread. With 2 semitones, 200
  // gives 2^(2/12), about 1.12, 100 gives 1 and 0 about 0.89; music stays at 1.
  recipe.tuning = std::exp2(recipe.differs * (static_cast<float>(seed % 201) / 100 - 1) / 12);
  for (const Json& layer : json.at("layers")) recipe.layers.push_back(LayerFrom(layer, score));
  return recipe;
}

SoundRecipe MakeRecipe(std::string_view name) {
  const Book& book = TheBook();
  bool isMusic = book.music.contains(name);
  // The kind may be shared, but the hash below takes the full name, so two names of one kind can
  // be tuned differently.
  std::string kind = isMusic ? std::string(name) : KindOf(name).value_or("tap");
  try {
    return RecipeFrom(isMusic ? book.music.at(kind) : book.kinds.at(kind), HashOf(name), isMusic);
  } catch (const std::exception& fault) {
    Log::Error(fmt::format("the sound \"{}\" can't be made: {}", kind, fault.what()));
  }
  // Needs nothing from the files, so there is a recipe even when they can't be read.
  SoundLayer tap;
  tap.voice.partials = {{1, 1, 1}};
  tap.pitch = {500};
  SoundRecipe recipe;
  recipe.layers.push_back(tap);
  return recipe;
}

}  // namespace

const SoundRecipe& RecipeOf(std::string_view name) {
  auto& known = TheBook().known;
  auto found = known.find(std::string(name));
  // The fallback is kept too, so a fault is logged once for each name. Nothing is erased from the
  // map, and its entries don't move when it grows, so the returned reference stays good.
  if (found == known.end()) found = known.emplace(name, MakeRecipe(name)).first;
  return found->second;
}

std::vector<std::string> MistakesOfRecipes() {
  const Book& book = TheBook();
  if (!book.mistake.empty()) return {book.mistake};
  std::vector<std::string> mistakes;
  for (const auto& [file, sounds] : {std::pair(kFile, &book.kinds), std::pair(kMusicFile, &book.music)}) {
    for (const auto& [name, json] : sounds->items()) {
      try {
        RecipeFrom(json, 1, sounds == &book.music);
      } catch (const std::exception& fault) {
        mistakes.push_back(fmt::format("{}: {}: {}", file, name, fault.what()));
      }
    }
  }
  return mistakes;
}

// False for a name that RecipeOf would give the kind "tap" for want of a better one.
bool CallsForKind(std::string_view name) { return TheBook().music.contains(name) || KindOf(name); }
