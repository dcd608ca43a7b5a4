#pragma once
#include "app/time/time_manager.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "crafting/model/workshop_recipe_manager.h"
#include "quests/model/unlock_manager.h"
#include "tests/game/world/indoor_fixture.h"

// The living room, with its oven and its bench.
class CraftingTest : public IndoorTest {
 protected:
  static KitchenRecipeManager& Oven() { return Get<KitchenRecipeManager>(); }
  static WorkshopRecipeManager& Bench() { return Get<WorkshopRecipeManager>(); }
  static DateTime Now() { return Get<TimeManager>().GetTime(); }
  static void Unlock(const std::string& id) { Get<UnlockManager>().UnlockDirect(id); }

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
