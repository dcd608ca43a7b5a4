/*
 * Plays the news in both places that show them, the shelf's web pages and the game's own About
 * window, against a local backend whose answers a test can replace or delay. Enter starts a
 * session and notes the gems, and GemsWon counts from there, so most tests come down to what was
 * paid and that it was paid once. Addresses meant for the browser are collected in Opened, and the
 * pages the web view asked for are read from Loaded. Answers that matter on arrival must be added
 * before Enter.
 */
#include "app/state/game_server_data.h"
#include "content/texts/i_localisation_manager.h"
#include "engine/outside/device.h"
#include "engine/outside/phone/local/local_web_view.h"
#include "profile/model/news/email_address.h"
#include "profile/view/about/about_view.h"
#include "services/view/phone/web_page_view.h"
#include "tests/game/game_fixture.h"
#include "ui/hud/input_controller.h"
#include "ui/i_popup_controller.h"

namespace {

using namespace testing;

class NewsTest : public GameTest {
 protected:
  // The browser is replaced before the game starts, so no address leaves the test. After a restart
  // this has to be called again, and GemsWon then starts from zero.
  void Enter() {
    Device::Current().Browser = [this](const std::string& address) { Opened.push_back(address); };
    Play("enter", "seconds 1");
    _gemsAtStart = Get<GameServerData>().Currencies.HardCurrency();
  }
  void Tap(const std::string& what) { Play("tap " + what, "seconds 0.8"); }
  void Back() { Play("key Escape", "seconds 1.5"); }
  // Speaks to the game as the page in the web view would.
  void Post(const std::string& message) { Play("phone web post " + message, "seconds 0.8"); }
  void Answer(const std::string& path, const std::string& body) {
    Game->GetBackend()->Add({.Requests = "GET *" + path, .Body = body});
  }

  int32_t GemsWon() const { return Get<GameServerData>().Currencies.HardCurrency() - _gemsAtStart; }
  static SeenNewsData& Seen() { return Get<GameServerData>().NewsData; }
  static const std::vector<std::string>& Loaded() { return Get<LocalWebViewService>().Requested; }
  static Object& Part(const std::string& window, const std::string& name) {
    return *Scenes::FindObject(window)->FindDeep(name);
  }
  static bool HasBadge() { return Part("GameButtonPanelUI", "ShelfButton").Find("Badge")->IsActiveSelf(); }
  static std::vector<Handle<NewsPostView>> Posts() { return Part("AboutUI", "Posts").GetAllInChildren<NewsPostView>(); }
  // Gives the first link that shows a promise, or an empty text if none does.
  static std::string BadgedLink() {
    for (const auto& link : Scenes::FindObject("AboutUI")->GetAllInChildren<SocialLinkView>())
      if (link->IsIncentiveShowing()) return link->Owner().Name;
    return "";
  }
  static std::string PromisedBy(const std::string& button) {
    return Part("AboutUI", button).Find("Incentive/Count")->Get<Label>()->Text();
  }
  // Marks all other links as paid, so that the badge can only go to the ones named.
  static void PayLinksBut(const std::set<NewsSocialButtonTypes>& unpaid) {
    for (const SocialLinkData& link : SocialLinkData::Table(""))
      if (!unpaid.contains(link.SocialType)) Seen().LinkIncentiveGivenStates.Increment(link.SocialID, 1);
  }
  void Follow(const std::string& link) {
    Tap(link);
    Tap("LinkButton");
  }
  // The button may lie outside the visible part of the list, so it is scrolled into view before
  // its place on the screen is taken for the tap.
  void TapButtonOfPost(std::size_t index) {
    Object& button = *Posts().at(index)->Owner().FindDeep("PostButton");
    Part("AboutUI", "Posts").Get<ScrollArea>()->ScrollTo(button);
    Play("seconds 0.5");
    Tap(Format("{0},{1}", {Script::PlaceOf(button).x, Script::PlaceOf(button).y}));
  }

  std::vector<std::string> Opened;

