/*
 * Tweens the fields of a plain lamp and the place, scale and rotation of a scene object, and
 * compares them after frames of known length. A test starts tweens, lets time go by with Pass and
 * looks at the values; tweens of no length need a frame as well, which even Pass(0) gives. The
 * constructor resets the clock, so a scale set elsewhere doesn't reach these tests.
 */
#include "engine/motion/tween.h"

#include <gmock/gmock.h>

#include "engine/core/log/log.h"
#include "engine/core/run/clock.h"
#include "engine/scene/layout/rect_transform.h"
#include "engine/scene/objects/object.h"
#include "tests/scene/scene_fixture.h"

namespace {

// Offers a plain field and a getter with its setter, the two ways in which a tween reaches a
// value.
class Lamp : public Tracked {
 public:
  float Glow = 0;
  Color Tint;
  float Height() const { return _height; }
  void SetHeight(float height) { _height = height; }

 private:
  float _height = 1;
};

class TweenTest : public SceneTest {
 protected:
  TweenTest() {
    Clock::Reset();
    Enter("Room", [this](Scene& scene) { ball = &Object::Create("Ball", scene); });
  }
  static void Pass(double seconds) {  // no frame lasts longer than a third of a second
    // The comparison is strict, so the frame below always has something left or is the only one:
    // 0.75 makes three frames, 0 makes one.
    for (; seconds > 0.25; seconds -= 0.25) Frame::Run(0.25);
    Frame::Run(seconds);
  }

