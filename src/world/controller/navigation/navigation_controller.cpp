/*
 * Answers path requests on the current zone's grid by giving a path finder two tests: whether a
 * cell is on the grid, and whether something blocks it. The grid's size comes from the zone map,
 * the blocking from the map manager.
 */
#include "world/controller/navigation/navigation_controller.h"

#include "utility/navigation/navigation_path_finder.h"
#include "world/model/map_manager.h"

NavigationController::NavigationController(Container& container) : _mapManager(container.Get<MapManager>()) {}

void NavigationController::SetupController() {
  _mapManager.GetCurrentZoneMap({*this, [this](ZoneMap& map) {
                                   if (map.Definition)
                                     _currentZoneMap = &map;
                                   else
                                     Log::Plain("Couldn't load zoneMap");
                                   // Set before the event, so that a listener can ask for a path
                                   // right away. It is set even without a usable map; every cell
                                   // is then invalid.
                                   _setupComplete = true;
                                   OnLoadingComplete();
                                 }});
}

std::optional<NavigationPath> NavigationController::GetNavigationPath(Vector2Int start, Vector2Int dest,
                                                                      Maybe<const DogModel> ignoredDog) const {
  if (!_setupComplete) Log::Error("Navigation has not completed setup");
  NavigationPathFinder finder;
  finder.IsValidCoord = [this](Vector2Int cell) { return IsValidGridPosition(cell); };
  // The goal is exempt: a bowl at (4, 2) can be walked to, but blocks a way that leads through (4,
  // 2) to (5, 2).
  finder.IsBlocked = [&](Vector2Int cell) { return cell != dest && IsBlockedGridPosition(cell, ignoredDog); };
  const std::vector<NavigationNode> cells = finder.FindPath(start, dest);
  if (cells.empty()) return std::nullopt;
  return NavigationPath(cells);
}

// The grid's size itself counts as inside; those cells are always blocked.
bool NavigationController::IsValidGridPosition(Vector2Int cell) const {
  if (!_currentZoneMap) return false;
  const Vector2Int size = _currentZoneMap->Definition->GridSize;
  // On a grid of 10 by 8, (10, 8) passes and (11, 8) doesn't.
  return cell.x >= 0 && cell.y >= 0 && cell.x <= size.x && cell.y <= size.y;
}

bool NavigationController::IsBlockedGridPosition(Vector2Int cell, Maybe<const DogModel> ignoreDog) const {
  return _mapManager.IsBlockedCell(cell, BlockingLevel::Furniture, ignoreDog);
}
