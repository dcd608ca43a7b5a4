/*
 * Sets the game's clock ten days ahead, starts timers and uses up free offers, then puts the clock
 * right and looks at what is left. Timers begun on the fast clock must shrink to their ordinary
 * length, and nothing already used may come back. Both tests run twice: once with the game still
 * running and once after a restart, where the saved state alone can tell what happened.
 */
#include "crafting/model/grocery_manager.h"
#include "dogs/model/dog_interaction_manager.h"
#include "dogs/model/dog_model.h"
#include "economy/controller/dig/lucky_dig_controller.h"
#include "services/controller/i_video_ad_cat.h"
#include "shop/model/shop_manager.h"
#include "tests/game/crafting/crafting_fixture.h"
#include "tests/game/economy/is_shown.h"
#include "tests/game/videos.h"

namespace {

// Ten days ahead, then right again: while the game runs, or before it begins anew.
class SetBackClockTest : public CraftingTest, public testing::WithParamInterface<bool> {
 protected:
  // Takes back exactly the 864000 seconds, ten days, that the tests add. The six seconds after it
  // give the game time to notice.
  void PutClockRight() {
    Play("clock -864000");
    if (GetParam()) Play("restart", "enter");
    Play("seconds 6");
  }
};
INSTANTIATE_TEST_SUITE_P(RunningAndLater, SetBackClockTest, testing::Bool());

TEST_P(SetBackClockTest, WhatBeganOnAClockThatWasFastTakesItsOwnTimeFromThenOn) {
  Enter(R"("RecipeData":{"OvenQueueSize":4},"SanctuaryData":{"Level":{"_d":4}},
           "DogData":{"ActiveDogs":{"_items":[{"ID":"DOG001","UnlockState":2,"Level":{"_d":3}}]}})");
  Play("step 100", "clock +864000", "seconds 6");
  ASSERT_TRUE(Oven().AddQueuedItem({"RECIPE_BISCUITS_T0", 1}));
  Get<GroceryManager>().MarkFreeItemClaimed();
  Saved().GameplayData.VideoAdCatData.LastAdOfferTime = Now();
  std::shared_ptr<DogModel> mack = Saved().DogData.GetDog("DOG001");
  mack->ClaimLoyalty();
  Get<DogInteractionManager>().GiveDogItem(*mack, {"FOOD_CAN", 1});
  Get<DogInteractionManager>().PetDog(*mack);

  PutClockRight();
  // Fetched anew, since after a restart the old pointer belongs to the state of the previous run.
  mack = Saved().DogData.GetDog("DOG001");
  // Measured on the corrected clock. A timer left as it was would still end about ten days later
  // and miss these limits.
  const DateTime tomorrow = Now().AddDays(1);
  EXPECT_LE(Get<LuckyDigController>().GetResetTime(), tomorrow);
  EXPECT_LE(Get<GroceryManager>().GetFreeItemResetTime(), tomorrow);
  EXPECT_LE(Saved().ShopData.FreeItemTimer.DateTime(), Now().AddHours(3));
  EXPECT_LE(Now() + Get<ShopManager>().GetBundleRotationTimerRemaining(), tomorrow);
  EXPECT_THAT(mack->StomachItems(), testing::SizeIs(1));
  EXPECT_EQ(mack->CurrentPettingCharges(), 1);

  const float hearts = mack->AccumulatedLoyaltyToClaim;
  Play("clock +600", "seconds 2");
  EXPECT_TRUE(Oven().AnyItemsAwaitingCollection());
  EXPECT_GT(mack->AccumulatedLoyaltyToClaim, hearts);
  HaveShortVideos();
  // Twelve hours are enough for the stomach to empty, the petting charge to go and the video cat
  // to return.
  Play("clock +43200", "seconds 6");
  EXPECT_TRUE(IsShown("VideoCat"));
  EXPECT_THAT(mack->StomachItems(), testing::IsEmpty());
  EXPECT_EQ(mack->CurrentPettingCharges(), 0);
}

TEST_P(SetBackClockTest, TurningItToAndFroBringsNothing) {
  Enter(R"("SanctuaryData":{"Level":{"_d":4}})");
  Play("step 100", "clock +864000", "seconds 6");
  Saved().GameplayData.LuckyDigData.DigCount = 1;
  Get<GroceryManager>().MarkFreeItemClaimed();
  // Noted while the clock is still fast, so a new draw of the packs on the way back would show.
  const int32_t offers = Saved().ShopData.RotatingPackSeed;
  PutClockRight();
  EXPECT_EQ(Saved().GameplayData.LuckyDigData.DigCount, 1);
  EXPECT_EQ(Get<GroceryManager>().GetFreeItemIndex(), 1);
  EXPECT_FALSE(Get<GroceryManager>().IsFreeItemCollectable());
  EXPECT_EQ(Saved().ShopData.RotatingPackSeed, offers);
}

}  // namespace
