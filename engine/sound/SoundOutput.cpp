/*
 * Start finds the samples of a clip or orders them from a worker, and adds an entry to the list of
 * what plays. The thread of the sound card walks that list in Mix, adds each entry to the output
 * and drops those that are over. The other calls only change an entry under the same mutex, and
 * the mixer then fades towards the new state. An entry whose samples aren't ready stands still
 * until they are.
 */
#include "engine/sound/SoundOutput.h"

#include <condition_variable>
#include <deque>
#include <mutex>
#include <random>
#include <thread>

#include "engine/base/Device.h"
#include "engine/sound/Sound.h"
#include "engine/sound/SoundDevice.h"
#include "engine/sound/Synth.h"

namespace {

// The samples of one clip, which a worker is still making at first.
struct Made {
  SoundRecipe recipe;
  bool loops;
  SoundSamples samples;
  // Set after the samples are written, and read before they are looked at: this order is what lets
  // the mixer read them without a lock.
  std::atomic<bool> isReady = false;
};

// Makes samples off the main thread, the latest wish first.
class Workshop {
 public:
  void Make(std::shared_ptr<Made> wish) {
    {
      std::lock_guard lock(_mutex);
      _wishes.push_back(std::move(wish));
    }
    if (!_thread.joinable()) _thread = std::jthread([this](std::stop_token end) { Work(end); });
    _hasWish.notify_one();
  }

 private:
  void Work(std::stop_token end) {
    while (!end.stop_requested()) {
      std::shared_ptr<Made> wish;
      {
        std::unique_lock lock(_mutex);
        // False only when the end was asked for and no wish is left.
        if (!_hasWish.wait(lock, end, [this] { return !_wishes.empty(); })) return;
        wish = std::move(_wishes.back());
        _wishes.pop_back();
      }
      // Done without the lock, so that Make needn't wait for a long piece to be finished.
      wish->samples = Render(wish->recipe, wish->loops);
      wish->isReady = true;
    }
  }

  std::mutex _mutex;
  std::condition_variable_any _hasWish;
  std::deque<std::shared_ptr<Made>> _wishes;
  std::jthread _thread;
};

struct Playing {
  SoundOutput::Voice id;
  std::string clip;
  std::shared_ptr<Made> made;
  bool loops;
  std::int64_t wait;  // frames until it begins
  float speed = 1;
  float from = 0;  // the share of a loop at which it begins
  double at = 0;   // frames
  float volume;
  float heard = 0;  // follows the volume
  bool paused = false;
  bool ends = false;
};

class Output {
 public:
  void SetPaused(bool paused) { _device.SetPaused(paused); }

  SoundOutput::Voice Start(const SoundClip& clip, float delay, bool loops, float volume) {
    // 0 is no voice; ids begin at 1, and Change ignores 0.
    if (!Device::HasScreen()) return 0;
    _device.Open();
    // Comes before the lock, so the sound card's thread isn't kept waiting. The maps it uses have
    // no lock, so Start must be called from one thread only.
    std::shared_ptr<Made> made = SamplesOf(clip, loops);
    // What is heard again and again never begins quite alike.
    bool varies = made->recipe.differs > 0;
    auto between = [this](float from, float to) { return std::uniform_real_distribution(from, to)(_chance); };
    auto wait = static_cast<std::int64_t>(delay * SoundSamples::kRate);
    std::lock_guard lock(_mutex);
    // Two at the very same moment would only be louder, and hollow.
    bool isTwin = !loops && std::ranges::any_of(_playing, [&](const Playing& one) {
      return one.clip == clip.Name() && one.at == 0 && one.wait == wait && one.volume >= volume &&
             !one.loops && !one.paused && !one.ends;
    });
    if (isTwin) return 0;
    _playing.push_back({.id = ++_lastId,
                        .clip = clip.Name(),
                        .made = std::move(made),
                        .loops = loops,
                        .wait = wait,
                        .speed = varies && !loops ? between(0.97f, 1.03f) : 1,
                        .from = varies && loops ? between(0, 0.99f) : 0,
                        .volume = volume});
    return _lastId;
  }

  // A voice that is over is no longer in the list, and as ids aren't used twice, an old one
  // changes nothing.
  template <class F>
  void Change(SoundOutput::Voice voice, F change) {
    if (!voice) return;
    std::lock_guard lock(_mutex);
    for (Playing& one : _playing) {
      if (one.id == voice) change(one);
    }
  }

 private:
  std::shared_ptr<Made> SamplesOf(const SoundClip& clip, bool loops) {
    const SoundRecipe& recipe = RecipeOf(clip.Name());
    // All is soon made again. Music is big, and kept only while it plays; effects, until there are many.
    constexpr std::size_t kKept = 200;
    bool isFull = _made.size() >= kKept;
    if (isFull || recipe.stereo) {
      std::erase_if(_made, [&](const auto& one) {
        // A count of 1 means that only the map holds it. Voices and waiting wishes hold it as
        // well, so nothing is dropped while it plays or is being made, and the map can grow beyond
        // kKept.
        return one.second.use_count() == 1 && (isFull || one.second->recipe.stereo);
      });
    }
    // What is short is heard often: it takes turns with others of its kind.
    constexpr int kVersions = 4;
    bool isShort = !loops && recipe.differs > 0 && recipe.length < 1.5f;
    int version = isShort ? _turns[clip.Name()]++ % kVersions : 0;
    std::shared_ptr<Made>& made = _made[{clip.Name(), loops, version}];
    if (!made) {
      made = std::make_shared<Made>();
      made->recipe = recipe;
      // The renderer sets the lowest bit of the seed, so seeds that lie 1 apart can give the same
      // sound. These lie far enough apart.
      made->recipe.seed += static_cast<std::uint32_t>(version) * 7919;
      made->loops = loops;
      (recipe.stereo ? _musicShop : _effectShop).Make(made);
    }
    return made;
  }

