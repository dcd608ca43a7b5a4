/*
 * Checks how buttons answer taps, the back key, drags and presses. The tap tests make named
 * buttons, move the clock by hand and compare the diary with the names that got through; reading
 * the diary also empties it. The limit and the time of the last click are static, so the fixture
 * sets them afresh before each test. Times given to TapAt within one test must not go backwards.
 */
#include "engine/scene/widgets/button.h"
#include "content/tables/constants_manager.h"
#include "engine/core/run/clock.h"
#include "engine/scene/drawing/sprite_view.h"
#include "engine/scene/layout/rect_transform.h"
#include "tests/game/ui_fixture.h"
#include "ui/buttons/button_view.h"
#include "ui/buttons/button_view_back_button_trigger.h"
#include "ui/buttons/downstateable_button.h"
#include "ui/buttons/drag_consuming_button_view.h"
#include "ui/hud/back_button_manager.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class ButtonViewTest : public UiTest {
 protected:
  ButtonViewTest() {
    Clock::Reset();
    ButtonViewLimited::LastClickTime = 0;
    GameConstants::MaxButtonSpamLimit = 1;
    EnterScene();
  }
  // The limit outlives the fixture and would otherwise stay at 1 for whatever runs next in the
  // same process.
  ~ButtonViewTest() override { GameConstants::MaxButtonSpamLimit = 0; }

  void Install(Container& container) override { container.Bind<BackButtonManager>(); }

  // Taps land in the diary under the button's name.
  static ButtonView& Make(const std::string& name) {
    ButtonView& button = MakeElement(name).Add<ButtonView>();
    button.OnButtonTap.Add(button, [](IButtonView& tapped) { Diary().push_back(tapped.GetTransform().Name); });
    RunFrames(2);
    return button;
  }
  static void Wait(double seconds) {
    // Wait(0.6) makes steps of 0.25, 0.25 and about 0.1. Zero or less makes none, so two taps may
    // share one moment.
    for (; seconds > 0; seconds -= 0.25) Clock::Step(std::min(seconds, 0.25));
  }
  static void TapAt(double time, ButtonView& button) {
    // The time is absolute, so it does not matter how far the clock has come while the buttons
    // were made.
    Wait(time - Clock::UnscaledTime());
    button.TriggerPointerClick();
  }
};

TEST_F(ButtonViewTest, AllTapsShareOneDebounce) {
  ButtonView &shop = Make("shop"), &bake = Make("bake");
  TapAt(0.75, shop);  // the limit counts from the program's start
  TapAt(1.25, shop);
  // Only 0.25 after the shop's tap at 1.25. Being refused does not start a new wait: 2.25 − 1.25
  // is 1, so the next tap passes.
  TapAt(1.5, bake);
  EXPECT_FALSE(ButtonViewLimited::LimitClickStatic());
  TapAt(2.25, bake);  // exactly the limit later
  EXPECT_THAT(ReadDiary(), ElementsAre("shop", "bake"));
}

TEST_F(ButtonViewTest, AButtonMayHaveItsOwnLimitOrNone) {
  ButtonView &shop = Make("shop"), &quick = Make("quick"), &free = Make("free"), &off = Make("off");
  quick.EnableCustomLimit = true;
  free.DisableLimiter = off.DisableLimiter = true;
  off.SetEnabled(false);
  TapAt(2, shop);
  // Comes 0.5 after the shop's tap, which the shared limit of 1 would refuse; the button's own
  // limit lets it through.
  TapAt(2.5, quick);
  TapAt(2.5, free);
  TapAt(2.5, free);
  TapAt(2.5, off);
  // A whole second has passed since the shop's own tap at 2, but the quick tap at 2.5 moved the
  // shared time, so only 0.5 counts. At 3.5 it is 1 again.
  TapAt(3, shop);    // held up by the quick one
  TapAt(3.5, shop);  // not by the free one
  EXPECT_THAT(ReadDiary(), ElementsAre("shop", "quick", "free", "free", "shop"));
}

TEST_F(ButtonViewTest, AGreyButtonTakesNoTaps) {
  ButtonView& shop = Make("shop");
  shop.Owner().GetOrAdd<RectTransform>();
  shop.Owner().Add<Button>().SetUsable(false);
  // Two seconds are past the limit, so it is the unusable Button that stops this tap.
  TapAt(2, shop);
  EXPECT_THAT(ReadDiary(), IsEmpty());
}

