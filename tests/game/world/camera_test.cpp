/*
 * Drives a CameraDragger with made-up touch and wheel events and checks the view it reports. Point
 * feeds an event to Touches, RunFrames lets the scene act on it, and the listener on OnViewScroll
 * keeps the last position, size and share for the test to compare. Size is half the height of the
 * view: on this screen a size of 800 shows 1600 units over 1920 pixels, and half the width is size
 * * 1080 / 1920. The last two tests add a touch observer and an edge marker to the same zone.
 */
#include <gmock/gmock.h>

#include "engine/scene/touch/touch_box.h"
#include "tests/scene/scene_fixture.h"
#include "world/view/camera/camera_dragger.h"
#include "world/view/camera/screen_edge_marker.h"
#include "world/view/camera/shared_touch_observer.h"

using testing::FloatNear;

namespace {

// A camera over a zone of 4000 x 1600, on a screen of 1080 x 1920 pixels.
class CameraDraggerTest : public SceneTest, public Tracked {
 protected:
  // Place, Size and Share change only when OnViewScroll is raised, so zeros mean that no view has
  // been reported yet.
  CameraDraggerTest() {
    Touches::Begin();
    Enter("GameScene", [this](Scene& scene) {
      Object& zone = Object::Create("zone", scene);
      Object::Create("background", zone).Add<TouchBox>().Area = {0, 0, 4000, 1600};
      Dragger = &zone.Add<CameraDragger>();
      Dragger->MainCamera = &Object::Create("camera", scene).Add<Camera>();
    });
    Dragger->OnViewScroll.Add(*this, [this](Vector2 position, float size, float share) {
      Place = position;
      Size = size;
      Share = share;
    });
  }
  ~CameraDraggerTest() override {
    // Touches outlive a single test, so fingers still down are cancelled here. The loop walks a
    // copy because the cancels go to the same Touches it reads from.
    for (const Touch& touch : std::vector(Touches::All())) Point(WindowEvent::Kind::PointerCancel, {}, touch.Finger);
  }

  // Puts the camera in the middle of the zone with all of its height in view. Tests also call it
  // again to start a second run from the same place.
  void EnterZone() {
    Dragger->SetBoundingRect({0, 0, 4000, 1600});
    Dragger->SetCameraPosition({2000, 800}, 800);
    RunFrames();
  }
  static void Point(WindowEvent::Kind what, Vector2 at, int32_t finger = 0) {
    const WindowEvent event{.What = what, .Finger = finger, .Position = at};
    Touches::Take({&event, 1});
  }
  // The finger goes to the left by so many pixels in each frame, told in several steps as a phone does.
  static void Drag(float pixelsEachFrame, int frames, int steps = 1, int32_t finger = 0) {
    // The finger stays down at the end, so a test can look before it calls Release. With 24
    // pixels, 20 frames and 4 steps there are 80 moves of 6 pixels, and frames run after every
    // fourth: the same 480 pixels as with one step.
    Vector2 at{900, 900};
    Point(WindowEvent::Kind::PointerDown, at, finger);
    for (int i = 0; i < frames * steps; ++i) {
      at.x -= pixelsEachFrame / static_cast<float>(steps);
      Point(WindowEvent::Kind::PointerMove, at, finger);
      if (i % steps == steps - 1) RunFrames();
    }
  }
  static void Release(int32_t finger = 0) { Point(WindowEvent::Kind::PointerUp, {}, finger); }

