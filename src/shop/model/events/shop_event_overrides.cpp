/*
 * Copies an event's tuning list by list: a filled list replaces the earlier one whole, and an
 * empty one leaves it as a previous load set it.
 */
#include "shop/model/events/shop_event_overrides.h"

#include "engine/core/data/text.h"
#include "engine/core/log/log.h"

void ShopEventOverrides::LoadFromTuningData(const SharedShopOverrideTuningData& tuning) {
  if (!tuning.ShopPackOverrides.empty()) {
    ShopPackOverrides = tuning.ShopPackOverrides;
    Log::Plain(Format("Found {0} override ShopPacks", {ShopPackOverrides.size()}));
  }
  if (!tuning.ShopPacks.empty()) ShopPacks = tuning.ShopPacks;
  if (!tuning.RewardBundleOverrides.empty()) RewardBundles = tuning.RewardBundleOverrides;
}
