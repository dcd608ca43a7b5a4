#pragma once
#include <array>
#include <string>
#include <vector>

#include "engine/core/data/described.h"

// How loud a sample of an event is, by a global parameter such as "Rain".
struct SoundCurve {
  std::string Sample, Parameter;  // without a sample it is for all
  std::vector<float> Points;      // x, gain, x, gain ...: straight lines between, level beyond

  float At(float x) const;

  DESCRIBE(Sample, Parameter, Points)
};

// A line of assets/sounds/events.json: what is heard under a path. sounds.md beside it explains the fields.
struct SoundEvent {
  std::string Path;
  std::string Group;  // sfx, music or ambience
  std::vector<std::string> Samples;
  bool Loop = false;
  float Volume = 0;                  // in decibels
  std::array<float, 2> Pitch{0, 0};  // semitones: one is drawn between these
  float CoolDown = 0;                // seconds
  int32_t Rank = 0;                  // of all that begin together only the highest is heard; 0 always is
  std::vector<SoundCurve> Curves;

  bool IsMusic() const { return Group == "music"; }

  DESCRIBE(Path, Group, Samples, Loop, Volume, Pitch, CoolDown, Rank, Curves)
};
