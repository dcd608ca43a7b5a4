/*
 * Plays the daily gift event through scripted taps and waits, and checks its saved progress, the
 * purse, the windows and the analytics. The fixture starts a run and keeps its ID, by which
 * Bonus() finds the running event, so a test that moves into a later run must renew ID or ask
 * RunningIDs(). A claim goes from the guide to the close button of its window, and the next one
 * falls due a day later.
 */
#include "app/state/game_server_data.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/layout/rect_transform.h"
#include "events/loginbonus/controller/login_bonus_event.h"
#include "tests/game/events/event_fixture.h"
#include "ui/scenes/i_scene_loader.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::SizeIs;

constexpr const char* CloseButton = "LoginBonusUI/Stage/MainPanel/CloseButton";

class LoginBonusTest : public EventTest {
 protected:
  // Play returns the answer to its last line, so the line that starts the event has to stay last.
  LoginBonusTest() : EventTest({"LoginBonus"}) { ID = Play("step 50", "enter", "event LoginBonus"); }

  LoginBonusEvent& Bonus() const { return Running<LoginBonusEvent>(ID); }
  static int32_t Gems() { return Get<GameServerData>().Currencies.HardCurrency(); }
  static Object& Day(int32_t index) {
    return *Scenes::FindObject("LoginBonusPanel")->FindDeep("Days")->Children()[index];
  }
  static bool IsWatchShown() { return Scenes::FindObject("NightWatch")->Children()[0]->IsActive(); }

  // Taps at most five times, a second per round, and stops as soon as the guide has gone. A failed
  // assertion leaves this helper, not the test that called it.
  void HearTheGuide() {
    Play("until GuidanceAvatarUI");
    for (int32_t taps = 0; taps < 5 && IsShown("GuidanceAvatarUI"); ++taps)
      Play("seconds 0.6", "tap 540,1500", "seconds 0.4");
    ASSERT_FALSE(IsShown("GuidanceAvatarUI"));
  }
  void WatchTheClaim(bool hasGuide) {
    Play(std::string("until ") + CloseButton);
    if (hasGuide) HearTheGuide();
    Play(std::string("tap ") + CloseButton, "seconds 0.5");
    EXPECT_FALSE(IsShown("LoginBonusUI"));
  }

  std::string ID;
};

TEST_F(LoginBonusTest, IsPlayedFromItsFirstDayToTheNextRun) {
  EXPECT_THAT(Analytics("LTEvent_Start"), ElementsAre(HasSubstr(ID)));
  EXPECT_TRUE(Bonus().DoShowEventBoardAlert());
  GameCurrencies& purse = Get<GameServerData>().Currencies;
  // A full purse shows that the gift may pass the cap: the 150 comes on top of it.
  purse.SetSoftCurrency(purse.SoftCurrencyCap());
  // Gives the first claim a guide too, which WatchTheClaim(true) then waits for; the other tests
  // pass false for a first claim.
  Bonus().TuningData().AfterFirstGuidanceID = Bonus().TuningData().AfterLastGuidanceID;
  HearTheGuide();
  Play("until LoginBonusUI", "key Escape");
  EXPECT_FALSE(IsShown(CloseButton)) << "not before the claim is through";
  WatchTheClaim(true);
  EXPECT_EQ(Bonus().SaveData().DaysCollected, 1);
  EXPECT_EQ(purse.SoftCurrency(), purse.SoftCurrencyCap() + 150) << "a gift fits into any purse";
  EXPECT_FALSE(Bonus().DoShowEventBoardAlert());

  // 23:58 hours and then 600 seconds make 24:08, so the gift falls due while the game is already
  // running.
  ComeBackAfter(TimeSpan(23, 58, 0));
  Play("clock +600", "seconds 1");
  EXPECT_FALSE(IsShown("LoginBonusUI")) << "too early on arrival, and it opens only then";
  Play("tap NoticeBoardButton", "until LoginBonusPanel", "seconds 3");
  EXPECT_TRUE(Day(0).Find("Stamp")->IsActive());
  EXPECT_FALSE(Day(1).Find("LockedCover")->IsActive());
  EXPECT_TRUE(Day(2).Find("LockedCover")->IsActive());
  EXPECT_EQ(Day(1).Find("Quantity")->Get<Label>()->Text(), "x3");
  EXPECT_EQ(Day(3).Find("Quantity")->Get<Label>()->Text(), "x4-8") << "a pool, whose buff counts as one";
  EXPECT_EQ(Bonus().SaveData().DaysCollected, 1) << "the board only shows";
  EXPECT_FALSE(IsWatchShown()) << "the parcels reach down to it";

  // Nine collected days make the next claim the tenth and last, parcel index 9. It is due at once,
  // as more than a day has passed since the first claim.
  Bonus().SaveData().DaysCollected = 9;
  const int32_t gems = Gems();
  ComeBackAfter(TimeSpan());
  Play("until LoginBonusPanel", "seconds 1");
  EXPECT_NEAR(Day(9).Parent()->Parent()->GetRect()->AnchoredPosition().y, 630, 1);
  EXPECT_TRUE(IsWatchShown());
  WatchTheClaim(true);
  EXPECT_EQ(Gems(), gems + 12);
  EXPECT_THAT(Analytics("LTEvent_Complete"), SizeIs(1));
  ComeBackAfter(TimeSpan::FromDays(2));
  EXPECT_FALSE(IsShown("LoginBonusUI")) << "all are claimed";
  Play("tap NoticeBoardButton", "until LoginBonusPanel", "seconds 1");
  EXPECT_THAT(Play("text LoginBonusPanel/List/Viewport/Content/Rule/Text"), HasSubstr("Every parcel has come"));

  ComeBackAfter(TimeSpan::FromDays(56));
  ASSERT_THAT(RunningIDs(), ElementsAre(testing::Ne(ID)));
  EXPECT_EQ(Running<LoginBonusEvent>(RunningIDs()[0]).SaveData().DaysCollected, 0);
}

