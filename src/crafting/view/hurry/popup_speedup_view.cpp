/*
 * Counts down to the end of the current work and shows what finishing it now would cost. OnCreate
 * finds the labels and buttons and turns taps into events, so it has to run before the setters.
 * SetEndTime starts the countdown, each update refreshes it, and at zero the popup asks to be
 * closed. Without an end time nothing counts. SetFree replaces the price and takes the video offer
 * away.
 */
#include "crafting/view/hurry/popup_speedup_view.h"

#include "app/time/time_manager.h"
#include "content/tables/constants_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "content/texts/short_time.h"
#include "content/texts/shown_number.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/layout/rect_transform.h"
#include "ui/elements/localised_text.h"
#include "ui/slots/item_slot.h"

void PopupSpeedupView::OnCreate() {
  PopupBaseView::OnCreate();
  _timerText = Part("TimerText")->Get<Label>();
  _instantText = Part("ButtonPanel/InstantButton/CostText")->Get<Label>();
  _instantButton = Part("ButtonPanel/InstantButton")->Get<IButtonView>();
  _videoButton = Part("ButtonPanel/VideoButton")->Get<IButtonView>();
  _instantButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnInstantSelected(); });
  _videoButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnVideoSelected(); });
}

Handle<Object> PopupSpeedupView::Part(const std::string& path) const {
  // The parts are found by name, so renaming an object below ContentWindow in the popup breaks the
  // lookups in OnCreate and SetTitle.
  return Owner().Find("MainContent/PopupWindow/ContentWindow/" + path);
}

void PopupSpeedupView::SetTitle(const std::string& title) {
  Part("TitleText")->Get<LocalisedText>()->SetKeyAndUpdate(title);
}

void PopupSpeedupView::SetIcon(const InventoryItem& crtItem) { MakeSlot().SetItemInformation(crtItem, {}, true); }
void PopupSpeedupView::SetIcon(const RewardBundleItem& crtItem) { MakeSlot().SetItemInformation(crtItem, {}, true); }

ItemSlot& PopupSpeedupView::MakeSlot() const {
  _itemSlot->SetActive(true);
  // The slot is created inside _itemSlot, which is why that is switched on first, and is then
  // stretched to fill it.
  ItemSlot& slot = *GetContainer().Get<ItemSlot::Factory>()(*_itemSlot);
  slot.Owner().GetRect()->Stretch();
  return slot;
}

void PopupSpeedupView::SetEndTime(DateTime endTime) {
  _endTime = endTime;
  Refresh();
}

void PopupSpeedupView::SetFree() {
  // Set before Refresh, which would otherwise write the price over the free text at once. SetFree
  // and SetEndTime can therefore come in either order.
  _isFree = true;
  _videoButton->SetVisible(false);
  _instantText->SetText(GetContainer().Get<ILocalisationManager>().GetString("FREE!"));
  Refresh();
}

void PopupSpeedupView::Refresh() {
  if (!_endTime) return;
  Container& container = GetContainer();
  const TimeSpan remaining = *_endTime - container.Get<TimeManager>().GetTime();
  if (remaining.TotalSeconds() <= 0) {
    // Cleared before the request, so that later updates return early and the close is asked for
    // once per end time.
    _endTime.reset();
    return OnCloseRequested();
  }
  // With 0.4 seconds left the time is blank, while the price is still shown.
  const bool isLastSecond = remaining.TotalSeconds() < 1;
  _timerText->SetText(isLastSecond ? "" : ShortTime(remaining, container.Get<ILocalisationManager>()));
  // One is added to the calculated cost: a result of 4 shows as 5.
  const int32_t price = container.Get<ConstantsManager>().Game.CalculateInstantCost(remaining.TotalSeconds()) + 1;
  if (!_isFree) _instantText->SetText(ShownNumber(price));
}
