/*
 * Checks how the world place of an object follows from its parents, from a change of parent, from
 * the anchors of a rectangle and from a space supplied from outside. Places are read right after a
 * change with no frame in between, so they can't wait for the next frame to be right.
 */
#include <gmock/gmock.h>

#include "engine/scene/layout/rect_transform.h"
#include "scene_fixture.h"

namespace {

// Compares x and y only, so a Vector3 handed in loses its z. The tolerance takes up the rounding
// of rotations.
void ExpectNear(Vector2 actual, Vector2 expected) {
  EXPECT_NEAR(actual.x, expected.x, 1e-3);
  EXPECT_NEAR(actual.y, expected.y, 1e-3);
}

class PlaceTest : public SceneTest {
 protected:
  Scene& Scene_ = Enter("Garden", [](Scene&) {});
};

TEST_F(PlaceTest, APlaceIsThatOfTheParentsInOne) {
  Object& basket = Object::Create("basket", Scene_);
  Object& dog = Object::Create("dog", basket);
  Object& nose = Object::Create("nose", dog);
  nose.SetLocalPosition(Vector2{10, 0});
  ExpectNear(nose.Position(), {10, 0});
  basket.SetLocalPosition({100, 50, 3});
  dog.SetLocalScale({-2, 2, 0});  // mirrored, and with a flat z
  basket.SetLocalRotation(90);
  // From the inside out: (10, 0) is scaled to (-20, 0), turned by 90 degrees to (0, -20) and moved
  // by (100, 50).
  ExpectNear(nose.Position(), {100, 30});
  EXPECT_FLOAT_EQ(nose.Position().z, 3);
  // Goes the same way backwards, where the z scale of 0 must not spoil x and y.
  nose.SetPosition(Vector2{0, 0});
  ExpectNear(nose.Position(), {0, 0});
}

TEST_F(PlaceTest, AnotherParentKeepsTheWorldPlaceUnlessToldOtherwise) {
  Object& left = Object::Create("left", Scene_);
  Object& right = Object::Create("right", Scene_);
  right.SetLocalPosition(Vector2{100, 0});
  right.SetLocalScale(2);
  right.SetLocalRotation(30);
  Object& ball = Object::Create("ball", left);
  ball.SetLocalPosition(Vector2{7, 8});
  ball.SetParent(right);
  ExpectNear(ball.Position(), {7, 8});
  EXPECT_NEAR(ball.Rotation(), 0, 1e-3);
  ExpectNear(ball.WorldScale(), {1, 1});
  // The local scale became 1 / 2 under the parent of scale 2, and it stays 0.5 here because the
  // local values are kept instead of the world place.
  ball.SetParent(left, Object::Keep::LocalPlace);
  EXPECT_FLOAT_EQ(ball.LocalScale().x, 0.5f);
  left.SetLocalPosition(Vector2{3, 0});
  const Vector2 place = ball.Position();
  ball.MoveTo(Scene_);
  EXPECT_FALSE(ball.Parent());
  ExpectNear(ball.Position(), place);
}

TEST_F(PlaceTest, ARectangleHangsOnItsParentsCorners) {
  Object& panel = Object::Create("panel", Scene_);
  panel.Add<RectTransform>().SetOwnSize(Vector2{400, 200});
  Object& close = Object::Create("close", panel);
  auto& rect = close.Add<RectTransform>();
  rect.SetAnchors({1, 1}, {1, 1});
  rect.SetPivot({1, 0});
  rect.SetSizeDelta({50, 40});
  rect.SetAnchoredPosition({-10, -60});
  // The anchor is the panel's upper right corner at (200, 100), and (-10, -60) is added to it. The
  // pivot is the lower right corner, so the lower left one is 50 further left.
  ExpectNear(close.Position(), {190, 40});  // the panel's pivot is its middle
  ExpectNear(rect.WorldCorners()[0], {140, 40});
  panel.GetRect()->SetOwnSize(Vector2{600, 200});
  ExpectNear(close.Position(), {290, 40});

  rect.Stretch(10, 20, 30, 40);
  // The margins are left, bottom, right and top: 600 - 10 - 30 = 560 and 200 - 20 - 40 = 140.
  ExpectNear(rect.Size(), {560, 140});
  ExpectNear(rect.OffsetMax(), {-30, -40});
  // Sets the resulting size even while the rectangle is stretched, not an amount added to the
  // panel's.
  rect.SetSize({100, 100});
  ExpectNear(rect.Size(), {100, 100});
}

TEST_F(PlaceTest, APlainThingKeepsItsPlaceWhenItBecomesARectangle) {
  Object& panel = Object::Create("panel", Scene_);
  panel.Add<RectTransform>().SetOwnSize(Vector2{400, 200});
  Object& coin = Object::Create("coin", panel);
  coin.SetLocalPosition(Vector2{30, 40});
  coin.Add<RectTransform>();
  ExpectNear(coin.Position(), {30, 40});
  coin.SetPosition(Vector2{50, 60});
  // The panel stands at the origin and the new rectangle hangs on its middle, so the anchored and
  // the world place agree.
  ExpectNear(coin.GetRect()->AnchoredPosition(), {50, 60});
}

TEST_F(PlaceTest, WhatAnOutsiderMovesIsSeenByAllBelow) {
  struct Camera : Object::Space {
    Affine ToWorld() const override { return {2, 0, 0, 2, X, 0}; }
    float X = 0;
  } camera;
  Object& canvas = Object::Create("canvas", Scene_);
  canvas.SetSpace(&camera);
  Object& label = Object::Create("label", canvas);
  label.SetLocalPosition(Vector2{5, 5});
  ExpectNear(label.Position(), {10, 10});
  // The canvas isn't told of this, so a place kept from the last reading would be stale: now 2 * 5
  // + 100 = 110.
  camera.X = 100;
  ExpectNear(label.Position(), {110, 10});
}

}  // namespace
