/*
 * Looks after the dogs one deed at a time. Do first sees to the shopping, and if there was none,
 * goes through the dogs from the nearest and stops at the first that can be fed, entertained or
 * stroked. A true result means that the turn was used, even if the dog was not reached. Feed and
 * Entertain share Give, which picks the stack worth most to that dog, and BuyToys measures the
 * shop's toys in the same way.
 */
#include "tools/drive/keeper/activities/dog_care.h"

#include <algorithm>

#include "content/rows/items/dog_item.h"
#include "crafting/model/grocery_manager.h"
#include "dogs/controller/life/dog_controller.h"
#include "dogs/model/dog_favorites_manager.h"
#include "dogs/model/dog_item_manager.h"
#include "dogs/model/dog_model.h"
#include "dogs/view/interfaces/i_dog_view_interact.h"
#include "economy/model/inventory_item_extensions.h"
#include "economy/model/inventory_manager.h"
#include "tools/drive/keeper/activities/shopping.h"

using namespace Sight;

namespace {

int32_t CountDogs(const std::function<bool(const DogModel&)>& isCounted) {
  return static_cast<int32_t>(std::ranges::count_if(Dogs(), [&](auto dog) { return isCounted(dog->Dog()); }));
}

// Favourites count from the day on which they are found out, and what a letter asks for comes first.
float WorthTo(const DogModel& dog, const InventoryItem& item, const DogItem& row) {
  // A favourite's bonus is added to this factor, not multiplied with it. With a bonus of 0.5, an
  // item that is asked for counts 10.5 times its plain worth, and one that isn't counts 1.5 times.
  constexpr float AskedFor = 10;
  float factor = Visit::IsAskedFor(row) ? AskedFor : 1;
  for (const FavoriteMapItem& favorite : Find<DogFavoritesManager>()->GetFavoritesForDog(dog.ID)->GetFavorites())
    if (dog.GetUnlockStageForFavID(favorite.FavoriteID) != UnlockStages::Locked &&
        InventoryItemExtensions::GetPropertyValueOrDefault(item, favorite.FavoriteKey, *Find<DogItemManager>()) ==
            favorite.FavoriteValue)
      factor += favorite.BonusMult;
  return factor * Visit::WorthOf(row);
}

}  // namespace

bool DogCare::Do() {
  if (BuyToys() || BuyTins()) return true;
  return std::ranges::any_of(_visit.DogsFromNearest(), [this](const DogController* dog) {
    return !dog->Dog().InteractionDisabled() && (Feed(*dog) || Entertain(*dog) || Stroke(*dog));
  });
}

// For each dog the best that the budget allows. Some of it is left for the oven.
bool DogCare::BuyToys() {
  std::vector<const DogModel*> bored;
  for (const DogController* dog : Dogs())
    if (!dog->Dog().HasPlayItem()) bored.push_back(&dog->Dog());
  // Toys in the cupboard count first: five dogs without a toy and two spare toys leave three to
  // buy. Stopping at zero or less also keeps the division below from dividing by zero.
  const int32_t wanted = static_cast<int32_t>(std::ssize(bored)) - _visit.Spare(DogItemTypes::Toy);
  if (wanted <= 0 || !_visit.IsFirstTime("buy toys")) return false;
  // Half of the budget in equal parts: 600 with three toys wanted gives 100 for each.
  const int32_t each = _visit.CareBudget() / 2 / wanted;
  const auto& toys = Find<GroceryManager>()->GetUnlockedToys();
  Visit::Counts list;
  for (const DogModel* dog : bored | std::views::take(wanted)) {
    // A toy above the limit scores its price below zero, so one within the limit that has a
    // positive worth beats it. If all are too dear, the cheapest wins: prices of 300 and 500 score
    // -300 and -500.
    const auto worth = [=](const DogItem* toy) {
      return toy->DefaultCostSC <= each ? WorthTo(*dog, {toy->ID, 1}, *toy) : -static_cast<float>(toy->DefaultCostSC);
    };
    // Two dogs with the same best toy share one entry with a count of 2.
    ++list[(*std::ranges::max_element(toys, {}, worth))->ID];
  }
  _visit.PayForCare([&] { Shopping(_visit).Buy(list); });
  return true;
}

bool DogCare::BuyTins() {
  const int32_t wanted =
      CountDogs([](auto& dog) { return dog.StomachItems().empty(); }) - _visit.Spare(DogItemTypes::Food);
  // Tins wait until the keeper is leaving, when food gained during the visit already counts as
  // spare and lowers the number.
  if (!_visit.IsLeaving || wanted <= 0 || !_visit.IsFirstTime("buy tins")) return false;
  _visit.PayForCare([&] { Shopping(_visit).Buy({{Shopping::Tin, wanted}}); });
  return true;
}

// Nobody gets a second treat while another would go without.
bool DogCare::Feed(const DogController& dog) {
  const std::size_t eaten = dog.Dog().StomachItems().size();
  // With two dogs that have eaten less, three spare treats let this dog have one, since two remain
  // for them. With only two treats it has to wait.
  const int32_t hungrier = CountDogs([eaten](auto& other) { return other.StomachItems().size() < eaten; });
  return dog.Dog().FeedChargesRemaining() > 0 && _visit.Spare(DogItemTypes::Food) > hungrier &&
         Give(dog, DogItemTypes::Food);
}

bool DogCare::Entertain(const DogController& dog) { return !dog.Dog().HasPlayItem() && Give(dog, DogItemTypes::Toy); }

bool DogCare::Stroke(const DogController& dog) {
  constexpr double LongestRub = 12;  // seconds; a big dog takes several for each stroke
  const DogModel& model = dog.Dog();
  // Reads the model at each call, so the same test serves for the check below and, handed to Rub,
  // while the stroking goes on.
  const auto isContent = [&] { return model.CurrentPettingCharges() >= model.MaxPettingCharges(); };
  const std::string deed = "stroke " + dog.ID();
  if (model.PettingDisabled || isContent() || _visit.IsPutOff(deed)) return false;
  _visit.Say(deed);
  if (!_visit.GoTo(dog)) return true;
  const int32_t strokes = model.CurrentPettingCharges();
  // When the check at the dog's body fails, nothing is rubbed. The count then stays as it was, and
  // the next line puts the deed off.
  if (IsDogAt(BodyOf(dog), *dog.DogViewInteract())) _visit.Hand.Rub(BodyOf(dog), LongestRub, isContent);
  if (model.CurrentPettingCharges() <= strokes) _visit.PutOff(deed);
  return true;
}

bool DogCare::Give(const DogController& dog, DogItemTypes type) {
  auto stacks = Find<InventoryManager>()->GetItemsOfType(type);
  // A stack of which nothing can be spared must go before the choice, or the best one might be one
  // that has to be kept.
  std::erase_if(stacks, [this](const auto& entry) { return _visit.Spare(entry.Stack) == 0; });
  if (stacks.empty()) return false;
  const auto worth = [&dog](const auto& entry) { return WorthTo(dog.Dog(), entry.Stack, *entry.Row); };
  const InventoryItem best = std::ranges::max(stacks, {}, worth).Stack;
  const std::string deed = (type == DogItemTypes::Food ? "feed " : "entertain ") + dog.ID();
  if (_visit.IsPutOff(deed)) return false;
  _visit.Say(deed);
  // The turn counts as used even if the walk fails, so the caller doesn't go on to another dog in
  // the same call.
  if (_visit.GoTo(dog))
    _visit.Guided.Give(dog, type == DogItemTypes::Food, [&](const InventoryItem& stack) { return stack == best; });
  return true;
}
