/*
 * Takes a dog to a cell or a seat along a planned path, one leg at a time. SetParams or
 * SetRandomParams must come before Activate, which checks the ground under the dog and the seat,
 * plans a path and starts the Walk coroutine, or Dawdle when no target was found. Walk checks the
 * way again before each leg, moves the dog a stride a frame and ends in Arrive. An interaction
 * handler exists only on legs over open floor, and Cleanup stops the coroutine and clears the
 * destination in the model.
 */
#include "dogs/controller/behaviours/dog_walk_behaviour.h"

#include "app/state/game_server_data.h"
#include "dogs/controller/life/dog_animation_controller.h"
#include "dogs/controller/life/dog_controller.h"
#include "engine/core/run/clock.h"
#include "utility/values/math_extensions.h"
#include "world/controller/navigation/navigation_controller.h"
#include "world/model/dog_places.h"
#include "world/model/map_manager.h"

using MathExtensions::ToVector2;

namespace {

constexpr int32_t NearbyWidth = 20;  // cells from the zone's left edge, for dogs that aren't let out yet
constexpr float DawdleSeconds = 0.5f;

}  // namespace

DogWalkBehaviour::DogWalkBehaviour(Container& container)
    : _mapManager(container.Get<MapManager>()),
      _dogPlaces(container.Get<DogPlaces>()),
      _navigationController(container.Get<NavigationController>()),
      _interactionHanderFactory(container.Get<IBasicInteractionHandlerFactory>()),
      _gameServerData(container.Get<GameServerData>()) {}

// Where to

void DogWalkBehaviour::SetParams(Vector2 position, float velocity, std::shared_ptr<IDogBehaviour> returnTo) {
  // The seat has to be dropped, because a furniture target outranks _targetPosition in Activate.
  SetParams(nullptr, 0, velocity, std::move(returnTo));
  _targetPosition = position;
}

void DogWalkBehaviour::SetParams(std::shared_ptr<FurnitureLocation> furnitureLocation, int32_t spotID, float velocity,
                                 std::shared_ptr<IDogBehaviour> returnTo) {
  _furnitureLocation = std::move(furnitureLocation);
  _spotID = spotID;
  _velocity = velocity;
  _returnTo = std::move(returnTo);
}

void DogWalkBehaviour::SetRandomParams(float velocity, float dogSize, std::shared_ptr<IDogBehaviour> returnTo) {
  // The default position stands for no target. The callbacks below fill in a seat or a cell; if
  // none has done so by Activate, the dog dawdles.
  SetParams(Vector2(), velocity, std::move(returnTo));
  if (_gameServerData.GameplayData.ShouldLetTheDogsOut)
    ChooseAnySeat(dogSize);
  else
    _mapManager.GetCurrentZoneMap({*this, [this](const ZoneMap& map) { ChooseCellNearby(map); }});
}

void DogWalkBehaviour::ChooseAnySeat(float dogSize) {
  const auto take = [this](const std::shared_ptr<FurnitureLocation>& piece, int32_t spot) {
    _furnitureLocation = piece;
    _spotID = spot;
    if (!piece) _dogPlaces.GetFreeSpot({*this, [this](Vector2Int cell) { _targetPosition = ToVector2(cell); }});
  };
  _dogPlaces.GetFreeFurnitureSpot({*this, take}, {.MinDogSize = dogSize});
}

void DogWalkBehaviour::ChooseCellNearby(const ZoneMap& map) {
  if (!map.Definition) return;
  _dogPlaces.GetFreeSpot({*this, [this](Vector2Int cell) { _targetPosition = ToVector2(cell); }},
                         {.Area = CellRange{{1, 0}, {1 + NearbyWidth, map.Definition->GridSize.y}}});
}

// Planning

void DogWalkBehaviour::Activate(DogController& controller) {
  _dogController = &controller;
  _dogModel = &controller.Dog();
  _dogAnimationController = &controller.Animations();
  // Footing comes first, since it may move the dog and the path starts from its cell.
  if (!FindFooting()) return OnBehaviourComplete(nullptr);
  // The seat may have been taken since it was chosen.
  if (_furnitureLocation && !IsSeatFree()) return OnBehaviourComplete(_returnTo);

  if (!_furnitureLocation && _targetPosition == Vector2()) {  // nowhere to go was found
    _walkCoroutine = Frame::Tasks().Start(*this, Dawdle());
    return;
  }
  std::optional<Path> path = _furnitureLocation ? PlanWayToSeat() : PlanWayToCell();
  if (!path) return OnBehaviourComplete(nullptr);
  _walkCoroutine = Frame::Tasks().Start(*this, Walk(std::move(*path)));
}

