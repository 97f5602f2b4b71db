/*
 * Keeps an SDL audio device open from a thread of its own, which looks again every three seconds.
 * While no real device opens, SDL's dummy driver calls for samples instead, so that the mix moves
 * on.
 */
#include "engine/sound/SoundDevice.h"

#include <SDL2/SDL.h>

#include <condition_variable>
#include <mutex>

#include "engine/base/Log.h"
#include "engine/sound/Synth.h"

void SoundDevice::Open() {
  if (!_keeper.joinable()) _keeper = std::jthread([this](const std::stop_token& end) { Keep(end); });
}

void SoundDevice::Keep(const std::stop_token& end) {
  constexpr auto kPatience = std::chrono::seconds(3);
  // It guards nothing, but waiting needs a lock. A request to stop ends the wait at once.
  std::mutex mutex;
  std::unique_lock lock(mutex);
  std::condition_variable_any rest;
  do {
    // SDL calls the id 0 stopped, so the first pass opens the device.
    if (_isSilent || SDL_GetAudioDeviceStatus(_id) == SDL_AUDIO_STOPPED) Renew();
  } while (!rest.wait_for(lock, end, kPatience, [&] { return end.stop_requested(); }));
  SDL_AudioQuit();
}

void SoundDevice::Renew() {
  _id = Open(nullptr);
  bool wasSilent = std::exchange(_isSilent, _id == 0);
  if (_isSilent && !wasSilent) Log::Warning(fmt::format("the game is silent: {}", SDL_GetError()));
  if (_isSilent) _id = Open("dummy");
  // SDL opens devices paused.
  SDL_PauseAudioDevice(_id, 0);
}

// The driver starts anew, too: with its server it has lost its own connection.
std::uint32_t SoundDevice::Open(const char* driver) {
  // This also closes what the driver before had open, so the old id needs no closing.
  if (SDL_AudioInit(driver) != 0) return 0;
  // Asked for a sound card that isn't there, the system's library complains at length: once is enough.
  if (_isSilent && SDL_GetNumAudioDevices(0) == 0) return 0;
  SDL_AudioSpec wanted{};
  wanted.freq = SoundSamples::kRate;
  wanted.format = AUDIO_F32SYS;
  wanted.channels = 2;
  wanted.samples = 512;
  wanted.userdata = this;
  wanted.callback = [](void* self, std::uint8_t* bytes, int count) {
    auto& device = *static_cast<SoundDevice*>(self);
    if (device._isPaused) {
      std::fill_n(bytes, count, std::uint8_t{0});
    } else {
      // The count is in bytes: 4096 are 512 frames of two floats.
      device._mix(reinterpret_cast<float*>(bytes), count / static_cast<int>(2 * sizeof(float)));
    }
  };
  return SDL_OpenAudioDevice(nullptr, 0, &wanted, nullptr, 0);
}
