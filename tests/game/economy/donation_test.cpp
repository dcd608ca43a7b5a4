/*
 * Checks the donation box, from the coins that gather in it to their collection, and the parcels
 * that come with it. Coins gather in a saved pool by time; the panel shows that pool, may double
 * it for a video or triple it for gems, and moves it to the purse. Tests set purse and pool
 * directly in the saved data, then move the clock or tap the panel and read the same data back.
 * Parcels are generated or given as rewards and kept in the donation data.
 */
#include <numeric>

#include "content/tables/constants_manager.h"
#include "content/tables/database_manager.h"
#include "economy/model/donations/donation_coin_manager.h"
#include "economy/model/donations/donation_package_manager.h"
#include "economy/model/i_reward_manager.h"
#include "economy/view/donations/donations_daily_view.h"
#include "economy/view/interfaces/i_coin_donation_view.h"
#include "tests/game/economy/is_shown.h"
#include "tests/game/videos.h"
#include "tests/game/world/indoor_fixture.h"
#include "ui/buttons/i_button_view.h"
#include "ui/hud/button_manager.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class DonationTest : public IndoorTest {
 protected:
  // The purse is emptied so that Coins() later equals what was collected, and the cap of 1000
  // gives the pool a known limit. Enter() has to come first, since these values overwrite the
  // state it sets up.
  void EnterWith(float pool, int32_t gems = 20) {
    Enter();
    Saved().Currencies.SetSoftCurrency(0);
    Saved().Currencies.SetHardCurrency(gems);
    Saved().Currencies.SetSoftCurrencyCap(1000);
    Pool() = pool;
  }
  void Open() {
    Tap(Vector2(Script::FindShown("DONATION_COLLECT/Pointer").Position()));
    Play("until CoinDonationUI", "seconds 0.6");
  }
  // Returns a reference into the saved data, so a test can write the pool as well as read it.
  static float& Pool() { return Saved().DonationData.AccumulatedCoins; }
  static int32_t Coins() { return Saved().Currencies.SoftCurrency(); }
};

TEST_F(DonationTest, CoinsGatherByWholeMinutesAndOvernightAndAreCollected) {
  EnterWith(0);
  Open();
  EXPECT_EQ(Play("text Window/Dialog"), "Only a trouser button so far. Give it a minute.");
  EXPECT_EQ(Play("text Rate/Coins") + Play("text Rate/Round"), "@ 6.6 / 60s");
  EXPECT_FALSE(IsShown("Buttons/CollectButton"));
  // After about 50 seconds the pool is still exactly 0, since only whole minutes pay. The next 15
  // seconds pass the minute and bring 6.6, which the panel shows as 6.
  Play("step 300", "seconds 50");
  EXPECT_EQ(Pool(), 0);
  Play("seconds 15", "step 16");
  EXPECT_EQ(Play("text Picture/Count"), "6");

  Play("clock +36000", "frames 3");
  // 36000 seconds are 600 minutes away: the first 90 bring 3.3 each, which is 297, and the other
  // 510 about 0.66 each. With the 6.6 from before that is 640.1, of which 640 whole coins are
  // paid.
  EXPECT_NEAR(Pool(), 6.6 + 297 + 336.5, 0.1);
  TakeReported();
  Play("tap Buttons/CollectButton", "seconds 1");
  EXPECT_EQ(Coins(), 640);
  EXPECT_LT(Pool(), 1);
  EXPECT_THAT(TakeReported(), testing::IsSupersetOf({"COLLECT_DONATIONS", "COLLECT_SC_DONATION"}));
  EXPECT_FALSE(IsShown("CoinDonationUI"));
}

TEST_F(DonationTest, WhoHasTooFewCoinsIsLedToTheBox) {
  EnterWith(600);
  // The view starts far to the side, so the last tap on the box also checks that the popup's
  // button has brought it back into reach.
  LookAt({5000, 0});
  Play("hud KITCHEN", "seconds 1", "confirm SC 500 REFRESH_QUEST REFRESH_QUEST_DESC", "seconds 1", "tap SCButton");
  Play("seconds 1", "tap PopupCanvas/MainContent/PopupWindow/ContentWindow/ButtonPanel/object", "seconds 2");
  EXPECT_FALSE(IsShown("KitchenUI"));
  EXPECT_FALSE(IsShown("PopupItemCanvas"));
  Play("tap " + OnScreen(Script::FindShown("DONATION_COLLECT/Pointer").Position()), "until CoinDonationUI");
}

