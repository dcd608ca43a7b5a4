/*
 * Drives the HUD's router by button ids and checks which windows are open, which id is current,
 * whether the shared close button shows and what gets reported. The windows are fakes that count
 * as loaded only when a test fires their event, so the time before and after loading can be told
 * apart. The fixture unlocks the buttons and registers the fakes; a test then opens one through
 * the router, looks it up again through the router and closes it by its own request, by EXIT or by
 * a tap. Reports pile up until they are taken, so tests drain them before the step that matters.
 */
#include "app/state/game_local_data.h"
#include "app/state/game_server_data.h"
#include "content/rows/items/dog_item.h"
#include "engine/core/data/enums.h"
#include "engine/core/log/errors.h"
#include "quests/model/unlock_manager.h"
#include "tests/game/hud/hud_fixture.h"
#include "ui/hud/button_manager.h"
#include "ui/hud/hud_features.h"
#include "ui/scenes/i_scene_loader.h"

using enum ButtonIDs;
using testing::ElementsAre;
using testing::ElementsAreArray;
using testing::IsEmpty;

namespace {

// A window that has loaded when the test says so.
struct SlowWindow : ControllerBase {
  // Keeps the page it was opened at, which shows a test that the parameters given to TriggerButton
  // reach the window.
  void SetContextualOpenParams(const ContextualOpenParams& openParams) { Page = openParams.SubMenu; }
  std::string Page;
  Event<> OnLoadingComplete;
};

// One whose scene lacks its view.
template <UIScene UI>
struct ViewlessWindow : ControllerBase {
  explicit ViewlessWindow(Container& container) : Loader(container.Get<ISceneLoader>()) {}
  void SetupViews() override {
    // Loading is reported complete only inside this callback. While no view is handed over the
    // event stays silent, and the router has to learn in another way that the window has failed.
    Loader.LoadUIAsync<IView>(UI, "NoSuchView",
                              {*this,
                               [this](Handle<IView> view) {
                                 view->DestroySelf();
                                 OnLoadingComplete();
                               }},
                              true);
  }
  void CleanupViews() override { Loader.UnloadUIAsync(UI, nullptr); }
  ISceneLoader& Loader;
  Event<> OnLoadingComplete;
};

// Its type can be changed while it is open, so the router can switch from treats to toys without
// making a second drawer.
struct Drawer : HudDrawer {
  explicit Drawer(DogItemTypes type) : Type(type) {}
  DogItemTypes CurrentType() const override { return Type; }
  void SetType(DogItemTypes type) override { Type = type; }
  DogItemTypes Type;
};

// A menu that the test owns and the router only opens and closes. Several menus write into one
// list, which shows the order of calls across them; that list must be declared before them, as
// they hold a reference to it.
struct Menu : Tracked, IInputTriggerable {
  Menu(std::string name, std::vector<std::string>& calls) : Name(std::move(name)), Calls(calls) {}
  void Open(const ContextualOpenParams& openParams) override {
    Calls.push_back(Name + " at " + openParams.SubMenu);
    _isOpen = true;
  }
  void Close() override {
    Calls.push_back(Name + " closes");
    _isOpen = false;
  }
  bool IsOpen() const override { return _isOpen; }
  std::string Name;
  std::vector<std::string>& Calls;

 private:
  bool _isOpen = false;
};

class RouterTest : public HudTest {
 protected:
  RouterTest() {
    // Locks would hide what these tests look at, so they are lifted here, and the test about locks
    // sets them again.
    Get<ButtonManager>().UnlockButton(AllButtons, true);
    for (const ButtonIDs button : {PROFILE, COMPUTER, KITCHEN, TOYDESK, FURN_INVENTORY, DEBUG, WORKSHOP, SETTINGS,
                                   LIVESTREAM, MILESTONECHECKLIST, ABOUT, SNAPSHOT, SHELF, ACCESSORIES})
      Get<HudFeatures>().AddWindow<SlowWindow>(button);
  }

