/*
 * Drives the settings window of a running game by scripted taps and checks what its rows do to the
 * local data, the phone's services and the server. The fixture's constructor enters the game and
 * opens the window, so a test body starts there, and after a restart it has to call Enter again.
 * Rows are found by name below "SettingsUI", scrolled to and tapped, and the outcome is read from
 * services, files or the text on screen. Five of the tests follow the erasing of a player's data
 * through delays, refusals, lost answers and restarts.
 */
#include "app/state/game_local_data.h"
#include "app/state/game_server_data.h"
#include "app/state/persistence_manager.h"
#include "engine/outside/device.h"
#include "engine/outside/files.h"
#include "engine/outside/phone/local/local_analytics_service.h"
#include "engine/outside/phone/local/local_facebook_service.h"
#include "engine/outside/phone/local/local_help_centre_service.h"
#include "engine/outside/phone/local/local_notification_service.h"
#include "engine/scene/drawing/camera.h"
#include "engine/scene/files/scene_files.h"
#include "engine/scene/widgets/scroll_area.h"
#include "platform/accounts/player_account_manager.h"
#include "profile/view/settings/rows/settings_item_button.h"
#include "profile/view/settings/rows/settings_item_checkbox.h"
#include "profile/view/settings/rows/settings_item_slider.h"
#include "profile/view/settings/rows/settings_item_text.h"
#include "tests/game/game_fixture.h"

namespace {

using namespace testing;

class SettingsWindowTest : public GameTest, public Tracked {
 protected:
  SettingsWindowTest() { Enter(); }

  // Facebook's answer is chosen on each entry, so a later tap on FacebookLogin goes through
  // without further set-up.
  void Enter() {
    Play("enter", "seconds 1");
    Get<LocalFacebookService>().Player = LocalSignIn::Choice::GoOn;
    Tap("SettingsButton");
  }
  // The pause belongs to the tap: the next step of a test finds the game 0.7 seconds further on,
  // which the countdown tests have to reckon with.
  void Tap(const std::string& what) { Play("tap " + what, "seconds 0.7"); }
  // Scrolling goes to the whole row, the tap to a part of it: "Ambience" with "/Slider" scrolls to
  // Ambience and taps "Ambience/Slider". The half second lets the list settle before the tap.
  void ScrollAndTap(const std::string& row, const std::string& part = "") {
    Part("List").Get<ScrollArea>()->ScrollTo(Part(row));
    Play("seconds 0.5");
    Tap(row + part);
  }
  void CloseDialog() { Play("key Escape", "seconds 1.5"); }