  // Runs on the thread of the sound card.
  void Mix(float* out, int frames) {
    std::lock_guard lock(_mutex);
    std::fill_n(out, frames * 2, 0.0f);
    for (Playing& one : _playing) MixOne(one, out, frames);
    // An ended voice stays until it has faded. If it is paused, or its samples aren't there yet,
    // it goes at once.
    std::erase_if(_playing, [](const Playing& one) {
      return one.ends && (one.heard < 1e-3f || one.paused || !one.made->isReady);
    });
    // 0.1 stays nearly 0.1, 1 becomes 0.71 and 3 becomes 0.95; the sum never goes beyond 1.
    for (int i = 0; i < frames * 2; ++i) out[i] /= std::sqrt(1 + out[i] * out[i]);  // many at once stay soft
  }

  static void MixOne(Playing& one, float* out, int frames) {
    constexpr float kFollow = 0.004f;  // some 10 ms
    // From full loudness to the 0.001 that counts as silence it takes about 11500 frames.
    constexpr float kRingOut = 0.0006f;
    if (!one.made->isReady) return;
    const SoundSamples& samples = one.made->samples;
    auto count = static_cast<std::size_t>(samples.FrameCount());
    auto channels = static_cast<std::size_t>(samples.channels);
    bool silent = one.paused || one.ends;
    for (int i = 0; i < frames; ++i) {
      if (one.wait > 0) {
        // It was never heard, so there is nothing to fade, and Mix can drop it.
        if (one.ends) one.heard = 0;
        if (!one.paused) --one.wait;
        continue;
      }
      if (one.from > 0) {
        // Used once, as the exchange leaves 0: with 1000 frames, 0.25 begins at frame 250. It
        // fades in from there, since it starts in the middle of the sound.
        one.at = std::floor(std::exchange(one.from, 0) * static_cast<float>(count));
      } else if (one.at == 0 && !silent && one.heard == 0) {
        // From its first frame a sound has its full volume at once, or its attack would be lost in
        // the fade.
        one.heard = one.volume;
      }
      one.heard += ((silent ? 0 : one.volume) - one.heard) * (silent ? kRingOut : kFollow);
      // The place is kept, so a paused voice goes on from here.
      if (silent && one.heard < 1e-3f) return;
      if (one.at >= count) {
        one.ends = true;
        one.heard = 0;
        return;
      }
      auto frame = static_cast<std::size_t>(one.at);
      auto between = static_cast<float>(one.at - static_cast<double>(frame));
      const std::int16_t* value = &samples.values[frame * channels];
      // The last frame has none after it and is its own neighbour.
      const std::int16_t* next = frame + 1 < count ? value + channels : value;
      for (std::size_t side : {0, 1}) {
        std::size_t channel = side % channels;
        auto now = static_cast<float>(value[channel]);
        // At 10.25, three quarters of frame 10 and one quarter of frame 11 are heard. With one
        // channel, both sides read it.
        out[2 * i + side] += one.heard * (now + (next[channel] - now) * between) / 32768;
      }
      one.at += one.speed;
      // Loops run at speed 1 from a whole frame, so no fraction is lost here.
      if (one.at >= count && one.loops) one.at = 0;
    }
  }

  SoundOutput::Voice _lastId = 0;
  std::mutex _mutex;  // over what plays, which the sound card's thread looks at, too
  std::vector<Playing> _playing;
  std::map<std::tuple<std::string, bool, int>, std::shared_ptr<Made>> _made;
  std::unordered_map<std::string, int> _turns;
  std::minstd_rand _chance;
  Workshop _effectShop;
  Workshop _musicShop;
  // Its callback uses the members above, so it has to be gone before they are.
  SoundDevice _device{[this](float* out, int frames) { Mix(out, frames); }};  // last: it ends first
};

Output& TheOutput() {
  static Output output;
  return output;
}

}  // namespace

namespace SoundOutput {

void SetPaused(bool paused) { TheOutput().SetPaused(paused); }

Voice Start(const SoundClip& clip, float delay, bool loops, float volume) {
  return TheOutput().Start(clip, delay, loops, volume);
}
void SetVolume(Voice voice, float volume) {
  TheOutput().Change(voice, [&](Playing& one) { one.volume = volume; });
}
void SetPaused(Voice voice, bool paused) {
  TheOutput().Change(voice, [&](Playing& one) { one.paused = paused; });
}
void Stop(Voice voice) {
  TheOutput().Change(voice, [](Playing& one) { one.ends = true; });
}

}  // namespace SoundOutput
