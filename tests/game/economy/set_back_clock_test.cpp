/*
 * Starts the oven, the daily gifts and the cat's offer while the clock runs ten days fast, sets it
 * right, reloads, and checks that no wait outlasts a day or three hours from the corrected time.
 */
#include "crafting/model/grocery_manager.h"
#include "economy/controller/dig/lucky_dig_controller.h"
#include "services/controller/i_video_ad_cat.h"
#include "shop/model/shop_manager.h"
#include "tests/game/crafting/crafting_fixture.h"
#include "tests/game/economy/is_shown.h"
#include "tests/game/videos.h"

namespace {

class SetBackClockTest : public CraftingTest {};

TEST_F(SetBackClockTest, WhatBeganOnAClockThatWasFastIsNotWaitedForUntilThen) {
  Enter(R"("RecipeData":{"OvenQueueSize":4},"SanctuaryData":{"Level":{"_d":4}},
           "DogData":{"ActiveDogs":{"_items":[{"ID":"DOG001","UnlockState":2}]}})");
  // 864000 seconds are ten days, so whatever starts from here bears a date far ahead once the
  // clock goes back.
  Play("step 100", "clock +864000", "seconds 6");
  ASSERT_TRUE(Oven().AddQueuedItem({"RECIPE_BISCUITS_T0", 1}));
  Get<GroceryManager>().MarkFreeItemClaimed();
  Saved().GameplayData.VideoAdCatData.LastAdOfferTime = Now();

  Play("clock -864000", "restart", "enter");
  HaveShortVideos();
  Play("seconds 6");
  const DateTime tomorrow = Now().AddDays(1);
  EXPECT_LE(Get<LuckyDigController>().GetResetTime(), tomorrow);
  EXPECT_LE(Get<GroceryManager>().GetFreeItemResetTime(), tomorrow);
  EXPECT_LE(Saved().ShopData.FreeItemTimer.DateTime(), Now().AddHours(3));
  EXPECT_LE(Now() + Get<ShopManager>().GetBundleRotationTimerRemaining(), tomorrow);
  EXPECT_TRUE(IsShown("VideoCat"));
  Play("clock +600", "seconds 2");
  EXPECT_TRUE(Oven().AnyItemsAwaitingCollection());

  // Ten minutes forward and twenty back leave the clock about ten minutes before the corrected
  // time; so small a step must keep the stored turn.
  const DateTime turn = Saved().ShopData.LastRotatingBundleRefresh.DateTime();
  Play("clock -1200", "restart", "enter");
  EXPECT_TRUE(Saved().ShopData.LastRotatingBundleRefresh.DateTime() == turn) << "minutes change no offers";
}

}  // namespace