  // Both lookups are dereferenced unchecked, so the window must be open and the name must exist.
  // Where an object may be gone, ask IsShown instead.
  static Object& Part(const std::string& name) { return *Scenes::FindObject("SettingsUI")->FindDeep(name); }
  // An object that does not exist counts as not shown, just like an inactive one, so this can be
  // asked after a window has closed.
  static bool IsShown(const std::string& path) {
    const Handle<Object> object = Scenes::FindObject(path);
    return object && object->IsActive();
  }
  static uint32_t PlayerNumber() { return Get<PersistenceManager>().UserID(); }
};

TEST_F(SettingsWindowTest, SwitchesSlidersAndTheLanguageCountAtOnceAndAreThereAfterARestart) {
  EXPECT_EQ(Play("text Started/Value"), "5/12/26");
  for (const char* hidden : {"Notifications", "AppleLogin", "IgnoreBackgroundAudio"})
    EXPECT_FALSE(Part(hidden).IsActive()) << hidden;
  // The tap lands in the middle of the slider, which is why about 0.5 is expected below.
  ScrollAndTap("Ambience", "/Slider");
  ScrollAndTap("LimitFrameRateMode", "/Switch");
  // The phone's permission is given before the switch is tapped, so that the phone does not stand
  // in the way of NotificationsEnabled.
  Get<LocalNotificationService>().SetPermission(INotificationService::Permission::Allowed);
  ScrollAndTap("AllowNotifications", "/Switch");
  ScrollAndTap("ShopNotifications", "/Switch");
  // Fetches the settings anew on each call, so the same check serves before and after the restart.
  // One tap on ShopNotifications turned AllowGeneralNotifications off, while the event
  // notifications stay on.
  const auto expectChosen = [] {
    const auto& settings = Get<GameLocalData>();
    EXPECT_NEAR(settings.AmbienceVolume, 0.5, 0.02);
    EXPECT_TRUE(settings.LimitFrameRate && settings.NotificationsEnabled && settings.AllowEventTaskNotifications);
    EXPECT_FALSE(settings.AllowGeneralNotifications);
  };
  expectChosen();
  // The first button below the menu is no choice of language, hence row + 1: row 2 is the button
  // at index 3. Its place is worked out after the menu has been tapped. Choosing closes the
  // window, so a caller who goes on must open it again.
  const auto chooseLanguage = [this](int32_t row) {
    ScrollAndTap("LanguageMenu");
    const Vector2 place = Script::PlaceOf(Part("LanguageMenu").GetAllInChildren<Button>().at(row + 1)->Owner());
    Play(Format("tap {0},{1}", {place.x, place.y}), "seconds 1.5");
    EXPECT_FALSE(IsShown("SettingsUI"));
  };
  chooseLanguage(2);

  Restart();
  Enter();
  expectChosen();
  EXPECT_FALSE(Part("ShopNotifications").GetInChildren<Toggle>()->IsOn());
  EXPECT_EQ(Play("text Language/Title"), "言語");
  ScrollAndTap("HowToPlay");
  EXPECT_EQ(Get<PhoneScreen>().GetPage().value().Rows.at(0).Title, "犬をなでる");
  // The phone's page lies over the game, so it is left before the settings button can be tapped
  // again.
  Get<PhoneScreen>().LeavePage();
  Tap("SettingsButton");
  chooseLanguage(1);
  Tap("SettingsButton");
  EXPECT_EQ(Play("text Language/Title"), "Language");
}

TEST_F(SettingsWindowTest, EachLegalButtonHasItsPageAndARefusalToShareOutlastsASaveUnderWay) {
  // Device keeps the callback, which may outlive this test's body, so the list is shared with it
  // and not captured by reference.
  const auto opened = std::make_shared<std::vector<std::string>>();
  Device::Current().Browser = [opened](const std::string& address) { opened->push_back(address); };
  for (const char* button : {"PrivacyPolicy", "TermsOfService", "DoNotSell"}) ScrollAndTap(button);
  EXPECT_THAT(*opened, ElementsAre(EndsWith("privacy.html"), EndsWith("rules.html"), EndsWith("not-for-sale.html")));
  ScrollAndTap("ManagePrivacyConsent");
  // Escape is no answer: the dialog closes and sharing stays allowed, as it was.
  CloseDialog();
  EXPECT_FALSE(IsShown("ManagePrivacyUI"));
  EXPECT_TRUE(Get<PlayerAccountManager>().AllowDataSharing());

  Tap("ManagePrivacyConsent");
  // The save is begun right before the refusal, and the button is triggered directly so that no
  // time passes between them. After the restart the refusal must still hold, whatever the earlier
  // save carried.
  Get<PersistenceManager>().SaveGame();
  Scenes::FindObject("ManagePrivacyUI")->FindDeep("DenyButton")->Get<ButtonView>()->TriggerPointerClick();
  Play("seconds 1");
  EXPECT_FALSE(IsShown("ManagePrivacyUI"));
  Restart();
  Enter();
  EXPECT_FALSE(Get<PlayerAccountManager>().AllowDataSharing());
}

TEST_F(SettingsWindowTest, StatisticsEndWithARefusalAlsoForTheNextStartAndComeBackWithConsent) {
  const auto choose = [this](const char* button) {
    ScrollAndTap("ManagePrivacyConsent");
    Scenes::FindObject("ManagePrivacyUI")->FindDeep(button)->Get<ButtonView>()->TriggerPointerClick();
    Play("seconds 1");
  };
  // Counts the log's lines that are no "property" lines before and after leaving, returning and
  // waiting 12 seconds. With 5 such lines before and 8 after it returns 3. The log file must
  // exist, as the result of reading it is dereferenced unchecked.
  const auto eventsOfAVisit = [this] {
    const auto count = [] {
      std::vector<std::string> lines = Split(*Files::Read(LocalAnalyticsService::Path()), "\n", false);
      return std::ranges::count_if(lines, [](const std::string& line) { return !line.starts_with("property "); });
    };
    const auto before = count();
    Play("focus off", "focus on", "seconds 12");
    return count() - before;
  };
  EXPECT_GT(eventsOfAVisit(), 0);
  // The second round runs with SaveLocally set. Each round ends with consent given and confirmed
  // after a restart, so the next one starts from the same state.
  for (const bool savesLocally : {false, true}) {
    SCOPED_TRACE(savesLocally);
    choose("DenyButton");
    // Gives the refusal time to be stored, since the End below stands for a crash and the next
    // start has to know of it.
    Play("seconds 5");
    if (savesLocally) Settings = R"({"SaveLocally":true})";
    End();  // as by a crash
    Begin();
    Enter();
    // An empty log shows that the new start itself recorded nothing, not even properties, before
    // the player chose again.
    EXPECT_THAT(*Files::Read(LocalAnalyticsService::Path()), IsEmpty());
    choose("AllowButton");
    EXPECT_GT(eventsOfAVisit(), 0);
    choose("DenyButton");
    EXPECT_EQ(eventsOfAVisit(), 0);
    choose("AllowButton");
    Restart();
    Enter();
    EXPECT_GT(eventsOfAVisit(), 0);
  }
}

TEST_F(SettingsWindowTest, AnAccountIsLinkedAndLeftAndCannotBeTakenByTheNextPlayer) {
  const uint32_t first = PlayerNumber();
  // The local Facebook service stands for one account throughout: the first player links it, and
  // the second one is refused with the same account further down.
  ScrollAndTap("FacebookLogin");
  EXPECT_FALSE(Part("FacebookLogin").IsActive());
  Play("seconds 1");
  Tap("Logout");
  Play("until LoginUIView");
  Enter();
  const uint32_t second = PlayerNumber();
  EXPECT_NE(second, first);

  // The refusal must change nothing: the row stays on offer and the second player keeps the number
  // and the game.
  ScrollAndTap("FacebookLogin");
  EXPECT_THAT(Play("tree PopupCanvas"), HasSubstr("Already spoken for"));
  EXPECT_TRUE(Part("FacebookLogin").IsActive());
  EXPECT_EQ(PlayerNumber(), second);

  // The popup is closed before the next attempt, so that the text found afterwards comes from the
  // new one.
  CloseDialog();
  Play("server off");
  ScrollAndTap("FacebookLogin");
  EXPECT_THAT(Play("tree PopupCanvas"), HasSubstr("No connection"));
}

TEST_F(SettingsWindowTest, ErasingWaitsFiveSecondsAndNothingBringsTheGameBack) {
  // The motto marks the old game. It is saved before the erasing, so an empty motto after the
  // restart shows that the server's copy is gone too.
  Get<GameServerData>().ProfileData.PlayerMotto = "Gone soon";
  Get<PersistenceManager>().SaveGame();
  ScrollAndTap("FacebookLogin");
  ScrollAndTap("DeleteData");
  Tap("DeleteButton");
  EXPECT_EQ(Play("text EraseButton/Countdown"), "5");
  // This tap comes during the countdown and must do nothing, which shows in saving not being
  // disabled. With the 0.7 seconds after each of the two taps and the 4 below, 5.4 seconds have
  // passed before the tap that counts.
  Tap("EraseButton");
  EXPECT_FALSE(Get<PersistenceManager>().SaveDisabled());
  Play("seconds 4");
  // The long wait runs in coarser steps, and the step is set back to 20 afterwards for the rest of
  // the test.
  Play("tap EraseButton", "step 250", "seconds 60", "step 20");
  EXPECT_THAT(Play("tree PopupCanvas"), HasSubstr("all gone"));
  EXPECT_FALSE(IsShown("ErrorCanvas"));
  CloseDialog();
  Play("until LoginUIView");
  Restart();
  Enter();
  EXPECT_EQ(Get<GameServerData>().ProfileData.PlayerMotto, "");
  ScrollAndTap("FacebookLogin");
  EXPECT_TRUE(Get<PlayerAccountManager>().IsAccountLinkedToFacebook());  // nobody has it any more
}

TEST_F(SettingsWindowTest, ErasingLeavesNothingOfThePlayersOnThePhone) {
  // A reference, so each later check sees the schedule as it is then.
  const auto& scheduled = Get<LocalNotificationService>().GetScheduled();
  // Leaving and returning gives the game its occasion to schedule notifications. The first use has
  // to fill the list, or its being empty after the erasing would prove nothing.
  const auto leaveAndReturn = [this] { Play("focus off", "focus on", "frames 2"); };
  Get<LocalNotificationService>().SetPermission(INotificationService::Permission::Allowed);
  Play("notifications on", "frames 2");
  leaveAndReturn();
  EXPECT_THAT(scheduled, Not(IsEmpty()));
  for (const char* picture : {"/SharePic.png", "/ShareShot.png"}) Files::Write(Folder + picture, "their sofa");
  ScrollAndTap("DeleteData");
  Tap("DeleteButton");
  // The delayed answer keeps the erasing under way while the game loses focus. The schedule must
  // be empty by then already, without waiting for the answer.
  Game->GetBackend()->Add({.Requests = "*/delete-personal-data", .Times = 1, .Delay = 5});
  Play("seconds 5", "tap EraseButton", "focus off");
  EXPECT_THAT(scheduled, IsEmpty()) << "the answer may find nobody";
  Play("focus on", "until PopupCanvas 60", "seconds 1");
  leaveAndReturn();
  EXPECT_THAT(scheduled, IsEmpty());
  CloseDialog();
  Play("until LoginUIView");
  leaveAndReturn();
  EXPECT_THAT(scheduled, IsEmpty());

  std::vector<std::string> left;  // the device's, the server's, and what the phone's services keep
  for (const auto& file : std::filesystem::directory_iterator(Folder)) left.push_back(file.path().filename());
  // The match is exact, so a file that the game newly keeps in this folder fails the test until it
  // is listed here. The two pictures written above must not be among them.
  EXPECT_THAT(left, UnorderedElementsAre("LocalData.json", EndsWith(".save"), "DownloadedData", "configuration", "lock",
                                         "game.log", "backend", "analytics.log", "notifications.json", "credentials"));
  EXPECT_TRUE(std::filesystem::is_empty(Folder + "/credentials"));

  Enter();
  leaveAndReturn();
  EXPECT_THAT(scheduled, Not(IsEmpty())) << "the next player is called as any other";
}

TEST_F(SettingsWindowTest, ASlowErasingOutlastsTouchesASaveUnderWayAndAQuitBeforeItsDialogIsClosed) {
  // Both rounds run the same course, and each erases the player whom the restart and Enter at its
  // top bring in.
  for (const int status : {0, 503}) {  // how that save ends
    SCOPED_TRACE(status);
    Restart();  // the account file tells of a played game now
    Enter();
    Get<GameServerData>().ProfileData.PlayerMotto = "Gone soon";
    const uint32_t erased = PlayerNumber();
    ScrollAndTap("DeleteData");
    Tap("DeleteButton");
    Play("seconds 5");
    // The save's answer is held back by 7 and the erasing's by 5, so the save is still unanswered
    // when EraseButton is tapped. Each rule applies to one request, and the second round adds its
    // own.
    Game->GetBackend()->Add({.Requests = "POST */api/user", .Times = 1, .Delay = 7, .Status = status});
    Game->GetBackend()->Add({.Requests = "*/delete-personal-data", .Times = 1, .Delay = 5});
    Get<PersistenceManager>().SaveGame();
    Tap("EraseButton");
    // With the tap on EraseButton these steps take 5 times 0.7, or 3.5 seconds. Neither answer has
    // come by then, so both windows must have withstood the touches.
    for (const char* line : {"key Escape", "tap 1010,1845", "tap 950,150", "key Escape"}) Play(line, "seconds 0.7");
    EXPECT_TRUE(IsShown("DeleteDataUI") && IsShown("SettingsUI"));
    Play("step 250", "seconds 40", "step 20");
    EXPECT_THAT(Play("tree PopupCanvas"), HasSubstr("all gone"));
    EXPECT_FALSE(IsShown("ErrorCanvas"));
    // The dialog with the result is still open here: quitting without closing it must not bring
    // the erased player back.
    Restart();
    Play("until LoginUIView");  // and nobody says that the dogs can't be found
    Enter();
    EXPECT_NE(PlayerNumber(), erased);
    EXPECT_EQ(Get<GameServerData>().ProfileData.PlayerMotto, "");
  }
}

TEST_F(SettingsWindowTest, AnErasingWhoseAnswerIsLostIsAnErasing) {
  const uint32_t erased = PlayerNumber();
  ScrollAndTap("DeleteData");
  Tap("DeleteButton");
  Play("seconds 5");
  // This save fails late, while the erasing is already asked for, and must leave no copy of the
  // game behind.
  Game->GetBackend()->Add({.Requests = "POST */api/user", .Times = 1, .Delay = 7, .Status = 503});
  Get<PersistenceManager>().SaveGame();
  // The answer to the erasing gets lost on its way, yet the player must be told that all is gone
  // and come back under another number.
  Game->GetBackend()->Add({.Requests = "*/delete-personal-data", .Times = 1, .Happens = Backend::Mishap::ReplyLost});
  Play("tap EraseButton", "until PopupCanvas 60", "seconds 1");
  EXPECT_THAT(Play("tree PopupCanvas"), HasSubstr("all gone"));
  CloseDialog();
  Play("until LoginUIView");
  Enter();
  EXPECT_NE(PlayerNumber(), erased);
  // A file set aside would be named like "x.save." and 32 hexadecimal digits. The plain ".save"
  // file of the next player passes.
  for (const auto& file : std::filesystem::directory_iterator(Files::DataFolder()))
    EXPECT_THAT(file.path().filename().string(), testing::Not(testing::ContainsRegex("[.]save[.][0-9a-f]{32}")))
        << "it lies aside";
}

TEST_F(SettingsWindowTest, AnErasingThatTheServerRefusedIsNone) {
  ScrollAndTap("DeleteData");
  Tap("DeleteButton");
  Play("seconds 5");
  Game->GetBackend()->Add({.Requests = "*/delete-personal-data", .Times = 1, .Status = 500});
  // Besides the erasing itself, requests for a session are refused with 401, and the message must
  // still say that nothing was erased.
  Game->GetBackend()->Add({.Requests = "*/session", .Status = 401});
  Play("tap EraseButton", "until PopupCanvas 60", "seconds 1");
  EXPECT_THAT(Play("tree PopupCanvas"), HasSubstr("Nothing has been erased"));
}

TEST_F(SettingsWindowTest, AFailedErasingCannotBeCancelledAndLeavesTheSettingsOpenAndSaving) {
  Get<LocalNotificationService>().SetPermission(INotificationService::Permission::Allowed);
  Play("notifications on", "frames 2");
  ScrollAndTap("DeleteData");
  Tap("DeleteButton");
  Play("seconds 5", "server off", "tap EraseButton");
  // Panel2 is looked up first so that its own CancelButton is found. The handler is called
  // directly, past the usual tap, so the erasing must hold even if the cancelling code is reached.
  const auto cancel = Scenes::FindObject("DeleteDataUI")->FindDeep("Panel2")->FindDeep("CancelButton");
  cancel->Get<ButtonView>()->OnButtonTap(*cancel->Get<ButtonView>());
  Play("until PopupCanvas 60", "seconds 1");
  EXPECT_TRUE(IsShown("DeleteDataUI"));
  EXPECT_THAT(Play("tree PopupCanvas"), AllOf(HasSubstr("Something fell over"), HasSubstr("Nothing has been erased")));
  CloseDialog();
  EXPECT_FALSE(IsShown("DeleteDataUI"));
  EXPECT_TRUE(IsShown("SettingsUI"));
  // A failed erasing must give back what it had stopped: saving is enabled, and leaving the game
  // schedules notifications again.
  EXPECT_FALSE(Get<PersistenceManager>().SaveDisabled());
  Play("focus off");
  EXPECT_THAT(Get<LocalNotificationService>().GetScheduled(), Not(IsEmpty()));
}

TEST_F(SettingsWindowTest, TheHelpDeskIsWaitedForByOneHolderAndShowsOnlyThisGame) {
  // Refers to the phone's current page, which is empty while none is open, so it follows the
  // changes below.
  const auto& page = Get<PhoneScreen>().GetPage();
  Get<GameServerData>().GameplayData.GuidanceSeen = {"WINDOW_PROFILE"};
  ScrollAndTap("ResetTutorial");
  EXPECT_THAT(Get<GameServerData>().GameplayData.GuidanceSeen, IsEmpty());
  CloseDialog();  // which says so

  // Two pages are asked for while help is off: support, which is left again, and then HowToPlay.
  // When help returns, the one still waited for must open, as the title shows.
  Play("phone help off");
  ScrollAndTap("ContactSupport");
  EXPECT_FALSE(IsShown("SettingsUI"));
  Tap("LeaveButton");
  Tap("SettingsButton");
  ScrollAndTap("HowToPlay");
  EXPECT_FALSE(page);
  Play("phone help on", "seconds 1");
  ASSERT_TRUE(page);
  EXPECT_EQ(page->Title, "How to play");
  EXPECT_THAT(page->Rows, SizeIs(Gt(10)));
  EXPECT_FALSE(IsShown("Scene/ZendeskConfigObject/LoadingPage"));
  const float zoom = Camera::Main()->Size;
  Play("pinch 540,960 200 500");
  EXPECT_EQ(Camera::Main()->Size, zoom) << "the room lies behind the phone's page";

  Get<PhoneScreen>().LeavePage();
  Play("seconds 1");
  Tap("SettingsButton");
  ScrollAndTap("ContactSupport");
  EXPECT_THAT(page.value().Rows, ElementsAre(Field(&PhoneScreen::Row::Title, "Hollowmere"), _));
  // The callbacks are copied before they are called, because a call may replace the very page that
  // holds them.
  Callback<>(page->Rows.back().Tapped)();
  Callback<const std::string&>(page->Send)("Where is Mack?");
  Play("seconds 1");
  EXPECT_THAT(Get<LocalHelpCentreService>().Sent.at(0).HiddenFields,
              AllOf(SizeIs(4), Contains(Pair("17911893780889", std::to_string(PlayerNumber())))));
}

TEST_F(SettingsWindowTest, RowsMadeByCodeTellWhatIsDoneToThem) {
  // Copies a template row into the window's list under the template's name, so that Part and
  // ScrollAndTap find it like a built-in row.
  const auto add = [](const std::string& name) -> Object& {
    Object& row = Template(Get<SceneFiles>(), name).Copy(Part("UserSettings"));
    row.Name = name;
    return row;
  };
  std::vector<std::string> heard;
  auto& button = *add("settingsItemButton").Get<SettingsItemButton>();
  button.SetButtonText("Sit");
  button.OnButtonClick.Add(*this, [&] { heard.push_back("tap"); });
  add("settingsItemCheckbox").Get<SettingsItemCheckbox>()->OnToggleChanged.Add(*this, [&](bool isOn) {
    heard.push_back(isOn ? "on" : "off");
  });
  auto& slider = *add("settingsItemSlider").Get<SettingsItemSlider>();
  // A tap in the middle of 10 to 20 should give 15, which is checked below within 0.2.
  slider.SetRange(10, 20);
  auto& text = *add("settingsItemText").Get<SettingsItemText>();
  text.SetTitle("Dog");
  text.SetText("Mack");
  // Lets the new rows take their places in the list before they are scrolled to.
  Play("frames 2");
  ScrollAndTap("settingsItemButton", "/Button");
  ScrollAndTap("settingsItemCheckbox", "/Switch");
  ScrollAndTap("settingsItemSlider", "/Slider");
  EXPECT_THAT(heard, ElementsAre("tap", "on"));
  EXPECT_NEAR(slider.GetValue(), 15, 0.2);
  EXPECT_THAT(Play("tree settingsItemText"), AllOf(HasSubstr("Dog"), HasSubstr("Mack")));
}

}  // namespace
