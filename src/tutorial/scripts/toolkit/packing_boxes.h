#pragma once
#include <memory>
#include <string>

#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"
#include "engine/core/values/values.h"

class FurnitureLocation;
class GameServerData;
class MapFurnitureItemController;
class MapManager;

// Moving in: the first room with its boxes, the move to the whole house, and the boxes that open at a tap. The
// switches change only the saved game, which the sanctuary shows when it is loaded next.
class PackingBoxes : public Tracked {
 public:
  explicit PackingBoxes(Container& container);

  void SwitchToUnpackingZone();  // with the first dog in its middle
  void SwitchToMainZone();

  void ChangeFurnitureToUnpackables();  // each holds the next of four gifts that the player lacks
  bool IsUnpacked() const;
  bool IsGiftPlaced() const;                               // any piece of furniture out of the boxes
  void RemovePackingFurniture(const std::string& zoneID);  // and whatever else stands on their cells

 private:
  using OnAdded = Callback<const std::shared_ptr<FurnitureLocation>&>;  // null where the cell was taken
  void AddPackingFurniture(const std::string& zoneID, const std::string& postfix);
  void AddFurnitureAtLocation(const std::string& zoneID, const std::string& furnitureID, Vector2Int location,
                              OnAdded onAddedAction = {});
  void SeatFirstDog(const std::shared_ptr<FurnitureLocation>& seat);

  void HandleViewArrived(const FurnitureLocation& piece);
  void SetUnboxingTapTarget();
  void HandleFurnitureUnpack(MapFurnitureItemController& furnitureController);
  void GiveNextGift();

  Container& _container;
  GameServerData& _gameServerData;
  MapManager& _mapManager;
};
