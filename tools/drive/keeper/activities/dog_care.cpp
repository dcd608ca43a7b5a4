#include "tools/drive/keeper/activities/dog_care.h"

#include <algorithm>

#include "content/rows/items/dog_item.h"
#include "crafting/model/grocery_manager.h"
#include "dogs/controller/life/dog_controller.h"
#include "dogs/model/dog_model.h"
#include "dogs/view/interfaces/i_dog_view_interact.h"
#include "economy/model/inventory_manager.h"

#include "tools/drive/keeper/activities/shopping.h"

using namespace Sight;

namespace {

int32_t CountDogs(const std::function<bool(const DogModel&)>& isCounted) {
  return static_cast<int32_t>(std::ranges::count_if(Dogs(), [&](auto dog) { return isCounted(dog->Dog()); }));
}

}  // namespace

bool DogCare::Do() {
  if (BuyToys() || BuyTins()) return true;
  return std::ranges::any_of(_visit.DogsFromNearest(), [this](const DogController* dog) {
    return !dog->Dog().InteractionDisabled() && (Feed(*dog) || Entertain(*dog) || Stroke(*dog));
  });
}

// The best of which everybody can have one. Some of the budget is left for the oven.
bool DogCare::BuyToys() {
  const int32_t wanted = CountDogs([](auto& dog) { return !dog.HasPlayItem(); }) - _visit.Spare(DogItemTypes::Toy);
  if (wanted <= 0 || !_visit.IsFirstTime("buy toys")) return false;
  const int32_t each = _visit.CareBudget() / 2 / wanted;
  const auto& toys = Find<GroceryManager>()->GetUnlockedToys();
  const DogItem* toy = std::ranges::max(toys, {}, [each](const DogItem* one) {
    return one->DefaultCostSC <= each ? Visit::WorthOf(*one) : -static_cast<float>(one->DefaultCostSC);
  });
  _visit.PayForCare([&] { Shopping(_visit).Buy({{toy->ID, wanted}}); });
  return true;
}

bool DogCare::BuyTins() {
  const int32_t wanted =
      CountDogs([](auto& dog) { return dog.StomachItems().empty(); }) - _visit.Spare(DogItemTypes::Food);
  if (!_visit.IsLeaving || wanted <= 0 || !_visit.IsFirstTime("buy tins")) return false;
  _visit.PayForCare([&] { Shopping(_visit).Buy({{Shopping::Tin, wanted}}); });
  return true;
}

// Nobody gets a second treat while another would go without.
bool DogCare::Feed(const DogController& dog) {
  const std::size_t eaten = dog.Dog().StomachItems().size();
  const int32_t hungrier = CountDogs([eaten](auto& other) { return other.StomachItems().size() < eaten; });
  return dog.Dog().FeedChargesRemaining() > 0 && _visit.Spare(DogItemTypes::Food) > hungrier &&
         Give(dog, DogItemTypes::Food);
}

bool DogCare::Entertain(const DogController& dog) { return !dog.Dog().HasPlayItem() && Give(dog, DogItemTypes::Toy); }

// A dog behind the furniture goes without, until the next visit.
bool DogCare::Stroke(const DogController& dog) {
  constexpr double LongestRub = 12;  // seconds; a big dog takes several for each stroke
  const DogModel& model = dog.Dog();
  const auto isContent = [&] { return model.CurrentPettingCharges() >= model.MaxPettingCharges(); };
  if (model.PettingDisabled || isContent()) return false;
  const std::string giveUp = "give up stroking " + dog.ID();
  if (_visit.HasDone(giveUp)) return false;
  _visit.Say("stroke " + dog.ID());
  if (!_visit.GoTo(dog)) return true;
  const int32_t strokes = model.CurrentPettingCharges();
  if (IsDogAt(BodyOf(dog), *dog.DogViewInteract())) _visit.Hand.Rub(BodyOf(dog), LongestRub, isContent);
  if (model.CurrentPettingCharges() <= strokes) _visit.Say(giveUp);
  return true;
}

bool DogCare::Give(const DogController& dog, DogItemTypes type) {
  auto stacks = Find<InventoryManager>()->GetItemsOfType(type);
  std::erase_if(stacks, [this](const auto& entry) { return _visit.Spare(entry.Stack) == 0; });
  if (stacks.empty()) return false;
  const InventoryItem best = std::ranges::max(stacks, {}, [](auto& entry) { return Visit::WorthOf(*entry.Row); }).Stack;
  _visit.Say((type == DogItemTypes::Food ? "feed " : "entertain ") + dog.ID());
  if (_visit.GoTo(dog))
    _visit.Guided.Give(dog, type == DogItemTypes::Food, [&](const InventoryItem& stack) { return stack == best; });
  return true;
}
