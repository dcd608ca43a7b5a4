/*
 * Builds the slots a stream asks for, fills them with the chosen items and tells listeners which
 * slot was tapped, by its index. DisplayInfo comes first, since the other methods work on the
 * slots it makes. Food and toys are kept in separate lists, and SlotsOf picks the list for a type.
 * If the info view reports missing dogs, BarStart puts the screen in its barred state.
 */
#include "livestream/view/launch/live_stream_launch_ui_view.h"

#include <algorithm>
#include <limits>

#include "content/rows/items/dog_item.h"
#include "livestream/view/launch/live_stream_launch_item_select_view.h"

void LiveStreamLaunchUIView::OnCreate() {
  PopupBaseView::OnCreate();
  _startStreamingButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnStartStreamingRequested(); });
  // Has to be in place before DisplayInfo, because the info view raises this during its SetUp.
  _infoView->DoesntHaveDogsRequired.Add<&LiveStreamLaunchUIView::BarStart>(*this);
}

void LiveStreamLaunchUIView::DisplayInfo(const LiveStreamRef& stream) {
  const LiveStreamLevelConfig& config = stream->Config;
  _foodSelectButton->SetActive(config.ShowFoodSlots());
  _toySelectButton->SetActive(config.ShowToySlots());
  _foodSelects = MakeSlots(*_foodSelectContent, config.FoodSlots, config.ItemsRequiredPerFoodSlot,
                           GuidanceTargetName::LIVESTREAM_TREATS_BUTTON, OnFoodSelectRequested);
  _toySelects = MakeSlots(*_toySelectContent, config.ToySlots, config.ItemsRequiredPerToySlot,
                          GuidanceTargetName::LIVESTREAM_TOY_BUTTON, OnToySelectRequested);
  // Comes last: SetUp can lead to BarStart, which must find the new slots to stop their wiggling.
  _infoView->SetUp(*stream);
}

LiveStreamLaunchUIView::Slots LiveStreamLaunchUIView::MakeSlots(Object& parent, int32_t count, int32_t quantity,
                                                                GuidanceTargetName target, Event<int32_t>& tapped) {
  // Slots of an earlier stream go first; the caller then replaces its list of them with the one
  // returned.
  parent.DestroyChildren();
  Slots slots;
  for (int32_t i = 0; i < count; ++i) {
    auto& slot = GetContainer().Get<LiveStreamLaunchItemChoiceView::Factory>().Create(parent);
    slot.Owner().Name += ToText(i);
    slot.SetItemQuantity(quantity);
    slot.SetGuidanceTarget(NameOf(target));
    // The event is held by reference, so it has to outlive the slots; both callers pass an event
    // of this view. The index is copied, so each slot keeps its own.
    slot.OnButtonTap.Add(*this, [&tapped, i] { tapped(i); });
    slots.push_back(&slot);
  }
  return slots;
}

void LiveStreamLaunchUIView::BarStart() {
  _startStreamingButton->SetVisible(false);
  _streamingUnavailablePanel->SetActive(false);
  _cupboardHint->SetActive(false);
  _restingDogs->SetActive(true);
  _itemSelectGroup->Alpha = 0.5f;
  _itemSelectGroup->IsDeaf = true;
  for (const Slots* slots : {&_foodSelects, &_toySelects})
    for (const auto& slot : *slots) slot->StopShake();
}

void LiveStreamLaunchUIView::DisplayItems(const std::vector<InventoryItem>& toys,
                                          const std::vector<InventoryItem>& foods) {
  const auto show = [](const Slots& slots, const std::vector<InventoryItem>& items) {
    // Items belong to slots by position, so a list of another length is ignored and the slots stay
    // as they are.
    if (slots.size() != items.size()) return;
    for (std::size_t i = 0; i < slots.size(); ++i) slots[i]->SetItemInformation(items[i]);
  };
  show(_toySelects, toys);
  show(_foodSelects, foods);
}

// Measured on the canvas, so that the zoom of the world behind it makes no difference.
int32_t LiveStreamLaunchUIView::GetIndexForPosition(DogItemTypes type, Vector2 position) const {
  const Slots& slots = SlotsOf(type);
  int32_t nearest = -1;
  float least = std::numeric_limits<float>::max();
  for (int32_t i = 0; i < std::ssize(slots); ++i) {
    const float distance = Length(slots[i]->Owner().ToLocal(position));
    // A slot is hit within half the length of its size vector: for 60 by 80 that length is 100, so
    // the reach is 50. Where reaches overlap the nearer slot wins, so distances of 45 and 30 give
    // the second, and a tie keeps the earlier one. With no hit the result stays -1.
    if (distance >= std::min(least, Length(slots[i]->RectTransorm().Size()) / 2)) continue;
    nearest = i;
    least = distance;
  }
  return nearest;
}

Handle<ILiveStreamLaunchItemSelectView> LiveStreamLaunchUIView::GetItemSelectView() {
  // Each call makes a new picker, which lasts until its DestroySelf or the end of its parent.
  return &GetContainer().Get<LiveStreamLaunchItemSelectView::Factory>().Create(*_itemSelectPanel);
}

void LiveStreamLaunchUIView::SetItemsValid(bool valid) {
  _startStreamingButton->SetVisible(valid);
  _streamingUnavilable->SetActive(!valid);
}

void LiveStreamLaunchUIView::SetSelection(DogItemTypes type, int32_t slot, DogItemTypes oldType, int32_t oldSlot) {
  // The old slot is released before the new one is marked, so a slot that is both ends up
  // selected.
  if (const auto old = FindSlot(oldType, oldSlot)) old->SetSelected(false);
  const auto selected = FindSlot(type, slot);
  if (selected) selected->SetSelected(true);
  // With no slot selected the info view is given an empty item.
  _infoView->SetItemSelection(selected ? selected->Item() : InventoryItem());
}

const LiveStreamLaunchUIView::Slots& LiveStreamLaunchUIView::SlotsOf(DogItemTypes type) const {
  // Static, so that the reference returned for other types stays valid.
  static const Slots none;
  return type == DogItemTypes::Food ? _foodSelects : type == DogItemTypes::Toy ? _toySelects : none;
}

Handle<LiveStreamLaunchItemChoiceView> LiveStreamLaunchUIView::FindSlot(DogItemTypes type, int32_t index) const {
  const Slots& slots = SlotsOf(type);
  // An index such as -1 means no slot and gives null, which SetSelection checks for.
  return index >= 0 && index < std::ssize(slots) ? slots[index] : nullptr;
}
