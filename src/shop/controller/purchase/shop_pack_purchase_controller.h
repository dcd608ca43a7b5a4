/*
 * Declares the controller between the shop's views and the purchase manager. Both BuyPack
 * overloads end in one path, which branches to Confirm for gems or to Buy, and TryBuyForGems runs
 * with each tap on the price in the confirmation. The two flags keep a second confirmation or
 * dialog from starting, and the services are held as references that must outlive the controller.
 */
#pragma once
#include "content/rows/items/shop_pack_definition.h"
#include "engine/core/run/container.h"
#include "shop/model/i_shop_pack_purchase_controller.h"

class GameCurrencies;
class HardCurrencyManager;
struct IAudioInterface;
class IPopupController;
class PopupPurchaseConfirmController;
class ShopManager;
class ShopPackPurchaseManager;

// What the player meets around a purchase: the confirmation for gems, and the dialogs for too little money and for
// coins that wouldn't fit.
class ShopPackPurchaseController : public Tracked, public IShopPackPurchaseController {
 public:
  explicit ShopPackPurchaseController(Container& container);

  void BuyPack(const ShopPackDefinition& packDefinition, PurchaseCallback resultCallback,
               bool showDefaultFeedback) override;
  void BuyPack(const ShopPackInstance& packInstance, PurchaseCallback resultCallback,
               bool showDefaultFeedback) override;

 private:
  void Confirm(const ShopPackInstance& pack, const PurchaseCallback& resultCallback);
  void TryBuyForGems(const ShopPackDefinition& row, const PurchaseCallback& resultCallback);
  void Buy(const ShopPackDefinition& row, const PurchaseCallback& resultCallback);
  void ShowNotEnough(CurrencyType currency);

  // Kept so that the input controller can be looked up when the player goes to the shop; it may be
  // absent.
  Container& _container;
  ShopPackPurchaseManager& _purchaseManager;
  ShopManager& _shopManager;
  GameCurrencies& _currencies;
  HardCurrencyManager& _hardCurrencyManager;
  IPopupController& _popupController;
  IAudioInterface& _audioInterface;
  PopupPurchaseConfirmController& _confirmController;
  bool _isNotEnoughShown = false, _isConfirming = false;
};
