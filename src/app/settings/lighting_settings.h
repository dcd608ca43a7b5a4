#pragma once
#include "engine/core/data/described.h"
#include "engine/core/values/curve.h"

// How day and night colour the sanctuary.
struct LightingSettings {
  bool EnableTimeOfDay = false;
  double DayCycleSpeed = 0;  // days that pass in a real one
  bool UseDayCycleLightingCurve = false;
  Curve DayCycleLightingCurve;  // from the part of the day to the part of daylight

  DESCRIBE(EnableTimeOfDay, DayCycleSpeed, UseDayCycleLightingCurve, DayCycleLightingCurve)
};
