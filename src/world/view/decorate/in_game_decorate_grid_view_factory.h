/*
 * Finds the zone view's object once, at construction, and hangs every grid view it makes under
 * that object.
 */
#pragma once
#include "engine/core/run/container.h"
#include "world/view/interfaces/i_decorate_grid_view.h"

class Object;

class InGameDecorateGridViewFactory : public IDecorateGridViewFactory {
 public:
  explicit InGameDecorateGridViewFactory(Container& container);

  Handle<IDecorateGridView> CreateGridView(const ZoneDefinition& zone) override;

 private:
  Handle<Object> _zoneView;
};
