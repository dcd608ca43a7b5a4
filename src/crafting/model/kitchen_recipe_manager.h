#pragma once
#include "crafting/model/recipe_manager.h"

// The oven. Its recipes come in chains, the tiers of one treat, of which the player has one at a time; chains belong
// to a kind of treat (their ItemType), which is bought and upgraded as a whole.
//
//   for (const auto& kind : _kitchen.GetRecipesByTypeChain()) AddCarousel(kind);
//   if (const auto next = _kitchen.GetNextRecipeInChain(recipe.Chain)) ShowPrice(next->Price);
class KitchenRecipeManager : public RecipeManager {
 public:
  explicit KitchenRecipeManager(Container& container);

  std::vector<const Recipe*> GetRecipesInChain(std::string_view chainID) const;  // the lowest tier first
  Maybe<const Recipe> GetCurrentRecipeInChain(std::string_view chainID) const;   // the lowest until it is bought
  Maybe<const Recipe> GetNextRecipeInChain(std::string_view chainID) const;
  // The lowest tier of a treat, under which quests know all of them; what has no recipe is itself.
  std::string GetChainOutcomeForItem(const std::string& itemID) const;

  // The current recipe of each chain.
  std::vector<const Recipe*> GetCurrentChainsByType(std::string_view type) const;
  std::vector<std::vector<const Recipe*>> GetRecipesByTypeChain() const;  // by kinds, and in those by rarity

  // Whether a kind can be improved now: the price is that of the next tier of its first chain.
  bool IsUpgradeOffered(std::string_view type) const;

  // These queue a save. The caller takes the price.
  void PurchaseAllRecipeTiers(const Recipe& recipe);  // every chain of its kind
  bool UpgradeChain(std::string_view chainID);        // false at the last tier

 private:
  void HandleOnItemUnlocked(const std::string& id) override;
  void Own(const Recipe& recipe) override { PurchaseAllRecipeTiers(recipe); }

  int32_t GetTier(std::string_view chainID) const;
  Maybe<const Recipe> GetRecipeInChain(std::string_view chainID, int32_t tier) const;
  std::vector<const Recipe*> GetCurrentChainsOf(const std::vector<const Recipe*>& recipes) const;
};
