/*
 * Declares a cell for a stack that keeps track of being pressed, so other code can ask at any time
 * instead of listening for touches.
 */
#pragma once
#include <functional>

#include "economy/model/inventory_item.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/touch/touch.h"

class ItemSlot;

// A stack with its count written under it, which knows whether it is pressed.
//
//   container.Get<ItemViewHold::Factory>()(stack, *_prizes);
class ItemViewHold : public Component, public IPressHandler {
 public:
  using Factory = std::function<Handle<ItemViewHold>(const InventoryItem&, Object& parent)>;

  void SetItem(const InventoryItem& inventoryItem);
  void SetParent(Object& parent) { Owner().SetParent(parent, Object::Keep::LocalPlace); }
  // True from a press until its release, with no minimum time.
  bool IsOnHold() const { return _isOnHold; }

 private:
  void OnPress(Touch&) override { _isOnHold = true; }
  void OnRelease(Touch&) override { _isOnHold = false; }

  Handle<ItemSlot> _itemView;
  // May be left out of the template; SetItem then writes no count.
  Handle<Label> _itemCountText;
  bool _isOnHold = false;
  DESCRIBE(_itemView, _itemCountText)
};
