/*
 * Searches a grid from the destination back to the start, and collects the cells within a range of
 * step costs. FindPath turns down hopeless requests, then makes a Search for the one call: it
 * takes the open node with the best score, tries the neighbours, and repeats until it reaches the
 * start or gives up. Nodes are only appended to one vector, which the cell table and the open
 * queues share by reference; they refer to nodes by index because growth may move the nodes.
 */
#include "utility/navigation/navigation_path_finder.h"

#include <algorithm>
#include <cstdlib>
#include <span>
#include <utility>

#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"

namespace {

int32_t Estimate(GridPosition from, GridPosition to, HeuristicMethod method) {
  // For 3 by 5 cells Manhattan gives 80, Diagonal 14 * 3 + 10 * 2 = 62.
  const int32_t x = std::abs(from.x - to.x), y = std::abs(from.y - to.y);
  switch (method) {
    case HeuristicMethod::Manhattan:
      return 10 * (x + y);
    case HeuristicMethod::Diagonal:
      return 14 * std::min(x, y) + 10 * std::abs(x - y);
    default:
      throw NotImplementedError("Heuristic method not implemented");
  }
}

// Their order decides between ways of equal cost.
constexpr Vector2Int AllSteps[] = {{-1, -1}, {-1, 0}, {-1, 1}, {0, -1}, {0, 1}, {1, -1}, {1, 0}, {1, 1}};
constexpr Vector2Int StraightSteps[] = {{-1, 0}, {0, -1}, {0, 1}, {1, 0}};

// What is known of a cell. Nodes refer to each other by index; the first one stands for none and is always open.
struct alignas(32) Node : NavigationNode {
  // Shut marks a cell that can't be entered, so it is not asked about again. Closed marks a node
  // already gone on from, or one replaced by a cheaper node.
  enum State : uint8_t { Open, Closed, Shut };
  State state = Open;
  uint32_t parent = 0;
  uint32_t next = 0;  // of the same score
};
using Nodes = std::vector<Node>;

// Which node stands for a cell: a hash table in which the cells of one region don't collide.
class CellIndex {
 public:
  explicit CellIndex(const Nodes& nodes) : _nodes(nodes) {}

  uint32_t& operator[](GridPosition cell) {  // 0 at first
    // Negative coordinates wrap as unsigned numbers, and the mask needs a table size that is a
    // power of two. A place taken by another cell sends the search to the next one; it ends
    // because MakeRoom keeps at least half of the places empty.
    for (uint32_t i = static_cast<uint32_t>(cell.x) + _rowLength * static_cast<uint32_t>(cell.y);; ++i) {
      uint32_t& place = _places[i & (_places.size() - 1)];
      if (place == 0 || _nodes[place] == cell) return place;
    }
  }
  void MakeRoom() {  // for the cells around one
    if ((_nodes.size() + std::size(AllSteps)) * 2 <= _places.size()) return;
    const std::vector<uint32_t> places = std::exchange(_places, std::vector<uint32_t>(_places.size() * 4));
    // The row length goes 63, 127, 255 as the table goes 4096, 16384, 65536, so each place must be
    // worked out anew.
    _rowLength = _rowLength * 2 + 1;
    for (const uint32_t node : places)
      if (node != 0) (*this)[_nodes[node]] = node;
  }

 private:
  const Nodes& _nodes;
  uint32_t _rowLength = 63;  // odd, so that the cells of a column don't collide either
  std::vector<uint32_t> _places = std::vector<uint32_t>(4096);
};

// The open nodes by their score, those of one score by their age. There are few different scores at a time.
class OpenNodes {
 public:
  explicit OpenNodes(Nodes& nodes) : _nodes(nodes) {}

  void Add(uint32_t node) {
    const int32_t score = _nodes[node].Score();
    // Walks from the lowest score up, to the queue of this score or to the gap where a new one
    // keeps the order.
    auto queue = _queues.end();
    while (queue != _queues.begin() && std::prev(queue)->score < score) --queue;
    if (queue != _queues.begin() && std::prev(queue)->score == score) {
      --queue;
      _nodes[queue->last].next = node;
      queue->last = node;
    } else {
      _queues.insert(queue, {score, node, node});
    }
  }
  uint32_t TakeBest() {  // 0 when there is none
    if (_queues.empty()) return 0;
    Queue& best = _queues.back();
    const uint32_t node = best.first;
    best.first = _nodes[node].next;
    if (node == best.last) _queues.pop_back();
    return node;
  }

 private:
  struct Queue {
    int32_t score;
    uint32_t first, last;
  };
  Nodes& _nodes;
  std::vector<Queue> _queues;  // the best score last
};

// Goes from the destination to the start, so that the parents of what it finds lead the right way.
class Search {
 public:
  Search(const NavigationPathFinder& finder, GridPosition start) : _finder(finder), _start(start) {
    _nodes.reserve(1024);
    // Takes index 0, which means no node in the table, the queues and the parents, so it must come
    // before the first Reach.
    _nodes.emplace_back();
  }

