/*
 * Shows one offer with its price and, on a tap, takes the payment, closes the popup and then tells
 * the caller, in that order; an offer for a video leaves all three to PlayVideo.
 */
#include "ui/purchase/confirmed_purchase.h"

#include "app/audio/i_audio_interface.h"
#include "content/rows/items/shop_pack_definition.h"

void ConfirmedPurchase::Open() {
  _audioInterface.PlayOneShot("event:/SFX/UI/PopupPanel");
  Load<IPopupItemView>("PopupItemCanvas", [this](IPopupItemView& view) { Fill(view); });
}

void ConfirmedPurchase::Fill(IPopupItemView& view) {
  view.SetTitle(_offer.Title);
  view.SetMessage(_offer.Message, false);
  view.UpdateButtonState(_offer.Type, _offer.Price);
  if (_offer.Type == CurrencyType::Ad)
    return OnTap(view.OnVideoRequested, [this] { PlayVideo("RefreshQuest", _onBought, _offer.OnFailure); });
  OnTap(view.OnBuyRequested, [this] {
    // A failed payment closes nothing here, so the player can tap again later.
    if (!Pay()) return;
    CloseTaken();
    _onBought();
  });
}

bool ConfirmedPurchase::Pay() {
  if (_offer.Type == CurrencyType::SC) return PaySC(_offer.Price);
  if (_offer.Type == CurrencyType::HC) return PayHC(_offer.Price, _offer.Title);
  // Free passes without a payment; a type not handled here buys nothing.
  return _offer.Type == CurrencyType::Free;
}
