/*
 * Keeps which mess this is and derives its drawing order from its cell.
 */
#include "world/view/cleanup/cleanup_item_view_base.h"

#include "content/rows/world/cleanup_item.h"
#include "engine/core/data/text.h"
#include "world/view/view_constants.h"

void CleanupItemViewBase::SetMess(const CleanupItem& cleanupItem, std::string id, Vector2Int spot) {
  _id = std::move(id);
  _spot = spot;
  // Spot (3, 4) and a row with the ID "mud" give "Dirt((3, 4)-mud)".
  Owner().Name = Format("Dirt({0}-{1})", {Format("({0}, {1})", {spot.x, spot.y}), cleanupItem.ID});
}

int32_t CleanupItemViewBase::SortOrder() const {
  return ViewConstants::CalcSortOrder(_spot, ViewConstants::FurnitureRenderOrder::Cleanup);
}
