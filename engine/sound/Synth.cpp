#include "engine/sound/Synth.h"

#include <numbers>

namespace {

constexpr float kRate = SoundSamples::kRate;
constexpr std::size_t kStride = 32;  // samples between two looks at what changes slowly

// A sine by its phase, in turns from 0 on. It is quick, for most of the work is done here.
float Sine(float turns) {
  float half = turns - static_cast<float>(static_cast<int>(turns)) - 0.5f;
  float square = half * half;
  return half *
         (-6.2831f + square * (41.3332f + square * (-81.3999f + square * (74.6744f - square * 33.1649f))));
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
    float turn = 2 * std::numbers::pi_v<float> * std::clamp(middle, 30.0f, kRate * 0.45f) / kRate;
    float damping = FromOctaves(octaves / 2) - FromOctaves(-octaves / 2);
    float share = std::sin(turn) * damping / 2;
    _in = share / (1 + share);
    _back = 2 * std::cos(turn) / (1 + share);
    _back2 = (1 - share) / (1 + share);
    // Wide bands hold more of the noise than narrow ones.
    _gain = 1 / std::sqrt(std::min(1.0f, middle * damping / (kRate / 2)) + 1e-4f);
  }
  float operator()(float in) { return Through(_second, Through(_first, in)) * _gain; }

 private:
  struct State {
    float one = 0;
    float two = 0;
  };

  float Through(State& state, float in) const {
    float out = _in * in + state.one;
    state.one = state.two + _back * out;
    state.two = -_in * in - _back2 * out;
    return out;
  }

  float _in = 0, _back = 0, _back2 = 0, _gain = 1;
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
    float& Next() { return line[at = at + 1 < line.size() ? at + 1 : 0]; }
  };
  std::array<Line, 4> _combs;
  std::array<Line, 2> _smears;
};

// What is struck, rubbed or blown at: every partial of a voice rings in its own pitch.
class Body {
 public:
  Body(const SoundVoice& voice, float hertz, float ring) {
    for (const SoundVoice::Partial& partial : voice.partials) {
      float turn = 2 * std::numbers::pi_v<float> * hertz * partial.ratio / kRate;
      if (turn > 2.8f) continue;
      float keeps = std::exp(-5.5f / (ring * partial.decay * kRate));
      float gain = partial.gain * std::sin(turn) * std::sqrt(1 - keeps * keeps);
      _rings.push_back({2 * keeps * std::cos(turn), keeps * keeps, gain});
    }
  }
  float operator()(float in) {
    float sum = 0;
    for (Ring& ring : _rings) {
      float now = ring.back * ring.last + (in * ring.gain - ring.back2 * ring.last2);
      ring.last2 = std::exchange(ring.last, now);
      sum += now;
    }
    return sum;
  }

 private:
  struct Ring {
    float back, back2, gain;
    float last = 0, last2 = 0;
  };
  std::vector<Ring> _rings;
};

class Renderer {
 public:
  Renderer(const SoundRecipe& recipe, bool loops)
      : _recipe(recipe), _loops(loops), _chance{recipe.seed | 1}, _sides(recipe.stereo ? 2 : 1) {
    // In a loop that is shorter, one hears it pulse.
    constexpr float kShortestLoop = 3;
    if (loops) _rounds = std::max(1, static_cast<int>(std::ceil(kShortestLoop / recipe.length)));
    _length = recipe.length * static_cast<float>(_rounds);
    for (auto& side : _sides) side.resize(static_cast<std::size_t>(_length * kRate));
  }

  SoundSamples Make() {
    for (const SoundLayer& layer : _recipe.layers) Add(layer);
    for (std::size_t i = 0; i < _sides.size(); ++i) {
      if (_recipe.room > 0) {
        Room room(i == 0 ? 0 : 37);
        Filter(_sides[i], [&](float in) { return in + room(in) * _recipe.room; });
      }
      float still = 0;  // what pushes to one side and can't be heard
      Filter(_sides[i], [&](float in) { return in - (still = still * 0.995f + in * 0.005f); });
    }
    if (!_loops) DieAway();
    return Finished();
  }

 private:
  void Add(const SoundLayer& layer) {
    if (layer.ring <= 0) return Repeat(layer);
    std::vector<std::vector<float>> others = _sides;
    for (auto& side : _sides) std::ranges::fill(side, 0.0f);
    Repeat(layer);
    for (std::size_t i = 0; i < _sides.size(); ++i) {
      Filter(_sides[i], Body(layer.through, layer.body * _recipe.tuning, layer.ring));
      std::ranges::transform(_sides[i], others[i], _sides[i].begin(), std::plus());
    }
  }

  // Changes each sample by those before it; in a loop, the end is still heard when it begins again.
  template <class F>
  void Filter(std::vector<float>& side, F filter) const {
    if (_loops) {
      for (std::size_t i = side.size() - std::min<std::size_t>(side.size(), SoundSamples::kRate);
           i < side.size(); ++i)
        filter(side[i]);
    }
    for (float& value : side) value = filter(value);
  }

