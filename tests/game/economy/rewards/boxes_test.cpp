/*
 * Opens material boxes, draws from reward pools and offers a one-time gift, with small tables
 * written for the purpose. GeneratorOf turns a Box into table text, has the shared DatabaseManager
 * read it and hands back the generator, so the tables are in place before a box is opened. What a
 * box may contain also depends on what Unlock has released beforehand. The pool and gift tests go
 * through the reward and popup services instead and count callbacks to see when control comes back
 * to the caller.
 */
#include <map>

#include "content/tables/database_manager.h"
#include "economy/controller/beta_gift/beta_reward_manager.h"
#include "economy/model/gacha/material_gacha_generator.h"
#include "economy/model/gacha/random_pool_reward_handler.h"
#include "economy/model/rewards/reward_display_bus.h"
#include "engine/core/data/enums.h"
#include "platform/accounts/player_account_manager.h"
#include "quests/model/unlock_manager.h"
#include "tests/game/economy/shown_rewards_fixture.h"
#include "ui/i_popup_controller.h"

namespace {

using namespace testing;

class Boxes : public ShownRewardsTest {
 protected:
  Boxes() { Enter(); }

  struct Box {
    // Each pair becomes one row with its first member as both ID and RarityString, so {"Total", 5}
    // and {"Rare", 2} have the same shape.
    std::vector<std::pair<std::string, int32_t>> AtLevelOne;
    std::vector<std::tuple<std::string, float, float>> Weights;  // and decays
    // Ready-made JSON rows, pasted in as they are; left empty, the box has no recipe to pick.
    std::string Blueprints = {};
  };
  // The generator, with tables that have only this box.
  static const MaterialGachaGenerator& GeneratorOf(const Box& box) {
    Texts levels, weights;
    for (const auto& [kind, value] : box.AtLevelOne)
      levels.push_back(R"({"BoxID":"BOX","SanctuaryLevel":1,"ID":")" + kind + R"(","RarityString":")" + kind +
                       R"(","Value":)" + ToText(value) + "}");
    for (const auto& [rarity, weight, decay] : box.Weights)
      weights.push_back(R"({"RarityString":")" + rarity + R"(","Weight":)" + ToText(weight) + R"(,"WeightDecay":)" +
                        ToText(decay) + "}");
    const auto table = [](const std::string& rows) { return R"({"DataValid":true,"_items":[)" + rows + "]}"; };
    // Both tables are read before the generator is fetched. The box is named BOX whatever its
    // contents, so callers must open that name.
    Get<DatabaseManager>().MaterialGachaLevelToGuarantee.ReadText(table(Join(levels, ",")));
    Get<DatabaseManager>().MaterialGachaBoxData.ReadText(table(R"({"ID":"BOX","RarityWeights":[)" + Join(weights, ",") +
                                                               R"(],"RecipePickWeight":[)" + box.Blueprints + "]}"));
    return Get<MaterialGachaGenerator>();
  }
  static void Unlock(std::initializer_list<std::string> ids) {
    for (const std::string& id : ids) Get<UnlockManager>().UnlockDirect("GACHA_" + id);
  }
};

TEST_F(Boxes, HoldWhatIsGuaranteedAndDrawTheRestWhileAWeightIsLeft) {
  Unlock({"MATERIAL_WOOD", "MATERIAL_FABRIC", "MATERIAL_PAINT", "MATERIAL_CLAY", "MATERIAL_FEATHER"});
  using Counts = std::map<std::string, int32_t>;
  // In the first case the two guaranteed Rare leave 5 - 2 = 3 to draw. In the second nothing Epic
  // can be had from the unlocked materials, so neither the guarantee nor the weight of 99 yields
  // one. In the third each draw lowers its weight by the decay: Common goes 10, 6, 2 and is spent
  // after three, Uncommon is spent after one, so 4 come of the 20.
  const struct {
    std::string name;
    Box box;
    Counts counts;
    std::size_t mostKinds;
  } cases[] = {
      {"a guarantee counts toward the total",
       {{{"Total", 5}, {"Type", 3}, {"Rare", 2}}, {{"Common", 10, 0}}},
       {{"Common", 3}, {"Rare", 2}},
       3},
      {"one that can't be kept is dropped",
       {{{"Total", 5}, {"Type", 2}, {"Epic", 1}}, {{"Common", 1, 0}, {"Epic", 99, 0}}},
       {{"Common", 5}},
       2},
      {"the weights run out",
       {{{"Total", 20}, {"Type", 2}}, {{"Common", 10, 4}, {"Uncommon", 5, 5}}},
       {{"Common", 3}, {"Uncommon", 1}},
       2},
      {"no total, too few types",
       {{{"Common", 6}, {"Rare", 1}}, {{"Uncommon", 1, 0}}},
       {{"Common", 6}, {"Rare", 1}},
       2},
      {"no rows for the level", {{}, {{"Common", 1, 0}}}, {}, 0},
  };
  for (const auto& expected : cases) {
    const auto& generator = GeneratorOf(expected.box);
    // The draws are random, but the counts by rarity must not be, so one lucky opening is not
    // enough.
    for (int opening = 0; opening < 50; ++opening) {
      const auto rewards = generator.GetRewardsForBox("BOX");
      Counts counts;
      // Summed by rarity, since which material fills a rarity may differ between openings.
      for (const RewardBundleItem& reward : rewards)
        counts[NameOf(Get<DatabaseManager>().DogItems.GetItemSynchronous(reward.ItemID)->GetRarity())] +=
            reward.ItemCount;
      ASSERT_EQ(counts, expected.counts) << expected.name;
      ASSERT_LE(rewards.size(), expected.mostKinds) << expected.name;
    }
  }
}

