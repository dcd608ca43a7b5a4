/*
 * Plays through the local versions of phone services on a simulated screen: videos, achievements,
 * notifications, pictures, event counts and web pages. A test calls a service, lets frames run,
 * acts as the player on the screen, and then reads the answers. Single answers land in optionals
 * and events in a diary that keeps their order. Clock and data folder are set by the fixture or
 * the test, so a second service object on the same folder behaves like the next start of the game.
 * The last test needs none of this and checks page parsing and the comparison of sites.
 */
#include <gmock/gmock.h>
#include <unistd.h>

#include <filesystem>
#include <thread>

#include "engine/core/run/frame.h"
#include "engine/core/run/pending_work.h"
#include "engine/outside/files.h"
#include "engine/outside/phone/local/local_analytics_service.h"
#include "engine/outside/phone/local/local_gallery_service.h"
#include "engine/outside/phone/local/local_games_service.h"
#include "engine/outside/phone/local/local_notification_service.h"
#include "engine/outside/phone/local/local_rewarded_video_service.h"
#include "engine/outside/phone/local/local_web_view.h"
#include "engine/outside/phone/local/phone_screen.h"
#include "engine/outside/web_address.h"
#include "tests/outside/socket_server.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class LocalServicesTest : public testing::Test, public Tracked {
 protected:
  LocalServicesTest() {
    Files::SetDataFolder(_folder);
    _phone.BindInstance(_screen);
  }
  ~LocalServicesTest() override {
    // The clock is shared by the whole process, so a time set by one test would otherwise reach
    // the next.
    DateTime::SetUtcNow(std::nullopt);
    std::filesystem::remove_all(_folder);
  }

  // The callback refers to the caller's optional, which therefore has to live until the answer has
  // come.
  template <class T>
  Callback<T> Into(std::optional<T>& answer) {
    return Callback<T>([&answer](T value) { answer = value; });
  }
  // Waits for background work before each frame, so its result is ready for that frame however
  // slow the machine is. A frame advances the time by 0.1, so the default 3 frames make 0.3.
  static void RunFrames(int count = 3) {
    for (int i = 0; i < count; ++i) {
      while (PendingWork::Count() > 0) std::this_thread::sleep_for(std::chrono::microseconds(100));
      Frame::Run(0.1);
    }
  }
  static void Wait(const auto& answer) {
    EXPECT_FALSE(answer) << "An answer comes in a later frame";
    RunFrames();
    ASSERT_TRUE(answer);
  }

  template <class... Args>
  void Note(Event<Args...>& event, std::string what) {
    // Joins the text and the event's arguments into one entry: "reward " and "Speedup" become
    // "reward Speedup", and an event without arguments leaves the text alone.
    event.Add(*this, [this, what](Args... args) { _diary.push_back((what + ... + args)); });
  }
  // Empties the diary as well, so the next step sees just its own events.
  std::vector<std::string> TakeDiary() { return std::exchange(_diary, {}); }
  std::vector<std::string> TakeBanners() {
    std::vector<std::string> titles;
    // The screen shows one banner at a time, so each must be dismissed to reach the next.
    // Afterwards none is left.
    for (; _screen.GetBanner(); _screen.DismissBanner()) titles.push_back(_screen.GetBanner()->Title);
    return titles;
  }

  const std::string _folder = std::filesystem::temp_directory_path() / ("services-" + std::to_string(getpid()));
  // Declared before the container that refers to it, and so destroyed after it.
  PhoneScreen _screen{"Game"};
  Container _phone;
  std::vector<std::string> _diary;
};

