/*
 * Declares how the inventory is filled, item by item, and how a filter is requested.
 */
#pragma once
#include <cstdint>

#include "ui/i_view.h"

class InventoryItem;

struct IInventoryView : virtual IView {
  Event<int32_t> OnSortRequested;  // 0 all, 1 toys, 2 food, 3 ingredients, 4 materials

  virtual void DisplayInventoryItem(const InventoryItem& item) = 0;
  virtual void ResetView() = 0;
};
