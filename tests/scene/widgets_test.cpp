/*
 * Puts widgets on a canvas, moves one finger or types on a keyboard, and checks states, events and
 * places. Make hangs an element from the canvas's lower left corner or from a parent; the form
 * with a widget also runs a frame. Touches act at once, while sinking, gliding and springing back
 * need frames. World coordinates count from the middle of the screen, so a canvas place is 540 and
 * 960 less there. Derived fixtures add scroll areas and a text field.
 */
#include <SDL2/SDL.h>
#include <gmock/gmock.h>

#include "engine/scene/drawing/alpha_group.h"
#include "engine/scene/drawing/camera.h"
#include "engine/scene/drawing/canvas.h"
#include "engine/scene/drawing/clip.h"
#include "engine/scene/drawing/display.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/layout/line_group.h"
#include "engine/scene/objects/own_order.h"
#include "engine/scene/widgets/button.h"
#include "engine/scene/widgets/progress_bar.h"
#include "engine/scene/widgets/scroll_area.h"
#include "engine/scene/widgets/slider.h"
#include "engine/scene/widgets/text_field.h"
#include "engine/scene/widgets/toggle.h"
#include "scene_fixture.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

using enum WindowEvent::Kind;

// Elements on a canvas that fills a screen of 1080 x 1920, and one finger. Places count from the
// canvas's lower left corner.
class WidgetsTest : public SceneTest {
 protected:
  // _scene is a member with an initialiser, so the scene has been entered before this body runs.
  WidgetsTest() {
    Touches::Begin();
    RunFrames();
  }
  ~WidgetsTest() override { Send({.What = PointerCancel}); }

  Object& Make(Rect area, Object* parent = nullptr) {
    Object& object = Object::Create("element", parent ? *parent : *_scene.Find("canvas"));
    auto& rect = object.Add<RectTransform>();
    // With both anchors in one point the size delta is the size itself. Together with the pivot in
    // the corner this makes the area's numbers hold as they stand, for a child within its parent
    // as well.
    rect.SetAnchors({0, 0}, {0, 0});
    rect.SetPivot({0, 0});
    rect.SetSizeDelta({area.width, area.height});
    rect.SetAnchoredPosition({area.x, area.y});
    return object;
  }
  template <class Widget>
  Widget& Make(Rect area, Object* parent = nullptr) {
    Widget& widget = Make(area, parent).template Add<Widget>();
    RunFrames();
    return widget;
  }

  // A test that opens it closes it. One window lasts: the graphics driver loses memory whenever it is unloaded.
  static void OpenDisplay() {
    // A static inside the function: made at the first call and never deleted, so later displays
    // open and close beside it.
    static const Window& lasting = *new Window("", Window::Kind::Offscreen, {1, 1});
    Display::Open(std::make_unique<Window>("", Window::Kind::Offscreen, lasting.Size()), Display::Draws::WhenAsked);
  }

  static void Send(WindowEvent event) { Touches::Take({&event, 1}); }
  // The pointer arrives before it goes down, so a widget is hovered first, as with a mouse.
  static void Press(Vector2 at) {
    Send({.What = PointerMove, .Position = at}), Send({.What = PointerDown, .Position = at});
  }
  static void Move(Vector2 to) { Send({.What = PointerMove, .Position = to}); }
  static void Release(Vector2 at) { Send({.What = PointerUp, .Position = at}); }
  static void Tap(Vector2 at) { Press(at), Release(at); }
  static void Type(const std::string& text) { Send({.What = Text, .Text = text}); }
  // Down and up come within the same frame. A key that has to stay down, such as Ctrl, is sent by
  // hand.
  static void Key(const std::string& name) {
    Send({.What = KeyDown, .Text = name}), Send({.What = KeyUp, .Text = name});
  }

  Scene& _scene = Enter("Window", [](Scene& built) {
    Object::Create("camera", built).Add<Camera>();
    Object::Create("canvas", built).Add<Canvas>();
  });
  std::vector<std::string> _heard;
};

