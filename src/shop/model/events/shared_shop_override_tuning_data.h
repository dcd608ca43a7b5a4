#pragma once
#include <string>
#include <vector>

#include "content/rows/items/shop_pack_definition.h"
#include "content/rows/rewards/reward_bundle.h"

// The part of an event's tuning that changes the shop while the event runs.
struct SharedShopOverrideTuningData {
  std::vector<std::string> ShopPacks;                 // that it starts
  std::vector<ShopPackDefinition> ShopPackOverrides;  // in place of the table's rows, or beside them
  std::vector<RewardBundle> RewardBundleOverrides;
  DESCRIBE(ShopPacks, ShopPackOverrides, RewardBundleOverrides)
};
