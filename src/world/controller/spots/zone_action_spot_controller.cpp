#include "world/controller/spots/zone_action_spot_controller.h"

#include "world/controller/spots/wallpaper_controller.h"

void ZoneActionSpotController::SetupViews() {
  if (Spot.TapAction != "WALLPAPER") return OnLoadingComplete();
  const auto wallpaper = _container.Get<WallpaperController::Factory>()(Spot);
  wallpaper->OnLoadingComplete.Add(*this, [this] { OnLoadingComplete(); });
  InitialiseChildController(*wallpaper);
}

void ZoneActionSpotController::SetVisible(bool isVisible) {
  if (_view) _view->SetVisible(isVisible);
}
