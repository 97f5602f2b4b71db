#include "engine/sound/Synth.h"

#include <numbers>

namespace {

constexpr float kRate = SoundSamples::kRate;
constexpr int kStride = 32;  // samples between two looks at what changes slowly

// A sine by its phase in turns, from a table: most of the work is done here.
float Sine(float turns) {
  // Outlives the workers.
  static const std::vector<float>& table = *new std::vector<float>([] {
    std::vector<float> made(4097);
    for (std::size_t i = 0; i < made.size(); ++i)
      made[i] = std::sin(static_cast<float>(i) / 4096 * 2 * std::numbers::pi_v<float>);
    return made;
  }());
  float place = (turns - std::floor(turns)) * 4096;
  auto i = static_cast<std::size_t>(place);
  return table[i] + (table[i + 1] - table[i]) * (place - static_cast<float>(i));
}

struct Chance {
  std::uint32_t state;
  // Between -1 and 1.
  float operator()() {
    state ^= state << 13;
    state ^= state >> 17;
    state ^= state << 5;
    return static_cast<float>(state) / 2147483648.0f - 1;
  }
};

float Along(const std::vector<float>& line, float share) {
  if (line.empty()) return 0;
  float place = std::clamp(share, 0.0f, 1.0f) * static_cast<float>(line.size() - 1);
  auto i = std::min(static_cast<std::size_t>(place), line.size() - 1);
  float next = line[std::min(i + 1, line.size() - 1)];
  return line[i] + (next - line[i]) * (place - static_cast<float>(i));
}

float FromOctaves(float octaves) { return std::exp2(octaves); }

// Lets one band of noise through; its middle may wander. Twice over, or it would hiss.
class Band {
 public:
  void Tune(float middle, float octaves) {
    float g = std::tan(std::numbers::pi_v<float> * std::clamp(middle, 30.0f, kRate * 0.45f) / kRate);
    _damping = FromOctaves(octaves / 2) - FromOctaves(-octaves / 2);
    _a1 = 1 / (1 + g * (g + _damping));
    _a2 = g * _a1;
    _a3 = g * _a2;
    // Wide bands hold more of the noise than narrow ones.
    _gain = 1 / std::sqrt(std::min(1.0f, middle * _damping / (kRate / 2)) + 1e-4f);
  }
  float operator()(float in) { return Through(_second, Through(_first, in)) * _gain; }

 private:
  struct State {
    float one = 0;
    float two = 0;
  };

  float Through(State& state, float in) const {
    float rest = in - state.two;
    float band = _a1 * state.one + _a2 * rest;
    float low = state.two + _a2 * state.one + _a3 * rest;
    state = {2 * band - state.one, 2 * low - state.two};
    return band * _damping;
  }

  float _a1 = 0, _a2 = 0, _a3 = 0, _damping = 1, _gain = 1;
  State _first;
  State _second;
};

// A small room with soft walls.
class Room {
 public:
  explicit Room(int shift) {
    constexpr std::array kDelays{887, 1031, 1163, 1307};
    for (std::size_t i = 0; i < _combs.size(); ++i)
      _combs[i].line.resize(static_cast<std::size_t>(kDelays[i] + shift));
    for (std::size_t i = 0; i < _smears.size(); ++i) _smears[i].line.resize(i == 0 ? 353 : 131);
  }
  float operator()(float in) {
    float sum = 0;
    for (Line& comb : _combs) {
      float& cell = comb.Next();
      comb.soft += 0.45f * (cell - comb.soft);
      sum += cell;
      cell = in + comb.soft * 0.8f;
    }
    for (Line& smear : _smears) {
      float& cell = smear.Next();
      float out = cell - sum * 0.5f;
      cell = sum + cell * 0.5f;
      sum = out;
    }
    return sum / 4;
  }

 private:
  struct Line {
    std::vector<float> line;
    std::size_t at = 0;
    float soft = 0;
    float& Next() { return line[at = (at + 1) % line.size()]; }
  };
  std::array<Line, 4> _combs;
  std::array<Line, 2> _smears;
};

class Renderer {
 public:
  Renderer(const SoundRecipe& recipe, bool loops)
      : _recipe(recipe), _loops(loops), _chance{recipe.seed | 1}, _sides(recipe.stereo ? 2 : 1) {
    for (auto& side : _sides) side.resize(static_cast<std::size_t>(recipe.length * kRate));
  }

