#pragma once
#include <cstdint>
#include <functional>
#include <vector>

#include "utility/navigation/grid_position.h"

enum class HeuristicMethod : int32_t { Manhattan, Diagonal, NotImplemented };

// A cell of a way that was found. Costs count 10 for a straight step.
struct NavigationNode : GridPosition {
  int32_t Cost = 0;       // from here to the destination
  int32_t Heuristic = 0;  // at least as much again from here to the start
  Vector2 WorldPosition() const { return {static_cast<float>(x), static_cast<float>(y)}; }
  int32_t Score() const { return Cost + Heuristic; }
};

// Finds ways over a grid that only the caller knows:
//
//   NavigationPathFinder finder;
//   finder.IsValidCoord = [&](GridPosition cell) { return zone.Contains(cell); };
//   finder.IsBlocked = [&](GridPosition cell) { return zone.HasFurniture(cell); };
//   NavigationPath path(finder.FindPath(dog, bowl));
class NavigationPathFinder {
 public:
  static constexpr int32_t MAX_STEPS = 5000;  // the most cells that a search goes on from

  bool AllowDiagonals = false;
  bool AllowCrossCorners = false;  // without effect: a diagonal step asks only for the cell that it leads to
  bool HeavyDiagonals = false;     // they cost 14, not 10
  HeuristicMethod Method = HeuristicMethod::Manhattan;
  std::function<bool(GridPosition cell)> IsValidCoord, IsBlocked;
  // What a step costs besides; none can be taken that comes to 500 or more.
  std::function<int32_t(GridPosition to, GridPosition from)> CustomHeuristicCost;

  // From the start to the destination, both included; empty when there is no way, or none to go. The start
  // may be blocked, the destination not.
  std::vector<NavigationNode> FindPath(GridPosition start, GridPosition dest) const;

  // The valid cells that lie so far away, in the cost of the steps there; blocked ones too.
  std::vector<GridPosition> GetArea(GridPosition centre, int32_t minRadius, int32_t maxRadius) const;
};