// A dog that stands inside something is put on a free cell first, if there is one.
bool DogWalkBehaviour::FindFooting() {
  const auto isValid = [this](Vector2Int cell) { return _mapManager.IsValidDogPositionOnCachedMap(cell, *_dogModel); };
  const Vector2Int own = _dogModel->CurrentGridPosition();
  // The entrance of the target seat counts as footing even when it is blocked, since PlanWayToSeat
  // needs no search from there.
  if (isValid(own) || (_furnitureLocation && own == _furnitureLocation->EntrancePosition())) return true;
  _dogPlaces.GetFreeSpot({*this, [this, isValid](Vector2Int cell) {
                            if (isValid(cell)) _dogModel->SetGridPosition(ToVector2(cell));
                          }});
  // The position is read again: it is unchanged if no free cell came back or the one offered was
  // refused.
  return isValid(_dogModel->CurrentGridPosition());
}

std::optional<DogWalkBehaviour::Path> DogWalkBehaviour::PlanWayToSeat() {
  const Vector2Int own = _dogModel->CurrentGridPosition(), entrance = _furnitureLocation->EntrancePosition();
  _dogModel->DestinationFurnitureInstanceID = _furnitureLocation->InstanceID;
  _dogModel->DestinationFurnitureSpot = _spotID;
  _dogModel->DestinationPosition = ToVector2(_furnitureLocation->Position);
  // A path of one cell has no legs, so Walk goes straight to Arrive.
  if (own == entrance) return Path{own};
  std::optional<Path> path = FindPath(own, GetEmptyFurnitureEntrance(*_furnitureLocation, *_dogModel));
  // When the path leads to a cell beside the piece, the entrance is added as a last leg, which
  // Walk allows to be blocked.
  if (path && path->back() != entrance) path->push_back(entrance);
  return path;
}

std::optional<DogWalkBehaviour::Path> DogWalkBehaviour::PlanWayToCell() {
  const Vector2Int own = _dogModel->CurrentGridPosition();
  const Vector2Int destination{RoundToInt(_targetPosition.x), RoundToInt(_targetPosition.y)};
  const auto seat =
      _dogModel->IsOnFurniture() ? _mapManager.GetFurnitureOnCachedMap(_dogModel->FurnitureInstanceID) : nullptr;
  const Vector2Int start = seat ? GetEmptyFurnitureEntrance(*seat, *_dogModel) : own;
  std::optional<Path> path = FindPath(start, destination);
  if (!path) return path;
  // Walk takes the first point for the place where the dog stands, so its own cell goes in front
  // and the first leg leads off the seat.
  if (start != own) path->insert(path->begin(), own);
  _dogModel->DestinationPosition = ToVector2(destination);
  return path;
}

std::optional<DogWalkBehaviour::Path> DogWalkBehaviour::FindPath(Vector2Int start, Vector2Int destination) const {
  if (start == destination) return Path{start};  // navigation knows no way that short
  auto found = _navigationController.GetNavigationPath(start, destination, _dogModel.Get());
  if (!found) return std::nullopt;
  Path path;
  while (found->HasNextPoint()) path.push_back(found->GetNextPoint());
  return path;
}

Vector2Int DogWalkBehaviour::GetEmptyFurnitureEntrance(const FurnitureLocation& furniture,
                                                       const DogModel& dogModel) const {
  const auto isValid = [&](Vector2Int cell) { return _mapManager.IsValidDogPositionOnCachedMap(cell, dogModel); };
  const Vector2Int entrance = furniture.EntrancePosition(), size = furniture.Definition->GridSize;
  if (isValid(entrance)) return entrance;
  // For a 2 by 1 piece at (4, 7) with its entrance at (4, 6), this tries (3, 6) to (6, 6), and the
  // next loop (6, 7) and (6, 8). If all are refused, the entrance itself is returned and the path
  // search decides.
  for (Vector2Int cell{furniture.Position.x - 1, entrance.y}; cell.x <= furniture.Position.x + size.x; ++cell.x)
    if (isValid(cell)) return cell;
  for (Vector2Int cell{entrance.x + size.x, entrance.y + 1}; cell.y <= entrance.y + size.y + 1; ++cell.y)
    if (isValid(cell)) return cell;
  return entrance;
}

void DogWalkBehaviour::WalkToCoord(Vector2Int coordPosition) {
  FindPath(_dogModel->CurrentGridPosition(), coordPosition);
  _dogModel->Busy = true;
}

// Walking

