/*
 * Fills RarityEnum from the text in Rarity after loading, and warns when that text is invalid.
 */
#include "content/rows/rewards/reward_bundle.h"

#include "content/rows/enum_column.h"
#include "engine/core/log/log.h"

void RewardBundle::AfterLoad() {
  RarityEnum = ReadEnumColumn(Rarity, Rarities::None,
                              [this] { Log::Warning("Invalid rarity in reward bundle " + ItemName + ": " + Rarity); });
}
