/*
 * Plays the lucky dig from the garden entrance to the reveal and checks what each dig costs and
 * finds. The entrance status decides whether a dig is hidden, free for a video or paid with gems;
 * the panel's window disappears while the dog digs and returns with the find. Tests usually
 * replace the reward table, set the day's dig count, then call Open, Start and Finish in that
 * order. Progress and finds lie in the saved data, which the restarts rely on.
 */
#include "content/tables/database_manager.h"
#include "economy/controller/dig/lucky_dig_controller.h"
#include "engine/core/log/log.h"
#include "tests/game/economy/is_shown.h"
#include "tests/game/videos.h"
#include "tests/game/world/indoor_fixture.h"
#include "ui/hud/input_controller.h"

using enum LuckyDigEntranceStatus;
using testing::ElementsAre;

namespace {

class LuckyDigTest : public IndoorTest {
 protected:
  LuckyDigTest() {
    Enter(R"("SanctuaryData":{"Level":{"_d":4}},"Currencies":{"HC":{"_d":100}},
             "DogData":{"ActiveDogs":{"_items":[{"ID":"DOG001","UnlockState":2}]}})");
    Play("step 100");
  }

  // Videos are made available first, and the entrance display is then refreshed by hand so that it
  // can be tapped at once.
  void Open() {
    HaveShortVideos();
    Play("frames 2");
    Dig().UpdateEntranceDisplayForStatus();
    Tap(Vector2(Script::FindShown("DigEntrance/Display").Position()));
    Play("until LuckyDigUI", "seconds 1.5");
  }
  // The window has to be gone, or Finish() would take the old one for the reveal and return at
  // once. A failed assertion here ends only this helper, not the test.
  void Start(const std::string& button) {
    Play("tap " + button, "seconds 0.5");
    ASSERT_FALSE(IsShown("Panel/Window"));
  }
  void Finish() { Play("until LuckyDigUI/Panel/Window 20", "seconds 0.5"); }
  static LuckyDigController& Dig() { return Get<LuckyDigController>(); }
  static LuckyDigData& Day() { return Saved().GameplayData.LuckyDigData; }
  static int32_t Gems() { return Saved().Currencies.HardCurrency(); }
  static std::string RewardAt(int32_t spot) {
    const RewardBundleItem& reward = Dig().GetRewardForIndex(spot);
    return Format("{0} {1}", {reward.ItemCount, reward.ItemID});
  }
  // Lists the rewards in the order they will be dug up, whereas RewardAt() goes by spot.
  static std::vector<std::string> Finds() {
    std::vector<std::string> finds;
    for (const int32_t spot : Dig().GetRewardOrder()) finds.push_back(RewardAt(spot));
    return finds;
  }
  // The reset is needed after the table is replaced, because the day's rewards were already drawn
  // from the old rows.
  static void SetRows(const std::string& rows) {
    Get<DatabaseManager>().LuckyDiggingRewards.ReadText(R"({"DataValid":true,"_items":[)" + rows + "]}");
    Dig().ForceResetEverything();
  }
};

TEST_F(LuckyDigTest, ADogDigsSixTimesAndAgainTheNextDay) {
  EXPECT_EQ(Dig().GetLuckyDigEntranceStatus(), Hidden) << "there is no video yet";
  // The gem row has no weight, so it is shown at a spot but never dug up; all six digs find
  // ribbons, 6 × 2 = 12.
  SetRows(R"({"FirstShow":true,"Type":"HC","Quantity":9},
             {"FirstShow":true,"Type":"Item","RewardID":"MATERIAL_RIBBON","Quantity":2,"Weight":1})");
  Open();
  EXPECT_EQ(Play("text Spot0/Bubble/Thought/Amount/Text"), "x9") << "no dig finds it, but it is shown";
  // A skipped video must not use up the free dig, which is then started again with a video that
  // pays.
  Play("phone video skip", "tap FreeDigButton", "seconds 4", "phone video ok");
  Start("FreeDigButton");
  Finish();
  // The price rises by 2 with each paid dig, 45 gems in all out of 100, and is taken at the
  // reveal, not at the tap.
  for (const int32_t cost : {5, 7, 9, 11, 13}) {
    const int32_t before = Gems();
    Start("PaidDigButton");
    EXPECT_EQ(Gems(), before) << "not before the reveal";
    Finish();
    EXPECT_EQ(Gems(), before - cost);
  }
  EXPECT_EQ(Saved().Inventory.GetItemCount("MATERIAL_RIBBON"), 12);
  EXPECT_TRUE(IsShown("Ways/NoDigs"));
  Play("key Escape", "seconds 3");
  EXPECT_FALSE(IsShown("LuckyDigUI"));
  EXPECT_TRUE(IsShown("DigEntrance/Display/Hole"));

  Play("clock +86400", "seconds 5.5");
  Open();
  Start("FreeDigButton");
  Finish();
  EXPECT_EQ(Day().DigCount, 1);
}

TEST_F(LuckyDigTest, TheDaysFindsSurviveARestart) {
  const auto first = Finds();
  // Draws new finds, so the comparison after the restart shows that the latest draw is saved and
  // not made afresh.
  Play("command resetdigs");
  const auto finds = Finds();
  EXPECT_NE(finds, first);
  Restart();
  Play("enter");
  EXPECT_EQ(Finds(), finds);
}

TEST_F(LuckyDigTest, WhoIsCutOffAfterTheVideoStillHasTheirDig) {
  Open();
  Start("FreeDigButton");
  Restart();
  // Without any video on offer the free dig is still there, because the one watched before the
  // restart counts.
  Play("enter", "step 100", "phone video none");
  EXPECT_EQ(Dig().GetLuckyDigEntranceStatus(), VideoFlag);
  Open();
  Start("FreeDigButton");
  Finish();
  EXPECT_EQ(Day().DigCount, 1);
  EXPECT_EQ(Dig().GetLuckyDigEntranceStatus(), CurrencyFlag);
}

TEST_F(LuckyDigTest, NeitherMidnightNorAMenuNorTheBackKeyCutsOffADig) {
  SetRows(R"({"FirstShow":true,"Type":"Item","RewardID":"MATERIAL_RIBBON","Quantity":1,"Weight":1})");
  // One dig is marked as done, so the free one is spent and the paid button is offered.
  Day().DigCount = 1;
  Open();
  Start("PaidDigButton");
  // The back key, a new day, a reset and an opened menu all arrive in mid-dig. The loop below then
  // runs frame by frame until the dig count changes or the panel closes, and the find must have
  // been given exactly once.
  Play("key Escape", "clock +86400", "command resetdigs");
  Get<InputController>().OnMenuOpened(ButtonIDs::SHOP);
  while (Day().DigCount == 1 && IsShown("LuckyDigUI")) Play("frames 1");
  EXPECT_EQ(Saved().Inventory.GetItemCount("MATERIAL_RIBBON"), 1);
  Play("command resetdigs", "seconds 1");
  EXPECT_TRUE(IsShown("LuckyDigUI")) << "the dog isn't back yet";
  Play("seconds 5");
  EXPECT_FALSE(IsShown("LuckyDigUI"));
  EXPECT_EQ(Day().DigCount, 0);
}

TEST_F(LuckyDigTest, TwoTapsChargeOnceAndGemsThatAreGoneByTheRevealBuyNothing) {
  // The finds are coins, so they can't blur the count of gems: 100 - 5 = 95 after the first paid
  // dig.
  SetRows(R"({"FirstShow":true,"Type":"DonationSCM","Quantity":1,"Weight":1})");
  Day().DigCount = 1;
  auto& entrance = *Script::FindShown("DigEntrance").Get<ILuckyDigEntranceView>();
  entrance.OnButtonTap();
  entrance.OnButtonTap();
  Play("until LuckyDigUI", "seconds 1.5");
  Start("PaidDigButton");
  Finish();
  EXPECT_EQ(Gems(), 95);
  Start("PaidDigButton");
  // The second paid dig costs 7 and was affordable when it began. With 6 left at the reveal
  // nothing is taken, and the dig isn't counted.
  Saved().Currencies.SetHardCurrency(6);
  Finish();
  EXPECT_EQ(Gems(), 6);
  EXPECT_EQ(Day().DigCount, 2);
}

TEST_F(LuckyDigTest, TooFewGemsLeadToTheShopAndNotToTheGarden) {
  // One gem short of the first price of 5.
  Saved().Currencies.SetHardCurrency(4);
  Day().DigCount = 1;
  Open();
  Play("tap PaidDigButton", "until PopupCanvas", "seconds 1", "tap PopupWindow/ContentWindow/ButtonPanel",
       "until ShopUI", "seconds 1");
  EXPECT_FALSE(IsShown("LuckyDigUI"));
  EXPECT_EQ(Day().DigCount, 1);
  EXPECT_EQ(Gems(), 4);
}

TEST_F(LuckyDigTest, AFoundOutfitMakesWayAndBrokenRowsPayAMinutesCoins) {
  Saved().DogData.AddDogSkin("DOG001", "Hat03");
  // Hat03 is already owned, so its spot goes to the row its FollowingSlotID names, the 2 gems;
  // Hat02 is still free and stays. A following slot that doesn't exist, an unknown type and a
  // missing pool each give 8 coins, and so does the sixth spot, which has no row to show.
  SetRows(R"({"FirstShow":true,"Type":"DogSkin","RewardID":"DOG001|Hat03","FollowingSlotID":"b"},
             {"FirstShow":true,"Type":"DogSkin","RewardID":"DOG001|Hat02","FollowingSlotID":"b"},
             {"FirstShow":true,"Type":"DogSkin","RewardID":"DOG001|Hat03","FollowingSlotID":"lost"},
             {"FirstShow":true,"Type":"Bone"}, {"FirstShow":true,"Type":"BundlePool","RewardID":"LOST"},
             {"SlotID":"b","Type":"HC","Quantity":2})");
  std::vector<std::string> spots;
  for (int32_t spot = 0; spot < 6; ++spot) spots.push_back(RewardAt(spot));
  EXPECT_THAT(spots, ElementsAre("2 HC", "1 DOG001|Hat02", "8 SC", "8 SC", "8 SC", "8 SC"));
  EXPECT_TRUE(Log->Contains(LogLevel::Error, "Unhandled reward type: Bone"));

  Day().DigCount = 1;
  EXPECT_EQ(Dig().GetLuckyDigEntranceStatus(), CurrencyFlag);
  Saved().DogData.ActiveDogs.Clear();
  EXPECT_EQ(Dig().GetLuckyDigEntranceStatus(), Hidden);
}

TEST_F(LuckyDigTest, AnOutfitThatWasWonElsewhereSinceIsntSold) {
  SetRows(R"({"FirstShow":true,"Type":"DogSkin","RewardID":"DOG001|Hat03","FollowingSlotID":"b","Weight":1},
             {"SlotID":"b","Type":"Item","RewardID":"MATERIAL_RIBBON","Quantity":2})");
  Day().DigCount = 1;
  // The outfit is added after the rewards were drawn, so the spot has to be checked again later
  // and can't rely on the draw.
  Saved().DogData.AddDogSkin("DOG001", "Hat03");  // from the Bun Race
  Open();
  EXPECT_EQ(RewardAt(0), "2 MATERIAL_RIBBON");
}

TEST_F(LuckyDigTest, ACounterOpensTheShopOnTop) {
  Open();
  Play("tap HCBlock", "until ShopUI", "seconds 2", "tap DogItemsTab", "seconds 1");
  EXPECT_TRUE(IsShown("Content/Ingredient")) << "the tap has reached the shop";
}

}  // namespace
