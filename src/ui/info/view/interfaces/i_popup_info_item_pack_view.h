#pragma once
#include <string>
#include <vector>

#include "economy/model/inventory_item.h"
#include "engine/scene/files/references.h"
#include "ui/i_view.h"

// The popup that lists what is in a pack of items.
struct IPopupInfoItemPackView : virtual IView, virtual ICloseRequester {
  virtual void SetParams(const std::vector<InventoryItem>& items, SpriteRef displaySprite, const std::string& titleKey,
                         const std::string& bodyKey) = 0;
};
