#pragma once
#include "tutorial/model/i_guidable_object.h"
#include "ui/i_view.h"

class Object;

// A cell that shows a stack of the inventory.
struct IInventoryItemView : virtual IView, virtual IGuidableObject {
  virtual void SetParent(Object& parent) = 0;
};
