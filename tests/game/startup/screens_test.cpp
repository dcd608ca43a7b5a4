/*
 * Checks what a player sees around the start of the game: messages, the loading circle, the error
 * window, the login window and the logo. Most tests lay a fault on the backend or call a manager
 * directly, and then read the window by its path, tap it and enter the game again. That the game
 * can be entered afterwards is often the check itself. The save tests count requests at the
 * backend, so they clear its list first where the exact number matters.
 */
#include "app/controllers/controller_manager.h"
#include "app/errors/error_controller.h"
#include "app/startup/game_load_manager.h"
#include "app/startup/view/interfaces/i_loading_ui_view.h"
#include "app/state/game_local_data.h"
#include "app/state/game_server_data.h"
#include "app/state/persistence_manager.h"
#include "content/bundles/asset_bundle_manager.h"
#include "content/downloads/dlc_retriever.h"
#include "content/texts/i_localisation_manager.h"
#include "engine/outside/disk_room.h"
#include "engine/outside/files.h"
#include "engine/outside/packed_files.h"
#include "engine/outside/phone/i_facebook_service.h"
#include "engine/scene/drawing/display.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/widgets/progress_bar.h"
#include "platform/accounts/login_manager.h"
#include "platform/accounts/player_account_manager.h"
#include "tests/game/game_fixture.h"
#include "ui/scenes/i_scene_loader.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

constexpr const char* ProposalButton = "PopupCanvas/MainContent/PopupWindow/ContentWindow/ButtonPanel";

class StartupScreensTest : public GameTest {
 protected:
  // The pretended disk room is shared by the whole program, so it would reach into later tests if
  // it weren't reset here.
  ~StartupScreensTest() override { DiskRoom::Pretended.reset(); }

  // Waits for a dialog to open, so it may be called only where one is due; it also serves to wait
  // for it.
  std::string DialogTitle() {
    Play("until PopupCanvas/MainContent/PopupWindow/TitleText", "frames 30");
    return Play("text PopupCanvas/MainContent/PopupWindow/TitleText");
  }
  void TapDialog() { Play(std::string("tap ") + ProposalButton); }

  // Counts the game's saves since the requests were last forgotten, failed ones included.
  int Saves() const {
    const auto requests = Game->GetBackend()->Requests();
    return static_cast<int>(std::ranges::count_if(
        requests, [](const auto& r) { return r.Method == "POST" && r.Path.ends_with("/api/user"); }));
  }
};

TEST_F(StartupScreensTest, WhatGoesWrongAtTheStartIsSaidAndTheGameBeginsAnew) {
  Play("enter");
  const struct {
    const char* request;
    std::vector<int> errors;
    const char* title;
  } cases[] = {{"GET */settings", {24, 23}, "Bath day"},
               {"GET */settings", {3}, "The door is stuck"},
               {"GET */api/user", {30}, "We’re tidying your sanctuary"},
               {"GET */api/user", {18}, "Something fell over"}};
  for (const auto& [request, errors, title] : cases) {
    SCOPED_TRACE(title);
    // The fault serves one request, so the start after the tap goes through and the next case
    // begins in a running game.
    Game->GetBackend()->Add({.Requests = request, .Times = 1, .Errors = errors});
    Play("restart");
    EXPECT_EQ(DialogTitle(), title);
    TapDialog();
    Play("enter");
  }
}

// The changes made meanwhile reach the server later, also when the game was closed in between.
TEST_F(StartupScreensTest, AServerThatGoesAwayCostsNoChange) {
  Play("enter");
  Play("server off");
  Get<GameServerData>().ProfileData.PlayerName = "Mrs Tuppence";
  Get<GameServerData>().SaveState(false);
  Play("seconds 20");
  EXPECT_FALSE(Scenes::FindObject("PopupCanvas")) << "the player needn't know";
  Play("server on", "seconds 60");
  EXPECT_GT(Saves(), 0);

  Play("server off");
  // The exact sum of 350 at the end holds because a new game has no coins yet.
  Get<GameServerData>().Currencies.IncrementSC(350);
  Get<GameServerData>().SaveState(false);
  Play("seconds 10");
  Restart();
  Play("enter");
  EXPECT_EQ(Get<GameServerData>().ProfileData.PlayerName, "Mrs Tuppence");
  EXPECT_EQ(Get<GameServerData>().Currencies.SoftCurrency(), 350);
}

