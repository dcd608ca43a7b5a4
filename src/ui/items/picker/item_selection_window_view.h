#pragma once
#include <deque>

#include "engine/scene/objects/object.h"
#include "ui/items/picker/i_item_selection_window_view.h"

// A ring of items that two arrows turn: the first stands large in the middle, the next two at its sides, and
// the others wait behind it. The template `itemRing` is one, for items such as `ringItem`.
// Nothing in the game uses it yet.
class ItemSelectionWindowView : public Component, public IItemSelectionWindowView {
 public:
  void AddItem(IItemView& item) override;
  void ClearItems() override;
  void DestroySelf() override { Owner().Destroy(); }

  void Initialise(Container& container) override;

 private:
  void TurnLeft();
  void TurnRight();
  void Arrange();

  Handle<Object> _itemHolder;
  std::deque<Handle<IItemView>> _itemList;
};
