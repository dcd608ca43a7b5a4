/*
 * Shows a pack that comes down to one reward, with its timer, its remaining count and how many the
 * player owns. ShowPack draws the parts and starts ShowContents, which may have to fetch a bundle
 * first. The fetched bundle sets _itemID, on which ShowStock depends. Inventory changes and
 * updates of the pack then call ShowStock again, while OnUpdate rewrites the timer.
 */
#include "shop/view/packs/single_item_bundle_pack_shop_view.h"

#include "app/state/game_server_data.h"
#include "app/time/time_manager.h"
#include "content/tables/database_manager.h"
#include "content/texts/shown_number.h"
#include "economy/model/inventory_manager.h"
#include "engine/core/data/enums.h"
#include "engine/core/log/log.h"
#include "shop/view/packs/optional_parts.h"

void SingleItemBundlePackShopView::ShowPack() {
  BuyOnTap(_costButton);
  ShowTitle(_title);
  ShowPart(_timer, _shopPackInstance.EndTime().has_value());
  ShowPrice();
  ShowRemaining(_remaining);
  ShowContents();
  OnUpdate();
  GetContainer().Get<InventoryManager>().OnInventoryModified.Add<&SingleItemBundlePackShopView::ShowStock>(*this);
}

void SingleItemBundlePackShopView::ShowContents() {
  if (Pack().RewardType == RewardTypes::Bundle) {
    auto& bundles = GetContainer().Get<DatabaseManager>().RewardBundles;
    return bundles.GetItemAsync(Pack().RewardID, {*this, [this](auto bundle) { ShowBundle(bundle); }});
  }
  // A reward that isn't a bundle goes straight into the slot together with its count, so _count is
  // hidden. _itemID stays unset, so ShowStock writes nothing for such a pack.
  _itemView->SetItemInformation(Pack().RewardID, Pack().RewardType, Pack().Count, {}, true);
  ShowPart(_count, false);
}

void SingleItemBundlePackShopView::ShowBundle(Maybe<const RewardBundle> bundle) {
  if (!bundle || bundle->Payload.empty())
    return Log::Warning(Format("No bundle {0} for pack {1}", {Pack().RewardID, Pack().ID}));
  // The view has room for one reward and takes the last: of three entries, the third is shown. The
  // check for an empty payload must come first, as back() needs an entry.
  const RewardBundleItem& reward = bundle->Payload.back();
  // A reward with no ID goes by the name of its type, and the same key then serves both the slot
  // and the stock.
  _itemID = reward.ItemID.empty() ? std::string(NameOf(reward.RewardType)) : reward.ItemID;
  _itemView->SetItemInformation(_itemID, reward.RewardType, reward.ItemCount, {}, true);
  WritePart(_count, AmountText(reward.RewardType, reward.ItemCount));
  // Calls made before the bundle arrived returned early for want of an ID, so the stock is written
  // now.
  ShowStock();
}

void SingleItemBundlePackShopView::ShowStock() {
  if (_itemID.empty()) return;
  const int32_t items = GetContainer().Get<InventoryManager>().GetItemCount(_itemID);
  const int32_t furniture = GetContainer().Get<GameServerData>().FurnitureInventory.GetCount(_itemID);
  // Furniture counts just when the inventory has none: 0 items and 4 pieces of furniture show 4,
  // but 2 items and 4 pieces show 2.
  WritePart(_invText, ShownNumber(items != 0 ? items : furniture));
}

void SingleItemBundlePackShopView::UpdateInstanceInternal() {
  ShowRemaining(_remaining);
  ShowStock();  // the inventory tells nothing of furniture
}

void SingleItemBundlePackShopView::OnUpdate() {
  if (const auto end = _shopPackInstance.EndTime())
    ShowTimeLeft(_timer, *end - GetContainer().Get<TimeManager>().GetTime());
}