TEST_F(StartupScreensTest, ALogoutWaitsForASaveThatFailsAtFirst) {
  Play("enter");
  Game->GetBackend()->ForgetRequests();
  // Two saves fail, the third gets through, and one more follows, which makes the four counted
  // below.
  Game->GetBackend()->Add({.Requests = "POST */api/user", .Times = 2, .Errors = {18}});
  Play("logout", "until LoginUIView/Content/Window/Choose");
  EXPECT_EQ(Saves(), 4);  // the last one has what came while it waited
}

TEST_F(StartupScreensTest, WhoCannotSaveAtAllIsAskedOnceToStartAgain) {
  Play("enter");
  auto& persistence = Get<PersistenceManager>();
  struct : Tracked {
  } blocker;
  persistence.DisableSave(blocker);  // a save that never comes to an answer
  // Reports a failed save directly, without a request, so the number of failures is exactly known.
  const auto fail = [&] { persistence.OnErrorDuringSave({.UserData = {}}); };
  // The log is read before each failure. At i = 3 three have happened and the line isn't there; at
  // i = 4 the fourth has written it. Six failures alone must not bring up a dialog.
  for (int i = 0; i < 6; ++i) {
    EXPECT_EQ(Log->Contains(LogLevel::Plain, "going offline"), i > 3);
    fail();
  }
  Play("frames 10");
  EXPECT_FALSE(Scenes::FindObject("PopupCanvas"));
  // Two in a row, so that a second dialog would be noticed: after one tap and the new start there
  // must be none left.
  fail();
  fail();
  EXPECT_EQ(DialogTitle(), "No connection");
  // Saving must be possible again before the restart, and the blocker ends with this test.
  persistence.EnableSave(blocker);
  TapDialog();
  Play("until SplashUI", "enter");
  EXPECT_FALSE(Scenes::FindObject("PopupCanvas"));
}

// A full device has a title of its own, and the interrupted action waits until the player has
// answered.
TEST_F(StartupScreensTest, AFullDeviceIsCalledSoAndTheGameGoesOnOnceThereIsRoom) {
  Play("enter");
  DiskRoom::Pretended = false;
  bool isSaved = false;
  Get<PersistenceManager>().OnErrorDuringSave({.UserData = {}, .InterruptedAction = [&] { isSaved = true; }});
  EXPECT_EQ(DialogTitle(), "No room left");
  EXPECT_FALSE(isSaved);
  TapDialog();
  Play("seconds 1");
  EXPECT_TRUE(isSaved);
  EXPECT_FALSE(Scenes::FindObject("PopupCanvas"));

  // The same request and code read "Something fell over" when there is room; here the full device
  // takes precedence.
  Game->GetBackend()->Add({.Requests = "GET */api/user", .Times = 1, .Errors = {18}});
  Play("restart");
  EXPECT_EQ(DialogTitle(), "No room left");
  TapDialog();
  Play("enter");
}

TEST_F(StartupScreensTest, ASanctuaryStaysClosedUntilItsTablesHaveCome) {
  Play("load tests/data/games/furnished.json", "enter");
  // The rooms are kept as text and compared at the end, so a failed try that changes or empties
  // them is noticed.
  const std::string rooms = Play("state ZoneData");
  Restart();
  const std::string database = Folder + "/tables";
  // The bundle points to a place where nothing is yet, and it has to be registered before the
  // start gets to the tables.
  Scenes::App().Get<AssetBundleManager>().RegisterBundle({.BundleID = "Database", .AssetURL = database}, false);
  EXPECT_EQ(DialogTitle(), "The boxes didn’t come");
  // Puts the tables where the bundle looks for them, so the try after the tap finds them.
  std::filesystem::create_symlink(PackedFiles::BundleFolder() + "/database", database);
  TapDialog();
  Play("enter");
  EXPECT_EQ(Play("state ZoneData"), rooms);
}