TEST_F(ButtonViewTest, TheBackKeyTapsTheNewestWindowsFirstButtonThatIsShown) {
  const auto listen = [](std::vector<Handle<ButtonViewLimited>> buttons) {
    Object& window = MakeElement("window");
    // The windows stay inactive and are registered by hand, so the calls below decide which one is
    // the newest.
    window.SetActive(false);
    window.Add<ButtonViewBackButtonTrigger>().Buttons = std::move(buttons);
    Get<BackButtonManager>().RegisterBackButtonHandler(*window.Get<ButtonViewBackButtonTrigger>());
    return Handle(&window);
  };
  ButtonView &close = Make("close"), &cross = Make("cross"), &okay = Make("okay");
  const auto old = listen({&close});
  const auto dialog = listen({&cross, &okay});
  Get<BackButtonManager>().RegisterBackButtonHandler(*old->Get<ButtonViewBackButtonTrigger>());  // keeps its place

  Wait(2);
  cross.SetVisible(false);
  EXPECT_TRUE(Get<BackButtonManager>().TriggerBackbutton());
  EXPECT_THAT(ReadDiary(), ElementsAre("okay"));
  EXPECT_TRUE(Get<BackButtonManager>().TriggerBackbutton());  // used up, though too soon for a tap
  EXPECT_THAT(ReadDiary(), IsEmpty());

  Wait(2);
  okay.SetVisible(false);
  // The dialog has no shown button left, so the key goes on to the older window.
  EXPECT_TRUE(Get<BackButtonManager>().TriggerBackbutton());
  EXPECT_THAT(ReadDiary(), ElementsAre("close"));
  old->Destroy();
  // The dialog is still there without a shown button and the old window is gone, so nobody uses
  // the key.
  EXPECT_FALSE(Get<BackButtonManager>().TriggerBackbutton());
}

TEST_F(ButtonViewTest, ADragOnAButtonOverAListMovesTheList) {
  struct List : Component, IDragHandler {
    void OnBeginDrag(Touch&) override { Diary().push_back("begins"); }
    void OnDrag(Touch&) override { Diary().push_back("moves"); }
    void OnEndDrag(Touch&) override { Diary().push_back("ends"); }
  };
  Object &list = MakeElement("list"), &element = MakeElement("button");
  list.Add<List>();
  element.Add<RectTransform>().SetSize({200, 200});
  element.Add<Button>();
  auto& button = element.Add<DragConsumingButtonView>();
  button.BubbleCommandsTo = &list;
  button.OnButtonTap.Add(button, [](IButtonView&) { Diary().push_back("tapped"); });
  RunFrames(2);
  // Gets past the debounce, so that a missing tap can only be the drag's doing.
  Wait(2);

  using enum WindowEvent::Kind;
  for (const auto& [what, x] :
       {std::pair{PointerDown, 540.f}, {PointerMove, 600.f}, {PointerMove, 620.f}, {PointerUp, 620.f}}) {
    const WindowEvent event{.What = what, .Position = {x, 960}};
    Touches::Take({&event, 1});
  }
  // The first move both begins the drag and moves it, the second only moves it, and the release
  // ends it without a tap.
  EXPECT_THAT(ReadDiary(), ElementsAre("begins", "moves", "moves", "ends"));
  EXPECT_NE(element.Get<Button>()->GetState(), Button::State::Pressed);
}

// Its fields come from scene files, as do those of all components.
TEST_F(ButtonViewTest, APictureIsBrightAgainHoweverThePressEnds) {
  struct Lamp : SceneTexts {
    Object& object;
    explicit Lamp(Object& lamp) : object(lamp) {}
    Handle<Object> FindObject(std::string_view) const override { return &object; }
    std::shared_ptr<const Sprite> FindSprite(std::string_view) const override { return nullptr; }
    Template FindTemplate(std::string_view) const override { return {}; }
  } lamp(Object::Create("lamp", Scenes::Current()));
  auto& picture = lamp.object.Add<SpriteView>();
  auto& button = lamp.object.Add<DownstateableButton>();
  const Type& type = TypeOf<DownstateableButton>();
  // Fills the field by its reflected offset and type, as a text from a scene would; the resolver
  // answers any object name with the lamp.
  ASSERT_TRUE(ReadText("lamp", reinterpret_cast<std::byte*>(&button) + type.FindField("_spritesToDarkenOnTap")->offset,
                       *type.FindField("_spritesToDarkenOnTap")->type, &lamp));
  RunFrames(2);

  Touch touch;
  const auto press = [&] { Touches::Pass(&lamp.object, &IPressHandler::OnPress, touch); };
  press();
  press();  // a second finger
  // Two presses darken once, to 0.8 and not to 0.8 × 0.8 = 0.64, and a single release brings the
  // full colour back.
  EXPECT_EQ(picture.Tint, (Color{0.8f, 0.8f, 0.8f, 1}));
  Touches::Pass(&lamp.object, &IPressHandler::OnRelease, touch);
  EXPECT_EQ(picture.Tint, Color());
  press();
  // No release follows this press, so switching the object off has to restore the picture.
  lamp.object.SetActive(false);
  EXPECT_EQ(picture.Tint, Color());
}

}  // namespace