TEST_F(DonationTest, AMultipliedPoolIsCollectedOnceHoweverThePanelCloses) {
  EnterWith(0);
  HaveShortVideos();
  // Every way of closing has to pay a multiplied pool, and the event is counted to show that it
  // happens once.
  for (const char* way : {"tap Buttons/CollectButton", "tap Window/CloseButton", "key Escape", "tap SCBlock"}) {
    Saved().Currencies.SetSoftCurrency(0);
    // The fraction is doubled too: 41.6 × 2 = 83.2 gives 83, where doubling the whole coins alone
    // would give 82.
    Pool() = 41.6f;
    Open();
    Play("tap DoubleButton", "seconds 1.5");
    EXPECT_EQ(Play("text Picture/Count"), "83");
    EXPECT_EQ(Play("text CollectButton/Multiplied"), "Collect ×2");
    EXPECT_FALSE(IsShown("TripleButton"));
    TakeReported();
    Play(way, "seconds 1");
    EXPECT_EQ(Coins(), 83) << way;
    EXPECT_EQ(std::ranges::count(TakeReported(), "COLLECT_DONATIONS"), 1) << way;
    EXPECT_FALSE(IsShown("CoinDonationUI")) << way;
  }
}

TEST_F(DonationTest, ATripledPoolIsPaidAtTheNextStart) {
  EnterWith(50);
  Open();
  Play("tap TripleButton", "seconds 0.3");
  // The restart comes before anything is collected, so the pool must already be saved as tripled.
  // 50 × 3 = 150 coins are paid at the start, and the gems fall from 20 to 15 only once.
  Restart();
  Play("enter");
  EXPECT_EQ(Coins(), 150);
  EXPECT_EQ(Saved().Currencies.HardCurrency(), 15);
  EXPECT_FALSE(Saved().DonationData.IsExtra);
}

TEST_F(DonationTest, TriplingNeverBuysMoreGemsThanItCosts) {
  EnterWith(900, 100);
  Open();
  EXPECT_EQ(Play("text TripleButton/Cost"), "40");
  Play("tap TripleButton", "seconds 0.3");
  EXPECT_EQ(Saved().Currencies.HardCurrency(), 60);
  // Tripling 900 adds 2 × 900 = 1800 coins. For each pack that sells gems for coins, the gems
  // those 1800 would buy must stay below the 40 that tripling costs, or coins could be turned into
  // gems without end.
  for (const ShopPackDefinition* pack : Get<DatabaseManager>().ShopPacks.GetAllItemsSynchronous())
    if (pack->RewardID == "HC" && pack->PriceType == CurrencyType::SC) {
      EXPECT_LT(2 * 900 * pack->Currency / pack->NonIAPCost, 40) << pack->ID;
    }
}

TEST_F(DonationTest, NothingIsMultipliedWithoutItsPrice) {
  // Tripling a pool of 50 costs 5 gems, so 4 are just too few.
  EnterWith(50, 4);
  Open();
  for (const char* offer : {"tap DoubleButton", "tap TripleButton"})
    Play(offer, "until PopupCanvas", "seconds 0.6", "key Escape", "seconds 1");
  // Up to here no video was on offer, so both buttons lead to a popup. From here on there is one,
  // but it is skipped, which doesn't pay either.
  HaveShortVideos();
  Play("phone video skip", "frames 2", "tap DoubleButton", "seconds 4", "key Escape", "seconds 1");
  EXPECT_FALSE(IsShown("CoinDonationUI"));
  // Closing the panel pays only a pool that was multiplied; this one stays in the box as it was.
  EXPECT_EQ(Pool(), 50);
  EXPECT_EQ(Coins(), 0);
  EXPECT_EQ(Saved().Currencies.HardCurrency(), 4);
}

TEST_F(DonationTest, OnlyAVideoThatPaysDoublesWhicheverWayThePhoneTellsIt) {
  EnterWith(50);
  HaveShortVideos();
  Open();
  Play("step 100");
  // The order matters: "close-first" is the one ending that pays and it leaves 100 in the pool, so
  // the two that must leave it at 50 come before it.
  for (const std::string ending : {"fail", "fail-only", "close-first"}) {
    Play("phone video " + ending, "frames 2", "tap DoubleButton", "seconds 4");
    EXPECT_EQ(Pool(), ending == "close-first" ? 100 : 50) << ending;
  }
}

