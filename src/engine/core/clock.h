#pragma once
#include <cstdint>

// The frame's times in seconds. They stand still within a frame, and a test can set and step them.
// The game's own clock (with its saved offset) is the game's TimeManager.
class Clock {
 public:
  static float Delta();                                    // scaled; at most a third of a second
  static float UnscaledDelta();                            // at most a third of a second
  static double Time();                                    // since the start, scaled
  static double UnscaledTime();
  static double RealTime();                                // goes on within a frame; sees the whole of a long gap
  static uint64_t FrameNumber();

  static float Scale();
  static void SetScale(float scale);

  // Called by the frame loop, or by a test: a new frame, this long after the last.
  static void Step(double seconds);
  // From now on real time is what Step adds up, not what the machine's clock says.
  static void SetStepped(bool isStepped);
  static void Reset();
};
