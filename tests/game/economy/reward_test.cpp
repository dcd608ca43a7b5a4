/*
 * Gives rewards of many kinds and checks what is paid, who is told and in which order. The fixture
 * listens to the start of each item, to the collection events and to the display bus, and writes
 * all of it into one list, with the callback among them, so that a test can compare the whole
 * sequence. The later tests cover bundles, prepared rewards, registered handlers, the inventory
 * behind item rewards and the cap of the purse.
 */
#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"
#include "dogs/model/dog_item_manager.h"
#include "economy/model/i_reward_manager.h"
#include "economy/model/inventory_item_extensions.h"
#include "economy/model/inventory_manager.h"
#include "economy/model/rewards/i_reward_handler.h"
#include "economy/model/rewards/reward_display_bus.h"
#include "quests/model/interaction_event_manager.h"
#include "tests/game/game_fixture.h"
#include "ui/hud/button_manager.h"

using testing::ElementsAre;
using testing::IsEmpty;
using enum RewardTypes;

namespace {

class RewardTest : public GameTest, public Tracked {
 protected:
  RewardTest() {
    Play("enter");
    Rewards().OnRewardBundleItemBeginGiven.Add(
        *this, [this](const auto& item) { Heard.push_back("begin " + NameOf(item.RewardType)); });
    Get<InteractionEventManager>().OnEventObserved.Add(*this, [this](std::string_view id, int32_t count) {
      if (id.starts_with("COLLECT_")) Heard.push_back(Format("{0} {1}", {id, count}));
    });
    // Notes "unsaved" if a reward is shown before a save has been queued. The expected lists don't
    // contain the word, so they also check that saving comes before showing.
    Get<RewardDisplayBus>().OnRewardGiven.Add(*this, [this](const auto& reward, const RewardDisplayParams&) {
      Heard.push_back(
          Format("show {0}+{1}{2}", {reward->StartAmount, reward->AddAmount, Saved().SaveQueued ? "" : " unsaved"}));
    });
    Saved().Currencies.SetSoftCurrency(0);
    Saved().Currencies.SetHardCurrency(0);
    // Cleared last, so that a save queued by the entry or by the setters above isn't taken for
    // that of a reward.
    Saved().SaveQueued = false;
  }

  static IRewardManager& Rewards() { return Get<IRewardManager>(); }
  static GameServerData& Saved() { return Get<GameServerData>(); }
  Callback<> Note() {
    return [this] { Heard.push_back("callback"); };
  }
  // Returns what was heard during this call and empties the list, so the next call starts afresh.
  std::vector<std::string> Give(RewardTypes type, const std::string& id, int32_t amount = 1) {
    Rewards().GiveReward(type, id, amount, {}, Note());
    return std::exchange(Heard, {});
  }

