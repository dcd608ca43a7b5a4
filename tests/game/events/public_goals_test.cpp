/*
 * Plays two events whose goals are reached by public amounts, a fundraiser and a community event,
 * from the first opening to the payment at the end. The shared fixture sets the clock, starts the
 * event and keeps its ID. The tests then jump ahead in days, open the notice board so that reached
 * goals are collected, and compare the saved goals with gems, furniture and bars. Goals still open
 * when a run ends are settled by the amount known then. The last test checks the short form of
 * numbers without starting the game.
 */
#include "app/state/game_server_data.h"
#include "engine/outside/device.h"
#include "engine/outside/phone/local/phone_screen.h"
#include "engine/scene/drawing/label.h"
#include "events/communitygoals/controller/community_goals_event.h"
#include "events/communitygoals/view/community_goal_view.h"
#include "events/fundraiser/controller/fundraiser_event.h"
#include "tests/game/events/event_fixture.h"
#include "ui/scenes/i_scene_loader.h"

namespace {

using namespace testing;

class PublicGoalsTest : public EventTest {
 protected:
  PublicGoalsTest(const std::string& kind, const std::string& betweenRuns) : EventTest({kind}) {
    Play("step 50", "clock " + betweenRuns, "enter", "load tests/data/games/dogs.json",
         "load tests/data/games/studio.json");
    ID = Play("event " + kind);
  }

  static int32_t Gems() { return Get<GameServerData>().Currencies.HardCurrency(); }
  static std::string TextOf(const std::string& path) { return Script::FindShown(path).Get<Label>()->Text(); }
  static float FillOf(const Object& bar) { return bar.Get<ProgressBar>()->Value(); }

  void OpenBoard() { Play("seconds 0.6", "tap NoticeBoardButton", "until NoticeBoard", "seconds 0.4"); }
  void CloseBoard() { Play("tap MainContent/CloseButton", "seconds 1"); }
  void OpenForTheFirstTime() {
    OpenBoard();
    Play("until GuidanceAvatarUI");
    for (int32_t taps = 0; taps < 5 && IsShown("GuidanceAvatarUI"); ++taps)
      Play("seconds 0.6", "tap 540,1500", "seconds 0.4");
  }
  // Takes the place of the browser for one tap and keeps the address that would have been opened.
  // The part from "/pages/" on must be a file under backend/content.
  void ExpectLinkToOurPage(const std::string& button) {
    std::string address;
    const auto browser = std::exchange(Device::Current().Browser, [&](const std::string& page) { address = page; });
    Play("tap " + button, "seconds 0.6");
    // Put back before the checks: ASSERT_THAT may return early, and the replacement refers to the
    // local address.
    Device::Current().Browser = browser;
    ASSERT_THAT(address, AllOf(StartsWith("http"), HasSubstr("/pages/")));
    EXPECT_TRUE(Files::Exists("backend/content" + address.substr(address.find("/pages/")))) << address;
  }

