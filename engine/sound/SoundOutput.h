#pragma once
#include <cstdint>

class SoundClip;

// What makes sounds heard, as soon as the game has its window. Without one, or without a sound card, the game
// runs all the same and takes the same time, only in silence.
namespace SoundOutput {

// The app is in the background: everything stands still.
void SetPaused(bool paused);

// One sound that is heard, or will be. Sounds come and go softly, so that nothing clicks.
using Voice = std::uint64_t;

Voice Start(const SoundClip& clip, float delay, bool loops, float volume);
void SetVolume(Voice voice, float volume);
void SetPaused(Voice voice, bool paused);
void Stop(Voice voice);

}  // namespace SoundOutput
