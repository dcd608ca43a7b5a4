/*
 * Keeps a pooled cell for each owned piece on show and passes the cells' events on as the list's
 * own. A tab press only raises OnSortTypeRequested; the cells change when RebuildFurnitureList is
 * called with rows. That starts a task which reads the amounts from GameServerData and makes,
 * updates or releases cells. The decorate bus and the minimise buttons share one slide animation,
 * and _isMinimised decides whether the bus may move the strip.
 */
#include "world/view/furniture_list/furniture_list_view.h"

#include <algorithm>
#include <ranges>

#include "app/audio/i_audio_interface.h"
#include "app/state/game_server_data.h"
#include "content/rows/world/furniture_definition.h"
#include "engine/scene/drawing/camera.h"
#include "world/model/decorate_event_bus.h"
#include "world/model/furniture_categories.h"

void FurnitureListView::Initialise(Container& container) {
  _gameServerData = &container.Get<GameServerData>();
  auto& bus = container.Get<DecorateEventBus>();
  // A minimised strip is already out. Without this check, letting go of a piece would slide it
  // back in against the player's wish.
  bus.OnAnyFurnitureGrabbed.Add(*this, [this] {
    if (!_isMinimised) Slide(true);
  });
  bus.OnAnyFurnitureReleased.Add(*this, [this] {
    if (!_isMinimised) Slide(false);
  });
  _backButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnBackPressed(); });
  _guidanceButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnGuidanceRequested(); });
  for (const auto& button : {_minimiseButton, _maximiseButton})
    button->OnButtonTap.Add(*this, [this](IButtonView&) { Start(ToggleMinimised()); });
  EnableRemoveFurnitureButton(false);
}

// --- tabs

void FurnitureListView::RegisterTabClickEvent() {
  // A tab's index is its category's place in Tabs, and HideTab counts on the same order.
  for (int32_t index = 0; const std::string_view category : FurnitureCategories::Tabs)
    _tabPanel->RegisterTabClickEvent(index++,
                                     {*this, [this, category] { BubbleUpOnSortTypeRequested(std::string(category)); }});
  _tabPanel->SelectedViewOf(0);
  // Set directly, so this line raises no OnSortTypeRequested for the first tab.
  _crtType = FurnitureCategories::All;
}

void FurnitureListView::HideTab(std::string_view category) {
  // The category has to be one of Tabs, as its place there is taken for the tab's index.
  const auto tab = std::ranges::find(FurnitureCategories::Tabs, category);
  _tabPanel->GetTab(static_cast<int32_t>(tab - FurnitureCategories::Tabs.begin()))->SetActive(false);
}

void FurnitureListView::BubbleUpOnSortTypeRequested(const std::string& category) {
  // Listeners come first: during the event GetCurrentType still gives the previous category.
  OnSortTypeRequested(category);
  _crtType = category;
}

void FurnitureListView::SetBadge(std::string_view category, bool isActive) {
  if (category == FurnitureCategories::Wall) _newWallpaperWallBadge->SetActive(isActive);
  if (category == FurnitureCategories::Floor) _newWallpaperFloorBadge->SetActive(isActive);
}

// --- cells

void FurnitureListView::RebuildFurnitureList(std::vector<const FurnitureDefinition*> furnitureList,
                                             const std::string& furnitureCategory) {
  const bool categoryChanged = std::exchange(_currentCategory, furnitureCategory) != furnitureCategory;
  if (categoryChanged) {
    // Rebuild touches only the IDs among its rows, so cells of the old category would otherwise
    // stay.
    Clear();
    _itemScrollRect->ScrollToStart();
  }
  // A rebuild may still be waiting for its next frame; two at once would mix their cells.
  _updateCoroutine.Stop();
  _updateCoroutine = Start(Rebuild(std::move(furnitureList), categoryChanged));
}

// The rarest first, and of those the table's last.
Task FurnitureListView::Rebuild(std::vector<const FurnitureDefinition*> rows, bool categoryChanged) {
  constexpr int32_t RowsPerFrame = 11;
  // A multimap keeps equal keys in the order of insertion, so walking it backwards turns both
  // orders round: A of rarity 1, then B and C of rarity 2, come out as C, B, A. It holds pointers
  // only, so the definitions must outlive the waits below.
  std::multimap<Rarities, const FurnitureDefinition*> byRarity;
  for (const FurnitureDefinition* row : rows) byRarity.emplace(row->Rarity, row);
  // Hidden while cells are still being made, so that a list on its way isn't taken for an empty
  // one.
  _emptyDisplay->SetActive(false);
  for (int32_t handled = 0; const auto& [rarity, row] : byRarity | std::views::reverse) {
    // Spreads the making of many cells: of 25 rows, 10 are handled before the first wait, 11 after
    // it and 4 after the second. For the same category it never waits, so the update is done
    // within the call.
    if (categoryChanged && ++handled % RowsPerFrame == 0) co_await NextFrame();
    // Read when the row's turn comes, after any wait, so a piece placed meanwhile is counted
    // right.
    if (const int32_t amount = _gameServerData->FurnitureInventory.GetCount(row->ID); amount != 0)
      CreateOrUpdateItemView(*row, amount);
    else
      DeleteItemView(row->ID);
  }
  _emptyDisplay->SetActive(_itemViews.empty());
  SetGuidanceTarget();
}