TEST_F(StartupScreensTest, TurningToAnotherAppSavesAtOnce) {
  Play("enter", "seconds 10");
  Game->GetBackend()->ForgetRequests();
  // Changed without a save being asked for, so it reaches the file only through the loss of focus.
  Get<GameLocalData>().AudioVolume = 0.25f;
  Play("focus off", "frames 1");
  EXPECT_EQ(Saves(), 1);
  EXPECT_THAT(*Files::Read(Get<GameLocalData>().SavePath()), HasSubstr(R"("AudioVolume":{"_d":0.25})"));
  // Coming back must not cause a save of its own.
  Play("focus on", "frames 3");
  EXPECT_EQ(Saves(), 1);
}

TEST_F(StartupScreensTest, ASaveThatWaitsForAnotherLeavesInTheBackground) {
  Play("enter", "seconds 10");
  Game->GetBackend()->ForgetRequests();
  // The first save is slow and the second waits behind it. Losing the focus sends a third at once,
  // and the waiting one must still leave while the game is in the background.
  Game->GetBackend()->Add({.Requests = "POST */api/user", .Times = 1, .Delay = 2});
  Get<PersistenceManager>().SaveGame();
  Get<PersistenceManager>().SaveGame();
  Play("focus off", "seconds 4");
  EXPECT_EQ(Saves(), 3) << "with the one at once";
}

// The number passed is how many are still to come, so the total is those begun plus those left: 1
// + 1 and then 2 + 0. The second round would begin with "Box 3/4" if the count weren't started
// afresh.
TEST_F(StartupScreensTest, DownloadsAreCounted) {
  Play("enter");
  auto& retriever = Scenes::App().Get<DLCRetriever>();
  const auto text = [] { return Scenes::FindObject("LoadingUICanvas/Content/Words/Feedback")->Get<Label>()->Text(); };
  for (int download = 0; download < 2; ++download) {
    retriever.OnBeginRetrieveDLC();
    retriever.OnBeginRetrieveNextDLC("One.json", 1);
    EXPECT_EQ(text(), "Box 1/2. Mind your back.");
    retriever.OnBeginRetrieveNextDLC("Two.json", 0);
    EXPECT_EQ(text(), "Box 2/2. Mind your back.");
  }
}

TEST_F(StartupScreensTest, ASecondPlayerHasAGameOfTheirOwnAndBothCanComeBack) {
  Play("enter");
  Get<GameServerData>().ProfileData.PlayerName = "Mrs Tuppence";
  Play("logout", "until LoginUIView/Content/Window/Choose", "frames 30",
       "tap LoginUIView/Content/Window/Choose/Buttons/NewGameButton", "enter");
  EXPECT_EQ(Get<GameServerData>().ProfileData.PlayerName, "");
  Get<GameServerData>().ProfileData.PlayerName = "Captain";

  for (const std::string name : {"Mrs Tuppence", "Captain"}) {
    // The list is opened, left with Escape and opened again. It must then hold two accounts and
    // not four.
    Play("logout", "until LoginUIView/Content/Window/Choose", "frames 30",
         "tap LoginUIView/Content/Window/Choose/Buttons/LoginButton", "seconds 1",
         "tap LoginUIView/Content/Window/Recover/RecoverButton",
         "until LoginUIView/Content/Window/Accounts/List/Viewport/Content/Account", "seconds 1", "key Escape",
         "seconds 1", "tap LoginUIView/Content/Window/Choose/Buttons/LoginButton", "seconds 1",
         "tap LoginUIView/Content/Window/Recover/RecoverButton",
         "until LoginUIView/Content/Window/Accounts/List/Viewport/Content/Account", "seconds 1");
    const Handle<Object> list = Scenes::FindObject("LoginUIView/Content/Window/Accounts/List/Viewport/Content");
    ASSERT_EQ(list->Children().size(), 2u);
    // The entries can't be told apart by their paths, so the one with the right label gets a name
    // that the tap can use.
    for (Object* account : list->Children())
      if (account->Find("Name")->Get<Label>()->Text() == name) account->Name = "Wanted";
    Play("tap Wanted", "until SplashUI/Loading", "enter");
    EXPECT_EQ(Get<GameServerData>().ProfileData.PlayerName, name);
  }
}

