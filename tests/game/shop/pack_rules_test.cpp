/*
 * Checks when shop packs start, run, end and follow one another. The tests write rows into the
 * pack table, move the level, clock, tutorials or purchases, and read which packs are active along
 * with the saved records of expired packs, start times and pop-ups. Level changes and tutorial
 * steps take effect at once, while passed time shows only after RunChecks or enough ticks.
 * SetUpAgain starts the shop anew on the same saved data, so what follows from it must come from
 * those records and the table.
 */
#include <set>

#include "app/state/game_local_data.h"
#include "shop/model/events/shop_event_overrides.h"
#include "shop/model/pack_price_localiser.h"
#include "tests/game/shop/pack_fixture.h"
#include "tutorial/model/tutorial_event_bus.h"

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::UnorderedElementsAre;

namespace {

class PackRulesTest : public PackTest {
 protected:
  PackRulesTest() { LoadGame("mack"); }

  static void Step(std::string_view tutorial, std::string_view step) {
    Get<TutorialEventBus>().InvokeOnTutorialStepCompleted(tutorial, step);
  }
  static std::string Rotating(const std::string& id, int32_t group) {
    return Row(id, Format("'RewardTypeString': 'Bundle', 'PackGroup': 'rotation', 'RotationGroup': {0}", {group}));
  }
  // A group without a pick gives an empty string, so joined picks such as "AC" also show that
  // nothing was drawn for the others.
  static std::string Pick(std::string_view group) { return Shop().GetRotatingPacks().GetValue(group).value_or(""); }
};

// GEMS and COINS both start at level 3 with a Count of 1 and are bought once. The one with
// PriceType 2 is used up by that; COINS is still on offer at level 4, where UNTIL4 ends.
TEST_F(PackRulesTest, LevelsStartAndEndPacksAndOnlyGemsUseUpALimit) {
  UsePacks({Row("ALWAYS"), Row("NONE", "'Count': 0"), Row("UNTIL4", "'EndTimeString': 'L4'"),
            Row("GEMS", "'StartTime': 'L3', 'Count': 1, 'PriceType': 2"),
            Row("COINS", "'StartTime': 'L3', 'Count': 1, 'PriceType': 1")});
  EXPECT_THAT(Active(), ElementsAre("ALWAYS", "UNTIL4"));
  EXPECT_EQ(Shop().GetCountForPack("ALWAYS"), INT32_MAX);
  SetLevel(3);
  EXPECT_EQ(Buy("GEMS") + Buy("COINS"), "boughtbought");
  EXPECT_EQ(Shop().GetCountForPack("GEMS"), -1);
  SetLevel(4);
  EXPECT_THAT(Active(), ElementsAre("ALWAYS", "COINS"));
  EXPECT_THAT(Stock().ExpiredBundles, ElementsAre("NONE", "GEMS", "UNTIL4"));

  Buy("COINS");
  Shop().Cleanup();
  SetLevel(5);
  EXPECT_THAT(Active(), ElementsAre("ALWAYS")) << "it has stopped listening";
}

TEST_F(PackRulesTest, AnOfferIsForItsLevelAndItsLifetimeThenItsSuccessorComes) {
  // LASTS has an EndTime of 1 as well as an end level. It is still active after 60 minutes, so the
  // minutes alone do not end a row that has an EndTimeString.
  const Texts rows = {Row("OFFER", "'StartTime': 'L5', 'PopupType': 1, 'EndTime': 60"),
                      Row("NEXT", "'StartTime': 'OFFER'"),
                      Row("LASTS", "'StartTime': 'L5', 'EndTime': 1, 'EndTimeString': 'L6'")};
  UsePacks(rows);
  SetLevel(5);
  EXPECT_EQ(Shop().GetInstanceForID("OFFER").EndTime(), Get<TimeManager>().GetTime().AddMinutes(60));
  PassMinutes(59);
  // Were the start written anew here, OFFER would have 60 more minutes and still be running at the
  // check one minute later.
  Shop().ActivateShopPack("OFFER", false);  // which keeps its first start
  RunChecks();
  EXPECT_THAT(Active(), ElementsAre("OFFER", "LASTS"));
  PassMinutes(1);
  RunChecks();
  EXPECT_THAT(Active(), ElementsAre("LASTS", "NEXT"));
  Stock().BundleStartTime.Clear();
  RunChecks();
  EXPECT_THAT(Active(), ElementsAre("NEXT")) << "a lifetime without a start is over";

  Shop().Cleanup();
  SetLevel(7);  // in the studio
  SetUpAgain();
  EXPECT_THAT(Active(), ElementsAre("NEXT"));
  UsePacks(rows);
  EXPECT_THAT(Active(), ElementsAre("NEXT")) << "whoever is past its end has missed it";
}

// Putting the clock right brings back a pack that ended by time, unless its successor has started,
// as NEXT has for REPLACED, or it was deactivated by a call, as ENDED is.
TEST_F(PackRulesTest, AnOfferThatRanOutWhileTheClockWasAheadGoesOnWhenItIsPutRight) {
  UsePacks({Row("OFFER", "'StartTime': 'L5', 'EndTime': 60"), Row("REPLACED", "'StartTime': 'L5', 'EndTime': 60"),
            Row("NEXT", "'StartTime': 'REPLACED'"), Row("ENDED", "'StartTime': 'L5', 'EndTime': 60")});
  SetLevel(5);
  const auto end = Shop().GetInstanceForID("OFFER").EndTime();
  PassMinutes(600);
  RunChecks();
  EXPECT_THAT(Active(), ElementsAre("NEXT"));
  Shop().DeactivateShopPack("ENDED");  // as with the event that it belongs to
  // 600 - 580 leaves 20 minutes since the start, so OFFER has 40 of its 60 left and keeps its old
  // end.
  PassMinutes(-580);
  RunChecks();
  EXPECT_THAT(Active(), UnorderedElementsAre("NEXT", "OFFER"));
  EXPECT_EQ(Shop().GetInstanceForID("OFFER").EndTime(), end);
  PassMinutes(40);
  RunChecks();
  SetUpAgain();
  EXPECT_THAT(Active(), ElementsAre("NEXT"));
}

TEST_F(PackRulesTest, TheShopsBadgeTellsOfWhatIsNewOnItsShelves) {
  const auto tells = [] {
    const bool isNew = Shop().NewStuff();
    Shop().ClearNotification();
    return isNew;
  };
  Saved().TutorialData.CompletedTutorials = {"COLLECT_DONATIONS"};
  UsePacks({Row("SOON", "'StartTime': 'L3'"), Row("OFFER", "'StartTime': 'L2', 'PopupType': 1"), Rotating("A", 1),
            Rotating("B", 1)});
  EXPECT_TRUE(tells());
  // The next check covers this set-up too: packs that were there already must not become new by
  // it.
  SetUpAgain();
  SetLevel(2);
  EXPECT_FALSE(tells()) << "an offer comes by itself";
  SetLevel(3);
  EXPECT_TRUE(tells());
  PassMinutes(24 * 60 + 1);
  RunChecks();
  EXPECT_TRUE(tells()) << "the day's picks";
}

// At the first begin of TOUR just STEP starts: BOTH also waits for the purchase of FIRST, and
// CLEARED has been bought before. Buying FIRST starts AFTER, BOTH joins once it has step and
// purchase, and the end step takes FIRST away.
TEST_F(PackRulesTest, TutorialStepsAndPurchasesStartPacks) {
  UsePacks({Row("FIRST", "'PriceType': 2, 'EndTimeString': 'TOUR@end'"), Row("STEP", "'StartTime': 'TOUR@begin'"),
            Row("BOTH", "'StartTime': 'TOUR@begin@FIRST'"), Row("AFTER", "'StartTime': 'FIRST@bought'"),
            Row("CLEARED", "'StartTime': 'TOUR@begin', 'Count': 1")});
  Play("command startbundle CLEARED");
  EXPECT_EQ(Buy("CLEARED"), "bought");  // not counted, but its entry of 0 marks it
  Step("TOUR", "middle");
  Step("OTHER", "begin");
  EXPECT_THAT(Active(), ElementsAre("FIRST"));
  Step("TOUR", "begin");
  EXPECT_THAT(Active(), ElementsAre("FIRST", "STEP"));
  Buy("FIRST");
  Step("TOUR", "begin");
  Step("TOUR", "end");
  EXPECT_THAT(Active(), ElementsAre("STEP", "AFTER", "BOTH"));
}

// A StartTime of Y and a story ID waits for that story, one of F and a dog ID for that dog's
// favourites. A story finished during play counts from the next set-up, whereas MACK starts with
// the second of the two favourites set here.
TEST_F(PackRulesTest, StoriesCountAtTheSetUpAndFavouritesAtOnce) {
  UsePacks({Row("TOLD", "'StartTime': 'YMackC1P1'"), Row("LATER", "'StartTime': 'YMackC1P2'"),
            Row("MACK", "'StartTime': 'FDOG001'"), Row("LEO", "'StartTime': 'FDOG002'")});
  Dog("DOG001").SetQuestYarnCompleted("MackC1P2");
  Dog("DOG001").SetUnlockStageForFavID("toy_fav", UnlockStages::Hidden);
  EXPECT_THAT(Active(), ElementsAre("TOLD"));
  Dog("DOG001").SetUnlockStageForFavID("flav_fav", UnlockStages::Hidden);
  EXPECT_THAT(Active(), ElementsAre("TOLD", "MACK"));
  Stock().BundleList.Clear();
  SetUpAgain();
  EXPECT_THAT(Active(), ElementsAre("TOLD", "LATER", "MACK"));
}

TEST_F(PackRulesTest, DuePacksStartOneInSixtyOneTicksAndBadRulesHarmNobody) {
  RunChecks();
  const std::string due = "'StartTime': '2026-01-01T08:00:00'";
  UsePacks({Row("LOST", "'StartTime': 'Later'"), Row("ODD", "'StartTime': 'at 8:00', 'EndTimeString': 'Last'"),
            Row("LEAD", "'StartTime': 'L99'"), Row("LED", "'StartTime': 'LEAD'"), Row("EMPTY", due + ", 'Count': 0"),
            Row("ONE", due), Row("TWO", due), Row("FUTURE", "'StartTime': '2030-01-01T08:00:00'")});
  const auto ticksUntil = [](std::string_view id) {
    int32_t ticks = 0;
    for (; ticks < 200 && !Shop().IsActive(id); ++ticks) Shop().Tick();
    return ticks;
  };
  // The first wait may begin anywhere between two checks, hence at most 61. The second begins
  // right after the check that started ONE, so it takes the full 61. EMPTY stands before both but,
  // with its Count of 0, takes up no turn.
  EXPECT_LE(ticksUntil("ONE"), 61);
  EXPECT_EQ(ticksUntil("TWO"), 61);
  SetLevel(2);
  RunChecks();
  EXPECT_THAT(Active(), ElementsAre("ONE", "TWO"));
  Texts warnings = Warnings();
  std::erase_if(warnings, [](const std::string& text) { return !text.starts_with("Shop pack"); });
  EXPECT_THAT(warnings, ElementsAre(HasSubstr("Later"), HasSubstr("at 8:00"), HasSubstr("Last")));
}

// SECOND follows MISSED, which ran out unbought, and may start; NOT follows TAKEN, which was
// purchased, and may not. GONE has left the table, so its pop-up and start time are removed, and
// the double MISSED is reduced to one.
TEST_F(PackRulesTest, TheSetUpCleansesWhatAnOlderTableLeft) {
  UsePacks({Row("GONE", "'EndTime': 5")});
  Stock().BundlePopState.SetValue("GONE", 1);
  Stock().ExpiredBundles = {"MISSED", "TAKEN", "MISSED"};
  Saved().GameplayData.SkusPurchased.Increment("TAKEN", 1);
  SetTable({Row("SECOND", "'StartTime': 'MISSED', 'Count': 1"), Row("NOT", "'StartTime': 'TAKEN', 'Count': 1"),
            Row("DEAD", "'OldBundleIDs': ['TAKEN'], 'EndTimeString': 'L2'")});
  SetUpAgain();
  EXPECT_THAT(Active(), ElementsAre("SECOND"));
  EXPECT_FALSE(Stock().BundlePopState.Any() || Stock().BundleStartTime.Any());
  EXPECT_THAT(Stock().ExpiredBundles, ElementsAre("MISSED", "TAKEN"));

  Shop().ActivateShopPack("DEAD", false);
  SetLevel(2);
  EXPECT_TRUE(Shop().IsActive("DEAD")) << "no rule starts or ends it";
  Saved().GameplayData.SkusPurchased.Increment("NOT", 1);
  Shop().ActivateShopPack("NOT", 1, false);
  EXPECT_THAT(Stock().ExpiredBundles, ElementsAre("MISSED", "TAKEN"));
  Shop().ActivateShopPack("NOT", 1, true);
  EXPECT_EQ(Shop().GetCountForPack("NOT"), 1);
}

TEST_F(PackRulesTest, EachDayHasItsPicksAndOneOfThemPopsUpUnlessAnOfferDoes) {
  UsePacks({Rotating("A", 1), Rotating("B", 1), Rotating("C", 2), Rotating("ALWAYS", 0),
            Row("OFFER", "'StartTime': 'L2', 'PopupType': 1")});
  EXPECT_EQ(Pick("1") + Pick("2"), "AC");
  std::set<std::string> picks;
  for (int32_t day = 0; day < 16; ++day) {
    PassMinutes(24 * 60 + 1);
    RunChecks();
    picks.insert(Pick("1") + Pick("2") + Pick("0"));
    ASSERT_EQ(Stock().BundlePopState.Count(), 1);
    EXPECT_THAT((Texts{Pick("1"), "C"}), Contains(Stock().BundlePopState[0].K));
  }
  EXPECT_THAT(picks, ElementsAre("AC", "BC"));
  // Each draw begins a new day of its own. The rounds above were a minute longer than 24 hours;
  // were days counted from the first draw, 16 minutes would be missing here and 2640 seconds
  // remain instead of 3600.
  PassMinutes(23 * 60);
  RunChecks();
  EXPECT_NEAR(Shop().GetBundleRotationTimerRemaining().TotalSeconds(), 3600, 1);

  Texts announced;
  Shop().OnRotatingPopupDisplay.Add(*this, [&](const std::string& id) { announced.push_back(id); });
  Get<GameLocalData>().HasShownRotatingPackPopup = false;
  SetUpAgain();
  SetUpAgain();
  EXPECT_THAT(announced, ElementsAre(Stock().BundlePopState[0].K)) << "once in a run";

  SetLevel(2);
  Stock().BundlePopState.SetValue("OFFER", 1);
  // 23 hours and 61 minutes make the next draw due. OFFER is already waiting to pop up, so the new
  // picks must not add an entry.
  PassMinutes(61);
  RunChecks();
  EXPECT_EQ(Stock().BundlePopState.Count(), 1);
}

TEST_F(PackRulesTest, TheFillPackCostsWhatItsSizeDeservesAndOldPricesRoundUp) {
  UsePacks({Row("SCPACK_001", "'Currency': 100, 'NonIAPCost': 10"),
            Row("SCPACK_002", "'Currency': 500, 'NonIAPCost': 40"), Row("SCPACK_003", "'PriceType': 2"),
            Row("NINETY", "'PriceType': 1, 'NonIAPCost': 90")});
  // Fetched once, before the loop: the update writes into the same definition, so this instance
  // shows each new amount and price.
  const ShopPackInstance fill = Shop().GetInstanceForID("SCPACK_003");
  const int32_t cap = 1000;
  Saved().Currencies.SetSoftCurrencyCap(cap);
  // SCPACK_001 costs 0.1 per coin, SCPACK_002 0.08. Up to 100 coins the first rate is used, with
  // halves going to the even number (2.5 to 2, 3.5 to 4) and 1 as the least price for any space;
  // 101 takes the second rate, 8.08 to 8. 534 still gives 42.72 to 43, but 535 and 600 drop to a
  // multiple of five: 42.8 to 40, 48 to 45.
  const std::pair<int32_t, int32_t> prices[] = {{-5, 0},   {0, 0},   {1, 1},    {25, 2},   {35, 4},
                                                {100, 10}, {101, 8}, {534, 43}, {535, 40}, {600, 45}};
  for (const auto& [space, price] : prices) {
    SetMoney(cap - space, 0);
    Shop().UpdateCurrencyBundles();
    EXPECT_EQ(fill.Definition->Currency, std::max(space, 0));
    EXPECT_EQ(fill.Definition->NonIAPCost, price) << space;
  }

  const auto& texts = Get<PackPriceLocaliser>();
  // 0.1f is slightly more than 0.1, so 90 / (1 - 0.1f) lies a hair above 100 and rounds up to 101.
  EXPECT_EQ(texts.GetUndiscountedLocalisedPrice("NINETY", 0.1f), "101");
  EXPECT_EQ(texts.GetUndiscountedLocalisedPrice("SCPACK_001", 0.2f), texts.GetLocalisedPrice("SCPACK_002")) << "free";
  // A discount of 1 would mean a division by zero, so there is no old price to tell, just as for
  // an unknown row.
  EXPECT_FALSE(texts.GetLocalisedPrice("NO_ROW") || texts.GetUndiscountedLocalisedPrice("NINETY", 1));
}

TEST_F(PackRulesTest, AnEventReplacesAndAddsPacksAndTakesThemBack) {
  UsePacks({Row("OLD", "'NonIAPCost': 10"), Row("OTHER")});
  SharedShopOverrideTuningData tuning;
  ReadJson(R"({"ShopPacks": ["NEW"], "RewardBundleOverrides": [{"ID": "EVENT_BOX", "Payload":
      [{"ItemTypeString": "Item", "ItemID": "TOY_SQ_T3", "ItemCount": 2}]}], "ShopPackOverrides": [)" +
               Row("OLD", "'NonIAPCost': 5") + "," +
               Row("NEW", "'RewardTypeString': 'Bundle', 'RewardID': 'EVENT_BOX', 'PriceType': 2, 'Count': 2") + "]}",
           tuning);
  ShopEventOverrides overrides;
  overrides.LoadFromTuningData(tuning);
  // Loading empty tuning data must leave the overrides of the first call in place.
  overrides.LoadFromTuningData({});
  int32_t refreshes = 0;
  Shop().OnForceRefresh.Add(*this, [&] { ++refreshes; });

  // The second run shows that unloading leaves nothing behind: NEW has its full count of 2 again
  // although one was bought, and the 2 toys of each purchase add up to 4. Loading and unloading
  // refresh once each, which makes 4 in all.
  for (int32_t run = 1; run <= 2; ++run) {
    Shop().LoadOverrides(overrides, true);
    EXPECT_EQ(Shop().GetPackData(RewardTypes::SC).back()->NonIAPCost, 5);
    EXPECT_EQ(Shop().GetCountForPack("NEW"), 2);
    Buy("NEW");
    EXPECT_EQ(Saved().Inventory.GetItemCount("TOY_SQ_T3"), 2 * run);
    Shop().UnloadOverrides(overrides);
    EXPECT_EQ(Shop().GetShopPack("OLD")->NonIAPCost, 10);
    EXPECT_FALSE(Shop().GetShopPack("NEW") || Get<DatabaseManager>().RewardBundles.GetItemSynchronous("EVENT_BOX"));
    EXPECT_THAT(Active(), UnorderedElementsAre("OLD", "OTHER"));
  }
  EXPECT_EQ(refreshes, 4);
}

TEST_F(PackRulesTest, WithoutTheSetUpItKnowsNoPacksAndChangesNothing) {
  Play("restart", "frames 2");
  ASSERT_FALSE(Shop().SetupComplete());
  // Gives the rotation something to change, and the 48 hours make a draw overdue. The calls below
  // must still leave the saved state exactly as it was.
  Stock().RotatingBundles.SetValue("1", "BUNDLE_BAKER");
  PassMinutes(48 * 60);
  const std::string before = Play("state ShopData");
  EXPECT_FALSE(Shop().GetShopPack("SCPACK_001") || Shop().GetInstanceForID("SCPACK_001").Definition);
  EXPECT_THAT(Shop().GetAvailablePackData(RewardTypes::SC, ""), IsEmpty());
  Shop().CheckBundleRotation();
  Shop().UpdateCurrencyBundles();
  Shop().CheckBundleToShowAfterAlreadyPurchasing("A");
  Shop().ActivateShopPack("SCPACK_001", true);
  RunChecks();
  EXPECT_EQ(Play("state ShopData"), before);
  EXPECT_THAT(Warnings(), Contains("ShopManager.CheckBundleToShowAfterAlreadyPurchasing(A) before Initialised"));
}

}  // namespace
