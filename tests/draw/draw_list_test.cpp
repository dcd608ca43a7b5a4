/*
 * Checks in which order a draw list lays its pieces and how blending, light, clips, masks and
 * shines change them. Brushes from the fixture add pieces to the list, and Show captures it with
 * one unit of the world for each letter. A list keeps its pieces after it is shown, so a test that
 * goes on with another picture calls Begin first. Clips, masks and shines are added to the list,
 * and the brush's State holds what the list gave back for them.
 */
#include "engine/draw/draw_list.h"

#include "engine/core/log/errors.h"
#include "tests/draw/letters.h"

namespace {

using DrawListTest = DrawTest;

// A higher layer wins, then a higher order, then a smaller depth, and among equals the piece added
// last. Each field counts only where those before it are equal: layer 1 with order 0 lies above
// layer 0 with order 9 and depth -9.
TEST_F(DrawListTest, LaysPiecesOverEachOtherByLayerOrderDepthAndTime) {
  struct Case {
    DrawOrder first, second;
    char upper;
  };
  const Case cases[] = {
      {{0, 0, 0}, {0, 0, 0}, 'g'},          {{1, 0, 0}, {0, 9, -9}, 'r'},
      {{0, 1, 0}, {0, -1, -9}, 'r'},        {{0, 0, -0.5f}, {0, 0, 0}, 'r'},
      {{0, 0, -2}, {0, 0, -1}, 'r'},        {{0, 0, 1}, {0, 0, 2}, 'r'},
      {{-1, 0, 0}, {0, INT32_MIN, 0}, 'g'}, {{0, INT32_MAX, 0}, {0, INT32_MAX - 1, 0}, 'r'},
      {{0, 0, 0.f}, {0, 0, -0.f}, 'g'},
  };
  for (const Case& tried : cases) {
    list.Begin();
    With('r', tried.first).PaintRectangle({0, 0, 1, 1});
    With('g', tried.second).PaintRectangle({0, 0, 1, 1});
    EXPECT_EQ(ShowRows(1, 1), Rows{std::string(1, tried.upper)}) << &tried - cases;
  }
}

TEST_F(DrawListTest, CountsAGroupAsOne) {
  With('y', {0, 5}).PaintRectangle({0, 0, 3, 1});
  list.BeginGroup({0, 4});
  With('r', {7, 100}).PaintRectangle({0, 0, 3, 1});  // above all else in its group, below the yellow one all the same
  list.BeginGroup({0, -1});
  With('b', {9, 9}).PaintRectangle({0, 0, 3, 1});
  list.EndGroup();
  list.EndGroup();
  EXPECT_EQ(ShowRows(3, 1), Rows{"yyy"});

  list.Begin();
  // Inside the group red lies lowest, green covers x = 1 and 2, and the inner group's white covers
  // x = 2 since 3, the order of its group, counts and not its own -5.
  list.BeginGroup({0, 0});
  With('g', {0, 2}).PaintRectangle({1, 0, 2, 1});
  With('r', {0, 1}).PaintRectangle({0, 0, 3, 1});
  list.BeginGroup({0, 3});
  With('w', {0, -5}).PaintRectangle({2, 0, 1, 1});
  list.EndGroup();
  list.EndGroup();
  With('k', {0, 0}).PaintRectangle({0, 0, 1, 1});  // added later than the whole group
  EXPECT_EQ(ShowRows(3, 1), Rows{"kgw"});
}

TEST_F(DrawListTest, LeavesOutWhatLiesBelowAPieceThatFillsTheView) {
  With('y', {0, 2}).PaintRectangle({2, 0, 1, 1});
  With('w', {0, 1}).PaintRectangle({0, 0, 1, 1});
  // This concerns the piece added last, the white one. It hides by order and not by time: red is
  // added later, yet it is left out, even at x = 1 where white doesn't reach. Yellow lies above
  // and stays.
  list.HideBelow();
  With('r', {0, 0}).PaintRectangle({0, 0, 3, 1});
  EXPECT_EQ(ShowRows(3, 1), Rows{"w.y"});
}

TEST_F(DrawListTest, RefusesUnbalancedGroups) {
  EXPECT_THROW(list.EndGroup(), InvalidOperationError);
  list.BeginGroup({});
  EXPECT_THROW(Show(1, 1), InvalidOperationError);
}

TEST_F(DrawListTest, DrawsTrianglesAmongQuads) {
  With('r').PaintRectangle({0, 0, 4, 4});
  const auto [vertices, indices] = list.AddTriangles({}, {}, 3, 3);
  // The long side runs along x + y = 4.5. The middles of the units have whole sums, such as 0.5 +
  // 3.5 = 4, so none lies on the edge.
  const Vector2 corners[] = {{0, 0}, {4.5f, 0}, {0, 4.5f}};
  for (uint32_t i = 0; i < 3; ++i) {
    vertices[i] = {corners[i], {}, Pack(ColorOf('g'))};
    // Indices count from the first of these three vertices, although a quad was added before.
    indices[i] = i;
  }
  With('b').PaintRectangle({3, 3, 1, 1});
  EXPECT_EQ(ShowRows(4, 4), (Rows{"grrb", "ggrr", "gggr", "gggg"}));
}

TEST_F(DrawListTest, MixesColoursByAlpha) {
  With('w').PaintRectangle({0, 0, 3, 1});
  Brush half = With('k');
  half.Tint.a = 0.5f;
  half.PaintRectangle({0, 0, 1, 1});
  Brush glowing = With('r');
  glowing.Tint.a = 0.5f;
  glowing.Mode = Blend::Add;
  With('b').PaintRectangle({1, 0, 1, 1});
  // Adding leaves what is below in place: red gains 1 * 0.5 and blue stays at 1.
  glowing.PaintRectangle({1, 0, 1, 1});
  const Picture shown = Show(4, 1);
  EXPECT_NEAR(shown.At(4, 4).r, 0.5f, 0.01f);
  EXPECT_NEAR(shown.At(12, 4).r, 0.5f, 0.01f);
  EXPECT_FLOAT_EQ(shown.At(12, 4).b, 1);
  EXPECT_FLOAT_EQ(shown.At(28, 4).a, 0);
}

TEST_F(DrawListTest, LightsEachPieceAsFarAsItCounts) {
  // A piece's own Light says how far this colour multiplies it. At 0.5 white becomes halfway
  // between white and the light: red (1 + 0.5) / 2 = 0.75, green (1 + 0) / 2 = 0.5.
  list.Light = {0.5f, 0, 1, 1};
  Brush brush = With('w');
  for (const float light : {0.f, 0.5f, 1.f}) {
    brush.State.Light = light;
    brush.PaintRectangle({light * 2, 0, 1, 1});
  }
  for (int drawn = 0; drawn < 2; ++drawn) {  // a second camera must not darken it again
    const Picture shown = Show(3, 1);
    EXPECT_EQ(shown.At(4, 4), ColorOf('w'));
    EXPECT_NEAR(shown.At(12, 4).r, 0.75f, 0.01f);
    EXPECT_NEAR(shown.At(12, 4).g, 0.5f, 0.01f);
    EXPECT_NEAR(shown.At(20, 4).r, 0.5f, 0.01f);
    EXPECT_NEAR(shown.At(20, 4).g, 0, 0.01f);
    EXPECT_NEAR(shown.At(20, 4).b, 1, 0.01f);
  }
}

TEST_F(DrawListTest, ClipsToUprightRectangles) {
  Brush brush = With('r');
  brush.State.Clip = list.AddClip({1, 1, 2, 1});
  brush.PaintRectangle({0, 0, 4, 3});
  brush.State.Clip = list.AddClip({3, 0, -5, 9});  // an empty one
  brush.PaintRectangle({0, 0, 4, 3});
  With('g').PaintRectangle({3, 0, 1, 1});
  EXPECT_EQ(ShowRows(4, 3), (Rows{"....", ".rr.", "...g"}));
}

TEST_F(DrawListTest, ShowsPiecesOnlyInsideOrOutsideAMask) {
  const auto shape = SpriteOf({"w..", "ww.", "www"});
  Brush brush = With('r');
  brush.State.Mask = list.AddMask({.Shape = shape, .Area = {0, 0, 3, 3}, .Place = Affine::Of({1, 0}, 0, {1, 1})});
  brush.PaintRectangle({0, 0, 5, 3});
  EXPECT_EQ(ShowRows(5, 3), (Rows{".r...", ".rr..", ".rrr."}));

  list.Begin();
  // Without a shape the whole area is the mask. The quarter turn makes its 2 by 1 units stand
  // upright, from x = 2 to 3 and y = 1 to 3, and the inverse cuts them out.
  brush.State.Mask = list.AddMask({.Area = {0, 0, 2, 1}, .Place = Affine::Of({3, 1}, 90, {1, 1}), .IsInverse = true});
  brush.PaintRectangle({0, 0, 5, 4});
  EXPECT_EQ(ShowRows(5, 4), (Rows{"rrrrr", "rr.rr", "rr.rr", "rrrrr"}));
}

TEST_F(DrawListTest, KeepsTheBorderOfAStretchedMask) {
  const auto frame = SpriteOf({"www", "w.w", "www"});
  // The border stays one unit wide. Stretched evenly from 3 to 6 units, the sides would be two
  // wide.
  frame->Border = {1, 1, 1, 1};
  Brush brush = With('r');
  brush.State.Mask = list.AddMask({.Shape = frame, .Area = {0, 0, 6, 4}});
  brush.PaintRectangle({0, 0, 6, 4});
  EXPECT_EQ(ShowRows(6, 4), (Rows{"rrrrrr", "r....r", "r....r", "rrrrrr"}));
}

TEST_F(DrawListTest, LetsAMaskThroughAboveItsCutoff) {
  Picture rising(4 * Unit, Unit);  // from clear at the left to solid at the right
  // The whole-number division makes four steps with alphas 0, 1/3, 2/3 and 1.
  for (int32_t x = 0; x < rising.Width; ++x)
    for (int32_t y = 0; y < rising.Height; ++y)
      rising.Pixels[std::size_t(y) * rising.Width + x] = Pack({1, 1, 1, static_cast<float>(x / Unit) / 3});
  const auto shape = Sprite::Of(std::make_shared<Texture>(rising), Unit);
  // A step exactly at the cutoff is let through, as the first shows at 0 and the last at 1. What
  // passes has its full colour, even where the mask is only a third solid.
  const std::pair<float, const char*> cases[] = {{0, "rrrr"}, {0.2f, ".rrr"}, {0.5f, "..rr"}, {1, "...r"}};
  for (const auto& [cutoff, row] : cases) {
    list.Begin();
    Brush brush = With('r');
    brush.State.Mask = list.AddMask({.Shape = shape, .Area = {0, 0, 4, 1}, .Cutoff = cutoff});
    brush.PaintRectangle({0, 0, 4, 1});
    EXPECT_EQ(ShowRows(4, 1), Rows{row}) << cutoff;
  }
}

TEST_F(DrawListTest, ShinesAcrossWhatIsThere) {
  Brush brush = With('w');
  // Dark, so that there is room for the shine to brighten it.
  brush.Tint = {0.2f, 0.2f, 0.2f, 1};
  brush.State.Shine = list.AddShine({.Middle = {2.5f, 0}, .Across = {1, 0}});
  brush.PaintStretched({0, 0, 5, 1}, *SpriteOf({"ww.ww"}));
  const Picture shown = Show(5, 1);
  EXPECT_NEAR(shown.At(3, 4).r, 0.2f, 0.01f);  // out of its reach
  EXPECT_GT(shown.At(15, 4).r, 0.3f);
  EXPECT_FLOAT_EQ(shown.At(20, 4).a, 0);  // nothing shines where nothing is
  EXPECT_GT(shown.At(25, 4).r, 0.3f);
}

}  // namespace
