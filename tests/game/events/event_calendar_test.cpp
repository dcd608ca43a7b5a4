/*
 * Runs the event kinds together through weeks and months of clock jumps and checks that new runs
 * start fresh, running ones keep their progress and old ones disappear. Visit is the core: it
 * compares each current run with the mark kept from the last visit, opens every tab of the notice
 * board and records the new state. The helpers before it clear away whatever greets the player and
 * collect the guides' words for later checks. Tests alternate visits with jumps, restarts, a
 * stream or a story.
 */
#include <map>
#include <set>

#include "app/state/game_server_data.h"
#include "events/bakeoff/controller/cinnamon_bun_event.h"
#include "events/communitygoals/controller/community_goals_event.h"
#include "events/fundraiser/controller/fundraiser_event.h"
#include "events/jigsaw/controller/jigsaw_and_raffle_event.h"
#include "events/loginbonus/controller/login_bonus_event.h"
#include "events/zurudebonus/controller/zurude_bonus_event_config.h"
#include "tests/game/events/event_fixture.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "ui/scenes/i_scene_loader.h"

// All kinds together, by the calendar that is shipped. What each does alone is played in its own file.
namespace {

using namespace testing;

class EventCalendarTest : public EventTest {
 protected:
  EventCalendarTest() : EventTest({"LoginBonus", "Jigsaw", "CommunityGoals", "BakeOff", "Fundraiser", "ZurudeBonus"}) {
    Play("step 100", "load tests/data/games/dogs.json");
    Play(R"(load {"SanctuaryData": {"Level": {"_d": 15}, "Reviewed": true}, "UnlockedMilestones": ["LiveStream"],
                  "GameplayData": {"ActiveButtons": 1073741823}})");
  }

  // The clock moves between the restart and the entry, so the game meets the later date while it
  // starts and not during play.
  void ComeBackAfterDays(double days) {
    Restart();
    DateTime::SetUtcNow(DateTime::UtcNow().AddDays(days));
    Play("step 100", "enter");
  }

  // What a visit leaves in a run.
  static bool IsPlayed(const LTEventBase* event) {
    // Each kind leaves a different mark in its saved data. The last cast is to a reference and
    // throws for any kind not named before it, so a new kind needs a line of its own above.
    if (const auto bonus = dynamic_cast<const LoginBonusEvent*>(event)) return bonus->SaveData().DaysCollected > 1;
    if (const auto race = dynamic_cast<const CinnamonBunEvent*>(event)) return race->SaveData().OpenedMenu;
    if (const auto tin = dynamic_cast<const FundraiserEvent*>(event)) return tin->SaveData().FirstOpenComplete;
    if (const auto goals = dynamic_cast<const CommunityGoalsEvent*>(event)) return goals->SaveData().FirstOpenComplete;
    if (const auto market = dynamic_cast<const ZurudeBonusEventConfig*>(event))
      return market->IsClaimableItemSoldout(0);
    return dynamic_cast<const JigsawAndRaffleEvent&>(*event).SaveData().JigsawData.TutorialStepsShown > 0;
  }

  // Returns what the tap reports, from which OpenBoard tells whether the button was hit or
  // something lay over it.
  std::string TapAt(const Object& object) {
    const Vector2 place = Script::PlaceOf(object);
    return Play(Format("tap {0},{1}", {place.x, place.y}));
  }

  void HearTheGuides() {
    Play("seconds 0.8");
    // Guidance with the avatar goes on by a tap, any other by Escape. Twenty rounds bound the
    // loop.
    for (int32_t taps = 0; taps < 20 && Get<GuidanceController>().IsGuidanceVisible(); ++taps) {
      const bool isGuide = IsShown("GuidanceAvatarUI");
      if (isGuide) Heard += Play("tree GuidanceAvatarUI");
      Play(isGuide ? "tap 540,1500" : "key Escape", "seconds 0.8");
    }
  }

  // Through whatever greets the player.
  void OpenBoard() {
    for (int32_t tries = 0; tries < 15 && !IsShown("NoticeBoard"); ++tries) {
      HearTheGuides();
      // A tap that lands on something else means that a window covers the button, so Escape closes
      // it and the next try begins.
      if (TapAt(Script::FindShown("NoticeBoardButton")).find("NoticeBoardButton") == std::string::npos)
        Play("key Escape");
      Play("seconds 0.4");
    }
    HearTheGuides();
  }

  void Visit() {
    Play("seconds 1.5");
    for (const Handle<LTEventBase>& event : Get<LTEventManager>().CurrentLTEvents) {
      // A known run keeps its entry, so the second value is its state after the last visit. A new
      // one gets false and must not look played yet.
      const auto [run, isNew] = Runs.emplace(event->UniqueID(), false);
      if (isNew) EXPECT_FALSE(IsPlayed(event.Get())) << run->first << " isn't fresh";
      if (run->second) EXPECT_TRUE(IsPlayed(event.Get())) << run->first << " has lost its progress";
    }

    OpenBoard();
    const std::vector<Object*> tabs = Script::FindShown("MainContent/Stubs/Viewport/Content").Children();
    EXPECT_GE(tabs.size(), 2u) << "there is more than the daily gift";
    for (const Object* tab : tabs) {
      TapAt(*tab);
      HearTheGuides();
    }
    Play("tap MainContent/CloseButton", "seconds 0.6");

    for (const Handle<LTEventBase>& event : Get<LTEventManager>().CurrentLTEvents) {
      // Opening the tab leaves no mark in this kind. It counts as played only when its first item
      // is sold out, so points are given and the item is bought before the state is recorded.
      if (const auto market = dynamic_cast<ZurudeBonusEventConfig*>(event.Get())) {
        Play("command givezurudepoints 10");
        market->TryPurchaseClaimableItem(0);
      }
      Runs[event->UniqueID()] = IsPlayed(event.Get());
    }
  }

