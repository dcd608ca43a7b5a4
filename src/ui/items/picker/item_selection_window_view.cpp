/*
 * Keeps the ring as a deque in which an item's index decides its place. Adding and turning change
 * the order, and Arrange then applies it to the views.
 */
#include "ui/items/picker/item_selection_window_view.h"

#include <algorithm>

#include "ui/buttons/i_button_view.h"

namespace {

// Indexed like the list: middle, left, right.
constexpr struct {
  float X;
  int32_t Size;
} Places[] = {{0, 200}, {-225, 175}, {225, 175}};

}  // namespace

void ItemSelectionWindowView::Initialise(Container&) {
  _itemHolder = Owner().FindDeep("ItemHolder");
  Owner().FindDeep("ArrowLeft")->Get<IButtonView>()->OnButtonTap.Add(*this, [this](IButtonView&) { TurnLeft(); });
  Owner().FindDeep("ArrowRight")->Get<IButtonView>()->OnButtonTap.Add(*this, [this](IButtonView&) { TurnRight(); });
}

void ItemSelectionWindowView::AddItem(IItemView& item) {
  _itemList.emplace_back(&item);
  item.SetParent(*_itemHolder);
  Arrange();
}

void ItemSelectionWindowView::ClearItems() {
  for (const Handle<IItemView>& item : std::exchange(_itemList, {}))
    if (item) item->DestroySelf();
}

void ItemSelectionWindowView::TurnLeft() {
  // A, B, C, D become B, C, D, A, so the item at the left moves to the middle. The check matters
  // because an empty list has no second position to rotate to.
  if (!_itemList.empty()) std::ranges::rotate(_itemList, _itemList.begin() + 1);
  Arrange();
}

void ItemSelectionWindowView::TurnRight() {
  if (!_itemList.empty()) std::ranges::rotate(_itemList, _itemList.end() - 1);
  Arrange();
}

// Those without a place keep the one they had, under the three that have one.
void ItemSelectionWindowView::Arrange() {
  // Handles of items that are gone must be dropped before the loop uses them.
  std::erase(_itemList, nullptr);
  for (std::size_t i = 0; i < std::min(_itemList.size(), std::size(Places)); ++i) {
    _itemList[i]->SetPosition({Places[i].X, 0, 0});
    _itemList[i]->SetImageSize(Places[i].Size);
    _itemList[i]->SetSiblingIndex(INT32_MAX);
  }
}
