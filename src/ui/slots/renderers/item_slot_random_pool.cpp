/*
 * Shows a random pool's picture and, once that has loaded, its quantity.
 */
#include "ui/slots/renderers/item_slot_random_pool.h"

#include "content/bundles/asset_bundle_manager.h"
#include "content/rows/rewards/random_pool_reward.h"
#include "engine/core/log/log.h"

void ItemSlotRandomPool::SetItem(const RandomPoolReward& pool) {
  // The row is captured by reference, so it has to outlive the load.
  const auto show = [this, &pool](const Asset<Sprite>& icon) {
    if (!icon || !_mainImage) return Log::Warning("Sprite or component or component's mainImage is null");
    _mainImage->SetPicture(icon);
    SetQuantity(pool.GetMinItemCount(), pool.GetMaxItemCount());
  };
  _assetBundleManager->GetAssetFromBundleAsync<Sprite>(pool.SpriteBundle, pool.SpriteName, {*this, show});
}

void ItemSlotRandomPool::SetQuantity(int32_t quantity) {
  // A pool of 3 to 3 shows "x3"; one of 2 to 5 arrives as 0, and the empty text hides the sign.
  if (quantity < 2)
    _quantText->SetText("");
  else
    _quantText->SetCount(quantity);
}