  void Repeat(const SoundLayer& layer) {
    if (!layer.notes.empty()) {
      for (const auto& note : layer.notes) {
        float lasts = layer.held ? note.length : layer.length > 0 ? layer.length : _recipe.length;
        std::vector<float> pitch = note.pitch > 0 ? std::vector{note.pitch} : layer.pitch;
        Play(layer, note.at, lasts, pitch, note.gain * (1 + 0.12f * _chance()));
      }
      return;
    }
    // What goes on all the time does so through the whole loop; the rest comes again in each round.
    bool goesOn = layer.until <= 0 && (layer.every > 0 || (layer.held && layer.length <= 0));
    int rounds = goesOn ? 1 : _rounds;
    for (int round = 0; round < rounds; ++round) {
      float from = layer.at + static_cast<float>(round) * _recipe.length;
      float to = goesOn ? _length : from - layer.at + (layer.until > 0 ? layer.until : _recipe.length);
      AddGrains(layer, from, to);
    }
  }

  void AddGrains(const SoundLayer& layer, float from, float to) {
    float length = layer.length > 0 ? layer.length : to - from;
    // Whole steps, or the last would be cut off, and in a loop stumble over the first.
    float every = layer.every;
    if (every > 0 && layer.until <= 0) every = _length / std::max(1.0f, std::round(_length / every));
    float stray = std::min(layer.stray, 1.0f);
    for (float at = from; at < to - every / 3;) {
      float wander = FromOctaves((layer.stray + _recipe.differs * 0.01f) * _chance());
      std::vector<float> pitch = layer.pitch;
      for (float& one : pitch) one *= wander * _recipe.tuning;
      float gain = 1 - std::min(stray, 0.8f) * std::abs(_chance());
      if (layer.uneven > 0) gain *= std::pow(std::abs(_chance()), layer.uneven);
      if (!layer.swell.empty()) gain *= Along(layer.swell, (at - from) / (to - from));
      Play(layer, at, length, pitch, gain);
      if (every <= 0) break;
      at += layer.uneven > 0 ? -every * std::log(std::abs(_chance()) + 1e-4f)
                             : every * (1 + 0.6f * stray * _chance());
    }
  }

  // One tone or breath, from its beginning to its end.
  void Play(const SoundLayer& layer, float at, float length, std::vector<float> pitch, float gain) {
    // What sounds through a whole loop goes on under its beginning, so that nobody hears the seam.
    bool isEndless =
        _loops && layer.held && layer.every <= 0 && layer.notes.empty() && length > _length * 0.95f;
    bool isNoise = layer.voice.partials.empty();
    float fadeIn = isEndless ? 0.08f : layer.fadeIn;
    float fadeOut = isEndless ? 0.08f : std::min(0.08f, length / 4);
    if (isEndless) {
      length = _length + fadeOut;
      if (!isNoise) std::ranges::transform(pitch, pitch.begin(), [&](float one) { return Whole(one); });
    }
    auto count = static_cast<int>(length * kRate);
    auto frame = static_cast<std::size_t>(std::max(at, 0.0f) * kRate);
    float shakes = _loops ? Whole(layer.shakes) : layer.shakes;
    std::array sides{std::sqrt(0.5f - layer.pan / 2), std::sqrt(0.5f + layer.pan / 2)};
    if (_sides.size() == 1) sides[0] = 1;

    Band band;
    std::vector<Tone> tones(layer.voice.partials.size());
    float loudness = 0;
    for (int i = 0; i < count; i += static_cast<int>(kStride)) {
      float share = static_cast<float>(i) / static_cast<float>(count);
      float seconds = static_cast<float>(i) / kRate;
      float next = gain * layer.gain *
                   Envelope(layer, seconds + kStride / kRate, length, fadeIn, fadeOut, isNoise && isEndless);
      if (layer.shakeBy > 0)
        next *= 1 - layer.shakeBy * (0.5f + 0.5f * Sine((at + seconds) * shakes + 0.25f));

      std::array<float, kStride> values{};
      if (isNoise) {
        if (i == 0 || pitch.size() > 1) band.Tune(Along(pitch, share), layer.width);
        for (float& value : values) value = band(_chance());
      } else {
        TuneTones(layer, Along(pitch, share), Along(layer.mouth, share), seconds / length, tones);
        for (Tone& tone : tones) tone.AddTo(values);
      }
      for (std::size_t k = 0; k < kStride; ++k)
        values[k] *= loudness + (next - loudness) * static_cast<float>(k) / kStride;
      loudness = next;
      if (!Write(values, frame, sides)) return;
    }
  }