  SoundSamples Make() {
    for (const SoundLayer& layer : _recipe.layers) Add(layer);
    if (_recipe.room > 0) AddRoom();
    if (!_loops) DieAway();
    return Finished();
  }

 private:
  void Add(const SoundLayer& layer) {
    float length = layer.length > 0 ? layer.length : _recipe.length - layer.at;
    if (!layer.notes.empty()) {
      for (const auto& note : layer.notes) {
        float lasts = layer.held ? note.length : length;
        std::vector<float> pitch = note.pitch > 0 ? std::vector{note.pitch} : layer.pitch;
        Play(layer, note.at, lasts, pitch, note.gain * (1 + 0.12f * _chance()));
      }
      return;
    }
    for (float at = layer.at; at < _recipe.length;) {
      float wander = FromOctaves(layer.stray * _chance());
      std::vector<float> pitch = layer.pitch;
      for (float& one : pitch) one *= wander * _recipe.tuning;
      Play(layer, at, length, pitch, 1 - std::min(layer.stray, 0.8f) * std::abs(_chance()));
      if (layer.every <= 0) break;
      at += layer.every * (1 + 0.6f * std::min(layer.stray, 1.0f) * _chance());
    }
  }

  // One tone or breath, from its beginning to its end.
  void Play(const SoundLayer& layer, float at, float length, std::vector<float> pitch, float gain) {
    // What sounds through a whole loop goes on under its beginning, so that nobody hears the seam.
    bool isEndless =
        _loops && layer.held && layer.every <= 0 && layer.notes.empty() && length > _recipe.length * 0.95f;
    float fadeIn = isEndless ? 0.08f : layer.fadeIn;
    float fadeOut = isEndless ? 0.08f : std::min(0.08f, length / 4);
    if (isEndless) {
      length = _recipe.length + fadeOut;
      for (float& one : pitch) one = layer.voice.partials.empty() ? one : Whole(one);
    }
    auto count = static_cast<int>(length * kRate);
    auto first = static_cast<std::size_t>(std::max(at, 0.0f) * kRate);
    bool isNoise = layer.voice.partials.empty();
    float shakes = _loops ? Whole(layer.shakes) : layer.shakes;

    Band band;
    std::size_t partialCount = layer.voice.partials.size();
    std::vector<float> phases(partialCount, 0.0f);
    std::vector<float> steps(partialCount, 0.0f);
    std::vector<float> gains(partialCount, 0.0f);
    float loudness = 0;
    float loudnessStep = 0;
    for (int i = 0; i < count; ++i) {
      if (i % kStride == 0) {
        float share = static_cast<float>(i) / static_cast<float>(count);
        float seconds = static_cast<float>(i) / kRate;
        float hertz = Along(pitch, share);
        float next =
            gain * layer.gain *
            Envelope(layer, seconds + kStride / kRate, length, fadeIn, fadeOut, isNoise && isEndless);
        if (layer.shakeBy > 0)
          next *= 1 - layer.shakeBy * (0.5f + 0.5f * Sine((at + seconds) * shakes + 0.25f));
        loudnessStep = (next - loudness) / kStride;
        if (isNoise) {
          band.Tune(hertz, layer.width);
        } else {
          TunePartials(layer, hertz, Along(layer.mouth, share), seconds / length, steps, gains);
        }
      }
      loudness += loudnessStep;
      float value = 0;
      if (isNoise) {
        value = band(_chance());
      } else {
        for (std::size_t k = 0; k < partialCount; ++k) {
          phases[k] += steps[k];
          if (phases[k] >= 1) phases[k] -= 1;
          value += gains[k] * Sine(phases[k]);
        }
      }
      if (!Write(first + static_cast<std::size_t>(i), value * loudness, layer.pan)) return;
    }
  }

  // The nearest rate that fits the loop a whole number of times.
  float Whole(float hertz) const { return std::round(hertz * _recipe.length) / _recipe.length; }

