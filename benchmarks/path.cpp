/*
 * Races NavigationPathFinder against the A* search of Boost over the same random zone. Zone draws
 * the blocked cells and 100 pairs of free ones, and ByTurns lets both sides find all of these ways
 * in each round. Both add up the cells of their ways, and different sums make the measurement
 * fail.
 */
#include <boost/graph/astar_search.hpp>
#include <boost/graph/filtered_graph.hpp>
#include <boost/graph/grid_graph.hpp>
#include <functional>

#include "benchmarks/bench.h"
#include "engine/core/values/random.h"
#include "utility/navigation/navigation_path_finder.h"

// Ways over a zone of 40 x 40 cells with furniture on every fifth, some of them without an end.
namespace {

constexpr int32_t Side = 40;
struct Zone {
  std::vector<bool> blocked = std::vector<bool>(Side * Side);
  std::vector<std::pair<GridPosition, GridPosition>> ways;

  Zone() {
    // The fixed seed gives each run the same zone, so that times can be compared.
    Random random(11);
    for (int32_t i = 0; i < Side * Side; ++i) blocked[i] = random.Next(5) == 0;
    // Draws until it hits a free cell, so blocked must be filled first. The two ends of a way may
    // still be cut off from each other.
    const auto freeCell = [&] {
      for (;;)
        if (const GridPosition cell(random.Next(Side), random.Next(Side)); !blocked[Index(cell)]) return cell;
    };
    for (int32_t i = 0; i < 100; ++i) ways.emplace_back(freeCell(), freeCell());
  }
  // Row by row: the cell (3, 2) has the index 2 * 40 + 3 = 83.
  static int32_t Index(GridPosition cell) { return cell.y * Side + cell.x; }
  static bool Contains(GridPosition cell) { return cell.x >= 0 && cell.x < Side && cell.y >= 0 && cell.y < Side; }
};

// The reference walks its own implicit grid without the blocked cells, and keeps all in arrays.
using Grid = boost::grid_graph<2, int32_t, int32_t>;
using Cell = Grid::vertex_descriptor;
GridPosition PositionOf(const Cell& cell) { return {cell[0], cell[1]}; }

struct IsFree {
  // A pointer keeps the filter default-constructible and cheap to copy, as Boost's iterators need
  // it. The function must outlive the graph.
  const std::function<bool(GridPosition)>* isBlocked = nullptr;
  bool operator()(const Cell& cell) const { return !(*isBlocked)(PositionOf(cell)); }
};
using Graph = boost::filtered_graph<Grid, boost::keep_all, IsFree>;

struct Found {};
struct StopAt : boost::default_astar_visitor {
  Cell goal;
  explicit StopAt(const Cell& goal) : goal(goal) {}
  // A cell is examined when it leaves the queue, and by then its shortest distance is settled. The
  // exception is the way out of a search that would otherwise visit all it can reach.
  void examine_vertex(const Cell& cell, const Graph&) const {
    if (cell == goal) throw Found();
  }
};

std::size_t PathLength(const std::function<bool(GridPosition)>& isBlocked, GridPosition start, GridPosition dest) {
  const Grid grid({Side, Side});
  const Graph graph(grid, {}, IsFree{&isBlocked});
  // The search runs backwards, from dest to start, so the parents lead from start to dest.
  const Cell from = {dest.x, dest.y}, goal = {start.x, start.y};
  const auto index = get(boost::vertex_index, grid);
  std::vector<Cell> parents(Side * Side);
  const auto parentOf = boost::make_iterator_property_map(parents.begin(), index);
  const auto estimate = [start](const Cell& cell) {
    // Each step weighs 10, so this never overestimates: 3 cells across and 4 down give 70.
    return 10 * (std::abs(cell[0] - start.x) + std::abs(cell[1] - start.y));
  };
  try {
    boost::astar_search(graph, from, estimate,
                        boost::visitor(StopAt(goal))
                            .weight_map(boost::make_static_property_map<Grid::edge_descriptor>(10))
                            .vertex_index_map(index)
                            .predecessor_map(parentOf));
  } catch (const Found&) {
    // Counts both ends: a straight way from (0, 0) to (2, 0) has length 3. Without a way the
    // result is 0.
    std::size_t length = 1;
    for (Cell cell = goal; cell != from; cell = parentOf[cell]) ++length;
    return length;
  }
  return 0;
}

}  // namespace

MEASURE(path) {
  const Zone zone;
  NavigationPathFinder finder;
  finder.IsValidCoord = Zone::Contains;
  finder.IsBlocked = [&](GridPosition cell) { return zone.blocked[Zone::Index(cell)]; };
  std::size_t ours = 0, theirs = 0;
  const Measurement measurement = ByTurns(
      [&] {
        // ByTurns repeats this, and without the reset the sums would grow with each round.
        ours = 0;
        for (const auto& [start, dest] : zone.ways) ours += finder.FindPath(start, dest).size();
      },
      [&] {
        theirs = 0;
        for (const auto& [start, dest] : zone.ways) theirs += PathLength(finder.IsBlocked, start, dest);
      });
  if (ours != theirs) throw std::logic_error("The ways are not equally long");
  return measurement;
}