  std::vector<std::string> Heard;
};

TEST_F(RewardTest, OnlyAPackOfCoinsStopsAtTheCap) {
  GameCurrencies& currencies = Saved().Currencies;
  currencies.SetSoftCurrencyCap(1000);
  EXPECT_THAT(Give(SC, "", 1500), ElementsAre("begin SC", "COLLECT_SC 1500", "callback", "show 0+1500"));
  currencies.SetSoftCurrency(900);
  // Only coins from this source stop at the cap: of 500 on top of 900, 100 are paid and reported.
  // The reward after it is paid in full again, 1000 + 400, without the test setting the source
  // back.
  currencies.CollectingWay = CurrencySource::ShopItem;
  EXPECT_THAT(Give(SC, "", 500), ElementsAre("begin SC", "COLLECT_SC 100", "callback", "show 900+100"));
  EXPECT_EQ(currencies.SoftCurrency(), 1000);

  Saved().SaveQueued = false;
  // Without display or callback the payment, the event and the save still happen.
  Rewards().GiveReward(SC, "", 400, RewardDisplayParams::None());
  EXPECT_EQ(currencies.SoftCurrency(), 1400);
  EXPECT_THAT(Heard, ElementsAre("begin SC", "COLLECT_SC 400"));
  EXPECT_TRUE(Saved().SaveQueued);
}

TEST_F(RewardTest, EveryKindIsPaidInsideTheCallFromTheStartOn) {
  Give(Item, "MATERIAL_WOOD", 2);
  EXPECT_THAT(Give(Item, "MATERIAL_WOOD", 3), ElementsAre("begin Item", "callback", "show 2+3"));

  Give(Furniture, "Floor_Paw_Tiles", 2);
  Give(Furniture, "Sofa_WithoutARow");
  EXPECT_EQ(Saved().FurnitureInventory.GetCount("Floor_Paw_Tiles"), 2);
  EXPECT_EQ(Saved().FurnitureInventory.GetCount("Sofa_WithoutARow"), 1);
  EXPECT_TRUE(Saved().Inventory.NewFurnitureAdded && Saved().Inventory.NewFloorAdded);
  EXPECT_FALSE(Saved().Inventory.NewWallpaperAdded);

  DogData& dogs = Saved().DogData;
  Give(DogSkin, "DOG003|Neck01");
  // With an empty ID the dog is chosen from the unlocked ones, and here there is only one.
  dogs.UnlockedDogs = {"DOG003"};
  Give(Dog, "");
  const auto dog = dogs.GetDog("DOG003");
  ASSERT_TRUE(dog);
  EXPECT_TRUE(dogs.DoesDogHaveSkin("DOG003", "Neck01")) << "it waited for its dog";
  Give(UnlockAnimation, "DOG003|Dance");
  EXPECT_TRUE(dog->HasAnimation("Dance"));
  const int32_t room = dog->XPToNextLevel();
  // More than the level has room for isn't paid, and the display shows the reduced amount.
  EXPECT_EQ(Give(Loyalty, "DOG003", room + 30).back(), Format("show 0+{0}", {room}));
  // Fills the level, so the loyalty reward in the list below has no room left.
  dog->LevelXP = room;

  // Locked first, so that the reward has something to unlock.
  Get<ButtonManager>().UnlockButton(ButtonIDs::SHOP, false);
  Give(UnlockFunctionality, "Shop");
  EXPECT_TRUE(Get<ButtonManager>().IsButtonActive(ButtonIDs::SHOP));

  // None of these can be paid, or not once more.
  const std::pair<RewardTypes, std::string> skipped[] = {{Item, "NOTHING"},
                                                         {Furniture, ""},
                                                         {Dog, ""},
                                                         {Dog, "DOG003"},
                                                         {Dog, "DOG999"},
                                                         {Loyalty, "DOG003"},
                                                         {Loyalty, "DOG999"},
                                                         {DogSkin, "DOG003"},
                                                         {DogSkin, "DOG003|Wig"},
                                                         {DogSkin, "DOG999|Neck01"},
                                                         {UnlockAnimation, "DOG003|Dance"},
                                                         {UnlockAnimation, "DOG003"},
                                                         {UnlockFunctionality, "shop"},
                                                         {UnlockFunctionality, "attic"},
                                                         {Bundle, "NOTHING"},
                                                         {Unknown, ""}};
  // The start is announced even for what can't be paid, but no callback, display or save follows.
  // The flag is reset each time, so a save can be traced to its own case.
  for (const auto& [type, id] : skipped) {
    Saved().SaveQueued = false;
    EXPECT_THAT(Give(type, id), ElementsAre("begin " + NameOf(type))) << id;
    EXPECT_FALSE(Saved().SaveQueued) << id;
  }
}

TEST_F(RewardTest, ABundleCallsBackOnceByItsIDAndForEachEntryByItsType) {
  Rewards().GiveReward("FirstRoutineTaskReward", {}, Note());
  // The callback comes with the first entry, before the second begins. Given as a reward of type
  // Bundle, the same two entries call back once each.
  EXPECT_THAT(std::exchange(Heard, {}),
              ElementsAre("begin SC", "COLLECT_SC 60", "callback", "show 0+60", "begin Item", testing::EndsWith("+3")));
  EXPECT_EQ(std::ranges::count(Give(Bundle, "FirstRoutineTaskReward"), "callback"), 2);

  // An unknown ID does nothing at all, not even the callback, whereas an empty bundle object calls
  // back at once.
  Rewards().GiveReward("NOTHING", {}, Note());
  EXPECT_THAT(Heard, IsEmpty());
  Rewards().GiveReward(RewardBundle(), {}, Note());
  EXPECT_THAT(Heard, ElementsAre("callback")) << "nobody waits for an empty one in vain";
}

TEST_F(RewardTest, ABundleIsPaidInFullWhateverThoseWhoHearOfItDo) {
  // Takes any arguments, so the same function can fail as a listener of each event and as the
  // callback.
  const auto fail = [](auto&&...) { throw std::runtime_error("a listener's slip"); };
  Rewards().OnRewardBundleItemBeginGiven.Add(*this, fail);
  Saved().FurnitureInventory.OnItemAdded.Add(*this, fail);
  Get<RewardDisplayBus>().OnRewardGiven.Add(*this, fail);
  const int32_t treats = Saved().Inventory.GetItemCount("FOOD_BISCUITS_T1");
  Rewards().GiveReward(Bundle, "PACK_MACKS_STORY", 1, {}, {fail});
  EXPECT_EQ(Saved().FurnitureInventory.GetCount("Sofa_ArmchairGranny2x2"), 1);
  EXPECT_EQ(Saved().Inventory.GetItemCount("FOOD_BISCUITS_T1"), treats + 6);
  EXPECT_TRUE(Saved().SaveQueued);
  EXPECT_THAT(TakeExceptions(), testing::Each(testing::HasSubstr("a listener's slip")));
}

TEST_F(RewardTest, APreparedRewardIsPaidOnceHoweverOftenItIsShown) {
  const auto reward = std::make_shared<RewardInventoryItemParams>();
  reward->InventoryItem = {"FOOD_BISCUITS_T1", 4};
  reward->InventoryItem.SetProperty("flavor", "FLAV_HONEY");
  // The second call only shows the reward again: the stock stays at 4, not 8, and the callback
  // comes once. The displays start at 0 and then at 4.
  for (int i = 0; i < 2; ++i) Rewards().GiveReward(reward, {}, Note());
  EXPECT_THAT(Heard, ElementsAre("callback", "show 0+1", "show 4+1"));
  EXPECT_EQ(Saved().Inventory.GetItemCount(reward->InventoryItem), 4);
}

TEST_F(RewardTest, TheFirstHandlerThatWantsARewardGetsIt) {
  // Wants gems only, and counts each time it is asked. As it is Tracked, its registration ends
  // with the object.
  struct Handler : Tracked, IRewardHandler {
    int asked = 0;
    bool TryHandleReward(const RewardBundleItem& item, const IRewardManager::Display& display,
                         const Callback<>&) override {
      ++asked;
      return item.RewardType == HC && !display;
    }
  };
  Handler second;
  {
    Handler first;
    for (Handler* handler : {&first, &first, &second}) Rewards().RegisterRewardHandler(*handler);
    EXPECT_THAT(Give(HC, "", 5), ElementsAre("begin HC"));
    Give(SC, "", 5);
    // The first was registered twice but is asked once for each reward. It takes the gems, so the
    // second isn't asked; neither wants the coins, so both are asked, which makes 2 and 1.
    EXPECT_EQ(std::pair(first.asked, second.asked), std::pair(2, 1));
  }
  Give(HC, "", 5);
  EXPECT_EQ(second.asked, 2) << "the first has ended without a word";
  Rewards().DeregisterRewardHandler(second);
  Give(HC, "", 5);
  // Only the last 5 gems reach the purse; the 10 before them were taken by the handlers.
  EXPECT_EQ(Saved().Currencies.HardCurrency(), 5);
}

TEST_F(RewardTest, TheInventoryKnowsTiersTypesAndWhatAnItemIsByNature) {
  Saved().Inventory.Clear();
  auto& inventory = Get<InventoryManager>();
  int changes = 0;
  inventory.OnInventoryModified.Add(*this, [&] { ++changes; });
  // The word class makes the name mean the type even where something else of that name is visible,
  // such as an enumerator brought in by using enum.
  class InventoryItem honeyed("FOOD_BISCUITS_T0", 2);
  honeyed.SetProperty("flavor", "FLAV_HONEY");
  const class InventoryItem stacks[] = {
      honeyed, {"MATERIAL_WOOD", 7}, honeyed.WithID("FOOD_BISCUITS_T0_L2"), {"FOOD_BISCUITS_T0", 5}, {"NOTHING", 1}};
  inventory.AddItems(stacks);
  // Each of the five stacks counts as a change, even the one whose ID has no row.
  EXPECT_EQ(changes, 5);
  // Chained means across tiers: 2 honeyed of the base tier and 2 of the next make 4. IgnoreMeta
  // adds the 5 plain ones, which makes 9.
  EXPECT_EQ(inventory.GetChainedItemCount(honeyed), 4);
  EXPECT_EQ(inventory.GetChainedItemCount(honeyed, InventoryManager::Counting::IgnoreMeta), 9);
  EXPECT_EQ(inventory.GetChainedItemCount({"MATERIAL_WOOD", 1}), 7);

  // Asks for 9 where only 2 match exactly. That stack goes, while the plain biscuits and the
  // higher tier keep their amounts.
  inventory.RemoveItem(honeyed.WithQuantity(9));
  std::vector<std::string> food;
  for (const auto& [stack, row] : inventory.GetItemsOfType(DogItemTypes::Food))
    food.push_back(row->ID + "x" + ToText(stack.Quantity));
  EXPECT_THAT(food, ElementsAre("FOOD_BISCUITS_T0_L2x2", "FOOD_BISCUITS_T0x5"));

  const auto& items = Get<DogItemManager>();
  PropertyDictionary wanted;
  wanted.Set("unheard-of", "");
  wanted.Set("shape", items.GetItem(honeyed.ID)->Category);
  wanted.Set("flavor", "FLAV_HONEY");
  wanted.Set("color", "COLOR_OF_NOTHING");
  // The flavor comes from the item's own properties and the shape from its row. The other two
  // wishes match neither and are left out.
  EXPECT_THAT(InventoryItemExtensions::MatchPropsToItem(honeyed, wanted, items).Keys(), ElementsAre("shape", "flavor"));
  EXPECT_EQ(InventoryItemExtensions::GetPropertyValueOrDefault({"NOTHING", 1}, "shape", items, "none"), "none");
}

TEST_F(RewardTest, ThePurseGrowsWithTheLevel) {
  const auto capOf = [](const char* level) {
    return Get<DatabaseManager>().SanctuaryLevels.GetItemSynchronous(level)->BaseSCCap;
  };
  EXPECT_EQ(Saved().Currencies.SoftCurrencyCap(), capOf("1"));
  Saved().SanctuaryData.Level = 4;
  EXPECT_EQ(Saved().Currencies.SoftCurrencyCap(), capOf("4"));
  Saved().SanctuaryData.Level = 999;
  // There is no row for level 999, so the cap stays at that of the last valid level, 4.
  EXPECT_EQ(Saved().Currencies.SoftCurrencyCap(), capOf("4"));
}

}  // namespace
