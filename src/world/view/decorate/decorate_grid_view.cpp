/*
 * Builds one tinted sprite for each cell of the zone, and the tint shows whether the map calls
 * that cell blocked. The cell's picture is loaded when the grid is first shown, then kept, so
 * later calls rebuild the cells at once. A refresh asks the map again about every cell and so
 * overrides whatever was marked singly. Drags are only logged.
 */
#include "world/view/decorate/decorate_grid_view.h"

#include <algorithm>

#include "content/bundles/asset_bundle_manager.h"
#include "engine/core/log/log.h"
#include "world/model/map_manager.h"
#include "world/view/decorate/decorate_grid_cell.h"
#include "world/view/interfaces/i_camera_dragger.h"

namespace {

void LogDrag(std::string_view text, const Touch& touch) {
  Log::Plain(Format(text, {Format("({0}, {1})", {touch.Screen.x, touch.Screen.y})}));
}

}  // namespace

void DecorateGridView::Initialise(Container& container) {
  _assetBundleManager = &container.Get<AssetBundleManager>();
  _mapManager = &container.Get<MapManager>();
  _cameraDragger = &container.Get<ICameraDragger>();
}

void DecorateGridView::DisplayGrid(bool isEnabled) {
  // Switching off does nothing here: the cells stay until the view is destroyed or the grid is
  // built again.
  if (!isEnabled) return;
  if (_gridCellSprite)
    RenderGrid(false);
  else
    _assetBundleManager->GetAssetFromBundleAsync<Sprite>(
        "Furniture", "GridCell", {*this, [this](Asset<Sprite> sprite) { HandleSpriteLoaded(std::move(sprite)); }});
  // This doesn't wait for the picture to load.
  _cameraDragger->LockCamera(false);
}

void DecorateGridView::HandleSpriteLoaded(SpriteRef sprite) {
  if (!sprite) return Log::Warning("Unable to find GridCell sprite for DecorateGridView");
  _gridCellSprite = std::move(sprite);
  // A refresh may have come while the picture was loading; its choice was stored and is used now.
  RenderGrid(_excludeFurniture);
}

void DecorateGridView::RenderGrid(bool excludeFurniture) {
  // The old cells go first, both objects and handles, so that showing the grid twice doesn't
  // double it.
  Owner().DestroyChildren();
  _gridSprites.clear();
  // Both ends count: a zone of 4 by 3 gets 5 * 4 = 20 cells.
  for (int32_t x = 0; x <= _zoneDefinition.GridSize.x; ++x)
    for (int32_t y = 0; y <= _zoneDefinition.GridSize.y; ++y) _gridSprites.push_back(CreateCell({x, y}));
  RefreshGrid(excludeFurniture);
}

DecorateGridView::Cell DecorateGridView::CreateCell(Vector2Int position) {
  Object& cell = Object::Create(Format("GridCell({0},{1})", {position.x, position.y}), Owner());
  const Vector2 middle = GridPosToOffsetFunc(position) + _gridCellSprite->Size * 0.5f;
  // For a left-aligned zone, x is negated and the picture mirrored: a middle at (125, 40) goes to
  // (-125, 40).
  const float side = _zoneDefinition.IsAlignedLeft ? -1 : 1;
  cell.SetLocalPosition(Vector2{middle.x * side, middle.y});
  cell.SetLocalScale({side, 1, 1});
  cell.Add<DecorateGridCell>(position);
  SpriteView& renderer = cell.Add<SpriteView>();
  renderer.Picture = _gridCellSprite;
  renderer.Layer = SortingLayer::Named("Background");
  renderer.Order = SortOrder;
  renderer.Light = 0.5f;  // it can be read at night without glaring
  return {position, &renderer};
}

Vector2 DecorateGridView::DefaultGridPosToOffset(Vector2Int cell) const {
  return _mapManager->GetWorldPosition(cell.x, cell.y);
}

void DecorateGridView::RefreshGrid(bool excludeFurniture) {
  if (!IsAlive()) return;
  _excludeFurniture = excludeFurniture;
  // Leaving furniture out asks the map with the level None, so the furniture's own cells needn't
  // show as blocked.
  const BlockingLevel level = excludeFurniture ? BlockingLevel::None : BlockingLevel::Furniture;
  for (const Cell& cell : _gridSprites)
    MarkCellBlocked(*cell.Renderer, _mapManager->IsBlockedCell(cell.Position, level));
}

void DecorateGridView::MarkCellBlocked(Vector2Int cell, bool isBlocked) {
  const auto found = std::ranges::find(_gridSprites, cell, &Cell::Position);
  // A cell outside the grid, or one asked for before the grid is built, is passed over.
  if (found != _gridSprites.end()) MarkCellBlocked(*found->Renderer, isBlocked);
}

void DecorateGridView::OnBeginDrag(Touch& touch) { LogDrag("Dragging Start position {0}", touch); }
void DecorateGridView::OnDrag(Touch& touch) { LogDrag("Dragging position {0}", touch); }
void DecorateGridView::OnEndDrag(Touch& touch) { LogDrag("Dragging End position {0}", touch); }
