#pragma once
#include <functional>
#include <vector>

#include "engine/core/run/container.h"
#include "shop/model/i_item_purchase_manager.h"
#include "ui/hud/button_ids.h"
#include "ui/popups/popup_dialog.h"

class GameServerData;
class HardCurrencyManager;
class ILocalisationManager;
class InputController;
class IPopupController;

// Offers an item that has run out for its usual price, or the way to where it is made or sold. An item with both
// prices costs its coins only.
class ItemPurchaseManager : public Tracked, public IItemPurchaseManager {
 public:
  using OnPurchaseCompletedHandler = Callback<Maybe<const DogItem>, int32_t>;

  explicit ItemPurchaseManager(Container& container);

  void PurchaseMissingItem(const DogItem& item, int32_t count, OnPurchaseCompletedHandler onComplete) override;
  void InstantPurchase(const DogItem& item, int32_t count,
                       OnPurchaseCompletedHandler onComplete);  // once no popup is open

 private:
  void BuyAfterPopup(const DogItem& item, int32_t count, OnPurchaseCompletedHandler onComplete);
  void HandlePopupClosed();
  void Buy(const DogItem& item, int32_t count, const OnPurchaseCompletedHandler& onComplete);
  bool TryPay(const DogItem& item, int32_t count);
  PopupButton GoToButton(const char* text, ButtonIDs window, OnPurchaseCompletedHandler onComplete);

  InputController& _inputController;
  IPopupController& _popupController;
  GameServerData& _gameServerData;
  HardCurrencyManager& _hardCurrencyManager;
  ILocalisationManager& _localisationManager;
  std::vector<std::function<void()>> _afterPopup;
};