  std::map<std::string, bool> Runs;  // all that were met, and whether they have been played
  std::string Heard;
};

TEST_F(EventCalendarTest, SomethingIsOnThroughEightWeeks) {
  Visit();
  for (int32_t week = 0; week < 8 && !HasFailure(); ++week) {
    SCOPED_TRACE(week);
    // 302400 seconds are 3.5 days. The other half of the week passes with the game closed, so runs
    // change both during play and at a start.
    Play("clock +302400");  // to Friday night, with the game open
    Visit();
    // True in weeks 2 and 6: a stream in between must not cost any run its progress.
    if (week % 4 == 2) {
      Play("stream boss", "onair");
      Get<ISceneLoader>().LoadSceneAsync("GameScene");
      Play("enter");
    }
    ComeBackAfterDays(3.5);
    Visit();
  }

  std::map<std::string, int32_t> played;
  // The id up to its underscore names the kind. Each played run adds 1 and an unplayed one 0, so a
  // run that was met but never played lowers the sum and fails the check below.
  for (const auto& [id, isPlayed] : Runs) played[id.substr(0, id.find('_'))] += isPlayed;
  EXPECT_THAT(played,
              ElementsAre(Pair("BakeOff", 3), Pair("CommunityGoals", 2), Pair("Fundraiser", 3), Pair("JigsawA", 1),
                          Pair("JigsawB", 1), Pair("LoginBonus", 4), Pair("ZurudeBonus", 4)));
}

TEST_F(EventCalendarTest, WhoReturnsAfterMonthsFindsTheOldRunsEndedAndTheNewOnesFresh) {
  Visit();
  for (const int32_t days : {112, 308}) {  // in the same kinds' runs; then the schedule has forgotten the old ones
    SCOPED_TRACE(days);
    const std::vector<std::string> old = RunningIDs();
    Heard.clear();
    ComeBackAfterDays(days);
    Visit();
    // As many runs as before, yet none of the old ones; the saved data must have dropped them too.
    EXPECT_THAT(RunningIDs(), AllOf(SizeIs(old.size()), Each(Not(AnyOfArray(old)))));
    EXPECT_THAT(Get<GameServerData>().LTEventData.SerializedData,
                Each(Field(&LTEventServerDataStore::LTEventUniqueID, Not(AnyOfArray(old)))));
    if (days == 112) EXPECT_THAT(Heard, HasSubstr("I won by a crumb")) << "though the new daily gift is announced too";
  }
}

TEST_F(EventCalendarTest, RunsEndAndBeginInTheMiddleOfAStory) {
  Visit();
  Play("stories real", "story MackC1P2", "listen");
  const int32_t coins = Get<GameServerData>().Currencies.SoftCurrency();
  std::vector<std::string> old = RunningIDs();
  // The race is left out of the old runs because it stays in the list until its end has been told,
  // which can't happen during the story.
  std::erase_if(old, [](const std::string& id) { return id.starts_with("BakeOff"); });
  // 1209600 seconds are fourteen days.
  Play("clock +1209600", "seconds 2");
  EXPECT_THAT(RunningIDs(), AllOf(Contains(StartsWith("Jigsaw")), Each(Not(AnyOfArray(old)))));
  EXPECT_EQ(Get<GameServerData>().Currencies.SoftCurrency(), coins + 300) << "of the roof tin";
  EXPECT_FALSE(IsShown("JigsawStartPopup")) << "it waits at home";
  Play("tell");
  // Back home, the visit lets Tobin speak, and only then does the race leave the list.
  Visit();
  EXPECT_THAT(Heard, HasSubstr("I won by a crumb")) << "the race waits with its end";
  EXPECT_THAT(RunningIDs(), Not(Contains(StartsWith("BakeOff"))));
}

TEST_F(EventCalendarTest, TheDailyGiftAndAStartPopupTakeTurnsInFrontOfTheHud) {
  std::set<std::string> seen;
  Play("step 100");
  // Each look notes what is shown, dismisses it and waits three seconds for the next. Sixty looks
  // bound the search for all three windows.
  for (int32_t look = 0; look < 60 && seen.size() < 3; ++look) {
    std::vector<std::string> shown = {"GuidanceAvatarUI", "LoginBonusUI", "BakeOffStartPopup"};
    std::erase_if(shown, [](const std::string& window) { return !IsShown(window); });
    if (std::ranges::count(shown, "BakeOffStartPopup") > 0) EXPECT_THAT(shown, SizeIs(1));
    // With only the gift open, a tap on the gems' plus has to hit the gift's window, which shows
    // that it lies in front of the counters.
    if (shown == std::vector<std::string>{"LoginBonusUI"})
      EXPECT_THAT(Play("tap 1020,74"), HasSubstr("LoginBonusUI")) << "the plus of the gems";
    seen.insert(shown.begin(), shown.end());
    if (!shown.empty()) Play(IsShown("GuidanceAvatarUI") ? "tap 540,1500" : "key Escape");
    Play("seconds 3");
  }
  EXPECT_THAT(seen, SizeIs(3));
}

}  // namespace
