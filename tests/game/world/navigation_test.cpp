/*
 * Asks the navigation controller for ways across the indoor grid and compares them as text.
 * Furniture is put on the map first, so the expected cells follow from where it stands.
 */
#include "tests/game/world/indoor_fixture.h"
#include "world/controller/navigation/navigation_controller.h"
#include "world/model/map_manager.h"

namespace {

class NavigationControllerTest : public IndoorTest {
 protected:
  // Walks the path to its end and writes its cells as "x,y x,y". No path and a path without points
  // both give an empty string.
  static std::string Way(Vector2Int from, Vector2Int to, Maybe<const DogModel> dog = nullptr) {
    auto path = Get<NavigationController>().GetNavigationPath(from, to, dog);
    std::string cells;
    while (path && path->HasNextPoint()) {
      const Vector2Int cell = path->GetNextPoint();
      cells += Format("{0}{1},{2}", {cells.empty() ? "" : " ", cell.x, cell.y});
    }
    return cells;
  }
};

TEST_F(NavigationControllerTest, LeadsAroundFurnitureAndOverRugs) {
  Enter();
  DogModel dog;
  Get<MapManager>().AddFurnitureAtLocation("", "Carpet_Used4x3", {5, 6});
  // The sofa covers columns 6 to 8 in rows 4 and 5, the rug columns 5 to 8 from row 6. The way
  // therefore climbs to row 6 and crosses the rug.
  Get<MapManager>().AddFurnitureAtLocation("", "Sofa_Used3x2", {6, 4},
                                           [&](const auto& sofa) { dog.FurnitureInstanceID = sofa->InstanceID; });
  EXPECT_EQ(Way({5, 5}, {9, 5}), "5,5 5,6 6,6 7,6 8,6 9,6 9,5");
  EXPECT_EQ(Way({5, 5}, {9, 5}, &dog), "5,5 6,5 7,5 8,5 9,5") << "its own isn't in its way";
  EXPECT_EQ(Way({7, 6}, {7, 5}), "7,6 7,5") << "a destination may be taken";
  // The cells 6,4 and 8,4 and 7,5 beside this one belong to the sofa too.
  EXPECT_EQ(Way({7, 6}, {7, 4}), "") << "but must have a free side";
  // Two steps up and two across can be ordered in six ways; the upward steps must come first.
  EXPECT_EQ(Way({10, 8}, {12, 10}), "10,8 10,9 10,10 11,10 12,10") << "of equal ways always the same";
  EXPECT_EQ(Way({10, 8}, {10, 8}), "");
  EXPECT_EQ(Way({41, 8}, {42, 8}), "41,8 42,8");
  EXPECT_EQ(Way({41, 8}, {43, 8}), "");
}

TEST_F(NavigationControllerTest, LeadsThroughAnotherZoneWhereTheSavedOneIsGone) {
  Play(R"(load {"ZoneData":{"CurrentZone":"ZONE_GONE","CleanlinessData":{"IsActive":{"_d":true}}}})",
       "command spawnmess mess_pile", "seconds 0.5");
  EXPECT_EQ(Way({5, 5}, {6, 5}), "5,5 6,5");
}

}  // namespace