// It finishes its bark or its game first, and sets out from exactly where it stands. What a frame has left at the end
// of one leg goes into the next, so the pace is even.
Task DogWalkBehaviour::Walk(Path path) {
  // At least one frame passes even without an animation, so the walk can't complete inside
  // Activate.
  do co_await NextFrame();
  while (_dogAnimationController->IsRunningShortAnimation());

  Vector2 from = _dogModel->CurrentPosition();
  float covered = _velocity * Clock::Delta();  // cells, of this leg
  for (std::size_t next = 1; next < path.size(); ++next) {
    const bool isLastLeg = next + 1 == path.size(), isOpenAhead = IsOpenFloor(path[next]);
    // A blocked cell shuts the way only when the dog would step into it from open floor. The last
    // leg may end on a blocked cell, and a dog on furniture or already on a blocked cell may go
    // on, or it could not get out.
    const bool isWayShut = !isOpenAhead && !isLastLeg && !_dogModel->IsOnFurniture() && IsOpenFloor(path[next - 1]);
    if (isWayShut || (_furnitureLocation && !IsSeatFree())) co_return OnBehaviourComplete(nullptr);
    // Not on the first leg, and later only with open floor at both ends, so an interrupt doesn't
    // leave the dog inside a piece.
    SetInterruptible(next > 1 && isOpenAhead && IsOpenFloor(path[next - 1]));

    const Vector2 to = ToVector2(path[next]);
    const float length = Distance(from, to);
    // With strides of 0.3 on a leg of 1, the dog is placed at 0.3, 0.6 and 0.9; at 1.2 the loop
    // ends and 0.2 goes into the next leg within the same frame. A leg of length 0 is passed over
    // before anything is divided by it.
    for (; covered < length; covered += _velocity * Clock::Delta()) {
      Stride(Lerp(from, to, covered / length), (to - from) * (_velocity * Clock::Delta() / length));
      co_await NextFrame();
    }
    covered -= length;
    from = to;
  }
  _dogModel->SetGridPosition(ToVector2(path.back()));
  // This is the cell before the last: index 3 of a path of 5, or index 0 when the path has one
  // cell.
  Arrive(path[std::max<std::size_t>(path.size(), 2) - 2]);
}

Task DogWalkBehaviour::Dawdle() {
  co_await Seconds(DawdleSeconds);
  OnBehaviourComplete(nullptr);
}

// Who reads the velocity goes by its direction.
void DogWalkBehaviour::Stride(Vector2 position, Vector2 step) {
  // Leaving the velocity alone keeps the dog's direction during a pause.
  if (step == Vector2()) return;  // time stands still
  _dogModel->SetVelocity(step * Clock::Delta());
  _dogModel->SetGridPosition(position);
}

// Of two dogs that climb to one seat, the second steps back.
void DogWalkBehaviour::Arrive(Vector2Int cellBefore) {
  // The seat is checked once more, as another dog may have taken it during the last leg.
  if (_furnitureLocation && IsSeatFree()) {
    _dogModel->SetGridPosition(*_furnitureLocation, _spotID);
    _dogController->ShowOnSeat();
  } else if (_furnitureLocation) {
    _dogModel->SetGridPosition(ToVector2(cellBefore));
  }
  OnBehaviourComplete(nullptr);
}

void DogWalkBehaviour::SetInterruptible(bool isInterruptible) {
  // Walk asks before each leg, and nothing happens unless the state changes.
  if (isInterruptible == static_cast<bool>(_basicInteractionHander)) return;
  if (!isInterruptible) return std::exchange(_basicInteractionHander, nullptr)->Cleanup();
  _basicInteractionHander = _interactionHanderFactory(this, *_dogController);
  _basicInteractionHander->OnInterruptRequested.Add<&DogWalkBehaviour::HandleInterrupt>(*this);
  _basicInteractionHander->Activate();
}

// A piece that was put away meanwhile has no seats.
bool DogWalkBehaviour::IsSeatFree() const {
  // Callers make sure that _furnitureLocation is set.
  const int32_t instanceID = _furnitureLocation->InstanceID;
  return _mapManager.GetFurnitureOnCachedMap(instanceID) == _furnitureLocation &&
         _dogPlaces.IsFurnitureFree(instanceID, _spotID, _dogModel->ID);
}

bool DogWalkBehaviour::IsOpenFloor(Vector2Int cell) const {
  return !_mapManager.IsBlockedCell(cell, BlockingLevel::Furniture);
}

// Whatever comes next finds the dog standing, not walking on the spot.
void DogWalkBehaviour::Cleanup() {
  _walkCoroutine.Stop();
  SetInterruptible(false);
  _dogModel->DestinationFurnitureInstanceID = _dogModel->DestinationFurnitureSpot = 0;
  _dogModel->DestinationPosition = {};
  // A dog that isn't moving keeps its animation, so a bark still running isn't cut off.
  if (_dogModel->Velocity() == Vector2()) return;
  _dogModel->SetVelocity({});
  if (_dogAnimationController) _dogAnimationController->SetAnimation(DogAnimations::StandFrontIdle, true, true);
}
