#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/sound/Recipe.h"

std::vector<std::string> Words(std::string_view text);

// "a4" is 440 hertz, "c#5" and "bb3" are notes, too.
float HertzOf(std::string_view note);

// Music as text: a row of chords, one a bar ("C Am F G7"), and lines that play over them.
class Score {
 public:
  Score(float secondsPerBeat, int beatsPerBar, std::string_view chords);

  float Length() const { return static_cast<float>(_chords.size()) * _barSeconds; }

  // Every word lasts `step` beats: a note ("e5"), tones of the chord ("1", "5", "1+3+5"; 8 and up lie an
  // octave higher), "x" for a beat of a drum, "." for silence, "-" to hold on. Bars may be set apart by "|".
  // The line begins in bar `from` and is repeated up to bar `to`; 0 is the end.
  std::vector<SoundLayer::Note> Notes(std::string_view line, float step, int from, int to, int octave) const;

 private:
  struct Chord {
    int root;  // semitones above C
    int third;
    int fifth;
    int seventh;
  };
  static Chord ChordNamed(const std::string& name);
  static int SemitonesOf(const Chord& chord, int tone);

  float _beatSeconds;
  float _barSeconds;
  std::vector<Chord> _chords;
};