TEST_F(LoginBonusTest, WhoReturnsSeesTheDogsBeforeTheDaysOffer) {
  Play("load tests/data/games/level_15.json");
  HearTheGuide();
  ComeBackAfter(TimeSpan(25, 0, 0));
  EXPECT_FALSE(IsShown("PopupBundleCanvas"));
  Play("until PopupBundleCanvas");
}

TEST_F(LoginBonusTest, AfterAClockThatWasFastTheNextGiftIsADayAway) {
  HearTheGuide();
  WatchTheClaim(false);
  // Two claims in each pass and the one before make 1 + 2 * 2 = 5 days at the end.
  for (const bool isRunning : {true, false}) {
    ComeBackAfter(TimeSpan::FromDays(3));
    WatchTheClaim(false);
    // Takes back the three days, 259200 seconds, under the running game or while it is away. The
    // cast makes both branches void.
    isRunning ? (void)Play("clock -259200", "seconds 1") : ComeBackAfter(TimeSpan::FromDays(-3));
    // A collect time left in the future would put the next gift up to three days further off.
    // Pulled back, it is due after 24:01 hours.
    EXPECT_LE(Bonus().SaveData().LastCollectTime.DateTime(), DateTime::UtcNow());
    ComeBackAfter(TimeSpan(23, 0, 0));
    EXPECT_FALSE(IsShown("LoginBonusUI"));
    ComeBackAfter(TimeSpan(1, 1, 0));
    WatchTheClaim(false);
  }
  EXPECT_EQ(Bonus().SaveData().DaysCollected, 5);
}

TEST_F(LoginBonusTest, ShowsNoParcelThatCanNoLongerBeHad) {
  HearTheGuide();
  WatchTheClaim(false);
  // With 5.5 days left, gifts can be had today and after 1, 2, 3, 4 and 5 days. The claimed first
  // one makes it seven parcels.
  ComeBackAfter(Bonus().GetRemainingTime() - TimeSpan::FromDays(5.5));
  Play("until LoginBonusPanel", "seconds 1");
  EXPECT_THAT(Day(0).Parent()->Children(), SizeIs(7)) << "the first, today's and five more";
}

TEST_F(LoginBonusTest, ADayCountsOnceWhateverItsRewardReports) {
  Bonus().TuningData().Rewards[0] = {"PACK_BAKER", 1, RewardTypes::Bundle};
  HearTheGuide();
  Play(std::string("until ") + CloseButton);
  EXPECT_EQ(Bonus().SaveData().DaysCollected, 1);
  EXPECT_THAT(Analytics("LTEvent_Milestone"), SizeIs(1));
}

TEST_F(LoginBonusTest, EndsInTheMiddleOfAClaim) {
  HearTheGuide();
  Play("until LoginBonusPanel", "endevent LoginBonus", "seconds 3");
  EXPECT_FALSE(IsShown("LoginBonusUI"));
  EXPECT_THAT(RunningIDs(), ElementsAre(testing::Ne(ID))) << "the next run follows at once";
}

TEST_F(LoginBonusTest, ARunThatBeginsInAStreamWaitsForTheSanctuary) {
  HearTheGuide();
  WatchTheClaim(false);
  Play("load tests/data/games/dogs.json", "load tests/data/games/studio.json");
  Play("stream boss", "onair");
  EXPECT_EQ(Bonus().SaveData().DaysCollected, 1);
  Play("endevent LoginBonus", "seconds 1");
  ASSERT_THAT(RunningIDs(), ElementsAre(testing::Ne(ID)));
  ID = RunningIDs()[0];
  EXPECT_FALSE(IsShown("GuidanceAvatarUI") || IsShown("LoginBonusUI"));

  // The guide and the claim may appear only once this scene is back, although the run has already
  // begun.
  Get<ISceneLoader>().LoadSceneAsync("GameScene");
  Play("enter");
  HearTheGuide();
  WatchTheClaim(false);
  EXPECT_EQ(Bonus().SaveData().DaysCollected, 1);
  EXPECT_THAT(Analytics("LTEvent_Start"), SizeIs(2)) << "once for each run";
}

}  // namespace
