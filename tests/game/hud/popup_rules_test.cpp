/*
 * Checks how popups get along: which of them the back key reaches, which waits or is dropped while
 * another is open, and when touches get through again. PopupRulesTest adds ways to open a dialog,
 * read it and tap its buttons by number. A dialog needs a moment of play before it is loaded, so
 * Play comes between showing one and looking into it.
 */
#include "engine/core/data/text.h"
#include "engine/core/run/frame.h"
#include "engine/outside/device.h"
#include "engine/outside/files.h"
#include "engine/scene/drawing/label.h"
#include "tests/game/hud/hud_fixture.h"
#include "ui/popups/i_popup_view.h"
#include "ui/popups/popup_controller.h"
#include "ui/scenes/i_scene_loader.h"

using testing::HasSubstr;

namespace {

class PopupRulesTest : public HudTest {
 protected:
  static PopupController& Popups() { return Get<PopupController>(); }
  static bool IsOpen(UIScene ui) { return Get<ISceneLoader>().IsUILoaded(ui); }
  // Only for a loaded dialog: each step of the search is dereferenced.
  static Object& InDialog(const std::string& name) {
    return *Scenes::Find("PopupUI")->Find("PopupCanvas")->FindDeep(name);
  }
  static Object& DialogButton(std::size_t index) { return *InDialog("ButtonPanel").Children().at(index); }
  void TapDialogButton(std::size_t index) {
    // The buttons are told apart by their index, so the tap goes to a place on the screen and not
    // to a name.
    const Vector2 place = Script::PlaceOf(DialogButton(index));
    Tap(Format("{0},{1}", {place.x, place.y}));
  }
  static std::string Message() { return InDialog("DialogText").Get<Label>()->Text(); }
  void ShowDialog(const std::string& message, bool hasCloseButton) {
    // The message is taken as it stands, so that Message can be compared with the test's own
    // words.
    Popups().ShowDialog({.Message = message,
                         .SkipMessageLocalisation = true,
                         .Buttons = {{"OKAY"}},
                         .ShowCloseButton = hasCloseButton});
  }
};

TEST_F(PopupRulesTest, TheNewestLiesOnTopAndAloneAnswersTheBackKey) {
  Play("command showcertificate", "seconds 0.5");
  // Without a close button the dialog ignores the back key, but still keeps it from the
  // certificate beneath.
  ShowDialog("in front", false);
  Play("seconds 0.5");
  PressBack();
  EXPECT_TRUE(IsOpen(UIScene::PopupUI));
  EXPECT_TRUE(IsOpen(UIScene::PopupCertificateUI));

  // Once the dialog has gone, the same key closes the certificate.
  TapDialogButton(0);
  EXPECT_FALSE(IsOpen(UIScene::PopupUI));
  PressBack();
  EXPECT_FALSE(IsOpen(UIScene::PopupCertificateUI));
  EXPECT_FALSE(IsOpen(UIScene::PopupUI));
}

TEST_F(PopupRulesTest, WhatOpensUnderADialogLeavesTheBackKeyToIt) {
  ShowDialog("in front", true);
  // Opened later than the dialog but lying under it: the place on the screen decides, not the
  // order of opening.
  Play("seconds 0.5", "info SC SC");
  PressBack();
  EXPECT_FALSE(IsOpen(UIScene::PopupUI));
  EXPECT_TRUE(IsOpen(UIScene::PopupInfoCurrencyUI));
}

TEST_F(PopupRulesTest, TheBackKeyTakesTheGiftAndLeavesTheErrorWindow) {
  int32_t gifts = 0;
  Popups().ShowBetaRewardPrompt([&] { ++gifts; });
  // The second press comes 0.35 seconds after the first, while the dialog is still going. It must
  // neither give a second gift nor count as a wish to leave.
  Play("seconds 2", "key Escape", "seconds 0.35", "key Escape", "seconds 1");
  EXPECT_EQ(gifts, 1);
  EXPECT_FALSE(IsOpen(UIScene::PopupUI)) << "no question whether to leave";

  Play("expect spilt");
  // Guard catches the exception and reports it, which is what brings up the error window.
  Frame::Guard([] { throw std::runtime_error("spilt"); });
  Play("until ErrorCanvas", "seconds 0.5");
  PressBack();
  EXPECT_TRUE(IsOpen(UIScene::ErrorUI));
  EXPECT_FALSE(IsOpen(UIScene::PopupUI));
  TakeExceptions();
}

TEST_F(PopupRulesTest, ALetterFromTheOfficeWaitsUntilThePlayersWindowIsClosed) {
  // The letter falls due while the settings are open; it has to be held back, not lost.
  Play("hud SETTINGS", "clock +86400", "seconds 35");
  EXPECT_FALSE(IsOpen(UIScene::PopupUI));
  Play("hud EXIT", "seconds 2");
  ASSERT_TRUE(IsOpen(UIScene::PopupUI));
  EXPECT_THAT(Message(), HasSubstr("somebody snored"));
}

TEST_F(PopupRulesTest, AClosingWindowSwallowsTouchesUntilItHasGone) {
  Play("hud", "command showcertificate", "seconds 0.5", "tap PopupCanvas/MainContent/PopupWindow/CloseButton",
       "seconds 0.3");
  // The window is still sliding at 0.3 seconds, and its cover takes the tap meant for the shop;
  // half a second later the shop gets it.
  EXPECT_THAT(Play("tap ShopButton"), HasSubstr("Cover"));
  Play("seconds 0.5");
  EXPECT_THAT(Play("tap ShopButton"), HasSubstr("ShopButton"));
}

TEST_F(PopupRulesTest, AToggleLoadsAndUnloads) {
  for (const bool isOpen : {true, false}) {
    bool isDone = false;
    // The callback must report success for the unloading as well, so isDone starts as false in
    // each turn.
    Get<ISceneLoader>().ToggleUIAsync(UIScene::PopupCertificateUI, [&](bool success) { isDone = success; });
    Play("seconds 0.2");
    EXPECT_TRUE(isDone);
    EXPECT_EQ(IsOpen(UIScene::PopupCertificateUI), isOpen);
  }
}

TEST_F(PopupRulesTest, WhoWantsToRateTheGameIsShownAPageThatThereIs) {
  std::string address;
  const auto browser = std::exchange(Device::Current().Browser, [&](const std::string& page) { address = page; });
  Popups().ShowRateGamePrompt();
  Play("seconds 1");
  TapDialogButton(0);
  // Put back before the ASSERT, which may leave the test: the replacement refers to address, which
  // ends with it.
  Device::Current().Browser = browser;
  ASSERT_THAT(address, testing::HasSubstr("/pages/"));
  // Keeps the address from "/pages/" on and looks for that file among the backend's content.
  EXPECT_TRUE(Files::Exists("backend/content" + address.substr(address.find("/pages/"))));
}

TEST_F(PopupRulesTest, AListAndADialogNeverShareTheirWindow) {
  ShowDialog("first", true);
  // A list that comes while a dialog is open is dropped.
  Popups().ShowDialogList("", "OKAY", {"dropped"});
  Play("seconds 0.5");
  EXPECT_EQ(Message(), "first");
  PressBack();

  Popups().ShowDialogList("", "OKAY", {"listed"});
  // The other way round the dialog waits, and appears when the list has been closed.
  ShowDialog("second", true);
  Play("seconds 0.5");
  EXPECT_THAT(Message(), HasSubstr("listed"));
  EXPECT_FALSE(InDialog("ButtonPanel").IsActive());
  PressBack();
  EXPECT_EQ(Message(), "second");
}

TEST_F(PopupRulesTest, CostAndCloseButtonsCloseTheDialogAndThenAct) {
  std::string done;
  const auto open = [&] {
    Popups().ShowDialog({.Message = "OKAY"});
    Play("seconds 0.5");
    // The view exists only once the scene is loaded, hence the half second before it is asked for.
    const auto view = Get<ISceneLoader>().GetIfLoaded<IPopupView>(UIScene::PopupUI, "PopupCanvas");
    view->AddCloseButton([&] { done += "closed "; });
    view->AddCurrencyButton({"250", [&] { done += "paid "; }});
    Play("frames 2");
  };
  open();
  // The buttons stand in the order in which they were added: close at 0, cost at 1.
  EXPECT_EQ(DialogButton(0).Find("Text")->Get<Label>()->Text(), "Close");
  EXPECT_EQ(DialogButton(1).Find("Cost")->Get<Label>()->Text(), "250");
  TapDialogButton(1);
  open();
  TapDialogButton(0);
  // The first dialog was paid, the second closed. Each action ran exactly once, and no dialog is
  // left open.
  EXPECT_EQ(done, "paid closed ");
  EXPECT_FALSE(IsOpen(UIScene::PopupUI));
}

}  // namespace
