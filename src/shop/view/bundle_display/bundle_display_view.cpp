/*
 * Fills a grid with one entry for each reward or unlock it can picture. DisplayReward finds the
 * sprite's bundle, name and label, and AddEntry loads the sprite and creates the entry once it
 * arrives, so entries may stand in a different order from the payload. Each load is tied to
 * _requests, which Reset replaces to drop those under way.
 */
#include "shop/view/bundle_display/bundle_display_view.h"

#include "content/bundles/asset_bundle_manager.h"
#include "content/rows/items/dog_item.h"
#include "content/rows/rewards/reward_bundle.h"
#include "content/texts/shown_number.h"
#include "dogs/model/dog_item_manager.h"
#include "engine/core/data/enums.h"
#include "engine/core/log/log.h"
#include "engine/scene/layout/grid_group.h"
#include "shop/view/bundle_display/bundle_item_view.h"

void BundleDisplayView::SetElements(int32_t columns) {
  _content->Get<GridGroup>()->Columns = columns;
  Layout::Mark(*_content);
}

void BundleDisplayView::DisplayBundle(const RewardBundle& bundle) {
  for (const RewardBundleItem& reward : bundle.Payload) DisplayReward(reward);
}

void BundleDisplayView::DisplayReward(const RewardBundleItem& reward) {
  Log::Plain("HERE ITEM : " + reward.ItemID);
  const std::string count = "+" + ShownNumber(reward.ItemCount);
  // Count and ID are copied into the lambda, because the reward it was made from may be gone when
  // the item arrives.
  const auto addItem = [this, count, id = reward.ItemID](Maybe<const DogItem> item) {
    item ? AddEntry(item->SpriteBundle, item->SpriteName, count) : Log::Warning("Could not find " + id);
  };
  switch (reward.RewardType) {
    case RewardTypes::HC:
      return AddEntry("dogitems", "Currency_DogDollar", count);
    case RewardTypes::SC:
      return AddEntry("dogitems", "Currency_DogCoin", count);
    case RewardTypes::Item:
      // An item takes two loads in turn, its row and then its picture, and a Reset between them
      // ends the chain.
      return GetContainer().Get<DogItemManager>().GetItemAsync(reward.ItemID, {*_requests, addItem});
    case RewardTypes::Dog:
      return AddEntry("dogitems", reward.ItemID);  // its face
    default:
      Log::Warning(Format("unknown reward type : {0}", {NameOf(reward.RewardType)}));
  }
}

void BundleDisplayView::DisplayUnlock(UnlockDisplayTypes type) {
  Log::Plain(Format("HERE Unlock : {0}", {NameOf(type)}));
  // An unlock of a type other than these three adds no entry.
  if (type == UnlockDisplayTypes::Workshop) AddEntry("icons", "Icon_New_FurnitureBlueprint");
  if (type == UnlockDisplayTypes::Kitchen) AddEntry("icons", "Icon_New_Recipe");
  if (type == UnlockDisplayTypes::CoinCap) AddEntry("dogitems", "Icon_Coins");
}

void BundleDisplayView::AddEntry(std::string_view bundle, std::string_view picture, std::string label) {
  const auto add = [this, label = std::move(label)](const Asset<Sprite>& icon) {
    // A picture that couldn't be loaded leaves no entry at all, not an empty one.
    if (icon) BundleItemView::Factory(_entry).Create(*_content, icon, label);
  };
  GetContainer().Get<AssetBundleManager>().GetAssetFromBundleAsync<Sprite>(bundle, picture, {*_requests, add});
}

void BundleDisplayView::Reset() {
  // Destroys the old Requests and starts a new one. Otherwise pictures asked for before the reset
  // would still turn up in the emptied grid.
  _requests.emplace();
  _content->DestroyChildren();
}