  // Goes on to the next frame, which in a loop may lie at the beginning; false at the end.
  bool Write(const std::array<float, kStride>& values, std::size_t& frame,
             const std::array<float, 2>& gains) {
    for (std::size_t done = 0; done < kStride;) {
      if (frame >= _sides[0].size()) {
        if (!_loops) return false;
        frame %= _sides[0].size();
      }
      std::size_t count = std::min(kStride - done, _sides[0].size() - frame);
      for (std::size_t side = 0; side < _sides.size(); ++side) {
        for (std::size_t i = 0; i < count; ++i) _sides[side][frame + i] += values[done + i] * gains[side];
      }
      frame += count;
      done += count;
    }
    return true;
  }

  // The nearest rate that fits the loop a whole number of times.
  float Whole(float hertz) const { return std::round(hertz * _length) / _length; }

  static float Envelope(const SoundLayer& layer, float seconds, float length, float fadeIn, float fadeOut,
                        bool keepsPower) {
    float in = std::min(1.0f, seconds / fadeIn);
    float out = std::clamp((length - seconds) / fadeOut, 0.0f, 1.0f);
    if (keepsPower) return std::sqrt(in * out);
    return layer.held ? in * out : in * out * std::exp(-5.5f * seconds / length);
  }

  struct Tone {
    float phase = 0;  // in turns
    float step = 0;
    float gain = 0;

    void AddTo(std::array<float, kStride>& values) {
      if (gain < 1e-4f) return;
      for (std::size_t i = 0; i < kStride; ++i)
        values[i] += gain * Sine(phase + step * static_cast<float>(i));
      phase += step * kStride;
      phase -= std::floor(phase);
    }
  };

  static void TuneTones(const SoundLayer& layer, float hertz, float mouth, float share,
                        std::vector<Tone>& tones) {
    for (std::size_t k = 0; k < tones.size(); ++k) {
      const SoundVoice::Partial& partial = layer.voice.partials[k];
      float own = hertz * partial.ratio;
      float& gain = tones[k].gain = own > kRate * 0.42f ? 0 : partial.gain;
      tones[k].step = own / kRate;
      if (layer.voice.hasMouth) {
        // Two humps, as a throat makes them.
        float first = std::log2(own / mouth) / 0.55f;
        float second = std::log2(own / (mouth * 2.7f)) / 0.4f;
        gain *= std::exp(-first * first) + 0.35f * std::exp(-second * second) + 0.03f;
      } else if (!layer.held && partial.decay < 1) {
        gain *= std::exp(-5.5f * share * (1 / partial.decay - 1));
      }
    }
  }

  void DieAway() {
    for (auto& side : _sides) {
      // A longer one, such as water, is heard to end.
      std::size_t fade = std::min(side.size() / 4, static_cast<std::size_t>(0.3f * kRate));
      for (std::size_t i = 0; i < fade; ++i)
        side[side.size() - 1 - i] *= static_cast<float>(i) / static_cast<float>(fade);
    }
  }

  // As loud as all others: measured where it is loudest, with the ear's dullness for what is low. A knock is
  // over before it sounds loud, and is measured by its peak.
  float Loudness() const {
    constexpr std::size_t kWindow = 1600;
    double loudest = 1e-9;
    float peak = 0;
    for (const auto& side : _sides) {
      float low = 0;
      double sum = 0;
      for (std::size_t i = 0; i < side.size(); ++i) {
        low = low * 0.945f + side[i] * 0.055f;  // below 300 hertz
        float heard = side[i] - 0.8f * low;
        sum += heard * heard;
        peak = std::max(peak, std::abs(heard));
        if (i % kWindow == kWindow - 1 || i + 1 == side.size()) {
          loudest = std::max(loudest, sum / kWindow);
          sum = 0;
        }
      }
    }
    return std::max(static_cast<float>(std::sqrt(loudest)), peak / 8);
  }

  SoundSamples Finished() const {
    constexpr float kUsualLoudness = 0.17f;
    float gain = _recipe.loudness * kUsualLoudness / Loudness();
    SoundSamples samples;
    samples.channels = static_cast<int>(_sides.size());
    samples.values.resize(_sides[0].size() * _sides.size());
    for (std::size_t side = 0; side < _sides.size(); ++side) {
      for (std::size_t i = 0; i < _sides[side].size(); ++i) {
        float value = _sides[side][i] * gain;
        value = value / std::sqrt(1 + value * value * 1.6f);  // peaks bend before they would break
        samples.values[i * _sides.size() + side] = static_cast<std::int16_t>(value * 32000);
      }
    }
    return samples;
  }

  const SoundRecipe& _recipe;
  bool _loops;
  int _rounds = 1;  // of the recipe, in one of the loop
  float _length;    // seconds
  Chance _chance;
  std::vector<std::vector<float>> _sides;
};

}  // namespace

SoundSamples Render(const SoundRecipe& recipe, bool loops) { return Renderer(recipe, loops).Make(); }
