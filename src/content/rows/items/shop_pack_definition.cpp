/*
 * Converts a shop pack's reward kind between the text that is stored and the enum that code uses.
 */
#include "content/rows/items/shop_pack_definition.h"

#include "engine/core/data/enums.h"
#include "engine/core/log/log.h"

void ShopPackDefinition::AfterLoad() {
  const auto type = ParseEnum<RewardTypes>(_rewardTypeString);
  RewardType = type.value_or(RewardTypes::Unknown);
  // A pack without an ID gets Unknown without an error in the log.
  if (!type && !ID.empty())
    Log::Error("Error parsing RewardType " + _rewardTypeString + " while deserializing ShopPackDefinition " +
               ToString());
}

// Must run before the row is written: only the text is a described column, so a changed RewardType
// would otherwise be lost.
void ShopPackDefinition::BeforeStore() { _rewardTypeString = NameOf(RewardType); }

std::string ShopPackDefinition::ToString() const {
  return "ShopPackDefinition(" + NameOf(RewardType) + ", PackID:" + ID + ", RewardID:" + RewardID +
         ", PackName:" + PackName + ")";
}