// A finger that leaves while down shows Normal and regains Pressed on its return. Selecting waits
// for the release and then wins over hovering; Off wins over all of these.
TEST_F(WidgetsTest, AButtonGoesThroughItsStates) {
  auto& button = Make<Button>({100, 100, 200, 100});
  Move({150, 150});
  EXPECT_EQ(button.GetState(), Button::State::Hovered);
  Press({150, 150});
  EXPECT_EQ(button.GetState(), Button::State::Pressed);
  Move({600, 600});
  EXPECT_EQ(button.GetState(), Button::State::Normal);
  Move({150, 150});
  EXPECT_EQ(button.GetState(), Button::State::Pressed);
  button.SetSelected(true);
  Release({150, 150});
  EXPECT_EQ(button.GetState(), Button::State::Selected);
  button.SetUsable(false);
  EXPECT_EQ(button.GetState(), Button::State::Off);
}

TEST_F(WidgetsTest, OnlyAUsableButtonClicksAndItMayDestroyItsWindow) {
  Object& window = Make({0, 0, 1080, 1920});
  auto& button = Make<Button>({100, 100, 200, 100}, &window);
  // The scene owns the listener, for the window with the button is destroyed inside the call.
  button.Clicked.Add(_scene, [&] {
    _heard.push_back("click");
    window.Destroy();
  });
  button.SetUsable(false);
  Tap({150, 150});
  EXPECT_THAT(_heard, IsEmpty());
  button.SetUsable(true);
  Tap({150, 150});
  // No frame has run since the destroy, so the button still has its memory but must not click
  // again.
  Tap({150, 150});
  EXPECT_THAT(_heard, ElementsAre("click"));
}

// The button covers 100 to 140 both ways. A touch at (80, 160), 20 outside, still counts; one at
// (70, 160), 30 to its left, doesn't.
TEST_F(WidgetsTest, ASmallButtonTakesTouchesBesideItAndAPressSinksItWithoutMovingItsPlace) {
  auto& button = Make<Button>({100, 100, 40, 40});
  button.Clicked.Add(_scene, [&] { _heard.push_back("click"); });
  Tap({80, 160});
  Tap({70, 160});
  EXPECT_EQ(_heard.size(), 1);
  const Vector2 place = button.Owner().GetRect()->AnchoredPosition();
  Press({120, 120});
  RunFrames(10);
  // It sinks by 7, from 100 to 93. Only the position shown changes; the anchored one stays, so a
  // layout that reads it isn't disturbed.
  EXPECT_FLOAT_EQ(button.Owner().Position().y, 93 - 960);
  EXPECT_EQ(button.Owner().GetRect()->AnchoredPosition(), place);
  Release({120, 120});
  RunFrames(15);
  EXPECT_FLOAT_EQ(button.Owner().Position().y, 100 - 960);
}

// The finger is 2 below the upper edge at 200. Had the area for touches sunk by 7 as well, the
// edge would be at 193 and the next move would count as leaving.
TEST_F(WidgetsTest, AButtonDoesNotSinkAwayFromAFingerOnItsEdge) {
  auto& button = Make<Button>({100, 100, 200, 100});
  button.Clicked.Add(_scene, [&] { _heard.push_back("click"); });
  Press({150, 198});
  RunFrames(10);
  Move({151, 198});
  EXPECT_EQ(button.GetState(), Button::State::Pressed);
  Release({151, 198});
  EXPECT_EQ(_heard.size(), 1);
}