TEST_F(DonationTest, TheRatesPageTakesThePlaceOfTheButtonsAndCloses) {
  EnterWith(50);
  Open();
  // The page is opened through the view's interface, not by a tap.
  Script::FindShown("CoinDonationUI").Get<ICoinDonationView>()->SetWindow(DonationWindow::Rate);
  Play("frames 2");
  EXPECT_FALSE(IsShown("Buttons/CollectButton"));
  Play("tap DoneButton", "seconds 1");
  EXPECT_FALSE(IsShown("CoinDonationUI"));
  EXPECT_EQ(Pool(), 50);
}

TEST_F(DonationTest, ThePoolPassesAFullPurseByOneMinuteAtMost) {
  EnterWith(0);
  Saved().Currencies.SetSoftCurrency(990);
  Play("clock +36000", "frames 3");
  // With 990 of 1000 coins in the purse there is room for 10. The pool stops at that plus one
  // minute's 6.6, which makes 16.6, so collecting it may lift the purse to 1006. After that
  // nothing more fits and the button is gone.
  EXPECT_NEAR(Pool(), 16.6, 0.01);
  Open();
  Play("tap Buttons/CollectButton", "seconds 1");
  EXPECT_EQ(Coins(), 1006);
  Open();
  EXPECT_EQ(Play("text Picture/Count"), "That won’t fit");
  EXPECT_FALSE(IsShown("Buttons/CollectButton"));
}

TEST_F(DonationTest, TwoQuickTapsOpenOnePanelAndALockedBoxIsHidden) {
  EnterWith(50);
  auto& box = *Script::FindShown("DONATION_COLLECT").Get<IButtonView>();
  // The handler is called directly, twice with no frame between, so the second call comes before
  // the panel from the first can be open.
  box.OnButtonTap(box);
  box.OnButtonTap(box);
  Play("until CoinDonationUI", "seconds 0.6", "tap TripleButton");
  EXPECT_EQ(Saved().Currencies.HardCurrency(), 15);
  Get<ButtonManager>().UnlockButton(ButtonIDs::DONATION, false);
  // The reference was taken while the box was visible. FindShown throws for what isn't shown, so
  // it couldn't fetch the box now.
  EXPECT_FALSE(box.GetVisibleState());
}

TEST_F(DonationTest, RatesFollowLevelBuffAndTimeAway) {
  EnterWith(0);
  auto& coins = Get<DonationCoinManager>();
  // Each row is a length, the minutes already away, and the coins expected. The first 90 minutes
  // pay 3.3 each and later ones about 0.66: 100 minutes after 60 give 30 × 3.3 = 99 and 70 × 0.66
  // ≈ 46. A chunk that starts at 160 is paid up to minute 1440, and one that starts there earns
  // nothing, while the chunk from 0 is paid for all its 2090 minutes.
  const struct {
    float minutes, before, earned;
  } chunks[] = {{60, 0, 198}, {100, 60, 99 + 46}, {2000, 160, 844.5f}, {10, 1440, 0}, {2090, 0, 297 + 1320}};
  for (const auto& [minutes, before, earned] : chunks)
    EXPECT_NEAR(coins.GetEarningsForTimeChunk(minutes, before), earned, 0.51) << minutes << " after " << before;

  coins.BuffAmount = 0.5f;
  // The first 90 minutes bring 297 of the 1000 coins; the other 703 come at 0.5 a minute. A cap of
  // 33 is reached within the fast part, after 33 / 3.3 = 10 minutes. For 5000 the answer is -1
  // instead of a time.
  EXPECT_NEAR(coins.GetOfflineTimeTillFullBankMins(), 90 + 703 / 0.5, 0.1);
  Saved().Currencies.SetSoftCurrencyCap(33);
  EXPECT_NEAR(coins.GetOfflineTimeTillFullBankMins(), 10, 0.01);
  Saved().Currencies.SetSoftCurrencyCap(5000);
  EXPECT_EQ(coins.GetOfflineTimeTillFullBankMins(), -1);
  Get<IRewardManager>().GiveReward(RewardTypes::DonationSCM, "", 7);
  // The amount counts minutes, not coins: 7 × 6.6 = 46.2 is paid as 46.
  EXPECT_EQ(Coins(), 46);
  Saved().SanctuaryData.Level = 10;
  // From level 1 to 10 there are nine steps, eight worth 0.5 and one worth 2, so the value is 7.
  EXPECT_FLOAT_EQ(coins.CalculateGrowingValue(), 1 + 8 * 0.5f + 2);
}

// --- parcels