  std::vector<NavigationNode> From(GridPosition dest) {
    uint32_t current = _index[dest] = Reach(dest, 0, 0);
    for (int32_t step = 0; step < NavigationPathFinder::MAX_STEPS; ++step) {
      GoOnFrom(current);
      // Passes over nodes that a cheaper one replaced. An empty queue gives node 0, whose state is
      // Open, so the loop ends there too.
      do current = _open.TakeBest();
      while (_nodes[current].state != Node::Open);
      if (current == 0) return {};
      // The estimate is 0 only at the start cell itself.
      if (_nodes[current].Heuristic == 0) return PathFrom(current);
    }
    Log::Warning("PathFinder overflow > 100 steps");
    return {};
  }

 private:
  void GoOnFrom(uint32_t current) {
    // Must come before the steps: it replaces the table, and TryStep holds a reference into it.
    _index.MakeRoom();
    _nodes[current].state = Node::Closed;
    // A copy, because the steps append to _nodes and may move its contents.
    const NavigationNode from = _nodes[current];
    const std::span<const Vector2Int> all(AllSteps), straight(StraightSteps);
    for (const Vector2Int step : _finder.AllowDiagonals ? all : straight)
      TryStep(current, from, from.AddDelta(step.x, step.y),
              _finder.HeavyDiagonals && step.x != 0 && step.y != 0 ? 14 : 10);
  }

  void TryStep(uint32_t current, const NavigationNode& from, GridPosition to, int64_t stepCost) {
    uint32_t& known = _index[to];
    if (known != 0 && _nodes[known].state != Node::Open) return;
    if (known == 0 && !CanEnter(to)) {
      // Kept in the table but never queued.
      known = static_cast<uint32_t>(_nodes.size());
      _nodes.push_back({{to}, Node::Shut});
      return;
    }
    // The search runs backwards, so the walker will later step out of the cell called to and into
    // the one called from.
    if (_finder.CustomHeuristicCost) stepCost += _finder.CustomHeuristicCost(to, from);
    // The sum is made in 64 bits, so a huge extra cost is refused here instead of overflowing.
    if (stepCost > 499) return;
    const auto cost = static_cast<int32_t>(from.Cost + stepCost);
    if (known != 0) {
      if (cost >= _nodes[known].Cost) return;
      // The old node stays in its queue, and this state makes From skip it. Changing its cost in
      // place would leave it in the queue of the wrong score.
      _nodes[known].state = Node::Closed;
    }
    known = Reach(to, cost, current);
  }

  bool CanEnter(GridPosition cell) const {
    // IsBlocked is asked only about valid cells, and not about the start, which may be blocked.
    return _finder.IsValidCoord(cell) && (cell == _start || !_finder.IsBlocked(cell));
  }

  uint32_t Reach(GridPosition cell, int32_t cost, uint32_t parent) {
    const auto node = static_cast<uint32_t>(_nodes.size());
    _nodes.push_back({{cell, cost, Estimate(cell, _start, _finder.Method)}, Node::Open, parent});
    _open.Add(node);
    return node;
  }

  std::vector<NavigationNode> PathFrom(uint32_t node) const {
    std::vector<NavigationNode> path;
    // Begins at the start cell and follows the parents to the destination, whose parent is 0, so
    // nothing has to be reversed.
    for (; node != 0; node = _nodes[node].parent) path.push_back(_nodes[node]);
    return path;
  }

  const NavigationPathFinder& _finder;
  const GridPosition _start;
  Nodes _nodes;
  CellIndex _index{_nodes};
  OpenNodes _open{_nodes};
};

}  // namespace

std::vector<NavigationNode> NavigationPathFinder::FindPath(GridPosition start, GridPosition dest) const {
  // IsValidCoord and IsBlocked must be set, as calling an empty std::function throws;
  // CustomHeuristicCost may stay empty.
  if (!IsValidCoord(dest) || !IsValidCoord(start) || IsBlocked(dest) || start == dest) return {};
  return Search(*this, start).From(dest);
}

std::vector<GridPosition> NavigationPathFinder::GetArea(GridPosition centre, int32_t minRadius,
                                                        int32_t maxRadius) const {
  const auto distance = [this](int32_t x, int32_t y) {
    // For 2 by 3 cells this gives 20 and 30: 50 without diagonals, 10 + 28 = 38 with heavy ones,
    // 30 with light ones.
    const auto [shorter, longer] = std::minmax({std::abs(10 * x), std::abs(10 * y)});
    if (!AllowDiagonals) return shorter + longer;
    return HeavyDiagonals ? longer - shorter + 14 * shorter / 10 : longer;
  };
  std::vector<GridPosition> area;
  // Radii count 10 a cell, so a maxRadius of 25 reaches 2 cells; a third would already cost 30.
  const int32_t reach = maxRadius / 10;
  for (int32_t x = -reach; x <= reach; ++x)
    for (int32_t y = -reach; y <= reach; ++y) {
      const GridPosition cell = centre.AddDelta(x, y);
      if (minRadius <= distance(x, y) && distance(x, y) <= maxRadius && IsValidCoord(cell)) area.push_back(cell);
    }
  return area;
}
