/*
 * Compares what the player holds with what a step needs and grants the difference. Apart from
 * donations, everything goes through Give, which asks the reward manager for no display. Checks on
 * recipes may finish later, because their rows are fetched from the database by callback. Gifts
 * that must not be repeated are noted in the saved tutorial data, while the other checks rely on
 * the present stock alone.
 */
#include "tutorial/scripts/toolkit/tutorial_supplies.h"

#include <algorithm>

#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "economy/model/i_reward_manager.h"
#include "tutorial/scripts/toolkit/tutorial_items.h"
#include "world/model/furniture_categories.h"

namespace {

// FirstTreats is the size of a gift; FirstDonations is both the threshold and the amount that is
// asked for.
constexpr int32_t FirstTreats = 5, FirstDonations = 17;

}  // namespace

TutorialSupplies::TutorialSupplies(Container& container)
    : _container(container), _gameServerData(container.Get<GameServerData>()) {}

void TutorialSupplies::Give(RewardTypes type, const std::string& itemID, int32_t amount) const {
  _container.Get<IRewardManager>().GiveReward(type, itemID, amount, RewardDisplayParams::None());
}

void TutorialSupplies::GiveOnce(const std::string& tutorialID, RewardTypes type, const std::string& itemID,
                                int32_t amount) const {
  // A reference, so the entry lands in the player's data. The tutorial's ID is the whole key: a
  // second gift under the same ID is dropped, even if it is of another type or item.
  auto& given = _gameServerData.TutorialData.GiftsGiven;
  if (std::ranges::count(given, tutorialID) > 0) return;
  given.push_back(tutorialID);
  Give(type, itemID, amount);
}

// Acts only at zero: a player with one treat left gets none, one without gets five.
void TutorialSupplies::EnsureWeHaveFood() const {
  if (_gameServerData.Inventory.GetItemCount(TreatItemID) == 0) Give(RewardTypes::Item, TreatItemID, FirstTreats);
}

void TutorialSupplies::EnsureWeHaveItem(const std::string& itemID, int32_t count) const {
  // Asked for 3 with 1 in stock, it gives 2. With 5 in stock the result is -2 and nothing is
  // given.
  const int32_t missing = count - _gameServerData.Inventory.GetItemCount(itemID);
  if (missing > 0) Give(RewardTypes::Item, itemID, missing);
}

void TutorialSupplies::EnsureWeHaveMaterials(const std::string& recipeID) {
  auto& kitchen = _container.Get<KitchenRecipeManager>();
  // Null while the kitchen isn't set up, and also when it knows no recipe of this chain. Then the
  // row of the given ID itself decides.
  if (const auto owned = kitchen.SetupComplete() ? kitchen.GetCurrentRecipeInChain(recipeID) : nullptr)
    return EnsureWeHaveIngredients(owned);
  _container.Get<DatabaseManager>().Recipes.GetItemAsync(recipeID,
                                                         {*this, [this](auto row) { EnsureWeHaveIngredients(row); }});
}

void TutorialSupplies::EnsureWeHaveMaterials() {
  EnsureWeHaveMaterials(WORKSHOP_RECIPE_ID);
  EnsureWeHaveMaterials(TreatRecipeID);
}

// Each ingredient is checked by itself. If a recipe takes 3 of one and 2 of another and the player
// has 1 and 4, only 2 of the first are given.
void TutorialSupplies::EnsureWeHaveIngredients(Maybe<const Recipe> recipe) const {
  if (!recipe) return;
  for (const RecipeIngredient& ingredient : recipe->Ingredients)
    EnsureWeHaveItem(ingredient.DogItemID, ingredient.ItemCount);
}

void TutorialSupplies::EnsureWeCanBuy(const std::string& recipeID) const {
  const auto give = [this](Maybe<const Recipe> recipe) {
    // At a price of 100, a player with 99 coins is given the recipe, and one with 100 is left to
    // buy it. An ID without a row is ignored.
    if (recipe && !_gameServerData.RecipeData.IsRecipePurchased(recipe->ID) &&
        _gameServerData.Currencies.SoftCurrency() < recipe->Price)
      Give(RewardTypes::UnlockRecipe, recipe->ID, 1);
  };
  _container.Get<DatabaseManager>().Recipes.GetItemAsync(recipeID, {*this, give});
}

// Needing 50 and holding 20, the player gets 30, once per tutorial ID. Whoever has enough gets no
// entry in the list, so the help is still there for a later set-up.
void TutorialSupplies::EnsureWeHaveCoins(const std::string& tutorialID, int32_t amount) const {
  const int32_t missing = amount - _gameServerData.Currencies.SoftCurrency();
  if (missing > 0) GiveOnce(tutorialID, RewardTypes::SC, "", missing);
}

void TutorialSupplies::EnsureWeHaveFurniture() const {
  const auto& rows = _container.Get<DatabaseManager>().FurnitureDefinitions;
  // A piece without a row in the table doesn't count as one that can stand.
  const auto canStand = [&](const auto& piece) {
    const auto row = rows.GetItemSynchronous(piece.K);
    return row && !FurnitureCategories::IsWallpaper(row->Category);
  };
  if (std::ranges::none_of(_gameServerData.FurnitureInventory, canStand))
    Give(RewardTypes::Furniture, "Sofa_Used3x2", 1);
}

void TutorialSupplies::EnsureWeHaveHC(int32_t amount) const {
  const int64_t held = _gameServerData.GetCurrency(Currency::HC);
  // The subtraction is done in 64 bits; as long as the balance isn't negative, the result is at
  // most the amount and fits the narrower type.
  if (held < amount) Give(RewardTypes::HC, "", static_cast<int32_t>(amount - held));
}

void TutorialSupplies::EnsureWeHaveDonations() const {
  DonationData& donations = _gameServerData.DonationData;
  if (donations.AccumulatedCoins < FirstDonations) donations.ForceDonationAvailable(FirstDonations);
}
