#pragma once
#include "engine/core/data/described.h"

// power = Multiplier * (StaticPassiveSpeed + loyalty / LoyaltyDivideConst), by assets/settings/sanctuary_power.json.
struct SanctuaryPowerLevelTuningConstants {
  float Multiplier = 1.1f;
  float StaticPassiveSpeed = 1;
  float LoyaltyDivideConst = 1;
  float LoyaltyFromLessons = 0;  // no level is reached sooner by what the tutorials give
  DESCRIBE(Multiplier, StaticPassiveSpeed, LoyaltyDivideConst, LoyaltyFromLessons)
};
