#pragma once
#include "ui/i_view.h"

// What all furniture of the zone stands in.
struct IFurnitureView : virtual IView {
  Event<> OnBackgroundWidthChanged;

  virtual float GetBackgroundWidth() const = 0;
};
