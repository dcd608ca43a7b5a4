#pragma once
#include "economy/model/inventory_item.h"
#include "engine/core/run/callback.h"
#include "engine/core/values/values.h"
#include "ui/i_view.h"

// A treat or toy that the finger carries through the world, over everything else. Who made it moves it, and ends it
// with DestroySelf.
struct IDraggedItemViewWorld : virtual IView {
  Event<const InventoryItem&> OnItemReleased;  // the first finger has left the screen

  virtual Vector2 Position() const = 0;  // in the world
  virtual void SetPosition(Vector2 position) = 0;
  virtual void SetItemInformation(const InventoryItem& item, Callback<> onShown = {}) = 0;
};

struct IDraggedItemViewWorldFactory {
  virtual ~IDraggedItemViewWorldFactory() = default;
  virtual Handle<IDraggedItemViewWorld> Create(const InventoryItem& inventoryItem) = 0;
};
