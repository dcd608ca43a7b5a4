/*
 * Fills a cell with a piece's amount, rarity and icon, and turns touches on it into events. Row
 * and icon are asked for asynchronously, with _itemID telling which piece the cell stands for now.
 * A drag is passed on to the listeners until it has gone more than a tenth of the screen's height
 * up or down; then the cell ends it and reports the piece as selected.
 */
#include "world/view/furniture_list/furniture_list_item_view.h"

#include <cmath>

#include "content/bundles/asset_bundle_manager.h"
#include "content/tables/database_manager.h"
#include "engine/scene/drawing/display.h"

namespace {

float MaxYDistanceUntilPickedUp() { return static_cast<float>(Display::Size().y) / 10; }
// On a screen 1000 high the cell begins to stretch at 10 and is picked up beyond 100.
float StartStretchDistance() { return MaxYDistanceUntilPickedUp() / 10; }

}  // namespace

void FurnitureListItemView::Initialise(Container& container) {
  _databaseManager = &container.Get<DatabaseManager>();
  _assetBundleManager = &container.Get<AssetBundleManager>();
  _guidanceTarget->OverrideID(GuidanceTargetID(GuidanceTargetName::FURN_INV_STUB, "0"));
}

void FurnitureListItemView::SetElements(const std::string& furnitureID, int32_t amount) {
  // Set before the row is there, since a null row has no ID for the warning to name.
  _itemID = furnitureID;
  _databaseManager->FurnitureDefinitions.GetItemAsync(furnitureID,
                                                      {*this, [this, amount](auto row) { SetElements(row, amount); }});
}

// A cell is used again: neither its last icon nor one that arrives late may stand for the new piece.
void FurnitureListItemView::SetElements(Maybe<const FurnitureDefinition> furnitureDefinition, int32_t amount) {
  SetAmount(amount);
  _icon->SetPicture({});
  if (!furnitureDefinition) return Log::Warning("Unknown furniture Definition ID: " + _itemID);
  _itemID = furnitureDefinition->ID;
  _rarityDisplay->UpdateDisplay(*furnitureDefinition);
  const auto show = [this, id = _itemID](Asset<Sprite> icon) {
    if (id == _itemID) _icon->SetPicture(std::move(icon));
  };
  _assetBundleManager->GetAssetFromBundleAsync<Sprite>(furnitureDefinition->GetIconBundle(), furnitureDefinition->Icon,
                                                       {*this, show});
}

// Who hears of a cell may have it show another piece meanwhile: the IDs are copies.
void FurnitureListItemView::OnPress(Touch& touch) {
  // A further finger loses its hold at once, so one cell follows one finger.
  if (touch.Finger > 0)
    touch.DragObject = touch.PressedObject = nullptr;
  else
    OnItemTouchStart(std::string(_itemID));
}

void FurnitureListItemView::OnClick(Touch&) { OnItemTapped(std::string(_itemID)); }

void FurnitureListItemView::OnBeginDrag(Touch& touch) {
  touch.GivesClick = false;
  _startPos = touch.Screen;
  OnBeginDragging(touch);
}

void FurnitureListItemView::OnDrag(Touch& touch) {
  const float distance = std::abs(_startPos.y - touch.Screen.y);
  if (distance > MaxYDistanceUntilPickedUp()) return PickUp(touch);
  Stretch(distance);
  OnItemDragging(touch);
}

void FurnitureListItemView::OnEndDrag(Touch& touch) {
  Owner().SetLocalScale(1);
  OnEndDragging(touch);
}

void FurnitureListItemView::Stretch(float distance) {
  // With a height of 1000, a distance of 55 gives (55 - 10) / 90 = 0.5, so the cell is about 0.83
  // wide and 1.17 high. Below 10 the part is negative and the scale goes back to 1.
  const float part = (distance - StartStretchDistance()) / (MaxYDistanceUntilPickedUp() - StartStretchDistance());
  const float growth = part > 0 && part < 1 ? part / 3 : 0;
  Owner().SetLocalScale({1 - growth, 1 + growth, 1});
}

void FurnitureListItemView::PickUp(Touch& touch) {
  // The listeners heard the drag begin, so they must hear its end before the touch is taken from
  // the cell.
  OnEndDrag(touch);
  touch.DragObject = nullptr;
  OnItemSelected(std::string(_itemID), touch.Pressed);
}
