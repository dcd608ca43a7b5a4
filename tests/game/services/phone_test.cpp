/*
 * Plays through what the phone lays over the game (videos, help pages, questions, web pages) and
 * checks what comes back through callbacks, the clipboard and the outbox folder. The fixture
 * enters the game before a test body runs, so a test begins in a running scene. From there it
 * sends script lines to Play, which also returns the text it was asked for, and finds things by
 * their path in the scene. Answers arrive by callback in locals of the test that are captured by
 * reference, so these have to live as long as the play that follows.
 */
#include <set>

#include "app/errors/server_error_logger.h"
#include "engine/core/data/json.h"
#include "engine/draw/web_picture.h"
#include "engine/outside/clipboard.h"
#include "engine/outside/device.h"
#include "engine/outside/files.h"
#include "engine/outside/phone/i_facebook_service.h"
#include "engine/outside/phone/i_gallery_service.h"
#include "engine/outside/phone/i_share_service.h"
#include "engine/outside/phone/local/local_help_centre_service.h"
#include "engine/scene/files/scene_files.h"
#include "engine/sound/sounds.h"
#include "platform/accounts/player_account_manager.h"
#include "services/model/support/zendesk_manager.h"
#include "services/model/videos/video_ad_player.h"
#include "services/view/phone/web_page_view.h"
#include "tests/game/game_fixture.h"
#include "tests/game/videos.h"
#include "tests/outside/socket_server.h"
#include "ui/popups/popup_controller.h"

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Key;
using testing::Pair;

namespace {

// The prefixes end in a slash so that a name can be added straight on. Content is built from Page,
// so Page has to come before it in this declaration.
const std::string Question = "PhoneDisplay/Phone/Question/Sheet/", Page = "PhoneDisplay/Phone/Page/",
                  Content = Page + "List/Viewport/Content/";

// Makes a real picture file in memory, so a test can choose its size or cut it short without
// keeping files of its own.
std::string Png(int32_t width, int32_t height) {
  Picture picture(width, height);
  std::ranges::fill(picture.Pixels, 0xFF60A0E0);
  return picture.ToPng();
}

class PhoneTest : public GameTest, public Tracked {
 protected:
  PhoneTest() { Play("enter", "seconds 1"); }

  // A path that leads nowhere counts as not shown, so this can also be asked about things that
  // have been destroyed.
  static bool IsShown(const std::string& path) {
    const Handle<Object> object = Scenes::FindObject(path);
    return object && object->IsActive();
  }
  // Waits for the thing to appear and gives it a few frames before and after the tap, so callers
  // needn't wait for a page to open first.
  void Tap(const std::string& path) { Play("until " + path, "frames 3", "tap " + path, "frames 4"); }