TEST_F(DonationTest, AParcelIsRecordedWhenItsItemNamesSenderBundleAndDifficulty) {
  Enter();
  // The difficulty picks the duration, counted from 1: 2 gives 3600. A word that is no number
  // falls back to the first, 900, while a difficulty beyond the list or none at all drops the
  // parcel.
  Get<ConstantsManager>().Donations.DonationTimeDifficulty = {900, 3600, 10800};
  for (const char* item : {"Otis|PACK_BAKER|2", "Ida|PACK_BAKER|soon", "Nobody|PACK_BAKER|4", "Nobody|PACK_BAKER"})
    Get<IRewardManager>().GiveReward(RewardTypes::DonationPackage, item, 1, RewardDisplayParams::None());
  std::vector<std::string> parcels;
  for (const auto& parcel : Saved().DonationData.DonationPackages)
    parcels.push_back(Format("{0} {1} {2}", {parcel->From, parcel->RewardID, parcel->Duration}));
  EXPECT_THAT(parcels, ElementsAre("Otis PACK_BAKER 3600", "Ida PACK_BAKER 900"));

  // All the chance lies on the third package, so the random choice can only be GENERATE_3.
  Get<ConstantsManager>().Donations.Diffculty2PackageChance = {0, 0, 100};
  Saved().DonationData.GenerateDonationDelivery(7, 2);
  Play("seconds 0.3");
  EXPECT_EQ(Saved().DonationData.DonationPackages.back()->RewardID, "GENERATE_3");
}

TEST_F(DonationTest, AParcelHoldsWhatItsLevelSays) {
  Enter();
  // Starts from -1 so that a callback that never comes can't be mistaken for an empty parcel. The
  // callback writes to a local, so it has to arrive within the 0.2 seconds played before the
  // return.
  const auto counts = [&](int32_t level) {
    Saved().SanctuaryData.Level = level;
    std::vector<int32_t> found{-1};
    Get<DonationPackageManager>().GeneratePackageContents(3, {*this, [&](const RewardBundle& parcel) {
                                                                found.clear();
                                                                for (const auto& item : parcel.Payload)
                                                                  found.push_back(item.ItemCount);
                                                              }});
    Play("seconds 0.2");
    return found;
  };
  const auto amazing = counts(9);
  EXPECT_THAT(amazing, testing::AllOf(testing::SizeIs(4), testing::Each(testing::Gt(0))));
  EXPECT_EQ(std::reduce(amazing.begin(), amazing.end()), 20);
  EXPECT_THAT(counts(500), IsEmpty());
  // The count comes first, then the sum. Five numbers can't share a sum of 3 without zeros, so
  // only three ones come back.
  EXPECT_THAT(DonationPackageManager::RandomNumbersEqualToSum(5, 3), ElementsAre(1, 1, 1));
  EXPECT_THAT(DonationPackageManager::RandomNumbersEqualToSum(0, 3), IsEmpty());
}

// Being Tracked lets the test pass itself as the owner when it subscribes to the view's event.
struct DailyParcelTest : GameTest, Tracked {
  DailyParcelTest() : GameTest("DonationsUI") {}
};

TEST_F(DailyParcelTest, AParcelCountsDownAndCanThenBeAskedFor) {
  Play("until Parcels", "seconds 0.6");
  Object& row = Script::FindShown("Parcels");
  const auto ready = [&] {
    std::vector<bool> shown;
    for (const Object* parcel : row.Children()) shown.push_back(parcel->Find("CollectButton")->IsActive());
    return shown;
  };
  EXPECT_THAT(ready(), ElementsAre(false, true, false));
  Play("clock +61", "frames 2");
  EXPECT_THAT(ready(), ElementsAre(false, true, true));
  std::string asked;
  row.Get<DonationsDailyView>()->OnCollectRequested.Add(*this, [&](const auto& parcel) { asked = parcel.RewardID; });
  // Each parcel has a CollectButton, so the last one is found through its row and tapped by
  // position.
  const Vector2 button = Script::PlaceOf(*row.Children().back()->Find("CollectButton"));
  Play(Format("tap {0},{1}", {button.x, button.y}));
  EXPECT_EQ(asked, "GENERATE_2");
}

TEST_F(DonationTest, ACounterOpensTheShopOnTop) {
  EnterWith(100);
  Open();
  Play("tap SCBlock", "until ShopUI", "seconds 2", "tap DogItemsTab", "seconds 1");
  EXPECT_TRUE(IsShown("Content/Ingredient")) << "the tap has reached the shop";
  Play("key Escape", "seconds 1");
  EXPECT_FALSE(IsShown("ShopUI")) << "the back key has closed the panel behind it";
}

}  // namespace
