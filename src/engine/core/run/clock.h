#pragma once
#include <cstdint>

// The frame's times in seconds. They stand still within a frame, and a test can set and step them.
// The game's own clock (with its saved offset) is the game's TimeManager.
namespace Clock {

inline constexpr float FixedDelta = 0.02f;  // the length of a fixed step, in scaled time

float Delta();  // scaled; the frame counts as a third of a second at most
float UnscaledDelta();
double Time();  // since the start, scaled
double UnscaledTime();
double RealTime();  // goes on within a frame and sees the whole of a long gap
uint64_t FrameNumber();

float Scale();
void SetScale(float scale);

// Called by the frame loop, or by a test: a new frame, this long after the last.
void Step(double seconds);
// Whether real time is what Step has added up, not what the machine's clock says.
void SetStepped(bool isStepped);
void Reset();

}  // namespace Clock