  // Null when the router has nothing open for the button, since a dynamic_cast of null gives null.
  // A false result therefore reads as "closed" throughout these tests.
  static SlowWindow* Window(ButtonIDs button) {
    return dynamic_cast<SlowWindow*>(Router().GetControllerIfOpen(button).Get());
  }
  // Opens a window and finishes its loading in one go. Tests that need the time in between call
  // TriggerButton themselves and fire the event later.
  static void Open(ButtonIDs button) {
    Router().TriggerButton(button);
    Existing(Window(button))->OnLoadingComplete();
  }
};

TEST_F(RouterTest, EachWindowHasItsOwnStepsAndReports) {
  struct Case {
    ButtonIDs button;
    // The second flag tells whether a window that was open before goes when this one opens, the
    // third whether the EXIT button closes this one.
    bool hasCloseButton, closesOthers, isClosedByExit;
    std::vector<std::string> afterTap;  // is reported from its opening to its own close
  };
  const std::string close = "BUTTON_TAP_CLOSE";
  const Case cases[] = {
      {PROFILE, true, true, true, {close}},
      {COMPUTER, true, true, true, {close}},
      {KITCHEN, true, true, true, {close, close}},
      {TOYDESK, false, false, true, {close}},
      {FURN_INVENTORY, false, true, true, {"FURNITURE_INV_OPENED", close}},
      {DEBUG, true, true, true, {close}},
      {WORKSHOP, false, true, true, {close, "WORKSHOP_CLOSE"}},
      {SETTINGS, false, false, true, {close}},
      {LIVESTREAM, true, true, true, {close}},
      {MILESTONECHECKLIST, false, true, true, {close}},
      {ABOUT, false, false, false, {close}},
      {SHELF, true, true, true, {close}},
      {SNAPSHOT, false, true, false, {}},
      {ACCESSORIES, true, true, true, {close}},  // the router has no steps of its own for it
  };
  // Without this milestone the LIVESTREAM button opens nothing, and Open would have no window to
  // finish loading.
  Get<UnlockManager>().UnlockMilestoneTemp("LiveStream");
  for (const Case& row : cases) {
    SCOPED_TRACE(NameOf(row.button));
    TakeReports();
    Open(row.button);
    EXPECT_EQ(Router().CurrentUI, row.button);
    EXPECT_EQ(Part("CloseUIButton").IsActive(), row.hasCloseButton);
    Window(row.button)->OnCloseRequested();
    EXPECT_FALSE(Window(row.button));
    EXPECT_FALSE(Part("CloseUIButton").IsActive());
    std::vector<std::string> expected = row.afterTap;
    // The tap comes first, then the row's own list. For WORKSHOP that makes BUTTON_TAP_WORKSHOP,
    // BUTTON_TAP_CLOSE, WORKSHOP_CLOSE.
    expected.insert(expected.begin(), "BUTTON_TAP_" + NameOf(row.button));
    EXPECT_THAT(TakeReports(), ElementsAreArray(expected));

    // The second half needs a different window beneath the row's own. WORKSHOP serves for that
    // except in its own row, where KITCHEN does.
    const ButtonIDs other = row.button == WORKSHOP ? KITCHEN : WORKSHOP;
    Open(other);
    Open(row.button);
    EXPECT_EQ(!Window(other), row.closesOthers);
    Router().TriggerButton(EXIT);
    EXPECT_EQ(!Window(row.button), row.isClosedByExit);
    // ABOUT and SNAPSHOT stay open after EXIT, so they have to close themselves before the next
    // row begins.
    if (Window(row.button)) Window(row.button)->OnCloseRequested();
  }
}

TEST_F(RouterTest, AWindowBelowAnotherLeavesThatOneItsCloseButton) {
  for (const ButtonIDs below : {ABOUT, SHELF}) {
    SCOPED_TRACE(NameOf(below));
    Open(below);
    Open(KITCHEN);
    // KITCHEN drives out a workshop but leaves these two open beneath it, so there is still a
    // window here to ask. Its closing must not touch the name or the close button, which belong to
    // the kitchen by now.
    Window(below)->OnCloseRequested();
    EXPECT_EQ(Router().CurrentUI, KITCHEN);
    EXPECT_TRUE(Part("CloseUIButton").IsActive());
    Router().TriggerButton(EXIT);
  }
}

TEST_F(RouterTest, AWindowOverAnotherLeavesThatOneNamed) {
  std::vector<std::string> calls;
  Menu shop("shop", calls);
  Router().RegisterMenu(SHOP, shop);
  for (const ButtonIDs below : {FURN_INVENTORY, SHOP})
    for (const ButtonIDs above : {ABOUT, SETTINGS}) {
      SCOPED_TRACE(NameOf(above) + " over " + NameOf(below));
      Router().TriggerButton(below);
      // SHOP is a registered menu and no SlowWindow, so the lookup gives null for it and there is
      // no loading to finish.
      if (Window(below)) Window(below)->OnLoadingComplete();
      Open(above);
      TakeReports();
      Window(above)->OnCloseRequested();
      EXPECT_EQ(Router().CurrentUI, below);
      // The close button must return to what the lower window wants: the shop has one, the
      // furniture inventory has none.
      EXPECT_EQ(Part("CloseUIButton").IsActive(), below == SHOP);
      EXPECT_THAT(TakeReports(), IsEmpty()) << "or a lesson takes it that nothing is open";
      Router().TriggerButton(EXIT);
      EXPECT_FALSE(Window(below) || shop.IsOpen());
    }
}

TEST_F(RouterTest, TheShopReplacesTheNewsAndTheShelf) {
  std::vector<std::string> calls;
  Menu shop("shop", calls);
  Router().RegisterMenu(SHOP, shop);
  for (const ButtonIDs below : {ABOUT, SHELF}) {
    Open(below);
    // Nothing closes the shop between the two rounds, so the shelf is opened while the shop is
    // still there and must give way to it again.
    Router().TriggerButton(SHOP);
    EXPECT_FALSE(Window(below)) << "or the back key closes it, and not the shop";
    EXPECT_EQ(Router().CurrentUI, SHOP);
    EXPECT_TRUE(Part("CloseUIButton").IsActive());
  }
}

// It has faded out by then, and would hold the camera for ever.
TEST_F(RouterTest, AWindowBelowAnotherGoesWhileThatOneIsLoading) {
  for (const ButtonIDs below : {ABOUT, SHELF}) {
    SCOPED_TRACE(NameOf(below));
    Open(below);
    // Only triggered and not finished, unlike in the test above where the kitchen has loaded. The
    // close button already belongs to the kitchen at this point.
    Router().TriggerButton(KITCHEN);
    Window(below)->OnCloseRequested();
    EXPECT_FALSE(Window(below));
    EXPECT_TRUE(Part("CloseUIButton").IsActive());
    // The loading has to end first, because EXIT is ignored while a window loads.
    Window(KITCHEN)->OnLoadingComplete();
    Router().TriggerButton(EXIT);
  }
}

TEST_F(RouterTest, NothingHappensWhileAWindowLoadsOrAButtonIsLocked) {
  Open(SETTINGS);
  Router().TriggerButton(ABOUT, {.SubMenu = "NEWS"});
  EXPECT_EQ(Window(ABOUT)->Page, "NEWS");
  TakeReports();
  // ABOUT is still loading, so all three requests must fall flat: opening another window, leaving,
  // and the lower window's wish to close.
  Router().TriggerButton(KITCHEN);
  Router().TriggerButton(EXIT);
  Window(SETTINGS)->OnCloseRequested();
  EXPECT_TRUE(Window(SETTINGS));
  EXPECT_EQ(Router().CurrentUI, ABOUT);

  Window(ABOUT)->OnLoadingComplete();
  Get<ButtonManager>().UnlockButton(AllButtons, false);
  Router().TriggerButton(KITCHEN);
  EXPECT_FALSE(Window(KITCHEN));
  EXPECT_THAT(TakeReports(), IsEmpty());

  // The address is kept to prove that the second trigger brings the same window back to the front
  // and does not make a new one.
  const SlowWindow* settings = Window(SETTINGS);
  Router().TriggerButton(SETTINGS);  // always allowed, and there once
  EXPECT_EQ(Window(SETTINGS), settings);
  EXPECT_EQ(Router().CurrentUI, SETTINGS);
}

TEST_F(RouterTest, NoWindowIsNamedThatIsNotOpen) {
  Router().TriggerButton(EXIT);
  EXPECT_THAT(TakeReports(), ElementsAre("BUTTON_TAP_EXIT"));

  // A refused button leaves CurrentUI at EXIT, the value that stands for nothing being open.
  Router().TriggerButton(LIVESTREAM);  // not unlocked
  EXPECT_FALSE(Window(LIVESTREAM));
  EXPECT_EQ(Router().CurrentUI, EXIT);

  Open(FURN_INVENTORY);
  // A second tap on the same button closes the furniture inventory and ends decorate mode with it.
  Router().TriggerButton(FURN_INVENTORY);
  EXPECT_FALSE(Router().IsInDecorateMode());
  EXPECT_EQ(Router().CurrentUI, EXIT);

  Open(SNAPSHOT);
  Window(SNAPSHOT)->OnCloseRequested();
  Play("frames 1");
  EXPECT_EQ(Router().CurrentUI, EXIT);
  TakeReports();

  // No window is added and no menu registered for WARDROBE in this test, and the router throws for
  // such a button instead of ignoring it.
  EXPECT_THROW(Router().TriggerButton(WARDROBE), OutOfRangeError);
}

TEST_F(RouterTest, AWindowWhoseViewDoesNotArriveCountsAsClosed) {
  // These take the place of the windows that the fixture has registered for the same two buttons.
  Get<HudFeatures>().AddWindow<ViewlessWindow<UIScene::FurnitureListUI>>(FURN_INVENTORY);
  Get<HudFeatures>().AddWindow<ViewlessWindow<UIScene::PopupCertificateUI>>(ACCESSORIES);  // of which nothing is known
  for (const ButtonIDs button : {FURN_INVENTORY, ACCESSORIES}) {
    Router().TriggerButton(button);
    Play("seconds 0.5");
    EXPECT_EQ(Router().CurrentUI, EXIT);
    EXPECT_FALSE(Router().GetControllerIfOpen(button));
  }
  EXPECT_FALSE(Get<ISceneLoader>().IsUILoaded(UIScene::FurnitureListUI));
  // Had the router gone on waiting for the failed windows, it would ignore this button as it does
  // during loading.
  Open(PROFILE);
  EXPECT_EQ(Router().CurrentUI, PROFILE);
}

TEST_F(RouterTest, TheOldDogBookShowsMackAndClosesLikeAWindow) {
  Get<HudFeatures>().AddOldDogBook<SlowWindow>();
  Open(WORKSHOP);
  Router().OpenOldWoofBook();
  EXPECT_FALSE(Window(WORKSHOP));
  EXPECT_EQ(Get<GameLocalData>().CurrentDog.Value(), "DOG001");
  // The book has no button id to look it up by, so it is found by its type. The handle turns false
  // once the book is destroyed.
  const Handle<SlowWindow> book = &*Router().GetChildController<SlowWindow>();
  Play("frames 2");
  Tap("CloseUIButton");
  EXPECT_FALSE(book);
}

TEST_F(RouterTest, RegisteredMenusCloseInTheOrderInWhichTheyCame) {
  std::vector<std::string> calls;
  Menu wardrobe("wardrobe", calls), quests("quests", calls);
  Router().RegisterMenu(WARDROBE, wardrobe);
  EXPECT_FALSE(Part("QuestsButton").IsActive());
  Router().RegisterMenu(QUESTS, quests);
  EXPECT_TRUE(Part("QuestsButton").IsActive());

  Router().TriggerButton(QUESTS, {.SubMenu = "today"});
  EXPECT_LT(Distance(Part("CloseUIButton").ToWorld({}), Part("QuestsButton").ToWorld({})), 1);
  Play("frames 2");
  Tap("CloseUIButton");
  // The wardrobe was never opened and is closed all the same: closing runs through the registered
  // menus in order. A menu's Close must therefore bear being called while it is shut.
  EXPECT_THAT(calls, ElementsAre("quests at today", "wardrobe closes", "quests closes"));
}

TEST_F(RouterTest, TheDrawerSwitchesClosesAndReportsOnceForEachOpening) {
  Get<HudFeatures>().AddDrawer<Drawer>();
  Play("frames 2");
  Tap("FoodButton");
  const Handle<Drawer> drawer = Router().GetChildController<Drawer>().Get();
  drawer->OnLoadingComplete();
  // Fired twice on purpose. FOOD_INV_OPENED may still stand only once in the list at the end.
  drawer->OnLoadingComplete();
  EXPECT_LT(Script::PlaceOf(Part("ShopButton")).y, 0) << "the bar makes way";

  Tap("ToyButton");
  EXPECT_EQ(drawer->Type, DogItemTypes::Toy);
  EXPECT_EQ(Router().CurrentUI, TOY_INVENTORY);
  drawer->OnLoadingComplete();

  // The button of the type already on show closes the drawer. It reports the tap but no further
  // opening.
  Tap("ToyButton");
  EXPECT_FALSE(drawer);
  EXPECT_EQ(Router().CurrentUI, EXIT);
  EXPECT_THAT(TakeReports(), ElementsAre("BUTTON_TAP_FOOD_INVENTORY", "FOOD_INV_OPENED", "BUTTON_TAP_TOY_INVENTORY",
                                         "TOY_INV_OPENED", "BUTTON_TAP_TOY_INVENTORY"));
}

}  // namespace