TEST_F(LocalServicesTest, AVideoEndsAsATestWantsItUnlessThePlayerLeaves) {
  LocalRewardedVideoService videos(_phone);
  Note(videos.OnOpened, "opened");
  Note(videos.OnClosed, "closed");
  Note(videos.OnShowFailed, "failed");
  Note(videos.OnRewarded, "reward ");
  // The player may leave after 10 frames, while the video is still running. The 45 frames after
  // that are enough for it to end by itself.
  const auto watch = [&](LocalRewardedVideoService::Ending ending, bool leaves = false) {
    videos.Next = ending;
    videos.ShowRewardedVideo("Speedup");
    RunFrames(10);
    if (leaves) _screen.GoBack();
    RunFrames(45);
    EXPECT_FALSE(_screen.CoversTheGame());
    return TakeDiary();
  };
  using enum LocalRewardedVideoService::Ending;

  // Nothing is initialised yet, so showing fails whatever ending was asked for.
  EXPECT_THAT(watch(Rewarded), ElementsAre("failed", "closed"));
  videos.Initialise("key", {IRewardedVideoService::AdUnit::RewardedVideo});
  RunFrames();
  // Leaving early outweighs the ending that was set: no reward comes.
  EXPECT_THAT(watch(Rewarded, true), ElementsAre("opened", "closed"));
  EXPECT_THAT(watch(Rewarded), ElementsAre("opened", "reward Speedup", "closed"));
  // The reward can follow the closing, so a game must not take "closed" to mean that none will
  // come. The last case fails without any "closed", so waiting for that event alone is not enough
  // either.
  EXPECT_THAT(watch(ClosedFirst), ElementsAre("opened", "closed", "reward Speedup"));
  EXPECT_THAT(watch(Skipped), ElementsAre("opened", "closed"));
  EXPECT_THAT(watch(Failed), ElementsAre("failed", "closed"));
  EXPECT_THAT(watch(FailedWithoutClose), ElementsAre("failed"));
}

TEST_F(LocalServicesTest, AchievementsAreKeptNeverFallBackAndHaveOneBanner) {
  const std::vector<LocalGamesService::Entry> entries{{"bake", "Baker", ""}, {"feed", "Feeder", ""}};
  {
    LocalGamesService games(_screen, entries);
    // Has no effect: "bake" stands at 30 at the end and shows no banner.
    games.Unlock("bake", {});  // signed out
    games.SignIn({});
    games.ReportProgress("bake", 30, {});
    EXPECT_FALSE(Files::Exists(_folder + "/games_service.json")) << "Nothing is written inside a call";
    std::optional<bool> isKnown;
    // The list of entries has no "bark", and the answer says so with false.
    games.Unlock("bark", Into(isKnown));
    Wait(isKnown);
    EXPECT_FALSE(*isKnown);
    // Less than the 30 already reached, so the progress stays at 30.
    games.ReportProgress("bake", 20, {});
    // No frame runs after this call, so the service has to save it while it is being destroyed.
    games.Unlock("feed", {});  // in the last moment
  }
  LocalGamesService games(_screen, entries);
  games.SignIn({});
  // Already unlocked before the restart. The one "Feeder" banner found below comes from the first
  // time.
  games.Unlock("feed", {});
  EXPECT_EQ(games.GetPercent("bake"), 30);
  EXPECT_THAT(TakeBanners(), ElementsAre("Feeder"));
}

