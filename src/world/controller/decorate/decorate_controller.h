#pragma once
#include <memory>
#include <string>

#include "app/controllers/controller_base.h"
#include "engine/core/values/values.h"
#include "world/view/interfaces/i_decorate_grid_view.h"

class CoordinateCalculator;
class DatabaseManager;
class FurnitureListController;
class GameServerData;
class InteractionEventManager;
class MapFurnitureController;
class MapFurnitureItemController;
class MapManager;
class WallpaperController;
class ZoneActionSpotController;
class ZoneController;
class ZoneMap;
struct DecorateEventBus;
struct FurnitureDefinition;
struct IAudioInterface;
struct ICameraDragger;
struct ITouchObserver;

// Decorate mode, from its opening to its closing: the grid on the floor, the list of what the player owns, and the one
// piece or wallpaper spot that is selected. A piece is always either in the map or in the inventory, also while it is
// carried; one that can't stand where it is let go returns to where it came from.
class DecorateController : public ControllerBase {
 public:
  explicit DecorateController(Container& container);

  Event<> OnLoadingComplete;  // again whenever the list has changed; also where it can't open, and then it asks to be
                              // closed

 protected:
  void SetupController() override;
  void SetupViews() override;
  void CleanupViews() override;

 private:
  using Item = std::shared_ptr<MapFurnitureItemController>;

  void ListenToTaps(const Item& item);
  void HandleFurnitureGone(const Item& item);
  void Open(Maybe<const ZoneDefinition> zone);
  void OpenList();
  void GiveUp();
  bool IsListUpdating() const;
  void EnableRemoveButton(bool isEnabled);
  void RefreshGrid();

  void HandleFurnitureTapped(MapFurnitureItemController& item);
  void SelectFurniture(const Item& item, bool isNew);
  void UnselectFurniture();
  void PutDown();
  void OnNewFurnitureSelected(const FurnitureDefinition& row, Vector2 pressPosition);

  void HandleTouchDown(Vector2 screen);
  void HandleTouchMove(Vector2 screen);
  void HandleTouchUp(Vector2 screen);
  void TakeHold();
  void HoldCamera(bool isHeld);
  void UpdateFurniturePosition(Vector2 screen);
  bool IsNew() const { return _startMovePosition.x < 0; }
  bool IsUnsettled() const { return _selectedFurnitureItemController && (_isDragging || IsNew()); }
  void Drop(const Item& item);
  void ReportPlaced(const std::string& furnitureID) const;
  void SayThatItDoesNotFit(const FurnitureDefinition& piece) const;
  void DeleteFurniture(const Item& item);

  void OnFurnitureListItemSelected(const std::string& itemID);
  void OnFurnitureListItemTapped(const std::string& itemID);
  void HandleWallpaperFurnitureSelected(const std::string& furnitureID);
  void LookAtWallpaper();
  void HandleFurnitureListDisplayCategoryChanging(const std::string& category);
  void SelectFirstAvailableWallpaperZoneActionSpot(const std::string& category);
  void HandleOnZoneActionSpotTapped(const ZoneActionSpotController& spot);

  Container& _container;
  DatabaseManager& _databaseManager;
  GameServerData& _gameServerData;
  MapManager& _mapManager;
  const CoordinateCalculator& _coordinateCalculator;
  MapFurnitureController& _mapFurnitureController;
  ZoneController& _zoneController;
  IAudioInterface& _audioInterface;
  InteractionEventManager& _questManager;
  DecorateEventBus& _decorateEventBus;
  Handle<ITouchObserver> _touchObserver;
  Handle<ICameraDragger> _cameraDragger;

  Handle<ZoneMap> _currentZoneMap;
  Handle<IDecorateGridView> _gridView;
  Handle<FurnitureListController> _furnitureListDisplayController;

  Item _selectedFurnitureItemController;
  Handle<WallpaperController> _selectedWallpaper;
  Vector2Int _startMovePosition;  // where the selected piece stood; left of the grid for one out of the list
  Vector2 _startTouchScreenPosition, _furnitureTouchOffset;  // the latter from the finger to the piece's first cell
  bool _isDragging = false, _holdsCamera = false;
};
