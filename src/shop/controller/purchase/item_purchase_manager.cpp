/*
 * Sells an item the player has run out of, through a dialog or directly. A tap on the buy button
 * only queues the purchase; when a popup closes, the queue runs, and each purchase pays, adds to
 * the inventory, saves and answers the caller. If the money is short, another dialog offers the
 * shop. The item is held by reference meanwhile, so it must live until the queued purchase has
 * run.
 */
#include "shop/controller/purchase/item_purchase_manager.h"

#include "app/state/game_server_data.h"
#include "content/rows/items/dog_item.h"
#include "content/texts/i_localisation_manager.h"
#include "economy/model/currencies/hard_currency_manager.h"
#include "ui/hud/input_controller.h"
#include "ui/i_popup_controller.h"

namespace {

struct Offer {
  const char *Title, *Message, *BuyText, *GoToText;
  ButtonIDs Window;
};

Offer OfferFor(DogItemTypes type) {
  using enum ButtonIDs;
  if (type == DogItemTypes::Food)
    return {"ITEM_OUT_OF_STOCK_TITLE", "KITCHEN_OUT_OF_STOCK_DESC", "KITCHEN_INSTANT_BAKE", "KITCHEN_GO_TO", KITCHEN};
  if (type == DogItemTypes::Toy)
    return {"TOY_BROKEN_TITLE", "TOY_BROKEN_DESC", "TOY_INSTANT_REPAIR", "TOY_GO_TO_REPAIR", TOYDESK};
  return {"ITEM_OUT_OF_STOCK_TITLE", "ITEM_OUT_OF_STOCK_DESC", "ITEM_INSTANT_PURCHASE", "ITEM_GO_TO_SHOP", SHOP};
}

// Two int32_t factors can pass the int32_t range, as 50000 * 50000 does, so the product is formed
// as a double.
int32_t Total(int32_t price, int32_t count) { return ToInt(static_cast<double>(price) * count); }

// A price of 20 coins and a count of 3 give "60SC ", which takes the place of {0} on the button.
std::string CostText(const DogItem& item, int32_t count) {
  std::string text;
  if (item.DefaultCostSC > 0) text += ToText(Total(item.DefaultCostSC, count)) + "SC ";
  if (item.DefaultCostHC > 0) text += ToText(Total(item.DefaultCostHC, count)) + "HC ";
  return text;
}

}  // namespace

ItemPurchaseManager::ItemPurchaseManager(Container& container)
    : _inputController(container.Get<InputController>()),
      _popupController(container.Get<IPopupController>()),
      _gameServerData(container.Get<GameServerData>()),
      _hardCurrencyManager(container.Get<HardCurrencyManager>()),
      _localisationManager(container.Get<ILocalisationManager>()) {
  _popupController.OnViewClosed.Add<&ItemPurchaseManager::HandlePopupClosed>(*this);
}

void ItemPurchaseManager::PurchaseMissingItem(const DogItem& item, int32_t count,
                                              OnPurchaseCompletedHandler onComplete) {
  if (item.ItemType == DogItemTypes::Toy) count = 1;
  const Offer offer = OfferFor(item.ItemType);
  // The text is translated here, since the cost has to go into it, and the dialog must not look it
  // up again.
  const PopupButton buy{
      .ButtonText = Replace(_localisationManager.GetString(offer.BuyText), "{0}", CostText(item, count)),
      .OnClickCallback = {*this, [=, this, &item] { BuyAfterPopup(item, count, onComplete); }},
      .SkipLocalisation = true};
  _popupController.ShowDialog({.Title = offer.Title,
                               .Message = offer.Message,
                               .Buttons = {buy, GoToButton(offer.GoToText, offer.Window, onComplete), {"CANCEL"}}});
}

PopupButton ItemPurchaseManager::GoToButton(const char* text, ButtonIDs window, OnPurchaseCompletedHandler onComplete) {
  const auto go = [=, this] {
    // Nothing was bought, and the caller hears so before the other window is asked for.
    onComplete(nullptr, 0);
    _inputController.TriggerButton(window);
  };
  return {text, {*this, go}};
}

void ItemPurchaseManager::InstantPurchase(const DogItem& item, int32_t count, OnPurchaseCompletedHandler onComplete) {
  if (_popupController.IsPopupOpen())
    BuyAfterPopup(item, count, std::move(onComplete));
  else
    Buy(item, count, onComplete);
}

// Buy may show a dialog of its own, so it waits until the open one has gone.
void ItemPurchaseManager::BuyAfterPopup(const DogItem& item, int32_t count, OnPurchaseCompletedHandler onComplete) {
  _afterPopup.push_back([=, this, &item] { Buy(item, count, onComplete); });
}

void ItemPurchaseManager::HandlePopupClosed() {
  // The queue is emptied before the loop, so a purchase that queues another can't disturb the
  // iteration.
  for (const auto& buy : std::exchange(_afterPopup, {})) buy();
}

void ItemPurchaseManager::Buy(const DogItem& item, int32_t count, const OnPurchaseCompletedHandler& onComplete) {
  // A failed payment takes nothing, and the caller is answered only if the player goes on to the
  // shop.
  if (!TryPay(item, count))
    return _popupController.ShowDialog(
        {.Title = "NOT_ENOUGH_CURRENCY_TITLE",
         .Message = "NOT_ENOUGH_CURRENCY_DESC",
         .Buttons = {GoToButton("ITEM_GO_TO_SHOP", ButtonIDs::SHOP, onComplete), {"CANCEL"}}});
  _gameServerData.Inventory.AddItem(item.ID, count);
  // Saved after the payment and the item, so that the state holds both.
  _gameServerData.SaveState(false);
  onComplete(&item, count);
}

// Checks before it takes: at 20 coins apiece, 3 items need 60, so a purse of 59 returns false
// untouched and one of 60 is left with 0. With neither price above 0 the item is free.
bool ItemPurchaseManager::TryPay(const DogItem& item, int32_t count) {
  if (item.DefaultCostSC > 0) {
    const int32_t coins = Total(item.DefaultCostSC, count);
    if (_gameServerData.Currencies.SoftCurrency() < coins) return false;
    _gameServerData.Currencies.IncrementSC(-coins);
  } else if (item.DefaultCostHC > 0) {
    const int32_t gems = Total(item.DefaultCostHC, count);
    if (!_hardCurrencyManager.CanAfford(gems)) return false;
    _hardCurrencyManager.SpendHC(gems, "Purchase " + item.ID);
  }
  return true;
}
