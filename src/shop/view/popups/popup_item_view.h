/*
 * Declares a popup whose optional parts are switched on one at a time by its caller. The holding
 * handlers and TapReleased share _held, which points to the event to repeat, or to nothing while
 * no button is held. The popup changes no amount by itself: it raises events and shows what
 * SetMultiInfomation is told.
 */
#pragma once
#include "engine/scene/drawing/label.h"
#include "ui/popups/popup_base_view.h"
#include "ui/purchase/i_popup_item_view.h"

class LocalisedText;

// The popup of missing ingredients, and of any question that has a price.
class PopupItemView : public PopupBaseView, public virtual IPopupItemView {
 public:
  void SetTitle(const std::string& title) override;
  void SetMessage(const std::string& message, bool alreadyLocalised) override;
  void AddMissingItem(const DogItem& item, int32_t missingCount) override;
  void ShowNotifyText(const std::string& notification) override;

  void UpdateButtonState(CurrencyType type, int32_t price) override;
  void ActiveShopButton() override { _shopButton->SetVisible(true); }
  void ActiveLSButton() override { _lsButton->SetVisible(true); }
  void ActiveVideoButton() override { _videoButton->SetVisible(true); }
  void AddButton(const PopupButton& button) override;
  void AddCloseButton(Callback<> onCloseAction) override;

  void ShowMultiBuyButton() override { _multiplePanel->SetActive(true); }
  // Takes the price of one piece, not of the lot. It has to be called again after each change of
  // the amount, or the label and the SC price stay as they were.
  void SetMultiInfomation(int32_t count, int32_t retail) override;

  // For the scene file.
  void HandleCloseButtonTap();
  void HandleOnPlusHolding() { Hold(OnPlusRequested); }
  void HandleOnMinusHolding() { Hold(OnMinustRequested); }
  // Without this call a hold would go on repeating, as nothing else clears _held.
  void TapReleased() { _held = nullptr; }

  void OnCreate() override;
  void OnUpdate() override;

 private:
  void Hold(const Event<>& request);

  // Copied once for each missing item, so further calls add cards to _itemPanel rather than
  // replace them.
  Template _itemCard;
  Handle<Object> _picture;  // gives way to the items
  Handle<ButtonView> _freeBuyButton, _hcBuyButton, _scBuyButton, _videoButton, _shopButton, _lsButton;
  Handle<Label> _hcBuyCost, _scBuyCost;
  Handle<Object> _multiplePanel;
  Handle<ButtonView> _minusButton, _plusButton;
  Handle<Label> _itemMultiCount;
  float _holdingTime = 0.5f;  // seconds until a held button repeats

  Handle<LocalisedText> _titleText, _dialogText;
  Handle<Object> _buttonPanel, _itemPanel;
  // Set only by AddCloseButton, and run by HandleCloseButtonTap before the popup asks to be
  // closed.
  Callback<> _closeButtonCallback;
  Maybe<const Event<>> _held;  // what the button under the finger asks for
  double _heldSince = 0;
  DESCRIBE_MORE(PopupBaseView, _itemCard, _picture, _freeBuyButton, _hcBuyCost, _hcBuyButton, _scBuyCost, _scBuyButton,
                _videoButton, _shopButton, _lsButton, _multiplePanel, _minusButton, _plusButton, _itemMultiCount,
                _holdingTime)
  CALLABLE(&PopupItemView::HandleCloseButtonTap, &PopupItemView::HandleOnPlusHolding,
           &PopupItemView::HandleOnMinusHolding, &PopupItemView::TapReleased)
};
