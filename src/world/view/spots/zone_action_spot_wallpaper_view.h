#pragma once
#include <memory>
#include <optional>
#include <string>

#include "engine/draw/sprite.h"
#include "engine/scene/objects/component.h"
#include "engine/scene/objects/sorting_layer.h"
#include "world/view/interfaces/i_zone_action_spot_wallpaper_view.h"

class AssetBundleManager;
class DatabaseManager;
class MapManager;

// A wall or a floor, covered with the picture of what the player has chosen for it.
class ZoneActionSpotWallpaperView : public Component, public virtual IZoneActionSpotWallpaperView {
 public:
  void SetZoneActionSpot(const ZoneActionSpot& spot, Callback<> onComplete) override;
  void DestroySelf() override;

  void Initialise(Container& container) override;
  void OnDraw(Painter& painter) override;

 private:
  using Text = std::optional<std::string>;
  void HandleWallpaperChanged(const Text& old, const Text& furnitureID);
  void Load(std::string furnitureID);
  void Show(const std::string& furnitureID, std::shared_ptr<const Sprite> picture);

  Handle<AssetBundleManager> _assetBundleManager;
  Handle<DatabaseManager> _databaseManager;
  Handle<MapManager> _mapManager;
  Maybe<const ZoneActionSpot> _spot;
  const SortingLayer _layer = SortingLayer::Named("Background");
  Rect _area;
  std::string _furnitureID;  // whose picture was asked for last
  std::shared_ptr<const Sprite> _picture;
  Callback<> _onComplete;  // until the first picture is there
};