TEST_F(LocalServicesTest, NotificationsAskOnceAndWhatFellDueMeanwhileIsOld) {
  const DateTime start(2026, 5, 12, 10, 0, 0, DateTimeKind::Utc);
  DateTime::SetUtcNow(start);
  {
    LocalNotificationService notifications(_phone);
    notifications.RequestPermission();
    // The second request joins the question that is already open, so a single answer settles both.
    notifications.RequestPermission();
    EXPECT_EQ(notifications.GetPermission(), INotificationService::Permission::Pending);
    _screen.Answer(true);
    // Due at the same hour as "1", so it would appear beside it if cancelling had left it in
    // place.
    notifications.Send("main", {"Cancelled", "", "", DateTime::Now().AddHours(1)});
    notifications.CancelAll();
    // Sent out of order, so the first to fall due is not the first in the list.
    for (const int hours : {9, 1, 3})
      notifications.Send("main", {std::to_string(hours), "", "", DateTime::Now().AddHours(hours)});
    // The banners are checked before the clock moves. The second round thus proves that nothing
    // came 5 seconds early, and the check after the loop that "1" came exactly on the hour.
    for (const int early : {5, 0}) {
      EXPECT_THAT(TakeBanners(), IsEmpty());
      DateTime::SetUtcNow(start.AddHours(1).AddSeconds(-early));
      RunFrames();
    }
    EXPECT_THAT(TakeBanners(), ElementsAre("1"));
  }
  // By now "3" fell due while no service was there, so it is dropped without a banner. "9" is
  // still ahead and is the one left in the schedule.
  DateTime::SetUtcNow(start.AddHours(4));
  LocalNotificationService notifications(_phone);
  notifications.RequestPermission();
  RunFrames();
  // The permission given earlier was kept, so asking again brings up no question.
  EXPECT_FALSE(_screen.GetQuestion());
  EXPECT_THAT(TakeBanners(), IsEmpty());
  EXPECT_EQ(notifications.GetScheduled().size(), 1u);
}

TEST_F(LocalServicesTest, PicturesAreSavedOnlyWithPermission) {
  LocalGalleryService gallery(_phone);
  const SharedBytes picture(std::make_shared<const std::string>("picture"));
  const auto save = [&] {
    // The outer optional tells whether an answer came, the inner one whether the picture was
    // saved.
    std::optional<std::optional<std::string>> path;
    gallery.SaveImage(picture, "Dogs", "1.png", Into(path));
    Wait(path);
    return *path;
  };
  EXPECT_FALSE(save());
  gallery.SetPermission(IGalleryService::Permission::Granted);
  EXPECT_EQ(Files::Read(save().value()), "picture");
  std::filesystem::create_directories(_folder + "/gallery/Dogs/1.png.new");  // as when the disk is full
  // A failed write reaches the caller as an answer without a path, not as an exception.
  EXPECT_FALSE(save());
}

TEST_F(LocalServicesTest, WhatIsCountedStandsInAFile) {
  LocalAnalyticsService analytics;
  std::optional<IAnalyticsService::Status> status;
  analytics.Start(Into(status));
  Wait(status);
  analytics.LogEvent("TutorialStarted", {{"TutorialID", "FEED"}});
  // Read without running a frame first, so the event must be in the file when the call returns.
  // Each takes one line: the name, then its parameters as JSON.
  EXPECT_EQ(Files::Read(LocalAnalyticsService::Path()), "TutorialStarted {\"TutorialID\":\"FEED\"}\n");
}

TEST_F(LocalServicesTest, AWebViewLoadsOnlyWholePagesOfTheSiteThatItAsked) {
  const auto leadTo = [](const std::string& address) {
    return "HTTP/1.1 302 Found\r\nContent-Length: 0\r\nLocation: " + address + "\r\n\r\n";
  };
  // A second server has another port, and that already makes it another site.
  const SocketServer other([](const std::string&) { return SocketServer::Answer{SocketServer::Ok("Other")}; });
  const SocketServer site([&](const std::string& request) -> SocketServer::Answer {
    if (Has(request, "GET /away")) return {leadTo(other.Address())};
    if (Has(request, "GET /moved")) return {leadTo("/home")};
    if (Has(request, "GET /missing")) return {"HTTP/1.1 404 Not Found\r\nContent-Length: 0\r\n\r\n"};
    // One byte over the limit, the smallest page that must be refused.
    if (Has(request, "GET /huge")) return {SocketServer::Ok(std::string(MostWebBytes + 1, ' '))};
    return {SocketServer::Ok("<body data-message='[hello]'>Home")};
  });
  LocalWebViewService service;
  LocalWebView view(service);
  Note(view.OnLoaded, "loaded");
  Note(view.OnMessage, "message ");
  Note(view.OnTerminated, "ended: ");
  const auto load = [&](const std::string& path) {
    view.Load(site.Address() + path);
    RunFrames();
    return TakeDiary();
  };

  // A refused page raises no event at all, neither loaded nor terminated.
  for (const char* path : {"/away", "/missing", "/huge"}) EXPECT_THAT(load(path), IsEmpty()) << path;
  EXPECT_THAT(load("/home?games=Moth Märchen,Owl"), ElementsAre("loaded"));
  // The space may arrive as + or %20, and the two bytes of ä as C3 A4 in either case of letters.
  // The comma stays as it is.
  EXPECT_THAT(site.Requests().back(), testing::ContainsRegex("/home\\?games=Moth(\\+|%20)M%[cC]3%[aA]4rchen,Owl "));

  // Not heard, because no script has run on the page yet. The page's own [hello] also comes only
  // after RunScript, ahead of [heard].
  view.Post("[too early]");
  view.RunScript("", {});
  view.Post("[heard]");
  RunFrames();
  EXPECT_THAT(TakeDiary(), ElementsAre("message [hello]", "message [heard]"));

  EXPECT_THAT(load("/moved"), ElementsAre("loaded"));
  EXPECT_EQ(view.GetAddress(), site.Address() + "/home");
  // Loading a page ends the script of the one before, so this message is dropped. It would show in
  // the diary of the next load.
  view.Post("[of a page without the script]");
  service.Next = LocalWebViewService::Behaviour::Crashes;
  EXPECT_THAT(load("/home"), ElementsAre("ended: Crashed"));
}

