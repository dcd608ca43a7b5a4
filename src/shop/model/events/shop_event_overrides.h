#pragma once
#include "shop/model/events/shared_shop_override_tuning_data.h"

// What an event hands to the shop when it begins, and takes back when it ends.
//
//   _overrides.LoadFromTuningData(tuning);
//   _shopManager.LoadOverrides(_overrides, true);
struct ShopEventOverrides {
  std::vector<ShopPackDefinition> ShopPackOverrides;
  std::vector<std::string> ShopPacks;
  std::vector<RewardBundle> RewardBundles;

  void LoadFromTuningData(const SharedShopOverrideTuningData& tuning);  // keeps what the tuning leaves empty
};
