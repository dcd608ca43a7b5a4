/*
 * Loads an inventory from JSON and checks how many cells the window lists under each row of its
 * filter. The data is replaced while the window is already open; each choice in the drop-down then
 * fills the list again, and the cells are counted from the scene.
 */
#include "app/state/game_server_data.h"
#include "engine/scene/widgets/drop_down.h"
#include "tests/game/game_fixture.h"

namespace {

const std::string Panel = "InventoryUI/ContentPanel/";

class InventoryWindow : public GameTest {
 protected:
  InventoryWindow() : GameTest("InventoryScene") { Play("until " + Panel + "Filter", "seconds 0.5"); }

  // Rows are chosen by index, so the tap goes to the row's place on screen instead of to a path.
  std::size_t CellsUnder(std::size_t filter) {
    Play("tap " + Panel + "Filter", "seconds 0.3");
    const Object& row = *Scenes::FindObject(Panel + "Filter")->Get<DropDown>()->Rows->Children().at(filter);
    const Vector2 place = Script::PlaceOf(row);
    Play(Format("tap {0},{1}", {place.x, place.y}), "seconds 0.3");
    return Scenes::FindObject(Panel + "ScrollView/Viewport/Content")->Children().size();
  }
};

TEST_F(InventoryWindow, ListsTheStacksOfTheChosenKind) {
  Get<GameServerData>().FromJson(R"({"Inventory": {"_items": [
      {"id": "FOOD_BISCUITS_T0", "quantity": 6},
      {"id": "FOOD_BISCUITS_T0", "quantity": 3, "properties": {"keys": ["flavor"], "values": ["FLAV_CHICKEN"]}},
      {"id": "TOY_BALL_T0", "quantity": 1}, {"id": "WITHOUT_A_ROW", "quantity": 1},
      {"id": "MATERIAL_WOOD", "quantity": 2}, {"id": "MATERIAL_CLAY", "quantity": 2},
      {"id": "MATERIAL_GEAR", "quantity": 2}]}})");
  // The four single kinds show 1 + 2 + 0 + 3 = 6 cells and filter 0 shows 7, so one stack turns up
  // only there. Filter 0 comes last because the text check below expects its name.
  const std::pair<std::size_t, std::size_t> cellsByFilter[] = {{1, 1}, {2, 2}, {3, 0}, {4, 3}, {0, 7}};
  for (const auto& [filter, cells] : cellsByFilter) {
    EXPECT_EQ(CellsUnder(filter), cells) << filter;
    EXPECT_EQ(Scenes::FindObject(Panel + "Empty")->IsActive(), cells == 0) << filter;
  }
  EXPECT_EQ(Play("text " + Panel + "Filter"), "Everything");
}

}  // namespace
