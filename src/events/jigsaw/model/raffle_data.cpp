/*
 * Turns a loaded prize's type name into its enum value; an unreadable name is logged and becomes
 * Unknown, without stopping the load.
 */
#include "events/jigsaw/model/raffle_data.h"

#include "engine/core/data/enums.h"
#include "engine/core/log/log.h"

void RaffleItem::AfterLoad() {
  const auto type = ParseEnum<RewardTypes>(_itemType);
  if (!type)
    Log::Error("Error parsing RewardType '" + _itemType + "' while deserializing RewardItemBundle with item ID '" + ID +
               "'");
  RewardType = type.value_or(RewardTypes::Unknown);
}
