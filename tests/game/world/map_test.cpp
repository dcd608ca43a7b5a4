/*
 * Checks the model of the map without a running game: which cells are blocked, where furniture and
 * dogs may go, and how cells turn into world positions and drawing order. The fixture fills small
 * tables from JSON and binds them with an empty saved game into a container, from which the
 * managers are fetched. Room asks for the current map and so also turns the manager to it; Place
 * adds a piece, and Plan draws the blocked cells as text. Several tests depend on the zone that
 * the manager looked at last, so the order of these calls matters.
 */
#include <gmock/gmock.h>

#include "app/state/game_server_data.h"
#include "content/tables/constants_manager.h"
#include "content/tables/database_manager.h"
#include "engine/core/log/log.h"
#include "world/controller/coordinate_calculator.h"
#include "world/model/dog_places.h"
#include "world/model/furniture_looks.h"
#include "world/model/map_manager.h"
#include "world/view/interfaces/i_camera_dragger.h"
#include "world/view/view_constants.h"

using testing::ElementsAre;
using Validity = MapManager::LocationValidity;
using enum BlockingLevel;

namespace {

// A zone of 10 x 8 cells with a pillar of four, and a second zone.
class MapTest : public testing::Test, public Tracked {
 protected:
  MapTest() {
    // Blocks include both ends: (2, 5) to (3, 6) is the pillar of four cells. Hidden cells aren't
    // blocked, but a search without an area passes them over.
    tables.ZoneDefinitions.ReadText(R"({"DataValid": true, "_items": [
      {"ID": "ZONE_INDOOR_UNPACKING", "GridSize": {"m_X": 10, "m_Y": 8},
       "BlockedCells": [{"BlockStart": {"m_X": 2, "m_Y": 5}, "BlockEnd": {"m_X": 3, "m_Y": 6}}],
       "HiddenCells": [{"BlockStart": {"m_X": 9, "m_Y": 4}, "BlockEnd": {"m_X": 9, "m_Y": 5}}]},
      {"ID": "ATTIC", "GridSize": {"m_X": 3, "m_Y": 6}}]})");
    tables.FurnitureDefinitions.ReadText(R"({"DataValid": true, "_items": [
      {"ID": "TABLE", "Type": "Furniture", "GridSize": {"m_X": 2, "m_Y": 2}},
      {"ID": "BENCH", "Type": "Furniture", "GridSize": {"m_X": 3, "m_Y": 1}, "DogSpots": 2, "MaxDogSize": 1},
      {"ID": "STOOL", "Type": "Furniture", "GridSize": {"m_X": 1, "m_Y": 1}},
      {"ID": "RUG", "Type": "Rug", "GridSize": {"m_X": 3, "m_Y": 2}}]})");
    services.BindInstance(game);
    services.BindInstance(tables);
    services.BindInstance(constants);
    services.Bind<MapManager>();
    services.Bind<FurnitureLooks>();
    services.Bind<DogPlaces>();
  }

  MapManager& Maps() { return services.Get<MapManager>(); }
  DogPlaces& Places() { return services.Get<DogPlaces>(); }
  // The callback must run before GetCurrentZoneMap returns, or there would be no map to refer to.
  // On a new game the first call also creates the zone's map and queues a save.
  ZoneMap& Room() {
    ZoneMap* room = nullptr;
    Maps().GetCurrentZoneMap([&](ZoneMap& map) { room = &map; });
    return *room;
  }
  // The caller shares ownership, so a piece can still be used after the map has let go of it.
  std::shared_ptr<FurnitureLocation> Place(const std::string& furniture, Vector2Int cell,
                                           const std::string& zone = "") {
    std::shared_ptr<FurnitureLocation> placed;
    Maps().AddFurnitureAtLocation(zone, furniture, cell, [&](const auto& piece) { placed = piece; });
    return placed;
  }
  // Rows from the back to the front: what is free is a dot.
  std::string Plan(BlockingLevel level, int32_t ignored = 0) {
    // Four rows are enough, since row 3 is blocked at every level. The first line of the text is
    // row 7 and the last is row 4. A piece whose instance ID is passed as ignored doesn't block
    // its own cells.
    std::string plan;
    for (int y = 7; y >= 4; --y) {
      for (int x = 0; x < 10; ++x) plan += Maps().IsBlockedCell({x, y}, level, ignored) ? '#' : '.';
      plan += '\n';
    }
    return plan;
  }

  // The order of these members matters: constants is built from tables, and services comes last so
  // that it is destroyed before the objects bound to it.
  GameServerData game;
  DatabaseManager tables;
  ConstantsManager constants{tables};
  Container services;
};

