/*
 * Fills a popup with prizes, price and message in one call, and passes a tap on the buy button on
 * as an event. It neither charges the player nor checks the price; that is left to the listener.
 */
#pragma once
#include "content/texts/shown_number.h"
#include "engine/scene/drawing/label.h"
#include "events/bakeoff/view/interfaces/i_end_purchase_view.h"
#include "ui/buttons/button_view.h"
#include "ui/elements/localised_text.h"
#include "ui/popups/popup_base_view.h"
#include "ui/widgets/multi_reward_display.h"

// The offer of the pass: a word from Tobin, the prizes, the price.
class CinnamonBunEventEndPurchaseView : public PopupBaseView, public virtual IEndPurchaseView {
 public:
  void SetUpView(const std::vector<RewardBundleItem>& items, int32_t passCost, const std::string& message) override {
    _priceLabel->SetText(ShownNumber(passCost));
    // The message is a text key, not the text itself.
    _message->SetKeyAndUpdate(message);
    _items->DisplayRewards(items, true);
  }

  void OnCreate() override {
    // This override replaces the base's, so the base's set-up has to be called here.
    PopupBaseView::OnCreate();
    _buyButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnPurchaseRequested(); });
  }

 private:
  Handle<ButtonView> _buyButton;
  Handle<Label> _priceLabel;
  Handle<LocalisedText> _message;
  Handle<MultiRewardDisplay> _items;
  DESCRIBE_MORE(PopupBaseView, _buyButton, _priceLabel, _message, _items)
};