 private:
  int32_t _gemsAtStart = 0;
};

TEST_F(NewsTest, TheBadgeLeadsToTheShelfsNewsAndAVisitPaysOnce) {
  Enter();
  ASSERT_TRUE(HasBadge());
  Tap("ShelfButton");
  EXPECT_FALSE(HasBadge());
  EXPECT_THAT(Loaded().back(), HasSubstr("/shelf/news?game=Hollowmere&platform=android&unclaimed=Goose Patrol,Tea"));
  EXPECT_EQ(Play("text Subheading1"), "The hedgehogs are up");

  Tap("HomeButton");
  Tap("Picture1");
  EXPECT_EQ(Play("text Subheading1"), "Tea at Four") << "it promises nothing that has been paid";
  // None of these may pay or open anything: the game itself, a name in the wrong case, a tag
  // without its bracket, a visit already paid, and an address that isn't a web page.
  for (const char* idle : {"[gameVisited]Hollowmere", "[gameVisited]slow post", "gameVisited]Slow Post",
                           "[gameVisited]Goose Patrol", "[openExternalLink]file:///etc/passwd"})
    Post(idle);
  EXPECT_EQ(GemsWon(), 2);
  EXPECT_THAT(Opened, ElementsAre(EndsWith("/shelf/games/GoosePatrol")));

  // Another site's page isn't heard.
  Backend stranger({.DataFolder = Folder + "/stranger"});
  IWebView& web = Part("ShelfUI", "WebView").Get<WebPageView>()->Web();
  web.Load(stranger.Address() + "/shelf");
  Play("seconds 0.5");
  ASSERT_THAT(web.GetAddress(), StartsWith(stranger.Address()));
  web.RunScript("", {});
  // The message is well formed and this visit hasn't been paid, so only the address of the page
  // can be the reason to ignore it.
  Post("[gameVisited]Slow Post");
  EXPECT_EQ(GemsWon(), 2);

  Restart();
  Enter();
  EXPECT_FALSE(HasBadge());
  Tap("ShelfButton");
  // What was paid before the restart is remembered: the list of unclaimed visits now begins with
  // Tea at Four, and posting Goose Patrol again brings nothing.
  EXPECT_THAT(Loaded().back(), AllOf(HasSubstr("/home?"), HasSubstr("unclaimed=Tea at Four,")));
  EXPECT_EQ(Play("text Subheading1"), "Tea at Four");
  Post("[gameVisited]Goose Patrol");

  Tap("Link2");
  Tap("Field1");
  Play("type wren@mere.example");
  Tap("Button1");
  Play("seconds 1");
  // Signing up from the shelf closes it and leaves the thanks in a popup. No gems come of it here.
  EXPECT_FALSE(Scenes::FindObject("ShelfUI"));
  EXPECT_TRUE(Get<IPopupController>().IsPopupOpen());
  Back();
  EXPECT_EQ(GemsWon(), 0);
}

TEST_F(NewsTest, TheShelfsListThatLoadsAnewStandsInNobodysWay) {
  Enter();
  Tap("ShelfButton");
  Tap("HomeButton");
  // Going home now takes three seconds to load. Meanwhile the old list must still answer to a tap,
  // and the visit to the second game has to be paid as well, which makes 2 + 2 gems.
  Game->GetBackend()->Add({.Requests = "GET */shelf/home", .Delay = 3});
  Tap("Picture1");
  Object& second = Script::FindShown("Link4");
  second.GetInParents<ScrollArea>()->ScrollTo(second);
  Play("seconds 0.5", "tap Link4", "seconds 4");
  EXPECT_EQ(GemsWon(), 4);
  EXPECT_EQ(Play("text Subheading1"), "Slow Post") << "both have been paid";

  Tap("Picture1");
  // The page opened here must stay when the slow list arrives after it.
  Tap("Link1");
  Play("seconds 4");
  EXPECT_EQ(Play("text Heading1"), "News");
}

TEST_F(NewsTest, APageThatDoesNotComeIsAskedForAgainAndTheFourthWaitEndsInThePanel) {
  Enter();
  // Four loads have been tried by now, and the last wait ends between here and 1.5 seconds later.
  // Only then does the panel appear.
  Play("server off", "tap ShelfButton", "seconds 25.5");
  EXPECT_EQ(Loaded().size(), 4u);
  EXPECT_FALSE(Part("ShelfUI", "Timeout").IsActive());
  Play("seconds 1.5");
  EXPECT_TRUE(Part("ShelfUI", "Timeout").IsActive());

  // The panel needs no tap: once the server is back, the page comes by itself.
  Play("server on", "seconds 8");
  EXPECT_FALSE(Part("ShelfUI", "Timeout").IsActive());
  EXPECT_EQ(Play("text Heading1"), "News");

  Play("phone web silent");
  const std::size_t loads = Loaded().size();
  Tap("HomeButton");
  // Tap has already used 0.8 seconds, so 5.3 have passed: the first load and one repeat after five
  // seconds.
  Play("seconds 4.5");
  EXPECT_EQ(Loaded().size(), loads + 2) << "The wait begins at five seconds again";
  Back();
  Play("seconds 7");
  // A closed shelf stops asking.
  EXPECT_EQ(Loaded().size(), loads + 2);
}

TEST_F(NewsTest, OnlyThisGamesNewsCountsAndNeitherAnswerUndoesTheOther) {
  std::vector<std::string> items;
  // Item 7 counts, as its first brackets are empty and the next ones name the game. Item 8 has the
  // wrong case, and item 9 names another game in its first brackets, so neither may raise the last
  // seen id although both are higher.
  for (const auto& [id, date] :
       {std::pair{7, "May [] [SlowPost, Hollowmere]"}, {6, "May"}, {8, "[hollowmere]"}, {9, "[SlowPost] [Hollowmere]"}})
    items.push_back(
        Format(R"({{"id":{0},"date_text":"{1}","title":"","body":"","image_url":"","link":""}})", {id, date}));
  Answer("/global-news", R"({"errors":[],"news_items":[)" + Join(items, ",") + "]}");
  Answer("/api/news", R"({"errors":[],"newsItems":[]})");
  Enter();
  EXPECT_TRUE(HasBadge());
  Tap("ShelfButton");
  EXPECT_EQ(Seen().LastSeenNewsID, 7);
  Tap("CloseUIButton");
  EXPECT_FALSE(Scenes::FindObject("ShelfUI"));

  Get<InputController>().TriggerButton(ButtonIDs::ABOUT, {.SubMenu = "NEWS"});
  Play("seconds 1");
  EXPECT_TRUE(Part("AboutUI", "NoNews").IsActive());
  // The game's own list is empty, and opening it must not reset what the shelf has marked as seen.
  EXPECT_EQ(Seen().LastSeenNewsID, 7);
}

TEST_F(NewsTest, TheGamesOwnNewsShowWhenTheyComeAndTheShelfPutsTheirBadgeOut) {
  Answer("/global-news", R"({"errors":[],"news_items":[]})");
  // The answer comes after the window is open, so the window first says there is no news and then
  // has to fill itself.
  Game->GetBackend()->Add({.Requests = "GET */api/news", .Delay = 4});
  Enter();
  Get<InputController>().TriggerButton(ButtonIDs::ABOUT, {.SubMenu = "NEWS"});
  Play("seconds 1");
  EXPECT_TRUE(Part("AboutUI", "NoNews").IsActive());
  Play("seconds 4");
  EXPECT_THAT(Posts(), Not(IsEmpty()));
  // The posts were on view when they arrived, which counts as seen.
  EXPECT_FALSE(Part("AboutUI", "Alert").IsActive() || HasBadge());
  Back();

  // Makes all news unseen again, to show that opening the shelf puts out the badge of the game's
  // own news too.
  Seen().LastSeenNewsID = 0;
  Play("restart", "enter", "seconds 5");
  ASSERT_TRUE(HasBadge());
  Tap("ShelfButton");
  EXPECT_FALSE(HasBadge());
}

TEST_F(NewsTest, APostPaysOnceAndSpeaksTheLanguageOfTheMoment) {
  // A picture that can't be loaded is hidden, and the post stays without it.
  Game->GetBackend()->Add({.Requests = "*/fireside.png", .Status = 404});
  Enter();
  Tap("NewsButton");
  EXPECT_TRUE(Part("AboutUI", "Alert").IsActive());
  Tap("NewsTab");
  EXPECT_FALSE(Part("AboutUI", "Alert").IsActive() || HasBadge());
  EXPECT_TRUE(Posts().at(0)->Owner().Find("Picture")->IsActive());
  EXPECT_FALSE(Posts().at(2)->Owner().Find("Picture")->IsActive());
  // Five taps pay for two posts, 3 and 5 gems, and open three addresses. A repeated tap may open
  // its address again but never pays again.
  for (const std::size_t post : {0, 0, 1, 2, 2}) TapButtonOfPost(post);
  EXPECT_EQ(GemsWon(), 3 + 5);
  EXPECT_THAT(Opened, ElementsAre(EndsWith("/HedgeHotel"), EndsWith("/HedgeHotel"), EndsWith("/Diary")));

  Restart();
  Enter();
  Get<ILocalisationManager>().UpdateCurrentLanguage(SystemLanguage::German);
  Play("seconds 1");
  Tap("NewsButton");
  Tap("NewsTab");
  // The payments have survived the restart, so the same buttons bring nothing now, and the
  // collected post says so in the new language.
  for (const std::size_t post : {0, 2}) TapButtonOfPost(post);
  EXPECT_EQ(GemsWon(), 0);
  Object& collected = Posts().at(2)->Owner();
  EXPECT_EQ(collected.Find("Title")->Get<Label>()->Text(), "Der Kamin ist an");
  EXPECT_EQ(collected.Find("Foot/PostButton/Text")->Get<Label>()->Text(), "Abgeholt");
}

TEST_F(NewsTest, TheBadgedLinkPaysOnceAndSoDoesTheNewsletterWhicheverLinkIsOpenAtItsAnswer) {
  Enter();
  PayLinksBut({NewsSocialButtonTypes::Films, NewsSocialButtonTypes::SlowPost});
  Tap("NewsButton");
  // Either of the two open links may wear the badge, so the test takes whichever it is and treats
  // the other as second.
  const std::string first = BadgedLink(), second = first == "Films" ? "SlowPost" : "Films";
  // Without the badge a link opens but pays nothing, and it can still be paid later when the badge
  // has moved to it.
  Follow(second);
  EXPECT_EQ(GemsWon(), 0);
  Follow(first);
  EXPECT_EQ(BadgedLink(), second);
  Follow(first);
  Follow(second);
  EXPECT_EQ(BadgedLink(), "");
  EXPECT_EQ(GemsWon(), 2);
  EXPECT_EQ(Opened.size(), 4u);

  Follow("Newsletter");
  Tap("SendButton");
  Back();  // the complaint about the empty field
  Tap("Address");
  Play("type wren@mere.example");
  Tap("SendButton");
  // The ten gems come only when the thanks are closed, which takes the sum from 2 to 12.
  EXPECT_EQ(GemsWon(), 2);
  Back();
  EXPECT_EQ(GemsWon(), 12);

  Follow("Newsletter");
  // The answer is held back for four seconds, so it arrives after the newsletter's popup is closed
  // and another link's is open. Back must then close the thanks alone, and a second sign-up pays
  // nothing.
  Game->GetBackend()->Add({.Requests = "POST *subscribe*", .Delay = 4});
  Tap("SendButton");
  Tap("EmailPopup/MainPanel/CloseButton");
  Tap("Diary");
  Play("seconds 3");
  Back();
  EXPECT_TRUE(Part("AboutUI", "LinkPopup").IsActive()) << "The key should have closed the thanks";
  EXPECT_EQ(GemsWon(), 12);
}

TEST_F(NewsTest, TheNewsletterWearsTheBadgeUntilItsSignUpIsPaid) {
  Enter();
  PayLinksBut({NewsSocialButtonTypes::Newsletter});
  Tap("NewsButton");
  // The link and the button in its popup have to promise the same amount.
  EXPECT_EQ(PromisedBy("Newsletter"), "+10");
  Tap("Newsletter");
  EXPECT_EQ(PromisedBy("LinkButton"), "+10");
  Tap("LinkButton");
  EXPECT_EQ(BadgedLink(), "Newsletter") << "a look alone pays nothing";
  Tap("Address");
  Play("type wren@mere.example");
  Tap("SendButton");
  Back();
  EXPECT_EQ(GemsWon(), 10);
  EXPECT_EQ(BadgedLink(), "");
  Back();
  // The window is opened afresh to show that the badge stays away and wasn't merely hidden.
  Tap("NewsButton");
  EXPECT_EQ(BadgedLink(), "");
}

TEST(EmailAddress, IsJudgedByItsForm) {
  // Quotes allow blanks and escaped quotes before the @, and even nothing at all may stand there.
  for (const char* good : {"Wren.8+dogs@Mere.example", R"("a \" b"@ab.cd)", "@ab.cd"})
    EXPECT_TRUE(IsEmailAddress(good)) << good;
  // Dots may not begin, end or double before the @, both parts of the domain need two characters,
  // and a line break at the end isn't overlooked.
  for (const char* bad : {"", ".a@ab.cd", "a.@ab.cd", "a..b@ab.cd", "a@b.cd", "a@ab.c", "a b@ab.cd", "a@ab.cd\n"})
    EXPECT_FALSE(IsEmailAddress(bad)) << bad;
  // The six characters of "@ab.cd" make this 254 long, which is still accepted. The million below
  // must be turned down without trouble.
  EXPECT_TRUE(IsEmailAddress(std::string(248, 'a') + "@ab.cd"));
  EXPECT_FALSE(IsEmailAddress(std::string(1'000'000, 'a') + "@ab.cd"));
}

}  // namespace
