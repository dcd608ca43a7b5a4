/*
 * Paints sprites and shapes with a Brush and compares the picture with rows of letters, a letter
 * for each unit of 8 x 8 pixels, the top row first. With makes a brush of one colour that paints
 * into the fixture's draw list, and Show or ShowRows turns that list into pixels. A test that
 * paints several pictures calls list.Begin between them, or the earlier shapes would still be
 * there.
 */
#include "engine/draw/brush.h"

#include "tests/draw/letters.h"

namespace {

using BrushTest = DrawTest;

// A sprite whose page leaves out its margins: one unit at the left, two at the top.
std::shared_ptr<const Sprite> Trimmed() {
  // The picture is 2 x 2 units within a full size of 3 x 4. Positions count from the lower left,
  // so Drawn begins at x = 1, y = 0.
  const auto sprite = SpriteOf({"rg", "bw"});
  sprite->Size = {3, 4};
  sprite->Drawn = {1, 0, 2, 2};
  return sprite;
}

TEST_F(BrushTest, PutsThePivotOnTheOrigin) {
  const auto sprite = SpriteOf({"rg", "bw"});
  // The middle of the right edge. Placed at (2, 1), the sprite covers x 0 to 2; turned by 90
  // degrees at (3, 2), it covers x 2 to 4.
  sprite->Pivot = {1, 0.5f};
  Brush brush = With('w');
  brush.Place = Affine::Of({2, 1}, 0, {1, 1});
  brush.Paint(*sprite);
  brush.Place = Affine::Of({3, 2}, 90, {1, 1});
  brush.Paint(*sprite);
  EXPECT_EQ(ShowRows(4, 2), (Rows{"rggw", "bwrb"})) << "turned to the left, its upper edge lies at the left";
}

TEST_F(BrushTest, CountsTheMarginsThatAPageLeavesOut) {
  // Stretching doubles the width, margin included: two empty columns, then two for each letter.
  With('w').PaintStretched({0, 0, 6, 4}, *Trimmed());
  EXPECT_EQ(ShowRows(6, 4), (Rows{"......", "......", "..rrgg", "..bbww"}));

  list.Begin();
  // A tile is three units wide with its margin. Two fit into seven, and the column left over is
  // the margin of a third.
  With('w').PaintTiled({0, 0, 7, 4}, *Trimmed());
  EXPECT_EQ(ShowRows(7, 4), (Rows{".......", ".......", ".rg.rg.", ".bw.bw."}));

  list.Begin();
  With('y').PaintRectangle({0, 0, 1, 1});
  // The yellow unit painted before must stay as it was.
  With('w').PaintTiled({0, 0, -4, 4}, *Trimmed());  // a panel that is squeezed below nothing
  EXPECT_EQ(ShowRows(2, 1), Rows{"y."});

  list.Begin();
  // Half of six units is three: two go to the stretched margin and one is left for the picture.
  With('w').PaintFilled({0, 0, 6, 4}, *Trimmed(), FillFrom::Left, 0.5f);
  EXPECT_EQ(ShowRows(6, 4), (Rows{"......", "......", "..r...", "..b..."}));
}

TEST_F(BrushTest, KeepsTheBorderOfANineSlice) {
  const auto sprite = SpriteOf({"rgb", "wkw", "bcr"});
  sprite->Border = {1, 1, 1, 1};
  With('w').PaintSliced({0, 0, 5, 4}, *sprite);
  EXPECT_EQ(ShowRows(5, 4), (Rows{"rgggb", "wkkkw", "wkkkw", "bcccr"}));

  list.Begin();
  // In height, 2 + 2 use up all four units, so the middle row of the sprite vanishes. In width two
  // units of it remain.
  With('w').PaintSliced({0, 0, 6, 4}, *sprite, 2);  // borders twice as thick leave no middle
  EXPECT_EQ(ShowRows(6, 4), (Rows{"rrggbb", "rrggbb", "bbccrr", "bbccrr"}));

  list.Begin();
  With('w').PaintSliced({0, 0, 2, 1}, *sprite, 4);  // and shrink where there is no room for them
  // Borders of 4 + 4 are squeezed into two units, one for each side. The two pixels lie in the
  // upper left and lower right corners, which are both red.
  EXPECT_EQ(Show(2, 1).At(2, 1), ColorOf('r'));
  EXPECT_EQ(Show(2, 1).At(13, 6), ColorOf('r'));
}

// Their edges would be steps: here a change from nothing to white between two pixels.
TEST_F(BrushTest, SmoothsTheEdgesOfWhatIsTurned) {
  const auto sprite = SpriteOf({"wwww", "wwww", "wwww", "wwww"});
  for (const bool isSliced : {false, true}) {
    list.Begin();
    Brush brush = With('w');
    // A slight turn, so that the upper and lower edges cross the pixel rows at a shallow angle.
    brush.Place = Affine::Of({1, 1}, 4, {1, 1});
    isSliced ? brush.PaintSliced({0, 0, 4, 4}, *sprite) : brush.PaintStretched({0, 0, 4, 4}, *sprite);
    const Picture shown = Show(6, 6);
    // The largest jump in alpha between a pixel and the one above it, over the middle columns. A
    // hard edge would give 1.
    float steepest = 0;
    for (int32_t x = 2 * Unit; x < 4 * Unit; ++x)
      for (int32_t y = 1; y < shown.Height; ++y)
        steepest = std::max(steepest, std::abs(shown.At(x, y).a - shown.At(x, y - 1).a));
    EXPECT_LT(steepest, 0.8f) << isSliced;
    EXPECT_EQ(shown.At(3 * Unit, 3 * Unit), ColorOf('w'));
  }
}

TEST_F(BrushTest, FadesOverTheMarginThatAPageKeeps) {
  const auto sprite = SpriteOf({"......", ".wwww.", ".wwww.", ".wwww.", ".wwww.", "......"});
  sprite->Drawn = {1, 1, 4, 4};
  // The part of the page that is drawn, in pixels. The empty unit around it on the page gives the
  // fade its room.
  sprite->Area = {Unit, Unit, 4 * Unit, 4 * Unit};
  Brush brush = With('w');
  brush.Place = Affine::Of({}, 4, {1, 1});
  brush.Paint(*sprite);
  const Picture shown = Show(6, 6);
  int32_t between = 0;
  // Counts pixels with an alpha between 0.05 and 0.95. 16 columns times two edges make 32, and
  // four may be absent.
  for (int32_t x = 2 * Unit; x < 4 * Unit; ++x)
    for (int32_t y = 0; y < shown.Height; ++y) between += std::abs(shown.At(x, y).a - 0.5f) < 0.45f;
  EXPECT_GE(between, 2 * 2 * Unit - 4) << "a pixel above and one below, but where an edge falls between two";
}

TEST_F(BrushTest, SlicesSidewaysOnly) {
  const auto sprite = SpriteOf({"...", "rgb"});
  // In the order top, right, bottom, left: the sides keep their width, while the height is simply
  // stretched.
  sprite->Border = {0, 1, 0, 1};
  sprite->Drawn = {0, 0, 3, 1};
  sprite->Area = {0, Unit, 3 * Unit, Unit};
  // The sprite is two units high, its upper one left out. Stretched to four, that leaves two empty
  // rows above two painted ones.
  With('w').PaintSliced({0, 0, 5, 4}, *sprite);
  EXPECT_EQ(ShowRows(5, 4), (Rows{".....", ".....", "rgggb", "rgggb"}));
}

TEST_F(BrushTest, ShiftsAPattern) {
  const auto sprite = SpriteOf({"rg", "bw"});
  // A shift is measured in tiles, so 0.5 of a tile two units wide moves the pattern by one unit.
  // Whole tiles change nothing: 3.5 looks like 0.5.
  const std::pair<Vector2, Rows> cases[] = {
      {{0, 0}, {"bwb", "rgr", "bwb"}}, {{0.5f, 0}, {"wbw", "grg", "wbw"}}, {{-0.5f, 3.5f}, {"grg", "wbw", "grg"}}};
  for (const auto& [shift, rows] : cases) {
    list.Begin();
    With('w').PaintTiled({0, 0, 3, 3}, *sprite, shift);
    EXPECT_EQ(ShowRows(3, 3), rows) << shift.x << " " << shift.y;
  }
}

TEST_F(BrushTest, FillsFromEachSide) {
  const auto sprite = SpriteOf({"wwww", "wwww", "wwww", "wwww"});
  struct Case {
    FillFrom from;
    float amount;
    Rows rows;
  };
  const Rows full{"wwww", "wwww", "wwww", "wwww"}, none(4, "....");
  // Turning fills start at the top middle, so a quarter clockwise is the upper right one. Amounts
  // below 0 count as nothing and those above 1 as full.
  const Case cases[] = {
      {FillFrom::Left, 0.25f, {"w...", "w...", "w...", "w..."}},
      {FillFrom::Right, 0.5f, {"..ww", "..ww", "..ww", "..ww"}},
      {FillFrom::Bottom, 0.25f, {"....", "....", "....", "wwww"}},
      {FillFrom::Top, 0.75f, {"wwww", "wwww", "wwww", "...."}},
      {FillFrom::Clockwise, 0.25f, {"..ww", "..ww", "....", "...."}},
      {FillFrom::Clockwise, 0.5f, {"..ww", "..ww", "..ww", "..ww"}},
      {FillFrom::Clockwise, 0.75f, {"..ww", "..ww", "wwww", "wwww"}},
      {FillFrom::CounterClockwise, 0.25f, {"ww..", "ww..", "....", "...."}},
      {FillFrom::CounterClockwise, 0.75f, {"ww..", "ww..", "wwww", "wwww"}},
      {FillFrom::Left, -1, none},
      {FillFrom::Top, 0, none},
      {FillFrom::Clockwise, -0.5f, none},
      {FillFrom::Right, 7, full},
      {FillFrom::Clockwise, 1, full},
      {FillFrom::CounterClockwise, 1.5f, full},
  };
  for (const Case& tried : cases) {
    list.Begin();
    With('w').PaintFilled({0, 0, 4, 4}, *sprite, tried.from, tried.amount);
    EXPECT_EQ(ShowRows(4, 4), tried.rows) << static_cast<int>(tried.from) << " " << tried.amount;
  }
}

TEST_F(BrushTest, ClosesOverTheScreen) {
  const std::pair<float, Rows> cases[] = {
      {5, Rows(4, "........")}, {1.2f, {"kkkkkkkk", "kkk..kkk", "kkk..kkk", "kkkkkkkk"}}, {0, Rows(4, "kkkkkkkk")}};
  for (const auto& [radius, rows] : cases) {
    list.Begin();
    Brush brush = With('k');
    // The scale of 0.01 undoes the factor of 100 on the radius, which shows that the radius
    // follows the brush's placement.
    brush.Place = Affine::Of({4, 2}, 0, {0.01f, 0.01f});
    brush.PaintOutside({}, radius * 100, 500);
    // The corners lie 4.47 units from the centre, so a radius of 5 leaves the whole screen open.
    // With 1.2, the four units around the centre stay open.
    EXPECT_EQ(ShowRows(8, 4), rows) << radius;
  }
}

TEST_F(BrushTest, GlowsLessAndLessUpToItsRadius) {
  Brush brush = With('w');
  brush.Place = Affine::Of({4, 4}, 0, {1, 1});
  brush.Tint.a = 0.5f;
  brush.PaintGlow(4);
  const Picture shown = Show(8, 8);
  EXPECT_NEAR(shown.At(32, 32).a, 0.5f, 0.02f);
  // Halfway out, 16 of 32 pixels, the glow is down to 0.15. A straight fade from 0.5 would still
  // have 0.25 there.
  EXPECT_NEAR(shown.At(48, 32).a, 0.15f, 0.02f);
  EXPECT_NEAR(shown.At(62, 32).a, 0, 0.02f);
  // The corner is about 42 pixels from the centre, beyond the radius of 32.
  EXPECT_FLOAT_EQ(shown.At(2, 2).a, 0);
}

}  // namespace
