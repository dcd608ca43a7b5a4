/*
 * Creates each grid view on a new object under the zone view's object.
 */
#include "world/view/decorate/in_game_decorate_grid_view_factory.h"

#include "world/view/decorate/decorate_grid_view.h"
#include "world/view/interfaces/i_zone_view.h"

// The cast to a reference throws std::bad_cast if the bound zone view isn't a Component.
InGameDecorateGridViewFactory::InGameDecorateGridViewFactory(Container& container)
    : _zoneView(&dynamic_cast<Component&>(container.Get<IZoneView>()).Owner()) {}

Handle<IDecorateGridView> InGameDecorateGridViewFactory::CreateGridView(const ZoneDefinition& zone) {
  auto& view = Object::Create("DecorateGridView", *_zoneView).Add<DecorateGridView>(zone);
  view.SortOrder = 3;  // over the patches of sun and the night's shades
  return &view;
}