TEST_F(Boxes, AddABlueprintOfThePickedRarityThatThePlayerLacks) {
  const Recipe& plan = *Get<DatabaseManager>().Recipes.GetItemSynchronous("RECIPE_SOFA_USED3X2");
  Unlock({plan.ID});
  // The box has no rows for the level, so whatever comes out of it is the blueprint.
  const auto blueprints = [](const std::string& pick, int32_t weight) {
    return GeneratorOf({.Blueprints = R"({"K":")" + pick + R"(","V":)" + ToText(weight) + "}"}).GetRewardsForBox("BOX");
  };
  // The lower-case name still finds the recipe, so the pick does not depend on case.
  EXPECT_THAT(blueprints(ToLower(NameOf(plan.Rarity)), 1), ElementsAre(Field(&RewardBundleItem::ItemID, plan.ID)));
  EXPECT_THAT(blueprints(NameOf(plan.Rarity), 0), IsEmpty());
  EXPECT_THAT(blueprints("Empty", 1), IsEmpty());
  EXPECT_THAT(blueprints("Event", 1), IsEmpty());
  // Comes last because it changes the save: the pick that succeeded above now finds nothing that
  // the player lacks.
  Saved().RecipeData.UnlockRecipe(plan.ID, "Workshop");
  EXPECT_THAT(blueprints(NameOf(plan.Rarity), 1), IsEmpty());
}

TEST_F(Boxes, APoolMultipliesItsDrawsAndOneWithoutARowStillCallsBack) {
  std::vector<int32_t> shown;
  Get<RewardDisplayBus>().OnRewardGiven.Add(
      *this, [&](const auto& reward, const auto&) { shown.push_back(reward->AddAmount); });
  int32_t callbacks = 0;
  // None of these three may reach the bus: two have no row, and the third is given with a display
  // of None. The callback is still owed for each, or a caller waiting for it would hang.
  Rewards().GiveReward(RewardTypes::MaterialGacha, "NO_SUCH_BOX", 1, {}, [&] { ++callbacks; });
  Rewards().GiveReward(RewardTypes::RandomPool, "NO_SUCH_POOL", 1, {}, [&] { ++callbacks; });
  Rewards().GiveReward(RewardTypes::RandomPool, "POOL_PANTRY", 1, RewardDisplayParams::None(), [&] { ++callbacks; });
  Play("frames 5");
  EXPECT_EQ(callbacks, 3);
  EXPECT_THAT(shown, IsEmpty());
  EXPECT_TRUE(Log->Contains(LogLevel::Error, "NO_SUCH_BOX"));

  // The first payload can yield nothing but the 3, as the 99 has no weight, and the second names
  // no item. The amount of 2 then multiplies what was drawn, in payload order: 3 * 2 = 6 and 2 * 2
  // = 4.
  Get<DatabaseManager>().RandomPoolRewards.ReadText(R"({"DataValid":true,"_items":[{"ID":"POOL","Payload":[
      {"Items":[{"ItemTypeString":"HC","ItemID":"HC","ItemCount":3,"Weight":1},
                {"ItemTypeString":"HC","ItemID":"HC","ItemCount":99,"Weight":0}]},
      {"Items":[{"Weight":1}]},
      {"Items":[{"ItemTypeString":"Item","ItemID":"FOOD_CAN","ItemCount":2,"Weight":5}]}]}]})");
  Rewards().GiveReward(RewardTypes::RandomPool, "POOL", 2);
  EXPECT_THAT(shown, ElementsAre(6, 4));
}

using BetaGift = Boxes;

TEST_F(BetaGift, IsOfferedOnceToThoseWhoCameBeforeTheLaunch) {
  constexpr uint32_t Launch = 1628294400;
  int32_t wentOn = 0;
  const auto isOffered = [&](uint32_t createdOn) {
    Get<PlayerAccountManager>().UserGameData()->created_on = createdOn;
    return Get<BetaRewardManager>().RunBetaRewardCheck([&] { ++wentOn; });
  };
  // The limit is strict: an account made in the very second of the launch is too late.
  EXPECT_FALSE(isOffered(Launch));
  // Another dialog on screen puts the gift off without using it up; the same account is offered it
  // below.
  Get<IPopupController>().ShowDialog({.Title = "COUPON_TITLE", .Message = "COUPON_DESC"});
  Play("seconds 0.8");
  EXPECT_FALSE(isOffered(Launch - 1)) << "another time";
  TapDialogAway();

  Purse().SetHardCurrency(0);
  EXPECT_TRUE(isOffered(Launch - 1));
  // The two refusals have called back, while the offer holds its callback until the button is
  // tapped.
  EXPECT_EQ(wentOn, 2);
  Play("seconds 0.8", "tap PopupBetaGiftUI/MainContent/PopupWindow/Content/Buttons/AcceptButton", "seconds 0.8");
  EXPECT_EQ(wentOn, 3);
  EXPECT_EQ(Purse().HardCurrency(), 100);
  // The account still qualifies by its date, so it is the accepted gift that rules out a second
  // one.
  EXPECT_FALSE(isOffered(Launch - 1));
}

}  // namespace
