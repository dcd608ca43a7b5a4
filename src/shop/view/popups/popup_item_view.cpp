/*
 * Runs a popup that is put together piece by piece: the caller sets texts, adds missing items and
 * turns on the buttons it needs, and taps come back as events. OnCreate finds some parts by their
 * path and ties the buttons to those events, so it has to run before texts, items or further
 * buttons are set. Holding plus or minus stores the event to raise, and OnUpdate repeats it until
 * release.
 */
#include "shop/view/popups/popup_item_view.h"

#include "content/rows/items/dog_item.h"
#include "content/rows/items/shop_pack_definition.h"
#include "content/texts/i_localisation_manager.h"
#include "content/texts/shown_number.h"
#include "engine/core/run/clock.h"
#include "engine/scene/layout/rect_transform.h"
#include "ui/buttons/text_button_view.h"
#include "ui/elements/localised_text.h"
#include "ui/elements/notify_text_view.h"
#include "ui/slots/item_slot.h"

void PopupItemView::OnCreate() {
  PopupBaseView::OnCreate();
  _titleText = Owner().Find("MainContent/PopupWindow/TitleText")->Get<LocalisedText>();
  _dialogText = Owner().Find("MainContent/PopupWindow/ContentWindow/DialogText")->Get<LocalisedText>();
  _buttonPanel = Owner().Find("MainContent/PopupWindow/ContentWindow/ButtonPanel");
  _itemPanel = Owner().Find("MainContent/PopupWindow/ContentWindow/ItemDisplay");

  const auto relay = [this](const Handle<ButtonView>& button, const Event<>& request) {
    // The event is captured by reference, so it has to live as long as the button's handler does.
    button->OnButtonTap.Add(*this, [&request](IButtonView&) { request(); });
  };
  // The three buy buttons raise the same event, which doesn't say which of them was tapped.
  for (const Handle<ButtonView>& button : {_freeBuyButton, _hcBuyButton, _scBuyButton}) relay(button, OnBuyRequested);
  relay(_videoButton, OnVideoRequested);
  relay(_shopButton, OnShopRequested);
  relay(_lsButton, OnLSRequested);
  relay(_minusButton, OnMinustRequested);
  relay(_plusButton, OnPlusRequested);
}

// --- what is offered

void PopupItemView::SetTitle(const std::string& title) {
  // A title that isn't a known key is shown as it stands, so callers may pass either a key or
  // finished text.
  if (GetContainer().Get<ILocalisationManager>().DoesKeyExistWithFallback(title))
    _titleText->SetKeyAndUpdate(title);
  else
    _titleText->SetTextExplicit(title);
}

void PopupItemView::SetMessage(const std::string& message, bool alreadyLocalised) {
  if (alreadyLocalised)
    _dialogText->SetTextExplicit(message);
  else
    _dialogText->SetKeyAndUpdate(message);
}

void PopupItemView::AddMissingItem(const DogItem& item, int32_t missingCount) {
  _picture->SetActive(false);
  _itemPanel->SetActive(true);
  _closeButton->Owner().Find("WayOut")->SetActive(true);  // in a lesson, as only a second tap leads here
  Object& card = _itemCard.Copy(*_itemPanel);
  // The card stays hidden until the slot calls back, so that it isn't seen half filled.
  card.SetActive(false);
  card.Find("Name")->Get<LocalisedText>()->SetKeyAndUpdate(item.ItemName);
  card.Find("Count")->Get<Label>()->SetText("x" + ShownNumber(missingCount));
  const Handle<ItemSlot> slot = GetContainer().Get<ItemSlot::Factory>()(*card.Find("Item"));
  slot->Owner().GetRect()->Stretch();
  slot->SetItemInformation(item, 1, {card, [&card] { card.SetActive(true); }}, true);
}

void PopupItemView::ShowNotifyText(const std::string& notification) {
  GetContainer().Get<NotifyTextView::Factory>().Create(notification, Owner()).SetTextPosition();
}

// --- buttons

void PopupItemView::UpdateButtonState(CurrencyType type, int32_t price) {
  // A call shows a button and never hides one, so calls with different currencies add up. The
  // price matters for SC and HC alone.
  switch (type) {
    case CurrencyType::Free:
      return _freeBuyButton->SetVisible(true);
    case CurrencyType::SC:
      _scBuyCost->SetText(ShownNumber(price));
      return _scBuyButton->SetVisible(true);
    case CurrencyType::HC:
      _hcBuyCost->SetText(ShownNumber(price));
      return _hcBuyButton->SetVisible(true);
    case CurrencyType::Ad:
      return ActiveVideoButton();
    case CurrencyType::NoInGamePrice:
      return;
  }
}

void PopupItemView::AddButton(const PopupButton& button) {
  TextButtonView& added = GetContainer().Get<ButtonView::Factory>().CreateTextButton(button.ButtonText, *_buttonPanel);
  // The callback is copied into the handler, because the button outlives the PopupButton passed
  // in. Here the popup asks to be closed before the callback runs; HandleCloseButtonTap does it
  // the other way round.
  added.OnButtonTap.Add(*this, [this, onClick = button.OnClickCallback](IButtonView&) {
    OnCloseRequested();
    onClick();
  });
}

void PopupItemView::AddCloseButton(Callback<> onCloseAction) {
  // Copied here before it is moved into the new button, so both ways of closing run the same
  // action.
  _closeButtonCallback = onCloseAction;
  AddButton({"Close", std::move(onCloseAction)});
}

void PopupItemView::HandleCloseButtonTap() {
  _closeButtonCallback();
  OnCloseRequested();
}

// --- more or fewer

void PopupItemView::SetMultiInfomation(int32_t count, int32_t retail) {
  _itemMultiCount->SetText("x" + ShownNumber(count));
  // A retail price of 30 and a count of 4 put 120 on the SC button. The product is formed as a
  // double, so that the multiplication itself can't overflow int32_t.
  UpdateButtonState(CurrencyType::SC, ToInt(static_cast<double>(retail) * count));
}

void PopupItemView::Hold(const Event<>& request) {
  _held = &request;
  _heldSince = Clock::Time();
}

void PopupItemView::OnUpdate() {
  // Once the hold has lasted longer than _holdingTime, the request is raised on every frame, not
  // once per interval: with 0.5 seconds and 60 frames a second, a hold of one second raises it
  // about 30 times.
  if (_held && Clock::Time() - _heldSince > _holdingTime) (*_held)();
}
