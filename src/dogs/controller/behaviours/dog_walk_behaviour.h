#pragma once
#include <optional>
#include <vector>

#include "dogs/controller/behaviours/i_basic_interaction_handler.h"
#include "engine/core/run/container.h"
#include "engine/core/run/task.h"
#include "engine/core/values/values.h"

class DogAnimationController;
class DogModel;
class DogPlaces;
class FurnitureLocation;
class GameServerData;
class MapManager;
class NavigationController;
class ZoneMap;

// A dog on its way to a cell or to a seat, around the furniture. Whether it arrives or gives up, it goes back to its
// own life; only when the seat is taken before it sets out does it return to what it did.
//
//   const auto walk = _walkFactory();
//   walk->SetRandomParams(DogModel::WalkSpeed, dog.Description->DogSize, shared_from_this());
//   OnBehaviourComplete(walk);
class DogWalkBehaviour : public IDogBehaviour {
 public:
  using Factory = std::function<std::shared_ptr<DogWalkBehaviour>()>;

  explicit DogWalkBehaviour(Container& container);

  // The velocity is in cells a second.
  void SetParams(Vector2 position, float velocity, std::shared_ptr<IDogBehaviour> returnTo);
  void SetParams(std::shared_ptr<FurnitureLocation> furnitureLocation, int32_t spotID, float velocity,
                 std::shared_ptr<IDogBehaviour> returnTo);
  void SetRandomParams(float velocity, float dogSize, std::shared_ptr<IDogBehaviour> returnTo);

  // The cell from which a dog gets on a piece: its entrance, or else a free one beside it.
  Vector2Int GetEmptyFurnitureEntrance(const FurnitureLocation& furniture, const DogModel& dogModel) const;

  void WalkToCoord(Vector2Int coordPosition);  // only looks for the way and marks the dog as busy; it doesn't set out

  void Activate(DogController& controller) override;
  void Cleanup() override;

 private:
  using Path = std::vector<Vector2Int>;  // from the dog's own cell on

  void ChooseAnySeat(float dogSize);
  void ChooseCellNearby(const ZoneMap& map);

  bool FindFooting();
  std::optional<Path> PlanWayToSeat();
  std::optional<Path> PlanWayToCell();
  std::optional<Path> FindPath(Vector2Int start, Vector2Int destination) const;

  Task Walk(Path path);
  Task Dawdle();
  void Stride(Vector2 position, Vector2 step);
  void Arrive(Vector2Int cellBefore);
  void SetInterruptible(bool isInterruptible);
  void HandleInterrupt(std::shared_ptr<IDogBehaviour> next) { OnBehaviourComplete(std::move(next)); }
  bool IsSeatFree() const;
  bool IsOpenFloor(Vector2Int cell) const;

  MapManager& _mapManager;
  DogPlaces& _dogPlaces;
  NavigationController& _navigationController;
  const IBasicInteractionHandlerFactory& _interactionHanderFactory;
  const GameServerData& _gameServerData;

  // Where to; this stays for another activation.
  Vector2 _targetPosition;
  std::shared_ptr<FurnitureLocation> _furnitureLocation;  // null: to the position
  int32_t _spotID = 0;
  float _velocity = 0;
  std::shared_ptr<IDogBehaviour> _returnTo;

  Handle<DogController> _dogController;
  Handle<DogModel> _dogModel;
  Handle<DogAnimationController> _dogAnimationController;
  std::shared_ptr<IBasicInteractionHandler> _basicInteractionHander;  // while the dog is on open floor
  TaskRun _walkCoroutine;
};
