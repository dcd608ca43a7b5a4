/*
 * Checks how placed furniture appears in the scene and answers to touch, from the drawing order of
 * its layers to lamps, coins and the events of its controller. Tests enter with saved pieces or
 * add them to the running game; after an addition they play frames before they look for the view,
 * which arrives later than the saved piece. The outcome is read from the saved game, the views and
 * the log.
 */
#include <set>

#include "content/tables/database_manager.h"
#include "tests/game/world/furniture/furniture_fixture.h"
#include "world/controller/furniture/map_furniture_item_controller.h"
#include "world/view/atmosphere/day_night_light.h"
#include "world/view/furniture/furniture_animator.h"
#include "world/view/interfaces/i_decorate_grid_view.h"
#include "world/view/view_constants.h"

using testing::ElementsAre;
using testing::Ge;

namespace {

class PlacedFurnitureTest : public FurnitureFixture {
 protected:
  // Gives an empty handle for a layer that the piece doesn't have, which a caller can test.
  // OrderOf uses the handle directly and needs the layer to exist.
  static Handle<Object> Layer(int32_t piece, const std::string& name) {
    return View(piece).Owner().Find("FurnitureRenderer/Layers/" + name);
  }
  static int32_t OrderOf(int32_t piece, const std::string& layer) {
    return Layer(piece, layer)->Get<SpriteView>()->Order;
  }
  // Needs a piece with a lamp, as the handle is used directly.
  static bool Glows(int32_t piece) {
    const Handle<DayNightLight> lamp = View(piece).Owner().GetInChildren<DayNightLight>();
    return lamp->IsActive() && lamp->IsShining();
  }
  static void Add(const std::string& id, Vector2Int cell, const std::string& zone = "") {
    Get<MapManager>().AddFurnitureAtLocation(zone, id, cell);
  }
};

TEST_F(PlacedFurnitureTest, EveryPieceStandsOnItsFootprintWithItsSeats) {
  Enter({});
  std::vector<const FurnitureDefinition*> rows = Get<DatabaseManager>().FurnitureDefinitions.GetAllItemsSynchronous();
  std::erase_if(rows, [](const auto* row) { return row->FurnitureType == FurnitureTypes::Wall; });
  // Everything goes on the same cell: adding doesn't refuse an overlap, so the room needn't have
  // space for the whole table.
  for (const FurnitureDefinition* row : rows) Add(row->ID, {4, 8});
  Play("frames 10");
  // Ends the test on a mismatch, before the loop asks for views that aren't there.
  ASSERT_EQ(ViewCount(), rows.size());

  int fronts = 0, switches = 0, lamps = 0, animated = 0;
  for (int32_t i = 0; i < std::ssize(rows); ++i) {
    const FurnitureDefinition& row = *Piece(i).Definition;
    SCOPED_TRACE(row.ID);
    const Vector2 size{static_cast<float>(row.GridSize.x), static_cast<float>(row.GridSize.y)};
    // The middle of the footprint in cells: a piece of 3 x 2 gives (4 + 1.5, 8 + 1) = (5.5, 9).
    const Vector2 middle = Get<MapManager>().GetWorldPosition(Vector2{4, 8} + size * 0.5f);
    EXPECT_TRUE(View(i).CheckWithinBounds(middle + Vector2{0, 15}));
    EXPECT_EQ(std::ssize(View(i).DogSpots()), row.DogSpots);
    for (const Handle<Object>& seat : View(i).DogSpots()) EXPECT_TRUE(View(i).CheckWithinBounds(seat->Position()));
    EXPECT_EQ(Layer(i, "back")->Get<SpriteView>()->Layer, SortingLayer::Named(row.IsRug() ? "Rugs" : "Default"));
    if (Layer(i, "front")) {
      ++fronts;
      const int32_t dog =
          ViewConstants::CalcSortOrder(Piece(i).SortPosition(), ViewConstants::FurnitureRenderOrder::Dog);
      EXPECT_LT(OrderOf(i, "back"), dog);
      EXPECT_GT(OrderOf(i, "front"), dog + 2) << "over its toy and its nose";
      EXPECT_EQ(OrderOf(i, "front"), View(i).SortOrderFront());
    }
    const Handle<FurnitureAnimator> animator = View(i).Owner().Get<FurnitureAnimator>();
    switches += static_cast<bool>(animator);
    animated += animator && animator->OnSprites.size() > 1;
    lamps += static_cast<bool>(View(i).Owner().GetInChildren<DayNightLight>());
  }
  // Lower bounds, so that more furniture can join the tables without a change here.
  EXPECT_THAT((std::array{fronts, switches, lamps, animated}), ElementsAre(Ge(22), Ge(9), Ge(7), Ge(4)));
}

TEST_F(PlacedFurnitureTest, TheWidestSofaHidesWhatStandsBehindItsRightEnd) {
  // Index 0 is the sofa, 1 the plant behind it and 2 the plant before it. A lower order is drawn
  // first and gets covered.
  Enter({{"Sofa_CuteYellow6x3", {3, 7}}, {"Special_PlantFig1x1", {8, 10}}, {"Special_PlantFig1x1", {3, 6}}});
  EXPECT_LT(OrderOf(1, "back"), OrderOf(0, "back"));
  EXPECT_GT(OrderOf(2, "back"), OrderOf(0, "front")) << "and not what stands before its left end";
}

TEST_F(PlacedFurnitureTest, AFireIsLitByATapAndStillBurnsAfterARestart) {
  Enter({});
  Add("Special_Fireplace4x1", {5, 9});
  Play("frames 10");
  EXPECT_FALSE(Glows(0));
  // The drag starts on the fireplace but must move the camera instead of counting as a tap.
  // Pulling to the right takes the camera left from its 1260.
  Play("drag " + At({6, 10}) + " " + At({7, 10}));
  EXPECT_FALSE(Piece(0).IsLit) << "that pans";
  EXPECT_LT(CameraPlace().x, 1200);

  Play("seconds 1");
  // At is worked out anew here, after the pan, so the tap meets the cell where it is now seen.
  Play("tap " + At({6, 10}));
  EXPECT_TRUE(Glows(0));
  Restart();
  Play("enter");
  EXPECT_TRUE(Glows(0));
  std::set<std::string> seen;
  // Steps one frame at a time to catch each sprite of the flame. The set drops repeats and sorts
  // the names, and "off" must not be among them while the fire burns.
  for (int frame = 0; frame < 45; ++frame) {
    Play("frames 1");
    for (const Object* layer : Layer(0, "back")->Parent()->Children())
      if (layer->IsActive()) seen.insert(layer->Name);
  }
  EXPECT_THAT(seen, ElementsAre("back", "on", "on2", "on3", "on4", "shadow"));
  Play("tap " + At({6, 10}));
  EXPECT_FALSE(Glows(0) || Piece(0).IsLit);
  EXPECT_TRUE(Layer(0, "off")->IsActive());
}

TEST_F(PlacedFurnitureTest, TheToyBoxPumpsUntilItHasPaidOnce) {
  Enter({{"Special_ToyBox2x1", {5, 8}}, {"Invisible3x2", {5, 6}}});
  const auto box = Get<MapFurnitureController>().GetFurnitureController(Piece(0));
  const Handle<ClipPlayer> clips = View(0).Owner().GetInChildren<ClipPlayer>();
  box->SetInteractable(true);
  Play("seconds 3");
  EXPECT_EQ(clips->Playing(), "Box@Pump");

  const int32_t coins = Saved().Currencies.SoftCurrency();
  // Both taps are reported further down, yet they pay once: 5 coins, not 10.
  Play("tap " + At({5, 8}), "tap " + At({5, 8}));
  EXPECT_EQ(Saved().Currencies.SoftCurrency(), coins + 5);
  EXPECT_FALSE(clips->IsPlaying());
  // Wherever in its movement the clip ends, the box must be left at its full scale.
  EXPECT_EQ(clips->Owner().LocalScale(), (Vector3{1, 1, 1}));
  // Aimed at the second piece, this tap must add no report to the two from the box.
  Play("tap " + At({6, 6}));
  EXPECT_THAT(TakeReportedWith("FurnitureTap"),
              ElementsAre("FurnitureTap(Special_ToyBox2x1)", "FurnitureTap(Special_ToyBox2x1)"));
}

TEST_F(PlacedFurnitureTest, StoredPiecesThatCantBeShownGoToTheInventory) {
  // The sofa has no definition and the first bed stands where it may not, so each becomes one item
  // in the inventory. The second bed can stay.
  Enter({{"Sofa_Withdrawn", {5, 8}}, {"Bed_Tyre3x2", {0, 0}}, {"Bed_Tyre3x2", {5, 5}}});
  EXPECT_THAT(PiecesAndCells(), ElementsAre("Bed_Tyre3x2(5, 5)"));
  EXPECT_EQ(Inventory(), (Counts{{"Bed_Tyre3x2", 1}, {"Sofa_Withdrawn", 1}}));
  EXPECT_TRUE(Log->Contains(LogLevel::Warning,
                            "Removing invalid furniture:Sofa_Withdrawn at (5, 8) (Unknown FurnitureDefinition)"));

  Add("Bed_Tyre3x2", {9, 9}, "ZONE_GARDEN");
  Play("frames 10");
  EXPECT_EQ(ViewCount(), 1u) << "nor is another zone's piece shown here";
}

TEST_F(PlacedFurnitureTest, TellsWhenAViewArrivesMovesAndGoes) {
  Enter({{"Carpet_Used4x3", {5, 8}}});
  auto& furniture = Get<MapFurnitureController>();
  // The marks spell out the order of the events. An arrival gives a plus only if the controller
  // can already find the view when it tells of it.
  std::string heard;
  furniture.OnFurnitureViewArrived.Add(
      *this, [&](const auto& piece) { heard += furniture.GetFurnitureView(piece) ? "+" : "?"; });
  furniture.OnFurnitureMoved.Add(*this, [&](const auto&) { heard += ">"; });
  furniture.OnFurnitureGone.Add(*this, [&](const auto&) { heard += "-"; });
  // Gets ID 2 and shares its cell with the carpet, which has ID 1. The lookup by cell further down
  // finds the carpet.
  Add("Sofa_Used3x2", {5, 8});
  Add("Bed_Tyre3x2", {5, 5});
  Get<MapManager>().RemoveFurnitureAtLocation("", {5, 5});  // before its view is there
  Play("frames 10");
  EXPECT_EQ(ViewCount(), 2u);
  EXPECT_EQ(furniture.GetFurnitureView(Vector2Int{5, 8})->InstanceID(), 1);
  EXPECT_EQ(View(1).InstanceID(), 2);
  Piece(1).ChangePosition({6, 9});
  // Cell (6, 9) lies at x = 6 * 120 + 9 * 60 = 1260 and y = 9 * 60 = 540.
  EXPECT_EQ(Vector2(View(1).Owner().Position()), (Vector2{1260, 540}));
  Get<MapManager>().RemoveFurnitureByInstanceID("", 2);
  // The first minus is the bed, which went without a view and so without a plus. The rest is the
  // sofa arriving, moving and going.
  EXPECT_EQ(heard, "-+>-");
}

TEST_F(PlacedFurnitureTest, GoesOnWithoutATemplateAndLeavesWhileOthersLoad) {
  Enter({});
  Get<DatabaseManager>().FurnitureDefinitions.ReadText(R"({"DataValid": true, "_items": [
    {"ID": "Ghost", "Type": "Furniture", "ResourcesBundleID": "furniture", "PrefabID": "Ghost", "GridSize": {"m_X": 1, "m_Y": 1}},
    {"ID": "Bed", "Type": "Furniture", "ResourcesBundleID": "furniture", "PrefabID": "Bed_Tyre3x2", "GridSize": {"m_X": 3, "m_Y": 2}}]})");
  Add("Ghost", {5, 5});
  Play("frames 10");
  EXPECT_TRUE(Log->Contains(LogLevel::Error, "Missing furniture prefab for ID: Ghost"));
  // A missing template costs only the view; the piece stays in the saved game.
  EXPECT_THAT(PiecesAndCells(), ElementsAre("Ghost(5, 5)"));
  // No frame is played between this and the reload, so the scene is left before the view has come.
  // The one view counted afterwards is the bed's, as Ghost has none.
  Add("Bed", {8, 8});
  ReloadScene();
  EXPECT_EQ(ViewCount(), 1u);
}

