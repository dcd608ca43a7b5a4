/*
 * Declares the controller for one papered spot, made from its row through the Factory.
 * ZoneActionSpotController creates it as a child and listens to both of its events, so taps and
 * the end of loading reach the zone that way.
 */
#pragma once
#include <memory>
#include <string>

#include "app/controllers/controller_base.h"
#include "content/rows/world/zone_definition.h"
#include "utility/observable/observable_string_pair.h"
#include "world/view/interfaces/i_zone_action_spot_wallpaper_view.h"

class MapManager;
struct IZoneActionSpotViewFactory;

// A wall or a floor that the player can paper.
class WallpaperController : public ControllerBase {
 public:
  using Factory = std::function<std::shared_ptr<WallpaperController>(const ZoneActionSpot& spot)>;
  WallpaperController(Container& container, const ZoneActionSpot& spot);

  Event<> OnLoadingComplete;
  Event<IButtonView&> OnButtonTap;

  const ZoneActionSpot& Spot() const { return _spot; }
  std::string GetCurrentFurnitureID() const;  // the spot's own until the player has chosen another
  // While there is no view the area is an empty rectangle.
  Rect Area() const { return _view ? _view->Area() : Rect(); }
  void SetSelected(bool isShown);

 protected:
  void SetupController() override;
  void SetupViews() override;
  void CleanupViews() override;

 private:
  // Kept by reference, so the spot's row has to outlive this controller.
  const ZoneActionSpot& _spot;
  MapManager& _mapManager;
  IZoneActionSpotViewFactory& _viewFactory;
  Handle<IZoneActionSpotWallpaperView> _view;
  std::shared_ptr<ObservableStringPair> _wallpaperKey;
};
