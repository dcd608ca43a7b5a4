/*
 * Checks what the grocery offers and how its free items are picked, claimed and renewed. The
 * shelves depend on unlocks and the sanctuary level together. A day's free items lie in the saved
 * game as pairs of id and count, and claiming turns a count into -1. Claims move an index along
 * that list, and both the wait since the last claim and the daily reset decide when the next can
 * be taken.
 */
#include "crafting/model/grocery_manager.h"
#include "tests/game/crafting/crafting_fixture.h"

using testing::Contains;
using testing::ElementsAre;
using testing::Not;

namespace {

class GroceryTest : public CraftingTest {
 protected:
  static GroceryManager& Grocery() { return Get<GroceryManager>(); }
  static std::vector<std::string> IDs(const GroceryManager::Items& items) {
    std::vector<std::string> ids;
    for (const DogItem* item : items) ids.push_back(item->ID);
    return ids;
  }
};

TEST_F(GroceryTest, TheShelvesFollowTheLevel) {
  Enter();
  // Held by reference on purpose: the peas must turn up in this same list after the level has
  // risen.
  const GroceryManager::Items& shelf = Grocery().GetUnlockedByType(DogItemTypes::Ingredient);
  Unlock("SHOP_INGREDIENT_PEAS");
  Unlock("INGREDIENT_PEAS");
  Unlock("INGREDIENT_PEANUT");
  EXPECT_THAT(IDs(shelf), Not(Contains("INGREDIENT_PEAS")));
  Saved().SanctuaryData.Level = 2;
  EXPECT_EQ(shelf.front()->ID, "FOOD_CAN");
  // The peas were unlocked under two ids and must still be listed once.
  EXPECT_THAT(IDs(shelf), testing::AllOf(Contains("INGREDIENT_PEAS").Times(1), Not(Contains("INGREDIENT_PEANUT"))));
  EXPECT_THAT(IDs(Grocery().GetLivestreamUnlockedByType(DogItemTypes::Ingredient)),
              testing::AllOf(Contains("INGREDIENT_PEANUT"), Not(Contains("INGREDIENT_PEAS"))));
}

TEST_F(GroceryTest, EachFreeItemFitsABudgetIfAnyDoes) {
  Enter();
  // Sized in advance, because the pool keeps pointers to these elements and growth would move
  // them.
  std::vector<DogItem> items(4);
  GroceryManager::Items pool;
  for (const int32_t cost : {200, 40, 20, 7}) {
    DogItem& item = items[pool.size()];
    item.ID = std::to_string(item.DefaultCostSC = cost);
    pool.push_back(&item);
  }
  Saved().ShopData.FreeShopItemList.clear();
  for (int32_t index = 0; index < 5; ++index) Grocery().PickFreeItemFrom(pool, index);
  std::vector<std::string> picks;
  for (const auto& [id, count] : Saved().ShopData.FreeShopItemList) picks.push_back(Format("{0} x{1}", {id, count}));
  // Five picks from four items leave four entries, so no item is listed twice. The cheapest comes
  // with two pieces, and the one for 200 is still listed, with none.
  EXPECT_THAT(picks, ElementsAre("7 x2", "20 x1", "40 x1", "200 x0"));
}

TEST_F(GroceryTest, ThreeADayThreeHoursApartAndNewOnesAtSix) {
  Enter();
  // Midnight is fixed when the lambda is made, so the hours count from the first day throughout;
  // 24 + 5.5 is half past five the next morning.
  const auto skipTo = [this, midnight = Now().Date()](double hours) {  // of the game's clock
    Play(Format("clock +{0}", {(midnight.AddHours(hours) - Now()).TotalSeconds()}), "seconds 0.1");
  };
  const auto& list = Saved().ShopData.FreeShopItemList;
  ASSERT_EQ(list.size(), 3u);
  EXPECT_FALSE(Grocery().NewStuff() || Grocery().IsFreeItemCollectable());
  Saved().TutorialData.CompletedTutorials.push_back("COLLECT_DONATIONS");
  std::vector<int32_t> claimed;
  Grocery().OnFreeItemClaimed.Add(*this, [&](int32_t index) { claimed.push_back(index); });
  for (const double time : {12.0, 15.1, 24 + 5.5}) {
    skipTo(time);
    EXPECT_TRUE(Grocery().NewStuff()) << time;
    Grocery().MarkFreeItemClaimed();
    EXPECT_FALSE(Grocery().NewStuff()) << time;
  }
  // A fourth claim is still announced and reported, with index 3, but there is no fourth entry to
  // mark.
  Grocery().MarkFreeItemClaimed();
  EXPECT_THAT(claimed, ElementsAre(0, 1, 2, 3));
  EXPECT_THAT(TakeReported(), Contains("FREE_ITEM_CLAIMED").Times(4));
  EXPECT_EQ(Grocery().GetFreeItemIndex(), 3);
  EXPECT_EQ(std::ranges::count(list, -1, &SerializableKeyIntPair::V), 3);

  const DateTime reset = Grocery().GetFreeItemResetTime();
  // The reset at six brings a new list, but the last claim was at 5.5, so the wait lasts until
  // 8.5: 6.1 is too early and 8.6 is late enough.
  skipTo(24 + 6.1);
  EXPECT_EQ(Grocery().GetFreeItemResetTime(), reset.AddDays(1));
  EXPECT_FALSE(Grocery().AllFreeItemsClaimed() || Grocery().IsFreeItemCollectable());
  skipTo(24 + 8.6);
  EXPECT_TRUE(Grocery().IsFreeItemCollectable());
}

}  // namespace
