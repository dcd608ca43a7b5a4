/*
 * Loads the current zone step by step and reports when it can be shown. The row is looked up by
 * ID, with the first row as a fallback; then come the background, the camera and the spots, each
 * started when the one before is done. A countdown over the spots raises OnLoadingComplete.
 * Scrolling writes the camera's place into the shared ZoneData, and it must be cleared before any
 * save that leads to another zone. SwitchZone and a door spot both do so through ForgetCamera.
 */
#include "world/controller/zone/zone_controller.h"

#include <cmath>

#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"
#include "ui/scenes/i_scene_loader.h"
#include "world/controller/atmosphere/atmospheric_controller.h"
#include "world/controller/atmosphere/performance_controller.h"
#include "world/controller/atmosphere/time_of_day_controller.h"
#include "world/controller/furniture/map_furniture_controller.h"
#include "world/view/interfaces/i_camera_dragger.h"

ZoneController::ZoneController(Container& container)
    : _gameServerData(container.Get<GameServerData>()),
      _databaseManager(container.Get<DatabaseManager>()),
      _sceneLoader(container.Get<ISceneLoader>()),
      _cameraDragger(container.Get<ICameraDragger>()),
      _mapFurnitureController(container.Get<MapFurnitureController>()),
      _atmosphericController(container.Get<AtmosphericController>()),
      _performanceController(container.Get<PerformanceController>()),
      _timeOfDayController(container.Get<TimeOfDayController>()),
      _spotControllerFactory(container.Get<ZoneActionSpotController::Factory>()),
      _loadingUI(container),
      _zoneView(&container.Get<IZoneView>()) {}

void ZoneController::SetupController() {
  InitialiseChildController(_mapFurnitureController);
  // Connected before the child is initialised, in case it finishes loading at once.
  _atmosphericController.OnLoadingComplete.Add<&ZoneController::HandleAtmosphereLoaded>(*this);
  InitialiseChildController(_atmosphericController);
}

void ZoneController::HandleAtmosphereLoaded() {
  InitialiseChildController(_performanceController);
  InitialiseChildController(_timeOfDayController);
}

void ZoneController::SetupViews() { LoadZone(_gameServerData.ZoneData.CurrentZoneActual()); }

// An ID that has no row, such as that of an event's zone which is over, leads to the first zone there is.
void ZoneController::LoadZone(const std::string& zoneID) {
  _loadingUI.SetFeedbackText("LOADING_SANCTUARY");
  _databaseManager.ZoneDefinitions.GetItemAsync(
      zoneID, {*this, [this](Maybe<const ZoneDefinition> zone) { zone ? LoadZone(*zone) : LoadDefaultZone(); }});
}

void ZoneController::LoadDefaultZone() {
  _databaseManager.ZoneDefinitions.GetItemNumberAsync(0, {*this, [this](Maybe<const ZoneDefinition> zone) {
                                                            if (zone) return LoadZone(*zone);
                                                            Log::Error("Unable to load default zone!");
                                                            // Reported on failure too, so that whoever waits for
                                                            // the zone isn't left waiting.
                                                            OnLoadingComplete();
                                                          }});
}

void ZoneController::LoadZone(const ZoneDefinition& zone) {
  // Compares addresses: the same row object is the same zone. Returning here keeps its spots from
  // being added a second time.
  if (&zone == _zone.Get()) return _loadingUI.SetFeedbackText("Loading Zone (Duplicate)");
  _zone = &zone;
  // Fills in the ID only where none was set. An ID that led to no row stays as it was, though the
  // default zone is shown.
  if (_gameServerData.ZoneData.CurrentZoneActual().empty()) _gameServerData.ZoneData.CurrentZone = zone.ID;
  // With no background there is nothing to wait for, and the steps for the camera and the
  // atmosphere are passed over too.
  if (zone.BackgroundSprite.empty()) return LoadZoneSpots();
  _zoneView->OnChunkLoadComplete.Add<&ZoneController::UpdateChunkLoadFeedback>(*this);
  // The callback puts the camera back first and only then starts the spots.
  _zoneView->SetZoneData(zone, {*this, [this] {
                                  RestoreCamera();
                                  LoadZoneSpots();
                                }});
  _atmosphericController.SetZone(zone);
}

// To where the player left it; from then on it's noted.
void ZoneController::RestoreCamera() {
  const ZoneData& zones = _gameServerData.ZoneData;
  // The zero vector stands for no place noted: (0, 0) leaves the camera alone, while (120, 0) is
  // restored.
  _isWherePlayerLeft = zones.CurrentZoneZoomPosition != Vector2();
  if (_isWherePlayerLeft) _cameraDragger.SetCameraPosition(zones.CurrentZoneZoomPosition, zones.CurrentZoneZoomScale);
  // Connected after the camera is set, so a scroll raised by setting it isn't noted as a new
  // place.
  _cameraDragger.OnViewScroll.Add<&ZoneController::HandleOnViewScroll>(*this);
}

