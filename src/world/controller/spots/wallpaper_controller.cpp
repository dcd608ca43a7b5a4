/*
 * Links one wallpaper spot to its entry in the zone map and to its view. The map and the view are
 * requested separately, so either may be absent when a method is called.
 */
#include "world/controller/spots/wallpaper_controller.h"

#include "engine/core/log/log.h"
#include "world/model/map_manager.h"
#include "world/view/interfaces/i_zone_action_spot_view_factory.h"

WallpaperController::WallpaperController(Container& container, const ZoneActionSpot& spot)
    : _spot(spot),
      _mapManager(container.Get<MapManager>()),
      _viewFactory(container.Get<IZoneActionSpotViewFactory>()) {}

void WallpaperController::SetupController() {
  const auto fill = [this](ZoneMap& map) {
    _wallpaperKey = map.GetWallpaper(_spot.ID, true);
    if (!GetCurrentFurnitureID().empty()) return;
    Log::Plain("Wallpaper Zone spot " + _spot.ID + " resetting to default:" + _spot.SpriteName);
    *_wallpaperKey = _spot.SpriteName;
  };
  _mapManager.GetCurrentZoneMap({*this, fill});
}

void WallpaperController::SetupViews() {
  _view = _viewFactory.CreateWallpaperView();
  _view->OnButtonTap.Add(*this, [this](IButtonView& button) { OnButtonTap(button); });
  _view->SetZoneActionSpot(_spot, {*this, [this] { OnLoadingComplete(); }});
}

void WallpaperController::CleanupViews() {
  if (_view) _view->DestroySelf();
}

std::string WallpaperController::GetCurrentFurnitureID() const {
  // Empty both before the map has come and when the entry has no value; the second case is what
  // triggers the default above.
  return _wallpaperKey ? _wallpaperKey->Value().value_or("") : "";
}

void WallpaperController::SetSelected(bool isShown) {
  if (_view) _view->SetSelected(isShown);
}
