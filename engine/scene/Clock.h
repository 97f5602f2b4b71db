#pragma once
#include <cstdint>

// The one reader of the machine's clock. Game time follows the time scale; real time doesn't, but stands
// still while the app is in the background.
namespace Clock {

constexpr float kFrame = 1.0f / 60;

float DeltaTime();     // game seconds of this frame
float RealDelta();     // real seconds of this frame
double Time();         // game seconds since the start
double RealTime();     // real seconds since the start
std::int64_t Frame();  // frames since the start

float TimeScale();
void SetTimeScale(float scale);

// Calendar time, in milliseconds since 1970. Safe to call from any thread.
std::int64_t UtcMillis();
// Sets the calendar, for tests: it goes on from there with real time. Below zero gives it back to the
// machine.
void SetUtcMillis(std::int64_t millis);

// For a game that starts anew in the same process: its game time is zero again.
void RestartTime();
// Begins the next frame; only `World::Frame` calls it.
void Advance(float realSeconds);

}  // namespace Clock
