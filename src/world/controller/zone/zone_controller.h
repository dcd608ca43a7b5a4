#pragma once
#include <memory>
#include <string>
#include <vector>

#include "app/startup/full_screen_loading_ui_controller.h"
#include "content/rows/world/zone_definition.h"
#include "world/controller/spots/zone_action_spot_controller.h"
#include "world/view/interfaces/i_zone_view.h"

class AtmosphericController;
class DatabaseManager;
class GameServerData;
class ISceneLoader;
class MapFurnitureController;
class PerformanceController;
class TimeOfDayController;
struct ICameraDragger;
struct IFurnitureItemView;

// The zone on the screen. Brings its background, then its action spots; season, lamps and daylight come beside.
class ZoneController : public ControllerBase {
 public:
  explicit ZoneController(Container& container);

  Event<> OnLoadingComplete;  // also when there is no zone to show
  Event<ZoneActionSpotController&> OnZoneActionSpotTapped;

  // To another zone, in a new scene. A temporary one is forgotten when the program ends.
  enum class Stay : int32_t { ForGood, Temporary };
  void SwitchZone(std::string zoneID, Callback<> onComplete, std::string scene, Stay stay);

  // The first in the zone's order; none before the spots are there.
  Maybe<ZoneActionSpotController> GetZoneActionSpot(std::string_view spotId) const;
  Maybe<ZoneActionSpotController> GetZoneActionSpotWhere(
      const std::function<bool(const ZoneActionSpot&)>& selection) const;
  Maybe<const ZoneDefinition> Zone() const { return _zone; }

  void HideForegroundItems(bool isHidden);  // strips and spots that stand before the floor
  Handle<IFurnitureItemView> GetFurnitureView(Vector2Int furniturePosition) const;
  Rect GetCameraBounds() const { return _zoneView->GetCameraBounds(); }
  bool IsWherePlayerLeft() const { return _isWherePlayerLeft; }  // the camera has been there before

 protected:
  void SetupController() override;
  void SetupViews() override;

 private:
  void HandleAtmosphereLoaded();
  void LoadZone(const std::string& zoneID);
  void LoadDefaultZone();
  void LoadZone(const ZoneDefinition& zone);
  void UpdateChunkLoadFeedback(int32_t loaded, int32_t total);
  void RestoreCamera();
  void ForgetCamera();
  void LoadZoneSpots();
  void HandleSpotLoaded();
  void HandleOnViewScroll(Vector2 position, float cameraSize, float scenePercentX);

  GameServerData& _gameServerData;
  DatabaseManager& _databaseManager;
  ISceneLoader& _sceneLoader;
  ICameraDragger& _cameraDragger;
  MapFurnitureController& _mapFurnitureController;
  AtmosphericController& _atmosphericController;
  PerformanceController& _performanceController;
  TimeOfDayController& _timeOfDayController;
  ZoneActionSpotController::Factory& _spotControllerFactory;
  FullScreenLoadingUIController _loadingUI;
  Handle<IZoneView> _zoneView;

  Maybe<const ZoneDefinition> _zone;
  std::vector<std::shared_ptr<ZoneActionSpotController>> _zoneActionSpots;
  std::size_t _zoneSpotsRemaining = 0;
  bool _isWherePlayerLeft = false;
};
