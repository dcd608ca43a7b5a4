#pragma once
#include "ui/i_view.h"

struct ZoneDefinition;

// The cells of the floor, the blocked ones tinted.
struct IDecorateGridView : virtual IView {
  virtual void DisplayGrid(bool isEnabled) = 0;
  virtual void RefreshGrid(bool excludeFurniture) = 0;  // true: only the zone's own cells are blocked, as for a rug
};

struct IDecorateGridViewFactory {
  virtual ~IDecorateGridViewFactory() = default;
  virtual Handle<IDecorateGridView> CreateGridView(const ZoneDefinition& zone) = 0;
};
