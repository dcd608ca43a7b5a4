/*
 * Shows the items of one type under a row of tabs and turns taps and drags into requests. It
 * doesn't choose its contents: a tapped tab sends OnSortTypeRequested, and the tab shown changes
 * when SetTypeAndCategory is called. Cells are made one by one and cleared together, with the
 * guidance target following them. Sliding is kept apart from this, in _isOut, so that a repeated
 * call doesn't restart a clip.
 */
#include "dogs/view/drawer/dog_inventory_ui_view.h"

#include <optional>

#include "app/audio/i_audio_interface.h"
#include "content/tables/database_manager.h"
#include "tutorial/view/targets/guidance_target.h"
#include "ui/items/inventory_item_view.h"
#include "ui/slots/item_info_press_and_hold.h"
#include "ui/slots/item_slot.h"

namespace {

// In their row, where the first is for all categories.
constexpr std::pair<std::string_view, int32_t> CategoryTabs[] = {
    {"Food_Biscuit", 1}, {"Food_Cake", 2},   {"Food_Donut", 3},  {"Toy_Ball", 1},
    {"Toy_Chew", 2},     {"Toy_Squeaky", 3}, {"Toy_Comfort", 4},
};

// No category means tab 0, and "Toy_Chew" gives 2. An unknown ID gives nothing: RegisterTab then
// skips it, while SetTypeAndCategory falls back to tab 0.
std::optional<int32_t> TabOf(Maybe<const DogItemCategory> category) {
  if (!category) return 0;
  for (const auto& [id, tab] : CategoryTabs)
    if (id == category->ID) return tab;
  return std::nullopt;
}

// A hidden element covers nothing, so the rim takes no drops until it is active.
bool Covers(const RectTransform& element, Vector2 world) {
  return element.Owner().IsActive() && element.GetRect().Contains(element.Owner().ToLocal(world));
}

}  // namespace

void DogInventoryUIView::Initialise(Container& container) {
  _audioInterface = &container.Get<IAudioInterface>();
  _backButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnBackPressed(); });
  _guidanceButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnGuidanceRequested(); });
  _goShopButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnGoShopRequested(); });
  _goKitchenButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnGoKitchenRequested(); });
}

// Tabs

void DogInventoryUIView::SetCategories(const std::vector<const DogItemCategory*>& categories) {
  // The first entry decides for the whole list, so a list must hold one type. An empty one names
  // no type and leaves both lists as they were.
  if (categories.empty()) return;
  (categories.front()->ItemType == DogItemTypes::Food ? _foodCategories : _toyCategories) = categories;
}

void DogInventoryUIView::RegisterTabClickEvent() {
  for (const DogItemTypes type : {DogItemTypes::Food, DogItemTypes::Toy}) {
    // The tab for all categories needs no row, so it is wired at once; the others wait until the
    // database answers.
    RegisterTab(type, nullptr);
    const auto registerAll = [this, type](const std::vector<const DogItemCategory*>& categories) {
      for (const DogItemCategory* category : categories) RegisterTab(type, category);
    };
    GetContainer().Get<DatabaseManager>().DogItemCategories.GetItemsWhereAsync(
        [type](const DogItemCategory& row) { return row.ItemType == type; }, {*this, registerAll});
  }
}

// A tab's button makes the sound.
void DogInventoryUIView::RegisterTab(DogItemTypes type, Maybe<const DogItemCategory> category) {
  if (const auto tab = TabOf(category))
    TabsOf(type).RegisterTabClickEvent(*tab, {*this, [this, category] { OnSortTypeRequested(category); }});
}

// The list stays where it is scrolled to while only its contents change.
void DogInventoryUIView::SetTypeAndCategory(DogItemTypes type, Maybe<const DogItemCategory> category) {
  _foodTab->Owner().SetActive(type == DogItemTypes::Food);
  _toyTab->Owner().SetActive(type != DogItemTypes::Food);
  _emptyBowl->SetActive(type == DogItemTypes::Food);
  _emptyBasket->SetActive(type != DogItemTypes::Food);
  // The same target object serves both types, so its ID has to change with the type for guidance
  // to find the right one.
  _itemTarget->Get<GuidanceTarget>()->OverrideID(GuidanceTargetID(GuidanceTargetName::SOME_INV_STUB, NameOf(type)));
  const int32_t index = TabOf(category).value_or(0);
  TabsOf(type).SelectedViewOf(index);
  const Handle<Object> tab = TabsOf(type).GetTab(index);
  // Tabs are compared by object, not by index: Food_Cake and Toy_Chew are both at 2, yet going
  // from one to the other must scroll back.
  if (std::exchange(_shownTab, tab) != tab) _itemScrollRect->ScrollToStart();
}

