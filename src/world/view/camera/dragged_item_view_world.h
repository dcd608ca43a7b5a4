/*
 * Shows an inventory item dragged over the zone. The factory copies the template, sets the item
 * and returns the view; its holder then moves it and hears through OnItemReleased when finger 0
 * lifts.
 */
#pragma once
#include "engine/scene/files/references.h"
#include "ui/items/item_renderer.h"
#include "world/view/interfaces/i_dragged_item_view_world.h"

class DraggedItemViewWorld : public Component, public virtual IDraggedItemViewWorld {
 public:
  Vector2 Position() const override { return Owner().Position(); }
  void SetPosition(Vector2 position) override { Owner().SetPosition(Vector3{position.x, position.y, 0}); }
  void SetItemInformation(const InventoryItem& item, Callback<> onShown) override;
  // Clears the listeners of OnItemReleased before destroying the object, so that none hears from
  // it afterwards.
  void DestroySelf() override;

  void OnLateUpdate() override;

 private:
  Handle<ItemRenderer> _itemViewBase;
  InventoryItem _inventoryItem;
  DESCRIBE(_itemViewBase)
};

// Makes them from a template, as children of its own object.
class InGameDraggedItemViewWorldFactory : public Installer, public IDraggedItemViewWorldFactory {
 public:
  void Install(Container& container) override { container.BindInstance<IDraggedItemViewWorldFactory>(*this); }
  Handle<IDraggedItemViewWorld> Create(const InventoryItem& inventoryItem) override;

 private:
  Template _item;
  DESCRIBE(_item)
};
