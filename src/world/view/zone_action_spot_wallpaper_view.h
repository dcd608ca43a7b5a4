/*
 * Ties a spot to the wallpaper drawn for it: SetZoneActionSpot hands over the spot,
 * HandleWallpaperChanged takes each change of choice, and OnDraw paints. Setting the spot takes a
 * callback, so the picture may arrive later than the call returns.
 */
#pragma once
#include <memory>
#include <optional>
#include <string>

#include "engine/scene/references.h"
#include "engine/scene/component.h"
#include "utility/observable_string_pair.h"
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
  // Both IDs are optional, so that having no wallpaper can be told from having one.
  void HandleWallpaperChanged(const Text& old, const Text& furnitureID);
  void ShowPicture(const std::string& furnitureID, const Callback<>& onComplete);

  Handle<AssetBundleManager> _assetBundleManager;
  Handle<DatabaseManager> _databaseManager;
  Handle<MapManager> _mapManager;
  Maybe<const ZoneActionSpot> _spot;
  Vector2 _size;
  SpriteRef _picture;
};
