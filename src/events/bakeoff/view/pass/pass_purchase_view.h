/*
 * Switches a popup between offering the pass and confirming it, and reports a tap on the buy
 * button as an event without buying anything itself.
 */
#pragma once
#include "content/texts/shown_number.h"
#include "engine/scene/drawing/label.h"
#include "events/bakeoff/view/interfaces/i_pass_purchase_view.h"
#include "ui/buttons/button_view.h"
#include "ui/popups/popup_base_view.h"

// The pass with its price, or with the news that the player has it.
class PassPurchaseView : public PopupBaseView, public virtual IPassPurchaseView {
 public:
  void SetInformation(int32_t cost, bool passPurchased) override {
    _priceLabel->SetText(ShownNumber(cost));
    // Exactly one of the two objects is active, so SetInformation has to be called again after a
    // purchase to swap them.
    _passPurchaseObject->SetActive(!passPurchased);
    _passPurchasedObject->SetActive(passPurchased);
  }

  void OnCreate() override {
    PopupBaseView::OnCreate();
    _buyButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnPurchasePassRequested(); });
  }

 private:
  Handle<ButtonView> _buyButton;
  Handle<Label> _priceLabel;
  Handle<Object> _passPurchaseObject, _passPurchasedObject;
  DESCRIBE_MORE(PopupBaseView, _buyButton, _priceLabel, _passPurchaseObject, _passPurchasedObject)
};
