/*
 * Converts the reward kind and the mess kind of a row between stored names and enums, in both
 * directions.
 */
#include "content/rows/world/cleanup_item.h"

#include "engine/core/data/enums.h"
#include "engine/core/log/log.h"

void CleanupItem::AfterLoad() {
  const auto reward = ParseEnum<RewardTypes>(_rewardTypeString);
  // A row without an ID takes the fallback values silently; only rows with an ID log an error.
  if (!reward && !ID.empty())
    Log::Error("Error parsing RewardType " + _rewardTypeString + " while deserializing " + ToString());
  RewardType = reward.value_or(RewardTypes::Unknown);

  const auto type = ParseEnum<CleanupItemTypes>(_cleanupTypeString);
  if (!type && !ID.empty())
    Log::Error("Error parsing CleanupType " + _cleanupTypeString + " while deserializing " + ToString());
  CleanupType = type.value_or(CleanupItemTypes::POOP);
}

void CleanupItem::BeforeStore() {
  _rewardTypeString = NameOf(RewardType);
  _cleanupTypeString = NameOf(CleanupType);
}