// The button's own image takes OffShade and is not dimmed on top of that, which would pale it
// twice; the parts inside it are dimmed.
TEST_F(WidgetsTest, PartsOfAnUnusableButtonArePaleAndItsImageShowsTheStatesPicture) {
  Object& element = Make({0, 0, 100, 100});
  auto& own = element.Add<Image>();
  auto& icon = Make<Image>({0, 0, 50, 50}, &element);
  auto& button = element.Add<Button>();
  button.OffShade = {0.5f, 0.5f, 0.5f, 1};
  button.SetUsable(false);
  RunFrames(10);
  EXPECT_TRUE(icon.IsDimmed);
  EXPECT_FALSE(own.IsDimmed);
  EXPECT_EQ(own.Shade, button.OffShade);
  button.SetUsable(true);
  RunFrames(10);
  EXPECT_FALSE(icon.IsDimmed);
  EXPECT_EQ(own.Shade, Color());
}

// Indices follow the order in which the toggles were made. A second tap on the chosen one neither
// turns it off nor reports it again, but a choice made by code is reported like a tap.
TEST_F(WidgetsTest, OneToggleOfAGroupIsOnAndShowsItsPage) {
  Object& tabs = Make({0, 0, 1080, 100});
  auto& group = tabs.Add<ToggleGroup>();
  group.Chosen.Add(_scene, [&](int32_t index) { _heard.push_back(std::to_string(index)); });
  Object& page = Make({0, 200, 100, 100});
  // Only the second toggle, at 300, has a page; the first shows that a toggle without one works,
  // too.
  for (const float x : {0.f, 300.f}) Make<Toggle>({x, 0, 200, 100}, &tabs).Page = x ? &page : nullptr;
  EXPECT_EQ(group.Current(), -1);
  Tap({50, 50});
  EXPECT_EQ(group.Current(), 0);
  Tap({50, 50});  // stays on
  Tap({350, 50});
  EXPECT_TRUE(page.IsActive());
  group.Choose(0);
  EXPECT_FALSE(page.IsActive());
  EXPECT_THAT(_heard, ElementsAre("0", "1", "0"));
}

TEST_F(WidgetsTest, ASliderFollowsTheFingerWithinItsLimits) {
  auto& slider = Make<Slider>({100, 100, 200, 40});
  slider.Most = 10;
  slider.IsWhole = true;
  slider.Changed.Add(_scene, [&](float value) { _heard.push_back(std::to_string(static_cast<int>(value))); });
  Make<Image>({100, 100, 200, 40}, &slider.Owner()).Owner().GetRect()->Stretch();
  RunFrames();
  Press({151, 120});
  Move({199, 120});
  Move({201, 120});
  Move({900, 120});
  Release({900, 120});
  EXPECT_THAT(_heard, ElementsAre("3", "5", "10"));
}

// Both buttons cover the same place, and the later one wins until the first gets an order. (-500,
// -900) in the world is (40, 60) on the canvas.
TEST_F(WidgetsTest, AnElementWithAnOrderOfItsOwnLiesAboveLaterOnes) {
  auto& lifted = Make<Button>({0, 0, 200, 200});
  Make<Button>({0, 0, 200, 200});
  EXPECT_FALSE(Touches::Find(Vector2{-500, -900}) == Handle(&lifted.Owner()));
  lifted.Owner().Add<OwnOrder>().Order = 1;
  EXPECT_TRUE(Touches::Find(Vector2{-500, -900}) == Handle(&lifted.Owner()));
}

class ScrollTest : public WidgetsTest {
 protected:
  // The content hangs from the view's upper left corner, so its anchored y is how far it has been
  // scrolled: 0 at the top, content height less view height at the end. It scrolls only in
  // directions in which it is larger than the view.
  ScrollArea& MakeArea(Rect place, Vector2 content, Object* parent = nullptr) {
    Object& view = Make(place, parent);
    view.Add<Image>();
    view.Add<Clip>();
    auto& area = view.Add<ScrollArea>();
    Object& inside = Make({0, 0, content.x, content.y}, &view);
    inside.GetRect()->SetAnchors({0, 1}, {0, 1});
    inside.GetRect()->SetPivot({0, 1});
    inside.GetRect()->SetAnchoredPosition({});
    area.Content = inside.GetRect();
    area.Horizontal = content.x > place.width;
    area.Vertical = content.y > place.height;
    RunFrames();
    return area;
  }
  static float TopOf(const ScrollArea& area) { return area.Content->AnchoredPosition().y; }
};

