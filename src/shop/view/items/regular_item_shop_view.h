/*
 * Declares a shop entry that sells a single item. SetElements fills it, and the amount that Price
 * gives is both written on the label and charged by Buy.
 */
#pragma once
#include <cstdint>

#include "engine/core/run/task.h"
#include "shop/view/items/item_shop_view.h"
#include "tutorial/view/targets/guidance_target.h"
#include "ui/buttons/button_view.h"
#include "ui/widgets/stub_factory.h"

// Sells one of the grocery's items, for coins or for gems.
class RegularItemShopView : public ItemShopView {
 public:
  using Factory = StubFactory<RegularItemShopView>;
  // A type of its own with Factory's constructors, so that the two can be told apart by type.
  struct PremiumFactory : Factory {
    using Factory::Factory;
  };

  void SetElements(const InventoryItem& item);

 private:
  // Needs _dogItem to be set; SetElements checks that before the first call.
  int32_t Price() const { return _dogItem->InShopCostsHC ? _dogItem->DefaultCostHC : _dogItem->DefaultCostSC; }
  void Buy(IButtonView& button);
  Task FlyIcon();

  Handle<Label> _costText;
  Handle<ButtonView> _buyButton;
  Handle<GuidanceTarget> _guidanceTarget;
  DESCRIBE_MORE(ItemShopView, _costText, _buyButton, _guidanceTarget)
};