  static float Envelope(const SoundLayer& layer, float seconds, float length, float fadeIn, float fadeOut,
                        bool keepsPower) {
    float in = std::min(1.0f, seconds / fadeIn);
    float out = std::clamp((length - seconds) / fadeOut, 0.0f, 1.0f);
    if (keepsPower) return std::sqrt(in * out);
    return layer.held ? in * out : in * out * std::exp(-5.5f * seconds / length);
  }

  static void TunePartials(const SoundLayer& layer, float hertz, float mouth, float share,
                           std::vector<float>& steps, std::vector<float>& gains) {
    for (std::size_t k = 0; k < steps.size(); ++k) {
      const SoundVoice::Partial& partial = layer.voice.partials[k];
      float own = hertz * partial.ratio;
      steps[k] = std::min(own / kRate, 0.5f);
      gains[k] = own > kRate * 0.42f ? 0 : partial.gain;
      if (layer.voice.hasMouth) {
        // Two humps, as a throat makes them.
        float first = std::log2(own / mouth) / 0.55f;
        float second = std::log2(own / (mouth * 2.7f)) / 0.4f;
        gains[k] *= std::exp(-first * first) + 0.35f * std::exp(-second * second) + 0.03f;
      } else if (!layer.held && partial.decay < 1) {
        gains[k] *= std::exp(-5.5f * share * (1 / partial.decay - 1));
      }
    }
  }

  bool Write(std::size_t frame, float value, float pan) {
    std::size_t count = _sides[0].size();
    if (frame >= count && !_loops) return false;
    frame %= count;
    if (_sides.size() == 1) {
      _sides[0][frame] += value;
    } else {
      _sides[0][frame] += value * std::sqrt(0.5f - pan / 2);
      _sides[1][frame] += value * std::sqrt(0.5f + pan / 2);
    }
    return true;
  }

  void AddRoom() {
    for (std::size_t side = 0; side < _sides.size(); ++side) {
      Room room(side == 0 ? 0 : 37);
      std::vector<float> dry = _sides[side];
      // In a loop, the end is still in the room when it begins again.
      for (bool heard : {false, true}) {
        if (!heard && !_loops) continue;
        for (std::size_t i = 0; i < dry.size(); ++i) {
          float echo = room(dry[i]);
          if (heard) _sides[side][i] += echo * _recipe.room;
        }
      }
    }
  }

  void DieAway() {
    for (auto& side : _sides) {
      auto fade = std::min(side.size(), static_cast<std::size_t>(0.03f * kRate));
      for (std::size_t i = 0; i < fade; ++i)
        side[side.size() - 1 - i] *= static_cast<float>(i) / static_cast<float>(fade);
    }
  }

  // As loud as all others: measured where it is loudest, with the ear's dullness for what is low.
  float Loudness() const {
    constexpr std::size_t kWindow = 1600;
    double loudest = 1e-9;
    for (const auto& side : _sides) {
      float low = 0;
      double sum = 0;
      for (std::size_t i = 0; i < side.size(); ++i) {
        low += 0.055f * (side[i] - low);  // below 300 hertz
        float heard = side[i] - 0.8f * low;
        sum += heard * heard;
        if (i % kWindow == kWindow - 1 || i + 1 == side.size()) {
          loudest = std::max(loudest, sum / kWindow);
          sum = 0;
        }
      }
    }
    return static_cast<float>(std::sqrt(loudest));
  }

  SoundSamples Finished() const {
    constexpr float kUsualLoudness = 0.17f;
    float gain = _recipe.loudness * kUsualLoudness / Loudness();
    SoundSamples samples;
    samples.channels = static_cast<int>(_sides.size());
    samples.values.reserve(_sides[0].size() * _sides.size());
    for (std::size_t i = 0; i < _sides[0].size(); ++i) {
      for (const auto& side : _sides) {
        float value = side[i] * gain;
        value = value / std::sqrt(1 + value * value * 1.6f);  // peaks bend before they would break
        samples.values.push_back(static_cast<std::int16_t>(value * 32000));
      }
    }
    return samples;
  }

  const SoundRecipe& _recipe;
  bool _loops;
  Chance _chance;
  std::vector<std::vector<float>> _sides;
};

}  // namespace

SoundSamples Render(const SoundRecipe& recipe, bool loops) { return Renderer(recipe, loops).Make(); }
