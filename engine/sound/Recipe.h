#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// What a sound is made of. The recipes lie in game/sounds: kinds of sounds, the words of a name that call for
// them, and the music.

// The sound of one string, bar or throat: partial tones over its pitch.
struct SoundVoice {
  struct Partial {
    float ratio;  // to the pitch
    float gain;
    float decay;  // how long it lasts, as a share of the whole tone
  };
  std::vector<Partial> partials;  // none is noise
  bool hasMouth = false;          // its partials follow a mouth that opens and closes
};

// One thing that sounds, once or again and again.
struct SoundLayer {
  SoundVoice voice;
  float at = 0;              // seconds after the beginning
  float length = 0;          // seconds until it has died away; 0 for the whole sound
  float fadeIn = 0.001f;     // seconds
  bool held = false;         // keeps its loudness to the end
  std::vector<float> pitch;  // hertz, evenly spread over the length; the middle of noise
  std::vector<float> mouth;  // hertz
  float width = 1;           // of noise, in octaves
  float gain = 1;
  float pan = 0;             // -1 is left, 1 right
  float every = 0;           // seconds from one repetition to the next, about
  float until = 0;           // seconds after the beginning when repetitions end; 0 for the whole sound
  float stray = 0;           // how far repetitions wander in pitch and loudness
  float uneven = 0;          // above 0 they come as drops of rain do, and few are loud: the higher, the fewer
  std::vector<float> swell;  // their loudness, evenly spread over all of them
  float shakes = 0;          // a second
  float shakeBy = 0;         // how much of the loudness they take away

  // A body that rings with what the layer does to it: its partials, their pitch, and for how many seconds.
  SoundVoice through;
  float body = 0;
  float ring = 0;  // 0 for none

  struct Note {
    float at;
    float length;
    float pitch;
    float gain;
  };
  std::vector<Note> notes;  // instead of `pitch`
};

struct SoundRecipe {
  float length = 0.3f;     // seconds
  float loudness = 1;      // 1 is that of an ordinary effect
  float room = 0;          // how much of it comes back from the walls
  float tuning = 1;        // factor of all pitches
  float differs = 0;       // semitones; 0 also for what must stay in tune
  std::uint32_t seed = 1;  // every name has its own chance
  bool stereo = false;
  std::vector<SoundLayer> layers;
};

// Never fails: a name that calls for no kind gets a soft tap.
const SoundRecipe& RecipeOf(std::string_view name);
// Every mistake in game/sounds, with its file; a sound with one is only a soft tap.
std::vector<std::string> MistakesOfRecipes();
// Whether it is a piece of music, or it or one of its words stands among the names of a kind.
bool CallsForKind(std::string_view name);