// Its place here means nothing in another zone; and this scene still has a frame to run.
void ZoneController::ForgetCamera() {
  _cameraDragger.OnViewScroll.Remove<&ZoneController::HandleOnViewScroll>(*this);
  // The scale can stay, because RestoreCamera reads it only together with a position that isn't
  // zero.
  _gameServerData.ZoneData.CurrentZoneZoomPosition = {};
}

void ZoneController::UpdateChunkLoadFeedback(int32_t loaded, int32_t total) {
  _loadingUI.SetFeedbackText("LOADING_SANCTUARY_NUM", {loaded, total});
}

// Many are there at once: only when all have begun may the last one end it.
void ZoneController::LoadZoneSpots() {
  _loadingUI.SetFeedbackText("LOADING_SANCTUARY_SPOTS");
  // The extra one is held for the call after the loop. With three spots the count starts at 4;
  // even if all three finish inside the loop it is still 1, and the last call brings it to 0. With
  // no spots it goes from 1 to 0 at once.
  _zoneSpotsRemaining = _zone->ActionSpots.size() + 1;
  for (const ZoneActionSpot& spot : _zone->ActionSpots) {
    // Kept in the order of the zone's row, which decides the spot that a search finds first.
    const auto& controller = _zoneActionSpots.emplace_back(_spotControllerFactory(spot));
    controller->OnLoadingComplete.Add<&ZoneController::HandleSpotLoaded>(*this);
    controller->OnLeavingZone.Add<&ZoneController::ForgetCamera>(*this);
    controller->OnZoneActionSpotTapped.Add(*this, [this](auto& tapped) { OnZoneActionSpotTapped(tapped); });
    InitialiseChildController(*controller);
  }
  HandleSpotLoaded();
}

// Each spot has to report just once. A second report would use up the count of a spot that is
// still loading, and below zero the unsigned count would wrap.
void ZoneController::HandleSpotLoaded() {
  if (--_zoneSpotsRemaining == 0) OnLoadingComplete();
}

Maybe<ZoneActionSpotController> ZoneController::GetZoneActionSpot(std::string_view spotId) const {
  return GetZoneActionSpotWhere([&](const ZoneActionSpot& spot) { return spot.ID == spotId; });
}

Maybe<ZoneActionSpotController> ZoneController::GetZoneActionSpotWhere(
    const std::function<bool(const ZoneActionSpot&)>& selection) const {
  for (const auto& controller : _zoneActionSpots)
    if (selection(controller->Spot)) return controller.get();
  return nullptr;
}

void ZoneController::HideForegroundItems(bool isHidden) {
  // Spots with a layer order of 0 or less are left as they are.
  for (const auto& controller : _zoneActionSpots)
    if (controller->Spot.LayerOrder > 0) controller->SetVisible(!isHidden);
  _zoneView->HideForegroundItems(isHidden);
}

// It is saved with whatever is saved next.
void ZoneController::HandleOnViewScroll(Vector2 position, float cameraSize, float) {
  _gameServerData.ZoneData.CurrentZoneZoomPosition = position;
  // An infinite or NaN size would spoil the saved scale, so the last finite one is kept; the
  // position is noted either way.
  if (std::isfinite(cameraSize)) _gameServerData.ZoneData.CurrentZoneZoomScale = cameraSize;
}

Handle<IFurnitureItemView> ZoneController::GetFurnitureView(Vector2Int furniturePosition) const {
  return _mapFurnitureController.GetFurnitureView(furniturePosition);
}

// Looks the row up first and touches the saved state only when it is found. The arguments are
// captured by value, because the answer may come after this call has returned.
void ZoneController::SwitchZone(std::string zoneID, Callback<> onComplete, std::string scene, Stay stay) {
  _databaseManager.ZoneDefinitions.GetItemAsync(
      std::move(zoneID),
      {*this, [=, this](Maybe<const ZoneDefinition> zone) {
         // For an unknown zone, or the same zone in the same scene, there is nothing to load and
         // the caller is told directly. The same zone in a different scene goes on.
         if (!zone || (zone.Get() == _zone.Get() && _sceneLoader.CurrentScene() == scene)) return onComplete();
         Log::Plain(Format("Switching from Zone {0} to {1}", {_zone ? _zone->ToString() : "NULL", zone->ToString()}));
         // A temporary stay writes EventZone and leaves CurrentZone untouched; a stay for good
         // writes CurrentZone and empties EventZone.
         ZoneData& zones = _gameServerData.ZoneData;
         (stay == Stay::Temporary ? zones.EventZone : zones.CurrentZone) = zone->ID;
         if (stay == Stay::ForGood) zones.EventZone.clear();
         // Has to come before the save, or the old zone's camera position would be stored with the
         // new zone.
         ForgetCamera();
         _gameServerData.SaveState(false);
         _sceneLoader.LoadSceneAsync(scene, onComplete);
       }});
}
