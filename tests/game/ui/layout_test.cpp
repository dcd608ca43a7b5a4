/*
 * Tests where the stretchy grid puts its children and how large it makes them. Each case builds a
 * fresh grid 300 wide, lets a callback set its options, fills it with small cells and runs the
 * layout. The resulting rectangles are turned into left, top, width and height, so expectations
 * read from the upper left corner whatever the pivot.
 */
#include "engine/scene/layout/layout.h"
#include "engine/scene/layout/rect_transform.h"
#include "tests/game/ui_fixture.h"
#include "ui/layout/stretchy_grid_layout.h"

using testing::ElementsAre;

namespace {

class StretchyGridTest : public UiTest {
 protected:
  StretchyGridTest() { EnterScene(); }

  // Where the children lie, counted from the upper left corner of a grid that is 300 wide.
  struct Cell {
    float x, y, width, height;
    friend bool operator==(const Cell&, const Cell&) = default;
    friend void PrintTo(const Cell& cell, std::ostream* out) {
      *out << cell.x << " " << cell.y << " " << cell.width << " " << cell.height;
    }
  };
  std::vector<Cell> Arrange(int count, const std::function<void(StretchyGridLayout&)>& set) {
    Object& object = MakeElement("grid");
    object.Add<RectTransform>().SetSize({300, 300});
    auto& grid = object.Add<StretchyGridLayout>();
    set(grid);
    // The children start at 20 by 20, a size no case expects, so a cell that the grid failed to
    // resize shows up.
    for (int i = 0; i < count; ++i) Object::Create("cell", object).Add<RectTransform>().SetSize({20, 20});
    Layout::Update();
    Layout::Update();
    std::vector<Cell> cells;
    for (const Object* child : object.Children()) {
      const RectTransform& rect = *child->GetRect();
      const Vector2 size = rect.Size(), at = rect.AnchoredPosition();
      // Takes the pivot out and turns y downwards. With the pivot in the middle, a 150 by 100 cell
      // at (225, -50) gives x = 225 - 75 = 150 and y = 50 - 50 = 0.
      cells.push_back({at.x - size.x * rect.Pivot().x, -at.y - size.y * (1 - rect.Pivot().y), size.x, size.y});
    }
    // The grid goes before the next call, so several arrangements in one test don't disturb each
    // other.
    object.Destroy();
    return cells;
  }
};

TEST_F(StretchyGridTest, CellsFillTheRow) {
  const auto columns = [](int count) {
    return [count](StretchyGridLayout& grid) {
      grid.Constraint = GridConstraint::FixedColumnCount;
      grid.ConstraintCount = count;
    };
  };
  // Two columns share the width, 300 / 2 = 150 each, while the height stays at 100. The fifth cell
  // stands alone in the third row and isn't widened.
  EXPECT_THAT(Arrange(5, columns(2)), ElementsAre(Cell{0, 0, 150, 100}, Cell{150, 0, 150, 100}, Cell{0, 100, 150, 100},
                                                  Cell{150, 100, 150, 100}, Cell{0, 200, 150, 100}));
  // A column count of 0 is treated as 1, so the cells take the full 300.
  EXPECT_THAT(Arrange(2, columns(0)), ElementsAre(Cell{0, 0, 300, 100}, Cell{0, 100, 300, 100}));

  const auto scaled = [&](StretchyGridLayout& grid) {
    columns(2)(grid);
    grid.ScaleChildren = true;
    grid.Spacing = {20, 10};
    grid.StartCorner = GridCorner::LowerRight;
  };
  // The width is (300 - 20) / 2 = 140. Scaling by 140 / 100 = 1.4 makes the height 140 and the row
  // gap 10 * 1.4 = 14, so the lower row starts at 140 + 14 = 154; the column gap stays 20. Filling
  // begins at the lower right, which puts the third cell in the row above.
  EXPECT_THAT(Arrange(3, scaled),
              ElementsAre(Cell{160, 154, 140, 140}, Cell{0, 154, 140, 140}, Cell{160, 0, 140, 140}));
}

TEST_F(StretchyGridTest, RowsAndFreeGridsCountTheirColumns) {
  const auto rows = [](StretchyGridLayout& grid) {
    grid.Constraint = GridConstraint::FixedRowCount;
    grid.UseActualCellCountToScale = true;
  };
  // Five cells in two rows need three columns, so each is 300 / 3 = 100 wide.
  EXPECT_THAT(Arrange(5, rows), ElementsAre(Cell{0, 0, 100, 100}, Cell{100, 0, 100, 100}, Cell{200, 0, 100, 100},
                                            Cell{0, 100, 100, 100}, Cell{100, 100, 100, 100}));
  const auto byColumns = [&](StretchyGridLayout& grid) {
    rows(grid);
    grid.StartAxis = Axis::Y;
  };
  // Along the y axis the first column is filled before the second: two cells below each other,
  // then the third at x 150.
  EXPECT_THAT(Arrange(3, byColumns), ElementsAre(Cell{0, 0, 150, 100}, Cell{0, 100, 150, 100}, Cell{150, 0, 150, 100}));
  // With no constraint set, the cell's width decides: two cells of 120 fit into 300, and they
  // stretch to 150 while the height stays 50.
  EXPECT_THAT(Arrange(2, [](StretchyGridLayout& grid) { grid.CellSize = {120, 50}; }),
              ElementsAre(Cell{0, 0, 150, 50}, Cell{150, 0, 150, 50}));
}

}  // namespace
