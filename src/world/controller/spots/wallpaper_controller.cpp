#include "world/controller/spots/wallpaper_controller.h"

#include "engine/core/log.h"
#include "world/model/map_manager.h"

WallpaperController::WallpaperController(Container& container, const ZoneActionSpot& spot)
    : _spot(spot),
      _mapManager(container.Get<MapManager>()),
      _viewFactory(container.Get<IZoneActionSpotWallpaperView::Factory>()) {}

void WallpaperController::SetupController() {
  _mapManager.GetCurrentZoneMap({*this, [this](ZoneMap& map) {
                                   const auto wallpaper = map.Wallpapers.GetKeyValue(_spot.ID, true);
                                   if (!wallpaper->Value().value_or("").empty()) return;
                                   Log::Plain("Wallpaper Zone spot " + _spot.ID +
                                              " resetting to default:" + _spot.SpriteName);
                                   *wallpaper = _spot.SpriteName;
                                 }});
}

void WallpaperController::SetupViews() {
  _view = _viewFactory();
  _view->SetZoneActionSpot(_spot, {*this, [this] { OnLoadingComplete(); }});
}

void WallpaperController::CleanupViews() {
  if (_view) _view->DestroySelf();
}
