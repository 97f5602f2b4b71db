/*
 * Advance moves a scaled and an unscaled clock together once a frame; the calendar is the
 * machine's until a value of zero or more is set, and then lives on what Advance adds.
 */
#include "engine/scene/Clock.h"

#include <atomic>
#include <chrono>

namespace Clock {
namespace {

float delta = 0;
float realDelta = 0;
double time = 0;
double realTime = 0;
std::int64_t frame = 0;
float timeScale = 1;
std::atomic<std::int64_t> setUtcMillis{-1};

}  // namespace

float DeltaTime() { return delta; }
float RealDelta() { return realDelta; }
double Time() { return time; }
double RealTime() { return realTime; }
std::int64_t Frame() { return frame; }

float TimeScale() { return timeScale; }
void SetTimeScale(float scale) { timeScale = scale < 0 ? 0 : scale; }

std::int64_t UtcMillis() {
  // One read serves both test and answer, so another thread can't change the value in between.
  if (std::int64_t set = setUtcMillis; set >= 0) return set;
  auto sinceEpoch = std::chrono::system_clock::now().time_since_epoch();
  return std::chrono::duration_cast<std::chrono::milliseconds>(sinceEpoch).count();
}

void SetUtcMillis(std::int64_t millis) { setUtcMillis = millis; }

void RestartTime() { time = 0; }

void Advance(float realSeconds) {
  static double unspentMillis = 0;
  realDelta = realSeconds;
  delta = realSeconds * timeScale;
  realTime += realSeconds;
  time += delta;
  ++frame;
  if (setUtcMillis >= 0) {
    // The rest below a millisecond waits for the next frame: at 1/60 s three frames add 16, 17 and
    // 17, together 50.
    unspentMillis += realSeconds * 1000.0;
    auto whole = static_cast<std::int64_t>(unspentMillis);
    unspentMillis -= static_cast<double>(whole);
    setUtcMillis += whole;
  }
}

}  // namespace Clock
