/*
 * Shows one prize by handing it to an item slot, and marks it sold out by running _onSoldout,
 * which nothing here undoes.
 */
#pragma once
#include "content/rows/rewards/reward_bundle_item.h"
#include "engine/scene/files/references.h"
#include "ui/slots/item_slot.h"

// One prize on the raffle's shelf.
class RaffleItemView : public Component {
 public:
  using Factory = std::function<Handle<RaffleItemView>()>;

  void SetItem(const RewardBundleItem& item) { _itemView->SetItemInformation(item); }
  void SetSoldout() { _onSoldout(); }

 private:
  Handle<ItemSlot> _itemView;
  Actions _onSoldout;
  DESCRIBE(_itemView, _onSoldout)
};
