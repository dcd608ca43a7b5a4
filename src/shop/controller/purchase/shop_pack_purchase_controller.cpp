/*
 * Routes a purchase by the currency of its price. Gems go through a confirmation, where each tap
 * on the price checks the balance and the room for coins before buying; coins are checked at once;
 * other prices go straight to the purchase manager. A check that fails answers with false and an
 * empty reason, while the purchase manager's result is passed on with its own.
 */
#include "shop/controller/purchase/shop_pack_purchase_controller.h"

#include <algorithm>

#include "app/audio/i_audio_interface.h"
#include "app/state/game_server_data.h"
#include "economy/model/currencies/hard_currency_manager.h"
#include "shop/controller/purchase/popup_purchase_confirm_controller.h"
#include "shop/model/shop_manager.h"
#include "shop/model/shop_pack_purchase_manager.h"
#include "ui/hud/input_controller.h"
#include "ui/i_popup_controller.h"

ShopPackPurchaseController::ShopPackPurchaseController(Container& container)
    : _container(container),
      _purchaseManager(container.Get<ShopPackPurchaseManager>()),
      _shopManager(container.Get<ShopManager>()),
      _currencies(container.Get<GameServerData>().Currencies),
      _hardCurrencyManager(container.Get<HardCurrencyManager>()),
      _popupController(container.Get<IPopupController>()),
      _audioInterface(container.Get<IAudioInterface>()),
      _confirmController(container.Get<PopupPurchaseConfirmController>()) {}

void ShopPackPurchaseController::BuyPack(const ShopPackDefinition& packDefinition, PurchaseCallback resultCallback,
                                         bool showDefaultFeedback) {
  BuyPack(_shopManager.GetInstanceForDefinition(packDefinition), std::move(resultCallback), showDefaultFeedback);
}

void ShopPackPurchaseController::BuyPack(const ShopPackInstance& packInstance, PurchaseCallback resultCallback, bool) {
  const ShopPackDefinition& row = *packInstance.Definition;
  if (row.PriceType == CurrencyType::HC) return Confirm(packInstance, resultCallback);
  if (row.PriceType == CurrencyType::SC && _currencies.SoftCurrency() < row.NonIAPCost) {
    ShowNotEnough(CurrencyType::SC);
    return resultCallback(false, "");
  }
  Buy(row, resultCallback);
}

// A second call during a confirmation returns without an answer. The lambdas copy the pack and the
// callback, because the taps come after this method has returned.
void ShopPackPurchaseController::Confirm(const ShopPackInstance& pack, const PurchaseCallback& resultCallback) {
  if (std::exchange(_isConfirming, true)) return;
  const auto tryBuy = [=, this] { TryBuyForGems(*pack.Definition, resultCallback); };
  const auto cancel = [=, this] {
    _isConfirming = false;
    resultCallback(false, "");
  };
  // A refused popup counts as a cancel, or _isConfirming would stay set and block later gem
  // purchases.
  if (!_confirmController.ShowHCPurchase(pack, {*this, tryBuy}, {*this, cancel})) cancel();
}

void ShopPackPurchaseController::TryBuyForGems(const ShopPackDefinition& row, const PurchaseCallback& resultCallback) {
  // The popup stays open and _isConfirming stays set, so the player can tap the price again.
  if (!_hardCurrencyManager.CanAfford(row.NonIAPCost)) {
    ShowNotEnough(CurrencyType::HC);
    return resultCallback(false, "");
  }
  // A purse over its limit counts as full: with -50 left, a pack of 0 coins still passes, and one
  // of 500 is refused.
  if (std::max(_currencies.RemainingSCSpace(), 0) < row.Currency) {
    _popupController.ShowCoinWillCap();
    _isConfirming = false;
    return resultCallback(false, "");
  }
  // The popup is closed only on success, so a failed attempt can be repeated.
  Buy(row, [=, this](bool isBought, const std::string& reason) {
    resultCallback(isBought, reason);
    if (isBought) _confirmController.ClosePopup();
  });
  _isConfirming = false;
}

void ShopPackPurchaseController::Buy(const ShopPackDefinition& row, const PurchaseCallback& resultCallback) {
  _purchaseManager.BuyPack(row, [=, this](bool isBought, const std::string& reason) {
    if (isBought) _audioInterface.PlayOneShot("event:/SFX/Rewards/RewardItem");
    resultCallback(isBought, reason);
  });
}

void ShopPackPurchaseController::ShowNotEnough(CurrencyType currency) {
  // One dialog at a time: further failed taps add none until onGone clears the flag.
  if (std::exchange(_isNotEnoughShown, true)) return;
  const bool isCoins = currency == CurrencyType::SC;
  const auto goToShop = [this, isCoins] {
    // With a confirmation open, this raises its close request, so the caller gets one more
    // failure.
    _confirmController.Cancel();  // it would hide the section
    if (const auto router = _container.Find<InputController>())
      router->TriggerButton(ButtonIDs::SHOP, {.SubMenu = isCoins ? "SC" : "HC"});
  };
  const auto onGone = [this] { _isNotEnoughShown = false; };  // by whichever button
  IPopupController& popups = _popupController;
  if (isCoins)
    popups.ShowNotEnoughSC(popups.CurrentScene, popups.CurrentView, {*this, goToShop}, {*this, onGone});
  else
    popups.ShowNotEnoughHC(popups.CurrentScene, popups.CurrentView, {*this, goToShop}, {*this, onGone});
}
