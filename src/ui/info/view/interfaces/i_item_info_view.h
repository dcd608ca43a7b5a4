#pragma once
#include <string>

#include "engine/core/run/callback.h"
#include "ui/i_view.h"

class InventoryItem;

// A popup that explains one item. Each fill replaces the one before.
struct IItemInfoView : virtual IView, virtual ICloseRequester {
  virtual void SetItemInformation(const std::string& itemID, Callback<> onLoadedAction) = 0;
  virtual void SetItemInformation(const InventoryItem& item, Callback<> onLoadedAction) = 0;
};