// The range is 900 - 500 = 400. Within it the content moves as far as the finger, 300 - 100 = 200.
// Beyond the end it follows less: the finger has moved 600, yet the content stays below 560, and
// it returns to 400 after the release.
TEST_F(ScrollTest, ContentFollowsTheFingerAndSpringsBackFromItsEnds) {
  auto& area = MakeArea({0, 0, 400, 500}, {400, 900});
  Press({200, 100});
  Move({200, 150});
  Move({200, 300});
  EXPECT_NEAR(TopOf(area), 200, 0.01);
  Move({200, 700});  // 200 beyond the end
  EXPECT_GT(TopOf(area), 420);
  EXPECT_LT(TopOf(area), 560);
  Release({200, 700});
  RunFrames(120);
  EXPECT_FLOAT_EQ(TopOf(area), 400);
  EXPECT_FLOAT_EQ(area.Share().y, 1);
}

// The slider lies at 200 to 500 on the screen, and the press sets its value at once. The finger
// then moves 60 up and only 5 across, so the area takes the drag and the slider goes back to the
// value it had before.
TEST_F(ScrollTest, WhoScrollsFromASliderChangesNothing) {
  auto& area = MakeArea({0, 0, 400, 500}, {400, 900});
  auto& slider = Make<Slider>({0, 600, 400, 300}, &area.Content->Owner());
  Make<Image>({0, 0, 400, 300}, &slider.Owner());
  RunFrames();
  Press({200, 300});
  EXPECT_GT(slider.Value(), 0);
  Move({205, 360});
  Release({205, 360});
  EXPECT_EQ(slider.Value(), 0);
  EXPECT_NEAR(TopOf(area), 60, 0.01);
}

// Content of 100 in a view of 400 stands at (400 - 100) / 2 = 150. Once it is 900 wide there is no
// room left over, and it begins at 0.
TEST_F(ScrollTest, AFewThingsCanStandInTheMiddleUntilTheyFillTheView) {
  auto& area = MakeArea({0, 0, 400, 500}, {100, 500});
  // MakeArea left this off, as the content is narrower than the view.
  area.Horizontal = area.IsCentered = true;
  RunFrames(120);
  EXPECT_FLOAT_EQ(area.Content->AnchoredPosition().x, 150);
  area.Content->SetSize({900, 500});
  RunFrames(120);
  EXPECT_FLOAT_EQ(area.Content->AnchoredPosition().x, 0);
}

TEST_F(ScrollTest, APushGoesOnAndATouchStopsIt) {
  auto& area = MakeArea({0, 0, 400, 500}, {400, 9000});
  Press({200, 100});
  // A frame after each move gives the push its speed, 30 units a frame; moves within a single
  // frame would have none to measure.
  for (float y = 100; y <= 400; y += 30) Move({200, y}), RunFrames();
  Release({200, 400});
  const float released = TopOf(area);
  RunFrames(10);
  const float flying = TopOf(area);
  EXPECT_GT(flying, released + 100);
  Press({200, 300});
  RunFrames();
  // Taken one frame after the press; from here on the content must not move, though the finger
  // still rests on it.
  const float stopped = TopOf(area);
  RunFrames(10);
  EXPECT_FLOAT_EQ(TopOf(area), stopped);
  EXPECT_LT(stopped, 9000);
}

