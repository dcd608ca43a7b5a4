#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "content/tables/database_record.h"
#include "engine/core/values/values.h"

// A place in a zone that can be tapped: the oven, the workbench, a door, the wallpaper.
struct ZoneActionSpot : DatabaseRecord {
  std::string SpotName;  // of a wallpaper spot also the category of furniture that goes there
  std::string TapAction, TapActionModifier;
  float PositionX = 0, PositionY = 0;
  int32_t LayerOrder = 0;
  std::string SpriteName, SpriteBundle;

  Vector2 PositionVector() const { return {PositionX, PositionY}; }
  const std::string& WallpaperCategory() const { return SpotName; }
  std::string ToString() const { return "ZoneActionSpot(" + ID + "-" + SpotName + ")"; }
  DESCRIBE_MORE(DatabaseRecord, SpotName, TapAction, TapActionModifier, PositionX, PositionY, LayerOrder, SpriteName,
                SpriteBundle)
};

// A strip of the view that moves slower or faster than the room.
struct ZoneParallaxLayer : DatabaseRecord {
  float ParallaxMultiplier = 0;
  std::string SpriteName;

  bool IsForeground() const { return ParallaxMultiplier >= 0; }
  std::string ToString() const { return "ParallaxLayer(" + SpriteName + ")"; }
  DESCRIBE_MORE(DatabaseRecord, ParallaxMultiplier, SpriteName)
};

// A block of cells, both corners included.
struct CellRange {
  Vector2Int BlockStart, BlockEnd;
  bool Contains(Vector2Int cell) const {
    return cell.x >= BlockStart.x && cell.y >= BlockStart.y && cell.x <= BlockEnd.x && cell.y <= BlockEnd.y;
  }
  bool IsOverlapping(const CellRange&) const { return false; }  // each range counts by itself
  DESCRIBE(BlockStart, BlockEnd)
};

// One zone of the sanctuary.
struct ZoneDefinition : DatabaseRecord {
  std::string ZoneName;
  std::string BackgroundSprite, BackgroundSpriteBundle;
  std::string DefaultYarnBackground;  // of stories that happen here
  Vector2Int Chunks;                  // pieces into which the background is cut
  Vector2Int GridSize;                // in cells
  bool IsAlignedLeft = false;
  std::string ParticleScene;
  Vector2 Offset;
  std::vector<ZoneParallaxLayer> ParallaxLayers;
  std::vector<ZoneActionSpot> ActionSpots;
  std::vector<CellRange> BlockedCells;  // nothing may stand there
  std::vector<CellRange> HiddenCells;   // free, but something in the foreground hides a dog that stays there

  std::string ToString() const { return "ZoneDefinition(" + ZoneName + ")"; }
  DESCRIBE_MORE(DatabaseRecord, ZoneName, BackgroundSprite, BackgroundSpriteBundle, DefaultYarnBackground, Chunks,
                GridSize, IsAlignedLeft, ParticleScene, Offset, ParallaxLayers, ActionSpots, BlockedCells, HiddenCells)
};
