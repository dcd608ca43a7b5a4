/*
 * Runs a popup that confirms the purchase of a bundle. The price goes on the button at once, and
 * the contents follow when the bundle's row has been fetched. The first tap raises OnBuyRequested
 * and then calls CallActionAfterAnimation.
 */
#include "shop/view/popups/popup_confirm_buy_view.h"

#include "content/tables/database_manager.h"
#include "engine/core/log/log.h"
#include "shop/model/shop_pack_instance.h"

void PopupConfirmBuyView::OnCreate() {
  PopupBaseView::OnCreate();
  _buyButton->OnButtonTap.Add<&PopupConfirmBuyView::BuyRequested>(*this);
}

void PopupConfirmBuyView::AddShopItem(const ShopPackInstance& pack) {
  _buyButton->SetCurrency(*pack.Definition);
  // The ID is copied for the warning, as the pack may be gone by the time the answer comes.
  const auto show = [this, id = pack.Definition->RewardID](Maybe<const RewardBundle> bundle) {
    bundle ? ShowBundle(*bundle) : Log::Warning("No bundle " + id + " to confirm");
  };
  GetContainer().Get<DatabaseManager>().RewardBundles.GetItemAsync(pack.Definition->RewardID, {*this, show});
}

// Logs an entry without an ID and returns false, so that a caller can leave it out.
bool PopupConfirmBuyView::CheckID(const RewardBundleItem& entry) {
  if (entry.ItemID.empty()) Log::Warning("Incorrect item data, no item ID");
  return !entry.ItemID.empty();
}

void PopupConfirmBuyView::ShowTexts(const std::string& titleKey, const std::string& descriptionKey) const {
  _titleText->SetKeyAndUpdate(titleKey);
  _descriptionText->SetKeyAndUpdate(descriptionKey);
}

void PopupConfirmBuyView::BuyRequested(IButtonView&) {
  // The first tap sets the flag and nothing here clears it, so a second tap can't request the
  // purchase again.
  if (std::exchange(_buyRequested, true)) return;
  OnBuyRequested();
  CallActionAfterAnimation();
}