// The button fills the content, so a tap that doesn't click was held back by the area. It must
// hold back for all three reasons to move: a glide, a spring back from an end and a ScrollTo. Once
// the content rests, taps click again.
TEST_F(ScrollTest, WhoStopsAGlidingListTapsNothingInIt) {
  auto& area = MakeArea({0, 0, 400, 500}, {400, 9000});
  auto& button = Make<Button>({0, 0, 400, 9000}, &area.Content->Owner());
  Make<Image>({0, 0, 400, 9000}, &button.Owner());
  int clicks = 0;
  button.Clicked.Add(button, [&] { ++clicks; });
  const auto tap = [&] {
    Press({200, 300});
    Release({200, 300});  // within the same frame
    // Hands over the count and sets it to zero, so each tap is judged alone.
    return std::exchange(clicks, 0);
  };
  EXPECT_EQ(tap(), 1);
  Press({200, 100});
  for (float y = 100; y <= 400; y += 30) Move({200, y}), RunFrames();
  Release({200, 400});
  RunFrames(10);
  EXPECT_EQ(tap(), 0);
  EXPECT_EQ(tap(), 1);
  area.SetShare({0, 0});
  Press({200, 400});
  // From the top, 200 down pulls the content beyond its upper end, from where it springs back.
  Move({200, 200});
  Release({200, 200});
  RunFrames(5);
  EXPECT_EQ(tap(), 0) << "it springs back from its end";
  RunFrames(60);
  EXPECT_EQ(tap(), 1);
  area.ScrollTo(Make({0, 0, 400, 100}, &area.Content->Owner()));
  RunFrames(5);
  EXPECT_EQ(tap(), 0) << "it is on its way";
  RunFrames(60);
  EXPECT_EQ(tap(), 1);
}

// The inner area scrolls only sideways. A move of (5, 60) is mostly upward and goes to the outer
// one; (-60, 5) stays inside and gives a share of 60 / (1000 - 400) = 0.1.
TEST_F(ScrollTest, ADragAcrossGoesToTheAreaAroundIt) {
  auto& outer = MakeArea({0, 0, 400, 500}, {400, 900});
  auto& inner = MakeArea({0, 600, 400, 300}, {1000, 300}, &outer.Content->Owner());
  Press({200, 300});
  Move({205, 360});
  Release({205, 360});
  EXPECT_NEAR(TopOf(outer), 60, 0.01);
  EXPECT_FLOAT_EQ(inner.Share().x, 0);
  // Lets the outer area come to rest, for the place noted next must not change by itself.
  RunFrames(60);
  const float before = TopOf(outer);
  Press({200, 300});
  Move({140, 305});
  EXPECT_FLOAT_EQ(inner.Share().x, 0.1f);
  EXPECT_FLOAT_EQ(TopOf(outer), before);
}

// Keeps its drags, and lets the list around it know of them.
struct PassingCell : Component, IDragHandler {
  // Passing starts at the parent; starting at the owner would come back to this handler.
  void OnBeginDrag(Touch& touch) override { Touches::Pass(Owner().Parent(), &IDragHandler::OnBeginDrag, touch); }
  void OnDrag(Touch& touch) override {
    Touches::Pass(Owner().Parent(), &IDragHandler::OnDrag, touch);
    // Comes after the passing, so the area still hears of the last movement before the drag is
    // dropped.
    if (GivesUp) touch.DragObject = nullptr;
  }
  void OnEndDrag(Touch& touch) override {
    ++Ends;
    Touches::Pass(Owner().Parent(), &IDragHandler::OnEndDrag, touch);
  }
  bool GivesUp = false;
  int Ends = 0;
};

// The same gesture is made in both areas, the second through the cell. A drag of 300 that ends
// beyond 800 shows that each has glided, and they must come out alike.
TEST_F(ScrollTest, APassedDragGlidesLikeItsOwn) {
  auto& own = MakeArea({0, 0, 400, 500}, {400, 9000});
  auto& passed = MakeArea({500, 0, 400, 500}, {400, 9000});
  // Gives the finger something to hit on the content itself, where the cell is.
  passed.Content->Owner().Add<Image>();
  passed.Content->Owner().Add<PassingCell>();
  for (const float x : {200.f, 700.f}) {
    RunFrames();
    Press({x, 100});
    for (float y = 100; y <= 400; y += 30) Move({x, y}), RunFrames();
    Release({x, 400});
    RunFrames(300);
  }
  EXPECT_GT(TopOf(own), 800);
  EXPECT_NEAR(TopOf(passed), TopOf(own), 1);
}

