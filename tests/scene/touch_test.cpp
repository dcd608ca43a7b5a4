/*
 * Sends window events to Touches as a finger or a keyboard would and checks which objects hear of
 * them. Events act at once through Do, while holding and the memory of earlier taps need frames in
 * between. Handlers write into one diary and Dragger adds up its movements, so a test can compare
 * both order and distance. Boxes made later lie in front unless depth, a canvas or a drawing order
 * says otherwise.
 */
#include "engine/scene/touch/touch.h"

#include <gmock/gmock.h>

#include "engine/core/run/clock.h"
#include "engine/scene/drawing/camera.h"
#include "engine/scene/drawing/canvas.h"
#include "engine/scene/drawing/sprite_view.h"
#include "engine/scene/objects/surroundings.h"
#include "engine/scene/touch/touch_box.h"
#include "scene_fixture.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

using enum WindowEvent::Kind;

// Shared by the tests of this file, so the fixture empties it before each.
std::vector<std::string> diary;

class Presser : public Component, public IPressHandler, public IClickHandler, public IHoldHandler {
 public:
  void OnPress(Touch&) override { diary.push_back(Owner().Name + " press"); }
  void OnRelease(Touch&) override { diary.push_back(Owner().Name + " release"); }
  void OnClick(Touch&) override { diary.push_back(Owner().Name + " click"); }
  void OnHold(Touch&) override { diary.push_back(Owner().Name + " hold"); }
};

class Dragger : public Component, public IDragHandler {
 public:
  // Putting another object into the touch gives it the rest of the gesture, the first OnDrag
  // included. It gets the end, too, and this one doesn't.
  void OnBeginDrag(Touch& touch) override {
    diary.push_back(Owner().Name + " begin");
    if (HandsOnTo) touch.DragObject = HandsOnTo;
  }
  void OnDrag(Touch& touch) override { Total = Total + touch.Moved; }
  void OnEndDrag(Touch&) override { diary.push_back(Owner().Name + " end"); }
  Vector2 Total;
  Handle<Object> HandsOnTo;
};

// Clips its children to a strip.
class Slot : public Component {
 public:
  // A square of 50 at the object's own origin: a touch at 10 gets through, one at 70 does not.
  void Surround(Surroundings& below) const override { below.ClipTo({0, 0, 50, 50}); }
};

class TouchTest : public SceneTest {
 protected:
  TouchTest() {
    Touches::Begin();
    diary.clear();
    scene = &Enter("Room", [](Scene& built) { Object::Create("camera", built).Add<Camera>(); });
  }
  // A test may end with its finger still down, as AStillFingerHolds does. The cancel ends that
  // touch while the scene is still there, before the base class takes it down.
  ~TouchTest() override { Do({{.What = PointerCancel}}); }

  // In the world, whose middle is that of the screen.
  static Vector2 ToScreen(Vector2 world) { return {world.x + 540, world.y + 960}; }
  static void Do(std::vector<WindowEvent> events) { Touches::Take(events); }
  static void Press(Vector2 at, int32_t finger = 0) {
    Do({{.What = PointerDown, .Finger = finger, .Position = ToScreen(at)}});
  }
  static void Move(Vector2 to, int32_t finger = 0) {
    Do({{.What = PointerMove, .Finger = finger, .Position = ToScreen(to)}});
  }
  // Has no position: the finger lifts where its last event put it, so a test that wants another
  // place moves first.
  static void Release(int32_t finger = 0) { Do({{.What = PointerUp, .Finger = finger}}); }
  static std::vector<std::string> Read() { return std::exchange(diary, {}); }

  // Area counts from the object, which stands at its parent's origin, so for an object without a
  // parent it is also the area in the world.
  Object& AddBox(const std::string& name, Rect area, Object* parent = nullptr) {
    Object& object = parent ? Object::Create(name, *parent) : Object::Create(name, *scene);
    object.Add<TouchBox>().Area = area;
    return object;
  }

  Scene* scene;
};