TEST_F(PlacedFurnitureTest, AMirroredZoneTurnsItsPiecesAndItsGrid) {
  Play("enter");
  auto& zones = Get<DatabaseManager>().ZoneDefinitions;
  // Changes one field in a copy of the whole row, so the zone keeps its other properties when the
  // row is read back.
  ZoneDefinition mirrored = *zones.GetItemSynchronous("ZONE_GARDEN");
  mirrored.IsAlignedLeft = true;
  zones.ReadText(R"({"DataValid": true, "_items": [)" + WriteJson(mirrored) + "]}");
  Get<MapManager>().AddFurnitureAtLocation("ZONE_GARDEN", "Bed_Tyre3x2", {5, 5});
  // Written straight into the saved game, the new zone is shown once the reload has built the
  // scene again.
  Saved().ZoneData.CurrentZone = "ZONE_GARDEN";
  ReloadScene();
  EXPECT_EQ(Vector2(View(0).Owner().LocalPosition()), (Vector2{900 + 4096, 300}));
  EXPECT_EQ(View(0).Owner().LocalScale().x, -1);

  Get<IDecorateGridViewFactory>().CreateGridView(*Room().Definition)->DisplayGrid(true);
  Play("frames 10");
  const Handle<Object> cell = Scenes::FindObject("ZoneView/DecorateGridView/GridCell(5,5)");
  // The middle of cell (5, 5) is 5.5 * 120 + 5.5 * 60 = 990 across, negative because the zone is
  // mirrored, and 5.5 * 60 = 330 up.
  EXPECT_EQ(Vector2(cell->LocalPosition()), (Vector2{-990, 330}));
  EXPECT_EQ(cell->LocalScale().x, -1);
}

}  // namespace
