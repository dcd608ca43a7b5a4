/*
 * Plays the decorating mode through taps, presses and drags on the running game, then compares the
 * room, the inventory, the grid's colours, the list and the saved data. Open shows the list;
 * PullOut takes a piece from it and Carry moves one that stands, and both leave the finger down,
 * so that a test can look at the state in mid-drag before LetGo ends it. Pieces are written as
 * name and first cell, and the size in a name such as Sofa_Used3x2 is the number of cells it
 * covers across and up. Several tests restart or load a game to see that the result lasts.
 */
#include "engine/core/values/random.h"
#include "engine/scene/files/scene_files.h"
#include "tests/game/world/furniture/furniture_fixture.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "tutorial/view/interfaces/i_guidance_target.h"
#include "ui/hud/input_controller.h"
#include "world/view/decorate/decorate_grid_view.h"
#include "world/view/furniture_list/furniture_list_category_view.h"
#include "world/view/furniture_list/furniture_list_view.h"
#include "world/view/interfaces/i_camera_dragger.h"

using testing::AllOf;
using testing::ElementsAre;
using testing::Gt;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Le;

namespace {

// Each path is built from the one before it, so their order in this declaration matters.
const std::string Stage = "FurnitureListUI/Stage/", Panel = Stage + "Panel/",
                  Cells = Panel + "Page/List/Viewport/Content";

class DecorateTest : public FurnitureFixture {
 protected:
  void Open() { Play("tap DecorateButton", "until FurnitureListUI", "seconds 0.5"); }
  void Close() { Play("tap " + Panel + "CloseButton", "seconds 0.5"); }
  void Tab(const std::string& name) { Play("tap " + Panel + "Tabs/" + name, "frames 8"); }

  static std::string Cell(const std::string& id) { return Cells + "/FurnitureListItem(" + id + ")"; }
  // Gives the ids in the order of the cells, cut from names such as
  // "FurnitureListItem(Sofa_Used3x2)". Cells that are switched off are left out. The list has to
  // be there, because it isn't checked for.
  static std::vector<std::string> Listed() {
    std::vector<std::string> ids;
    for (const Object* cell : Scenes::FindObject(Cells)->Children())
      if (cell->IsActive()) ids.push_back(Split(Split(cell->Name, "(")[1], ")")[0]);
    return ids;
  }
  // Also false when there is no such object, so a mistyped path passes as hidden; pair a check
  // that something is gone with one that saw it before.
  static bool IsShown(const std::string& path) {
    const Handle<Object> object = Scenes::FindObject(path);
    return object && object->IsActive();
  }
  static bool IsTinted(Vector2Int cell) {
    return Scenes::FindObject(Format("ZoneView/DecorateGridView/GridCell({0},{1})", {cell.x, cell.y}))
               ->Get<SpriteView>()
               ->Tint == DecorateGridView::BlockedColor;
  }
  // A tint without green is what counts as red. The number is the piece's place among those of the
  // room, from 0.
  static bool IsRed(int32_t piece) { return View(piece).Owner().FindDeep("back")->Get<SpriteView>()->Tint.g == 0; }

  // Leaves the finger down, with the piece's first cell on this one.
  void PullOut(const std::string& id, Vector2Int cell) {
    // The offset is the way from the finger to the place of the grid cell under it, and it is kept
    // on the way to the target. If that place lies 10 pixels to the right of the finger at the
    // start, the finger ends 10 pixels to the left of the target's place. The pull goes up by 30
    // and then 260 pixels before it turns to the target, so that it leaves the list and doesn't
    // scroll it.
    const auto& grid = Get<CoordinateCalculator>();
    const Vector2 from = Script::PlaceOf(Cell(id)),
                  offset = grid.CoordToScreenPosition(grid.ScreenToGridPosition(from), true) - from;
    Play("press " + Point(from), "move " + Point(from + Vector2{0, 30}), "move " + Point(from + Vector2{0, 260}));
    Play("move " + (Finger = Point(grid.CoordToScreenPosition(cell, true) - offset)), "frames 12");
  }
  // Selects a piece by a tap on one of its cells, and carries that cell to another.
  void Carry(Vector2Int from, Vector2Int to) {
    // The tap comes first because a drag moves only a piece that is already selected; otherwise it
    // would go to the camera.
    Play("tap " + At(from), "press " + At(from));
    Play("move " + (Finger = At(to)), "frames 12");
  }
  // Lifts the finger where PullOut or Carry left it, so one of them must have come before. The
  // wait gives the piece and the panel time to settle.
  void LetGo() { Play("release " + Finger, "seconds 0.4"); }