// The content is pulled 200 beyond its upper end and has to stay out for as long as the finger is
// down, even without new moves. Clearing the drag object lets it spring back while the finger is
// still there.
TEST_F(ScrollTest, APassedDragHoldsItBeyondAnEndUntilItIsCleared) {
  auto& area = MakeArea({0, 0, 400, 500}, {400, 900});
  area.Content->Owner().Add<Image>();
  auto& cell = area.Content->Owner().Add<PassingCell>();
  RunFrames();
  Press({200, 400});
  Move({200, 200});
  RunFrames(60);
  EXPECT_LT(TopOf(area), -50);
  cell.GivesUp = true;
  // GivesUp is read in OnDrag, so it takes one more move to have an effect.
  Move({200, 199});
  RunFrames(120);
  EXPECT_NEAR(TopOf(area), 0, 0.01);
}

// The outer area scrolls by the 60, yet the drag still belongs to the cell, which gets its end
// exactly once.
TEST_F(ScrollTest, APassedDragAcrossStaysTheCells) {
  auto& outer = MakeArea({0, 0, 400, 500}, {400, 900});
  auto& inner = MakeArea({0, 600, 400, 300}, {1000, 300}, &outer.Content->Owner());
  inner.Content->Owner().Add<Image>();
  auto& cell = inner.Content->Owner().Add<PassingCell>();
  RunFrames();
  Press({200, 300});
  Move({205, 360});
  Release({205, 360});
  EXPECT_NEAR(TopOf(outer), 60, 0.01);
  EXPECT_FLOAT_EQ(inner.Share().x, 0);
  EXPECT_EQ(cell.Ends, 1);
}

// Scrolls just as far as needed. The lowest element needs the end at 400; the one at 700 to 800
// has its upper edge 900 - 800 = 100 below the content's top, so scrolling back to 100 shows it.
TEST_F(ScrollTest, ScrollToBringsAnElementIntoSight) {
  auto& area = MakeArea({0, 0, 400, 500}, {400, 900});
  Object& last = Make({0, 0, 400, 100}, &area.Content->Owner());  // the lowest
  // With a time of 0 the content is there when the call returns, without a frame.
  area.ScrollTo(last, 0);
  EXPECT_FLOAT_EQ(TopOf(area), 400);
  area.ScrollTo(last);
  RunFrames(30);
  EXPECT_FLOAT_EQ(TopOf(area), 400);
  area.ScrollTo(Make({0, 700, 400, 100}, &area.Content->Owner()));
  RunFrames(30);
  EXPECT_FLOAT_EQ(TopOf(area), 100);
}

// The view covers 200 to 700 and the button lies at 100 to 200 on the screen, out of sight but
// under the first tap. Scrolled to the end it moves up by 400, to 500 to 600, where 550 hits it.
TEST_F(ScrollTest, WhatIsClippedAwayOrDeafTakesNoTouches) {
  auto& area = MakeArea({0, 200, 400, 500}, {400, 900});
  auto& button = Make<Button>({0, 300, 400, 100}, &area.Content->Owner());  // right below the view
  button.Clicked.Add(_scene, [&] { _heard.push_back("click"); });
  Tap({200, 150});
  EXPECT_THAT(_heard, IsEmpty());
  area.SetShare({0, 1});
  Tap({200, 550});
  EXPECT_EQ(_heard.size(), 1);
  area.Owner().Add<AlphaGroup>().IsDeaf = true;
  Tap({200, 550});
  EXPECT_EQ(_heard.size(), 1);
}

class TextFieldTest : public WidgetsTest {
 protected:
  TextFieldTest() {
    _field.Letters = &Make<Label>({0, 0, 300, 80}, &_field.Owner());
    _field.Owner().Add<Image>();
    _field.Changed.Add(_scene, [&](const std::string& text) { _heard.push_back(text); });
    RunFrames();
  }
  // Made before the constructor's body, on the scene that the base class has entered; the body
  // then gives it its label and listener.
  TextField& _field = Make<TextField>({100, 100, 300, 80});
};

