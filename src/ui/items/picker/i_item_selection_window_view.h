#pragma once
#include <cstdint>

#include "engine/core/values/values.h"
#include "ui/i_view.h"

class Object;

// A thing in the ring of an IItemSelectionWindowView.
struct IItemView : virtual IView {
  Event<> ItemClickedHandle;

  virtual void SetParent(Object& parent) = 0;
  virtual void SetSiblingIndex(int32_t index) = 0;
  virtual void SetImageSize(int32_t size) = 0;
  virtual void SetPosition(Vector3 position) = 0;  // in its parent
};

struct IItemSelectionWindowView : virtual IView {
  virtual void AddItem(IItemView& item) = 0;
  virtual void ClearItems() = 0;
};