TEST_F(StartupScreensTest, WhoIsSignedInWithFacebookIsAskedAgainOnlyOnceThatIsOverAndMayDecline) {
  Play("phone signin ok", "enter");
  // Links the guest's account. The restart after it must reach the sanctuary without a question
  // from the phone.
  Get<LoginManager>().LoginGuestWithFacebook({}, {}, {});
  Play("seconds 1");
  Restart();
  Play("until ZoneView");
  EXPECT_TRUE(Get<PlayerAccountManager>().IsAccountLinkedToFacebook());

  // With the sign-in gone, the next start has to ask. Declining leads through a message to the
  // login window and not into an endless wait.
  Get<IFacebookService>().LogOut();
  Restart();
  Play("until PhoneDisplay/Phone/Question/Sheet/No", "seconds 0.5", "tap PhoneDisplay/Phone/Question/Sheet/No");
  EXPECT_EQ(DialogTitle(), "Not signed in");
  Play("tap PopupCanvas/MainContent/PopupWindow/CloseButton", "until LoginUIView/Content/Window/Choose");
}

TEST_F(StartupScreensTest, OnlyTheFirstOfManyErrorsIsShownAndReported) {
  Play("enter");
  Get<GameServerData>().ZoneData.EventZone = "ZONE_EVENT";
  Game->GetBackend()->ForgetRequests();
  // Two errors in a row: the first gets the window and the report, the second only a line in the
  // log.
  Log::Exception("A vase has fallen over");
  Log::Exception("And the cat is out");
  Play("until ErrorCanvas", "frames 30");
  const auto requests = Game->GetBackend()->Requests();
  std::vector<std::string> reports;
  // Looks for either text, so a report of the second error would lengthen the list and fail the
  // check.
  for (const auto& request : requests)
    if (request.Body.find("has fallen") != std::string::npos || request.Body.find("cat is out") != std::string::npos)
      reports.push_back(request.Body);
  EXPECT_THAT(reports, ElementsAre(HasSubstr("A vase has fallen over @ ")));
  EXPECT_TRUE(Log->Contains(LogLevel::Plain, "Caught error: And the cat is out with StackTrace:\n"));

  Play("tap ErrorCanvas/Stage/ErrorWindow/CloseButton", "until SplashUI", "enter");
  EXPECT_EQ(Get<GameServerData>().ZoneData.EventZone, "");
  EXPECT_THAT(TakeExceptions(), testing::SizeIs(2));
}

TEST_F(StartupScreensTest, AnErrorInATitleWithoutAServerCanBeLeftAndIsReportedLater) {
  // The title already shows its message about the missing server when the error comes, so the
  // error window has to work on top of it.
  Play("server off", "restart", "until PopupCanvas");
  Log::Exception("A vase has fallen over");
  // The server returns only after the error has been shown, so the report must have been kept
  // until it could be sent.
  Play("until ErrorCanvas", "frames 30", "server on", "tap ErrorCanvas/Stage/ErrorWindow/CloseButton", "seconds 1",
       "enter", "seconds 6");
  EXPECT_THAT(Game->GetBackend()->Requests(),
              testing::Contains(testing::Field(&Backend::Request::Body, HasSubstr("A vase has fallen over @ "))));
  EXPECT_THAT(TakeExceptions(), testing::SizeIs(1));
}

