#pragma once
#include <algorithm>
#include <cstdint>
#include <vector>

#include "engine/core/data/described.h"

// What a met request is worth (assets/settings/live_stream_tuning.json).
struct LiveStreamTuningConstants {
  std::vector<float> RequirementCountToMultiplier;  // by a request's complexity - 1
  std::vector<float> NPCFavCountToMultiplier;       // by the viewer's favourites that were hit
  float TierBase = 1, TierAdd = 0.2f;
  float ComboMultiplier = 1, ComboBase = 1;
  float DogFavoriteBase = 1;                     // for each of the dog's own favourites
  float SanctuaryPowerLevelToPointsMult = 0.1f;  // starting points for each point of power and second of the stream
  float SanctuaryPowerLevelToBuffMult = 0.01f;   // what each point of power adds to the worth of a request

  float GetMultiplierForRequirementCount(int32_t count) const { return At(RequirementCountToMultiplier, count); }
  float GetMultiplierForNPCFavCount(int32_t count) const { return At(NPCFavCountToMultiplier, count); }

 private:
  static float At(const std::vector<float>& table, int32_t count) {
    return table.empty() ? 1 : table[std::clamp(count, 0, static_cast<int32_t>(table.size()) - 1)];
  }
  DESCRIBE(RequirementCountToMultiplier, NPCFavCountToMultiplier, TierBase, TierAdd, ComboMultiplier, ComboBase,
           DogFavoriteBase, SanctuaryPowerLevelToPointsMult, SanctuaryPowerLevelToBuffMult)
};