TEST_F(MapTest, ANewGameBeginsInItsFirstZone) {
  ZoneMap& room = Room();
  EXPECT_EQ(game.ZoneData.CurrentZone, "ZONE_INDOOR_UNPACKING");
  EXPECT_EQ(&room, &game.ZoneData.ZoneMaps.front());
  EXPECT_TRUE(game.SaveQueued);
  // Cleared to show that a second look finds the map already made and queues no further save.
  game.SaveQueued = false;
  EXPECT_EQ(&Room(), &room);
  EXPECT_FALSE(game.SaveQueued);

  // An event zone goes before the current zone.
  game.ZoneData.EventZone = "ATTIC";
  EXPECT_EQ(Room().ZoneID, "ATTIC");
}

TEST_F(MapTest, FurnitureTakesItsCellsWhereverItGoes) {
  Room();
  const std::string empty = "..........\n..##......\n..##......\n..........\n";
  EXPECT_EQ(Plan(Furniture), empty);
  for (int x = -1; x <= 10; ++x)
    for (const int y : {-1, 3, 8}) EXPECT_TRUE(Maps().IsBlockedCell({x, y}, None)) << x << ", " << y;

  Place("RUG", {5, 5});
  EXPECT_EQ(Plan(Furniture), empty) << "a rug is in nobody's way";
  const auto table = Place("TABLE", {5, 4});
  EXPECT_EQ(Plan(Furniture), "..........\n..##......\n..##.##...\n.....##...\n");
  // At level None furniture doesn't count, while the pillar still does.
  EXPECT_EQ(Plan(None), empty);
  EXPECT_EQ(Plan(Furniture, table->InstanceID), empty);
  // The bench covers (6, 5) to (8, 5), but the table already holds (6, 5). Even when the table
  // moves away, that cell doesn't pass to the bench, so the plan shows only columns 7 and 8 in row
  // 5.
  const auto bench = Place("BENCH", {6, 5});
  table->ChangePosition({0, 6});
  EXPECT_EQ(Plan(Furniture), "##........\n####......\n..##...##.\n..........\n") << "the first on a cell keeps it";
  Maps().RemoveFurnitureByInstanceID("", table->InstanceID);
  // Finds the bench by its position, although the plan shows (6, 5) as free.
  Maps().RemoveFurnitureAtLocation("", {6, 5});
  EXPECT_EQ(Plan(Furniture), empty);
  // The test still holds the removed table and can move it, but it must no longer mark cells on
  // the map.
  table->ChangePosition({5, 5});
  EXPECT_EQ(Plan(Furniture), empty) << "what is gone takes nothing";
}

TEST_F(MapTest, KnowsStoredFurnitureAndForwardsEventsOfTheMapAtHandOnly) {
  ZoneMap& stored = game.ZoneData.ZoneMaps.emplace_back();
  stored.ZoneID = "ZONE_INDOOR_UNPACKING";
  // Stored before the manager first looks at the zone. The table must take its cells then, but as
  // it is nothing new, no "+TABLE" is heard although the handlers are already in place.
  stored.AddFurnitureAtLocation("TABLE", {5, 4});
  std::vector<std::string> heard;
  Maps().OnFurnitureAdded.Add(*this, [&](const auto& piece) { heard.push_back("+" + piece->Definition->ID); });
  Maps().OnFurnitureRemoved.Add(*this, [&](const auto& piece) { heard.push_back("-" + piece->FurnitureID); });

  ZoneMap& room = Room();
  EXPECT_EQ(Plan(Furniture), "..........\n..##......\n..##.##...\n.....##...\n");
  // Turns the manager to the attic, so the bench added to the first room next goes unheard. Room
  // then turns it back, and the removal of the same bench is heard.
  Place("STOOL", {0, 4}, "ATTIC");
  room.AddFurnitureAtLocation("BENCH", {0, 4});  // behind the manager's back, in the other zone
  Room();
  room.RemoveFurnitureAtLocation({0, 4});
  EXPECT_THAT(heard, ElementsAre("+STOOL", "-BENCH"));
}