TEST_F(StartupScreensTest, AServerThatNamesNoContentLeavesTheGameWithItsOwn) {
  // The address is missing, empty, or leads to a port where nothing is expected to answer. Getting
  // into the game is the whole check.
  for (const char* settings : {"{}", R"({"dlc_url":""})", R"({"dlc_url":"http://127.0.0.1:1/"})"}) {
    Game->GetBackend()->Add({.Requests = "GET */settings", .Times = 1, .Body = settings});
    Play("restart", "enter");
  }
}

TEST_F(StartupScreensTest, AFileThatTheServerLacksIsAskedForOnceForEachTitle) {
  // Has no limit on its uses, so the file stays missing for the whole test.
  Game->GetBackend()->Add({.Requests = "GET */LocalisationDLC_German.json", .Status = 404});
  const auto requests = [this] {
    const auto all = Game->GetBackend()->Requests();
    return std::ranges::count_if(all, [](const auto& r) { return r.Path.ends_with("_German.json"); });
  };
  Play("enter");
  // The first start may ask more than once, so later numbers are compared with this one: unchanged
  // after a story, doubled after another title.
  const auto first = requests();
  EXPECT_GT(first, 0);
  Play("story MackC1P2", "enter");
  EXPECT_EQ(requests(), first);
  Play("restart", "enter");
  EXPECT_EQ(requests(), first * 2);
}

TEST_F(StartupScreensTest, InPlaceOfAnErrorWindowThatDoesNotComeAMessageAsksToStartAgain) {
  // Stands in for a scene loader whose windows never come: loading answers at once with nothing,
  // and the rest does nothing.
  struct Loader : Tracked, ISceneLoader {
    void UnloadUIAsync(UIScene, Handle<IView>, Callback<>) override {}
    bool IsUILoaded(UIScene) const override { return false; }
    bool IsCameraLocked() const override { return false; }
    void LoadSceneAsync(std::string, Callback<>) override {}
    bool IsDestroyed() const override { return false; }
    std::string CurrentScene() const override { return ""; }
    void UnloadScene(Scene&, Callback<>) override {}

   private:
    void LoadUI(UIScene, std::string, bool, TakeObject onLoad) override { onLoad(nullptr); }
    Handle<Object> FindInUI(UIScene, std::string_view) const override { return nullptr; }
    void LoadAdditive(AdditiveScene, Callback<Handle<Scene>>) override {}
    void ToggleUIAsync(UIScene, Callback<bool>) override {}
    void LockCamera(bool) override {}
  } loader;
  Play("enter");
  // The game's own controller would hear the exception as well and handle it beside the one under
  // test.
  Get<ErrorController>().Destroy();
  // The inner container has the scene's as its parent, so only the scene loader is replaced and
  // everything else is found there.
  Container container(&Scenes::Current().GetContainer());
  container.BindInstance<ISceneLoader>(loader);
  const auto controller = container.Make<ErrorController>();
  ControllerManager manager;
  int restarts = 0;
  controller->OnResetRequested.Add(*controller, [&] { ++restarts; });
  controller->InitialiseController(manager);
  Log::Exception("A vase has fallen over");
  EXPECT_EQ(DialogTitle(), "Something fell over");
  EXPECT_EQ(restarts, 0) << "one that nobody asks for could follow another for ever";
  TapDialog();
  EXPECT_EQ(restarts, 1);
  EXPECT_THAT(TakeExceptions(), testing::SizeIs(1));
  // Ended by hand while the loader, the container and the restart counter it uses still exist.
  controller->Destroy();
}

TEST(ErrorController, KnowsTheFirstLineOfATrace) {
  EXPECT_EQ(ErrorController::GetFirstLineOfStackTrace("Sofa::Break()\nmain"), "Sofa::Break()");
  // An empty first line is of no use, so the whole trace is returned.
  EXPECT_EQ(ErrorController::GetFirstLineOfStackTrace("\nmain"), "\nmain");
  EXPECT_EQ(ErrorController::GetFirstLineOfStackTrace("main"), "main");
}

// Whoever waits for the circle is told, also when another wish comes first.
TEST_F(StartupScreensTest, TheLoadingCircleAnswersEachWishOnce) {
  Play("enter");
  auto& view = Get<ILoadingUIView>();
  std::vector<std::string> heard;
  const auto hear = [&](const char* what) { return [&heard, what] { heard.emplace_back(what); }; };
  const auto isShown = [] { return Scenes::FindObject("LoadingUICanvas/Content")->IsActive(); };

  // The circle isn't there, so a wish to hide it is already fulfilled and answered within the
  // call.
  view.ShowUI(false, false, hear("open already"));
  EXPECT_THAT(std::exchange(heard, {}), ElementsAre("open already"));
  view.ShowUI(true, false, hear("closed"));
  Play("seconds 0.2");
  EXPECT_THAT(heard, testing::IsEmpty());
  // Closing isn't over after 0.2 seconds. The second wish finishes it at once, and both callers
  // are told in the order in which they asked.
  view.ShowUI(true, false, hear("closed again"));
  EXPECT_THAT(std::exchange(heard, {}), ElementsAre("closed", "closed again"));
  EXPECT_TRUE(isShown());
  EXPECT_TRUE(Display::Rush::IsOn());
  view.ShowUI(false, false, hear("open"));
  // Opening takes between 0.4 and 0.6 seconds. Until it ends the circle still covers the screen,
  // but the rush is already off.
  Play("seconds 0.4");
  EXPECT_TRUE(isShown());
  EXPECT_TRUE(view.IsCovering()) << "nobody comes into the opening circle";
  EXPECT_FALSE(Display::Rush::IsOn());
  Play("seconds 0.2");
  EXPECT_FALSE(isShown());
  EXPECT_THAT(heard, ElementsAre("open"));
}

TEST_F(StartupScreensTest, TheLoadingCircleShowsHowMuchOfABundleIsThere) {
  Play("enter");
  Get<ILoadingUIView>().ShowUI(true, true);
  const Object& bar = *Scenes::FindObject("LoadingUICanvas/Content/Words/Download");
  auto& bundles = Get<AssetBundleManager>();
  EXPECT_FALSE(bar.IsActive());
  // The manager's events are raised by hand, without a download. The bar is there only between the
  // start and the end of one.
  bundles.OnDownloadAsset(true);
  bundles.OnDownloadAssetProgress(0.4f);
  EXPECT_TRUE(bar.IsActive());
  EXPECT_FLOAT_EQ(bar.Get<ProgressBar>()->Value(), 0.4f);
  bundles.OnDownloadAsset(false);
  EXPECT_FALSE(bar.IsActive());
}

TEST_F(StartupScreensTest, WhatTheSanctuaryShowsIsDownloadedWhileTheLoadingCircleIsThere) {
  Settings = R"({"UseStreamingAssetsDLC": false})";
  Restart();
  // The first request for the zones fails and the later ones are slow, so the test sees both the
  // message and the bar.
  Game->GetBackend()->Add({.Requests = "GET /content/*/zones", .Times = 1, .Status = 503});
  Game->GetBackend()->Add({.Requests = "GET /content/*/zones", .Delay = 1});
  Play("step 50", "seconds 3", "tap GDPRButton");
  EXPECT_EQ(DialogTitle(), "The boxes didn’t come") << "and the sanctuary would open without its walls";
  TapDialog();
  int32_t framesWithBar = 0;
  // Counts the frames in which the bar is active, until the title's scene is gone or a hundred
  // frames have passed.
  for (int32_t frames = 0; frames < 100 && Scenes::Find("SplashScene"); ++frames, Play("frames 1"))
    if (const auto bar = Scenes::FindObject("LoadingUICanvas/Content/Words/Download")) framesWithBar += bar->IsActive();
  EXPECT_GE(framesWithBar, 15);
  Play("enter");
}

TEST_F(StartupScreensTest, JapaneseHasItsOwnLogoAndMoreRoomBetweenLines) {
  Play("enter");
  // The same three letters are measured in both languages, so a greater height comes from the
  // language's lines and not from the text.
  const auto heightOfLines = [] {
    Label& label = *Scenes::FindObject("LoadingUICanvas/Content/Words/Feedback")->Get<Label>();
    label.SetText("a\nb\nc");
    return label.Wanted(Axis::Y).Preferred;
  };
  const float latin = heightOfLines();
  Get<ILocalisationManager>().UpdateCurrentLanguage(SystemLanguage::Japanese);
  Play("frames 10");
  EXPECT_GT(heightOfLines(), latin * 1.05f);
  Play("restart", "until SplashUI/Logo/Logo_Japanese");
  // The usual logo is still in the scene but must be switched off, or both would show.
  EXPECT_FALSE(Scenes::FindObject("SplashUI/Logo/Logo")->IsActive());
}

}  // namespace
