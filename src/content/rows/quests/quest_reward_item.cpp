/*
 * Turns the kind text of a quest's reward line into its enum value; text that doesn't parse is
 * logged as an error and gives Unknown.
 */
#include "content/rows/quests/quest_reward_item.h"

#include "engine/core/data/enums.h"
#include "engine/core/log/log.h"

void QuestRewardItem::AfterLoad() {
  const auto type = ParseEnum<RewardTypes>(_itemTypeString);
  if (!type) Log::Error("Error parsing RewardType " + _itemTypeString + " while deserializing RewardItemBundle");
  RewardType = type.value_or(RewardTypes::Unknown);
}