void DogInventoryUIView::HideTabs() {
  _foodTab->Owner().SetActive(false);
  _toyTab->Owner().SetActive(false);
  _itemScrollRect->IsCentered = true;
  // With a lower offset of 20 and an upper one of -100, room is 80: the page's upper offset
  // becomes -20 and the drawer loses 80 in height. A second call finds room 0 and changes no size.
  const float room = -_page->OffsetMax().y - _page->OffsetMin().y;  // the margin above becomes like that below
  _page->SetOffsets(_page->OffsetMin(), _page->OffsetMax() + Vector2{0, room});
  RectTransform& drawer = *_SlideAnimation->Owner().GetRect();
  drawer.SetSizeDelta(drawer.SizeDelta() - Vector2{0, room});
}

// Cells

Handle<IInventoryItemView> DogInventoryUIView::CreateItemView(const InventoryItem& item) {
  const Handle<InventoryItemView> cell =
      GetContainer().Get<InventoryItemView::FactorySized>()(InventoryItemView::Size::Large, item, *_content);
  // Read just here, so HideQuantities has to come before the cells are made.
  if (_hidesQuantities) cell->HideQuantity();
  // A finger may rest on a treat before it pulls: here it is a tap that explains.
  const Handle<ItemInfoPressAndHold> info = cell->GetSlot().GetPressAndHold();
  info->SetShowInfoOnHold(false);
  info->SetShowInfoOnRelease(true);

  // What is reported is a single item, whatever the cell holds: a pile of 5 is still picked up one
  // at a time. The handlers keep their own copy of it.
  const InventoryItem one = item.WithQuantity(1);
  cell->OnButtonDown.Add(*this, [this, one](IButtonView&, Touch& touch) { OnItemSelected(one, touch); });
  cell->OnButtonDrag.Add(*this, [this, one](IButtonView&, Touch& touch) {
    // Raised just for the length of the call, so that a PlayMoveOut made from within OnItemDrag
    // knows that an item is being dragged and shows the hint.
    _isTellingOfDrag = true;
    OnItemDrag(one, touch);
    _isTellingOfDrag = false;
  });
  _itemTarget->SetActive(true);
  return cell;
}

void DogInventoryUIView::ClearItems() {
  _content->DestroyChildren();
  // Without cells there is nothing for guidance to point at; the next CreateItemView turns the
  // target on again.
  _itemTarget->SetActive(false);
}

void DogInventoryUIView::PassToList(void (IDragHandler::*event)(Touch&), Touch& touch) const {
  Touches::Pass(&_itemScrollRect->Owner(), event, touch);
}

void DogInventoryUIView::ShowEmpty(Links links) {
  _emptyInfoNode->SetActive(true);
  // The text and the buttons both follow from links, so the text with links doesn't appear without
  // a button.
  _emptyText->SetKeyAndUpdate(links == Links::None ? _emptyInventoryWithNoLinksString : _emptyInventoryWithLinksString);
  ShowLinks(links);
}

void DogInventoryUIView::HideGoLinks() {
  _emptyInfoNode->SetActive(false);
  ShowLinks(Links::None);
}

void DogInventoryUIView::ShowLinks(Links links) {
  _goShopButton->SetVisible(links != Links::None);
  _goKitchenButton->SetVisible(links == Links::KitchenAndShop);
}

// Sliding and closing

// It also makes way for a dog that is petted: then there is nothing to put back.
void DogInventoryUIView::PlayMoveOut() {
  _rim->Owner().SetActive(true);
  // The rim and the hint are set on each call, even when the drawer is already out; just the clip
  // is held back. A drag after petting can thus still bring up the hint.
  _putBackHint->SetActive(_isTellingOfDrag);
  if (!std::exchange(_isOut, true)) _SlideAnimation->Play("MoveOut@Inventory");
}

void DogInventoryUIView::PlayMoveIn() {
  // Does nothing unless PlayMoveOut came before. The rim stays active.
  if (std::exchange(_isOut, false)) _SlideAnimation->Play("MoveIn@Inventory");
}

bool DogInventoryUIView::IsPointInInventoryDropZone(Vector2 point) const {
  // The panel counts while the drawer is in, and the rim still catches a drop when the panel has
  // slid away.
  return Covers(*_mainPanel, point) || Covers(*_rim, point);
}

void DogInventoryUIView::OnBackPressed() {
  _audioInterface->PlayOneShot("event:/SFX/UI/MenuOpenClose");
  OnCloseRequested();
}

// While it slides away, the guiding hand and the back key belong to whatever comes next.
void DogInventoryUIView::DestroySelf() {
  HideCloseButton();
  _itemTarget->SetActive(false);
}
