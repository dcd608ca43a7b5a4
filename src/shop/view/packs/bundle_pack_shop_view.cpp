/*
 * Fills the full view of a bundle or a random pool. ShowPack lets the small view draw its parts,
 * then adds the limit, the old price and the contents. The contents are fetched by RewardID from
 * the table that fits the reward type. When the row arrives, its rewards or threads become copies
 * of a template, with a slot inside to show what they give.
 */
#include "shop/view/packs/bundle_pack_shop_view.h"

#include "content/tables/database_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "content/texts/shown_number.h"
#include "engine/core/data/enums.h"
#include "engine/core/log/log.h"
#include "engine/scene/layout/rect_transform.h"
#include "shop/model/pack_price_localiser.h"
#include "shop/view/packs/optional_parts.h"
#include "ui/slots/factories/item_slot_factory_random_pool.h"
#include "ui/slots/item_info_press_and_hold.h"
#include "ui/slots/item_slot.h"

void BundlePackShopView::ShowPack() {
  BundlePackShopViewSmall::ShowPack();
  ShowPart(_zurudeBoy, _shopPackInstance.EndTime().has_value());
  ShowLimit();
  ShowDiscount();
  ShowContents();
}

void BundlePackShopView::ShowLimit() const {
  const bool hasLimit = Pack().Count > 0;
  // ShowRemaining leaves _count untouched when a pack has no limit, so it is hidden here. With a
  // limit, the base view has already set it, so it is left alone.
  if (!hasLimit) ShowPart(_count, false);
  ShowPart(_limitedBadge, hasLimit);
  ShowPart(_nPerCustomerText, hasLimit);
  const std::string text = GetContainer().Get<ILocalisationManager>().GetString("LIMITED1_PACK_DESC");
  WritePart(_nPerCustomerText, Replace(text, "{COUNT}", ShownNumber(Pack().Count)));
}

void BundlePackShopView::ShowDiscount() const {
  const auto& prices = GetContainer().Get<PackPriceLocaliser>();
  // A Discount of 0 skips the lookup. Any other may still yield no old price, and then the part is
  // hidden too.
  const auto oldPrice =
      Pack().Discount != 0 ? prices.GetUndiscountedLocalisedPrice(Pack().ID, Pack().Discount) : std::nullopt;
  ShowPart(_discount, oldPrice.has_value());
  if (oldPrice) WritePart(_discount, *oldPrice);
}

void BundlePackShopView::ShowContents() {
  // Entries are copies of _unitItem placed under _unitItemParent, so without both there is no
  // point in fetching the row.
  if (!_unitItem || !_unitItemParent) return;
  auto& tables = GetContainer().Get<DatabaseManager>();
  if (Pack().RewardType == RewardTypes::Bundle)
    tables.RewardBundles.GetItemAsync(Pack().RewardID, {*this, [this](auto bundle) { ShowBundle(bundle); }});
  else if (Pack().RewardType == RewardTypes::RandomPool)
    tables.RandomPoolRewards.GetItemAsync(Pack().RewardID, {*this, [this](auto pool) { ShowPool(pool); }});
  else
    Log::Error(Format("Shop pack {0} of type {1} not supported!", {Pack().ID, NameOf(Pack().RewardType)}));
}

void BundlePackShopView::ShowBundle(Maybe<const RewardBundle> bundle) const {
  if (!bundle) return Log::Warning(Format("No bundle {0} for pack {1}", {Pack().RewardID, Pack().ID}));
  for (const RewardBundleItem& reward : bundle->Payload) AddSlot(_unitItem.Copy(*_unitItemParent), reward);
}

void BundlePackShopView::ShowPool(Maybe<const RandomPoolReward> pool) const {
  if (!pool) return Log::Warning(Format("No pool {0} for pack {1}", {Pack().RewardID, Pack().ID}));
  for (const Thread& thread : pool->Payload) ShowThread(*pool, thread);
}

void BundlePackShopView::ShowThread(const RandomPoolReward& pool, const Thread& thread) const {
  // A thread that may give nothing gets the _rpItem entry and its explanation, if the template has
  // that entry. Otherwise it looks like a sure reward.
  const bool isUnsure = thread.HasEmptyReward() && _rpItem;
  if (isUnsure) ShowPart(_txtRpDesc, true);
  Object& entry = isUnsure ? _rpItem.Copy(*_rpItemParent) : _unitItem.Copy(*_unitItemParent);
  // With a single possible item, the entry shows that item itself. The search passes over blank
  // items, which stand for getting nothing.
  if (thread.ItemCount() == 1)
    return AddSlot(entry, std::ranges::find_if(thread.Items, [](const auto& item) {
                            return !item.IsBlankItem();
                          })->GetRewardBundleItem());
  // With several possible items, the slot stands for the draw. Press-and-hold gets a key made of
  // the pool and the thread: pool "p7" and thread 2 give "p7/2".
  GetContainer().Get<ItemSlotFactoryRandomPool>().CreateItem(&pool, 1, {}, entry);
  if (const auto hold = entry.Get<ItemInfoPressAndHold>())
    hold->SetItem(Format("{0}/{1}", {pool.ID, thread.ThreadIndex}), RewardTypes::RandomPool);
}

void BundlePackShopView::AddSlot(Object& entry, RewardBundleItem reward) const {
  // A reward with no ID of its own goes by the name of its type. The parameter is a copy, so the
  // row in the table keeps its empty ID.
  if (reward.ItemID.empty()) reward.ItemID = NameOf(reward.RewardType);
  entry.Name = "Item(" + reward.ToString() + ")";
  ItemSlot& slot = *GetContainer().Get<ItemSlot::Factory>()(entry);
  // The factory's slot is stretched to fill the entry that holds it.
  slot.Owner().GetRect()->Stretch();
  slot.SetItemInformation(reward);
  if (const auto hold = slot.GetPressAndHold()) hold->SetShowInfoOnRelease(true);
}