// "Büro" loses the r before the caret and then the B at the start, which leaves "üo". Steps go by
// letters, not bytes, as ü has two in UTF-8. The line break is left out, and moving the caret
// reports nothing.
TEST_F(TextFieldTest, LettersGoWhereTheCaretStandsAndOnlyWithTheFocus) {
  Type("x");
  Tap({150, 150});
  Type("Bü");
  Type("ro");
  Key("Left");
  Key("Backspace");
  Key("Home");
  Key("Delete");
  Type("日本\n");
  Tap({900, 900});
  Type("x");
  EXPECT_EQ(_field.Text(), "日本üo");
  EXPECT_EQ(_field.Letters->Text(), "日本üo");
  EXPECT_THAT(_heard, ElementsAre("Bü", "Büro", "Büo", "üo", "日本üo"));
  EXPECT_FALSE(_field.HasFocus());
}

// Each draft replaces the one before it at the caret. Typed text takes its place, an empty draft
// removes it, leaving the field keeps it as text, and SetText drops it.
TEST_F(TextFieldTest, AnInputMethodChangesItsDraftUntilItIsConfirmedOrTheFieldIsLeft) {
  const auto draft = [](const std::string& text) { Send({.What = Draft, .Text = text, .Caret = 0}); };
  _field.SetText("ab");
  _field.Focus();
  Key("Left");
  for (const char* text : {"に", "にほん", "日本"}) draft(text);
  EXPECT_EQ(_field.Text(), "a日本b");
  Type("日本");
  draft("");
  draft("ご");
  draft("");
  EXPECT_EQ(_field.Text(), "a日本b");
  draft("語");
  Tap({900, 900});
  _field.Focus();
  // After the renewed focus the caret stands at the end, so the letter follows the b.
  draft("c");
  EXPECT_EQ(_field.Text(), "a日本語bc");
  _field.SetText("d");
  draft("e");
  Press({150, 150});
  RunFrames(40);
  Release({150, 150});  // that marks all
  Type("f");
  // The f replaces the open draft e alone. The d stays, although a long touch came before.
  EXPECT_EQ(_field.Text(), "df");
}

// The field takes the first Escape, ends typing and keeps its text. Without the focus it leaves
// the second to others.
TEST_F(TextFieldTest, TheBackKeyLeavesTheFieldBeforeAnythingElse) {
  _field.Focus();
  Type("Biscuit");
  Key("Escape");
  EXPECT_FALSE(_field.HasFocus() || Touches::WentDown("Escape"));
  EXPECT_EQ(_field.Text(), "Biscuit");
  RunFrames();
  Key("Escape");
  EXPECT_TRUE(Touches::WentDown("Escape"));
}

// The marked "Captain" is replaced, and of the new text the first 5 letters stay, the space
// counted. A further letter is dropped.
TEST_F(TextFieldTest, ALongTouchMarksAllAndTheLengthIsLimited) {
  _field.SetText("Captain");
  _field.MostLetters = 5;
  Press({150, 150});
  RunFrames(40);
  Release({150, 150});
  Type("Mrs Tuppence");
  EXPECT_EQ(_field.Text(), "Mrs T");
  Type("u");
  EXPECT_EQ(_field.Text(), "Mrs T");
}

