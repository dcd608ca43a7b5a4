#pragma once
#include <optional>
#include <string>

#include "world/view/interfaces/i_zone_action_spot_wallpaper_view.h"
#include "world/view/spots/zone_action_spot_view.h"

class DatabaseManager;
class MapManager;

// A wall or a floor, covered with the picture of what the player has chosen for it. Its rectangle reaches from the
// spot's place to the right and up.
class ZoneActionSpotWallpaperView : public ZoneActionSpotView, public virtual IZoneActionSpotWallpaperView {
 public:
  void SetZoneActionSpot(const ZoneActionSpot& spot, Callback<> onComplete) override;
  Rect Area() const override;
  void SetSelected(bool isEnabled) override { _selectionBoxRenderer->Owner().SetActive(isEnabled); }

  void Initialise(Container& container) override;

 private:
  using Text = std::optional<std::string>;
  void SetColliderSize(Vector2 size);
  void HandleWallpaperChanged(const Text& old, const Text& furnitureID);
  void Load(std::string furnitureID);
  void ShowDefault(const std::string& reason);
  void UpdateWallpaperSprite(SpriteRef sprite);

  SpriteRef DefaultSprite;  // when not even the spot's own wallpaper can be shown
  Handle<SpriteView> _spriteRenderer, _selectionBoxRenderer;

  Handle<DatabaseManager> _databaseManager;
  Handle<MapManager> _mapManager;
  std::string _furnitureID;  // whose picture was asked for last
  Callback<> _onComplete;    // until the first picture is there

  DESCRIBE_MORE(ZoneActionSpotView, DefaultSprite, _spriteRenderer, _selectionBoxRenderer)
};