  std::string Finger;
};

TEST_F(DecorateTest, OneGestureTakesTheLastOfItsKindToTheFloor) {
  Enter({{"Special_Bowls2x1", {7, 9}}}, {{"Sofa_Used3x2", 1}});
  Open();
  EXPECT_EQ(Scenes::FindObject("DecorateGridView")->Children().size(), 43u * 16u);
  // The first three cells are blocked by the room itself. The fourth is the second cell of the
  // bowls, which stand at 7 and are two cells wide.
  EXPECT_TRUE(IsTinted({5, 3}) && IsTinted({42, 8}) && IsTinted({5, 15}) && IsTinted({8, 9}));
  EXPECT_FALSE(IsTinted({5, 4}) || IsShown("ParallaxLayer(ZONE_INDOOR_front)"));

  // Three by two cells from (5, 8) reach to (7, 9), the first cell of the bowls.
  PullOut("Sofa_Used3x2", {5, 8});
  EXPECT_THAT(Listed(), IsEmpty());
  EXPECT_TRUE(IsRed(1)) << "the bowls are in the way";
  // Below 0 is off the screen: the panel makes room while a piece is carried.
  EXPECT_LT(Script::PlaceOf(Panel + "CloseButton").y, 0);
  const Vector2 beside = Script::PlaceOf(Finger) - Vector2{150, 0};
  Play("move " + (Finger = Point(beside)));
  EXPECT_FALSE(IsRed(1));
  // One cell further left the sofa covers columns 4 to 6. The grid follows while the finger is
  // still down, and column 7 is free again.
  EXPECT_TRUE(IsTinted({4, 8}) && !IsTinted({7, 8}));
  // Cleared first, so that what the next check sees was queued by the release and not by something
  // earlier.
  Saved().SaveQueued = false;
  Play("release " + Finger);
  EXPECT_TRUE(Saved().SaveQueued);
  EXPECT_THAT(Play("sounds"), HasSubstr("ItemReleased"));
  Play("seconds 0.4");
  EXPECT_THAT(PiecesAndCells(), ElementsAre("Special_Bowls2x1(7, 9)", "Sofa_Used3x2(4, 8)"));
  EXPECT_THAT(Inventory(), IsEmpty());
  EXPECT_TRUE(IsShown(Panel + "Page/Empty"));
  EXPECT_EQ(CameraPlace().x, 1260);
  EXPECT_THAT(TakeReportedWith("FURNITURE"),
              ElementsAre("FURNITURE_INV_OPENED", "PLACE_FURNITURE_ANY", "PLACE_FURNITURE_Sofa_Used3x2"));

  Close();
  EXPECT_FALSE(IsShown("FurnitureListUI") || IsShown("DecorateGridView"));
  EXPECT_TRUE(IsShown("ParallaxLayer(ZONE_INDOOR_front)"));
}

TEST_F(DecorateTest, APieceThatCantStandGoesBackToWhereItCameFrom) {
  Enter({{"Bed_Cushion2x2", {5, 7}}, {"Special_Bowls2x1", {5, 11}}}, {{"Bed_Tyre3x2", 1}, {"Carpet_Used4x3", 1}});
  Open();
  // From (4, 7) the tyre would cover columns 4 to 6 and rows 7 and 8, where the cushion lies.
  PullOut("Bed_Tyre3x2", {4, 7});
  LetGo();
  EXPECT_EQ(Inventory()["Bed_Tyre3x2"], 1);
  EXPECT_THAT(TakeReported(), testing::Not(testing::Contains("PLACE_FURNITURE_Bed_Tyre3x2")));
  EXPECT_THAT(Play("until RewardSmallCanvas", "seconds 0.5", "tree RewardSmallCanvas"),
              HasSubstr("No room just there"));

  PullOut("Carpet_Used4x3", {4, 7});
  EXPECT_FALSE(IsTinted({5, 7})) << "a rug goes under furniture";
  LetGo();
  // The cell under the cushion is blocked again once the rug has been let go, so the free look
  // above belongs to the drag of a rug alone.
  EXPECT_TRUE(IsTinted({5, 7}));

  // Two tries that must fail: the first ends on the bowls, the second would need rows 14 and 15,
  // and row 15 is blocked. After both the cushion is back at (5, 7), and not red.
  Carry({5, 7}, {5, 11});
  LetGo();
  Carry({5, 7}, {3, 14});  // over the back edge
  LetGo();
  EXPECT_THAT(PiecesAndCells(), ElementsAre("Bed_Cushion2x2(5, 7)", "Special_Bowls2x1(5, 11)", "Carpet_Used4x3(4, 7)"));
  EXPECT_FALSE(IsRed(0));

  // Past the wall is different from a place that is taken: the piece leaves the room and goes to
  // the inventory. The bowls go the same way, by a tap on the remove area.
  Carry({5, 7}, {2, 17});  // out of the room
  LetGo();
  Play("tap " + At({5, 11}), "tap " + Stage + "RemoveArea");
  EXPECT_THAT(PiecesAndCells(), ElementsAre("Carpet_Used4x3(4, 7)"));
  EXPECT_EQ(Inventory(), (Counts{{"Bed_Cushion2x2", 1}, {"Bed_Tyre3x2", 1}, {"Special_Bowls2x1", 1}}));
  EXPECT_THAT(Listed(), ElementsAre("Bed_Tyre3x2", "Bed_Cushion2x2", "Special_Bowls2x1"))
      << "what comes back joins at the end";
  EXPECT_FALSE(IsShown(Stage + "RemoveArea") || IsTinted({5, 11}));
}

TEST_F(DecorateTest, TheLessonWaitsUntilAPieceStands) {
  Enter({}, {{"Special_PlantDog1x1", 1}});
  Play("tutorial FURNITURE");
  Open();
  PullOut("Special_PlantDog1x1", {2, 17});  // out of the room
  // Holding a piece isn't enough for the lesson, and neither is a release outside the room. The
  // step changes only after the second try, when the plant stands at (5, 8).
  EXPECT_EQ(Play("tutorial"), "FURNITURE: Unlock Furniture");
  LetGo();
  EXPECT_THAT(Play("until RewardSmallCanvas", "seconds 0.5", "tree RewardSmallCanvas"),
              HasSubstr("No room just there"));
  PullOut("Special_PlantDog1x1", {5, 8});
  LetGo();
  EXPECT_EQ(Play("tutorial"), "FURNITURE: Close Furniture Menu");
}

TEST_F(DecorateTest, NothingStaysOnABlockedCellWhenTheModeEndsInMidDrag) {
  Enter({{"Bed_Cushion2x2", {5, 7}}, {"Special_Bowls2x1", {5, 11}}}, {{"Bed_Tyre3x2", 1}});
  const auto before = PiecesAndCells();
  Open();
  Carry({5, 7}, {5, 11});
  // Ends the mode while the cushion is held over the bowls. The finger is lifted only afterwards,
  // and that late release must not put anything down.
  Play("key Escape", "seconds 0.5");
  LetGo();
  EXPECT_FALSE(Get<InputController>().IsInDecorateMode());
  EXPECT_EQ(PiecesAndCells(), before);

  Open();
  PullOut("Bed_Tyre3x2", {5, 7});
  ReloadScene();
  LetGo();
  // Starts again from what was saved, so the last checks see the stored room and inventory and not
  // what was left in memory.
  Restart();
  Play("enter");
  EXPECT_EQ(PiecesAndCells(), before);
  EXPECT_EQ(Inventory(), (Counts{{"Bed_Tyre3x2", 1}}));
}

TEST_F(DecorateTest, AGameThatIsSavedInMidDragHasThePieceWhereItCameFrom) {
  Enter({{"Bed_Cushion2x2", {5, 7}}, {"Special_Bowls2x1", {5, 11}}}, {{"Bed_Tyre3x2", 1}});
  const auto before = PiecesAndCells();
  Open();
  Carry({5, 7}, {5, 11});
  // Written while the finger still holds the cushion over the bowls; LetGo comes after, so the
  // text is that of a game saved in mid-drag.
  const std::string whileMoved = WriteJson(Saved().ZoneData);
  LetGo();
  PullOut("Bed_Tyre3x2", {5, 7});
  const std::string whilePulledOut = WriteJson(Saved().ZoneData);
  LetGo();

  for (const auto& [zones, owned] : {std::pair{whileMoved, Counts{}}, {whilePulledOut, {{"Bed_Tyre3x2", 1}}}}) {
    // The inventory is loaded empty on purpose. The tyre that the second case expects can then
    // only come from the zone's data, which means that loading puts a pulled-out piece back into
    // the inventory.
    Load(R"({"FurnitureInventory":{"_items":[]},"ZoneData":)" + zones + "}");
    EXPECT_EQ(PiecesAndCells(), before);
    EXPECT_EQ(Inventory(), owned);
  }
}

TEST_F(DecorateTest, APieceCanBePulledOutOverTheFirstCell) {
  Enter({}, {{"Special_Clock1x1", 2}});
  Open();
  // Brings the left end of the room into view, since the first cell must have a place on the
  // screen.
  PanTo(0);
  const auto list = Scenes::FindObject("FurnitureListUI")->Get<FurnitureListView>();
  const Vector2 first = Get<CoordinateCalculator>().CoordToScreenPosition({0, 0}, true);
  // The press puts a finger down, and the call below stands in for the pull that the list would
  // otherwise report. This way the piece starts exactly at the first cell's place.
  Play("press " + Panel + "Page");
  list->OnItemSelected("Special_Clock1x1", first);
  // It was asked for at (0, 0) but stands at (1, 0).
  EXPECT_THAT(PiecesAndCells(), ElementsAre("Special_Clock1x1(1, 0)"));
  Play("frames 10");
  EXPECT_EQ(ViewCount(), 1u);
  Play("release " + Panel + "Page");
  EXPECT_THAT(PiecesAndCells(), IsEmpty()) << "it was let go before it had moved";
  // The room is empty and the count is back at two: a release without a move returns the piece and
  // uses up none.
  EXPECT_EQ(Inventory()["Special_Clock1x1"], 2);
}

TEST_F(DecorateTest, OnlyTheSelectedPieceKeepsADragFromTheCamera) {
  Enter({{"Carpet_Check5x5", {4, 7}}, {"Bed_Cushion2x2", {6, 9}}});
  Open();
  // Selects the carpet by a cell that the cushion leaves free. The drag then starts on the
  // cushion, at (6, 9), yet it is the carpet that goes one cell to the left.
  Play("tap " + At({5, 7}));
  Play("drag " + At({6, 9}) + " " + At({5, 9}), "seconds 0.5");
  EXPECT_THAT(PiecesAndCells(), ElementsAre("Carpet_Check5x5(3, 7)", "Bed_Cushion2x2(6, 9)")) << "wherever it is taken";
  EXPECT_EQ(CameraPlace().x, 1260);
  for (const Vector2Int from : {Vector2Int{6, 9}, {8, 6}, {2, 19}}) {  // furniture, floor, wall
    PanTo(1260);
    // One cell to the left, as before, but now it is the view that has to move, by more than 70
    // units.
    Play("drag " + At(from) + " " + At({from.x - 1, from.y}), "seconds 1");
    EXPECT_GT(CameraPlace().x, 1330) << from.y;
  }
  EXPECT_EQ(Piece(1).Position, (Vector2Int{6, 9}));
}

TEST_F(DecorateTest, WallpaperAndFloorAreExchangedWithTheInventoryAndStay) {
  Enter({{"Bed_Cushion2x2", {5, 7}}}, {{"Wall_Blue_Stripes", 1}, {"Wall_Night_Stars", 1}, {"Floor_Walnut_Boards", 1}});
  Saved().Inventory.NewWallpaperAdded = Saved().Inventory.NewFloorAdded = true;
  // Gives the name of the picture that is really shown, and not the id stored in the room.
  const auto picture = [](const std::string& spot) {
    return Scenes::FindObject("ZoneView/" + spot + "/Wallpaper")->Get<SpriteView>()->Picture->Name;
  };
  Open();
  EXPECT_THAT(Listed(), IsEmpty());
  Tab("Walls");
  EXPECT_TRUE(IsShown("ZoneView/WallpaperWall/SelectionBox") && IsShown(Panel + "Tabs/Floors/Badge"));
  // Opening the tab of the walls clears their mark for new things, while the floors keep theirs
  // until they are looked at.
  EXPECT_FALSE(IsShown(Panel + "Tabs/Walls/Badge") || Saved().Inventory.NewWallpaperAdded);
  const float x = Saved().ZoneData.CurrentZoneZoomPosition.x;
  Play("tap " + Cell("Wall_Night_Stars"), "frames 10");
  EXPECT_EQ(picture("WallpaperWall"), "Wall_Night_Stars");
  EXPECT_EQ(Saved().ZoneData.CurrentZoneZoomPosition.x, x) << "what is seen needs no journey";

  Play("tap " + At({5, 7}));
  EXPECT_FALSE(IsShown("ZoneView/WallpaperWall/SelectionBox"));
  // Pulled out like a piece of furniture and let go over the floor, it is hung on the wall: the
  // room still has its one cushion, and this is the wallpaper found after the restart below.
  PullOut("Wall_Blue_Stripes", {5, 10});
  LetGo();
  EXPECT_EQ(Room().Furniture.Count(), 1) << "a wallpaper never lands on the floor";
  Tab("Floors");
  EXPECT_TRUE(IsShown("ZoneView/WallpaperFloor/SelectionBox") && !IsShown("ZoneView/WallpaperWall/SelectionBox"));
  // Moves the view far from the room, so that choosing a floor has to bring it back. The wall
  // chosen above was in view and moved nothing.
  Get<ICameraDragger>().SetCameraPosition({4000, 768}, 768);
  Play("tap " + Cell("Floor_Walnut_Boards"), "seconds 1");
  EXPECT_NEAR(Saved().ZoneData.CurrentZoneZoomPosition.x, 1650, 1) << "from the garden to the room";
  Close();
  EXPECT_FALSE(IsShown("ZoneView/WallpaperFloor/SelectionBox"));

  Restart();
  Play("enter");
  EXPECT_EQ(picture("WallpaperWall"), "Wall_Blue_Stripes");
  EXPECT_EQ(picture("WallpaperFloor"), "Floor_Walnut_Boards");
  // Each new paper sends the old one back to the inventory. The wall went from Sage_Sprigs to
  // Night_Stars to Blue_Stripes, so the first two are owned now and the third hangs; the floor
  // gave up its Oak_Boards for Walnut_Boards.
  EXPECT_EQ(Inventory(), (Counts{{"Floor_Oak_Boards", 1}, {"Wall_Night_Stars", 1}, {"Wall_Sage_Sprigs", 1}}));

  // A name that the game doesn't know is shown as Wall_Sage_Sprigs, the wallpaper that hung there
  // at the start.
  Room().SetWallpaper("ZONE_INDOOR_WallpaperWall", "Wall_Withdrawn");
  Play("frames 10");
  EXPECT_EQ(picture("WallpaperWall"), "Wall_Sage_Sprigs");
  const float lastClick = ButtonViewLimited::LastClickTime;
  EXPECT_THAT(Play("tap " + At({7, 11})), HasSubstr("WallpaperFloor"));
  EXPECT_EQ(ButtonViewLimited::LastClickTime, lastClick) << "a tap on the floor holds up no button";
}

TEST_F(DecorateTest, TheListSortsFiltersScrollsAndMakesRoom) {
  Load("tests/data/games/every_piece.json");
  Open();
  const auto list = Scenes::FindObject("FurnitureListUI")->Get<FurnitureListView>();
  const auto pointedAt = [](const char* id) {
    return Get<ITargetRegistry<IGuidanceTarget>>().GetGuidanceByID(id)->GetTransform().Path();
  };
  EXPECT_EQ(Listed().size(), 68u);
  Tab("Sofas");
  EXPECT_THAT(Listed(), ElementsAre("Sofa_Chaise4x2", "Sofa_CuteYellow6x3", "Sofa_Brick5x2", "Sofa_GardenBench4x2",
                                    "Sofa_ArmchairGranny2x2", "Sofa_ArmchairUsed2x2", "Sofa_Used3x2"));
  EXPECT_THAT(pointedAt("FURN_INV_STUB"), HasSubstr("Sofa_Chaise4x2"));
  // The guidance finds its cell by place and not by piece: once the first sofa is in the room, the
  // second one takes over.
  PullOut("Sofa_Chaise4x2", {4, 8});
  LetGo();
  EXPECT_THAT(pointedAt("FURN_INV_STUB_0"), HasSubstr("Sofa_CuteYellow6x3"));
  EXPECT_THAT(pointedAt("CLOSE_DOG_INV"), HasSubstr("CloseButton"));
  Tab("Walls");
  EXPECT_FALSE(Get<ITargetRegistry<IGuidanceTarget>>().GetGuidanceByID("FURN_INV_STUB")) << "it wouldn't do";

  list->OnSortTypeRequested("All");
  std::vector<std::size_t> counts{Listed().size()};
  // The comma runs one frame and only then counts the rows, so the three counts are those of
  // successive frames.
  for (int frame = 0; frame < 2; ++frame) counts.push_back((Play("frames 1"), Listed().size()));
  EXPECT_THAT(counts, ElementsAre(Le(10), AllOf(Gt(counts[0]), Le(21)), AllOf(Gt(counts[1]), Le(32))))
      << "10 rows, then 11 a frame, also those of pieces that nobody owns";
  EXPECT_TRUE(list->IsUIUpdating());
  // A change of the inventory while rows are still being added completes the list at once. The 67
  // rows are the 68 from the beginning without the sofa that now stands in the room; one more tyre
  // adds to a count and not a row.
  Saved().FurnitureInventory.Increment("Bed_Tyre3x2", 1);
  EXPECT_FALSE(list->IsUIUpdating());
  EXPECT_EQ(Listed().size(), 67u);

  Tab("Walls");
  const std::string first = Cell(Listed()[0]);
  const Counts before = Inventory();
  const Vector2 from{Script::PlaceOf(Cell(Listed()[3])).x, 140};  // a whole pixel: the pull is to be exact
  // The finger goes sideways first, which makes it a scroll, and then 192 pixels up, a tenth of
  // 1920. Even that must not turn the scroll into a pull. It comes back down before the release,
  // which ends the scroll over the list.
  Play("press " + Point(from), "move " + Point(from - Vector2{30, 0}), "move " + Point(from + Vector2{-400, 192}));
  Play("move " + Point(from - Vector2{400, 0}), "frames 10", "release " + Point(from - Vector2{400, 0}), "seconds 0.5");
  EXPECT_LT(Script::PlaceOf(first).x, -200);
  EXPECT_EQ(Inventory(), before) << "neither a pull of a tenth of the screen nor the end of a scroll chooses";

  Play("tap " + Panel + "MinimiseButton", "seconds 0.6");
  // The sofa from above stands at (4, 8), so (5, 8) is its second cell. Usually the panel returns
  // after a drag; once minimised it has to wait for its button.
  Carry({5, 8}, {5, 9});
  LetGo();
  EXPECT_LT(Script::PlaceOf(Panel + "CloseButton").y, 0) << "it stays away";
  Play("tap " + Stage + "MaximiseButton", "seconds 0.6", "tap " + Panel + "HelpButton", "seconds 0.3");
  EXPECT_TRUE(Get<GuidanceController>().IsGuidanceVisible());
}

TEST_F(DecorateTest, NoPieceIsLostOrWonWhateverThePlayerDoes) {
  Load("tests/data/games/furnished.json");
  // Adds up what lies in the inventory, what stands in the room and what is on walls and floor.
  // Decorating only shifts things between the three, so the sum has to stay the same, even in the
  // middle of a move.
  const auto owned = [] {
    Counts counts = Inventory();
    for (const auto& piece : Room().Furniture) ++counts[piece->FurnitureID];
    for (const auto& wallpaper : Room().Wallpapers) ++counts[*wallpaper->Value()];
    return counts;
  };
  const Counts before = owned();
  const auto cellsBefore = PiecesAndCells();
  Open();
  // The fixed seed gives the same steps on each run, so the number printed by a failure leads to
  // the same gesture again.
  Random random(8);
  const auto anywhere = [&](float low, float high) {
    return Point({random.Range(0.f, 760.f), random.Range(low, high)});
  };
  for (int step = 0; step < 150; ++step) {
    const std::string floor = anywhere(400, 1200);
    switch (random.Range(0, 6)) {
      case 0:
        Play("tap " + anywhere(316, 376));
        break;  // a tab, or the remove area
      case 1:
        Play("tap " + floor, "tap " + anywhere(316, 376));
        break;
      case 2:
        // The tap selects what is there, if there is anything, and the drag then carries it from
        // that same point. It may end over the list, on the floor or beyond the wall.
        Play("tap " + floor, "drag " + floor + " " + anywhere(0, 1500) + " 0.05");
        break;
      case 3:
        Play("tap " + anywhere(60, 220));
        break;
      // Numbers without a case of their own come here, which makes a pull from the list to the
      // floor more frequent than the other gestures.
      default:
        Play("drag " + anywhere(60, 220) + " " + floor + " 0.08");
    }
    // On a zero there is just one frame, so the next gesture can come while the panel or a piece
    // is still on its way.
    Play(random.Range(0, 3) ? "frames 16" : "frames 1");
    ASSERT_EQ(owned(), before) << step;
    if (!Get<InputController>().IsInDecorateMode()) {  // the tap came while the list was away, and met the HUD
      Play("seconds 1", "key Escape", "seconds 1");
      Open();
    }
  }
  Play("seconds 0.5");
  Close();
  const auto cells = PiecesAndCells();
  // Shows that the random steps did rearrange the room; without that, the equal sums would prove
  // little.
  EXPECT_NE(cells, cellsBefore);
  Restart();
  Play("enter");
  EXPECT_EQ(PiecesAndCells(), cells);
  EXPECT_EQ(owned(), before);
  // A rug is checked without regard to furniture, because it may lie under it. Other pieces must
  // not share a cell with furniture.
  for (const auto& piece : Room().Furniture)
    EXPECT_EQ(Get<MapManager>().IsValidLocation(
                  *piece, piece->Definition->IsRug() ? BlockingLevel::None : BlockingLevel::Furniture),
              MapManager::LocationValidity::Valid)
        << piece->ToString();
}

TEST_F(DecorateTest, TheGardensListHasNoWallpapers) {
  Enter({}, {{"Bed_Cushion2x2", 1}, {"Wall_Blue_Stripes", 1}}, "ZONE_GARDEN");
  Saved().Inventory.NewWallpaperAdded = true;
  Open();
  // Two things are owned and one is listed: the wallpaper is left out, not just its tab.
  EXPECT_THAT(Listed(), testing::SizeIs(1));
  EXPECT_TRUE(IsShown(Panel + "Tabs/Carpets"));
  EXPECT_FALSE(IsShown(Panel + "Tabs/Walls") || IsShown(Panel + "Tabs/Floors"));
  // Without the tab nobody has looked at the new wallpaper, so its mark must survive the visit to
  // the garden's list.
  EXPECT_TRUE(Saved().Inventory.NewWallpaperAdded);
}

TEST_F(DecorateTest, ClosesAtOnceInAZoneWithoutARow) {
  Enter({});
  Saved().ZoneData.CurrentZone = "ZONE_WITHDRAWN";  // a start would lead home
  // Makes the map for the changed zone before the list is opened. A zone without a definition has
  // no free cells at all.
  Get<MapManager>().GetCurrentZoneMap([](ZoneMap&) {});
  EXPECT_THAT(Get<MapManager>().GetFreeCells(BlockingLevel::None), IsEmpty());
  Play("tap DecorateButton", "frames 5");
  EXPECT_TRUE(Log->Contains(LogLevel::Warning, "Unable to find zone definition for ZONE_WITHDRAWN"));
  // The opening is still reported, although the mode ends again within the five frames.
  EXPECT_THAT(TakeReported(), testing::Contains("FURNITURE_INV_OPENED"));
  EXPECT_FALSE(Get<InputController>().IsInDecorateMode());
}

TEST_F(DecorateTest, ACategoryButtonAsksForItsCategory) {
  Enter({});
  Open();
  // Makes the button from its template and puts it straight on the stage, so the test listens to
  // it without the list in between.
  const FurnitureListCategoryView::Factory factory(Template(Get<SceneFiles>(), "furnitureListCategory"));
  FurnitureListCategoryView& button = factory.Create(*Scenes::FindObject("FurnitureListUI/Stage"), "Bed");
  std::string asked;
  // Notes the category and marks the button in one go. The image that is checked at the end is
  // switched on by this answer to the tap.
  button.OnSortTypeRequested.Add(*this, [&](const std::string& category) { button.SetActiveButton(asked = category); });
  Play("frames 1");
  Play("tap " + Point(Script::PlaceOf(button.Owner())));
  EXPECT_EQ(asked, "Bed");
  EXPECT_TRUE(button.Owner().Find("Image")->Get<Image>()->IsEnabled());
}

}  // namespace
