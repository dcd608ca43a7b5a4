/*
 * Checks how a camera turns points of the screen, its viewport and the world into each other, and
 * what it leaves in a window or a captured picture. The first test is arithmetic alone; the others
 * fill the fixture's draw list, draw it and compare the pixels, read back as letters. The window
 * is shared by the tests and keeps its pixels between draws, so each test draws over all of it
 * before looking.
 */
#include "engine/draw/camera_view.h"

#include "engine/core/log/errors.h"
#include "tests/draw/letters.h"

namespace {

void ExpectNear(Vector2 found, Vector2 expected) {
  EXPECT_NEAR(found.x, expected.x, 0.001f);
  EXPECT_NEAR(found.y, expected.y, 0.001f);
}

TEST(CameraView, LeadsBetweenScreenAndWorld) {
  // Size is half the height that is seen: 960 units above and below y = 50, and 960 * 540 / 960 =
  // 540 to each side of x = 100. The view thus ends at x = 640, between the two rectangles below.
  const CameraView view{.Position = {100, 50}, .Size = 960, .Screen = {540, 960}};
  ExpectNear(view.ScreenToWorld({0, 0}), {-440, -910});
  ExpectNear(view.ScreenToWorld({540, 960}), {640, 1010});
  ExpectNear(view.WorldToScreen({100, 50}), {270, 480});
  ExpectNear(view.WorldToViewport({640, 50}), {1, 0.5f});
  EXPECT_FLOAT_EQ(view.PixelsPerUnit(), 0.5f);
  EXPECT_TRUE(view.Sees({630, 0, 50, 50}));
  EXPECT_FALSE(view.Sees({650, 0, 50, 50}));

  // The viewport covers pixels 100 to 200 by 0 to 50. Its upper left corner is 10 * 2 = 20 units
  // left of the middle.
  const CameraView part{.Size = 10, .Screen = {200, 100}, .Viewport = {0.5f, 0, 0.5f, 0.5f}};
  EXPECT_FLOAT_EQ(part.Aspect(), 2);
  ExpectNear(part.ScreenToWorld({100, 50}), {-20, 10});
  ExpectNear(part.ScreenToViewport({150, 25}), {0.5f, 0.5f});
  ExpectNear(part.ViewportToScreen({1, 0}), {200, 0});
}

using CameraViewTest = DrawTest;

TEST_F(CameraViewTest, DrawsIntoItsPartOfTheWindow) {
  const Vector2Int size = window.Size();
  ASSERT_EQ(size, (Vector2Int{64, 128}));
  With('r').PaintRectangle({-100, -100, 200, 200});
  CameraView view{.Size = 1, .Screen = size, .Background = ColorOf('b')};
  view.Draw(list);
  list.Begin();
  With('g').PaintRectangle({-100, 0, 200, 1});
  // Viewports count from the bottom, rows from the top: 0.5 to 0.75 of 16 rows are rows 4 to 7.
  view.Viewport = {0, 0.5f, 0.5f, 0.25f};
  view.Draw(list);
  list.Begin();
  With('w').PaintRectangle({-100, -1, 200, 1});
  view.Viewport = {0.5f, 0, 0.5f, 0.25f};
  // Keep paints no background, so the upper half of this part stays red.
  view.Draw(list, CameraView::Ground::Keep);
  EXPECT_EQ(RowsOf(window.Capture()),
            (Rows{"rrrrrrrr", "rrrrrrrr", "rrrrrrrr", "rrrrrrrr", "ggggrrrr", "ggggrrrr", "bbbbrrrr", "bbbbrrrr",
                  "rrrrrrrr", "rrrrrrrr", "rrrrrrrr", "rrrrrrrr", "rrrrrrrr", "rrrrrrrr", "rrrrwwww", "rrrrwwww"}));
}

TEST_F(CameraViewTest, CapturesAtOnceInAnySizeAndLeavesTheWindowAlone) {
  CameraView{.Screen = window.Size(), .Background = ColorOf('k')}.Draw(list);
  list.Begin();
  With('r').PaintRectangle({0, 0, 2, 1});
  With('g').PaintRectangle({2, 1, 2, 1});
  const CameraView view{.Position = {2, 1}, .Size = 1, .Screen = {4, 2}, .Background = ColorOf('k')};
  EXPECT_EQ(RowsOf(view.Capture(list, {4 * Unit, 2 * Unit})), (Rows{"kkgg", "rrkk"}));
  EXPECT_EQ(RowsOf(view.Capture(list, {2 * Unit, 2 * Unit})), (Rows{"kg", "rk"}))
      << "what is seen doesn't depend on the size";
  EXPECT_EQ(RowsOf(window.Capture())[0], "kkkkkkkk");
}

TEST_F(CameraViewTest, DrawsIntoTheWindowAgainAfterACaptureThatFailed) {
  const CameraView view{.Screen = window.Size(), .Background = ColorOf('c')};
  list.BeginGroup({});
  EXPECT_THROW(view.Capture(list, {8, 8}), InvalidOperationError);
  EXPECT_THROW(view.Capture(list, {8, 0}), OutOfRangeError);
  list.Begin();
  view.Draw(list);
  EXPECT_EQ(RowsOf(window.Capture())[0], "cccccccc");
}

}  // namespace