TEST(WebPageTest, IsReadAsBlocksWithoutWhatCouldLeadAway) {
  // The second argument is the page's own address, against which relative ones are resolved: ../p
  // q.png seen from /de/home becomes /p%20q.png.
  const WebPage page = WebPage::Parse(
      "<title>No</title><style>p{}</style><h1> Our\n games </h1><script>no()</script><p>Tea &amp; <b>two</b> cakes"
      "<ul><li>One<li><a href='https://else.example' data-message='[a]' data-message-2='[b]'>Two</a></ul>"
      "<img src='../p q.png'><img src='//else.example/p.png'><img src='file:///etc/passwd'>"
      "<input placeholder='Mail'><button data-message='[mail]'>Go</button>",
      "http://site.example/de/home?x=1");
  std::vector<std::string> blocks;
  for (const WebPage::Block& block : page.Blocks) {
    // Flattens a block into one string: the number of its kind, its address, its text with bold
    // parts between asterisks, then its messages.
    std::string& text = blocks.emplace_back(std::to_string(static_cast<int>(block.What)) + ' ' + block.Address);
    for (const WebPage::Span& span : block.Spans) text += span.IsBold ? '*' + span.Text + '*' : span.Text;
    for (const std::string& message : block.Posts) text += message;
  }
  // Title, style and script leave no text, and open <p> and <li> end where the next block starts.
  // The link to another site keeps its text and messages but loses its address, and the two images
  // from elsewhere give no block.
  EXPECT_THAT(blocks, ElementsAre("0 Our games", "2 Tea & *two *cakes", "3 One", "5 Two[a][b]",
                                  "4 http://site.example/p%20q.png", "6 Mail", "7 Go[mail]"));

  std::string deep;
  // None of the 200,000 elements is closed, so a parser that went one call deeper for each would
  // run out of stack. The number of blocks has a limit too.
  for (int i = 0; i < 200'000; ++i) deep += "<div>x";
  EXPECT_LE(WebPage::Parse(deep, "http://site.example").Blocks.size(), 500u);

  // Upper case in the host and the port 443, which https implies, make no difference. Below,
  // another scheme, a longer host, a host hidden behind an @ and an empty address each count as a
  // different site.
  EXPECT_TRUE(WebAddress::IsSameSite("https://Site.example:443/a", "https://site.example/b"));
  for (const char* other : {"http://site.example", "https://site.example.org", "https://site.example@else.example", ""})
    EXPECT_FALSE(WebAddress::IsSameSite("https://site.example", other)) << other;
}

}  // namespace
