/*
 * Keeps the frame's times in one shared record. Step moves them on once a frame, so reads in
 * between agree; only RealTime may ask the machine's clock on each call.
 */
#include "engine/core/run/clock.h"

#include <algorithm>
#include <chrono>

namespace {

constexpr double LongestFrame = 1.0 / 3;

double MachineTime() {
  return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}

struct Times {
  double delta = 0, unscaledDelta = 0;
  double time = 0, unscaledTime = 0;
  float scale = 1;
  uint64_t frameNumber = 0;
  bool isStepped = false;
  double steppedTime = 0;
  double start = MachineTime();
};
Times times;

}  // namespace

float Clock::Delta() { return static_cast<float>(times.delta); }
float Clock::UnscaledDelta() { return static_cast<float>(times.unscaledDelta); }
double Clock::Time() { return times.time; }
double Clock::UnscaledTime() { return times.unscaledTime; }
double Clock::RealTime() { return times.isStepped ? times.steppedTime : MachineTime() - times.start; }
uint64_t Clock::FrameNumber() { return times.frameNumber; }

float Clock::Scale() { return times.scale; }
void Clock::SetScale(float scale) { times.scale = scale; }

void Clock::Step(double seconds) {
  ++times.frameNumber;
  times.steppedTime += seconds;
  // Only the frame's times are capped: a step of 2 s at scale 0.5 adds 1/3 to the unscaled time
  // and 1/6 to the scaled, but the whole 2 to steppedTime.
  times.unscaledDelta = std::min(seconds, LongestFrame);
  times.unscaledTime += times.unscaledDelta;
  times.delta = times.unscaledDelta * times.scale;
  times.time += times.delta;
}

void Clock::SetStepped(bool isStepped) { times.isStepped = isStepped; }

// The fresh record reads the machine's clock for `start` again, and goes back to scale 1 and
// unstepped time.
void Clock::Reset() { times = {}; }