TEST_F(MapTest, TellsWhyAPieceCantStandThere) {
  Room();
  Place("STOOL", {7, 4});
  // Puts a piece down, moves it to the cell in question and takes it away again, so each check
  // finds the same room. The piece is on the map while it is checked, and its own cells don't
  // count against it.
  const auto at = [&](const char* furniture, Vector2Int cell) {
    const auto piece = Place(furniture, {8, 7});
    piece->ChangePosition(cell);
    const Validity validity = Maps().IsValidLocation(*piece, Furniture);
    Maps().RemoveFurnitureByInstanceID("", piece->InstanceID);
    return validity;
  };
  EXPECT_EQ(at("TABLE", {4, 4}), Validity::Valid);
  // Covers columns 6 and 7 and so meets the stool at (7, 4).
  EXPECT_EQ(at("TABLE", {6, 4}), Validity::Blocked);
  EXPECT_EQ(at("TABLE", {4, 3}), Validity::Blocked);
  // Counts as fully outside because it starts at column -1, although its cells (0, 5) and (1, 5)
  // lie in the zone.
  EXPECT_EQ(at("BENCH", {-1, 5}), Validity::FullyOutOfBounds);
  EXPECT_EQ(at("TABLE", {9, 5}), Validity::Blocked) << "the edge itself counts as inside";
  // Reaches column 11, one past the edge at 10 that still counts as inside. The table above ends
  // on column 10 and is therefore merely blocked.
  EXPECT_EQ(at("BENCH", {9, 5}), Validity::PartiallyOutOfBounds);
  EXPECT_EQ(at("STOOL", {10, 5}), Validity::Blocked);
  EXPECT_EQ(at("STOOL", {11, 5}), Validity::FullyOutOfBounds);
}

TEST_F(MapTest, FindsAFreeSpotInTheAreaOrSaysThatThereIsNone) {
  // Keeps its value between searches. After the attic has given (2, 5), the zero expected from the
  // next search shows that a failure calls back with (0, 0) instead of staying silent.
  Vector2Int found;
  const auto search = [&](DogPlaces::FreeSpotSearch where) {
    Places().GetFreeSpot([&](Vector2Int cell) { found = cell; }, std::move(where));
    return found;
  };
  // The answer can differ from call to call, hence many rounds. Without an area the search also
  // leaves out column 0, though its cells are free.
  for (int i = 0; i < 200; ++i) {
    search({});
    ASSERT_FALSE(Maps().IsBlockedCell(found, Furniture));
    ASSERT_GE(found.x, 1);
    ASSERT_TRUE(found.x != 9 || found.y > 5) << "nobody would see the dog there";
  }
  // An area of one hidden cell still gives that cell: hiding counts only when no area is asked
  // for.
  EXPECT_EQ(search({.Area = CellRange{{9, 4}, {9, 4}}}), (Vector2Int{9, 4}));
  EXPECT_EQ(search({.Area = CellRange{{2, 0}, {3, 4}}}).y, 4);
  // In the first zone this cell belongs to the pillar, in the attic it is free.
  EXPECT_EQ(search({.Area = CellRange{{2, 5}, {2, 5}}, .ZoneID = "ATTIC"}), (Vector2Int{2, 5}));

  LogRecorder log;
  EXPECT_EQ(search({.Area = CellRange{{2, 5}, {3, 6}}}), (Vector2Int{}));
  EXPECT_TRUE(log.Contains(LogLevel::Error, "Unable to find any free cells in Zone"));
  EXPECT_EQ(search({.ZoneID = "CELLAR"}), (Vector2Int{}));
  EXPECT_TRUE(log.Contains(LogLevel::Error, "Unable to find ZoneMap for Zone:CELLAR.  Returning Zero,Zero!"));
}

TEST_F(MapTest, DogsKeepTheirSeatsAndDestinationsFromEachOther) {
  ZoneMap& room = Room();
  const auto bench = Place("BENCH", {5, 5});
  const auto addDog = [&](const char* id) {
    const auto dog = std::make_shared<DogModel>();
    dog->ID = id;
    dog->CurrentZone = room.ZoneID;
    game.DogData.ActiveDogs.Add(dog);
    return dog;
  };
  const auto sitter = addDog("SITTER"), walker = addDog("WALKER");
  const auto seat = [&](DogPlaces::FreeSeatSearch search) {
    // Begins at -2 to tell a callback that never came from the answer that no seat is free, which
    // is -1.
    int32_t found = -2;
    Places().GetFreeFurnitureSpot([&](const auto& piece, int32_t spot) { found = piece ? spot : -1; },
                                  std::move(search));
    return found;
  };
  // The sitter takes seat 0, which leaves seat 1 of the bench's two.
  sitter->FurnitureInstanceID = bench->InstanceID;
  EXPECT_EQ(seat({}), 1);
  // The bench takes dogs up to size 1, so 1.1 is too big.
  EXPECT_EQ(seat({.MinDogSize = 1.1f}), -1);
  // A seat that a dog is heading for counts as taken, like one in use, unless the search ignores
  // destinations.
  walker->DestinationFurnitureInstanceID = bench->InstanceID;
  walker->DestinationFurnitureSpot = 1;
  EXPECT_EQ(seat({}), -1);
  EXPECT_EQ(seat({.IgnoredDogID = "SITTER"}), 0);
  EXPECT_EQ(seat({.IgnoreDogDestinations = true}), 1);
  // The dog named last is left out of the check: seat 0 is taken for the walker but free for the
  // sitter itself.
  EXPECT_FALSE(Places().IsFurnitureFree(bench->InstanceID, 0, "WALKER"));
  EXPECT_TRUE(Places().IsFurnitureFree(bench->InstanceID, 0, "SITTER"));

  // Cell (6, 5) lies under the bench. That suits the dog sitting on it, but not the walker, who is
  // only on the way there.
  EXPECT_TRUE(Maps().IsValidDogPositionOnCachedMap({6, 5}, *sitter));
  EXPECT_FALSE(Maps().IsValidDogPositionOnCachedMap({6, 5}, *walker));
  walker->DestinationPosition = {8, 7};
  EXPECT_FALSE(Places().IsLocationFree(room, {8, 7}));
  EXPECT_TRUE(Places().IsLocationFree(room, {8, 7}, true));
  // With the sitter on (9, 7) and the walker heading for (8, 7), column 7 is all that is left of
  // the area.
  sitter->SetCurrentGridPosition({9, 7});
  for (int i = 0; i < 20; ++i)
    Places().GetFreeSpot([](Vector2Int cell) { EXPECT_EQ(cell.x, 7); }, {.Area = CellRange{{7, 7}, {9, 7}}});
  // In another zone the walker no longer keeps its destination in this room.
  walker->CurrentZone = "ATTIC";
  EXPECT_TRUE(Places().IsLocationFree(room, {8, 7}));
}