  Object* ball = nullptr;
  Lamp lamp;
  std::string heard;
};

TEST_F(TweenTest, AnythingCanBeTweened) {
  Tween::To(lamp, &Lamp::Glow, 10, 1, Ease::Linear);
  Tween::To(lamp, &Lamp::Height, &Lamp::SetHeight, 3, 1, Ease::Linear);
  // Tint starts as opaque white, so a quarter of the way is (0.75, 1, 1, 0.75).
  Tween::To(lamp, &Lamp::Tint, {0, 1, 1, 0}, 1, Ease::Linear);
  Tween::Run(lamp, 1, [&](float share) { heard = std::to_string(share).substr(0, 4); }, Ease::Linear);
  Pass(0.25);
  EXPECT_FLOAT_EQ(lamp.Glow, 2.5f);
  EXPECT_FLOAT_EQ(lamp.Height(), 1.5f);
  EXPECT_EQ(lamp.Tint, Color(0.75f, 1, 1, 0.75f));
  EXPECT_EQ(heard, "0.25");
  Pass(5);
  EXPECT_EQ(lamp.Glow, 10);
  EXPECT_EQ(lamp.Height(), 3);
  Tween::Fade(lamp, 0.5f, 0);
  Pass(0);
  EXPECT_EQ(lamp.Tint, Color(0, 1, 1, 0.5f));
}

TEST_F(TweenTest, StartsFromWhereItsTargetIsWhenItBegins) {
  const TweenRun tween = Tween::To(lamp, &Lamp::Glow, 10, 1, Ease::Linear).After(0.2f);
  lamp.Glow = 4;
  Pass(0.1);
  // The delay ends with Glow at 6, and a quarter of the way from there to 10 is 7. A start read at
  // the call would have given 2.5.
  lamp.Glow = 6;
  Pass(0.1);
  Pass(0.25);
  EXPECT_NEAR(lamp.Glow, 7, 1e-4);
  EXPECT_TRUE(tween.IsRunning());
  tween.Stop();
  Pass(0.25);
  EXPECT_NEAR(lamp.Glow, 7, 1e-4);
}

TEST_F(TweenTest, NoTimeIsOneStep) {
  // The second tween is made inside the first one's Then and still ends in the same frame.
  Tween::To(lamp, &Lamp::Glow, 10, 0).Then([&] {
    heard += "first ";
    Tween::To(lamp, &Lamp::Glow, 20, 0).Then([&] { heard += "second"; });
  });
  Pass(0.01);
  EXPECT_EQ(lamp.Glow, 20);
  EXPECT_EQ(heard, "first second");
}

TEST_F(TweenTest, EndsWithItsTarget) {
  const TweenRun tween = Tween::Scale(*ball, 2, 1).Then([&] { heard = "done"; });
  const Wait wait = tween;
  // The wait is over at once, without another frame, but Then is not called for a tween that
  // didn't reach its end.
  ball->Destroy();
  EXPECT_TRUE(wait.condition());
  Pass(2);
  EXPECT_EQ(heard, "");

  // The target ends during the tween's own last step, so its life has to be checked again before
  // Then.
  Tween::Run(lamp, 0, [&](float) { lamp.EndLife(); }).Then([&] { heard = "done"; });
  Pass(0);
  EXPECT_EQ(heard, "");
}

TEST_F(TweenTest, AnErrorEndsOnlyItsOwnTween) {
  const LogRecorder log;
  int32_t calls = 0;
  // The error drops this tween, hence one call in two frames; the tween started after it still
  // reaches 10.
  Tween::Run(lamp, 1, [&](float) { ++calls, throw std::runtime_error("Broken lamp"); });
  Tween::To(lamp, &Lamp::Glow, 10, 0.1f);
  Pass(0.2);
  Pass(0.2);
  EXPECT_EQ(calls, 1);
  EXPECT_EQ(lamp.Glow, 10);
  EXPECT_TRUE(log.Contains(LogLevel::Exception, "Broken lamp"));
}

TEST_F(TweenTest, GoesBack) {
  Tween::To(lamp, &Lamp::Glow, 10, 1, Ease::Linear).AndBack();
  Pass(0.75);
  EXPECT_FLOAT_EQ(lamp.Glow, 7.5f);
  // At 1.25 seconds the way back is a quarter done: 10 - 2.5 = 7.5. It takes as long as the way
  // out.
  Pass(0.5);
  EXPECT_FLOAT_EQ(lamp.Glow, 7.5f);
  Pass(0.75);
  EXPECT_EQ(lamp.Glow, 0);
}

TEST_F(TweenTest, SlowMotionCountsUnlessSaidOtherwise) {
  Clock::SetScale(0.5f);
  Tween::To(lamp, &Lamp::Glow, 10, 1, Ease::Linear);
  Tween::To(lamp, &Lamp::Height, &Lamp::SetHeight, 2, 1, Ease::Linear).Unscaled();
  // At half speed 0.2 counts as 0.1, so Glow is at 1, while Height ignores the scale and is at 1 +
  // 0.2.
  Pass(0.2);
  EXPECT_NEAR(lamp.Glow, 1, 1e-4);
  EXPECT_NEAR(lamp.Height(), 1.2f, 1e-4);
  Clock::SetScale(1);
}

TEST_F(TweenTest, ASequenceKeepsItsTimes) {
  // Insert counts from the beginning, the others follow one another: Glow rises until 0.2, the
  // call comes at 0.3, and Glow falls until 0.5, while Height runs from 0.1 to 0.2.
  const Sequence sequence = Sequence(lamp)
                                .Append(Tween::To(lamp, &Lamp::Glow, 10, 0.2f, Ease::Linear))
                                .Pause(0.1f)
                                .Call([&] { heard += 'a'; })
                                .Append(Tween::To(lamp, &Lamp::Glow, 0, 0.2f, Ease::Linear))
                                .Insert(0.1f, Tween::To(lamp, &Lamp::Height, &Lamp::SetHeight, 2, 0.1f));
  const Wait wait = sequence;
  Pass(0.1);
  EXPECT_FLOAT_EQ(lamp.Glow, 5);
  EXPECT_EQ(lamp.Height(), 1);
  Pass(0.15);
  EXPECT_EQ(lamp.Height(), 2);
  EXPECT_EQ(lamp.Glow, 10);
  EXPECT_EQ(heard, "");
  Pass(0.1);
  EXPECT_EQ(heard, "a");
  // The fall is a quarter done at 0.35. It starts from 10, the value at its turn, not from the 0
  // at the time the sequence was built.
  EXPECT_NEAR(lamp.Glow, 7.5f, 1e-4);
  EXPECT_FALSE(wait.condition());
  Pass(0.3);
  EXPECT_TRUE(wait.condition());
}

TEST_F(TweenTest, ObjectsMoveInTheWorldInTheirParentAndAlongAPath) {
  Object& sled = Object::Create("Sled", *ball);
  ball->SetLocalPosition(Vector2{100, 0});
  // Move takes a place in the world, which is 100 further left as seen from the parent.
  Tween::Move(sled, {0, 50}, 0);
  Pass(0.01);
  EXPECT_EQ(sled.LocalPosition(), Vector3(-100, 50, 0));

  sled.SetLocalPosition(Vector2{0, 0});
  Tween::MoveAlong(sled, {{10, 0}, {10, 30}}, 1, Ease::Linear);
  Pass(0.25);
  EXPECT_NEAR(sled.LocalPosition().x, 10, 1);  // a quarter of the way is 10 of 40, whatever the points
  // MoveAlong takes places in the parent. Half of the 40 is 20: 10 across, then 10 up.
  Pass(0.25);
  EXPECT_NEAR(sled.LocalPosition().y, 10, 2);
  Pass(0.5);
  EXPECT_EQ(sled.LocalPosition(), Vector3(10, 30, 0));
}

TEST_F(TweenTest, PunchesAndShakesReturnToWhereTheyBegan) {
  ball->SetLocalScale(2);
  Tween::PunchScale(*ball, 0.5f, 1, 3, 0);
  Tween::ShakePosition(*ball, {20, 0}, 1);
  Tween::ShakeRotation(*ball, 10, 1);
  float largest = 0, smallest = 9, farthest = 0;
  // These frames stop at 0.95, before the tweens end, so the extremes are taken while they run.
  for (int32_t i = 0; i < 19; ++i) {
    Pass(0.05);
    largest = std::max(largest, ball->LocalScale().x);
    smallest = std::min(smallest, ball->LocalScale().x);
    farthest = std::max(farthest, std::abs(ball->LocalPosition().x));
    EXPECT_EQ(ball->LocalPosition().y, 0);
  }
  EXPECT_GT(largest, 2.2f);
  EXPECT_GE(smallest, 2);  // without elasticity it swings one way only
  EXPECT_GT(farthest, 5);
  EXPECT_LE(farthest, 20);
  // The comparisons below are exact: the last step has to restore the starting values without a
  // rest from the swings.
  Pass(0.2);
  EXPECT_EQ(ball->LocalScale().x, 2);
  EXPECT_EQ(ball->LocalPosition(), Vector3());
  EXPECT_EQ(ball->LocalRotation(), 0);
}

}  // namespace
