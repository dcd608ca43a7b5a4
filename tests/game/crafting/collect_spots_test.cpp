/*
 * Taps the places in the scene where finished work is collected and checks what reaches the
 * inventory, what is reported to the quests and which window opens. Tests either queue work and
 * move the clock past its end, or put finished items straight into the save. TapSpot then does
 * what a player would, through scripted commands. Kitchen and workshop share this path but report
 * their items under different names.
 */
#include "quests/model/interaction_event_manager.h"
#include "tests/game/crafting/crafting_fixture.h"
#include "ui/hud/input_controller.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class CollectSpotTest : public CraftingTest {
 protected:
  // The half second lets the view come to rest on the spot before the tap.
  void TapSpot(const std::string& name) { Play("look " + name + " 900", "seconds 0.5", "tap " + name); }
};

TEST_F(CollectSpotTest, OneTapOnTheOvenGivesAllThatIsDoneAndTheNextOpensTheKitchen) {
  Enter(R"("RecipeData":{"OvenQueueSize":3})");
  const int32_t before = Saved().Inventory.GetItemCount("FOOD_BISCUITS_T0");
  for (int32_t tray = 0; tray < 3; ++tray) ASSERT_TRUE(Oven().AddQueuedItem({"RECIPE_BISCUITS_T0", 2}));
  Play("step 50", "clock +600", "seconds 1.1");

  TapSpot("OPEN_KITCHEN");
  // Three trays of two biscuits each make six, all from a single tap, and the kitchen window stays
  // closed.
  EXPECT_EQ(Saved().Inventory.GetItemCount("FOOD_BISCUITS_T0"), before + 6);
  EXPECT_FALSE(Oven().AnyItemsAwaitingCollection());
  EXPECT_FALSE(Get<InputController>().GetControllerIfOpen(ButtonIDs::KITCHEN));
  Play("seconds 2.1");
  // One child for each tray, not for each biscuit.
  EXPECT_EQ(Scenes::FindObject("ZoneView/OPEN_KITCHEN/Collected")->Children().size(), 3u);

  // With nothing left to collect, the tap opens the kitchen, which also clears the mark for a new
  // recipe.
  Saved().RecipeData.NewKitchenRecipe = true;
  TapSpot("OPEN_KITCHEN");
  EXPECT_TRUE(Get<InputController>().GetControllerIfOpen(ButtonIDs::KITCHEN));
  EXPECT_FALSE(Saved().RecipeData.NewKitchenRecipe);
}

TEST_F(CollectSpotTest, EachMachineIsHeardWhileItWorksAndItsWindowHasHelp) {
  struct Machine {
    std::string Spot, Window, RecipeID, Loop, Help;
    // A reference, so the loop below works on the game's own queues.
    RecipeManager& Queue;
  };
  Enter();
  Play("step 50");
  for (const Machine& machine :
       {Machine{"OPEN_KITCHEN", "KitchenUI", "RECIPE_BISCUITS_T0", "kitchen-loop", "The kitchen", Oven()},
        Machine{"OPEN_WORKSHOP", "WorkshopUI", "RECIPE_SOFA_USED3X2", "workshop-loop", "The workshop", Bench()}}) {
    machine.Queue.UpgradeQueueSize();
    machine.Queue.AddQueuedItem({machine.RecipeID, 1});
    EXPECT_THAT(Play("seconds 2", "sounds"), testing::HasSubstr(machine.Loop));

    TapSpot(machine.Spot);
    Play("until " + machine.Window, "seconds 0.6", "tap GuidanceButton", "seconds 0.8");
    EXPECT_THAT(Play("tree"), testing::HasSubstr(machine.Help));
    // The clock jump takes the work past its end, so the loop must be silent four seconds later.
    Play("key Escape", "seconds 0.8", "clock +600", "key Escape");
    EXPECT_THAT(Play("seconds 4", "sounds"), testing::Not(testing::HasSubstr(machine.Loop)));
  }
}

TEST_F(CollectSpotTest, DishesAreReportedByTheirFirstTierAndOneWithoutARecipeAsItself) {
  Enter();
  InventoryItem fancy("FOOD_BISCUITS_T0_L2", 2);
  fancy.SetProperty("flavor", "FLAV_HONEY");
  Saved().RecipeData.CompletedKitchenInvItems = {{"FOOD_CAN", 1}, fancy};
  const int32_t cans = Saved().Inventory.GetItemCount("FOOD_CAN");

  TapSpot("OPEN_KITCHEN");
  const auto baked = [](const std::string& what) { return "KITCHEN_BAKE_COMPLETE_" + what; };
  // Each dish is reported with its flavor, then without, and ANY closes it. The second-tier
  // biscuits go first under FOOD_BISCUITS_T0 and then under their own name, five reports in all,
  // although there are two of them. The can has no other name and gets three.
  EXPECT_THAT(TakeReportedFrom("KITCHEN_"),
              ElementsAre(baked("FOOD_CAN||"), baked("FOOD_CAN"), baked("ANY"), baked("FOOD_BISCUITS_T0|FLAV_HONEY|"),
                          baked("FOOD_BISCUITS_T0"), baked("FOOD_BISCUITS_T0_L2|FLAV_HONEY|"),
                          baked("FOOD_BISCUITS_T0_L2"), baked("ANY")));
  EXPECT_EQ(Saved().Inventory.GetItemCount("FOOD_CAN"), cans + 1);
  // The flavor has to survive the way into the inventory.
  EXPECT_THAT(Play("state Inventory"), testing::HasSubstr("FLAV_HONEY"));
}

TEST_F(CollectSpotTest, WhatIsDoneArrivesWhateverThoseWhoCountItDo) {
  Enter();
  Saved().RecipeData.CompletedKitchenInvItems = {{"FOOD_CAN", 1}, {"FOOD_BISCUITS_T0", 2}};
  const int32_t cans = Count("FOOD_CAN"), biscuits = Count("FOOD_BISCUITS_T0");
  // Throws on every report. Both items must arrive all the same, so a failure at the first can't
  // cost the player the second.
  Get<InteractionEventManager>().OnEventObserved.Add(Scenes::Current(),
                                                     [](auto...) { throw std::runtime_error("a listener's slip"); });
  TapSpot("OPEN_KITCHEN");
  EXPECT_THAT(TakeExceptions(), testing::Contains(testing::HasSubstr("a listener's slip")));
  EXPECT_EQ(Count("FOOD_CAN"), cans + 1);
  EXPECT_EQ(Count("FOOD_BISCUITS_T0"), biscuits + 2);
}

TEST_F(CollectSpotTest, TheBenchGivesOnePieceForEachEntry) {
  // The entry says two, but one sofa arrives: the workshop counts entries and not their quantity.
  Enter(R"("RecipeData":{"CompletedWorkshopItems":[{"id":"Sofa_Brick5x2","quantity":2}]})");
  TapSpot("OPEN_WORKSHOP");
  EXPECT_THAT(TakeReportedFrom("WORKSHOP_"),
              ElementsAre("WORKSHOP_CRAFT_COMPLETE_Sofa_Brick5x2", "WORKSHOP_CRAFT_ANY"));
  EXPECT_THAT(Play("state FurnitureInventory"), testing::HasSubstr(R"({"K":"Sofa_Brick5x2","V":1})"));
  EXPECT_THAT(Saved().RecipeData.CompletedWorkshopItems, IsEmpty());
}

}  // namespace
