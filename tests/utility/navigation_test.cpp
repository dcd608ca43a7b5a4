/*
 * Checks the path finder, the path it returns and the grid positions on small drawn zones. A Zone
 * turns rows of text into the two callbacks that the finder asks about cells, and tests then set
 * the finder's options directly. PlainSearch does the same search in a slow and simple way and
 * serves as the measure for random zones, down to the choice between equally cheap ways.
 */
#include <gmock/gmock.h>

#include <limits>

#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "engine/core/values/random.h"
#include "utility/navigation/navigation_path.h"
#include "utility/navigation/navigation_path_finder.h"

namespace {

using testing::ElementsAre;
using Cells = std::vector<GridPosition>;

// A zone drawn as text, from y = 0 down: '#' is blocked.
struct Zone {
  std::vector<std::string> rows;
  NavigationPathFinder finder;

  explicit Zone(std::vector<std::string> drawn) : rows(std::move(drawn)) {
    finder.IsValidCoord = [this](GridPosition cell) {
      // The row test comes first, so rows[0] is not touched when there are no rows. All rows are
      // taken to be as wide as the first.
      return cell.y >= 0 && cell.y < std::ssize(rows) && cell.x >= 0 && cell.x < std::ssize(rows[0]);
    };
    // This reads the cell unchecked, so IsValidCoord must have accepted it before.
    finder.IsBlocked = [this](GridPosition cell) { return rows[cell.y][cell.x] == '#'; };
  }
  // The callbacks hold this zone's address, so a copy would go on asking the old one. Open can
  // still return a Zone, as it is built directly in its place.
  Zone(const Zone&) = delete;

