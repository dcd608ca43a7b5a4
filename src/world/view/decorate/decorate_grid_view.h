#pragma once
#include <functional>
#include <vector>

#include "engine/scene/drawing/sprite_view.h"
#include "engine/scene/touch/touch.h"
#include "world/view/interfaces/i_decorate_grid_view.h"

class AssetBundleManager;
class MapManager;
struct ICameraDragger;

// The grid over the floor in decorate mode. It has one column and one row more than the zone, which are always blocked.
class DecorateGridView : public Component, public virtual IDecorateGridView, public IDragHandler {
 public:
  static constexpr Color BlockedColor{1, 0.4251415f, 0, 1};

  explicit DecorateGridView(const ZoneDefinition& zone) : _zoneDefinition(zone) {}

  int32_t SortOrder = 1;  // in the layer "Background"
  std::function<Vector2(Vector2Int)> GridPosToOffsetFunc = [this](Vector2Int cell) {
    return DefaultGridPosToOffset(cell);
  };

  void DisplayGrid(bool isEnabled) override;
  void RefreshGrid(bool excludeFurniture) override;
  void MarkCellBlocked(Vector2Int cell, bool isBlocked);  // until the next refresh
  void DestroySelf() override { Owner().Destroy(); }

  void Initialise(Container& container) override;
  void OnBeginDrag(Touch& touch) override;
  void OnDrag(Touch& touch) override;
  void OnEndDrag(Touch& touch) override;

 private:
  struct Cell {
    Vector2Int Position;
    Handle<SpriteView> Renderer;
  };

  void HandleSpriteLoaded(SpriteRef sprite);
  void RenderGrid(bool excludeFurniture);
  Cell CreateCell(Vector2Int position);
  Vector2 DefaultGridPosToOffset(Vector2Int cell) const;
  static void MarkCellBlocked(SpriteView& renderer, bool isBlocked) {
    renderer.Tint = isBlocked ? BlockedColor : Color();
  }

  const ZoneDefinition& _zoneDefinition;
  Handle<AssetBundleManager> _assetBundleManager;
  Handle<MapManager> _mapManager;
  Handle<ICameraDragger> _cameraDragger;
  SpriteRef _gridCellSprite;
  std::vector<Cell> _gridSprites;
  bool _excludeFurniture = false;  // as it was last asked for
};
