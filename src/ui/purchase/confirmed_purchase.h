#pragma once
#include "ui/purchase/i_popup_item_view.h"
#include "ui/purchase/purchase.h"

// Asks before anything is paid for, and takes the payment. The caller delivers.
class ConfirmedPurchase : public Purchase {
 public:
  struct Offer {
    std::string Title, Message;  // keys
    CurrencyType Type;
    int32_t Price;
    Callback<> OnFailure;
  };

  ConfirmedPurchase(Container& container, Offer offer, Callback<> onBought)
      : Purchase(container, UIScene::PopupItemUI, std::move(onBought)), _offer(std::move(offer)) {}

  void Open() override;

 private:
  void Fill(IPopupItemView& view);
  bool Pay();

  Offer _offer;
};
