/*
 * Checks the recipe managers without their windows: queue times, buffs, hurrying, materials, saved
 * tiers and rewards. Entries of a queue run one after another, so each finish time rests on those
 * before it, and a change to the first moves the rest. A finished entry leaves the queue and waits
 * as a completed stack until GetCompletedItems(true) hands it over. Two tests build another oven
 * in a child container that replaces one service and leaves the rest to the scene's.
 */
#include "app/time/tick_manager.h"
#include "content/tables/database_manager.h"
#include "economy/model/buffs/buff_manager.h"
#include "economy/model/i_reward_manager.h"
#include "economy/model/rewards/reward_display_bus.h"
#include "tests/game/crafting/crafting_fixture.h"

using testing::AnyOf;
using testing::Contains;
using testing::DoubleNear;
using testing::Each;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::IsSupersetOf;
using testing::Not;
using testing::StartsWith;
using testing::UnorderedElementsAreArray;

namespace {

// Named after the craft times the fixture sets: 60, 240 and 3600 seconds.
const std::string Minute = "RECIPE_BISCUITS_T0", FourMinutes = "RECIPE_BISCUITS_T1", Hour = "RECIPE_PUPCAKE_T3";

std::vector<std::string> IDs(const std::vector<const Recipe*>& recipes) {
  std::vector<std::string> ids;
  for (const Recipe* recipe : recipes) ids.push_back(recipe->ID);
  return ids;
}

class CraftingQueueTest : public CraftingTest {
 protected:
  CraftingQueueTest() {
    Enter(R"("RecipeData":{"OvenQueueSize":4})");
    Start = Now();
  }
  static void Queue(const std::vector<std::string>& recipes) {
    for (const std::string& id : recipes) ASSERT_TRUE(Oven().AddQueuedItem({id, 3}));
  }
  // Finished entries are no longer in the queue, so index 0 is whatever is baking now.
  std::vector<double> Ends() const {  // in seconds from the start
    std::vector<double> ends;
    for (int32_t index = 0; index < std::ssize(Oven().GetQueueRecipeItems()); ++index)
      ends.push_back((Oven().GetItemFinishedTime(index) - Start).TotalSeconds());
    return ends;
  }
  DateTime Start;
};

TEST_F(CraftingQueueTest, EntriesFollowEachOtherAndASpeedBuffMovesThemAll) {
  EXPECT_EQ(Oven().GetQueueFinishedTime(), Start);
  Queue({Minute, FourMinutes, Minute, Minute});
  EXPECT_FALSE(Oven().AddQueuedItem({Minute, 1}));
  // 60, then 240 more to 300, then 60 each. The fifth entry before this was refused because the
  // four places were taken.
  EXPECT_THAT(Ends(), ElementsAre(60, 300, 360, 420));
  Oven().CraftSpeedIncreaseBuff = 0.3f;  // each is rounded by itself
  // A speed buff divides the time: 60 s / 1.3 = 46.1538 s, rounded to 46154 milliseconds, and 240
  // s / 1.3 gives 184615.
  EXPECT_EQ((Oven().GetQueueFinishedTime() - Start).Ticks, (3 * 46'154 + 184'615) * TimeSpan::TicksPerMillisecond);
  Oven().CraftSpeedIncreaseBuff = 0;

  // An entry is done only after its finish time, not at that very moment.
  Oven().CheckCompletedItems(Start.AddSeconds(60));
  EXPECT_FALSE(Oven().AnyItemsAwaitingCollection());
  Oven().CheckCompletedItems(Start.AddSeconds(60.001));
  EXPECT_THAT(Ends(), ElementsAre(300, 360, 420));
  Play("clock +330", "seconds 1");
  EXPECT_THAT(Ends(), ElementsAre(360, 420));
  // About 331 seconds have passed, and 40 more take it beyond 360. Two stacks were finished before
  // the restart and one while the game was away, and all three must be there to collect.
  Restart();
  Play("clock +40", "enter");
  EXPECT_THAT(Ends(), ElementsAre(420));
  EXPECT_THAT(Told(Oven().GetCompletedItems(true)),
              ElementsAre("FOOD_BISCUITS_T0 x3", "FOOD_BISCUITS_T1 x3", "FOOD_BISCUITS_T0 x3"));
  EXPECT_FALSE(Oven().AnyItemsAwaitingCollection());
}

// With the buff, the first would be done at 40 s and the second at 200 s, just too late for it.
struct BuffRunsOutTest : CraftingQueueTest, testing::WithParamInterface<std::string> {};

// The first entry keeps its 40 seconds, since it ends within the buff. The second would need until
// 200, a frame too late, so it counts its full 240 from 40 on, and the hour follows unhurried.
// Watching, jumping ahead and coming back after a restart must all give the same times.
TEST_P(BuffRunsOutTest, ItCountsUntilItsEndAndNoLonger) {
  Play("step 50");
  Get<BuffManager>().StartBuff("BUFF_KITCHEN", 200);
  Play("frames 1");
  Start = Now();
  Queue({Minute, FourMinutes, Hour});
  Oven().OnItemFinished.Add(*this, [] { Oven().GetCompletedItems(true); });  // as the open window does
  if (GetParam() == "Watched") {
    // Frames run on both sides of the buff's end, at 198 and at 200.5 seconds.
    Play("clock +198", "frames 1", "clock +2.5", "seconds 1.5");
  } else if (GetParam() == "Paused") {
    Play("clock +250", "frames 1");
  } else {
    Play("clock +250");
    Restart();
    Play("enter");
  }
  EXPECT_THAT(Ends(), ElementsAre(DoubleNear(40 + 240, 0.001), DoubleNear(40 + 240 + 3600, 0.001)));
}

INSTANTIATE_TEST_SUITE_P(Crafting, BuffRunsOutTest, testing::Values("Watched", "Paused", "Closed"),
                         [](const auto& way) { return way.param; });

TEST_F(CraftingQueueTest, GemsFinishOneWithoutExtrasAndAVideoCarriesNothingOver) {
  // With an empty queue both calls must simply do nothing.
  Oven().HurryQueueItem();
  Oven().HurryQueueItemAdWatched();
  Queue({FourMinutes, Minute, Hour, Minute});
  Oven().CraftingQuantityIncreaseBuff = 2;
  Oven().HurryQueueItem();
  Oven().HurryQueueItemAdWatched();
  // Hurried with gems, the first entry keeps its plain 3. The minute finished by a video gets the
  // buff's extra 2 and comes to 5.
  EXPECT_THAT(Told(Oven().GetCompletedItems(true)), ElementsAre("FOOD_BISCUITS_T1 x3", "FOOD_BISCUITS_T0 x5"));
  // The video is worth 1800 seconds and the entry needed 60. The rest is lost, and the hour starts
  // afresh from now.
  EXPECT_THAT(Ends(), ElementsAre(3600, 3660));

  Oven().HurryQueueItemAdWatched();
  // Here the whole half hour counts: 3600 becomes 1800, and the entry behind moves with it.
  EXPECT_THAT(Ends(), ElementsAre(1800, 1860));
  Oven().CheckCompletedItems(Start.AddHours(8));
  EXPECT_TRUE(Oven().IsQueueEmpty()) << "a video that finished nothing holds nothing up";
}

TEST_F(CraftingQueueTest, MaterialsAreThePlainStacksAndABuffRoundsDown) {
  Recipe recipe;
  recipe.Ingredients = {{"INGREDIENT_OATS", 5}};
  // Nine coloured oats are no help, because only the stack without properties counts as material.
  // Four plain ones are too few for five.
  InventoryItem special("INGREDIENT_OATS", 9);
  special.SetProperty("color", "COLOR_RED");
  Saved().Inventory.AddItem(special);
  Saved().Inventory.AddItem("INGREDIENT_OATS", 4);
  EXPECT_FALSE(Oven().HasMaterials(recipe));
  Oven().CraftingIngredientReductionBuff = 0.5f;
  EXPECT_TRUE(Oven().HasMaterials(recipe));
  Oven().RemoveMaterials(recipe);
  // 5 / 1.5 = 3.33 is rounded down to 3, so four plain oats are enough and one is left.
  EXPECT_EQ(Saved().Inventory.GetItemCount("INGREDIENT_OATS"), 1);
}

using RecipesTest = CraftingTest;

TEST_F(RecipesTest, QueuesBeginOneAboveTheStartSizeAndGrowToTheMost) {
  Enter();
  // Before its first upgrade the bench has no place to put anything.
  EXPECT_FALSE(Bench().AddQueuedItem({"RECIPE_SOFA_USED3X2", 1}));
  std::vector<int32_t> sizes;
  while (Bench().UpgradeQueueSize()) sizes.push_back(Saved().RecipeData.WorkshopQueueSize);
  // The first upgrade leads straight to 3 and the others add one each, until the call returns
  // false at 8. The oven has its own size and stays at 0.
  EXPECT_THAT(sizes, ElementsAre(3, 4, 5, 6, 7, 8));
  EXPECT_EQ(Oven().GetQueueSize(), 0);
}

TEST_F(RecipesTest, WhatHasLeftTheTableIsForgottenUnlessTheTableIsMissing) {
  Enter(R"("RecipeData":{"PurchasedRecipes":{"_dict":[{"K":"GONE","V":0},{"K":"RECIPE_SOFA_USED3X2","V":0}]},)"
        R"("OvenStartTime":{"_iDT":150000000000000000},"OvenQueueItems":[{"id":"GONE","quantity":1},)"
        R"({"id":"RECIPE_SOFA_USED3X2","quantity":1},{"id":"RECIPE_BISCUITS_T0","quantity":2}]})");
  const auto expectKept = [] {
    // GONE has no row in the table, and the sofa is a workshop recipe that can't stay in an oven.
    // The sofa remains owned all the same.
    EXPECT_THAT(Told(Saved().RecipeData.OvenQueueItems), ElementsAre("RECIPE_BISCUITS_T0 x2"));
    EXPECT_EQ(Saved().RecipeData.PurchasedRecipes.Count(), 1);
    EXPECT_TRUE(Saved().RecipeData.IsRecipePurchased("RECIPE_SOFA_USED3X2"));
  };
  expectKept();

  // This oven sees a table that loaded but has no rows. If setup or hurrying took that for removed
  // recipes, it would wipe the player's queue and purchases.
  Container withoutRows(&Scenes::Current().GetContainer());
  DatabaseManager empty;
  empty.Recipes.ReadText(R"({"DataValid":true,"_items":[]})");
  withoutRows.BindInstance<DatabaseManager>(empty);
  const auto oven = withoutRows.Make<KitchenRecipeManager>();
  EXPECT_FALSE(oven->TryHandleReward({Minute, 1, RewardTypes::Recipe}, {}, {})) << "not set up";
  oven->PerformSetup();
  ASSERT_TRUE(oven->SetupComplete());
  oven->CheckCompletedItems(DateTime::MaxValue());
  oven->HurryQueueItem();
  expectKept();
}

// The phone's notifications ask for the queue during a live stream, too, where no buff is running.
TEST_F(RecipesTest, NothingFinishesBeforeMissedTimeIsReplayed) {
  Enter(R"("RecipeData":{"OvenQueueSize":4})");
  // A tick manager of its own means that this oven has not yet had the missed time replayed,
  // whatever the scene's has done.
  Container stream(&Scenes::Current().GetContainer());
  stream.Bind<TickManager>();
  const auto oven = stream.Make<KitchenRecipeManager>();
  oven->PerformSetup();
  ASSERT_TRUE(oven->AddQueuedItem({Minute, 2}));
  // The clock is 90 seconds on and the dish needs 60, yet it stays in the queue: the buffs of that
  // time are not known before the replay.
  Get<TimeManager>().CheatTime(TimeSpan::FromSeconds(90));
  EXPECT_EQ(oven->GetQueueRecipes().size(), 1u);
  EXPECT_THAT(oven->GetCompletedItems(true), IsEmpty());

  oven->CraftSpeedIncreaseBuff = 0.5f;
  // The replay covers the missed 90 seconds, and only now is the dish handed over.
  stream.Get<TickManager>().TickTimeChunks({Now().AddSeconds(-90), Now()});
  EXPECT_THAT(Told(oven->GetCompletedItems(true)), ElementsAre("FOOD_BISCUITS_T0 x2"));
}

TEST_F(RecipesTest, AChainIsAtOneTierAndTheBookShowsThat) {
  // The saved value is the tier counted from 0. With 2, the waffle's chain does not appear in the
  // book at all.
  Enter(R"("RecipeData":{"PurchasedRecipes":{"_dict":[{"K":"RECIPE_BISCUITS_T2","V":2}]}})");
  EXPECT_EQ(Oven().GetNextRecipeInChain(Minute)->ID, Minute + "_L2");
  EXPECT_TRUE(Oven().UpgradeChain(Minute));
  // The second tier is the last, so a further upgrade is refused.
  EXPECT_FALSE(Oven().UpgradeChain(Minute));
  EXPECT_FALSE(Oven().GetCurrentRecipeInChain(""));
  const auto book = Oven().GetRecipesByTypeChain();
  // Stops the test here if the book is short, since its pages are read by index below.
  ASSERT_GE(book.size(), 4u);
  EXPECT_EQ(book[0][0]->ItemType, "CinnamonBun") << "an event's come first";
  // Only the upgraded chain shows its second tier; the other biscuits stay where they were.
  EXPECT_THAT(IDs(book[1]), IsSupersetOf({Minute + "_L2", FourMinutes}));
  EXPECT_THAT(IDs(book[1]), Each(Not(AnyOf(Minute, StartsWith("RECIPE_BISCUITS_T2")))));
  EXPECT_TRUE(std::ranges::is_sorted(book[1], {}, &Recipe::Rarity));
  EXPECT_THAT(Oven().GetCurrentChainsByType("Pupcakes"), UnorderedElementsAreArray(book[2]));
  // A higher tier leads back to the first dish of its chain, and an item that no recipe makes is
  // returned as it is.
  EXPECT_EQ(Oven().GetChainOutcomeForItem("FOOD_BISCUITS_T0_L2"), "FOOD_BISCUITS_T0");
  EXPECT_EQ(Oven().GetChainOutcomeForItem("FOOD_CAN"), "FOOD_CAN");
}

TEST_F(RecipesTest, RewardsOwnAKindOfTreatOrOnePlanAndUnlocksLeaveMarks) {
  Enter();
  RecipeData& saved = Saved().RecipeData;
  // Clears the marks first, so that what is found at the end comes from the unlocks below.
  saved.NewKitchenRecipe = false;
  saved.NewWorkshopRecipeTypeList.clear();
  std::vector<std::string> shown;
  Get<RewardDisplayBus>().OnRewardGiven.Add(
      *this, [&](const auto& reward, const auto& display) { shown.push_back(reward->ItemID + " " + display.Title); });
  int32_t callbacks = 0;
  const auto give = [&](RewardTypes type, const std::string& id) {
    Get<IRewardManager>().GiveReward(type, id, 1, RewardDisplayParams::None(), {*this, [&] { ++callbacks; }});
  };

  // Raised before it is owned, to show that the reward keeps the tier: the value stays 1 and is
  // not set back to 0.
  Oven().UpgradeChain(FourMinutes);
  give(RewardTypes::UnlockRecipe, Minute);
  // One biscuit recipe as a reward makes every chain of that kind owned.
  EXPECT_EQ(saved.PurchasedRecipes.Count(), std::ssize(Oven().GetCurrentChainsByType("Biscuits")));
  EXPECT_EQ(saved.PurchasedRecipes.GetValue(FourMinutes), 1);
  EXPECT_THAT(saved.UnlockedRecipes, IsEmpty());

  const std::string plan = "RECIPE_SOFA_CHAISE4X2";
  // Unlocked in this way, the plan can be drawn but is not yet owned; the reward then takes it off
  // that list.
  Unlock("GACHA_" + plan);
  EXPECT_THAT(IDs(Bench().GetUnlockedButUnownedGachaRecipes()), Contains(plan));
  give(RewardTypes::Recipe, plan);
  EXPECT_THAT(IDs(Bench().GetUnlockedButUnownedGachaRecipes()), Not(Contains(plan)));
  EXPECT_TRUE(saved.IsRecipePurchased(plan));
  // The treat is shown without a title, so its text ends in the space alone.
  EXPECT_THAT(shown, ElementsAre(Minute + " ", plan + " NEW RECIPE UNLOCKED!"));
  EXPECT_EQ(callbacks, 2);

  Unlock("RECIPE_SOFA_BRICK5X2");
  Unlock("RECIPE_BED_BUNK4X2");
  EXPECT_THAT(saved.NewWorkshopRecipeTypeList, ElementsAre("Sofa", "Bed"));
  // Workshop unlocks note the furniture's type and leave the kitchen's mark alone, which a treat
  // then sets.
  EXPECT_FALSE(saved.NewKitchenRecipe);
  Unlock(Hour);
  EXPECT_TRUE(saved.NewKitchenRecipe);
}

}  // namespace