// The second gesture ends over the cat: the dog still gets its release, but neither gets a click.
TEST_F(TouchTest, AClickNeedsReleaseOverTheSameObject) {
  AddBox("dog", {0, 0, 100, 100}).Add<Presser>();
  AddBox("cat", {200, 0, 100, 100}).Add<Presser>();
  RunFrames();
  Press({10, 10});
  Release();
  EXPECT_THAT(Read(), ElementsAre("dog press", "dog release", "dog click"));
  Press({10, 10});
  Move({210, 10});
  Release();
  EXPECT_THAT(Read(), ElementsAre("dog press", "dog release"));
  Press({500, 500});
  Release();
  EXPECT_THAT(Read(), IsEmpty());
}

TEST_F(TouchTest, WhatIsShrunkToNothingTakesNoTouch) {
  AddBox("dog", {200, 0, 100, 100}).Add<Presser>();
  Object& cat = AddBox("cat", {-50, -50, 100, 100});
  cat.Add<Presser>();
  // A height of zero has no inverse, so a touch can't be converted into the cat's own coordinates.
  // The cat was made later and would be asked first.
  cat.SetLocalScale({1, 0, 1});
  RunFrames();
  Press({210, 10});
  Release();
  EXPECT_THAT(Read(), ElementsAre("dog press", "dog release", "dog click"));
}

struct Reader : Component, IClickHandler {
  // A TappingSince of zero marks a click that goes on from earlier taps at a place where something
  // else lay.
  void OnClick(Touch& touch) override { diary.push_back(Owner().Name + (touch.TappingSince == 0 ? " tapped on" : "")); }
};

// A thumb that goes on tapping after the card has vanished hits the price without having seen it.
// That lasts while the taps follow each other in the same place; a tap elsewhere, or one that
// misses, ends it.
TEST_F(TouchTest, WhoTapsOnQuicklyDoesntSeeWhatComesThere) {
  Object& list = AddBox("list", {0, 0, 300, 300});
  list.Add<Dragger>();
  AddBox("price", {0, 0, 100, 100}, &list).Add<Reader>();
  AddBox("switch", {0, 100, 100, 100}, &list).Add<Reader>();
  AddBox("other", {400, 0, 100, 100}).Add<Reader>();
  Object& card = AddBox("card", {0, 0, 100, 100}, &list);
  card.Add<Reader>();
  RunFrames(100);
  const auto tapAfter = [&](int frames, Vector2 at) {
    RunFrames(frames);
    Press(at);
    Release();
  };
  // The card was made last, so it takes this tap although the price lies under it.
  tapAfter(0, {10, 10});
  card.SetActive(false);
  tapAfter(30, {90, 20});  // a thumb isn't exact
  tapAfter(30, {10, 10});
  tapAfter(30, {410, 10});
  tapAfter(30, {10, 10});
  EXPECT_THAT(Read(), ElementsAre("card", "price tapped on", "price tapped on", "other", "price"));
  tapAfter(30, {150, 50});  // misses it
  tapAfter(30, {10, 10});
  tapAfter(30, {10, 110});
  tapAfter(30, {10, 10});
  EXPECT_THAT(Read(), ElementsAre("price", "switch", "price"));
  card.SetActive(true);
  Press({10, 10});
  Move({10, 80});  // moves the list
  Release();
  // The press before became the list's drag and was no tap, so the card counts as seen.
  tapAfter(20, {10, 10});
  EXPECT_THAT(Read(), ElementsAre("list begin", "list end", "card"));
}

// The first press, at height 130, is just 40 from the second, but nothing covered the price in the
// meantime, so its click is an ordinary one.
TEST_F(TouchTest, WhoMissesAButtonWhereNothingLiesHasSeenIt) {
  AddBox("price", {0, 0, 100, 100}).Add<Reader>();
  RunFrames(100);
  for (const float height : {130.f, 90.f}) {
    Press({10, height});
    Release();
    RunFrames(30);
  }
  EXPECT_THAT(Read(), ElementsAre("price"));
}

// The tap at 130 lies outside the price, yet the card it removes had covered the price as well.
// Hiding and destroying the card must count alike.
TEST_F(TouchTest, WhatIsTappedAwayBesideAButtonCoveredIt) {
  AddBox("panel", {0, 0, 300, 300});
  AddBox("price", {0, 0, 100, 100}).Add<Reader>();
  for (const bool isDestroyed : {false, true}) {
    Object& card = AddBox("card", {0, 0, 300, 300});
    card.Add<Reader>();
    // A long pause, so that the taps of the round before no longer count.
    RunFrames(100);
    Press({10, 130});
    Release();
    isDestroyed ? card.Destroy() : card.SetActive(false);
    RunFrames(30);
    Press({10, 90});
    Release();
    EXPECT_THAT(Read(), ElementsAre("card", "price tapped on"));
  }
}