  std::string ID;
};

struct FundraiserTest : PublicGoalsTest {
  FundraiserTest() : PublicGoalsTest("Fundraiser", "2026-05-27T10:00") {}
  FundraiserEvent& Tin() const { return Running<FundraiserEvent>(ID); }
  // Looks for the word in the written-out inventory, so a match anywhere in it counts.
  static bool OwnsKennel() {
    return WriteJson(Get<GameServerData>().FurnitureInventory).find("Kennel") != std::string::npos;
  }
};

TEST_F(FundraiserTest, IsPlayedFromItsFirstDayToTheNextRun) {
  EXPECT_TRUE(Tin().DoShowEventBoardAlert());
  OpenForTheFirstTime();
  EXPECT_EQ(TextOf("Goal/Amount"), "1,500 USD");
  EXPECT_FALSE(Tin().DoShowEventBoardAlert());
  ExpectLinkToOurPage("FundraiserPanel/LinkButton");

  ComeBackAfter(TimeSpan::FromDays(6));
  // Six days bring 6 * 730 = 4,380, enough for the goals 1500 and 4000. Closing at the first stamp
  // leaves the 4000 uncollected, and the alert stays on for it.
  Play("seconds 0.6", "tap NoticeBoardButton", "until Stamp", "tap MainContent/CloseButton", "seconds 1");
  EXPECT_THAT(Tin().SaveData().CollectedGoals, Not(Contains(4000))) << "the window has gone before its stamp";
  EXPECT_TRUE(Tin().DoShowEventBoardAlert());
  OpenBoard();
  Play("seconds 3");
  EXPECT_THAT(Tin().SaveData().CollectedGoals, ElementsAre(1500, 4000));
  EXPECT_THAT(Analytics("counterTargetID"), SizeIs(2));
  EXPECT_EQ(TextOf("Goal/Amount"), "7,000 USD");
  EXPECT_NEAR(FillOf(Script::FindShown("Next/Bar")), 6 * 730 / 7000.f, 0.01f);
  CloseBoard();

  const int32_t gems = Gems();
  EXPECT_FALSE(OwnsKennel());
  Play("stream boss", "onair", "endevent Fundraiser", "seconds 1");
  EXPECT_THAT(RunningIDs(), IsEmpty());
  Get<ISceneLoader>().LoadSceneAsync("GameScene");
  Play("enter");
  // A further visit with no time gone by shows that the payment is not repeated.
  ComeBackAfter(TimeSpan());
  EXPECT_EQ(Gems(), gems + 8) << "what was left is paid at the end, once, also in the studio";
  EXPECT_TRUE(OwnsKennel());

  ID = Play("event Fundraiser");
  EXPECT_THAT(Tin().SaveData().CollectedGoals, IsEmpty());
  EXPECT_TRUE(Tin().DoShowEventBoardAlert());
}

TEST_F(FundraiserTest, WithoutTheServerTheAmountStaysAsLastReadAlsoAtTheEnd) {
  OpenForTheFirstTime();
  CloseBoard();
  // 864000 seconds are ten days, which bring 7,300 and so pass the goal of 7,000. That amount is
  // read while the server still answers, and the end pays by it; the kennel would take more.
  Play("clock +864000", "seconds 1");
  Tin().UpdateGoalValues({});
  Play("seconds 0.5", "server off");
  const int32_t gems = Gems();
  Play("endevent Fundraiser", "seconds 5");
  EXPECT_THAT(RunningIDs(), IsEmpty());
  EXPECT_EQ(Gems(), gems + 8);
  EXPECT_FALSE(OwnsKennel());
}

TEST_F(FundraiserTest, ARunThatEndsWithoutTheServerIsPaidOnTheNextVisitWithIt) {
  const int32_t gems = Gems();
  // With no answer to settle by, the run stays listed under its ID and pays nothing until a visit
  // with the server on.
  Play("server off", "endevent Fundraiser", "seconds 5");
  EXPECT_EQ(Gems(), gems);
  EXPECT_THAT(RunningIDs(), ElementsAre(ID));
  Play("server on", "seconds 40");
  ComeBackAfter(TimeSpan());
  Play("seconds 1");
  EXPECT_EQ(Gems(), gems + 8);
  EXPECT_TRUE(OwnsKennel());
  EXPECT_THAT(RunningIDs(), IsEmpty());
}

TEST_F(FundraiserTest, WhoComesBackInTheNextRunIsPaidByWhatTheOldOneHadReached) {
  const int32_t gems = Gems();
  // 29 days lead past the end of this run into the next, which has another ID. The old one still
  // pays its gems and the kennel.
  ComeBackAfter(TimeSpan::FromDays(29));
  Play("seconds 1");
  EXPECT_THAT(RunningIDs(), ElementsAre(Not(ID)));
  EXPECT_EQ(Gems(), gems + 8);
  EXPECT_TRUE(OwnsKennel());
}

struct CommunityGoalsTest : PublicGoalsTest {
  CommunityGoalsTest() : PublicGoalsTest("CommunityGoals", "2026-05-13T10:00") {}
  CommunityGoalsEvent& Community() const { return Running<CommunityGoalsEvent>(ID); }
  static Object& Row(int32_t index) { return *Script::FindShown("Content/Goals").Children()[index]; }
  // The rows share the name of their button, so the tap goes to a point, written like "540,1500".
  static std::string LinkOf(int32_t index) {
    const Vector2 place = Script::PlaceOf(*Row(index).Find("LinkButton"));
    return Format("{0},{1}", {place.x, place.y});
  }
  // Asks for fresh values and gives the answer half a second to come before reading the third
  // goal.
  int32_t PhotosShared() {
    Community().UpdateGoalValues({});
    Play("seconds 0.5");
    return Community().Goals[2].PublicCounterCurrentValue;
  }
};

TEST_F(CommunityGoalsTest, IsPlayedFromItsFirstDayToTheNextRun) {
  OpenForTheFirstTime();
  ExpectLinkToOurPage(LinkOf(0));
  ExpectLinkToOurPage(LinkOf(1));
  EXPECT_EQ(PhotosShared(), 0);
  Play("tap " + LinkOf(2), "until SnapshotModeUI", "seconds 1");
  EXPECT_FALSE(IsShown("NoticeBoard"));
  // Sends one picture to two apps and confirms both, so a count per app would show up as 2.
  const auto share = [this](const std::string& picture) {
    Play("tap " + picture, "seconds 1", "tap ShareButton", "seconds 0.7");
    for (const char* app : {"MoreButton", "SmsButton"}) {
      Play(std::string("tap ") + app, "seconds 0.7");
      Get<PhoneScreen>().Answer(true);
      Play("seconds 1");
    }
    Play("key Escape", "seconds 1", "key Escape", "seconds 1");
  };
  share("FrameSnapshotButton");
  EXPECT_EQ(PhotosShared(), 1) << "a picture is one, to however many apps it goes";
  Get<GameServerData>().ProfileData.UnlockedStories = {{.ID = "DOG001_SC01_SCS01", .IsPosted = true}};
  Play("hud PROFILE", "seconds 1");
  share("DOG001_SC01_SCS01");
  EXPECT_EQ(PhotosShared(), 2);
  // Of the two deeds just the sharing counts, and its 10 as one: 2 becomes 3.
  Play("deed SHARE_ANY 10", "deed PET_ANY", "seconds 0.5");
  EXPECT_EQ(PhotosShared(), 3) << "a share is one, whatever its count";

  ComeBackAfter(TimeSpan::FromDays(9));
  OpenBoard();
  EXPECT_TRUE(Community().DoShowEventBoardAlert());
  Play("seconds 4");
  EXPECT_THAT(Community().SaveData().CollectedGoals, ElementsAre("PostmenForgiven", "BlanketsKnitted"));
  EXPECT_FALSE(Community().DoShowEventBoardAlert());
  EXPECT_TRUE(Row(1).Find("Reward/Stamp")->IsActive());
  EXPECT_FALSE(Row(2).Find("Reward/Stamp")->IsActive());
  // 9 * 820 / 10000 is 0.738. The tolerance of 0.01 is 100 of the 10,000, so the three shares
  // above do not matter.
  EXPECT_NEAR(FillOf(*Row(2).Find("Bar")), 9 * 820 / 10000.f, 0.01f);

  const int32_t gems = Gems();
  Play("endevent CommunityGoals", "seconds 1");
  EXPECT_FALSE(IsShown("NoticeBoard"));
  EXPECT_EQ(Gems(), gems + 10);
  EXPECT_THAT(Analytics("counterID"), SizeIs(2));

  ID = Play("event CommunityGoals");
  EXPECT_THAT(Community().SaveData().CollectedGoals, IsEmpty());
  EXPECT_EQ(PhotosShared(), 0);
}

TEST(CommunityGoalViewTest, TargetsAreWrittenShort) {
  // Below 1000 the number stays whole. From there one decimal is kept and rounded, 1260 / 1000 =
  // 1.26 giving 1.3, and a zero decimal is dropped, as in 2M.
  const std::pair<int32_t, const char*> cases[] = {
      {999, "999"}, {1000, "1K"}, {1260, "1.3K"}, {2'000'000, "2M"}, {2'340'000, "2.3M"}};
  for (const auto& [value, text] : cases) EXPECT_EQ(CommunityGoalView::ShortNumber(value), text);
}

}  // namespace
