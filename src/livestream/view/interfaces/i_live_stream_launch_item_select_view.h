#pragma once
#include <vector>

#include "economy/model/inventory_item.h"
#include "engine/core/values/values.h"
#include "ui/i_view.h"

enum class DogItemTypes : int32_t;

// The picker of the launch screen: the stacks that fit a slot. DestroySelf takes it away.
struct ILiveStreamLaunchItemSelectView : virtual IView, virtual ICloseRequester {
  Event<const InventoryItem&> OnItemSelectRequested;
  Event<const InventoryItem&, Vector2> OnItemDragEnd;  // where in the world it was dropped
  Event<> OnShopRequested, OnKitchenRequested;         // when too little fits

  virtual void DisplayItem(const InventoryItem& item) = 0;
  virtual void SetItemsSelected(const std::vector<InventoryItem>& items) = 0;
  virtual void DisplayEmpty(DogItemTypes type) = 0;
  virtual void DisplayTooFewKinds(DogItemTypes type) = 0;  // beside those that there are
};