// The button gets its release as soon as the list begins to drag, not when the finger lifts, and
// no click follows.
TEST_F(TouchTest, APressThatBecameTheListsDragGivesNoClick) {
  Object& list = AddBox("list", {0, 0, 300, 300});
  auto& drag = list.Add<Dragger>();
  AddBox("button", {0, 0, 100, 100}, &list).Add<Presser>();
  RunFrames();
  Press({10, 10});
  Move({15, 10});
  EXPECT_THAT(Read(), ElementsAre("button press"));  // not far enough yet
  Move({50, 40});
  Move({60, 40});
  Release();
  EXPECT_THAT(Read(), ElementsAre("list begin", "button release", "list end"));
  // The way from the press counts from its first unit, the 5 before the drag began included: (60,
  // 40) - (10, 10) = (50, 30).
  EXPECT_NEAR(Distance(drag.Total, {50, 30}), 0, 0.01);
}

// The world never hears a begin, but the single move counts in full for it: 110 - 10 = 100.
TEST_F(TouchTest, AHandlerCanHandTheDragOnToTheWorld) {
  auto& world = AddBox("world", {-500, -500, 1000, 1000}).Add<Dragger>();
  AddBox("drawer", {0, 0, 100, 100}).Add<Dragger>().HandsOnTo = &world.Owner();
  RunFrames();
  Press({10, 10});
  Move({110, 10});
  Release();
  EXPECT_THAT(Read(), ElementsAre("drawer begin", "world end"));
  EXPECT_NEAR(Distance(world.Total, {100, 0}), 0, 0.01);
}

// Once the row is hidden it gets neither release nor end, and the list behind it doesn't inherit
// the drag, though it could handle one.
TEST_F(TouchTest, WhoIsHiddenUnderTheFingerLeavesItsGestureToNobody) {
  Object& list = AddBox("list", {0, 0, 300, 300});
  list.Add<Presser>();
  auto& drag = list.Add<Dragger>();
  Object& row = AddBox("row", {0, 0, 100, 100}, &list);
  row.Add<Dragger>();
  row.Add<Presser>();
  RunFrames();
  Press({10, 10});
  Move({60, 10});
  row.SetActive(false);
  Move({200, 10});
  Release();
  EXPECT_THAT(Read(), ElementsAre("row press", "row begin"));
  EXPECT_EQ(drag.Total, Vector2{});
}

TEST_F(TouchTest, AClickEndsWithTheObjectThatItDestroys) {
  struct Closer : Component, IClickHandler {
    void OnClick(Touch&) override { Owner().Destroy(); }
  };
  Object& button = AddBox("button", {0, 0, 100, 100});
  // Added before the Presser, so it gets the click first. By the Presser's turn the object has
  // ended, and the click stops there.
  button.Add<Closer>();
  button.Add<Presser>();
  RunFrames();
  Press({10, 10});
  Release();
  EXPECT_THAT(Read(), ElementsAre("button press", "button release"));
}

// The popup handles nothing and still lies on top at the release, which is enough to deny the
// click. The release goes to the one who was pressed.
TEST_F(TouchTest, WhatComesUnderARestingFingerTakesTheClickFromWhatLiesBelow) {
  AddBox("dog", {0, 0, 100, 100}).Add<Presser>();
  RunFrames();
  Press({10, 10});
  AddBox("popup", {0, 0, 100, 100});
  RunFrames();
  Release();
  EXPECT_THAT(Read(), ElementsAre("dog press", "dog release"));
}

// Depth decides between boxes of the world, but even a canvas with order -5 comes before them.
TEST_F(TouchTest, TheTopmostIsTouchedTheInterfaceBeforeTheWorld) {
  const auto touched = [&] { return Touches::Find({10, 10}); };
  Object& back = AddBox("back", {0, 0, 100, 100});
  AddBox("front", {0, 0, 100, 100});
  RunFrames();
  EXPECT_EQ(touched()->Name, "front");
  back.SetLocalPosition({0, 0, -1});  // nearer
  EXPECT_EQ(touched()->Name, "back");

  Object& canvas = Object::Create("canvas", *scene);
  auto& settings = canvas.Add<Canvas>();
  settings.Order = -5;
  AddBox("label", {0, 0, 100, 100}, &canvas);
  RunFrames();
  EXPECT_EQ(touched()->Name, "label");
  // A deaf canvas lets the touch through to what lies behind it.
  settings.IsDeaf = true;
  EXPECT_EQ(touched()->Name, "back");
}

