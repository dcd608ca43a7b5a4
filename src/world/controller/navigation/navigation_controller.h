#pragma once
#include <optional>

#include "app/controllers/controller_base.h"
#include "utility/navigation/navigation_path.h"

class DogModel;
class MapManager;
class ZoneMap;

// The ways that dogs take over the zone's grid, around the furniture.
//
//   if (auto path = _navigation.GetNavigationPath(dog.CurrentGridPosition(), bowl, &dog)) Walk(*path);
class NavigationController : public ControllerBase {
 public:
  explicit NavigationController(Container& container);

  Event<> OnLoadingComplete;

  // With both ends, which may be taken; the piece that the dog is on isn't in its way. None when there is no way, or
  // none to go.
  std::optional<NavigationPath> GetNavigationPath(Vector2Int start, Vector2Int dest,
                                                  Maybe<const DogModel> ignoredDog = nullptr) const;
  bool IsValidGridPosition(Vector2Int cell) const;
  bool IsBlockedGridPosition(Vector2Int cell, Maybe<const DogModel> ignoreDog = nullptr) const;

 protected:
  void SetupController() override;

 private:
  MapManager& _mapManager;
  Handle<ZoneMap> _currentZoneMap;
  bool _setupComplete = false;
};