  Cells Path(GridPosition start, GridPosition dest) const {
    const auto path = finder.FindPath(start, dest);
    return Cells(path.begin(), path.end());
  }
};
Zone Open(int32_t size) { return Zone(std::vector(size, std::string(size, '.'))); }

// The search runs from the destination back to the start and tries lower x first, then lower y.
// From (1,1) it therefore meets (0,1) before (1,0), and at equal cost the earlier one stays.
TEST(NavigationPathFinder, DecidesBetweenEqualWaysByTheOrderOfItsSteps) {
  Zone zone = Open(9);
  EXPECT_EQ(zone.Path({0, 0}, {1, 1}), (Cells{{0, 0}, {0, 1}, {1, 1}}));
  EXPECT_EQ(zone.Path({0, 0}, {2, 2}), (Cells{{0, 0}, {0, 1}, {0, 2}, {1, 2}, {2, 2}}));
  zone.finder.AllowDiagonals = zone.finder.HeavyDiagonals = true;
  zone.finder.Method = HeuristicMethod::Diagonal;
  EXPECT_EQ(zone.Path({0, 0}, {2, 2}), (Cells{{0, 0}, {1, 1}, {2, 2}}));
  EXPECT_EQ(zone.Path({0, 0}, {2, 1}), (Cells{{0, 0}, {1, 0}, {2, 1}}));
  // Costs are counted from the destination, so the first point carries the whole way: 14 for the
  // corner and 10 for the straight step.
  EXPECT_EQ(zone.finder.FindPath({0, 0}, {2, 1})[0].Cost, 24);
}

// The search as it is told, with lists and no index: whatever the zone and the options, the ways are the same.
Cells PlainSearch(const NavigationPathFinder& finder, GridPosition start, GridPosition dest) {
  struct Node {
    GridPosition at;
    int32_t cost, estimate, parent;
  };
  // The estimate is the distance left to the start, because the search begins at the destination.
  const auto estimate = [&](GridPosition at) {
    const int32_t x = std::abs(at.x - start.x), y = std::abs(at.y - start.y);
    return finder.Method == HeuristicMethod::Manhattan ? 10 * (x + y) : 14 * std::min(x, y) + 10 * std::abs(x - y);
  };
  std::vector<Node> nodes = {{dest, 0, estimate(dest), -1}};
  std::vector<int32_t> open, closed = {};
  const auto find = [&](const std::vector<int32_t>& list, GridPosition at) {
    return std::ranges::find_if(list, [&](int32_t node) { return nodes[node].at == at; });
  };
  // The largest zones used have about 900 cells, so this bound only guards against a search that
  // doesn't end.
  for (int32_t current = 0; closed.size() < 5000;) {
    closed.push_back(current);
    std::erase(open, current);
    for (int32_t x = -1; x <= 1; ++x)
      for (int32_t y = -1; y <= 1; ++y) {
        const GridPosition at = nodes[current].at.AddDelta(x, y);
        // A blocked start may still be entered; otherwise nobody standing on a blocked cell could
        // get away.
        if (!finder.IsValidCoord(at) || (finder.IsBlocked(at) && at != start)) continue;
        const bool isDiagonal = x != 0 && y != 0;
        if (isDiagonal && !finder.AllowDiagonals) continue;
        int32_t cost = isDiagonal && finder.HeavyDiagonals ? 14 : 10;
        if (finder.CustomHeuristicCost) cost += finder.CustomHeuristicCost(at, nodes[current].at);
        // The limit is on the single step, as the cost so far is added only afterwards.
        if (cost > 499 || find(closed, at) != closed.end()) continue;
        cost += nodes[current].cost;
        if (const auto known = find(open, at); known != open.end()) {
          // A way of equal cost doesn't replace the known one. A cheaper one goes to the end of
          // the list, which matters because the earliest of equal nodes is taken next.
          if (cost >= nodes[*known].cost) continue;
          open.erase(known);
        }
        open.push_back(static_cast<int32_t>(nodes.size()));
        nodes.push_back({at, cost, estimate(at), current});
      }
    const auto best =
        std::ranges::min_element(open, {}, [&](int32_t node) { return nodes[node].cost + nodes[node].estimate; });
    if (best == open.end()) return {};
    current = *best;
    // Both estimates are 0 only on the start itself, so this is the test for having arrived.
    if (nodes[current].estimate != 0) continue;
    Cells path;
    // The parents lead from the start to the destination, so the path needs no turning round.
    for (; current >= 0; current = nodes[current].parent) path.push_back(nodes[current].at);
    return path;
  }
  return {};
}

TEST(NavigationPathFinder, FindsTheSameWaysAsAPlainSearch) {
  // The fixed seed gives the same zones on each run.
  Random random(3);
  int32_t found = 0;
  for (int32_t i = 0; i < 400; ++i) {
    Zone zone = Open(random.Next(5, 30));
    const auto size = static_cast<int32_t>(zone.rows.size());
    for (std::string& row : zone.rows)
      for (char& cell : row) cell = random.Next(4) == 0 ? '#' : '.';
    // The remainders by 2, 4 and 8 go through all eight mixtures of the three options, and the one
    // by 3 adds custom costs to each mixture in turn.
    zone.finder.AllowDiagonals = i % 2 != 0;
    zone.finder.HeavyDiagonals = i % 4 > 1;
    zone.finder.Method = i % 8 > 3 ? HeuristicMethod::Diagonal : HeuristicMethod::Manhattan;
    // The cost treats the two cells differently, so swapped arguments would show up. It stays
    // below 40 and a step thus far below the limit.
    if (i % 3 == 0)
      zone.finder.CustomHeuristicCost = [](GridPosition to, GridPosition from) { return (to.x * 7 + from.y * 5) % 40; };
    const GridPosition start(random.Next(size), random.Next(size)), dest(random.Next(size), random.Next(size));
    // PlainSearch doesn't handle these two cases; they have a test of their own.
    if (start == dest || zone.finder.IsBlocked(dest)) continue;
    const Cells path = zone.Path(start, dest);
    EXPECT_EQ(path, PlainSearch(zone.finder, start, dest)) << i;
    found += !path.empty();
  }
  // Two empty paths are equal too, so enough ways must really have been found for the comparison
  // to mean anything.
  EXPECT_GT(found, 200);
}

TEST(NavigationPathFinder, AnswersWithNoWay) {
  const LogRecorder log;
  const Zone zone({"..#.", "..#.", "###.", "...."});
  EXPECT_EQ(zone.Path({0, 0}, {3, 3}), Cells()) << "enclosed";
  EXPECT_EQ(zone.Path({0, 0}, {2, 0}), Cells()) << "to a blocked cell";
  EXPECT_EQ(zone.Path({0, 0}, {4, 0}), Cells());
  EXPECT_EQ(zone.Path({0, -1}, {0, 0}), Cells());
  EXPECT_EQ(zone.Path({0, 0}, {0, 0}), Cells()) << "none to go";
  // Having no way is an ordinary answer and must not be logged.
  EXPECT_TRUE(log.Lines().empty());
}

TEST(NavigationPathFinder, LeavesABlockedStart) {
  const Zone zone({"#..", "##.", "..."});
  EXPECT_EQ(zone.Path({0, 0}, {2, 1}), (Cells{{0, 0}, {1, 0}, {2, 0}, {2, 1}}));
}

TEST(NavigationPathFinder, GivesUpInAnEndlessGrid) {
  const LogRecorder log;
  NavigationPathFinder finder;
  finder.IsValidCoord = [](GridPosition) { return true; };
  // The four cells around the start are blocked, and without diagonals it can't be reached. Coming
  // from the destination the search never runs out of cells, so only its own limit ends it.
  finder.IsBlocked = [](GridPosition cell) { return std::abs(cell.x) + std::abs(cell.y) == 1; };
  EXPECT_TRUE(finder.FindPath({0, 0}, {9, 9}).empty());
  EXPECT_TRUE(log.Contains(LogLevel::Warning, "PathFinder overflow > 100 steps"));
  finder.Method = HeuristicMethod::NotImplemented;
  EXPECT_THROW(finder.FindPath({0, 0}, {9, 9}), NotImplementedError);
}

TEST(NavigationPathFinder, TakesNoStepThatCostsTooMuch) {
  Zone zone({"..."});
  int32_t custom = 489;
  zone.finder.CustomHeuristicCost = [&](GridPosition, GridPosition) { return custom; };
  // Each step costs 10 + 489 = 499, the most that is allowed, and two of them make 998. One more
  // is refused.
  EXPECT_EQ(zone.finder.FindPath({0, 0}, {2, 0}).at(0).Cost, 998);
  // Adding 10 to the largest integer would overflow, and a sum wrapped to a negative number would
  // look cheap.
  for (const int32_t tooMuch : {490, std::numeric_limits<int32_t>::max()}) {
    custom = tooMuch;
    EXPECT_TRUE(zone.finder.FindPath({0, 0}, {2, 0}).empty());
  }
}

TEST(NavigationPathFinder, GivesTheCellsAround) {
  Zone zone = Open(9);
  const Cells area = zone.finder.GetArea({4, 4}, 0, 25);
  // Up to a cost of 25 two steps are possible: the centre, 4 cells at 10 and 8 at 20 make 13. They
  // come column by column.
  ASSERT_EQ(area.size(), 13u);
  EXPECT_EQ(area.front(), GridPosition(2, 4));
  EXPECT_EQ(area.back(), GridPosition(6, 4));
  EXPECT_EQ(zone.finder.GetArea({0, 0}, 10, 10), (Cells{{0, 1}, {1, 0}})) << "without the centre and what isn't there";
  EXPECT_EQ(zone.finder.GetArea({4, 4}, 0, -1), Cells());
  zone.finder.AllowDiagonals = true;
  EXPECT_EQ(zone.finder.GetArea({4, 4}, 0, 10).size(), 9u);
  zone.finder.HeavyDiagonals = true;
  EXPECT_EQ(zone.finder.GetArea({4, 4}, 0, 10).size(), 5u);
  // The centre, 4 cells at 10, 4 corners at 14 and 4 at 20 make 13; a corner and a straight step
  // cost 24 and stay out.
  EXPECT_EQ(zone.finder.GetArea({4, 4}, 0, 20).size(), 13u) << "a corner counts 14";
}

TEST(NavigationPath, IsWalkedOnce) {
  NavigationPath path(Cells{{1, 2}, {3, 4}});
  path.AppendPoint({5, 6});
  path.PrependPoint({0, 1});
  path.StripLastPoint();
  EXPECT_EQ(path.ToString(), "FullPath: (0,1),(1,2),(3,4),");
  EXPECT_EQ(path.PeekDestination(), (Vector2Int{3, 4}));
  std::vector<int32_t> columns;
  while (path.HasNextPoint()) columns.push_back(path.GetNextPoint().x);
  EXPECT_THAT(columns, ElementsAre(0, 1, 3));
  // Past the end the path gives a default point and doesn't throw, so callers have to ask
  // HasNextPoint first.
  EXPECT_EQ(path.GetNextPoint(), Vector2Int());
  EXPECT_FALSE(path.HasNextPoint());
  EXPECT_THROW(NavigationPath(Cells()).PeekDestination(), OutOfRangeError);
}

TEST(GridPosition, MeasuresOverCorners) {
  // From (1,1) to (4,-1) it is 3 across and 2 down: two diagonal steps and one straight one.
  EXPECT_FLOAT_EQ(GridPosition(1, 1).GetDeltaDist({4, -1}), 2 * 1.41421354f + 1);
  EXPECT_EQ(GridPosition(3, -1).ToString(), "(3,-1)");
}

}  // namespace