// The rug is made later and would win without pictures; with them the higher Order is on top.
TEST_F(TouchTest, APictureIsTouchedInTheOrderInWhichItIsDrawn) {
  AddBox("sofa", {0, 0, 100, 100}).Add<SpriteView>().Order = 5;
  AddBox("rug", {0, 0, 100, 100}).Add<SpriteView>().Order = 1;
  RunFrames();
  EXPECT_EQ(Touches::Find({10, 10})->Name, "sofa");
}

TEST_F(TouchTest, WhatIsClippedAwayCannotBeTouched) {
  Object& slot = Object::Create("slot", *scene);
  slot.Add<Slot>();
  AddBox("card", {0, 0, 100, 100}, &slot);
  RunFrames();
  EXPECT_TRUE(Touches::Find({10, 10}));
  EXPECT_FALSE(Touches::Find({70, 10}));
}

TEST_F(TouchTest, AStillFingerHolds) {
  // The hold is expected between 20 and 40 frames after the press, so time has to follow the
  // frames and not the speed of the machine.
  Clock::SetStepped(true);
  AddBox("dog", {0, 0, 100, 100}).Add<Presser>();
  RunFrames();
  Press({10, 10});
  RunFrames(20);
  EXPECT_THAT(Read(), ElementsAre("dog press"));
  RunFrames(20);
  EXPECT_THAT(Read(), ElementsAre("dog hold"));
  // A hold does not use up the touch: lifting the finger still gives a click.
  Release();
  Press({90, 90});
  Move({10, 10});
  RunFrames(40);
  EXPECT_THAT(Read(), ElementsAre("dog release", "dog click", "dog press"));  // it has wandered
}

// The hand has already held when the second finger comes, so it is let go: the floor gets its
// release without a click. The playing finger then counts as finger 0, whatever number the window
// gave it.
TEST_F(TouchTest, AHandThatRestsOnTheScreenLeavesTheGameToTheFingerThatPlays) {
  Clock::SetStepped(true);
  AddBox("floor", {-500, -500, 1000, 400}).Add<Presser>();
  Dragger& dog = AddBox("dog", {0, 0, 400, 100}).Add<Dragger>();
  RunFrames();
  Press({0, -300});
  RunFrames(40);
  Press({10, 10}, 1);
  Move({0, -250});  // the hand slides a little
  Move({100, 10}, 1);
  ASSERT_EQ(Touches::All().size(), 1);
  EXPECT_EQ(Touches::All()[0].Finger, 0);
  // Only the playing finger's way counts, 100 - 10 = 90; the hand's 50 are left out.
  EXPECT_EQ(dog.Total, Vector2(90, 0));
  Release();  // the hand
  // The window reuses number 0, but within Touches that is now the dog's finger, so this touch
  // becomes 1. Releases still go by the window's numbers: Release(1) ends the dog's drag.
  Press({0, -300});
  EXPECT_EQ(Touches::All()[1].Finger, 1);
  Release(1);
  Release();
  EXPECT_THAT(Read(), ElementsAre("floor press", "floor hold", "floor release", "dog begin", "floor press", "dog end",
                                  "floor release", "floor click"));
}

// WentDown and WentUp hold until the next frame has run, IsDown until the key comes up.
TEST_F(TouchTest, KeysGoDownAndUpForOneFrame) {
  Do({{.What = KeyDown, .Text = "Escape"}});
  EXPECT_TRUE(Touches::WentDown("Escape"));
  RunFrames();
  EXPECT_FALSE(Touches::WentDown("Escape"));
  EXPECT_TRUE(Touches::IsDown("Escape"));
  Do({{.What = KeyUp, .Text = "Escape"}});
  EXPECT_TRUE(Touches::WentUp("Escape"));
  RunFrames();
  EXPECT_FALSE(Touches::WentUp("Escape"));
}

}  // namespace
