#pragma once
#include <atomic>
#include <functional>
#include <thread>

// The way to the loudspeaker. It may be lost and come back, or come after the game, as sound servers do, so
// it is looked for again every few seconds. What isn't heard goes on all the same.
class SoundDevice {
 public:
  // Fills frames of two channels, on the thread of the sound card.
  using Mix = std::function<void(float* out, int frames)>;

  explicit SoundDevice(Mix mix) : _mix(std::move(mix)) {}

  // From now on. Asked again, it changes nothing.
  void Open();
  void SetPaused(bool paused) { _isPaused = paused; }

 private:
  void Keep(const std::stop_token& end);
  void Renew();
  std::uint32_t Open(const char* driver);

  Mix _mix;
  std::atomic<bool> _isPaused = false;
  std::uint32_t _id = 0;
  bool _isSilent = false;
  std::jthread _keeper;  // looking for a device can take longer than a frame
};
