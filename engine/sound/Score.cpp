/*
 * Turns chord names and lines of words into timed notes in hertz. The constructor fixes the length
 * of a bar and reads the row of chords once; Notes then steps through a line, finds the bar each
 * word falls in and lets that bar's chord turn tone numbers into semitones. Pitches are counted in
 * semitones above c0 until the last step makes hertz of them. A word that can't be read throws.
 */
#include "engine/sound/Score.h"

#include <stdexcept>

namespace {

// Semitones above C of "c", "f#" or "Bb" at the start of a text, which it cuts off.
int TakeNote(std::string_view& text) {
  // The place of a letter is its semitone: "e" stands at 4, "b" at 11. The blanks are the black
  // keys, so a text beginning with a blank would be found as well and has to be refused by itself.
  constexpr std::string_view kNotes = "c d ef g a b";
  auto place = text.empty() ? std::string_view::npos : kNotes.find(static_cast<char>(std::tolower(text[0])));
  if (place == std::string_view::npos || text[0] == ' ')
    throw std::runtime_error("no note: " + std::string(text));
  text.remove_prefix(1);
  auto semitones = static_cast<int>(place);
  if (!text.empty() && (text[0] == '#' || text[0] == 'b')) {
    semitones += text[0] == '#' ? 1 : -1;
    text.remove_prefix(1);
  }
  return semitones;
}

// 57 is a4, 9 + 12 * 4; c4 is 48 and gives 440 * 2^(-9/12), about 261.6.
float HertzOfSemitone(int aboveC0) { return 440 * std::exp2(static_cast<float>(aboveC0 - 57) / 12); }

}  // namespace

std::vector<std::string> Words(std::string_view text) {
  std::vector<std::string> words;
  for (std::size_t at = 0; at < text.size();) {
    std::size_t end = std::min(text.find(' ', at), text.size());
    // Two blanks in a row give end == at, and no empty word.
    if (end > at) words.emplace_back(text.substr(at, end - at));
    at = end + 1;
  }
  return words;
}

float HertzOf(std::string_view note) {
  int semitones = TakeNote(note);
  // Only the octave is left of the text now. "bb3" is 11 - 1 + 36 = 46, about 233 hertz; without a
  // number stoi throws.
  return HertzOfSemitone(semitones + 12 * std::stoi(std::string(note)));
}

Score::Score(float secondsPerBeat, int beatsPerBar, std::string_view chords)
    : _beatSeconds(secondsPerBeat), _barSeconds(secondsPerBeat * static_cast<float>(beatsPerBar)) {
  for (const std::string& name : Words(chords)) _chords.push_back(ChordNamed(name));
}

Score::Chord Score::ChordNamed(const std::string& name) {
  std::string_view kind = name;
  int root = TakeNote(kind);
  // All but the root are semitones above it. A chord without a seventh has the octave or the ninth
  // in its place, so tone 7 can be asked of every chord.
  if (kind.empty()) return {root, 4, 7, 12};
  if (kind == "m") return {root, 3, 7, 12};
  if (kind == "7") return {root, 4, 7, 10};
  if (kind == "m7") return {root, 3, 7, 10};
  if (kind == "maj7") return {root, 4, 7, 11};
  if (kind == "6") return {root, 4, 7, 9};
  if (kind == "sus") return {root, 5, 7, 12};
  if (kind == "add9") return {root, 4, 7, 14};
  throw std::runtime_error("no chord: " + name);
}

int Score::SemitonesOf(const Chord& chord, int tone) {
  // Tone 10 gives 9 / 7 = 1 octave and 9 % 7 = 2, the third. Tones 4 and 6, their octaves and 0
  // end in the throw.
  int octaves = (tone - 1) / 7;
  switch ((tone - 1) % 7) {
    case 0:
      return chord.root + 12 * octaves;
    case 1:
      return chord.root + 2 + 12 * octaves;
    case 2:
      return chord.root + chord.third + 12 * octaves;
    case 4:
      return chord.root + chord.fifth + 12 * octaves;
    case 6:
      return chord.root + chord.seventh + 12 * octaves;
    default:
      throw std::runtime_error("no tone of a chord: " + std::to_string(tone));
  }
}

std::vector<SoundLayer::Note> Score::Notes(std::string_view line, float step, int from, int to,
                                           int octave) const {
  std::vector<std::string> words = Words(line);
  std::erase(words, "|");
  std::vector<SoundLayer::Note> notes;
  float seconds = step * _beatSeconds;
  float start = static_cast<float>(from) * _barSeconds;
  // Bar `to` itself is left out: from 2 to 4 fills bars 2 and 3.
  float end = to > 0 ? static_cast<float>(to) * _barSeconds : Length();
  std::size_t lastCount = 0;  // of the notes that began together, for "-"
  for (int i = 0; !words.empty(); ++i) {
    float at = start + static_cast<float>(i) * seconds;
    if (at > end - 0.01f) break;
    const std::string& word = words[static_cast<std::size_t>(i) % words.size()];
    if (word == "-") {
      // After a chord such as "1+3+5" all three notes grow. After a silence the count is 0 and
      // nothing does.
      for (std::size_t k = 0; k < lastCount; ++k) notes[notes.size() - 1 - k].length += seconds;
      continue;
    }
    lastCount = 0;
    if (word == ".") continue;
    // The hundredth of a second keeps a note that rounding put just before a bar line from taking
    // the chord of the bar before.
    auto bar = static_cast<std::size_t>((at + 0.01f) / _barSeconds);
    bool isFirst = at + 0.02f - static_cast<float>(bar) * _barSeconds < 0.04f;
    float gain = isFirst ? 1.0f : 0.82f;
    if (word == "x") {
      // Pitch 0 makes the renderer use the layer's own pitch.
      notes.push_back({at, seconds, 0, gain});
      lastCount = 1;
    } else if (std::isalpha(static_cast<unsigned char>(word[0]))) {
      notes.push_back({at, seconds, HertzOf(word), gain});
      lastCount = 1;
    } else {
      std::string tones = word;
      std::ranges::replace(tones, '+', ' ');
      for (const std::string& tone : Words(tones)) {
        int semitones = SemitonesOf(_chords.at(bar % _chords.size()), std::stoi(tone));
        notes.push_back({at, seconds, HertzOfSemitone(semitones + 12 * octave), gain});
        ++lastCount;
      }
    }
  }
  return notes;
}
