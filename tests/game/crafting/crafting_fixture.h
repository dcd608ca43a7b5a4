/*
 * Sets up crafting tests on the indoor game with fixed craft times, short ways to the managers and
 * the saved game, and touches aimed at guidance targets. The times are put in when the fixture is
 * built and again after a restart, so seconds worked out in a test hold on both sides of it. Taps
 * go to places on the screen and are followed by a wait of 0.6 seconds, so a test reads the state
 * after that wait.
 */
#pragma once
#include "app/time/time_manager.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "crafting/model/workshop_recipe_manager.h"
#include "quests/model/unlock_manager.h"
#include "tests/game/numbers.h"
#include "tests/game/world/indoor_fixture.h"
#include "tutorial/view/interfaces/i_guidance_target.h"

// The living room, with its oven and its bench.
class CraftingTest : public IndoorTest {
 protected:
  CraftingTest() { UseCraftTimes(); }
  void Restart() override {
    IndoorTest::Restart();
    UseCraftTimes();
  }
  static void UseCraftTimes() {  // in seconds
    UseNumbers(&DatabaseManager::Recipes, &Recipe::Timer,
               {{"RECIPE_BISCUITS_T0", 60},
                {"RECIPE_BISCUITS_T0_L2", 60},
                {"RECIPE_BISCUITS_T1", 240},
                {"RECIPE_BISCUITS_T2", 600},
                {"RECIPE_PUPCAKE_T0", 300},
                {"RECIPE_PUPCAKE_T3", 3600},
                {"RECIPE_DONUT_T3", 7200},
                {"RECIPE_SOFA_USED3X2", 120},
                {"RECIPE_SOFA_ARMCHAIRUSED2X2", 120},
                {"RECIPE_FLOOR_SLATE_SLABS", 3240}});
  }

  static KitchenRecipeManager& Oven() { return Get<KitchenRecipeManager>(); }
  static WorkshopRecipeManager& Bench() { return Get<WorkshopRecipeManager>(); }
  static DateTime Now() { return Get<TimeManager>().GetTime(); }
  static void Unlock(const std::string& id) { Get<UnlockManager>().UnlockDirect(id); }
  static int32_t Count(const std::string& itemID) { return Saved().Inventory.GetItemCount(itemID); }
  static int32_t Coins() { return Saved().Currencies.SoftCurrency(); }
  static int32_t Gems() { return Saved().Currencies.HardCurrency(); }

  // An id that has no target gives false, just like a target that is switched off.
  static bool CanPointAt(const std::string& id) {
    const auto target = Get<IGuidanceTargetRegistry>().GetGuidanceByID(id);
    return target && target->IsActiveInHierarchy();
  }
  // The assertion leaves only this helper when it fails; the calling test goes on with its next
  // line.
  void TapTarget(const std::string& id) {
    ASSERT_TRUE(CanPointAt(id)) << id;
    Press(OnScreen(Vector2(Get<IGuidanceTargetRegistry>().GetGuidanceByID(id)->GetTransform().Position())));
  }
  void Press(const std::string& path) { Play("tap " + path, "seconds 0.6"); }
  // Buttons count from 0 in the order of the panel's children, so a new child placed before them
  // shifts the answers.
  void Answer(std::size_t button) {  // of a dialog
    Press(OnScreen(Vector2(Scenes::FindObject("ButtonPanel")->Children().at(button)->Position())));
  }
  std::vector<std::string> TakeReportedFrom(std::string_view prefix) {
    std::vector<std::string> reports = TakeReported();
    // Reports with another prefix have been taken as well and are dropped here, so a later call
    // does not find them.
    std::erase_if(reports, [prefix](const std::string& id) { return !id.starts_with(prefix); });
    return reports;
  }

  // "FOOD_BISCUITS_T0 x2 FLAV_HONEY"
  static std::vector<std::string> Told(const std::vector<InventoryItem>& stacks) {
    std::vector<std::string> texts;
    for (const InventoryItem& stack : stacks) {
      std::string& text = texts.emplace_back(Format("{0} x{1}", {stack.ID, stack.Quantity}));
      for (const std::string& property : stack.Properties().Values()) text += " " + property;
    }
    return texts;
  }
};