TEST_F(TextFieldTest, ControlMarksAllCutsAndPastes) {
  OpenDisplay();
  // Ends of lines become spaces, \r\n just one, and the break at the very end is dropped.
  SDL_SetClipboardText("Mrs\r\nPenelope\fTuppence\n");  // a form feed ends a page
  _field.SetText("Captain");
  _field.Focus();
  Key("V");
  EXPECT_EQ(_field.Text(), "Captain");
  const WindowEvent control[] = {{.What = WindowEvent::Kind::KeyDown, .Text = "Left Ctrl"},
                                 {.What = WindowEvent::Kind::KeyUp, .Text = "Left Ctrl"}};
  // Ctrl goes down here and comes up only after the last V, so the letters between are commands.
  // The V before it is a mere key and changes nothing.
  Touches::Take({control, 1});
  Key("A");
  Key("V");
  Key("A");
  Key("X");
  EXPECT_EQ(_field.Text(), "");
  // Brings back what X has cut, which shows that the text went to the clipboard.
  Key("V");
  Touches::Take({control + 1, 1});
  EXPECT_EQ(_field.Text(), "Mrs Penelope Tuppence");
  Display::Close();
}

TEST_F(TextFieldTest, ReturnSubmitsAndEndsTyping) {
  std::string submitted;
  _field.Submitted.Add(_scene, [&](const std::string& text) { submitted = text; });
  _field.Focus();
  Type("Biscuit");
  Key("Return");
  EXPECT_EQ(submitted, "Biscuit");
  EXPECT_FALSE(_field.HasFocus());
}

// No frame runs between making the image and taking the picture, so Capture has to bring layout
// and drawing up to date itself. At 9 x 16 a pixel stands for 120 units, and (4, 8) lies near the
// middle.
TEST_F(WidgetsTest, APictureShowsWhatWasMadeInTheSameCall) {
  OpenDisplay();
  Make({0, 0, 1080, 1920}).Add<Image>().Tint = {1, 0, 0, 1};
  EXPECT_EQ(Camera::Main()->Capture({9, 16}).At(4, 8), (Color{1, 0, 0, 1}));
  Display::Close();
}

TEST_F(WidgetsTest, APictureGoesWithTheLastWhoShowedIt) {
  OpenDisplay();
  // Both ways of drawing may hold on to a picture that they have used, so each is tried.
  for (const auto draw : {&Display::Draw, &Display::Rehearse}) {
    auto page = std::make_shared<Texture>(Picture(2, 2));
    const std::weak_ptr<Texture> left = page;
    auto& image = Make<Image>({0, 0, 1080, 1920});
    // Moved, so that the test keeps no share of its own; the weak pointer tells when the last one
    // is gone.
    image.SetPicture(Sprite::Of(std::move(page)));
    draw();
    EXPECT_FALSE(left.expired());
    image.Owner().Destroy();
    RunFrames();
    EXPECT_TRUE(left.expired());
  }
  Display::Close();
}

TEST_F(TextFieldTest, TheKeyboardComesAndGoesWithTheFieldsWindow) {
  OpenDisplay();
  // SDL can begin with text input switched on; stopped here, it can only come from the field's
  // focus.
  SDL_StopTextInput();
  for (const bool isDestroyed : {false, true}) {
    Object& window = Make({0, 0, 300, 80});
    window.Add<TextField>().Focus();
    RunFrames();
    EXPECT_TRUE(SDL_IsTextInputActive());
    isDestroyed ? window.Destroy() : window.SetActive(false);
    RunFrames();
    EXPECT_FALSE(SDL_IsTextInputActive());
  }
  Display::Close();
}

// The fill is never narrower than the bar is high: 0.01 of 200 would be 2 and becomes 20. A value
// of 7 is held to the full 200, and at 0 the fill is hidden instead of showing 20.
TEST_F(WidgetsTest, AProgressBarNeverSqueezesItsRoundEnds) {
  auto& bar = Make<ProgressBar>({0, 0, 200, 20});
  bar.Fill = Make({0, 0, 0, 0}, &bar.Owner()).GetRect();
  for (const auto& [value, width] : std::vector<std::pair<float, float>>{{0.5f, 100}, {0.01f, 20}, {7, 200}}) {
    bar.SetValue(value);
    EXPECT_FLOAT_EQ(bar.Fill->Size().x, width);
  }
  bar.SetValue(0);
  EXPECT_FALSE(bar.Fill->Owner().IsActive());
}

}  // namespace
