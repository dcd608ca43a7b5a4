/*
 * Looks up a dog's values by level, with one shared rule for levels outside a list; rewards alone
 * need an exact level.
 */
#include "content/rows/dogs/dog_description.h"

#include <algorithm>

namespace {

template <class Number>
Number Nearest(const std::vector<Number>& list, int64_t index) {
  // With 5 entries, index 8 gives entry 4 and index -1 gives entry 0. The empty case comes first
  // because clamp needs an upper bound that isn't below 0.
  return list.empty() ? Number{} : list[std::clamp<int64_t>(index, 0, list.size() - 1)];
}

}  // namespace

// This index is used as it is, while the calls below subtract 1 from a level.
int32_t DogDescription::GetXpRequirementForLevel(int32_t index) const { return Nearest(_xpGainPerLevel, index); }

// Level 1 reads entry 0. The ll makes the subtraction 64 bits wide, so even the lowest int32_t
// can't overflow.
int32_t DogDescription::MaxFeedChargesForLevel(int32_t level) const { return Nearest(MaxFeedCharges, level - 1ll); }

int32_t DogDescription::MaxPettingChargesForLevel(int32_t level) const {
  return Nearest(MaxPettingCharges, level - 1ll);
}

float DogDescription::LPMPerPetForLevel(int32_t level) const { return Nearest(LPMPerPet, level - 1ll); }

float DogDescription::PettingChargeCooldownForLevel(int32_t level) const {
  return Nearest(PettingChargeCooldown, level - 1ll);
}

std::string DogDescription::GetRewardForLevel(int32_t level) const {
  // The first entry for the level wins if there are several.
  const auto found = std::ranges::find(ChapterRewardBundleIDs, level, &LevelReward::Level);
  return found == ChapterRewardBundleIDs.end() ? "" : found->RewardBundle;
}