TEST_F(MapTest, ANewPieceTakesItsCellsAlsoAfterTheManagerHasLookedElsewhere) {
  ZoneMap& room = Room();
  EXPECT_FALSE(room.IsCellOccupied({5, 4}, Furniture));
  // Leaves the manager with the attic at hand. The next stool must still mark its cell on the
  // first room's map.
  Place("STOOL", {0, 4}, "ATTIC");
  Place("STOOL", {5, 4});
  EXPECT_TRUE(room.IsCellOccupied({5, 4}, Furniture));
}

// Shifts by 100 between screen and world, so a conversion that skips the camera or goes the wrong
// way gives another cell. The movements do nothing, as the grid needs only the two conversions.
struct NoCamera : Tracked, ICameraDragger {
  Vector2 ScreenToWorldPosition(Vector2 screen) const override { return screen + Vector2{100, 0}; }
  Vector2 WorldToScreenPosition(Vector2 world) const override { return world - Vector2{100, 0}; }
  void SetCameraPosition(Vector2, float) override {}
  void ZoomToPoint(Vector2, Callback<>) override {}
  void LockCamera(bool) override {}
  void UnFocus(Callback<>) override {}
  void MoveToPoint(Vector2, float, Callback<>) override {}
  void SetBoundingRect(const Rect&) override {}
};

TEST_F(MapTest, TheGridLeansToTheRight) {
  constants.Display = {120, 60};
  NoCamera camera;
  services.BindInstance<ICameraDragger>(camera);
  const CoordinateCalculator grid(services);
  // Each row is set 60 further to the right: x = 2 * 120 + 3 * 60 = 420 and y = 3 * 60 = 180. The
  // middle adds half a cell, (60, 30).
  EXPECT_EQ(grid.CoordToWorldPosition({2, 3}), (Vector2{420, 180}));
  EXPECT_EQ(grid.CoordToWorldPosition({2, 3}, true), (Vector2{480, 210}));
  EXPECT_EQ(grid.WorldToCoordinatePosition({420, 180}), (Vector2Int{2, 3}));
  // Less the 180 of its row, x is 239.9, just short of the 240 where column 2 begins.
  EXPECT_EQ(grid.WorldToCoordinatePosition({419.9f, 180}), (Vector2Int{1, 3}));
  EXPECT_EQ(grid.WorldToCoordinatePosition({449, 209}), (Vector2Int{2, 3})) << "within a row, too";
  // Rounds down and not towards zero, or places left of the grid would fall into column 0.
  EXPECT_EQ(grid.WorldToCoordinatePosition({-1, 0}), (Vector2Int{-1, 0}));
  EXPECT_EQ(grid.ScreenToGridPosition(grid.CoordToScreenPosition({4, 5}, true)), (Vector2Int{4, 5}));
}

TEST_F(MapTest, NearerThingsCoverFurtherOnes) {
  using enum ViewConstants::FurnitureRenderOrder;
  // The kind of thing counts as well as the place: the rug's 2 is far below the dog's 1802. Exact
  // values are expected, so a changed scale shows even if the sequence stays the same.
  const auto order = ViewConstants::CalcSortOrder;
  EXPECT_EQ(order({3, 1}, ViewConstants::FurnitureRenderOrder::Furniture), 2040);
  EXPECT_EQ(order({0, 1}, Dog), 1802);
  EXPECT_EQ(order({0, 0}, Rug), 2);
}

}  // namespace
