/*
 * Runs the kitchen one job at a time. Do tries the jobs in order and stops at the first that
 * returns true, so buying and upgrading recipes come before baking, and a visit that is ending has
 * other baking jobs than one still under way. A baking job chooses a recipe and a number of
 * batches and hands both to Bake, which buys what is missing before it opens the kitchen. True
 * means that a job was taken up, even if a tap failed on the way.
 */
#include "tools/drive/keeper/activities/baking.h"

#include <algorithm>

#include "content/rows/items/dog_item.h"
#include "content/rows/items/recipe.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "dogs/controller/life/dog_controller.h"
#include "dogs/model/dog_item_manager.h"
#include "dogs/model/dog_model.h"
#include "quests/model/unlock_manager.h"
#include "tools/drive/keeper/activities/shopping.h"

using namespace Sight;

namespace {

const KitchenRecipeManager& Oven() { return *Find<KitchenRecipeManager>(); }

int32_t FreePlaces() { return Oven().GetQueueSize() - static_cast<int32_t>(Oven().GetQueueRecipeItems().size()); }

// Rounds up to whole batches, then cuts to the free places: 7 treats at 3 a batch make (7 + 2) / 3
// = 3, or 2 if just two places are free. With nothing lacking it comes to zero or less, so a
// caller that can meet this must turn it away.
int32_t BatchesFor(const Recipe& recipe, int32_t treats) {
  return std::min(FreePlaces(), (treats + recipe.OutcomeCount - 1) / recipe.OutcomeCount);
}

bool IsUnlocked(const Recipe& recipe) { return Visit::Game().RecipeData.IsRecipeUnlocked(recipe.ID); }
// Goes by chain, not by ID, so one purchase counts for the whole chain, while IsUnlocked judges a
// recipe by itself.
bool IsBought(const Recipe& recipe) { return Visit::Game().RecipeData.IsRecipePurchased(recipe.Chain); }

}  // namespace

bool Baking::Do() {
  return BuyRecipes() || UpgradeRecipes() || EnlargeOven() || BakeForStream() ||
         (_visit.IsLeaving ? BakeBuns() || BakeAsAsked() || BakeForNextTime() : BakeForTheHungry());
}

std::vector<const Recipe*> Baking::OwnRecipes() {
  std::vector<const Recipe*> recipes;
  for (const auto& kind : Oven().GetRecipesByTypeChain())
    std::ranges::copy_if(kind, std::back_inserter(recipes), [](const Recipe* recipe) {
      return IsUnlocked(*recipe) && IsBought(*recipe) && recipe->Rarity != Rarities::Event &&
             Shopping::PriceOf(Shopping::MissingFor(*recipe, 1));
    });
  // The ID settles equal timers, so the order doesn't vary. Callers rely on the quickest being
  // first.
  std::ranges::sort(recipes, {}, [](const Recipe* recipe) { return std::tie(recipe->Timer, recipe->ID); });
  return recipes;
}

// --- the kitchen grows

bool Baking::BuyRecipes() {
  for (const auto& kind : Oven().GetRecipesByTypeChain()) {
    const Recipe& first = *kind.front();
    if (!IsUnlocked(first) || IsBought(first) || first.Price > _visit.HouseBudget()) continue;
    _visit.Say("buy the recipes of " + first.ItemType);
    if (OpenKitchen()) TapCard(first);
    return true;
  }
  return false;
}

bool Baking::UpgradeRecipes() {
  for (const auto& kind : Oven().GetRecipesByTypeChain()) {
    const auto next = Oven().GetNextRecipeInChain(kind.front()->Chain);
    if (!next || !IsBought(*next) || !IsUnlocked(*next) || next->Price > _visit.HouseBudget()) continue;
    _visit.Say("upgrade the " + next->ItemType);
    if (OpenKitchen() && _visit.Tap(next->ItemType + "/UpgradeButton")) _visit.Tap("Buttons/UpgradeButton");
    return true;
  }
  return false;
}

bool Baking::EnlargeOven() {
  // Grows to one place more than there are dogs: with three dogs a queue of 3 is enlarged and one
  // of 4 is left.
  if (Oven().IsAtMaxSize() || Oven().GetQueueSize() > std::ssize(Dogs())) return false;
  if (Oven().GetQueueUpgradeCost() > Visit::Game().Currencies.HardCurrency()) return false;
  _visit.Say("enlarge the oven");
  if (!OpenKitchen() || !_visit.Tap("UpgradeQueueButton")) return true;
  if (const auto answers = Finger::FindShown("ContentWindow/ButtonPanel"); !answers.empty())
    _visit.Tap(answers.front()->Children().back());
  return true;
}

// --- what to bake

bool Baking::BakeForStream() {
  const std::vector<InventoryItem> coming = Oven().GetQueueOutcomeItems();
  for (const Recipe* recipe : OwnRecipes()) {
    if (!_visit.Reserved.contains(recipe->Outcome) || std::ranges::count(coming, recipe->Outcome, &InventoryItem::ID))
      continue;
    // With 5 reserved, 2 owned and 2 to a batch, 3 are lacking and (3 + 1) / 2 = 2 batches follow.
    const int32_t times = BatchesFor(*recipe, _visit.Reserved.at(recipe->Outcome) - Visit::Owned(recipe->Outcome));
    if (times <= 0 || !_visit.IsFirstTime("bake for the stream: " + recipe->Outcome)) continue;
    Bake(*recipe, times);
    return true;
  }
  return false;
}

