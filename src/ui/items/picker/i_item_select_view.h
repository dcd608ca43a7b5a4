#pragma once
#include <cstdint>
#include <string>

#include "ui/items/i_inventory_item_view.h"

struct DogItem;

// A row of the picker.
struct ISelectableItemView : virtual IInventoryItemView {
  Event<const DogItem&> OnItemSelected;
  Event<const DogItem&> OnPurchaseRequested;  // in its place, for an item that the player lacks

  virtual void SetDesired(bool isDesired) = 0;
  virtual void SetFavourite(bool isFavourite) = 0;
};

// The picker's window.
struct IItemSelectView : virtual IView, virtual ICloseRequester {
  virtual Handle<ISelectableItemView> CreateItemView(const DogItem& item, int32_t itemCount) = 0;
  virtual Handle<ISelectableItemView> CreateItemView(const std::string& itemKey, int32_t itemCount) = 0;  // or none
};

struct IItemSelectViewFactory {
  virtual ~IItemSelectViewFactory() = default;
  virtual Handle<IItemSelectView> Create(Object& parentTransform) const = 0;
};
