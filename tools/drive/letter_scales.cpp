/*
 * Prices a task by the prefix of its event id: meals and crafts by the cheapest unlocked recipe,
 * toys and shop goods by their default coin cost, and whatever has no known prefix as 0. Rewards
 * are turned into coins with the same default costs, so the two sums can be compared. Nothing is
 * kept between calls, so a price changes as soon as something new is unlocked.
 */
#include "tools/drive/letter_scales.h"

#include <algorithm>

#include "content/rows/items/dog_item.h"
#include "content/rows/rewards/reward_bundle_item.h"
#include "crafting/model/grocery_manager.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "crafting/model/workshop_recipe_manager.h"
#include "dogs/model/dog_item_manager.h"
#include "quests/model/tasks/task_instance.h"
#include "quests/model/unlock_manager.h"
#include "tools/drive/guided/sight.h"

using Sight::Find;

namespace {

// Coins that one gem counts for in a reward: 3 gems weigh 138.
constexpr int32_t GemPrice = 46;

// One batch, with every ingredient bought: a craft price of 10 and two ingredients at 5 make 20.
int32_t PriceOf(const Recipe& recipe) {
  int32_t price = recipe.CraftPrice;
  for (const auto& [id, count] : recipe.Ingredients)
    price += count * Find<DogItemManager>()->GetItem(id)->DefaultCostSC;
  return price;
}

// The cheapest that can be made by now, of one dish or of one kind if the task names it.
int32_t PriceOfMaking(const RecipeManager& station, const TaskInstance& task) {
  // Stays at the largest value when no recipe is both asked for and unlocked, so such a task costs
  // more than a reward can pay.
  int32_t cheapest = std::numeric_limits<int32_t>::max();
  for (const Recipe* recipe : station.Recipes()) {
    // An item task wants one outcome, a chain task one kind, and other tasks take any recipe.
    const bool isAsked =
        task.IsItemTask() ? recipe->Outcome == task.TargetID : !task.IsChainTask() || recipe->ItemType == task.ChainID;
    if (!isAsked || !Find<UnlockManager>()->IsUnlocked(recipe->ID, false)) continue;
    // Rounded up, since only whole batches are made: 5 wanted from a recipe that yields 2 are (5 +
    // 2 - 1) / 2 = 3 batches, and the one left over is paid for too.
    const int32_t batches = (task.EventCount + recipe->OutcomeCount - 1) / recipe->OutcomeCount;
    cheapest = std::min(cheapest, batches * PriceOf(*recipe));
  }
  return cheapest;
}

// A named item is priced even if it isn't on the shelf. Otherwise the cheapest on the shelf counts
// for all, so the shelf must not be empty.
int32_t PriceOfBuying(const std::vector<const DogItem*>& shelf, const TaskInstance& task) {
  if (task.IsItemTask()) return task.EventCount * Find<DogItemManager>()->GetItem(task.TargetID)->DefaultCostSC;
  return task.EventCount * (*std::ranges::min_element(shelf, {}, &DogItem::DefaultCostSC))->DefaultCostSC;
}

}  // namespace

// Whatever is neither coins nor gems is looked up as a dog item, so its ItemID has to name one.
int32_t LetterScales::WorthOf(const RewardBundleItem& reward) {
  if (reward.RewardType == RewardTypes::SC) return reward.ItemCount;
  if (reward.RewardType == RewardTypes::HC) return reward.ItemCount * GemPrice;
  return reward.ItemCount * Find<DogItemManager>()->GetItem(reward.ItemID)->DefaultCostSC;
}

int32_t LetterScales::PriceOf(const TaskInstance& task) {
  const std::string& deed = task.EventID;
  if (deed.starts_with("FEED_") || deed.starts_with("KITCHEN_BAKE_"))
    return PriceOfMaking(*Find<KitchenRecipeManager>(), task);
  if (deed.starts_with("WORKSHOP_CRAFT_")) return PriceOfMaking(*Find<WorkshopRecipeManager>(), task);
  if (deed.starts_with("ITEM_")) return PriceOfBuying(Find<GroceryManager>()->GetUnlockedToys(), task);
  if (deed.starts_with("BUY_")) return PriceOfBuying(Find<GroceryManager>()->GetUnlockedDogItems(), task);
  return 0;
}