  // Needs the ticket form to be open already. The number in the file's name goes up with the
  // tickets sent in a test, so the second one must be asked for as ticket-2.json.
  LocalHelpCentreService::Ticket WriteTicket(const std::string& file) {
    Tap(Content + "Form/Field");
    Play("type Where is Mack?");
    Tap(Content + "Form/Send");
    EXPECT_THAT(Play("text " + Content + "Text"), HasSubstr("has been sent"));
    LocalHelpCentreService::Ticket ticket;
    ReadJson(Files::Read(Folder + "/outbox/" + file).value(), ticket);
    EXPECT_EQ(ticket.Question, "Where is Mack?");
    return ticket;
  }
};

TEST_F(PhoneTest, AVideoCoversAndSilencesTheGameAndPaysOnlyWhenWatchedToItsEnd) {
  const auto loudness = [] {
    float sum = 0;
    for (const Sounds::Heard& heard : Get<Sounds>().WhatSounds()) sum += heard.Loudness;
    return sum;
  };
  std::vector<bool> paid;
  // Returns about 1.5 seconds into the video, while it is still on. The verdicts are added to one
  // list, so their order tells which video they belong to.
  const auto watch = [&] {
    Get<VideoAdPlayer>().ShowVideo({*this, [&](const VideoEventArgs& v) { paid.push_back(v.ShouldGiveReward); }},
                                   "Test");
    Play("until PhoneDisplay/Phone/Video", "seconds 1.5");
  };
  HaveShortVideos();
  // Long enough to be closed halfway: after 1.5 of 5 seconds 3.5 are left, which the countdown
  // shows as 4.
  Get<LocalRewardedVideoService>().Seconds = 5;
  Play("step 50", "frames 3");
  // If the game made no sound beforehand, the silence during the video would prove nothing.
  ASSERT_GT(loudness(), 0);

  watch();
  EXPECT_EQ(loudness(), 0);
  EXPECT_EQ(Play("text PhoneDisplay/Phone/Video/Countdown/Seconds"), "4");
  Play("tap PhoneDisplay/Phone/Video/Close", "seconds 3.5");
  EXPECT_GT(loudness(), 0);

  watch();
  // The back key must end at the video. Had the game heard it as well, a popup would be open now
  // and CloseIfActive would find one to close.
  Play("key Escape", "seconds 3.5");
  EXPECT_FALSE(Get<IPopupController>().CloseIfActive()) << "The game has heard the back key, too";

  watch();
  // With the 1.5 seconds already played this makes 5.5, which is past the end of a video of 5
  // seconds, so the third one is watched whole.
  Play("seconds 4");
  EXPECT_THAT(paid, ElementsAre(false, false, true));
  EXPECT_THAT(Play("phone"), HasSubstr("placement: Test"));
}

TEST_F(PhoneTest, ATicketFromTheErrorWindowCarriesTheErrorAndOneFromTheFeedbackPromptOnlyThePlayer) {
  const std::string player = Get<PlayerAccountManager>().AccountID();
  Get<PopupController>().ShowGiveFeedbackWindow();
  // ElementsAre allows no further entries, so an error log or a call stack on a feedback ticket
  // would fail here.
  EXPECT_THAT(WriteTicket("ticket-1.json").Metadata, ElementsAre(Pair("UserID", player)));
  Tap(Page + "Bar/Close");

  Play("expect The lead broke");
  ::Log::Plain("Going for a walk");
  // Guard keeps the exception from leaving this call and hands it on to the error handling, which
  // opens the window that is tapped below.
  Frame::Guard([] { throw std::runtime_error("The lead broke"); });
  Play("seconds 1");
  Tap("ErrorCanvas/Stage/ErrorWindow/ContactSupportButton");
  // The help page covers the error window, so this tap must not reach the close button. The window
  // is still expected to be there at the end.
  Play("seconds 0.5", "tap ErrorCanvas/Stage/ErrorWindow/CloseButton", "seconds 1");  // it lies below
  auto ticket = WriteTicket("ticket-2.json");
  // The entries are compared in the order of their keys. The call stack differs from build to
  // build, so its key is all that is checked.
  EXPECT_THAT(ticket.Metadata,
              ElementsAre(Key("Callstack"), Pair("ErrorLog", HasSubstr("Going for a walk\n")),
                          Pair("ErrorMessage", HasSubstr("The lead broke @ ")), Pair("UserID", player)));
  // One back key closes the page on top and leaves the error window under it.
  Play("key Escape");
  EXPECT_FALSE(IsShown(Page + "Bar"));
  EXPECT_TRUE(IsShown("ErrorCanvas/Stage/ErrorWindow"));
  EXPECT_EQ(TakeExceptions().size(), 1u);
}

TEST_F(PhoneTest, TheHelpDeskLoadsLeadsToItsArticlesAndPutsHiddenFieldsOnTickets) {
  auto& help = Get<IHelpCentreService>();
  // The fields are functions that are called when a value is needed, so the same entry gives the
  // new name once the profile has changed.
  auto& fields = Get<ZendeskManager>().GetFields;
  EXPECT_EQ(fields.at("userName")(), "unknown");
  Get<PlayerAccountManager>().AccountInformation->ProfileName = "Wrenna";
  EXPECT_EQ(fields.at("userName")(), "Wrenna");
  help.AddHiddenField(17975453509017, "old");
  // The same field is added twice on purpose: the later value replaces the earlier one, and the
  // ticket below carries a single entry.
  help.AddHiddenField(17975453509017, fields.at("gameVersion")());

  // Help is off while the page opens, which holds it in its loading state until the script has
  // seen that and turns help on.
  Play("phone help off");
  help.Show();
  Play("until " + Page + "Loading", "phone help on");
  for (int level = 0; level < 3; ++level) Tap(Content + "Rows/Row1");  // category, section, article
  EXPECT_THAT(Play("text " + Content + "Text"), testing::Not(IsEmpty()));
  EXPECT_FALSE(IsShown(Content + "Rows/Row1"));

  // The filter is set while an article is open and lets no category through. Three steps back, one
  // by the button and two by the back key, undo the three taps above, and the first page then
  // begins with the row for contacting support.
  help.SetCategoryFilter([](const auto&) { return std::vector<IHelpCentreService::Category>(); });
  Tap(Page + "Bar/Back");
  Play("key Escape", "key Escape");
  EXPECT_EQ(Play("text " + Content + "Rows/Row1/Title"), "Contact support");
  Tap(Content + "Rows/Row1");
  EXPECT_THAT(WriteTicket("ticket-1.json").HiddenFields, ElementsAre(Pair("17975453509017", "1.0 (0)")));
}

TEST_F(PhoneTest, OnlyAWholePictureThatThePlayerHasSeenIsShared) {
  using enum IShareService::Result;
  const std::string png = Png(400, 300);
  Files::Write(Folder + "/whole.png", png);
  // A PNG's signature and header chunk take 8 + 25 = 33 bytes, so this file has a whole header and
  // breaks off after it. A look at the header alone would let it pass.
  Files::Write(Folder + "/half.png", png.substr(0, 60));
  Files::Write(Folder + "/words.png", "no picture");
  const auto share = [&](const std::string& file, const std::string& button = "") {
    // Starts as Unknown so that a missing answer can't be mistaken for a refusal.
    auto result = Unknown;
    Get<IShareService>().Share({"Look at Mack", Folder + file}, [&](IShareService::Reply r) { result = r.What; });
    Play("seconds 1.3");  // a question is read first
    if (!button.empty()) Tap(Question + button);
    return result;
  };

  // No button is named, so these must be refused without a question. If one were asked, the result
  // would still be Unknown.
  for (const char* file : {"/none.png", "/half.png", "/words.png"}) EXPECT_EQ(share(file), NotShared) << file;
  EXPECT_EQ(share("/whole.png", "No"), NotShared);
  // Has to be checked before the picture is shared, since sharing creates the folder.
  EXPECT_FALSE(std::filesystem::exists(Folder + "/outbox"));
  EXPECT_EQ(share("/whole.png", "Yes"), Shared);
  EXPECT_EQ(Files::Read(Folder + "/outbox/share-1.png"), png);
  EXPECT_EQ(Files::Read(Folder + "/outbox/share-1.txt"), "Look at Mack");
}

TEST_F(PhoneTest, QuestionsWaitInLineAcrossAChangeOfSceneAndARefusalCanBeTakenBack) {
  using enum IGalleryService::Permission;
  // Empty means not answered yet, which is different from a refused login that would hold false.
  std::optional<bool> isLoggedIn;
  // Both are asked at once: the gallery's question shows first and the login's waits behind it,
  // through the restart too.
  Get<IGalleryService>().RequestPermission({});
  Get<IFacebookService>().LogIn({}, [&](bool answer) { isLoggedIn = answer; });
  Play("restart", "until SplashUI", "seconds 3");
  Tap(Question + "No");
  Play("until " + Question + "Yes", "frames 30");
  EXPECT_THAT(Play("text " + Question + "Text"), HasSubstr("as Player"));
  // This tap comes too soon after the question has appeared and must be ignored. The check after
  // it looks for any answer at all, not for a yes.
  Tap(Question + "Yes");
  EXPECT_FALSE(isLoggedIn) << "it came where the last one was answered";
  Play("seconds 1");
  Tap(Question + "Yes");
  EXPECT_EQ(isLoggedIn, true);

  // The refusal has to outlast the restart. The page of settings opened after it is where the
  // player can grant the permission after all.
  Restart();
  Play("enter");
  EXPECT_EQ(Get<IGalleryService>().GetPermission(), Denied);
  Get<IGalleryService>().OpenAppSettings();
  Tap(Content + "Rows/Row1");
  EXPECT_EQ(Get<IGalleryService>().GetPermission(), Granted);
}

TEST_F(PhoneTest, WhereThereIsNoBrowserAnAddressCanBeCopied) {
  // The event is raised by hand, as if an address had failed to open.
  Device::Current().OnNoBrowser("https://a.example/news");
  Play("until " + Question + "Text");
  EXPECT_EQ(Play("text " + Question + "Text"), "https://a.example/news");
  Play("seconds 1");
  Tap(Question + "Yes");
  EXPECT_EQ(Clipboard::GetText(), "https://a.example/news");
  EXPECT_FALSE(IsShown(Question + "Text"));
}

TEST_F(PhoneTest, AWebPageShowsSafePicturesAndPostsWhatIsTappedOnceItsScriptHasRun) {
  // The page and its three pictures come from a local server. The second picture is 4097 pixels
  // wide and the third isn't a PNG, and neither may be shown.
  const SocketServer site([](const std::string& request) -> SocketServer::Answer {
    if (Has(request, "GET /dog.png")) return {SocketServer::Ok(Png(1400, 420))};
    if (Has(request, "GET /wide.png")) return {SocketServer::Ok(Png(4097, 2))};
    if (Has(request, "GET /other.png")) return {SocketServer::Ok("P1 1 1 0 ")};  // a format that a decoder would take
    // The paragraph and list items are left unclosed as HTML allows. The escaped size tag must
    // come out as plain words; taken as markup it would blow up the text, which the height check
    // would notice.
    return {SocketServer::Ok(
        "<h1>Our games</h1><img src='dog.png'><img src='wide.png'><img src='other.png'>"
        "<p>Made <b>by hand</b>, &lt;size=300&gt; and slowly, for people who have an old dog asleep on their feet."
        "<h2>ニュース</h2><ul><li>Tea<li>Biscuits</ul><a href='/away' data-message='[open]news'>News</a>"
        "<input placeholder='Your address'><button data-message='[mail]'>Subscribe</button>")};
  });
  SceneFiles& files = Get<SceneFiles>();
  Object& window = Template(files, "windowCanvas").Copy(Object::Create("Window", Scenes::Current()));
  IWebView& web = Template(files, "webView").Copy(window).Get<WebPageView>()->Web();
  std::vector<std::string> messages;
  web.OnMessage.Add(*this, [&](const std::string& message) { messages.push_back(message); });
  web.Load(site.Address() + "/home");

  Play("until Picture1", "seconds 0.5");
  // Tapped before the page's script has run, so it posts nothing. The same link posts once after
  // RunScript, which is why one such message is expected from two taps.
  Tap("Link1");
  EXPECT_FALSE(IsShown("Picture2") || IsShown("Picture3"));
  EXPECT_LT(Script::BoundsOf(Script::FindShown("Paragraph1")).height, 200) << "The page's text was read as a tag";
  web.RunScript("", {});
  Tap("Link1");
  Tap("Field1");
  Play("type a@b.example");
  Tap("Button1");
  Play("phone web post [log]two words", "frames 2");
  EXPECT_THAT(messages, ElementsAre("[open]news", "[mail]a@b.example", "[log]two words"));
  // The page and three pictures make four. A fifth would mean that the link's own address had been
  // followed.
  EXPECT_EQ(site.Requests().size(), 4u);
}

}  // namespace