  Handle<CameraDragger> Dragger;
  Vector2 Place;
  float Size = 0, Share = 0;
};

TEST_F(CameraDraggerTest, ShowsAllOfAZoneAndNothingElse) {
  Dragger->SetCameraPosition({2000, 800}, 600);
  RunFrames();
  EXPECT_EQ(Size, 0) << "nothing moves before there is a zone";

  EnterZone();
  EXPECT_EQ(Size, 800);
  // Both coordinates lie outside and are brought back so that the view ends at the zone's edge:
  // half the width is 600 * 1080 / 1920 = 337.5, and the highest centre is 1600 - 600 = 1000.
  Dragger->SetCameraPosition({-500, 5000}, 600);
  EXPECT_EQ(Size, 600);
  EXPECT_EQ(Place, (Vector2{337.5f, 1000}));
  EXPECT_FLOAT_EQ(Share, 337.5f / 4000);
  // A size of 10 is raised to 500, the smallest. Half the width is then 281.25, which the right
  // edge takes off 4000.
  Dragger->SetCameraPosition({9000, 800}, 10);
  EXPECT_EQ(Size, 500);
  EXPECT_EQ(Place, (Vector2{4000 - 281.25f, 800}));

  Dragger->SetBoundingRect({100, 0, 540, 5000});  // too narrow for the smallest view
  // The zone's width wins over the smallest size: half of 540 is 270, and 270 * 1920 / 1080 = 480.
  // The centre can then only be 100 + 270 = 370.
  EXPECT_EQ(Size, 480);
  EXPECT_EQ(Place.x, 370);
}

TEST_F(CameraDraggerTest, FollowsTheFingerAndGlidesToRest) {
  EnterZone();
  Drag(30, 20);
  const float dragged = Place.x;
  // The finger went 600 pixels, and a pixel is 800 / 960 of a unit, which makes 500 units. The
  // camera has to be beyond 2500.
  EXPECT_GT(dragged, 2000 + 20 * 30 * 800 / 960.f);
  Release();
  RunFrames(10);
  const float gliding = Place.x;
  EXPECT_GT(gliding, dragged + 10);
  RunFrames(120);
  const float still = Place.x;
  RunFrames(60);
  EXPECT_GT(still, gliding);
  EXPECT_THAT(Place.x, FloatNear(still, 0.01f));
}

TEST_F(CameraDraggerTest, GoesAsFarHoweverOftenThePhoneReports) {
  EnterZone();
  Drag(24, 20);
  const float once = Place.x;
  Release();
  // Lets the glide run out, or it would carry on into the second run and spoil the comparison.
  RunFrames(200);
  EnterZone();
  Drag(24, 20, 4);
  EXPECT_THAT(Place.x, FloatNear(once, 1));
}

TEST_F(CameraDraggerTest, StaysCalmInSlowFrames) {
  EnterZone();
  Drag(30, 20);
  const float dragged = Place.x;
  // Long frames without a new move: the view may still catch up with the finger, but it must not
  // jump back, and after five of them it has to stand exactly still.
  for (int i = 0; i < 5; ++i) Frame::Run(0.3);  // with the finger still down
  EXPECT_GE(Place.x, dragged);
  const float held = Place.x;
  Frame::Run(0.3);
  EXPECT_EQ(Place.x, held);
}

TEST_F(CameraDraggerTest, ZoomsWithTwoFingersAndTheWheelUnlessItIsLocked) {
  EnterZone();
  // The fingers lie evenly on both sides of x = 500, so their middle stays put while the distance
  // changes. The first is moved before the second, and frames run once both have arrived.
  const auto pinch = [](float from, float to) {
    Point(WindowEvent::Kind::PointerDown, {500 - from / 2, 900}, 0);
    Point(WindowEvent::Kind::PointerDown, {500 + from / 2, 900}, 1);
    RunFrames();
    Point(WindowEvent::Kind::PointerMove, {500 - to / 2, 900}, 0);
    Point(WindowEvent::Kind::PointerMove, {500 + to / 2, 900}, 1);
    RunFrames();
    Release(0);
    Release(1);
  };
  const auto turnWheel = [](float notches) {
    const WindowEvent event{.What = WindowEvent::Kind::Wheel, .Position = {500, 900}, .Wheel = notches};
    Touches::Take({&event, 1});
    RunFrames();
  };
  pinch(200, 500);
  // The size changes by half of what the distance does: 300 pixels wider takes 150 off 800, and
  // 100 narrower adds 50 to 650.
  EXPECT_EQ(Size, 650);
  EXPECT_EQ(Place.x, 2000) << "the fingers' own way doesn't count";
  pinch(500, 400);
  EXPECT_EQ(Size, 700);
  turnWheel(2);
  turnWheel(0.5f);  // of a fine wheel
  // Two and a half notches take off 87.5, which is 35 for a whole one; a part of a notch counts in
  // proportion.
  EXPECT_EQ(Size, 612.5f);

  Object& card = Object::Create("card", Scenes::Current());
  card.Add<TouchBox>().Area = {0, 0, 4000, 1600};
  RunFrames();
  pinch(200, 500);
  EXPECT_EQ(Size, 612.5f) << "the fingers are on the card, not on the room";
  // Has to go before the drags below, since it covers the zone and would keep their touches.
  card.Destroy();

  Dragger->LockCamera(true);
  pinch(200, 500);
  turnWheel(3);
  Drag(30, 10);
  Release();
  EXPECT_EQ(Size, 612.5f);
  EXPECT_EQ(Place.x, 2000);
  Dragger->LockCamera(false);
  Drag(30, 10, 1, 1);
  EXPECT_EQ(Place.x, 2000) << "a second finger alone moves nothing";
}

TEST_F(CameraDraggerTest, GoesWhereTheGameSendsIt) {
  EnterZone();
  int arrived = 0;
  Dragger->MoveToPoint({3000, 800}, 1000, [&] { ++arrived; });
  RunFrames(30);
  // Half of the 1000 units after 30 frames, so at a speed of 1000 the journey takes about 60. The
  // drag that follows falls into its second half and must neither stop nor shift it.
  EXPECT_THAT(Place.x, FloatNear(2500, 20));
  Drag(30, 5);
  Release();
  EXPECT_EQ(arrived, 0);
  RunFrames(30);
  EXPECT_EQ(arrived, 1);
  EXPECT_EQ(Place.x, 3000) << "the player didn't get in between";

  Dragger->MoveToPoint({3000, 0}, 0, [&] { ++arrived; });  // no way to go sideways takes no time
  RunFrames(1);
  EXPECT_EQ(arrived, 2);

  Dragger->ZoomToPoint({1000, 700}, [&] { ++arrived; });
  RunFrames(31);
  EXPECT_EQ(arrived, 3);
  // Zooming in ends at the smallest size. With 500 units to each side of it, a height of 700 fits
  // into the zone and isn't corrected.
  EXPECT_EQ(Size, 500);
  EXPECT_EQ(Place, (Vector2{1000, 700}));
}

TEST_F(CameraDraggerTest, TheTouchObserverFollowsOneFingerHoweverQuick) {
  using enum WindowEvent::Kind;
  auto& observer = Dragger->Owner().Add<SharedTouchObserver>();
  std::string heard;
  // Writes the event and its x into one text, so that a comparison covers the order as well as the
  // places.
  const auto note = [&](const char* what) {
    return [&heard, what](Vector2 at) { heard += what + ToText(at.x) + " "; };
  };
  observer.OnTouchDown.Add(*this, note("down"));
  observer.OnTouchMove.Add(*this, note("move"));
  observer.OnTouchUp.Add(*this, note("up"));
  // Hands over all events before frames run, then returns what was heard and empties it, so each
  // expectation sees just its own events.
  const auto inAFrame = [&](std::initializer_list<std::tuple<WindowEvent::Kind, float, int32_t>> events) {
    for (const auto& [what, x, finger] : events) Point(what, {x, 0}, finger);
    RunFrames();
    return std::exchange(heard, {});
  };
  EXPECT_EQ(inAFrame({{PointerDown, 1, 0}, {PointerUp, 1, 0}}), "down1 up1 ");
  EXPECT_EQ(inAFrame({{PointerDown, 2, 0}}), "down2 ");
  EXPECT_EQ(inAFrame({}), "");
  EXPECT_EQ(inAFrame({{PointerMove, 3, 0}, {PointerUp, 3, 0}, {PointerDown, 4, 0}}), "move3 up3 down4 ");
  observer.CancelDragging();
  EXPECT_EQ(inAFrame({{PointerMove, 5, 0}}), "");
  // A cancelled drag still gets its end, but at 4, the last place that was told, and not at 5,
  // where the finger really left.
  EXPECT_EQ(inAFrame({{PointerUp, 5, 0}}), "up4 ");
  // Two fingers that come down together are no single touch: neither their coming nor their going
  // is told.
  EXPECT_EQ(inAFrame({{PointerDown, 6, 0}, {PointerDown, 7, 1}}), "");
  EXPECT_EQ(inAFrame({{PointerUp, 6, 0}, {PointerUp, 7, 1}}), "");
}

TEST_F(CameraDraggerTest, AMarkerWaitsAtTheEdgeBehindWhichItsSubjectIs) {
  EnterZone();
  Dragger->SetCameraPosition({2000, 800}, 640);  // from 1640 160 to 2360 1440
  Object& subject = Object::Create("dog", Dragger->Owner());
  auto& marker = Object::Create("bubble", subject).Add<ScreenEdgeMarker>();
  marker.Subject = &subject;
  marker.SideLift = 100;
  // Each row holds the subject's place, the marker's and its scale. In view the marker sits on the
  // subject; past the lower or upper edge it stands at the middle of that edge, 100 or 200 units
  // inside. The fourth subject is outside on two sides and the left edge wins. At the sides the
  // height is the same for subjects at 1500 and 800, and on the right the scale is negative, which
  // mirrors the marker.
  const std::tuple<Vector2, Vector2, float> places[] = {{{1700, 300}, {1700, 300}, 0.5f},
                                                        {{1700, 100}, {2000, 260}, 0.5f},
                                                        {{1700, 1500}, {2000, 1240}, 0.5f},
                                                        {{100, 1500}, {1640, 638.8f}, 0.5f},
                                                        {{3000, 800}, {2360, 638.8f}, -0.5f}};
  for (const auto& [at, expected, scale] : places) {
    subject.SetPosition(at);
    RunFrames();
    EXPECT_LT(Distance(marker.Owner().Position(), expected), 0.01f) << at.x << " " << at.y;
    EXPECT_EQ(marker.Owner().LocalScale().x, scale);
  }
}

}  // namespace