bool Baking::BakeForTheHungry() {
  constexpr int32_t MostBatches = 4;  // of a minute each: the dogs are to have them in this visit
  int32_t room = 0;
  for (const DogController* dog : Dogs()) room += std::max(0, dog->Dog().FeedChargesRemaining());
  if (room == 0 || !Oven().IsQueueEmpty() || !_visit.IsFirstTime("bake for the hungry")) return false;
  const Recipe& quickest = *OwnRecipes().at(0);
  Bake(quickest, std::min(MostBatches, BatchesFor(quickest, room)));
  return true;
}

// One batch of the best for which there is cinnamon.
bool Baking::BakeBuns() {
  // The loop doesn't stop at a match, so the last fitting recipe in the oven's order wins.
  Maybe<const Recipe> best;
  for (const Recipe* recipe : Oven().Recipes())
    if (recipe->Rarity == Rarities::Event && IsUnlocked(*recipe) && IsBought(*recipe) &&
        Shopping::PriceOf(Shopping::MissingFor(*recipe, 1)))
      best = recipe;
  if (!best || FreePlaces() == 0 || !_visit.IsFirstTime("bake buns")) return false;
  Bake(*best, 1);
  return true;
}

// One batch of what a letter asks for.
bool Baking::BakeAsAsked() {
  // Kept in a variable because asked is an iterator into it. As the list is sorted, the quickest
  // match is found.
  const auto recipes = OwnRecipes();
  const auto asked = std::ranges::find_if(
      recipes, [](auto recipe) { return Visit::IsAskedFor(*Find<DogItemManager>()->GetItem(recipe->Outcome)); });
  if (asked == recipes.end() || FreePlaces() == 0 || !_visit.IsFirstTime("bake as a letter asks")) return false;
  Bake(**asked, 1);
  return true;
}

bool Baking::BakeForNextTime() {
  constexpr float TimeAway = 2.8f * 3600;
  // Starts below zero by the spare food: with 4 spare and two dogs of 3 charges, -4 + 6 leaves
  // room for 2.
  int32_t room = -_visit.Spare(DogItemTypes::Food);
  for (const DogController* dog : Dogs()) room += dog->Dog().MaxFeedCharges();
  const auto recipes = OwnRecipes();
  const int32_t times = BatchesFor(*recipes.at(0), room);
  if (times <= 0 || !_visit.IsFirstTime("bake for next time")) return false;
  const auto worth = [&](const Recipe* recipe) {
    const bool isInReach = Shopping::PriceOf(Shopping::MissingFor(*recipe, times)) <= _visit.CareBudget() &&
                           recipe->Timer * static_cast<float>(times) <= TimeAway;
    return isInReach ? Visit::WorthOf(*Find<DogItemManager>()->GetItem(recipe->Outcome)) : 0;
  };
  // Out of reach counts as worth 0, and max keeps the first of equals, so if nothing is in reach
  // the quickest is baked.
  Bake(*std::ranges::max(recipes, {}, worth), times);
  return true;
}

// --- in the kitchen

void Baking::Bake(const Recipe& recipe, int32_t times) {
  _visit.PayForCare([&] { Shopping(_visit).Buy(Shopping::MissingFor(recipe, times)); });
  // IsPlayable comes first because Oven looks in the current scene's container. Materials are
  // checked again, since the purchase may have fallen short.
  if (!IsPlayable() || !Oven().HasMaterials(recipe) || !OpenKitchen() || !TapCard(recipe)) return;
  while (times-- > 0 && Oven().HasMaterials(recipe) && _visit.Tap("BakeButton")) continue;
}

// The first tap takes out what is done.
bool Baking::OpenKitchen() {
  if (Oven().AnyItemsAwaitingCollection() && !_visit.Tap("ZoneView/OPEN_KITCHEN")) return false;
  return _visit.Tap("ZoneView/OPEN_KITCHEN") && Scenes::Find("KitchenUI");
}

// Needs the kitchen open. Turns the row until the card is within half its own width of the row's
// place: at width 2, an offset of -3 taps PreviousButton and 0.5 taps the card. The offset is read
// again after a turn, because the card has moved.
bool Baking::TapCard(const Recipe& recipe) {
  constexpr int32_t MostTurns = 4;
  const Handle<Object> kind = Scenes::FindObject("KitchenUI")->FindDeep(recipe.ItemType);
  const Handle<Object> card = kind ? kind->FindDeep(recipe.Chain) : nullptr;
  if (!card || !_visit.Reach(kind->Find("Viewport"))) return false;
  for (int32_t turns = 0; turns < MostTurns && card; ++turns) {
    const float apart = Finger::PlaceOf(*card).x - Finger::PlaceOf(*kind).x;
    if (std::abs(apart) < card->GetRect()->WorldBounds().width / 2)
      return _visit.Tap(card->Find(IsBought(recipe) ? "Dish" : "LockedPanel/BuyButton"));
    if (!_visit.Tap(kind->Find(apart < 0 ? "PreviousButton" : "NextButton"))) break;
  }
  return false;
}
