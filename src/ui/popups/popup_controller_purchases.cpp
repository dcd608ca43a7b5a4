/*
 * Builds the purchases that are offered in popups and passes each to Offer, which opens it. Offer
 * keeps it in _purchases under its window, where WithdrawConfirmAsk and UpdateController find it
 * to call it off. When its view closes, the purchase reports back through OnViewClosed to
 * HandleViewClosed.
 */
#include "content/rows/rewards/reward_bundle_item.h"
#include "economy/model/inventory_item.h"
#include "ui/popups/popup_controller.h"
#include "ui/purchase/confirmed_purchase.h"
#include "ui/purchase/missing_items_purchase.h"
#include "ui/purchase/speedup_purchase.h"

void PopupController::ShowBuyItem(ParentSystem system, std::string itemId, Callback<> refreshAction,
                                  Callback<> onCloseTap) {
  Offer(_container.Make<MissingItemsPurchase>(system, std::move(itemId), std::move(refreshAction)),
        std::move(onCloseTap));
}

void PopupController::ShowMissingItems(ParentSystem system, const Recipe& recipedata, Callback<> refreshRecipe,
                                       Callback<> onCloseTap) {
  Offer(_container.Make<MissingItemsPurchase>(system, recipedata, std::move(refreshRecipe)), std::move(onCloseTap));
}

void PopupController::ShowConfirmAsk(std::string dialogTitle, std::string dialogMessage, CurrencyType type,
                                     int32_t price, Callback<> OnSuccess, Callback<> onFailure, Callback<> onCloseTap) {
  const ConfirmedPurchase::Offer offer{dialogTitle, dialogMessage, type, price, onFailure};
  Offer(_container.Make<ConfirmedPurchase>(offer, OnSuccess), std::move(onCloseTap));
}

void PopupController::WithdrawConfirmAsk() {
  const std::shared_ptr<Purchase>& offer = _purchases[UIScene::PopupItemUI];
  // The cast gives null for an empty entry and for another kind of purchase, so only a
  // confirmation is withdrawn.
  if (std::dynamic_pointer_cast<ConfirmedPurchase>(offer)) offer->Withdraw();
}

void PopupController::ShowSpeedupConfirm(const InventoryItem& crtItem, DateTime expireTime,
                                         Callback<DateTime> OnAdWatched, Callback<> onInstantSelectedAction) {
  // The item is copied, since the caller's reference may be gone by the time a view asks for its
  // icon.
  const auto showIcon = [crtItem](IPopupSpeedupView& view) { view.SetIcon(crtItem); };
  Offer(_container.Make<SpeedupPurchase>(SpeedupPurchase::Offer{expireTime, OnAdWatched, showIcon},
                                         onInstantSelectedAction));
}

void PopupController::ShowSpeedupConfirm(const RewardBundleItem& item, DateTime expireTime,
                                         Callback<DateTime> OnAdWatched, Callback<> onInstantSelectedAction) {
  const auto showIcon = [item](IPopupSpeedupView& view) { view.SetIcon(item); };
  Offer(_container.Make<SpeedupPurchase>(SpeedupPurchase::Offer{expireTime, OnAdWatched, showIcon},
                                         onInstantSelectedAction));
}

// A window holds one offer. Whoever comes second hears at once that it is over, and so doesn't wait for ever.
void PopupController::Offer(std::shared_ptr<Purchase> purchase, Callback<> onCloseTap) {
  std::shared_ptr<Purchase>& current = _purchases[purchase->Window()];
  // Only an open purchase blocks the window. A finished one stays in the map until the next takes
  // its place.
  if (current && current->IsOpen()) return onCloseTap();
  current = purchase;
  // Both callbacks are set before Open, so even a window that closes straight away is reported.
  purchase->OnCloseTap = std::move(onCloseTap);
  purchase->OnViewClosed = {*this, [this] { HandleViewClosed(); }};
  purchase->Open();
}
