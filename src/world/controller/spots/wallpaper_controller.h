#pragma once
#include "app/controllers/controller_base.h"
#include "content/rows/world/zone_definition.h"
#include "world/view/interfaces/i_zone_action_spot_wallpaper_view.h"

class MapManager;
struct IButtonView;

// A wall or a floor that the player can paper.
class WallpaperController : public ControllerBase {
 public:
  struct Factory : std::function<std::shared_ptr<WallpaperController>(const ZoneActionSpot& spot)> {
    using function::function;
  };
  WallpaperController(Container& container, const ZoneActionSpot& spot);

  Event<> OnLoadingComplete;
  Event<IButtonView&> OnButtonTap;

 protected:
  void SetupController() override;
  void SetupViews() override;
  void CleanupViews() override;

 private:
  const ZoneActionSpot& _spot;
  MapManager& _mapManager;
  IZoneActionSpotWallpaperView::Factory& _viewFactory;
  Handle<IZoneActionSpotWallpaperView> _view;
};
