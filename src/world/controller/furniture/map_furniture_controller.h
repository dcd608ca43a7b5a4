#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "app/controllers/controller_base.h"
#include "engine/core/values/values.h"
#include "utility/observable/observable_list.h"
#include "world/view/interfaces/i_furniture_item_view.h"

class DatabaseManager;
class GameServerData;
class MapFurnitureItemController;
class MapManager;
class ZoneMap;

// The furniture of the zone on the screen: one item controller for each piece of its map. Views arrive some frames
// after their pieces, so whoever needs one asks and listens:
//
//   if (const auto sofa = _furniture.GetFurnitureView(piece)) SitOn(*sofa);
//   _furniture.OnFurnitureViewArrived.Add<&DogController::HandleFurnitureViewArrived>(*this);
class MapFurnitureController : public ControllerBase {
 public:
  explicit MapFurnitureController(Container& container);

  ObservableList<std::shared_ptr<MapFurnitureItemController>> FurnitureControllers;

  Event<const FurnitureLocation&> OnFurnitureViewArrived;
  Event<const FurnitureLocation&> OnFurnitureMoved;  // with each step of a drag
  Event<const FurnitureLocation&> OnFurnitureGone;   // from the map; the next new piece may get its instance ID

  // Null when there is none, or none yet.
  Handle<IFurnitureItemView> GetFurnitureView(const FurnitureLocation& piece) const;
  Handle<IFurnitureItemView> GetFurnitureView(Vector2Int position) const;  // the first that stands there, rugs too
  std::shared_ptr<MapFurnitureItemController> GetFurnitureController(const FurnitureLocation& piece) const;

  void UpdateController() override;

 protected:
  void SetupController() override;
  void SetupViews() override;

 private:
  void LoadFurniture(ZoneMap& map);
  void AddFurniture(const std::shared_ptr<FurnitureLocation>& piece);
  void HandleDefinitionAttached(const std::shared_ptr<FurnitureLocation>& piece);
  void CreateItemController(const std::shared_ptr<FurnitureLocation>& piece);
  void RemoveFurniture(const std::shared_ptr<FurnitureLocation>& piece);
  void RemoveInvalidFurniture();

  Container& _container;
  GameServerData& _gameServerData;
  MapManager& _mapManager;
  DatabaseManager& _databaseManager;

  Handle<ZoneMap> _zoneMap;
  int32_t _furnitureCount = 0, _furnitureLoadedCount = 0;  // stored pieces, and pieces whose row has been looked for
  std::vector<std::shared_ptr<FurnitureLocation>> _furnitureToRemove;
};