void FurnitureListView::CreateOrUpdateItemView(const FurnitureDefinition& furnitureDefinition, int32_t amount) {
  // An unknown ID gets a null handle here, and the reference points into the map, so filling it
  // below also registers the cell.
  Handle<FurnitureListItemView>& cell = _itemViews[furnitureDefinition.ID];
  if (cell) return cell->SetAmount(amount);
  cell = &_itemPool.GetItem();
  cell->Owner().Name = "FurnitureListItem(" + furnitureDefinition.ID + ")";
  // A cell used before may still have its old place among the children; this puts it last, so
  // cells stand in the order in which they were asked for.
  cell->Owner().SetSiblingIndex(static_cast<int32_t>(_content->Children().size()));
  cell->SetElements(&furnitureDefinition, amount);
}

// A drag that begins on a cell scrolls the list all the same.
Handle<FurnitureListItemView> FurnitureListView::CreateItemView() {
  const Handle<FurnitureListItemView> cell = GetContainer().Get<FurnitureListItemView::Factory>()();
  cell->SetParent(*_content);
  // Listeners are added once, when the cell is made, and stay through every reuse. Added at each
  // use, they would pile up and answer several times.
  cell->OnItemSelected.Add(*this, [this](const std::string& id, Vector2 pressed) { OnItemSelected(id, pressed); });
  cell->OnItemTouchStart.Add(*this, [this](const std::string& id) { OnItemStartSelected(id); });
  cell->OnItemTapped.Add(*this, [this](const std::string& id) { OnItemTapped(id); });
  const auto passOn = [this](void (IDragHandler::*event)(Touch&)) {
    return [this, event](Touch& touch) { Touches::Pass(&_itemScrollRect->Owner(), event, touch); };
  };
  cell->OnBeginDragging.Add(*this, passOn(&IDragHandler::OnBeginDrag));
  cell->OnItemDragging.Add(*this, passOn(&IDragHandler::OnDrag));
  cell->OnEndDragging.Add(*this, passOn(&IDragHandler::OnEndDrag));
  return cell;
}

void FurnitureListView::HandleItemViewRelease(FurnitureListItemView& cell) {
  cell.Owner().Name = "FurnitureListItem";
  // A cell can be released while it is stretched or guided, and its next piece must not inherit
  // that.
  cell.Owner().SetLocalScale(1);
  cell.SetGuided(false);
}

void FurnitureListView::DeleteItemView(const std::string& itemID) {
  // For an ID without a cell extract gives an empty node, and nothing happens.
  if (const auto entry = _itemViews.extract(itemID)) _itemPool.ReleaseItem(*entry.mapped());
}

void FurnitureListView::Clear() {
  for (const auto& [id, cell] : std::exchange(_itemViews, {})) _itemPool.ReleaseItem(*cell);
}

// New cells join at the end, so the first stays the first until it goes back to the pool. No lesson asks for wallpaper.
void FurnitureListView::SetGuidanceTarget() {
  if (FurnitureCategories::IsWallpaper(_currentCategory)) return;
  const auto& cells = _content->Children();
  const auto first = std::ranges::find_if(cells, &Object::IsActiveSelf);
  if (first != cells.end()) (*first)->Get<FurnitureListItemView>()->SetGuided(true);
}

// --- buttons

bool FurnitureListView::IsOnRemoveButton(Vector2 screenPosition) const {
  // The button's rectangle is in its own space, so the point goes from screen to world and from
  // there to the button.
  const Vector2 world = Camera::Main()->View().ScreenToWorld(screenPosition);
  return _removeFurnitureButton->GetRect().Contains(_removeFurnitureButton->Owner().ToLocal(world));
}

void FurnitureListView::OnBackPressed() {
  GetContainer().Get<IAudioInterface>().PlayOneShot("event:/SFX/UI/MenuOpenClose");
  OnCloseRequested();
}

Task FurnitureListView::ToggleMinimised() {
  _isMinimised = !_isMinimised;
  Slide(_isMinimised);
  // Both buttons are gone while the strip moves, so the player can't turn it round halfway.
  _minimiseButton->SetVisible(false);
  _maximiseButton->SetVisible(false);
  co_await Until([this] { return !_SlideAnimation->IsPlaying(); });
  _minimiseButton->SetVisible(!_isMinimised);
  _maximiseButton->SetVisible(_isMinimised);
}

void FurnitureListView::Slide(bool isOut) { _SlideAnimation->Play(isOut ? "MoveOut@Inventory" : "MoveIn@Inventory"); }
