#include "shop/view/packs/currency_pack_shop_view.h"

#include "app/state/game_server_data.h"
#include "shop/model/big_currency_effect_manager.h"
#include "shop/view/packs/optional_parts.h"

void CurrencyPackShopView::ShowPack() {
  ObservableInt& hasPurchased = GetContainer().Get<GameServerData>().ShopData.HasPurchasedPack;
  hasPurchased.OnValueUpdated.Add(*this, [this](int32_t, int32_t) { ShowFirstPurchase(); });
  UpdateDetails();
  BuyOnTap(_costButton);
}

void CurrencyPackShopView::UpdateDetails() {
  ShowTitle(_packTitle);
  ShowPrice();
  ShowIcon(*_itemIcon);
  ShowRemaining(nullptr);
  WritePart(_count, AmountText(Pack().RewardType, Pack().Currency));
  if (Pack().Count > 1) ShowPart(_count, true);
  if (Pack().Currency == 0) {
    ShowBuyButton(false);
    ShowPart(_disabled, true);
  }
  ShowFirstPurchase();
}

void CurrencyPackShopView::ShowFirstPurchase() const {
  const bool isFirst = GetContainer().Get<GameServerData>().ShopData.HasPurchasedPack == 0;
  ShowPart(_1st2XLabel, isFirst && Pack().RewardType == RewardTypes::HC);
}

void CurrencyPackShopView::HandlePurchased() {
  auto& effects = GetContainer().Get<BigCurrencyEffectManager>();
  effects.TriggerEffect(Pack().RewardType, _itemIcon->Owner().Position(), Pack().Currency);
}
