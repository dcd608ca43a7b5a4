/*
 * Adds chains of tiers to the recipes and queue of RecipeManager. A chain's tier is the number
 * kept under its ID in PurchasedRecipes, and it is used as a position among the chain's recipes
 * sorted by SequenceNum. The current and the next recipe, the lists by kind and the upgrade offer
 * are worked out from that on each call, so nothing here has to be refreshed after a purchase or
 * an upgrade.
 */
#include "crafting/model/kitchen_recipe_manager.h"

#include <algorithm>
#include <set>

#include "app/state/game_server_data.h"
#include "quests/model/unlock_manager.h"

// The base class is built before its own members can be used, so the lambda takes the saved data
// from the container and not from _gameServerData.
KitchenRecipeManager::KitchenRecipeManager(Container& container)
    : RecipeManager(container, [&saved = container.Get<GameServerData>().RecipeData] {
        return Station{"Kitchen", saved.OvenStartTime, saved.OvenQueueItems, saved.CompletedKitchenInvItems,
                       saved.OvenQueueSize};
      }()) {}

std::vector<const Recipe*> KitchenRecipeManager::GetRecipesInChain(std::string_view chainID) const {
  std::vector<const Recipe*> chain;
  // Each recipe is inserted at its sorted place: sequence numbers 3, 1, 2 give 3, then 1 3, then 1
  // 2 3. Equal numbers keep the order of the table.
  for (const Recipe* recipe : Recipes())
    if (recipe->Chain == chainID)
      chain.insert(std::ranges::upper_bound(chain, recipe->SequenceNum, {}, &Recipe::SequenceNum), recipe);
  return chain;
}

Maybe<const Recipe> KitchenRecipeManager::GetCurrentRecipeInChain(std::string_view chainID) const {
  return GetRecipeInChain(chainID, GetTier(chainID));
}

Maybe<const Recipe> KitchenRecipeManager::GetNextRecipeInChain(std::string_view chainID) const {
  return GetRecipeInChain(chainID, GetTier(chainID) + 1);
}

int32_t KitchenRecipeManager::GetTier(std::string_view chainID) const {
  // PurchaseRecipe stores 0 for the lowest tier, and UpgradeChain counts up from there.
  return _gameServerData.RecipeData.PurchasedRecipes.GetValue(chainID);
}

Maybe<const Recipe> KitchenRecipeManager::GetRecipeInChain(std::string_view chainID, int32_t tier) const {
  const std::vector<const Recipe*> chain = GetRecipesInChain(chainID);
  // The tier is a position, not a sequence number: in a chain numbered 10, 20, 30, tier 1 is the
  // recipe with 20. Past the end the result is null, which is how callers learn that there is no
  // next tier.
  return chainID.empty() || tier < 0 || tier >= std::ssize(chain) ? nullptr : chain[tier];
}

std::string KitchenRecipeManager::GetChainOutcomeForItem(const std::string& itemID) const {
  const auto recipe = GetRecipeByItem(itemID);
  // A chain's ID is looked up as a recipe ID here, so it has to be the ID of the chain's lowest
  // tier.
  const auto first = recipe ? GetRecipe(recipe->Chain) : nullptr;
  return first ? first->Outcome : itemID;
}

std::vector<const Recipe*> KitchenRecipeManager::GetCurrentChainsByType(std::string_view type) const {
  // A copy, so that erasing leaves the loaded recipes whole.
  std::vector<const Recipe*> ofType = Recipes();
  std::erase_if(ofType, [type](const Recipe* recipe) { return recipe->ItemType != type; });
  return GetCurrentChainsOf(ofType);
}

std::vector<std::vector<const Recipe*>> KitchenRecipeManager::GetRecipesByTypeChain() const {
  std::vector<std::vector<const Recipe*>> kinds;
  for (const Recipe* recipe : GetCurrentChainsOf(Recipes())) {
    // Reading kind[0] is valid because a new group receives its first recipe in the same pass.
    // Groups stand in the order in which their kinds first appear.
    const auto found = std::ranges::find(kinds, recipe->ItemType, [](const auto& kind) { return kind[0]->ItemType; });
    auto& kind = found == kinds.end() ? kinds.emplace_back() : *found;
    kind.insert(std::ranges::upper_bound(kind, recipe->Rarity, {}, &Recipe::Rarity), recipe);
  }
  return kinds;
}

std::vector<const Recipe*> KitchenRecipeManager::GetCurrentChainsOf(const std::vector<const Recipe*>& recipes) const {
  std::vector<const Recipe*> current;
  std::set<std::string_view> seen;
  // The tiers of a chain share its ID, so only the first one met adds the chain's current recipe.
  for (const Recipe* recipe : recipes)
    if (seen.insert(recipe->Chain).second)
      if (const auto tier = GetCurrentRecipeInChain(recipe->Chain)) current.push_back(tier.Get());
  return current;
}

bool KitchenRecipeManager::IsUpgradeOffered(std::string_view type) const {
  const std::vector<const Recipe*> chains = GetCurrentChainsByType(type);
  // The first chain must have a next tier because its price stands for the whole kind. The chain
  // that passes the test below, bought and with its next tier unlocked, may be another one.
  if (chains.empty() || !GetNextRecipeInChain(chains.front()->Chain)) return false;
  return std::ranges::any_of(chains, [this](const Recipe* recipe) {
    const auto next = GetNextRecipeInChain(recipe->Chain);
    return next && _unlockManager.IsUnlocked(next->ID, false) &&
           _gameServerData.RecipeData.IsRecipePurchased(recipe->Chain);
  });
}

void KitchenRecipeManager::PurchaseAllRecipeTiers(const Recipe& recipe) {
  // A chain comes up once for each of its tiers. That does no harm, as PurchaseRecipe ignores a
  // chain that is already there and so keeps its tier.
  for (const Recipe* other : Recipes())
    if (other->ItemType == recipe.ItemType) _gameServerData.RecipeData.PurchaseRecipe(other->Chain);
  _gameServerData.SaveState(false);
}

bool KitchenRecipeManager::UpgradeChain(std::string_view chainID) {
  if (!GetNextRecipeInChain(chainID)) return false;
  _gameServerData.RecipeData.PurchasedRecipes.SetValue(chainID, GetTier(chainID) + 1);
  _gameServerData.SaveState(false);
  return true;
}

void KitchenRecipeManager::HandleOnItemUnlocked(const std::string& id) {
  // Unlocks of other things arrive here too; only an ID among this station's recipes sets the
  // mark.
  if (GetRecipe(id)) _gameServerData.RecipeData.NewKitchenRecipe = true;
}
