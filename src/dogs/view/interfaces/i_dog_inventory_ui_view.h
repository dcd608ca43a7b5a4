#pragma once
#include <vector>

#include "engine/core/values/values.h"
#include "tutorial/view/interfaces/i_guidance_text_ui_view.h"
#include "ui/items/i_inventory_item_view.h"

class InventoryItem;
enum class DogItemTypes : int32_t;
struct DogItemCategory;
struct Touch;

// The drawer of treats or toys at the lower edge of the screen, in the sanctuary and in the live stream.
struct IDogInventoryUIView : virtual IView, virtual ICloseRequester, virtual IGuidanceRequester {
  Event<const InventoryItem&, const Touch&> OnItemSelected, OnItemDrag;  // one of the stack that is pressed, or moved
  Event<Maybe<const DogItemCategory>> OnSortTypeRequested;               // none: all
  Event<> OnGoShopRequested, OnGoKitchenRequested;

  virtual void SetCategories(const std::vector<const DogItemCategory*>& categories) = 0;  // all of one type
  virtual void RegisterTabClickEvent() = 0;                                               // once, for all tabs
  virtual void SetTypeAndCategory(DogItemTypes type, Maybe<const DogItemCategory> category) = 0;

  virtual Handle<IInventoryItemView> CreateItemView(const InventoryItem& item) = 0;
  virtual void ClearItems() = 0;
  void Refresh() { ClearItems(); }

  virtual void PlayMoveIn() = 0;
  virtual void PlayMoveOut() = 0;  // but for its rim
  virtual void SetScrolling(bool scrolls) = 0;
  virtual bool IsPointInInventoryDropZone(Vector2 point) const = 0;  // of the world: over what is seen of the drawer

  // What an empty drawer says.
  virtual void ShowGoShop() = 0;
  virtual void ShowGoKitchenAndShop() = 0;
  virtual void ShowEmptyNoLinks() = 0;
  virtual void HideGoLinks() = 0;

  virtual void HideCloseButton() = 0;
  virtual void HideTabs() = 0;  // the drawer is lower then
  virtual void HideGuidance() = 0;
  virtual void HideQuantities() = 0;  // of the cells from now on
};
