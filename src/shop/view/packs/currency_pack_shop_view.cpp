/*
 * Shows a pack of currency and keeps it in step with the purse. ShowPack subscribes to the saved
 * data and draws through UpdateDetails, which later refreshes call again. A change of the SC
 * balance just sets _isStale; the next OnUpdate has ShopManager update the currency packs and then
 * draws the new values.
 */
#include "shop/view/packs/currency_pack_shop_view.h"

#include "app/state/game_server_data.h"
#include "shop/model/big_currency_effect_manager.h"
#include "shop/model/shop_manager.h"
#include "shop/view/packs/optional_parts.h"

void CurrencyPackShopView::ShowPack() {
  auto& saved = GetContainer().Get<GameServerData>();
  saved.ShopData.HasPurchasedPack.OnValueUpdated.Add(*this, [this](int32_t, int32_t) { ShowFirstPurchase(); });
  if (Pack().RewardType == RewardTypes::SC)
    saved.Currencies.OnSCUpdated.Add(*this, [this](int32_t, int32_t) { _isStale = true; });
  UpdateDetails();
  BuyOnTap(_costButton);
}

// Not at once: a purchase that is under way still needs the row as it was paid.
void CurrencyPackShopView::OnUpdate() {
  // The flag is cleared as it is read, so several changes between two updates cost one refresh.
  if (!std::exchange(_isStale, false)) return;
  GetContainer().Get<ShopManager>().UpdateCurrencyBundles();
  UpdateDetails();
}

void CurrencyPackShopView::UpdateDetails() {
  ShowTitle(_packTitle);
  ShowPrice();
  ShowIcon(*_itemIcon);
  // The null count keeps ShowRemaining from writing something like "2/5" where the amount belongs,
  // while the sold-out part is still updated.
  ShowRemaining(nullptr);
  WritePart(_count, AmountText(Pack().RewardType, Pack().Currency));
  if (Pack().Count > 1) ShowPart(_count, true);
  ShowBuyButton(Pack().Currency != 0);
  ShowPart(_disabled, Pack().Currency == 0);
  ShowFirstPurchase();
}

void CurrencyPackShopView::ShowFirstPurchase() const {
  const bool isFirst = GetContainer().Get<GameServerData>().ShopData.HasPurchasedPack == 0;
  ShowPart(_1st2XLabel, isFirst && Pack().RewardType == RewardTypes::HC);
}

// The base version isn't called, so a purchase here doesn't ask for the view to be closed.
void CurrencyPackShopView::HandlePurchased() {
  auto& effects = GetContainer().Get<BigCurrencyEffectManager>();
  effects.TriggerEffect(Pack().RewardType, _itemIcon->Owner().Position(), Pack().Currency);
}
